/*
 * Checks the rules behind the released orders as plain functions, without a screen or a platform.
 * Most tests are tables: a row gives an order, a group or a filter together with the buttons,
 * request or fields that must come out. States are written as the codes the platform sends, and
 * some rows use numbers instead of strings because both occur. Lists of buttons are compared in
 * order, so moving a button fails a test just as losing one does.
 */
import {timeLeftText} from '../../Component/orders/AfterSaleCountDown';
import {deliveryDays} from '../../Component/orders/list/DeliveryTimePanel';
import {
  type FilterOption,
  type OrderFilter,
  type OrderSide,
  orderListParams,
  type ReleaseOrderGroup,
} from '../../model/order';
import {releasedActions} from './actions/releasedActions';
import {firstPublishState, releasedRequest} from './list/groups';
import type {ReleasedOrder} from './records';

/**
 * Three refund applications are left unless a row says otherwise, so the limit on them does not
 * disturb rows about something else.
 */
const titles = (own: Partial<ReleasedOrder>, group = '') =>
  releasedActions({order_id: '1', have_refund_num: 3, ...own}, group).map(({title}) => title);

test.each<[string, Partial<ReleasedOrder>, string[]]>([
  ['saved', {order_state: '200'}, ['立即发布', '自己配送', '取消发布']],
  ['without data', {order_state: '201'}, ['立即发布', '取消发布']],
  ['withdrawn', {order_state: '202'}, ['立即发布']],
  ['to be paid', {order_state: '25'}, ['立即支付', '再来一单', '取消订单']],
  ['open', {order_state: '40'}, ['加价', '再次推送', '修改订单', '取消订单']],
  [
    'with offers',
    {order_state: '40', if_select_other_store: true},
    ['选择花店', '加价', '再次推送', '修改订单', '取消订单'],
  ],
  ['assigned', {order_state: 50}, ['提醒接单', '修改订单', '取消订单']],
  ['expired', {order_state: '3'}, ['再来一单']],
  ['being made', {order_state: '55'}, ['提醒发货', '修改贺卡', '修改订单', '订单跟进', '申请售后']],
  [
    'photos to look at',
    {order_state: '55', examine_status: '2'},
    ['审核花图', '修改贺卡', '修改订单', '订单跟进', '申请售后'],
  ],
  ['to be picked up', {order_state: '55', deliver_type: '2'}, ['修改贺卡', '修改订单', '订单跟进', '申请售后']],
  ['with a courier', {order_state: '60', deliver_type: '1'}, ['配送详情', '订单跟进', '申请售后']],
  ['delivered', {order_state: '70', deliver_type: '0'}, ['确认收货', '订单跟进', '申请售后']],
  ['refund asked', {order_state: '5'}, ['修改申请', '平台介入', '上传凭证', '售后详情', '取消申请']],
  ['appeal', {order_state: '11'}, ['上传凭证', '售后详情', '撤销申诉']],
  ['to be reviewed', {order_state: '80', status_info: '待评价'}, ['去评价', '申请售后']],
  ['delivered by the releaser itself', {order_state: '80', to_id: '0', isReviewed: false}, []],
  [
    'refunded in part',
    {order_state: '7', isReviewed: false, refund_buy_amount: '50.00', order_amount: '100.00'},
    ['去评价', '售后详情'],
  ],
  [
    'refunded',
    {order_state: '7', isReviewed: false, refund_buy_amount: '100.00', order_amount: '100.00'},
    ['售后详情'],
  ],
  ['short-video shop', {order_state: '80', order_source: '22'}, ['补打面单', '申请售后']],
  ['cancelled', {order_state: '1'}, ['再来一单']],
])('what can be done with an order: %s', (_, order, expected) => {
  expect(titles(order)).toEqual(expected);
});

// Only a step that is still to be done is red: after the reminder was sent, or without '待评价' at
// '80', none is.
test.each<[Partial<ReleasedOrder>, string | undefined]>([
  [{order_state: '55'}, '提醒发货'],
  [{order_state: '55', yes_remind_send: true}, undefined],
  [{order_state: '80', status_info: '待评价'}, '去评价'],
  [{order_state: '80'}, undefined],
])('what the order %j waits for stands out: %s', (order, title) =>
  expect(releasedActions({order_id: '1', have_refund_num: 3, ...order}).find(({isRed}) => isRed)?.title).toBe(title),
);

// The same code stands for different things: '200' is a saved order without a group, with buttons
// to publish it, but in group '5' it offers a refund instead.
test('a code means what its group says', () => {
  expect([titles({order_state: '200'}, '5'), titles({order_state: '1'}, '999')]).toEqual([['申请售后'], ['再来一单']]);
});

