/*
 * Gives member 10001 two offline invoices to start with, dated back from start, and no signed
 * contracts.
 */
import {DAY} from '../world';
import type {WebPageRecords} from './records';

export function seedWebPages(start: number): WebPageRecords {
  // The amount is in cents: 26800 stands for 268 yuan.
  const invoice = (invoice_id: string, days: number, amount: number, title: string, code = '') => ({
    invoice_id,
    member_id: '10001',
    title,
    code,
    amount,
    time: start - days * DAY,
  });
  return {
    contracts: [],
    offline_invoices: [
      invoice('1241', 4, 26800, '杭州云栖酒店管理有限公司', '91330106MA2KX20041'),
      invoice('1242', 9, 9900, '杭州小满文化有限公司', '9133010'),
    ],
  };
}
