import type {ReactNode} from 'react';
import {Image, type LayoutChangeEvent, StyleSheet, Text, View} from 'react-native';
import {ossImageUrl} from '../../../host/images';
import type {JumpData} from '../../../model/jump';
import * as s from '../../../style';
import type {Flag} from '../../../util';

/** A shop's score by its items, and what it may do with it. */
export type CreditInfo = Partial<Record<string, Flag>> & {total_point_data?: Partial<Record<string, Flag>>};
export interface CreditDeduction {
  deduct_point?: Flag;
  create_time?: string;
  renew_time?: string;
  /** Above 0 when it comes from a violation. */
  vc_id?: Flag;
  txt_desc?: string;
}
export interface StoreCreditData {
  credit_info?: CreditInfo;
  deduct_list?: CreditDeduction[];
  ad_info?: (JumpData & {adv_pic?: string})[];
}
/** What the shop still has to do for more points. */
export type StorePointData = Partial<Record<string, Flag>>;

/** A score of the server's as a number; missing ones count as 0. */
export const points = (value: unknown): number => Number(value) || 0;

export interface CreditCardProps {
  data: StoreCreditData;
  isSelf: boolean;
  /** Is told where the card stands on its tab. */
  offsetY: (y: number) => void;
}
export const reports =
  (offsetY: (y: number) => void) =>
  ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    offsetY(layout.y);

const levels: Record<string, string> = {1: 'good', 2: 'middle'};
export const LevelIcon = ({level}: {level?: Flag}) => (
  <Image
    source={{uri: ossImageUrl(`CreditPointsPage_${levels[String(level)] ?? 'bad'}.png`)}}
    style={{width: 20, height: 20}}
  />
);

/** A card's title with its short blue bar. */
export const CardTitle = ({title, right}: {title: ReactNode; right?: ReactNode}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_4]}>
    <View style={styles.bar} />
    <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {right}
  </View>
);
/** "基础分值(26 / 30分)" and its level. */
export const ScoreTitle = ({name, score, full, level}: {name: string; score?: Flag; full?: Flag; level?: Flag}) => (
  <CardTitle
    title={
      <Text>
        {name}(<Text style={{color: s.colorLink}}>{points(score)}</Text>
        {` / ${points(full)}分)`}
      </Text>
    }
    right={<LevelIcon level={level} />}
  />
);
/** "6 / 8分" */
export const Score = ({score, full, bold}: {score?: Flag; full?: Flag; bold?: boolean}) => (
  <Text style={[s.fs_13, s.c_3]}>
    <Text style={bold ? styles.bold : {color: s.colorLink}}>{points(score)}</Text>
    {` / ${points(full)}`}
    <Text style={s.fs_10}>分</Text>
  </Text>
);
/** "+2" within a hint. */
export const Gain = ({gain}: {gain?: Flag}) => <Text style={{color: s.colorLink}}>+{points(gain)}</Text>;

const styles = StyleSheet.create({
  bar: {width: 3, height: 14, borderRadius: 2, backgroundColor: s.colorLink, marginRight: 2},
  bold: {...s.fw_b, fontSize: 18},
});
export const cardStyle = StyleSheet.create({card: {...s.card, marginHorizontal: 10, marginBottom: 8}}).card;
