/*
 * Sells what the academy offers, from the order to the delivery. A goods type and an id lead
 * through the goods table to a Goods, which knows the price for the member, what stands in the way
 * and how to deliver. hy_order_unified stores an unpaid order with the price of that moment;
 * hy_payment_buy checks it again and either takes the balance and completes it, or opens a payment
 * in an app, which academyOrderPaid later completes or pays back. Goods are worked out afresh at
 * each step, since world may have changed in between. An order counts as paid once paid_at is
 * above 0.
 */
import {GoodsType} from '../../../src/model/academy';
import {balanceLimit, NO_LIMIT, spendingLimit} from '../../../src/model/limits';
import type {checkoutApi} from '../../../src/Page/Academy/checkout/api';
import {entryOf} from '../../../src/util';
import {type Call, done, type HandlersOf, need, Refusal} from '../answers';
import type {Cents, Member} from '../members/records';
import {moveMoney, openPayment, payFromBalance, returnPayment, yuan} from '../money/account';
import {MoneyKind, type PayOrder} from '../money/records';
import {pictureUrl} from '../pictures';
import {DAY, dateText, findMember, newId, now, world} from '../world';
import {isBought, missingIn, priceFor, runs} from './access';
import {academyPage, findCollection, findLesson, isPublic, newest} from './courses';
import {findEnrolment, noPaidPlace, takePlace} from './enrolments';
import type {AcademyOrder, LessonBundle} from './learnerRecords';
import {tellAcademy} from './notices';
import type {Lesson, LessonCollection} from './records';
import {sell} from './sales';
import {vipOf} from './vips';

const {VIDEO_LESSON, COLLECTION_LESSON, TOPIC_LESSON, ACTIVE_LESSON, VIP_FEE, HY_RECRUIT} = GoodsType;

/**
 * In cents like all prices here, so 28.00 yuan; the price of a month without a reduction.
 */
const MONTH = 2800;
const MONTH_DAYS = 30;
interface Plan {
  days: number;
  price: Cents;
  /**
   * Sent as the original price for comparison and never charged.
   */
  before: Cents;
  renews?: boolean;
}
/** Ways to buy the VIP card. Who never had it gets the first month for less. */
const plansFor = (member?: Member): Record<string, Plan> => ({
  first_month: {days: MONTH_DAYS, price: isNew(member) ? 990 : MONTH, before: MONTH, renews: isNew(member)},
  continuous_month_card: {days: MONTH_DAYS, price: 2500, before: MONTH, renews: true},
  season_card: {days: 90, price: 7800, before: 3 * MONTH},
  year_card: {days: 365, price: 19800, before: 12 * MONTH},
});
/**
 * A visitor who isn't logged in counts as new, so the price list shows the reduced first month.
 */
const isNew = (member?: Member) => !member || !vipOf(member.member_id).is_vip;

/**
 * What the different kinds of goods have in common, so that ordering and paying need not tell them
 * apart. It holds for one member at one moment and should not be kept.
 */
interface Goods {
  title: string;
  img: string;
  price: Cents;
  /** Why it is not to be had; '' when it is. */
  lacks: string;
  /**
   * Hands over the goods. The amount is the one stored in the order, which may differ from today's
   * price.
   */
  deliver(amount: Cents): void;
}
const course = (member: Member, found: Lesson | LessonCollection | undefined): Goods => {
  // Goods that can't be found are refused by an exception, not through lacks; lacksOf turns that
  // into a reason again.
  need(found, '商品不存在或已下架');
  const isCollection = 'collection_id' in found;
  const [kind, id] = isCollection
    ? (['collection', found.collection_id] as const)
    : (['lession', found.lession_id] as const);
  return {
    title: found.title,
    img: found.img,
    price: priceFor(member, found),
    lacks:
      (!isPublic(found) && '商品不存在或已下架') ||
      (runs(member, found) && '不能购买自己的课程') ||
      (isBought(member, found) && '您已购买，无需重复购买') ||
      // VIP lessons have no price of their own, nor have collections that are sold lesson by lesson.
      (!found.price && '该课程不单独售卖') ||
      '',
    deliver: amount => void sell(member.member_id, kind, id, amount),
  };
};
/**
 * True when no lesson is left to pay for: free ones, the member's own and those already bought
 * don't count as missing.
 */
