/*
 * Tests fees, withdrawals, remittances, deposits and the check before leaving, mostly through
 * requests like those a member sends. Each test starts from a freshly reset platform and reads or
 * changes its records directly where no request would do. Time stands still until waits moves it,
 * so the clocks run just when a test wants them to. Balances are compared in yuan, while the
 * records hold cents.
 */
import {withdrawalFee} from '../../../src/model/withdrawal';
import {type PlatformRequest, platform} from '..';
import {findMember} from '../world';
import {collect} from './account';
import {MoneyKind} from './records';

jest.useFakeTimers();
beforeEach(() => platform.reset());

/** What the platform answers to a member. */
const ask = (member: string, path: string, params: PlatformRequest['params'] = {}) => {
  // The token names the member, so one helper can ask on behalf of different people.
  const {ok, text} = platform.answer({kind: '0', path, params, token: `zq-${member}-0`});
  return {ok, ...JSON.parse(text)};
};
const balance = (member: string) => findMember(member)!.balance / 100;
/**
 * Moving the timers is not enough: the tick lets the platform act on the time that has passed.
 */
const waits = (seconds: number) => {
  jest.advanceTimersByTime(seconds * 1000);
  platform.tick();
};

test.each<[amount: string, total: string, ratio: number, isFree: boolean, fee: number]>([
  ['100', '1000', 0.006, false, 5],
  ['1000', '1000', 0.006, false, 6],
  ['1150', '2000', 0.006, false, 6.9],
  ['100', '1000', 0.006, true, 0],
  ['3.00', '3.00', 0.006, false, 0.01],
  ['0.01', '0.01', 0.006, false, 0.01],
  ['5.01', '5.01', 0.006, false, 5],
  ['1000', '1000', 0, false, 5],
])('a withdrawal of %s from %s at %s costs its fee', (amount, total, ratio, isFree, fee) => {
  expect(withdrawalFee(amount, {total, ratio, isFree}) / 100).toBe(fee);
});

test('nobody leaves while money is on its way to him', () => {
  const {world} = platform;
  const leaver = world.members.find(({member_id}) => member_id === '10008')!;
  // Emptied so that the member's own money does not stand in the way and each case below has a
  // single cause.
  Object.assign(leaver, {balance: 0, deposit: 0});
  // Gives the names of the conditions not yet met; an empty list means that the member may leave.
  const open = () => {
    const {data} = ask('10008', 'member_cancel/check_member_cancel');
    return Object.keys(data).filter(key => !data[key]);
  };
  expect(open()).toEqual([]);
  const own = {member_id: '10008'};
  const [sold] = world.mall_orders.filter(({order_state}) => order_state === '2');
  // Keeps the real seller in the case where the leaver is the helper, so that the commission alone
  // holds him.
  const seller = {seller_id: sold!.seller_id, supplier_id: sold!.supplier_id, helper: sold!.helper};
  const cases: [records: object[], record: object, key: string][] = [
    [world.withdrawals, {...world.withdrawals[0], ...own, state: '1', time: Date.now() / 1000}, 'member_balance'],
    [world.recharges, {...world.recharges[0], ...own, state: 'review', time: Date.now() / 1000}, 'member_balance'],
    [world.printer_refunds, {...world.printer_refunds[0], ...own, state: 'appealed'}, 'member_balance'],
    [world.mall_orders, {...sold, seller_id: '10008', supplier_id: ''}, 'huacai_order'],
    [world.mall_orders, {...sold, ...seller, helper: {...own, commission: 100}}, 'huacai_order'],
    [
      world.academy_sales,
      {...world.academy_sales[0], kind: 'recruit', id: '', shares: [{...own, arrived: 0}]},
      'zuriv_order',
    ],
  ];
  // Each record is taken out again before the next, or the earlier ones would add their keys to
  // the answer.
  for (const [records, record, key] of cases) {
    records.push(record);
    expect(open()).toEqual([key]);
    records.pop();
  }
});

test('a withdrawal takes the money at once, and a failed one brings it back', () => {
  const before = balance('10001');
  const cash = (bank_id: string, password = '123456') =>
    ask('10001', 'finance/cash_bank', {pdc_amount: '100', bank_id, password});
  // This bank account first has to be edited; the balance check below shows that neither this nor
  // the wrong password took money.
  expect(cash('883').data.is_edit).toBe('1');
  expect(cash('881', '000000')).toMatchObject({ok: false, msg: '支付密码错误，还可输入4次'});
  expect(balance('10001')).toBe(before);
  expect(cash('881')).toMatchObject({ok: true, status: 1});
  expect(balance('10001')).toBe(before - 100);
  const {id} = platform.world.withdrawals.at(-1)!;
  platform.decide(`withdrawal:${id}`, 'refuse', '账号不存在');
  // Refusing gives back the whole 100 and leaves the withdrawal in state '2'.
  expect([balance('10001'), platform.world.withdrawals.at(-1)!.state]).toEqual([before, '2']);
  cash('881');
  // After 301 seconds the clock has brought the second withdrawal to state '3', and its money
  // stays gone.
  waits(301);
  expect([balance('10001'), platform.world.withdrawals.at(-1)!.state]).toEqual([before - 100, '3']);
});

