/*
 * Turns stored invoice requests into what the shop ('to_id') or the releaser ('member_id') gets to
 * see. `rowsOf` gathers a member's requests into rows, `listed` narrows them and `countsOf` counts
 * them; `requestView` and `caseView` then turn one row into a record. The first request speaks for
 * its row in status, buyer details, files and permitted actions, while amounts, order counts and
 * deadlines are taken over the whole row. A row must therefore hold at least one request. Apart
 * from `filesIn`, which reads uploaded names, the functions here derive their results afresh and
 * store nothing.
 */
import {InvoiceRecordStatus, MOST_INVOICE_FILES, SystemInvoiceStatus} from '../../../src/model/invoice';
import {type Call, listIn, need} from '../answers';
import {yuan} from '../money/account';
import type {Side} from '../orders/access';
import {pictureName, pictureUrl} from '../pictures';
import {DAY, dateText, findMember, now, shopOf, world} from '../world';
import {invoicePdf} from './pdf';
import type {InvoiceRequest, InvoiceStep} from './records';
import {amountOf, FINE_PERCENT, findRequest, groupIdOf, ordersOf, sumOf} from './requests';
import {awaitsAnother, isClosed, isIssuing, isWaiting} from './states';

const {invoice, had_invoice, complain_inProgress, complain_refused, complain_agree, complain_intervention} =
  InvoiceRecordStatus;

/** Invoices of the assistant are drawn when they are looked at; their name says of which request. */
const DRAWN = /^invoices\/(\d+)\.pdf$/;
/**
 * 'invoices/1211.pdf' gives '1211', and the invoice is drawn from that request as it stands now. A
 * name that leads to no request is treated as a picture.
 */
function fileUrl(name: string): string {
  const request = findRequest(DRAWN.exec(name)?.[1] ?? '');
  if (!request) return pictureUrl(name);
  // One invoice covers the whole group, so its amount is the sum over the group and not that of
  // the named request.
  const requests = request.group_id
    ? world.invoice_requests.filter(({group_id}) => group_id === request.group_id)
    : [request];
  const pdf = invoicePdf({
    number: request.fphm,
    date: dateText(request.issued_at, 10),
    buyer: request.invoice_title,
    code: request.invoice_code,
    seller: shopOf(request.to_id)?.store_name ?? '',
    goods: ordersOf(request)[0]?.goods[0]?.material ?? '鲜花',
    amount: yuan(sumOf(requests, amountOf)),
  });
  // The name after # is a fragment and not part of the PDF data, so the address still tells which
  // file it shows.
  return `data:application/pdf;base64,${pdf}#${name}`;
}
const fileView = (name: string) => ({img_url: fileUrl(name), img_path: name});
/**
 * Steps without files count as having none. `fileUrl` is handed straight to `map`, so a second
 * parameter added to it would receive the index.
 */
const shownTwice = (names: string[] = []) =>
  names.map(fileUrl).map(address => ({img_thumb: address, img_original: address}));

/** The invoice files that a form sends: names with commas, one to three. */
export function filesIn(call: Call): string[] {
  // A list is taken first, and text with commas if there is none. Splitting an empty text gives
  // one empty string, not zero, so blank names are dropped before the count is checked.
  const sent = listIn<string>(call.params.invoice_img);
  const names = (sent.length ? sent : call.text('invoice_img').split(','))
    .map(name => pictureName(name))
    .filter(Boolean);
  need(names.length, '请至少上传1张发票');
  need(names.length <= MOST_INVOICE_FILES, '发票最多上传三张');
  return names;
}

/** What a side may do now. */
function flagsOf(request: InvoiceRequest, side: Side) {
  // Judges a single request; for a row, callers pass the first one.
  const {status, steps, platform_count} = request;
  const open = !isClosed(request);
  // Includes `open`, so a closed request offers nothing that depends on a state. An issued invoice
  // that was checked still has the status `had_invoice`, yet neither side can act on it.
  const at = (...states: string[]) => open && states.includes(status);
  const common = {if_invoice_log: open, complain_platform_num: platform_count};
  // For the shop `if_appeal` means answering. It may answer an open complaint, then the platform
  // once, and once more after the platform has turned the invoice down and no new one has been
  // uploaded.
  if (side === 'to_id')
    return {
      ...common,
      if_upload_invoice: at(invoice) && !isIssuing(request),
      if_edit_invoice: at(had_invoice),
      if_notice_buyer: at(had_invoice),
      if_appeal:
        at(complain_inProgress) || (at(complain_intervention) && (!steps.platform_appeal || awaitsAnother(request))),
    };
  // The releaser can go to the platform after a refusal and also after an agreement. Withdrawing
  // from there ends as soon as the platform has turned the invoice down.
  return {
    ...common,
    if_check_invoice: at(had_invoice, complain_agree),
    // Once, even when it was withdrawn.
    if_appeal: at(had_invoice) && !steps.complain,
    if_cancel_appeal: at(complain_inProgress),
    if_paltform_complain: at(complain_refused, complain_agree),
    if_cancel_paltform_complain: at(complain_intervention) && !steps.platform_reject,
  };
}

