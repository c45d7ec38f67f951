/*
 * Handles shops' price offers, the saved durations for them, and the answers to orders assigned to
 * one shop. An offer is checked first and then stored by one helper, which is also used when a
 * shop refuses an assigned order but names a price. Checks come before changes, so a refused
 * request leaves orders and offers as they were. Prices are compared in cents.
 */
import {OrderState, OrderStates} from '../../../src/model/order';
import {done, type HandlersOf, need, Refusal, refuse} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {notify} from '../notices/notify';
import {relate} from '../shops/requests';
import {flag, newId, now, world} from '../world';
import {findOrder, reopen, take} from './flow';
import {bidsLeft, missing, refusal, room} from './limits';
import {takenResult} from './pool';
import type {Order} from './records';

/**
 * The keys are the codes returned by `missing`; a falsy code means that nothing is lacking.
 */
const missingTexts = {1: '请先缴纳保证金', 3: '请先完成店铺认证'};
/**
 * The list is new but holds the stored records, so setting a field on an entry changes the world.
 */
const presets = (member: Member) => world.bid_presets.filter(({member_id}) => member_id === member.member_id);

/**
 * Stores an offer without checking it; callers must have validated price and order. A running
 * offer is overwritten in place, so a shop has no second one on the same order.
 */
function bidFor(member: Member, order: Order, price: number, expire_hour: string, expire_minute: string): void {
  const old = world.bids.find(
    ({order_id, member_id, state}) =>
      order_id === order.order_id && member_id === member.member_id && state === 'running',
  );
  // Blank or unreadable parts count as 0. One hour and 30 minutes give 5400 seconds, and a total
  // of 0 falls back to twelve hours below.
  const seconds = (Number(expire_hour) || 0) * 3600 + (Number(expire_minute) || 0) * 60;
  // A changed offer gets a new id, so that a releaser who still sees the old price cannot accept the new one by mistake.
  const offer = {
    bid: newId(),
    price,
    expire_hour,
    expire_minute,
    time: now(),
    expires_at: now() + (seconds || 12 * 3600),
  };
  if (old) Object.assign(old, offer);
  else world.bids.push({...offer, order_id: order.order_id, member_id: member.member_id, state: 'running'});
}

/** The order that was assigned to whoever asks and waits for an answer. */
function assigned(me: Member, orderId: string): Order {
  // An unknown order, another shop's order and one already answered get the same message.
  const order = findOrder(orderId);
  need(
    order && order.to_id === me.member_id && OrderStates.assigned.includes(order.order_state),
    '该订单已不在待接收状态',
  );
  return order;
}

