/*
 * Serves two kinds of invoice beside those that releasers ask shops for: for orders a shop took
 * elsewhere, and for what a member paid to the platform. Whether one is issued is not stored but
 * worked out from its time and now() on reading, so no step has to update it. offlineClock only
 * sends the notice once the wait is over. fees sets payments against earlier service invoices, so
 * those invoices are the record of what is already covered.
 */
import {issuingLimit} from '../../../src/model/limits';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {yuan} from '../money/account';
import {notify} from '../notices/notify';
import {services} from '../statistics/figures';
import type {WebPageRecords} from '../webPages/records';
import {dateText, newId, now, shopOf, world} from '../world';
import {pdfPage} from './pdf';
import type {ServiceInvoice} from './records';
import {sumOf} from './requests';

/**
 * Both ends count. Days compare as yyyy-MM-dd text, which is why anything after the tenth
 * character is cut off, and the limits come in yuan while amounts are in cents: a min_amount of 50
 * lets 5000 pass but not 4999.
 */
const between = (call: Call, day: string, amount: number) =>
  (!call.text('start_date') || day >= call.text('start_date').slice(0, 10)) &&
  (!call.text('end_date') || day <= call.text('end_date').slice(0, 10)) &&
  amount >= call.number('min_amount') * 100 &&
  amount <= call.number('max_amount', Number.POSITIVE_INFINITY) * 100;

// Invoices for orders that a shop has taken elsewhere

type Offline = WebPageRecords['offline_invoices'][number];
const offlineOf = ({me}: Call) =>
  world.offline_invoices.filter(({member_id}) => member_id === me.member_id).sort((a, b) => b.time - a.time);
const OFFLINE_TIME = 120;
/**
 * A fault in the code comes before one in the title. An empty code skips the pattern, while 14
 * characters or a small letter fail it; '' means no fault.
 */
const offlineFault = ({title, code}: Offline) =>
  code && !/^[0-9A-Z]{15,20}$/.test(code) ? '购买方税号有误' : /驳回/.test(title) ? '购买方名称与税号不匹配' : '';
/**
 * An invoice from time 1000 waits ('1') until 1119; from 1120 on it is issued ('2') or, with a
 * fault, failed ('3').
 */
const offlineStatus = (invoice: Offline) =>
  invoice.time + OFFLINE_TIME > now() ? '1' : offlineFault(invoice) ? '3' : '2';
export function offlineClock(): void {
  for (const invoice of world.offline_invoices) {
    const status = offlineStatus(invoice);
    if (!invoice.awaited || status === '1') continue;
    // Cleared before the notice goes out, so that later runs pass over this invoice.
    invoice.awaited = false;
    notify(
      invoice.member_id,
      status === '2' ? '线下订单发票已开具' : '线下订单发票开具失败',
      `抬头：${invoice.title}`,
      {
        type: 'invoice',
        concerns: issuingLimit,
        url: `zinquo://OfflineInvoiceDetailPage?invoice_id=${invoice.invoice_id}`,
      },
    );
  }
}
function offlineView(invoice: Offline) {
  const {invoice_id, title, code, amount, time} = invoice;
  // Read once, so that status, error and time in one answer agree even when the wait ends
  // meanwhile.
  const status = offlineStatus(invoice);
  const issued = dateText(time + OFFLINE_TIME, 16);
  // invoice_sn pads the id to eight digits: '42' gives XX2600000042.
  return {
    invoice_id,
    invoice_status: status,
    invoice_error: status === '3' ? offlineFault(invoice) : '',
    invoice_amount: yuan(amount),
    add_time: dateText(time, 16),
    add_timestamp: time,
    invoice_time: status === '2' ? issued : '',
    invoice_sn: `XX26${invoice_id.padStart(8, '0')}`,
    invoice_type: code ? '2' : '1',
    invoice_title: title,
    invoice_code: code,
    invoice_email: '',
    invoice_addr: '',
    invoice_phone: '',
    invoice_bank_name: '',
    invoice_bank_account: '',
  };
}
/**
 * The part after # names the file and does not belong to the encoded data.
 */
const offlineFile = ({invoice_id, title, amount}: Offline) =>
  `data:application/pdf;base64,${pdfPage(
    [
      {x: 200, y: 50, size: 20, text: '电子发票（普通发票）'},
      {x: 50, y: 120, text: `购买方名称：${title}`},
      {x: 50, y: 160, text: `价税合计（小写）：¥${yuan(amount)}`},
    ],
    [[30, 85, 540, 120]],
  )}#invoices/offline-${invoice_id}.pdf`;

// Invoices of the platform itself

