/*
 * Runs requests against the in-memory platform and checks that its money screens and order
 * statistics agree to the cent. `ask` sends a request as a member and returns the parsed data;
 * `expectAgreement` compares balance, movement list, months, core data and ranking for one member
 * and returns the balance in cents. The first test calls it after every step that may move money,
 * so a mismatch shows at the step that caused it. The tests share the world inside `platform`,
 * which is reset before each.
 */
import {platform} from '..';
import {cents} from '../money/account';
import {seeded} from '../orders/seeded';

type Row = Record<string, string>;
/**
 * The member travels inside the token, so the same helper can act as buyer or seller; without a
 * third argument it asks as 10001.
 */
const ask = <T = Row>(path: string, params = {}, member = '10001'): T =>
  JSON.parse(platform.answer({kind: '0', path, params, token: `zq-${member}-0`}).text).data;

beforeEach(() => platform.reset());

/** Movements, months, analysis and balance tell the same, to the cent. */
function expectAgreement(member: string) {
  const {available_predeposit, revenue} = ask('newfinance/get_info', {}, member);
  const {log_list, total_month} = ask<Record<string, Row[]>>(
    'predeposit_log_list',
    {curpage: 1, pagesize: 999},
    member,
  );
  // Adds in whole cents, since adding the yuan texts as fractions could miss an exact `toBe`.
  const sum = (rows: Row[], field: string) => rows.reduce((all, row) => all + cents(row[field]), 0);
  expect(sum(log_list, 'lg_av_amount')).toBe(cents(available_predeposit));
  // The list runs newest first, so the balance noted in its first row has to be the present one.
  expect(log_list[0].lg_cur_av_amount).toBe(available_predeposit);
  expect(sum(total_month, 'income_amount')).toBe(cents(revenue));
  for (const {time, paid_amount, income_amount} of total_month)
    for (const [type, amount] of [
      ['1', income_amount],
      ['2', paid_amount],
    ]) {
      // One month in one direction: '1' is income, '2' expense.
      const asked = {year_month: time, is_year: '2', type};
      const {total_amount, ...figures} = ask('member_caiwu_count_get_bill_core_data', asked, member);
      // What is left after `total_amount` and the `ratio_` texts are the parts, `other_amount`
      // among them; they must add up to the total.
      const parts = Object.entries(figures).filter(([name]) => !name.startsWith('ratio_'));
      const ranks = ask<Row[]>('member_caiwu_count_get_bill_rank_data', asked, member);
      expect([total_amount, parts.reduce((all, [, part]) => all + cents(part), 0), sum(ranks, 'amount')]).toEqual([
        amount,
        cents(amount),
        cents(amount),
      ]);
    }
  return cents(available_predeposit);
}

test('whatever moves money, every screen tells the same of it', () => {
  const password = {pay_password: '123456', password: '123456'};
  const pay = (path: string, params: object) => platform.settlePayment(ask(path, params).payinfo, true);
  const [account] = ask<{banks: Row[]}>('bank_fetch_amount_info').banks;
  // Changes are in cents of member 10001's balance: a recharge of '100' yuan is 10000. A deposit
  // paid from outside moves 0, because that money does not pass through the balance. The last step
  // is sent by 10002, the buyer, yet earns 10001 its 20384.
  const steps: [what: string, change: number, step: () => unknown][] = [
    ['recharge', 10000, () => pay('pay_recharge_add', {pdr_amount: '100', payment_code: 'alipay'})],
    [
      'deposit from the balance',
      -50000,
      () => ask('finance_new_new_deposit', {deposit_amount: '500', pay_type: '1', ...password}),
    ],
    ['deposit from outside', 0, () => pay('finance_new_new_deposit', {deposit_amount: '9000', pay_type: '2'})],
    ['deposit taken back', 20000, () => ask('finance_new_deposit_return', {deposit_amount: '200', ...password})],
    ['withdrawal', -30000, () => ask('finance_cash_bank', {pdc_amount: '300', bank_id: account.id, ...password})],
    ['red packet', 953, () => ask('new_rebate_get_red_packet', {task_ids: '841'})],
    ['order earned', 20384, () => ask('buyer_order_receive', {order_id: seeded.delivered, ...password}, '10002')],
  ];
  let balance = expectAgreement('10001');
  for (const [what, change, step] of steps) {
    step();
    const now = expectAgreement('10001');
    // Comparing `what` along with the change puts the name of the step into the failure message.
    expect([what, now - balance]).toEqual([what, change]);
    balance = now;
  }
  expectAgreement('10002');
});

test('an order that is placed and cancelled stands in the figures of its day', () => {
  const today = {date_type: '1'};
  const before = ask('member_caiwu_count_get_deal_data', today, '10002');
  ask('buyer_payment', {order_id: seeded.toPay, password: '123456'}, '10002');
  ask('buyer_cancel', {order_id: seeded.toPay}, '10002');
  const after = ask('member_caiwu_count_get_deal_data', today, '10002');
  // Counts come back as plain texts, so `cents` turns '1' into 100; dividing by 100 gives whole
  // orders for the counts and yuan for the amounts.
  const change = (name: string) => (cents(after[name]) - cents(before[name])) / 100;
  expect(['place_count', 'place_amount', 'cancel_count', 'cancel_amount'].map(change)).toEqual([1, 118, 1, 118]);
});

test('material and lessons have figures of their own beside the flower orders', () => {
  // Without `year_month` the current month is asked, which is where the purchase below falls.
  const figures = (member: string, type: '1' | '2') =>
    ask('member_caiwu_count_get_bill_core_data', {is_year: '2', type}, member);
  const before = figures('10001', '2');
  const {order_id} = ask('standin/mall_buy', {goods_id: '9001', count: 10, password: '123456'});
  const order = platform.world.mall_orders.find(each => each.order_id === order_id)!;
  const {amount} = platform.world.movements.findLast(each => each.order_id === order_id)!;
  const after = figures('10001', '2');
  expect(cents(after.hc_amount) - cents(before.hc_amount)).toBe(-amount);
  expect(after.order_pay_amount).toBe(before.order_pay_amount);

  const seller = figures(order.seller_id, '1');
  // Copies the newest movement so that the time lies in the current month. The amounts differ, 100
  // and 101, so that a swap of material and academy would show; the academy row has no order and
  // can be told by its title alone.
  platform.world.movements.push(
    ...(['花材订单收入', '学院收益'] as const).map((title, at) => ({
      ...platform.world.movements.at(-1)!,
      member_id: order.seller_id,
      kind: '5' as const,
      title,
      amount: 100 + at,
      order_id: at ? '' : order_id,
    })),
  );
  const sold = figures(order.seller_id, '1');
  expect(['hc_amount', 'hy_amount', 'order_amount'].map(name => cents(sold[name]) - cents(seller[name]))).toEqual([
    100, 101, 0,
  ]);
  expectAgreement('10001');
});

test('the weekly report counts an order on the day on which it was taken, as the statistics do', () => {
  const order = platform.world.orders.find(({order_id}) => order_id === seeded.delivered)!;
  order.taken_at = Math.floor(Date.now() / 1000);
  // Paid two days before it was taken, so that counting by payment would put it on a different day
  // than today.
  order.paid_at = order.taken_at - 2 * 86400;
  const {other_data} = ask<{other_data: {accept_num: number}[]}>('member_order_count_weekly_report', {type: '0'});
  const {accept_count} = ask('member_order_count_store_order_data', {date_type: '1'});
  expect(String(other_data.at(-1)!.accept_num)).toBe(accept_count);
});
