/*
 * Shows the reason and the time of a take-down, with the longer explanation between them if there
 * is enough of it. It only draws what the group-buy carries.
 */
import {CircleAlert} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';
import type {HcsGroupPurchase} from './records';

/** Explanations shorter than this say nothing, and are not shown. */
const SHORTEST = 9;

/** Why and when the platform has taken a group-buy down. */
export const TakeDownNotice = ({group}: {group: HcsGroupPurchase}) => {
  // The defaults stand in for fields that are undefined, so the length below can be read. An
  // explanation of 9 characters stays hidden, one of 10 is shown.
  const {examine_reason = '', examine_instructions = '', examine_time = ''} = group;
  return (
    <View style={[s.gap_8, {alignSelf: 'stretch'}]}>
      <View style={[s.flexRow, s.center, s.gap_4]}>
        <CircleAlert size={13} color={s.colorTheme} />
        <Text style={[s.fs_14, s.c_t]}>该商品已被平台下架</Text>
      </View>
      <Text style={[s.fs_14, s.c_3, styles.text]}>下架原因：{examine_reason}</Text>
      {examine_instructions.length > SHORTEST && (
        <Text style={[s.fs_13, s.c_6, styles.text, styles.box]}>{examine_instructions}</Text>
      )}
      <Text style={[s.fs_14, s.c_3, styles.text]}>下架时间：{examine_time}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  text: {lineHeight: 20},
  box: {backgroundColor: '#F7F7F7', borderRadius: 6, padding: 10, overflow: 'hidden'},
});
