/*
 * Follows new shops and wholesalers through the steps they must finish before trading. The tests
 * change the simulated world directly or let its platform decide on papers, then compare what the
 * pages show. Their common concern is agreement: pages that count the same steps must reach the
 * same numbers, and nothing may be claimed before it is known. Gifts, deposit prices, refusals and
 * lost answers are tried along the way.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../../test/openApp';
import {AuthType} from '../../model/qualification';
import {store} from '../../store';
import {getUserCenterData} from '../../store/zqData';
import {PublishEntryType, publishEntries} from '../TabBar/publish/publishEntries';

/**
 * Member 10009 is the one that 'newShop' logs in as. It is looked up afresh on each call, and
 * changing the record changes what the platform answers.
 */
const me = (app: App) => app.world.members.find(({member_id}) => member_id === '10009')!;
const count = (app: App, text: string) => app.screen.queryAllByText(text).length;

test('every step that is done earns one gift, and each gift unlocks its orders', async () => {
  const app = await openApp({as: 'newShop', route: 'NewUserZonePage'});
  await app.sees('671');
  await app.tap('立即领取');
  await app.sees('领取成功');
  await app.sees('新手一重礼：完善店铺资料');
  await app.tap('知道了');
  await app.sees('已领取');
  await app.sees(/已解锁1单/);

  // Set behind the app's back, so the page has to be opened again to offer the second gift.
  me(app).licence.state = 'passed';
  await app.open('NewUserZonePage');
  await app.sees('立即领取');
  // The platform books the gift but its answer is lost. The page must admit that it does not know,
  // yet show both gifts as claimed.
  app.platform.weather.mode = 'swallowing';
  await app.tap('立即领取');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  expect(count(app, '已领取')).toBe(2);
  app.platform.weather.mode = 'fine';
  // One entry for the shop's details and one for the licence: the lost answer has not led to a
  // second booking.
  expect(app.world.gifts.map(({type}) => type)).toEqual([1, 3]);

  await app.open('NewUserZonePage');
  // The deposit needs the real name first, which this shop has not proved yet.
  await app.tap('去缴纳');
  await app.sees('您还未完成实名认证，是否完善？');
  await app.tap('去完善');
  await app.at('V1AuthenticationPage');
});

test.each([
  [AuthType.Store, '99', '99.00'],
  [AuthType.License, '49.5', '49.50'],
])('with the gift of step %s a new shop is told the deposit that it is asked for', async (type, told, asked) => {
  const app = await openApp({
    as: 'newShop',
    route: 'NewAuthCard',
    world({members, gifts}) {
      // Otherwise the tap would lead to the question about the real name instead of the payment.
      members.find(({member_id}) => member_id === '10009')!.real_name.state = 'passed';
      gifts.push({member_id: '10009', type, time: 0});
    },
  });
  await app.sees(`新用户只需${told}元，保证金随时可退。`);
  await app.tap('去缴纳');
  await app.sees(new RegExp(asked));
});

test('whoever has been here for long sees the steps and what brings orders', async () => {
  const app = await openApp({as: 'receiver', route: 'NewUserZonePage'});
  await app.sees('诚信保证金');
  await app.seesNot('新店扶持礼包');
  await app.tap('优先抢单');
  await app.at('FastPushMainPage');
});

test('zone, guide, strategy, user centre and deposit agree after each step', async () => {
  const app = await openApp({as: 'newShop'});
  // `home` counts the open steps among three on the guide's first page, `strategy` the finished
  // ones among four, which include the deposit. At the start 2 are open and 1 is done. A refused
  // door photo reopens the shop step, from 0 and 3 back to 1 and 2. The deposit alone moves only
  // the second number, to 4.
  const steps: [passes: () => void, home: number, strategy: number][] = [
    [() => {}, 2, 1],
    [() => app.platform.decide('real_name:10009', 'pass'), 1, 2],
    [() => app.platform.decide('licence:10009', 'pass'), 0, 3],
    [() => app.platform.decide('door_photo:10009', 'refuse', '照片模糊'), 1, 2],
    [() => app.platform.decide('door_photo:10009', 'pass'), 0, 3],
    [() => Object.assign(me(app), {deposit: 9900}), 0, 4],
  ];
  // The steps build on each other in one world, so their order matters.
  for (const [passes, left, done] of steps) {
    passes();
    await app.open('NoviceGuideHomePage');
    await app.sees('接单步骤');
    await app.wait(1);
    expect(count(app, '立即认证')).toBe(left);
    await app.open('NewUserZoneStrategyPage');
    await app.sees('只需4步，即可开始接单');
    await app.wait(1);
    expect(count(app, '已完成')).toBe(done);
    await app.open('NewUserZonePage');
    await app.sees('新店扶持礼包');
    // No gift is claimed in this loop, so every finished step still offers one.
    expect(count(app, '立即领取')).toBe(done);
    await app.open('AuthGuidePage');
    await app.wait(1);
    // This page words its button by the kind of step, so the three labels are added up: with 1
    // step done, 3 must be left.
    expect(count(app, '去认证') + count(app, '去完善') + count(app, '去缴纳')).toBe(4 - done);
  }
  await app.open('NewUserZoneStrategyPage');
  await app.tap('马上去接单');
  await app.at('TabBarPage');
});

