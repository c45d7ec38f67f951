/*
 * Runs the app against simulated servers and reads from the screen what a member's own pages show,
 * from balances and certification to shops, orders and guides. A test opens the app as one of the
 * prepared people, often changes the servers' records through app.world, and then lets the app
 * notice by a push, an emitted event, a change of tab or a return from another page. Tests of
 * failures either set the weather of the platform to failing or replace its answer method for
 * chosen paths. Such a replacement outlasts a single opening of the app, so these tests restore it
 * themselves.
 */
import {act} from '@testing-library/react-native';
import {platform} from '../../../standin/platform';
import {take, tellTaker} from '../../../standin/platform/orders/flow';
import {seeded} from '../../../standin/platform/orders/seeded';
import {asksMall, buys} from '../../../test/mall';
import {type App, openApp, type people} from '../../../test/openApp';
import {
  EventName_AppDataRefreshListener,
  EventName_OPEN_NEW_USER_GUIDE,
  EventName_ReceivePush,
  EventName_Store_Complete_Auth,
  emit,
} from '../../host/events';
import {NO_LIMIT} from '../../model/limits';
import {GoBack, PushToPage} from '../../navigation';
import {store} from '../../store';
import {changeUserType} from '../../store/zqData';
import {PushToHCSC, PushToNKStore} from '../../webProjects';

const tap = (app: App, text: string | RegExp) => app.tap(text);
/**
 * Waits for the finance block, so that a test begins with the page drawn. Without a person it
 * opens as a visitor. It does not suit a person who lacks that block, such as the deliverer below,
 * who is opened through openApp directly.
 */
const open = async (as?: keyof typeof people, world?: (world: App['world']) => void) => {
  const app = await openApp({as, world, route: 'NewUserCenterPage'});
  await app.sees('财务中心');
  return app;
};

// A member's hidden balance reads as asterisks and a visitor's as dashes, so the two cases can be
// told apart before anything is tapped. The amount appears once 显示余额 has been tapped.
test("money stays hidden until asked for, and a visitor's taps ask for the login", async () => {
  const app = await open('receiver');
  await app.sees('****');
  await tap(app, '显示余额');
  await app.sees('5000.00');
  const visitor = await open();
  await visitor.sees('--');
  for (const text of ['提现', '准时送达率']) {
    await tap(visitor, text);
    await visitor.sees('登录 Zinquo');
    // The login is closed after each tap, so that in the second round it can be seen only if that
    // tap has opened it again.
    await tap(visitor, '关闭');
  }
});

// Each row gives the title, the fields to overwrite in the member's record, and the words that
// must answer a tap on 充值.
test.each([
  ['an account at risk may not recharge', {is_cash: '0'}, /充值功能已被关闭/],
  ['without a trading score neither', {store_credit_points: 0}, '你当前交易分为0无法进行充值'],
])('%s', async (_, change, words) => {
  // No route is given here: the page is opened further down, after the answers have been altered,
  // so that its own request already gets the changed record.
  const app = await openApp({as: 'receiver'});
  const {answer} = app.platform;
  // Just the answer for user/center is rewritten, and the others pass through as given. The change
  // is spread last over the data, so {is_cash: '0'} replaces that one field while the rest of the
  // record stays as the servers sent it.
  jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer.call(app.platform, request);
    if (request.path !== 'user/center') return given;
    const whole = JSON.parse(given.text);
    return {...given, text: JSON.stringify({...whole, data: {...whole.data, ...change}})};
  });
  await app.open('NewUserCenterPage');
  await app.sees('苔与云雀花店');
  await tap(app, '充值');
  await app.sees(words);
  jest.restoreAllMocks();
});

