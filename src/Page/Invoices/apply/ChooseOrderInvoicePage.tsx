/*
 * Lists the orders that can be invoiced and leads them, singly, ticked or all together, into an
 * application, or withdraws them. Rows come through `load`, which also puts the remembered order
 * on top; ticks live in `selection`, outside the state. Each way of applying ends in `apply`,
 * which either sends directly or opens ApplyInvoicePage, and `applied` then informs the caller and
 * reloads the list. Coming back to the screen reads the list again, too.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {type Mark, Selection} from '../../../Component/Selection';
import {toast} from '../../../host/toast';
import type {InvoiceFilter} from '../../../model/invoice';
import {navigationRef, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordIn, recordsIn, textsIn} from '../../../util';
import {InvoiceFilterDrawer} from '../shared/InvoiceFilterDrawer';
import {drawMonth, monthOf} from '../shared/months';
import {SearchFilterRow} from '../shared/SearchFilterRow';
import {DirectInvoiceConfirmModal, type OneClickOrders} from './DirectInvoiceConfirmModal';
import {InvoiceableOrderRow} from './InvoiceableOrderRow';
import {InvoiceRecordFloatButton} from './InvoiceRecordFloatButton';
import {InvoicingBar, sumOf} from './InvoicingBar';
import {type InvoiceApplyData, type InvoiceableOrder, wasAskedFor} from './invoiceable';

export interface ChooseOrderInvoiceParams {
  /** Runs when invoices were asked for, or orders withdrawn. */
  callback?: () => void;
  /** The order that stands first in the list until its invoice was asked for. */
  order?: InvoiceableOrder;
}
interface State {
  keyword: string;
  filter: InvoiceFilter;
  /**
   * Mirrors whether the list holds rows, since the manage button and the bar at the bottom are
   * drawn by this page, not by the list.
   */
  hasRows: boolean;
}

const RULE =
  '根据Zinquo交易规则，若下单时填写了发票信息的订单，索取发票后接单方超时未开具，平台将自动扣罚发票金额的3%给鲜花经销商。仅支持申请近1个月内订单的发票，超出时间的订单请联系接单方开票。';
/**
 * Turns the id into text so that 12 and '12' count as the same order, both for ticks and when the
 * remembered order is looked for.
 */
const keyOf = ({order_id}: InvoiceableOrder) => String(order_id ?? '');
/** The month of an order. One without a date of completion forms a group of its own, without a heading. */
const groupOf = ({complete_timestamp, order_id}: InvoiceableOrder) =>
  Number(complete_timestamp) > 0 ? monthOf(complete_timestamp) : ` ${order_id}`;
/**
 * A leading space marks the key that groupOf builds for an order without a completion date: order
 * 7 gives ' 7', which draws a plain gap. Any other key is a month.
 */
const drawGroup = (group: string) => (group.startsWith(' ') ? <View style={{height: 10}} /> : drawMonth(group));

/** Finished orders that invoices can be asked for: one, some, or all at once. */
export default class ChooseOrderInvoicePage extends Page<ChooseOrderInvoiceParams, State> {
  state: State = {keyword: '', filter: {}, hasRows: false};
  private list = createRef<PagedList<InvoiceableOrder>>();
  private drawer = createRef<InvoiceFilterDrawer>();
  /**
   * Ticks are kept outside the state, so a change has to force the redraw itself.
   */
  private selection = new Selection<InvoiceableOrder>({idOf: keyOf, onChange: () => this.forceUpdate()});
  /**
   * Not in the state, because `load` must see the current value at once. Cleared when the order
   * was applied for or withdrawn.
   */
  private remembered = this.given('order');
  /**
   * Starts as true because the page opens in front; otherwise the first navigation event would
   * count as a return.
   */
  private wasInFront = true;

  /**
   * addListener returns the function that removes the listener, and atEnd takes it for the end of
   * the page.
   */
  componentDidMount() {
    this.atEnd(
      navigationRef.addListener('state', () => {
        const isInFront = this.isInFront();
        // Acts only on the step from behind to in front. The flag is updated after this test;
        // updating it before would make the two values equal and no return would be noticed.
        if (isInFront && !this.wasInFront) void this.cameBack();
        this.wasInFront = isInFront;
      }),
    );
  }

