import type {Amount, HcGoodsSku} from '../goods/records';

type Id = string | number;

/** One spec as the one-page form holds it; the numbers are texts as typed or received. */
export interface HcGoodsSonItem {
  goods_id?: Id;
  specifications?: string;
  min_length?: Amount;
  max_length?: Amount;
  /** The least length as it is sent; it follows `min_length`. */
  start_length?: Amount;
  stock?: Amount;
  weight?: Amount;
  goods_amount?: Amount;
  defect?: string;
  advantage?: string;
  goods_number_unit?: string;
  goods_number?: Amount;
  unit_arr?: {attr_id?: Id; value?: Amount};
  /** How far the flowers are open: as received, to choose from, and as chosen. */
  flower_openness?: string;
  openness?: {name: string; isSelect: boolean}[];
  open_attr?: string;
  min_purchase_quantity?: Amount;
  thumbnail?: string;
  consume_img?: string;
  /** Where a new picture can be seen; never sent. */
  thumbnail_url?: string;
  cus_attr_name?: string;
  custom_attr?: {attr_id?: Id; value?: string}[];
  is_exempt?: number;
  exempt_nums?: Amount;
  /** Its lengths were looked up in the table of the item's specs. */
  isEdit?: boolean;
}

/** A property of each spec by its key, and what the keys mean. */
export interface StockTable {
  stock_name?: Record<string, string>;
  stock_val?: Record<string, Record<string, string>>;
}
export interface EarlierGoods {
  goods_common_id?: Id;
  top_cate_id?: Id;
  cate_id?: Id;
  cate_name?: string;
  goods_name?: string;
  search_keyword?: string;
  purchase_notes?: string;
}
export interface EarlierGoodsDetail {
  goods_info?: EarlierGoods;
  goods_son_info?: StockTable & {goods_list?: HcGoodsSonItem[]};
  goods_image?: {
    goods_common_img?: string;
    goods_common_img_url?: string;
    goods_common_img_url_big?: string;
    goods_image?: string;
    goods_common_img_list?: {img?: string; img_url?: string; img_url_big?: string; resource_id?: Id}[];
  };
}
export interface SentGoods extends Omit<EarlierGoods, 'goods_common_id' | 'top_cate_id' | 'cate_name'> {
  goods_common_id?: Id;
  goods_image: string;
  goods_banners: Id[];
  goods_info: HcGoodsSonItem[];
  is_exempt: number;
  exempt_nums: Amount;
}

/** What the quick edit changes of a spec and its goods. */
export interface FastEditItem {
  goods_id?: Id;
  goods_name?: string;
  stock?: Amount;
  goods_weight?: Amount;
  goods_amount?: Amount;
}
export const fastItem = ({goods_id, goods_name, stock, weight, goods_amount}: HcGoodsSku): FastEditItem => ({
  ...{goods_id, goods_name, stock, goods_amount},
  goods_weight: weight,
});
export interface FastEditInfo {
  goods_thumb?: string;
  goods_banner?: {banner_img_url: string; banner_img_id: Id}[];
  is_exempt?: Id;
  exempt_nums?: Amount;
}
export interface FastEditSent extends FastEditItem {
  edit_thumbnail?: 1;
  cur_thumbnail_path?: string;
  old_banner_ids?: Id[];
  edit_banner?: 1;
  cur_banner_path?: string[];
  is_exempt: string;
  exempt_nums: string;
}
