/*
 * Builds the printer records that the world starts with: purchases, a bound printer, its prints
 * and two refunds. Two local helpers fill in defaults, and times are counted back from `start`, so
 * the records keep their age whenever the world is made. The prints are drawn from the orders
 * passed in, so those must exist before this runs.
 */
import {OrderStates} from '../../../src/model/order';
import type {World} from '../world';
import {DAY, HOUR} from '../world';
import {ROLL} from './printing';
import type {PrinterPurchase, PrinterRecords, PrinterRefund} from './records';
import {ANSWER_TIME} from './refundFlow';

export function seedPrinters(start: number, {orders}: World): PrinterRecords {
  // `own` is spread last, so its values win over the defaults.
  const purchase = (sn: number, member_id: string, days: number, own: Partial<PrinterPurchase> = {}) => ({
    order_sn: String(sn),
    member_id,
    color_id: '1',
    number: 1,
    amount: 39900,
    card_id: '',
    name: '苔与云雀花店',
    mobile: '13800000001',
    address: '浙江省 杭州市 西湖区 文溪路21号',
    paid_at: start - days * DAY,
    is_returned: false,
    ...own,
  });
  // Refund 966 keeps `time` at `start - 60` and `answer` 0, so the seller's look is due at once.
  // It finds no objection to a return of type 2, and at `start` + 180 seconds the wait for the
  // printer begins.
  const refund = (id: number, order_sn: string, own: Partial<PrinterRefund>): PrinterRefund => ({
    id: String(id),
    refund_no: `TK${id}`,
    order_sn,
    member_id: '10001',
    state: 'running',
    reason: 1,
    type: 2,
    amount: 39900,
    text: '',
    vouchers: [],
    time: start - 60,
    deadline: 0,
    answer: 0,
    is_revoked: false,
    ...own,
  });
  // The latest orders that have left the shop; one did not come out.
  const printed = orders
    .filter(({to_id, order_state}) => to_id === '10001' && OrderStates.sent.includes(order_state))
    .sort((a, b) => a.taken_at - b.taken_at)
    .slice(-10);
  // Print ids run from 951 in order of `taken_at`. The eighth, 958, is the one not done; with
  // fewer than eight sent orders all are done.
  return {
    printer_purchases: [
      purchase(941, '10001', 60, {color_id: '2', amount: 35900}),
      purchase(942, '10001', 40),
      purchase(943, '10001', 3, {color_id: '3', amount: 45990}),
      purchase(944, '10010', 2, {name: '北岸雏菊花房', mobile: '13800000010', address: '北京市 朝阳区 花家地街6号'}),
    ],
    printers: [
      {
        machine_code: '94200000',
        order_sn: '942',
        member_id: '10001',
        is_bound: true,
        is_online: true,
        paper: ROLL / 2,
        speaks: true,
        hides: false,
        prints_taken: true,
      },
    ],
    prints: printed.map(({order_id, taken_at}, at) => ({
      id: String(951 + at),
      order_id,
      member_id: '10001',
      is_done: at !== 7,
      time: taken_at + HOUR / 60,
    })),
    print_faults: [{order_id: '722', left: 1}],
    printer_refunds: [
      refund(965, '941', {
        state: 'closed',
        type: 1,
        amount: 10000,
        text: '使用后不太习惯，希望退一部分',
        time: start - 55 * DAY,
        answer: 2,
        appeal: {code: 1, text: '商品无质量问题，退款需寄回打印机。', amount: 0, time: start - 54 * DAY, pictures: []},
      }),
      refund(966, '943', {
        reason: 2,
        amount: 45990,
        text: '打印出来的字迹很淡，更换打印纸后仍然如此',
        vouchers: ['printer_black'],
        deadline: start + ANSWER_TIME,
      }),
    ],
  };
}
