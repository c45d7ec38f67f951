/*
 * Serves the mall to its buyers, and lets a member open a shop there and see how it stands. The
 * buyers' lists start from offers, pairs of an item and one of its specs, which goodsRow turns
 * into rows before each list adds its own fields. Searching gives the caller's test one text of
 * goods name, size and seller, so a match in one of them is enough. The shop handlers work on the
 * member's own stall, which must have been opened through hc_supplier_user_openSupplier first.
 */
import {creditGrade} from '../../../src/Page/Supplier/settings/shop/creditRules';
import {done, type HandlersOf, need} from '../answers';
import {yuan} from '../money/account';
import {kilometres} from '../places/spots';
import {DAY, flag, newId, now, shopOf, startOfDay, world} from '../world';
import {inActivity} from './deals';
import {sizeText} from './goods';
import {joinedOf, openGroups} from './groups';
import {countOrders} from './orders';
import {findOffer, goodsRow, offers} from './purchase';
import {creditOf} from './settings';
import {noSettings, ownStall, sellerName, sellerPicture} from './stalls';

/** Goods whose name, size or seller fits. */
export const findGoods = (fits: (text: string) => boolean) =>
  offers()
    .filter(({item, spec}) => fits([item.goods_name, sizeText(item, spec), sellerName(item.member_id)].join('\n')))
    .map(goodsRow);

/** The flower-material mall, as its buyers see it. */
export const mallHandlers: HandlersOf = {
  hc_active_getLimitPromotionList: call =>
    done(
      inActivity(call.text('active_id')).flatMap(entry => {
        const offer = findOffer(entry.goods_id);
        // An activity may still list goods that are no longer found among the offers; the empty
        // array makes flatMap drop them. The sale price goes after the row so that the row can't
        // overwrite it.
        return offer ? [{...goodsRow(offer), acg_sale_price: yuan(entry.price), acg_end_time: entry.ends}] : [];
      }),
    ),
  /** The mall's front page: what ships tonight, groups that still take buyers, the latest deals. */
  hc_index_indexData() {
    // Tonight ends at 22:00. From 22:00 on the end moves to the next day, so at 23:00 the
    // countdown runs 23 hours and is never negative.
    const tonight = startOfDay() + 22 * 3600;
    // Only flower material of wholesalers; what ordinary shops have left over carries no
    // supplier_id and stays out. The filter yields a new array, so sorting it below disturbs
    // nothing else.
    const fresh = offers().filter(({item}) => item.supplier_id && item.goods_type === 1);
    return done({
      night: {
        end_time: tonight > now() ? tonight : tonight + DAY,
        list: fresh
          .sort((a, b) => b.spec.sold - a.spec.sold)
          .slice(0, 3)
          .map(goodsRow),
      },
      group_list: openGroups().flatMap(group => {
        const {group_purchase_id, title, member_num, ends, goods_ids} = group;
        const joined = joinedOf(group);
        // The first goods of a group stand for the whole group on the front page, with their
        // picture and group price. If they are not on offer, the group isn't shown.
        const offer = findOffer(goods_ids[0] ?? '');
        if (!offer) return [];
        const price = yuan(offer.spec.group_purchase_amount);
        return [{...goodsRow(offer), group_purchase_id, title, member_num, joined, end_time: ends, group_price: price}];
      }),
      deal_list: [...world.mall_orders]
        .sort((a, b) => b.paid_at - a.paid_at)
        .slice(0, 6)
        .map(({order_id, member_id, goods, paid_at}) => ({
          order_id,
          avatar: sellerPicture(member_id),
          name: `${sellerName(member_id).slice(0, 2)}***`,
          goods_name: goods[0]?.goods_name,
          count: goods[0]?.count ?? 0,
          time: paid_at,
        })),
    });
  },
  /** What suppliers and other shops of the city have, nearest first. Without a place the member's own shop is it. */
  hc_goods_getAllCityGoods(call) {
    const own = shopOf(call.member?.member_id ?? '');
    // Longitude and latitude each fall back on the member's own shop. Both stay empty for a caller
    // who sends no place and has no shop.
    const [x, y] = [call.text('lng') || (own?.x_axis ?? ''), call.text('lat') || (own?.y_axis ?? '')];
    const rows = offers().flatMap(offer => {
      const {item} = offer;
      const shop = shopOf(item.member_id);
      // In metres, from kilometres: 3.2 becomes 3200. The 0 for a missing shop never shows, as the
      // next line drops such goods.
      const distance = shop ? Number(kilometres(shop.x_axis, shop.y_axis, x, y)) * 1000 : 0;
      // Leaves out the caller's own goods and whatever lies more than 50 km away; exactly 50 km
      // stays in. Without a place there is nothing to measure from, so the limit doesn't apply.
      if (!shop || item.member_id === call.member?.member_id || (x && distance > 50_000)) return [];
      const row = goodsRow(offer);
      return [{...row, goods_image: row.thumbnail_url, is_sy: flag(!item.supplier_id), distance}];
    });
    return done({city_data: rows.sort((a, b) => a.distance - b.distance)});
  },
  /** Opens a member's shop at the mall, or changes its name and how it sells. */
  hc_supplier_user_openSupplier({me, text, number}) {
    need(me.real_name.state === 'passed', '请先完成实名认证');
    need(text('supplier_name'), '请输入店铺名');
    // Only a 2 gives type 2; a missing or other value gives 1, on a change of name as well as on
    // opening.
    me.supplier_type = number('supplier_type', 1) === 2 ? 2 : 1;
    if (me.supplier_id) ownStall(me).name = text('supplier_name');
    else {
      // The same id goes to the member and to the new wholesaler, since it is what joins the two.
      // An existing id is kept, so calling again renames the shop and doesn't add another.
      me.supplier_id = newId();
      const own = {supplier_id: me.supplier_id, name: text('supplier_name'), opened_at: now()};
      // The empty settings come first so that the shop's own id, name and opening time win over
      // them.
      world.wholesalers.push({...noSettings(), ...own, is_open: true, hours: ['08', '20']});
    }
    return done(undefined, '保存成功');
  },
  hc_mine_editBusinessStatus({me, text}) {
    ownStall(me).is_open = text('business_status') === '1';
    return done(undefined, '修改成功');
  },
  hc_mine_getSupplierInfo({me}) {
    // A member without a shop gets an empty supplier_info and no counts, so the stall and its
    // orders aren't looked up.
    if (!me.supplier_id) return done({supplier_info: {}});
    const {is_open, hours, opened_at} = ownStall(me);
    const {bidding_nums, wait_send_nums, wait_recv_nums, refund_nums, wait_comment} = countOrders(me);
    // Hours are stored as two-digit text and sent as numbers: '08' goes out as 8.
    return done({
      supplier_info: {
        supplier_id: me.supplier_id,
        supplier_type: me.supplier_type,
        supplier_name: sellerName(me.member_id),
        supplier_avatar: sellerPicture(me.member_id),
        grade: creditGrade(creditOf(ownStall(me))),
        business_status: flag(is_open),
        business_open_time: {open: Number(hours[0]), close: Number(hours[1])},
        is_allow_change_supplier_type: 1,
        first_set_name_time: opened_at,
      },
      bidding_nums,
      wait_send: wait_send_nums,
      wait_receive: wait_recv_nums,
      refund_nums,
      has_evaluation: wait_comment,
    });
  },
};
