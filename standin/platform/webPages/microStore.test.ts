/*
 * Follows the service of a micro-store through its states '0', '1', '3' and '2' by paying from the
 * balance and moving the date.
 */
import {platform} from '..';

jest.useFakeTimers();

test("a year of the micro-store's service is paid from the balance, runs out, and is prolonged from its end", () => {
  const {token} = platform.loginRecord('10001');
  const ask = (path: string, params = {}) => JSON.parse(platform.answer({kind: '0', path, params, token}).text);
  const state = () => ask('user/get_nk_info').data.vip_status;
  // Sets the date without running any timers.
  const pass = (days: number) => jest.setSystemTime(Date.now() + days * 86_400_000);
  const me = platform.world.members.find(({member_id}) => member_id === '10001')!;
  const pay = (balance: number, password = '123456') => {
    me.balance = balance;
    const {msg} = ask('standin/nk_service', {password});
    return [msg, me.balance];
  };

  expect(state()).toBe('0');
  expect(pay(36_499)).toEqual(['余额不足，请先充值', 36_499]);
  expect(pay(40_000, '')).toEqual(['请输入支付密码', 40_000]);
  // The fee is 36,500 cents, so 40,000 leaves 3,500. The refused payments above left the balance
  // as it was.
  expect(pay(40_000)).toEqual(['支付成功', 3_500]);
  expect(state()).toBe('1');
  pass(340);
  // 365 - 340 = 25 days are left, fewer than 30.
  expect(state()).toBe('3');
  pay(40_000);
  pass(380);
  // The second year was added to the 25 days left, which makes 390. After 380 days 10 remain;
  // counted from the payment, the service would have ended.
  expect(state()).toBe('3');
  pass(20);
  expect(state()).toBe('2');
});
