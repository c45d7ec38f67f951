import {createRef} from 'react';
import {ask} from '../../api/ask';
import {RecordPage} from '../../Component/RecordPage';
import {EventName_BlackUserNotifiaction, order_delivery_start} from '../../host/events';
import {toast} from '../../host/toast';
import {DeliverType, keepCaseEnd, OrderState} from '../../model/order';
import type {OrderLogModal} from './OrderLogModal';
import type {DetailOrder, DetailRecord, OrderEvalData} from './records';
import {DelivererMapView} from './track/DelivererMapView';

export interface OrderDetailParams {
  order_id?: string;
  /** The state or the list that the opener knows it in. */
  state?: string;
  callback?: () => void;
  /** Begins with the order's story, which shows again after each load. */
  isShowLog?: boolean;
  /** A wish for a change was answered. */
  modifyCallback?: () => void;
}

/** One order in full, from either of its sides. */
export abstract class OrderDetailPage<P extends OrderDetailParams> extends RecordPage<
  P,
  DetailRecord,
  {orderEval?: OrderEvalData}
> {
  state: {orderEval?: OrderEvalData} = {};
  protected title = '订单详情';
  protected abstract readonly path: 'buyer_show' | 'seller_show_new';
  protected log = createRef<OrderLogModal>();
  protected showLog = () => void this.log.current?._show(this.order_id);

  protected get order_id(): string {
    return String(this.params.order_id ?? '');
  }
  protected load = async () => {
    const answer = await ask(this.path, {order_id: this.order_id});
    const order = answer.data?.order_info;
    if (order) keepCaseEnd(order);
    return answer;
  };

  componentDidMount() {
    this.listen(EventName_BlackUserNotifiaction, this.reload);
    // The screen that starts a delivery reports it only by this event.
    this.listen(order_delivery_start, order_id => order_id === this.order_id && this.reload());
    this.atEnd(() => this.call('callback', ...([] as never)));
  }

  /** Reads the order again after a push message. The member did not ask for it, so a failure is not told. */
  protected async pushed(push?: {url?: string}) {
    // Messages about other things are ignored. A message about an invoice names no order, but may change the invoice
    // title that this screen shows.
    const url = String(push?.url ?? '');
    if (url && !url.includes(this.order_id) && !url.includes('Invoice')) return;
    if (this.record.loading) return void this.reload();
    await this.record.reload();
    void this._getOrderEval();
  }

  protected loaded(record: DetailRecord) {
    void this._getOrderEval();
    // Only after the order was drawn: `shownAnew` opens dialogs that belong to it.
    this.forceUpdate(() => this.shownAnew(record.order_info ?? ({order_id: this.order_id} as DetailOrder)));
  }
  /** Runs each time after the order was loaded and drawn. */
  protected abstract shownAnew(order: DetailOrder): void;

  /** Closes the screen when the order could not be loaded at all. While the phone is offline the stored order stays. */
  protected failed(msg: string, isUnanswered?: boolean) {
    toast(msg || '获取数据失败');
    if (!this.record.loaded && !(isUnanswered && this.record.value)) this.close(1);
  }

  /** Where the flowers are, while the shop brings them itself. */
  protected renderWay(order: DetailOrder) {
    const {order_state, deliver_type, bd_deliver_id} = order;
    if (String(order_state) !== OrderState.onTheWay || String(deliver_type) !== DeliverType.own) return null;
    return <DelivererMapView order_id={this.order_id} order={order} entityName={bd_deliver_id} />;
  }

  private _getOrderEval = async () => {
    const {ok, data} = await this.latest('review', ask('seller_get_order_eval', {order_id: this.order_id}));
    if (ok) this.setState({orderEval: data ?? {}});
  };
}
