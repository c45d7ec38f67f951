/*
 * Serves the buyer's requests about a printer refund: applying, reading its state, withdrawing it
 * and entering the return parcel. Requests about one purchase or refund first look it up among the
 * calling member's own, then check its state, then change the record in `world.printer_refunds`.
 * Steps that depend on time are left to `refundClock`, which acts on the deadlines set here. A
 * parcel can be entered only once the seller or the platform has agreed, which sets `answer` to 1.
 */
import {type Call, done, type HandlersOf, need} from '../answers';
import {cents, yuan} from '../money/account';
import {expressCompanies} from '../orders/parcels';
import {pictureNames, pictureUrl} from '../pictures';
import {newId, now, world} from '../world';
import {findPurchase, isReturnable, isShipped} from './purchases';
import type {PrinterPurchase, PrinterRefund} from './records';
import {ANSWER_TIME, close, refundCodes, refundOf, sendBack} from './refundFlow';

/**
 * An unpaid purchase and one of another member get the same answer as an unknown number.
 */
function ownPurchase({me, text}: Call): PrinterPurchase {
  const purchase = findPurchase(text('order_id'));
  need(purchase?.paid_at && purchase.member_id === me.member_id, '订单不存在');
  return purchase;
}
/**
 * Takes the last application, so after a closed one and a new one the new one counts.
 */
function ownRefund(call: Call): PrinterRefund {
  const refund = refundOf(ownPurchase(call).order_sn);
  need(refund, '该订单没有退款申请');
  return refund;
}
/**
 * Anything but '1' or '2' becomes undefined, which the caller's check for a reason and a type then
 * refuses.
 */
const oneOrTwo = (sent: string): 1 | 2 | undefined => (sent === '1' ? 1 : sent === '2' ? 2 : undefined);

/** Money back for a printer, and the printer back for the money. */
export const refundHandlers: HandlersOf = {
  printer_create_refund(call) {
    const {me, text} = call;
    const purchase = ownPurchase(call);
    const {order_sn, amount: paid} = purchase;
    need(isShipped(purchase), '打印机发货后才能申请退款');
    need(isReturnable(purchase), '打印机签收已超过7天，无法申请退款');
    const before = refundOf(order_sn);
    // Only a closed application makes room for another. This keeps at most one open refund per
    // purchase, which `refundOf` relies on by reading just the last.
    need(!before || before.state === 'closed', before?.state === 'paid' ? '该订单已退款' : '该订单有退款正在处理');
    const [reason, type] = [oneOrTwo(text('refund_reason')), oneOrTwo(text('refund_type'))];
    need(reason && type, '请选择退款理由');
    const amount = cents(text('refund_price'));
    need(amount > 0, '请输入正确的退款金额');
    need(amount <= paid, `最多${yuan(paid)}元`);
    const id = newId();
    // Must be appended, as `refundOf` takes the last entry. With `answer` 0 the seller looks at it
    // after 60 seconds; without an objection the deadline at 180 seconds counts as agreement.
    world.printer_refunds.push({
      id,
      refund_no: `TK${id}`,
      order_sn,
      member_id: me.member_id,
      state: 'running',
      reason,
      type,
      amount,
      text: text('refund_content'),
      vouchers: pictureNames(text('refund_voucher')),
      time: now(),
      deadline: now() + ANSWER_TIME,
      answer: 0,
      is_revoked: false,
    });
    return done(undefined, '申请已提交');
  },
  printer_get_refund_info(call) {
    const refund = ownRefund(call);
    // The record has one `deadline`, shown under a different name by stage: `end_time` before an
    // answer, `appeal_end_time` until a parcel is entered, `refund_express_end_time` after that.
    const {appeal, parcel, ruling, answer, deadline} = refund;
    return done({
      id: refund.id,
      refund_no: refund.refund_no,
      refund_status: refundCodes[refund.state],
      refund_reason: refund.reason,
      refund_type: refund.type,
      refund_price: yuan(refund.amount),
      refund_content: refund.text,
      create_time: refund.time,
      refund_voucher: refund.vouchers.map(pictureUrl),
      end_time: answer ? 0 : deadline,
      appeal_status: answer,
      appeal_end_time: answer && !parcel ? deadline : 0,
      appeal_reason: appeal?.code ?? 0,
      appeal_content: appeal?.text ?? '',
      appeal_price: yuan(appeal?.amount ?? 0),
      appeal_time: appeal?.time ?? 0,
      appeal_voucher: appeal?.pictures.map(pictureUrl) ?? [],
      refund_express: parcel?.express ?? '',
      refund_express_no: parcel?.number ?? '',
      refund_express_time: parcel?.time ?? 0,
      refund_express_end_time: parcel ? deadline : 0,
      revoke_bool: refund.is_revoked ? 1 : 0,
      platform_type: ruling?.type ?? 0,
      platform_content: ruling?.text ?? '',
      platform_price: yuan(ruling?.amount ?? 0),
      platform_time: ruling?.time ?? 0,
    });
  },
  printer_revoke_refund(call) {
    const refund = ownRefund(call);
    // Once the parcel is entered the purchase is marked as returned and the printer unbound, so
    // withdrawing is no longer possible.
    need(refund.state === 'running' && !refund.parcel, '退款状态已变化，请刷新后再试');
    refund.is_revoked = true;
    close(refund);
    return done(undefined, '已撤销');
  },

  printer_address_refund: () =>
    done({name: '打印机售后部', phone: '0571-80000088', address: '浙江省杭州市余杭区云栖路88号2号仓'}),
  printer_express_refund_list: () => done(expressCompanies.map(({kd_company}) => ({name: kd_company}))),
  printer_express_refund(call) {
    const {me, text} = call;
    // Looked up by the refund's own id, not the order's, so the member is compared here instead of
    // in `ownRefund`.
    const refund = world.printer_refunds.find(({id, member_id}) => id === text('id') && member_id === me.member_id);
    need(refund, '该订单没有退款申请');
    need(refund.state === 'running' && refund.answer === 1 && !refund.parcel, '退款状态已变化，请刷新后再试');
    need(text('refund_express') && text('refund_express_no'), '请填写退回物流');
    // Replaces the seven-day deadline with one of three minutes, after which `refundClock` pays.
    sendBack(refund, {
      express: text('refund_express'),
      number: text('refund_express_no'),
      time: now(),
      vouchers: pictureNames(text('refund_voucher')),
      account: text('refund_content'),
    });
    return done(undefined, '已提交');
  },
};
