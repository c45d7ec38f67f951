import {HcOrderType} from '../../../src/Page/Supplier/orders/records';
import {type Besides, type Call, done, type HandlersOf, need, opensTo} from '../answers';
import type {Cents, Member, Shop} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {metresBetween} from '../places/spots';
import {placeName} from '../places/tree';
import {newId, now, shopOf, world} from '../world';
import {unitName} from './categories';
import {cityOf} from './freight';
import {makeItem, makeSpec, type Offer, Status, sizeText} from './goods';
import {placeOrder} from './orderFlow';
import type {MallOrder, OrderLine, Receiver} from './orderRecords';
import {type Cost, costOf} from './price';
import type {GoodsSpec} from './records';
import {findStall, sellerName, sellerPicture, sellsInCity} from './stalls';

/** Everything that can be bought, or one spec of it. */
export const offers = (): Offer[] =>
  world.goods.flatMap(item =>
    item.specs
      .filter(({goods_status, stock}) => goods_status === Status.onSale && stock > 0)
      .map(spec => ({item, spec})),
  );
export const findOffer = (goodsId: string) => offers().find(({spec}) => spec.goods_id === goodsId);

/** Specs in a running activity; '2' is the flash sale. */
export const inActivity = (id: string) =>
  world.activity_entries.filter(
    ({active_id, acg_check, acg_status, starts, ends}) =>
      active_id === id && acg_check === 1 && acg_status === 1 && starts <= now() && now() < ends,
  );
export const openGroups = () =>
  world.group_buys.filter(({starts, ends, is_examine}) => !is_examine && starts <= now() && now() < ends);

/** What a piece costs at the moment: in a group, in the flash sale for as many as it allows, else as listed. */
export function priceOf({goods_id, goods_amount, group_purchase_amount}: GoodsSpec, groupId = '', count = 1): Cents {
  const group = openGroups().find(({group_purchase_id}) => group_purchase_id === groupId);
  if (group?.goods_ids.includes(goods_id)) return group_purchase_amount;
  const sale = inActivity('2').find(entry => entry.goods_id === goods_id);
  return sale && count <= sale.stock && (!sale.limit || count <= sale.limit) ? sale.price : goods_amount;
}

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
  list_price: spec.goods_amount,
  count,
  weight: spec.weight,
});

const typeOf = ({supplier_id}: Offer['item'], groupId: string) => {
  if (!supplier_id) return HcOrderType.Surplus;
  if (sellsInCity(supplier_id)) return HcOrderType.SameCity;
  return groupId ? HcOrderType.Group : HcOrderType.normal;
};
/** The flowers go to the buyer's shop. */
export function receiverAt(member: Pick<Member, 'truename' | 'mobile'>, shop?: Shop): Receiver {
  const area = [shop?.province_id, shop?.city_id, shop?.area_id].map(id => placeName(id ?? ''));
  return {
    area: area as Receiver['area'],
    address: shop?.store_address ?? '',
    name: member.truename,
    mobile: member.mobile,
  };
}

const wayNames = {logistics: '物流发货', delivery: '送货上门', pickup: '到店自提'};
/** How a buyer can get something; the first way is the usual one. */
function waysTo(buyer: Member, {item}: Offer): MallOrder['way'][] {
  const stall = findStall(item.supplier_id);
  const shop = shopOf(buyer.member_id);
  // What a shop has left over is fetched there.
  if (!stall) return ['pickup'];
  if (!sellsInCity(item.supplier_id)) return shop ? ['logistics'] : [];
  const {address, self_pickup_open, delivery_open, city_logistics_open} = stall;
  const isNear = !!shop && !!address && cityOf(shop) === cityOf(address);
  return [
    ...(isNear && delivery_open ? ['delivery' as const] : []),
    ...(shop && !isNear && city_logistics_open ? ['logistics' as const] : []),
    ...(address && self_pickup_open ? ['pickup' as const] : []),
  ];
}

