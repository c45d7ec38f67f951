/*
 * Turns stored orders into the fields that clients read, without changing them. `orderView`
 * supplies everything but the goods, which come in several shapes for lists, details, forms and
 * short lines, all drawn from the same helpers. What a reader sees depends on who asks: the
 * releaser, the shop that took the order, or anybody else. `contactsFor` narrows this further for
 * employees by returning blank fields to lay over a view. Stored amounts are in hundredths and
 * pass through `yuan` on the way out.
 */
import {orderLimit} from '../../../src/model/limits';
import {OrderState, OrderStates, stateText as wordsFor} from '../../../src/model/order';
import type {Call} from '../answers';
import {pdfPage} from '../invoices/pdf';
import {orderInvoiceStatus} from '../invoices/states';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {kilometres} from '../places/spots';
import {isPrinted} from '../printers/printing';
import {findMember, findShop, flag, isRelated, now, shopOf, world} from '../world';
import {hasSide} from './access';
import {deliveriesWith, subsidyOf} from './flow';
import type {Order, OrderImage} from './records';

/** Photos as they are added to an order. */
export const takenNow = (names: string[]): OrderImage[] => names.map(name => ({name, time: now()}));
/** `since`: when those were taken that do not say so. */
const photos = (images: OrderImage[], since: number) =>
  images.map(({name, is_no_qualified = '0', time = since}) => ({
    img_url: pictureUrl(name),
    big_img_url: pictureUrl(name),
    is_no_qualified,
    add_time: time || '',
  }));

/**
 * Two situations are caught before the shared wording applies, because they depend on more than
 * the state: whether a rider has set out, and whether money really went back.
 */
export function stateText(order: Order): string {
  const {order_state, sent_at, refunded, receive_way} = order;
  if (order_state === OrderState.onTheWay && !sent_at) return '等待骑手接单';
  // The shop had nothing left to pay it with.
  if (order_state === OrderState.refunded && !refunded) return '售后完成';
  // The shared function reads the delivery way as `deliver_type`, while the order keeps it as
  // `receive_way`.
  return wordsFor({...order, deliver_type: receive_way});
}

/** Goods in the one shape that all lists and details share. */
export const goodsView = (order: Order) =>
  order.goods.map(({images, material, quantity}) => ({
    goods_image: images.map(pictureUrl),
    goods_image_picture: images.map(pictureUrl),
    goods_material: material,
    quantity: String(quantity),
  }));

/** A picture, or the list that the releaser wrote of the order. */
function attachmentUrl(name: string, order: Order): string {
  // The ending alone decides: `documents/order-list.pdf` is written afresh from the order on each
  // call, anything else is treated as a picture.
  if (!name.endsWith('.pdf')) return pictureUrl(name);
  const facts = [
    `送达时间：${order.delivery_date}`,
    `收货地址：${order.area_info}${order.receive_address}`,
    `收货人：${order.receive_name}　${order.receive_mobile}`,
    ...order.goods.map(({material, quantity}) => `商品：${material}　x${quantity}`),
  ];
  // One line per fact, 32 apart below the title at 60: the three fixed facts stand at 110, 142 and
  // 174, and the first goods at 206.
  const lines = facts.map((text, at) => ({x: 40, y: 110 + at * 32, text}));
  // The name goes behind `#`, outside the base64 data, so the address still ends in .pdf and can
  // be recognised by it.
  return `data:application/pdf;base64,${pdfPage([{x: 40, y: 60, text: '订单清单', size: 20}, ...lines], [])}#${name}`;
}

/** What stands in place of the goods, where the releaser has sent files. */
export const filesOf = (order: Order) => order.attachments.map(name => attachmentUrl(name, order));
/** How many pieces there are, of all goods. */
export const piecesOf = ({goods}: Order) => String(goods.reduce((sum, {quantity}) => sum + quantity, 0));
/** What was ordered, as lists have it. */
export const listedGoods = (order: Order) => ({order_goods: goodsView(order), attachment: filesOf(order)});
/** As details have it. */
export const detailedGoods = (order: Order) => ({
  goods_arr: goodsView(order),
  quantity: piecesOf(order),
  attachments: filesOf(order),
});
/** As forms have it: one by one, and all in one. */
export const goodsForForms = (order: Order) => ({
  is_new_info: 1,
  goods_arr: goodsView(order),
  goods_materials: order.goods.map(({material}) => material).join('；'),
  goods_images: order.goods.flatMap(({images}) => images.map(pictureUrl)),
  quantity: piecesOf(order),
  attachment: filesOf(order),
});
/** In a few words, with one picture. */
export const goodsInShort = (order: Order) => ({
  goods_thumb: pictureUrl(order.goods[0]?.images[0] ?? ''),
  goods_material: order.goods[0]?.material ?? '',
  quantity: piecesOf(order),
});