test('a shop reads whether it gets orders, and its balance says when it is low', async () => {
  // This very object is pushed into the world, so the later Object.assign on it changes what the
  // servers hold without another search. It starts with the alert off, which is why no warning may
  // show at first.
  const purse = {member_id: '10001', bonus: 0, vip_withdrawals: 0, alert: false, alert_amount: ''};
  const app = await openApp({as: 'receiver', tabs: true, world: ({purses}) => void purses.push(purse)});
  const own = app.world.shops.find(({member_id}) => member_id === '10001')!;
  await tap(app, '我的');
  await app.sees('正常接单');
  await app.seesNot(/余额已不足/);
  own.closed = true;
  // The limit lies just above the balance: 5000.00 is less than 5001, so the warning is due.
  Object.assign(purse, {alert: true, alert_amount: '5001'});
  // Nothing is emitted after the records change. Leaving the tab and coming back is what has to
  // make the page read them again.
  await tap(app, '首页');
  await tap(app, '我的');
  await app.sees(/余额已不足5001元/);
  // The warning is dismissed first, and then the page beneath it is used.
  await tap(app, '暂不充值');
  await tap(app, '接单已关闭');
  await tap(app, '查看信用分');
  await app.at('CreditPointsPage');
});

test('while the servers fail, nobody reads that he lacks what he has', async () => {
  // Words that claim a lack: no shop, a missing certificate, a service still to open, a poor
  // grade. The last part catches figures that end in zero, such as ¥0.00, 0单 or 0个, which a page
  // might draw from a record that it has not received.
  const lacks = /还没有店铺|资质\d|开通(Nookery|批发商)|休息中|较差|去认证|仅需|0(\.00|单|个)$/;
  for (const as of ['receiver', 'releaser', 'supplier'] as const)
    for (const route of ['NewUserCenterPage', 'ZqHomePage', 'UserCenterPage'] as const) {
      const app = await openApp({as});
      // The app is opened while the servers still answer, and they fail from here on. What is
      // tested is therefore a member who is logged in but whose page cannot load, for three people
      // on three pages each.
      app.platform.weather.mode = 'failing';
      await app.open(route);
      // The failures need time to arrive. Looking at once could pass merely because nothing had
      // been drawn yet.
      await app.wait(3);
      await app.seesNot(lacks);
    }
});

test('a certified school is not sent to its certification while only the academy fails', async () => {
  // The method is kept before it is replaced, because the replacement calls it for the paths that
  // are meant to succeed.
  const {answer} = platform;
  const failing = jest
    .spyOn(platform, 'answer')
    .mockImplementation(request => (/org_center/.test(request.path) ? {ok: false, text: ''} : answer(request)));
  const app = await open('school');
  await app.wait(1);
  // Shows that the academy was really asked and so really failed. Without this, the absence of the
  // words below could also mean that no request had been made.
  expect(failing.mock.calls.some(([{path}]) => /org_center/.test(path))).toBe(true);
  await app.seesNot(/机构认证|未认证/);
  // With the record unknown, sharing answers that the data is still loading, while the management
  // of the blacklist, which can do without it, opens its page.
  await tap(app, '分享主页');
  await app.sees('数据加载中，请稍候');
  await tap(app, '黑名单管理');
  await app.at('ZurIvStudentManagerPage');
  // The counterpart: here the review is refused and the member has no organisation. The academy
  // still fails during this second opening, so the call to certify cannot come from a fresh
  // org_center answer.
  const refused = ({organisations, members}: App['world']) => {
    organisations.find(({member_id}) => member_id === '10006')!.review = 'refused';
    members.find(({member_id}) => member_id === '10006')!.org_id = '';
  };
  await openApp({as: 'school', route: 'NewUserCenterPage', world: refused});
  await app.sees('机构认证');
  await app.wait(1);
  await app.seesNot('未认证');
  failing.mockRestore();
});

test('a certified florist whose academy record has not come is not sent to the certification', async () => {
  const {answer} = platform;
  // Paths that begin with hy_ fail while the page loads; the others, the member's own record among
  // them, are answered as usual.
  const failing = jest
    .spyOn(platform, 'answer')
    .mockImplementation(request => (/^hy_/.test(request.path) ? {ok: false, text: ''} : answer(request)));
  const app = await open('florist');
  await app.wait(1);
  // The servers answer again from here on. The first tap still finds no academy record and says
  // that it is loading; after one wait the second tap leads to the income page.
  failing.mockRestore();
  await tap(app, '查看全部');
  await app.sees('数据加载中，请稍候');
  await app.wait(1);
  await tap(app, '查看全部');
  await app.at('ZurIvMyIncomePage');
});

