/*
 * Draws one growth record as a line of time, title and score, for both the short card and the full
 * list. `GrowthLine` is the bare line; `VipGrowthRow` puts it in a piece of frame chosen by its
 * place, so that separate rows look like one box.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * Time and score are shown as they come, with no format or sign added here.
 */
export interface VipGrowthRecord {
  create_time_val?: string;
  title?: string;
  /** "huacaiv2" stands out in gold. */
  type?: string;
  change_score_val?: string;
}
export const GOLD = '#FFDA8D';

/** When, for what and how much. */
export const GrowthLine = ({record}: {record: VipGrowthRecord}) => {
  // Decides both the gold text and the badge after the title.
  const isGold = record.type === 'huacaiv2';
  const look = [s.fs_13, {color: isGold ? GOLD : '#E1E1E1'}];
  // The title may shrink and is cut to one line, which leaves room for the badge beside it in the
  // middle part.
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, styles.line]}>
      <Text style={look}>{record.create_time_val}</Text>
      <View style={[s.flex1, s.flexRow, s.aCenter, s.gap_4]}>
        <Text numberOfLines={1} style={[look, {flexShrink: 1}]}>
          {record.title}
        </Text>
        {isGold && <Image source={{uri: ossImageUrl('vip_detail_vip.png')}} style={styles.vip} />}
      </View>
      <Text numberOfLines={1} style={[look, s.ta_r]}>
        {record.change_score_val}
      </Text>
    </View>
  );
};

/** A line of the growth detail; the first and the last close the box around them all. */
export const VipGrowthRow = ({data, index, maxLength}: {data: VipGrowthRecord; index: number; maxLength: number}) => (
  <View style={[styles.row, index === 0 ? styles.first : styles.next, index === maxLength - 1 && styles.last]}>
    <GrowthLine record={data} />
  </View>
);

/**
 * Each row draws its own top edge and only the last adds a bottom one, so no edge is doubled
 * between rows. A single row has index 0 and length 1, is first and last at once, and gets a
 * closed box.
 */
const EDGE = '#FFFFFF33';
const styles = StyleSheet.create({
  line: {height: 44, paddingHorizontal: 12},
  vip: {width: 30, height: 14},
  row: {
    marginHorizontal: 15,
    backgroundColor: '#FFFFFF14',
    borderLeftWidth: 0.5,
    borderRightWidth: 0.5,
    borderColor: EDGE,
  },
  first: {borderTopWidth: 0.5, borderTopLeftRadius: 10, borderTopRightRadius: 10},
  next: {borderTopWidth: 0.5},
  last: {borderBottomWidth: 0.5, borderBottomLeftRadius: 10, borderBottomRightRadius: 10},
});
