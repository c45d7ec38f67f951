/*
 * Draws the periods as a row of tabs and reports a tap to the owner. It keeps no state: the mark
 * moves only when the owner passes another `chosen`, which may be some time after the tap.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {GOLD} from './growth';

/**
 * The detail page sends these values to the server as `type`, so they are more than local names.
 * The constant and the type below share a name: one gives the values, the other allows just these
 * five.
 */
export const GrowthTimeType = {All: '0', CurrentMonth: '1', LastMonth: '2', ThreeMonth: '3', Custom: '4'} as const;
export type GrowthTimeType = (typeof GrowthTimeType)[keyof typeof GrowthTimeType];
/**
 * Drawn from left to right in this order.
 */
const tabs: [GrowthTimeType, string][] = [
  [GrowthTimeType.All, '全部'],
  [GrowthTimeType.CurrentMonth, '本月'],
  [GrowthTimeType.LastMonth, '上月'],
  [GrowthTimeType.ThreeMonth, '近三个月'],
  [GrowthTimeType.Custom, '自定义'],
];

interface Props {
  chosen: GrowthTimeType;
  callback: (type: GrowthTimeType) => void;
}
/** The periods of the growth detail. A tap on "自定义" always counts, for its days can be chosen again. */
export const VipPeriodTabs = ({chosen, callback}: Props) => {
  return (
    <View accessibilityRole="tablist" style={[s.flexRow, s.ph_12, s.pv_12, s.gap_4]}>
      {tabs.map(([type, text]) => (
        <Touch
          key={type}
          role="tab"
          selected={type === chosen}
          style={[s.flex1, s.center, styles.tab, type === chosen && {backgroundColor: GOLD}]}
          onPress={() => (type !== chosen || type === GrowthTimeType.Custom) && callback(type)}
        >
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={1}
            style={[s.fs_13, {color: type === chosen ? '#4A3410' : GOLD}]}
          >
            {text}
          </Text>
        </Touch>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({tab: {height: 30, borderRadius: 15}});
