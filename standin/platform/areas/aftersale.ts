/*
 * Runs the refund case of an order, from the releaser's application through the shop's answer to
 * the platform's arbitration. `order_state` drives it: 5 waits for the shop, 6 is refused, 11 is
 * with the platform, 7 and 12 are over. Each order has one case in `world.cases`, and handlers add
 * a step to it as they move the order, so the steps serve both as the history shown and as the
 * memory for withdrawals. The checks come before the writes, because a `Refusal` undoes nothing.
 */
import {type Call, done, type Handlers, need} from '../answers';
import {cents, payFromBalance, yuan} from '../money';
import {orderOf, type Side} from '../orders/access';
import {ANSWER_TIME, agree, caseOf, complainTip, demand, reasons, rule, step} from '../orders/aftersale';
import {tellReleaser, tellTaker} from '../orders/flow';
import {orderView} from '../orders/view';
import {pictureNames, pictureUrl} from '../pictures';
import type {AfterSale, CaseStep} from '../records/cases';
import type {Order} from '../records/orders';
import {dateText, newId, now, world} from '../world';
import type {Decision} from '.';

/**
 * Narrows the result to an existing case, so callers can write to it without a check of their own.
 */
function opened(order: Order): AfterSale {
  const entry = caseOf(order.order_id);
  need(entry, '该订单没有售后');
  return entry;
}

/** The releaser's application, as `buyer_refund_new` and `buyer_complain_new` send it. */
function application(call: Call, order: Order) {
  const reason = reasons.find(({skey}) => skey === call.text('refund_subject'));
  const need_ = demand(call.text('refund_need'));
  need(reason && need_, '请选择售后原因和诉求');
  const named = cents(call.text('amount') || call.text('refund_amount'));
  // Demand 5000 takes the whole order and 5050 half, whatever amount was sent: for 9999, half is
  // 4999.5, rounded to 5000. Other demands use the named amount.
  const amount = {5000: order.order_amount, 5050: Math.round(order.order_amount / 2)}[need_.ikey] ?? named;
  // Also stops a missing amount that comes out as 0, since a refund must be above zero.
  need(amount > 0 && amount <= order.order_amount, '退款金额不能大于订单金额');
  const images = pictureNames(
    call.params.refund_image ?? call.params.attachment ?? call.params.complain_img,
    caseOf(order.order_id)?.images,
  );
  const text = call.text('refund_reason');
  // `entry` is the part that overwrites the case, `word` the part that goes into its history. An
  // earlier step therefore keeps the amount and text it was written with.
  return {
    entry: {skey: reason.skey, ikey: need_.ikey, reason: text, amount, images},
    word: {need: `${need_.ivalue}（¥${yuan(amount)}）`, text: `${reason.sname} ${text}`.trim(), images},
  };
}

const progress = ['提交申请', '接单方处理', '平台介入', '售后完成'];
function view(call: Call, side: Side) {
  const order = orderOf(call, side);
  const entry = opened(order);
  const {order_state} = order;
  const over = ['7', '12'].includes(order_state);
  // Counts the steps reached out of four. Without a complaint the platform's step is dropped and
  // the count is capped to fit: state 6 gives 2, so the marks are 1, 1, 0. State 11 with a
  // complaint gives 3, so they are 1, 1, 1, 0.
  const reached = over ? 4 : order_state === '11' ? 3 : order_state === '6' ? 2 : 1;
  const titles: Record<string, string> = {
    5: '等待接单方处理退款申请',
    6: '接单方不同意退款',
    7: '退款成功',
    11: '平台介入处理中',
    12: '平台已处理完成',
  };
  return done({
    order: {
      ...orderView(order, call.me),
      can_appeal: order_state === '12' ? 1 : 0,
    },
    info: {
      title: titles[order_state] ?? '售后已撤销',
      cur_status: over ? (order_state === '7' ? '2' : '10') : {5: '1', 6: '3', 11: '6'}[order_state],
      time: entry.deadline,
      tips: order_state === '5' ? '超时未处理将自动退款' : '',
      refund_buy_amount: yuan(entry.to_releaser),
      kou_amount: yuan(entry.from_deposit),
      refund_seller_amount: yuan(entry.to_shop),
      desc: '',
      refund_all: entry.amount === order.order_amount ? '1' : '0',
    },
    complain: {
      complain_id: entry.complain_id || 0,
      can_appeal: over && entry.complain_id ? 1 : 0,
      violation_id: entry.complain_id,
      complain_tip: complainTip(order),
      handle_evidence: '',
      second_tips: '',
      refund_buy_amount: yuan(entry.amount),
      deposit_money: '0.00',
      refund_all_amount: yuan(entry.amount),
    },
    second: {id: over ? entry.complain_id : ''},
    complain_result: entry.ruling ? {result: entry.ruling, time: dateText(entry.ruled_at, 16)} : {},
    sales_progress: progress
      .filter(name => name !== '平台介入' || entry.complain_id)
      .map((name, at, {length}) => ({
        name,
        desc: at ? '' : dateText(entry.steps[0]?.time ?? now(), 16),
        status: (length === 4 ? reached : over ? 3 : Math.min(reached, 2)) > at ? 1 : 0,
      })),
  });
}
/**
 * Newest first. `toReversed` copies, so the stored steps keep the order that withdrawals and the
 * first date in `view` depend on.
 */
