import {DAY, dateText, now, world} from '../world';
import type {PrinterPurchase} from './records';

const MINUTE = 60;
/** The parcel's way, by the time since the payment. */
const stops: [after: number, status: string, title: string][] = [
  [0, '已付款', '付款成功，等待发货'],
  [MINUTE, '已发货', ''],
  [2 * MINUTE, '运输中', '快件已到达您所在的城市'],
  [4 * MINUTE, '已签收', '快件已签收'],
];

export const findPurchase = (sn: string) => world.printer_purchases.find(({order_sn}) => order_sn === sn);
export const purchasesOf = (memberId: string): PrinterPurchase[] =>
  world.printer_purchases.filter(({member_id, paid_at}) => member_id === memberId && paid_at);
export const isShipped = ({paid_at}: PrinterPurchase): boolean => paid_at > 0 && paid_at + MINUTE <= now();

/** Within seven days after the parcel has come. */
export const isReturnable = (purchase: PrinterPurchase): boolean =>
  isShipped(purchase) && purchase.paid_at + stops.at(-1)![0] + 7 * DAY > now();

/** The newest stop comes first. */
export const stepsOf = ({paid_at}: PrinterPurchase) =>
  stops
    .filter(([after]) => paid_at + after <= now())
    .map(([after, status, title]) => ({status, title, time: dateText(paid_at + after, 16)}))
    .reverse();
export const parcelOf = (purchase: PrinterPurchase) =>
  isShipped(purchase)
    ? {express: '顺丰速运', express_order: `SF${purchase.order_sn}`}
    : {express: '', express_order: ''};

// Each printer has a code on its underside; the signature keeps others from being made up.
const signOf = (machineCode: string) => ((Number(machineCode) * 7919) % 1_679_615).toString(36);
const codeOf = ({order_sn}: PrinterPurchase, at: number) => `${order_sn}${String(at).padStart(5, '0')}`;

/** The purchase that a printer came with; none for a code that is not the platform's. */
export function purchaseBehind(machineCode: string, sign: string): PrinterPurchase | undefined {
  const purchase = findPurchase(machineCode.slice(0, -5));
  const isOne = purchase?.paid_at && Number(machineCode.slice(-5)) < purchase.number;
  return isOne && sign === signOf(machineCode) ? purchase : undefined;
}
/** What stands on a printer of the purchase: on one that is not bound, if there is any. */
function codeText(purchase: PrinterPurchase): string {
  const bound = world.printers.filter(({is_bound}) => is_bound).map(({machine_code}) => machine_code);
  let at = 0;
  while (at < purchase.number - 1 && bound.includes(codeOf(purchase, at))) at += 1;
  const machineCode = codeOf(purchase, at);
  return JSON.stringify({machineCode, msign: signOf(machineCode)});
}
/** The codes that a member may hold before the camera: of the printer bought last, and of somebody else's. */
export function printerCodes(memberId = ''): {own?: string; other?: string} {
  const there = world.printer_purchases.filter(({paid_at, is_returned}) => paid_at && !is_returned);
  const [own, other] = [true, false].map(isOwn => there.findLast(({member_id}) => (member_id === memberId) === isOwn));
  return {own: own && codeText(own), other: other && codeText(other)};
}
