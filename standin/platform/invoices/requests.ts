import {InvoiceRecordStatus, SystemInvoiceStatus} from '../../../src/model/invoice';
import {issuingLimit} from '../../../src/model/limits';
import {type Call, need} from '../answers';
import type {Cents, Member} from '../members/records';
import {collect, moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {notify} from '../notices/notify';
import type {Side} from '../orders/access';
import {findOrder, isDone} from '../orders/flow';
import type {Order} from '../orders/records';
import {DAY, dateText, findMember, newId, now, shopOf, world} from '../world';
import type {InvoiceRequest, InvoiceStep, InvoiceStepName, InvoiceTitle} from './records';
import {awaitsAnother, isIssuing, isWaiting, requestFor} from './states';

const {not_invoice, invoice, had_invoice, complain_inProgress, complain_intervention} = InvoiceRecordStatus;

/** How long a shop has for an invoice that the order was released with, and what it pays for missing that. */
export const ISSUE_TIME = 7 * DAY;
export const FINE_PERCENT = 3;
/** The platform rules on a new case after this time. */
const RULING_TIME = 120;

export const sumOf = <T>(rows: readonly T[], of: (row: T) => number) => rows.reduce((sum, row) => sum + of(row), 0);
export const ordersOf = ({order_ids}: InvoiceRequest): Order[] => order_ids.flatMap(id => findOrder(id) ?? []);
/** What the releaser has paid in the end. */
export const paidFor = ({order_amount, refunded}: Order): Cents => order_amount - refunded;
/** A printed invoice keeps its amount; until then a refund lowers it. */
export const amountOf = (request: InvoiceRequest): Cents => request.amount || sumOf(ordersOf(request), paidFor);

/** A group's id names its requests, so that it means the same ones for ever. */
export const groupIdOf = (requests: InvoiceRequest[]) =>
  requests.length > 1
    ? `G${requests
        .map(({invoice_id}) => invoice_id)
        .sort()
        .join('-')}`
    : '';

export const findRequest = (id: string) => world.invoice_requests.find(({invoice_id}) => invoice_id === id);
const together = (request: InvoiceRequest) =>
  request.group_id && !isWaiting(request)
    ? world.invoice_requests.filter(({group_id}) => group_id === request.group_id)
    : [request];

/** The requests that a group's id, an invoice's number or a request's id stands for, on the asker's side. */
export function requestsIn(
  call: Call,
  side: Side,
  ids: {group_id?: string; invoice_id?: string} = {},
): InvoiceRequest[] {
  const {group_id = call.text('group_id'), invoice_id = call.text('invoice_id')} = ids;
  const sn = call.text('invoice_sn');
  const named = world.invoice_requests.find(request => request.invoice_sn === sn) ?? findRequest(invoice_id);
  const found = group_id ? group_id.slice(1).split('-').map(findRequest) : named ? together(named) : [];
  const own = found.filter(request => request?.[side] === call.me.member_id) as InvoiceRequest[];
  need(own.length, '开票申请不存在或已取消');
  need(
    own.length === found.length &&
      own.every(({status, group_id: set}) => status === own[0].status && (!set || !group_id || set === group_id)),
    '开票申请已变化，请刷新后再试',
  );
  return own;
}
/** The same, in one of these states. */
export function requestsAt(call: Call, side: Side, ...states: string[]): InvoiceRequest[] {
  const own = requestsIn(call, side);
  need(states.includes(own[0].status) && !own[0].checked_at, '发票状态已变化，请刷新后再试');
  return own;
}

/** Writes into the case's log what happened, and tells the other side. */
export function tell(requests: InvoiceRequest[], by: Side | '', content: string): void {
  const [first] = requests;
  const name = by ? (by === 'to_id' ? shopOf(first.to_id)?.store_name : findMember(first.member_id)?.member_name) : '';
  first.log.push({name: name || '平台', content, time: now()});
  const request = `invoice_id=${first.invoice_id}${first.group_id && `&group_id=${first.group_id}&is_group=1`}`;
  for (const side of ['member_id', 'to_id'] as const) {
    // What a shop still owes is issued from its list.
    const detail = `${side === 'to_id' ? 'Receive' : 'Release'}InvoiceDetailPage?${request}`;
    const url = side === 'to_id' && isWaiting(first) ? `OrderInvoiceManagePage?pageType=order&${request}` : detail;
    if (side !== by)
      notify(first[side], content, `发票编号${first.invoice_sn}，抬头：${first.invoice_title}`, {
        type: 'invoice',
        concerns: side === 'to_id' ? issuingLimit : 'invoice',
        url: `zinquo://${url}`,
      });
  }
}
export function step(requests: InvoiceRequest[], name: InvoiceStepName, own: Partial<InvoiceStep> = {}): void {
  for (const request of requests) request.steps[name] = {time: now(), ...own};
}

/** An invoice over what is paid by now. */
export function print(requests: InvoiceRequest[], files: string[]): void {
  const fphm = `26${dateText(now(), 10).replace(/-/g, '').slice(2)}${newId().padStart(10, '0')}`;
  for (const request of requests)
    Object.assign(request, {files, fphm, amount: sumOf(ordersOf(request), paidFor), issued_at: now()});
}
/** The shop's invoice is there; several requests stay together from now on. */
export function issue(requests: InvoiceRequest[], files: string[], own: Partial<InvoiceRequest> = {}): void {
  const group_id = groupIdOf(requests);
  print(requests, files);
  for (const request of requests) Object.assign(request, {group_id, status: had_invoice, ...own});
}

/** The platform looks at the invoice, and rules on it soon. */
export function callIn(requests: InvoiceRequest[], objection: Partial<InvoiceStep>): void {
  step(requests, 'platform_complain', objection);
  for (const request of requests)
    Object.assign(request, {
      status_before: request.status,
      status: complain_intervention,
      platform_count: request.platform_count + 1,
    });
  requests[0].rules_at = now() + RULING_TIME;
}

/** The deadline has passed: the shop pays the releaser a fine. */
function fine(request: InvoiceRequest): void {
  const [shop, releaser] = [findMember(request.to_id)!, findMember(request.member_id)!];
  const due = Math.round((amountOf(request) * FINE_PERCENT) / 100);
  request.status = not_invoice;
  request.fine = collect(shop, MoneyKind.invoiceFine, due, '发票超时扣款');
  moveMoney(releaser, MoneyKind.invoiceFine, request.fine, '发票超时赔付');
  tell(
    [request],
    '',
    request.fine ? `超时未开票，已扣罚接单方${yuan(request.fine)}元` : '超时未开票，接单方账户没有可扣罚的金额',
  );
}
export function fineClock(): void {
  // A request whose orders were refunded in full is dropped: there is nothing to invoice.
  world.invoice_requests = world.invoice_requests.filter(request => !isWaiting(request) || amountOf(request));
  for (const request of world.invoice_requests) {
    const due = dueAt(request);
    if (!due || due > now()) continue;
    if (request.status === complain_inProgress) {
      const requests = together(request);
      // The state to which the requests return when the releaser calls the platform off.
      for (const each of requests) each.status = had_invoice;
      callIn(requests, {...request.steps.complain, time: now()});
      tell(requests, '', '接单方超时未处理，平台已介入');
    } else fine(request);
  }
}
/** Until when the shop has to issue the invoice; 0: as long as it likes. */
function dueAt(request: InvoiceRequest): number {
  const {status, due_at, steps} = request;
  if (isWaiting(request)) return isIssuing(request) ? 0 : due_at;
  const asked = status === complain_inProgress ? steps.complain : awaitsAnother(request) && steps.platform_reject;
  return asked ? asked.time + ISSUE_TIME : 0;
}

/** The platform's ruling: 'pass' has the shop issue the invoice anew, else the case ends as it is. */
export function ruleInvoice(id: string, outcome: 'pass' | 'refuse', text: string): void {
  const request = findRequest(id);
  if (request?.status !== complain_intervention || request.steps.platform_reject) return;
  const requests = together(request);
  for (const each of requests) each.rules_at = 0;
  if (outcome === 'refuse') {
    finish(requests, text || '凭证不足，维持原发票。');
    return;
  }
  step(requests, 'platform_reject', {text: text || '发票信息与申请不符，请按开票信息重新开具。'});
  tell(requests, '', '平台驳回发票，接单方需在7天内重新上传');
}
export function finish(requests: InvoiceRequest[], text: string): void {
  step(requests, 'finish', {text});
  for (const request of requests) request.status = InvoiceRecordStatus.complain_complete;
  tell(requests, '', '平台介入完成');
}
export function rulingClock(): void {
  for (const {invoice_id, rules_at, steps} of world.invoice_requests)
    if (rules_at && rules_at <= now())
      ruleInvoice(invoice_id, /驳回/.test(steps.platform_complain?.text ?? '') ? 'refuse' : 'pass', '');
}

// Applying

const MONTH = 30 * DAY;
/** Orders of the last month that no invoice was asked for yet; after a refund in part the rest is invoiced. */
export const invoiceable = (member: Member): Order[] =>
  world.orders
    .filter(
      order =>
        order.member_id === member.member_id &&
        isDone(order) &&
        order.finished_at > now() - MONTH &&
        !requestFor(order.order_id) &&
        !world.uninvoiced.includes(order.order_id),
    )
    .sort((a, b) => b.finished_at - a.finished_at);

export type AskedTitle = Pick<
  InvoiceRequest,
  | 'invoice_type'
  | 'invoice_title'
  | 'invoice_code'
  | 'invoice_addr'
  | 'invoice_phone'
  | 'invoice_bank_name'
  | 'invoice_bank_account'
>;
export const askedTitle = (title: Partial<InvoiceTitle>): AskedTitle => ({
  invoice_type: title.invoice_duty ? '2' : '1',
  invoice_title: title.invoice_company ?? '',
  invoice_code: title.invoice_duty ?? '',
  invoice_addr: title.address ?? '',
  invoice_phone: title.invoice_mobile ?? '',
  invoice_bank_name: title.bank_name ?? '',
  invoice_bank_account: title.bank_account ?? '',
});
/** What an order was released with, completed from the member's titles; else the default one, if there is any. */
export function titleOf(order: Order): AskedTitle | undefined {
  const own = world.invoice_titles.filter(({member_id}) => member_id === order.member_id);
  const {invoice_company, invoice_duty = ''} = order;
  const title = invoice_company
    ? (own.find(each => each.invoice_company === invoice_company && each.invoice_duty === invoice_duty) ?? {
        invoice_company,
        invoice_duty,
      })
    : own.find(({is_default, is_open}) => is_default && is_open);
  return title && askedTitle(title);
}
export function titleFor(order: Order): AskedTitle {
  const title = titleOf(order);
  need(title, '请先设置默认发票抬头');
  return title;
}

/** The title that orders of a shop outside take by themselves, when their releaser wants that. */
export const boundTitle = ({member_id}: Member, shopId: string): InvoiceTitle | undefined =>
  world.invoice_settings.some(settings => settings.member_id === member_id && settings.fills_titles)
    ? world.invoice_titles.find(
        title => title.member_id === member_id && title.is_open && title.shop_ids.includes(shopId),
      )
    : undefined;

export const newRequest = (own: Partial<InvoiceRequest> & Pick<InvoiceRequest, 'invoice_id'>): InvoiceRequest => ({
  group_id: '',
  invoice_sn: `FP26${own.invoice_id.padStart(8, '0')}`,
  member_id: '',
  to_id: '',
  order_ids: [],
  ...askedTitle({}),
  time: 0,
  due_at: 0,
  status: invoice,
  system: SystemInvoiceStatus.none,
  system_at: 0,
  system_error: '',
  files: [],
  amount: 0,
  fphm: '',
  issued_at: 0,
  checked_at: 0,
  fine: 0,
  steps: {},
  platform_count: 0,
  status_before: '',
  rules_at: 0,
  log: [],
  ...own,
});

/** One request for each shop and title; orders released without an invoice have no deadline and go apart. */
export function apply(member: Member, orders: Order[], titleOf: (order: Order) => AskedTitle): void {
  const asked = new Map<string, {orders: Order[]; title: AskedTitle}>();
  for (const order of orders) {
    const title = titleOf(order);
    const key = JSON.stringify([order.to_id, order.invoice_open, title]);
    const entry = asked.get(key) ?? {orders: [], title};
    entry.orders.push(order);
    asked.set(key, entry);
  }
  for (const {orders, title} of asked.values()) {
    const request = newRequest({
      invoice_id: newId(),
      member_id: member.member_id,
      to_id: orders[0].to_id,
      order_ids: orders.map(({order_id}) => order_id),
      ...title,
      time: now(),
      due_at: orders[0].invoice_open ? now() + ISSUE_TIME : 0,
    });
    world.invoice_requests.push(request);
    tell([request], 'member_id', '鲜花经销商申请开票');
  }
}
/** Applies for whoever wants that done each month, once the day has come. */
export function monthlyClock(): void {
  const [month, today] = [dateText(now(), 7), Number(dateText(now(), 10).slice(8))];
  for (const settings of world.invoice_settings) {
    if (!settings.monthly || settings.applied === month || today < settings.day) continue;
    settings.applied = month;
    const member = findMember(settings.member_id);
    if (member) apply(member, invoiceable(member).filter(titleOf), titleFor);
  }
}
