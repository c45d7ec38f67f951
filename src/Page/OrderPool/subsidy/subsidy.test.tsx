/*
 * Tests the subsidy pages from the outside and their calculations directly. Most tests open the
 * app as a member, shape the simulated `world` before the start, tap by visible text and then
 * check the screen, the world or the requests recorded. The last two need no app: one calls
 * `progressOf`, the other renders the practice parts alone and moves the clock by hand.
 */
import {act, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {openApp} from '../../../../test/openApp';
import {emit} from '../../../host/events';
import {GoBack, PushToPage} from '../../../navigation';
import {EventName_WaitOrderList_Refresh} from '../events';
import {GrabSuccessModal} from './practice/GrabSuccessModal';
import {OrderExpiryCountdown} from './practice/OrderExpiryCountdown';
import {TimedGrabAnimation} from './practice/TimedGrabAnimation';
import {progressOf} from './RebateRedPacketHeader';
import {sumOf} from './RedPacketClaimedModal';

type App = Awaited<ReturnType<typeof openApp>>;
type World = App['world'];
const near = {longitude: '120.13', latitude: '30.26'};
/**
 * Both flags are on, so the header after the grab treats the order as one that counts for the
 * campaign.
 */
const taken = {type: '10', order_id: seeded.open, is_problem_order: '1', is_open_rebate: '1', max_rate: '5'};

/**
 * Waits 0.6 seconds before each tap, so that a window opened or closed by the previous step has
 * time to settle.
 */
const tapIn = (app: App) => async (text: string | RegExp) => {
  await app.wait(0.6);
  await app.press(text);
};
/**
 * Returns the parameters of each recorded request to one path, in the order of the calls. It needs
 * `jest.spyOn` on `answer` beforehand and knows nothing of earlier requests.
 */
const asked = (answer: unknown, path: string) =>
  (answer as jest.Mock).mock.calls.filter(([request]) => request.path === path).map(([{params}]) => params);
/**
 * The `!` only quiets the type checker; an unknown id still gives undefined.
 */
const order = (world: World, id: string) => world.orders.find(({order_id}) => order_id === id)!;
afterEach(() => jest.restoreAllMocks());

test('after a grab the next subsidy order is taken on the same page, and only one such page lies on the stack', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ReceiveRebatePage',
    params: {isAfterReceiving: true, receiveResult: taken, location: near},
  });
  const tap = tapIn(app);
  await app.sees('接了又接');
  await tap('立即抢单');
  await tap('确认接单');
  await app.wait(4);
  expect(order(app.world, seeded.subsidised)).toMatchObject({order_state: '55', to_id: '10001'});
  // The credit that the order has earned.
  await app.sees('您有花材抵扣金待领取');
  // Set up only now, so the requests of the grab itself are not recorded and the one expected
  // below is the claim.
  jest.spyOn(app.platform, 'answer');
  await tap('立即领取');
  await app.sees('累计领取花材抵扣金');
  await app.sees('本次领取');
  expect(asked(app.platform.answer, 'ordlist_accept_hc_deduction')).toMatchObject([{order_id: seeded.subsidised}]);
  // A single step back reaches the tab bar, which shows that the second grab did not leave another
  // such page beneath.
  await act(async () => GoBack());
  await app.at('TabBarPage');
});

test.each([
  ['ReceiveRebatePage', /再接3单并完成/],
  ['ClaimRecordPage', /红包：9\.53元/],
] as const)('%s, opened offline, has its figures too once the phone is online', async (route, figures) => {
  const app = await openApp({
    as: 'receiver',
    // Marks all packets as claimed, so that the record page has a sum to show. `void` keeps the
    // arrow function from returning the assigned value.
    world: ({packets}) => packets.forEach(packet => void (packet.claimed_at = packet.earned_at)),
  });
  app.host.setOnline(false);
  await act(async () => PushToPage(route));
  await app.wait(2);
  // Makes sure the figures are absent while offline; otherwise the last check could pass without
  // any reloading.
  await app.seesNot(figures);
  app.host.setOnline(true);
  await app.wait(2);
  await app.sees(figures);
});

test('what subsidy orders have brought and what was claimed in red packets are told apart', async () => {
  const app = await openApp({
    as: 'receiver',
    // Leaves no packets and one subsidy order, so each figure on the page has a single source.
    world: world => {
      world.packets = [];
      // The argument of `concat` is looked up before the new list is assigned, so 704 is still
      // found in the old one, even though the filter would drop it.
      world.orders = world.orders.filter(({is_problem_order}) => !is_problem_order).concat(order(world, '704'));
      Object.assign(order(world, '704'), {order_state: '70', to_id: '10001'});
    },
    route: 'ReceiveRebatePage',
  });
  // 273 yuan for an order of 260.
  await app.sees(/^13\.00/);
  // No packet exists, so the sum claimed stays at zero although the order has brought 13.00.
  await app.sees(/^0\.00/);
});

