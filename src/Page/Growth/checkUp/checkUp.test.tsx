/*
 * Runs the check-up page against the simulated platform. The tests cover how long the dial holds
 * back a result, how a failure ends a check, and how the sentences follow other shops' grabs.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';

const SHOWN = '1. 订单响应率：';

// The delay is in milliseconds, the two bounds in seconds. After a delay of 2500 the third turn is
// the first to end with an answer, so the blocks come at about 3 seconds, between 2.8 and 3.2.
test.each([
  ['at once', 0, 1.8, 2.2],
  ['after 2.5 seconds', 2500, 2.8, 3.2],
  ['after 7.5 seconds', 7500, 7.8, 8.2],
  ['only after 30 seconds', 30_000, 29.8, 30.2],
])('the dial turns until an answer is here: %s', async (_, delay, before, after) => {
  const app = await openApp({as: 'receiver'});
  app.platform.weather.delay = delay;
  await app.open('ShopCheckUpPage');
  // Looks just before the lower bound, then just before the upper one: 1.75 and 2.15 seconds in
  // the first case.
  await app.wait(before - 0.05);
  expect(app.screen.queryByText(new RegExp(SHOWN))).toBeNull();
  await app.wait(after - before);
  await app.sees(new RegExp(SHOWN));
  await app.sees('上次体检时间');
});

test('a failure ends the check without a result, and the next one may follow', async () => {
  const app = await openApp({as: 'receiver'});
  app.platform.weather.mode = 'failing';
  await app.open('ShopCheckUpPage');
  await app.sees('体检中');
  // One turn is enough here, as a failure does not wait for the second.
  await app.wait(1);
  await app.sees('开始体检');
  await app.seesNot('上次体检时间');
  app.platform.weather.mode = 'fine';
  await app.tap('开始体检');
  await app.wait(3);
  await app.sees('上次体检时间');
});

test('the figures follow what the shop does, and a visitor is asked to log in', async () => {
  const app = await openApp({
    as: 'receiver',
    // Without any grabs or bids no other shop can be ahead at the start.
    world(world) {
      world.grabs = [];
      world.bids = [];
    },
  });
  await app.open('BlastOrderPage');
  await app.wait(3);
  await app.sees(/点击抢单次数/);
  // Figures are nested elements and the rest are strings, so both are flattened and joined back
  // into whole sentences.
  const figures = () =>
    app.screen.queryAllByText(/^(近3天|整体响应率)/).map(({props}) =>
      [props.children]
        .flat(3)
        .map((part: {props?: {children: string}}) => part.props?.children ?? part)
        .join(''),
    );
  // Nobody has answered faster: there is nothing to urge the shop to.
  expect(figures().join()).not.toContain('低于附近');
  // Takes the digits right before 单; the 3 in 近3天 does not match.
  const [pushed] = /\d+(?=单)/.exec(figures()[0]!)!;

  const {orders, grabs} = app.world;
  const [order] = orders.filter(({order_state, city_id}) => order_state === '40' && city_id === '1301');
  const time = Date.now() / 1000;
  // Another member's grab leaves this shop's own count at 0 but adds the urging sentence, which
  // becomes the second entry.
  grabs.push({order_id: order!.order_id, member_id: '10021', time});
  await app.tap('开始体检');
  await app.wait(3);
  expect(figures()[0]).toBe(`近3天，系统推送订单${pushed}单，点击抢单次数0次！`);
  expect(figures()[1]).toMatch(/^整体响应率低于附近[1-9]/);

  // Logged out, the page starts no check, so no time can appear.
  await act(async () => app.host.logOut());
  await app.open('ShopCheckUpPage');
  await app.wait(3);
  await app.seesNot('上次体检时间');
});
