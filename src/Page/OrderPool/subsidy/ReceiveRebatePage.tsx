/*
 * Lists subsidy orders around a place and lets the shop grab or quote them without leaving the
 * page. `PagedList` calls `_getData`, which finds a place, asks the server and stores what later
 * steps need: the store data for row actions, the time of the load and the answer itself. A row
 * reports an action to `_itemActionListener`, which hands a working copy to `GrabFlow`; its
 * outcome comes back to `ended`, which refreshes what has changed. `reload` is the path for events
 * that must reach the server, since it lifts the five-second rest before asking the list to load.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {icon_back_white, imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {toReceiveOrder} from '../../../webProjects';
import {ItemAction, OrderPageType} from '../codes';
import {GrabFlow, type GrabOutcome} from '../engine/GrabFlow';
import {EventName_WaitOrderList_Refresh, type ItemActionEvent, refreshPool} from '../events';
import {PoolPrompts, promptProps} from '../PoolPrompts';
import {type LocatedPlace, lastPlace} from '../pool/location';
import {ordersIn, type PoolListData, type PoolOrder, type PoolStoreInfo, workingCopy} from '../records';
import type {OrderPoolRoutes} from '../routes';
import {PoolOrderItem} from '../row/PoolOrderItem';
import {DeductionClaimModal} from './DeductionClaimModal';
import {RebateRedPacketHeader} from './RebateRedPacketHeader';
import {ReceiveAgainHeader} from './ReceiveAgainHeader';

const EMPTY = '当前地区暂无补贴单，请先去接其他订单吧~';
/** Seconds that must pass before the list is loaded again without a reason. */
const REST = 5;
/**
 * A successful answer without rows. It stands in wherever the list should appear empty rather than
 * failed: before the first load, without a place to search around, and when the server sends a tip
 * instead of orders.
 */
const nothing = {ok: true, data: {order_list: []}, msg: '', status: '1', result: {}} satisfies Answer<PoolListData>;
const rowsOf = (data: unknown) => ordersIn(data as PoolListData);
const keyOfOrder = ({order_id}: PoolOrder) => order_id;

/**
 * Orders for which the platform pays the shop something on top. Right after a grab the page shows what it has brought, and
 * further orders on the same way; else the red packets that such orders earn.
 */
export default class ReceiveRebatePage extends Page<OrderPoolRoutes['ReceiveRebatePage'], {hasList: boolean}> {
  /**
   * Follows the rows of the list through `answered` and is passed only to `ReceiveAgainHeader`,
   * which then shows the title above them.
   */
  state = {hasList: false};
  private list = createRef<PagedList<PoolOrder>>();
  private flow = createRef<GrabFlow>();
  /**
   * `isAfterReceiving` decides which of the two headers is mounted, so one of these two refs is
   * null. `refreshHeader` calls both with `?.` and thereby reaches the one that exists.
   */
  private packets = createRef<RebateRedPacketHeader>();
  private again = createRef<ReceiveAgainHeader>();
  private deduction = createRef<DeductionClaimModal>();
  private toTop = createRef<BackToTopButton>();
  private prompts = createRef<PoolPrompts>();

  /**
   * Comes from the last answer that brought a list; `_itemActionListener` joins it to the order
   * that is acted on.
   */
  private store: PoolStoreInfo | null = null;
  /**
   * Milliseconds of the last load that brought a list. Zero means that the next load goes to the
   * server without resting.
   */
  private lastLoadTime = 0;
  private last: Answer<PoolListData> = nothing;
  private hasFailed = false;
  /** The member has asked for the list, so it is loaded even without a position. */
  private wanted = false;

  componentDidMount() {
    const {receiveResult} = this.params;
    const deduction = receiveResult?.hc_deduction_info;
    if (!AppIsLogin) NativeApi.getLoginfo();
    // A missing amount becomes NaN, which is not greater than 0, so the claim window opens only
    // for a positive credit. The ref is already set here because children mount before
    // `componentDidMount` runs.
    if (Number(deduction?.current_deduction_amount) > 0)
      this.deduction.current?._show({...deduction, order_id: receiveResult?.order_id || ''});
    // Only a login matters; a logout leaves the page as it is. The list and the header are loaded
    // separately, so both have to be told.
    this.listen(EventName_LoginStatusListener, loggedIn => {
      if (!loggedIn) return;
      this.reload();
      this.refreshHeader();
    });
    this.listen(EventName_WaitOrderList_Refresh, this.reload);
    // Reloads the pool behind this page, which may still show an order that was taken here.
    this.atEnd(() => refreshPool(OrderPageType.Normal));
  }