test('a school keeps its name on its home when only the academy fails later', async () => {
  // The app starts with the academy answering, so the name of the school is known before the
  // failure begins.
  const app = await openApp({as: 'school', tabs: true});
  await tap(app, '我的');
  const {answer} = platform;
  const failing = jest
    .spyOn(platform, 'answer')
    .mockImplementation(request => (/org_center/.test(request.path) ? {ok: false, text: ''} : answer(request)));
  // The push makes the app ask again, now with the academy failing. A dash on the home tab would
  // mean that the failed answer had wiped out the name known before.
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.wait(1);
  await tap(app, '首页');
  await app.seesNot('-');
  failing.mockRestore();
});

test('money can be taken out and paid in while the record of a verified member has not come', async () => {
  const app = await openApp({as: 'receiver'});
  // Every request fails from here on. An unknown verification must not be taken for a missing one,
  // so both entries still have to lead to their pages.
  app.platform.weather.mode = 'failing';
  for (const [entry, page] of [
    ['充值', 'FinancialChargePage'],
    ['提现', 'FinacialWithdrawPage'],
  ] as const) {
    await app.open('NewUserCenterPage');
    await tap(app, entry);
    await app.at(page);
  }
});

test('a new shop is led to its next step, and told what it has reached', async () => {
  // The new shop has four steps ahead of it. The first button leads to the certification, and the
  // guide page leads from its deposit entry to the payment of it.
  const app = await open('newShop');
  await app.sees('仅需4步，就可使用花店端全部功能');
  await tap(app, '去认证');
  await app.at('V1AuthenticationPage');
  await app.open('AuthGuidePage');
  await app.sees('诚信保证金');
  await tap(app, '去缴纳');
  await app.at('V2DepositRechargePage');
});

test('counts stand at the states of the orders, and lead there', async () => {
  const app = await open('receiver');
  await tap(app, '待配送');
  await app.at('OrderListMainPage');
  await app.open('NewUserCenterPage');
  // The block changes from orders received to orders placed, so the next entry leads to the other
  // list, ReleaseOrderMainPage.
  await tap(app, '我的下单');
  await tap(app, '报价单');
  await app.at('ReleaseOrderMainPage');
});

test('whoever may trade flower material finds what was bought, offered and sold', async () => {
  const app = await open('receiver');
  // The page behind each entry. Purchases go to a page of the app under either of their two names,
  // while what was offered or sold opens in the web view.
  const ways = {
    购买的花材: 'HcOrderManagePage',
    待收货: 'HcOrderManagePage',
    发布的闲置: 'WebViewPage',
    售出的花材: 'WebViewPage',
  } as const;
  // The second column is the name under which a type finds its purchases. With the two entries
  // common to all five types this makes fifteen taps.
  for (const [type, bought] of [
    ['RECEIVE', '待收货'],
    ['RELEASE', '待收货'],
    ['BUYER', '待收货'],
    ['HYTEACHER', '购买的花材'],
    ['HYORG', '购买的花材'],
  ] as const) {
    // The type is changed in the store while the page is open, so the entries have to follow
    // without a new login.
    await act(async () => void store.dispatch(changeUserType(type)));
    for (const way of [bought, '发布的闲置', '售出的花材'] as const) {
      await tap(app, way);
      await app.at(ways[way]);
      // A tap has led away, so the page is opened again for the next entry.
      await app.open('NewUserCenterPage');
    }
  }
});

test('a sub-account finds only what it may use', async () => {
  // Opened without the helper above, because this person must not see the finance block for which
  // it waits.
  const app = await openApp({as: 'deliverer', route: 'NewUserCenterPage'});
  await app.sees('接单管理');
  for (const text of ['财务中心', '我的下单', '优先抢单', '信用分']) await app.seesNot(text);
  await app.sees('搜索订单');
  // The list of rights is replaced and not added to. After the push the one new right brings its
  // entry, and the search for orders, which it does not cover, has to disappear.
  app.world.groups.find(({group_id}) => group_id === '82')!.applimits = ['app_store|store_sem'];
  app.host.receivePush('', '');
  await app.sees('竞价霸榜');
  await app.seesNot('搜索订单');
});

