import type {DeliveryFee as SentFee} from '../../../src/Page/Supplier/settings/records';
import type {Cents} from '../members/records';

/** A city by its id; a municipality counts as one. */
export type CityId = string;

/** What delivery within the city costs. Weights in kilograms, distances in kilometres, all as they were typed. */
export type DeliveryFee = Record<keyof SentFee, string>;
/** When it costs nothing: 1 from an amount on, 2 up to a distance, 3 both. */
export interface FreeDelivery {
  free_type: number;
  free_amount: string;
  free_distance: string;
}

/** What a carrier takes to some cities; the numbers as they were typed. */
export interface FreightRule {
  cities: CityId[];
  /** 1 by weight, 2 by piece. */
  valuation_type: number;
  first_weight: string;
  first_weight_price: string;
  every_weight: string;
  every_weight_price: string;
  /** The carton that one piece fills, and its size in words. */
  carton_id: string;
  carton_data: string;
  carton_one_price: string;
  /** Free of charge: 0 never, 1 always, 2 from so many pieces, 3 from an amount. */
  exempt_type: number;
  exempt_goods_nums: string;
  exempt_goods_amount: string;
  /** 0 with the order or on arrival, 1 with the order, 2 on arrival. */
  payment_method: number;
}
/** One for each carrier and kind of goods. */
export interface FreightTemplate {
  logistics_company: string;
  /** '1' flower material, '2' consumables. */
  type: string;
  is_recommend: boolean;
  is_enabled: boolean;
  rules: FreightRule[];
}

/** A carton with what it takes and costs. */
export interface PackFee {
  pack_fee_id: string;
  lengths: string;
  widths: string;
  heights: string;
  /** Kilograms of goods. */
  min_weight: string;
  max_weight: string;
  cost_fee: string;
  cities: CityId[];
}
export interface Carton {
  carton_id: string;
  lengths: string;
  widths: string;
  heights: string;
  /** Kilograms that it holds. */
  weight: string;
}

export interface SupplierAddress {
  province_id: string;
  city_id: string;
  area_id: string;
  /** The place on the map, and the door. */
  name: string;
  detail: string;
  x_axis: string;
  y_axis: string;
}

/** What a supplier has said once about how its goods are sold. */
export interface SupplierSettings {
  address?: SupplierAddress;
  /** Where buyers send goods back to. */
  return_address?: {name: string; mobile: string; address: string};
  /** Buyers may fetch the goods, have them brought within the city, and sent to other cities. */
  self_pickup_open: boolean;
  delivery_open: boolean;
  city_logistics_open: boolean;
  delivery_fee?: DeliveryFee;
  /** Kept while it is switched off. */
  free_delivery?: FreeDelivery;
  is_delivery_free: boolean;
  starting_price: Cents;
  /** The platform lets it sell goods as they are, without cartons. */
  sells_unpacked?: boolean;
  freight: FreightTemplate[];
  pack_fees: PackFee[];
  cartons: Carton[];
  couriers: {id: string; courier_name: string; courier_mobile: string}[];
  notices: {notice_id: string; notice_content: string; time: number}[];
  /** Points taken (negative) and given back; a supplier begins with twelve. */
  credit: {points: number; reason: string; order_sn: string; time: number; regained?: boolean}[];
}