  /**
   * The time must be cleared before the list is asked, because the list calls `_getData`, which
   * would otherwise return the saved answer within five seconds of the last load.
   */
  private reload = () => {
    this.lastLoadTime = 0;
    this.wanted = true;
    void this.list.current?.reload();
  };
  private refreshHeader = () => {
    this.packets.current?._refresh();
    void this.again.current?._getData();
  };
  /**
   * A pull does not clear `lastLoadTime`: within the rest the list gets its saved answer, while
   * the header is read afresh every time.
   */
  private pulled = () => {
    this.wanted = true;
    this.refreshHeader();
  };

  /** Around the order just taken, else around the home, else around the shop. */
  private async place(): Promise<Pick<LocatedPlace, 'longitude' | 'latitude'> | null> {
    // `lastPlace` is awaited only if the page was opened without a location. The shop's position
    // counts only with both coordinates filled; `x_axis` is the longitude and `y_axis` the
    // latitude.
    const known = this.params.location ?? (await lastPlace());
    const {x_axis, y_axis} = AppLoginInfo ?? {};
    return known ?? (x_axis && y_axis ? {longitude: x_axis, latitude: y_axis} : null);
  }

  _getData = async (): Promise<Answer<PoolListData>> => {
    // After a load at second 10, a call at second 13 waits one second and gets the saved answer,
    // since 3000 is below 5000; at second 15 the server is asked again. Failures and tips do not
    // set `lastLoadTime`, so they never start a rest.
    if (Date.now() - this.lastLoadTime < REST * 1000) {
      await new Promise<void>(resolve => this.after(1, resolve));
      return this.last;
    }
    const place = await this.place();
    // Opening the page without a place sends no request. Once `wanted` is set by a pull or a
    // reload, the request goes out with empty coordinates.
    if (!place && !this.wanted) return nothing;
    const answer = await ask('ordlist_list', {
      x_axis: place?.longitude ?? '',
      y_axis: place?.latitude ?? '',
      type: String(OrderPageType.Normal),
      o: '3',
      is_rebate: '1',
      is_rebate_task: this.params.isAfterReceiving ? '0' : '1',
    });
    // After a failure the part above the list is read again too, for it has mostly failed as well.
    if (answer.ok && this.hasFailed) this.refreshHeader();
    // Must follow the check above, which needs to know how the previous load ended.
    this.hasFailed = !answer.ok;
    if (!answer.ok) return answer;
    const {tips, store, push_nums} = answer.data ?? {};
    // The tip is shown as a toast and the list stays empty. Leaving here keeps `lastLoadTime`
    // unchanged, so this answer is not saved for the rest.
    if (tips) {
      NativeApi.showAutoHideTip(tips);
      return nothing;
    }
    // `push_nums` stands beside the store in the answer but belongs to `PoolStoreInfo`, so it is
    // folded in, as '0' if absent.
    this.store = store ? {...store, push_nums: push_nums ?? '0'} : null;
    this.lastLoadTime = Date.now();
    this.last = answer;
    return answer;
  };
  private answered = ({rows}: PagedLoader<PoolOrder>) => this.setState({hasList: rows.length > 0});

  /**
   * Works on a copy joined with the store data, not on the list's own row. Actions other than
   * these two are ignored here.
   */
  private _itemActionListener = ({item, action}: ItemActionEvent) => {
    const order = workingCopy(item, this.store);
    if (action === ItemAction.Receive) this.flow.current?.grab(order);
    else if (action === ItemAction.OfferPrice) this.flow.current?.quote(order);
  };
  /**
   * A lost or returned order calls for a fresh list, so the rest is lifted. After a quote the list
   * is reloaded without lifting it, so within five seconds it shows the saved answer. Outcomes not
   * named here change nothing.
   */
  private ended = (outcome: GrabOutcome) => {
    if (outcome === 'taken') refreshPool(OrderPageType.Normal);
    else if (outcome === 'lost' || outcome === 'returned') this.reload();
    else if (outcome === 'quoted') void this.list.current?.reload();
  };