test('who keeps a wholesaler’s goods does not come to its orders through the mini program', async () => {
  const app = await openApp({as: 'goodsKeeper', route: 'NewUserCenterPage'});
  // The way through the mini program must meet the same refusal as any use without the right, and
  // not open the orders.
  await tap(app, '小程序');
  await app.sees(NO_LIMIT);
});

test('a wholesaler lets its shop rest, and sees what was sold', async () => {
  const app = await open('supplier');
  // Closing takes two taps, the state itself and then the confirmation. Both the servers' record
  // and the page are checked afterwards, since a page that merely changed its own words would pass
  // the second check alone.
  await tap(app, '营业中');
  await tap(app, '确定');
  await app.settle(300);
  expect(app.world.wholesalers[0]).toMatchObject({is_open: false});
  await app.sees('休息中');
  await tap(app, '订单总额');
  await app.at('HcSOperationDataPage');
});

test('business hours show as just saved, and as another phone has set them since', async () => {
  const app = await openApp({as: 'supplier', tabs: true});
  await tap(app, '我的');
  await tap(app, '08点至20点');
  await tap(app, '保存');
  await app.sees('00点至01点');
  // Written straight into the servers' record, as a change from another phone would be. The page
  // learns of it by the push, and ['09', '21'] then reads 09点至21点.
  app.world.wholesalers[0]!.hours = ['09', '21'];
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.sees('09点至21点');
});

test('the card of the micro-store follows news at once', async () => {
  const app = await openApp({as: 'receiver', tabs: true});
  await tap(app, '我的');
  await app.sees('开通服务，解锁全部营销功能');
  // The time is kept in seconds, hence the division by 1000. Ninety days of 86,400 seconds put the
  // end 7,776,000 seconds ahead, so the service counts as running.
  app.world.shops.find(({member_id}) => member_id === '10001')!.nk_service_end = Date.now() / 1000 + 90 * 86_400;
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.sees('服务使用中');
});

test('the figures of a wholesaler go with the login', async () => {
  // Sold today, however early it is.
  const one = (world: App['world']) => {
    // One order is left and is paid at this moment, so the figure of the day is exactly that
    // order's ¥198.00.
    world.mall_orders = world.mall_orders.filter(({order_id}) => order_id === '6401');
    world.mall_orders[0]!.paid_at = Math.floor(Date.now() / 1000);
  };
  const app = await openApp({as: 'supplier', tabs: true, world: one});
  await tap(app, '我的');
  await app.sees('¥198.00');
  app.host.logOut();
  await app.wait(1);
  // The tab is chosen anew after the logout, and the figure must be gone from the page that a
  // visitor now gets.
  await tap(app, '我的');
  await app.sees('登录/注册');
  await app.seesNot('¥198.00');
});

test('who takes over from another member does not find the balance open', async () => {
  const app = await openApp({as: 'receiver', tabs: true});
  await tap(app, '我的');
  await tap(app, '显示余额');
  await app.sees('5000.00');
  // Another member logs in without the app being closed. The choice to show the balance belonged
  // to the first one, so the asterisks must be back.
  app.host.logIn('10002');
  await app.wait(1);
  await tap(app, '我的');
  await app.sees('****');
});

test('a new member name is confirmed by the login password', async () => {
  const app = await open('receiver');
  // The name is checked before the password is asked for: digits alone are refused at once, and
  // the password field comes with the first name that passes this check.
  await tap(app, '修改会员名');
  await app.type('请输入新的会员名', '12345');
  await tap(app, '确认修改');
  await app.sees('会员名不能由纯数字组成');
  await app.type('请输入新的会员名', '苔与云雀二店');
  await tap(app, '确认修改');
  await app.sees('请输入登录密码');
  await app.type('请输入登录密码', 'flower123');
  // The password stays filled in while the name changes. A refused word therefore costs just a new
  // name, and the last confirmation succeeds without the password being typed again.
  await app.type('请输入新的会员名', '代开发票');
  await tap(app, '确认修改');
  await app.sees(/存在敏感词“代开发票”/);
  await app.type('请输入新的会员名', '苔与云雀二店');
  await tap(app, '确认修改');
  await app.sees('修改成功');
  expect(app.world.members.find(({member_id}) => member_id === '10001')!.member_name).toBe('苔与云雀二店');
});