const history = (side: Side) => (call: Call) =>
  done(
    opened(orderOf(call, side))
      .steps.toReversed()
      .map((word: CaseStep) => ({
        order_state: word.order_state,
        is_add_voucher: word.voucher ? 1 : 0,
        title: word.title,
        dateline: dateText(word.time, 16),
        need: word.need,
        desc: word.text,
        is_goods: word.is_goods,
        is_send_goods: word.is_send_goods,
        handle_message: word.handle_message,
        _goods_image: word.flowers.map(pictureUrl),
        _image: word.images.map(pictureUrl),
        _video: word.files.map(pictureUrl),
      })),
  );

/** Back to where the order stood before the case, or before the platform was asked in. */
const withdraw =
  (side: Side, title: string, ...states: string[]) =>
  (call: Call) => {
    const order = orderOf(call, side, states);
    const entry = opened(order);
    // Leaving state 11 returns to the last step made in 5 or 6. Steps 5, 6, 11 lead back to 6;
    // steps 5, 11 lead back to 5. Evidence added during arbitration is stored under 11 and so is
    // skipped.
    const before =
      order.order_state === '11'
        ? (entry.steps.findLast(({order_state}) => ['5', '6'].includes(order_state))?.order_state ?? '5')
        : order.state_before;
    order.order_state = before || '70';
    // Back in 5, the shop gets a full new period to answer; in other states no deadline runs.
    Object.assign(entry, {complain_id: '', deadline: before === '5' ? now() + ANSWER_TIME : 0});
    // Written after the state has changed, so the step carries the state returned to, and a later
    // withdrawal can find it.
    entry.steps.push(step(order.order_state, title));
    return done(undefined, '操作成功');
  };

