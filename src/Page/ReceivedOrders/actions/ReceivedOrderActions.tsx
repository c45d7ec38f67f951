import {createRef} from 'react';
import {Linking} from 'react-native';
import {ask} from '../../../api/ask';
import type {PathName} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {AddBlackSetModal} from '../../../Component/orders/AddBlackSetModal';
import {printedAnyway, printOrder} from '../../../Component/printing/printOrder';
import type {WriteTo} from '../../../Component/screen/Writer';
import {setThirdDeliveryType, thirdDeliveryType} from '../../../globals';
import {AppPMType} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {DeliveryOrderWay, OrderState} from '../../../model/order';
import {haveLimit, PushToPage, showNoLimitModal} from '../../../navigation';
import {isMyDelivery, TranceManager} from '../../../services/courierTrack';
import {toTlyAppMark} from '../../../services/market';
import {hasPermission} from '../../../services/permissions';
import {callPhone} from '../../../services/phone';
import {cents, isOff, isOn} from '../../../util';
import {PushToNewZinquo, pagesOrderChildren_receive_sendOrderOwn_index} from '../../../webProjects';
import {askFinance} from '../../Finance';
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
import {buttonsOf, type OrderAction} from './buttons';
import {DeliveryWayModal} from './DeliveryWayModal';
import {ExpressLogModal} from './ExpressLogModal';
import {ExpressSendModal} from './ExpressSendModal';
import {openDelivery, openings} from './openings';
import {PrinterUnboundModal} from './PrinterUnboundModal';
import {checkPosition, type DeliveryPositionCheck} from './position';
import {arrival, ownArrival, tip, writes} from './writes';

interface Props {
  screen: 'list' | 'detail';
  /** Reads the order again, in its list or on its page, or with '' all of them; false when that failed. */
  reload: (order_id: string) => unknown;
  /** Something about one order that is known without asking: it was printed. */
  change?: (order_id: string, change: Partial<ReceivedOrder>) => void;
  /** The shop has given the order back; reads again when absent. */
  withdrawn?: () => void;
  /** A request for a change was answered; reads again when absent. */
  modified?: () => void;
}

/** They change all orders of the same releaser. */
const shared: OrderAction[] = ['拉黑', '取消拉黑'];
/** The order is no longer the shop's afterwards. */
const leaving: OrderAction[] = ['拒绝此单', '退单'];
const TALLYO = '前往Tallyo';
const NOT_UNPAID = {text: '当前配送订单还未支付', cancel: '知道啦', ok: '查看配送详情'};
const NOT_DELIVERED = {text: '订单送达后才能点击确认送达额', cancel: '知道啦', ok: '查看配送详情'};

/**
 * Everything a shop can do with an order that it has: `run` takes the action of a button and its order. Mount it once on
 * a screen that shows such orders. The order travels through the steps as an argument, so what is sent is always about
 * the order that was tapped.
 */
export class ReceivedOrderActions extends Acting<Props> {
  private fee = createRef<AddFeeModal>();
  private way = createRef<DeliveryWayModal>();
  private express = createRef<ExpressSendModal>();
  private expressLog = createRef<ExpressLogModal>();
  private withdrawal = createRef<BackOrderModal>();
  private black = createRef<AddBlackSetModal>();
  private unbound = createRef<PrinterUnboundModal>();
  private auth = createRef<AuthPromptModal>();
  private receive = createRef<ReceiveConfirmModal>();
  private refusal = createRef<RefuseReasonModal>();
  private animation = createRef<GrabOrderAnimation>();
  /** The assigned order that is being turned down. */
  private refused: ReceivedOrder = {order_id: ''};

  /** What was done last, and the order that changes by it; '' when others change with it. */
  private last?: {action: OrderAction; order: ReceivedOrder};
  private order_id = '';
  private reload = () => this.props.reload(this.order_id);

