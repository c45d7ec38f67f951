import {act} from '@testing-library/react-native';
import {refuse} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp, type people} from '../../../../test/openApp';
import {PushToPage} from '../../../navigation';
import {getTodayDate} from '../../../util';
import {bidOf, recordsOf} from './bids';

type World = App['world'];
const DAY = 86400;
/**
 * The world keeps money in cents, so 50000 there reads as 500 yuan here. The member must have a
 * purse already, or this throws.
 */
const purse = ({world}: App, id = '10001') => world.bid_purses.find(({member_id}) => member_id === id)!.money / 100;
/** Who has the places of the district, the first one first. */
const places = ({world}: App) =>
  world.bid_places
    .filter(({area_id, state}) => area_id === '130103' && state === 'running')
    .sort((a, b) => a.place - b.place)
    .map(({member_id}) => member_id);

async function openBidding(as: keyof typeof people = 'receiver', money = 500) {
  const app = await openApp({
    as,
    route: 'PopularizeBidPage',
    params: {},
    // Sums are given in yuan and kept in cents: the default of 500 becomes 50000.
    world: world => {
      for (const purse of world.bid_purses) purse.money = money * 100;
    },
  });
  await app.sees('未开通区域');
  // The result inherits from `app`, so `sees` and `tap` still work on it, and the two helpers are
  // added without changing `app` itself.
  return Object.assign(Object.create(app) as App, {
    /** Chooses an area, a place in words, and today and the next days. */
    async bid(area: string, place: string) {
      await app.tap(area);
      await app.tap('选择竞价');
      await app.tap(new RegExp(place));
      await app.wait(1);
      await app.tap('推广日期');
      await app.tap('确定');
    },
    async pay() {
      await app.tap('立即开通');
      await app.tap('立即支付');
    },
  });
}

/** Another member bids for today's place in the district. */
function outbid({platform, world}: App, member: string, price: string) {
  // The rival gets 10000 cents, or 100 yuan, in a purse of its own. The bid ends today, so exactly
  // one day is paid for.
  world.bid_purses.push({member_id: member, money: 10000});
  const queue = [{province_id: '13', price, end_time: getTodayDate(), city_id: '1301', area_id: '130103'}];
  // The request goes to the platform with the rival's own token. The page under test hears nothing
  // of it and keeps showing what it read before.
  const {token} = platform.loginRecord(member);
  return platform.answer({kind: '0', path: 'sem/add_queue_new', params: {queue: JSON.stringify(queue)}, token}).text;
}

test('a visitor of the guide logs in to see how the shop stands, and goes on from there', async () => {
  const app = await openApp({route: 'PopularizeGuidePage', params: {}});
  await app.tap('登录查看');
  // Answers now take three seconds. Until then the standing is unknown, and the guide must show
  // '--' instead of claiming that no place is open.
  app.platform.weather.delay = 3000;
  await act(async () => app.host.logIn('10010'));
  await app.sees('花店当前排名：--');
  await app.seesNot('暂未开通');
  await app.wait(3);
  app.platform.weather.delay = 0;
  await app.sees('花店当前在朝阳区排名第1位');
  await app.sees('已开通');
  await app.at('PopularizeGuidePage');
  await app.tap('立即开通');
  await app.at('PopularizeBidPage');
});

test('places go to who pays more; all see the same, and who falls out gets the unused days back', async () => {
  const app = await openBidding();
  await app.bid('西湖区', '第一名');
  await app.sees(/共7天，合计/);
  await app.pay();
  await app.sees('你的推广竞价已成功，十分钟以后排名生效');
  // Seven days at 13 yuan.
  expect([purse(app), places(app)]).toEqual([409, ['10001', '10021', '10027', '10028']]);

  // 14.00 beats the shop's 13.00 and takes the first place. One day costs 14 of the rival's 100
  // yuan, which leaves 86.
  outbid(app, '10002', '14.00');
  expect([purse(app, '10002'), places(app)[0]]).toEqual([86, '10002']);
  await app.open('PopularizeBidPage', {});
  await app.sees('西湖区');
  await app.tap('我的推广明细');
  await app.sees('第2名');
  await app.sees(/其他花店出价更高/);

  // The row is looked up before the bid and kept, so its new state can be read from it afterwards.
  const [weakest] = app.world.bid_places.filter(({member_id}) => member_id === '10028');
  // Five places are running by now. This bid comes in at the top and pushes the last one out.
  outbid(app, '10022', '15.00');
  // 26 whole days at 6 yuan were left.
  expect([weakest!.state, purse(app, '10028')]).toEqual([
    'out',
    6 * Math.floor((weakest!.until - Date.now() / 1000) / DAY),
  ]);
  // 6.00 is what 10028 paid a day. It buys no place any more, so the platform asks for another
  // choice.
  expect(outbid(app, '10023', '6.00')).toContain('请重新选择名次');
});

