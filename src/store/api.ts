import {type Nothing, reads} from '../api/contract';
import type {UnreadCounts} from '../globals';
import type {AcademyHome, OrganisationRecord} from '../model/academy';
import type {
  HomeOther,
  HomeRecord,
  HotFlowers,
  LatestOrder,
  MicroStore,
  SupplierHome,
  SupplierRecord,
} from '../model/home';
import type {MemberCentre} from '../model/member';
import type {UserType} from '../model/userType';
import type {Flag, Row} from '../util';

/** What the store keeps of the servers' answers. */
export const storeApi = {
  hc_cart_Number: reads<Nothing, {number?: Flag}>({server: 'mall'}),
  hc_Cart_getCartGoodsCateNums: reads<Nothing, Row>({server: 'mall'}),
  hc_Cart_newActiveNumber: reads<Nothing, {number?: Flag}>({server: 'mall'}),
  hc_Coupon_getHybCouponList: reads<{page: number; page_size: number}, Row>({server: 'mall'}),
  hc_Coupon_getShowNewUser: reads<
    {zinquo_member_id: string; type: string},
    {status?: Flag; is_zinquo_new_member?: Flag}
  >({server: 'mall'}),
  hc_index_indexData: reads<{is_open: number}, Row>({server: 'mall'}),
  /** What waits at the mall, and the credit there. */
  hc_mine: reads<Nothing, Row>({server: 'mall', right: 'buy_flowers'}),
  hc_mine_getSupplierInfo: reads<Nothing, SupplierRecord>({server: 'mall'}),

  'user/center': reads<{identity?: UserType}, MemberCentre>(),
  index_get_system_msg: reads<{code_push_version: string}, UnreadCounts>(),
  user_get_nk_info: reads<Nothing, MicroStore>(),
  user_get_nk_buyer_count: reads<Nothing, Row>({right: 'owner'}),

  index_new_get_home_data: reads<{member_identity: string}, HomeRecord>(),
  index_index_mark: reads<Nothing, HomeOther>(),
  ordlist_latest_record: reads<Nothing, {order_info?: LatestOrder[][]}>(),
  hcs_home_getHomeData: reads<Nothing, SupplierHome>({server: 'mall'}),
  hcs_home_getFlowerHot: reads<{days?: number; flower_ids?: string}, HotFlowers>({server: 'mall'}),

  hy_zuriv_user_org_center: reads<Nothing, OrganisationRecord & {member?: {is_identity?: number}}>({server: 'academy'}),
  index_get_zq_home_data: reads<{filter_tab?: string | number}, AcademyHome>({server: 'academy'}),
};