/** Offers of shops, and their answers to assigned orders. */
export const bidHandlers: HandlersOf = {
  my_price_get_add_price_num: ({me}) => done({can_add_price_num: String(bidsLeft(me)), deduction_proportion: '2'}),
  /** Makes or changes the shop's offer for an order. */
  order_add_price(call) {
    const {me} = call;
    const order = findOrder(call.text('order_id'));
    need(order, '订单不存在');
    // A `to_id` of '0' means that no shop has the order, so a closed order without a taker has
    // lapsed rather than been taken.
    need(order.order_state === OrderState.open, order.to_id === '0' ? '订单已失效' : '订单已被抢走');
    const gap = missing(me);
    const reason = refusal(me, [order]) || (gap && missingTexts[gap]);
    need(!reason, reason);
    const price = cents(call.text('price'));
    // The offer must exceed the order's amount; an equal price is refused.
    need(price > order.order_amount, '报价金额必须大于经销商出价价格');
    // Changing a running offer is allowed even when the day's offers are used up.
    const changes = world.bids.some(
      b => b.order_id === order.order_id && b.member_id === me.member_id && b.state === 'running',
    );
    need(changes || bidsLeft(me), '今日报价次数已用完，开通会员可提升报价次数');
    // Hours and minutes are accepted under either of two field names.
    bidFor(
      me,
      order,
      price,
      call.text('expire_hour') || call.text('hours'),
      call.text('expire_minute') || call.text('min'),
    );
    notify(order.member_id, '有花店请求涨价', `有花店对您的订单报价${call.text('price')}元`, {
      order_id: order.order_id,
      order_sn: order.order_sn,
      new_type: '2',
    });
    return done(undefined, '报价成功');
  },
  my_price_delete(call) {
    // Ids of other shops' offers or of ended ones are skipped. The request fails if none of the
    // given ids is left.
    const ids = call.ids('bid_id');
    const bids = world.bids.filter(
      ({bid, member_id, state}) => ids.includes(bid) && member_id === call.me.member_id && state === 'running',
    );
    need(bids.length, '报价已失效');
    for (const bid of bids) bid.state = 'withdrawn';
    return done(undefined, '取消报价成功');
  },

  my_price_addprice_timeout_list: ({me}) =>
    done(
      presets(me).map(({id, expire_hour, expire_minute, is_default}) => ({
        id,
        expire_hour,
        expire_minute,
        is_default: flag(is_default),
      })),
    ),
  my_price_save_addprice_timeout(call) {
    const {me} = call;
    const old = presets(me).find(({id}) => id === call.text('id'));
    const [expire_hour, expire_minute] = [call.text('expire_hour'), call.text('expire_minute')];
    // Blank fields add up to 0 and text that is no number gives NaN, so both are refused.
    need(Number(expire_hour) * 60 + Number(expire_minute) > 0, '请输入有效的报价时效');
    need(old || presets(me).length < 10, '最多可设置10个报价时效');
    // The first preset becomes the default even if this was not asked for.
    const is_default = call.text('is_default') === '1' || !presets(me).length;
    if (is_default) for (const preset of presets(me)) preset.is_default = false;
    // The default cannot be switched off by saving it without the mark: it keeps its flag until
    // another preset takes over.
    if (old) Object.assign(old, {expire_hour, expire_minute, is_default: is_default || old.is_default});
    else world.bid_presets.push({id: newId(), member_id: me.member_id, expire_hour, expire_minute, is_default});
    return done();
  },
  my_price_del_addprice_timeout(call) {
    const own = presets(call.me);
    need(own.length > 1, '至少保留一个报价时效');
    const gone = own.find(({id}) => id === call.text('id'));
    need(gone, '该报价时效不存在');
    world.bid_presets = world.bid_presets.filter(preset => preset !== gone);
    // The list is read again after the removal. At least one preset is left, so the first can
    // inherit the default.
    if (gone.is_default) presets(call.me)[0].is_default = true;
    return done(undefined, '删除成功');
  },

  seller_accept_new(call) {
    const {me} = call;
    const order = assigned(me, call.text('order_id'));
    const gap = missing(me);
    const reason = refusal(me, [order]) || (gap && missingTexts[gap]);
    // With the figures beside the text the app can say what the shop holds and what is missing.
    const {held, limit} = room(me);
    // What the new order would put above the shop's limit, in cents; zero or less means that it
    // fits.
    const more = held + order.order_amount - limit;
    // The figures are sent when the shop has some deposit and the order exceeds its room. The
    // extra deposit is a tenth of the excess, rounded up to whole yuan: 12345 cents over asks for
    // 13 yuan. `now_bzj` is in units of ten thousand yuan, so 2000000 cents become 2.00.
    if (reason && me.deposit && more > 0)
      throw new Refusal(
        refuse(reason, 0, {now_bzj: (held / 1e6).toFixed(2), need_bzj: yuan(Math.ceil(more / 1000) * 100)}),
      );
    need(!reason, reason);
    take(order, me);
    return done(takenResult(order), '接单成功');
  },
  /** A price named with the refusal stands as an offer on the order, which is open to all again. */
  seller_refuse_new(call) {
    const {me} = call;
    const order = assigned(me, call.text('order_id'));
    const price = cents(call.text('refuse_price'));
    // Checked before the order is reopened, so a price that is too low leaves it assigned. A price
    // of 0 means a refusal without an offer.
    need(!price || price > order.order_amount, '报价金额必须大于经销商出价价格');
    reopen(order);
    Object.assign(order, {order_type: '2', refused_by: me.member_id});
    if (price) bidFor(me, order, price, '12', '0');
    // No more orders for this shop alone, until it takes the releaser off its list again.
    if (call.text('is_refuse_zd') === '1') {
      relate(me, order.member_id, 'blocks', '不再接收指定单');
      relate(me, order.member_id, 'is_limit_seller_appoint');
    }
    // The shop's own words take precedence; this text is used when it gave none.
    const news = price ? `花店报价${yuan(price)}元，您可以选择该报价或其他花店` : '您可以选择其他花店';
    notify(order.member_id, '花店拒绝了您的指定单', call.text('other_state_info') || news, {
      order_id: order.order_id,
      order_sn: order.order_sn,
      new_type: '2',
    });
    return done({is_recruit_tip: '0'});
  },
};
