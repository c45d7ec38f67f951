/*
 * Runs the position track inside a simulated app and clock, and judges it by the calls that reach
 * the native trace module. The tests set the time and the number of waiting orders, let seconds or
 * hours pass, then compare the collecting flag with the count of starts. The handler table and
 * both spies are shared, so they are restored after each test.
 */
import {NativeModules} from 'react-native';
import {done, refuse} from '../../standin/platform/answers';
import {seeded} from '../../standin/platform/orders/seeded';
import {handlers} from '../../standin/platform/subjects';
import {openApp, settle} from '../../test/openApp';
import {EventName_OnResume, emit} from '../host/events';
import {TranceManager} from './courierTrack';

const PATH = 'delivery_get_order_num';
const real = handlers[PATH]!;
const {ZinquoTrace} = NativeModules;
const start = jest.spyOn(ZinquoTrace, 'startTrace');
const stop = jest.spyOn(ZinquoTrace, 'stopTrace');
afterEach(() => {
  handlers[PATH] = real;
  // A reset drops the answer along with the calls, so success is set again; the track compares the
  // status as the text 'true'.
  start.mockReset().mockResolvedValue({status: 'true', message: ''});
  stop.mockReset().mockResolvedValue({status: 'true', message: ''});
});
const waiting = (deliver_num: unknown, position_fre?: unknown) => {
  handlers[PATH] = () => done({deliver_num, position_fre});
};
const HOUR = 3600;
/**
 * Without a zone the text is read as local time, which is also what the track's hours use.
 */
const at = (time: string) => jest.setSystemTime(new Date(`2027-03-04T${time}`));
const isOn = () => TranceManager.getTraceCollectingStatus();

test('whoever sets off with an order is followed at once', async () => {
  at('12:00:00');
  waiting('0');
  const app = await openApp({as: 'receiver', route: 'MerchantSelfDeliveryPage', params: {order_id: seeded.taken}});
  await app.wait(11);
  waiting('1');
  app.host.outcomes.camera = 'data:image/png;base64,AAAA';
  await app.type('请输入配送员姓名', '林晚');
  await app.type('请输入配送员电话', '13800000001');
  await app.tap('添加实拍图');
  await app.tap('拍照上传');
  await app.sees('（1/6）');
  await app.tap('确定');
  await app.wait(2);
  expect(start).toHaveBeenCalledTimes(1);
});

test('runs from the login on while orders wait, ends at eleven at night and looks again at six', async () => {
  at('21:00:00');
  waiting('2', '15');
  const app = await openApp({as: 'deliverer'});
  await app.wait(9);
  expect(start).not.toHaveBeenCalled();
  await app.wait(1);
  expect(start.mock.calls).toEqual([['10001_62', 15, 30]]);
  await app.wait(2 * HOUR);
  expect([isOn(), start.mock.calls.length]).toEqual([false, 1]);
  // From about 23:00:10 this reaches 05:54:10, just short of the check at six; the next wait
  // passes it.
  await app.wait(6.9 * HOUR);
  expect(start).toHaveBeenCalledTimes(1);
  await app.wait(0.1 * HOUR + 1);
  expect([isOn(), start.mock.calls.length]).toEqual([true, 2]);
});

// At 23:00:30 the minute is still 23:00, which the range includes, so the track starts at once. At
// 23:01 the next check is 6 h 59 min away, or 25140 seconds.
test.each([
  ['05:59:00', 61, 0, 1],
  ['23:00:30', 1, 1, 1],
  ['23:01:00', 7 * HOUR - 60, 0, 1],
])('a check at %s', async (time, seconds, before, after) => {
  await openApp({as: 'receiver'});
  waiting(1);
  start.mockClear();
  at(time);
  await TranceManager.checkWaitDeliverySelf();
  await settle();
  expect(start).toHaveBeenCalledTimes(before);
  await settle((seconds + 1) * 1000);
  expect(start).toHaveBeenCalledTimes(after);
});

test('ends without waiting orders, after a failed answer and at the logout', async () => {
  at('10:00:00');
  waiting(1);
  const app = await openApp({as: 'receiver'});
  await app.wait(10);
  expect(isOn()).toBe(true);
  waiting('0');
  emit(EventName_OnResume);
  await app.wait(1);
  expect(isOn()).toBe(false);

  waiting(1);
  await TranceManager.checkWaitDeliverySelf();
  handlers[PATH] = () => refuse('系统繁忙');
  await TranceManager.checkWaitDeliverySelf();
  expect(isOn()).toBe(false);

  waiting(1);
  await TranceManager.checkWaitDeliverySelf();
  start.mockClear();
  // Left unawaited, so that the logout overtakes its answer; the following day also passes the
  // hour of the morning check.
  const late = TranceManager.checkWaitDeliverySelf();
  app.host.logOut();
  await app.wait(24 * HOUR);
  void late;
  expect([isOn(), start.mock.calls.length]).toEqual([false, 0]);
});