export const hasPaid = (member: Member | undefined, bundle: LessonBundle) => !missingIn(member, bundle).length;
const bundle = (member: Member, id: string): Goods => {
  const found = world.lesson_bundles.find(each => each.id === id);
  need(found, '活动不存在');
  return {
    ...found,
    price: priceFor(member, found),
    lacks: hasPaid(member, found) ? '您已购买，无需重复购买' : found.until && found.until < now() ? '活动已结束' : '',
    // Each lesson gets its part of the price.
    deliver: amount => {
      // Taken before the first sale, as each sale makes a lesson no longer missing. The list has
      // at least one lesson here, since lacks stops an order with none.
      const lessons = missingIn(member, found);
      // Rounded down, with the rest going to the first lesson so that the parts add up: 1000 for
      // three lessons gives 334, 333 and 333.
      const part = Math.floor(amount / lessons.length);
      lessons.forEach(({lession_id}, at) => {
        sell(member.member_id, 'lession', lession_id, at ? part : amount - part * (lessons.length - 1));
      });
    },
  };
};
const vip = (member: Member, id: string): Goods => {
  const plan = plansFor(member)[id];
  need(plan, '请选择会员套餐');
  return {
    title: 'VIP会员',
    img: 'hy_static/vip_thumb',
    price: plan.price,
    lacks: '',
    deliver: () => {
      const {member_id} = member;
      // Days that are left are not lost: with 10 days to go, a season card of 90 ends in 100 days.
      const from = Math.max(now(), vipOf(member_id).end_time);
      // A member holds one card at a time. The new one replaces the old together with its renewal,
      // so a season card bought during a monthly plan ends the automatic payments.
      world.academy_vips = world.academy_vips.filter(each => each.member_id !== member_id);
      world.academy_vips.push({member_id, plan: id, until: from + plan.days * DAY, auto: !!plan.renews});
    },
  };
};
const recruit = (member: Member, id: string): Goods => {
  const found = findEnrolment(id);
  need(found, '招生不存在');
  return {
    title: found.title,
    img: found.img,
    price: found.price,
    lacks: noPaidPlace(found, member.member_id),
    // Records both the place in the enrolment and the sale.
    deliver: amount => {
      takePlace(found, member.member_id);
      sell(member.member_id, 'recruit', id, amount);
    },
  };
};
/**
 * Topics and activities share one way of selling; bundle looks only for the id. A new goods type
 * needs an entry here to be sold at all.
 */
const goods: Record<string, (member: Member, id: string) => Goods> = {
  [VIDEO_LESSON]: (member, id) => course(member, findLesson(id)),
  [COLLECTION_LESSON]: (member, id) => course(member, findCollection(id)),
  [TOPIC_LESSON]: bundle,
  [ACTIVE_LESSON]: bundle,
  [VIP_FEE]: vip,
  [HY_RECRUIT]: recruit,
};
const goodsOf = (member: Member, {goods_type, id}: Pick<AcademyOrder, 'goods_type' | 'id'>) => {
  const find = entryOf(goods, goods_type);
  need(find, '商品类型不存在');
  return find(member, id);
};

/**
 * Title, picture and amount are copied into the order, so it keeps them when the goods change
 * later.
 */