// A button that is blocked stays in the list and carries its reason in `why`. For '平台介入' only an
// explicit `able_complain` of 0 blocks: an order that comes without `complain_tip` keeps the
// button usable.
test.each<[Partial<ReleasedOrder>, string, RegExp | undefined]>([
  [{order_state: '55', have_refund_num: 0}, '申请售后', /次数已达上限/],
  [{order_state: '55', yes_remind_send: true}, '提醒发货', /已提醒/],
  [{order_state: '5', complain_tip: {able_complain: 0}}, '平台介入', /等待花店/],
  [{order_state: '5', complain_tip: {able_complain: 1}}, '平台介入', undefined],
  [{order_state: '5'}, '平台介入', undefined],
])('a button that cannot be used says why: %j', (own, title, why) => {
  const action = releasedActions({order_id: '1', have_refund_num: 3, ...own}).find(each => each.title === title);
  if (why) expect(action?.why).toMatch(why);
  else expect(action?.why).toBeUndefined();
});

// Some groups exist only in the app and have to be translated. Group '40' is asked for as group
// '2' with `order_state` '40', and in '999' the part '2' turns into `expire_type` '2' beside state
// '3'. Part '202' goes to another path and sends no group.
test.each<[ReleaseOrderGroup, string | undefined, string, object]>([
  ['11', undefined, 'buyer_new_index', {group: '11'}],
  ['9', '202', 'buyer_new_list', {order_state: '202'}],
  ['9', '22', 'buyer_new_index', {group: '9', order_state: '22'}],
  ['2', '', 'buyer_new_index', {group: '2', order_state: ''}],
  ['40', undefined, 'buyer_new_index', {group: '2', order_state: '40'}],
  ['300', undefined, 'buyer_new_index', {group: '2', order_state: '300'}],
  ['999', '2', 'buyer_new_index', {group: '2', order_state: '3', expire_type: '2'}],
  ['3', '499', 'buyer_new_index', {group: '3', order_state: '499'}],
])('group %s, part %s is asked for at %s', (group, state, path, params) => {
  expect(releasedRequest(group, state, {})).toEqual({path, params: {order_source_type: '0', ...params}});
});

// Counts come as strings or numbers, so '0' has to count as none although a non-empty string is
// truthy. Two orders with missing data then lead to '201', one imported order to '22', and no
// counts at all to '200'.
test('unpublished orders begin with the first part that has any', () => {
  expect([{com_count: '0', defectCount: 2}, {api_published_count: '1'}, {}].map(firstPublishState)).toEqual([
    '201',
    '22',
    '200',
  ]);
});

/**
 * The two sides write the same days differently. For released orders the end becomes 23:59:59,
 * which takes in the whole last day; for received ones the bare dates are sent.
 */
const range: FilterOption = {value: '5', label: '', start: '2024-03-01', end: '2024-03-05'};
// A price with only a lower bound still sends an empty `order_amount_end` for released orders,
// while received ones send `min_money` alone. A choice with an empty value is sent as an empty
// field, and a filter that is not set adds no field.
test.each<[OrderSide, OrderFilter, object]>([
  [
    'released',
    {deliveryTime: range, receiveTime: range},
    {
      delivery_type: '5',
      delivery_date_start: '2024-03-01 00:00:00',
      delivery_date_end: '2024-03-05 23:59:59',
      day_type: '5',
      addtime_start: '2024-03-01 00:00:00',
      addtime_end: '2024-03-05 23:59:59',
    },
  ],
  ['released', {price: {value: '1', label: '', max: '100'}}, {order_amount_end: '100'}],
  ['released', {price: {value: '4', label: '', min: '50'}}, {order_amount: '50', order_amount_end: ''}],
  [
    'received',
    {deliveryTime: range},
    {delivery_type: '5', delivery_date_start: '2024-03-01', delivery_date_end: '2024-03-05'},
  ],
  [
    'received',
    {price: {value: '3', label: '', min: '300'}, distance: {value: '2', label: ''}},
    {min_money: '300', distance_type: '2'},
  ],
  ['received', {sort: {value: '', label: ''}, receiveTime: {value: '', label: '全部'}}, {status: '', day_type: ''}],
])('%s orders narrowed by %j', (side, filter, fields) => {
  expect(orderListParams(side, '2', filter)).toEqual({group: '2', order_source_type: '0', ...fields});
});

test('the days to come are named across the end of a year', () => {
  // Months count from 0, so this is 30 December 2024. The entries from index 3 on then fall into
  // January, and both the month in the title and the year in the dates have to roll over.
  jest.useFakeTimers({now: new Date(2024, 11, 30, 9)});
  expect(deliveryDays().slice(3)).toEqual([
    {value: '5', label: '01日', topTitle: '1.1配送', start: '2025-01-01', end: '2025-01-01'},
    {value: '5', label: '02日', topTitle: '1.2配送', start: '2025-01-02', end: '2025-01-02'},
    {value: '5', label: '03日', topTitle: '1.3配送', start: '2025-01-03', end: '2025-01-03'},
  ]);
  // Given back so that later tests do not run on the stopped clock.
  jest.useRealTimers();
});

test('time left is told from its largest unit on', () => {
  // 90061 is 86400 + 3600 + 60 + 1, one of each unit. Larger units that are 0 are left out,
  // smaller ones stay: 3600 keeps its '00分00秒'. Hours, minutes and seconds have two digits, days
  // do not.
  expect([90061, 3600, 65, 59].map(timeLeftText)).toEqual(['1天01时01分01秒', '01时00分00秒', '01分05秒', '59秒']);
});