  /**
   * Waits for the read before ticking: `load` clears the ticks when page 1 arrives, so a tick set
   * earlier would be lost.
   */
  private cameBack = async () => {
    const isFresh = await this.list.current?.readAgain();
    // A fresh list begins without ticks, but the remembered order is ticked again.
    if (isFresh && this.selection.isChoosing && this.remembered && !this.gone) this.selection.toggle(this.remembered);
  };
  /**
   * A failed answer is passed on untouched and leaves the ticks alone. The remembered order is
   * added whatever the keyword and filter say.
   */
  private load = async (page: number, size: number, {keyword, ...filter}: InvoiceFilter) => {
    const answer = await ask('buyer_invoice_order_list', {
      keyword,
      page,
      size,
      ...filter,
    });
    // Loading the list from its beginning takes all ticks away.
    if (answer.ok && page === 1 && this.selection.count && !this.gone) this.selection.start();
    // Read after the request, so an order dropped while it was running is not put back on top.
    const first = this.remembered;
    if (!answer.ok || !first) return answer;
    // Taken out of every page, or it would appear twice under one key. With 7 remembered, a first
    // page of 5, 7, 9 becomes 7, 5, 9, and a later page holding 7 loses it. A page can therefore
    // differ from `size` by one row.
    const others = recordsIn(answer.data?.list).filter(order => keyOf(order) !== keyOf(first));
    return {...answer, data: {...answer.data, list: page === 1 ? [first, ...others] : others}};
  };
  private answered = () => {
    const hasRows = !!this.list.current?.loader.rows.length;
    // Sets the state only on a change, which spares a redraw for each further page.
    if (hasRows !== this.state.hasRows) this.setState({hasRows});
  };
  private choose = () => (this.selection.isChoosing ? this.selection.end() : this.selection.start());

  /**
   * Reads the list again after an application. `all`: the orders of an application for everything; the order that
   * stands first stays when it was not among them.
   */
  private applied = (all?: string[]) => {
    this.call('callback');
    // With 7 remembered, ids 3 and 4 leave it on top, while ids 3 and 7 drop it. Without `all` it
    // is dropped in any case. This has to come before the reload, as `load` would otherwise put
    // the order back.
    if (!all || (this.remembered && all.includes(keyOf(this.remembered)))) this.remembered = undefined;
    void this.list.current?.reload();
  };
  private applyDirectly = (order_ids: string[]) =>
    this.write({
      path: 'buyer_invoice_apply_oneclick_invoice',
      params: {order_ids: order_ids.join(',')},
      cover: '开票中...',
      fails: '操作失败',
      made: wasAskedFor(order_ids[0]),
      done: () => {
        this.applied();
        PushToPage('ApplyInvoicePage', {isComplete: true});
      },
    });
  /**
   * `data` feeds the dialog and `asked` feeds the form. Records from applyForAll have no
   * invoice_title, and undefined never equals a text, so they go on to the dialog.
   */
  private apply = async (data: OneClickOrders, isAll: boolean, order_ids: string[], asked: InvoiceApplyData) => {
    // When an order has no invoice title, the member has to choose one.
    const isOpen = !!asked.orders?.some(({invoice_title}) => invoice_title === '');
    // `false` stands for the wish to change the title, so an order lacking one takes the same path
    // as that answer, without the question.
    const direct = isOpen ? false : await this.dialog(DirectInvoiceConfirmModal, {data, isAll});
    // True sends at once and false opens the form. Any other result means that no choice was made,
    // so nothing happens; that is why the second test compares with `false` exactly.
    if (direct) await this.applyDirectly(order_ids);
    else if (direct === false)
      PushToPage('ApplyInvoicePage', {
        data: {invoice_status: '1', ...asked},
        callback: () => this.applied(isAll ? order_ids : undefined),
      });
  };
  /**
   * The empty object makes the dialog leave out its line of count and amount, which it shows only
   * when `data` has keys.
   */
  private applyFor = (orders: InvoiceableOrder[]) =>
    this.apply({}, false, orders.map(keyOf), {order_count: orders.length, invoice_amount: sumOf(orders), orders});
  private applyForAll = () =>
    this.once(async () => {
      const {ok, data, msg} = await ask('buyer_invoice_get_oneclick_order');
      // The page may have been closed during the request; then neither a message nor a dialog
      // should appear.
      if (this.gone) return;
      if (!ok) return toast(msg || '操作失败');
      const order_ids = textsIn(data?.order_ids);
      // The answer holds ids only, so bare records are built from them: '3' and '4' give a count
      // of 2 and two orders with nothing but order_id.
      this.apply(recordIn(data), true, order_ids, {
        order_count: order_ids.length,
        invoice_amount: data?.order_amount || '0',
        orders: order_ids.map(order_id => ({order_id})),
      });
    });