// Each row gives who starts, what is tapped to open the form, a text found inside it, and the
// number of the member who logs in next.
test.each([
  ['supplier', '更换身份类型', '同城批发商', '10004'],
  ['receiver', '修改会员名', '确认修改', '10002'],
] as const)(
  'what a %s has begun to fill in goes with the login, not to who comes next',
  async (as, way, inside, next) => {
    const app = await openApp({as, tabs: true});
    await tap(app, '我的');
    await tap(app, way);
    await app.sees(inside);
    // The login changes while the form is still open, and the form has to vanish with it.
    app.host.logIn(next);
    await app.wait(1);
    await app.seesNot(inside);
  },
);

test('an earlier member chooses what it looks at its page as, and finds it so the next time', async () => {
  const app = await openApp({as: 'older', route: 'UserCenterPage'});
  await app.sees('鲜花经销商');
  await tap(app, '选择身份');
  await tap(app, '花艺师');
  await app.sees('认证花艺师，上传课程获得收益');
  // The app is opened a second time for the same member, and the page must come up as chosen
  // before, without another choice.
  await openApp({as: 'older', again: true, route: 'UserCenterPage'});
  await app.sees('认证花艺师，上传课程获得收益');
  await tap(app, '选择身份');
  await tap(app, '接单花店');
  await app.sees(/只有接单方（如花店）才能使用本页面功能/);
  // The label holds a line break, and the text given here has to contain it too.
  await tap(app, '切换回\n我是鲜花经销商');
  await app.seesNot('增值服务');
});

test('an earlier member with a shop finds the tools for the invoices that it owes', async () => {
  const app = await openApp({
    as: 'older',
    route: 'UserCenterPage',
    // Hands the shop of 10010 to 10008, so that the earlier member owns one and the page opens as
    // that of a shop.
    world: ({shops}) => Object.assign(shops.find(({member_id}) => member_id === '10010')!, {member_id: '10008'}),
  });
  await app.sees('接单花店');
  await app.sees('线下发票');
  await app.seesNot('申请开票');
});

test('while the servers fail, an earlier member is taken neither for a visitor nor for one without a shop', async () => {
  const app = await openApp({
    as: 'older',
    world: ({shops}) => Object.assign(shops.find(({member_id}) => member_id === '10010')!, {member_id: '10008'}),
  });
  // The shop exists, but nobody can read it now. The name must still be shown, and neither a login
  // nor the opening of a shop may be offered.
  app.platform.weather.mode = 'failing';
  await app.open('UserCenterPage');
  await tap(app, '选择身份');
  await tap(app, '鲜花经销商');
  await app.sees('陆灯');
  await app.seesNot(/登录|开通店铺/);
  await tap(app, '选择身份');
  await tap(app, '接单花店');
  // Time for a late message to appear, since the next line proves something only once the page has
  // come to rest.
  await app.settle(300);
  await app.seesNot(/只有接单方/);
});

test('ratings stand by grade with their counts', async () => {
  // The grade is chosen by the parameter: '3' opens the bad ratings here, and '2' opens the
  // middling ones of the shop below, which are empty and say so.
  const app = await openApp({as: 'receiver', route: 'UserCommentsPage', params: {commentType: '3'}});
  await app.sees('差评(1)');
  await app.sees('花有些蔫，包装也不整齐。');
  await tap(app, /^好评/);
  await app.sees('花很新鲜，送达及时！');
  await app.open('StoreCommentsPage', {commentType: '2'});
  await app.sees('暂时还未收到中评');
});

test('cards that have run out stand apart', async () => {
  const app = await openApp({as: 'receiver', route: 'CardsPage'});
  await app.sees('提现免费卡');
  await tap(app, '已过期');
  await app.sees('已过期卡券');
  await app.sees('花材商城优惠券');
});

