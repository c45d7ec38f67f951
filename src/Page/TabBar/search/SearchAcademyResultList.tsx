/*
 * Draws the lessons that a search found, each with cover, title, kind and teacher. A tap hands the
 * lesson to `openLesson`, which takes over from there. ResultList supplies the scrolling and the
 * empty notice, whose button leads to the academy's page.
 */
import {StyleSheet, Text, View} from 'react-native';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openLesson, titleOf} from '../../../Component/academy/lessons';
import {Touch} from '../../../Component/Touch';
import type {HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {ResultList} from './ResultList';

/**
 * A collection is labelled '合集' even if it has a category. Missing names become empty texts that
 * are still drawn, so the teacher keeps his side of the row when there is no category.
 */
const LessonCell = ({lesson}: {lesson: HyLessonItem}) => (
  <Touch onPress={() => openLesson(lesson)} style={[s.flexRow, s.gap_12, styles.cell]}>
    <LessonCover data={lesson} style={styles.cover} />
    <View style={[s.flex1, s.between]}>
      <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
        {titleOf(lesson)}
      </Text>
      <View style={[s.flexRow, s.between, s.gap_12]}>
        <Text numberOfLines={1} style={[s.fs_12, {color: s.hyStyleColor}]}>
          {isOn(lesson.is_collection) ? '合集' : (lesson.cate_name ?? '')}
        </Text>
        <Text numberOfLines={1} style={[s.fs_12, s.c_9, {flexShrink: 1}]}>
          {lesson.teacher_name ?? ''}
        </Text>
      </View>
    </View>
  </Touch>
);

/** Lessons that were found. */
export const SearchAcademyResultList = ({data}: {data: HyLessonItem[]}) => (
  <ResultList
    data={data}
    draw={lesson => <LessonCell lesson={lesson} />}
    emptyText="暂未找到匹配课程"
    emptyButton="去学院看看"
    onEmpty={() => PushToPage('ZurIvPage')}
  />
);

/**
 * Two title lines take 2 × 21 = 42 of the cover's 78, which leaves 36 for the small line beneath.
 */
const styles = StyleSheet.create({
  cell: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12},
  cover: {width: 116, height: 78, borderRadius: 8},
});
