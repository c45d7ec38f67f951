/*
 * Answers what the two sides of an after-sale case send and read: applications, refusals, consent,
 * calls for the platform, evidence and the views of it all. Handlers on a case fetch the order
 * through `orderOf`, naming the side and, for changes, the states they accept, and then the case.
 * A change of stage has to keep three things together: the order's `order_state`, the case's
 * `deadline` and its `steps`. `caseClock` picks what a passed deadline does by the order's state,
 * and later lookups read the steps by title, state and time.
 */
import {OrderState, OrderStates} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need} from '../answers';
import {cents, needPayPassword, yuan} from '../money/account';
import {orderOf, type Side} from '../orders/access';
import {tellReleaser, tellTaker} from '../orders/flow';
import type {Order} from '../orders/records';
import {goodsInShort, orderView} from '../orders/view';
import {pictureNames, pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {talkAbout} from '../support/requests';
import {dateText, newId, now, world} from '../world';
import type {AfterSale, CaseStep} from './records';
import {
  ANSWER_TIME,
  agree,
  awardOf,
  BETWEEN_THEM,
  CALLED,
  callIn,
  caseOf,
  close,
  complainTip,
  isPublic,
  REFUSED_TIME,
  RULING_TIME,
  reasons,
  reasonsFor,
  rule,
  SHOP_CALLED,
  shortage,
  splitOf,
  step,
} from './rules';

/** From here on a case is talked over. */
const LARGE = 30000;
/**
 * Opens a support talk about the order for the releaser and returns a notice that links to it by
 * the id `talkAbout` gave.
 */
function talkToUs({member_id, order_id}: Order) {
  const {suggest_id} = talkAbout(member_id, order_id, '您好，平台已受理您的介入申请，请说明情况并补充凭证。');
  return {
    contents: '平台已受理您的申请。本次售后金额较大，请向客服说明情况，以便尽快核实。',
    url: `zinquo://HelpChatPage?suggest_id=${suggest_id}`,
  };
}

/**
 * For handlers that need an existing case; `buyer_refund_new` uses `caseOf` instead, because there
 * a missing case is normal.
 */
function opened(order: Order): AfterSale {
  const entry = caseOf(order.order_id);
  need(entry, '该订单没有售后');
  return entry;
}

/** The releaser's application, as `buyer_refund_new` and `buyer_complain_new` send it. */
function application(call: Call, order: Order) {
  // The choice is looked up among what `reasonsFor` offers for this very order, so before the
  // delivery a need other than 5000 is turned down even if the client sends it.
  const reason = reasonsFor(order).find(({skey}) => skey === call.text('refund_subject'));
  const need_ = reason?.svalue.find(({ikey}) => ikey === call.text('refund_need'));
  need(reason && need_, '请选择售后原因和诉求');
  const named = cents(call.text('refund_money'));
  // Need 5000 takes the whole order amount and 5050 half of it in whole cents, so 9999 gives
  // Math.round(4999.5) = 5000. For other needs the lookup is undefined and the sum named in the
  // request counts.
  const amount = {5000: order.order_amount, 5050: Math.round(order.order_amount / 2)}[need_.ikey] ?? named;
  need(amount > 0 && amount <= order.order_amount, '退款金额不能大于订单金额');
  const images = pictureNames(call.params.attachment, caseOf(order.order_id)?.images);
  const text = call.text('custom_reason');
  return {
    entry: {skey: reason.skey, ikey: need_.ikey, reason: text, amount, images},
    word: {need: `${need_.ivalue}（¥${yuan(amount)}）`, text: `${reason.sname} ${text}`.trim(), images},
  };
}

/** What a side reads about the case: how it stands, what follows if nothing is done, and what it can do. */
type Words = [title: string, tips: string, desc: string];
/**
 * Keyed by the names that `phaseOf` returns. Where `shop` is left out, `view` shows both sides the
 * releaser's words.
 */
const phases: Record<string, {code: string; releaser: Words; shop?: Words}> = {
  asked: {
    code: '1',
    releaser: [
      '等待接单方处理',
      '超时未处理将自动退款',
      '接单方同意后，退款将退回您的Zinquo余额。<br>接单方拒绝后，您可以修改申请，或申请平台介入。',
    ],
    shop: [
      '请处理退款申请',
      '超时未处理将自动退款给鲜花经销商',
      '如不认可此申请，您可以拒绝退款并上传凭证，或申请平台介入。',
    ],
  },
  refused: {
    code: '3',
    releaser: [
      '接单方拒绝了您的退款申请',
      '超时未处理售后将自动关闭',
      '您可以修改申请，或申请平台介入，由平台根据双方凭证裁定。',
    ],
    shop: ['您已拒绝退款', '鲜花经销商未处理则售后自动关闭', '订单照常进行，鲜花经销商可以修改申请，或申请平台介入。'],
  },
  called: {code: '6', releaser: ['平台介入处理中', '平台将作出裁定', '平台正在核实双方凭证，如需补充说明，请']},
  public: {
    code: '10',
    releaser: [
      '平台已作出裁定，公示中',
      '公示期结束后判决生效',
      '如有异议，可在公示期内申诉一次，二次仲裁结果为最终执行结果。',
    ],
  },
  appealed: {
    code: '5',
    releaser: [
      '二次仲裁处理中',
      '平台将作出最终裁定',
      '已有一方提出申诉，原裁定暂不执行。如需补充说明，可在订单中上传凭证。',
    ],
  },
  refunded: {code: '2', releaser: ['退款成功', '', '退款已退回鲜花经销商的Zinquo余额。']},
  ruled: {code: '10', releaser: ['平台已处理完成', '', '裁定已执行，售后结束。']},
  closed: {code: '4', releaser: ['售后已关闭', '', '订单按原来的状态继续。']},
};
/**
 * The states that settle the phase by themselves. An appeal is not among them, because there the
 * case decides as well.
 */
const phaseIn: Record<string, string> = {
  [OrderState.refundAsked]: 'asked',
  [OrderState.refundRefused]: 'refused',
  [OrderState.refunded]: 'refunded',
  [OrderState.appealDone]: 'ruled',
};
/**
 * A state that `phaseIn` lacks means the order has gone on, so its case reads as closed. Under
 * appeal the tests run in order: a ruling still open to objection is 'public', another ruling
 * 'appealed', and no ruling 'called'.
 */
function phaseOf({order_state}: Order, entry: AfterSale): string {
  if (order_state !== OrderState.appeal) return phaseIn[order_state] ?? 'closed';
  return isPublic(entry) ? 'public' : entry.ruling ? 'appealed' : 'called';
}

/** The steps of a case, and how far it has come. */
function progressOf({order_state}: Order, {steps, complain_id, ruling}: AfterSale) {
  const over = !OrderStates.inCase.includes(order_state);
  // The last fitting step counts, since a changed application adds another of the same kind.
  // Evidence is skipped: its step carries the state the order was in, and would otherwise pass for
  // an application.
  const when = (fits: (word: CaseStep) => unknown) => {
    const time = steps.findLast(word => fits(word) && !word.voucher)?.time;
    return time ? dateText(time, 16).slice(5) : '';
  };
  const at = (...states: string[]) => when(({order_state}) => states.includes(order_state));
  // The two rows of the platform depend on `complain_id`, so they vanish again when a call is
  // withdrawn and that id is emptied.
  const rows: [name: string, reached: boolean, desc: string][] = [
    ['提交申请', true, at(OrderState.refundAsked)],
    [
      '接单方处理',
      order_state !== OrderState.refundAsked,
      when(({title}) => /^接单方(同意|拒绝|超时|申请)/.test(title)),
    ],
    ...(complain_id
      ? ([
          ['平台介入', true, when(({title}) => title.includes('申请平台介入'))],
          ['平台裁定', !!ruling, at(OrderState.appealDone)],
        ] as typeof rows)
      : []),
    ['售后完成', over, at(OrderState.refunded, OrderState.appealDone)],
  ];
  // A row that is not reached hides its time even if an older step fits. When the releaser changes
  // a refused application, the shop's earlier refusal is still in the steps, but its row must look
  // open again.
  return rows.map(([name, reached, desc]) => ({name, desc: reached ? desc : '', status: reached ? 1 : 0}));
}

/**
 * Serves both sides from the same case; `side` decides which order access is asked for and whose
 * words are shown.
 */
function view(call: Call, side: Side) {
  const order = orderOf(call, side);
  const entry = opened(order);
  const {order_state} = order;
  const phase = phaseOf(order, entry);
  const {code, releaser, shop = releaser} = phases[phase]!;
  const [title, tips, desc] = side === 'member_id' ? releaser : shop;
  // A ruling that holds can be answered no more, but the shop may still fight the points that it costs.
  const charged = world.violations.find(
    ({order_id, member_id, state, answer_by, ruled_at}) =>
      order_id === order.order_id &&
      member_id === call.me.member_id &&
      !!entry.ruling &&
      ruled_at >= entry.ruled_at &&
      state === 'open' &&
      answer_by > now(),
  );
  // An open charge counts here only with a refunded order. After an appeal `enforce` leaves the
  // order in `appealDone`, so the case then offers no further objection.
  const may = phase === 'public' || (order_state === OrderState.refunded && !!charged);
  // While the shop has yet to answer, this works out what its consent would cost, without moving
  // money. `to_releaser` includes the part from the deposit: with 4000 to the releaser, 1000 of it
  // from the deposit and 1000 unpaid, the fields below show 3000 from the balance, 1000 from the
  // deposit and 5000 in all, in cents.
  const asked = order_state === OrderState.refundAsked ? splitOf(order, entry.amount) : undefined;
  const isAppealed = Object.keys(entry.appeals).length > 0;
  return done({
    order: {
      ...orderView(order, call.me),
      ...goodsInShort(order),
      payment_amount: yuan(order.order_amount),
      can_appeal: charged ? 1 : 0,
    },
    info: {
      title: entry.unpaid ? '退款未能全额支付' : title,
      cur_status: code,
      time: entry.deadline,
      tips: entry.deadline ? tips : '',
      refund_buy_amount: yuan(entry.to_releaser),
      kou_amount: yuan(entry.from_deposit),
      refund_seller_amount: yuan(entry.to_shop),
      desc: shortage(entry) || desc,
      refund_all: entry.amount === order.order_amount ? '1' : '0',
    },
    complain: {
      complain_id: entry.complain_id || 0,
      can_appeal: may ? 1 : 0,
      violation_id: phase === 'public' ? entry.complain_id : (charged?.violation_id ?? ''),
      complain_tip: complainTip(order),
      handle_evidence: entry.ruling && awardOf(entry),
      second_tips: entry.ruling && isAppealed ? '此为二次仲裁结果，已最终执行。' : '',
      refund_buy_amount: yuan(asked ? asked.to_releaser - asked.from_deposit : 0),
      deposit_money: yuan(asked?.from_deposit ?? 0),
      refund_all_amount: yuan(asked ? asked.to_releaser + asked.unpaid : 0),
    },
    second: {id: charged?.violation_id ?? ''},
    complain_result: entry.ruling ? {result: entry.ruling, time: dateText(entry.ruled_at, 16)} : {},
    sales_progress: progressOf(order, entry),
  });
}
const wordView = (word: CaseStep) => ({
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
});
/**
 * `toReversed` copies, so the stored steps stay oldest first, as the `findLast` lookups need them.
 */
const history = (side: Side) => (call: Call) => done(opened(orderOf(call, side)).steps.toReversed().map(wordView));

/** The releaser wants nothing more. */
const cancelRefund = (call: Call) => {
  // Once the platform has been called in, this is shut; the call has to be withdrawn first.
  // `close` then returns the order to its `state_before`.
  const order = orderOf(call, 'member_id', BETWEEN_THEM);
  close(order, opened(order), '鲜花经销商撤销申请');
  tellTaker(order, '鲜花经销商已撤销退款申请');
  return done(undefined, '操作成功');
};
/** Whoever has called the platform in takes that back; the two sides go on where they stood, with the time they had left. */
const withdraw = (side: Side, title: string) => (call: Call) => {
  const order = orderOf(call, side, [OrderState.appeal]);
  const entry = opened(order);
  const called = callIn(entry);
  const isReleaser = side === 'member_id';
  need(!entry.ruling, '平台已作出裁定，不能撤销');
  // `callIn` yields the latest call of either side, so an older call of one's own gives no right
  // to take back the other side's.
  need(called?.title === (isReleaser ? CALLED : SHOP_CALLED), '平台介入由对方申请，您不能撤销');
  // The last step between the two sides tells which state to restore. Evidence must not count, as
  // its later time would distort the time used below.
  const before = entry.steps.findLast(({order_state, voucher}) => BETWEEN_THEM.includes(order_state) && !voucher);
  order.order_state = before?.order_state ?? OrderState.refundAsked;
  const time = order.order_state === OrderState.refundAsked ? ANSWER_TIME : REFUSED_TIME;
  // Only the time before the call is used up; the time with the platform is free. If the releaser
  // called a day after the refusal, two of the three days are left, counted from now. With nothing
  // left the deadline is now, and the next run of `caseClock` applies the lapse.
  const used = before ? called.time - before.time : 0;
  Object.assign(entry, {complain_id: '', deadline: now() + Math.max(0, time - used)});
  entry.steps.push(step(OrderState.appeal, title));
  (isReleaser ? tellTaker : tellReleaser)(order, '对方已撤销平台介入申请');
  return done(undefined, '操作成功');
};

export const afterSaleHandlers: HandlersOf = {
  buyer_subject: call => done(reasonsFor(orderOf(call, 'member_id'))),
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
    // The appeal state is left out, so what was asked for cannot be changed this way while the
    // platform is deciding.
    const order = orderOf(call, 'member_id', [...OrderStates.underWay, OrderState.finished, ...BETWEEN_THEM]);
    need(order.to_id !== '0', '该订单由您自行配送，没有售后');
    need(order.have_refund_num > 0, '您的退款申请次数已达上限，无法申请退款！');
    // This and the checks above come before the first change, so an application that fails leaves
    // the case and the counters as they were.
    const {entry, word} = application(call, order);
    const old = caseOf(order.order_id);
    const isRunning = BETWEEN_THEM.includes(order.order_state);
    // Nothing holds any more of what was ruled before.
    const fresh = {
      ...entry,
      complain_id: '',
      deadline: now() + ANSWER_TIME,
      ruling: '',
      ruled_at: 0,
      to_releaser: 0,
      to_shop: 0,
      from_deposit: 0,
      unpaid: 0,
      appeals: {},
    };
    const words = step(OrderState.refundAsked, isRunning ? '鲜花经销商修改申请' : '鲜花经销商申请退款', word);
    // An order keeps one case. A new application overwrites its fields but adds to its steps, so
    // the history goes on and `complainTip` still counts earlier calls for the platform.
    if (old) {
      Object.assign(old, fresh);
      old.steps.push(words);
    } else world.cases.push({...fresh, order_id: order.order_id, steps: [words]});
    // Only the first application of a round stores this. A changed one would store a state of the
    // case itself, and `goBack` could no longer return the order to where it stood before.
    if (!isRunning) order.state_before = order.order_state;
    // Changing a running application uses up one of the remaining applications just like a new
    // one.
    Object.assign(order, {
      order_state: OrderState.refundAsked,
      refund_num: order.refund_num + 1,
      have_refund_num: order.have_refund_num - 1,
    });
    tellTaker(order, '鲜花经销商申请退款，请及时处理');
    return done(undefined, '提交成功');
  },
  buyer_cancel_refund: cancelRefund,
  buyer_cancel_refund_new: cancelRefund,
  buyer_complain_new(call) {
    const order = orderOf(call, 'member_id', BETWEEN_THEM);
    // `txt` is empty when the releaser's two calls are used up, and the fallback is shown;
    // otherwise a refusal here says how long to wait.
    const {able_complain, txt} = complainTip(order);
    need(able_complain, txt || '申请平台介入次数已用完。');
    // The call carries a full application, so reason, need and amount may differ from before; they
    // replace those of the case, and a ruling for the releaser grants the new amount.
    const {entry, word} = application(call, order);
    const own = opened(order);
    Object.assign(own, entry, {complain_id: newId(), deadline: now() + RULING_TIME});
    // When the deadline passes, `verdict` decides by the text of the latest appeal step that is
    // not evidence, which makes this text count for the ruling.
    own.steps.push(step(OrderState.appeal, CALLED, {...word, files: pictureNames(call.params.complain_video)}));
    order.order_state = OrderState.appeal;
    tellTaker(order, '平台已介入售后，请上传凭证');
    // An amount of exactly 30000 cents already opens the talk; below that the prompt stays empty.
    return done({prompt_config: entry.amount < LARGE ? {} : talkToUs(order)}, '提交成功');
  },
  buyer_complain_cancel: withdraw('member_id', '鲜花经销商撤销申诉'),
  seller_complain_cancel: withdraw('to_id', '接单方撤销申诉'),

  seller_subject: () => done(['同意全额退款', '同意部分退款（自定义金额）', '不同意退款']),
  /** `refund_state` 3 agrees with the pay password, 2 refuses. */
  seller_order_refund(call) {
    const order = orderOf(call, 'to_id', [OrderState.refundAsked]);
    const entry = opened(order);
    if (call.text('refund_state') === '3') {
      needPayPassword(call.me, call.text('password'));
      // Consent requires that the shop can pay in full, tried out with `splitOf` before `agree`
      // moves money. A lapse or a ruling has no such check and may leave a part in `unpaid`.
      need(!splitOf(order, entry.amount).unpaid, '您的余额和保证金不足以退款，请先充值');
      agree(order, entry);
      return done(undefined, '操作成功');
    }
    entry.steps.push(step(OrderState.refundRefused, '接单方拒绝退款', shopWord(call)));
    // The turn passes to the releaser: if this deadline runs out, the case is closed without a
    // refund.
    entry.deadline = now() + REFUSED_TIME;
    order.order_state = OrderState.refundRefused;
    tellReleaser(order, '接单方不同意退款');
    return done(undefined, '提交成功');
  },
  // The shop is not bound by `complainTip`: it may call the platform in at once, even after its
  // own refusal.
  seller_complain_new(call) {
    const order = orderOf(call, 'to_id', BETWEEN_THEM);
    const entry = opened(order);
    // Puts the sum into the wording from `seller_subject`, in place of 自定义金额. The demand is only
    // recorded in the step; the case's `amount` stays what the releaser asked for.
    const demand = call.text('appeal_need').replace('自定义金额', `¥${yuan(cents(call.text('amount')))}`);
    Object.assign(entry, {complain_id: newId(), deadline: now() + RULING_TIME});
    entry.steps.push(step(OrderState.appeal, SHOP_CALLED, {...shopWord(call), need: demand}));
    order.order_state = OrderState.appeal;
    tellReleaser(order, '接单方已申请平台介入');
    return done(undefined, '提交成功');
  },
  /** Evidence added later; `voucher_source` '1' by the releaser, '2' by the shop. */
  member_complain_voucher_submit(call) {
    const bySeller = call.text('voucher_source') === '2';
    const order = orderOf(call, bySeller ? 'to_id' : 'member_id', [OrderState.refundAsked, OrderState.appeal]);
    const images = pictureNames(call.params.attachment);
    need(images.length, '请上传凭证');
    const files = pictureNames(call.params.voucher_video);
    const title = `${bySeller ? '接单方' : '鲜花经销商'}上传凭证`;
    // The step takes the order's present state and leaves the deadline alone. Its `voucher` mark
    // keeps it out of `lastWord`, `verdict` and the times in `progressOf`.
    opened(order).steps.push(step(order.order_state, title, {images, files, voucher: true}));
    (bySeller ? tellReleaser : tellTaker)(order, '对方已上传新的售后凭证');
    return done(undefined, '上传成功');
  },

  buyer_refund_info_new: call => view(call, 'member_id'),
  seller_refund_info_new: call => view(call, 'to_id'),
  buyer_refund_history: history('member_id'),
  seller_refund_history: history('to_id'),
};

/**
 * Shared by refusal and call. It may stand below the handlers because they read it only when a
 * request runs. `complain_img` is used only when `attachment` is absent, not when it is merely
 * empty.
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