test('who has taken the last step sees what it has opened up, and goes on to the orders', async () => {
  const app = await open('receiver');
  // The payment tells of it, and often the fresh record too: who has gone on already is not sent back.
  for (let told = 0; told < 2; told++) {
    await act(async () => emit(EventName_Store_Complete_Auth));
    await app.wait(1);
    await tap(app, '下一步');
  }
  // Two taps in the loop and three here make the five that the guide takes. Had the second event
  // sent the member back to the start, these three would end at the fourth step, and the
  // congratulations would not come.
  for (let step = 2; step < 5; step++) await tap(app, '下一步');
  await app.sees('恭喜您成功解锁全部接单功能');
  await tap(app, '去抢单');
  await app.seesNot('恭喜您成功解锁全部接单功能');
});

test('whose last paper has passed meanwhile is told so at the next look, and not again when priority is bought', async () => {
  const app = await openApp({
    as: 'newShop',
    tabs: true,
    world: world => {
      const me = world.members.find(({member_id}) => member_id === '10009')!;
      // Name and deposit are settled and the licence alone is open, hence the words about a last
      // step. The time is in seconds, and the other fields of the name check are kept by the
      // spread.
      Object.assign(me, {deposit: 9900, real_name: {...me.real_name, state: 'passed', time: Date.now() / 1000}});
    },
  });
  await tap(app, '我的');
  await app.sees('最后一步，去营业执照认证，解锁接单功能');
  await tap(app, '跳 过');
  // The member is on another tab when the licence passes, so the guide has to wait for the return
  // to the own page.
  await tap(app, '首页');
  await act(async () => app.platform.decide('licence:10009', 'pass'));
  // The moment of passing is set to now, in seconds, so that the approval counts as fresh.
  app.world.members.find(({member_id}) => member_id === '10009')!.licence.time = Date.now() / 1000;
  await act(async () => app.host.receivePush('营业执照认证已通过', ''));
  await tap(app, '我的');
  await app.wait(1);
  for (let step = 0; step < 5; step++) await tap(app, '下一步');
  await app.sees('恭喜您成功解锁全部接单功能');
  await tap(app, '去抢单');
  // Priority for one day from now: 86,400 seconds. The warning that it is running out shows that
  // the new record has arrived, and only then is the absence of the guide worth checking.
  const until = Date.now() / 1000 + 86_400;
  app.world.priorities.push({member_id: '10009', area_id: '110105', since: 0, until});
  await act(async () => app.host.receivePush('', ''));
  await tap(app, '我的');
  await app.sees(/您的优先抢单仅剩/);
  await app.wait(1);
  // The query returns null for a missing label, where the get form would throw.
  expect(app.screen.queryByLabelText('下一步')).toBeNull();
});

test('the blocks load too when the tab is chosen before the first record has come', async () => {
  const app = await open('receiver');
  // Without a replacement the spy lets the calls through and merely records them.
  const answer = jest.spyOn(app.platform, 'answer');
  // Both events go out in one step with no wait between them, so the choice of the tab falls into
  // the time when the record is still being asked for.
  await act(async () => {
    emit(EventName_OPEN_NEW_USER_GUIDE);
    emit(EventName_AppDataRefreshListener, {index: 4});
  });
  await app.settle(300);
  expect(answer.mock.calls.map(([{path}]) => path)).toContain('index_new_get_adv_list');
  answer.mockRestore();
});

test('who comes back after a failure finds the orders and invoices read too', async () => {
  const app = await open('receiver');
  const choose = () => act(async () => emit(EventName_AppDataRefreshListener, {index: 4}));
  // The tab is first chosen while nothing can be read, so that this failed reading is the last one
  // the page has made.
  app.platform.weather.mode = 'failing';
  await choose();
  await app.settle(300);
  app.platform.weather.mode = 'fine';
  // Spying begins after the servers recover, so the failed requests are not counted.
  const answer = jest.spyOn(app.platform, 'answer');
  const counts = async () => {
    await choose();
    await app.settle(300);
    return answer.mock.calls
      .splice(0)
      .filter(([{path}]) => /seller_new_count_data|seller_invoice_get_invoice_count/.test(path)).length;
  };
  // The first choice after the failure reads both the orders and the invoices, two calls. The
  // second finds them read and makes none, so coming back does not ask for them each time.
  expect([await counts(), await counts()]).toEqual([2, 0]);
  answer.mockRestore();
});

