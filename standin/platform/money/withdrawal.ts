/*
 * Keeps members' bank and Alipay accounts and pays balances out to them. A withdrawal takes the
 * whole amount at once and adds a row in state '0'; the clock moves it to '1' and later lets
 * `settle` finish it as arrived or failed, and a decision can do so earlier. The fee depends on
 * recent movements and on the free withdrawals left, which are counted from the stored rows and
 * the purse. Failure therefore has to restore the money and the free withdrawal alike.
 */
import {LEAST_FEE, withdrawalFee} from '../../../src/model/withdrawal';
import {maskedAlipay, maskedCard} from '../../../src/Page/Finance/withdraw/accounts';
import {type Call, done, type HandlersOf, need} from '../answers';
import {advertsAt} from '../home/adverts';
import type {Member} from '../members/records';
import {verifiedName} from '../members/standing';
import {notify} from '../notices/notify';
import {DAY, dateText, findMember, flag, newId, now, world} from '../world';
import {cents, FOR_DEPOSIT, moveMoney, payFromBalance, purseOf, yuan} from './account';
import type {BankAccount} from './purseRecords';
import {MoneyKind, type Withdrawal} from './records';

const ALIPAY = '支付宝';
const accountsOf = ({me}: Call) => world.bank_accounts.filter(({member_id}) => member_id === me.member_id);
const accountView = ({id, bank_name, bank_no, bank_user, is_default}: BankAccount) => ({
  id,
  bank_name,
  bank_no,
  bank_user,
  isdefault: flag(is_default),
});

/** Recharged and taken out again without any trade: the platform suspects a cash-out and takes 5 %. */
function isCashOut({member_id}: Member): boolean {
  // Only the last 30 days count, so an older recharge no longer raises the fee.
  const month = world.movements.filter(move => move.member_id === member_id && move.time > now() - 30 * DAY);
  const has = (...kinds: MoneyKind[]) => month.some(({kind}) => kinds.includes(kind));
  const recharged = month.some(({kind, desc}) => kind === MoneyKind.recharge && desc !== FOR_DEPOSIT);
  // One income or expense in that time is enough to clear the suspicion, whatever its amount;
  // other kinds, such as a deposit, do not count as trade.
  return recharged && !has(MoneyKind.income, MoneyKind.expense);
}
const ratioOf = (member: Member) => (isCashOut(member) ? 0.05 : 0.006);
/** What is left of the first two withdrawals, which cost nothing, and of those that come with VIP. */
function freeOf(member: Member): {first: number; vip: number} {
  // A suspected cash-out gets no free withdrawals; those of the VIP level stay in the purse,
  // unused.
  if (isCashOut(member)) return {first: 0, vip: 0};
  const {member_id} = member;
  // Failed withdrawals and those paid by VIP do not use up the first two. With one arrived, one
  // failed and one by VIP, `made` is 1 and one is left.
  const made = world.withdrawals.filter(row => row.member_id === member_id && row.state !== '2' && !row.by_card).length;
  return {first: Math.max(0, 2 - made), vip: purseOf(member_id).vip_withdrawals};
}

