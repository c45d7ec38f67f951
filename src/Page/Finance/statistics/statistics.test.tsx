/*
 * Checks what the statistics pages put on screen, first for single cells and then in a whole app
 * opened on a seeded world, where some expected figures are worked out from the world's own
 * orders. `shown` turns the screen into one string, `listenTo` collects the requests made under a
 * path from then on, and `settle` lets time pass so that answers can arrive. Tests change the
 * world before the app opens, and the network's delay or failure while it runs.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Animated} from 'react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {type App, openApp, settle} from '../../../../test/openApp';
import {FigureGrid} from '../../../Component/figures/FigureGrid';
import {DateType} from '../../../Component/figures/StatisticDateSelect';
import {StatisticFigureCell} from './StatisticFigureCell';

/**
 * Texts are joined with nothing between them, so title, unit, value and change run together, as in
 * `下单量(单)3环比：15%`. `toJSON` may give one node, several or null; `flat` makes a list of any of
 * these, and null, having no children, adds an empty text.
 */
const shown = () => {
  const words = (node: unknown): string =>
    typeof node === 'string' ? node : ((node as {children?: unknown[]} | null)?.children ?? []).map(words).join('');
  return [screen.toJSON()].flat().map(words).join('');
};

// The text carries neither sign nor trailing zeros, so -12.50 reads 12.5%. Zero, an empty text and
// a word that is no number all read as no change.
test.each([
  ['15', '环比：15%'],
  ['-12.50', '环比：12.5%'],
  ['0.00', '环比：持平'],
  ['', '环比：持平'],
  ['无', '环比：持平'],
])('a change of "%s" reads %s', (otherValue, text) => {
  render(<FigureGrid figures={[{title: '下单量', unit: '单', value: '3', otherValue}]} explain={() => {}} />);
  expect(shown()).toBe(`下单量(单)3${text}`);
});
test.each([
  ['-4', DateType.TODAY, '较昨日：4'],
  ['12.50', DateType.CUSTOM, '较同期：12.5'],
  [undefined, DateType.WEEK, '较同期：持平'],
])('the older statistics tell a change of %s since the period %s as %s', (otherValue, dateType, text) => {
  render(
    <StatisticFigureCell data={{name: '成交金额(元)', value: '9.00', otherValue, isPrice: true}} dateType={dateType} />,
  );
  expect(shown()).toBe(`成交金额(元)￥9.00${text}`);
});

/** What the app asks for under a path. */
const listenTo = (app: App, path: string) => {
  // The spy still calls the real method, so the app gets its answers as usual. The function
  // returned reads the calls anew each time it is used.
  const asked = jest.spyOn(app.platform, 'answer');
  return () => asked.mock.calls.flatMap(([request]) => (request.path === path ? [request.params] : []));
};
// Puts back `answer` and `Animated.loop`, so that a spy from one test does not reach the next.
afterEach(() => jest.restoreAllMocks());

test('both pages of the business data follow the period, and only its newest figures stand', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseDataStatisticPage', tabs: false});
  // Counts from the midnight that lies `days` days back, in seconds: 0 is today alone, 29 is today
  // and the 29 days before it. The sum is divided by 100 to match the amounts on screen.
  const paidSince = (days: number) => {
    const from = new Date().setHours(0, 0, 0, 0) / 1000 - days * 86400;
    const own = app.world.orders.filter(({member_id, paid_at}) => member_id === '10002' && paid_at >= from);
    return (own.reduce((sum, {order_amount}) => sum + order_amount, 0) / 100).toFixed(2);
  };
  await app.sees(paidSince(0));
  await settle(1000);
  expect(shown()).not.toContain('--');
  const asked = listenTo(app, 'member_caiwu_count_get_deal_data');
  // With this delay the answer for the first period is still on its way when the second is chosen,
  // which is the case where an older answer could overwrite a newer one.
  app.platform.weather.delay = 800;
  await app.press('昨日');
  await settle(100);
  await app.press('近30天');
  await settle(2000);
  expect(asked()).toHaveLength(2);
  const [{start_time, end_time}] = asked().slice(-1) as [{start_time: string; end_time: string}];
  // Both ends belong to the period, so 30 days have their first and last dates 29 days apart.
  expect(Date.parse(end_time) - Date.parse(start_time)).toBe(29 * 86400000);
  await app.sees(paidSince(29));
  await app.press('交易概况');
  await app.sees(paidSince(29));
});

test('the mark of a reload rests, though a chip was tapped or the line lost meanwhile', async () => {
  const app = await openApp({as: 'releaser', route: 'ReleaseDataStatisticPage', tabs: false});
  // Handed out by `Animated.loop`, so that starts and stops of the animation can be counted.
  const mark = {start: jest.fn(), stop: jest.fn(), reset: jest.fn()};
  jest.spyOn(Animated, 'loop').mockReturnValue(mark);
  app.platform.weather.delay = 800;
  await app.press('刷新数据');
  await app.tap('销售总额');
  await settle(3000);
  expect(mark.stop).toHaveBeenCalledTimes(1);
  app.host.setOnline(false);
  await app.press('刷新数据');
  await settle(2000);
  await act(async () => app.host.setOnline(true));
  await settle(3000);
  // Compared with the number of starts and not with a fixed count, as what matters is that no
  // start is left without its stop.
  expect(mark.stop).toHaveBeenCalledTimes(mark.start.mock.calls.length);
});

