/*
 * Brings money onto a balance in two ways. A payment app opens a pay order first, and the balance
 * grows only when the effect in `rechargePaid` runs for it. A bank remittance is stored as a row
 * in 'review' without any movement, until the clock or a decision passes it to `settle`, which
 * credits or refuses it. A remittance that passes also adds to the bonus in the member's purse,
 * which stays off the balance until it is claimed by a request of its own.
 */
import {balanceLimit} from '../../../src/model/limits';
import {done, type HandlersOf, need, page} from '../answers';
import type {Cents} from '../members/records';
import {notify} from '../notices/notify';
import {dateText, findMember, flag, newId, now, world} from '../world';
import {cents, moveMoney, openPayment, paymentData, purseOf, yuan} from './account';
import type {Recharge, RemitAccount} from './purseRecords';
import {MoneyKind, type PayOrder} from './records';

/**
 * The number is CZ, the date without its dashes and a new id, so a row of 5 March 2026 begins with
 * CZ20260305. `own` comes last, which lets a remittance replace 'paid' by 'review'.
 */
const recharge = (own: Partial<Recharge> & Pick<Recharge, 'member_id' | 'amount' | 'payment_name'>): Recharge => ({
  sn: `CZ${dateText(now(), 10).replace(/-/g, '')}${newId()}`,
  state: 'paid',
  refusal: '',
  time: now(),
  remark: '',
  ...own,
});
const payNames: Record<string, string> = {wxpay: '微信支付', all_wxpay: '微信支付'};
/**
 * Any code outside the table, an empty one included, is shown as Alipay.
 */
export const payName = (code: string) => payNames[code] ?? '支付宝';

/** Money from a payment app comes onto the balance, with its row among the recharges. */
export function addMoney(member_id: string, amount: Cents, payment_code: string): void {
  // The movement changes the balance, while the recharge log reads only `world.recharges`, so both
  // have to be written. The member has to exist.
  moveMoney(findMember(member_id)!, MoneyKind.recharge, amount, '余额充值');
  world.recharges.push(recharge({member_id, amount, payment_name: payName(payment_code)}));
}

/** The platform looks for the remittance on its own account. */
function settle(row: Recharge, outcome: 'pass' | 'refuse', text = ''): void {
  // Only a row in review can be settled. This keeps a decision followed by the clock, or a
  // repeated decision, from crediting the money twice.
  if (row.state !== 'review') return;
  if (outcome === 'refuse') {
    // The refusal is stored first because the notice quotes it from the row. Nothing is taken
    // back, since a row in review was never credited.
    Object.assign(row, {state: 'refused', refusal: text || '未查询到该笔汇款'});
    notify(row.member_id, '打款审核失败', `您提交的${yuan(row.amount)}元打款记录未通过审核：${row.refusal}`, {
      concerns: balanceLimit,
    });
    return;
  }
  row.state = 'paid';
  moveMoney(findMember(row.member_id)!, MoneyKind.recharge, row.amount, '线下充值');
  // The bonus is a thousandth in whole cents, rounded down: 500 yuan are 50000 cents and give 50,
  // while less than 10 yuan gives nothing.
  purseOf(row.member_id).bonus += Math.floor(row.amount / 1000);
  notify(row.member_id, '充值到账', `您的${yuan(row.amount)}元汇款已到账。`, {type: 'transfer'});
}
/**
 * Seconds that a remittance stays in review before the clock settles it.
 */
const REVIEW = 60;
export function rechargeClock(): void {
  // The remark begins with the account holder's name, so 驳回 in either the name or the member's own
  // text leads to a refusal.
  for (const row of world.recharges)
    if (row.state === 'review' && row.time + REVIEW <= now())
      settle(row, row.remark.includes('驳回') ? 'refuse' : 'pass');
}
/**
 * Settles a remittance ahead of the clock; an unknown number is ignored.
 */
export const rechargeDecisions = {
  remittance: (sn: string, outcome: 'pass' | 'refuse', text: string) => {
    const row = world.recharges.find(recharge => recharge.sn === sn);
    if (row) settle(row, outcome, text);
  },
};

/**
 * Two flags carry three states: paid sets the first, refused sets the second, and a row in review
 * sets neither.
 */
const rechargeView = ({sn, amount, payment_name, state, refusal, time}: Recharge) => ({
  pdr_sn: sn,
  pdr_amount: yuan(amount),
  pdr_payment_name: payment_name,
  pdr_payment_state: flag(state === 'paid'),
  pdr_state: flag(state === 'refused'),
  pdr_description: refusal,
  pdr_add_time: dateText(time),
});
const remitView = ({member_id: _, ...account}: RemitAccount) => account;

