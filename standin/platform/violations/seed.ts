/*
 * Builds the violations, rewards and credit days that the records begin with. Times are counted
 * back from start, so the data is equally old whenever it is seeded. Two small builders fill in
 * the usual fields, and each record states only what differs.
 */
import {most, workPoints} from '../credit/rules';
import {DAY, startOfDay} from '../world';
import type {Reward, Violation, ViolationRecords} from './records';

export function seedViolations(start: number): ViolationRecords {
  // days is the age of the ruling, and the time to answer ends three days after it. With days 1
  // two days are left; with days 4 the time ended a day ago, which is why that record is given as
  // accepted. own is spread last, so it can replace any default. The id 1961 gives the number
  // WG20261961.
  const violation = (
    id: number,
    member_id: string,
    days: number,
    [title, content, demand, point]: [string, string, string, number],
    own: Partial<Violation> = {},
  ): Violation => ({
    violation_id: String(id),
    violation_sn: `WG${20260000 + id}`,
    member_id,
    title,
    content,
    demand,
    point,
    images: [],
    order_id: '',
    violation_type: 1,
    ruled_at: start - days * DAY,
    answer_by: start + (3 - days) * DAY,
    state: 'open',
    deducted_at: 0,
    appealed_at: 0,
    appeal: {text: '', images: []},
    seen: false,
    ...own,
  });
  // Rewards go to member 10001 and bring one point each; without an order the order_id stays
  // empty.
  const reward = (days: number, title: string, content: string, order_id = ''): Reward => ({
    member_id: '10001',
    title,
    content,
    points: 1,
    order_id,
    time: start - days * DAY,
  });
  // The four older records of 10023 are numbered 1971 to 1974 by their position, and their
  // deducted_at equals the time of the ruling. Record 1962 was ruled four days ago but deducted
  // three days ago, so its points still count at the start.
  return {
    violations: [
      violation(
        1961,
        '10001',
        1,
        [
          '未按要求上传完工实拍图',
          '订单的完工实拍图与实际花束不一致，图片来自其他订单。',
          '请在期限内确认违规或提交申诉，也可以参加规则考试，通过后本次不扣分。',
          3,
        ],
        {violation_type: 2, order_id: '753', images: ['flowers/lily-white-5', 'flowers/lily-white-5-b']},
      ),
      violation(
        1962,
        '10001',
        4,
        ['配送超时', '订单晚于约定时间1小时以上送达，收货人已投诉。', '请合理安排配送时间。', 6],
        {order_id: '752', state: 'accepted', deducted_at: start - 3 * DAY, seen: true},
      ),
      violation(
        1964,
        '10010',
        0.5,
        [
          '私下加价',
          '接单后要求鲜花经销商在平台外另行付款。',
          '请在期限内确认违规或提交申诉，也可以参加规则考试，通过后本次不扣分。',
          5,
        ],
        {violation_type: 2},
      ),
      // A shop to think twice about.
      ...(
        [
          [9, '配送超时', 3],
          [19, '花材与订单不符', 6],
          [33, '配送超时', 3],
          [58, '无故撤单', 6],
        ] as const
      ).map(([days, title, point], at) =>
        violation(1971 + at, '10023', days, [title, '收货人投诉，核实后由花店负责。', '请按订单要求履约。', point], {
          state: 'accepted',
          deducted_at: start - days * DAY,
          seen: true,
        }),
      ),
    ],
    rewards: [
      reward(2, '好评', '收到鲜花经销商的主动好评', '751'),
      reward(9, '好评', '收到鲜花经销商的主动好评', '754'),
      reward(30, '开通增值服务', '开通优先抢单'),
    ],
    // Since yesterday the first shop has won two points with its orders.
    credit_day: startOfDay(0, start),
    credit_days: {20001: {points: {...most, ...workPoints(42, 18)}, deducted: 6}},
  };
}
