/*
 * Offers the ways to pay and carries out payments for orders, raises and chosen offers. From the
 * balance, a handler checks the password and changes the order at once. From outside, it opens a
 * pay order that carries the id of what is paid for, and the order stays as it is until orderPaid
 * runs for that kind. By then things may have moved on, so orderPaid checks them again and sends
 * the money back where they no longer fit.
 */
import {balanceLimit, spendingLimit} from '../../../src/model/limits';
import {OrderState} from '../../../src/model/order';
import {type Call, done, doneBut, type HandlersOf, need} from '../answers';
import type {Cents} from '../members/records';
import {orderOf} from '../orders/access';
import {changeAmount, findOrder, publish, take, tellTaker} from '../orders/flow';
import {mayTake, refusesAssigned} from '../orders/limits';
import type {Order} from '../orders/records';
import {pictureUrl} from '../pictures';
import {findMember, world} from '../world';
import {
  cents,
  lockedPassword,
  openPayment,
  payFromBalance,
  paymentData,
  returnPayment,
  tryPassword,
  wrongPassword,
  yuan,
} from './account';
import type {PayOrder} from './records';

/** Outside ways to pay, the recommended one first. */
const methods = [
  {
    payment_code: 'ws_alipay',
    pay_type: 8,
    payment_name: '支付宝',
    payment_name_desc: '单笔限额高',
    icon: 'logos/alipay',
    explain: [
      {title: '支付宝支付', content: ['会打开支付宝付款，付款后请返回Zinquo', '单笔和单日限额以您的银行卡为准']},
    ],
    max_pdr_amount: '0',
    max_pdr_text: '',
  },
  {
    payment_code: 'all_wxpay',
    pay_type: 7,
    payment_name: '微信支付',
    payment_name_desc: '',
    icon: 'logos/wechat-pay',
    explain: [],
    max_pdr_amount: '3000',
    max_pdr_text: '微信支付单笔最多充值3000元，请使用其他方式',
  },
];
/** Refuses an order that waits for no payment, or that is for a shop which has left the cooperation meanwhile. */
function mayGo({order_state, member_id, to_id}: Order): void {
  need(order_state === OrderState.toPay, '该订单无需支付');
  // A to_id of '0' names no shop, so there is no cooperation to look at.
  need(to_id === '0' || !refusesAssigned(member_id, to_id), '该花店已停止合作，请点“再来一单”选择其他花店');
}
/** Dearer things can be paid month by month; the first plan costs nothing more. */
const INSTALMENTS_FROM = 20_000;
/**
 * The amounts are for one month. For 20000 cents over 12 months, 1667 and an interest of 81 make
 * 17.48 yuan; over 3 months it is 66.67 without interest.
 */
const plans = (amount: Cents) =>
  [3, 6, 12].map(months => {
    // Interest of 0.75% a month on a debt that shrinks evenly, shared out over the months: 20000 *
    // 0.0075 * 13 / 2 / 12 = 81.25, rounded to 81.
    const interest = months === 3 ? 0 : Math.round((amount * 0.0075 * (months + 1)) / 2 / months);
    return {
      fqnum: String(months),
      fq_num: String(months),
      total_money: yuan(Math.ceil(amount / months) + interest),
      interest_money: yuan(interest),
      is_free: interest ? '0' : '1',
    };
  });

/** The chosen offer, still good, on an open order of whoever asks. */
function chosen(call: Call) {
  const bid = world.bids.find(({bid}) => bid === call.text('priceid'));
  need(bid?.state === 'running', '该报价已变化或失效，请重新选择花店');
  need(mayTake(findMember(bid.member_id)!), '该花店已暂停接单，请选择其他花店');
  // The order comes from the offer and not from the request, so an offer cannot be paired with
  // another order.
  const order = orderOf(call, 'member_id', [], bid.order_id);
  need(order.order_state === OrderState.open, '订单已被接收');
  return {bid, order};
}
const settleBid = (order: Order, bid: {member_id: string; price: number}, fromBalance: boolean) => {
  // The price is set before the shop takes the order, so that it is taken at the price offered.
  changeAmount(order, bid.price, fromBalance);
  take(order, findMember(bid.member_id)!);
  tellTaker(order, '您的报价已被选中，请按时制作配送');
};

