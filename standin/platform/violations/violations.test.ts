/*
 * Tests violations through the platform's own requests: what they cost, what an appeal changes,
 * what a low score forbids, and how the list of unwanted partners hides orders. A fixed clock is
 * moved by hand, because deadlines, appeals and the return of points depend on time. The platform
 * is reset before each test, so changes to its records do not carry over.
 */
import {platform, type Row} from '..';
import {seeded} from '../orders/seeded';
import {charge} from './rules';

const DAY = 86400;
/**
 * Logs the member in on each call, so one test can speak for several shops. The answer's text is
 * JSON, and its fields are laid beside ok.
 */
const ask = (memberId: string, path: string, params: Row = {}) => {
  const token = platform.loginRecord(memberId).token;
  const {ok, text} = platform.answer({kind: '0', path, params, token});
  return {ok, ...JSON.parse(text)};
};
/**
 * Moves Date and runs the timers that fall due on the way.
 */
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);
/** The score, what violations take of it, and how many of them are listed. */
const credit = (memberId = '10001') => {
  const {credit_info, deduct_list} = ask(memberId, 'new_credit_get_store_new_credit_data').data;
  return [credit_info.credit_point, credit_info.deduct_point, deduct_list.length];
};

beforeEach(() => {
  jest.useFakeTimers({now: new Date(2031, 4, 18, 9, 0)});
  // Comes after the clock is set, so whatever the reset dates by the present falls on the fixed
  // day.
  platform.reset();
});
afterEach(() => jest.useRealTimers());

test('a violation that nobody answers costs its points, and all come back a week after the last one', () => {
  // Rulings would bring more of them.
  platform.world.cases = [];
  // The 6 points are those of violation 1962, deducted three days before the start.
  expect(credit()).toEqual([86, 6, 1]);
  pass(2 * DAY);
  // Violation 1961 had two days left. Its 3 points now count as well: 86 - 3 = 83 and 6 + 3 = 9.
  expect(credit()).toEqual([83, 9, 2]);
  // The first one alone would be over by now.
  pass(5 * DAY);
  expect(credit()).toEqual([83, 9, 2]);
  pass(2 * DAY);
  // Seven days after 1961 was deducted, both are over together: 83 + 9 = 92.
  expect(credit()).toEqual([92, 0, 0]);
});

test('an appeal takes a violation back, or leaves it as it was', () => {
  charge('10001', {title: '配送超时', content: '', point: 4, order_id: ''});
  // The seeded 1961 comes before the new charge in the records, so ids[0] is the seeded one and
  // ids[1] the charge. The open violation of 10010 drops out by member.
  const own = platform.world.violations.filter(({state}) => state === 'open');
  const ids = own.filter(({member_id}) => member_id === '10001').map(({violation_id}) => violation_id);
  const appeal = (violation_id: string, appeal_content: string) =>
    ask('10001', 'violation_commit_appeal', {violation_id, appeal_content}).ok;
  // The first appeal is refused for its empty text and leaves the violation open, so the second
  // one still goes through. The third contains 驳回, which makes the platform refuse it a minute
  // later.
  expect([appeal(ids[0]!, ''), appeal(ids[0]!, '图片是本订单的'), appeal(ids[1]!, '请驳回')]).toEqual([
    false,
    true,
    true,
  ]);
  expect(ask('10001', 'violation_appeal', {id: ids[0]}).ok).toBe(false);
  // While the appeals are pending, neither violation costs anything.
  expect(credit()).toEqual([86, 6, 1]);
  pass(60);
  // Only the refused appeal costs its 4 points: 86 - 4 = 82 and 6 + 4 = 10. The other violation
  // was lifted.
  expect(credit()).toEqual([82, 10, 2]);
});

test('a lower band of the score takes rights away', () => {
  const shop = platform.world.shops.find(({member_id}) => member_id === '10001')!;
  const may = () => {
    const grab = ask('10001', 'ordlist_accept_queue', {order_id: seeded.open, is_check_wx_follow: 1}).ok;
    const quote = ask('10001', 'order_add_price', {order_id: seeded.alsoOpen, price: '150', expire_hour: '2'}).ok;
    return [grab, quote];
  };
  shop.idle_point = 50;
  // At 50 idle points grabbing is already refused while a quote is still taken; at 70 both are
  // refused.
  expect(may()).toEqual([false, true]);
  shop.idle_point = 70;
  expect(may()).toEqual([false, false]);
  expect(ask('10002', 'store_show', {store_id: shop.store_id}).data.store_info.is_order_assign).toBe('0');
  shop.idle_point = 0;
  expect(may()).toEqual([true, true]);
});

test('of two shops, one on the other’s list, neither gets the other’s orders', () => {
  const sees = (shop: string, id: string): boolean =>
    ask(shop, 'ordlist_list', {type: '1', curpage: '1', pagesize: '50'}).data.order_list.some(
      ({order_id}: Row) => order_id === id,
    );
  expect(sees('10001', seeded.open)).toBe(true);
  ask('10001', 'store_not_cooperative_create', {store_member_id: '10002', black_reason: ''});
  expect(sees('10001', seeded.open)).toBe(false);
  // Hiding the order from the list is not enough, since a shop may still send its id; accepting it
  // has to be refused too.
  expect(ask('10001', 'ordlist_accept_queue', {order_id: seeded.open, is_check_wx_follow: 1}).msg).toContain('不合作');
  ask('10001', 'store_not_cooperative_cancel', {store_member_id: '10002'});
  expect(sees('10001', seeded.open)).toBe(true);
});
