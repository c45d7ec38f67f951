import type {Cents} from '../members/records';

/** An order that a takeaway platform brought; its money stays there. */
export interface TakeawayOrder {
  order_id: string;
  order_sn: string;
  /** The shop it was placed with. */
  member_id: string;
  /** The platform: 3, 4 or 7. */
  type: string;
  /** '0' to accept, '5' to deliver, '10' urged, '15' at the platform, '20' refund asked, '25' refunded, '30' finished. */
  order_status: string;
  /** What the platform's answer makes of it while it is at '15', and when. */
  next_status: string;
  next_at: number;
  accept_until: number;
  /** The order of the network that it was passed on with; '' before. */
  transferred_to: string;
  receive_name: string;
  receive_mobile: string;
  address: string;
  /** As orders of the network keep it. */
  delivery_date: string;
  delivery_time: string;
  istimer: string;
  delivery_at: number;
  send_name: string;
  send_mobile: string;
  goods_material: string;
  images: string[];
  quantity: number;
  total: Cents;
  fee: Cents;
  card_description: string;
  order_remark: string;
}
export interface TakeawayRecords {
  takeaways: TakeawayOrder[];
}
