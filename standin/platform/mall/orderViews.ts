/*
 * Turns stored orders into what the pages show: state and refund texts, lists of goods, where to
 * fetch them, and the full detail that draws these together. It reads the world at the time of the
 * call and changes no record. `isBuyer` chooses the side that is looking, which alters some
 * wording and whether the seller is named. Money goes in as hundredths and comes out as text in
 * yuan. An open after-sale case outranks the order's own state, so that the state text does not
 * tell of shipping while a refund is being settled.
 */
import {
  type HcOrderDetail,
  HcOrderType,
  type ListedGoods,
  type OrderGoods,
} from '../../../src/Page/Supplier/orders/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, findMember, now, shopOf, world} from '../world';
import {awaitsReview, hasReview, openRefundOf} from './orderFlow';
import {missingOf} from './orderMoney';
import type {MallOrder, OrderLine} from './orderRecords';
import type {MallRefund} from './refundRecords';
import {creditOf} from './settings';
import {findStall, sellerName} from './stalls';

/** Whom its buyer has bought it from. */
export const knownSeller = ({helper, seller_id}: MallOrder): string =>
  helper?.isOwnName ? helper.member_id : seller_id;
/** The same with its stall, where it has one. */
export const sellersOf = (order: MallOrder): HcOrderDetail['order_list'] => {
  // When a helper sells under its own name, the buyer sees that helper alone. The supplier id is
  // left empty and the grade left out, so that the supplier behind it does not show.
  const {helper, supplier_id} = order;
  const supplier_name = sellerName(knownSeller(order));
  return helper?.isOwnName
    ? [{supplier_id: '', supplier_name}]
    : [{supplier_id, supplier_name, supplier_grade: levelOf(supplier_id)}];
};

/** The last after-sale case of an order. */
export const refundOf = ({order_id}: MallOrder): MallRefund | undefined =>
  world.mall_refunds.findLast(refund => refund.order_id === order_id);

/**
 * The checks run from the strongest to the weakest, and the first that fits wins. Moving one
 * changes what is shown: a forming group that is to be fetched must read as forming, not as ready.
 */
export function stateText(order: MallOrder, isBuyer = false): string {
  const refund = openRefundOf(order);
  if (refund) return refund.state === '4' ? '平台仲裁中' : '售后中';
  // A group that did not form ends in state '5' with `is_forming` still set. That tells its refund
  // from one after a sale, so this must come before the plain check for forming groups. Only the
  // seller's side is told that a review is still due.
  if (order.order_state === '5')
    return order.refunded
      ? order.is_forming
        ? '未成团，已退款'
        : '售后完成'
      : awaitsReview(order) && !isBuyer
        ? '待评价'
        : '已完成';
  if (order.is_forming) return '待成团';
  if (order.way === 'pickup') return '待自提';
  // Only a paid order asks how it travels; once shipped, it waits for receipt either way.
  return order.order_state === '2' ? (order.way === 'delivery' ? '待配送' : '待发货') : '待收货';
}
/** How the last after-sale case stands, in words for either side; '' once it was given up. */
export function refundText(order: MallOrder, isBuyer = false): string {
  const refund = refundOf(order);
  if (!refund) return '';
  const {state, amount, ruling, claimed} = refund;
  const claim = claimed ? `，赔付${yuan(claimed)}元` : '';
  // The numeric keys become text, so they match a state such as '3'. State 3 shows the total
  // refunded on the order, state 5 the sum that was ruled: case 6603 reads 52.00 plus its claim. A
  // state without an entry gives an empty text.
  const texts: Record<string, string> = {
    1: isBuyer ? `已申请退款${yuan(amount)}元，等待商家处理` : `买家申请退款${yuan(amount)}元`,
    2: isBuyer ? '商家已处理，请您确认' : '等待买家确认处理结果',
    3: `已退款${yuan(order.refunded)}元${claim}`,
    4: '平台仲裁中',
    5: ruling?.amount ? `仲裁完成，已退款${yuan(ruling.amount)}元${claim}` : '仲裁完成，不退款',
  };
  return texts[state] ?? '';
}

export const listedGoods = ({goods}: MallOrder): ListedGoods[] =>
  goods.map(({goods_name, thumbnail, count}) => ({
    goods_name,
    goods_image: pictureUrl(thumbnail),
    goods_number: count,
  }));
/**
 * The goods at the price paid, without freight, packing or discount: two pieces at 900 give 18.00.
 * Pieces that did not come are still counted.
 */
export const goodsPrice = ({goods}: MallOrder): string =>
  yuan(goods.reduce((sum, {price, count}) => sum + price * count, 0));

/** What was ordered and did not come. */
export const missingGoods = (order: MallOrder) =>
  order.goods
    .filter(line => missingOf(order, line))
    .map(line => ({
      goods_name: line.goods_name,
      specifications: line.specifications,
      out_of_stock_quantity: missingOf(order, line),
      goods_unit: order.goods_type === 1 ? '扎' : '件',
    }));

/**
 * Takes the order first and the line second, so that it can be handed to `map`; the line alone
 * cannot tell how many pieces are missing. `goods_price` is the list price, and what was really
 * paid per piece stands in `goods_pay_price`. A content of 0 shows as an empty text in the two
 * unit numbers.
 */
const goodsView =
  (order: MallOrder) =>
  (line: OrderLine): OrderGoods => ({
    goods_id: line.goods_id,
    goods_image: pictureUrl(line.thumbnail),
    goods_name: line.goods_name,
    origin_price: yuan(line.list_price),
    goods_price: yuan(line.list_price),
    goods_pay_price: yuan(line.price),
    specifications: line.specifications,
    goods_description: line.description,
    flower_head: line.flower_head,
    maturity: line.maturity,
    goods_num: line.content,
    goods_unit_num: line.content || '',
    goods_unit_number: line.content || '',
    goods_unit: line.unit,
    goods_number: line.count,
    out_of_stock_quantity: missingOf(order, line),
    total_goods_amount: yuan(line.price * line.count),
  });

