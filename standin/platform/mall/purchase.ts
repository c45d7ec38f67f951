/*
 * Sells goods on the mall's own pages, from the list of offers to the stored order, and lets a
 * shop offer what it has left over. The price page and the purchase both go through quote, which
 * checks stock and ways of delivery and works out the cost, so the same rules hold for both.
 * Buying then pays first, lowers the stock, places the order, and last marks the coupon and sees
 * to the group. A seller with a stall has fees and coupons; for a shop's leftovers these are
 * skipped.
 */
import {HcOrderType} from '../../../src/Page/Supplier/orders/records';
import {type Besides, type Call, done, type HandlersOf, need, opensTo} from '../answers';
import type {Cents, Member, Shop} from '../members/records';
import {payFromBalance, yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {metresBetween} from '../places/spots';
import {cityOf, inSameCity, placeName} from '../places/tree';
import {dateText, newId, now, shopOf, world} from '../world';
import {unitName} from './categories';
import {bestCoupon} from './coupons';
import {dealOf, missedSale, priceOf} from './deals';
import {makeItem, makeSpec, type Offer, Status, sizeText} from './goods';
import {formGroup} from './groupForming';
import {groupPrice, helperOf, helpersOf, joinedOf, offersGoods, openGroups, sellsInOwnName} from './groups';
import {placeOrder} from './orderFlow';
import {incomeOf} from './orderMoney';
import type {MallOrder, OrderLine, Receiver} from './orderRecords';
import {knownSeller, pickupAt, stateText} from './orderViews';
import {platformShare} from './platformShare';
import {amountOf, costOf} from './price';
import type {Wholesaler} from './records';
import {findStall, sellerName, sellerPicture, sellsInCity} from './stalls';

/** Everything that can be bought, or one spec of it. */
export const offers = (): Offer[] =>
  world.goods.flatMap(item =>
    item.specs
      .filter(({goods_status, stock}) => goods_status === Status.onSale && stock > 0)
      .map(spec => ({item, spec})),
  );
/**
 * Searches only what can be bought now, so a spec that is sold out or off sale is missing just
 * like an unknown id. The item and spec found are the stored objects themselves, which is why
 * standin_mall_buy can lower the stock through them.
 */
export const findOffer = (goodsId: string) => offers().find(({spec}) => spec.goods_id === goodsId);

/** A spec as the mall's lists show it. */
export const goodsRow = ({item, spec}: Offer) => ({
  goods_id: spec.goods_id,
  goods_common_id: item.goods_common_id,
  goods_name: item.goods_name,
  specifications: sizeText(item, spec),
  thumbnail_url: pictureUrl(item.media[0] ?? ''),
  goods_amount: yuan(spec.goods_amount),
  stock: spec.stock,
  sales_count: spec.sold + spec.default_sales,
  supplier_id: item.supplier_id,
  supplier_name: sellerName(item.member_id),
  supplier_avatar: sellerPicture(item.member_id),
});

/**
 * Writes name, size, picture and price into the order, so that later changes to the goods do not
 * alter what was bought. For a spec at 2000, a deal at 1800 keeps 2000 as its list_price, while a
 * helper's price of 2200 raises it to 2200.
 */
export const orderLine = ({item, spec}: Offer, price: Cents, count: number): OrderLine => ({
  goods_id: spec.goods_id,
  goods_common_id: item.goods_common_id,
  goods_name: item.goods_name,
  specifications: spec.specifications,
  thumbnail: item.media[0] ?? '',
  content: spec.goods_number,
  unit: unitName(spec.goods_unit_id),
  description: spec.max_length ? `${spec.min_length}-${spec.max_length}cm` : '',
  flower_head: '',
  maturity: item.goods_type === 1 ? spec.flower_openness : '',
  price,
  // Who helps to sell may ask for more.
  list_price: Math.max(price, spec.goods_amount),
  count,
  weight: spec.weight,
});

/**
 * The first match decides: a purchase within the city stays SameCity even with a group or a
 * coupon, and one in a group stays Group even with a coupon.
 */
const typeOf = ({supplier_id}: Offer['item'], isOfGroup: boolean, hasCoupon: boolean) => {
  if (!supplier_id) return HcOrderType.Surplus;
  if (sellsInCity(supplier_id)) return HcOrderType.SameCity;
  if (isOfGroup) return HcOrderType.Group;
  return hasCoupon ? HcOrderType.coupon : HcOrderType.normal;
};
/** The flowers go to the buyer's shop. */
export function receiverAt(member: Pick<Member, 'truename' | 'mobile'>, shop?: Shop): Receiver {
  // Gives three entries even without a shop, as the cast below needs.
  const area = [shop?.province_id, shop?.city_id, shop?.area_id].map(id => placeName(id ?? ''));
  return {
    area: area as Receiver['area'],
    address: shop?.store_address ?? '',
    name: member.truename,
    mobile: member.mobile,
  };
}

/**
 * Every way that waysTo can return needs a name here for the price page.
 */
const wayNames = {logistics: '物流发货', delivery: '送货上门', pickup: '到店自提'};
/** How a buyer can get something; the first way is the usual one. */
function waysTo(buyer: Member, {item}: Offer): MallOrder['way'][] {
  const stall = findStall(item.supplier_id);
  const shop = shopOf(buyer.member_id);
  // What a shop has left over is fetched there, or brought to buyers of its city.
  if (!stall) return inSameCity(shop, shopOf(item.member_id)) ? ['pickup', 'delivery'] : ['pickup'];
  // Such a wholesaler only ships, and shipping needs the buyer's shop as its address. Without one
  // the list is empty, and quote asks the buyer to complete the shop first.
  if (!sellsInCity(item.supplier_id)) return shop ? ['logistics'] : [];
  const {address, self_pickup_open, delivery_open, city_logistics_open} = stall;
  // Counts as near only if both addresses are known and lie in one city. Near buyers can be
  // offered delivery, the others logistics, so the two never appear together.
  const isNear = !!shop && !!address && cityOf(shop) === cityOf(address);
  // The order matters: quote falls back on the first entry, so pickup is the default only when
  // nothing can be brought or sent.
  return [
    ...(isNear && delivery_open ? ['delivery' as const] : []),
    ...(shop && !isNear && city_logistics_open ? ['logistics' as const] : []),
    ...(address && self_pickup_open ? ['pickup' as const] : []),
  ];
}

/**
 * A missing place gives NaN for both numbers, so it cannot pass for a real point at 0, 0.
 */
const point = (place?: {x_axis: string; y_axis: string}): [number, number] => [
  Number(place?.x_axis),
  Number(place?.y_axis),
];
/**
 * Measured from the stall to the buyer's shop. quote passes the result on for every way, but
 * costOf uses it for delivery alone.
 */
const metresTo = ({member_id}: Member, stall?: Wholesaler) =>
  metresBetween(point(stall?.address), point(shopOf(member_id)));
/**
 * In metres. Without a delivery fee this is NaN, no distance is within it, and delivery drops out
 * of the nearer ways in quote.
 */
const farthest = (stall?: Wholesaler) => Number(stall?.delivery_fee?.max_distance) * 1000;

/** What somebody wants to buy on the mall's page, and what it costs. */
function quote(call: Call) {
  const {me, text, number} = call;
  const offer = findOffer(text('goods_id'));
  need(offer, '该花材已售完');
  const {item, spec} = offer;
  const stall = findStall(item.supplier_id);
  // Parts of a piece are cut off: 2.7 becomes 2, and 0.5 becomes 0 and is refused below.
  const count = Math.floor(number('count', 1));
  need(item.member_id !== me.member_id, '不能购买自己店铺的花材');
  // A shop that sells leftovers has no stall and so no opening state to check.
  need(!stall || stall.is_open, '店铺休息中，暂时无法下单');
  need(count > 0, '请输入购买数量');
  need(count >= spec.min_purchase_quantity, `该商品${spec.min_purchase_quantity}件起批`);
  need(count <= spec.stock, `库存不足，最多可买${spec.stock}件`);
  const ways = waysTo(me, offer);
  need(
    ways.length,
    shopOf(me.member_id) ? '商家未开启可用的配送方式，暂时无法下单' : '请先完善店铺资料，花材将送到您的店铺',
  );
  // Who lives too far away still fetches it.
  const near = ways.filter(each => !stall || each !== 'delivery' || metresTo(me, stall) <= farthest(stall));
  // If delivery was the only way and the buyer is too far off, it stays in the list, so that
  // costOf can refuse it with a message that names the distance.
  const open = near.length ? near : ways;
  // A way that is not open is replaced by the first open one without a refusal. The price page
  // returns the way actually used.
  const way = open.find(each => each === text('way')) ?? open[0]!;
  const deal = dealOf(call, spec, count);
  // The deal's price and not the spec's is the basis for the coupon, the supplier's minimum and
  // any free freight.
  const goods = deal.price * count;
  const wanted = {offer, count, way, ways: open, deal};
  // Leftovers end here, without costOf: there is no starting price, carton or coupon, and the
  // total is the goods alone.
  if (!stall) {
    // It has set no fees: who wants it brought pays whoever brings it.
    const nothing = {freight: 0, packing: 0, logistics_company: '', boxes: [], isCollect: way === 'delivery'};
    return {...wanted, cost: {goods, total: goods, ...nothing}, coupon: undefined};
  }
  // The coupon is chosen by the value of the goods, without freight and packing.
  const coupon = bestCoupon(me.member_id, item.supplier_id, spec.goods_id, goods);
  const [shop, {address}] = [shopOf(me.member_id), stall];
  // The number counts only while is_exempt is on; 0 tells costOf that the line never ships free.
  const exempt_nums = item.is_exempt ? item.exempt_nums : 0;
  // The stall itself serves as the supplier's settings. Goods that are fetched use the city of the
  // stall, all others that of the buyer's shop. The assertion on the city's source rests on
  // waysTo, which offers pickup from a stall only if it has an address, and the other ways only if
  // the buyer has a shop.
  const cost = costOf(
    {
      lines: [{price: deal.price, count, weight: spec.weight, exempt_nums}],
      goods_type: item.goods_type,
      way,
      city: cityOf((way === 'pickup' ? address : shop)!),
      metres: metresTo(me, stall),
      discount: coupon?.discount,
    },
    stall,
  );
  return {...wanted, cost, coupon};
}

/** The price in a group, and the group to join when there is one. Who sells within the city seldom forms any. */
const groupOffer = ({item, spec}: Offer) => {
  const open_group = openGroups().find(({goods_ids}) => goods_ids.includes(spec.goods_id))?.group_purchase_id;
  // With no open group, only a wholesaler who does not sell within the city leaves room for a new
  // one.
  const mayOpen = !!item.supplier_id && !sellsInCity(item.supplier_id);
  // The group's price must be set and lower than what a single buyer pays now. At 1800 against
  // 2000 the row shows it; at 2000 against 2000 it gets no group fields.
  return (open_group || mayOpen) && spec.group_purchase_amount > 0 && spec.group_purchase_amount < priceOf(spec).price
    ? {group_price: yuan(spec.group_purchase_amount), open_group}
    : {};
};

/** Buying on the mall's own pages. */
export const purchaseHandlers: HandlersOf &
  Besides<
    | 'standin_mall_goods'
    | 'standin_mall_price'
    | 'standin_mall_buy'
    | 'standin_mall_surplus'
    | 'standin_mall_released'
    | 'standin_mall_sold'
  > = {
  /** What is on sale: everything, one shop's, one group's, or one thing. */
  standin_mall_goods: opensTo('everybody', ({text}) => {
    const [supplier, goods, group_purchase_id, helper_id] = [
      ...['supplier_id', 'goods_id', 'group_purchase_id', 'helper_id'].map(text),
    ];
    const group = openGroups().find(each => each.group_purchase_id === group_purchase_id);
    // An id that matches no open group is refused, so a link to a closed group does not quietly
    // show ordinary prices. Without an id the list is simply not bound to a group.
    need(group || !group_purchase_id, '该团购未开始或已结束');
    // Someone who does not help this group is not found here, and the list then shows the group's
    // own goods and prices.
    const helper = group && helpersOf(group).find(({member_id}) => member_id === helper_id);
    // In this case the rows carry the helper's name in place of the supplier's, with an empty
    // supplier_id, and the wholesaler's notice is left out.
    const isOwnName = group && helper && sellsInOwnName(group);
    // A helper's list passes two filters, the group's goods and then those the helper offers, so
    // it is never wider than the group's. Notes and notice are added only when one thing is asked
    // for by its goods_id.
    return done(
      offers()
        .filter(({item, spec}) => (!supplier || item.supplier_id === supplier) && (!goods || spec.goods_id === goods))
        .filter(({spec}) => !group || group.goods_ids.includes(spec.goods_id))
        .filter(({spec}) => !helper || offersGoods(helper, spec.goods_id))
        .map(offer => ({
          ...goodsRow(offer),
          price: yuan(group ? groupPrice(offer.spec, helper) : priceOf(offer.spec).price),
          image: pictureUrl(offer.item.media[0] ?? ''),
          ...{group_purchase_id, helper_id},
          ...(isOwnName && {supplier_id: '', supplier_name: sellerName(helper_id!)}),
          ...(!group && groupOffer(offer)),
          // What the wholesaler wants its buyers to know.
          ...(goods && {
            notes: offer.item.purchase_notes,
            notice: isOwnName ? '' : findStall(offer.item.supplier_id)?.notices.at(-1)?.notice_content,
          }),
        })),
    );
  }),
  /** What a purchase costs, before it is made. */
  standin_mall_price: opensTo('everybody', call => {
    // Refuses for the same reasons as the purchase would, so the page learns of an obstacle before
    // the buyer pays.
    const {offer, count, cost, way, ways, deal, coupon} = quote(call);
    // Depends on the goods and the coupon alone, so the platform takes on no freight or packing.
    // standin_mall_buy passes the same values, which keeps the amount shown equal to the amount
    // due.
    const share = platformShare(call.me.member_id, cost.goods, coupon?.discount);
    const {supplier_id, member_id: seller_id} = offer.item;
    const pickup = way === 'pickup' && pickupAt({supplier_id, seller_id});
    const {area, address, name, mobile} = receiverAt(call.me, shopOf(call.me.member_id));
    return done({
      way,
      place: pickup
        ? `自提地址：${pickup.place}，${pickup.time}`
        : `收货地址：${[...new Set(area)].join('')}${address}，${name} ${mobile}`,
      ways: ways.map(each => ({way: each, name: wayNames[each]})),
      price: yuan(deal.price),
      sale: deal.group ? undefined : missedSale(offer.spec, count, call.me.member_id),
      goods: yuan(cost.goods),
      coupon: coupon && `${coupon.name} -¥${yuan(coupon.discount)}`,
      freight: cost.isCollect ? '到付' : `¥${yuan(cost.freight)}`,
      packing: yuan(cost.packing),
      share: share && yuan(share),
      pay: yuan(cost.total - share),
      team: deal.group && `${deal.group.member_num}人成团，已有${joinedOf(deal.group)}人`,
    });
  }),
  standin_mall_buy: opensTo('buy_flowers', call => {
    const {me} = call;
    // Worked out anew from the current data, not from what the page sent, so stock or a price that
    // has changed since is noticed.
    const {offer, count, way, deal, cost, coupon} = quote(call);
    const {item, spec} = offer;
    const {price, group, helper, sale} = deal;
    // With a total of 10810 and a share of 500, the buyer pays 10310.
    const due = cost.total - platformShare(me.member_id, cost.goods, coupon?.discount);
    const shown = call.text('pay');
    // The page may send back the amount it showed. If it differs from the amount due, the purchase
    // stops before any money moves; without it there is no comparison.
    need(!shown || shown === yuan(due), '价格有变化，请确认后重新提交');
    // Comes before every change below, so that a refusal here leaves stock, coupon and group as
    // they were.
    payFromBalance(me, call.text('password'), due);
    // Cannot fall below zero, because quote has refused any count above the stock.
    spec.stock -= count;
    if (group) spec.group_purchase_stock -= count;
    // The group's stock is a part of the whole stock, not an addition to it. From 10 in all and 8
    // for groups, buying 4 alone leaves 6 and 6, while buying them in a group leaves 6 and 4.
    spec.group_purchase_stock = Math.min(spec.group_purchase_stock, spec.stock);
    // A sale keeps a stock of its own, which falls along with that of the spec.
    if (sale) sale.stock -= count;
    const {freight, packing, logistics_company, boxes} = cost;
    const line = orderLine(offer, price, count);
    // Discount, helper, acg_id and is_forming are spread in only where they apply, so other orders
    // lack these keys. Whether the group is still forming is judged before this order is placed.
    const order = placeOrder({
      order_type: typeOf(item, !!group, !!coupon),
      goods_type: item.goods_type,
      member_id: me.member_id,
      seller_id: item.member_id,
      supplier_id: item.supplier_id,
      goods: [line],
      way,
      receiver: receiverAt(me, shopOf(me.member_id)),
      message: cost.isCollect ? '运费到付' : '',
      ...{freight, packing, logistics_company, boxes},
      ...(coupon && {discount: coupon.discount}),
      ...(group && helper && {helper: helperOf(group, helper, spec, line)}),
      group_purchase_id: group?.group_purchase_id ?? '',
      ...(sale && {acg_id: sale.acg_id}),
      ...(group && joinedOf(group) < group.member_num && {is_forming: true}),
    });
    const {order_id} = order;
    // Has to wait for placeOrder, since the claim records the id of the order it was spent on.
    if (coupon) Object.assign(coupon.claim, {used_at: now(), order_id});
    // Follows placeOrder, so that the new order is already there when the group is looked at.
    if (group) formGroup(group);
    // Read only after formGroup has run, so the text reflects the order's state at the end of the
    // purchase.
    const next = order.is_forming ? '等待成团' : way === 'pickup' ? '请到店自提' : '等待发货';
    return done({order_id}, `下单成功，${next}`);
  }),
  /** What a shop has left over, for others in its city. */
  standin_mall_surplus: opensTo('release_idle', ({me, text, number}) => {
    // Rounding is needed because yuan times 100 is not exact: 19.99 * 100 gives slightly less than
    // 1999. The stock is cut down to whole pieces.
    const [price, stock] = [Math.round(number('price') * 100), Math.floor(number('stock'))];
    need(shopOf(me.member_id)?.complete, '请先完善店铺资料，买家需要您的地址和电话');
    need(text('name'), '请输入花材名称');
    // Tested after rounding, so a price of 0.004 yuan or half a piece counts as 0 and is refused.
    need(price > 0 && stock > 0, '请输入单价和数量');
    const spec = {goods_id: newId(), specifications: '统货', goods_amount: price, stock, goods_status: Status.onSale};
    // Names the member but no supplier_id. Its absence is what typeOf, groupOffer and the list of
    // released goods go by to tell leftovers from a wholesaler's goods.
    const own = {goods_common_id: newId(), member_id: me.member_id, time: now()};
    world.goods.push(makeItem({...own, goods_name: text('name'), specs: [makeSpec(spec)]}));
    return done(undefined, '发布成功');
  }),
  /** What a shop offers of that, sold out or not. */
  standin_mall_released: opensTo('release_idle', ({me}) =>
    done(
      world.goods
        .filter(({member_id, supplier_id}) => member_id === me.member_id && !supplier_id)
        .flatMap(item => item.specs.map(spec => goodsRow({item, spec})))
        .reverse()
        .map(({goods_name, goods_amount, stock}) => ({name: goods_name, about: `库存${stock}`, amount: goods_amount})),
    ),
  ),
  /** What somebody has sold, or what others of the city have sold to them. */
  standin_mall_sold: opensTo('sales_flowers', ({me, text}) => {
    // Any value other than 'get' lists sales.
    const isBought = text('ways') === 'get';
    // Narrows purchases to those made within the city. Sales are listed whatever their type. The
    // cast only satisfies the type of includes.
    const isCitys = ({order_type}: MallOrder) => [HcOrderType.SameCity, HcOrderType.Surplus].includes(order_type as 9);
    // The filters produce a new array, so the sort does not reorder world.mall_orders. Buyers see
    // the order's whole price and a link by order_sn; sellers see incomeOf and a link by order_id.
    return done(
      world.mall_orders
        .filter(order =>
          isBought ? order.member_id === me.member_id && isCitys(order) : order.seller_id === me.member_id,
        )
        .filter(({order_id}) => !text('id') || order_id === text('id'))
        .sort((a, b) => b.paid_at - a.paid_at)
        .map(order => ({
          name: order.goods.map(({goods_name, count}) => `${goods_name}×${count}`).join('、'),
          about: [
            sellerName(isBought ? knownSeller(order) : order.member_id),
            dateText(order.paid_at, 16),
            stateText(order, isBought),
          ].join(' · '),
          amount: yuan(isBought ? amountOf(order) : incomeOf(order)),
          url: isBought
            ? `HcOrderDetailPage?order_sn=${order.order_sn}`
            : `HcSOrderDetailPage?order_id=${order.order_id}`,
        })),
    );
  }),
};
