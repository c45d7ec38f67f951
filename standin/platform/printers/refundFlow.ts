import {balanceLimit} from '../../../src/model/limits';
import {moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import type {Decision} from '../subject';
import {DAY, findMember, now, world} from '../world';
import {findPurchase} from './purchases';
import type {PrinterRefund, RefundState} from './records';

const MINUTE = 60;
/** Seconds until the seller objects to an application. When it does not, it has agreed after `ANSWER_TIME`. */
const LOOK_TIME = MINUTE;
export const ANSWER_TIME = 3 * MINUTE;
/** How long the next steps take at most: the way back of the printer, and the seller's look at it. */
const RETURN_TIME = 7 * DAY;
const PAY_TIME = 3 * MINUTE;
/** When the platform decides about an appeal. */
const RULING_TIME = 3 * MINUTE;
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
  notify(member_id, title, text, {url: `zinquo://PrinterBuyHistoryPage?order_sn=${order_sn}`, concerns: balanceLimit});

function pay(refund: PrinterRefund, amount = refund.amount): void {
  Object.assign(refund, {state: 'paid', deadline: 0});
  moveMoney(findMember(refund.member_id)!, MoneyKind.expense, amount, '打印机退款', `退款单${refund.refund_no}`);
  const {vouchers = [], account} = refund.parcel ?? {};
  const freight = vouchers.length && account ? '寄回运费已按凭证支付至您填写的收款账号。' : '';
  tell(refund, '打印机退款成功', `退款${yuan(amount)}元已退回您的Zinquo余额。${freight}`);
}
export function close(refund: PrinterRefund): void {
  Object.assign(refund, {state: 'closed', deadline: 0});
}

/** The seller's objection, if any. Without sending the printer back at most half is refunded, and only for a fault. */
function objection({text, type, reason, amount, order_sn}: PrinterRefund) {
  if (text.includes(APPEALED))
    return {
      code: 0,
      text: '经检测打印机可以正常使用，不同意全额退款。',
      amount: reason === 2 ? Math.round(amount / 2) : 0,
      pictures: ['printer_white'],
    } as const;
  if (type === 1 && (reason === 1 || amount > findPurchase(order_sn)!.amount / 2))
    return {code: 1, text: '退款需寄回打印机，请更改退款类型为退货退款。', amount: 0, pictures: []} as const;
  return undefined;
}
function look(refund: PrinterRefund): void {
  const why = objection(refund);
  if (!why) return;
  Object.assign(refund, {answer: 2, appeal: {...why, pictures: [...why.pictures], time: refund.time + LOOK_TIME}});
  if (why.code) {
    close(refund);
    tell(refund, '打印机退款已关闭', why.text);
  } else {
    Object.assign(refund, {state: 'appealed', deadline: 0});
    tell(refund, '商家已申诉', '商家对您的打印机退款提出申诉，等待平台处理。');
  }
}
/** The seller waits for the printer. */
function awaitPrinter(refund: PrinterRefund, since: number, title: string): void {
  Object.assign(refund, {state: 'running', answer: 1, deadline: since + RETURN_TIME});
  tell(refund, title, '请在7天内寄回打印机并填写物流信息。');
}

/** The printer is on its way back, and no longer the member's. */
export function sendBack(refund: PrinterRefund, parcel: NonNullable<PrinterRefund['parcel']>): void {
  Object.assign(refund, {parcel, deadline: now() + PAY_TIME});
  findPurchase(refund.order_sn)!.is_returned = true;
  for (const printer of world.printers) if (printer.order_sn === refund.order_sn) printer.is_bound = false;
}

export function refundClock(): void {
  // Time may have passed more than one step.
  for (const refund of world.printer_refunds) {
    if (refund.state === 'running' && !refund.answer && refund.time + LOOK_TIME <= now()) look(refund);
    if (refund.state === 'appealed' && refund.appeal!.time + RULING_TIME <= now())
      decidePrinterRefund(refund.id, refund.vouchers.length ? 'pass' : 'refuse', '');
    while (refund.deadline && refund.deadline <= now()) {
      if (refund.parcel || (!refund.answer && refund.type === 1)) pay(refund);
      else if (!refund.answer) awaitPrinter(refund, refund.deadline, '商家同意退货');
      else {
        close(refund);
        tell(refund, '打印机退款已关闭', '您超时未填写退回物流。');
      }
    }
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
  if (type === 2 && refund.type === 2) awaitPrinter(refund, now(), '平台支持您的退款申请');
  else if (amount) pay(refund, amount);
  else {
    close(refund);
    tell(refund, '平台已处理您的打印机退款', refund.ruling.text);
  }
};
