/*
 * Shows the ranking history of a shop's paid places as a paged list with one card per area. The
 * route's parameters fix which shop and region are asked for, and `load` adds the page number.
 * `PagedList` takes the groups from `rank_list` and hands each to `drawGroup`, which draws one
 * `RankRecord` per entry. Wording and colour of a record come from the `kinds` table.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {memberId} from '../../../globals';
import * as s from '../../../style';
import {type Flag, recordsIn} from '../../../util';
import type {PromotionRoutes} from '../routes';
import type {SemRankGroup, SemRankRecord} from './records';

/** What became of the places that the shop has paid for, area by area. */
export default class PopularizeDetail extends Page<PromotionRoutes['PopularizeDetail']> {
  /**
   * Parameters missing from the route are sent as empty strings, so the request has the same
   * fields each time.
   */
  private load = (page: number) => {
    const {province_id = '', city_id = '', area_id = '', item_id = ''} = this.params;
    return ask('sem/nrecordlist', {page, member_id: memberId(), province_id, city_id, area_id, item_id});
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="推广明细" />
        <PagedList
          load={this.load}
          rows="rank_list"
          size={20}
          isLive
          silent
          keyOf={() => undefined}
          renderRow={drawGroup}
          emptyText="您暂时没有推广明细哦"
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}

/**
 * The position serves as key. `RankRecord` keeps no state, so a row that is reused for another
 * record still draws correctly.
 */
const drawGroup = ({area_name, list}: SemRankGroup) => (
  <View style={styles.group}>
    <Text style={[s.fs_15, s.fw_m, s.c_3, styles.head]}>{area_name}推广明细</Text>
    {recordsIn(list).map((record, at) => (
      <RankRecord key={at} {...record} />
    ))}
  </View>
);

/**
 * Looked up by `sem_type` as text, so 1 and '1' find the same entry. Only the third kind brings
 * its own `place`, which replaces the rank.
 */
const kinds: Record<string, {word: string; colour: string; place?: string}> = {
  1: {word: '上升', colour: '#D63535'},
  2: {word: '下降', colour: '#51C64C'},
  3: {word: '已下线', colour: s.color9, place: '下线'},
};
/**
 * An unknown or missing type gets no word, and its `place` stays undefined so that the rank is
 * shown.
 */
const kindOf = (type?: Flag) => kinds[String(type)] ?? {word: '', colour: '#D63535', place: undefined};

const RankRecord = ({sem_type, sem_cur_order, sem_cg_order, sem_desc, add_time}: SemRankRecord) => {
  // The default applies only when the kind has no `place`: type 1 with `sem_cur_order` 3 reads
  // 第3名, while type 3 reads 下线 whatever its rank. The change beside it is drawn only for a number
  // above 0.
  const {word, colour, place = `第${sem_cur_order}名`} = kindOf(sem_type);
  return (
    <View style={styles.record}>
      <View style={[s.flexRow, s.gap_8]}>
        <Text style={[s.fs_14, s.c_3]}>{place}</Text>
        {Number(sem_cg_order) > 0 && (
          <Text style={[s.fs_14, s.c_6]}>
            {word}
            <Text style={{color: colour}}>{sem_cg_order}</Text>名
          </Text>
        )}
        <Text style={[s.flex1, s.ta_r, styles.why]}>说明：{sem_desc}</Text>
      </View>
      <Text style={[s.fs_12, s.c_6]}>参与竞价时间：{add_time}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  group: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 10, paddingHorizontal: 12},
  head: {paddingVertical: 13},
  record: {
    minHeight: 67,
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 10,
    borderTopWidth: 0.5,
    borderTopColor: s.colorLine,
  },
  why: {fontSize: 13, lineHeight: 19, color: '#D63535'},
});