  /**
   * Field initialisers run in order, so this must stay below `prompts`. Being built once, it gives
   * the rows the same callbacks on each render.
   */
  private rowPrompts = promptProps(this.prompts);
  _renderItem = (item: PoolOrder) => (
    <PoolOrderItem
      item={item}
      pageType={OrderPageType.Normal}
      localPermission
      customStyle={styles.row}
      endCallback={this.reload}
      otherListActionCallback={this._itemActionListener}
      showSubsidiesMoneyTip={this.rowPrompts.showSubsidiesMoneyTip}
      showLocalModal={this.rowPrompts.showLocalModal}
      showStoreLocalErrModal={this.rowPrompts.showStoreLocalErrModal}
    />
  );

  /**
   * Goes through the login query first; the records open only if it reports a member who is logged
   * in.
   */
  private toRecords = () => NativeApi.getLoginfo(loggedIn => loggedIn && PushToPage('ClaimRecordPage'));

  render() {
    const {isAfterReceiving, receiveResult, location} = this.params;
    const order = this.given('order');
    return (
      <View style={[s.flex1, styles.page]}>
        <NavBar
          title={isAfterReceiving ? '' : '补贴单'}
          titleColor={s.colorW}
          leftSource={icon_back_white}
          backgroundColor="#FB4F4A"
          lineColor="#FB4F4A"
        />
        <PagedList
          ref={this.list}
          load={this._getData}
          rows={rowsOf}
          // The server sends all orders in one page.
          size={Number.POSITIVE_INFINITY}
          keyOf={keyOfOrder}
          renderRow={this._renderItem}
          onAnswer={this.answered}
          onPull={this.pulled}
          onScroll={({nativeEvent}) => this.toTop.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
          noMoreTitle="我是有底线的~"
          header={
            isAfterReceiving ? (
              <ReceiveAgainHeader
                ref={this.again}
                receiveResult={receiveResult}
                order={order}
                location={location}
                hasList={this.state.hasList}
              />
            ) : (
              <RebateRedPacketHeader ref={this.packets} />
            )
          }
          empty={isAfterReceiving ? <View /> : <NoOrders />}
        />
        {!isAfterReceiving && (
          <Touch onPress={this.toRecords} hitSlop={10} style={[s.center, styles.records]}>
            <Text style={[s.fs_12, s.c_w]}>领取记录</Text>
          </Touch>
        )}
        <BackToTopButton ref={this.toTop} callback={() => this.list.current?.toTop()} />
        <GrabFlow ref={this.flow} screen={isAfterReceiving ? 'again' : 'rebate'} onOutcome={this.ended} />
        <DeductionClaimModal ref={this.deduction} />
        <PoolPrompts ref={this.prompts} reload={this.reload} />
      </View>
    );
  }
}

/**
 * Used only when the page was not opened after a grab; there the header reserves its own height,
 * and an empty view takes this place.
 */
const NoOrders = () => (
  <LoadStateView
    style={{height: 220}}
    imgSource={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_Empty.png')}}
    imgSourceStyle={{width: s.px2dp(142), height: s.px2dp(134), marginTop: 0}}
    promptText={EMPTY}
    btnText="去接单"
    callback={toReceiveOrder}
  />
);

/**
 * `row` is narrower than the screen by its two margins of 8: on a width of 375 a row takes 359.
 * `records` floats over the navigation bar; with a height of 24 it ends 10 above `NavBarHeight`,
 * and only its left corners are rounded because it touches the right edge.
 */
const styles = StyleSheet.create({
  page: {backgroundColor: '#FFEDE8'},
  row: {marginHorizontal: 8, width: s.SCREEN_WIDTH - 16, borderRadius: 10},
  records: {
    position: 'absolute',
    right: 0,
    top: s.NavBarHeight - 34,
    width: 75,
    height: 24,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
