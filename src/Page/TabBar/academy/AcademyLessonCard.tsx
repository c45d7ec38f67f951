/*
 * Draws one lesson as a card of fixed width: cover, category, fee and title, then the author and,
 * away from the homes, the upload time. A tap on the card opens the lesson; the author row is a
 * touch area of its own inside it and opens the author.
 */
import {memo} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {hy_image_default_avatar_url, placeHolderAvatarImage} from '../../../host/images';
import {
  aCenter,
  bgc_w,
  c_3,
  c_6,
  c_9,
  colorLine,
  flex1,
  flexRow,
  fs_11,
  fs_12,
  fs_14,
  gap_4,
  hyStyleColor,
} from '../../../style';
import {LessonCover} from './LessonCover';
import {type LessonRecord, openAuthor, openLesson, titleOf} from './records';

/**
 * Exported so that a strip can reserve room of the same width while its lessons load.
 */
export const LESSON_CARD = 140;
/**
 * `Number` makes '2' and 2 find the same entry. Other types, or a missing one, fall back to the
 * label for free lessons.
 */
const fees: Record<string, string> = {2: 'vip', 3: '精品'};

/**
 * The memo compares props as JSON text, so equal lessons from a new answer cause no redraw. Props
 * must stay plain data: a function would be left out of the comparison, and changing a lesson
 * object in place would go unnoticed.
 */
interface Props {
  data: LessonRecord;
  /** Leaves out when the lesson was uploaded. */
  isHome?: string;
}
/** One lesson of a strip: picture, what it is and who made it. */
export const AcademyLessonCard = memo(
  ({data, isHome}: Props) => (
    <Touch label={titleOf(data)} onPress={() => openLesson(data)} style={styles.card}>
      <LessonCover data={data} none="-" style={styles.cover} />
      <View style={styles.text}>
        <Text numberOfLines={2} style={[fs_14, c_3, styles.title]}>
          {!!data.cate_name && <Text style={styles.category}>{data.cate_name} </Text>}
          <Text style={styles.fee}>{fees[Number(data.lession_type)] ?? '免费'} </Text>
          {titleOf(data)}
        </Text>
        <Touch
          role="link"
          label={`作者${data.teacher_name ?? ''}`}
          onPress={() => openAuthor(data)}
          hitSlop={8}
          style={[flexRow, aCenter, gap_4, styles.author]}
        >
          <Image
            source={{uri: data.teacher_img || hy_image_default_avatar_url}}
            defaultSource={placeHolderAvatarImage}
            style={styles.avatar}
          />
          <Text numberOfLines={1} style={[flex1, fs_12, c_6]}>
            {data.teacher_name ?? ''}
          </Text>
        </Touch>
        {isHome !== '1' && (
          <Text numberOfLines={1} style={[fs_11, c_9]}>
            上传时间：{data.add_time || '-'}
          </Text>
        )}
      </View>
    </Touch>
  ),
  (before, after) => JSON.stringify(before) === JSON.stringify(after),
);

/**
 * The cover is 139 wide because the two borders of 0.5 take 1 from the card's 140. The title
 * always holds two lines of 19, 38 in all, so cards with short titles line up with the others.
 */
const styles = StyleSheet.create({
  card: {...bgc_w, width: LESSON_CARD, borderRadius: 8, borderWidth: 0.5, borderColor: colorLine, overflow: 'hidden'},
  cover: {width: LESSON_CARD - 1, height: 95},
  text: {padding: 8, paddingTop: 6, gap: 5},
  title: {height: 38, lineHeight: 19},
  category: {...fs_11, color: hyStyleColor},
  fee: {...fs_11, color: '#EF2228'},
  author: {height: 20},
  avatar: {width: 16, height: 16, borderRadius: 8, backgroundColor: colorLine},
});
