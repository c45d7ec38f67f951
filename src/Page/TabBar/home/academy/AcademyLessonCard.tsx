/*
 * Builds the card of one lesson from its record, with the category and the fee set in front of the
 * title as part of the same text. A tap on the card opens the lesson, while the author row is a
 * touch area of its own inside it and opens the author instead.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import type {HyLessonItem} from '../../../../model/academy';
import * as s from '../../../../style';
import {AvatarName} from '../AvatarName';
import {LessonCover} from './LessonCover';
import {openAuthor, openLesson, titleOf} from './lessons';

/**
 * The cover is 1 narrower because the border takes 0.5 at each side: 140 − 2 × 0.5 = 139.
 */
export const LESSON_CARD = 140;
/**
 * Looked up by lession_type as a number, so 2 and '2' both give vip; a type that is missing here
 * or in the record reads 免费.
 */
const fees: Record<string, string> = {2: 'vip', 3: '精品'};

interface Props {
  data: HyLessonItem;
  /** '1': leaves out when the lesson was uploaded. */
  isHome?: string;
}
/** One lesson of a strip: picture, what it is and who made it. */
export const AcademyLessonCard = ({data, isHome}: Props) => (
  <Touch label={titleOf(data)} onPress={() => openLesson(data)} style={styles.card}>
    <LessonCover data={data} none="-" style={styles.cover} />
    <View style={styles.text}>
      <Text numberOfLines={2} style={[s.fs_14, s.c_3, styles.title]}>
        {!!data.cate_name && <Text style={styles.category}>{data.cate_name} </Text>}
        <Text style={styles.fee}>{fees[Number(data.lession_type)] ?? '免费'} </Text>
        {titleOf(data)}
      </Text>
      <Touch
        role="link"
        label={`作者${data.teacher_name ?? ''}`}
        onPress={() => openAuthor(data)}
        hitSlop={8}
        style={[s.jCenter, {height: 20}]}
      >
        <AvatarName url={data.teacher_img} name={data.teacher_name} size={16} style={[s.fs_12, s.c_6]} />
      </Touch>
      {isHome !== '1' && (
        <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
          上传时间：{data.add_time || '-'}
        </Text>
      )}
    </View>
  </Touch>
);

/**
 * The title keeps room for two lines of 19, 38 in all, so a one-line title does not make its card
 * lower than its neighbours.
 */
const styles = StyleSheet.create({
  card: {
    ...s.bgc_w,
    width: LESSON_CARD,
    borderRadius: 8,
    borderWidth: 0.5,
    borderColor: s.colorLine,
    overflow: 'hidden',
  },
  cover: {width: LESSON_CARD - 1, height: 95},
  text: {padding: 8, paddingTop: 6, gap: 5},
  title: {height: 38, lineHeight: 19},
  category: {...s.fs_11, color: s.hyStyleColor},
  fee: {...s.fs_11, color: '#EF2228'},
});