test('a figure of the outside channel leads to its orders of the same period; a lost page takes their place', async () => {
  // Moves the shop's orders back by one day, 86400 seconds: today is left without any, while the
  // last 30 days still have some to list.
  const none = (world: App['world']) => {
    for (const order of world.orders) if (order.to_id === '10001') order.taken_at -= 86400;
  };
  const app = await openApp({as: 'receiver', route: 'DataStatisticTabPage', tabs: false, world: none});
  // Nothing was taken today, so nothing took any time.
  await app.sees('平均接单耗时');
  expect(shown()).toMatch(/平均接单耗时--/);
  await app.press('团购数据');
  await app.press('近30天');
  await settle(100);
  await app.press('扶持订单(笔)');
  await app.at('DataStatisticDetailListPage');
  await app.sees('郁金香10枝配蕾丝花，素色包装');
  // Requests may fail only after the list has filled, since the check is that a failed refresh
  // replaces rows already shown.
  app.platform.weather.mode = 'failing';
  const list = screen.getByText('郁金香10枝配蕾丝花，素色包装');
  await act(async () => void fireEvent(list, 'refresh'));
  await app.sees('数据加载失败，请稍后再试');
  app.platform.weather.mode = 'fine';
  await settle(500);
  await app.press('点击重新加载');
  await app.sees('郁金香10枝配蕾丝花，素色包装');
});

test('the revenue analysis asks for the month and for its year, and never mixes income and expenses', async () => {
  const app = await openApp({as: 'receiver', tabs: false});
  const asked = listenTo(app, 'member_caiwu_count_get_bill_core_data');
  const {PushToPage} = await import('../../../navigation');
  // 80 days back is always in an earlier month and may be in an earlier year, so a page that asked
  // for today's month instead would be caught.
  const month = new Date(Date.now() - 80 * 86400000);
  const searchTime = `${month.getFullYear()}-${String(month.getMonth() + 1).padStart(2, '0')}`;
  await act(async () => PushToPage('RevenueAnalysisPage', {searchTime}));
  // The year's page is made once the month has been seen.
  for (let step = 0; step < 3; step++) await settle(100);
  expect(asked()).toMatchObject([
    {year_month: searchTime, is_year: '2', type: '1'},
    {year_month: searchTime.slice(0, 4), is_year: '1', type: '1'},
  ]);
  await act(async () => void fireEvent.press(screen.getAllByText('支出')[0]!));
  await settle(100);
  // This title stands only in `expenseFigures` and the next only in `incomeFigures`, so the pair
  // shows that the figures changed over completely.
  await app.sees('保证金追加（元）');
  await app.seesNot('总收入（元）');
  await app.sees('¥ 3000.00');
});

test('the first day of a month is one day of its summary', async () => {
  // Kept to set the clock back at the end, because `restoreAllMocks` does not touch the system
  // time.
  const today = Date.now();
  jest.setSystemTime(new Date('2027-02-01T12:00:00'));
  const app = await openApp({as: 'receiver', route: 'RevenueAnalysisPage', tabs: false});
  await app.sees('01日');
  await app.seesNot('00日');
  jest.setSystemTime(today);
});

test('the weekly report adds up the orders that nobody took', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'WeeklyPage',
    tabs: false,
    // Orders in state '3' are the ones that the report counts as lost. One of them gets its city's
    // id as its area, so that the summary has two areas to name and to add up: 1 + 3 = 4.
    world: world => {
      const lost = world.orders.filter(({order_id}) =>
        [seeded.open, seeded.alsoOpen, seeded.subsidised].includes(order_id),
      );
      for (const order of lost) order.order_state = '3';
      lost[0]!.area_id = lost[0]!.city_id;
    },
  });
  await app.sees(/本周累计有/);
  expect(shown()).toMatch(/本周累计有 4 笔订单，未能成交。其中\(杭州市1笔\)、\(西湖区3笔\)/);
});

test.each([
  ['WeeklyPage', /本周您累计接收鲜花订单推送 \d+ 笔/],
  ['DataStatisticTabPage', /成单金额\(元\)￥\d/],
  ['DepositWithdrawPage', /当前保证金：￥\d/],
  ['ReleaseDataStatisticPage', /下单金额\(元\)\d/],
  ['RevenueAnalysisPage', /总收入（元）\d/],
  ['DataStatisticDetailListPage', /暂无订单记录/],
])('%s that a visitor has opened by a link fills when he logs in', async (name, figure) => {
  // Opened without `as`, so nobody is logged in until `logIn` below. Nothing is pressed after
  // that: the page has to fetch its data by itself.
  const app = await openApp({start: {isFromNative: '1', default: name}});
  await settle(1000);
  // Most of the patterns ask for a digit, so that a title standing without its figure does not
  // count as filled.
  expect(shown()).not.toMatch(figure);
  await act(async () => app.host.logIn('10001'));
  await settle(1000);
  expect(shown()).toMatch(figure);
});
