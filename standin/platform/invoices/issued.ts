/*
 * Answers a shop's calls about the invoices asked of it: listing them, uploading files, answering
 * objections and handing requests to the invoicing assistant. Requests are looked up on the side
 * 'to_id', so a shop reaches only its own, and requestsAt also refuses those in a wrong state or
 * already checked. Handlers that change a case read their input first and only then write to the
 * shared request objects, so a refused call leaves no half-made change.
 */
import {AutoInvoiceStatus, InvoiceRecordStatus, lacksAssistant} from '../../../src/model/invoice';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {assistantAdverts} from '../home/adverts';
import {yuan} from '../money/account';
import {receivedRow} from '../orders/received';
import {contactsFor} from '../orders/view';
import {pictureNames} from '../pictures';
import {dateText, now, world} from '../world';
import {hand, isOpenToAssistant, needAssistant, taxOfficeOf} from './assistant';
import type {InvoiceRequest} from './records';
import {amountOf, finish, issue, print, requestsAt, requestsIn, step, sumOf, tell} from './requests';
import {isIssuing} from './states';
import {caseView, countsOf, filesIn, groupedView, listed, requestView} from './view';

const {invoice, had_invoice, complain_inProgress, complain_agree, complain_refused, complain_intervention} =
  InvoiceRecordStatus;

const waitingOf = ({me}: Call) =>
  world.invoice_requests.filter(request => request.to_id === me.member_id && isOpenToAssistant(request));

/** The shop's word on an objection: pictures and text, both needed. */
function answer(call: Call) {
  const files = pictureNames(call.params.appeal_pic);
  need(files.length, '请上传凭证');
  // Without the fallback, a missing text would become the word 'undefined' and pass the check
  // below.
  const text = String(call.params.appeal_content ?? '');
  need(text, '请输入描述');
  return {text, files};
}
/**
 * Requests of one group have to share a status, because requestsIn refuses a group whose members
 * differ.
 */
const to = (requests: InvoiceRequest[], status: string, own: Partial<InvoiceRequest> = {}) => {
  for (const request of requests) Object.assign(request, {status, ...own});
};