// The same event moves the two counts in opposite directions: one page counts open steps, the
// other gifts that can be claimed.
test.each([
  ['NoviceGuideHomePage', '立即认证', 2, 1],
  ['NewUserZonePage', '立即领取', 1, 2],
] as const)('%s follows a paper that passes while it is looked at', async (route, text, before, after) => {
  const app = await openApp({as: 'newShop', route});
  await act(async () => store.dispatch(getUserCenterData()));
  await app.wait(1);
  expect(count(app, text)).toBe(before);
  app.platform.decide('licence:10009', 'pass');
  // The decision alone stays with the platform; the message is what makes the open page ask again.
  app.host.receivePush('营业执照认证已通过', '');
  await app.wait(1);
  expect(count(app, text)).toBe(after);
});

test('the strategy names what comes first, and a refused licence says why', async () => {
  const closed = jest.fn();
  const app = await openApp({as: 'newShop', route: 'NewUserZoneStrategyPage', params: {callback: closed}});
  // Tapping the last step first must name the earliest one missing, not open the payment.
  await app.tap('诚信保证金');
  await app.sees('请完成实名认证');
  app.platform.decide('real_name:10009', 'pass');
  app.platform.decide('licence:10009', 'refuse', '营业执照已过期');
  await act(async () => store.dispatch(getUserCenterData()));
  await app.wait(3);
  await app.tap('营业执照认证');
  await app.at('V1AuthenticationPage');
  await app.sees(/营业执照已过期/);
  await app.open('HelpPage');
  // Several pages have been opened since, yet the callback may run only once.
  expect(closed).toHaveBeenCalledTimes(1);
});

test('a member becomes a wholesaler step by step, then sets up its shop', async () => {
  const app = await openApp({as: 'buyer', route: 'NewUserZoneStrategyPage', params: {type: 'Supplier'}});
  await app.tap('发布商品');
  await app.sees('请完成缴纳保证金');
  // With the deposit in place, the next obstacle is the missing shop name; once that is given, the
  // same row opens the fee settings.
  app.world.members.find(({member_id}) => member_id === '10007')!.deposit = 200000;
  await app.open('NewUserZoneStrategyPage', {type: 'Supplier'});
  await app.wait(3);
  await app.tap('包装费设置');
  await app.sees('请设置批发商店铺名');
  await app.tap('去设置');
  await app.type('请输入店铺名', '禾下花材');
  await app.tap('确定');
  await app.sees('恭喜你已完成以上步骤');
  await app.tap('包装费设置');
  await app.at('HcSPackagFeeSettingsPage');
  // Wherever the app offers to sell flower material, it goes on to the goods.
  const entry = publishEntries.find(({type}) => type === PublishEntryType.SELL_FLOWER)!;
  await app.wait(1);
  // The entry for selling is called directly, to prove that it honours the finished steps as well.
  await act(async () => void entry.open(() => {}));
  await app.at('HcSSelectGoodsPage');
});

test('nobody is told of a wholesaler’s steps, done or open, before they are known', async () => {
  const app = await openApp({route: 'NewUserZoneStrategyPage', params: {type: 'Supplier'}});
  await app.sees('只需3步，即可开始售卖花材');
  await app.seesNot('已完成');

  // This member has finished all steps, as the end of the test shows. While offline the page may
  // therefore neither praise nor urge, and must do so correctly once the answer is there.
  await act(async () => app.host.logIn('10003'));
  await act(async () => store.dispatch(getUserCenterData()));
  app.platform.weather.mode = 'offline';
  await app.open('NewUserZoneStrategyPage', {type: 'Supplier'});
  await app.sees('店铺运营');
  await app.seesNot('去设置');
  app.platform.weather.mode = 'fine';
  await app.open('NewUserZoneStrategyPage', {type: 'Supplier'});
  await app.sees('恭喜你已完成以上步骤');
});
