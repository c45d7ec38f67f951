/*
 * Runs the academy's home, search, VIP and own-record pages in the whole app, each test with an
 * app of its own from `openApp`. Pages are worked by their visible texts, and the route tells
 * where a tap has led. The VIP plans are also checked without any screen, as plain results of
 * `vipPlans`.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';
import {planNote, priceBefore, vipPlans} from '../vip/plans';

test('the home shows what is on, and its lessons follow fee, subject and order', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvHomePage'});
  for (const block of ['花艺直播', '好课推荐', '招生信息', '林栀遥', /韩式圆形花束/]) await app.sees(block);
  // A menu is found by the label it bears before anything is chosen, and the second's wait lets
  // the new list arrive.
  const choose = async (menu: string, choice: string) => {
    await app.tap(menu);
    await app.tap(choice);
    await app.wait(1);
  };
  await choose('全部课程', '精品课程');
  // This lesson was among the first blocks seen, so its absence shows that the fee filter has
  // really narrowed the list.
  await app.seesNot(/韩式圆形花束/);
  await choose('全部分类', '婚礼花艺');
  await choose('默认排序', '播放最多');
  const lessons = app.screen.getAllByText(/(婚礼桌花|新娘手捧花|草坪婚礼|婚车装饰)：/);
  // Only the last four matches count, since the same titles may also stand further up. Four
  // characters are compared, so '新娘手捧花' is expected as '新娘手捧'.
  expect(lessons.slice(-4).map(({props}) => props.children.at(-1).slice(0, 4))).toEqual([
    '新娘手捧',
    '婚礼桌花',
    '草坪婚礼',
    '婚车装饰',
  ]);
});

test('the subjects are kept for an hour, but whoever comes back to the home finds them as they are now', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvLessonUpLoadPage'});
  // The spy starts after the upload page has opened, so whatever that page asked for is not
  // counted.
  const asked = jest.spyOn(app.platform, 'answer');
  const times = () => asked.mock.calls.filter(([{path}]) => path.includes('hy_get_lession_category')).length;
  await app.open('ZurIvHomePage');
  // The first visit is content with the kept subjects; the second asks for them once more.
  expect(times()).toBe(0);
  await app.open('ZurIvHomePage');
  expect(times()).toBe(1);
});

test('what was searched for comes back as a word to tap', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvSearchPage'});
  await app.tap('搜索');
  await app.sees('请输入课程关键字');
  await app.type('请输入课程关键字', ' 向日葵 ');
  await app.wait(0.6);
  await app.submit('请输入课程关键字');
  await app.at('ZurIvSearchResultPage');
  await app.seesNot(/韩式圆形花束/);
  await app.tap('返回');
  await app.tap('向日葵');
  await app.at('ZurIvSearchResultPage');
});

const config = {
  first_month: '9.90',
  first_month_perday_price: '0.33',
  first_month_original: '28.00',
  year_card: '198.00',
  year_card_original: '198.00',
  next_first_month: '28.00',
};
// With 1 the first month is a plan beside the monthly one and its note names the renewal at 28.00;
// with 0 the note gives the 0.33 a day.
test.each([
  [1, ['首月开通', '连续包月', '季度会员', '年度会员'], '次月续费28.00元'],
  [0, ['连续包月', '月度会员', '季度会员', '年度会员'], '0.33元/天'],
])('the VIP plans with purchase_conditions %d', (purchase_conditions, names, note) => {
  const plans = vipPlans({...config, purchase_conditions});
  expect(plans.map(({name}) => name)).toEqual(names);
  const month = plans.find(({type}) => type === 'first_month')!;
  const year = plans.find(({type}) => type === 'year_card')!;
  expect([month.price, priceBefore(month), planNote(month)]).toEqual(['9.90', '28.00', note]);
  // The year card cost 198.00 before as well, so no earlier price is given; config has no season
  // price, which comes out as '0.00'.
  expect([priceBefore(year), plans.find(({type}) => type === 'season_card')!.price]).toEqual(['', '0.00']);
});

test('the chosen VIP plan is the one that is bought, also after the line was lost for a moment', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvVipOpenPage'});
  await app.tap('年度会员');
  // Goes offline and back online, a second each, after the choice and before the purchase.
  for (const isOnline of [false, true]) {
    await act(async () => app.host.setOnline(isOnline));
    await app.wait(1);
  }
  await app.tap('立即开通');
  await app.tap('确定');
  await app.at('ZurIvPayPage');
  await app.sees('￥198.00');
});

test('what was bought and studied is found again, each in its own place', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ZurIvMyOrderPage',
    // Index and goods type go together: at 0 makes order '1' of type '1' for 5106, at 2 makes
    // order '3' of type '100' for 'year_card'.
    world: ({academy_orders}) =>
      academy_orders.push(
        ...(['1', '2', '100'] as const).map((goods_type, at) => ({
          order_id: String(at + 1),
          member_id: '10001',
          goods_type,
          id: ['5106', '5202', 'year_card'][at]!,
          title: `第${at + 1}单`,
          img: 'lessons/rose-red-1',
          amount: 5900,
          time: 0,
          paid_at: at + 1,
        })),
      ),
  });
  for (const [title, page] of [
    ['第1单', 'ZurIvLessonDetailPage'],
    ['第2单', 'ZurIvCollectLessonDetailPage'],
    ['第3单', 'ZurIvVipOpenPage'],
  ] as const) {
    await app.tap(title);
    await app.at(page);
    await app.tap('返回');
  }
  await app.tap('拼团中');
  await app.sees('暂无订单');
  await app.open('ZurIvMyStudyPage');
  await app.sees(/韩式圆形花束/);
  await app.tap('结业课程');
  await app.sees(/认识花材/);
  await app.open('ZurIvMyCollectPage');
  await app.sees(/婚礼花艺全套课/);
});
