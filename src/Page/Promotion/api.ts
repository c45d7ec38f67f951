/*
 * Declares the requests of the promotion area as one table, keyed by path, with the type of what
 * is sent and of what comes back. Entries built with `reads` fetch, and entries built with
 * `changes` alter something. A change names the right it needs as its first argument, while a read
 * names one inside its options, and only where it needs one. Callers are checked against these
 * types, so a field added to a request has to be added here too.
 */
import {changes, reads} from '../../api/contract';
import type {PayOrderRef} from '../../services/OutsidePayment';
import {type Flag, isOn} from '../../util';
import type {
  AreaRanking,
  SemAreaItem,
  SemIndex,
  SemInfo,
  SemPriceOption,
  SemQueueResult,
  SemRankGroup,
  SemRechargePreset,
} from './bidding/records';
import type {DirectSaleApplyRecord, DirectSaleStoreRecord, OwnStore, ReceiveAreas} from './directSale/records';
import type {Advert, FastPushAbout, FastPushOffer, FastPushOrder, FastPushOrderRequest} from './priority/records';
import type {ShortVideoSignState} from './shortVideo/records';
import type {UnionJoinRecord} from './union/records';

/**
 * All three levels are optional, so a request may name a province alone or go down to the area;
 * whatever else it needs is added to this type where it is used.
 */
type Ids = {province_id?: Flag; city_id?: Flag; area_id?: Flag};
/** What the shop spends on places, and what it has handed in. */
const bidding = {right: 'store_sem'} as const;
/**
 * The same right guards the changes to these papers, which pass it as plain text because `changes`
 * takes it in another position.
 */
const papers = {right: 'store_auth'} as const;

/** What this area asks the servers, and what comes back. */
export const promotionApi = {
  // Priority in the pool
  member_receive_new_about: reads<object, FastPushAbout>(),
  index_new_jst_adv: reads<object, Advert[]>(),
  member_receive_buy_info: reads<{area_ids: string}, FastPushOffer>(),
  accept_kabaw_batch: changes<{kabaw_ids: string}>('store_jst'),
  member_receive_generate_area_order_newly: changes<
    FastPushOrderRequest & {pay_type?: Flag; fqnum?: string},
    FastPushOrder
  >('store_jst'),
  member_receive_purchase_area_new: changes<{order_id: string; password?: string; password_code: '0'}>('store_jst'),

  // Places at the head of the list of shops
  'sem/index_sem': reads<object, SemIndex>(bidding),
  'sem/info_sem': reads<object, SemInfo>(bidding),
  'sem/get_item_new': reads<Ids & {member_id: string}, SemAreaItem>(),
  'sem/get_price_list': reads<{area_id: Flag; deep?: Flag}, SemPriceOption[]>(),
  'sem/rank_area': reads<{area_id: Flag; deep?: Flag}, AreaRanking>(),
  /** `queue`: the bids as JSON text. */
  'sem/add_queue_new': changes<{item_id?: Flag; member_id: string; queue: string}, SemQueueResult>('store_sem', {
    // Gives false for a code that `isOn` accepts, and otherwise the code itself. The fallback is
    // the text '0', which counts as true in JavaScript, while a bare 0 or an empty code would
    // count as false and let the refusal pass as success.
    refuses: ({code}) => !isOn(code) && (code || '0'),
  }),
  'sem/comment': changes<{score: number; content: string}>('store_sem'),
  'sem/nrecordlist': reads<Ids & {page: number; member_id: string; item_id: Flag}, {rank_list?: SemRankGroup[]}>(
    bidding,
  ),
  'sem/payinfo': reads<{member_id: string}, {price?: SemRechargePreset[]; protocol?: string}>(),
  sem_recharge: changes<
    {member_id: string; pay_type?: Flag; type_id: Flag; price?: string; pay_password?: string},
    PayOrderRef
  >('store_sem'),

  // Programmes of a partner brand. Whoever may hand in the shop's papers may join them.
  'store_business/union_info': reads<object, UnionJoinRecord>(),
  'store_business/union_apply': changes('store_auth'),
  store_shortvideo_app_sign_check: reads<object, ShortVideoSignState>(),
  store_shortvideo_app_sign_up: changes('store_auth'),
  'store_business/get_corvane_store': reads<object, {corvane?: Partial<DirectSaleStoreRecord>}>(papers),
  'store_business/save_corvane':
    changes<Omit<DirectSaleStoreRecord, 'store_label' | 'environment_list' | 'store_area_list' | 'status' | 'fail'>>(
      'store_auth',
    ),
  'store_business/settledapply': reads<{member_id: string}, DirectSaleApplyRecord>(papers),
  'store_receive_areas/list_city': reads<{provinceid: Flag; cityid: Flag; areaid: Flag}, ReceiveAreas>(),
  'store_receive_areas/save': changes<{area_ids: string}>('store_auth'),
  'index/store': reads<object, OwnStore>({method: 'GET'}),
  'member/set_info': changes<{
    /**
     * None of these fields is optional, so a caller that alters one of them has to send the others
     * along with their present values.
     */
    store_name: string;
    store_contact: string;
    store_label: string;
    provinceid: Flag;
    cityid: Flag;
    areaid: Flag;
    area_info: string;
    store_address: string;
    store_environment: string;
    description: string;
  }>('store_setting'),
};
