/*
 * Asks the server for the orders of one page type and one outcome and shows them in a paged list.
 * `load` keeps the whole successful answer in `latestData`, `rows` turns an answer into list rows,
 * and `answered` spreads what came beside them: to listeners by events, to the header by state, to
 * the parent by `onRows`. A refresh event for the same page type reloads the list quietly, as do
 * the methods meant for the parent.
 */
import {createRef, type ReactElement, type ReactNode} from 'react';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import type {Mark, Selection} from '../../../Component/Selection';
import {AppIsLogin, loginKey} from '../../../globals';
import {EventName_LocationResultListener, EventName_WaitOrderList_AssignNum_Refresh, emit} from '../../../host/events';
import {WaitToDo} from '../../../host/toast';
import {type OrderPageType, OrderReceiveType} from '../codes';
import {AdBannerCarousel} from '../detail/AdBannerCarousel';
import {EventName_WaitOrderList_Refresh, EventName_WaitOrderList_StoreInfo, type StoreInfoEvent} from '../events';
import {ordersIn, type PoolListData, type PoolOrder} from '../records';
import {type LocatedPlace, lastPlace} from './location';
import {PoolNoticeHeader} from './PoolNoticeHeader';

interface Query {
  member: string;
  outcome: OrderReceiveType;
}
interface Props {
  pageType: OrderPageType;
  /** The outcome on show. */
  receiveType?: OrderReceiveType;
  /** Must stay the same function between redraws. */
  renderRow: (row: PoolOrder, shown: {receiveType: OrderReceiveType} & Mark) => ReactElement;
  selection?: Selection<PoolOrder>;
  /** Between the notices and the rows. */
  above?: ReactNode;
  empty: ReactElement;
  /** The rows on show have changed. */
  onRows?: (rows: PoolOrder[]) => void;
}

/** The shop's own orders before it has them: those it has quoted on, or those assigned to it, one outcome at a time. */
export class ShopOrderList extends Living<Props, {data: PoolListData}> {
  state: {data: PoolListData} = {data: {}};
  private list = createRef<PagedList<PoolOrder, Query>>();
  private location: LocatedPlace | null = null;
  /**
   * The last successful answer, written by `load` and read by `answered`. It is a plain field, so
   * storing it draws nothing; the header changes when `answered` copies it into the state.
   */
  private latestData: PoolListData = {};

  componentDidMount() {
    this.listen(EventName_LocationResultListener, place => {
      // A report without a city leaves the former place standing. A new place sends no request
      // itself; the next `load` uses it.
      if (place?.city) this.location = place;
    });
    this.listen(
      EventName_WaitOrderList_Refresh,
      ({type}) => type === this.props.pageType && void this.list.current?.reloadQuietly(),
    );
    // The remembered place only fills a gap: if the listener has already stored a fresh one, `??=`
    // keeps that.
    void this.latest('place', lastPlace()).then(place => {
      this.location ??= place;
    });
  }

  /** Loads anew from the top. */
  _updateListData = () => {
    this.list.current?.toTop(false);
    void this._getData();
  };
  /** Reads the list again after an action. A failure is not told, so that the action's message stays on the screen. */
  _getData = () => this.list.current?.reloadQuietly();
  /** An order has left the list. */
  remove = (order_id: string) => {
    // Takes out each row with this number, whatever its quote. Order 17 with bids 3 and 5 has the
    // keys 17_3 and 17_5, and both rows go before the server is asked again.
    this.list.current?.update(row => (row.order_id === order_id ? null : row));
    void this._getData();
  };

  /**
   * Only the outcome is taken from the query; `member` is not sent. Until a place is known, both
   * axes go out as empty strings.
   */
  private load = async (page: number, size: number, {outcome}: Query) => {
    const answer = await ask('ordlist_list', {
      curpage: String(page),
      pagesize: String(size),
      paystate: '1',
      store_auth_version: '1',
      isEncrypt: '1',
      o: '1',
      type: String(this.props.pageType),
      min_status: String(outcome),
      x_axis: this.location?.longitude ?? '',
      y_axis: this.location?.latitude ?? '',
    });
    // A failed answer leaves the former data in place, so the header keeps its notices and
    // banners.
    if (answer.ok) this.latestData = answer.data ?? {};
    return answer;
  };

  private answered = ({failure, rows}: PagedLoader<PoolOrder, Query>) => {
    // After a failure `latestData` still belongs to an earlier answer; going on would show its
    // `tips` and send its events a second time.
    if (failure !== null) return;
    const {tips, store, push_nums, prompt_config} = this.latestData;
    if (tips) WaitToDo(tips);
    emit(EventName_WaitOrderList_AssignNum_Refresh);
    if (store) {
      // `push_nums` and the prompt arrive beside `store`, so they are put together here for the
      // listeners. A missing number becomes '0', which also replaces one inside `store`.
      const event: StoreInfoEvent = {
        type: this.props.pageType,
        store: {...store, push_nums: push_nums ?? '0'},
        member_prompt_config: prompt_config ?? {},
      };
      emit(EventName_WaitOrderList_StoreInfo, event);
    }
    this.setState({data: this.latestData});
    this.props.onRows?.(rows);
  };

  /**
   * Each order is copied before a field is deleted, so the answer held in `latestData` is not
   * altered by it.
   */
  private rows = (data: unknown) =>
    ordersIn(data as PoolListData).map(({...order}) => {
      delete (order as {limit_time?: unknown}).limit_time;
      return order;
    });

  render() {
    // Without a `receiveType` the running orders are shown. The same value goes into the query and
    // the row state, so that request and rows agree on the outcome.
    const {receiveType = OrderReceiveType.UnderWay, renderRow, selection, above, empty} = this.props;
    const {notice_info, store, adv_banner_list} = this.state.data;
    return (
      <PagedList
        tall
        ref={this.list}
        query={{member: loginKey(), outcome: receiveType}}
        load={this.load}
        rows={this.rows}
        keyOf={keyOf}
        renderRow={renderRow}
        rowState={() => ({receiveType})}
        isLive
        selection={selection}
        onAnswer={this.answered}
        header={
          <>
            {AppIsLogin && <PoolNoticeHeader data={notice_info} store={store} />}
            <AdBannerCarousel data={adv_banner_list} />
            {above}
          </>
        }
        empty={empty}
        noMoreTitle="我是有底线的~"
        contentStyle={{paddingBottom: 12}}
      />
    );
  }
}

/** A shop may have quoted on an order more than once. */
const keyOf = ({order_id, bid}: PoolOrder) => `${order_id}_${bid ?? ''}`;
