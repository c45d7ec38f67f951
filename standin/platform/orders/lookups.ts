/*
 * Answers the requests that find existing orders again, by number, phone, chat partner or label,
 * and those that add to them, such as follow-up notes and receiver data. The handlers start from
 * `releasedBy`, `receivedBy` or `sharedOrder`, narrow the result and shape it into rows of their
 * own. Most only read; the two update handlers change orders through `fill`, and notes are
 * appended to `world.follow_notes`. The hot style list differs in that it counts over the orders
 * of all members.
 */
import {OrderState} from '../../../src/model/order';
import {dateWithString} from '../../../src/util';
import {done, type HandlersOf, listIn, need, page} from '../answers';
import {isClosed, standing} from '../members/standing';
import {yuan} from '../money/account';
import {holdingBack} from '../money/deposit';
import {pictureNames, pictureUrl} from '../pictures';
import {readAddressText} from '../places/addressText';
import {pointOf} from '../places/spots';
import {areaText, inSameCity, sentPlace} from '../places/tree';
import {promotedFirst, shopView} from '../shops/requests';
import {dateText, findMember, flag, now, shopOf, startOfDay, world} from '../world';
import {releasedBy, sharedOrder} from './access';
import {tellReleaser, tellTaker} from './flow';
import {refusesAssigned} from './limits';
import {openOrders} from './pool';
import {maskedFor, receivedBy} from './received';
import type {Order} from './records';
import {contactsFor, detailedGoods, goodsInShort, orderView, stateText} from './view';

/** By order number, outside number, or either phone. */
const fits =
  (word: string) =>
  ({order_sn, order_id, seller_order, receive_mobile, send_mobile}: Order): boolean =>
    !!word && [order_sn, order_id, seller_order, receive_mobile, send_mobile].some(text => text.includes(word));

