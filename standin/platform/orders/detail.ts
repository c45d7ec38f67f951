import {OrderState} from '../../../src/model/order';
import {caseOf} from '../cases/rules';
import {courierOf} from '../delivery/couriers';
import {assistantPage} from '../home/adverts';
import {requestFor} from '../invoices/states';
import {yuan} from '../money/account';
import {kilometres} from '../places/spots';
import {findShop, HOUR, now, world} from '../world';
import {subsidyOf} from './flow';
import {avoids} from './limits';
import type {Order} from './records';
import {goodsView} from './view';

/** What a detail says of an order beyond its row. */
export const detailOf = (order: Order) => ({
  // What comes on top; the pool names the sum.
  rebate_money: yuan(subsidyOf(order)),
  extract_txt: '平台服务费为订单金额的2%。',
  // An invoice can be asked for later, and be made out to somebody else.
  invoice_title: requestFor(order.order_id)?.invoice_title ?? (order.invoice_open ? (order.invoice_company ?? '') : ''),
  receive_mobile_tips: order.receive_mobile.includes('_')
    ? '收货人电话为隐私号码，订单完成后自动失效，请在配送时联系。'
    : '',
  delivery_info: {de_member_phone: order.deliver_mobile},
});

export const invoiceAdvert = [
  {
    adv_id: '931',
    adv_title: '开通自动开票，客户的发票不再手动开',
    act: '',
    adv_pic_url: assistantPage,
  },
];

/** One trip brings both: due at nearly the same time, a few kilometres apart. */
const NEAR = {hours: 2, kilometres: 5};
/** Open pool orders on the way of one that the shop is about to deliver. */
export function ordersOnTheWay(order: Order) {
  if (order.order_state !== OrderState.taken) return [];
  return world.orders.flatMap(other => {
    const distance = kilometres(order.x_axis, order.y_axis, other.x_axis, other.y_axis);
    const fits =
      other.order_state === OrderState.open &&
      other.order_type === '2' &&
      !other.is_baoyue &&
      other.member_id !== order.to_id &&
      !avoids(other.member_id, order.to_id) &&
      Math.abs(other.delivery_at - order.delivery_at) <= NEAR.hours * HOUR &&
      distance !== '' &&
      Number(distance) <= NEAR.kilometres;
    if (!fits) return [];
    const {order_id, order_sn, delivery_date, order_state, area_info, receive_address, order_amount, expires_at} =
      other;
    return {
      order_id,
      order_sn,
      delivery_date,
      order_state,
      status_text: '等待接单',
      limit_time: Math.max(0, expires_at - now()),
      area_info,
      receive_address,
      distance,
      order_goods: goodsView(other),
      order_amount: yuan(order_amount),
    };
  });
}

/** Everything that has happened to an order, the newest first. */
export function storyOf(order: Order): {text: string; time: number}[] {
  const shop = findShop(order.store_id)?.store_name ?? '花店';
  const refundedAt = order.refunded ? (caseOf(order.order_id)?.steps.at(-1)?.time ?? 0) : 0;
  const steps: [time: number, text: string][] = [
    [order.add_time, '订单已创建'],
    [order.paid_at, '订单已支付并发布'],
    [order.taken_at, `${shop}已接单`],
    [order.sent_at, '鲜花开始配送'],
    [order.delivered_at, '鲜花已送达'],
    [refundedAt, `已退款${yuan(order.refunded)}元`],
    // What was refunded in full before it was paid out has only ended.
    [order.refunded < order.order_amount || order.finished_at < refundedAt ? order.finished_at : 0, '订单已完成'],
    ...world.edits
      .filter(({order_id, status}) => order_id === order.order_id && status === '5')
      .map(({time, record}): [number, string] => [time, `订单信息已修改：${record.map(({name}) => name).join('、')}`]),
  ];
  return [
    ...steps.flatMap(([time, text]) => (time ? {time, text} : [])),
    ...(courierOf(order.order_id)?.log ?? []),
  ].sort((a, b) => b.time - a.time);
}
