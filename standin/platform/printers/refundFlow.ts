import {moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import type {Decision} from '../subject';
import {findMember, now, world} from '../world';
import {findPurchase} from './purchases';
import type {PrinterRefund, RefundState} from './records';

const MINUTE = 60;
/** How long each step takes at most: the seller's answer, the way back of the printer, and the seller's look at it. */
export const ANSWER_TIME = 3 * MINUTE;
const RETURN_TIME = 10 * MINUTE;
const PAY_TIME = 3 * MINUTE;
/** An application with this word is appealed against. */
const APPEALED = '驳回';

export const refundCodes: Record<RefundState, '1' | '2' | '3' | '4'> = {
  running: '1',
  paid: '2',
  closed: '3',
  appealed: '4',
};
/** The last one of a purchase. */
export const refundOf = (orderSn: string): PrinterRefund | undefined =>
  world.printer_refunds.findLast(({order_sn}) => order_sn === orderSn);

const tell = ({member_id, order_sn}: PrinterRefund, title: string, text: string) =>
  notify(member_id, title, text, {url: `zinquo://PrinterBuyHistoryPage?order_sn=${order_sn}`});

function pay(refund: PrinterRefund, amount = refund.amount): void {
  Object.assign(refund, {state: 'paid', deadline: 0});
  moveMoney(findMember(refund.member_id)!, MoneyKind.expense, amount, '打印机退款', `退款单${refund.refund_no}`);
  tell(refund, '打印机退款成功', `退款${yuan(amount)}元已退回您的Zinquo余额。`);
}
export function close(refund: PrinterRefund): void {
  Object.assign(refund, {state: 'closed', deadline: 0});
}

/** The seller's time to answer is over. */
function answer(refund: PrinterRefund): void {
  const {text, type, reason, amount} = refund;
  if (text.includes(APPEALED)) {
    const appeal = {
      code: 0 as const,
      text: '经检测打印机可以正常使用，不同意全额退款。',
      // What is broken is worth half.
      amount: reason === 2 ? Math.round(amount / 2) : 0,
      time: now(),
      pictures: ['printer_white'],
    };
    Object.assign(refund, {state: 'appealed', deadline: 0, answer: 2, appeal});
    tell(refund, '商家已申诉', '商家对您的打印机退款提出申诉，等待平台处理。');
  } else if (type === 1) pay(refund);
  else {
    Object.assign(refund, {answer: 1, deadline: refund.deadline + RETURN_TIME});
    tell(refund, '商家同意退货', '请尽快寄回打印机并填写物流信息。');
  }
}

/** The printer is on its way back, and no longer the member's. */
export function sendBack(refund: PrinterRefund, parcel: NonNullable<PrinterRefund['parcel']>): void {
  Object.assign(refund, {parcel, deadline: now() + PAY_TIME});
  findPurchase(refund.order_sn)!.is_returned = true;
  world.printers = world.printers.filter(({order_sn}) => order_sn !== refund.order_sn);
}

export function refundClock(): void {
  // Time may have passed more than one step.
  for (const refund of world.printer_refunds)
    while (refund.deadline && refund.deadline <= now()) {
      if (refund.parcel) pay(refund);
      else if (refund.answer) {
        close(refund);
        tell(refund, '打印机退款已关闭', '您超时未填写退回物流。');
      } else answer(refund);
    }
}

/** The platform gives the member all, or what the seller has offered. */
export const decidePrinterRefund: Decision = (id, outcome, text) => {
  const refund = world.printer_refunds.find(each => each.id === id);
  if (refund?.state !== 'appealed') return;
  const amount = outcome === 'pass' ? refund.amount : refund.appeal!.amount;
  const type = outcome === 'pass' ? 2 : amount ? 1 : 3;
  const words = {
    1: '打印机存在瑕疵但可以使用，支持部分退款。',
    2: '凭证有效，支持您的退款申请。',
    3: '凭证不足，不支持退款。',
  };
  refund.ruling = {type, text: text || words[type], amount, time: now()};
  if (amount) pay(refund, amount);
  else {
    close(refund);
    tell(refund, '平台已处理您的打印机退款', refund.ruling.text);
  }
};
