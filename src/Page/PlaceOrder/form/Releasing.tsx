import {createRef} from 'react';
import type {Params} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import type {CameFrom} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {WaitToDo} from '../../../host/toast';
import {OrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {among, compared} from '../../../services/proof';
import {cents, recordsIn} from '../../../util';
import {endWords, PayOrderType, PlaceOrderPayModal} from '../../ReleasedOrders';
import {arrearsNotice} from './arrearsNotice';
import type {releasePath} from './release';

interface Props {
  /** The payment has ended, well or not. */
  ended: (message: string) => void;
}
type ListedOrder = NonNullable<CameFrom<'buyer_new_index'>['list']>[number];
interface Sent {
  path: ReturnType<typeof releasePath>;
  request: Params;
  /** The platform has taken the order. */
  released: (order_id: string) => void;
}

/** The newest unpaid orders: an order that was just released is among them. */
const readUnpaid = async () => {
  const {ok, data} = await ask('buyer_new_index', {group: '2', order_state: OrderState.toPay, page: 1, size: 20});
  return ok ? recordsIn(data?.list) : undefined;
};
/** Whether this request has released the order: one that fits and that was not among the unpaid orders before. */
const isReleasedBy = (request: Params, before: ListedOrder[]) => (order: ListedOrder) =>
  !before.some(({order_id}) => order_id === order.order_id) &&
  order.receive_address === request.receive_address &&
  cents(order.order_amount) === cents(String(request.order_amount));

/** Releases the order of one form, once, and has it paid. */
export class Releasing extends Acting<Props> {
  private payment = createRef<PlaceOrderPayModal>();
  /** Released; from now on it is only paid. */
  private order?: {id: string; price: string};

  get isReleased() {
    return !!this.order;
  }
  /** The request is under way, so it is not known yet whether the order was released. */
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
    const {ok, data, msg} = await behindHud(ask('buyer_check_placeorder'));
    if (this.gone) return;
    if (!ok) return WaitToDo(msg || '数据请求失败，请稍后再试');
    if (data && cents(data.sum_amount) > 0) {
      if (await this.confirm(arrearsNotice(data))) PushToPage('FinancialChargePage');
      return;
    }

    const {path, request, released} = sent;
    let found: ListedOrder | undefined;
    await this.write({
      path,
      ...compared(request, readUnpaid, (now, before) =>
        among(now, isReleasedBy(request, before), order => {
          found ??= order;
        }),
      ),
      cover: true,
      fails: '下单失败，请稍后再试',
      done: ({data}) => {
        this.order = {id: String(data?.order_id ?? found?.order_id ?? ''), price: String(request.order_amount ?? '')};
        released(this.order.id);
        this.pay();
      },
    });
  }

  private paid = (paid: boolean, message?: string) => this.props.ended(endWords(paid, message));

  render() {
    return <PlaceOrderPayModal ref={this.payment} callback={this.paid} />;
  }
}
