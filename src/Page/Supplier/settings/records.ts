type Text = string | number;

/** A city among those chosen; a municipality is its own province. */
export interface HcsArea {
  area_id: string;
  area_parent_id: string;
  area_name: string;
}

/** What delivery within the city costs; each value as it was typed. */
export const deliveryFeeFields = [
  'init_weight',
  'init_distance',
  'init_amount',
  'add_weight',
  'add_weight_amount',
  'add_distance',
  'add_distance_amount',
  'max_distance',
] as const;
export type DeliveryFee = Record<(typeof deliveryFeeFields)[number], Text>;
export interface FreeShipping {
  /** 1 by amount, 2 by distance, 3 by both. */
  free_type: number;
  free_amount: Text;
  free_distance: Text;
}
/** How buyers get the goods. Each screen changes the part that it shows. */
export interface HcSupplierDeliveryConfig {
  self_pickup_open: number;
  delivery_open: number;
  city_logistics_open: number;
  delivery_config: Partial<DeliveryFee>;
  free_shipping_open: number;
  free_shipping_config: Partial<FreeShipping>;
  /** A purchase costs at least so much. */
  starting_price: Text;
  yy_start_hour: Text;
  yy_end_hour: Text;
}

/** What kind of goods a freight template is for. */
export const LogisticsType = {Flower: '1', Consumable: '2'} as const;
export type LogisticsType = (typeof LogisticsType)[keyof typeof LogisticsType];

interface FreightFees {
  /** 1 by weight, 2 by piece. */
  valuation_type?: number;
  first_weight?: Text;
  first_weight_price?: Text;
  every_weight?: Text;
  every_weight_price?: Text;
  carton_one_price?: Text;
  /** Free of charge: 0 never, 1 always, 2 from so many pieces, 3 from an amount. */
  exempt_type?: number;
  exempt_goods_nums?: Text;
  exempt_goods_amount?: Text;
}
/** A rule as the list shows it: areas and carton in words. */
export interface ListedFreightRule extends FreightFees {
  area_ids?: string;
  carton_data?: string;
}
export interface ListedFreightTemplate {
  logistics_company: string;
  is_recommend: number;
  status: number;
  child: ListedFreightRule[];
}
/** A rule as the editor holds it. */
export interface HcsFreightAreaRule extends FreightFees {
  area_data?: HcsArea[];
  carton_id?: Text;
  carton_data?: string;
  /** Paid with the order or on arrival: 0 either, 1 with the order, 2 on arrival, 3 not said yet. */
  payment_method?: number;
}
export interface HcsFreightTemplate {
  logistics_company: string;
  freight_appoint: HcsFreightAreaRule[];
}

export interface HcsCartonSize {
  carton_id?: Text;
  lengths?: Text;
  widths?: Text;
  heights?: Text;
  /** Kilograms that it holds. */
  weight?: Text;
}
/** A city as packing fees name it. */
interface PackFeeArea extends Partial<HcsArea> {
  province_id: string;
  city_id: string;
  area_name: string;
}
export interface HcsPackFeeTemplate extends HcsCartonSize {
  pack_fee_id?: Text;
  pack_fee_ids?: unknown;
  min_weight?: Text;
  max_weight?: Text;
  cost_fee?: Text;
  area_data?: PackFeeArea[];
  area_names?: string;
  is_default?: number;
  add_mb?: number;
}

/** Somebody who brings the goods within the city. */
export interface HcsCourier {
  id?: Text;
  courier_name?: string;
  courier_mobile?: string;
}
export interface HcsNotice {
  notice_id?: Text;
  notice_content?: string;
}

export interface HcSCreditScoreRecord {
  reduction_type?: string;
  add_time?: string;
  /** 1: points were taken. */
  op_type?: Text;
  op_score?: Text;
  order_sn?: string;
}

/** Where a same-city supplier has its stall. */
export interface SupplierAddress {
  province_id: string;
  city_id: string;
  area_id: string;
  province: string;
  city: string;
  area: string;
  name: string;
  detail: string;
  x_axis: string;
  y_axis: string;
}