/** Finding orders again, and the small things done with them. */
export const lookupHandlers: HandlersOf = {
  // Uses the same word test as the search below, but an empty word counts nothing here, as `fits`
  // requires one.
  order_find_order_count_data(call) {
    const word = call.text('keyword');
    return done({
      seller_order_count: receivedBy(call.me).filter(fits(word)).length,
      buyer_order_count: releasedBy(call).filter(fits(word)).length,
      nk_order_count: 0,
      nk_seller_order_count: 0,
    });
  },
  /** Both sides' orders, or with `type` those that keep the deposit back; without a word the latest. */
  order_find_order(call) {
    const {me} = call;
    const [word, type] = [call.text('keyword'), call.text('type')];
    const held = holdingBack[type];
    // A deposit type brings in the received orders even when the caller may not act as a seller.
    const received = type in holdingBack || call.may('seller') ? receivedBy(me) : [];
    // With a deposit type only received orders are left, since released ones are not added in that
    // branch. The empty word has to be let through separately, because `fits` refuses it.
    const orders = (held ? received.filter(held) : [...received, ...(call.may('buyer') ? releasedBy(call) : [])])
      .filter(order => !word || fits(word)(order))
      .sort((a, b) => b.add_time - a.add_time);
    // Later spreads overwrite earlier ones, so the mask must come after the full view. It is laid
    // only over orders that the caller took; for others the spread of `false` adds nothing.
    return done(
      page(call, orders, order => ({
        ...orderView(order, me),
        ...detailedGoods(order),
        ...(order.to_id === me.member_id && maskedFor(order)),
        ...contactsFor(call, order),
        is_order: order.member_id === me.member_id ? '1' : '0',
        delivery_date_str: order.delivery_date,
        order_state_str: stateText(order),
      })).list,
    );
  },
  /** Goods of past orders, each once with the times it was ordered. */
  buyer_get_order_his(call) {
    // Keyed by the material text, so two goods are the same only if their texts match exactly.
    const past = new Map<string, {order_id: string; goods_material: string; goods_thumb: string; quantity: number}>();
    for (const {order_id, goods} of releasedBy(call).toReversed())
      for (const {material, images} of goods) {
        // The first order met in the reversed list gives the row its `order_id`; later ones only
        // raise the count.
        const row = past.get(material) ?? {order_id, goods_material: material, goods_thumb: '', quantity: 0};
        // Counts appearances, not pieces: a material in three orders gives 3, even if one of them
        // asked for ten.
        row.quantity += 1;
        // Keeps the first picture address that isn't empty, so a later order can supply one that
        // was lacking.
        row.goods_thumb ||= pictureUrl(images[0] ?? '');
        past.set(material, row);
      }
    return done(page(call, [...past.values()]).list);
  },
  /** Orders of the two members for a chat; `type` 1 received, 2 released by whoever asks. */
  order_get_chat_order_list(call) {
    const {me} = call;
    const other = call.text('store_member_id') || call.text('member_id');
    // Without another member, or when the caller's own id is sent, the orders of all partners
    // remain. An empty `order_sn` is contained in every number and so excludes none.
    const orders = (call.text('type') === '2' ? releasedBy(call) : receivedBy(me))
      .filter(order => !other || other === me.member_id || [order.member_id, order.to_id].includes(other))
      .filter(({order_sn}) => order_sn.includes(call.text('order_sn')));
    return done(
      page(call, orders, order => {
        // Takes a few fields out of the full view, so that the chat list doesn't send the rest.
        const {order_id, order_sn, receive_address, delivery_date, order_amount} = orderView(order, me);
        const {goods_thumb: goods_image, goods_material, quantity} = goodsInShort(order);
        return {
          order_id,
          order_sn,
          receive_address,
          delivery_date,
          goods_image,
          goods_material,
          quantity,
          order_amount,
        };
      }),
    );
  },
  /** Verified shops near a receiver: those that pay for their place first, then the nearest. */
  buyer_new_get_ad_store_list(call) {
    const [x, y] = [call.text('x_axis'), call.text('y_axis')];
    const place = sentPlace(call.text);
    // The caller counts as the releaser: a shop drops out if either side avoids the other or if it
    // refuses this member's assigned orders. `filter` makes a new array, so the sort leaves
    // `world.shops` in its order.
    const shops = world.shops
      .filter(
        shop =>
          shop.complete &&
          !isClosed(shop) &&
          inSameCity(shop, place) &&
          shop.member_id !== call.me.member_id &&
          !refusesAssigned(call.me.member_id, shop.member_id) &&
          standing(findMember(shop.member_id)!).licence,
      )
      .sort(promotedFirst(place, x, y));
    // Cut only after sorting, so the three are the first by rank and not the first found.
    return done(shops.slice(0, 3).map(shop => shopView(shop, call.me, x, y)));
  },

  /** Channel orders by the numbers on their labels. */
  buyer_get_order_list(call) {
    // A label may carry the outside number or the order's own. The answer repeats the one that was
    // asked, with the outside number first if both were, so the caller can match rows to labels.
    const numbers = call.ids('order_sn');
    return done(
      releasedBy(call)
        .filter(({seller_order, order_sn}) => numbers.includes(seller_order) || numbers.includes(order_sn))
        .map(order => ({
          id: order.order_id,
          order_sn: numbers.includes(order.seller_order) ? order.seller_order : order.order_sn,
          goods_data: order.goods.map(({images, material, quantity}) => ({
            goods_img: pictureUrl(images[0] ?? ''),
            goods_material: material,
            quantity: String(quantity),
          })),
          status:
            order.order_state === OrderState.withdrawn
              ? '2'
              : [OrderState.complete, OrderState.incomplete, OrderState.imported].includes(order.order_state)
                ? '0'
                : '1',
          delivery_date: order.delivery_date,
        })),
    );
  },
  buyer_update_order(call) {
    const rows = listIn<Record<string, string>>(call.params.order_data);
    // Ids are looked up among the caller's own released orders, so another member's order counts
    // as not found. `String` lets a number in the sent rows match the stored text.
    const orders = rows.map(({order_id}) => releasedBy(call).find(order => order.order_id === String(order_id)));
    // Checked before the first `fill`, so one unknown id stops the call with no order changed. The
    // length is tested too because `every` holds for an empty list.
    need(rows.length && orders.every(Boolean), '订单不存在');
    for (const [at, row] of rows.entries()) fill(orders[at]!, row.receive_mobile, row.receive_address);
    return done(undefined, '保存成功');
  },
  buyer_update_three_order(call) {
    const order = releasedBy(call).find(({order_id}) => order_id === call.text('order_id'));
    need(order, '订单不存在');
    fill(order, call.text('receive_mobile'), call.text('receive_address'));
    return done(undefined, '保存成功');
  },

  /** How many pool orders wait in the shop's city. */
  seller_new_get_no_accept_count({me}) {
    // Counts what `openOrders` offers this member, cut down to the shop's city; at zero the text
    // stays empty.
    const shop = shopOf(me.member_id);
    const count = openOrders(me).filter(order => inSameCity(order, shop)).length;
    return done({data: {all_count: count, show_txt: count ? `本地还有${count}笔订单待抢` : ''}});
  },

  order_order_follow_list(call) {
    const order = sharedOrder(call);
    // A note that isn't shared is visible to its writer alone. Notes are appended as they come, so
    // reversing them puts the newest on top.
    const notes = world.follow_notes.filter(
      ({order_id, member_id, shared}) => order_id === order.order_id && (shared || member_id === call.me.member_id),
    );
    return done({
      ...page(call, notes.toReversed(), ({member_id, text, images, time}) => ({
        name: findMember(member_id)?.member_name ?? '',
        content: text,
        images: images.map(pictureUrl),
        time: dateText(time, 16),
      })),
      // There is somebody to share a note with.
      is_show_receive: flag(Number(order.to_id)),
    });
  },
  order_order_follow_add(call) {
    const order = sharedOrder(call);
    const {member_id} = call.me;
    const images = pictureNames(call.params.images);
    need(call.text('content') || images.length, '请填写跟进内容');
    // What the taker writes is shared in any case; the releaser's note is shared only if he asks
    // for it.
    const shared = order.to_id === member_id || call.text('is_show_receive') === '1';
    world.follow_notes.push({
      order_id: order.order_id,
      member_id,
      text: call.text('content'),
      images,
      time: now(),
      shared,
    });
    // Tells the other side, never the writer, and stays silent about a private note.
    if (shared) (order.to_id === member_id ? tellReleaser : tellTaker)(order, '订单有新的跟进');
    return done(undefined, '提交成功');
  },

  /** What was ordered in the month before `date`, most often first; `newprice` is the average without the latest order. */
  flower_get_hot_style_list(call) {
    // The midnight after `date`, so that day still counts; the window reaches back 30 days from
    // there.
    const until = startOfDay(1, Math.floor(dateWithString(call.text('date')).getTime() / 1000));
    const styles = new Map<string, number[]>();
    // Oldest first, on a copy. The averages below depend on this order, as they drop the last
    // amount as the latest.
    for (const {goods, order_amount, add_time, province_id, city_id} of [...world.orders].sort(
      (a, b) => a.add_time - b.add_time,
    )) {
      const area = call.text('area_id');
      if (add_time >= until || add_time < startOfDay(-30, until) || !order_amount) continue;
      // The area may be a province, a city or a district. A district id that begins with the
      // order's city id admits orders from the whole city.
      if (area && area !== province_id && area !== city_id && !area.startsWith(city_id)) continue;
      // Styles are grouped by the text before the first full-width comma of the first goods, so
      // additions after it don't split a style.
      const name = goods[0]?.material.split('，')[0] ?? '';
      styles.set(name, [...(styles.get(name) ?? []), order_amount]);
    }
    // Never divides by zero: a style is entered together with its first amount.
    const average = (amounts: number[]) =>
      Math.round(amounts.reduce((sum, amount) => sum + amount, 0) / amounts.length);
    const rows = [...styles].sort(([, a], [, b]) => b.length - a.length);
    return done({
      list: rows.map(([name, amounts]) => {
        const price = average(amounts);
        // Amounts of 10000, 20000 and 30000 average 20000, and 15000 without the latest; the
        // difference is 5000 and `type` is 1. A style ordered once has nothing to compare with, so
        // both prices are equal and `type` is 0.
        const before = amounts.length > 1 ? average(amounts.slice(0, -1)) : price;
        return {
          name,
          price: yuan(price),
          newprice: yuan(before),
          riseFall: yuan(Math.abs(price - before)),
          type: price > before ? 1 : price < before ? 2 : 0,
        };
      }),
    });
  },
};

