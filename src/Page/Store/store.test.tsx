/*
 * Drives the shop pages from the outside: a test opens the app in a given role, taps and reads
 * texts as a user would, and compares the screen with the simulated platform's data in `world`.
 * Tests prepare that data either through the `world` option before the app starts or by changing
 * `app.world` while it runs. `app.wait` takes seconds of simulated time, which is how one test
 * passes eight days. `app.platform.weather.mode` decides how requests fare, so a test that breaks
 * the line has to set it back to 'fine' before it expects fresh data.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../../test/openApp';
import {GoBack, PushToPage} from '../../navigation';

/** Two taps within half a second count as one. */
const tap = async (app: App, text: string) => {
  await app.press(text);
  // Without this pause of 0.6 seconds, the next tap would fall within the half second and be
  // dropped.
  await app.wait(0.6);
};
/**
 * Looks up the platform's own record, so a test can check what really happened there and not just
 * what the page says. An unknown id gives undefined despite the `!`, and the test then fails at
 * the next property it reads.
 */
const violation = ({world}: App, id = '1961') => world.violations.find(({violation_id}) => violation_id === id)!;
const shop = ({world}: App, id = '10001') => world.shops.find(({member_id}) => member_id === id)!;

// The reminder may appear once a day, so the second opening on the same day must not show it. The
// drop of 4555 in the deposit then has to cancel the rise of 2 points, which turns 上涨2分 into 持平
// without waiting for another day.
test("one's own score tells once a day how it moved, and what it is made of", async () => {
  const app = await openApp({as: 'receiver', route: 'CreditPointsPage'});
  await app.sees('信用分变动提醒');
  await tap(app, '知道了');
  await app.sees(/较前一日上涨2分，高于\d+%的同城花店/);
  await app.sees('再完成5单无售后\n可+1分');
  await tap(app, '查看变动明细');
  await app.sees('配送超时率得分：+1分');
  await tap(app, '知道了');
  await app.open('CreditPointsPage', {toModuleAtIndex: 5});
  // Gives a reminder the time to appear; otherwise its absence would prove nothing.
  await app.wait(1);
  await app.seesNot('信用分变动提醒');
  await tap(app, '查看详情');
  await app.sees('配送超时');
  // A deposit that shrinks during the day counts at once.
  app.world.members.find(({member_id}) => member_id === '10001')!.deposit -= 4555;
  await app.open('CreditPointsPage');
  await app.sees(/较前一日持平/);
});

test("another shop's score has neither tabs, hints nor an explanation", async () => {
  const app = await openApp({as: 'receiver', route: 'CreditPointsPage', params: {store_id: '20009'}});
  await app.sees('花店得分');
  await app.sees('-12');
  // The text '-12' has been seen by now, so the score is loaded and these absences are not those
  // of a page still waiting for data.
  for (const text of ['我的权益', '信用分说明', '查看详情', '信用分变动提醒', '去缴纳']) await app.seesNot(text);
});

test('a low score closes a shop, and says so', async () => {
  const app = await openApp({
    as: 'receiver',
    // Lowers the score to 70 before the app starts, so the first reading already finds the shop
    // closed.
    world: ({shops}) => Object.assign(shops.find(({member_id}) => member_id === '10001')!, {idle_point: 70}),
    route: 'CreditPointsPage',
    params: {showDataType: 'DeductionPoint'},
  });
  await app.sees('当前信用分过低，已被系统暂定营业');
  await app.sees('0单');
  await app.open('TradingPoints');
  // The notice comes with a delay: it is absent right after opening and must be there three
  // seconds later, when it can be tapped.
  await app.seesNot('您已被关闭接单权限');
  await app.wait(3);
  await tap(app, '您已被关闭接单权限');
  await app.at('ViolistPage');
});

test('accepting a violation takes its points at once, and they come back after a week', async () => {
  const app = await openApp({
    as: 'receiver',
    // Without other cases, for a lost one would take points as well.
    world: ({cases}) => void cases.splice(0),
    route: 'VioDetailPage',
    params: {id: '1961'},
  });
  // The shop has two days to answer; a moment after loading, the countdown already stands just
  // below 2天.
  await app.sees(/^1天23:59/);
  await tap(app, '确认违规');
  await app.sees('确认违规之后扣分将立即执行');
  await tap(app, '确认');
  await app.sees('已确认');
  await app.seesNot('我要申诉');
  await app.open('CreditPointsPage');
  await app.sees('-9');
  // Eight days in seconds, 8 * 24 * 3600 = 691200, which is one day more than the week in which a
  // violation counts.
  await app.wait(8 * 24 * 3600);
  await app.open('CreditPointsPage');
  await app.sees('太棒了，近7天无任何违规！请持续保持！');
});