test('a place that somebody else has taken meanwhile is not paid for as the better one', async () => {
  const app = await openBidding();
  await app.bid('西湖区', '第一名');
  // The rival pays the same 13.00 but comes earlier, so the shop's equal bid ranks behind it.
  outbid(app, '10002', '13.00');
  await app.tap('立即开通');
  await app.sees('西湖区的竞价已变化，现在预计第二名');
  await app.sees('（第二名）');
  // The first tap has only found the change and shown it. No money moves until the shop pays for
  // the second place knowingly.
  expect(purse(app)).toBe(500);
  await app.pay();
  await app.wait(2);
  expect(places(app).slice(0, 2)).toEqual(['10002', '10001']);
});

test('a place is improved and renewed: the new one takes its stead, and no day is paid for twice', async () => {
  const app = await openBidding('receiver', 60);
  await app.bid('西湖区', '第四名');
  await app.pay();
  await app.wait(2);
  // The fourth place costs 5 yuan a day, and seven days make 35. That leaves 25 of the 60.
  expect(purse(app)).toBe(60 - 35);
  // The next better place for the same days costs 7 days at 7 yuan, less 7 days at 5. The money left would not pay the
  // whole price.
  await app.tap('西湖区提升排名');
  await app.sees('（第三名）');
  await app.sees(/共7天，合计14.00元/);
  await app.pay();
  await app.wait(2);
  expect([purse(app), places(app)]).toEqual([25 - 14, ['10021', '10027', '10001', '10028']]);

  // Another shop that pays as much comes after this one, also when this one has extended its days.
  outbid(app, '10002', '7.00');
  // 5000 cents are 50 yuan. Fourteen days at 7 yuan are 98, less the 49 for the seven days held
  // already. The 49 still due leave 1 yuan.
  app.world.bid_purses[0]!.money = 5000;
  await app.open('PopularizeBidPage', {});
  await app.tap('西湖区立即续费');
  await app.sees('（第三名）');
  await app.sees(/共14天，合计49.00元/);
  await app.pay();
  await app.wait(2);
  expect([purse(app), places(app)]).toEqual([1, ['10021', '10027', '10001', '10002', '10028']]);
  await app.tap('我的推广明细');
  await app.sees(/续费成功/);
  await app.sees('上升1名');
  // A renewal that keeps its place must not be recorded as a rise by zero places.
  await app.seesNot('上升0名');
  await app.tap('返回');

  await app.tap('评价服务');
  await app.tap('服务5星');
  await app.type(/说说您的感受/, '单子多了');
  await app.tap('提交');
  await app.sees('评价成功');
  await app.seesNot('评价服务');

  // The days pass: the place is over, and can be had again.
  await app.wait(14 * DAY);
  await app.open('PopularizeBidPage', {});
  await app.sees('已过期');
  expect(places(app)).not.toContain('10001');
});

test('the first place rises no higher, and one that is over begins again with what it costs now', async () => {
  const app = await openApp({as: 'secondShop', route: 'PopularizeBidPage', params: {}});
  await app.tap('朝阳区提升排名');
  await app.sees('您在朝阳区已是第一名');
  // Without a price list no price a day may be shown, since nothing is known of what the place
  // costs now.
  const prices = jest.spyOn(handlers, 'sem_get_price_list').mockImplementation(() => refuse('价格更新中'));
  await app.tap('海淀区立即续费');
  await app.sees('数据获取失败');
  await app.seesNot(/元\/天/);
  prices.mockRestore();
  await app.tap('海淀区立即续费');
  await app.sees('5.00元/天');
  // The place that is over is not set off against the new one: seven days at 5.00 make the full
  // 35.00. The `$` makes sure that nothing follows the sum.
  await app.sees(/共7天，合计35.00元$/);
});

test('a place whose last day could not be read is neither renewed nor raised', async () => {
  // Without a ranking the place gets no `end_time`, while `until` still lies ahead. `isKnown` is
  // then false, and the renewal must not be offered.
  const ranking = jest.spyOn(handlers, 'sem_rank_area').mockImplementation(() => refuse('系统繁忙'));
  const app = await openApp({as: 'secondShop', route: 'PopularizeBidPage', params: {}});
  await app.sees('朝阳区');
  await app.seesNot('朝阳区立即续费');
  ranking.mockRestore();
  await app.tap('重新加载');
  await app.tap('朝阳区立即续费');
  await app.sees('推广日期');
});

test('amounts that come late, once the line is back, leave the sum that was typed', async () => {
  const app = await openApp({as: 'receiver'});
  // The platform's answers and the host's own report of the line are separate switches, so both
  // are turned off here and on again below.
  app.platform.weather.mode = 'offline';
  app.host.setOnline(false);
  await app.open('PopularizeBalancePage', {});
  await app.type('输入充值自定义金额', '88');
  app.platform.weather.mode = 'fine';
  app.host.setOnline(true);
  await app.sees(/^充值1000元/);
  expect(app.screen.getByPlaceholderText('输入充值自定义金额').props.value).toBe('88');
});

