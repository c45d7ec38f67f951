import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {CardRemarkModal} from '../../../Component/orders/CardRemarkModal';
import type {Write} from '../../../Component/screen/Writer';
import {EventName_OrderList_addPricePay, emit} from '../../../host/events';
import {toast} from '../../../host/toast';
import {TEXT_NK} from '../../../model/names';
import {EnterType, orderName} from '../../../model/order';
import {haveLimit, PushToPage, showNoLimitModal} from '../../../navigation';
import {recordsIn} from '../../../util';
import {askEdits, OrderEditStatus} from '../modify/edits';
import {PlaceOrderPayModal} from '../pay/PlaceOrderPayModal';
import {endWords, type PayOrderRequest, PayOrderType, type QuotingStore} from '../pay/payOrder';
import type {ReleasedOrder} from '../records';
import {type OrderWithStores, SelectStoreModal} from '../stores/SelectStoreModal';
import {AddPriceModal} from './AddPriceModal';
import {OwnCourierModal} from './OwnCourierModal';
import {openings} from './openings';
import {publishOrder} from './publish';
import type {ReleasedAction, ReleasedActionTitle} from './releasedActions';
import {cancelOrder, confirmReceipt, deliverOneself, editCard, writes} from './writes';

const cancelReasons = ['客户取消了订单', '订单信息填写错误', '配送时间需要调整', '暂无花店接单', '其他原因'];

/** After these the order is no longer where it was found. */
const endings: ReleasedActionTitle[] = ['取消发布', '取消订单'];
/** These ask for something before anything is sent; who may not do it hears so before. */
const asking: ReleasedActionTitle[] = ['自己配送', '取消订单', '修改贺卡', '加价', '选择花店', '平台介入'];

/** What differs between the screens that act on released orders. */
const places = {
  list: {
    warning: '注意：确认收货后货款将立即结算给接单方，且平台仲裁无法介入此单售后，请谨慎操作。',
    enterType: undefined,
  },
  /** The form returns here instead of opening the order anew. */
  detail: {warning: '', enterType: EnterType.OrderDetail},
};

interface Props {
  place: keyof typeof places;
  /** Reads the order again; false when that failed. */
  reload: (order_id: string) => unknown;
  /** The order was cancelled or will not be published. */
  left?: () => void;
  /** The releaser has the flowers and may review the shop. */
  received?: (order: ReleasedOrder) => void;
}
type Run = (order: ReleasedOrder, reload: () => void) => unknown;

/**
 * Carries out what a releaser does with an order. Mounted once on a screen; the buttons call `run`. The order travels as
 * an argument, so what is sent, read again and told is always about the one that was tapped.
 */
export class ReleasedOrderActions extends Acting<Props> {
  private courier = createRef<OwnCourierModal>();
  private raise = createRef<AddPriceModal>();
  private stores = createRef<SelectStoreModal>();
  private payment = createRef<PlaceOrderPayModal>();

  run = ({title, why}: ReleasedAction, order: ReleasedOrder): void => {
    const write = writes[title];
    const reload = () => void this.props.reload(order.order_id);
    if (why) void this.tell(why);
    else if (asking.includes(title) && !haveLimit('buyer')) showNoLimitModal();
    else if (write) this.send(order, write(order), endings.includes(title) ? this.props.left : undefined);
    else if (openings[title]) openings[title](order, reload);
    else this.own[title]?.(order, reload);
  };

  private send = (order: ReleasedOrder, write: Write, done?: () => void) => {
    const reload = () => this.props.reload(order.order_id);
    // Somebody else was faster: the order shows what is left to do.
    const refused = () => void reload();
    void this.write({about: orderName(order), reload, done, refused, ...write});
  };

