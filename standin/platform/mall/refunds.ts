/*
 * Lets the two sides of a mall order read and move along its after-sale case. Each handler first
 * fetches the case through caseFor, which ties it to the supplier or to the buyer, and then either
 * renders it or checks the state and hands the change to refundFlow. The supplier may answer only
 * in state '1' and the buyer only in state '2', so the state decides whose call gets through.
 * Amounts are kept in cents and turned into yuan text on the way out.
 */
import type {refundsApi} from '../../../src/Page/Supplier/refunds/api';
import type {HcSRefundDetail} from '../../../src/Page/Supplier/refunds/records';
import {type Besides, type Call, done, type HandlersOf, need, opensTo} from '../answers';
import {cents, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {dateText, now, world} from '../world';
import {findMallOrder, isUnsent} from './orderFlow';
import {incomeOf} from './orderMoney';
import type {MallOrder} from './orderRecords';
import {refundText} from './orderViews';
import {acceptAnswer, answerRefund, callPlatform, claimOf} from './refundFlow';
import type {MallRefund, RefundAnswer} from './refundRecords';

/** A case that whoever asks has to do with. */
function caseFor({me, text}: Call, side: 'member_id' | 'seller_id'): {refund: MallRefund; order: MallOrder} {
  // A case that is missing and one that belongs to somebody else fail the same check with the same
  // message, so the answer doesn't tell which it was. The side names the order's field that must
  // hold the caller's id.
  const refund = world.mall_refunds.find(({refund_id}) => refund_id === text('refund_id'));
  const order = refund && findMallOrder(refund.order_id);
  need(order?.[side] === me.member_id, '该售后不存在');
  return {refund: refund!, order};
}

/** 0 open, 1 agreed, 2 refused, 3 agreed to less. */
function answerCode({answer, amount, ratio}: MallRefund): number {
  if (!answer) return 0;
  if (!answer.agrees) return 2;
  // The claim counts only if the buyer made one. Asked for 5000 cents and 20 percent, an answer of
  // 5000 with 10 percent gives 3, and so does 5000 with the claim refused; 5000 with 20 percent
  // gives 1.
  return answer.amount < amount || (ratio && (answer.claim !== 1 || answer.ratio < ratio)) ? 3 : 1;
}

/**
 * Works out the four steps from the state alone, save that a ruling keeps the arbitration step in
 * place of the buyer's consent after state '4' has passed. State '4' ticks the first two steps,
 * '5' ticks all four, and '2' ticks two with the buyer's consent still open.
 */
function progressOf({state, ruling}: MallRefund) {
  const isOver = ['3', '5', '6'].includes(state);
  const isCalled = state === '4' || !!ruling;
  const steps: [string, boolean][] = [
    ['提交申请', true],
    ['商家处理', state !== '1'],
    isCalled ? ['平台仲裁', state === '5'] : ['买家确认', isOver],
    ['售后完成', isOver],
  ];
  return steps.map(([title, reached]) => ({title, checked: reached ? 1 : 0}));
}

function detail({refund, order}: ReturnType<typeof caseFor>): HcSRefundDetail {
  const {answer, ruling, amount, ratio, evidence, reason, state, deadline} = refund;
  // Decides only the wording of the refund's kind: a pickup order counts as possibly handed over
  // even though it has no shipment.
  const mayHaveGoods = !!order.shipment || order.way === 'pickup';
  // The countdown is in seconds left, not a moment, and never falls below 0; in states other than
  // '1' it is 0. The arbitration fields are left out altogether until there is a ruling. Pieces
  // are count times content, so 3 bundles of 20 show as 60, and a line without content counts as 1
  // a piece.
  return {
    progress: progressOf(refund),
    order_refund_auto_time: state === '1' ? Math.max(0, deadline - now()) : 0,
    arbitration_is_effect: ruling ? 1 : 0,
    ...(ruling && {
      arbitration_final_result: ruling.text,
      arbitration_refund_amount: yuan(ruling.amount),
      arbitration_indemnity_amount: yuan(ruling.claim),
      arbitration_reduce_credit_score: ruling.points,
      arbitration_time: dateText(ruling.time),
    }),
    member_refund_amount: yuan(amount),
    supplier_refund_amount: yuan(answer?.amount ?? 0),
    is_indemnity: ratio ? 1 : 0,
    indemnity_ratio: ratio,
    supplier_indemnity_ratio: answer?.ratio ?? 0,
    supplier_is_pass_indemnity: answer?.claim ?? 0,
    refuse_reason: answer?.reason ?? '',
    member: {
      refund_state: answerCode(refund),
      refund_amount_type_string: ratio ? '退款并赔付' : mayHaveGoods ? '仅退款' : '未发货退款',
      refund_reason: reason,
      estimated_refund_amount: yuan(amount),
      complain_goods_data: {
        complain_goods_data: order.goods.map(line => ({
          goods_image: pictureUrl(line.thumbnail),
          goods_name: line.goods_name,
          specifications: line.specifications,
          goods_number_unit: line.content || '',
          goods_unit: line.unit,
          goods_number: line.count,
          refund_num: line.count * (line.content || 1),
        })),
      },
      voucher_list_new: evidence.map(({text, pictures}) => ({
        voucher_remark: text,
        voucher_list: pictures.map(name => ({thumb_image: pictureUrl(name), origin_image: pictureUrl(name)})),
      })),
    },
  };
}

/** What the supplier sends, with the caps that hold. */
function answerIn({text, number}: Call, refund: MallRefund, order: MallOrder): RefundAnswer {
  const reason = text('refuse_reason');
  // Only 2 is a refusal; any other value goes on as consent and has to pass the amount checks. A
  // refused claim is recorded as 2 only if the buyer claimed something, otherwise it stays 0.
  if (number('refund_state') === 2) {
    need(reason, '请输入拒绝退款原因');
    return {agrees: false, amount: 0, claim: refund.ratio ? 2 : 0, ratio: 0, reason};
  }
  // The text is in yuan and is compared in cents with what the buyer asked. Zero is refused too,
  // so agreeing to nothing isn't possible: that has to be sent as a refusal with its reason.
  const amount = cents(text('refund_amount'));
  need(amount > 0 && amount <= refund.amount, `退款金额不能超过${yuan(refund.amount)}元`);
  // Nobody pays for flowers that never come.
  need(!isUnsent(order) || amount === refund.amount, `订单还未发货，需全额退款${yuan(refund.amount)}元`);
  // Without a claim the answer ends here, and whatever was sent about one is ignored.
  if (!refund.ratio) return {agrees: true, amount, claim: 0, ratio: 0, reason: ''};
  // The supplier may pay the refund and still refuse the claim on top; this half refusal needs a
  // reason as well.
  if (number('supplier_is_pass_indemnity') === 2) {
    need(reason, '请输入拒绝赔付原因');
    return {agrees: true, amount, claim: 2, ratio: 0, reason};
  }
  const ratio = number('supplier_indemnity_ratio');
  // The ratio is in percent and may be lowered but not raised: of 30 asked, 1 to 30 pass, while 0
  // and 31 are refused. To give nothing, the claim must be refused above.
  need(ratio > 0 && ratio <= refund.ratio, `赔付比例不能超过${refund.ratio}%`);
  return {agrees: true, amount, claim: 1, ratio, reason: ''};
}

/** After-sale cases of mall orders: the supplier's screens, and the buyer's web page. */
export const mallRefundHandlers: HandlersOf<typeof refundsApi> &
  Besides<'standin_mall_refund' | 'standin_mall_refund_answer'> = {
  hcs_refund_refundDetail: call => done(detail(caseFor(call, 'seller_id'))),
  // The log is stored oldest first and shown newest first. It is copied before reverse, which
  // would otherwise turn the stored log around on each reading.
  hcs_orderRefund_getRefundFollow: call =>
    done(
      [...caseFor(call, 'seller_id').refund.log].reverse().map(({title, text, time}) => ({
        follow_title: title,
        add_time_txt: dateText(time, 16),
        follow_desc: text,
      })),
    ),
  // Everything that can fail comes before answerRefund, so a rejected answer leaves the case as it
  // was.
  hcs_refund_refund(call) {
    const {refund, order} = caseFor(call, 'seller_id');
    // Keeps a second answer, such as a repeated click, from being applied to the same case.
    need(refund.state === '1', '该退款已处理');
    const answer = answerIn(call, refund, order);
    // What remains of the order is paid out in the same moment.
    const claim = answer.claim === 1 ? claimOf(order, answer.ratio) : 0;
    // Takes the income from a copy of the order that already counts this refund; the order itself
    // isn't touched here.
    const rest = incomeOf({...order, refunded: order.refunded + answer.amount});
    // The claim may be covered by the balance and the rest together. With a balance of 10 yuan and
    // 40 still to come, a claim of 45 passes and one of 51 doesn't.
    need(call.me.balance + rest >= claim, `余额不足以支付${yuan(claim)}元赔付，请先充值`);
    answerRefund(refund, answer, answer.agrees ? '商家同意退款' : '商家拒绝退款');
    return done(undefined, '已处理');
  },

  standin_mall_refund: opensTo('buy_flowers', call => {
    const found = caseFor(call, 'member_id');
    const {refund, order} = found;
    const {answer} = refund;
    // Once the case is over the deadline is 0, so until is 0 and not a date; claim is likewise 0
    // when none was made, and answer is undefined until the supplier has spoken. The claim is
    // worked out from the percentage anew each time, for what was asked and for what was agreed.
    return done({
      state: refund.state,
      text: refundText(order, true) || '售后已关闭',
      until: refund.deadline && dateText(refund.deadline, 16),
      amount: yuan(refund.amount),
      claim: refund.ratio && `订单金额的${refund.ratio}%，即¥${yuan(claimOf(order, refund.ratio))}`,
      reason: refund.reason,
      answer: answer && {
        amount: yuan(answer.amount),
        claim: yuan(answer.claim === 1 ? claimOf(order, answer.ratio) : 0),
        agrees: answer.agrees,
        reason: answer.reason,
      },
      log: [...refund.log].reverse().map(({title, text, time}) => ({title, text, time: dateText(time, 16)})),
    });
  }),
  /** The buyer is content with the supplier's answer, or asks the platform to rule. */
  standin_mall_refund_answer: opensTo('buy_flowers', call => {
    const {refund} = caseFor(call, 'member_id');
    need(refund.state === '2', '商家还未处理，或售后已结束');
    // Only '1' accepts. Anything else calls the platform, and then the reason must be there before
    // the case moves.
    if (call.text('agrees') === '1') {
      acceptAnswer(refund);
      return done(undefined, '已确认');
    }
    need(call.text('reason'), '请输入申请仲裁的原因');
    callPlatform(refund, call.text('reason'));
    return done(undefined, '已申请仲裁');
  }),
};
