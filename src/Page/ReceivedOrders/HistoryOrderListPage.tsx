/*
 * Shows old orders in a paged list, with a search box and a choice of age above it. The keyword
 * and the chosen time are the whole state; PagedList receives that object as its query, and `load`
 * takes it as its third argument and turns it into request parameters. Whether orders were taken
 * or released is settled when the page is created, and it decides the title, the endpoint and the
 * kind of row. CellTools can patch a single row through `change`, while `reload` reads the list
 * again after an action.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {NavBar} from '../../Component/NavBar';
import {OrderHead} from '../../Component/orders/OrderHead';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {SearchBar} from '../../Component/SearchBar';
import {Touch} from '../../Component/Touch';
import type {Order} from '../../model/order';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {dateYMD} from '../../util';
import {ReleaseOrderItem} from '../ReleasedOrders';
import type {ReceivedOrder} from './records';
import {CellTools} from './row/CellTools';
import {ReceiveOrderCell} from './row/ReceiveOrderCell';

export interface HistoryOrderListParams {
  /** Orders that the shop has taken; else those it has released. */
  isReceive?: boolean;
}
interface State {
  keyword: string;
  /**
   * An index into `times`, not a number of months; 0 is the choice without bounds.
   */
  time: number;
}

/** How many months ago the orders were; no bound for 0. */
const times: [title: string, from: number, to: number][] = [
  ['全部时间', 0, 0],
  ['3至6个月前', 6, 3],
  ['6至12个月前', 12, 6],
  ['更早', 0, 12],
];
/**
 * Zero gives an empty text, meaning no bound on that side. setMonth carries over the year by
 * itself: three months before January is October of the year before. It returns a timestamp, which
 * dateYMD formats.
 */
const monthsAgo = (months: number) => (months ? dateYMD(new Date().setMonth(new Date().getMonth() - months)) : '');
/**
 * Accepts rows under either name. An empty order_list still wins over `list`, because `??` passes
 * over only null and undefined. Without data the result is undefined instead of an exception.
 */
const rowsOf = (data: unknown) => {
  const {order_list, list} = (data ?? {}) as {order_list?: Order[]; list?: Order[]};
  return order_list ?? list;
};

/** Orders that the usual lists show no more: those older than three months. */
export default class HistoryOrderListPage extends Page<HistoryOrderListParams, State> {
  /**
   * The whole object is the list's query, so a field added here would travel with the query as
   * well.
   */
  state = {keyword: '', time: 0};
  private list = createRef<PagedList<Order>>();
  /**
   * Rows get this ref itself and not its current value, because CellTools mounts together with the
   * list and `current` is still null during the first render.
   */
  private tools = createRef<CellTools>();
  /** A link has only text. */
  private isReceive = String(this.params.isReceive) === 'true';

  private chooseTime = async () => {
    const options = times.map(([label], value) => ({label, value}));
    const time = await this.oneOfMany('选择时间', options, {present: this.state.time});
    // Compared with undefined and not tested for truth, since 0 is a real choice. Without a choice
    // the old one stays.
    if (time !== undefined) this.setState({time});
  };
  private search = (keyword: string) => this.setState({keyword});
  private load = (page: number, pagesize: number, {keyword, time}: State) => {
    // Index 1 gives 6 and 3, so the search runs from six months ago to three months ago. Index 3
    // gives 0 and 12: no start, and an end twelve months ago.
    const [, from, to] = times[time]!;
    return ask(this.isReceive ? 'seller_new_history_index' : 'buyer_new_history_index', {
      page,
      pagesize,
      keyword,
      start_time: monthsAgo(from),
      end_time: monthsAgo(to),
    });
  };
  /**
   * Merges the change into a copy of the matching row and returns the other rows as the same
   * objects. Without a mounted list nothing happens.
   */
  private change = (order_id: string, change: Partial<ReceivedOrder>) =>
    this.list.current?.update(row => (row.order_id === order_id ? {...row, ...change} : row));
  /**
   * Also handed to the detail page as its callback; the `?.` makes a call without a mounted list
   * do nothing.
   */
  private reload = () => void this.list.current?.readAgain();

  /**
   * A taken order is wrapped in a touch that opens its detail page. A released one gets a plain
   * card, and ReleaseOrderItem handles whatever can be pressed in it.
   */
  private renderRow = (order: Order) =>
    this.isReceive ? (
      <Touch
        card
        onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id: order.order_id, callback: this.reload})}
        style={[s.card, styles.card]}
      >
        <OrderHead order={order} dull />
        <ReceiveOrderCell order={order} tools={this.tools} refreshList={this.reload} />
      </Touch>
    ) : (
      <View style={[s.card, styles.card]}>
        <ReleaseOrderItem order={order} callback={this.reload} />
      </View>
    );

  render() {
    const {time} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.isReceive ? '历史接单' : '历史下单'} />
        <View style={[s.flexRow, s.aCenter, s.bgc_w]}>
          <View style={s.flex1}>
            <SearchBar
              placeholder="搜索订单号/收订货人电话"
              callback={this.search}
              clearCallback={this.search}
              isHideSearchTouch
            />
          </View>
          <Touch label={`选择时间，${times[time]![0]}`} onPress={this.chooseTime} style={styles.time}>
            <Text style={[s.fs_13, s.c_3]}>{times[time]![0]}</Text>
            <ChevronDown size={14} color={s.color9} />
          </Touch>
        </View>
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.state}
          rows={rowsOf}
          size={20}
          keyOf={({order_id}: Order) => order_id}
          renderRow={this.renderRow}
          emptyText="暂无历史订单"
          noMoreTitle="我是有底线的~"
          contentStyle={{paddingBottom: 24}}
        />
        <CellTools ref={this.tools} change={this.change} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {marginHorizontal: 8, marginTop: 8, gap: 8},
  time: {...s.flexRow, ...s.aCenter, gap: 4, height: 44, paddingRight: 12},
});
