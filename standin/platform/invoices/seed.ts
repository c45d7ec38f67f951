/*
 * Builds the invoice data that the simulated platform starts with, with its times counted back
 * from one `start` moment. `request` makes a request for one order, and `issued` wraps it with a
 * file, a number, an issue time and a second log line. The returned object lays out cases from
 * waiting to a finished complaint, so the lists, counters and flags of the invoice pages have
 * something to show. In both helpers `own` is spread last, so a case can replace a default, but it
 * replaces whole fields such as `log` or `steps` and merges nothing inside them.
 */
import {InvoiceRecordStatus, SystemInvoiceStatus} from '../../../src/model/invoice';
import {DAY, HOUR} from '../world';
import type {InvoiceRecords, InvoiceRequest, InvoiceTitle} from './records';
import {askedTitle, ISSUE_TIME, newRequest} from './requests';

/**
 * The `shop_ids` array is shared by the titles that bring none of their own. Replace it on a
 * title, as the save handler does with `filter`; a push would change the others too.
 */
const none = {invoice_duty: '', address: '', invoice_mobile: '', bank_name: '', bank_account: '', shop_ids: []};
const title = (id: string, invoice_company: string, own: Partial<InvoiceTitle> = {}): InvoiceTitle => ({
  ...none,
  id,
  member_id: '10002',
  invoice_company,
  is_default: false,
  is_open: true,
  ...own,
});
const company = title('1101', '杭州纸鸢三月花艺有限公司', {
  invoice_duty: '91330106MA2KX10002',
  address: '杭州市拱墅区丽水路66号',
  invoice_mobile: '0571-88001002',
  bank_name: '工商银行杭州拱墅支行',
  bank_account: '6222021202041210002',
  is_default: true,
  shop_ids: ['1'],
});
/**
 * Has no tax number, bank or shops, so it covers the case of a buyer who gives a name and nothing
 * else.
 */
const person = title('1102', '方纸鸢');

/**
 * An order number stands in one request here at most, because `requestFor` returns the first match
 * and would hide a second one.
 */
