import {changes, type Nothing, reads} from '../api/contract';
import {blockingLimit, orderLimit, payingLimit} from '../model/limits';
import type {Flag} from '../util';
import type {NkCategory} from './NkStoreCategoryPicker';
import type {BlockReason, BlockSetting} from './orders/AddBlackSetModal';
import type {Versions} from './update/VersionCheck';

interface ShopNumbers {
  real_code?: string | number;
  store_mobile?: string;
  backup_mobiles?: string[];
}

/** What shared components ask: about shops and the work with them, and the app's own versions. */
export const componentApi = {
  index_new_get_new_version_info: reads<Nothing, Versions>(),
  new_message_clear_mess: changes<{type: number}>('everybody'),

  /** The phone numbers of a shop, for those who look for one to work with. */
  new_store_get_store_contact: reads<{store_id?: string; verify_key: string}, ShopNumbers>({
    right: ['store', ...payingLimit],
  }),
  /** The shop was found among the promoted ones. */
  sem_new_update_store_sem_st: changes<{
    province_id: string;
    city_id: string;
    area_id: string;
    store_id?: string;
    type: number;
  }>('everybody'),
  'store/add_hezuo': changes<{store_member_id: string}>(orderLimit),
  'store/cancel_hezuo': changes<{store_member_id: string}>(orderLimit),
  store_not_cooperative_create: changes<{store_member_id: string; black_reason?: string}>(blockingLimit),
  store_not_cooperative_cancel: changes<{store_member_id: string}>(blockingLimit),
  member_black_black_info: reads<{member_id: string}, {reasons?: BlockReason[]} & Partial<Record<BlockSetting, Flag>>>({
    right: blockingLimit,
  }),
  member_black_black_add: changes<{member_id: string; black_type: string; black_reason: string}>(blockingLimit),
  member_black_black_cancel: changes<{black_ids: string}>(blockingLimit),

  seller_new_get_nk_shop_goods_cate: reads<{shop_id: number; is_get_all_cate: string}, {list?: NkCategory[]}>({
    right: ['seller', 'my_shop'],
  }),
  seller_new_create_nk_category: changes<{cat_name: string}>(['seller', 'my_shop']),
};
