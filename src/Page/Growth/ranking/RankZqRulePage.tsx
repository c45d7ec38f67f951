/*
 * Explains in fixed text and small tables how places on the leaderboards are won. One route
 * parameter, read once when the page is created, picks between the festival text and the usual
 * one. Both are put together from the same three helpers, `Title`, `Line` and `Grid`, which stand
 * below the class and are first used when it renders.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import type {GrowthRoutes} from '../routes';

/**
 * Rows of cells, the first row being the head. Cells within a row must differ, as `Grid` uses
 * their text as the key.
 */
type Table = string[][];
/**
 * `satisfies` checks the tables and still keeps the two names `lists` and `periods` known, so a
 * misspelt one does not compile.
 */
const usual = {
  lists: [
    ['榜单', '范围', '名额'],
    ['城市榜', '花店所在城市', '前50名'],
    ['全国榜', '全国', '前50名'],
  ],
  periods: [
    ['榜单', '统计周期', '结榜时间'],
    ['周榜', '周一至周日', '周日24点'],
    ['月榜', '自然月', '当月最后一天24点'],
  ],
} satisfies Record<string, Table>;
const festival: Table = [
  ['榜单', '范围', '排名依据'],
  ['七夕接单榜', '花店所在城市', '当天接单量'],
];

/** How the trading leaderboards come about, or the one of a festival. */
export default class RankZqRulePage extends Page<GrowthRoutes['RankZqRulePage']> {
  /**
   * The parameter may be a boolean or a string, so it is compared as text: true, "true" and "1"
   * give the festival rules. A missing one becomes "undefined" and gives the usual rules, as do
   * false and "0".
   */
  private isFestivals = ['true', '1'].includes(String(this.params.isFestivals));

  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="排行规则" lineColor={s.colorClear} />
        {this.isFestivals ? (
          <View style={[s.ph_16, s.gap_8]}>
            <Title text="榜单介绍" />
            <Grid rows={festival} />
            <Title text="上榜规则" />
            <Line text="1.榜单统计的订单为配送时间在8月22日（七夕节）正常交易的所有订单，售后订单不计入总数。" />
            <Line text="2.花店接单量排名按当前花店所在直辖市、地级市、县级市进行排名。" />
            <Line text="3.榜单结榜时间为2023年8月22日23点59分。" />
            <Line text="4.禁止刷单、虚假交易，若发现违规行为，将取消上榜资格。" />
            <Line text="5.平台大宗指定单承接花店不计入榜单排名。" />
          </View>
        ) : (
          <ScrollView contentContainerStyle={[s.ph_16, s.gap_8, {paddingBottom: 30}]}>
            <Title text="榜单介绍" />
            <Grid rows={usual.lists} />
            <Title text="上榜规则" />
            <Line text="1.榜单仅展示统计周期有实际接单的花店。" />
            <Line text="2.全国榜和城市榜仅展示前50名，若城市榜部分地区接单花店不足50家，以实际接单花店数依次排名。" />
            <Line text="3.交易指数在所在城市排名前50即可上城市榜，交易指数在全国排名前50即可上全国榜。" />
            <Title text="交易指数计算方式" />
            <Line text="1.城市榜" />
            <Line text="城市榜花店交易指数根据花店在当前城市中的接单量排行和接单金额排行，按照平台算法计算而来。在花店当前城市中接单量和接单金额排名越靠前，交易指数分数越高。" />
            <Line text="2.全国榜" />
            <Line text="全国榜花店交易指数根据花店在全国的接单量排行和接单金额排行按照平台算法计算而来。在全国花店中接单量和接单金额排名越靠前，交易指数分数越高。" />
            <Title text="榜单周期" />
            <Grid rows={usual.periods} />
            <Title text="特殊说明" />
            <Line text="1.排行榜所取得的数据均为Zinquo实际成交订单（已删除无效订单）的正常值。" />
            <Line text="2.若发现花店恶意刷单、虚假交易等行为，将取消榜单展示资格，情节严重平台将做出通报处罚。" />
          </ScrollView>
        )}
      </View>
    );
  }
}

const Title = ({text}: {text: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, s.mt_16]}>
    <View style={styles.bar} />
    <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
      {text}
    </Text>
  </View>
);
const Line = ({text}: {text: string}) => <Text style={[s.fs_13, s.c_6, {lineHeight: 21}]}>{text}</Text>;
/**
 * Row 0 gets the tinted ground and the stronger type; each later row gets a line above it instead,
 * so no line doubles the outer border. The cells share the width equally, which keeps the columns
 * in line from row to row.
 */
const Grid = ({rows}: {rows: Table}) => (
  <View style={styles.grid}>
    {rows.map((cells, row) => (
      <View key={row} style={[s.flexRow, row > 0 ? s.br_t : {backgroundColor: '#FFF1F0'}]}>
        {cells.map(cell => (
          <Text key={cell} style={[s.flex1, s.fs_13, s.ta_c, styles.cell, row ? s.c_6 : [s.fw_m, s.c_3]]}>
            {cell}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

/**
 * `overflow: 'hidden'` on the grid cuts the tinted head row to the rounded corners.
 */
const styles = StyleSheet.create({
  bar: {width: 3, height: 15, borderRadius: 1.5, backgroundColor: s.colorTheme},
  grid: {...s.border, borderRadius: 8, overflow: 'hidden'},
  cell: {lineHeight: 20, paddingVertical: 9, paddingHorizontal: 4},
});