/** A shop has or had the order: every state after the taking, those of after-sale cases too. */
const isTaken = ({order_state}: Order) =>
  ![...OrderStates.unpublished, ...OrderStates.waiting, OrderState.expired, OrderState.cancelled].includes(order_state);

/**
 * Used only when the order has no `examine_desc` of its own, as order 725 does. A status without
 * an entry here gives an empty text.
 */
const examineNotes: Record<string, string> = {
  1: '该订单需要审核花图，请在配送前上传完工实拍图。',
  2: '花图审核中，审核通过后即可配送。',
  4: '花图审核未通过，请重新上传。',
};

/**
 * Removes names and phone numbers for employees who may not know them: those without the right to orders, and in orders
 * of their own shop those who do not work on them.
 */
export function contactsFor(call: Call, order: Order) {
  const isOwn = call.member?.member_id === order.member_id;
  // The right to orders is always needed. For another shop's order it is enough; for one of their
  // own shop the employee must also be on the releasing side of it.
  const mayKnow = call.may(orderLimit) && (!isOwn || hasSide(call, 'member_id', order));
  // Blank values rather than missing keys, so the result has to be spread after the view to
  // overwrite its fields. The empty object leaves the view as it is.
  return mayKnow ? {} : {receive_name: '', receive_mobile: '', send_name: '', send_mobile: '', sales_price: ''};
}