interface Wanted {
  offer: Offer;
  count: number;
  way: MallOrder['way'];
  price: Cents;
}
/** What somebody wants to buy on the mall's page, and what it costs. */
function quote({me, text, number}: Call): Wanted & {ways: MallOrder['way'][]; cost: Cost} {
  const offer = findOffer(text('goods_id'));
  need(offer, '该花材已售完');
  const {item, spec} = offer;
  const stall = findStall(item.supplier_id);
  const count = Math.floor(number('count', 1));
  need(item.member_id !== me.member_id, '不能购买自己店铺的花材');
  need(!stall || stall.is_open, '店铺休息中，暂时无法下单');
  need(count > 0, '请输入购买数量');
  need(count <= spec.stock, `库存不足，最多可买${spec.stock}件`);
  const ways = waysTo(me, offer);
  need(
    ways.length,
    shopOf(me.member_id) ? '商家未开启可用的配送方式，暂时无法下单' : '请先完善店铺资料，花材将送到您的店铺',
  );
  const way = ways.find(each => each === text('way')) ?? ways[0]!;
  const price = priceOf(spec, text('group_purchase_id'), count);
  const wanted = {offer, count, way, price, ways};
  const goods = price * count;
  if (!stall) {
    const nothing = {freight: 0, packing: 0, logistics_company: '', boxes: [], isCollect: false};
    return {...wanted, cost: {goods, total: goods, ...nothing}};
  }
  const [shop, {address}] = [shopOf(me.member_id), stall];
  const point = (place?: {x_axis: string; y_axis: string}): [number, number] => [
    Number(place?.x_axis),
    Number(place?.y_axis),
  ];
  const cost = costOf(
    {
      lines: [{price, count, weight: spec.weight, exempt_nums: item.is_exempt ? item.exempt_nums : 0}],
      goods_type: item.goods_type,
      way,
      city: cityOf((way === 'pickup' ? address : shop)!),
      metres: metresBetween(point(address), point(shop)),
    },
    stall,
  );
  return {...wanted, cost};
}

/** Buying on the mall's own pages. */
export const purchaseHandlers: HandlersOf &
  Besides<'standin_mall_goods' | 'standin_mall_price' | 'standin_mall_buy' | 'standin_mall_surplus'> = {
  standin_mall_goods: opensTo('everybody', call => {
    const [supplier, goods] = [call.text('supplier_id'), call.text('goods_id')];
    return done(
      offers()
        .filter(({item, spec}) => (!supplier || item.supplier_id === supplier) && (!goods || spec.goods_id === goods))
        .map(offer => ({
          ...goodsRow(offer),
          price: yuan(priceOf(offer.spec, call.text('group_purchase_id'))),
          group_purchase_id: call.text('group_purchase_id'),
          image: pictureUrl(offer.item.media[0] ?? ''),
        })),
    );
  }),
  /** What a purchase costs, before it is made. */
  standin_mall_price: opensTo('everybody', call => {
    const {cost, way, ways, price} = quote(call);
    return done({
      way,
      ways: ways.map(each => ({way: each, name: wayNames[each]})),
      price: yuan(price),
      goods: yuan(cost.goods),
      freight: cost.isCollect ? '到付' : `¥${yuan(cost.freight)}`,
      packing: yuan(cost.packing),
      total: yuan(cost.total),
    });
  }),
  standin_mall_buy: opensTo('buy_flowers', call => {
    const {me} = call;
    const {offer, count, way, price, cost} = quote(call);
    const {item, spec} = offer;
    need(me.balance >= cost.total, '余额不足，请先充值');
    spec.stock -= count;
    spec.group_purchase_stock = Math.min(spec.group_purchase_stock, spec.stock);
    const sale = inActivity('2').find(({goods_id}) => goods_id === spec.goods_id);
    if (sale && price === sale.price) sale.stock -= count;
    const {freight, packing, logistics_company, boxes} = cost;
    const group_purchase_id = openGroups().some(group => group.group_purchase_id === call.text('group_purchase_id'))
      ? call.text('group_purchase_id')
      : '';
    const {order_id} = placeOrder({
      order_type: typeOf(item, group_purchase_id),
      goods_type: item.goods_type,
      member_id: me.member_id,
      seller_id: item.member_id,
      supplier_id: item.supplier_id,
      goods: [orderLine(offer, price, count)],
      way,
      receiver: receiverAt(me, shopOf(me.member_id)),
      message: '',
      freight,
      packing,
      logistics_company,
      boxes,
      group_purchase_id,
    });
    return done({order_id}, '下单成功，等待发货');
  }),
  /** What a shop has left over, for others in its city. */
  standin_mall_surplus: opensTo('release_idle', ({me, text, number}) => {
    const [price, stock] = [Math.round(number('price') * 100), Math.floor(number('stock'))];
    need(text('name'), '请输入花材名称');
    need(price > 0 && stock > 0, '请输入单价和数量');
    const spec = {goods_id: newId(), specifications: '余货', goods_amount: price, stock, goods_status: Status.onSale};
    const own = {goods_common_id: newId(), member_id: me.member_id, time: now()};
    world.goods.push(makeItem({...own, goods_name: text('name'), specs: [makeSpec(spec)]}));
    return done(undefined, '发布成功');
  }),
};