/** Payments for orders, and the pay password. */
export const payHandlers: HandlersOf = {
  pay_payment(call) {
    const {me} = call;
    const outside = methods.map(({icon, ...method}, at) => ({
      ...method,
      payment_name_title: method.payment_name,
      payment_icon: pictureUrl(icon),
      is_selected: at ? 0 : 1,
      highest_amount: '0',
    }));
    const balance = {
      payment_code: 'predeposit',
      pay_type: 1,
      payment_name: '余额支付',
      payment_icon: pictureUrl('logos/balance'),
      is_selected: 0,
      explain: [],
      // Some employees pay from the balance without knowing it.
      ...(call.may(balanceLimit) && {
        highest_amount: yuan(me.balance),
        extend_param: {pre_title: '可用', available_predeposit: yuan(me.balance), unit: '元'},
      }),
      max_pdr_amount: '0',
      max_pdr_text: '',
    };
    // The price serves two ends: it decides whether instalments are offered and is what their
    // plans are worked out from.
    const price = cents(call.text('fq_money'));
    const monthly = {
      ...outside[0]!,
      payment_code: 'all_alipay',
      pay_type: 6,
      payment_name: '花呗分期',
      payment_name_title: '花呗分期',
      payment_name_desc: '',
      is_selected: 0,
      is_alipay_fq: 1,
      fq_data: plans(price),
    };
    // From 200 yuan on, instalments stand second, right after the recommended way.
    const ways = price >= INSTALMENTS_FROM ? [outside[0], monthly, ...outside.slice(1)] : outside;
    // One paid recharge is enough for the member to count as no longer new.
    const recharged = world.recharges.some(({member_id, state}) => member_id === me.member_id && state === 'paid');
    return done({
      payment_list: call.text('quick_pay') === '1' && call.may(spendingLimit) ? [...ways, balance] : ways,
      is_new_user: recharged ? 0 : 1,
    });
  },
  /** `id` of a pay order; '1' once it has paid for something. */
  pay_check_pay(call) {
    const pay = world.pay_orders.find(({pdr_id}) => pdr_id === (call.text('id') || call.text('pdr_id')));
    // An unknown id and somebody else's get the same answer.
    need(pay && pay.member_id === call.me.member_id, '支付单不存在');
    return done({is_pay: pay.state === 'paid' ? '1' : '0'});
  },
  user_validation_password(call) {
    const {me} = call;
    // The password may come under one of four names; the first that is not empty counts.
    const sent = ['password', 'pay_password', 'transaction', 'pay_pass'].map(call.text).find(Boolean) ?? '';
    const outcome = tryPassword(me, sent);
    if (outcome === 'none') return doneBut(504, '请先设置支付密码');
    if (outcome === 'locked') return doneBut(1113, lockedPassword, {number: 5});
    // The tries are read after tryPassword has run, so they include this one.
    return outcome === 'right' ? done(undefined, '验证成功') : doneBut(1112, wrongPassword(me), {number: me.pay_tries});
  },

  /** Says no with a status of its own, not as a failure. */
  buyer_payment(call) {
    const {me} = call;
    const order = orderOf(call, 'member_id');
    // Comes before the password, so an order that cannot be paid uses up no try.
    mayGo(order);
    const outcome = tryPassword(me, call.text('password'));
    if (outcome === 'none') return doneBut(504, '请先设置支付密码', {return_status: '1'});
    if (outcome === 'locked') return doneBut(1113, lockedPassword, {return_status: '1'});
    if (outcome === 'wrong') return doneBut(1112, wrongPassword(me), {return_status: '1'});
    if (me.balance < order.order_amount) return doneBut(1111, '余额不足，请先充值', {return_status: '1'});
    // True stands for the balance; orderPaid passes false for money from outside.
    publish(order, true);
    return done({return_status: '0'}, '支付成功');
  },
  buyer_payment_order(call) {
    const order = orderOf(call, 'member_id');
    mayGo(order);
    const {order_id, order_amount} = order;
    // The order_id goes along because orderPaid has nothing else to find the order by.
    return done(paymentData(openPayment(call.me, 'order', order_amount, call.text('pay_type'), {order_id})));
  },
  /** With `pay_way` the raise is paid outside, else from the balance. */
  buyer_add_price(call) {
    const order = orderOf(call, 'member_id');
    const amount = cents(call.text('add_amount'));
    // A negative raise would lower what the order pays.
    need(amount > 0, '请输入正确的金额');
    need(
      [OrderState.open, OrderState.toCooperating, OrderState.toAssigned].includes(order.order_state),
      '订单已被接收，无法加价',
    );
    // Leaves before the password is asked for; the amount of the order grows in orderPaid.
    if (call.text('pay_way'))
      return done(paymentData(openPayment(call.me, 'raise', amount, call.text('pay_way'), {order_id: order.order_id})));
    payFromBalance(call.me, call.text('password'), amount);
    changeAmount(order, order.order_amount + amount, true);
    return done(undefined, '加价成功');
  },
  buyer_select_store_price(call) {
    const {bid, order} = chosen(call);
    // Just the difference is needed: 30 for an offer of 230 on an order of 200, and 0 for one of
    // 180, though the password is still asked for.
    payFromBalance(call.me, call.text('password'), Math.max(0, bid.price - order.order_amount));
    settleBid(order, bid, true);
    return done(undefined, '选择成功');
  },
  buyer_select_store_price_three_pay(call) {
    const {bid, order} = chosen(call);
    const more = bid.price - order.order_amount;
    // An offer at or below the order's amount leaves nothing to pay outside, so it has to go
    // through the balance handler.
    need(more > 0, '无需补差价，请使用余额支付');
    return done(paymentData(openPayment(call.me, 'bid', more, call.text('pay_type'), {bid: bid.bid})));
  },
};

/**
 * Gives the money back when the order or offer no longer fits the payment.
 */
const keep = (pay: PayOrder) => returnPayment(pay, '订单状态已变化');
export const orderPaid: Record<string, (pay: PayOrder) => void> = {
  order(pay) {
    const order = findOrder(pay.about.order_id);
    // The amount is compared as well, since it may have changed after the payment was opened.
    if (order?.order_state === OrderState.toPay && order.order_amount === pay.amount) publish(order, false);
    else keep(pay);
  },
  raise(pay) {
    // The raise is added to the amount as it is now, so two open raises of 10 and 20 both count,
    // in whichever order they arrive.
    const order = findOrder(pay.about.order_id);
    if (order && [OrderState.open, OrderState.toCooperating, OrderState.toAssigned].includes(order.order_state))
      changeAmount(order, order.order_amount + pay.amount, false);
    else keep(pay);
  },
  bid(pay) {
    const bid = world.bids.find(({bid}) => bid === pay.about.bid);
    const order = bid && findOrder(bid.order_id);
    // Repeats the checks of chosen and compares the difference again. If 30 was paid for an offer
    // of 230 on an order of 200, and a raise has since made it 210, the difference is 20 and the
    // payment goes back.
    if (
      bid?.state === 'running' &&
      mayTake(findMember(bid.member_id)!) &&
      order?.order_state === OrderState.open &&
      bid.price - order.order_amount === pay.amount
    )
      settleBid(order, bid, false);
    else keep(pay);
  },
};
