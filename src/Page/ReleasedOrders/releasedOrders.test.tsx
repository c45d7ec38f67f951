/*
 * Runs the releaser's order screens in the whole app over a simulated platform, from the tap on a
 * button to the changed order. `open` starts at a group of the list, after an optional `world`
 * callback has prepared the data, and `only` cuts that data down so that a button's text points to
 * a known card. Taps then lead through dialogs and payment, and the tests compare the screen with
 * the orders and balances in `app.world`. Changes made to that world after `open` act like those
 * of somebody else: the app learns of them when it next asks.
 */
import {act} from '@testing-library/react-native';
import {RefreshControl} from 'react-native';
import type {World} from '../../../standin/platform';
import {seeded} from '../../../standin/platform/orders/seeded';
import {openApp} from '../../../test/openApp';
import {OFFLINE_TEXT} from '../../Component/NetworkErrorView';
import {EventName_OrderList_Refresh, emit} from '../../host/events';
import * as delivery from '../../model/order/delivery';

/** The releaser's orders, beginning with a group. */
async function open(page: number, world?: (world: World) => void) {
  // `world` is handed to the start of the app, so the first list is already read from the prepared
  // orders.
  const app = await openApp({as: 'releaser', route: 'ReleaseOrderMainPage', params: {page}, world});
  await app.wait(1);
  const find = (id: string) => app.world.orders.find(({order_id}) => order_id === id)!;
  return Object.assign(Object.create(app) as typeof app, {
    find,
    /** Taps a button of the list's only order, or of its first. */
    async tap(text: string | RegExp) {
      await app.press(text);
      await app.wait(1);
    },
  });
}
/** Keeps only these of the releaser's orders. */
const only =
  (...ids: string[]) =>
  (world: World) => {
    world.orders = world.orders.filter(({order_id}) => ids.includes(order_id));
  };

// One order is missing data, so the list starts with that part, as `firstPublishState` decides,
// and not with an empty one. Changing the part has to replace the rows as well.
test('unpublished orders begin where there are any; other parts have their own rows and counts', async () => {
  const app = await open(1, only('792', '793', '794'));
  await app.sees('信息缺失(1)');
  await app.sees(/^白百合/);
  await app.tap('API导入(1)');
  await app.sees(/^郁金香/);
  await app.seesNot(/^白百合/);
});

test.each([
  ['its form until it is released', '1', '201', 'PlaceOrderPage'],
  ['its detail once the releaser has delivered it himself', '8', '80', 'ReleaseOrderDetailPage'],
] as const)('an order from an outside shop opens %s', async (_, page, order_state, route) => {
  const app = await open(Number(page), world => {
    // `only` must come first: it leaves a single order, which makes `world.orders[0]` the right
    // one to put into the wanted state.
    only('795')(world);
    Object.assign(world.orders[0]!, {order_state});
  });
  await app.tap(/^渠道订单号/);
  await app.at(route);
});

test('the releaser cancels with a reason; the money is back and the numbers follow', async () => {
  const app = await open(3, only(seeded.open, seeded.alsoOpen));
  const me = app.world.members.find(({member_id}) => member_id === '10002')!;
  const before = me.balance;
  await app.sees(/^红玫瑰/);
  // Both cards have this button, and the tap takes the first, which is `alsoOpen`. The checks
  // therefore want that order gone and the other still there.
  await app.tap('取消订单');
  await app.tap('暂无花店接单');
  await app.seesNot(/^向日葵/);
  // State '1' is cancelled, and the 12800 given back are cents, that is 128 yuan.
  expect([app.find(seeded.alsoOpen).order_state, me.balance - before]).toEqual(['1', 12800]);
  await app.sees(/^红玫瑰/);
});

test('an empty list says that the phone is offline, and reads again with its counts when the line is back', async () => {
  const app = await open(3, only());
  await app.sees('近3个月无当前状态订单');
  await act(async () => app.host.setOnline(false));
  await app.sees(OFFLINE_TEXT);
  await app.seesNot('近3个月无当前状态订单');
  const answer = jest.spyOn(app.platform, 'answer');
  // `splice(0)` empties the record while reading it, so each check sees only the requests made
  // since the last one.
  const asked = () => answer.mock.calls.splice(0).map(([{path}]) => path);
  const list = ['buyer_new_order_count', 'buyer_new_index'].sort();
  const isAsked = () =>
    asked()
      .filter(path => list.includes(path))
      .sort();
  await act(async () => app.host.setOnline(true));
  await app.wait(1);
  // The list and its counts are asked for once each: a doubled request would make this array
  // longer. Both sides are sorted because their order does not matter.
  expect(isAsked()).toEqual(list);
  await act(async () => app.screen.UNSAFE_getAllByType(RefreshControl)[0]!.props.onRefresh());
  await app.wait(1);
  expect(isAsked()).toEqual(list);
  answer.mockRestore();
});

