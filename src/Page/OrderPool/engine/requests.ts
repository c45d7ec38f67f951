import {ask} from '../../../api/ask';
import type {WriteTo} from '../../../Component/screen/Writer';
import type {QuoteValues} from '../modals/RiseInPriceModal';
import {orderIds, type PoolOrder} from '../records';

// What the platform is asked about an order before the shop has it. Some codes are numbers and some are texts: the servers
// tell them apart.

/** The shop waits behind an animation that it cannot close. */
const IN_TIME = {longest: 30};
const anywhere = {is_open_city_accept: '1'};
const following = {is_check_wx_follow: 1};
/** `grade_nums`, from the screens that send it. */
type Grade = Record<string, string>;

/** Takes the shop's place in the queue for an order, or for all deliveries of a subscription. */
export const joinQueue = (order: PoolOrder) =>
  ask('ordlist_accept_queue', {order_id: orderIds(order), ...following, ...anywhere}, IN_TIME);

/** Whether the order fell to the shop; `type` says. */
export const checkGrab = (order: PoolOrder, grade: Grade) =>
  ask(
    'ordlist_accept_check',
    {
      order_id: orderIds(order),
      is_get_hc_deduction: 2,
      ...anywhere,
      ...grade,
    },
    IN_TIME,
  );

/** Makes a quote or changes the one that stands. */
export const quote = ({order_id}: PoolOrder, {price, hours, min}: QuoteValues): WriteTo<'order_add_price'> => ({
  path: 'order_add_price',
  params: {
    order_id,
    price,
    expire_hour: hours,
    expire_minute: min,
    is_check_wx_follow: '1',
    ...anywhere,
  },
  cover: true,
  says: () => '报价成功',
  fails: '报价失败',
});

/** Takes the quotes back that are chosen by then. */
export const withdrawal = (bids: () => (string | undefined)[]): WriteTo<'my_price_delete'> => ({
  path: 'my_price_delete',
  params: () => ({bid_id: bids().join(',')}),
  cover: true,
  says: () => '取消报价成功',
  fails: '取消报价失败',
});

/** Takes an order that was assigned to the shop. */
export const acceptance = ({order_id}: PoolOrder, grade: Grade): WriteTo<'seller_accept_new'> => ({
  path: 'seller_accept_new',
  params: {order_id, ...following, ...grade},
  says: () => '接单成功',
  fails: '接单失败，请稍后再试',
});

/** Turns it down; a price above 0 is the shop's offer to the dealer. */
export const refusal = (
  {order_id}: PoolOrder,
  reason: string,
  price: string,
  is_refuse_zd: string,
): WriteTo<'seller_refuse_new'> => ({
  path: 'seller_refuse_new',
  params: {
    order_id,
    other_state_info: reason,
    is_refuse_zd,
    ...following,
    ...(Number(price) > 0 && {refuse_price: price}),
  },
});
