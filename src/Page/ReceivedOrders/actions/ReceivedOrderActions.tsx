/*
 * Turns a tapped button into the matching work: a single write, the opening of another page, or a
 * flow of several questions and requests. `run` is the entry for buttons and binds the order to a
 * `reload`, which the steps pass along to refresh the screen after a success or a refusal.
 * `printAll` and `tip` are entered directly as well, since they take several orders. Most flows
 * end in `send`, which adds the order's name and the reload to a write. The rendered output is
 * just four modals that the accepting and refusing flows drive through refs.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import type {PathName} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {blockMember} from '../../../Component/orders/AddBlackSetModal';
import {printedAnyway, printOrder} from '../../../Component/printing/printOrder';
import type {WriteTo} from '../../../Component/screen/Writer';
import {setThirdDeliveryType, thirdDeliveryType} from '../../../globals';
import {AppPMType} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {DeliverType, DeliveryOrderWay, OrderState, orderName} from '../../../model/order';
import {haveLimit, PushToPage, showNoLimitModal} from '../../../navigation';
import type {Question} from '../../../services/appDialog';
import {isMyDelivery, TranceManager} from '../../../services/courierTrack';
import {toTlyAppMark} from '../../../services/market';
import {hasPermission} from '../../../services/permissions';
import {callMobile, opensLink} from '../../../services/phone';
import {compared, hasRisen} from '../../../services/proof';
import {cents, isOff, isOn, recordIn, recordsIn} from '../../../util';
import {PushToNewZinquo, pagesOrderChildren_receive_sendOrderOwn_index} from '../../../webProjects';
import {
  AuthPromptModal,
  authPrompt,
  GrabOrderAnimation,
  gapInPapers,
  openQualification,
  type PoolOrder,
  ReceiveConfirmModal,
  RefuseReasonModal,
} from '../../OrderPool';
import type {PassedOn} from '../api';
import type {ReceivedOrder} from '../records';
import {AddFeeModal} from './AddFeeModal';
import {BackOrderModal} from './BackOrderModal';
import type {OrderAction} from './buttons';
import {DeliveryWayModal, NO_CAMERA} from './DeliveryWayModal';
import {ExpressLogModal} from './ExpressLogModal';
import {ExpressSendModal} from './ExpressSendModal';
import {openDelivery, openings} from './openings';
import {PrinterUnboundModal} from './PrinterUnboundModal';
import {checkPosition, type DeliveryPositionCheck} from './position';
import {arrival, ownArrival, tip, writes} from './writes';

interface Props {
  /**
   * Affects behaviour too: on 'detail' openings receive `noted`, a held-back delivery is merely
   * told, and `tip` leaves the refreshing to its caller's `done`.
   */
  screen: 'list' | 'detail';
  /** Reads the order again, in its list or on its page, or with '' all of them; false when that failed. */
  reload: (order_id: string) => unknown;
  /** Lays a known change over an order without reading it again: it was printed. */
  change?: (order_id: string, change: Partial<ReceivedOrder>) => void;
  /** The shop has given the order back; reads again when absent. */
  withdrawn?: () => void;
  /** A request for a change was answered; reads again when absent. */
  modified?: () => void;
}

/** Actions that change all orders of the same releaser. */
const shared: OrderAction[] = ['拉黑', '取消拉黑'];
/**
 * Searched for in the reason why a delivery is held back; when found, `heldBack` can offer a way
 * to that app.
 */
const TALLYO = '前往Tallyo';
const CAMERA = 'Zinquo需要访问您的相机及录音权限，开启后即可使用扫描功能。';
/**
 * Put before the user by `offerDetail`: the ok button opens the delivery, the other one leaves the
 * order as it is.
 */
const NOT_UNPAID = {title: '', text: '当前配送订单还未支付', cancel: '知道啦', ok: '查看配送详情'};
const NOT_DELIVERED = {title: '订单送达后才能点击确认送达额', cancel: '知道啦', ok: '查看配送详情'};

