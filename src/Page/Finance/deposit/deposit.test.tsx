/*
 * Plays through paying and withdrawing a shop's deposit as different members, checking both the
 * texts on screen and the records in the simulated world. `openDeposit` opens the payment page
 * with two callbacks to count; the withdrawal tests call `openApp` directly. Sums in the world are
 * whole hundredths of a yuan while the screen shows yuan, so 30050 stands for 300.50. Failures are
 * staged by mocking single handlers or by changing the platform's weather, mostly after the page
 * has opened.
 */
import {Linking} from 'react-native';
import {done, refuse} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp, type people} from '../../../../test/openApp';
import {store} from '../../../store';
import {updateUserCenterData} from '../../../store/zqData';

type World = App['world'];
/**
 * Returns once the heading of the ways to pay shows, so a test can tap a way at once. `params` is
 * spread last and may replace the callbacks.
 */
async function openDeposit(as: keyof typeof people, params = {}, world?: (world: World) => void) {
  const callback = jest.fn();
  const saasCallback = jest.fn();
  const app = await openApp({as, route: 'V2DepositRechargePage', params: {callback, saasCallback, ...params}, world});
  await app.sees('支付方式');
  // The app becomes the prototype: its own helpers stay reachable, and the additions do not change
  // the app object itself.
  return Object.assign(Object.create(app) as typeof app, {
    callback,
    saasCallback,
    // Expects the sum to be set already, by a proposal or a tap, because it ends by confirming.
    async pay(way: string) {
      await app.tap(way);
      await app.wait(1);
      await app.tap('确定');
    },
  });
}
/**
 * Gives the record itself, not a copy, so assigning to it changes the world. An unknown id gives
 * undefined, and the test then fails at the first property used.
 */
const member = (id: string) => (world: World) => world.members.find(({member_id}) => member_id === id)!;

test('what is missing is proposed, paid from the balance, and opens the way to the guide', async () => {
  const app = await openDeposit('releaser', {}, world => {
    // 1000.00 needed less 300.50 paid leaves 699.50, the sum that the field must propose.
    member('10002')(world).deposit = 30050;
  });
  await app.sees('您的保证金还差699.50元，补足后即可接单');
  await app.tap('缴纳金额');
  await app.sees('不限');
  await app.tap('知道了');
  expect(app.screen.getByPlaceholderText('请输入缴纳金额').props.value).toBe('699.50');
  // 100 is below the missing 699.50, so the page must name the least sum instead of going on to
  // the password.
  await app.type('请输入缴纳金额', '100');
  await app.pay('余额支付');
  await app.sees('至少缴纳699.50元，才能解锁接单权限');
  await app.tap('1000元');
  await app.wait(1);
  await app.tap('确定');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.wait(2);
  await app.sees('缴纳成功！');
  // 30050 + 100000 = 130050, and the same 100000 has left the balance of 800000.
  expect(member('10002')(app.world)).toMatchObject({deposit: 130050, balance: 700000});
  await app.tap('学习接单');
  await app.wait(1);
  await app.tap('下一步图示');
  await app.sees('下一步 (3)');
  await app.wait(3);
  await app.tap('下一步');
  await app.tap('跳过');
  await app.wait(1);
  await app.tap('返回');
  await app.at('TabBarPage');
  // Leaving through the guide must run each callback exactly once, the second one with `true`.
  expect([app.callback.mock.calls.length, app.saasCallback.mock.calls]).toEqual([1, [[true]]]);
});