  run = (action: OrderAction, order: ReceivedOrder): void => {
    this.last = {action, order};
    this.order_id = shared.includes(action) || isOn(order.is_baoyue) ? '' : order.order_id;
    const {modified = this.reload, screen} = this.props;
    const noted = screen === 'detail' ? this.reload : undefined;
    const write = writes[action]?.(order);
    if (write) void this.send(write);
    else if (openings[action]) openings[action](order, {reload: this.reload, modified, noted});
    else this.flows[action]?.(order);
  };
  /** A refusal means that somebody else was faster: the order shows what is left to do. */
  private send = <P extends PathName>(write: WriteTo<P>) =>
    this.write<P>({reload: this.reload, refused: () => void this.reload(), made: this.made, ...write});
  /** After a lost answer: an order that was acted on no longer has the same button. */
  private made = async (): Promise<boolean | undefined> => {
    const {action, order: before} = this.last!;
    const {order_id} = before;
    const {data, silent} = await ask('seller_show_new', {order_id});
    if (silent) return undefined;
    const order = data?.order_info;
    if (!order || String(order.order_state) === OrderState.cancelled) return leaving.includes(action);
    const [old, now] = [before, order].map(each => buttonsOf(each).find(button => button.action === action)?.title);
    return old !== now;
  };

  /** Actions of several steps. */
  private flows: Partial<Record<OrderAction, (order: ReceivedOrder) => unknown>> = {
    拉黑: ({member_id}) => this.black.current?._show(member_id),
    退单: ({order_id, button_status}) =>
      this.withdrawal.current?.show(order_id, button_status?.if_apply_chargeback ? '1' : '2'),
    打印: order => this.print(order),
    查看物流: ({order_id}) => this.expressLog.current?._show({order_id}),
    立即配送: order => this.startSend(order),
    确认送达: order => this.sureSend(order),
    加小费: order => this.tip([order]),
    取消转单: order => this.cancelTransfer(order),
    立即抢单: order => this.accept(order),
    拒绝此单: order => this.refuse(order),
  };

  // Printing

  /** True when the shop has a printer; else it is invited to bind one. */
  private hasPrinter = () =>
    new Promise<boolean>(resolve =>
      NativeApi.getLoginfo((loggedIn, login) => {
        const bound = isOn((login as LoginInfo | null)?.is_bind_printer);
        if (loggedIn && !bound) this.unbound.current?.show();
        resolve(loggedIn && bound);
      }),
    );

  private print = async (order: ReceivedOrder) => {
    if (!(await this.hasPrinter())) return;
    await printOrder(this, order, {
      says: '打印成功',
      ended: isPrinted => isPrinted && this.props.change?.(order.order_id, {is_printed: '1'}),
    });
  };
  /** Prints several orders in one go; true when the printer has them. */
  printAll = async (orders: ReceivedOrder[]): Promise<boolean> => {
    if (!(await this.hasPrinter())) return false;
    const {ok} = await this.write({
      path: 'printer_batch_print_order',
      params: {order_id: orders.map(({order_id}) => order_id).join(',')},
      cover: true,
      says: '打印成功',
      fails: '打印失败',
      // Some may have come out all the same.
      refused: () => void this.props.reload(''),
      ...printedAnyway(orders),
    });
    if (ok) for (const {order_id} of orders) this.props.change?.(order_id, {is_printed: '1'});
    return ok;
  };

  // Sending the flowers off

  private startSend = async (order: ReceivedOrder) => {
    const transferred = {title: '提示', text: '此订单已经转单，是否立即配送？', ok: '立即配送'};
    if (order.button_status?.cancel_order_transfer && !(await this.confirm(transferred))) return;
    if (!isOn(order.is_delivery)) return this.heldBack(order.delivery_error_msg || '当前订单不支持配送!');
    if (isOn(order.is_kuaisong_order)) return this.offerDetail(order, NOT_UNPAID);
    if (isOff(order.is_support_three_delivery)) return this.sendSelf(order);
    this.way.current?.show(order);
  };
  private async heldBack(reason: string) {
    if (this.props.screen === 'detail' || !reason.includes(TALLYO)) return this.tell(reason);
    if (!(await this.confirm({title: '提示', text: reason, cancel: '我知道了', ok: '前往处理'}))) return;
    const tallyo = 'tlyapp://';
    if (await Linking.canOpenURL(tallyo).catch(() => false)) await Linking.openURL(tallyo);
    else void toTlyAppMark();
  }
  private async offerDetail(order: ReceivedOrder, notice: typeof NOT_UNPAID) {
    if (await this.confirm(notice)) openDelivery(order, {reload: this.reload, modified: this.reload});
  }

