import {ask} from '../../../api/ask';
import type {SentTo} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {unblock} from '../../../Component/orders/AddBlackSetModal';
import {passwordFor} from '../../../Component/pay';
import type {WriteTo} from '../../../Component/screen/Writer';
import {toast} from '../../../host/toast';
import {DeliverType} from '../../../model/order';
import {askMember} from '../../../services/appDialog';
import {cents} from '../../../util';
import type {ReceivedOrder} from '../records';
import type {OrderAction} from './buttons';
import type {DeliveryPositionCheck} from './position';

/** Asks first, and says what it costs now that the rider is where he is. */
async function askCancel({order_id, deliver_type}: ReceivedOrder) {
  const path = String(deliver_type) === DeliverType.platform ? 'ps_delivery_detail' : 'delivery/show';
  const {ok, data, msg} = await behindHud(ask(path, {order_id}));
  if (!ok) return void toast(msg || '取消配送失败');
  const cost = cents(data?.cans_amount) > 0 ? `骑手已接单，取消将扣除${data?.cans_amount}元，` : '';
  return (await askMember({title: '取消配送', text: `${cost}是否确认取消配送？`})) ? {order_id} : undefined;
}

type Simple = 'delivery/cans' | 'seller_complain_cancel' | 'member_black_black_cancel' | 'seller_remind';
/** Actions that are one question and one request. The engine reads the orders again afterwards. */
export const writes: Partial<Record<OrderAction, (order: ReceivedOrder) => WriteTo<Simple>>> = {
  取消配送: order => ({
    path: 'delivery/cans',
    params: () => askCancel(order),
    cover: true,
    // A rider who has the flowers has to bring them back first: the servers say so.
    says: '已取消配送',
    fails: '取消配送失败',
  }),
  撤销申诉: ({order_id}) => ({
    path: 'seller_complain_cancel',
    params: {order_id},
    question: {title: '撤销申诉', text: '是否确认撤销申诉？'},
    cover: '撤销申诉中',
    says: () => '已撤销申诉',
    fails: '撤销申诉失败',
  }),
  取消拉黑: ({member_id, member_name}) => unblock(member_id, member_name),
  提醒收货: ({order_id}) => ({
    path: 'seller_remind',
    params: {order_id},
    question: {title: '提醒收货', text: '是否确认提醒收货?'},
    cover: '提醒中..',
    says: () => '操作成功',
    fails: '操作失败，请稍后再试',
    silence: '网络不稳定，没有收到结果，鲜花经销商可能已收到提醒',
  }),
};

const arrivals: Record<DeliveryPositionCheck['type'], string> = {
  0: '暂未获取到配送员的位置。请确认鲜花已送到收货人手中，确认后将通知鲜花经销商收货。',
  1: '配送员已在收货地址附近。请确认鲜花已送到收货人手中，确认后将通知鲜花经销商收货。',
  2: '配送员距离收货地址超过1公里，提前确认送达可能导致售后判责。请确认鲜花已送到收货人手中。',
};
/** The shop says that its own deliverer has brought the flowers. */
export const ownArrival = (
  {order_id}: ReceivedOrder,
  {type, local}: DeliveryPositionCheck,
): WriteTo<'seller_confirm_self'> => ({
  path: 'seller_confirm_self',
  params: {order_id, type, ...local},
  question: {title: '确认送达', text: arrivals[type], ok: type === 2 ? '仍要确认' : '已送达'},
  cover: true,
  says: () => '确认送达成功',
  fails: '操作失败，请稍后再试',
});
/** The same for flowers that somebody else has brought. */
export const arrival = ({order_id}: ReceivedOrder): WriteTo<'seller_confirm'> => ({
  path: 'seller_confirm',
  params: {order_id},
  question: {title: '确认送达', text: '点击确认送达，即表示您承诺订单已完成配送。是否要确认？'},
  cover: true,
  says: () => '确认送达成功',
  fails: '操作失败，请稍后再试',
});

/** A tip for whoever brings one or several orders, paid from the balance. */
type Tip = 'delivery_add_tips_balance_all' | 'delivery_add_tips_balance' | 'ps_delivery_tips_pay';
export function tip(orders: ReceivedOrder[], tips: string): WriteTo<Tip> & {params: SentTo<Tip>} {
  const [{order_id, deliver_type}] = orders as [ReceivedOrder];
  const password = passwordFor('pay_pass', '小费', (cents(tips) * orders.length) / 100);
  const common = {password, cover: true, says: '添加小费成功', fails: '数据获取失败'} as const;
  if (orders.length > 1)
    return {
      ...common,
      path: 'delivery_add_tips_balance_all',
      params: {zinquo_order_ids: orders.map(order => order.order_id), tips},
    };
  if (String(deliver_type) !== '4')
    return {...common, path: 'delivery_add_tips_balance', params: {zinquo_order_id: order_id, tips}};
  return {
    ...common,
    path: 'ps_delivery_tips_pay',
    params: {order_id, tips},
    says: '已添加小费',
    fails: '添加小费失败',
  };
}