/** Everybody who has bought with the same group, the first one first. */
const teamOf = ({group_purchase_id}: MallOrder) =>
  world.mall_orders
    .filter(order => group_purchase_id && order.group_purchase_id === group_purchase_id)
    .sort((a, b) => a.paid_at - b.paid_at)
    .map(({member_id, paid_at}) => ({
      member_avatar: pictureUrl(findMember(member_id)?.avatar ?? ''),
      member_name: sellerName(member_id),
      add_time: dateText(paid_at, 16).slice(5),
    }));

/** 1 to 3 by what its credit says of a supplier; 0 for a shop that sells what it has left. */
function levelOf(supplierId: string): number {
  // A supplier without a stall scores 0 and so gets level 0. The limits belong to the higher
  // level: 9 gives 3, 6 gives 2, and anything above 0 but below 6 gives 1.
  const stall = findStall(supplierId);
  const score = stall ? creditOf(stall) : 0;
  return score >= 9 ? 3 : score >= 6 ? 2 : score > 0 ? 1 : 0;
}

/** Where a buyer fetches the goods, and when next: after closing time that is tomorrow. */
export function pickupAt({
  supplier_id,
  seller_id,
  received_at = 0,
}: Pick<MallOrder, 'supplier_id' | 'seller_id'> & Partial<MallOrder>): {time: string; place: string; mobile: string} {
  const [stall, shop] = [findStall(supplier_id), shopOf(seller_id)];
  // The hours of a stall win over those of the shop, and a shop without hours counts as open from
  // 09:00 to 18:00.
  const [opens, closes] = stall
    ? stall.hours.map(hour => `${hour}:00`)
    : [shop?.working_start_time || '09:00', shop?.working_end_time || '18:00'];
  const moment = received_at || now();
  // The times are compared as text, which works while hours have two digits. With closing at
  // 20:00, 19:59 still means today and 20:00 means tomorrow. An order already received keeps the
  // day of its receipt.
  const day = !received_at && dateText(moment, 16).slice(11) >= closes! ? moment + DAY : moment;
  // With neither a stall address nor a shop the parts are empty texts, so the place can still be
  // put together.
  const {province_id = '', city_id = '', area_id = ''} = stall?.address ?? shop ?? {};
  const street = stall?.address ? `${stall.address.name}${stall.address.detail}` : (shop?.store_address ?? '');
  // A municipality is its own province.
  const area = new Set([province_id, city_id, area_id].map(placeName));
  return {
    time: `${dateText(day, 10)} ${opens}-${closes}`,
    place: `${[...area].join('')}${street}`,
    mobile: shop?.store_mobile || findMember(seller_id)?.mobile || '',
  };
}
/** What has happened to an order, the latest first. While it waits to be fetched, its place is said on top. */
function logOf(order: MallOrder): HcOrderDetail['order_log'] {
  // `map` makes a new list, so the push and the reversal below leave the stored log as it is.
  const log = order.log.map(({text, time}) => ({log_msg: text, log_time_txt: dateText(time, 16)}));
  // Compares with the wording of `stateText`, so both have to change together. An open case or a
  // forming group gives another text and thus no pickup line. The line is added last because the
  // reversal then puts it on top.
  if (stateText(order) === '待自提') {
    const {place, mobile} = pickupAt(order);
    log.push({log_msg: `自提地址：${place}，电话：${mobile}`, log_time_txt: dateText(order.paid_at, 16)});
  }
  return log.reverse();
}

/**
 * Without `isBuyer` this is the seller's view.
 */
export function orderDetail(order: MallOrder, isBuyer = false): HcOrderDetail {
  const {receiver, shipment, way} = order;
  const [province_name, city_name, area_name] = receiver.area;
  const isPickup = way === 'pickup';
  // Spreading a false condition adds nothing, so `ziti_info` and `comment` are absent, not empty,
  // where they do not apply. The cast to 9 only satisfies the type of `includes`. The review has a
  // fixed text and is dated one day after receipt.
  return {
    order_id: order.order_id,
    order_sn: order.order_sn,
    order_type: order.order_type,
    goods_type: order.goods_type,
    order_state_string: stateText(order, isBuyer),
    order_log: logOf(order),
    ...{province_name, city_name, area_name, address_info: receiver.address},
    consignee_name: receiver.name,
    consignee_mobile: receiver.mobile,
    order_message: order.message,
    add_time: order.paid_at,
    delivery_time: shipment?.time ?? 0,
    is_city_order: [HcOrderType.SameCity, HcOrderType.Surplus].includes(order.order_type as 9) ? 1 : 0,
    city_delivery_type: isPickup ? 2 : 1,
    ...(isPickup && {ziti_info: {ziti_time: pickupAt(order).time}}),
    // Its seller knows itself.
    order_list: isBuyer ? sellersOf(order) : [],
    order_goods: order.goods.map(goodsView(order)),
    total_goods_pay_price: goodsPrice(order),
    is_group_order: order.group_purchase_id ? 1 : 0,
    team_data: teamOf(order),
    refund_id: refundOf(order)?.refund_id ?? '',
    order_refund_txt: refundText(order, isBuyer),
    ...(hasReview(order) && {
      comment: {
        score: 5,
        content: '系统默认好评：买家对本次交易很满意。',
        add_time: dateText(order.received_at + DAY, 16),
      },
    }),
  };
}
