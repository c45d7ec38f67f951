/*
 * Handles what a member who releases orders does about invoices, from finding orders to a dispute
 * before the platform. Handlers that apply for invoices start from orders still open to an
 * application, picked by `chosen` or `invoiceable`; the later ones start from requests already
 * made, looked up on the `member_id` side. Those that change something check with `need` before
 * they write, so a refusal leaves the shared `world` as it was. The dispute handlers lean on
 * `status` and on `steps`, the record of what has happened so far, which outlives some changes of
 * status.
 */
import {complainReasons, InvoiceRecordStatus} from '../../../src/model/invoice';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {yuan} from '../money/account';
import type {Order} from '../orders/records';
import {contactsFor, filesOf, goodsView, listedGoods, orderView} from '../orders/view';
import {pictureNames} from '../pictures';
import {dateText, now, world} from '../world';
import {
  type AskedTitle,
  apply,
  callIn,
  invoiceable,
  paidFor,
  requestsAt,
  requestsIn,
  step,
  sumOf,
  tell,
  titleFor,
  titleOf,
} from './requests';
import {isIssuing} from './states';
import {caseView, countsOf, groupedView, listed, requestView} from './view';

const {invoice, had_invoice, complain_inProgress, complain_refused, complain_agree, complain_intervention} =
  InvoiceRecordStatus;

/** The chosen orders, all of which must still be open to an application. */
function chosen(call: Call): Order[] {
  // Ids that are repeated or no longer open show up only in the counts below. The result follows
  // the order of `invoiceable`, not that of the ids.
  const ids = call.ids('order_ids');
  const orders = invoiceable(call.me).filter(({order_id}) => ids.includes(order_id));
  // Without this an empty choice would pass the next check, as 0 equals 0, and go on with no
  // orders.
  need(ids.length, '请先选择订单');
  // One order that is no longer open refuses the whole choice. The set lets a repeated id through:
  // "5,5" finds one order and counts as one id.
  need(orders.length === new Set(ids).size, '部分订单已申请开票，请刷新后再试');
  return orders;
}
/**
 * Limits the one-click proposal alone; `chosen` accepts longer choices.
 */
const MOST_ORDERS = 100;
const titleName = (order: Order) => titleOf(order)?.invoice_title ?? '';

/** What the releaser finds wrong: `reason` chosen, words and pictures at will. */
const objection = (call: Call) => {
  need(call.text('complain_reason'), '请选择申诉原因');
  return {
    reason: call.text('complain_reason'),
    text: call.text('complain_content'),
    files: pictureNames(call.params.complain_pic),
  };
};