  private sendBy = async (way: DeliveryOrderWay, order: ReceivedOrder) => {
    const orderId = order.order_id;
    const ship = (expressNumber: string, isConfirmed: boolean) =>
      this.express.current?._show({orderId, expressNumber, isConfirmed});
    if (way === DeliveryOrderWay.THIRD) return this.sendByPlatform(order);
    if (way === DeliveryOrderWay.EXPRESS_INPUT) return ship('', false);
    if (way === DeliveryOrderWay.EXPRESS_SCAN) {
      const callback = (code: string) => this.after(0.5, () => ship(code, true));
      return PushToPage('SweepQRCodePage', {pageType: 'EXPRESS_NUMBER', callback});
    }
    const suggests = isOn(order.is_tancuhang) && !isOn(order.is_baoyue);
    const byPlatform =
      suggests &&
      (await this.dialog(CommonAlertModal, {
        contentText: '收货地址较远，使用第三方配送更快送达，配送轨迹全程可查。',
        okText: '第三方配送',
        cancelText: '商家自送',
      }));
    if (byPlatform) return this.sendByPlatform(order);
    if (byPlatform === false) this.sendSelf(order);
  };

  private sendSelf({order_id, order_source, order_state, is_select_photo}: ReceivedOrder) {
    const isJdDD = String(order_source) === '101' && String(order_state) === '55' ? '1' : '0';
    void PushToNewZinquo({
      goPath: `${pagesOrderChildren_receive_sendOrderOwn_index}?orderId=${order_id}&isJdDD=${isJdDD}`,
      isAllowPhoto: isOn(is_select_photo),
      callback: this.reload,
    });
  }

  private async sendByPlatform({order_id}: ReceivedOrder) {
    const {ok, data} = await this.latest('platform', behindHud(ask('ps_delivery_get_cur_version')));
    if (ok) setThirdDeliveryType(String(data?.now_delivery || '1'));
    PushToPage(thirdDeliveryType === '2' ? 'ThirdDeliveryPage' : 'SendPage', {
      order_id,
      type: '1',
      inquiry_type: String((ok && data?.inquiry_type) || '1'),
      callback: this.reload,
    });
  }

  // The flowers have arrived

  private sureSend = async (order: ReceivedOrder) => {
    const {is_kuaisong_order, is_three_delivery, deliver_type} = order;
    if (isOn(is_kuaisong_order) || isOn(is_three_delivery) || isOn(deliver_type))
      return this.offerDetail(order, NOT_DELIVERED);
    const check = isOff(deliver_type) ? await this.position(order) : null;
    if (check === undefined) return;
    await this.send({
      ...(check ? ownArrival(order, check) : arrival(order)),
      done: () => void setTimeout(TranceManager.checkWaitDeliverySelf, 1000),
    });
  };

  /** Where the flowers are; undefined when something has to be done about that first. */
  private async position(order: ReceivedOrder): Promise<DeliveryPositionCheck | undefined> {
    let check: DeliveryPositionCheck | undefined;
    let isForced = false;
    await this.once(
      async () => {
        const found = await checkPosition(order);
        if (!found.type) isForced = isOn((await ask('ps_delivery_is_force_get_location')).data?.is_force);
        check = found;
      },
      {loading: '获取定位中...'},
    );
    if (!isForced) return check;
    const {bd_deliver_id, order_id} = order;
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
    if (!notifies) return notifies === false ? check : undefined;
    void ask('ps_delivery_push_ddelivery', {order_id, bd_deliver_id});
    const phone = order.delivery_info?.de_member_phone || order.deliver_mobile;
    if (phone) void callPhone(phone);
    return undefined;
  }

  // Money for the riders, and orders passed on