/** One request, or several that one invoice covers, as one record. */
export function requestView(requests: InvoiceRequest[], side: Side) {
  const [first] = requests;
  // A `due_at` of 0 means no deadline and is dropped here; otherwise it would be the minimum and
  // the countdown would show 0.
  const deadlines = requests.flatMap(({due_at}) => due_at || []);
  // The length check also guards `Math.min`, which gives Infinity for no values. A deadline that
  // has passed shows as 0, not as a negative number.
  const running = isWaiting(first) && !isIssuing(first) && deadlines.length;
  // Takes the first request that has something to report, so a failure on the second request of a
  // row is not hidden by a first one without any.
  const system = requests.find(({system}) => system !== SystemInvoiceStatus.none) ?? first;
  const latest = Math.max(...requests.map(({time}) => time));
  return {
    invoice_id: first.invoice_id,
    group_id: groupIdOf(requests),
    invoice_count: String(requests.length),
    invoice_sn: first.invoice_sn,
    fphm: first.fphm,
    invoice_status: first.status,
    three_invoice_status: system.system,
    three_invoice_error: system.system_error,
    member_id: first.member_id,
    member_name: findMember(first.member_id)?.member_name ?? '',
    to_id: first.to_id,
    to_name: shopOf(first.to_id)?.store_name ?? '',
    invoice_amount: yuan(sumOf(requests, amountOf)),
    order_count: String(sumOf(requests, ({order_ids}) => order_ids.length)),
    add_timestamp: latest,
    invoice_type: first.invoice_type,
    invoice_title: first.invoice_title,
    invoice_code: first.invoice_code,
    invoice_addr: first.invoice_addr,
    invoice_phone: first.invoice_phone,
    invoice_bank_name: first.invoice_bank_name,
    invoice_bank_account: first.invoice_bank_account,
    invoice_img: first.files.map(fileView),
    kou_countdown: running ? Math.max(0, Math.min(...deadlines) - now()) : 0,
    kou_rate: `${FINE_PERCENT}%`,
    kou_amount: yuan(sumOf(requests, ({fine}) => fine)),
    ...flagsOf(first, side),
  };
}
export const groupedView = (request: InvoiceRequest) => ({
  invoice_id: request.invoice_id,
  add_time: dateText(request.time, 16),
  order_count: String(request.order_ids.length),
  invoice_amount: yuan(amountOf(request)),
});

/** What has happened since the invoice was issued. */
export function caseView(requests: InvoiceRequest[], side: Side) {
  const [first] = requests;
  const {steps} = first;
  // A step that has not happened becomes an empty object, so its fields can be read without a
  // check. `agree` and `reject` below skip this helper and stay undefined.
  const shown = <T>(step: InvoiceStep | undefined, view: (step: InvoiceStep) => T) => (step ? view(step) : {});
  const asked = ({time, reason, text, files}: InvoiceStep) => ({
    complain_time: time,
    complain_reason: reason,
    complain_content: text,
    complain_pic: shownTwice(files),
  });
  const answered = ({time, text, files}: InvoiceStep) => ({
    appeal_time: time,
    appeal_content: text,
    appeal_pic: shownTwice(files),
  });
  // Times differ by step: complaints and answers carry the raw number, while `agree` does too but
  // the platform's refusal, the new upload and the finish carry text.
  return {
    invoice_status: first.status,
    invoice_sn: first.invoice_sn,
    invoice_img: shownTwice(first.files),
    ...flagsOf(first, side),
    complain: shown(steps.complain, asked),
    // What has not happened may also be missing.
    agree: steps.agree && {invoice_time: steps.agree.time, invoice_img: shownTwice(steps.agree.files)},
    reject: steps.reject && answered(steps.reject),
    platform_complain: shown(steps.platform_complain, asked),
    platform_appeal: shown(steps.platform_appeal, answered),
    platform_reject: shown(steps.platform_reject, ({time, text}) => ({
      reject_time: dateText(time),
      reject_reason: text,
    })),
    reject_upinvoice: shown(steps.reject_upinvoice, ({time}) => ({invoice_time: dateText(time)})),
    finish: shown(steps.finish, ({time, text}) => ({finish_time: dateText(time), finish_message: text})),
  };
}