test('a lost answer never costs a deposit twice', async () => {
  const app = await openDeposit('releaser', {}, world => {
    member('10002')(world).deposit = 0;
  });
  // Set after the page has opened, so that its first reads still get their answers.
  app.platform.weather.mode = 'swallowing';
  await app.pay('余额支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  // The page has read the deposit again: it was paid, and nothing is missing any more.
  await app.sees('缴纳成功');
  await app.seesNot(/补足后即可接单/);
  // One payment of 1000.00. A repeated one would leave 200000 and 600000.
  expect(member('10002')(app.world)).toMatchObject({deposit: 100000, balance: 700000});
});

test('what keeps a payment from going through is told, and the way to pay stays chosen', async () => {
  const app = await openDeposit('receiver');
  await app.tap('1000元');
  // No way has been tapped yet, so this tries the one the page chose itself, which opens another
  // app by a link. Only the next opening fails.
  jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no such app'));
  await app.tap('确定');
  await app.sees('支付应用打开失败');
  await app.pay('余额支付');
  // Refuses one request only. The last 确定 below comes without tapping a way again, so reaching the
  // password shows that the balance is still chosen.
  jest.spyOn(handlers, 'finance_new_new_deposit').mockImplementationOnce(() => refuse('系统繁忙'));
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('系统繁忙');
  await app.wait(1);
  await app.tap('确定');
  await app.sees('支付密码');
});

test('a shop that lacks no deposit may choose the balance before the sum', async () => {
  const app = await openDeposit('receiver');
  // `pay` does not fit here: it confirms right after the way, before a sum could be tapped.
  await app.tap('余额支付');
  await app.tap('1000元');
  await app.tap('确定');
  await app.sees('支付密码');
});

test('without any way to pay the button says so', async () => {
  // Has to stand before the page opens, since the one empty answer is meant for the page's own
  // question.
  jest.spyOn(handlers, 'pay_payment').mockImplementationOnce(() => done({}));
  const app = await openDeposit('receiver');
  await app.tap('1000元');
  await app.tap('确定');
  await app.sees('请选择支付方式');
});

test('who wants to sell flower material reads how much deposit that needs, also after paying too little', async () => {
  const app = await openDeposit('releaser', {isSupplier: '1'}, world => {
    member('10002')(world).deposit = 0;
  });
  // Selling needs 2000.00, twice what taking orders needs. With 100000 paid, 1000.00 is still
  // missing below.
  await app.sees('您的保证金还差2000.00元，补足后即可销售花材');
  member('10002')(app.world).deposit = 100000;
  const again = await openApp({as: 'releaser', again: true, route: 'V2DepositRechargePage', params: {isSupplier: '1'}});
  await again.sees('您的保证金还差1000.00元，补足后即可销售花材');
});

test('a shop that paid before stays where it came from, also while its record is not known', async () => {
  const app = await openApp({as: 'receiver'});
  // Taken before the spy replaces it: calling `app.platform.answer` inside the mock would call the
  // mock again without end.
  const {answer} = app.platform;
  const line = jest.spyOn(app.platform, 'answer');
  line.mockImplementation(request => (request.path === 'user_center' ? {ok: false, text: ''} : answer(request)));
  // Empties the stored record too; with `user_center` failing, the page cannot learn whether the
  // shop paid before.
  store.dispatch(updateUserCenterData({}));
  await app.open('V2DepositRechargePage', {});
  app.host.outcomes.payment = 'paid';
  await app.tap('1000元');
  app.platform.weather.delay = 900;
  await app.tap('确定');
  await app.sees('缴纳成功');
  await app.wait(0.3);
  // Another press after the success must not create a second order, as the count below checks.
  await app.tap('确定');
  await app.wait(3);
  expect(app.world.pay_orders).toHaveLength(1);
  line.mockRestore();
  await app.at('V2DepositRechargePage');
});

test('the first deposit of a new shop leads to the user centre, and to what it still lacks', async () => {
  const app = await openApp({as: 'newShop', tabs: true});
  await app.open('V2DepositRechargePage', {});
  app.host.outcomes.payment = 'paid';
  await app.sees('您的保证金还差99.00元');
  await app.tap('确定');
  await app.sees('缴纳成功');
  await app.wait(1);
  await app.wait(1);
  await app.at('TabBarPage');
  expect(app.screen.getByRole('tab', {name: '我的'})).toBeSelected();
  await app.wait(1);
  await app.sees('第3步，去实名认证，解锁更多交易功能');
  await app.seesNot('下一步');
  await app.open('BuyFastPushPage');
  await app.tap('西湖区');
  await app.tap('1个月');
  await app.sees('1张可用');
});

test('the first deposit of a releaser is news, and leads to the pool with its rules', async () => {
  const app = await openDeposit('releaser', {}, world => {
    // `deposit_since` is cleared as well, so that this counts as a first deposit and not as
    // filling up an earlier one.
    Object.assign(member('10002')(world), {deposit: 0, deposit_since: 0});
  });
  await app.pay('余额支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.tap('马上去接单');
  await app.sees(/^知道了\(/);
});

test('what keeps the deposit back is named, with the way to it; a free part goes to the balance', async () => {
  const held = await openApp({as: 'receiver', route: 'DepositWithdrawPage'});
  await held.tap(/^可提金额/);
  await held.tap(/^未完成订单的金额/);
  await held.at('OrderSearchPage');

  const app = await openApp({as: 'releaser', route: 'DepositWithdrawPage'});
  await app.tap('确定');
  await app.sees('请输入正确的金额');
  // One hundredth more than the 1000.00 deposited, the smallest sum that must be refused.
  await app.type('请输入提取金额', '1000.01');
  await app.wait(1);
  await app.tap('确定');
  await app.sees('保证金不足');
  await app.type('请输入提取金额', '400');
  await app.wait(1);
  await app.tap('确定');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('保证金提取成功');
  await app.at('TabBarPage');
  // 400.00 moves over: 100000 - 40000 = 60000 and 800000 + 40000 = 840000.
  expect(member('10002')(app.world)).toMatchObject({deposit: 60000, balance: 840000});
});

test('a wholesaler is warned before the shop in the mall closes', async () => {
  const app = await openApp({
    as: 'supplier',
    route: 'DepositWithdrawPage',
    world: world => {
      world.mall_orders = [];
    },
  });
  await app.type('请输入提取金额', '3500');
  await app.tap('确定');
  await app.sees(/Zinquo商城店铺将自动闭店/);
  await app.tap('取消');
  await app.wait(1);
  // 3500 brings the warning and 3000 goes straight to the password, so the limit lies somewhere
  // from 3000 up to 3500.
  await app.type('请输入提取金额', '3000');
  await app.tap('确定');
  await app.sees('支付密码');
});
