/*
 * Shows the orders a shop has received as a row of tabs, each with a list of its own. Tab, filter
 * and chosen part live in the state; queryOf turns them into the query of a list, and the list
 * reports its parts and row count back through answered. Events, pushes and actions lead to
 * refresh, which reads the counts and the list on show again, or to readCounts, which reads
 * numbers only. The action and tool components exist once for the page and reach the lists through
 * refs.
 */
import {Printer} from 'lucide-react-native';
import {createRef} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {isDialogUp} from '../../../Component/dialogTurn';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import {OrderListFrame, OrderSearchField, type OrderSubStateChip} from '../../../Component/orders/list';
import Page from '../../../Component/Page';
import {AppIsLogin, ZqUserType} from '../../../globals';
import {
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_OrderList_Refresh,
  EventName_OrderList_RefreshOrderCount,
  EventName_ReceivePush,
  EventName_ToReceiveStatusList,
} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {TEXT_NK} from '../../../model/names';
import {
  allTypes,
  dateAscending,
  dateDescending,
  type FilterOption,
  type OrderFilter,
  orderListParams,
  ReceiveOrderGroup,
  SearChOrderType,
} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {orderInPush} from '../../../services/pushedOrders';
import {store} from '../../../store';
import {getReceiveEditOrderNum, getTimeoutOrder} from '../../../store/zqData';
import * as s from '../../../style';
import {isOn, type Row} from '../../../util';
import {MessageHoverTouch, OrderFormHoverTouch} from '../../TabBar';
import {ReceivedOrderActions} from '../actions/ReceivedOrderActions';
import type {ReceiveOrderCounts, WaitingOrders} from '../api';
import type {ReceivedOrder} from '../records';
import {CellTools} from '../row/CellTools';
import {RebateTaskBanner} from './RebateTaskBanner';
import {ReceivedOrderList} from './ReceivedOrderList';
import {ReceiveOrderNavIcons} from './ReceiveOrderNavIcons';
import {refreshStatusDesc} from './statusDesc';
import {TimeoutOrderBanner} from './TimeoutOrderBanner';

export interface OrderListMainParams {
  /** The tab to begin with. */
  page?: number | string;
  /**
   * Starting value of the filter, allTypes if left out. Its value also goes along when the counts
   * are asked for.
   */
  orderType?: FilterOption;
  /** '1': opened from the micro-store. */
  isFromMFS?: string;
  willUnmount?: () => void;
}

/** The tabs, with the field that counts their orders. */
const groups: [title: string, group: ReceiveOrderGroup, count?: string][] = [
  ['全部订单', ReceiveOrderGroup.Receive_Group_All],
  ['待审图', ReceiveOrderGroup.Receive_Group_Audit, 'store_examine_wait_count'],
  ['待配送', ReceiveOrderGroup.Receive_Group_WaitDelivery, 'store_waitship_count'],
  ['待自提', ReceiveOrderGroup.Receive_Group_ZiTi, 'to_be_mentioned_count'],
  ['三方配送', ReceiveOrderGroup.Receive_Group_ThirdDelivery, 'three_delivered_count'],
  ['待送达', ReceiveOrderGroup.Receive_Group_WaitComplete, 'to_be_delivered_count'],
  ['待确认', ReceiveOrderGroup.Receive_Group_WaitSure, 'to_be_confirmed'],
  ['售后', ReceiveOrderGroup.Receive_Group_Refund, 'store_refund_count'],
  ['已完成', ReceiveOrderGroup.Receive_Group_Complete],
];
/**
 * Size of the floating buttons, which stand in a row at the lower left: there they cover no price and no main button.
 */
const FLOAT = 56;

/**
 * This and the two tab numbers below are positions in groups: 2 is 待配送, 4 is 三方配送 and 5 is 待送达.
 * Whoever moves a row in groups has to change them too. Position 0 must stay the tab of all
 * orders, since startingSort and canPrint treat it apart.
 */
const WAIT_DELIVERY = 2;
/**
 * The values are the kinds that the list's choose accepts. The choice is offered on the 三方配送 tab
 * alone; on the others startBatch goes straight to printing.
 */
const BATCHES = [
  {label: '批量打印订单', value: 'print'},
  {label: '批量加小费', value: 'tip'},
] as const;
const BY_PLATFORM = 4;
const WAIT_COMPLETE = 5;
/** The sorting of a tab until the member chooses one: what is due next comes first, but not among all orders. */
const startingSort = (index: number) => (index ? dateAscending : dateDescending);
/**
 * Turns what a parameter or an event carries into a tab that exists: '3' gives 3, while undefined,
 * 'abc' or 99 find no entry in groups and give 0.
 */