/** What the releaser of orders does about invoices. */
export const askedInvoiceHandlers: HandlersOf = {
  buyer_invoice_order_list(call) {
    const {text, number, ids} = call;
    // A filter left blank lets everything through: an empty keyword is part of any string, and an
    // empty list of titles is skipped.
    const [word, titles] = [text('keyword'), ids('invoice_title')];
    const orders = invoiceable(call.me).filter(order => {
      const {order_sn, finished_at, order_id} = order;
      const {store_name} = orderView(order);
      // Days are compared as text, so both bounds are cut to ten characters too. An order finished
      // on the end date itself stays in, whatever time the bound carries.
      const day = dateText(finished_at, 10);
      // Payments are kept in hundredths while the bounds are typed in yuan: 18800 is compared as
      // 188.
      const amount = paidFor(order) / 100;
      return (
        [order_sn, order_id, store_name].some(each => each.includes(word)) &&
        (!titles.length || titles.includes(titleName(order))) &&
        (!text('start_date') || day >= text('start_date').slice(0, 10)) &&
        (!text('end_date') || day <= text('end_date').slice(0, 10)) &&
        amount >= number('min_amount') &&
        amount <= number('max_amount', Number.POSITIVE_INFINITY)
      );
    });
    return done(
      page(call, orders, order => ({
        ...orderView(order, call.me),
        ...contactsFor(call, order),
        goods_info: goodsView(order),
        attachment: filesOf(order),
        invoice_title: titleName(order),
        complete_time: dateText(order.finished_at, 16),
        complete_timestamp: order.finished_at,
        invoice_amount: yuan(paidFor(order)),
      })),
    );
  },
  // Changes nothing: it proposes ids and their sum, and applying is a separate call. The sum
  // covers the orders left after the cut, so both parts of the answer agree.
  buyer_invoice_get_oneclick_order({me}) {
    const orders = invoiceable(me).slice(0, MOST_ORDERS);
    need(orders.length, '暂无可开发票的订单');
    return done({order_ids: orders.map(({order_id}) => order_id), order_amount: yuan(sumOf(orders, paidFor))});
  },
  buyer_invoice_apply_oneclick_invoice(call) {
    // `titleFor` finds a title for each order, so a single application can end in several
    // requests.
    apply(call.me, chosen(call), titleFor);
    return done(undefined, '申请成功');
  },
  buyer_invoice_apply_invoice(call) {
    const {text} = call;
    const isCompany = text('invoice_type') === '2';
    need(text('invoice_title'), isCompany ? '请输入公司抬头' : '请输入抬头名称');
    need(!isCompany || text('invoice_code'), '请输入公司税号');
    // A personal title drops company details even if the form sent them. An `invoice_type` other
    // than "2" counts as personal.
    const own = (name: string) => (isCompany ? text(name) : '');
    const title: AskedTitle = {
      invoice_type: isCompany ? '2' : '1',
      invoice_title: text('invoice_title'),
      invoice_code: own('invoice_code'),
      invoice_addr: own('invoice_addr'),
      invoice_phone: own('invoice_phone'),
      invoice_bank_name: own('invoice_bank_name'),
      invoice_bank_account: own('invoice_bank_account'),
    };
    // Unlike the one-click way, each order gets this same title.
    apply(call.me, chosen(call), () => title);
    return done(undefined, '申请成功');
  },
  buyer_invoice_cancel_invoiceable_orders(call) {
    // Only the ids are noted down; the orders themselves stay unchanged.
    world.uninvoiced.push(...chosen(call).map(({order_id}) => order_id));
    return done(undefined, '已取消开票');
  },

  buyer_invoice_get_invoice_count: ({me}) => done(countsOf(me.member_id, 'member_id', true)),
  buyer_invoice_invoice_list: call =>
    done({
      ...page(call, listed(call, 'member_id'), requests => requestView(requests, 'member_id')),
      invoice_desc:
        '下单时填写了发票信息的订单，接单方需在7天内开票，超时将扣罚发票金额的3%给您。重新索要的发票7天内未处理，由平台介入。',
    }),
  buyer_invoice_invoice_info: call => done(requestView(requestsIn(call, 'member_id'), 'member_id')),
  buyer_invoice_group_invoice_list: call => done(page(call, requestsIn(call, 'member_id'), groupedView)),
  buyer_invoice_invoice_order_list: call =>
    done({
      list: requestsIn(call, 'member_id')
        .flatMap(({order_ids}) => world.orders.filter(({order_id}) => order_ids.includes(order_id)))
        .map(order => ({...orderView(order, call.me), ...listedGoods(order), ...contactsFor(call, order)})),
    }),
  /** Every title that an invoice or a finished order was ever made out to. */
  buyer_invoice_get_invoice_address_list({me}) {
    const titles = [
      ...world.invoice_requests.filter(({member_id}) => member_id === me.member_id).map(row => row.invoice_title),
      ...invoiceable(me).map(titleName),
    ];
    // The set keeps the first of equal titles, so those of earlier requests lead. Orders without a
    // title gave an empty string, which is dropped here.
    return done([...new Set(titles)].filter(Boolean).map(invoice_title => ({invoice_title})));
  },

  buyer_invoice_cancel_invoice(call) {
    const requests = requestsAt(call, 'member_id', invoice);
    // One request still being issued blocks the cancelling of all that were addressed with it.
    need(!requests.some(isIssuing), '系统正在开票，暂时无法取消');
    tell(requests, 'member_id', '鲜花经销商取消开票申请');
    // Cancelled requests are removed rather than marked, so their orders can be applied for again.
    world.invoice_requests = world.invoice_requests.filter(request => !requests.includes(request));
    return done(undefined, '已取消开票申请');
  },
  buyer_invoice_invoice_check(call) {
    const requests = requestsAt(call, 'member_id', had_invoice, complain_agree);
    // The status stays as it is; `checked_at` alone records the check.
    for (const request of requests) request.checked_at = now();
    tell(requests, 'member_id', '鲜花经销商已核对发票');
    return done(undefined, '已核对发票无误');
  },

  buyer_invoice_get_complain_reason: () => done(complainReasons),
  buyer_invoice_invoice_complain(call) {
    const requests = requestsAt(call, 'member_id', had_invoice);
    need(!requests[0].steps.complain, '每张发票仅可重新索要一次');
    step(requests, 'complain', objection(call));
    for (const request of requests) request.status = complain_inProgress;
    tell(requests, 'member_id', '鲜花经销商重新索要发票，请在7天内处理');
    return done(undefined, '提交成功');
  },
  buyer_invoice_invoice_cancel_complain(call) {
    const requests = requestsAt(call, 'member_id', complain_inProgress);
    // Only the status goes back. The `complain` step stays on record, so withdrawing does not give
    // back the single chance to ask again.
    for (const request of requests) request.status = had_invoice;
    tell(requests, 'member_id', '鲜花经销商取消索要发票');
    return done(undefined, '已取消索要发票');
  },
  buyer_invoice_invoice_platform(call) {
    const requests = requestsAt(call, 'member_id', complain_refused, complain_agree);
    callIn(requests, objection(call));
    tell(requests, 'member_id', '鲜花经销商申请平台介入');
    return done(undefined, '提交成功');
  },
  buyer_invoice_invoice_cancel_platform(call) {
    const requests = requestsAt(call, 'member_id', complain_intervention);
    // Once the platform has ruled, the dispute can't be withdrawn.
    need(!requests[0].steps.platform_reject, '平台已处理，无法取消');
    for (const request of requests) {
      // Takes the platform's steps out by leaving them behind; the `complain` step survives in the
      // rest. The status returns to what it was before the platform was called, for example from
      // refused to platform and back to refused, from where it may be called again.
      const {platform_complain, platform_appeal, ...steps} = request.steps;
      Object.assign(request, {status: request.status_before, rules_at: 0, steps});
    }
    tell(requests, 'member_id', '鲜花经销商取消平台介入');
    return done(undefined, '已取消平台介入');
  },
  buyer_invoice_invoice_complain_detail(call) {
    const requests = requestsIn(call, 'member_id');
    need(requests[0].steps.complain, '该发票没有索要记录');
    return done(caseView(requests, 'member_id'));
  },
};