test('a verified shop pays its deposit from here, and goes on to its first order', async () => {
  const app = await openApp({
    as: 'newShop',
    tabs: true,
    world: world => {
      const me = world.members.find(({member_id}) => member_id === '10009')!;
      // Both certificates count as passed, which leaves the deposit as the last step.
      me.real_name.state = me.licence.state = 'passed';
    },
  });
  await tap(app, '我的');
  await app.sees('最后一步，缴纳保证金，开始承接订单');
  await tap(app, '去缴纳');
  // The outcome of the payment must be set before the confirmation that starts it.
  app.host.outcomes.payment = 'paid';
  await tap(app, '确定');
  await app.sees('缴纳成功');
  for (let second = 0; second < 4; second++) await app.wait(1);
  for (let step = 0; step < 5; step++) await tap(app, '下一步');
  await tap(app, '去抢单');
  await app.sees('立即抢单');
});

test('a member becomes a wholesaler: first the deposit, then the shop', async () => {
  const app = await openApp({
    as: 'releaser',
    // The second member gets both identities but no deposit, so the page has to ask for the
    // deposit before it offers the shop.
    world: ({members}) => void Object.assign(members[1]!, {deposit: 0, identities: ['RELEASE', 'SUPPLIER']}),
  });
  await act(async () => store.dispatch(changeUserType('SUPPLIER')));
  await app.open('NewUserCenterPage');
  await app.sees('缴纳保证金，解锁成为批发商');
  await tap(app, '去缴纳');
  app.host.outcomes.payment = 'paid';
  await tap(app, '确定');
  await app.sees('缴纳成功');
  await app.wait(2);
  await app.sees('设置店铺名、选择经营模式后即开通');
  // The pattern is anchored at both ends, so a longer text that contains these words is not tapped
  // by mistake.
  await tap(app, /^开通店铺$/);
  await app.type('请输入店铺名', '三月花材');
  await tap(app, '确定');
  await app.sees('恭喜你成为花材批发商，可前往查看更多攻略哦！');
  await app.sees('三月花材');
});

test('joining the union of partner shops leaves the verification as it is, also for who logs in on the page', async () => {
  // Opened by a visitor, the page asks for a login and offers no retry, since repeating the
  // request would not help.
  const app = await openApp({route: 'AuthGuidePage', params: {corvane: 1}});
  await app.sees('登录后方可查看认证信息');
  await app.seesNot('重试');
  // The login happens while the page stays open, and the form has to appear on it without the page
  // being opened again.
  await act(async () => app.host.logIn('10001'));
  await tap(app, '提交，审核');
  await app.sees('提交成功');
  // The entry is added to the union's own list, and the state of the name check must be the same
  // as before.
  expect(app.world.members[0]).toMatchObject({real_name: {state: 'passed'}});
  expect(app.world.union_entries.at(-1)).toMatchObject({member_id: '10001', state: 'passed'});
});

test('a new shop is shown its next step once a day, when it comes to its own page', async () => {
  const app = await openApp({as: 'newShop', tabs: true});
  await tap(app, '我的');
  await app.sees('跳 过');
  await app.sees(/^第2步/);
  await tap(app, '跳 过');
  await tap(app, '首页');
  await tap(app, '我的');
  // The guide could also come late, so the page gets a full second before its absence counts.
  await app.settle(1000);
  await app.seesNot('跳 过');
});

test('neither news nor a look at the balance begin the check of phone numbers anew, or ask again for one put off', async () => {
  const app = await openApp({as: 'secondShop', tabs: true});
  // A push with time for its answers to arrive, used to disturb the check first while it is open
  // and later when it has been put off.
  const hearNews = async () => {
    await act(async () => emit(EventName_ReceivePush, {}));
    await app.wait(2);
  };
  await tap(app, '我的');
  await tap(app, '立即去验证');
  await app.sees(/第 1 \/2/);
  // A code left half typed. If the news began the check anew, these digits would be gone, although
  // the step might read the same.
  await app.type('请输入验证码', '12');
  await hearNews();
  await app.sees(/第 1 \/2/);
  expect(app.screen.getByDisplayValue('12')).toBeTruthy();
  await tap(app, '关闭');
  await hearNews();
  await tap(app, '显示余额');
  await app.wait(1);
  await app.seesNot('立即去验证');
  // Coming back to the tab is what may ask again, unlike the news and the look at the balance
  // before it.
  await tap(app, '首页');
  await tap(app, '我的');
  await app.sees('立即去验证');
});

