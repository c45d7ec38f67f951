/*
 * Turns the fee class of a lesson into a small coloured label, which shows the name of the class
 * or, for one of them, the price itself.
 */
import {StyleSheet, Text} from 'react-native';
import {priceOf} from '../../../Component/academy/lessons';
import {type HyLessonItem, lessonType} from '../../../model/academy';
import * as s from '../../../style';

/** How each fee class is called, and its colours. */
export const lesson_type = [
  {name: '免费', color: s.hyStyleColor, bgColor: '#E9F6F0'},
  {name: 'VIP', color: '#8A5A17', bgColor: '#FFF1D6'},
  {name: '精品', color: '#E8542B', bgColor: '#FFEDE6'},
];

/** What a lesson asks for, in a small label. */
export const HyLessonFeeLabel = ({item}: {item: HyLessonItem}) => {
  // Classes count from 1 and the table from 0, so '2' gives entry 1, VIP. A missing, zero or
  // unknown class finds no entry and falls back to 免费.
  const look = lesson_type[Number(item.lession_type) - 1] ?? lesson_type[0]!;
  const isPaid = Number(item.lession_type) === lessonType.BOUTIQUE;
  return (
    <Text style={[styles.label, {color: look.color, backgroundColor: look.bgColor}]}>
      {isPaid ? `¥ ${priceOf(item)}` : look.name}
    </Text>
  );
};

const styles = StyleSheet.create({
  label: {...s.fs_11, paddingHorizontal: 7, lineHeight: 18, borderRadius: 4, overflow: 'hidden'},
});