/** Receiver data read from a label makes a channel order complete. */
function fill(order: Order, mobile = '', address = ''): void {
  // Both values are required before anything is written, so a failed call leaves this order as it
  // was.
  need(mobile && address, '请填写隐私号和收货地址');
  Object.assign(order, {receive_mobile: mobile, receive_address: address, is_no_info: false});
  // Only an incomplete order moves on; in any other state the receiver data changes and the state
  // stays.
  if (order.order_state === OrderState.incomplete) order.order_state = OrderState.complete;
  const {name, phone, province, city, area, detail} = readAddressText(address);
  // Without a recognised province the address is kept as plain text, and the order's earlier place
  // and coordinates remain.
  if (!province?.area_id) return;
  const ids = {province_id: province.area_id, city_id: city!.area_id, area_id: area!.area_id};
  // `sentPlace` reads its levels through a function, as it does from a request, so the ids found
  // in the text are handed over the same way.
  const place = sentPlace(level => ids[level as keyof typeof ids]);
  const area_info = areaText(place.province_id, place.city_id, place.area_id);
  // Place, area text and coordinates are replaced together, so they keep describing the same spot.
  Object.assign(order, place, {area_info, ...pointOf(area_info, detail)});
  // The area stands by itself now; what looks like a name in an address belongs to it.
  if (!name && !phone) order.receive_address = detail;
}