/** Money that leaves a balance for the member's own account. */
export const withdrawalHandlers: HandlersOf = {
  bank_index: call => done(accountsOf(call).map(accountView)),
  store_get_bank_alipay(call) {
    const accounts = accountsOf(call);
    const cards = accounts.filter(({bank_name}) => bank_name !== ALIPAY);
    // Without a card the number shown is that of the first account, which can then only be an
    // Alipay one, or there is none.
    return done({
      blank_count: cards.length,
      alipay_data: accounts.length - cards.length,
      blank_data: {bank_no: cards[0] ? maskedCard(cards[0].bank_no) : maskedAlipay(accounts[0]?.bank_no)},
      realname: verifiedName(call.me),
    });
  },
  bank_add_new(call) {
    const {me, text} = call;
    const [bank_name, bank_no, bank_user] = ['bank_name', 'bank_no', 'bank_user'].map(text) as [string, string, string];
    need(me.is_Ai === 0, '请先完成AI实名认证');
    need(bank_name && bank_no && bank_user, '请填写完整的账户信息');
    // A person's account has to carry the verified name; type '2', a company, may have another.
    need(text('type') === '2' || bank_user === verifiedName(me), '账户姓名须与实名认证一致');
    const own = accountsOf(call);
    // An account marked wrong does not count as a duplicate, so its data can be entered again.
    need(!own.some(account => account.bank_no === bank_no && !account.is_wrong), '该账户已添加');
    need(bank_name !== ALIPAY || !own.some(account => account.bank_name === ALIPAY), '只能绑定一个支付宝账号');
    // After the check above, an own account with this number can only be a wrong one, and the new
    // entry replaces it. Rows of other members with the same number stay.
    world.bank_accounts = world.bank_accounts.filter(account => !own.includes(account) || account.bank_no !== bank_no);
    // A card becomes the default when the member has no default yet; an Alipay account is never
    // made one.
    world.bank_accounts.push({
      id: newId(),
      member_id: me.member_id,
      bank_name,
      bank_no,
      bank_user,
      type: text('type') || '1',
      area_id: text('area_id'),
      is_default: bank_name !== ALIPAY && !own.some(({is_default}) => is_default),
      is_wrong: false,
    });
    return done(undefined, '添加成功');
  },
  bank_delete(call) {
    const account = accountsOf(call).find(({id}) => id === call.text('id'));
    need(account, '该账户不存在');
    world.bank_accounts = world.bank_accounts.filter(other => other !== account);
    return done(undefined, '操作成功');
  },

  bank_fetch_amount_info(call) {
    const {me} = call;
    const {first, vip} = freeOf(me);
    const banks = accountsOf(call).map(accountView);
    return done({
      amount: yuan(me.balance),
      free_withdrawal_num: first,
      is_show_member_vip_free: vip ? 1 : 0,
      member_vip_free_withdrawal_num: vip,
      withdraw_ratio: ratioOf(me),
      withdraw_txt: `提现手续费为提现金额的${ratioOf(me) * 100}%，最低${LEAST_FEE}元`,
      is_violation: flag(isCashOut(me)),
      violation_txt: '',
      alipay_count: 0,
      max_alipay_count: 10000,
      banks,
      adv_data: advertsAt('withdraw'),
    });
  },
  /** Takes the money at once; the fee is part of it. */
  finance_cash_bank(call) {
    const {me, text} = call;
    const account = accountsOf(call).find(({id}) => id === text('bank_id'));
    const amount = cents(text('pdc_amount'));
    need(me.is_Ai === 0, '请先完成AI实名认证');
    need(account, '请选择提现账户');
    need(amount > 0, '请输入正确的金额');
    // Money does not move for an account marked wrong; the answer asks for its data to be edited
    // instead.
    if (account.is_wrong) return done({is_edit: '1'});
    // Has to be read before the new row is stored, since that row would itself count as one of the
    // first two.
    const {first, vip} = freeOf(me);
    const fee = withdrawalFee(yuan(amount), {total: yuan(me.balance), ratio: ratioOf(me), isFree: first + vip > 0});
    // The fee is part of the amount, so something must be left to arrive: with a fee of 5 yuan, 5
    // yuan are refused.
    need(amount > fee, '提现金额须高于手续费');
    // Comes before the VIP count, the movement and the row, so a refusal thrown here leaves them
    // unchanged.
    payFromBalance(me, text('password'), amount);
    // The first two go before those of the VIP level. With first 1 and vip 3 the purse keeps 3;
    // with first 0 and vip 3 it drops to 2.
    const by_card = !first && vip > 0;
    if (by_card) purseOf(me.member_id).vip_withdrawals -= 1;
    const costs = fee ? `，手续费${yuan(fee)}元` : '';
    // The whole amount leaves the balance and the fee is only named in the text: of 200 yuan with
    // a fee of 5, 195 arrive.
    moveMoney(me, MoneyKind.withdrawal, -amount, '提现', `提现至${account.bank_name}${costs}`);
    const id = newId();
    world.withdrawals.push({
      id,
      member_id: me.member_id,
      sn: `TX${dateText(now(), 10).replace(/-/g, '')}${id}`,
      bank_name: account.bank_name,
      bank_user: account.bank_user,
      amount,
      fee,
      by_card,
      state: '0',
      fail_remark: '',
      time: now(),
    });
    return done({is_edit: '0'}, '提现申请成功');
  },
};

/**
 * Rows in state '2' or '3' are final; without this check a second refusal would return the money
 * twice.
 */
function settle(row: Withdrawal, outcome: 'pass' | 'refuse', text = ''): void {
  if (row.state !== '0' && row.state !== '1') return;
  const amount = yuan(row.amount);
  if (outcome === 'pass') {
    row.state = '3';
    notify(row.member_id, '提现到账', `您申请的${amount}元提现已到账。`, {type: 'transfer'});
    return;
  }
  // The reason is stored first, as the movement and the notice both read it from the row.
  Object.assign(row, {state: '2', fail_remark: text || '账户信息有误，请核对后重新提现'});
  // Only a VIP withdrawal has to be given back by hand; one of the first two is free again because
  // `freeOf` skips state '2'.
  if (row.by_card) purseOf(row.member_id).vip_withdrawals += 1;
  // Returns the full amount, fee included.
  moveMoney(findMember(row.member_id)!, MoneyKind.withdrawal, row.amount, '提现失败退回', row.fail_remark);
  notify(row.member_id, '提现失败', `您申请的${amount}元提现未成功，款项已退回余额：${row.fail_remark}`, {
    type: 'transfer',
  });
}
/** Alipay is quick, a bank takes its working days. */
const arrival = ({bank_name}: Withdrawal) => (bank_name === ALIPAY ? 300 : 3 * DAY);
export function withdrawalClock(): void {
  for (const row of world.withdrawals) {
    // Two separate checks rather than an else, so a row that has waited long enough passes through
    // both in one run. Both periods start from the request: Alipay is settled 300 seconds after
    // it, not after 60 + 300.
    if (row.state === '0' && row.time + 60 <= now()) row.state = '1';
    // The holder's name decides the outcome: 驳回 in it makes the withdrawal fail.
    if (row.state === '1' && row.time + arrival(row) <= now())
      settle(row, row.bank_user.includes('驳回') ? 'refuse' : 'pass');
  }
}
/**
 * Settles a withdrawal without waiting for the clock, even from state '0'; an unknown id is
 * ignored.
 */
export const withdrawalDecisions = {
  withdrawal: (id: string, outcome: 'pass' | 'refuse', text: string) => {
    const row = world.withdrawals.find(withdrawal => withdrawal.id === id);
    if (row) settle(row, outcome, text);
  },
};
