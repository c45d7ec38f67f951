import type {OpenPayment} from '../../Component/pay';
import {type AreaIds, joinArea} from '../../model/area';
import type {Flag} from '../../util';

/** Who brings the flowers. */
export const DeliveryType = {
  /** The shop itself. */
  OWNERTYPE: 1,
  ZINQUOTYPE: 2,
  /** An outside platform. */
  THIRDTYPE: 3,
} as const;
const typeNames: Record<string, string> = {1: '自行配送', 2: 'Zinquo配送', 3: '三方配送'};
export const DeliveryTypeUtil = {
  getNameByKey: (type: string | number | undefined): string | undefined => typeNames[String(type)],
};

/** How far a courier's order is. */
export const DeliveryOrderStatus = {
  DELIVERY_ORDER_TYPE_WAIT_PAY: '0',
  DELIVERY_ORDER_TYPE_WAIT_RECEIVE: '1',
  DELIVERY_ORDER_TYPE_WAIT_SEND: '2',
  DELIVERY_ORDER_TYPE_SENDING: '3',
  DELIVERY_ORDER_TYPE_SUCCEED: '4',
  DELIVERY_ORDER_TYPE_CANCELED: '7',
  DELIVERY_ORDER_TYPE_ERROR: '8',
  DELIVERY_ORDER_TYPE_CANCELING: '20',
  /** No record has it. */
  DELIVERY_ORDER_TYPE_WAIT_CONFIRM: 'confirm',
} as const;
export type DeliveryOrderStatus = (typeof DeliveryOrderStatus)[keyof typeof DeliveryOrderStatus];

const statuses = Object.values(DeliveryOrderStatus);
/** Undefined for a status that nobody knows. */
export function deliveryStatusOf({status}: DeliveryOrderDetail): DeliveryOrderStatus | undefined {
  const code = String(status ?? '');
  return code === '6' ? DeliveryOrderStatus.DELIVERY_ORDER_TYPE_SUCCEED : statuses.find(known => known === code);
}
export const deliveryStatusText: Record<DeliveryOrderStatus, string> = {
  0: '订单待支付',
  1: '待接单',
  2: '待配送',
  3: '配送中',
  4: '已送达',
  7: '订单已取消',
  8: '订单无法送达',
  20: '订单取消中',
  confirm: '订单待确认',
};

/** How the two details of a delivery are opened. */
export interface DeliveryDetailParams {
  /** The flower order. */
  order_id: string;
  /** The delivery was changed. */
  callback?: () => void;
  /** Begun on the screen before: the detail opens the payment app (`resume`) and settles it. Never from a link. */
  payment?: OpenPayment;
}

/** An order for a courier, by the courier service or by the shop's own outside platforms. */
export interface DeliveryOrderDetail {
  id?: string;
  status?: Flag;
  type?: Flag;
  /** 1: seen by the shop that released the flower order. */
  is_release?: Flag;
  order_no?: string;
  /** The flower order. */
  zinquo_order_id?: string;
  /** The outside platform's own number. */
  dw_order_sn?: string;
  delivery?: {
    platform?: string;
    de_member_name?: string;
    de_member_phone?: string;
    phone_400?: string;
    code?: Flag;
  };
  distance?: string | number;
  re_name?: string;
  re_phone?: string;
  re_area_info?: string;
  re_address?: string;
  re_province_id?: string;
  re_province_name?: string;
  re_city_id?: string;
  re_city_name?: string;
  re_area_id?: string;
  re_area_name?: string;
  re_lat?: string;
  re_lng?: string;
  /** Day and slot. */
  re_time_str?: string;
  /** Day and time of the clock. */
  re_time?: string;
  /** 0: within a slot. */
  on_time?: Flag;
  send_name?: string;
  send_phone?: string;
  send_area_info?: string;
  send_address?: string;
  send_lat?: string;
  send_lng?: string;
  /** The rider. */
  lat?: string;
  lng?: string;
  goods?: string[] | string;
  goods_weight?: string;
  goods_imgs?: string[] | string;
  remarks?: string;
  order_price?: string;
  /** What cancelling costs now. */
  cans_amount?: string;
  cancel_desc?: string;
  send_create_time?: string;
  /** The platforms called, with their prices. */
  ps_pay_way?: {pf_name_cn?: string; price?: string}[];
  info?: {unarried?: {title?: string; info?: string}};
}

/** An address with its area, which some texts have in them already. */
const withArea = (area = '', address = '') => (address.includes(area) ? address : joinArea(area, address));
export const receiverAddress = ({re_area_info, re_address}: DeliveryOrderDetail) => withArea(re_area_info, re_address);
export const senderAddress = ({send_area_info, send_address}: DeliveryOrderDetail) =>
  withArea(send_area_info, send_address);

/** Where a courier fetches the flowers or brings them. */
export interface DeliveryAddress extends Partial<AreaIds> {
  /** Its entry among the shop's sender addresses. */
  id?: string;
  /** The sender's name; `name` is the receiver's. */
  send_name?: string;
  name?: string;
  mobile?: string;
  address_detail?: string;
  /** Door number and the like. */
  detail?: string;
  province?: string;
  city?: string;
  area?: string;
  lat?: string;
  lng?: string;
}

/** What one platform would take for the way. */
export interface DeliveryPlatformQuote {
  platform: string;
  name?: string;
  /** 1: it can be chosen; else `msg` says why not. */
  status?: Flag;
  msg?: string;
  fee?: string;
  order_number?: string;
  /** Tenths of the price; 10 is the whole. */
  discount?: string | number;
  /** 1: the rider carries nothing else. */
  platform_ico?: Flag;
  /** '1': paid through the network's account, not the shop's own. */
  is_juhe?: Flag;
  /** '1': the kind of account shows, with the way to the authorisation. */
  isOpenDelivery?: Flag;
  /** '1': several platforms may be called at once. */
  is_all?: Flag;
  distance?: string | number;
}

/** One of the shop's addresses to send from. */
export interface SenderAddress {
  id: string;
  send_name?: string;
  send_phone?: string;
  send_province_id?: string;
  send_province_name?: string;
  send_city_id?: string;
  send_city_name?: string;
  send_area_id?: string;
  send_area_name?: string;
  send_lat?: string;
  send_lng?: string;
  /** Name of the place. */
  send_area_info?: string;
  /** Building, floor, door. */
  send_address?: string;
  is_default?: Flag;
}
