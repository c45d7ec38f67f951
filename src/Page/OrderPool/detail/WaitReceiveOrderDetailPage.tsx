/*
 * Loads one order by the route's `order_id`, first from the copy on the phone and then from the
 * server, and passes it by ref to the two sections that draw it. Loading runs through `read`,
 * `loaded` and `show`; a login change, a refresh event, a push message naming the order or a retry
 * starts it again. A press in the action bar reaches `act`, which picks a step of `GrabFlow`, and
 * the flow answers through `ended`, which closes the page, changes the order on screen or reads it
 * anew. The `loaded` flag keeps a late stored copy from covering a server answer and withholds the
 * actions until that answer is there.
 */
import {createRef} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import type {FadingBar} from '../../../Component/FadingBar';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NetworkWarningBar} from '../../../Component/NetworkWarningBar';
import Page from '../../../Component/Page';
import {namesOne} from '../../../Component/RecordPage';
import {AppIsLogin, AppLoginInfo, loginKey, memberId} from '../../../globals';
import {watchBackKey} from '../../../host/backKey';
import {EventName_LoginStatusListener, EventName_ReceivePush} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {BACKTO_ORDERLIST} from '../../../host/storageKeys';
import {loadingToast, toast, WaitToDo} from '../../../host/toast';
import {GoBack, PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import {pushedOrders} from '../../../services/pushedOrders';
import * as s from '../../../style';
import {isOff, isOn, recordsIn} from '../../../util';
import {PushToWebPage, toReceiveOrder} from '../../../webProjects';
import {ItemAction, MapReceiveOrderItem, OrderPageType, OrderStatus} from '../codes';
import {isMeasuredHere, measureDistance} from '../distance';
import {GrabFlow, type GrabOutcome} from '../engine/GrabFlow';
import {EventName_OrderDetail_Refresh, refreshPool} from '../events';
import {workingCopy} from '../records';
import type {OrderPoolRoutes} from '../routes';
import {isQuoteOrder, LOW_PRICE} from '../row/status';
import {OrderNotices} from '../row/tags';
import {setViewed} from '../viewed';
import {ActionBar} from './ActionBar';
import {DetailGoodsPriceSection} from './DetailGoodsPriceSection';
import {DetailInfoSection, NoDistance} from './DetailInfoSection';
import {dueErpNotice} from './erp';
import {LowPriceNotice} from './LowPriceNotice';
import {OrderDetailNavBar} from './OrderDetailNavBar';
import {type DetailOrder, orderStatusOf, readOrder} from './order';
import {NextOrderDirection, PushOrderSwitchButton} from './PushOrderSwitchButton';

interface State {
  data: DetailOrder | null;
  orderStatus: OrderStatus;
  /** The platform's own answer is here; before that the order stored on the phone may show. */
  loaded: boolean;
  /**
   * The failure view needs this text and no `data`. While both are null the sections stand there
   * empty and wait for the first answer.
   */
  failure: string | null;
  /**
   * Clock time in milliseconds at which the countdown of a push ends, 0 without one. A
   * `pushCountTime` of '20' gives the time of the first answer plus 20000.
   */
  pushUntil: number;
  /** Orders from push messages, among which the buttons at the screen's edges switch. */
  pushed: string[];
}

/** Seconds after which the buttons at the edges are half hidden. */
const SEEN = 4;

/** One order in full before the shop has it: to take it, to name a price, to accept it or to turn it down. */
export default class WaitReceiveOrderDetailPage extends Page<OrderPoolRoutes['WaitReceiveOrderDetailPage'], State> {
  /**
   * Splitting an empty text gives one empty piece, which the filter drops. So a page without
   * `push_order_ids` starts with an empty list, and `componentDidMount` can tell by its length
   * that it has to ask for one.
   */
  state: State = {
    data: null,
    orderStatus: OrderStatus.OrderStatus_Wait,
    loaded: false,
    failure: null,
    pushUntil: 0,
    pushed: String(this.params.push_order_ids ?? '')
      .split(',')
      .filter(Boolean),
  };
  private flow = createRef<GrabFlow>();
  private scroll = createRef<ScrollView>();
  private header = createRef<FadingBar>();
  /**
   * Both sections get the order by a call of `_reloadView`, not by a prop, so new data that is
   * only put into the state does not reach them; `show` does both.
   */
  private goods = createRef<DetailGoodsPriceSection>();
  private info = createRef<DetailInfoSection>();
  /**
   * Index 0 is the left button and 1 the right one, in step with `side` in `renderPushed`.
   */
  private pushed = [createRef<PushOrderSwitchButton>(), createRef<PushOrderSwitchButton>()];
  /** The invitation to pay the deposit comes once. */
  private isFirstEnter = true;
  /**
   * Closes the loading toast of the running read. It starts as a function that does nothing, so it
   * can be called before there is a toast.
   */
  private endLoading = () => {};
  /**
   * Stays false until the stored setting has been read, and for pages that no push message opened;
   * back is then a plain step back.
   */
  private leadsToPool = false;
  /** The state of the order in the list that opened this page. */
  private listedState = String(this.params.order_state ?? '');

  /**
   * Text in every case, for `renderPushed` looks it up among the pushed ids, which are text too,
   * and `indexOf` would not match a number.
   */
  private get order_id(): string {
    return String(this.params.order_id ?? '');
  }
  /**
   * The login key is part of the name, so a copy kept under one login is not found under another.
   */
  private get cacheKey() {
    return `WaitReceiveOrderDetailPage_${this.order_id}_${loginKey()}`;
  }

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this._getData);
    this.listen(EventName_OrderDetail_Refresh, this._getData);
    // Its price may have risen, or the releaser has chosen this shop.
    this.listen(EventName_ReceivePush, push => {
      // Messages about other orders pass by without a request.
      if (namesOne(push?.url, {order_id: this.order_id})) void this._getData();
    });
    // The arrow looks `endLoading` up when the page ends. Passing the field itself would keep the
    // empty function it holds now, and the toast of a read still under way would stay.
    this.atEnd(() => this.endLoading());
    this.atEnd(() => this.call('callback'));
    if (this.params.isPushEnter === '1') {
      // A list that came with the route wins, as it does when the shop switches between pushed
      // orders. The page may have been left before the answer comes, hence the look at `gone`.
      if (!this.state.pushed.length) void pushedOrders().then(pushed => this.gone || this.setState({pushed}));
      NativeApi.baiduMobUtil('order_push_open', this.order_id);
      void recall(BACKTO_ORDERLIST).then(back => {
        // Only a setting that is off forbids the pool; one that was never stored allows it.
        this.leadsToPool = !isOff(back);
      });
      this.atEnd(
        watchBackKey(() => {
          // The watcher also hears the key while another page lies on top of this one, and must
          // not take it then.
          if (!this.isInFront() || !this.leadsToPool) return false;
          this.goBack();
          return true;
        }),
      );
    }
    this.after(SEEN, this.hidePushed);
    // Both start at once and neither waits for the other; `showStored` checks on its own whether
    // it comes too late.
    void this.showStored();
    void this._getData();
  }

  /** After a push message the way back leads to the order pool, unless the settings forbid it. */
  private goBack = () => {
    GoBack();
    if (this.leadsToPool) toReceiveOrder();
  };

  private async showStored() {
    const stored = await recall<{data: DetailOrder}>(this.cacheKey);
    // The server may have answered while the phone was being read, so `loaded` is checked after
    // the wait. The status is worked out anew rather than stored, because time changes it: an open
    // order kept before its `expired_time` and shown after it has lost its efficacy.
    if (stored?.data && !this.state.loaded && !this.gone) this.show(stored.data, orderStatusOf(stored.data));
  }

  /**
   * Takes no argument on purpose: listeners and child views call it too, and whatever they hand
   * over must not end up as `isQuiet`.
   */
  _getData = () => this.read();
  /** `isQuiet`: a failure is not told, so that the message on the screen stays. */
  private async read(isQuiet = false) {
    void setViewed(this.order_id);
    // Closes the toast of an earlier read before the field is overwritten, since after that
    // nothing could close it. Once an order has been loaded, later reads show no toast.
    this.endLoading();
    if (!this.state.loaded) this.endLoading = loadingToast('加载中...');
    const {ok, data, msg} = await this.latest(
      'order',
      ask('ordlist_show', {order_id: this.order_id, store_auth_version: '1'}),
    );
    this.endLoading();
    if (!ok) {
      // Set even when an order is on screen, which `render` then goes on showing. `loaded` is left
      // as it was, so after a failed first load the next try counts as the first again.
      this.setState({failure: msg || '数据获取失败'});
      if (!isQuiet) WaitToDo(msg || '数据获取失败');
      return;
    }
    this.loaded(readOrder(data));
  }

  private loaded(data: DetailOrder) {
    // Marked like a server's answer, so that it goes with the member at logout.
    void LocalStorage.keep(this.cacheKey, {data, expired_time: 0});
    const orderStatus = orderStatusOf(data);
    const {isPushEnter, pushCountTime} = this.params;
    // Only the first answer starts the countdown, or each reload would lengthen it. The test has
    // to come before `loaded` is set below. A missing `pushCountTime` becomes NaN, which is not
    // above 0.
    if (!this.state.loaded && isPushEnter === '1' && Number(pushCountTime) > 0)
      this.setState({pushUntil: Date.now() + Number(pushCountTime) * 1000});
    this.setState({loaded: true, failure: null});
    this.show(data, orderStatus, () => this.inviteLateShop(data, orderStatus));
    const state = String(data.order_state ?? '');
    // The lists are told only when the state differs from the last one known, say '55' after '40'.
    // A page opened without `order_state` compares with an empty text, so its first answer reloads
    // them once.
    if (state !== this.listedState) this.tellLists();
    this.listedState = state;
  }

  private show(data: DetailOrder, orderStatus: OrderStatus, then?: () => void) {
    // The rest waits for the render: after a failed first load `LoadStateView` stood in place of
    // the sections, and their refs are null until they are mounted.
    this.setState({data, orderStatus}, () => {
      this.scroll.current?.scrollTo({y: 0, animated: false});
      this.goods.current?._reloadView(data, orderStatus);
      this.info.current?._reloadView(data, orderStatus);
      void this.tellDistance(data);
      then?.();
    });
  }

  private async tellDistance(data: DetailOrder) {
    const tell = (distance: string | undefined) => this.info.current?._setDistance(distance || '0');
    if (!AppIsLogin) return tell(NoDistance.login);
    // An id of a single character, such as '0', counts as no shop, just like a missing one.
    if ((AppLoginInfo?.store_id ?? '').length <= 1) return tell(NoDistance.shop);
    // The server's distance is shown at once; where the phone measures for itself, its result
    // replaces it later.
    tell(data.distance);
    if (isMeasuredHere(data)) tell(await this.latest('distance', measureDistance(data)));
  }

  /** Another shop has taken the order: shows once how to be faster, unless this shop has done all of that. */
  private inviteLateShop(data: DetailOrder, orderStatus: OrderStatus) {
    // `to_id` may come as a number, so it is compared as text. An order that this member has taken
    // is not late.
    const late = orderStatus === OrderStatus.OrderStatus_HadReceive && String(data.to_id) !== memberId();
    if (!AppIsLogin || !this.isFirstEnter || !late) return;
    // The first two flags count against the shop only when they are off, while `is_vip_user` has
    // to be on. Returning here leaves `isFirstEnter` untouched, so a later reload can still
    // invite.
    if (!isOff(data.is_sfrz) && !isOff(data.is_honest) && isOn(data.is_vip_user)) return;
    this.isFirstEnter = false;
    this.flow.current?.invite(data);
  }

  /** Reloads the lists behind this page, which still show the old state of the order. */
  private tellLists = () => {
    for (const type of [...Object.values(OrderPageType), MapReceiveOrderItem] as const) refreshPool(type, false);
  };

  private act = async (action: ItemAction) => {
    const {data, orderStatus} = this.state;
    const flow = this.flow.current;
    if (!data || !flow) return;
    const order = workingCopy(data);
    // Refusing and withdrawing come before the question about unpaid orders, so debts do not hold
    // them up.
    if (action === ItemAction.Reject) return flow.refuse(order);
    if (action === ItemAction.CancelOfferPrice) return flow.withdraw(order);
    // Three results: null goes on, false ends the action because the shop has just been told of
    // the failure, and a record ends it after the reminder. As the reminder comes once a day, the
    // next press gets null and goes through.
    const notice = AppIsLogin ? await this.latest('erp', behindHud(dueErpNotice())) : null;
    if (notice === false) return;
    if (notice) {
      const text = notice.msg || '您有未支付的订单，请先支付后再接单。';
      const pays = await this.confirm({title: '未支付订单提醒', text, ok: '去支付', cancel: '稍后'});
      if (pays && notice.pay_url) PushToWebPage({url: notice.pay_url});
      return;
    }
    // What is neither refusal, withdrawal nor `Receive` is a quote. `Receive` itself means
    // accepting for an order assigned to this shop, and grabbing for the rest.
    if (action !== ItemAction.Receive) flow.quote(order);
    else if (orderStatus === OrderStatus.OrderStatus_WaitMeReceive) flow.accept(order);
    else flow.grab(order);
  };

  private ended = (outcome: GrabOutcome) => {
    // The flow can end after the page has been left; then there is no state to set, but the lists
    // still need the news.
    if (this.gone) return this.tellLists();
    const {data} = this.state;
    switch (outcome) {
      case 'left':
        return this.close();
      case 'taken':
      case 'accepted':
        // Shown as taken without waiting for the server. The status is passed by hand because
        // `data` still carries the old `order_state`, from which `orderStatusOf` would work out
        // the old status.
        if (data) this.show({...data, to_id: memberId()}, OrderStatus.OrderStatus_HadReceive);
        return this.tellLists();
      case 'quoted':
        this.tellLists();
        return this.close(1);
      case 'refused':
        this.tellLists();
        return this.close();
      case 'lost':
        // The shop has just heard what would have helped.
        this.isFirstEnter = false;
        break;
      case 'withdrawn':
        this.tellLists();
    }
    // Reached after 'lost', 'withdrawn' and outcomes without a case, such as 'failed'; the other
    // cases have returned. Only after 'failed' is the reload quiet.
    void this.read(outcome === 'failed');
  };

  private copy = () => {
    const {data} = this.state;
    if (!data) return;
    const goods = recordsIn(data.order_goods)
      .map(({goods_material}) => goods_material)
      .join('；');
    // Missing values leave their label with nothing behind it. The remark uses `||`, so an empty
    // one also becomes 无.
    clipText(
      [
        `送达时间：${data.delivery_date ?? ''}`,
        `配送地址：${data.area_info ?? ''}${data.receive_address ?? ''}`,
        `花材：${goods}`,
        `数量：${data.quantity ?? ''}`,
        `备注：${data.remark || '无'}`,
      ].join('\n'),
    );
    toast('订单信息已复制');
  };
  private report = () =>
    // 1: this platform; 2: an order.
    NativeApi.getLoginfo(
      loggedIn =>
        loggedIn && PushToPage('ComplaintReportPage', {platformType: 1, sourceType: 2, sourceId: this.order_id}),
    );

  private onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    this.header.current?._setNaviAlpha(nativeEvent.contentOffset.y);
  /** Half hides the buttons at the edges, which cover the text. */
  private hidePushed = () => {
    for (const button of this.pushed) button.current?._hideHalf(true);
  };

  render() {
    // A stored order already shows its action bar, but without a handler until the server has
    // answered, so that the shop does not act on an outdated copy.
    const {data, orderStatus, loaded, failure, pushUntil} = this.state;
    const {isPushEnter} = this.params;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        {data || failure === null ? (
          <ScrollView
            ref={this.scroll}
            style={s.flex1}
            onScroll={this.onScroll}
            scrollEventThrottle={16}
            contentContainerStyle={[s.gap_8, {paddingBottom: 16}]}
          >
            <DetailGoodsPriceSection
              ref={this.goods}
              callback={this._getData}
              onChange={patch => this.setState(now => ({data: now.data && {...now.data, ...patch}}))}
              isPushEnter={isPushEnter}
              userInfo={AppLoginInfo}
            >
              {data && <Warnings order={data} orderStatus={orderStatus} />}
            </DetailGoodsPriceSection>
            <DetailInfoSection ref={this.info} callback={this._getData} />
          </ScrollView>
        ) : (
          <LoadStateView promptText={failure} callback={this._getData} refresh={this._getData} isShowNONetWork="1" />
        )}
        <NetworkWarningBar netWorkChange={this._getData} />
        {data && (
          <ActionBar
            order={data}
            orderStatus={orderStatus}
            pushUntil={pushUntil}
            onAction={loaded ? action => void this.act(action) : undefined}
          />
        )}
        <OrderDetailNavBar ref={this.header} goBack={this.goBack} copy={this.copy} complaintReport={this.report} />
        {this.renderPushed()}
        <GrabFlow
          ref={this.flow}
          screen="detail"
          isPushEnter={isPushEnter}
          promptConfig={() => this.state.data?.prompt_config}
          onOutcome={this.ended}
        />
      </View>
    );
  }

  private renderPushed() {
    const {pushed} = this.state;
    const at = pushed.indexOf(this.order_id);
    return [NextOrderDirection.LEFT, NextOrderDirection.RIGHT].map((direction, side) => {
      // With '702,701,708' and 701 on screen, left leads to 702 and right to 708; at either end
      // the index finds nothing and the button is hidden. An order outside the list is caught
      // first, because -1 + 1 would make the first entry its right neighbour.
      const order_id = at < 0 ? undefined : pushed[side ? at + 1 : at - 1];
      // The next page inherits the parameters but two. `callback` is dropped because this page
      // calls it when it ends, and the opener would hear it twice; `order_state` belongs to the
      // order being left.
      return (
        <PushOrderSwitchButton
          key={direction}
          ref={this.pushed[side]}
          direction={direction}
          isShow={this.params.isPushEnter === '1' && !!order_id}
          callback={() =>
            this.closeTo('WaitReceiveOrderDetailPage', {
              ...this.params,
              order_id: order_id!,
              push_order_ids: pushed.join(','),
              order_state: undefined,
              callback: undefined,
            })
          }
        />
      );
    });
  }
}

/** What speaks against an order that can still be taken. */
const Warnings = ({order, orderStatus}: {order: DetailOrder; orderStatus: OrderStatus}) => {
  if (orderStatus !== OrderStatus.OrderStatus_Wait && orderStatus !== OrderStatus.OrderStatus_WaitMeReceive)
    return null;
  // The low price has its own notice above, so the copy switches the flag off and `OrderNotices`
  // does not tell it again.
  const rest = {...order, is_low_price: '0'};
  return (
    <>
      {isOn(order.is_low_price) && !isQuoteOrder(order) && <LowPriceNotice text={LOW_PRICE} />}
      {(!!rest.examine_desc || isOn(rest.is_jd_dada)) && (
        <View style={[s.bgc_w, s.p_12, s.gap_4, {paddingBottom: 0}]}>
          <OrderNotices item={rest} multiple={1} />
        </View>
      )}
    </>
  );
};
