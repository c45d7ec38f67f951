import {addressOfOrder, type ConsigneeAddress} from '../../../model/address';
import type {CityData} from '../../../model/area';
import {type InvoiceTitle, noInvoice} from '../../../model/invoice';
import {
  type DateInfo,
  dateOfOrder,
  goodsOfOrder,
  isPickUp,
  noDate,
  noGoods,
  PlaceMode,
  type PlaceOrderGoods,
  pickedDate,
  type StoredOrder,
} from '../../../model/order';
import type {ShopRecord} from '../../../model/shop';
import {type Flag, isOff, isOn} from '../../../util';

/** Fields of a loaded order that its release passes on. */
interface KeptInfo {
  seller_order?: string;
  order_source?: string;
  three_store_id?: string;
  /** Placed as files, which stay with the order: it has no goods of its own. */
  attachment?: string[];
}

/** What the florist fills in. */
export interface PlaceFields {
  selectAddress: Partial<ConsigneeAddress>;
  dateInfo: DateInfo;
  /** '0' delivered, '2' fetched by the customer. */
  deliveryType: string;
  choosePlaceData: PlaceOrderGoods;
  price: string;
  /** What the florist's own customer pays. */
  salePrice: string;
  placeMode: PlaceMode;
  storeData: ShopRecord;
  /** Where the chosen shop was found as a promoted one. */
  store_area_data: CityData;
  placeName: string;
  placeTel: string;
  card: {text: string};
  mark: {text: string};
  /** 0 flowers, 1 a cake. */
  tag: number;
  isNeedAudit: boolean;
  invoice: InvoiceTitle;
  order_info: KeptInfo;
}
export const emptyFields: PlaceFields = {
  selectAddress: {},
  dateInfo: noDate,
  deliveryType: '0',
  choosePlaceData: noGoods,
  price: '',
  salePrice: '',
  placeMode: PlaceMode.MODE_NORMAL,
  storeData: {},
  store_area_data: {},
  placeName: '',
  placeTel: '',
  card: {text: ''},
  mark: {text: ''},
  tag: 0,
  isNeedAudit: false,
  invoice: noInvoice,
  order_info: {},
};

/** An order as `buyer_show_new` gives it to this form. */
interface OrderInfo extends StoredOrder {
  sales_price?: string;
  goods_type?: Flag;
  invoice_open?: Flag;
  invoice_company?: string;
  invoice_duty?: string;
  seller_order?: string;
  three_store_id?: string;
}

const amountOf = (amount: string | undefined) => (Number(amount) > 0 ? String(amount) : '');

/** A loaded order in the fields of the form. */
export function fieldsOfOrder(order: OrderInfo): Partial<PlaceFields> {
  const due = dateOfOrder(order);
  const isOwnMode = ['1', '2', '3'].includes(String(order.order_type));
  return {
    selectAddress: addressOfOrder(order),
    // A loaded due time is written like one that was picked in the form.
    dateInfo: due.status ? pickedDate(due) : due,
    deliveryType: isPickUp(order) ? '2' : '0',
    choosePlaceData: goodsOfOrder(order),
    price: amountOf(order.order_amount),
    salePrice: amountOf(order.sales_price),
    // An assigned shop is not taken over: it has refused, or is the florist's own.
    placeMode: isOwnMode && String(order.order_type) === '3' ? PlaceMode.MODE_QUOTE : PlaceMode.MODE_NORMAL,
    placeName: order.send_name ?? '',
    placeTel: order.send_mobile ?? '',
    card: {text: order.card_description ?? ''},
    mark: {text: order.remark ?? ''},
    tag: Number(order.goods_type) || 0,
    isNeedAudit: Number(order.examine_status) > 0,
    invoice:
      !isOff(order.invoice_open) && order.invoice_company
        ? {invoice_company: order.invoice_company, invoice_duty: order.invoice_duty ?? ''}
        : noInvoice,
    order_info: {
      seller_order: order.seller_order,
      order_source: String(order.order_source ?? ''),
      three_store_id: order.three_store_id,
      attachment: isOn(order.ismobile) ? (order.attachment ?? []) : undefined,
    },
  };
}

/** What a member fills in. */
export const typedIn = ({
  selectAddress,
  dateInfo,
  choosePlaceData,
  placeName,
  placeTel,
  card,
  mark,
  price,
}: PlaceFields) => ({selectAddress, dateInfo, choosePlaceData, placeName, placeTel, card, mark, price});
/** Something would be lost by leaving. */
export const isFilledIn = (fields: PlaceFields): boolean => {
  const {selectAddress, dateInfo, choosePlaceData, placeName, placeTel, card, mark, price} = fields;
  return (
    !!selectAddress.province_id ||
    !!(dateInfo.text && dateInfo.dateString && dateInfo.delivery_time) ||
    choosePlaceData.goods.length > 0 ||
    !!(selectAddress.name || selectAddress.phone || placeName || placeTel || card.text || mark.text) ||
    Number(price) > 0
  );
};
