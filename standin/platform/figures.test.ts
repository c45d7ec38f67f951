/*
 * Asks the platform through its public `answer` and checks that separate requests report the same
 * money. The first test compares the movements with the balance, the months and their breakdowns;
 * the second changes an order and looks at the day's figures before and after.
 */
import {platform} from '.';
import {cents} from './money';

type Row = Record<string, string>;
/**
 * The token carries the id of the asking member. `T` is a mere cast: nothing checks the shape of
 * the answer.
 */
const ask = <T = Row>(path: string, params = {}, member = '10001'): T =>
  JSON.parse(platform.answer({kind: '0', path, params, token: `zq-${member}-0`}).text).data;

// The second test pays and cancels an order, so each test has to start from fresh records.
beforeEach(() => platform.reset());

test.each(['10001', '10002'])('movements, months, analysis and balance of %s agree to the cent', member => {
  const {available_predeposit, revenue} = ask('newfinance/get_info', {}, member);
  // The page must hold the whole log, or the sum of its rows would fall short of the balance.
  const {log_list, total_month} = ask<Record<string, Row[]>>(
    'predeposit_log_list',
    {curpage: 1, pagesize: 999},
    member,
  );
  const sum = (rows: Row[], field: string) => rows.reduce((all, row) => all + cents(row[field]), 0);
  expect(sum(log_list, 'lg_av_amount')).toBe(cents(available_predeposit));
  expect(sum(total_month, 'income_amount')).toBe(cents(revenue));
  for (const {time, paid_amount, income_amount} of total_month)
    for (const [type, amount] of [
      ['1', income_amount],
      ['2', paid_amount],
    ]) {
      const asked = {year_month: time, is_year: '2', type};
      const {total_amount, ...figures} = ask('member_caiwu_count_get_bill_core_data', asked, member);
      // Every field left besides the total and the ratios is added up as an amount, so a new field
      // of another kind in that answer would break this sum.
      const parts = Object.entries(figures).filter(([name]) => !name.startsWith('ratio_'));
      const ranks = ask<Row[]>('member_caiwu_count_get_bill_rank_data', asked, member);
      expect([total_amount, parts.reduce((all, [, part]) => all + cents(part), 0), sum(ranks, 'amount')]).toEqual([
        amount,
        cents(amount),
        cents(amount),
      ]);
    }
});

test('an order that is placed, cancelled and refunded stands in the figures of its day', () => {
  const today = {date_type: '1'};
  // The day may already have figures, so the test compares the change and not the totals.
  const before = ask('member_caiwu_count_get_deal_data', today, '10002');
  ask('buyer_payment', {order_id: '715', password: '123456'}, '10002');
  ask('buyer_cancel', {order_id: '715'}, '10002');
  const after = ask('member_caiwu_count_get_deal_data', today, '10002');
  const change = (name: string) => (cents(after[name]) - cents(before[name])) / 100;
  expect(['place_count', 'place_amount', 'cancel_count', 'cancel_amount'].map(change)).toEqual([1, 118, 1, 118]);
});
