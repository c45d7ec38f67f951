/*
 * Drives `Writer` through a mounted screen and a simulated server, and checks both what the member
 * is told and what is really paid. `open` merges a test's changes into `DEPOSIT` and logs the
 * member in; each tap then sends whatever the shared `write` holds at that moment. `told` gathers
 * the callbacks and outcomes in order, while `paid` compares the deposit with its value at the
 * start. The platform's `weather` loses or delays answers, so a change can be made on the server
 * although the screen hears nothing.
 */
import {act} from '@testing-library/react-native';
import {type ComponentType, createRef} from 'react';
import {Text} from 'react-native';
import {logIn} from '../../../test/logIn';
import {openComponent} from '../../../test/openApp';
import {EventName_LoginStatusListener, emit} from '../../host/events';
import {compared} from '../../services/proof';
import {Acting} from '../Acting';
import type {WriteTo} from './Writer';

type Deposit = WriteTo<'finance_new_new_deposit'>;
/**
 * Read at the tap and not when the screen mounts, so a test can replace it between two taps to
 * stand for an edited form or another order.
 */
let write: Deposit;
let told: string[] = [];
/**
 * Looks `told` up when it is called, so the callbacks in the shared `DEPOSIT` still write to the
 * right list after `open` has replaced it. It returns undefined, which `Writer` takes as a record
 * that was read; false alone means a failed reading.
 */
const log = (word: string) => () => void told.push(word);
class Screen extends Acting<{name?: string}> {
  send = async () => {
    const {outcome} = await this.write(write);
    // Comes after 'read' and 'followed', because `Writer` runs `reload` and `done` before its
    // promise resolves.
    told.push(outcome);
  };
  render() {
    return <Text onPress={this.send}>{this.props.name ?? '缴纳'}</Text>;
  }
}
const PAID = {pay_type: '1', deposit_amount: '100'};
const DEPOSIT: Deposit = {
  path: 'finance_new_new_deposit',
  params: PAID,
  password: {field: 'pay_password', warning: '保证金 100.00元'},
  cover: true,
  // As a function it has the last word over the server's message, whereas the plain string in
  // `fails` gives way to it.
  says: () => '缴纳成功',
  fails: '缴纳失败',
  reload: log('read'),
  done: log('followed'),
};

/** A screen on which the member pays a deposit of 100 from the balance. */
async function open(change: Partial<Deposit> = {}, account_id = '0', shown: ComponentType = Screen) {
  // An explicit `password: undefined` overrides the default too, which is how some tests skip the
  // password dialog.
  write = {...DEPOSIT, ...change};
  told = [];
  const app = await openComponent(shown);
  app.host.logIn('10001', account_id === '0' ? '' : account_id);
  logIn({member_id: '10001', account_id}, ['finance']);
  const me = app.world.members.find(({member_id}) => member_id === '10001')!;
  const before = me.deposit;
  // The new object inherits from `app`, so all its helpers remain available beside the ones added
  // here.
  return Object.assign(Object.create(app) as typeof app, {
    me,
    // The member's deposit is kept in hundredths: a payment of '100' raises it by 10000, which
    // gives 100 here.
    paid: () => (me.deposit - before) / 100,
    async enter(password = '123456') {
      await app.type('请输入Zinquo支付密码', password);
      await app.press('确定');
      await app.settle(50);
    },
  });
}

test('a change is asked about, paid for, told and read again', async () => {
  const app = await open({question: {text: '现在缴纳吗？', ok: '现在缴纳'}});
  await app.press('缴纳');
  await app.press('取消');
  await app.wait(1);
  expect(told).toEqual(['unsent']);
  await app.press('缴纳');
  await app.press('现在缴纳');
  await app.wait(1);
  await app.enter();
  await app.sees('缴纳成功');
  // The cancelled round adds just 'unsent'; the second one reads the record, follows up and then
  // reports its outcome.
  expect([app.paid(), ...told]).toEqual([100, 'unsent', 'read', 'followed', 'done']);
});

// Each row holds a name, the password to type, changes to the deposit, the expected message and a
// preparation of the member. An empty password means that no password is entered.
test.each<[string, string, Partial<Deposit>, string, (me: {pay_password: string}) => void]>([
  ['a wrong password', '000000', {}, '支付密码错误，还可输入4次', () => {}],
  [
    'no password',
    '',
    {},
    '请先设置支付密码',
    me => {
      me.pay_password = '';
    },
  ],
  ['a refusal that the screen deals with', '000000', {refused: ({msg}) => msg}, '', () => {}],
])('%s changes nothing', async (_, password, change, message, prepare) => {
  const app = await open(change);
  prepare(app.me);
  await app.press('缴纳');
  if (password) await app.enter(password);
  if (message) await app.sees(message);
  else await app.seesNot(/支付密码错误/);
  expect([app.paid(), told.includes('followed')]).toEqual([0, false]);
});

