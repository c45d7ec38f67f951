/*
 * Draws a lesson or a collection as one row with cover, title and author, and leaves the place
 * beside the author to the caller. OfferedLesson fills that place with the fee label or, once
 * bought, with 已购买. Two touches lie within each other: the outer one runs onPress, the inner one
 * opens the author.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openAuthor, titleOf} from '../../../Component/academy/lessons';
import {Touch} from '../../../Component/Touch';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {HyLessonFeeLabel} from './HyLessonFeeLabel';

/**
 * OfferedLesson takes these props too but does not read foot, as it makes its own.
 */
interface Props {
  lesson: HyLessonItem;
  onPress: () => void;
  /** Beside its author. */
  foot?: ReactNode;
}
/** A lesson or a collection in a line of its own. */
export const LessonRow = ({lesson, onPress, foot}: Props) => {
  // The author can be opened only if member_id is a number above zero; with '0' or none the inner
  // touch has no handler.
  const {member_id, cate_name, teacher_img, teacher_name} = lesson;
  return (
    <Touch card onPress={onPress} style={styles.row}>
      <LessonCover data={lesson} none="-" hasBadge style={styles.cover} />
      <View style={[s.flex1, s.between]}>
        <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
          {!!cate_name && <Text style={[s.fs_11, {color: s.hyStyleColor}]}>{cate_name} </Text>}
          {titleOf(lesson)}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Touch
            role="link"
            hitSlop={8}
            onPress={Number(member_id) > 0 ? () => openAuthor(lesson) : undefined}
            style={s.flex1}
          >
            <AvatarName url={teacher_img} name={teacher_name} size={18} style={[s.fs_12, s.c_9]} />
          </Touch>
          {foot}
        </View>
      </View>
    </Touch>
  );
};
/** The same with what it costs, or that the member has bought it. */
export const OfferedLesson = ({lesson, onPress}: Props) => (
  <LessonRow
    lesson={lesson}
    onPress={onPress}
    foot={
      isOn(lesson.is_buy) ? (
        <Text style={[s.fs_12, {color: s.hyStyleColor}]}>已购买</Text>
      ) : (
        <HyLessonFeeLabel item={lesson} />
      )
    }
  />
);

/**
 * The cover keeps a ratio of 5 to 3, 130 by 78.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.flexRow, gap: 10, padding: 12},
  cover: {width: 130, height: 78, borderRadius: 8},
});