const tabOf = (index: unknown) => (groups[Number(index)] ? Number(index) : 0);

interface State {
  index: number;
  filter: OrderFilter;
  /**
   * Keyed by the field names in the third column of groups; a tab without such a name shows no
   * count.
   */
  counts: ReceiveOrderCounts;
  waiting?: WaitingOrders;
  /** By group: its parts, the one on show, and how many orders are listed. */
  chips: Record<string, OrderSubStateChip[]>;
  /**
   * A group without an entry shows its first chip as chosen and sends no order_state.
   */
  states: Record<string, string>;
  rows: Record<string, number>;
  isChoosing: boolean;
}

/** The shop's workbench: the orders it has taken, by what they wait for. */
export default class OrderListMainPage extends Page<OrderListMainParams, State, {isHideBack?: string}> {
  /**
   * The filter takes its sort from the same tab as index, so that the first query is already
   * right: page '2' starts with dateAscending, no page at all starts tab 0 with dateDescending.
   */
  state: State = {
    index: tabOf(this.params.page),
    filter: {
      orderType: this.params.orderType ?? allTypes,
      sort: startingSort(tabOf(this.params.page)),
    },
    counts: {},
    chips: {},
    states: {},
    rows: {},
    isChoosing: false,
  };
  private frame = createRef<OrderListFrame>();
  private actions = createRef<ReceivedOrderActions>();
  private tools = createRef<CellTools>();
  /**
   * One slot for each tab, filled by the ref in renderList. An empty slot also tells _goToIndex
   * that the tab has no list yet.
   */
  private lists: (ReceivedOrderList | null)[] = [];
  /**
   * The last query built for each tab, kept outside the state because queryOf fills it during
   * rendering.
   */
  private queries: Row[] = [];
  /** The member has chosen how to sort; before that each tab has its own way. */
  private isChangeSort = false;
  /**
   * Stays true until the reminder has been shown. A count of zero or an open dialog does not use
   * it up, so a later reading of the counts can still remind.
   */
  private isFirst = true;
  /** The counts could not be read. */
  private isUncounted = false;

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
    this.listen(EventName_OrderList_RefreshOrderCount, this.readCounts);
    // After a change in this list its row is read again anyway; a screen above may have changed any order.
    this.listen(EventName_MemberChangedSomething, () => (this.isInFront() ? this.readCounts() : void this.refresh()));
    // A push that names an order reads that row again, and the counts with it through refresh; a
    // push without one renews only the numbers.
    this.listen(EventName_ReceivePush, push => {
      const order_id = orderInPush(push);
      if (order_id) void this.refresh(order_id);
      else this.readCounts();
    });
    this.listen(EventName_OrderList_Refresh, () => void this.refresh());
    this.listen(EventName_ToReceiveStatusList, this._goToIndex);
    // AppIsLogin is no part of the state, so the page has to be drawn again by force. The counts
    // follow once that is done.
    this.listen(EventName_LoginStatusListener, () => this.forceUpdate(this.readCounts));
    void refreshStatusDesc();
    this.readCounts();
  }

  private get list() {
    return this.lists[this.state.index];
  }
  private get group() {
    return groups[this.state.index]![1];
  }

  /**
   * The three side requests are not awaited, so a slow or failed one holds up neither the others
   * nor the counts of the tabs.
   */
  private readCounts = this.gathered(async () => {
    if (!AppIsLogin) return;
    void store.dispatch(getTimeoutOrder());
    void this.remindOfChanges();
    void this.readWaiting();
    // The counts follow the order source alone, not the other filters; without a source '0' is
    // sent.
    const order_source_type = this.state.filter.orderType?.value || '0';
    const {ok, data} = await this.latest('counts', ask('seller_new_count_data', {order_source_type}));
    // After a failure the old counts stay on show, and the mark lets answered ask again as soon as
    // a list has been read.
    this.isUncounted = !ok;
    if (ok) this.setState({counts: data ?? {}});
  });
  private async readWaiting() {
    const {ok, data} = await this.latest('waiting', ask('seller_new_get_no_accept_count'));
    // A failure keeps the earlier numbers, or sets an empty object if there were none, so waiting
    // is defined after the first answer either way.
    this.setState(({waiting = {}}) => ({waiting: ok ? (data?.data ?? {}) : waiting}));
  }
  /** Reminds once of change requests that wait for the shop's answer, unless another dialog is open. */
  private async remindOfChanges() {
    // The number is taken from the store below, so the dispatch has to finish first.
    await this.latest('changes', store.dispatch(getReceiveEditOrderNum()));
    const count = Number(store.getState().zqData.receiveEditOrderNum.wait_edit_num) || 0;
    // Looked at after the wait, because a dialog may have opened in the meantime.
    if (!this.isFirst || !count || isDialogUp()) return;
    // Cleared before the answer is awaited; otherwise another reading of the counts could ask a
    // second time while this dialog is open.
    this.isFirst = false;
    const text = (
      <Text>
        您有<Text style={s.c_t}>{count}笔</Text>
        {'订单需要修改信息，\n请及时前往处理！'}
      </Text>
    );
    if (await this.confirm({text, ok: '去查看'})) PushToPage('OrderModifyListPage', {isReceive: true, index: 1});
  }
  /** One order or all of them, and the counts; false when the orders could not be read. */
  refresh = (order_id?: string): Promise<boolean> => {
    this.readCounts();
    // Only the list on show is read; another known tab is read when it is opened. Without a list
    // there is nothing that could fail, hence true. A list in which orders are being ticked also
    // answers true and puts the reading off.
    return this.list?.reload(order_id) ?? Promise.resolve(true);
  };

  // What is on show

  _goToIndex = (page: unknown): void => {
    const index = tabOf(page);
    // A page that tabOf had to correct is ignored instead of leading to tab 0: 'abc' becomes 0,
    // but 'abc' is not '0'. Both 3 and '3' pass.
    if (index === this.state.index || String(page) !== String(index)) return;
    // Must come before the state changes, while list still means the tab that is being left.
    this.list?.endChoosing();
    this.setState(({filter}) => ({
      index,
      filter: this.isChangeSort ? filter : {...filter, sort: startingSort(index)},
    }));
    // A list that is seen for the first time reads its orders itself.
    const isKnown = !!this.lists[index];
    // isKnown was taken before the new tab could mount its list; by now the slot may be filled and
    // would no longer tell. Both branches renew the counts, since refresh does so too.
    this.after(0.3, () => (isKnown ? void this.refresh() : this.readCounts()));
  };
  /**
   * Only a different sort counts as the member's choice; another source or date leaves each tab
   * its own sorting. The counts are read in the callback because they take the source from the new
   * state.
   */
  private setFilter = (filter: OrderFilter) => {
    if (filter.sort !== this.state.filter.sort) this.isChangeSort = true;
    this.list?.endChoosing();
    this.setState({filter}, this.readCounts);
  };
  /**
   * Stored under the group's code, so each tab still has its part when the member comes back to
   * it.
   */
  private setPart = (state: string) => {
    this.list?.endChoosing();
    this.setState(({states}) => ({states: {...states, [this.group]: state}}));
  };

  /** The query of a tab's list. A list that is not on show keeps its last one, so that it does not load. */
  private queryOf(index: number): Row {
    const {filter, states} = this.state;
    const group = groups[index]![1];
    // A part such as '3' is sent as order_state '3'; '0', '' or none is not above zero and leaves
    // the whole group.
    const part = states[group];
    if (index === this.state.index || !this.queries[index])
      this.queries[index] = {
        ...orderListParams('received', group, filter),
        ...(Number(part) > 0 && {order_state: part}),
      };
    return this.queries[index]!;
  }
  /**
   * True when a tab shows its whole group without a filter. Only then is the first page stored,
   * because the key for it holds nothing but the group. A part '3' or a source '2' gives false;
   * the sort has no say.
   */
  private isPlain(index: number) {
    const {filter, states} = this.state;
    const {orderType, sort: _, ...others} = filter;
    return (
      !Number(states[groups[index]![1]]) &&
      !Number(orderType?.value) &&
      !Object.values(others).some(each => each?.value)
    );
  }

  private answered = (group: string, chips: OrderSubStateChip[], rows: number, isRead: boolean) => {
    // Merges into the latest state, so that answers of several lists do not wipe out one another's
    // entries.
    this.setState(before => ({chips: {...before.chips, [group]: chips}, rows: {...before.rows, [group]: rows}}));
    // The line is back.
    if (isRead && this.isUncounted) this.readCounts();
  };
  private change = (order_id: string, change: Partial<ReceivedOrder>) => {
    // The same order can be listed under 全部订单 and under its own tab, so all lists are told; one
    // that does not hold it changes nothing.
    for (const list of this.lists) list?.change(order_id, change);
  };
  private choosing = (isChoosing: boolean) => this.setState({isChoosing});
  private scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => this.frame.current?.scrolled(event);

  private renderList = (index: number) => {
    const [title, group] = groups[index]!;
    // A chosen part above zero lends the list its title; otherwise the list gets that of the tab.
    const part = this.state.chips[group]?.find(({state}) => state === this.state.states[group]);
    return (
      <ReceivedOrderList
        ref={list => {
          this.lists[index] = list;
        }}
        group={group}
        title={Number(part?.state) > 0 ? part!.title : title}
        query={this.queryOf(index)}
        isStored={this.isPlain(index)}
        tools={this.tools}
        actions={this.actions}
        refresh={this.refresh}
        onPull={this.readCounts}
        onAnswer={this.answered}
        onChoosing={this.choosing}
        onScroll={this.scrolled}
      />
    );
  };

  // Several orders in one go

  private startBatch = async () => {
    // Without a kind nothing begins. Otherwise the list starts ticking and reports it through
    // choosing, which hides the floating buttons that would be in the way.
    const kind = this.state.index === BY_PLATFORM ? await this.oneOf('', BATCHES) : 'print';
    if (kind) this.list?.choose(kind);
  };

  private toLateOrders = () => {
    const {wait_send_count, send_count} = store.getState().zqData.timeoutOrder;
    const {index} = this.state;
    // With both numbers above zero, repeated taps go back and forth: from tab 0 to 2, from 2 to 5,
    // from 5 to 2 again.
    if (Number(wait_send_count) > 0 && index !== WAIT_DELIVERY) this._goToIndex(WAIT_DELIVERY);
    else if (Number(send_count) > 0 && index !== WAIT_COMPLETE) this._goToIndex(WAIT_COMPLETE);
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          hideLeftTouch={isOn(this.props.isHideBack)}
          leftText={isOn(this.params.isFromMFS) ? `返回${TEXT_NK}` : undefined}
          centerContent={() => <OrderSearchField type={SearChOrderType.Receive} />}
          rightContent={() => <ReceiveOrderNavIcons />}
        />
        {AppIsLogin ? (
          this.renderOrders()
        ) : (
          <LoadStateView
            promptText="登录后方可查看订单信息"
            btnText="立即登录"
            callback={() => NativeApi.getLoginfo()}
          />
        )}
      </View>
    );
  }

  private renderOrders() {
    const {index, filter, counts, waiting, chips, states, rows, isChoosing} = this.state;
    // A group that has not answered yet counts as 0 rows, so the button appears only after orders
    // have been listed, and not at all among all orders.
    const canPrint = index > 0 && (rows[this.group] ?? 0) > 0 && !isChoosing;
    return (
      <>
        <OrderListFrame
          ref={this.frame}
          above={<TimeoutOrderBanner waiting={waiting} toReceiveList={this.toLateOrders} />}
          side="received"
          groups={groups.map(([title, group, count]) => ({title, group, count: count && counts[count]}))}
          index={index}
          onIndex={this._goToIndex}
          chips={chips[this.group]}
          state={states[this.group] ?? chips[this.group]?.[0]?.state}
          onState={this.setPart}
          filter={filter}
          onFilter={this.setFilter}
          isFixed={!s.isIOS()}
          renderList={this.renderList}
          turn={this.state}
        />
        <EdgeDragButton
          label="批量打印"
          width={FLOAT}
          bottom={12}
          left={10}
          lowest={12}
          folded
          hidden={!canPrint}
          onPress={this.startBatch}
          icon={Printer}
          style={[s.shadow, {borderRadius: FLOAT / 2, backgroundColor: s.colorTheme}]}
        >
          <Printer size={26} color={s.colorW} />
        </EdgeDragButton>
        {['OLDER', 'RECEIVE'].includes(ZqUserType) && !isChoosing && (
          <MessageHoverTouch marginBottom={110} minBottom={10} />
        )}
        {ZqUserType === 'OLDER' && <OrderFormHoverTouch marginBottom={250} marginHorizontal={4} />}
        <RebateTaskBanner marginBottom={180} hidden={isChoosing} />
        <ReceivedOrderActions ref={this.actions} screen="list" reload={this.refresh} change={this.change} />
        <CellTools ref={this.tools} change={this.change} />
      </>
    );
  }
}
