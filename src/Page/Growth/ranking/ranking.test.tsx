import {act} from '@testing-library/react-native';
import {placeInCity} from '../../../../standin/platform/growth/ranking';
import type {Trade} from '../../../../standin/platform/growth/trades';
import {type AreaIds, areaId} from '../../../../standin/platform/places/tree';
import {openApp} from '../../../../test/openApp';
import {Rank} from './rank';

/**
 * Seconds at noon of a day, well away from midnight. Months count from 1 here and from 0 in
 * `Date`, so `at(5, 18)` is in May.
 */
const at = (month: number, day: number) => new Date(2026, month - 1, day, 12).getTime() / 1000;
/**
 * One entry for each order, so `count` is what a shop is ranked by when the amounts are alike.
 */
const trades = (to_id: string, member_id: string, count: number, time: number): Trade[] =>
  Array.from({length: count}, () => ({to_id, member_id, amount: 10000, time}));

/** Wednesday, the 20th of May: three shops of two cities, and two that order from them. */
async function openRanking(rankType?: Rank, city?: AreaIds) {
  jest.setSystemTime(new Date(2026, 4, 20, 10));
  return openApp({
    as: 'receiver',
    route: 'RankMainPage',
    params: {rankType},
    // The running week, from Monday the 18th, has one trade for 10001, two for 10022 and three for
    // 10031. The week before has four for 10001 and one for 10022, which turns their order round.
    // `Object.assign` with no city leaves the own shop where it is.
    world(world) {
      for (const order of world.orders) order.finished_at = 0;
      for (const shop of world.shops) if (shop.member_id === '10001') Object.assign(shop, city);
      world.trades = [
        ...trades('10001', '10002', 1, at(5, 18)),
        ...trades('10022', '10002', 2, at(5, 19)),
        ...trades('10031', '10028', 3, at(5, 19)),
        ...trades('10001', '10028', 4, at(5, 12)),
        ...trades('10022', '10002', 1, at(5, 17)),
        ...trades('10023', '10002', 1, at(4, 30)),
      ];
    },
  });
}
type App = Awaited<ReturnType<typeof openRanking>>;
/**
 * The order matters: the expected lists below are positions in this array, the own shop being 0.
 */
const names = ['苔与云雀花店', '山茶与鹿花店', '外滩花房', '春风十里花坊'];
/** The names on the screen from above; the own card comes last. */
const listed = (app: App) =>
  app.screen.queryAllByText(new RegExp(`^(${names.join('|')})$`)).map(({props}) => names.indexOf(props.children));

// In the first list, shop 1 leads with two trades over one, and the last 0 is the own card. The
// sheet lies over the page, whose three names come first and are cut off by `slice(3)`.
test('shops stand by their orders of each period, in their city and in the country', async () => {
  const app = await openRanking();
  await app.sees('1000');
  await app.sees('05-24 23:59');
  expect(listed(app)).toEqual([1, 0, 0]);
  await app.sees(/距离上一名还差/);
  await app.tap('往期周榜');
  await app.sees('往期周榜·杭州总榜');
  await app.sees('第2周');
  expect(listed(app).slice(3)).toEqual([0, 1, 0]);
  await app.tap('4月');
  await app.tap('第4周');
  await app.sees('春风十里花坊');
  await app.tap('第3周');
  await app.sees('当前周暂无接单排行数据');
  await app.tap('返回');

  await app.tap('上海');
  await app.sees('外滩花房');
  expect(listed(app)).toEqual([2, 0]);
  await app.sees('未上榜');
  await app.tap('全国月榜');
  await app.sees('05-31 23:59');
  await app.tap('往期月榜');
  await app.sees('往期月榜·全国总榜');
  await app.tap('4月');
  await app.sees('春风十里花坊');
});

// The own shop is moved to 上海, where its one trade stands behind the three of 外滩花房: second place.
test('a list begins in the city of the own shop, wherever its owner signed up', async () => {
  const app = await openRanking(undefined, areaId('上海市', '徐汇区'));
  await app.sees('外滩花房');
  expect(placeInCity(app.world.members.find(({member_id}) => member_id === '10001')!)).toBe(2);
});

test('those who order have a list of their own', async () => {
  const app = await openRanking(Rank.Release);
  await app.sees('鲜花经销商');
  await app.sees('纸鸢三月');
  await app.sees('木叶花房');
});

// After 59 minutes the stored list still shows without a network; two more make 61, past the hour.
// The second member's own card bears a name outside `names`, so `listed` gives two entries instead
// of three.
test('a list stays on the phone for an hour, and only its member sees it', async () => {
  const app = await openRanking();
  await app.sees('1000');
  app.platform.weather.mode = 'offline';
  await app.wait(59 * 60);
  await app.open('RankMainPage');
  await app.sees('1000');
  await app.wait(2 * 60);
  await app.open('RankMainPage');
  await app.seesNot('1000');
  app.platform.weather.mode = 'fine';
  await app.open('RankMainPage');
  await app.sees('我的花店');
  await act(async () => app.host.logIn('10002'));
  await app.open('RankMainPage');
  await app.sees('纸鸢三月花礼');
  expect(listed(app)).toEqual([1, 0]);
});

// The answer for 上海 is held back while 杭州 is tapped again, so it comes late and must not replace
// the newer rows with `[2, 0]`.
test('a quick change of the city never shows the rows of the one before', async () => {
  const app = await openRanking();
  await app.sees('1000');
  app.platform.weather.delay = 5000;
  await app.tap('上海');
  app.platform.weather.delay = 0;
  await app.tap('杭州');
  await app.wait(20);
  expect(listed(app)).toEqual([1, 0, 0]);
});

// The follows are counted against the number at the start, as the world may already hold some. The
// province list is first opened offline and must then fill when it is opened again with the
// network back.
test('florists are followed from their list, and an empty list is asked for again', async () => {
  const app = await openRanking();
  await app.open('FloristRankPage');
  await app.sees('月度排行榜');
  const followed = () => app.world.feed_follows.filter(({member_id}) => member_id === '10001').length;
  const before = followed();
  await app.tap('关注');
  await app.sees('已关注');
  expect(followed()).toBe(before + 1);
  await app.wait(2);
  await app.tap('已关注');
  await app.sees('已取消关注');
  expect(followed()).toBe(before);
  app.platform.weather.mode = 'offline';
  await app.tap('省排行');
  await app.wait(1);
  await app.tap('花店排行');
  app.platform.weather.mode = 'fine';
  await app.tap('省排行');
  await app.sees('浙江省');
});