// 缴纳 is tapped once: `Writer` keeps the prepared params and loops back to the password alone.
test('a mistyped password is asked for once more, and nothing else', async () => {
  const app = await open({});
  await app.press('缴纳');
  await app.enter('000000');
  await app.sees('支付密码错误，还可输入4次');
  await app.wait(1);
  await app.enter();
  await app.sees('缴纳成功');
  expect(app.paid()).toBe(100);
});

test('after a lost answer nobody pays twice: the record has to be read first', async () => {
  let readable = false;
  const app = await open({reload: () => readable});
  app.platform.weather.mode = 'swallowing';
  await app.press('缴纳');
  await app.enter();
  await app.sees('网络不稳定，没有收到结果，请稍后查看，避免重复操作');
  // The server has taken the 100 although the screen knows only silence, so sending again would
  // pay twice.
  expect([app.paid(), ...told]).toEqual([100, 'silent']);
  app.platform.weather.mode = 'fine';
  // The loop assigns the outer `readable` before each tap. With false the change stays unknown and
  // blocks the next one; with true it is 'unclear', since there is no `made`, and is forgotten.
  // Neither tap sends anything or asks for a password, but the tap after the loop does.
  for (readable of [false, true]) {
    await app.press('缴纳');
    await app.sees(readable ? '网络已恢复，请再试一次' : '网络连接失败，请检查网络');
    await app.settle(600);
    await app.seesNot('支付密码');
  }
  await app.press('缴纳');
  await app.sees('支付密码');
});

test('a page that could not be read after a lost answer shows its latest state by itself, once the line is back', async () => {
  // `push` returns the new length, which is never 0, so the result is whether the weather is fine.
  const app = await open({reload: () => told.push('read') && app.platform.weather.mode === 'fine'});
  app.loseLineAt('finance_new_new_deposit');
  await app.press('缴纳');
  await app.enter();
  // Long enough for two later looks, ten seconds apart. Neither adds a 'read', because without
  // `made` the page is left alone until the line is up.
  await app.wait(21);
  expect(told).toEqual(['read', 'silent']);
  app.platform.weather.mode = 'fine';
  await app.wait(11);
  await app.sees('网络已恢复，请以页面上的最新状态为准');
  expect([app.paid(), ...told]).toEqual([100, 'read', 'silent', 'read']);
  await app.press('缴纳');
  await app.sees('支付密码');
});

test.each([
  ['at once', true],
  ['at the next tap', false],
])('a lost answer to a change that the record shows is a success, %s', async (_, first) => {
  let readable = first;
  const app = await open({reload: () => readable, made: () => true});
  app.platform.weather.mode = 'swallowing';
  await app.press('缴纳');
  await app.enter();
  readable = true;
  // In the first case the record is readable straight after the silence. In the second the next
  // tap reads it, finds the same change already made and reports that success instead of sending
  // another.
  if (!first) {
    await app.sees('网络不稳定，没有收到结果，请稍后查看，避免重复操作');
    await app.press('缴纳');
  }
  await app.sees('缴纳成功');
  expect([app.paid(), told.filter(word => word === 'followed').length]).toEqual([100, 1]);
});

test('a form that was changed before its first form is known as sent tells that the change was not', async () => {
  let readable = false;
  const app = await open({reload: () => readable, made: () => true});
  app.platform.weather.mode = 'swallowing';
  await app.press('缴纳');
  await app.enter();
  readable = true;
  // The other amount makes this a different change under the same empty `about`. The tap therefore
  // settles the first one and leaves the 200 unsent.
  write = {...write, params: {pay_type: '1', deposit_amount: '200'}};
  await app.press('缴纳');
  await app.sees('之前的操作已成功，这次的还没有提交');
  expect(app.paid()).toBe(100);
});

test('what is known late of one change lets no second tap through while the next is under way', async () => {
  // Lets the test decide when, and with what, each look at the record is answered; every call of
  // `made` puts a new resolver here.
  let tell = (_: boolean | undefined) => {};
  const made = () =>
    new Promise<boolean | undefined>(resolve => {
      tell = resolve;
    });
  const app = await open({about: '订单1024', made, password: undefined, params: {...PAID, pay_password: '123456'}});
  app.platform.weather.mode = 'swallowing';
  await app.press('缴纳');
  await app.wait(1);
  tell(undefined);
  await app.sees('网络不稳定，没有收到结果，请稍后查看，避免重复操作');
  app.platform.weather.mode = 'fine';
  await app.wait(11); // It looks again, and the line is slow.
  // Another `about` is not held back by the unanswered order and may be sent at once.
  write = {...write, about: '订单2048'};
  app.platform.weather.delay = 15_000;
  await app.press('缴纳');
  // This news arrives while the second change is running, so it is dropped for now and the first
  // change stays unknown. Following it up here must not free the writer, which the next tap
  // checks.
  tell(true);
  await app.wait(1);
  await app.press('缴纳');
  await app.sees('数据提交中...');
  await app.wait(16);
  expect(app.paid()).toBe(200);
  app.platform.weather.delay = 0;
  await app.wait(11);
  // Answers a fresh look, now that nothing is running. The message carries the name of its order,
  // and the total stays at two payments of 100.
  tell(true);
  await app.sees('订单1024：缴纳成功');
  expect(app.paid()).toBe(200);
});

