import {AutoInvoiceStatus, SystemInvoiceStatus, YEARLY_INVOICES} from '../../../src/model/invoice';
import {type Call, need} from '../answers';
import {findMember, now, world} from '../world';
import type {InvoiceRequest, TaxOffice} from './records';
import {groupIdOf, issue, tell} from './requests';
import {isIssuing, isWaiting} from './states';

/** So long does the tax office take, and so long has a shop at least when it did not work out. */
const ISSUING_TIME = 60;
const SECOND_CHANCE = 24 * 3600;

export function taxOfficeOf(member_id: string): TaxOffice {
  let office = world.tax_offices.find(entry => entry.member_id === member_id);
  if (!office) {
    office = {member_id, username: '', has_quota: true, issued: 0};
    world.tax_offices.push(office);
  }
  return office;
}

/** Refuses what the assistant cannot do for the shop now. */
export function needAssistant({me}: Call): TaxOffice {
  need(!world.assistant_pause, '电子税务局系统升级维护，暂停服务');
  need(me.invoice_assistant === AutoInvoiceStatus.AuthSuccess, '发票开具助手暂不可用，请先完成开通和登录');
  const office = taxOfficeOf(me.member_id);
  need(office.issued < YEARLY_INVOICES, '系统本年度开票数量已达到最大限额');
  return office;
}

/** What the assistant may take on: a failed one may be tried again, one under way is left alone. */
export const isOpenToAssistant = (request: InvoiceRequest) => isWaiting(request) && !isIssuing(request);

export function hand(rows: InvoiceRequest[][]): void {
  for (const requests of rows)
    for (const request of requests)
      Object.assign(request, {
        group_id: groupIdOf(requests),
        system: SystemInvoiceStatus.issuing,
        system_at: now(),
        system_error: '',
      });
}

/** Why the tax office would not take it. */
function faultOf({invoice_type, invoice_title, invoice_code}: InvoiceRequest): string {
  if (invoice_type === '2' && !/^[0-9A-Z]{15,20}$/.test(invoice_code)) return '购买方税号有误，请与鲜花经销商核对';
  return /驳回/.test(invoice_title) ? '购买方名称与税号不匹配' : '';
}
export function assistantClock(): void {
  for (const request of world.invoice_requests) {
    if (!isWaiting(request) || !isIssuing(request) || request.system_at + ISSUING_TIME > now()) continue;
    const requests = request.group_id
      ? world.invoice_requests.filter(({group_id}) => group_id === request.group_id)
      : [request];
    const fault = faultOf(request);
    if (fault)
      for (const each of requests)
        Object.assign(each, {
          group_id: '',
          system: SystemInvoiceStatus.failed,
          system_error: fault,
          due_at: each.due_at && Math.max(each.due_at, now() + SECOND_CHANCE),
        });
    else {
      issue(requests, [`invoices/${request.invoice_id}.pdf`], {system: SystemInvoiceStatus.issued});
      taxOfficeOf(findMember(request.to_id)!.member_id).issued += 1;
    }
    tell(requests, '', fault ? '系统开票失败' : '系统已开具发票');
  }
}