/** Reads again what an action has changed; false when that failed. */
type Reload = () => unknown;
/**
 * The `reload` handed in is already bound to what has to be read again, so a flow calls it without
 * an id.
 */
type Flow = (order: ReceivedOrder, reload: Reload) => unknown;

/**
 * Everything a shop can do with an order that it has: `run` takes the action of a button and its order. Mount it once on
 * a screen that shows such orders. The order travels through the steps as an argument, so what is sent, read again and
 * told is always about the order that was tapped.
 */
export class ReceivedOrderActions extends Acting<Props> {
  /**
   * These four are mounted by `render` and shown by method calls, unlike the modals opened with
   * `this.dialog`, whose result is awaited.
   */
  private auth = createRef<AuthPromptModal>();
  private receive = createRef<ReceiveConfirmModal>();
  private refusal = createRef<RefuseReasonModal>();
  private animation = createRef<GrabOrderAnimation>();

  /**
   * The three tables are tried in turn: `writes`, then `openings`, then `flows`. An action found
   * in an earlier one never reaches a later one, and one found nowhere does nothing.
   */
  run = (action: OrderAction, order: ReceivedOrder): void => {
    // The empty id makes the screen read all its orders. 拉黑 on order '12' therefore reloads '',
    // while 退单 on it reloads '12', unless `is_baoyue` is on.
    const order_id = shared.includes(action) || isOn(order.is_baoyue) ? '' : order.order_id;
    const reload = () => this.props.reload(order_id);
    const {modified = reload, screen} = this.props;
    const noted = screen === 'detail' ? reload : undefined;
    // An entry may be absent or yield nothing for this order; in both cases the lookup goes on to
    // the next table.
    const write = writes[action]?.(order);
    if (write) void this.send(order, reload, write);
    else if (openings[action]) openings[action](order, {reload, modified, noted});
    else this.flows[action]?.(order, reload);
  };
  /** A refusal means that somebody else was faster: the order shows what is left to do. */
  private send = <P extends PathName>(order: ReceivedOrder, reload: Reload, write: WriteTo<P>) =>
    this.write<P>({about: orderName(order), reload, refused: () => void reload(), ...write});

  /** Actions of several steps. */
  private flows: Partial<Record<OrderAction, Flow>> = {
    拉黑: ({member_id}, reload) => blockMember(this, member_id, {isReceive: false, reload}),
    退单: (order, reload) => this.giveBack(order, reload),
    打印: order => this.print(order),
    查看物流: ({order_id}) => this.dialog(ExpressLogModal, {order_id}),
    立即配送: (order, reload) => this.startSend(order, reload),
    确认送达: (order, reload) => this.sureSend(order, reload),
    // Takes no reload because `tip` builds its own from the orders it gets, being callable from
    // outside `run` too.
    加小费: order => this.tip([order]),
    取消转单: (order, reload) => this.cancelTransfer(order, reload),
    立即抢单: (order, reload) => this.accept(order, reload),
    拒绝此单: (order, reload) => this.refuse(order, reload),
  };

  private giveBack: Flow = async ({order_id, button_status}, reload) => {
    // The same kind is used for the request and for the modal, so the texts and reasons shown
    // belong to the kind of return that is made.
    const kind = button_status?.if_apply_chargeback ? '1' : '2';
    const {ok, data, msg} = await this.latest(
      'back',
      behindHud(ask('seller_new_back_order_info', {order_id, type: kind})),
    );
    // Without the reasons the modal cannot be filled, so the flow stops here and the order is read
    // again to show its present state.
    if (!ok) {
      toast(msg || '数据获取失败');
      return reload();
    }
    const {content = '', reason_list} = data ?? {};
    // 'done' means the order was given back and goes to `withdrawn` if the screen has one. Any
    // other truthy end just reads again, and an empty one does nothing.
    const end = await this.dialog(BackOrderModal, {order_id, kind, content, reasons: recordsIn(reason_list), reload});
    if (end === 'done') (this.props.withdrawn ?? reload)();
    else if (end) void reload();
  };