function placeOrder({member_id}: Member, goods: Pick<AcademyOrder, 'goods_type' | 'id' | 'title' | 'img' | 'amount'>) {
  const order: AcademyOrder = {order_id: newId(), member_id, ...goods, time: now(), paid_at: 0};
  world.academy_orders.push(order);
  return order;
}
/** VIP cards that renew themselves take the money for the next month on their last day. */
export function renewVips(): void {
  for (const card of world.academy_vips) {
    const member = findMember(card.member_id);
    // Repeats until the card reaches further than a day from now, to catch up on missed months: a
    // card that ended 40 days ago is paid twice and then has 20 days left. A balance that covers
    // just one month pays that one and stops at the next.
    while (member && card.auto && card.until - DAY <= now()) {
      const {title, img, price: amount} = vip(member, card.plan);
      const end = dateText(card.until, 10);
      if (member.balance < amount) {
        // Also ends the loop, whose condition is tested again after continue; without it the same
        // card would come round for ever.
        card.auto = false;
        tellAcademy(card.member_id, {
          title: '连续包月已停止',
          text: `余额不足${yuan(amount)}元，连续包月已停止，VIP会员${end}到期`,
          screen: 'ZurIvVipOpenPage',
        });
        continue;
      }
      // Placed and marked as paid here instead of through complete: delivering would put a new
      // card into world, while this loop goes on with the old one, whose end would not move.
      const order = placeOrder(member, {goods_type: String(VIP_FEE), id: card.plan, title, img, amount});
      order.paid_at = now();
      moveMoney(member, MoneyKind.expense, -amount, 'Zinquo学院', `${title}自动续费`);
      // Comes before the notice, which names the new end. The fixed month fits as long as the
      // plans that renew last 30 days.
      card.until += MONTH_DAYS * DAY;
      const text = `VIP会员续费${yuan(amount)}元，已从余额扣除，有效期至${dateText(card.until, 10)}`;
      tellAcademy(card.member_id, {title: 'VIP会员已续费', text, screen: 'ZurIvVipOpenPage'});
    }
  }
}

function ownOrder({me, text}: Call): AcademyOrder {
  const order = world.academy_orders.find(({order_id}) => order_id === text('order_id'));
  // An order of somebody else gets the same answer as one that doesn't exist.
  need(order?.member_id === me.member_id, '订单不存在');
  return order;
}
/** An order that can be paid now. */
function openOrder(call: Call): AcademyOrder {
  const order = ownOrder(call);
  need(!order.paid_at, '订单已支付');
  // Checked again although the order was accepted once: the goods may have been bought, ended or
  // withdrawn since.
  const lacks = refusalOf(call.me, order);
  need(!lacks, lacks);
  return order;
}
/**
 * Why an order can't be paid any more: its goods are gone, or the reduced first VIP month was bought with another
 * order.
 */
function refusalOf(member: Member, order: AcademyOrder): string {
  const {lacks, price} = goodsOf(member, order);
  // A first month ordered at 990 is refused once the member is no longer new, as the price is then
  // 2800. Other goods can still be paid at the amount of their order when their price has risen.
  return lacks || (order.goods_type === String(VIP_FEE) && order.amount < price ? '首月优惠仅限首次开通' : '');
}
/** Why the goods of an order can no longer be bought, also when they were deleted; '' when they can. */
function lacksOf(member: Member, order: AcademyOrder): string {
  try {
    // An order that is already paid comes first, so a second payment for it is returned and not
    // delivered twice.
    return order.paid_at ? '订单已支付' : refusalOf(member, order);
  } catch (error) {
    // Only refusals become a reason; any other error is passed on, so that it isn't mistaken for
    // sold-out goods.
    if (error instanceof Refusal) return error.answer.msg;
    throw error;
  }
}
function complete(order: AcademyOrder, member: Member) {
  // Delivery comes first, so an order whose delivery throws isn't marked as paid.
  goodsOf(member, order).deliver(order.amount);
  order.paid_at = now();
}
/** An order was paid in another app. What was sold or bought meanwhile is paid back. */
export const academyOrderPaid = (pay: PayOrder): void => {
  const member = findMember(pay.member_id)!;
  const order = world.academy_orders.find(({order_id}) => order_id === pay.about.order_id)!;
  const lacks = lacksOf(member, order);
  if (lacks) {
    // Kept with the order, so that hy_order_getOrderPayStatus can tell the buyer why the money
    // came back.
    order.returned = lacks;
    returnPayment(pay, `${order.title}：${lacks}`);
  } else complete(order, member);
};

/** Payments that a payment app is to be given, by the number of their order. */
const payOrderOf = (call: Call) => {
  const pay = world.pay_orders.find(({pdr_id}) => pdr_id === call.text('order_no'));
  need(pay && pay.member_id === call.me.member_id, '支付单不存在');
  return pay.payinfo;
};

