/*
 * Shows the label with a member's name and star rating.
 */
import {View} from 'react-native';
import {HyLessonScoreLabel} from '../../src/Component/HyLessonScoreLabel';
import type {LessonScore} from '../../src/model/academy';
import * as s from '../../src/style';

/**
 * The padded wrapper limits the width, so the long name shows how the label copes; that record
 * also leaves out is_vip.
 */
const label = (data: LessonScore) => (
  <View style={[s.bgc_w, s.ph_16]}>
    <HyLessonScoreLabel data={data} />
  </View>
);

export default [
  {title: '会员的评分', element: label({member_name: '宋予安', star_level: 5, is_vip: 1})},
  {title: '很长的名字', element: label({member_name: '一位名字很长的花艺爱好者', star_level: 2})},
];