  // Printing

  /** True when the shop has a printer; else it is invited to bind one. */
  private hasPrinter = () =>
    new Promise<boolean>(resolve =>
      NativeApi.getLoginfo((loggedIn, login) => {
        const bound = isOn((login as LoginInfo | null)?.is_bind_printer);
        // Not awaited: the promise resolves to false while the invitation is still open, so
        // printing ends here and is not resumed after binding. Someone who is not logged in gets
        // no invitation.
        if (loggedIn && !bound) void this.inviteToBind();
        resolve(loggedIn && bound);
      }),
    );

  private async inviteToBind() {
    if (await this.dialog(PrinterUnboundModal, {})) PushToPage('QrCodeScanPage');
  }

  private print = async (order: ReceivedOrder) => {
    if (!(await this.hasPrinter())) return;
    await printOrder(this, order, {
      says: '打印成功',
      // The order is marked on the screen without a request, and only when printing succeeded.
      ended: isPrinted => isPrinted && this.props.change?.(order.order_id, {is_printed: '1'}),
    });
  };
  /** Prints several orders in one go; true when the printer has them. */
  printAll = async (orders: ReceivedOrder[]): Promise<boolean> => {
    if (!(await this.hasPrinter())) return false;
    // All orders go in one request with their ids joined, such as '3,5,8'. A refusal reads
    // everything again rather than trusting that none was printed.
    const {ok} = await this.write({
      path: 'printer_batch_print_order',
      about: `${orders.length}笔订单`,
      params: {order_id: orders.map(({order_id}) => order_id).join(',')},
      cover: true,
      says: '打印成功',
      fails: '打印失败',
      // Some of the orders may have been printed all the same.
      refused: () => void this.props.reload(''),
      ...printedAnyway(orders),
    });
    if (ok) for (const {order_id} of orders) this.props.change?.(order_id, {is_printed: '1'});
    return ok;
  };

  // Sending the flowers off

  private startSend: Flow = async (order, reload) => {
    // The checks run from the most general to the choice of a way. A transferred order needs a
    // confirmation, an undeliverable one stops with its reason, an `is_kuaisong_order` leads to
    // its delivery, and one without third-party support skips the choice and goes to `sendSelf`.
    const transferred = {title: '提示', text: '此订单已经转单，是否立即配送？', ok: '立即配送'};
    if (order.button_status?.cancel_order_transfer && !(await this.confirm(transferred))) return;
    if (!isOn(order.is_delivery)) return this.heldBack(order.delivery_error_msg || '当前订单不支持配送!');
    if (isOn(order.is_kuaisong_order)) return this.offerDetail(order, reload, NOT_UNPAID);
    if (isOff(order.is_support_three_delivery)) return this.sendSelf(order, reload);
    // Undefined means that the sheet was closed without a choice, and nothing follows.
    const way = await this.dialog(DeliveryWayModal, {order});
    if (way === NO_CAMERA) {
      const explains = {title: '温馨提示', text: CAMERA, ok: '我已了解并前往', cancel: '暂不使用'};
      if (await this.confirm(explains)) NativeApi.gotoSystemSetting();
    } else if (way !== undefined) await this.sendBy(way, order, reload);
  };
  private async heldBack(reason: string) {
    // The way to the other app is offered only in the list and only if the reason names it;
    // otherwise the text is simply told.
    if (this.props.screen === 'detail' || !reason.includes(TALLYO)) return this.tell(reason);
    if (!(await this.confirm({title: '提示', text: reason, cancel: '我知道了', ok: '前往处理'}))) return;
    // `toTlyAppMark` is the fallback for when the app's link could not be opened.
    if (!(await opensLink('tlyapp://'))) void toTlyAppMark();
  }
  private async offerDetail(order: ReceivedOrder, reload: Reload, notice: Question) {
    if (await this.confirm(notice)) openDelivery(order, {reload, modified: reload});
  }

