/*
 * Shows the goods entered in an activity for one review state, page by page, and lets the member
 * take them off the shelf, delete, change or resubmit them. The `filter` prop drives both sides:
 * it goes into the request, and its `acg_check` decides the words, colour and buttons of a row. A
 * button calls the shared `actions` object, which asks first or opens a dialog and then has the
 * list read again. The owner can start the same reading from outside through `refresh`.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {PagedList} from '../../../../Component/PagedList';
import * as s from '../../../../style';
import {dateFtt, inMillis, isOff, isOn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import type {EntriesQuery} from '../api';
import {type HcsActivityGoods, Review} from '../records';
import {ActivityEntryModal} from './ActivityEntryModal';

/** In words and in colour; one that has passed may be off the shelf. */
function stateOf({acg_status}: HcsActivityGoods, check: number): [text: string, color: string] {
  // The review comes before the shelf: `acg_status` counts only once the entry is neither waiting
  // nor failed. With `check` 3 and `acg_status` 0 the result is 审核失败, not 已下架.
  if (check === Review.Waiting) return ['待审核', s.colorLink];
  if (check === Review.Failed) return ['审核失败', '#E0393C'];
  return isOff(acg_status) ? ['已下架', '#E0393C'] : ['已上架', s.colorHcTheme];
}

interface Actions {
  takeOff: (entry: HcsActivityGoods) => void;
  remove: (entry: HcsActivityGoods) => void;
  edit: (entry: HcsActivityGoods) => void;
}
/**
 * The buttons follow from `check`: a passed entry on the shelf gets 下架, 删除 and 修改, a waiting one
 * 删除 and 修改, a failed one 重新提交 and 删除. 修改 and 重新提交 both call `edit`, which tells them apart by the
 * filter.
 */
const EntryCard = ({entry, check, actions}: {entry: HcsActivityGoods; check: number; actions: Actions}) => {
  const {goods_name, specifications, cate_str, acg_sale_price, add_time, limit_purchase_num, acg_status} = entry;
  const [state, color] = stateOf(entry, check);
  // The label adds the goods' name, so that the same button differs from row to row.
  const button = (text: string, act: (entry: HcsActivityGoods) => void) => (
    <RowButton text={text} label={`${text}${goods_name}`} onPress={() => act(entry)} />
  );
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, s.gap_8]}>
        <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
          {goods_name}
          <Text style={[s.fs_13, s.fw_n, s.c_6]}>({specifications || 'A'})</Text>
        </Text>
        <Text style={[s.fs_13, s.fw_m, {color}]}>{state}</Text>
      </View>
      <View style={[s.flexRow, s.gap_8]}>
        <Text style={[s.flex1, s.fs_12, s.c_6]}>{cate_str}</Text>
        <Text style={[s.fs_15, s.fw_b, s.c_t]}>￥{acg_sale_price}</Text>
      </View>
      <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
        {dateFtt('yyyy-MM-dd hh:mm:ss', new Date(inMillis(parseInt(String(add_time), 10))))}
        {'  '}
        {Number(limit_purchase_num) > 0 ? `限购(${limit_purchase_num})` : '未开启限购'}
        {'  '}库存({entry.acg_stock_surplus ?? '0'})
      </Text>
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
        {check === Review.Passed && isOn(acg_status) && button('下架', actions.takeOff)}
        {check === Review.Failed && button('重新提交', actions.edit)}
        {button('删除', actions.remove)}
        {check !== Review.Failed && button('修改', actions.edit)}
      </View>
    </View>
  );
};

/** Entries in one state, with what can be done with them. */
export class HcSActivityGoodsList extends Acting<{filter: EntriesQuery}> {
  private list = createRef<PagedList<HcsActivityGoods>>();

  /**
   * Gives undefined while no list is mounted. As an arrow function it keeps its `this` when handed
   * on as `reload`.
   */
  refresh = (): Promise<boolean> | undefined => this.list.current?.readAgain();

  /**
   * `page` and `limit` come after the spread, so a filter can't override them.
   */
  private load = (page: number, limit: number, filter: EntriesQuery) =>
    ask('hcs_activeManager_activeGoodsList', {...filter, page, limit});

  /**
   * Made once per component, so rows get the same object on each render; props are read when a
   * button is pressed.
   */
  private actions: Actions = {
    takeOff: ({acg_id}) =>
      void this.write({
        path: 'hcs_group_purchase_operateAcgStatus',
        params: {ids: acg_id},
        question: '是否确认下架该商品？',
        says: () => '下架成功',
        fails: '操作失败',
        reload: this.refresh,
      }),
    remove: ({acg_id}) =>
      void this.write({
        path: 'hcs_group_purchase_deleteAcg',
        params: {ids: acg_id},
        question: '是否确认删除该商品？',
        says: () => '删除成功',
        fails: '操作失败',
        reload: this.refresh,
      }),
    // For `acg_check` 1 or 2 `isModify` is true, for 3 it is false and the entry is submitted
    // anew. A falsy result of the dialog leaves the list as it is.
    edit: async entry => {
      const isModify = this.props.filter.acg_check !== Review.Failed;
      if (await this.dialog(ActivityEntryModal, {entry, isModify})) void this.refresh();
    },
  };

  /**
   * `check` arrives through `rowState`, so this function needn't be made anew when the filter
   * changes.
   */
  private drawRow = (entry: HcsActivityGoods, {check}: {check: number}) => (
    <EntryCard entry={entry} check={check} actions={this.actions} />
  );

  render() {
    const {filter} = this.props;
    return (
      <PagedList
        ref={this.list}
        isLive
        load={this.load}
        query={filter}
        keyOf={({acg_id}) => acg_id}
        renderRow={this.drawRow}
        rowState={() => ({check: filter.acg_check})}
        emptyText="暂无活动商品"
        noMoreTitle="我是有底线的~"
        contentStyle={{paddingBottom: 12}}
      />
    );
  }
}

const styles = StyleSheet.create({card: {...s.card, marginHorizontal: 12, marginTop: 12, gap: 8}});
