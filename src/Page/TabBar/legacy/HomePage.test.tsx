import {done} from '../../../../standin/platform/answers';
import {findOffer} from '../../../../standin/platform/mall/purchase';
import {handlers} from '../../../../standin/platform/subjects';
import {openApp} from '../../../../test/openApp';
import {askAddress} from '../../../api/ask';
import {fillPages, priceParts} from './wholesale/SecondsKillGoodsList';

/**
 * The options are spread last, so a case can replace the defaults for tabs and member.
 */
const open = async (options: Parameters<typeof openApp>[0] = {}) => {
  const app = await openApp({tabs: true, as: 'older', ...options});
  await app.wait(1);
  return app;
};

test('the earlier app’s member finds menu, mall, academy, feed and the stores around', async () => {
  const app = await open();
  for (const title of ['最近消息', '花材批发', '限时秒杀', 'Zinquo学院', '花商圈', '最新成交', '成为花材批发商>>'])
    await app.sees(title);
  // More shops than a page holds.
  await app.sees('正在加载更多数据...');
  await app.press('诚信计划');
  await app.at('HonestPlan');
});

test.each([
  ['售卖同城花材', 'NewUserZoneStrategyPage'],
  ['成为花材批发商>>', 'NewUserZoneStrategyPage'],
  ['周末花束体验班', 'ZurIvEnrollmentIntroductionPage'],
  [/韩式圆形花束：从打螺旋到包装/, 'ZurIvLessonDetailPage'],
  ['#今日到花', 'NewTopiclist'],
  ['最近消息', 'NewsPage'],
] as const)('"%s" leads to %s', async (text, route) => {
  const app = await open();
  await app.press(text);
  await app.at(route);
});

test('classes that have begun are not offered, not even from what the phone has kept', async () => {
  const app = await open();
  await app.sees('秋冬花礼设计课');
  // With the platform failing, the second start has to live on what was kept. The clock moves two
  // days on, past the start of the class.
  app.platform.weather.mode = 'failing';
  jest.setSystemTime(Date.now() + 2 * 86_400_000);
  const later = await open({again: true});
  // Waits for the section's title first; on a home not yet drawn, the check for the missing class
  // would pass without proving anything.
  await later.sees('最新课程');
  await later.seesNot('秋冬花礼设计课');
});

test('the flash sale goes when its time is up', async () => {
  const app = await open({
    world: world => {
      // Ends are in seconds, hence the division by 1000. The sale has 90 seconds left and the wait
      // of 95 goes beyond them.
      for (const entry of world.activity_entries) entry.ends = Math.floor(Date.now() / 1000) + 90;
    },
  });
  await app.sees('限时秒杀');
  await app.wait(95);
  await app.seesNot('限时秒杀');
});

test('one pop-up at a time, and none again that was waved off', async () => {
  // The four starts build on each other, so their order matters: the advert is waved off, then the
  // roles are asked for, then the reminder comes, and at last nothing more.
  const app = await open({
    world: world => {
      world.home = {windowAdv: [{adv_id: '1', adv_title: '春日活动', adv_pic: 'x', act: '4006'}]};
      // Without identities this member counts as one who has not set up a shop, which brings up
      // the roles and the reminder.
      world.members.find(({member_id}) => member_id === '10008')!.identities = [];
    },
  });
  await app.press('不再提醒');
  await app.seesNot('身份未设置');
  // Who has no shop yet chooses the roles first, and is reminded from the next time on.
  const again = await open({again: true});
  await again.sees('您是哪种角色？');
  await again.seesNot('不再提醒');
  const third = await open({again: true});
  await third.sees('身份未设置');
  await third.seesNot('您是哪种角色？');
  const fourth = await open({again: true});
  await fourth.seesNot('身份未设置');
});

test('whoever comes from a group or the flash sale buys at its price', async () => {
  const app = await open();
  const price = async (query: Record<string, unknown>) => {
    const {data} = await askAddress<{price: string}[]>('standin/mall_goods', query);
    return data?.[0]?.price;
  };
  const {goods_ids, group_purchase_id} = app.world.group_buys[0]!;
  const sale = app.world.activity_entries.find(({active_id}) => active_id === '2')!;
  // Offers are kept in cents and the answer is a string with two decimals, so 1250 is compared as
  // "12.50".
  expect([await price({goods_id: goods_ids[0], group_purchase_id}), await price({goods_id: sale.goods_id})]).toEqual(
    [findOffer(goods_ids[0]!)!.spec.group_purchase_amount, sale.price].map(cents => (cents / 100).toFixed(2)),
  );
});

test('a group whose buyers are not counted is not called complete', async () => {
  // The group comes with a title only, so there are no buyer figures from which it could be called
  // complete.
  jest.spyOn(handlers, 'hc_index_indexData').mockReturnValue(done({group_list: [{title: '红玫瑰拼团'}]}));
  const app = await open();
  await app.sees('红玫瑰拼团');
  await app.seesNot('已成团，可继续加入');
  // The spy sits on the handlers that other cases share, so it is taken off again.
  jest.restoreAllMocks();
});

test('nothing stands in for an academy advert that is not there', async () => {
  const app = await open();
  await app.sees('发布我的作品>>');
  expect(app.screen.queryByLabelText('学院活动')).toBeNull();
});

test('a post that was deleted meanwhile leaves the home', async () => {
  const {emit, EventName_DynamicDetailDelete} = await import('../../../host/events');
  const app = await open();
  // The post must be seen before the event, or its absence afterwards would prove nothing.
  await app.sees('今天到的卡罗拉头很大，客人指名要的红玫瑰终于安排上了');
  emit(EventName_DynamicDetailDelete, {theme_id: 8101});
  await app.seesNot('今天到的卡罗拉头很大，客人指名要的红玫瑰终于安排上了');
});

// Five goods still fit two pages of four, and a ninth opens a third, which makes twelve places.
// Only the page lengths are compared, not what fills the spare places.
test.each([
  [4, [4, 4]],
  [5, [4, 4]],
  [8, [4, 4]],
  [9, [4, 4, 4]],
])('%i goods fill whole pages, two at least', (count, pages) =>
  expect(fillPages(Array.from({length: count}, (_, at) => at)).map(page => page.length)).toEqual(pages),
);

// The decimals are not padded, so 9.5 gives 9 and 5; a price without a whole part gets 00 in
// front.
test.each([
  ['12', ['12', '00']],
  ['9.5', ['9', '5']],
  ['.80', ['00', '80']],
  [undefined, ['0', '00']],
])('a price of %s', (price, parts) => expect(priceParts(price)).toEqual(parts));
