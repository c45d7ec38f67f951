/*
 * Draws one lesson as a card: the cover on the left, the title with its category and the teacher's
 * name beside it. The card leads to the lesson's detail page, and the teacher's line has a press
 * of its own that leads to the teacher.
 */
import {StyleSheet, Text, View} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {titleOf} from '../../../Component/academy/lessons';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {RelatedLesson} from './api';

/** Another lesson, in a line. */
export const RelatedLessonRow = ({lesson}: {lesson: RelatedLesson}) => {
  // `member_id` gets no default, as the teacher's link tests it: undefined becomes NaN, which
  // isn't above 0, so like '0' it opens nothing.
  const {id = '', member_id, cate_name, teacher_img, teacher_name} = lesson;
  // The category is a Text inside the title's Text, so it flows in the same line and counts
  // towards the two lines allowed.
  return (
    <Touch card onPress={() => PushToPage('ZurIvLessonDetailPage', {id})} style={styles.row}>
      <LessonCover data={lesson} none="-" hasBadge style={styles.cover} />
      <View style={[s.flex1, s.between]}>
        <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
          {!!cate_name && <Text style={[s.fs_11, {color: s.hyStyleColor}]}>{cate_name} </Text>}
          {titleOf(lesson)}
        </Text>
        <Touch
          role="link"
          hitSlop={8}
          onPress={() => Number(member_id) > 0 && PushToPage('ZurIvTeacherPage', {memberId: member_id})}
        >
          <AvatarName url={teacher_img} name={teacher_name} size={18} style={[s.fs_12, s.c_9]} />
        </Touch>
      </View>
    </Touch>
  );
};

/**
 * The cover keeps a fixed 5:3 shape (130 by 78), and the text column takes the width that is left.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.flexRow, gap: 10, padding: 12},
  cover: {width: 130, height: 78, borderRadius: 8},
});
