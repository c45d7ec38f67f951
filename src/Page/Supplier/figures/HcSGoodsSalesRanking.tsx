/*
 * Draws the sales ranking as rows with a place, a name, a bar and the number sold. Rows are
 * neither sorted nor cut here: the place comes from the position in `goods_data`, and the first
 * row is the measure for each bar. So the list has to arrive with the best seller first.
 */
import {Trophy} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {LoadStateView} from '../../../Component/LoadStateView';
import {useTheme} from '../../../Component/theme';
import * as s from '../../../style';
import {changeTwoDecimal_f, recordsIn} from '../../../util';
import type {HcSBusinessData} from '../goods/api';

/** Gold, silver, bronze; all others are grey. */
const medals = ['#E9A62B', '#9AA7B5', '#C08452'];
/** Per cent: also the least sold has a bar. */
const SHORTEST = 12;

/** How long the bar of some sales is beside the best ones, in per cent. */
function barLength(sales: unknown, best: unknown): number {
  // With 120 as best, 30 sold gives 0.25 and so 25 per cent, while 6 gives 5 and is raised to 12.
  // Sales that are no number count as 0, and a best of 0 or none skips the division, which leaves
  // the shortest bar.
  const ratio = Number(best) > 0 ? 100 * Number(changeTwoDecimal_f((Number(sales) || 0) / Number(best))) : 0;
  return Math.max(SHORTEST, ratio);
}

/** What sold best. */
export const HcSGoodsSalesRanking = ({data}: {data: HcSBusinessData}) => {
  const {color} = useTheme();
  // Without rows the notice stands below the column titles.
  const rows = recordsIn(data.goods_data);
  return (
    <View style={s.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8, s.border_b, {paddingBottom: 10}]}>
        <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
          商品排行
        </Text>
        <Trophy size={16} color={medals[0]} />
      </View>
      <View style={styles.row}>
        <Text style={[s.fs_12, s.c_9, styles.place]}>排名</Text>
        <Text style={[s.fs_12, s.c_9, s.flex1]}>花材名</Text>
        <Text style={[s.fs_12, s.c_9]}>销量</Text>
      </View>
      {rows.map(({goods_name, goods_sales}, at) => (
        <View key={at} style={styles.row}>
          <View style={[s.center, styles.place]}>
            <Text
              maxFontSizeMultiplier={1}
              style={[s.fs_12, s.fw_b, s.c_3, styles.medal, {backgroundColor: medals[at] ?? '#C9CDD4'}]}
            >
              {at + 1}
            </Text>
          </View>
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
              {goods_name}
            </Text>
            <View style={styles.track}>
              <View
                style={[
                  styles.bar,
                  {backgroundColor: color, width: `${barLength(goods_sales, rows[0]?.goods_sales)}%`},
                ]}
              />
            </View>
          </View>
          <Text numberOfLines={1} style={[s.fs_13, s.c_3, s.ta_r, {minWidth: 48}]}>
            {goods_sales}
          </Text>
        </View>
      ))}
      {!rows.length && <LoadStateView promptText="暂无上榜商品" hideBtn style={{height: 250}} />}
    </View>
  );
};

/**
 * The medal is round because its width and line height are equal and the radius is half of them;
 * change the three together. `place` serves both the column title and the medals, which keeps them
 * aligned.
 */
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, gap: 10, paddingVertical: 8},
  place: {width: 32, textAlign: 'center'},
  medal: {...s.ta_c, width: 22, borderRadius: 11, lineHeight: 22, overflow: 'hidden'},
  track: {height: 6, borderRadius: 3, backgroundColor: '#F2F3F5'},
  bar: {height: 6, borderRadius: 3},
});
