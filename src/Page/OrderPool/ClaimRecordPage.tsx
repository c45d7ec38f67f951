/*
 * Lists the claimed red packets page by page under a line with their sum. The paged list drives
 * the reading through `load`, which also has the sum read again whenever the first page is asked
 * for. Sum and records come from two separate requests, and each can fail without the other.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {DividerLine} from '../../Component/DividerLine';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {WaitToDo} from '../../host/toast';
import * as s from '../../style';
import type {ClaimRecord} from './api';
import type {OrderPoolRoutes} from './routes';

/** The red packets that the shop has claimed, and what they add up to. */
export default class ClaimRecordPage extends Page<OrderPoolRoutes['ClaimRecordPage'], {total?: string}> {
  /**
   * Undefined until the first sum has arrived, which shows as '--'; an answer with an empty sum
   * shows as '0.00' instead.
   */
  state: {total?: string} = {};

  private _getData = async () => {
    const {ok, data, msg} = await this.latest('total', ask('new_rebate_get_task_info'));
    // A sum read earlier stays on show after a failure.
    if (!ok) return WaitToDo(msg || '数据获取失败');
    this.setState({total: data.total_red_money || '0.00'});
  };

  /** With the first page the sum is read again too, so that it fits the records. */
  private load = (page: number, size: number) => {
    // Not awaited, so the records do not wait for the sum. Later pages leave it alone, as they
    // only add older rows to the same list.
    if (page === 1) void this._getData();
    return ask('new_rebate_get_red_list', {page, size});
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="领取记录" />
        <Text style={[s.fs_14, s.c_6, s.ph_12, s.pv_12]}>
          累计已领取现金红包：<Text style={[s.c_t, s.fw_m]}>{this.state.total ?? '--'}</Text>元
        </Text>
        <PagedList
          load={this.load}
          size={20}
          keyOf={({id}) => id}
          renderRow={drawRecord}
          rowState={placeOf}
          emptyText="暂无领取数据"
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}

/** All records together form one card. */
const placeOf = (_: ClaimRecord, index: number, {length}: readonly ClaimRecord[]) => ({
  isFirst: index === 0,
  isLast: index === length - 1,
});
/**
 * Rows join into one card by rounding only the outer corners and drawing a divider above every row
 * but the first. A single record is first and last at once and gets all four corners. With 20
 * records index 19 closes the card; when 20 more follow, index 39 does.
 */
const drawRecord = (
  {title, get_time, get_money, desc_txt}: ClaimRecord,
  {isFirst, isLast}: ReturnType<typeof placeOf>,
) => (
  <View style={[s.bgc_w, s.mh_12, isFirst && styles.first, isLast && styles.last]}>
    {!isFirst && <DividerLine height={1} style={styles.divider} />}
    <View style={[s.flexRow, s.between, s.p_12]}>
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
        <Text style={[s.fs_12, s.c_6]}>{get_time}</Text>
      </View>
      <View style={[s.aEnd, s.gap_4]}>
        <Text style={[s.fs_16, s.fw_m, s.c_t]}>+{get_money}元</Text>
        {!!desc_txt && <Text style={[s.fs_12, s.c_9]}>{desc_txt}</Text>}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  first: {borderTopLeftRadius: 10, borderTopRightRadius: 10},
  last: {borderBottomLeftRadius: 10, borderBottomRightRadius: 10},
  divider: {width: undefined, marginHorizontal: 20},
});