  /** Actions that need more than a question or a screen. */
  private own: Partial<Record<ReleasedActionTitle, Run>> = {
    立即发布: (order, reload) => publishOrder(this, {order, reload, enterType: places[this.props.place].enterType}),
    自己配送: order =>
      this.courier.current?._show((name, mobile) => this.send(order, deliverOneself(order, name, mobile))),
    取消订单: order => void this.cancel(order),
    修改贺卡: async order => {
      const card = await this.dialog(CardRemarkModal, {type: 'card', text: order.card_description});
      if (card !== undefined) this.send(order, editCard(order, card));
    },
    确认收货: order =>
      this.send(order, confirmReceipt(order, places[this.props.place].warning), () => this.props.received?.(order)),
    立即支付: order => {
      if (order.order_source_str === `${TEXT_NK}自营`)
        return toast(`该订单为${TEXT_NK}订单，请前往同城买花小程序继续支付`);
      const [payType, addPrice] = [PayOrderType.payOrder, order.order_amount];
      emit(EventName_OrderList_addPricePay, {order, payType, addPrice});
      this.pay(order);
    },
    加价: order =>
      this.raise.current?._show(order.order_amount, price => this.pay(order, {payType: PayOrderType.addPrice, price})),
    平台介入: async ({order_id, complain_tip}, reload) => {
      // A detail leaves it to the case whether the platform may be asked.
      const refund = complain_tip
        ? undefined
        : await this.latest('case', behindHud(ask('buyer/refund_info_new', {order_id})));
      const {able_complain, txt} = complain_tip ?? refund?.data?.complain?.complain_tip ?? {};
      if (Number(able_complain ?? 1) !== 1) return this.tell(txt || '申请平台介入次数已用完。');
      if (await this.confirm(txt || '是否确认申请平台介入？'))
        PushToPage('ApplyRefundPage', {order_id, isEdit: true, isPlatformIntervention: true, callback: reload});
    },
    选择花店: order => this.chooseStore(order),
    /** An order has one open change request at a time, so one that the shop has not answered is shown first. */
    修改订单: async ({order_id, to_id}, callback) => {
      const edits = Number(to_id) > 0 && (await this.latest('edits', behindHud(askEdits(OrderEditStatus.review))));
      const waiting = edits && recordsIn(edits.data?.list).find(edit => String(edit.order_id) === String(order_id));
      if (waiting) PushToPage('ModifyOrderDetailPage', {edit_id: waiting.edit_id ?? '', callback});
      else PushToPage('ModifyOrderPage', {order_id, callback});
    },
  };

  /** Pays for the order; also for a raise, or for the shop that was chosen. */
  pay = (order: ReleasedOrder, what: Partial<PayOrderRequest> = {}): void => {
    const {order_id: orderId, order_amount: price = '0'} = order;
    const about = orderName(order);
    void this.payment.current?.show({orderId, price, payType: PayOrderType.payOrder, about, ...what});
  };
  private paid = (isPaid: boolean, message: string | undefined, order_id: string) => {
    toast(endWords(isPaid, message));
    void this.props.reload(order_id);
  };

  /** Lets the releaser choose among the shops that ask for a raise, and others nearby. */
  chooseStore = async ({order_id}: ReleasedOrder): Promise<void> => {
    const {ok, data, msg} = await this.latest('stores', behindHud(ask('buyer_show', {order_id})));
    if (ok) this.stores.current?._show(data ?? {});
    else toast(msg || '数据获取失败');
  };
  private payFor = (store: QuotingStore, {order_info}: OrderWithStores) =>
    order_info && this.pay(order_info, {payType: PayOrderType.chooseStore, store});
  private async cancel(order: ReleasedOrder) {
    const reason = await this.oneOf('请选择取消原因', cancelReasons);
    if (reason) this.send(order, cancelOrder(order, reason), this.props.left);
  }

  render() {
    return (
      <>
        <OwnCourierModal ref={this.courier} />
        <AddPriceModal ref={this.raise} />
        <SelectStoreModal ref={this.stores} chooseStoreToPay={this.payFor} />
        <PlaceOrderPayModal ref={this.payment} callback={this.paid} reload={this.props.reload} />
      </>
    );
  }
}