test('the first two withdrawals are free, then those of VIP, and a failed one does not count', () => {
  const left = () => {
    const {free_withdrawal_num, member_vip_free_withdrawal_num} = ask('10002', 'bank/fetch_amount_info').data;
    return [free_withdrawal_num, member_vip_free_withdrawal_num];
  };
  const cash = () => {
    const [{id: bank_id}] = ask('10002', 'bank/index').data;
    ask('10002', 'finance/cash_bank', {pdc_amount: '100', bank_id, password: '123456'});
    return platform.world.withdrawals.at(-1)!;
  };
  expect(left()).toEqual([2, 3]);
  const first = cash();
  cash();
  expect(left()).toEqual([0, 3]);
  const third = cash();
  expect(left()).toEqual([0, 2]);
  // The first used a common free one and the third one of VIP, so refusing both gives back one of
  // each: from 0 and 2 to 1 and 3.
  for (const {id} of [first, third]) platform.decide(`withdrawal:${id}`, 'refuse');
  expect(left()).toEqual([1, 3]);
  // One and three free ones cover four withdrawals; the fifth costs 500 cents.
  expect(Array.from({length: 5}, () => cash().fee)).toEqual([0, 0, 0, 0, 500]);
});

test('a remittance counts once the platform has found it, and earns a red packet once', () => {
  const before = balance('10002');
  const report = (remark = '') =>
    ask('10002', 'newfinance_offline_recharge_add', {
      account_id: '891',
      amount: '2000',
      remit_time: '2027-01-01 10:00',
      remark,
    });
  const log = () => ask('10002', 'newfinance_recharge_log', {page: 1, pagesize: 20}).data;
  const bonus = log().recharge_bonus;
  report();
  // Reporting a remittance moves no money yet.
  expect([balance('10002'), log().list[0].pdr_payment_state]).toEqual([before, '0']);
  waits(61);
  expect([balance('10002'), log().list[0].pdr_payment_state]).toEqual([before + 2000, '1']);
  // The remittance of 2000 adds 2 to the red packet, on top of what was waiting there.
  expect(Number(log().recharge_bonus)).toBe(Number(bonus) + 2);
  // The two requests run in this order: the first empties the red packet and the second finds
  // nothing to take.
  expect([ask('10002', 'newfinance_recharge_bonus').ok, ask('10002', 'newfinance_recharge_bonus').ok]).toEqual([
    true,
    false,
  ]);
  expect(balance('10002')).toBe(before + 2000 + Number(bonus) + 2);
  // With this remark the platform turns the remittance down instead of finding it.
  report('驳回');
  waits(61);
  expect(log().list[0]).toMatchObject({pdr_state: '1', pdr_description: '未查询到该笔汇款'});
});

test('the deposit is held back by orders, and what is free goes to the balance', () => {
  const split = (member: string) => ask(member, 'finance_new/member_balance').data;
  const {security_deposit, return_security_deposit, yu_security_deposit} = split('10001');
  expect(Number(return_security_deposit)).toBe(Math.max(0, security_deposit - yu_security_deposit));
  const before = balance('10002');
  const take = (deposit_amount: string) =>
    ask('10002', 'finance_new/deposit_return', {deposit_amount, pay_password: '123456'});
  // One cent more than the 1000 yuan that this member holds.
  expect(take('1000.01').ok).toBe(false);
  expect(take('400').ok).toBe(true);
  expect([split('10002').security_deposit, balance('10002')]).toEqual(['600.00', before + 400]);
});

test('every way in and out of the deposit stands among its movements', () => {
  const member = findMember('10002')!;
  const pay = (params: PlatformRequest['params']) => ask('10002', 'finance_new_new_deposit', params).data;
  const rows = () =>
    ask('10002', 'predeposit_log_list', {state: '10', curpage: 1, pagesize: 99}).data.log_list.map(
      ({lg_av_amount}: {lg_av_amount: string}) => Number(lg_av_amount),
    );
  // Must not be 0: slice(0, -0) below would give an empty list.
  const before = rows().length;
  pay({deposit_amount: '300', pay_type: '1', pay_password: '123456'});
  // Paid outside, so the deposit grows when the payment is settled and not when it is asked for.
  platform.settlePayment(pay({deposit_amount: '200', pay_type: '8'}).payinfo, true);
  ask('10002', 'finance_new/deposit_return', {deposit_amount: '50', pay_password: '123456'});
  // With nothing on the balance, collect has to turn to the deposit.
  member.balance = 0;
  collect(member, MoneyKind.expense, 1000, '售后退款');
  // Newest first, seen from the balance: what leaves the deposit is positive. The four share one
  // time, so their order rests on how they were added.
  expect(rows().slice(0, -before)).toEqual([10, 50, -200, -300]);
  // In yuan: 1000 + 300 + 200 - 50 - 10 = 1440.
  expect(member.deposit).toBe(144000);
  expect(platform.world.notices.at(-1)).toMatchObject({
    member_id: '10002',
    content: '售后退款已从您的保证金中扣除10.00元。',
  });
  // So it does for whoever had one before.
  for (const id of ['10001', '10002', '10003', '10010']) {
    // Payments into the deposit count as negative, so the sum of these movements is the deposit
    // with its sign turned.
    const {total_money} = ask(id, 'predeposit_log_list', {state: '10', curpage: 1, pagesize: 99}).data;
    expect([id, -Number(total_money)]).toEqual([id, findMember(id)!.deposit / 100]);
  }
});