test('a higher price is paid and shown at once', async () => {
  const app = await open(3, only(seeded.open));
  await app.tap('加价');
  await app.type('请输入加价金额', '12.5');
  await app.tap('去支付');
  await app.press('余额支付');
  await app.tap('立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('加价成功');
  // The order stood at 168.00, and 12.5 on top gives 180.50. The card must show it without a
  // reload by hand.
  await app.sees(/180\.50/);
});

// The missing right is told on the first press. If the check came only with the request, the
// employee would first pick a reason or enter a sum in vain, hence the look for each dialog's own
// text.
test.each([
  ['40', '取消订单', '请选择取消原因'],
  ['40', '加价', '去支付'],
  ['6', '平台介入', '是否确认申请平台介入？'],
])(
  'an employee who only sees an order hears so before he is asked for anything (%s, %s)',
  async (state, action, asks) => {
    const app = await openApp({
      as: 'deliverer',
      route: 'ReleaseOrderDetailPage',
      params: {order_id: '710'},
      world: ({orders}) => {
        // The state decides which buttons the detail has: '40' brings cancelling and raising, '6'
        // the request to the platform.
        orders.find(({order_id}) => order_id === '710')!.order_state = state;
      },
    });
    await app.press(action);
    await app.sees('您暂无该功能权限，请联系主账号开通');
    await app.seesNot(asks);
  },
);

// The button stays after the first reminder but no longer sends one; a tap on it gives the reason
// instead.
test('a shop is asked to hurry once; the grey button says why', async () => {
  const app = await open(6, only(seeded.taken));
  await app.tap('提醒发货');
  await app.sees('已提醒发货');
  await app.wait(3);
  await app.tap('提醒发货');
  await app.sees('您已提醒过花店，请耐心等待');
});

// In the second case the platform confirms the receipt and its answer is lost. The state is '80'
// all the same, and the invitation to review must still come.
test.each([
  ['', 'fine'],
  [', also when the answer gets lost', 'swallowing'],
] as const)('who has the flowers confirms it with the password and is invited to a review%s', async (_, mode) => {
  const app = await open(6, only(seeded.delivered));
  app.platform.weather.mode = mode;
  await app.tap('确认收货');
  await app.sees(/确认收货后货款将立即结算给接单方/);
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees(/请对花店进行评价/);
  expect(app.find(seeded.delivered).order_state).toBe('80');
  await app.tap('立即评价');
  await app.at('ReleaseCommentPage');
});

test('who has no pay password is led to it, and nothing is confirmed', async () => {
  const app = await open(6, world => {
    only(seeded.delivered)(world);
    world.members.find(({member_id}) => member_id === '10002')!.pay_password = '';
  });
  await app.tap('确认收货');
  await app.sees('请先设置Zinquo的支付密码');
  await app.at('PasswordSetPage');
  // Still '70': being led to the password page must not confirm the receipt on the way.
  expect(app.find(seeded.delivered).order_state).toBe('70');
});

test('an order that was taken meanwhile cannot be cancelled, and shows where it stands now', async () => {
  const app = await open(0, only(seeded.open));
  await app.sees('待接单');
  // A shop takes the order after the list was drawn, so the card still offers to cancel. The
  // platform refuses, and the card then has to move on to '已接收' by itself.
  Object.assign(app.find(seeded.open), {order_state: '55', to_id: '10001', store_id: '20001'});
  await app.tap('取消订单');
  await app.tap('其他原因');
  await app.sees('订单状态已变化，请刷新后再试');
  await app.sees('已接收');
});

test('one changed order draws one card', async () => {
  const app = await open(3);
  // `deliveryWhen` serves as a counter for drawn cards. The spy is set after `open`, so the first
  // drawing is not counted.
  const drawn = jest.spyOn(delivery, 'deliveryWhen');
  const reload = () => act(async () => emit(EventName_OrderList_Refresh, {}));
  await reload();
  await app.wait(1);
  // A reload that brings the same data draws no card. After one date has changed, the single
  // recorded call carries that date, so the other cards were left alone.
  expect(drawn).not.toHaveBeenCalled();
  Object.assign(app.find(seeded.alsoOpen), {delivery_date: '2031-02-03 上午'});
  await reload();
  await app.wait(1);
  expect(drawn.mock.calls).toEqual([['2031-02-03 上午']]);
});

test('a shop that asks for more is chosen for the difference', async () => {
  const app = await open(4, only(seeded.withQuotes));
  const me = app.world.members.find(({member_id}) => member_id === '10002')!;
  const before = me.balance;
  await app.tap('选择花店');
  await app.sees('2家花店请求涨价');
  await app.tap('电话联系');
  await app.sees('联系TA');
  await app.leaveDialog();
  await app.tap('选择TA');
  await app.press('余额支付');
  await app.tap('立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('选择成功');
  // 2900 cents are the 29 yuan between the shop's price and the order's amount. The order now
  // belongs to shop '10010' and is at '55', taken.
  expect([app.find(seeded.withQuotes).order_state, app.find(seeded.withQuotes).to_id, before - me.balance]).toEqual([
    '55',
    '10010',
    2900,
  ]);
});
