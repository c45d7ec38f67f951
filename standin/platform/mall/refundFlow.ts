/*
 * Carries a refund from the buyer's request to a payment or a closed case. State '1' waits for the
 * supplier, '2' for the buyer and '4' for the platform; '3' ends with money by agreement, '5' by
 * ruling and '6' without money. answerRefund, acceptAnswer, callPlatform and rule move a case on,
 * and mallRefundClock acts when a deadline has passed. Cases end through pay or close, which set
 * the deadline to 0 so that the clock leaves them alone.
 */
import type {Cents, Member} from '../members/records';
import {collect, moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import type {Decision} from '../subject';
import {DAY, findMember, newId, now, world} from '../world';
import {findMallOrder, giveBack, note, tellBuyer, tellSeller} from './orderFlow';
import type {MallOrder} from './orderRecords';
import {shareOf} from './platformShare';
import {amountOf} from './price';
import type {MallRefund, RefundAnswer} from './refundRecords';
import {findStall} from './stalls';

/** A side that does not answer in this time has agreed to the refund, but not to a claim on top of it. */
const ANSWER_TIME = 2 * DAY;
/**
 * In seconds from callPlatform; after that the clock rules by itself, unless decideRefund came
 * first.
 */
const RULING_TIME = 120;
/** Credit that a ruling costs the supplier. */
const POINTS = 2;
/** The platform decides for the buyer, unless the given reason holds this word. */
const FOR_THE_SUPPLIER = '驳回';

/**
 * The ratio is a percentage and the result a whole number of cents: 10 percent of 12345 is 1234.5,
 * which becomes 1235.
 */
export const claimOf = (order: MallOrder, ratio: number): Cents => Math.round((amountOf(order) * ratio) / 100);
const orderOf = (refund: MallRefund) => findMallOrder(refund.order_id)!;

function say(refund: MallRefund, title: string, text = ''): void {
  refund.log.push({title, text, time: now()});
}

export function askRefund(
  order: MallOrder,
  {amount, ratio, reason, text, pictures}: Pick<MallRefund, 'amount' | 'ratio' | 'reason'> & MallRefund['evidence'][0],
): MallRefund {
  const refund: MallRefund = {
    refund_id: newId(),
    order_id: order.order_id,
    state: '1',
    reason,
    amount,
    ratio,
    evidence: [{text, pictures}],
    claimed: 0,
    deadline: now() + ANSWER_TIME,
    log: [],
  };
  world.mall_refunds.push(refund);
  // Has to come before tellSeller below, which takes its text from the first log entry.
  say(
    refund,
    '买家申请退款',
    `${reason}，退款${yuan(amount)}元${ratio ? `，并索赔订单金额的${ratio}%，即${yuan(claimOf(order, ratio))}元` : ''}`,
  );
  note(order, '买家申请退款');
  tellSeller(order, '买家申请退款，请在48小时内处理', refund.log[0]!.text);
  return refund;
}

function payClaim(order: MallOrder, seller: Member, claim: Cents): Cents {
  // Less than the claim may come in, and the buyer is given exactly what was collected from the
  // seller.
  const paid = collect(seller, MoneyKind.expense, claim, '花材订单赔付', '花材售后赔付', order.order_id);
  moveMoney(findMember(order.member_id)!, MoneyKind.expense, paid, '花材售后赔付', '商家赔付', order.order_id);
  return paid;
}

/** The case ends with money: the buyer has the refund, the seller the rest, and the order is over. */
function pay(refund: MallRefund, amount: Cents, claim: Cents): void {
  const order = orderOf(refund);
  // Read before giveBack and again after it; the difference is the part of the refund that returns
  // to the platform. Reading it later would lose that difference.
  const share = shareOf(order);
  const back = giveBack(order, amount, '花材售后退款', '售后完成');
  const shareBack = share - shareOf(order);
  const claimed = payClaim(order, findMember(order.seller_id)!, claim);
  Object.assign(refund, {claimed, deadline: 0});
  // With a claim of 1000 and 600 collected, 400 is missing and gets named in the texts. A note
  // whose sum is 0 is dropped by the filter below.
  const missing = claim - claimed;
  const notes = [
    shareBack && `（其中平台抵扣${yuan(shareBack)}元由平台收回）`,
    missing && `（商家资金不足，另有${yuan(missing)}元未能赔付）`,
  ];
  const sums = [sumsOf(back, claimed), ...notes].filter(Boolean).join('');
  say(refund, '退款成功', `${sums}，已转入买家余额`);
  tellBuyer(order, '花材售后退款已到账', `${sums}，已转入您的余额`);
}
/** The case ends without money, and the order goes on. */
function close(refund: MallRefund, state: string, title: string): void {
  Object.assign(refund, {state, deadline: 0});
  say(refund, title, '订单按原来的状态继续');
  note(orderOf(refund), title);
}

const sumsOf = (refund: Cents, claim: Cents) => `退款${yuan(refund)}元${claim ? `，赔付${yuan(claim)}元` : ''}`;
/**
 * The claim matters only if one was asked for. With an amount of 5000 and a ratio of 10, an answer
 * that pays 5000 but has claim 2 falls short, so the buyer is asked first.
 */
const isAllAskedFor = ({amount, ratio}: MallRefund, answer: RefundAnswer) =>
  answer.agrees && answer.amount >= amount && (!ratio || (answer.claim === 1 && answer.ratio >= ratio));
/** What the supplier has agreed to, if anything. */
const granted = (refund: MallRefund) => {
  // Needs a stored answer and throws without one, so answerRefund has to put it on the refund
  // before calling this.
  const {agrees, amount, claim, ratio} = refund.answer!;
  return {amount: agrees ? amount : 0, claim: agrees && claim === 1 ? claimOf(orderOf(refund), ratio) : 0};
};

/** The supplier answers. All that was asked for is paid at once; with less, the buyer has to agree. */
export function answerRefund(refund: MallRefund, answer: RefundAnswer, title: string): void {
  const order = orderOf(refund);
  refund.answer = answer;
  const {amount, claim} = granted(refund);
  const text = [answer.agrees && sumsOf(amount, claim), answer.reason].filter(Boolean).join('，');
  say(refund, title, text);
  if (isAllAskedFor(refund, answer)) {
    // pay does not touch the state, so its callers set the final one themselves.
    refund.state = '3';
    pay(refund, amount, claim);
    return;
  }
  Object.assign(refund, {state: '2', deadline: now() + ANSWER_TIME});
  tellBuyer(order, answer.agrees ? '商家同意了部分申请，请确认' : '商家拒绝了退款申请，请确认', text);
}

/** The buyer is content with what the supplier has said. */
export function acceptAnswer(refund: MallRefund, title = '买家同意处理结果'): void {
  // A refusal grants 0, so accepting it closes the case and the order goes on.
  const {amount, claim} = granted(refund);
  if (amount) {
    say(refund, title);
    refund.state = '3';
    pay(refund, amount, claim);
  } else close(refund, '6', `${title}，售后关闭`);
  // Comes after pay, which fills in claimed with what was really collected from the seller.
  tellSeller(orderOf(refund), title, amount ? sumsOf(amount, refund.claimed) : '售后已关闭，订单继续');
}

export function callPlatform(refund: MallRefund, text: string): void {
  Object.assign(refund, {state: '4', deadline: now() + RULING_TIME});
  // The clock judges by the last piece of evidence, so this text has to be added at the end of the
  // list.
  refund.evidence.push({text, pictures: []});
  say(refund, '买家申请平台仲裁', text);
  tellSeller(orderOf(refund), '买家申请平台仲裁', text);
}

/** The platform rules: 'pass' gives the buyer all that was asked for, else the supplier's answer holds. */
export function rule(refund: MallRefund, outcome: 'pass' | 'refuse', text = ''): void {
  // Keeps a case from being ruled and paid twice, as when a decision arrives after the clock has
  // already ruled.
  if (refund.state !== '4') return;
  const order = orderOf(refund);
  const isBuyers = outcome === 'pass';
  const {amount, claim} = isBuyers ? {amount: refund.amount, claim: claimOf(order, refund.ratio)} : granted(refund);
  const words = text || (isBuyers ? '凭证有效，支持买家的申请。' : '凭证不足，维持批发商的处理结果。');
  const points = isBuyers ? POINTS : 0;
  // The claim recorded here is the one awarded; refund.claimed holds what was collected and can be
  // smaller.
  refund.ruling = {text: words, amount, claim, points, time: now()};
  say(refund, '平台仲裁完成', words);
  const stall = findStall(order.supplier_id);
  if (points) stall?.credit.push({points: -points, reason: '售后仲裁判责', order_sn: order.order_sn, time: now()});
  refund.state = '5';
  if (amount) pay(refund, amount, claim);
  else close(refund, '5', '平台仲裁不退款');
  // Built after pay or close, since before that claimed would still be the 0 from askRefund.
  const outcomeText = `${words}${amount ? sumsOf(refund.ruling.amount, refund.claimed) : '不退款'}`;
  tellSeller(order, '平台已作出售后仲裁', outcomeText);
  tellBuyer(order, '平台已作出售后仲裁', outcomeText);
}
export const decideRefund: Decision = (id, outcome, text) => {
  const refund = world.mall_refunds.find(({refund_id}) => refund_id === id);
  if (refund) rule(refund, outcome, text);
};

export function mallRefundClock(): void {
  for (const refund of world.mall_refunds) {
    // A deadline of 0 marks a case that has ended.
    if (!refund.deadline || refund.deadline > now()) continue;
    const {state, amount, ratio, evidence} = refund;
    if (state === '1') {
      const claimed = ratio
        ? ({claim: 2, reason: '超时未处理，索赔需平台仲裁'} as const)
        : ({claim: 0, reason: ''} as const);
      // Silence grants the refund but no claim. If no ratio was asked for, that is the whole
      // request and it is paid at once; otherwise the case moves to state '2' with a new deadline
      // and waits for the buyer.
      answerRefund(refund, {agrees: true, amount, ratio: 0, ...claimed}, '商家超时未处理，自动同意退款');
      tellSeller(orderOf(refund), '您未及时处理退款申请，已自动同意退款', sumsOf(amount, 0));
    } else if (state === '2') {
      acceptAnswer(refund, '买家超时未确认');
      // Read from the refund again, because the state taken out above is still '2'.
      if (refund.state === '6') tellBuyer(orderOf(refund), '您未及时确认，售后已关闭', '订单按原来的状态继续');
    } else rule(refund, evidence.at(-1)?.text.includes(FOR_THE_SUPPLIER) ? 'refuse' : 'pass');
  }
}