test('the tab shows new money as soon as a push tells of it, or when the member is back there', async () => {
  const app = await openApp({as: 'receiver', tabs: true});
  // Amounts are set in cents: 612300 is shown as 6123.00 and 500 as 5.00.
  const balance = async (cents: number) => {
    app.world.members.find(({member_id}) => member_id === '10001')!.balance = cents;
    await act(async () => emit(EventName_ReceivePush, {}));
  };
  await app.tap('我的');
  await app.tap('显示余额');
  await app.sees('5000.00');
  await balance(612300);
  await app.sees('6123.00');
  // Another page now covers the tab. The push that follows must not change the balance yet; the
  // return by GoBack has to bring it.
  await act(async () => PushToPage('HelpPage'));
  await balance(500);
  await app.wait(3);
  await app.seesNot('5.00');
  await act(async () => GoBack());
  await app.sees('5.00');
});

test('a micro-store that was opened on its own pages is there as soon as these close', async () => {
  const app = await openApp({as: 'newShop', tabs: true});
  await app.tap('我的');
  await app.sees('开通Nookery');
  await act(async () => PushToNKStore());
  await app.settle();
  // The store is opened directly at the servers and no push follows, so the return to the tab is
  // the one thing that can make the page ask again.
  asksMall('10009', 'standin/nk_open', {});
  await act(async () => GoBack());
  await app.seesNot('开通Nookery');
});

// Two ways into the web view. Both have to end with the same renewal, whether the page was opened
// as part of the mall or by its address.
test.each([
  ['the pages of the mall', () => PushToHCSC()],
  ['a page that was opened by its address', () => PushToPage('WebViewPage', {url: 'https://m.zinquo.example/s/702'})],
])('what a member has bought on %s shows as soon as these close', async (_, open) => {
  const app = await openApp({as: 'receiver', tabs: true});
  await app.tap('我的');
  await app.tap('显示余额');
  await app.sees('5000.00');
  await act(async () => open());
  await app.settle();
  expect(app.route).toBe('WebViewPage');
  // The purchase is made for the member at the servers while the web page is open, and no push
  // tells of it. The old balance must be gone after the return.
  expect(buys('10001', {goods_id: '9001', count: 10})).toBe('');
  await act(async () => GoBack());
  await app.seesNot('5000.00');
});

test('a push renews what the shop has taken today, and the number of messages above an open order', async () => {
  const app = await openApp({as: 'receiver', tabs: true});
  await app.tap('我的');
  await app.sees('¥0.00');
  // The order is looked up in the world, so that the test changes the same object from which the
  // servers answer.
  const order = app.world.orders.find(({order_id}) => order_id === seeded.open)!;
  take(order, app.world.members.find(({member_id}) => member_id === '10001')!);
  await act(async () => emit(EventName_ReceivePush, {}));
  // The expected text is computed from the order in cents, so 19800 would read ¥198.00, and the
  // test holds whatever the order costs.
  await app.sees(`¥${(order.order_amount / 100).toFixed(2)}`);

  await act(async () => PushToPage('ReceiveOrderDetailPage', {order_id: seeded.open}));
  // Takes the last label that matches, as pages lower in the stack may carry one too, and reads
  // the first number in it.
  const unread = () => Number(/\d+/.exec(app.screen.getAllByLabelText(/^消息，/).at(-1)!.props.accessibilityLabel)![0]);
  // Counted beforehand, so the test asks for one message more and does not depend on how many the
  // order has from the start.
  const before = unread();
  tellTaker(order, '鲜花经销商提醒您尽快配送');
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.wait(1);
  expect(unread()).toBe(before + 1);
});
