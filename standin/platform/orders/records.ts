import type {OrderGoods} from '../../../src/model/order';
import type {Cents} from '../members/records';

export interface Goods {
  /** Names on the picture host. */
  images: string[];
  material: string;
  quantity: number;
}
export interface OrderImage {
  name: string;
  is_no_qualified?: string;
  /** When it was taken, where that is known. */
  time?: number;
}

export interface Review {
  /** 5 good, 3 medium, 1 bad. */
  credit: number;
  /** On flowers, speed and service; as the whole when absent. */
  marks?: [quality: number, delivery: number, service: number];
  anonymous?: boolean;
  text: string;
  images: string[];
  time: number;
}

/** One flower order; the pool, the releasing and the receiving side all read this record. */
export interface Order {
  order_id: string;
  order_sn: string;
  /** Number in the outside shop, its kind, name and id. */
  seller_order: string;
  order_source: string;
  order_source_str: string;
  three_store_id: string;
  third_store_name: string;
  add_time: number;
  parent_id: string;
  /** '1' assigned, '2' pool, '3' quotation, '4' transferred, '5' channel order to be completed. */
  order_type: string;
  order_state: string;
  /** Where it stood before an after-sale case. */
  state_before: string;
  /** What the releaser pays, what it sells for, and the platform's fee. */
  order_amount: Cents;
  sales_price: Cents;
  extract_money: Cents;
  refunded: Cents;
  /** The platform holds the releaser's money. */
  held: Cents;
  member_id: string;
  account_id: string;
  /** Assigned shop or taker; '0' and '' for nobody. */
  to_id: string;
  store_id: string;
  receive_name: string;
  receive_mobile: string;
  receive_address: string;
  area_info: string;
  province_id: string;
  city_id: string;
  area_id: string;
  x_axis: string;
  y_axis: string;
  send_name: string;
  send_mobile: string;
  card_description: string;
  remark: string;
  /** The taker's own note. */
  seller_remark: string;
  goods: Goods[];
  /** Unix seconds of the delivery's latest moment, its slot, and the text shown. */
  delivery_at: number;
  delivery_time: string;
  delivery_date: string;
  istimer: string;
  /** As released: '0' delivery, '2' pick-up. */
  receive_way: string;
  /** How it was sent off: '0' own, '1' courier, '3' express, '4' outside platform; '' before. */
  sent_by: string;
  examine_status: string;
  examine_desc: string;
  /** When the photos went to the review. */
  examined_at: number;
  deliver_id: string;
  deliver_mobile: string;
  send_images: OrderImage[];
  confirm_images: OrderImage[];
  /** Unix seconds: until then shops may take it, which is when it must be there. */
  expires_at: number;
  /** Unix seconds: until then it is only there for shops with priority; 0 when all see it. */
  others_at?: number;
  /** Moments of the road, Unix seconds; 0 before. */
  paid_at: number;
  taken_at: number;
  sent_at: number;
  delivered_at: number;
  finished_at: number;
  is_baoyue: boolean;
  is_problem_order: boolean;
  problem_txt: string;
  rebate_money: Cents;
  max_rebate_rate: number;
  is_jd_dada: boolean;
  is_order_good: boolean;
  ismobile: boolean;
  attachments: string[];
  is_no_info: boolean;
  refund_num: number;
  have_refund_num: number;
  invoice_open: boolean;
  /** Whom its invoice is made out to. */
  invoice_company?: string;
  invoice_duty?: string;
  /** '1': a cake. */
  goods_type?: string;
  last_notice_time: number;
  /** Another shop that takes it while somebody waits for his grab, and when. */
  rival_id: string;
  rival_at: number;
  /** A cooperating or assigned shop said no, so another may be chosen. */
  refused_by: string;
  reminded: boolean;
  /** What is special about it, in a sentence. */
  special: string;
  /** The releaser's word on the shop, and the shop's on the releaser. */
  review: Review | null;
  shop_review: Review | null;
  /** The new order that a taken one was passed on with. */
  transferred_to: string;
}

/** A shop's offer for an order. */
export interface Bid {
  bid: string;
  order_id: string;
  member_id: string;
  price: Cents;
  expire_hour: string;
  expire_minute: string;
  time: number;
  expires_at: number;
  state: 'running' | 'won' | 'lapsed' | 'withdrawn';
}
/** How long a shop's offers last, to choose from. */
interface BidPreset {
  id: string;
  member_id: string;
  expire_hour: string;
  expire_minute: string;
  is_default: boolean;
}

/** A change to a taken order that waits for the shop. */
export interface EditRequest {
  edit_id: string;
  order_id: string;
  /** '0' under review, '1' withdrawn, '2' refused, '3' lapsed, '5' agreed. */
  status: string;
  refuse_msg: string;
  time: number;
  /** Until when the shop may answer. */
  ends_at: number;
  /** New values of the order's fields. */
  changes: Partial<Order>;
  record: {name: string; old: string | OrderGoods[]; present: string | OrderGoods[]}[];
}

/** What the platform has to say to a shop that looks for orders. */
export interface PoolWord {
  member_id: string;
  /** After a grab or an accepted order: "title|text|button|way out|code that the button opens". */
  prompt: string;
  /** What the shop owes for its shop system. */
  unpaid: Cents;
  /** Since when it is no selected store any more; 0 when it never was one, or still is. */
  deselected_at: number;
}

export interface OrderRecords {
  pool_words: PoolWord[];
  orders: Order[];
  bids: Bid[];
  bid_presets: BidPreset[];
  edits: EditRequest[];
  /** What the two sides noted on the way; the taker's notes are always shared. */
  follow_notes: {order_id: string; member_id: string; text: string; images: string[]; time: number; shared: boolean}[];
  photo_refusals: {order_id: string; text: string; time: number}[];
  /** People who bring a shop's orders. */
  deliverers: {id: string; member_id: string; name: string; mobile: string}[];
  /** Every tap on an order that a shop wanted. */
  grabs: {order_id: string; member_id: string; time: number}[];
  /** Grabs that wait for their check. */
  queues: {queue_id: string; order_ids: string[]; member_id: string; time: number}[];
  /** Orders whose notices a shop does not want. */
  muted: {order_id: string; member_id: string; reason: string}[];
  /** Red packets for finished subsidy orders. */
  packets: {
    task_id: string;
    member_id: string;
    money: Cents;
    order_ids: string[];
    earned_at: number;
    claimed_at: number;
  }[];
  /** Credit for the material mall that a taken order brings. */
  credits: {
    order_id: string;
    member_id: string;
    amount: Cents;
    earned_at: number;
    claimed_at: number;
    /** The mall order that it went into. */
    spent_on?: string;
  }[];
}
