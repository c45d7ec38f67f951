/*
 * Checks the form's pure functions: what is sent for helpers, payments and claims, which rule is
 * the first to fail, and how times and amounts are worked out. The cases spread a few changes over
 * one complete form, so a result hangs on those changes.
 */
import {SendType, ValidType} from '../records';
import {type CouponData, couponRules, emptyCoupon, giveTime, paidAmount, sendBy, sentCoupon, turnHelp} from './coupon';

/**
 * Left over from earlier choices. With helpers the limit of 5 survives as `send_one_number`, while
 * `limit_number` becomes 1.
 */
const chosen: Partial<CouponData> = {send_obj: 3, point_member_ids: ['10001'], goods_ids: ['9001'], limit_number: '5'};
/**
 * Passes all the rules, as the case without changes expects. Its face value of 10 is below the
 * threshold of 50, so 50.00 is enough to break that rule.
 */
const filled: CouponData = {
  ...{...emptyCoupon, type: 1, name: '券', face_value: '10', threshold: '50', remark: '每单一张'},
  ...{send_number: '9', limit_number: '1', give_time: '2027-01-01 00:00'},
  ...{effective_time_start: '2027-01-01', effective_time_end: '2027-01-09'},
};

test('who needs helpers claims for everybody and all goods; a payment has no day and no chosen goods', () => {
  const helped = {...filled, ...chosen, send_type: SendType.Specified, help_num: '3'};
  expect(sentCoupon({...helped, ...turnHelp(helped)})).toMatchObject({
    ...{
      is_help: 1,
      send_type: 1,
      send_obj: 1,
      point_member_ids: '',
      goods_ids: '',
      limit_number: 1,
      send_one_number: '5',
    },
  });
  const paid = {...filled, ...chosen, ...sendBy(SendType.PayReturn), pay_set_time: '0'};
  expect(paid.effective_time_type).toBe(ValidType.Days);
  expect(sentCoupon(paid)).toMatchObject({is_pay_return: 1, goods_ids: '', pay_set_time: '0'});
  // Members who were looked up before are none of a coupon for everybody.
  expect(sentCoupon({...paid, ...sendBy(SendType.Claimed)})).toMatchObject({send_obj: 1, point_member_ids: ''});
});

test.each<[string | undefined, Partial<CouponData>]>([
  [undefined, {}],
  ['面额必须大于0元', {face_value: '0'}],
  ['优惠金额不得大于门槛金额', {face_value: '50.00'}],
  ['请输入助力人数', {is_help: 1}],
  ['请选择有效期范围', {effective_time_start: ''}],
  ['请输入有效天数', {effective_time_type: 2}],
  ['请选择活动时间', {send_type: 2, give_time: ''}],
  ['请输入每人发放张数', {send_type: 3, send_number: '', limit_number: ''}],
  ['请输入指定用户手机号', {send_obj: 3}],
])('it is told: %s', (told, part) => {
  // Rules are tried in order, so the message is that of the first one that fails, or undefined if
  // they all hold.
  expect(couponRules({...filled, ...part}).find(([holds]) => !holds)?.[1]).toBe(told);
});

test('a coupon for today goes out in ten minutes, for another day at its beginning', () => {
  // Month 4 is May: ten minutes after 23:55 on the 31st is 00:05 on 1 June, so the day has to roll
  // over too.
  jest.useFakeTimers({now: new Date(2027, 4, 31, 23, 55)});
  expect([giveTime('2027-05-31'), giveTime('2027-06-02')]).toEqual(['2027-06-01 00:05', '2027-06-02 00:00']);
  jest.useRealTimers();
  // Decimals past the second are cut, not rounded, and 10000.5 is capped at 10000.
  expect(['.5', '05', '10.239', '10000.5'].map(paidAmount)).toEqual(['', '0', '10.23', '10000']);
});
