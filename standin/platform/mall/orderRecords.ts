import type {Cents} from '../members/records';

/** What was bought, as it was at that time. */
export interface OrderLine {
  goods_id: string;
  goods_common_id: string;
  goods_name: string;
  specifications: string;
  thumbnail: string;
  /** What one piece holds: so many of a unit. */
  content: number;
  unit: string;
  /** Of the grade, in words; how many heads a stem has, how far they are open. */
  description: string;
  flower_head: string;
  maturity: string;
  price: Cents;
  /** Without the price of a group or a sale. */
  list_price: Cents;
  count: number;
  /** Grams of one piece. */
  weight: number;
}
export interface Cartons {
  pack_fee_id: string;
  count: number;
}
/** What was paid with the order and not used when it was shipped. */
export interface Returned {
  freight: Cents;
  packing: Cents;
  goods: Cents;
}
export interface Shipment {
  time: number;
  /** The carrier, or the courier who brings it within the city. */
  carrier: string;
  /** Of the waybill; '' where only the driver's phone is known. */
  waybill: string;
  driver: string;
  mobile: string;
  boxes: Cartons[];
  missing: {goods_id: string; count: number}[];
  /** A name on the picture host. */
  voucher: string;
  returned: Returned;
}
/** Where the goods go, and who takes them there. */
export interface Receiver {
  /** Province, city and district. */
  area: [string, string, string];
  address: string;
  name: string;
  mobile: string;
}
export interface MallOrder {
  order_id: string;
  order_sn: string;
  /** 0 plain, 1 from a requirement, 2 with a coupon, 3 group-buy, 4 what a shop had left over, 9 same-city. */
  order_type: number;
  /** 1 flower material, 2 consumables. */
  goods_type: number;
  /** '2' to ship, '3' shipped, '5' over: received, or ended by an after-sale case. */
  order_state: string;
  /** The buyer. */
  member_id: string;
  /** Who is paid; a shop that sells what it has left has no `supplier_id`. */
  seller_id: string;
  supplier_id: string;
  goods: OrderLine[];
  /** How it gets to the buyer: by a carrier, by the supplier's couriers, or fetched. */
  way: 'logistics' | 'delivery' | 'pickup';
  receiver: Receiver;
  message: string;
  freight: Cents;
  packing: Cents;
  /** What a coupon has taken off. */
  discount?: Cents;
  /** Who has sold it for the supplier, and what they have of it. Under their own name: its buyer knows nobody else. */
  helper?: {member_id: string; commission: Cents; isOwnName?: boolean};
  /** The carrier whose freight was charged. */
  logistics_company: string;
  /** Cartons that were charged. */
  boxes: Cartons[];
  /** The group that it was bought with. */
  group_purchase_id: string;
  /** The place in an activity at whose price it was sold. */
  acg_id?: string;
  /** That group is still short of members. */
  is_forming?: boolean;
  /** Unix seconds. */
  paid_at: number;
  shipment?: Shipment;
  received_at: number;
  /** Given back in after-sale cases. */
  refunded: Cents;
  /** What has happened, the oldest first. */
  log: {text: string; time: number}[];
}
