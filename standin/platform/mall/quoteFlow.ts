/*
 * Works out where quotes on requirements stand, and settles them. The small functions at the top
 * derive ends, sums and wordings from the records in world and store nothing. Changes start in
 * quoteClock: it closes the quotes of a requirement whose time is over, or waits until the quotes
 * have rested and hands the cheapest affordable one to take, which places the order and lets the
 * other open ones lose. Nothing here sets a timer, so quoteClock has to be called repeatedly.
 */
import type {Cents, Member} from '../members/records';
import {notify} from '../notices/notify';
import {DAY, findMember, HOUR, now, world} from '../world';
import {placeOrder, tellBuyer} from './orderFlow';
import type {Quote, Requirement} from './quoteRecords';
import {sellsInCity} from './stalls';

/** A buyer looks at the quotes when none has come or changed for so long. */
const CHOICE_TIME = 300;
/** A quote that came to nothing is shown for so long. */
const SHOWN = 7 * DAY;

export const findRequirement = (id: string) => world.requirements.find(({order_id}) => order_id === id);
export const isOpen = ({taken, wanted_at}: Requirement) => !taken && wanted_at > now();
export const endOf = ({time, hours}: Quote) => time + hours * HOUR;
/**
 * The state alone does not tell whether a quote still holds: an expired one stays 'open' until
 * quoteClock settles its requirement, so the end is compared too.
 */
export const isRunning = (quote: Quote) => quote.state === 'open' && endOf(quote) > now();

/**
 * Prices belong to the goods by position, a missing one counts as 0, and the sum starts from the
 * freight. Counts 10 and 5 at 200 and 300 cents with a freight of 1000 give 1000 + 2000 + 1500 =
 * 4500.
 */
export const quoteTotal = ({goods}: Requirement, {prices, freight}: Quote): Cents =>
  goods.reduce((sum, {count}, at) => sum + count * (prices[at] ?? 0), freight);

/** A member's quote on a requirement; there is one at most. */
export const quoteOf = ({order_id}: Requirement, memberId?: string) =>
  world.quotes.find(quote => quote.order_id === order_id && quote.member_id === memberId);
/** How a member may quote: 0 for the first time, 2 by changing the quote that runs, 3 again. */
export function nextQuote(requirement: Requirement, quote?: Quote): 0 | 2 | 3 {
  if (quote?.state !== 'open' || !isOpen(requirement)) return 0;
  return isRunning(quote) ? 2 : 3;
}

/** 1 running, 2 failed; with its state in words and the reason. */
export function quoteState(quote: Quote): {status: 1 | 2; text: string; reason: string} {
  if (quote.state === 'won') return {status: 1, text: '报价成功，买家已下单', reason: ''};
  if (isRunning(quote)) return {status: 1, text: '报价中，等待买家选择', reason: ''};
  // lose stores a reason; a quote that has merely expired has none and falls back to this text.
  const reason = quote.reason || '报价已过有效期';
  return {status: 2, text: quote.state === 'lost' ? `报价失败，${reason}` : reason, reason};
}
/** The quotes of a member that have not become an order, the newest first. */
export const quotesOf = ({member_id}: Member): Quote[] =>
  world.quotes
    .filter(quote => quote.member_id === member_id && quote.state !== 'won')
    .filter(quote => (quote.lost_at || endOf(quote)) + SHOWN > now())
    .sort((a, b) => b.time - a.time);

function lose(quote: Quote, reason: string): void {
  Object.assign(quote, {state: 'lost', reason, lost_at: now()});
  const url = `zinquo://HcSQuotationDetailPage?id=${quote.bidding_id}`;
  notify(quote.member_id, '您的花材报价未被选中', reason, {url, concerns: 'supplier_order'});
}

function take(requirement: Requirement, quote: Quote): void {
  const {order_id, member_id, goods, area, address, message} = requirement;
  const [buyer, seller] = [findMember(member_id)!, findMember(quote.member_id)!];
  requirement.taken = quote.bidding_id;
  // Set before the loop at the end, which would otherwise find the winner still 'open' and let it
  // lose as well.
  quote.state = 'won';
  const order = placeOrder({
    order_type: 1,
    goods_type: 1,
    member_id,
    seller_id: seller.member_id,
    supplier_id: seller.supplier_id,
    goods: goods.map(({name, picture, grade, description, unit, flower_head, maturity, count}, at) => ({
      goods_id: String(at + 1),
      goods_common_id: '',
      goods_name: name,
      specifications: grade,
      thumbnail: picture,
      content: 0,
      unit,
      description,
      flower_head,
      maturity,
      price: quote.prices[at] ?? 0,
      list_price: quote.prices[at] ?? 0,
      count,
      weight: 0,
    })),
    way: sellsInCity(seller.supplier_id) ? 'delivery' : 'logistics',
    receiver: {area, address, name: buyer.truename, mobile: buyer.mobile},
    message,
    freight: quote.freight,
    packing: 0,
    logistics_company: '',
    boxes: [],
    group_purchase_id: '',
  });
  tellBuyer(order, '您的求购已选定报价并付款，等待商家发货');
  for (const other of world.quotes)
    if (other.order_id === order_id && other.state === 'open') lose(other, '买家选择了其他商家的报价');
}

export function quoteClock(): void {
  for (const requirement of world.requirements) {
    if (requirement.taken) continue;
    const quotes = world.quotes.filter(({order_id, state}) => order_id === requirement.order_id && state === 'open');
    if (!quotes.length) continue;
    if (!isOpen(requirement)) {
      for (const quote of quotes) lose(quote, '买家已取消求购');
      continue;
    }
    // Counted from the latest change among the open quotes, so a new or changed quote starts the
    // wait anew: with times 1000 and 1200 nothing is chosen before 1500.
    if (Math.max(...quotes.map(({time}) => time)) + CHOICE_TIME > now()) continue;
    const balance = findMember(requirement.member_id)?.balance ?? 0;
    // Expired quotes and those above the buyer's balance are passed over but stay open, so a later
    // round can still take one once it is renewed or the balance has grown. Equal totals go to the
    // older quote.
    const [cheapest] = quotes
      .filter(quote => isRunning(quote) && quoteTotal(requirement, quote) <= balance)
      .sort((a, b) => quoteTotal(requirement, a) - quoteTotal(requirement, b) || a.time - b.time);
    if (cheapest) take(requirement, cheapest);
  }
}
