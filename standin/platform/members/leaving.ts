/*
 * Decides whether an account may be closed and carries the closing out. `settled` works out six
 * flags from the member and the world's records at each call; two handlers only report them, while
 * two others go through `leave`, which checks them afresh and sets `closing_at`. No record is
 * removed: once that time has passed the clock closes the shop, and standing.ts turns logins away
 * by the same field.
 */
import {OrderStates} from '../../../src/model/order';
import {done, type HandlersOf, need} from '../answers';
import {hasOpenInvoices} from '../invoices/states';
import {isHeld} from '../mall/orderMoney';
import {DAY, now, shopOf, world} from '../world';
import {needSmsCode} from './account';
import type {Member} from './records';

/** 30 working days. */
const NOTICE = 42 * DAY;

/** What is settled and no longer keeps a member from leaving. */
function settled({member_id, balance, deposit}: Member) {
  const running = [...OrderStates.waiting, ...OrderStates.underWay, ...OrderStates.inCase];
  const orders = world.orders.some(
    order => [order.member_id, order.to_id].includes(member_id) && running.includes(order.order_state),
  );
  // A mall order may have no helper, so an absent row counts as not the member's instead of
  // throwing.
  const isOwn = (row?: {member_id: string}) => row?.member_id === member_id;
  const mall = world.mall_orders.filter(isHeld);
  // Looks from both sides: a course the member is registered for that has yet to end, or a share
  // of an academy sale that has not arrived.
  const courses =
    world.registrations.some(
      entry =>
        isOwn(entry) && world.enrolments.some(({recruit_id, ends}) => recruit_id === entry.recruit_id && ends > now()),
    ) || world.academy_sales.some(({shares}) => shares.some(share => isOwn(share) && !share.arrived));
  const isMoneyOnItsWay =
    world.withdrawals.some(row => isOwn(row) && ['0', '1'].includes(row.state)) ||
    world.recharges.some(row => isOwn(row) && row.state === 'review') ||
    world.printer_refunds.some(row => isOwn(row) && ['running', 'appealed'].includes(row.state));
  return {
    member_balance: !balance && !deposit && !isMoneyOnItsWay,
    zinquo_order: !orders,
    hczg_order: !mall.some(isOwn),
    // What the member has sold, also for others.
    huacai_order: !mall.some(({seller_id, helper}) => seller_id === member_id || isOwn(helper)),
    zuriv_order: !courses,
    invoice_status: !hasOpenInvoices(member_id),
  };
}
const reasons: Record<keyof ReturnType<typeof settled>, string> = {
  member_balance: '您的余额、保证金或在途款项还未结清',
  zinquo_order: '您还有未完结的交易订单',
  hczg_order: '您还有未收货的商城订单',
  // The fourth reason has nowhere to be settled.
  huacai_order: '您售出或帮卖的花材还有未完结的订单，请联系客服处理',
  zuriv_order: '您的学院课程还未结束或结算',
  invoice_status: '您还有未完结的订单发票',
};
/**
 * The Record type demands a text for each flag of `settled`, so a flag added there needs a reason
 * before this compiles, and `leave` then checks it too.
 */
const keys = Object.keys(reasons) as (keyof typeof reasons)[];

function leave(member: Member) {
  const state = settled(member);
  need(
    keys.every(key => state[key]),
    '账号还有未完结的事项，暂时无法注销',
  );
  // 42 calendar days are six weeks of five working days. A repeated request overwrites the time,
  // so the notice runs from the latest one.
  member.closing_at = now() + NOTICE;
}

/** The end of an account: what must be settled before, and 30 working days in which a login takes it back. */
export const leavingHandlers: HandlersOf = {
  member_cancel_check_member_cancel({me}) {
    const state = settled(me);
    return done(Object.fromEntries(keys.map(key => [key, state[key] ? 1 : 0])));
  },
  member_cancel_sure_cancel({me, text}) {
    need(text('mobile') === me.mobile, '请使用账号绑定的手机号验证');
    needSmsCode(me.mobile, text('code'));
    leave(me);
    return done(undefined, '申请已提交');
  },
  store_certification_cancel_info({me}) {
    const state = settled(me);
    const open = keys.filter(key => !state[key]);
    return done({
      type: open.length ? 0 : 1,
      arrInfo: open.map(key => ({desc: reasons[key], status: key === 'huacai_order' ? '0' : '1'})),
    });
  },
  store_certification_cancel({me}) {
    leave(me);
    return done(undefined, '申请已提交');
  },
};

/** Whoever has left takes no more orders. */
export function leavingClock(): void {
  for (const {member_id, closing_at} of world.members) {
    // 0 means that no closing was asked for, and it would also lie before now(), hence the first
    // test.
    const shop = closing_at > 0 && closing_at <= now() ? shopOf(member_id) : undefined;
    if (shop) shop.closed = true;
  }
}