/** Orders of the academy, what they cost and how they are paid. */
export const checkoutHandlers: HandlersOf<typeof checkoutApi> = {
  hy_order_unified({me, text}) {
    const goods_type = text('goods_type') || String(VIDEO_LESSON);
    // The first id that is filled in counts, and it must suit the goods type; without a type it is
    // taken for a lesson's.
    const id = text('vip_type') || text('recruit_id') || text('lession_id');
    const {title, img, price, lacks} = goodsOf(me, {goods_type, id});
    // The reason serves as both test and message: '' lets the order through.
    need(!lacks, lacks);
    const {order_id} = placeOrder(me, {goods_type, id, title, img, amount: price});
    return done({order_id, payment_name: yuan(price)});
  },
  hy_buy_getLessionBuyInfo({text}) {
    const lesson = findLesson(text('lession_id'));
    need(lesson, '课程不存在');
    const {price, img, title} = lesson;
    return done({lession: {lession_price: yuan(price), lession_img: pictureUrl(img), lession_name: title}});
  },
  hy_lession_get_collection_info({text}) {
    const collection = findCollection(text('collection_id'));
    need(collection, '合集不存在');
    return done({img: pictureUrl(collection.img), title: collection.title});
  },
  hy_user_available_predeposit: ({me, may}) =>
    done({
      available_predeposit: may(balanceLimit) ? yuan(me.balance) : undefined,
      is_pay_password: Number(!!me.pay_password),
    }),

  hy_payment_buy(call) {
    const {me, text} = call;
    const order = openOrder(call);
    // Forgets that an earlier payment for this order was returned.
    order.returned = '';
    // Nothing is delivered on this way yet; the order stays open until academyOrderPaid hears of
    // the payment.
    if (text('app_pay') === '1') {
      const isAlipay = text('payment_type') === '6';
      const pay = openPayment(me, 'academy', order.amount, isAlipay ? 'ws_alipay' : 'wxpay', {
        order_id: order.order_id,
      });
      // One app is opened by a link, the other by the host.
      return done({...(isAlipay && {url: pay.payinfo}), amount: yuan(order.amount), order_no: pay.pdr_id});
    }
    // Concerns only the balance, so a member without this right can still pay through an app.
    need(call.may(spendingLimit), NO_LIMIT);
    payFromBalance(me, text('paypassword'), order.amount);
    moveMoney(me, MoneyKind.expense, -order.amount, 'Zinquo学院', order.title);
    complete(order, me);
    return done(undefined, '支付成功');
  },
  // Both apps get the same payinfo, one as it is and the other as prepay_id.
  hy_pay_appalipay: call => done(payOrderOf(call)),
  hy_pay_appwxpay: call => done({prepay_id: payOrderOf(call)}),
  hy_order_getOrderPayStatus(call) {
    const {paid_at, returned} = ownOrder(call);
    need(paid_at, returned ? `${returned}，支付款已退回余额` : '订单未支付');
    return done();
  },
  /** Nobody buys in groups yet. */
  hy_order_getList(call) {
    const {me, text} = call;
    // Unpaid orders are left out. The filter also makes a copy, so sorting doesn't disturb the
    // orders in world.
    const own = world.academy_orders.filter(({member_id, paid_at}) => member_id === me.member_id && paid_at > 0);
    return done(
      academyPage(call, text('status') === '1' ? [] : own.sort(newest), order => ({
        order_id: order.order_id,
        goods_type: order.goods_type,
        id: order.id,
        title: order.title,
        img: pictureUrl(order.img),
        amount: yuan(order.amount),
        add_time: dateText(order.paid_at, 16),
      })),
    );
  },
  hy_vip_v2config({member}) {
    // Each plan gives five fields named after its code, so a new plan appears without a change
    // here. The price per day is rounded to whole cents: 7800 for 90 days gives 87.
    const fields = Object.entries(plansFor(member)).flatMap(([code, {price, before, days}]) => [
      [code, yuan(price)],
      [`${code}_perday_price`, yuan(Math.round(price / days))],
      [`act_${code}`, yuan(price)],
      [`act_${code}_perday_price`, yuan(Math.round(price / days))],
      [`${code}_original`, yuan(before)],
    ]);
    return done({
      ...Object.fromEntries(fields),
      next_first_month: yuan(MONTH),
      purchase_conditions: Number(isNew(member)),
    });
  },
};
