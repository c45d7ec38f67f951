import type {Params} from '../../../api/APIHelper';
import {sentArea} from '../../../model/area';
import {isNoInvoice} from '../../../model/invoice';
import {PlaceMode, type PlaceOrderInputInfo, sentDate} from '../../../model/order';
import {cents} from '../../../util';
import type {PlaceFields} from './fields';

/** The paths on which an order is released, by what it was before. */
export function releasePath({order_id, orderType}: PlaceOrderInputInfo) {
  if (!order_id) return 'buyer_new_release_order';
  const type = String(orderType ?? '');
  if (type === '5') return 'buyer_new_three_release_order';
  return type === '2' ? 'buyer_new_reorder' : 'buyer_new_api_release_order';
}

/** A price below this part of the average counts as low: hardly any shop takes such an order. */
const FAIR_SHARE = 0.8;
/** Whether to warn of a low price; only for orders of the pool. */
export const isPriceLow = ({placeMode, price}: PlaceFields, avgPrice: string): boolean =>
  placeMode === PlaceMode.MODE_NORMAL && cents(price) < cents(avgPrice) * FAIR_SHARE;

/** The form in the fields that the platform takes. */
export function releaseRequest(fields: PlaceFields, input: PlaceOrderInputInfo): Params {
  const {selectAddress: to, choosePlaceData, placeMode, storeData, store_area_data, invoice, order_info} = fields;
  const path = releasePath(input);
  const isPickUp = fields.deliveryType === '2';
  const address = `${to.address ?? ''}${to.address_detail ?? ''}`;
  const assigned = placeMode === PlaceMode.MODE_ASSIGN;
  return {
    ...(input.order_id && {order_id: input.order_id}),
    ...(input.parent_id && {parent_id: input.parent_id}),
    ...sentArea(to),
    area_info: to.area ?? '',
    address_id: to.address_id || to.id || '',
    receive_address: address,
    address,
    longitude: to.longitude ?? '',
    latitude: to.latitude ?? '',
    receive_name: to.name ?? '',
    receive_mobile: to.phone ?? '',
    ...sentDate(fields.dateInfo),
    goods_arr: choosePlaceData.goods.map(entry => ({
      order_id: entry.order_id,
      nk_goods_id: entry.nk_goods_id ?? '',
      goods_material: entry.goods_material ?? '',
      goods_image: entry.goods_image,
      goods_image_picture: entry.goods_image_picture ?? entry.goods_image,
      quantity: Number(entry.quantity) || 1,
    })),
    goods_type: fields.tag,
    order_type: placeMode,
    store_id: assigned ? (storeData.store_id ?? '') : '',
    order_amount: fields.price,
    sales_price: fields.salePrice,
    send_name: fields.placeName,
    send_mobile: fields.placeTel,
    card_description: fields.card.text,
    remark: fields.mark.text,
    deliver_type: fields.deliveryType,
    is_examine: fields.isNeedAudit && !isPickUp ? '1' : '0',
    invoice_open: isNoInvoice(invoice) ? '0' : '1',
    invoice_company: isNoInvoice(invoice) ? '' : (invoice.invoice_company ?? ''),
    invoice_duty: isNoInvoice(invoice) ? '' : (invoice.invoice_duty ?? ''),
    is_check_wx_follow: 1,
    seller_order: order_info.seller_order ?? '',
    order_source: order_info.order_source ?? '',
    ...(['buyer_new_reorder', 'buyer_new_api_release_order'].includes(path) && {
      three_store_id: order_info.three_store_id ?? '',
    }),
    // The shop was found because it pays for it: '2' in its district, '1' in its city.
    ...(assigned &&
      Object.keys(store_area_data).length > 0 && {is_ad: Number(store_area_data.area?.id) > 0 ? '2' : '1'}),
  };
}