/** The order as everybody reads it, but for its goods; who is not part of it sees no names and phones. */
export function orderView(order: Order, viewer?: Member) {
  const releaser = findMember(order.member_id);
  const shop = findShop(order.store_id);
  // Distance is measured from the reader's own shop, so that each shop sees its own way to the
  // receiver. The releaser, and a reader without a shop, get the shop of the order instead.
  const place = (viewer && viewer.member_id !== order.member_id && shopOf(viewer.member_id)) || shop;
  // Being named in `to_id` is not enough: a shop that was assigned an order but has not taken it
  // yet sees no names or phones. Without a viewer nobody is known.
  const known =
    !!viewer && (viewer.member_id === order.member_id || (viewer.member_id === order.to_id && isTaken(order)));
  const hidden = (text: string) => (known ? text : '');
  // From here on `deliver_type` tells how the order was actually sent, before that how it was
  // meant to be.
  const started = [OrderState.onTheWay, OrderState.delivered, OrderState.finished].includes(order.order_state);
  // Won and lapsed bids do not count. A running one also lets the releaser of an open order choose
  // another shop.
  const bids = world.bids.filter(({order_id, state}) => order_id === order.order_id && state === 'running').length;
  const weeks = deliveriesWith(order);
  // The shop receives the amount plus subsidy, less refunds and `extract_money`: 17000 with 5000
  // refunded and neither of the others leaves 12000. An open order whose `expires_at` has been
  // reached already reads as expired with a limit of 0, even while its stored state is still open.
  // `is_security_deposit` is also set when no shop is named, so only a named shop without a
  // deposit clears it.
  return {
    order_id: order.order_id,
    order_sn: order.order_sn,
    seller_order: order.seller_order,
    order_source: order.order_source,
    order_source_str: order.order_source_str,
    three_store_id: order.three_store_id,
    third_store_name: order.third_store_name,
    add_time: order.add_time,
    parent_id: order.parent_id,
    order_type: order.order_type,
    order_state: order.order_state,
    status_info: stateText(order),
    order_amount: yuan(order.order_amount),
    // What the releaser's customer paid is the releaser's business.
    sales_price: order.sales_price && order.member_id === viewer?.member_id ? yuan(order.sales_price) : '',
    extract_money: yuan(order.extract_money),
    real_receive_money: yuan(order.order_amount + subsidyOf(order) - order.refunded - order.extract_money),
    refund_buy_amount: yuan(order.refunded),
    member_id: order.member_id,
    member_name: releaser?.member_name ?? '',
    member_avatar: pictureUrl(releaser?.avatar ?? ''),
    to_id: order.to_id,
    store_id: order.store_id,
    store_name: shop?.store_name ?? '',
    store_label: pictureUrl(shop?.store_label ?? ''),
    accept_order_store:
      shop && isTaken(order)
        ? {store_id: shop.store_id, store_name: shop.store_name, store_label: pictureUrl(shop.store_label)}
        : {},
    is_security_deposit: flag(!order.to_id || order.to_id === '0' || findMember(order.to_id)?.deposit),
    receive_name: hidden(order.receive_name),
    receive_mobile: hidden(order.receive_mobile),
    receive_address: order.receive_address,
    area_info: order.area_info,
    province_id: order.province_id,
    city_id: order.city_id,
    area_id: order.area_id,
    x_axis: order.x_axis,
    y_axis: order.y_axis,
    store_x_axis: place?.x_axis ?? '',
    store_y_axis: place?.y_axis ?? '',
    distance: kilometres(order.x_axis, order.y_axis, place?.x_axis ?? '', place?.y_axis ?? ''),
    send_name: hidden(order.send_name),
    send_mobile: hidden(order.send_mobile),
    card_description: order.card_description,
    remark: order.remark,
    seller_remark: viewer?.member_id === order.to_id ? order.seller_remark : '',
    delivery_date: order.delivery_date,
    delivery_time: order.delivery_time,
    istimer: order.istimer,
    deliver_type: started ? order.sent_by || '0' : order.receive_way,
    examine_status: order.examine_status,
    examine_desc: order.examine_desc || (examineNotes[order.examine_status] ?? ''),
    bd_deliver_id: order.deliver_id,
    deliver_mobile: order.deliver_mobile,
    send_img_arr: photos(order.send_images, order.sent_at || order.taken_at),
    confirm_img_arr: photos(order.confirm_images, order.delivered_at),
    ismobile: flag(order.ismobile),
    is_baoyue: flag(order.is_baoyue),
    baoyue_count: String(weeks.length),
    baoyue_list: weeks.map(week => ({
      order_id: week.order_id,
      order_amount: yuan(week.order_amount),
      quantity: String(week.goods[0]?.quantity ?? 1),
      goods_thumb: pictureUrl(week.goods[0]?.images[0] ?? ''),
      goods_material: week.goods[0]?.material ?? '',
      delivery_date: week.delivery_date,
    })),
    is_problem_order: order.is_problem_order ? 1 : 0,
    problem_txt: order.problem_txt,
    problem_desc_txt: order.is_problem_order
      ? `完成此补贴单，最高可获得订单金额${order.max_rebate_rate}%的现金补贴，越早接单补贴越高。`
      : '',
    rebate_money: yuan(order.rebate_money),
    max_rebate_rate: String(order.max_rebate_rate),
    is_jd_dada: flag(order.is_jd_dada),
    is_order_good: flag(order.is_order_good),
    is_no_info: flag(order.is_no_info),
    is_skdd: order.order_source === '22' && order.is_no_info ? 1 : 0,
    isinvoice: order.invoice_open ? 1 : 0,
    invoice_open: flag(order.invoice_open),
    invoice_company: order.invoice_company ?? '',
    invoice_duty: order.invoice_duty ?? '',
    goods_type: order.goods_type ?? '0',
    invoice_status: orderInvoiceStatus(order),
    refund_num: String(order.refund_num),
    have_refund_num: order.have_refund_num,
    is_printed: flag(isPrinted(order)),
    last_notice_time: order.last_notice_time,
    yes_remind_send: order.reminded,
    bid_count: String(bids),
    bid_store_num: String(bids),
    if_select_other_store: order.order_state === OrderState.open && (!!order.refused_by || bids > 0),
    is_hezuo_store: isRelated(order.member_id, order.to_id, 'cooperates') ? '1' : '2',
    expired_time: order.expires_at,
    limit_time: String(order.order_state === OrderState.open ? Math.max(0, order.expires_at - now()) : 0),
    is_expired: flag(
      order.order_state === OrderState.expired || (order.order_state === OrderState.open && order.expires_at <= now()),
    ),
  };
}
