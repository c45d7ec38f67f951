/*
 * Feeds a supplier's home page with the newest open requirements and with figures on the
 * best-selling flowers. Nothing is stored here: the price history is computed from today's asking
 * price by a sine curve that depends on day and goods id, so the same request on the same day
 * draws the same line while that price stands. Chart, sales counts and the list to choose from all
 * start from one ranking.
 */
import {done, type HandlersOf} from '../answers';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {DAY, dateText, findMember, now, startOfDay, world} from '../world';
import {offers} from './purchase';
import {isOpen} from './quoteFlow';
import {sellerName} from './stalls';

const SHOWN = 3;

/** The market's price of a flower on one day: it moves by some percent around what its sellers ask today. */
const priceOn = (price: number, day: number, id: string) =>
  Math.round(price * (1 + 0.07 * Math.sin(day * 1.1 + Number(id)) * Math.min(1, (startOfDay() / DAY - day) / 2)));

/**
 * Anything under a minute reads as one minute, and hours stop at 23. For example 5400 seconds are
 * 90 minutes, which round to 2 hours.
 */
const agoText = (time: number) => {
  const minutes = Math.max(1, Math.round((now() - time) / 60));
  return minutes < 60 ? `${minutes}分钟前` : `${Math.min(23, Math.round(minutes / 60))}小时前`;
};

/** The best-selling fresh flowers, each once. */
const hotFlowers = () => {
  const fresh = offers().filter(({item}) => item.supplier_id && item.goods_type === 1);
  // An item has one offer for each spec; the first one found stands for it, so its price and sales
  // are the ones used.
  const first = fresh.filter(({item}, at) => fresh.findIndex(other => other.item === item) === at);
  return first.sort((a, b) => b.spec.sold - a.spec.sold);
};

/** What a supplier's home tells about the market. */
export const supplierHomeHandlers: HandlersOf = {
  /** Who looks for flower material. */
  hcs_home_getHomeData() {
    const open = world.requirements.filter(isOpen).sort((a, b) => b.posted_at - a.posted_at);
    return done({
      new_order_nums: open.length,
      new_order_list: open.slice(0, 6).map(({member_id, goods, posted_at}) => ({
        member_avatar: pictureUrl(findMember(member_id)?.avatar ?? ''),
        member_name: sellerName(member_id),
        goods_name: goods[0]?.name,
        payment_time: agoText(posted_at),
      })),
    });
  },
  hcs_home_getFlowerHot(call) {
    const days = call.number('days', 7);
    // An empty id left in would count as a choice and leave the chart without flowers.
    const wanted = call.ids('flower_ids').filter(Boolean);
    const all = hotFlowers();
    const shown = wanted.length ? all.filter(({item}) => wanted.includes(item.goods_common_id)) : all.slice(0, SHOWN);
    // With 7 days the offsets run from -6 to 0, so the last date is today.
    const dates = Array.from({length: days}, (_, at) => startOfDay(at + 1 - days));
    // The curve strays at most 7 percent: a price of 1000 stays between 930 and 1070. Counts scale
    // `sold` by days over 30, so 300 sold gives 70 for 7 days.
    return done({
      data: Object.fromEntries(
        shown.map(({item, spec}) => [
          item.goods_name,
          dates.map(date => ({
            date: dateText(date, 10).slice(5),
            price: yuan(priceOn(spec.goods_amount, Math.floor(date / DAY), spec.goods_id)),
          })),
        ]),
      ),
      flower_count: (wanted.length ? shown : all.slice(0, 6)).map(({item, spec}) => ({
        name: item.goods_name,
        count: Math.round((spec.sold * days) / 30),
      })),
      flower_list: all.map(({item}) => ({id: item.goods_common_id, name: item.goods_name})),
    });
  },
};