  private async sendBy(way: DeliveryOrderWay, order: ReceivedOrder, reload: Reload) {
    if (way === DeliveryOrderWay.THIRD) return this.sendByPlatform(order, reload);
    if (way === DeliveryOrderWay.EXPRESS_INPUT) return this.ship(order, reload, '');
    if (way === DeliveryOrderWay.EXPRESS_SCAN) {
      // The scanned code arrives by callback, after this method has returned. `ship` is then
      // started with a delay through `after`, still with the order that was tapped.
      const callback = (code: string) => this.after(0.5, () => void this.ship(order, reload, code));
      return PushToPage('SweepQRCodePage', {pageType: 'EXPRESS_NUMBER', callback});
    }
    // What is left here is delivery by the shop itself. `byPlatform` has three outcomes: true
    // switches to the platform, false goes on to `sendSelf`, and undefined, from a closed dialog,
    // does neither. When nothing is suggested it is false, so `sendSelf` follows without a
    // question.
    const suggests = isOn(order.is_tancuhang) && !isOn(order.is_baoyue);
    const byPlatform =
      suggests &&
      (await this.dialog(CommonAlertModal, {
        contentText: '收货地址较远，使用第三方配送更快送达，配送轨迹全程可查。',
        okText: '第三方配送',
        cancelText: '商家自送',
      }));
    if (byPlatform) return this.sendByPlatform(order, reload);
    if (byPlatform === false) this.sendSelf(order, reload);
  }

  private async ship(order: ReceivedOrder, reload: Reload, expressNumber: string) {
    // Serves typing and scanning alike: '' opens an empty field, a scanned code is filled in for
    // confirmation. Closing the sheet yields nothing and no request is sent.
    const parcel = await this.dialog(ExpressSendModal, {expressNumber});
    if (parcel)
      await this.send(order, reload, {
        path: 'zq_seller_order_kd_send',
        params: {order_id: order.order_id, ...parcel},
        cover: true,
        busy: '',
        says: '发货成功',
        fails: '操作失败',
      });
  }

  private sendSelf({order_id, order_source, order_state, is_select_photo}: ReceivedOrder, reload: Reload) {
    // `String` lets both fields arrive as number or text. Source 101 in the state `taken` gives
    // '1'; source 101 in another state, or another source, gives '0'.
    const isJdDD = String(order_source) === '101' && String(order_state) === OrderState.taken ? '1' : '0';
    void PushToNewZinquo({
      goPath: `${pagesOrderChildren_receive_sendOrderOwn_index}?orderId=${order_id}&isJdDD=${isJdDD}`,
      isAllowPhoto: isOn(is_select_photo),
      callback: reload,
    });
  }

  private async sendByPlatform({order_id}: ReceivedOrder, reload: Reload) {
    const {ok, data} = await this.latest('platform', behindHud(ask('ps_delivery_get_cur_version')));
    // Has to come before the page is chosen, which reads the shared `thirdDeliveryType`. An answer
    // without `now_delivery` sets '1'; a failed request leaves the former setting in force.
    if (ok) setThirdDeliveryType(String(data?.now_delivery || '1'));
    PushToPage(thirdDeliveryType === '2' ? 'ThirdDeliveryPage' : 'SendPage', {
      order_id,
      type: '1',
      inquiry_type: String((ok && data?.inquiry_type) || '1'),
      callback: reload,
    });
  }

  // The flowers have arrived

  private sureSend: Flow = async (order, reload) => {
    const {is_kuaisong_order, is_three_delivery, deliver_type} = order;
    // For these orders the arrival is not confirmed here; the user is told so and offered the
    // delivery page instead.
    if (isOn(is_kuaisong_order) || isOn(is_three_delivery) || isOn(deliver_type))
      return this.offerDetail(order, reload, NOT_DELIVERED);
    // Null means that no position was needed and leads to the plain `arrival`; undefined means
    // that `position` wants the confirmation stopped. The two must stay distinct.
    const check = isOff(deliver_type) ? await this.position(order) : null;
    if (check === undefined) return;
    await this.send(order, reload, {
      ...(check ? ownArrival(order, check) : arrival(order)),
      // Runs one second after the write has been completed, without holding up the flow.
      done: () => void setTimeout(TranceManager.checkWaitDeliverySelf, 1000),
    });
  };

