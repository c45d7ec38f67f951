import {createRef} from 'react';
import type {PathName, SentTo} from '../../../api/contract';
import {Acting} from '../../../Component/Acting';
import type {WriteTo} from '../../../Component/screen/Writer';
import {orderName, SearChOrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {shows} from '../../../services/proof';
import {isOn} from '../../../util';
import {AgentAlertModel, AgentAlertType} from './AgentAlertModel';
import type {TakeawayAction, TakeawayOrder} from './records';

interface Props {
  /** Reads the order again. */
  reload: () => unknown;
  /** The order has moved on; its screen stays until the message was read. */
  done?: (seconds: number) => void;
}

type Answering = Extract<PathName, `takeaway/${string}`>;
const accepted = {cover: '接单中...', says: () => '接单成功', fails: '接单失败'};
const answered = {cover: '请求中...', says: () => '操作成功', fails: '操作失败'};

/** The shop's quick answers to an order of a takeaway platform. Mounted once on a screen that shows such orders. */
export class TakeawayActions extends Acting<Props> {
  private alert = createRef<AgentAlertModel>();

  run = (action: TakeawayAction, order: TakeawayOrder): void => void this.actions[action]?.(order);

  private send = <P extends Answering>(path: P, order: TakeawayOrder, more: Partial<WriteTo<P>> = answered) =>
    this.write<P>({
      path,
      about: orderName(order),
      params: {order_id: order.order_id} as SentTo<P>,
      reload: this.props.reload,
      done: () => this.props.done?.(2),
      // Answered elsewhere meanwhile.
      refused: () => void this.props.reload(),
      ...more,
    });
  private ask = (kind: AgentAlertType) => (order: TakeawayOrder) => this.alert.current?.show(kind, order);

  private actions: Partial<Record<TakeawayAction, (order: TakeawayOrder) => unknown>> = {
    receiveOrder: order => this.send('takeaway/accpet_order', order, accepted),
    refuseOrder: order =>
      this.send('takeaway/refused_order', order, {...answered, question: '拒绝后订单将取消，确定拒绝此订单吗？'}),
    startSend: order => this.send('takeaway/order_send', order),
    sureOrder: order => this.send('takeaway/order_reply', order),
    changeOrder: this.ask(AgentAlertType.zhuandan),
    returnOrder: this.ask(AgentAlertType.returnOrder),
    afterSale: this.ask(AgentAlertType.afterSale),
    checkChangeOrder: order =>
      order.zd_order_id ? PushToPage('ReleaseOrderDetailPage', {order_id: order.zd_order_id}) : this.find(order),
  };

  private _alertLeftBtnAction = (kind: AgentAlertType, order: TakeawayOrder) => {
    if (kind === AgentAlertType.returnOrder) void this.send('takeaway/cancel_order', order);
    if (kind === AgentAlertType.afterSale) void this.refund(order, '2');
  };
  private _alertRightBtnAction = (kind: AgentAlertType, order: TakeawayOrder) => {
    if (kind === AgentAlertType.zhuandan) void this.transfer(order);
    if (kind === AgentAlertType.afterSale) void this.refund(order, '1');
  };
  private refund = (order: TakeawayOrder, refund_type: '1' | '2') =>
    this.send('takeaway/order_refund', order, {
      ...answered,
      params: {order_id: order.order_id, refund_type},
      done: () => this.props.done?.(0),
    });

  /** The order of the network that was made from it, when no record names it: it goes to the same receiver. */
  private find = ({receive_mobile, order_sn}: TakeawayOrder) =>
    PushToPage('OrderSearchPage', {
      keyword: String(receive_mobile ?? '').split('_')[0] || order_sn,
      kind: SearChOrderType.Release,
    });

  /** Passes the order on: the server makes an order of the network from it, which the shop then completes and pays. */
  private transfer = (order: TakeawayOrder) => {
    let made: TakeawayOrder | undefined;
    return this.send('takeaway/transfer_order', order, {
      cover: '请求中...',
      fails: '转单失败',
      made: shows('takeaway/order_show', {order_id: order.order_id}, now => {
        made = now;
        return isOn(now.is_zd);
      }),
      done: ({data}) => {
        const order_id = data?.order_id ?? made?.zd_order_id;
        if (order_id) PushToPage('PlaceOrderPage', {inputInfo: {orderType: 3, order_id}});
        else this.find(order);
      },
    });
  };

  render() {
    return (
      <AgentAlertModel ref={this.alert} leftClick={this._alertLeftBtnAction} rightClick={this._alertRightBtnAction} />
    );
  }
}
