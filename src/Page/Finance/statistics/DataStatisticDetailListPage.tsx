/*
 * Lists the order records of one kind page by page, for the period handed over by the page that
 * opened it. The kind settles both the title and the request, and an unknown one is replaced
 * before either uses it. PagedList drives the loading through load and reports each outcome to
 * onAnswer; a failure swaps the list for a retry view until the user asks again.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import * as s from '../../../style';
import {entryOf} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {ListDataType} from './GroupBuyDataPage';

/**
 * Every field may be absent, so drawRecord has to supply a fallback or leave the part out.
 */
interface OrderRecord {
  order_id?: string;
  area_info?: string;
  receive_address?: string;
  goods_image?: string;
  goods_desc?: string;
  order_amount?: string;
  order_add_time?: string;
}

/**
 * Doubles as the list of accepted kinds: the type getter turns down a code that has no entry here,
 * so a new kind needs its title first.
 */
const titles: Record<string, string> = {
  [ListDataType.WRITE_OFF]: '线下核销记录',
  [ListDataType.SUPPORT]: '扶持订单记录',
  [ListDataType.REFUSE]: '指定拒接记录',
  [ListDataType.TIME_OUT]: '超时未接记录',
  [ListDataType.ASSIGN]: '指定单记录',
};

/** The orders behind a figure. */
export default class DataStatisticDetailListPage extends Page<
  FinanceRoutes['DataStatisticDetailListPage'],
  {hasFailed: boolean}
> {
  state = {hasFailed: false};

  /**
   * String() lets a numeric 1 count as '1'. An absent type becomes '' and, like an unlisted '9',
   * falls back to REFUSE, so the title lookup in render finds an entry.
   */
  private get type() {
    const type = String(this.params.type ?? '');
    return entryOf(titles, type) ? type : ListDataType.REFUSE;
  }
  /**
   * The period is spread first, so type, page and size win over keys of the same name in it.
   */
  private load = (page: number, size: number) =>
    ask('dy_count_get_order_list', {...this.given('requestParam'), type: this.type, page, size});
  /**
   * Clearing the flag mounts a new PagedList, since the failure view had taken the old one's
   * place; rows loaded before are not carried over.
   */
  private again = () => this.setState({hasFailed: false});

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={titles[this.type]} />
        {this.state.hasFailed ? (
          <LoadStateView callback={this.again} refresh={this.again} isShowNONetWork="1" />
        ) : (
          <PagedList
            silent
            load={this.load}
            keyOf={({order_id}) => order_id}
            renderRow={drawRecord}
            onAnswer={({failure}) => this.setState({hasFailed: failure !== null})}
            emptyText="暂无订单记录"
            noMoreTitle="我是有底线的~"
          />
        )}
      </View>
    );
  }
}

/**
 * Stands outside the class, so the list gets the same function on every render. The area shows
 * only together with a street address. An empty amount reads "0" and an empty time "-", because ||
 * also catches ''.
 */
const drawRecord = (order: OrderRecord) => (
  <View style={[s.card, s.gap_8, styles.card]}>
    {!!order.receive_address && (
      <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
        {order.area_info}
        <Text style={[s.fs_12, s.fw_n]}>
          {'  '}
          {order.receive_address}
        </Text>
      </Text>
    )}
    <View style={[s.flexRow, s.gap_12]}>
      <PlaceholderImage url={order.goods_image} style={styles.picture} />
      <View style={[s.flex1, s.between]}>
        <Text numberOfLines={2} style={[s.fs_14, s.c_3]}>
          {order.goods_desc ?? ''}
        </Text>
        <Text style={[s.fs_13, s.c_3]}>
          订单金额：
          <Text style={{color: '#EF2228'}}>
            <Text style={s.fs_11}>￥</Text>
            {order.order_amount || '0'}
          </Text>
        </Text>
        <Text style={[s.fs_12, s.c_6]}>下单时间：{order.order_add_time || '-'}</Text>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {marginHorizontal: 12, marginTop: 10},
  picture: {width: 80, height: 80, borderRadius: 4, backgroundColor: '#F2F2F4'},
});