export const afterSaleHandlers: Handlers = {
  buyer_subject: () => done(reasons),
  buyer_refund_order_info(call) {
    const entry = opened(orderOf(call, 'member_id'));
    return done({
      subject: reasons.find(({skey}) => skey === entry.skey)?.sname ?? '',
      refund_need: entry.ikey,
      refund_reason: entry.reason,
      amount: yuan(entry.amount),
      refund_image: entry.images.map(pictureUrl),
    });
  },
  /** A new application, or a changed one. */
  buyer_refund_new(call) {
    // States 5 and 6 are allowed because a running application may be changed, also after the shop
    // has refused.
    const order = orderOf(call, 'member_id', ['55', '60', '70', '80', '5', '6']);
    need(order.to_id !== '0', '该订单由您自行配送，没有售后');
    need(order.have_refund_num > 0, '您的退款申请次数已达上限，无法申请退款！');
    const {entry, word} = application(call, order);
    const files = pictureNames(call.params.refund_video ?? call.params.complain_video);
    const old = caseOf(order.order_id);
    // A changed application also starts the shop's answer period again.
    const fresh = {...entry, deadline: now() + ANSWER_TIME};
    const words = step('5', '鲜花经销商申请退款', {...word, files});
    // The case is reused, also after a withdrawal, so its earlier steps stay in the history.
    if (old) {
      Object.assign(old, fresh);
      old.steps.push(words);
    } else
      world.cases.push({
        ...fresh,
        order_id: order.order_id,
        complain_id: '',
        steps: [words],
        ruling: '',
        ruled_at: 0,
        to_releaser: 0,
        to_shop: 0,
        from_deposit: 0,
        appeals: {},
      });
    // Kept only on entering the case. An order in 70 that applies, is refused and applies again
    // still has 70 here; storing 6 would make a withdrawal end in the refusal.
    if (!['5', '6'].includes(order.order_state)) order.state_before = order.order_state;
    // Changing an application uses up one of the remaining tries, just as a first one does.
    Object.assign(order, {
      order_state: '5',
      refund_num: order.refund_num + 1,
      have_refund_num: order.have_refund_num - 1,
    });
    tellTaker(order, '鲜花经销商申请退款，请及时处理');
    return done(undefined, '提交成功');
  },
  buyer_cancel_refund: withdraw('member_id', '鲜花经销商撤销申请', '5', '6'),
  buyer_cancel_refund_new: withdraw('member_id', '鲜花经销商撤销申请', '5', '6'),
  buyer_complain_new(call) {
    const order = orderOf(call, 'member_id', ['5', '6']);
    const {entry, word} = application(call, order);
    const own = opened(order);
    // The complaint's reason and amount replace those of the application. Deadline 0 stops the
    // shop's countdown while the platform decides.
    Object.assign(own, entry, {complain_id: newId(), deadline: 0});
    own.steps.push(step('11', '鲜花经销商申请平台介入', {...word, files: pictureNames(call.params.complain_video)}));
    order.order_state = '11';
    tellTaker(order, '平台已介入售后，请上传凭证');
    return done({prompt_config: {}}, '提交成功');
  },
  buyer_complain_cancel: withdraw('member_id', '鲜花经销商撤销申诉', '11'),
  seller_complain_cancel: withdraw('to_id', '接单方撤销申诉', '11'),

  seller_subject: () => done(['同意全额退款', '同意部分退款（自定义金额）', '不同意退款']),
  /** `refund_state` 3 agrees with the pay password, 2 refuses. */
  seller_order_refund(call) {
    const order = orderOf(call, 'to_id', ['5']);
    const entry = opened(order);
    if (call.text('refund_state') === '3') {
      // The amount is 0 as nothing is bought here; the call is made for the pay password. It must
      // stay ahead of `agree`, so that a refusal leaves the case untouched.
      payFromBalance(call.me, call.text('password'), 0);
      agree(order, entry);
      return done(undefined, '操作成功');
    }
    // Reached for any `refund_state` other than '3'.
    entry.steps.push(step('6', '接单方拒绝退款', shopWord(call)));
    entry.deadline = 0;
    order.order_state = '6';
    tellReleaser(order, '接单方不同意退款');
    return done(undefined, '提交成功');
  },
  seller_complain_new(call) {
    const order = orderOf(call, 'to_id', ['5', '6']);
    const entry = opened(order);
    // Unlike the releaser's complaint, this keeps the amount and reason already in the case; the
    // shop's own demand stands only in the step.
    Object.assign(entry, {complain_id: newId(), deadline: 0});
    entry.steps.push(step('11', '接单方申请平台介入', {...shopWord(call), need: call.text('appeal_need')}));
    order.order_state = '11';
    tellReleaser(order, '接单方已申请平台介入');
    return done(undefined, '提交成功');
  },
  /** Evidence added later; `voucher_source` '1' by the releaser, '2' by the shop. */
  member_complain_voucher_submit(call) {
    // Any source but '2' counts as the releaser, and `orderOf` then looks the order up from that
    // side.
    const bySeller = call.text('voucher_source') === '2';
    const order = orderOf(call, bySeller ? 'to_id' : 'member_id', ['5', '11']);
    const images = pictureNames(call.params.attachment);
    need(images.length, '请上传凭证');
    const files = pictureNames(call.params.voucher_video);
    const title = `${bySeller ? '接单方' : '鲜花经销商'}上传凭证`;
    // Stored under the present state, since evidence moves neither the order nor the deadline.
    opened(order).steps.push(step(order.order_state, title, {images, files, voucher: true}));
    return done(undefined, '上传成功');
  },

  buyer_refund_info_new: call => view(call, 'member_id'),
  seller_refund_info_new: call => view(call, 'to_id'),
  buyer_refund_history: history('member_id'),
  seller_refund_history: history('to_id'),
};

/**
 * Defined below the handlers that use it, which works because they call it only when a request
 * comes in, after the module has loaded.
 */
const shopWord = (call: Call): Partial<CaseStep> => ({
  text: call.text('refund_reason'),
  is_goods: call.text('is_goods'),
  is_send_goods: call.text('is_send_goods'),
  flowers: pictureNames(call.params.flower_img),
  images: pictureNames(call.params.attachment ?? call.params.complain_img),
  files: pictureNames(call.params.complain_video),
});

/** Arbitration of an order's case waits for this. */
export const afterSaleDecisions: Record<string, Decision> = {arbitration: rule};
