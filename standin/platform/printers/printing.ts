import {notify} from '../notices/notify';
import type {Order} from '../orders/records';
import {newId, now, world} from '../world';
import {purchasesOf} from './purchases';
import type {Print, Printer} from './records';

/** A roll lasts for so many prints. */
export const ROLL = 20;

export const printerOf = (memberId: string): Printer | undefined =>
  world.printers.find(({member_id, is_bound}) => member_id === memberId && is_bound);
/** '1' bound, '2' bought, '3' none, as the login record says it. */
export function printerState(memberId: string): '1' | '2' | '3' {
  if (printerOf(memberId)) return '1';
  return purchasesOf(memberId).some(({is_returned}) => !is_returned) ? '2' : '3';
}

export function loadPaper(memberId: string): void {
  const printer = printerOf(memberId);
  if (printer) printer.paper = ROLL;
}

/** Lets one sheet out; false when there is none. */
export function feed(printer: Printer): boolean {
  if (!printer.paper) return false;
  printer.is_online = true;
  printer.paper -= 1;
  if (!printer.paper) tell(printer, '云打印机缺纸', '打印纸已用完，请更换打印纸，以免错过新订单。');
  return true;
}
const tell = ({member_id}: Printer, title: string, text: string) =>
  notify(member_id, title, text, {url: 'zinquo://PrinterSetPage', concerns: 'seller'});

/** Sends an order to the printer. */
export function print(printer: Printer, {order_id}: Order): Print {
  const fault = world.print_faults.find(each => each.order_id === order_id && each.left);
  if (fault) {
    fault.left -= 1;
    printer.is_online = false;
  }
  const made = {id: newId(), order_id, member_id: printer.member_id, is_done: !fault && feed(printer), time: now()};
  world.prints.push(made);
  return made;
}
/** An order that a shop has just taken comes out by itself. */
export function printTaken(order: Order): void {
  const printer = printerOf(order.to_id);
  if (!printer?.prints_taken || print(printer, order).is_done) return;
  tell(printer, '订单打印失败', `${order.goods[0]?.material ?? '新订单'}未能打印，请检查打印机的网络和打印纸。`);
}

export const printsOf = (memberId: string): Print[] => world.prints.filter(({member_id}) => member_id === memberId);
/** The shop that has the order has printed it. */
export const isPrinted = ({order_id, to_id}: Order): boolean =>
  printsOf(to_id).some(print => print.order_id === order_id && print.is_done);
/** The last print of the order has failed. */
export const hasFailed = ({order_id, member_id}: Print): boolean =>
  !printsOf(member_id).findLast(print => print.order_id === order_id)!.is_done;
/** How often in a row the order has failed to print. */
export function failures(memberId: string, orderId: string): number {
  const tries = printsOf(memberId).filter(({order_id}) => order_id === orderId);
  return tries.length - 1 - tries.findLastIndex(({is_done}) => is_done);
}