  /**
   * Serves the single row and the ticked orders alike; only the question differs.
   */
  private withdraw = (orders: InvoiceableOrder[], question: string) =>
    this.write({
      path: 'buyer_invoice_cancel_invoiceable_orders',
      params: {order_ids: orders.map(keyOf).join(',')},
      question,
      fails: '操作失败',
      reload: () => {
        // The remembered order may have been invoiced meanwhile, so only the list counts.
        if (orders.some(({order_id}) => order_id === this.remembered?.order_id)) this.remembered = undefined;
        return this.list.current?.readAgain();
      },
      done: () => this.call('callback'),
    });
  /** Runs `act` with the ticked orders, in the order of the list. */
  private withChosen = (act: (orders: InvoiceableOrder[]) => unknown) => () => {
    // Read when the button is pressed, not when it is drawn. Matching by id passes on the records
    // now in the list: ticking 9 and then 5 in a list of 5, 7, 9 yields 5, 9, and a ticked order
    // that has left the list is skipped.
    const chosen = new Set(this.selection.chosen.map(keyOf));
    if (chosen.size) act((this.list.current?.loader.rows ?? []).filter(order => chosen.has(keyOf(order))));
    else toast('请先选择订单');
  };

  private drawRow = (order: InvoiceableOrder, {isChoosing, isSelect}: Mark) => (
    <InvoiceableOrderRow
      order={order}
      isChoosing={isChoosing}
      isSelect={isSelect}
      onToggle={() => this.selection.toggle(order)}
      onApply={() => this.applyFor([order])}
      onWithdraw={() => void this.withdraw([order], '取消开票后将无法再次申请开票\n确认取消开票？')}
    />
  );
  private search = (keyword: string) => {
    // The same keyword would leave `query` unchanged, so a repeated search asks the list for a
    // reload directly.
    if (keyword === this.state.keyword) void this.list.current?.reload();
    else this.setState({keyword});
  };

  render() {
    const {keyword, filter, hasRows} = this.state;
    const {isChoosing} = this.selection;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="选择开票订单"
          lineColor={s.colorClear}
          showRightTouch={hasRows}
          rightText={isChoosing ? '完成' : '管理'}
          rightTextStyle={[s.fs_16, s.c_t]}
          rightAction={this.choose}
        />
        <SearchFilterRow
          placeholder="搜索订单编号/花店名或手机号"
          onSearch={this.search}
          filter={filter}
          onFilter={() => this.drawer.current?._show()}
        />
        <Text style={[s.fs_12, s.c_t, s.ph_12, s.pv_8, {backgroundColor: '#FFF1F0', lineHeight: 18}]}>{RULE}</Text>
        <PagedList
          ref={this.list}
          load={this.load}
          query={{...filter, keyword}}
          keyOf={keyOf}
          renderRow={this.drawRow}
          selection={this.selection}
          groupOf={groupOf}
          renderGroup={drawGroup}
          onAnswer={this.answered}
          silent
          emptyText="暂无可开发票的订单"
        />
        {hasRows && (
          <InvoicingBar
            selection={this.selection}
            onAll={() => void this.applyForAll()}
            onApply={this.withChosen(this.applyFor)}
            onWithdraw={this.withChosen(orders => this.withdraw(orders, '已选择的订单确认取消开票吗？'))}
          />
        )}
        <InvoiceRecordFloatButton hidden={isChoosing} callback={() => PushToPage('InvoiceRecordPage')} />
        <InvoiceFilterDrawer
          ref={this.drawer}
          value={filter}
          callback={filter => this.setState({filter})}
          isOrder="1"
          isShowInvoiceTitle
        />
      </View>
    );
  }
}