  /** Where the flowers are; undefined when the shop has to do something first, such as allowing the location. */
  private async position(order: ReceivedOrder): Promise<DeliveryPositionCheck | undefined> {
    // Assigned as the last step below, so if locating breaks off earlier it stays undefined and
    // `sureSend` does not confirm the arrival.
    let check: DeliveryPositionCheck | undefined;
    let isForced = false;
    await this.once(
      async () => {
        const found = await checkPosition(order);
        // The server is asked only when no position type was found. Unless it then insists on a
        // location, the result is used as it is.
        if (!found.type) isForced = isOn((await ask('ps_delivery_is_force_get_location')).data?.is_force);
        check = found;
      },
      {loading: '获取定位中...'},
    );
    if (!isForced) return check;
    const {bd_deliver_id, order_id} = order;
    // Without a rider's id, or when the delivery is the user's own, this phone's location
    // permission is what counts. If it is granted the check passes even without a found position;
    // if not, the user is offered the system settings and has to confirm again later.
    if (!bd_deliver_id || isMyDelivery(order)) {
      if (await hasPermission(AppPMType.LOCATION)) return check;
      const text = '系统检测到您未开启定位权限，无法完成确认送达，请开启定位后重试。';
      if (await this.confirm({text, ok: '去开启'})) NativeApi.gotoSystemSetting();
      return undefined;
    }
    const notifies = await this.dialog(CommonAlertModal, {
      contentText: '系统未检测到配送员定位或配送轨迹，建议先通知配送员开启定位后再确认送达。',
      contentTextAlign: 'left',
      cancelText: '仍要确认送达',
      okText: '通知配送员',
    });
    // False is the deliberate 仍要确认送达 and lets the confirmation go on. Undefined, a closed dialog,
    // stops it, and so does notifying the rider, which sends a push and starts a call if a number
    // is known.
    if (!notifies) return notifies === false ? check : undefined;
    void ask('ps_delivery_push_ddelivery', {order_id, bd_deliver_id});
    const phone = order.delivery_info?.de_member_phone || order.deliver_mobile;
    if (phone) void callMobile(phone);
    return undefined;
  }

  // Money for the riders, and orders passed on

  /** A tip for the riders of one or several orders; `done` runs when it was paid. */
  tip = async (orders: ReceivedOrder[], done?: () => void): Promise<void> => {
    const [first] = orders;
    // An empty array leaves `first` undefined, so no dialog opens and the method ends. The same
    // exit serves a closed dialog.
    const amount = first && (await this.dialog(AddFeeModal, {count: orders.length}));
    if (!amount) return;
    // `params` is split off because it goes through `compared`, whose result is spread over the
    // rest of the write below.
    const {params, ...write} = tip(orders, amount);
    // The tip is paid for all orders or for none, so the first one shows whether it was.
    const risen = compared(
      params,
      () => courierOf(first),
      (now, before) => hasRisen(cents(now.order_price), cents(before.order_price), cents(amount)),
    );
    await this.write({
      about: orders.length > 1 ? `${orders.length}笔订单` : orderName(first),
      ...write,
      ...risen,
      // The caller's `done` runs first. In the list, one order is then read again by its id, but
      // two or more cause a full reload with ''.
      done: () => {
        done?.();
        if (this.props.screen === 'list') this.props.reload(orders.length > 1 ? '' : first.order_id);
      },
    });
  };