/** Money that a member brings onto the balance, at once or by bank transfer. */
export const rechargeHandlers: HandlersOf = {
  pay_recharge_add(call) {
    const amount = cents(call.text('pdr_amount'));
    need(amount > 0, '请输入正确的金额');
    // Nothing is credited here. The kind 'recharge' has to match the key in `rechargePaid`,
    // through which the amount reaches the balance once it is paid.
    const pay = openPayment(call.me, 'recharge', amount, call.text('payment_code'));
    return done({...paymentData(pay), id: pay.pdr_id});
  },
  newfinance_recharge_log(call) {
    const {member_id} = call.me;
    const rows = world.recharges.filter(row => row.member_id === member_id);
    // Reversing before the stable sort puts the row added later first when two have the same time.
    // The filter made a new array, so the stored order is untouched.
    rows.reverse().sort((a, b) => b.time - a.time);
    const size = call.number('pagesize', 20);
    // An empty log still has one page; 41 rows at 20 a page make 3.
    return done({
      ...page(call, rows, rechargeView, ['list', '']),
      current_page: call.number('page', 1),
      last_page: Math.max(1, Math.ceil(rows.length / size)),
      total_count: rows.length,
      recharge_bonus: yuan(purseOf(member_id).bonus),
    });
  },
  newfinance_recharge_bonus({me}) {
    const purse = purseOf(me.member_id);
    need(purse.bonus > 0, '暂无可领取的红包');
    // The bonus is moved before it is set to zero, because the movement reads its amount from the
    // purse. A second claim then fails the check above.
    moveMoney(me, MoneyKind.recharge, purse.bonus, '充值红包', '线下充值赠送千分之一');
    purse.bonus = 0;
    return done(undefined, '领取成功');
  },

  newfinance_offline_account_list: ({me}) =>
    done(world.remit_accounts.filter(({member_id}) => member_id === me.member_id).map(remitView)),
  newfinance_offline_account_add({me, text}) {
    const [account_type, bank_name, bank_no, bank_user] = ['account_type', 'bank_name', 'bank_no', 'bank_user'].map(
      text,
    );
    need(bank_user, '请输入开户名');
    need(bank_no, '请输入账号');
    const own = world.remit_accounts.filter(({member_id}) => member_id === me.member_id);
    // The number has to be unique among the member's own accounts only; another member may have
    // the same one.
    need(!own.some(account => account.bank_no === bank_no), '该账号已添加');
    // Any type but '2' is stored as a bank, and for '2' the name that was sent gives way to
    // Alipay's.
    const account: RemitAccount = {
      id: newId(),
      member_id: me.member_id,
      account_type: account_type === '2' ? '2' : '1',
      bank_name: account_type === '2' ? '支付宝' : bank_name!,
      bank_no: bank_no!,
      bank_user: bank_user!,
    };
    world.remit_accounts.push(account);
    return done(undefined, '添加成功');
  },
  newfinance_offline_account_del({me, text}) {
    // The owner is compared as well, so the id of another member's account counts as not found.
    const index = world.remit_accounts.findIndex(({id, member_id}) => id === text('id') && member_id === me.member_id);
    need(index >= 0, '该账号不存在');
    world.remit_accounts.splice(index, 1);
    return done(undefined, '删除成功');
  },
  newfinance_offline_recharge_add({me, text}) {
    const account = world.remit_accounts.find(
      ({id, member_id}) => id === text('account_id') && member_id === me.member_id,
    );
    need(account, '请选择打款账户');
    const amount = cents(text('amount'));
    need(amount > 0, '请输入正确的金额');
    need(text('remit_time'), '请选择汇款时间');
    // The holder's name goes in front of the member's text, and `rechargeClock` reads this remark
    // to choose the outcome.
    const remark = `${account.bank_user} ${text('remark')}`;
    world.recharges.push(
      recharge({member_id: me.member_id, amount, payment_name: '线下汇款', state: 'review', remark}),
    );
    return done(undefined, '提交成功，请等待审核');
  },

  member_get_balance_alert({me}) {
    const {alert, alert_amount} = purseOf(me.member_id);
    return done({balance_alert_enable: flag(alert), balance_alert_amount: alert_amount});
  },
  member_set_balance_alert({me, text}) {
    const purse = purseOf(me.member_id);
    purse.alert = text('is_enable') === '1';
    purse.alert_amount = text('alert_amount');
    return done(undefined, '设置成功');
  },
};

/**
 * Effects by the kind of a pay order, run once it has been paid.
 */
export const rechargePaid: Record<string, (pay: PayOrder) => void> = {
  recharge: ({member_id, amount, payment_code}) => addMoney(member_id, amount, payment_code),
};
