/*
 * Lists the requests around placing an order, each under the path it is asked by, with the type of
 * what is sent and of what comes back. Entries made with `reads` fetch something, those made with
 * `changes` store, release or delete something. A screen names the key in `ask`, as the form does
 * with `member_black_is_black`, so a renamed key has to change there too. The options behind an
 * entry set its limit or its server.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {ConsigneeAddress} from '../../model/address';
import type {AreaIds} from '../../model/area';
import {payingLimit, placingLimit} from '../../model/limits';
import type {ShopRecord} from '../../model/shop';
import type {Flag, Row} from '../../util';
import type {StoreOfOrder} from '../ReleasedOrders';
import type {Arrears} from './form/arrearsNotice';
import type {AiKey} from './form/readOrderPhoto';
import type {PastGoods} from './goods/entries';
import type {FoundOrder} from './labels/DeliveryConfirmMoreDataPage';
import type {ShopAnswer} from './shopPage/records';

/**
 * One object shared by several reads, among them the address list, the past goods and the block
 * check, so a change here reaches all of them. Their limit is the one that
 * `address/change_address` also has.
 */
const placing = {right: payingLimit};

/**
 * All fields may be missing, and figures come as text or as number.
 */
export interface HotStyle {
  name?: string;
  /**
   * Convert before comparing: as text '9.5' counts as more than '10'.
   */
  price?: string | number;
  riseFall?: string | number;
  type?: string | number;
  newprice?: string | number;
}
/**
 * The three numbers and the `type` in `list` use the same numbering.
 */
export interface RiskAreas {
  /**
   * Adding two of these as they come can join them instead: '2' + '3' gives '23'.
   */
  type_1_num?: number | string;
  type_2_num?: number | string;
  type_3_num?: number | string;
  /** The hardest areas first; type 1 is hard, 3 is easy. */
  list?: {area_info?: string; type?: number | string}[];
}
/**
 * Asked for by `store_id` and answered as an array; a row may lack some or all of its texts.
 */
export interface ShopViolation {
  complain_subject_content?: string;
  complain_need?: string;
  judgment_time?: string;
}

/** What it takes to place an order: shops, goods, receivers and the form itself. */
export const placeOrderApi = {
  buyer_check_placeorder: reads<Nothing, Arrears>(placing),
  // The form: a new order, one of an outside shop, one that is released again, one that is published or passed on.
  buyer_new_release_order: changes<Row, {order_id?: string}>(placingLimit),
  buyer_new_three_release_order: changes<Row, {order_id?: string}>(placingLimit),
  buyer_new_reorder: changes<Row, {order_id?: string}>(placingLimit),
  buyer_new_api_release_order: changes<Row, {order_id?: string}>(payingLimit),
  flower_get_goods_avg_price: reads<AreaIds & {goods_desc: string}, string>(),
  flower_get_hot_style_list: reads<{date: string; area_id: string}, {list?: HotStyle[]}>(),
  'index_new/get_risk_area': reads<
    {page: number; size: string; province_id?: string; city_id?: string; risk_type?: string},
    RiskAreas
  >(),
  /** The key of the model that reads photos. */
  buyer_new_get_ai_key: reads<{is_new: number; type?: string}, AiKey & {text?: string}>(placing),

  // Receivers
  'address/address_list': reads<{keyword: string}, ConsigneeAddress[]>(placing),
  /** Gives the id of a new one. */
  'address/change_address': changes<
    AreaIds & {
      /**
       * Required for a new address too, whose real id comes only with the answer. That answer is
       * text or number, so bring 12 and '12' to one form before comparing.
       */
      id: string;
      name: string;
      phone: string;
      address: string;
      address_detail: string;
      /**
       * Both coordinates travel as text. Where the form passes a position on, longitude is
       * `x_axis` and latitude is `y_axis`, the reverse of the order here.
       */
      latitude: string;
      longitude: string;
    },
    string | number
  >(payingLimit),
  'address/del_address': changes<{id: string}>(payingLimit),

  // Goods
  'buyer/get_order_his': reads<{page: number; size: number}, PastGoods[]>(placing),
  get_category: reads<Nothing, unknown>({server: 'micro'}),
  get_all_goods: reads<{page: number; size: number; cat_id: string}, unknown>({server: 'micro'}),

  // Shops
  'store/index': reads<{keyword?: string; [filter: string]: unknown}, {store_list?: StoreOfOrder[]}>(),
  buyer_new_get_ad_store_list: reads<AreaIds & {x_axis: string; y_axis: string}, ShopRecord[]>(),
  'store/show': reads<{store_id: string; is_ad?: Flag}, ShopAnswer>(),
  store_comment_list: reads<{store_id: string; type: number; page: number; size: number}, unknown>(),
  new_credit_store_credit_violation: reads<{store_id: string}, ShopViolation[]>(),
  hy_zuriv_special_get_hy_recruit_cert: reads<
    {store_id: string; page: number; pagesize: number},
    {list?: undefined; data?: Record<string, string>[]}
  >(),
  store_order_img_list: reads<
    {store_id: string; page: number; pagesize: number},
    {list?: Record<string, string>[]; data?: undefined}
  >(),
  member_black_is_black: reads<
    {black_store_id: string; identity: number; type: number},
    {is_black_quilt?: string; is_black?: string}
  >(placing),
  store_check_store_max_num: reads<{store_id: string; pay_date: string}, {festival_txt?: string}>(),

  // Delivery labels of outside orders
  buyer_get_order_list: reads<{order_sn: string}, FoundOrder[]>(placing),
  buyer_update_order: changes<{order_data: {order_id: string; receive_mobile: string; receive_address: string}[]}>(
    placingLimit,
  ),
  buyer_update_three_order: changes<{order_id: string; receive_mobile: string; receive_address: string}>(placingLimit),
};
