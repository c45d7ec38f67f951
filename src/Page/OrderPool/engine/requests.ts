import {type Answer, ask, known} from '../../../api/ask';
import type {WriteTo} from '../../../Component/screen/Writer';
import {memberId} from '../../../globals';
import {OrderState} from '../../../model/order';
import {shows} from '../../../services/proof';
import {isOn, recordIn, recordsIn} from '../../../util';
import type {DetailOrder} from '../detail/order';
import type {QuoteValues} from '../modals/RiseInPriceModal';
import {type AcceptCheckResult, CheckType, orderIds, type PoolOrder} from '../records';
import {isOpenOrder} from '../row/status';
import {defaultPreset, type QuoteValidityPreset} from '../validity';

// What the platform is asked about an order before the shop has it. Some codes are numbers and some are texts: the servers
// tell them apart.

/** Limits the wait for an answer, for the shop sees an animation that it cannot close. */
const IN_TIME = {longest: 30};
const anywhere = {is_open_city_accept: '1'};
const following = {is_check_wx_follow: 1};
/** `grade_nums`, from the screens that send it. */
type Grade = Record<string, string>;

const shown = ({order_id}: {order_id: string}) => ({order_id, store_auth_version: '1'});
const isOurs = ({to_id, order_state}: DetailOrder) =>
  String(to_id) === memberId() && String(order_state) !== OrderState.toAssigned;
/** After a lost answer the order itself tells whether the shop has it. */
const orderIsOurs = (order: {order_id: string}) =>
  shows('ordlist_show', shown(order), fresh => isOurs(recordIn(fresh) as DetailOrder));

/** When, where and what: what the shop agrees to. A subscription's list and its detail tell its goods in different ways. */
const termsOf = ({delivery_date, area_info, receive_address, order_goods, is_baoyue}: DetailOrder) => ({
  delivery_date,
  area_info,
  receive_address,
  ...(!isOn(is_baoyue) && {order_goods}),
});
const inWords = ({order_goods, ...terms}: ReturnType<typeof termsOf>) =>
  JSON.stringify([terms, order_goods?.map(({goods_material}) => goods_material)]).replace(/\s/g, '');
/** The order as its releaser wants it now, when that is not what the shop sees; a list or a detail may be open for long. */
export async function changedSince(order: PoolOrder): Promise<PoolOrder | undefined> {
  const {data} = await ask('ordlist_show', shown(order), IN_TIME);
  if (!data?.order_id || inWords(termsOf(data)) === inWords(termsOf(order))) return undefined;
  return {...order, ...termsOf(data)};
}

/** Takes the shop's place in the queue for an order, or for all deliveries of a subscription. */
export const joinQueue = (order: PoolOrder) =>
  ask('ordlist_accept_queue', {order_id: orderIds(order), ...following, ...anywhere}, IN_TIME);

const UNKNOWN = '网络不稳定，没有收到抢单结果，请到“我的接单”查看';
/** Whether the order fell to the shop; `type` says. When the answer gets lost, the order itself does. */
export async function checkGrab(order: PoolOrder, grade: Grade): Promise<Answer<AcceptCheckResult>> {
  const wanted = {order_id: orderIds(order), is_get_hc_deduction: 2, ...anywhere, ...grade};
  const answer = await ask('ordlist_accept_check', wanted, IN_TIME);
  if (!answer.silent) return answer;
  const {data} = await ask('ordlist_show', shown(order), IN_TIME);
  if (!data) return {...answer, msg: UNKNOWN};
  if (isOpenOrder(data)) return {...answer, msg: '接单失败，请再试一次'};
  return known({type: isOurs(data) ? CheckType.taken : ''});
}

/** Whether somebody else of the same shop has taken the order. */
export const hasColleagueTaken = (order: DetailOrder) => orderIsOurs(order)();

/** How long the shop's quotes can stay valid. */
export async function validityPresets(): Promise<QuoteValidityPreset[]> {
  const presets = recordsIn((await ask('my_price_addprice_timeout_list')).data);
  return presets.length ? presets : [defaultPreset];
}

/** Makes a quote or changes the one that stands. */
export const quote = (order: DetailOrder, {price, hours, min}: QuoteValues): WriteTo<'order_add_price'> => ({
  path: 'order_add_price',
  params: {
    order_id: order.order_id,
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

/** Takes the quotes back on the orders that are chosen by then: on all of them, or on none. */
export const withdrawal = (chosen: () => PoolOrder[]): WriteTo<'my_price_delete'> => ({
  path: 'my_price_delete',
  params: () => ({
    bid_id: chosen()
      .map(({bid}) => bid)
      .join(','),
  }),
  cover: true,
  says: () => '取消报价成功',
  fails: '取消报价失败',
});

/** Takes an order that was assigned to the shop. */
export const acceptance = (order: PoolOrder, grade: Grade): WriteTo<'seller_accept_new'> => ({
  path: 'seller_accept_new',
  params: {order_id: order.order_id, ...following, ...grade},
  says: () => '接单成功',
  fails: '接单失败，请稍后再试',
  made: orderIsOurs(order),
});

/** Turns it down; a price above 0 is the shop's offer to the dealer. */
export const refusal = (
  order: PoolOrder,
  reason: string,
  price: string,
  is_refuse_zd: string,
): WriteTo<'seller_refuse_new'> => ({
  path: 'seller_refuse_new',
  params: {
    order_id: order.order_id,
    other_state_info: reason,
    is_refuse_zd,
    ...following,
    ...(Number(price) > 0 && {refuse_price: price}),
  },
});