  private cancelTransfer: Flow = (order, reload) =>
    this.send(order, reload, {
      path: 'seller_new_cancel_order_transfer',
      params: {order_id: order.order_id},
      question: {title: '取消转单', text: '是否确认取消转单？'},
      cover: true,
      says: () => '已取消转单',
      fails: '取消转单失败',
      // Replaces the default of `send`, which is spread before it. With `type` on, another shop
      // has already taken the order, so the user is told and offered that order's page; otherwise
      // the order is just read again.
      refused: ({data}) => {
        if (!isOn(data?.type)) return void reload();
        void this.showPassedOn(data!, reload);
        return true;
      },
    });
  private async showPassedOn({alert_title, jump_order_id = ''}: PassedOn, reload: Reload) {
    const text = alert_title || '该订单已被商家接单，无法取消，请到“下单管理”进行后续处理。';
    if (await this.confirm({title: '提示', text, cancel: '我知道了', ok: '前往处理'}))
      PushToPage('ReleaseOrderDetailPage', {order_id: jump_order_id, callback: reload});
  }

  // Orders that were assigned to the shop

  private accept: Flow = (order, reload) =>
    NativeApi.getLoginfo((loggedIn, login) => {
      // The login data comes by callback, and the screen may have been left by then; showing a
      // modal would be pointless.
      if (!loggedIn || this.gone) return;
      if (!haveLimit('grab_order')) return showNoLimitModal();
      // The store's fields are spread last and win over fields of the same name in the order.
      const standing = {...order, ...order.point_store_info} as PoolOrder;
      // A gap in the papers ends the flow with a prompt, and the order is not accepted. After the
      // qualification page the order is read again, and the user has to tap 立即抢单 anew.
      const gap = gapInPapers(standing);
      if (gap)
        return this.auth.current?._show(authPrompt(gap, standing, login as LoginInfo), kind =>
          openQualification(kind, () => void reload()),
        );
      this.receive.current?._show(standing, () =>
        this.answer(order, reload, {
          path: 'seller_accept_new',
          params: {order_id: order.order_id, is_check_wx_follow: 1},
          says: () => '已接单',
          fails: '接单失败，请稍后再试',
        }),
      );
    });
  private refuse: Flow = (order, reload) => {
    if (!haveLimit('grab_order')) return showNoLimitModal();
    const {order_amount, point_store_info} = order;
    // The modal gets both prices as text and calls back with the input. `refuse_price` is sent
    // only when it is above zero: '88' goes along, while '', '0' or text that is no number is left
    // out.
    this.refusal.current?.show(
      order_amount || '',
      point_store_info?.store_price_text || '',
      (reason, price, is_refuse_zd) =>
        this.answer(order, reload, {
          path: 'seller_refuse_new',
          params: {
            order_id: order.order_id,
            other_state_info: reason,
            is_check_wx_follow: 1,
            is_refuse_zd,
            ...(Number(price) > 0 && {refuse_price: price}),
          },
          says: () => '操作成功',
          fails: '操作失败',
        }),
    );
  };
  private async answer(
    order: ReceivedOrder,
    reload: Reload,
    write: WriteTo<'seller_accept_new' | 'seller_refuse_new'>,
  ) {
    this.animation.current?._show(2);
    // Awaited so that the animation covers the whole request and is hidden once it has been
    // answered.
    await this.send(order, reload, write);
    this.animation.current?._hide();
  }

  render() {
    return (
      <>
        <AuthPromptModal ref={this.auth} />
        <ReceiveConfirmModal ref={this.receive} />
        <RefuseReasonModal ref={this.refusal} />
        <GrabOrderAnimation ref={this.animation} />
      </>
    );
  }
}

/** What the courier of an order costs by now, tips included; undefined when nobody tells. */
async function courierOf({order_id, deliver_type}: ReceivedOrder) {
  // The two kinds of courier are looked up at different paths. `tip` compares the `order_price`
  // found here before and after paying, so both readings must come from the same path.
  const isPlatforms = String(deliver_type) === DeliverType.platform;
  const {ok, data} = await ask(isPlatforms ? 'ps_delivery_detail' : 'delivery/show', {order_id});
  return ok ? recordIn(data) : undefined;
}
