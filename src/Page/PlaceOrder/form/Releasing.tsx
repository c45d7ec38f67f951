import {createRef} from 'react';
import type {Params} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {toast, WaitToDo} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {cents, recordsIn} from '../../../util';
import {PayOrderType, PlaceOrderPayModal} from '../../ReleasedOrders';
import {arrearsNotice} from './arrearsNotice';
import type {releasePath} from './release';

interface Props {
  /** The platform has taken the order. */
  released: (order_id: string) => void;
  /** The payment has ended, well or not. */
  ended: (paid: boolean, message: string) => void;
}
interface Sent {
  path: ReturnType<typeof releasePath>;
  request: Params;
}

/** Seconds by which the phone's clock may be ahead of the platform's. */
const CLOCKS_DIFFER = 300;

/** Releases the order of one form, once, and has it paid. */
export class Releasing extends Acting<Props> {
  private payment = createRef<PlaceOrderPayModal>();
  /** Released; from now on it is only paid. */
  private order?: {id: string; price: string};
  /** Sent, and no server has answered: it may have been released. */
  private lost?: Sent & {at: number};

  get isReleased() {
    return !!this.order;
  }
  /** Nobody knows yet whether there will be an order. */
  get isSending() {
    return this.acting;
  }

  pay = () => {
    const {order} = this;
    if (order) void this.payment.current?.show({orderId: order.id, price: order.price, payType: PayOrderType.payOrder});
  };

  release = (sent: Sent): Promise<void> => this.once(() => this.send(sent));
  private async send(sent: Sent): Promise<void> {
    if (this.order) return this.pay();
    if (this.lost && !(await this.settleLost())) return;
    const {ok, data, msg} = await behindHud(ask('buyer_check_placeorder'));
    if (this.gone) return;
    if (!ok) return WaitToDo(msg || '数据请求失败，请稍后再试');
    if (data && cents(data.sum_amount) > 0) {
      if (await this.confirm(arrearsNotice(data))) PushToPage('FinancialChargePage');
      return;
    }

    const at = Date.now() / 1000;
    const {outcome} = await this.write({
      path: sent.path,
      params: sent.request,
      cover: true,
      fails: '下单失败，请稍后再试',
      done: ({data}) => this.take(String(data?.order_id ?? ''), sent),
    });
    if (outcome !== 'silent') return;
    this.lost = {...sent, at};
    await this.settleLost();
  }

  private take(id: string, {request}: Sent) {
    this.lost = undefined;
    this.order = {id, price: String(request.order_amount ?? '')};
    this.props.released(id);
    this.pay();
  }

  /** Looks whether the order whose release got no answer stands among the unpaid ones. True: it does not, send it again. */
  private async settleLost(): Promise<boolean> {
    const {lost} = this;
    if (!lost) return true;
    const {ok, data} = await behindHud(ask('buyer_new_index', {group: '2', order_state: '25', page: 1, size: 20}));
    if (this.gone) return false;
    if (!ok) {
      toast('网络连接失败，请检查网络后再试');
      return false;
    }
    const {receive_mobile, receive_address, order_amount} = lost.request;
    const found = recordsIn(data?.list).find(
      order =>
        order.receive_mobile === receive_mobile &&
        order.receive_address === receive_address &&
        cents(order.order_amount) === cents(String(order_amount)) &&
        Number(order.add_time) > lost.at - CLOCKS_DIFFER,
    );
    if (found) this.take(String(found.order_id), lost);
    else this.lost = undefined;
    return !found;
  }

  private paid = (paid: boolean, message = '') => this.props.ended(paid, message || (paid ? '支付成功' : '支付失败'));

  render() {
    return <PlaceOrderPayModal ref={this.payment} callback={this.paid} />;
  }
}