// The list is pushed on top of the score page and the detail on top of the list, so both stay open
// below the answer. Going back must show them changed without opening them anew: the list loses
// its open entry, and the score falls from -6 to -9, the 3 points of this violation.
test('what was answered about a violation shows at once in the list and the score below it', async () => {
  const app = await openApp({as: 'receiver', route: 'CreditPointsPage'});
  await tap(app, '知道了');
  await app.sees('-6');
  await act(async () => PushToPage('ViolistPage'));
  await app.sees(/^请在期限内确认或申诉/);
  await tap(app, '未按要求上传完工实拍图');
  await tap(app, '确认违规');
  await tap(app, '确认');
  await act(async () => GoBack());
  await app.at('ViolistPage');
  await app.seesNot(/^请在期限内确认或申诉/);
  await act(async () => GoBack());
  await app.sees('-9');
});

test('whoever leaves before it is known what became of an answer finds it in the list once the line is back', async () => {
  const app = await openApp({as: 'receiver', route: 'ViolistPage'});
  await tap(app, '未按要求上传完工实拍图');
  await tap(app, '确认违规');
  // Breaks the line at the confirmation itself; the pages before it have loaded normally.
  app.loseLineAt('violation/confirm_violation');
  await tap(app, '确认');
  await app.sees(/^网络不稳定，没有收到结果/);
  await act(async () => GoBack());
  await app.wait(11);
  // While the line is down, the list still shows the violation as open. After the weather turns
  // fine, it has to catch up within 11 seconds, with no tap or new opening.
  await app.sees(/^请在期限内确认或申诉/);
  app.platform.weather.mode = 'fine';
  await app.wait(11);
  await app.seesNot(/^请在期限内确认或申诉/);
});

// The appeal is sent straight to the platform with the shop's token, so the app learns of it by
// reading. The detail page stays open while the appeal ends, and the push that follows must make
// it read again, because the test neither reloads nor reopens it.
test('an open violation shows at once how its appeal has ended', async () => {
  const app = await openApp({as: 'receiver'});
  const {token} = app.platform.loginRecord('10001');
  const params = {violation_id: '1961', appeal_content: '图片是本订单的'};
  app.platform.answer({kind: '0', path: 'violation/commit_appeal', params, token});
  await app.open('VioDetailPage', {id: '1961'});
  await app.sees('申诉中');
  await app.wait(61);
  app.platform.answer({kind: '0', path: 'user/center', params: {}, token});
  // Takes the latest notice of this shop, since earlier ones may be in the list too.
  const {message_title, url} = app.world.notices.findLast(({member_id}) => member_id === '10001')!;
  expect(message_title).toBe('违规申诉结果');
  await act(async () => app.host.receivePush(message_title, '', {url}));
  await app.sees('已撤销');
});

test('the exam wants the rules read again after a wrong answer, and lifts the violation in the end', async () => {
  const app = await openApp({as: 'receiver', route: 'VioExamPage', params: {id: '1961'}});
  await tap(app, '我已阅读，开始答题');
  await app.sees('多项选择题');
  await tap(app, '接单后私下加价');
  await tap(app, '按约定时间送达');
  // This option is correct, but after the wrong choice before it a tap on it just brings the
  // request to read the rules.
  await tap(app, '诱导平台外交易');
  await app.sees('请阅读店铺处罚规则');
  await tap(app, '答案错误，阅读店铺处罚规则 >');
  await tap(app, '我已阅读，开始答题');
  // Reading the rules again has cleared the choices, so this option must be chosen anew. Alone it
  // is not enough: the question has two correct options, and submitting one of them is turned
  // down.
  await tap(app, '接单后私下加价');
  await tap(app, '提交答案');
  await app.sees('请选择正确答案');
  await tap(app, '诱导平台外交易');
  await tap(app, '提交答案');
  await app.sees('恭喜您通过考试，本次违规不扣分');
  expect(violation(app).state).toBe('lifted');
});

test('a passed exam is over, even when its answer was lost', async () => {
  const app = await openApp({as: 'receiver', route: 'VioExamPage', params: {id: '1961'}});
  await tap(app, '我已阅读，开始答题');
  await tap(app, '接单后私下加价');
  await tap(app, '诱导平台外交易');
  // In this mode the platform carries out the request but its answer never arrives. The violation
  // is therefore already lifted in `world` while the page still offers to submit, and a second
  // submission must end in 考试已通过 and not in an error.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交答案');
  expect(violation(app).state).toBe('lifted');
  app.platform.weather.mode = 'fine';
  await tap(app, '提交答案');
  await app.sees('考试已通过');
});

