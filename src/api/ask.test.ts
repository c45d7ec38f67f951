import {host} from '../../standin/host';
import {platform} from '../../standin/platform';
import {logIn} from '../../test/logIn';
import {LocalStorage, RawStorage} from '../host/LocalStorage';
import {NO_LIMIT} from '../model/limits';
import {ask, forgetAnswersOf} from './ask';

const enter = (member_id: string, account_id = '0') => {
  logIn(member_id ? {member_id, account_id} : null);
};
const turn = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(async () => {
  jest.useFakeTimers();
  host.reset();
  platform.reset();
  await RawStorage.clear();
  host.logIn('10001');
  enter('10001');
});

test('tells success, refusal, no net and nonsense apart without throwing', async () => {
  const outcome = async (path: string) => {
    const answer = ask(path as 'user/center');
    await turn(50);
    const {ok, msg} = await answer;
    return [ok, msg];
  };
  expect(await outcome('user/center')).toEqual([true, expect.any(String)]);
  expect(await outcome('no_such_path')).toEqual([false, expect.stringContaining('no_such_path')]);
  platform.weather.mode = 'nonsense';
  expect(await outcome('user/center')).toEqual([expect.any(Boolean), expect.any(String)]);
  platform.weather.mode = 'offline';
  expect((await outcome('user/center'))[0]).toBe(false);
  platform.weather.mode = 'fine';
});

test.each([
  ['a logout', '', {}, false],
  ['an account switch', '10002', {}, false],
  ["a switch to the member's own sub-account", '10001 62', {}, false],
  ['nothing', '10001', {}, true],
  ['a logout, when the answer is for anybody', '', {forAnybody: true}, true],
])('after %s the answer is delivered or not', async (_, next, options, delivered) => {
  platform.weather.delay = 1000;
  const done = jest.fn();
  void ask('index_get_splash_img', {}, options).then(done);
  await turn(10);
  enter(...(next.split(' ') as [string, string?]));
  await turn(2000);
  platform.weather.delay = 0;
  expect(done).toHaveBeenCalledTimes(delivered ? 1 : 0);
});

test('an answer is kept for its time, until somebody asks anew, and goes with its member', async () => {
  const read = async (options = {}) => {
    const answer = ask('user/center', {}, options);
    await turn(50);
    return (await answer).data?.store_name ?? '';
  };
  const cached = () => read({cacheFor: 60});
  const rename = (name: string) => {
    for (const shop of platform.world.shops) shop.store_name = name;
  };
  rename('甲');
  expect(await cached()).toBe('甲');
  rename('乙');
  expect(await cached()).toBe('甲');
  await turn(62_000);
  expect(await cached()).toBe('乙');
  rename('丙');
  expect([await read(), await cached()]).toEqual(['丙', '丙']);
  expect(await LocalStorage.get('user/center_10001')).not.toBeNull();
  await forgetAnswersOf('10001');
  expect(await LocalStorage.get('user/center_10001')).toBeNull();
});

test.each([[[]], [{}], ['']])('an answer that holds nothing (%j) is not kept', async data => {
  const asked = jest
    .spyOn(platform, 'answer')
    .mockReturnValueOnce({ok: true, text: JSON.stringify({code: 1, status: 1, data})});
  for (const name of [undefined, expect.any(String), expect.any(String)]) {
    const answer = ask('user/center', {}, {cacheFor: 60});
    await turn(50);
    expect((await answer).data?.store_name).toEqual(name);
  }
  expect(asked).toHaveBeenCalledTimes(2);
  asked.mockRestore();
});

test('an employee is refused at once what he has no right to see', async () => {
  logIn({member_id: '10001', account_id: '62'}, ['seller']);
  const asked = jest.spyOn(platform, 'answer');
  const answer = await ask('predeposit_log_list', {} as never);
  expect([answer.ok, answer.msg, asked.mock.calls.length]).toEqual([false, NO_LIMIT, 0]);
  asked.mockRestore();
});

test('secrets never reach the log', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  void ask('buyer_new_reorder', {password: 'geheim1', nested: {hc_token: 'geheim2'}});
  await turn(50);
  expect(log).toHaveBeenCalled();
  expect(JSON.stringify(log.mock.calls)).not.toContain('geheim');
  log.mockRestore();
});