test('a visitor learns what the campaign offers, and after the login how far the orders are', async () => {
  const app = await openApp({route: 'ReceiveRebatePage', params: {location: near}});
  await app.wait(1);
  await app.sees(/订单金额的5%/);
  // The list is there for a visitor because `near` was passed in, but the distance to a shop is
  // known only after the login.
  await app.sees('距离不详');
  await act(async () => app.host.logIn('10001'));
  await app.wait(2);
  await app.sees(/^距离您店铺2\.02km/);
});

test('red packets are claimed one by one or all at once', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ReceiveRebatePage',
    world(world) {
      // Takes one unclaimed packet of the member as a pattern for three with the ids p0, p1 and
      // p2. Their amounts are in cents, so 150 appears as 1.50 on the button.
      const [packet] = world.packets.filter(({member_id, claimed_at}) => member_id === '10001' && !claimed_at);
      world.packets = [150, 0, 200].map((money, at) => ({...packet!, task_id: `p${at}`, money}));
    },
  });
  const balance = () => app.world.members.find(({member_id}) => member_id === '10001')!.balance;
  const before = balance();
  const tap = tapIn(app);
  await app.wait(1);
  await tap('领取红包1.50元');
  await app.sees('恭喜获得');
  await tap('我知道了');
  expect(balance()).toBe(before + 150);
  await tap('一键领取');
  await app.wait(1);
  // 150 from the first claim plus 0 and 200 from the second make 350, measured from the balance at
  // the start.
  expect(balance()).toBe(before + 350);
  await app.seesNot('一键领取');
  expect(sumOf([{get_money: '1.5'}, {get_money: '0'}, {get_money: '2'}])).toBe('3.5');
  expect(sumOf([])).toBe('0.00');
});

test('the list is asked for when there is a place to look around, and not twice within five seconds', async () => {
  // The shop's own place will do.
  await (await openApp({as: 'receiver', route: 'ReceiveRebatePage'})).sees('立即抢单');
  const app = await openApp({
    as: 'receiver',
    // Blanks the coordinates of all members and shops, so the page finds no place unless it is
    // given one.
    world(world) {
      for (const place of [...world.members, ...world.shops]) place.x_axis = place.y_axis = '';
    },
  });
  jest.spyOn(app.platform, 'answer');
  // The path alone is not enough: `is_rebate` separates this page's requests from others to the
  // same path.
  const questions = () => asked(app.platform.answer, 'ordlist_list').filter(({is_rebate}) => is_rebate === '1');
  const open = async (params: object) => {
    await act(async () => PushToPage('ReceiveRebatePage', {...params, isNotSingle: true}));
    await app.wait(1);
  };
  await open({});
  await app.sees('当前地区暂无补贴单，请先去接其他订单吧~');
  // The empty text alone would not prove this, since a server without orders would lead to the
  // same screen.
  expect(questions()).toHaveLength(0);
  await act(async () => GoBack());

  await open({location: near});
  expect(questions()).toMatchObject([{x_axis: '120.13', y_axis: '30.26', o: '3', is_rebate_task: '1'}]);
  // An event always counts.
  await act(async () => emit(EventName_WaitOrderList_Refresh, {type: 1}));
  await app.wait(1);
  // Barely a second has passed since the first request, so the second shows that the event lifts
  // the five-second rest.
  expect(questions()).toHaveLength(2);
});

test('the way to the next packet never leaves its track', () => {
  // Without a given width the bar runs from 26 to 296. All 5 missing gives the start and 0 missing
  // the end; 7 missing of 5 is held at the start, and an empty record counts as nothing missing.
  expect(progressOf({total_num: '5', accept_again: '5'})).toBe(26);
  expect(progressOf({total_num: '5', accept_again: '0'})).toBe(296);
  expect(progressOf({total_num: '5', accept_again: '7'})).toBe(26);
  expect(progressOf({})).toBe(296);
});

test('the practised grab: two seconds of waiting, then the news, and a clock that stops at zero', async () => {
  const waited = jest.fn();
  const confirmed = jest.fn();
  const wait = createRef<TimedGrabAnimation>();
  const news = createRef<GrabSuccessModal>();
  const {getByText, getByLabelText, unmount} = render(
    <>
      <TimedGrabAnimation ref={wait} hideBack={waited} />
      <GrabSuccessModal ref={news} callback={confirmed} />
      <OrderExpiryCountdown expiredTime={61} />
    </>,
  );
  // Moves the fake clock, inside `act` so that state changes caused by timers are rendered before
  // the next check.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  getByLabelText('0天00:01:01');
  await act(async () => wait.current!._show());
  await pass(1.9);
  expect(waited).not.toHaveBeenCalled();
  // 1.9 and 0.2 seconds make 2.1, just past the two seconds, so the callback is caught on both
  // sides of its moment.
  await pass(0.2);
  expect(waited).toHaveBeenCalledTimes(1);
  await act(async () => news.current!._show());
  getByText('恭喜您，成功抢到一笔订单！');
  await act(async () => news.current!.confirm());
  // On an iPhone it takes its time to go.
  await pass(0.4);
  expect(confirmed).toHaveBeenCalledTimes(1);
  // With the steps before, over 72 seconds have passed on a clock of 61, so the display must have
  // stopped at zero instead of going negative.
  await pass(70);
  getByLabelText('0天00:00:00');
  unmount();
});