test('an answer that never comes takes the cover away, and a second tap meanwhile sends nothing', async () => {
  const app = await open({password: undefined});
  app.platform.weather.delay = 90_000;
  await app.press('缴纳');
  await app.press('缴纳');
  await app.sees('数据提交中...');
  expect(app.host.surfaces.get().hud).toBeDefined();
  await app.wait(31);
  // `Writer` stops waiting after 30 seconds, well before the 90 of the delay. 'unsent' belongs to
  // the second tap; 'read' and 'silent' end the first.
  expect([app.host.surfaces.get().hud !== undefined, ...told]).toEqual([false, 'unsent', 'read', 'silent']);
});

test('the cover is there while a record is looked at before the sending, and goes for the password', async () => {
  let seen = (_: number) => {};
  // Stays pending until the test calls `seen`, which holds the change at the step before the
  // password.
  const look = () => new Promise<number>(resolve => (seen = resolve));
  const app = await open(compared(PAID, look, () => true));
  const isCovered = () => app.host.surfaces.get().hud !== undefined;
  await app.press('缴纳');
  expect(isCovered()).toBe(true);
  await act(async () => seen(0));
  await app.sees('忘记支付密码?');
  expect(isCovered()).toBe(false);
});

test('a row that has gone sends nothing, and keeps the others from nothing', async () => {
  const row = createRef<Screen>();
  class List extends Acting<object, {isShort?: boolean}> {
    state = {isShort: false};
    render() {
      return (
        <>
          <Screen />
          {!this.state.isShort && <Screen ref={row} name="第二行" />}
          <Text onPress={() => this.setState({isShort: true})}>收起</Text>
        </>
      );
    }
  }
  const app = await open({password: undefined, params: {...PAID, pay_password: '123456'}}, '0', List);
  // Taken while the row is mounted, since React empties the ref when the row goes.
  const {send} = row.current!;
  await app.press('收起');
  // Whether the call rejects or resolves does not matter here; the balance and the other row's
  // payment afterwards do.
  await send().catch(() => {});
  expect(app.paid()).toBe(0);
  await app.press('缴纳');
  await app.sees('缴纳成功');
});

test('a sub-account needs the right', async () => {
  const app = await open({}, '62');
  // Replaces the 'finance' right that `open` has given. The change stops before any question or
  // password, so 'unsent' is all that is told.
  logIn({member_id: '10001', account_id: '62'}, ['seller']);
  await app.press('缴纳');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  expect(told).toEqual(['unsent']);
});

test('only a record that shows that nothing has happened makes silence a failure', async () => {
  // With `made` saying false the record counts as 'open', and `fails` is shown. Without `made` the
  // same silence would stay unclear and not be called a failure.
  const app = await open({reload: () => true, made: () => false});
  app.platform.weather.mode = 'offline';
  await app.press('缴纳');
  await app.enter();
  await app.sees('缴纳失败');
  expect(app.paid()).toBe(0);
});

test('a record that is slow to come tells once what has become of a change, and the next member nothing', async () => {
  // Takes 12 seconds where `Writer` waits 10, so the first look ends without a result and a later
  // one finds the change. The slow reading that still finishes must not follow it up a second
  // time.
  const slowly = () => new Promise(resolve => setTimeout(() => resolve(true), 12_000));
  const app = await open({reload: slowly, made: () => true});
  app.platform.weather.mode = 'swallowing';
  await app.press('缴纳');
  await app.enter();
  await app.wait(45);
  expect(told.filter(word => word === 'followed')).toEqual(['followed']);

  // Undefined means that nobody answered, so the looks would go on for as long as the change is
  // remembered.
  const made = jest.fn(() => undefined);
  const next = await open({reload: () => true, made});
  next.platform.weather.mode = 'swallowing';
  await next.press('缴纳');
  await next.enter();
  await next.wait(11);
  const asked = made.mock.calls.length;
  await act(async () => emit(EventName_LoginStatusListener, true));
  await next.wait(30);
  // One look came right after the silence and one ten seconds later. The login then ends them: 30
  // more seconds add none.
  expect([asked, made.mock.calls.length]).toEqual([2, 2]);
});
