/*
 * Measures how a shop has dealt with the orders of its city over the last three days and sets this
 * against the other shops there. `activity` computes the same raw figures for any shop, and the
 * handler runs it once for the caller and once for each other shop, then formats the shares and
 * adds fitting advice.
 */
import {done, type HandlersOf, need} from '../answers';
import {avoids} from '../orders/limits';
import {pictureUrl} from '../pictures';
import {inSameCity} from '../places/tree';
import {hasPriority} from '../promotion/priority';
import {DAY, flag, now, shopOf, world} from '../world';

const DAYS = 3;
const lately = () => now() - DAYS * DAY;

/** How a shop has answered the orders around it in the last days. */
function activity(memberId: string) {
  // Taken once, so all figures of a shop cover the same span.
  const since = lately();
  const shop = shopOf(memberId);
  // Orders that could have reached this shop: paid lately, in its city, not its own, and not ruled
  // out by `avoids`.
  const pushed = world.orders.filter(
    order =>
      order.paid_at > since &&
      inSameCity(order, shop) &&
      order.member_id !== memberId &&
      !avoids(order.member_id, memberId),
  );
  const own = ({member_id, time}: {member_id: string; time: number}) => member_id === memberId && time > since;
  const grabs = world.grabs.filter(own);
  const quotes = world.bids.filter(own);
  // An order that was both grabbed and quoted counts once as answered.
  const answered = new Set([...grabs, ...quotes].map(({order_id}) => order_id));
  const won =
    world.orders.filter(({to_id, taken_at}) => to_id === memberId && taken_at > since).length +
    world.trades.filter(({to_id, time}) => to_id === memberId && time > since).length;
  // Orders can be won without a grab or a quote, so the tries are at least the wins and the share
  // cannot pass 1: 3 won with 1 grab gives 3 tries and 100%.
  const tries = Math.max(won, grabs.length + quotes.length);
  // The `&&` yields 0 instead of dividing by zero when nothing was pushed or tried. Answers to
  // orders outside `pushed` do not raise `response`.
  return {
    pushed: pushed.length,
    grabs: grabs.length,
    quotes: quotes.length,
    response: pushed.length && pushed.filter(({order_id}) => answered.has(order_id)).length / pushed.length,
    winning: tries && won / tries,
  };
}
type Figure = 'response' | 'quotes' | 'winning';

const percent = (share: number) => `${(share * 100).toFixed(2)}%`;

/** Three steps that help with one of the figures. */
const article = (article_id: string) => {
  // The article must exist in `world.articles`, otherwise the destructuring throws.
  const {title, img} = world.articles.find(each => each.article_id === article_id)!;
  return {type: '1', article_id, title, img_url: pictureUrl(img)};
};
const entry = (act_key: string, title: string, picture: string) => ({
  type: '2',
  act_key,
  jump_url: '',
  title,
  img_url: pictureUrl(`menu/${picture}`),
});

export const checkUpHandlers: HandlersOf = {
  /** The figures of the last three days beside those of the other shops in the city. */
  user_explosive_canon({me}) {
    const shop = shopOf(me.member_id);
    need(shop, '请先开通店铺');
    const own = activity(me.member_id);
    const others = world.shops
      .filter(other => inSameCity(other, shop) && other.member_id !== me.member_id)
      .map(({member_id}) => activity(member_id));
    // The share of the others that are strictly ahead; equals do not count. One of four ahead
    // gives 25.00%, and a city without other shops 0.00%.
    const better = (figure: Figure) =>
      percent(others.length && others.filter(other => other[figure] > own[figure]).length / others.length);
    return done({
      response_odds: percent(own.response),
      push_nums: String(own.pushed),
      read_num: String(own.grabs),
      response_difference_set_odds: better('response'),
      response_difference_set_list: [article('211'), entry('4007', '去接订单', 'receive-order')],
      source_offer_orders_num: String(own.quotes),
      source_offer_orders_odds: better('quotes'),
      source_offer_orders_list: [article('245'), entry('4007', '去报价', 'price')],
      order_odds: percent(own.winning),
      order_difference_set_odds: better('winning'),
      order_difference_set_list: [article('244'), article('213'), entry('9000', '更多工具', 'more')],
      is_open_fastPush: flag(!hasPriority(me.member_id)),
    });
  },
};
