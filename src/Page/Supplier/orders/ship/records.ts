import type {HcsPackFeeTemplate} from '../../settings/records';

type Text = string | number;

/** A carrier that may take an order. */
interface Carrier {
  logistics_company?: string;
  appoint_id?: Text;
}
export interface BoxRow {
  pack_fee_id?: Text;
  number?: Text;
}
export interface MissingRow {
  goods_id?: Text;
  number?: Text;
}
/** What is known of an order that is being shipped, and what its supplier has entered. All blocks of the form share it. */
export interface HcShipPageData {
  deploy_express_delivery?: Carrier[];
  selected_express_delivery?: Carrier;
  /** 1: it has a waybill; else the driver's name and phone are given. */
  is_wabill?: Text;
  actual_freight?: string;
  waybill_number?: string;
  courier_name?: string;
  courier_mobile?: string;
  /** Of the forms with a single line for them. */
  logistics_number?: string;
  logistics_company?: string;
  delivery_mobile?: string;
  /** The cartons to choose from, and those that were used. */
  pack_fee_list?: HcsPackFeeTemplate[];
  selected_pack_fee?: BoxRow[];
  /** 1: some of the goods are missing. */
  out_of_stock?: Text;
  goods_list?: {goods_id?: Text; goods_name?: string}[];
  out_of_stock_flowers?: MissingRow[];
  /** The name under which the server keeps the picture. */
  delivery_vouchers?: string;
  /** Shows it. */
  voucher_url?: string;
}
