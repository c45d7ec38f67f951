import {changes, type Nothing, reads} from '../api/contract';
import type {AppConfig, HcSupplierIdentity} from '../globals';
import {orderLimit, placingLimit} from '../model/limits';
import type {Place} from '../model/place';
import type {Flag, Row} from '../util';
import type {WebProjectRecord} from '../webProjects/projects';
import type {ReadAddress} from './addresses';
import type {AreaNode, HotCity} from './areaTree';
import type {AddPriceAllowance} from './member';

/** What is asked from everywhere in the app: areas and places, the member's standing, texts, labels and payments. */
export const servicesApi = {
  index_get_splash_img: reads<Nothing, AppConfig>(),
  zq_index_new_get_nk_topic_info: reads<{isAll: number}, {list_data?: WebProjectRecord[]}>(),
  index_new_adv_click: changes<{adv_id?: Flag | null}>('everybody'),
  /** `word`: the first one that may not be published. */
  index_new_check_text: reads<{text: string}, {word?: string}>(),

  /** The areas below one, or with `is_get_all` all of them. */
  'index/area_list': reads<{is_get_all?: string; parent_id?: string}, AreaNode[]>(),
  'index/hot_city': reads<Nothing, HotCity[]>(),
  delivery_area: reads<{area_name: string}, {area_id?: string}>(),
  'address/get_infos': reads<{address: string}, ReadAddress>(),
  zq_index_new_get_recommend_address: reads<
    {x_axis?: Flag; y_axis?: Flag; area_info: string; receive_address: string},
    Place[]
  >(),

  hc_supplier_user_checkOpenSupplier: reads<Nothing, HcSupplierIdentity>({server: 'mall'}),
  my_price_get_add_price_num: reads<Nothing, Partial<AddPriceAllowance>>(),
  pay_check_pay: reads<{id: string}, {is_pay?: Flag}>(),

  /** Reading a delivery label costs the member something. */
  buyer_get_waybill_deduct_sn: reads<Nothing, {deduct_sn?: string}>({right: placingLimit}),
  buyer_waybill_deduct: changes<{identify_num: number; deduct_sn: string; log_id: string}>(placingLimit),
  buyer_new_douyin_md_log: changes<{err: string}>('everybody'),

  delivery_get_order_num: reads<{deliver_mobile: string}, {deliver_num?: Flag; position_fre?: Flag}>(),
  delivery_get_last_points: reads<{bd_deliver_id: string; order_id: string}, Row>({right: orderLimit}),
};