/** What payment apps have paid for without the balance, by the kind of the payment. */
const paidOutside: Record<string, string> = {bid_money: '竞价霸榜', priority: '优先抢单'};
/** What a member has paid to the platform and has no invoice for yet. */
function fees({me}: Call): ServiceInvoice['detail'] {
  const paid = new Map<string, number>();
  const add = (title: string, amount: number) => paid.set(title, (paid.get(title) ?? 0) + amount);
  // Payments are negative movements, so -3000 adds 3000, and a positive one lowers the sum.
  for (const {member_id, title, amount} of world.movements)
    if (member_id === me.member_id && services.has(title)) add(title, -amount);
  for (const {member_id, kind, state, amount} of world.pay_orders)
    if (member_id === me.member_id && state === 'paid' && paidOutside[kind]) add(paidOutside[kind], amount);
  // Titles link an invoice to its fees; under a changed title, sums already invoiced would count
  // as open again.
  for (const {member_id, detail} of world.service_invoices)
    if (member_id === me.member_id) for (const {title, amount} of detail) add(title, -amount);
  // Sums at or below zero are left out but not forgotten, as everything is added up anew each
  // time: with 5000 paid and invoiced, 1000 returned and 3000 paid later, 2000 is open.
  return [...paid].flatMap(([title, amount]) => (amount > 0 ? {title, amount} : []));
}
const detailView = (detail: ServiceInvoice['detail']) => ({
  invoice_amount: yuan(sumOf(detail, ({amount}) => amount)),
  detail: detail.map(({title, amount}) => ({title, amount: yuan(amount)})),
});
const serviceOf = ({me}: Call) =>
  world.service_invoices.filter(({member_id}) => member_id === me.member_id).sort((a, b) => b.time - a.time);
const SERVICE_TIME = 3600;
/**
 * Here '0' is waiting and '1' issued, unlike the codes of offline invoices. member_id is taken out
 * so that it stays out of the answer.
 */
const serviceView = ({member_id, time, detail, ...invoice}: ServiceInvoice) => ({
  ...invoice,
  add_time: dateText(time, 16),
  add_timestamp: time,
  invoice_status: time + SERVICE_TIME <= now() ? '1' : '0',
  invoice_type: '1',
  ...detailView(detail),
});

export const otherInvoiceHandlers: HandlersOf = {
  seller_invoice_offline_invoice_list(call) {
    const {text} = call;
    // Both '' and '0' stand for all states.
    const status = text('invoice_status');
    return done(
      page(
        call,
        offlineOf(call).filter(
          invoice =>
            (!status || status === '0' || offlineStatus(invoice) === status) &&
            [invoice.title, invoice.code, offlineView(invoice).invoice_sn].some(each =>
              each.includes(text('keyword')),
            ) &&
            between(call, dateText(invoice.time, 10), invoice.amount),
        ),
        offlineView,
      ),
    );
  },
  seller_invoice_offline_invoice_info(call) {
    const invoice = offlineOf(call).find(({invoice_id}) => invoice_id === call.text('invoice_id'));
    need(invoice, '发票不存在');
    const view = offlineView(invoice);
    return done({...view, invoice_img: view.invoice_status === '2' ? [{img_url: offlineFile(invoice)}] : []});
  },
  seller_invoice_offline_invoice_statistics(call) {
    const count = (status: string) => offlineOf(call).filter(invoice => offlineStatus(invoice) === status).length;
    return done({wait_count: count('1'), succ_count: count('2'), fail_count: count('3')});
  },

  invoice_get_available_invoice_detail: call => done(detailView(fees(call))),
  invoice_get_license_info({me}) {
    need(me.licence.state === 'passed', '营业执照未认证');
    return done({
      invoice_company: `${shopOf(me.member_id)?.store_name ?? me.member_name}有限公司`,
      invoice_duty: `91330106MA2KX${me.member_id}`,
    });
  },
  invoice_open_invoice(call) {
    const {text, me} = call;
    const detail = fees(call);
    need(detail.length, '暂无可开票金额');
    need(text('invoice_company') && text('invoice_email'), '请填写完整的开票信息');
    // Storing the detail is what settles these fees: a second call right away finds nothing left
    // and is refused.
    world.service_invoices.push({
      id: newId(),
      member_id: me.member_id,
      time: now(),
      invoice_company: text('invoice_company'),
      invoice_duty: text('invoice_duty'),
      invoice_email: text('invoice_email'),
      detail,
    });
    return done(undefined, '提交成功');
  },
  invoice_invoice_detail(call) {
    const invoice = serviceOf(call).find(({id}) => id === call.text('inv_id'));
    need(invoice, '开票记录不存在');
    return done(serviceView(invoice));
  },
  invoice_invoice_history_list(call) {
    // The amount range applies to the whole invoice, not to its single titles.
    const rows = serviceOf(call).filter(
      ({invoice_company, invoice_duty, time, detail}) =>
        [invoice_company, invoice_duty].some(each => each.includes(call.text('keyword'))) &&
        between(
          call,
          dateText(time, 10),
          sumOf(detail, ({amount}) => amount),
        ),
    );
    return done(page(call, rows, serviceView).list);
  },
};
