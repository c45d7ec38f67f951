/*
 * Answers a member's questions about past movements and withdrawals. Both handlers pick the
 * member's own records, put the newest first and hand them to page, which uses a view to shape the
 * rows. The month of a record, as text, serves for filtering as well as for grouping.
 */
import {done, type HandlersOf, page} from '../answers';
import {findOrder} from '../orders/flow';
import {dateText, flag, shopOf, world} from '../world';
import {yuan} from './account';
import type {Movement, Withdrawal} from './records';

const monthOf = ({time}: {time: number}) => dateText(time, 7);
/**
 * Reversing first puts the later added of two records with the same time ahead, as the sort keeps
 * the order of equals. It changes the list in place, so pass a fresh one, as filter gives.
 */
const newest = <T extends {time: number}>(rows: T[]) => rows.reverse().sort((a, b) => b.time - a.time);

/** What came in and what went out, by month. */
function monthTotals(movements: Movement[]) {
  // A Map keeps the order in which months first appear, so movements sorted newest first give
  // months newest first.
  const months = new Map<string, {paid: number; income: number}>();
  for (const movement of movements) {
    const month = months.get(monthOf(movement)) ?? {paid: 0, income: 0};
    months.set(monthOf(movement), month);
    // Both sums are positive: -300 and 50 in one month give 300 paid and 50 income.
    month[movement.amount < 0 ? 'paid' : 'income'] += Math.abs(movement.amount);
  }
  return [...months].map(([time, {paid, income}]) => ({time, paid_amount: yuan(paid), income_amount: yuan(income)}));
}

const movementView = (movement: Movement) => ({
  time: monthOf(movement),
  title: movement.title,
  lg_desc: [movement.desc === movement.title ? '' : movement.desc, findOrder(movement.order_id)?.order_sn]
    .filter(Boolean)
    .join(' · '),
  lg_av_amount: yuan(movement.amount),
  lg_cur_av_amount: yuan(movement.balance),
  add_time: dateText(movement.time),
});

const withdrawalView = ({sn, bank_name, amount, state, fail_remark, time}: Withdrawal) => ({
  pdc_sn: sn,
  pdc_bank_name: bank_name,
  pdc_amount: yuan(amount),
  pdc_payment_state: state,
  pdc_fail_remark: fail_remark,
  pdc_add_time: dateText(time),
});

/** What happened on the balance, as the member looks it up. */
export const movementHandlers: HandlersOf = {
  /** `serach_time` is the newest month wanted: older ones follow. */
  predeposit_log_list(call) {
    const {member_id} = call.me;
    // The method is passed on its own, so it has to work without its object.
    const [kind, month, words] = ['state', 'serach_time', 'keyword'].map(call.text);
    // An empty kind or keyword lets everything through. With a keyword, movements that belong to
    // no order drop out.
    const all = newest(
      world.movements.filter(
        movement =>
          movement.member_id === member_id &&
          (!kind || movement.kind === kind) &&
          (!words || findOrder(movement.order_id)?.order_sn.includes(words)),
      ),
    );
    // Compares texts, which needs the year ahead of a two-digit month: '2027-01' keeps '2026-12'
    // too. The totals below use all months regardless.
    const wanted = month ? all.filter(movement => monthOf(movement) <= month) : all;
    return done({
      ...page(call, wanted, movementView, ['log_list', '']),
      total_money: yuan(all.reduce((sum, {amount}) => sum + amount, 0)),
      total_month: monthTotals(all),
      show_caiwu_bill: flag(shopOf(member_id)),
    });
  },
  predeposit_cash_list(call) {
    const month = call.text('search_month');
    // Here the month has to match exactly; older ones do not follow.
    const own = world.withdrawals.filter(
      withdrawal => withdrawal.member_id === call.me.member_id && (!month || monthOf(withdrawal) === month),
    );
    return done(page(call, newest(own), withdrawalView));
  },
};