/** What a shop does about the invoices that it owes. */
export const issuedInvoiceHandlers: HandlersOf = {
  seller_invoice_get_invoice_count: call => done(countsOf(call.me.member_id, 'to_id', call.text('is_group') === '1')),
  seller_invoice_invoice_list: call =>
    done(page(call, listed(call, 'to_id'), requests => requestView(requests, 'to_id'))),
  seller_invoice_invoice_info: call => done(requestView(requestsIn(call, 'to_id'), 'to_id')),
  seller_invoice_group_invoice_list: call => done(page(call, requestsIn(call, 'to_id'), groupedView)),
  seller_invoice_invoice_order_list: call =>
    done({
      list: requestsIn(call, 'to_id')
        .flatMap(({order_ids}) => world.orders.filter(({order_id}) => order_ids.includes(order_id)))
        .map(order => ({...receivedRow(order, call.me), ...contactsFor(call, order)})),
    }),

  /** The first files, or others in their place. */
  seller_invoice_save_invoice(call) {
    const requests = requestsAt(call, 'to_id', invoice, had_invoice);
    need(!requests.some(isIssuing), '系统正在开票，请勿重复上传');
    const files = filesIn(call);
    // Read before issue, which sets the status to had_invoice. The first request stands for all,
    // since requestsIn has made sure that their states are equal.
    const isNew = requests[0].status === invoice;
    // A first upload fixes the group and the status; a later one leaves both and prints anew over
    // what is paid by now. With 10000 cents paid and 2000 refunded since, the amount becomes 8000.
    if (isNew) issue(requests, files);
    else print(requests, files);
    tell(requests, 'to_id', isNew ? '接单方已上传发票，请核对' : '接单方已修改发票，请核对');
    return done(undefined, '已提交');
  },
  seller_invoice_invoice_notice_check(call) {
    tell(requestsAt(call, 'to_id', had_invoice), 'to_id', '接单方提醒您核对发票');
    return done(undefined, '已通知下单方核对发票');
  },

  seller_invoice_invoice_complain_detail: call => done(caseView(requestsIn(call, 'to_id'), 'to_id')),
  seller_invoice_invoice_agree(call) {
    const requests = requestsAt(call, 'to_id', complain_inProgress);
    const files = filesIn(call);
    step(requests, 'agree', {files});
    print(requests, files);
    // print leaves the status alone, so this move comes separately; it also ends the deadline that
    // dueAt counts from the objection.
    to(requests, complain_agree);
    tell(requests, 'to_id', '接单方同意重新上传发票');
    return done(undefined, '已提交');
  },
  seller_invoice_invoice_reject(call) {
    const requests = requestsAt(call, 'to_id', complain_inProgress);
    step(requests, 'reject', answer(call));
    to(requests, complain_refused);
    tell(requests, 'to_id', '接单方驳回索要发票');
    return done(undefined, '已驳回');
  },
  seller_invoice_invoice_replenish_appeal(call) {
    const requests = requestsAt(call, 'to_id', complain_intervention);
    // An appeal does not change the status, so the stored step is what blocks a second one.
    need(!requests[0].steps.platform_appeal, '凭证仅可补充一次');
    step(requests, 'platform_appeal', answer(call));
    tell(requests, 'to_id', '接单方补充凭证');
    return done(undefined, '已补充');
  },
  /** After the platform has turned the invoice down; that ends the case. */
  seller_invoice_invoice_reissue(call) {
    const requests = requestsAt(call, 'to_id', complain_intervention);
    // The status stays complain_intervention after the ruling too; only this step shows that the
    // platform has ruled and wants a new invoice.
    need(requests[0].steps.platform_reject, '平台还未处理，请稍后再试');
    const files = filesIn(call);
    step(requests, 'reject_upinvoice', {files});
    print(requests, files);
    tell(requests, 'to_id', '接单方已重新上传发票');
    finish(requests, '接单方已按要求重新开具发票。');
    return done(undefined, '已提交');
  },

  seller_invoice_get_pbs_status({me}) {
    const {username, issued} = taxOfficeOf(me.member_id);
    const pause = world.assistant_pause;
    // The date beside the yearly count is the first day of next year: '2026' gives 2027年1月1日.
    return done({
      status: me.invoice_assistant,
      username,
      password: '',
      system_notice: {is_notice: pause ? 1 : 0, content: pause?.content ?? '', notice_date: pause?.notice_date ?? ''},
      year_invoice: {count: issued, date: `${Number(dateText(now(), 4)) + 1}年1月1日`},
    });
  },
  seller_invoice_get_login_status: ({me}) =>
    done({
      is_login: me.invoice_assistant === AutoInvoiceStatus.LoginInvalid ? '0' : '1',
      is_face: me.invoice_assistant === AutoInvoiceStatus.AuthInvalid ? '0' : '1',
    }),
  seller_invoice_pbs_login(call) {
    const {me, text} = call;
    need(text('username'), '请输入登录账号');
    need(text('password').length >= 6, '账号或密码错误');
    // Compares by the order of the enum's values; LoginInvalid has to rank at or above AuthSuccess
    // for the reset below to be reached.
    need(me.invoice_assistant >= AutoInvoiceStatus.AuthSuccess, '请先完成授权和认证');
    taxOfficeOf(me.member_id).username = text('username');
    if (me.invoice_assistant === AutoInvoiceStatus.LoginInvalid) me.invoice_assistant = AutoInvoiceStatus.AuthSuccess;
    return done(undefined, '登录成功');
  },
  seller_invoice_get_oneclick_total(call) {
    const requests = waitingOf(call);
    return done({invoice_count: String(requests.length), invoice_amount: yuan(sumOf(requests, amountOf))});
  },
  seller_invoice_apply_invoice_service(call) {
    const {has_quota} = needAssistant(call);
    // Asked to check, the handler reports the missing quota and hands nothing over; without that
    // flag it goes on even without quota.
    if (!has_quota && call.text('is_check_quota') === '1') return done({is_invoice_quota: '1'});
    // Rows stay nested, one for each id that was sent, because hand takes requests row by row. A
    // group that has changed meanwhile makes requestsIn refuse the whole call.
    const rows = [
      ...call.ids('group_ids').map(group_id => requestsIn(call, 'to_id', {group_id})),
      ...call.ids('invoice_ids').map(invoice_id => requestsIn(call, 'to_id', {invoice_id})),
    ];
    need(rows.length, '请选择开票申请');
    // Checked for every row before hand runs, so one request that is no longer open stops them
    // all.
    need(rows.flat().every(isOpenToAssistant), '部分申请已在开票，请刷新后再试');
    hand(rows);
    return done({is_invoice_quota: '0'}, '申请成功');
  },
  seller_invoice_oneclick_three_invoicing(call) {
    const {has_quota} = needAssistant(call);
    need(has_quota, '未检测到发票额度，请先向税务局申请');
    const requests = waitingOf(call);
    need(requests.length, '暂无待开发票');
    // Wrapped one by one, so requests are handed over singly and the count in the answer fits.
    hand(requests.map(request => [request]));
    return done(undefined, `已提交${requests.length}张发票，请耐心等待`);
  },
  seller_invoice_get_invoice_ad: ({me}) => done({adv: lacksAssistant(me.invoice_assistant) ? assistantAdverts() : []}),
};