  /** A tip for the riders of one or several orders; `done` runs when it was paid. */
  tip = (orders: ReceivedOrder[], done?: () => void): void =>
    this.fee.current?._show(orders.length, amount => {
      const write = tip(orders, amount);
      let before = 0;
      let balance = 0;
      const readBalance = async () => {
        const {ok, data} = await askFinance();
        if (ok) balance = cents(data?.available_predeposit);
        return ok;
      };
      void this.write({
        ...write,
        params: async () => {
          if (!(await readBalance())) return void toast('余额查询失败，请稍后再试');
          before = balance;
          return write.params;
        },
        // Only the balance tells whether a tip was paid.
        reload: readBalance,
        made: () => before - balance === cents(amount) * orders.length,
        done: () => {
          done?.();
          if (this.props.screen === 'list') this.props.reload(orders.length > 1 ? '' : orders[0]!.order_id);
        },
      });
    });

  private cancelTransfer = ({order_id}: ReceivedOrder) =>
    this.send({
      path: 'seller_new_cancel_order_transfer',
      params: {order_id},
      question: {title: '取消转单', text: '是否确认取消转单？'},
      cover: true,
      says: () => '已取消转单',
      fails: '取消转单失败',
      refused: ({data}) => {
        if (!isOn(data?.type)) return void this.reload();
        void this.showPassedOn(data!);
        return true;
      },
    });
  private async showPassedOn({alert_title, jump_order_id = ''}: PassedOn) {
    const text = alert_title || '该订单已被商家接单，无法取消，请到“下单管理”进行后续处理。';
    if (await this.confirm({title: '提示', text, cancel: '我知道了', ok: '前往处理'}))
      PushToPage('ReleaseOrderDetailPage', {order_id: jump_order_id, callback: this.reload});
  }

  // Orders that were assigned to the shop

  private accept = (order: ReceivedOrder) =>
    NativeApi.getLoginfo((loggedIn, login) => {
      if (!loggedIn || this.gone) return;
      if (!haveLimit('grab_order')) return showNoLimitModal();
      const standing = {...order, ...order.point_store_info} as PoolOrder;
      const gap = gapInPapers(standing);
      if (gap) this.auth.current?._show(...authPrompt(gap, standing, login as LoginInfo));
      else this.receive.current?._show(standing);
    });
  private refuse = (order: ReceivedOrder) => {
    if (!haveLimit('grab_order')) return showNoLimitModal();
    this.refused = order;
    this.refusal.current?.show(order.order_amount || '', order.point_store_info?.store_price_text || '');
  };

  private answer = async (write: WriteTo<'seller_accept_new' | 'seller_refuse_new'>) => {
    this.animation.current?._show(2);
    await this.send(write);
    this.animation.current?._hide();
  };
  private sendAcceptance = ({order_id}: PoolOrder) =>
    this.answer({
      path: 'seller_accept_new',
      params: {order_id, is_check_wx_follow: 1},
      says: () => '已接单',
      fails: '接单失败，请稍后再试',
    });
  private sendRefusal = (reason: string, price: string, is_refuse_zd: string) =>
    this.answer({
      path: 'seller_refuse_new',
      params: {
        order_id: this.refused.order_id,
        other_state_info: reason,
        is_check_wx_follow: 1,
        is_refuse_zd,
        ...(Number(price) > 0 && {refuse_price: price}),
      },
      says: () => '操作成功',
      fails: '操作失败',
    });

  render() {
    const {withdrawn = this.reload} = this.props;
    return (
      <>
        <AddFeeModal ref={this.fee} />
        <DeliveryWayModal ref={this.way} callback={this.sendBy} />
        <ExpressSendModal ref={this.express} callback={this.reload} made={this.made} />
        <ExpressLogModal ref={this.expressLog} />
        <BackOrderModal ref={this.withdrawal} callback={withdrawn} reload={this.reload} made={this.made} />
        <AddBlackSetModal ref={this.black} isReceive={false} callback={this.reload} made={this.made} />
        <PrinterUnboundModal ref={this.unbound} />
        <AuthPromptModal ref={this.auth} callback={kind => openQualification(kind, this.reload)} />
        <ReceiveConfirmModal ref={this.receive} callback={this.sendAcceptance} />
        <RefuseReasonModal ref={this.refusal} ok={this.sendRefusal} />
        <GrabOrderAnimation ref={this.animation} />
      </>
    );
  }
}
