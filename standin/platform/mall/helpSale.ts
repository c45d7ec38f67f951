/*
 * Handles three requests by which members sell a wholesaler's group-buy for a share: a list of
 * what others sell, the terms of an invitation, and joining. The last two both start in
 * `invitedTo`, so the same test decides what is shown and what can be joined. Joining appends to
 * `world.help_sellers`, and the list is built from those records, one run of rows for each seller.
 */
import {type Besides, type Call, done, need, opensTo} from '../answers';
import type {Cents, Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {now, world} from '../world';
import {sizeText} from './goods';
import type {GroupBuy} from './groupRecords';
import {offersOf} from './groupRequests';
import {earning, findGroup, groupPrice, helpersOf, offersGoods, sellsInOwnName, stageOf} from './groups';
import {goodsRow} from './purchase';
import {sellerName, stallOwner} from './stalls';

/** The group-buy that somebody was asked to sell. */
function invitedTo({text}: Call) {
  const group = findGroup(text('id'));
  // Stage '0' can be joined too, though the public list below shows a group only in stage '1'.
  // Later code uses `help` without a test, so this check must come first.
  const help = group?.help;
  need(group && help && ['0', '1'].includes(stageOf(group)), '该团购已结束，或未开启帮卖');
  /** What the wholesaler has of a piece and the least that it may be sold for, where prices are free. */
  const freeTerms = (goodsId: string): {supply: Cents; least: Cents} | undefined => {
    const terms = help.terms.find(({goods_id}) => goods_id === goodsId);
    // The floor is never under the supply price: supply 800 with least 700 gives 800. Without free
    // prices, or without terms for the piece, the result is undefined and callers ignore any price
    // sent.
    return help.commission_type === 2 && terms
      ? {supply: terms.supply, least: Math.max(terms.supply, terms.least)}
      : undefined;
  };
  return {group, freeTerms, isOptional: sellsInOwnName(group) && help.is_optional};
}
const sellerOf = (group: GroupBuy, me: Member) => helpersOf(group).find(({member_id}) => member_id === me.member_id);

/** What members sell for wholesalers, on the mall's own pages. */
export const helpSaleHandlers: Besides<
  'standin_mall_help_sale' | 'standin_mall_help_offer' | 'standin_mall_help_join'
> = {
  /** What others sell: all of it, or one group. */
  standin_mall_help_sale: opensTo('everybody', ({member, text}) =>
    done(
      world.help_sellers.flatMap(seller => {
        const group = findGroup(seller.group_purchase_id);
        // Guests may ask as well, so `member` can be undefined; then no seller counts as the one
        // asking and nobody's rows are left out.
        if (!group || stageOf(group) !== '1' || seller.member_id === member?.member_id) return [];
        if (text('id') && group.group_purchase_id !== text('id')) return [];
        const helper = sellerName(seller.member_id);
        const name = sellsInOwnName(group)
          ? helper
          : `${sellerName(stallOwner(group.supplier_id)!.member_id)} · ${helper}帮卖`;
        return offersOf(group)
          .filter(({spec}) => offersGoods(seller, spec.goods_id))
          .map(offer => ({
            ...goodsRow(offer),
            price: yuan(groupPrice(offer.spec, seller)),
            image: pictureUrl(offer.item.media[0] ?? ''),
            supplier_name: name,
            group_purchase_id: seller.group_purchase_id,
            helper_id: seller.member_id,
          }));
      }),
    ),
  ),
  /** What whoever follows an invitation would sell, and earn with it. */
  standin_mall_help_offer: opensTo('flowers_sell', call => {
    const {group, freeTerms, isOptional} = invitedTo(call);
    const joined = sellerOf(group, call.me);
    // Somebody who has joined sees only the goods they sell and is offered no choice again, since
    // joining twice is refused.
    return done({
      title: group.title,
      is_joined: !!joined,
      is_optional: isOptional && !joined,
      goods: offersOf(group)
        .filter(({spec}) => !joined || offersGoods(joined, spec.goods_id))
        .map(({item, spec}) => {
          // The earning is worked out from this same price, so the two figures of a row belong
          // together.
          const price = groupPrice(spec, joined);
          const terms = freeTerms(spec.goods_id);
          return {
            goods_id: spec.goods_id,
            name: `${item.goods_name}（${sizeText(item, spec)}）`,
            price: yuan(price),
            earning: yuan(earning(group, spec, price)),
            ...(terms && {supply: yuan(terms.supply), least: yuan(terms.least)}),
          };
        }),
    });
  }),
  standin_mall_help_join: opensTo('flowers_sell', call => {
    const {me, text} = call;
    const {group, freeTerms, isOptional} = invitedTo(call);
    need(stallOwner(group.supplier_id) !== me, '不能帮卖自己的团购');
    need(!sellerOf(group, me), '您正在帮卖该团购');
    // Filtering the group's own list keeps its order and drops unknown or repeated ids: for a, b,
    // c a request of c, a, x gives a, c. If the parameter is absent all goods are taken; if it is
    // there but matches nothing, the next check refuses.
    const goods_ids =
      isOptional && 'goods_ids' in call.params
        ? group.goods_ids.filter(id => call.ids('goods_ids').includes(id))
        : group.goods_ids;
    need(goods_ids.length, '请选择要帮卖的商品');
    // Each price arrives in a parameter named after its goods id. The message is built even when
    // the check passes, hence the fallback for missing terms. All prices are checked before the
    // record is pushed.
    const prices = goods_ids.flatMap(goods_id => {
      const terms = freeTerms(goods_id);
      const price = cents(text(goods_id));
      need(!terms || price >= terms.least, `售价不能低于${yuan(terms?.least ?? 0)}元`);
      return terms ? [{goods_id, price}] : [];
    });
    const {group_purchase_id} = group;
    world.help_sellers.push({
      ...{group_purchase_id, member_id: me.member_id, joined_at: now()},
      ...(isOptional && {goods_ids}),
      prices,
    });
    return done(undefined, '已加入帮卖，快去分享吧');
  }),
};