/** Requests as rows: what one invoice covers is one row, and for the shop also what one invoice could cover. */
export function rowsOf(memberId: string, side: Side, isGrouped = false): InvoiceRequest[][] {
  // A Map keeps the order in which keys were first set. As requests arrive newest first, a row
  // stands at the place of its newest request.
  const rows = new Map<string, InvoiceRequest[]>();
  const own = world.invoice_requests.filter(request => request[side] === memberId);
  for (const request of own.sort((a, b) => b.time - a.time)) {
    const {invoice_id, group_id, member_id, invoice_title, invoice_code} = request;
    // Once issued, a shared `group_id` joins requests for both sides. While waiting, the releaser
    // sees each on its own; the shop sees groups joined and, with `isGrouped`, also requests of
    // the same member, title and tax number, unless they are being issued.
    const together = isWaiting(request)
      ? side === 'to_id' &&
        (group_id || (isGrouped && !isIssuing(request) && [member_id, invoice_title, invoice_code].join('|')))
      : group_id;
    // An empty group or `false` falls back to the request's own id, which makes a row of one.
    const key = together || invoice_id;
    rows.set(key, [...(rows.get(key) ?? []), request]);
  }
  return [...rows.values()];
}

/** Until then a releaser should have looked at an invoice. */
const CHECK_TIME = 7 * DAY;
/**
 * Exactly seven days after issue already counts as overdue.
 */
const isOverdue = ({issued_at}: InvoiceRequest) => issued_at + CHECK_TIME <= now();

/** The rows of a list: its tab or sub-state, and what it was narrowed to. */
export function listed(call: Call, side: Side): InvoiceRequest[][] {
  const {text, number, ids} = call;
  const status = text('invoice_status');
  const states: Record<string, string[]> = {
    2: [complain_inProgress, complain_refused, complain_agree],
    3: [complain_intervention, InvoiceRecordStatus.complain_complete],
  };
  // Other values of `is_complain` find no entry and narrow nothing. A given `invoice_status` wins
  // over the tab.
  const among = states[text('is_complain')];
  // Compares days as text, which works because year, month and day stand in that order. Both ends
  // are included, and a blank end is open.
  const isWithin = (time: number, from: string, to: string) => {
    const day = dateText(time, 10);
    return (!from || day >= from.slice(0, 10)) && (!to || day <= to.slice(0, 10));
  };
  const titles = ids('invoice_title');
  const word = text('keyword');
  return rowsOf(call.me.member_id, side, text('is_group') === '1').filter(requests => {
    const [first] = requests;
    const other = side === 'to_id' ? findMember(first.member_id)?.member_name : shopOf(first.to_id)?.store_name;
    // Amounts are summed in hundredths and the limits are typed in yuan: 3600 is compared as 36.
    // It is the total of the row that has to fit.
    const amount = sumOf(requests, amountOf) / 100;
    // The keyword looks through all requests of a row: the shop searches by title and tax number,
    // the releaser by order number.
    const words = requests.flatMap(each => [
      each.invoice_sn,
      each.fphm,
      ...(side === 'to_id' ? [each.invoice_title, each.invoice_code] : ordersOf(each).map(({order_sn}) => order_sn)),
    ]);
    // The tab, check state, title and issue date look at the first request, whereas the system
    // state and the date of asking match if one request of the row does. A value of `is_check`
    // other than the two named ones asks for unchecked invoices that are overdue.
    return (
      (status ? first.status === status : !among || among.includes(first.status)) &&
      (!text('is_check') ||
        (text('is_check') === InvoiceRecordStatus.had_invoice_checked
          ? !!first.checked_at
          : !first.checked_at &&
            (text('is_check') === InvoiceRecordStatus.had_invoice_no_check || isOverdue(first)))) &&
      (!word || [...words, other].some(each => each?.includes(word))) &&
      (!text('to_name') || other === text('to_name')) &&
      (!titles.length || titles.includes(first.invoice_title)) &&
      (!text('three_invoice_status') || requests.some(({system}) => system === text('three_invoice_status'))) &&
      requests.some(({time}) => isWithin(time, text('start_date'), text('end_date'))) &&
      isWithin(first.issued_at, text('invoice_start_date'), text('invoice_end_date')) &&
      amount >= number('min_amount') &&
      amount <= number('max_amount', Number.POSITIVE_INFINITY)
    );
  });
}

/** Figures of the tabs and their chips, each the length of its list. */
export function countsOf(memberId: string, side: Side, isGrouped: boolean) {
  // `total_count` ignores `isGrouped`, so it can exceed `invoice_wait_count`: two waiting requests
  // with the same buyer details may be one row there but two in the total.
  const rows = rowsOf(memberId, side, isGrouped);
  const count = (status: string) => rows.filter(([first]) => first.status === status).length;
  return {
    invoice_wait_count: count(invoice),
    invoice_succ_count: count(had_invoice),
    complain_doing_count: count(complain_inProgress),
    complain_reject_count: count(complain_refused),
    complain_agree_count: count(complain_agree),
    complain_platform_count: count(complain_intervention),
    complain_succ_count: count(InvoiceRecordStatus.complain_complete),
    total_count: rowsOf(memberId, side).filter(([first]) => isWaiting(first)).length,
  };
}
