/*
 * Builds cases whose steps, ruling and deadline fit the state of each seeded order in after-sale.
 * Times count back from `start`, so the history looks as if the handlers and the clock had
 * produced it. `step` and `awardOf` come from the rules, which keeps the seeded words in the same
 * form as later ones.
 */
import {OrderState, OrderStates} from '../../../src/model/order';
import {feeOf} from '../orders/flow';
import type {Order} from '../orders/records';
import {HOUR} from '../world';
import type {AfterSale, CaseRecords, CaseStep} from './records';
import {awardOf, step} from './rules';

/** A case for each seeded order in after-sale, with the words that led to its state. */
export function seedCases(start: number, orders: Order[]): CaseRecords {
  // `step` stamps the present time by itself; the `time` passed here replaces it.
  const word = (order_state: string, title: string, hoursAgo: number, own: Partial<CaseStep> = {}) =>
    step(order_state, title, {time: start - hoursAgo * HOUR, ...own});
  const cases = orders
    .filter(({order_state}) => OrderStates.afterSale.includes(order_state))
    .map((order): AfterSale => {
      const {order_id, order_state, order_amount, refunded} = order;
      // One that waits for the shop has just come: it has its full day to answer.
      const asked = word(
        OrderState.refundAsked,
        '鲜花经销商申请退款',
        order_state === OrderState.refundAsked ? 0 : 18,
        {
          need: '自定义金额（¥50.00）',
          text: '花材不新鲜 部分花瓣枯萎',
          images: ['flowers/rose-red-11-b'],
        },
      );
      const refused = word(OrderState.refundRefused, '接单方拒绝退款', 12, {
        text: '送达时花材新鲜，收货人已签收',
        is_goods: '1',
        is_send_goods: '1',
        flowers: ['flowers/rose-red-11'],
      });
      const called = word(OrderState.appeal, '鲜花经销商申请平台介入', 8, {
        need: '自定义金额（¥50.00）',
        text: '请平台核实凭证',
      });
      // Seeded appeals are ruled for the releaser and still public, while orders in `appealDone`
      // have lost.
      const isGranted = order_state === OrderState.appeal;
      const ruling = isGranted ? '花材照片与订单不符，支持退款。' : '凭证不足，不支持退款。';
      // Picks the history by state. The `!` holds only while each state in `OrderStates.afterSale`
      // has an entry here.
      const steps = {
        [OrderState.refundAsked]: [asked],
        [OrderState.refundRefused]: [asked, refused],
        [OrderState.refunded]: [asked, word(OrderState.refunded, '接单方同意退款', 10)],
        [OrderState.appeal]: [asked, refused, called],
        [OrderState.appealDone]: [asked, refused, called],
      }[order_state]!;
      const isRuled = [OrderState.appeal, OrderState.appealDone].includes(order_state);
      // A public ruling has moved no money yet, so its sum is the 5000 asked for and not
      // `refunded`.
      const to_releaser = isGranted ? 5000 : refunded;
      const rest = order_amount - to_releaser;
      // Deadlines follow from the steps: refused 12 hours ago with 72 allowed leaves 60, ruled 2
      // hours ago with 24 leaves 22. Other states get 0, no limit.
      const entry: AfterSale = {
        order_id,
        complain_id: isRuled ? String(Number(order_id) + 100) : '',
        skey: '1',
        ikey: '5100',
        reason: '部分花瓣枯萎',
        amount: 5000,
        images: ['flowers/rose-red-11-b'],
        // After a refusal there are three days to go on, and a ruling is public for a day before it holds.
        deadline:
          {
            [OrderState.refundAsked]: start + 24 * HOUR,
            [OrderState.refundRefused]: start + 60 * HOUR,
            [OrderState.appeal]: start + 22 * HOUR,
          }[order_state] ?? 0,
        steps,
        ruling: isRuled ? ruling : '',
        ruled_at: isRuled ? start - 2 * HOUR : 0,
        to_releaser,
        to_shop: isRuled || order_state === OrderState.refunded ? rest - feeOf(rest) : 0,
        from_deposit: 0,
        unpaid: 0,
        appeals: {},
      };
      // Waits until `entry` exists, because `awardOf` reads its sums. `entry.steps` is this same
      // array, so the push reaches the case.
      if (isRuled)
        steps.push(word(OrderState.appealDone, '平台处理意见', 2, {handle_message: awardOf(entry), text: ruling}));
      return entry;
    });
  return {cases};
}
