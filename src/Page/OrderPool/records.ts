import type {JumpData} from '../../model/jump';
import type {Order} from '../../model/order';
import {cents, type Flag, isOn, moneyText, recordIn, recordsIn} from '../../util';

/** The standing of the shop that looks at the pool. */
export interface PoolStoreInfo {
  is_shop_identification?: Flag;
  /** Real name verified. */
  is_sfrz?: Flag;
  /** Deposit paid. */
  is_honest?: Flag;
  /** Door photo: '1' accepted, '2' rejected, else none. */
  store_label_status?: Flag;
  close_order?: Flag;
  is_other_province?: Flag;
  /** '1': the business licence is demanded. */
  year_money_status?: Flag;
  year_money_msg?: string;
  year_money_button?: string;
  /** '1': that demand cannot be put off. */
  is_qiangzhi?: Flag;
  is_new_user?: Flag;
  /** Why the shop may not accept assigned orders, '' when it may. */
  no_accept_txt?: string;
  /** Orders that the shop missed today. */
  push_nums?: Flag;
  min_bond?: string;
  /** Priority grabbing runs. */
  is_vip_user?: Flag;
  /** A selected store. */
  is_store_good?: Flag;
}

/** An order as the pool's lists send it. After `workingCopy` it carries the shop's standing too. */
export interface PoolOrder extends Order, PoolStoreInfo {
  store_x_axis?: string;
  store_y_axis?: string;
  /** '1': the phone measures the distance. */
  receipt_order?: Flag;
  /** The order's own `is_other_province`, kept by `workingCopy`. */
  order_is_other_province?: Flag;
  is_other_city?: Flag;
  expired_time?: number | string;

  is_problem_order?: Flag;
  problem_txt?: string;
  problem_desc_txt?: string;
  /** What the shop gets with the highest subsidy. */
  rebate_money?: string;
  high_price_rate?: string;
  is_low_price?: Flag;
  is_jd_dada?: Flag;
  is_order_good?: Flag;
  is_not_self_distribution?: Flag;

  /** This shop's quote: its id, and how it stands ('0' running). */
  bid?: string;
  price?: string;
  is_quote?: Flag;
  quote_status?: Flag;
  quote_is_overdue?: Flag;
  store_price?: string;
  store_price_text?: string;
  store_price_count?: string;

  /** The shop that took the order. */
  accept_order_store?: {store_id?: string; store_name?: string; store_label?: string};
  to_id?: string;
  /** Set on rows of a pool that was pushed as a page of its own. */
  isChildPage?: boolean;
}

/** What the server wants to say after a grab. The record itself is the jump that its button follows. */
export interface PromptConfig extends JumpData {
  /** 1 shows it. */
  status?: Flag;
  /** Days before a dismissed prompt comes back. */
  cycle_day?: Flag;
  title?: string;
  contents?: string;
  confirm_button?: string;
  cancel_button?: string;
}

/** Credit for the flower-material mall that a taken order earns. */
export interface DeductionInfo {
  current_deduction_amount?: string | number;
  total_deduction_amount?: string | number;
  deduction_wait_arrived?: string | number;
  latest_deduction_amount?: string | number;
  /** Unix seconds. */
  expire_time?: string | number;
  is_vip_erp?: Flag;
  is_show_vip_erp?: Flag;
}

/** `type` of a grab's check. */
export const CheckType = {deposit: '1', certification: '3', taken: '10'} as const;
export interface AcceptCheckResult {
  type?: Flag;
  hc_deduction_info?: DeductionInfo;
  is_problem_order?: Flag;
  is_open_rebate?: Flag;
  max_rate?: string;
  show_txt?: string;
  problem_desc_txt?: string;
}

/** Parameters of `ReceiveRebatePage`; none of them to browse the subsidy orders. */
export interface ReceiveRebateParams {
  isAfterReceiving?: boolean;
  receiveResult?: AcceptCheckResult & {order_id: string};
  /** The order that was taken. */
  order?: PoolOrder;
  /** Where the taken order goes; further orders are looked for around it. */
  location?: {longitude: string; latitude: string};
}