test('the ranking marks no shop as an advertisement, and one that is not in it sees so below it', async () => {
  const app = await openApp({
    as: 'receiver',
    // An incomplete shop is left out of the ranking, which makes the viewer's own shop the one
    // that is 未上榜.
    world: ({shops}) => Object.assign(shops.find(({member_id}) => member_id === '10001')!, {complete: false}),
    route: 'CreditRankPage',
  });
  await app.sees('未上榜');
  await app.sees('半夏花事');
  await app.seesNot('广告');
});

test('no more notice areas can be on than the score allows', async () => {
  const app = await openApp({as: 'newShop', route: 'OrderPushAreaManagerPage'});
  // The shop has turned on all areas, but its score allows only four: its own and the first ones.
  await tap(app, '建德市');
  // The page's banner says 最多设置, so this wording belongs to the refusal and not to the banner.
  await app.sees(/最多可开启4个/);
  // Changes the shop behind the page's back: 20 points still allow four areas, but none is on.
  // Opening the page again makes it read this state.
  shop(app, '10009').idle_point = 20;
  shop(app, '10009').order_areas = [];
  await app.open('OrderPushAreaManagerPage');
  await app.sees('4个');
  // Turning on all areas at once is held to the same limit and is refused as a whole: the single
  // area turned on next is the only one in `order_areas`.
  await tap(app, '全部开启');
  await app.sees(/最多可开启4个/);
  await tap(app, '西湖区');
  expect(shop(app, '10009').order_areas).toHaveLength(1);
  await tap(app, '西湖区');
  await app.sees(/西湖区.*的订单推送，是否确认关闭/);
  // Turning off asks first, and a cancelled question must leave the area on, so the length stays 1
  // until 确认关闭.
  await tap(app, '取消');
  expect(shop(app, '10009').order_areas).toHaveLength(1);
  await tap(app, '西湖区');
  await tap(app, '确认关闭');
  expect(shop(app, '10009').order_areas).toEqual([]);
});

// Areas read earlier must survive a failed reading. The retry below them goes away once a reading
// succeeds.
test('notice areas that cannot be read again stay, with another try below them', async () => {
  const app = await openApp({as: 'receiver', route: 'OrderPushAreaManagerPage'});
  await app.sees('西湖区');
  app.platform.weather.mode = 'failing';
  await app.open('OrderPushAreaManagerPage');
  await app.sees('数据加载失败，请稍后再试');
  await app.sees('西湖区');
  app.platform.weather.mode = 'fine';
  await tap(app, '点击重新加载');
  await app.seesNot('点击重新加载');
  await app.sees('西湖区');
});

test('a shop comes off the list of those one does not trade with', async () => {
  const app = await openApp({as: 'releaser', route: 'NotCooperativeStorePage'});
  await tap(app, '查看原因');
  await app.sees('配送超时');
  await tap(app, '知道了');
  await tap(app, '取消不合作');
  await tap(app, '确认');
  await app.sees('已取消不合作店铺');
  // The list held a single shop, so taking it off must leave the text for an empty list.
  await app.sees('暂无不合作的店铺');
});

test('the older page tells the rank that the ranking gives, and leads back to the new one', async () => {
  const app = await openApp({as: 'receiver', route: 'CreditPointsMainPage'});
  await app.sees('恭喜您已获得20分');
  await app.sees('当前城市排名：3');
  await tap(app, '切换至新版');
  await app.at('CreditPointsPage');
});

// Two orders are kept, 751 and 753, so each growth value belongs to one of them. The
// hundred-day-old one lies outside 近三个月: +17 disappears with that choice and +18 stays.
test('the growth of a VIP is listed by period', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ZqVipPage',
    // Finished a hundred days ago, and three.
    world: world => Object.assign(world, {orders: world.orders.filter(({order_id}) => /^75[13]$/.test(order_id))}),
  });
  await app.sees('我的等级VIP2');
  await app.open('ZqVipDetailPage');
  await app.sees('+17');
  await tap(app, '近三个月');
  await app.sees('+18');
  await app.seesNot('+17');
});

test.each(['CreditPointsPage', 'CreditPointsMainPage'] as const)(
  'a visitor on %s is offered the login',
  async route => {
    // Without `as` nobody is logged in.
    const app = await openApp({route});
    await app.sees('立即登录');
  },
);