test('a recharge whose answer is lost is paid from the balance once', async () => {
  const app = await openApp({as: 'receiver', route: 'PopularizeBalancePage', params: {}});
  const balance = () => app.world.members.find(({member_id}) => member_id === '10001')!.balance;
  const [money, before] = [purse(app), balance()];
  await app.tap('余额支付');
  // From here on requests are carried out but their answers get lost. The recharge must be
  // recognised as done and not be sent again.
  app.platform.weather.mode = 'swallowing';
  await app.tap('立即充值');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('充值成功');
  // The purse is read in yuan and the balance in cents, so the same 100 yuan appear as 100 and as
  // -10000.
  expect([purse(app) - money, balance() - before]).toEqual([100, -10000]);
});

test('what is chosen stays through a recharge, and only the dialog pays', async () => {
  const app = await openBidding('receiver', 10);
  // By a link it opens a second time: the recharge leads back to this one.
  await act(async () => PushToPage('PopularizeBidPage', {isNotSingle: true}));
  await app.bid('西湖区', '第一名');
  // This second area has no last day yet. It blocks the payment until it is taken out of the
  // choice.
  await app.tap('上城区');
  await app.tap('立即开通');
  await app.sees('您暂未选择上城区的推广时间，请去选择');
  await app.tap('取消选择上城区');
  await app.tap('立即开通');
  await app.sees('您的竞价霸榜余额不足，是否去充值');
  await app.tap('立即充值');
  await app.wait(1);
  await app.tap(/^充值100元/);
  app.host.outcomes.payment = 'paid';
  app.platform.weather.delay = 900;
  await app.tap('立即充值');
  await app.sees('充值成功');
  await app.wait(0.3);
  // This tap comes 0.3 seconds after the success. It must not create a second order, which the
  // length of `pay_orders` shows.
  await app.tap('立即充值');
  await app.wait(2);
  app.platform.weather.delay = 0;
  expect(app.world.pay_orders).toHaveLength(1);
  await app.at('PopularizeBidPage');
  await app.sees('（第一名）');
  // The recharge raises 10 yuan to 110 but buys no place. The 91 yuan for seven days at 13 are
  // taken only by `pay` below.
  expect([purse(app), places(app)]).toEqual([110, ['10021', '10027', '10028']]);
  await app.pay();
  await app.wait(2);
  expect(purse(app)).toBe(110 - 91);
});

test('a bid whose answer got lost is not made again', async () => {
  const app = await openBidding();
  await app.bid('西湖区', '第四名');
  app.platform.weather.mode = 'swallowing';
  await app.pay();
  await app.sees('你的推广竞价已成功，十分钟以后排名生效');
  await app.sees('西湖区');
  // The money for seven days at 5 yuan has gone once, and the shop stands in the list once.
  expect([purse(app), places(app).length]).toEqual([500 - 35, 4]);
});

// Each row holds a name, a change to the world, the notice that is expected and the page that its
// button opens.
test.each<[string, (world: World) => void, string, string]>([
  [
    'no deposit',
    world => {
      world.members[0]!.deposit = 0;
    },
    '您尚未缴纳诚信保证金，立即缴纳',
    'HonestPlan',
  ],
  [
    'less money than it was',
    world => {
      world.bid_purses[0]!.money = 100;
    },
    '您的竞价霸榜余额不足，请先充值',
    'PopularizeBalancePage',
  ],
])('a shop with %s is led on', async (_, change, notice, route) => {
  // The world changes only after the area is chosen. The page still counts with the old figures,
  // so the refusal has to come from the platform when the shop pays.
  const app = await openBidding();
  await app.bid('西湖区', '第四名');
  change(app.world);
  await app.pay();
  await app.sees(notice);
  await app.tap(/^立即(缴纳|充值)$/);
  await app.wait(1);
  await app.at(route as never);
});

const districts = {deep: 3, store: {province_id: '13', city_id: '1301', area_id: '130103'}};
const cities = {deep: 2, store: {province_id: '2', city_id: '2', area_id: '203'}};
test('a city is named by itself, a district with its city', () => {
  const item = {price: '8.00', date_time: '2027-03-01'};
  expect(bidOf({...item, area_id: '130101', deep: 3}, districts)).toMatchObject({city_id: '1301', area_id: '130101'});
  // The bid is compared as a string, which fixes the order of its keys too. City 206 moves into
  // `city_id`, and `area_id` becomes '0'.
  expect(JSON.stringify(bidOf({...item, area_id: '206', deep: '2'}, cities))).toBe(
    '{"province_id":"2","price":"8.00","end_time":"2027-03-01","city_id":"206","area_id":"0"}',
  );
  // `recordsOf` moves the ids only for the number 2. With the string '2' the store's ids come back
  // as they are.
  expect([recordsOf(cities), recordsOf({...cities, deep: '2'}), recordsOf(districts)]).toEqual([
    {province_id: '2', city_id: '203', area_id: '0'},
    cities.store,
    districts.store,
  ]);
});