/** A purchase need for flower material that stands among the pool's orders. */
export interface PoolPurchaseNeed {
  order_id: string;
  bidding_id?: string;
  bidding_bt_type?: string | number;
  province_name?: string;
  city_name?: string;
  area_name?: string;
  address_info?: string;
  /** The longitude, in spite of its name, and the latitude. */
  x_lat?: string;
  y_lat?: string;
  expect_receiving_time_date?: string;
  distance?: string;
  goods_list?: PurchaseGoods[];
  // Added by the list
  area_info?: string;
  receive_address?: string;
  x_axis?: string;
  y_axis?: string;
  /** The row below which it stands. */
  showIndex?: number;
}
export interface PurchaseGoods {
  goods_image_url?: string;
  goods_name?: string;
  specifications?: string;
  goods_description?: string;
  goods_number?: string | number;
}

export interface PoolArea {
  area_id: string;
  area_name: string;
}
/** Where the pool's orders are wanted. */
export interface PoolAreaFilter {
  province?: PoolArea;
  /** Missing: the whole province. */
  city?: PoolArea;
  /** What the filter bar shows. */
  area_names: string;
  /** Ids of the chosen districts with commas; '' for all. */
  area_ids: string;
}

/** What `ordlist_list` answers. */
export interface PoolListData {
  order_list?: PoolOrder[];
  store?: PoolStoreInfo;
  push_nums?: Flag;
  prompt_config?: PromptConfig;
  hc_data?: PoolPurchaseNeed;
  /** A notice in place of the list. */
  tips?: string;
  notice_info?: PoolNotice;
  adv_banner_list?: JumpData[];
}
/** A subscription is taken as a whole, so it costs what its deliveries cost together. */
export function withWholeAmount<T extends PoolOrder>(order: T): T {
  const amounts = isOn(order.is_baoyue)
    ? recordsIn(order.baoyue_list).map(({order_amount}) => cents(order_amount))
    : [];
  const sum = amounts.reduce((total, amount) => total + amount, 0);
  return sum ? {...order, order_amount: moneyText(sum)} : order;
}
/** The orders of an answer; what has no number cannot be shown or taken. */
export const ordersIn = (data: PoolListData | null | undefined): PoolOrder[] =>
  recordsIn(recordIn(data).order_list)
    .filter(({order_id}) => order_id)
    .map(withWholeAmount);

export interface PoolNotice extends JumpData {
  content?: string;
}

/** The order with the shop's standing laid over it: what a flow works on. */
export const workingCopy = (order: PoolOrder, store?: PoolStoreInfo | null): PoolOrder => ({
  ...order,
  ...store,
  order_is_other_province: order.is_other_province,
});
/** Every delivery of a subscription is taken with it. */
export const orderIds = ({order_id, is_baoyue, baoyue_list}: PoolOrder): string =>
  (isOn(is_baoyue) && baoyue_list?.map(week => week.order_id).join(',')) || order_id;

/** Parameters of `WaitReceiveOrderDetailPage`. */
export interface WaitReceiveOrderDetailParams {
  order_id: string;
  /** As the opener's row had it; when it has changed since, the lists load anew. */
  order_state?: Flag;
  /** The list that opened it. */
  pageType?: number | string;
  callback?: () => void;
  /** '1': opened from a push notice, with the seconds that are left to answer and the ids of all orders pushed. */
  isPushEnter?: string;
  pushCountTime?: number | string;
  push_order_ids?: string;
}

/** Parameters of `OrderAddressMapPage`: an order, or a purchase need for flower material. */
export interface OrderAddressMapParams {
  order?: Partial<PoolOrder & PoolPurchaseNeed>;
  isHcPurchaseRequire?: boolean;
}