export function seedInvoices(start: number): InvoiceRecords {
  const {not_invoice, had_invoice, complain_inProgress, complain_refused, complain_agree} = InvoiceRecordStatus;
  const {complain_intervention, complain_complete} = InvoiceRecordStatus;
  /** Asked for so many days ago, over one finished order. */
  const request = (id: number, order: number, days: number, own: Partial<InvoiceRequest> = {}): InvoiceRequest => {
    // Rounding keeps the offset whole when `days` is a fraction: 7 - 1/144 days is ten minutes
    // short of a week.
    const time = start - Math.round(days * DAY);
    // `due_at` follows from the time of asking unless `own` sets it, as 1203 does with 0, which
    // `requestView` reads as no deadline.
    return newRequest({
      invoice_id: String(id),
      member_id: '10002',
      to_id: '10001',
      order_ids: [String(order)],
      ...askedTitle(company),
      time,
      due_at: time + ISSUE_TIME,
      log: [{name: '纸鸢三月', content: '鲜花经销商申请开票', time}],
      ...own,
    });
  };
  /** With an invoice that has been there for so many days. */
  const issued = (id: number, order: number, days: number, own: Partial<InvoiceRequest> = {}) =>
    request(id, order, days + 2, {
      status: had_invoice,
      files: ['invoice_example'],
      fphm: `26332000000${String(id).padStart(9, '0')}`,
      issued_at: start - days * DAY,
      log: [
        {name: '纸鸢三月', content: '鲜花经销商申请开票', time: start - (days + 2) * DAY},
        {name: '苔与云雀花店', content: '接单方已上传发票，请核对', time: start - days * DAY},
      ],
      ...own,
    });
  // The steps are shared objects, used by several requests below, so replace a step and don't edit
  // it in place. They lie 3, 2 and 1 days back, and the requests that use them were issued at
  // least 6 days back, so the story stays in order.
  const complain = {
    time: start - 3 * DAY,
    reason: '发票税号不对',
    text: '税号少了一位，麻烦重新开一张。',
    files: ['invoice_example'],
  };
  const reject = {time: start - 2 * DAY, text: '税号与申请时提供的一致。', files: ['invoice_example']};
  const platform_complain = {time: start - DAY, reason: '发票税号不对', text: '', files: []};
  // Both requests carry the same `group_id`, which makes `rowsOf` show them as one row. The second
  // file name leads `fileUrl` to request 1211, and the drawn invoice then adds up the amounts of
  // both.
  const pair = {group_id: 'G1211-1212', files: ['invoice_example', 'invoices/1211.pdf']};

  // Two of the shops share type '22', so the list of channels has two entries for three shops.
  return {
    invoice_titles: [company, person],
    channel_shops: [
      ['1', '纸鸢三月抖音小店', '22', '抖音小店'],
      ['2', '纸鸢三月花礼旗舰店', '22', '抖音小店'],
      ['3', '纸鸢三月美团店', '5', '美团外卖'],
    ].map(([three_store_id, three_store_name, type, channel]) => ({
      three_store_id,
      member_id: '10002',
      three_store_name,
      type,
      channel,
    })),
    invoice_requests: [
      // To be issued. On its last day a request covers the shop's app with a reminder, so only 10021 has one that is late.
      request(1201, 757, 5),
      request(1202, 758, 2),
      request(1203, 759, 1, {
        ...askedTitle(person),
        due_at: 0,
        system: SystemInvoiceStatus.failed,
        system_error: '购买方名称与税号不匹配',
      }),
      request(1204, 744, 3, {
        member_id: '10010',
        ...askedTitle({invoice_company: '北京北岸雏菊花艺有限公司', invoice_duty: '91110105MA01X10010'}),
      }),
      request(1205, 745, 4, {member_id: '10001', to_id: '10010', ...askedTitle({invoice_company: '苏芷遥'})}),
      request(1206, 746, 7 - 1 / 144, {to_id: '10021'}),
      request(1207, 763, 37, {status: not_invoice, fine: 564}),
      // Issued: two in one, one that nobody has looked at, one that is fine.
      issued(1211, 761, 2, pair),
      issued(1212, 762, 2, pair),
      issued(1213, 764, 9),
      issued(1214, 765, 12, {checked_at: start - 11 * DAY}),
      // Argued about.
      issued(1221, 766, 6, {status: complain_inProgress, steps: {complain}}),
      issued(1222, 767, 7, {status: complain_refused, steps: {complain, reject}}),
      issued(1223, 768, 8, {
        status: complain_agree,
        steps: {complain, agree: {time: start - 2 * DAY, files: ['invoice_example']}},
      }),
      issued(1224, 769, 9, {
        status: complain_intervention,
        status_before: complain_refused,
        platform_count: 1,
        steps: {complain, reject, platform_complain},
      }),
      issued(1225, 770, 14, {
        status: complain_complete,
        status_before: complain_refused,
        platform_count: 1,
        steps: {
          complain,
          reject,
          platform_complain,
          platform_reject: {time: start - 20 * HOUR, text: '税号有误，请重新开具。'},
          reject_upinvoice: {time: start - 10 * HOUR, files: ['invoice_example']},
          finish: {time: start - 10 * HOUR, text: '接单方已按要求重新开具发票。'},
        },
      }),
      issued(1226, 760, 3),
    ],
    uninvoiced: [],
    tax_offices: [
      {member_id: '10001', username: '13800000001', has_quota: true, issued: 126},
      {member_id: '10021', username: '13800000021', has_quota: false, issued: 0},
    ],
    assistant_pause: null,
    invoice_settings: [],
    service_invoices: [
      {
        id: '1251',
        member_id: '10002',
        time: start - 35 * DAY,
        invoice_company: company.invoice_company,
        invoice_duty: company.invoice_duty,
        invoice_email: 'piao@zhiyuan.example',
        detail: [{title: '图片识别', amount: 3600}],
      },
    ],
  };
}
