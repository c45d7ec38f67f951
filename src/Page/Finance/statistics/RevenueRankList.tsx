/*
 * Draws a titled box of ranked rows in the order in which they are given: nothing is sorted here,
 * so they must come already ranked. The first three places get a medal and later ones their
 * number, and a list of more than five starts folded with a toggle beneath it.
 */
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {FigureBox} from './FigureBox';
import {FoldToggle} from './FoldToggle';

export interface RankRow {
  title?: string;
  amount?: string;
}
const MOST = 5;
/**
 * Looked up by a row's place, counted from 0, and part of the image's file name: place 2 gives
 * `DealDetail_Rank_Three.png`, while place 3 finds nothing and shows the number 4.
 */
const medals = ['One', 'Two', 'Three'];

/** What brought in, or took, the most. */
export const RevenueRankList = ({title, rows}: {title: string; rows: readonly RankRow[]}) => {
  const [isOpen, setOpen] = useState(false);
  // Has to stay below `useState`: rows may arrive after an empty first render, and the hooks
  // called must not change between renders.
  if (!rows.length) return null;
  return (
    <FigureBox title={title}>
      {rows.slice(0, isOpen ? undefined : MOST).map((row, at) => (
        <View key={at} style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
          <View style={[s.center, {width: 24}]}>
            {medals[at] ? (
              <Image source={{uri: imageUrl(`DealDetail_Rank_${medals[at]}.png`)}} style={{width: 22, height: 22}} />
            ) : (
              <Text style={[s.fs_14, s.fw_m, s.c_t]}>{at + 1}</Text>
            )}
          </View>
          <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
            {row.title}
          </Text>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>¥ {row.amount || '0.00'}</Text>
        </View>
      ))}
      {rows.length > MOST ? (
        <FoldToggle isOpen={isOpen} texts={['展开', '收起']} onPress={() => setOpen(!isOpen)} />
      ) : (
        <View style={{height: 10}} />
      )}
    </FigureBox>
  );
};

const styles = StyleSheet.create({row: {minHeight: 44, paddingHorizontal: 12}});
