/*
 * Declares the requests about a shop's profile, its standing and its violations, along with the
 * types of their answers. In each entry the key names the request, and the type arguments give its
 * parameters and then its answer. `reads` takes the needed right inside an object, or nothing at
 * all, while `changes` takes it as a bare value. The violation requests build on one another by
 * id: a violation's id leads to its detail and questions, and a question's `answers` to its
 * options.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import {avatarLimit, blockingLimit, profileLimit} from '../../model/limits';
import type {ShopRecord} from '../../model/shop';
import type {Flag} from '../../util';
import type {StoreCreditPointsData} from './credit/CreditPointsMainPage';
import type {StoreCreditData, StorePointData} from './credit/creditData';
import type {ProfileAnswer} from './profile/profile';
import type {NotCooperativeStore} from './trading/NotCooperativeStorePage';
import type {OrderPushAreas} from './trading/OrderPushAreaManagerPage';
import type {VioRecord} from './violations/ViolationRecordRow';
import type {VipGrowthRecord} from './vip/growth';

/**
 * Shared by the reading requests. The changing ones repeat the right as a plain text, so a new
 * name has to be put in both places. `as const` keeps the exact text as the type instead of any
 * string.
 */
const violations = {right: 'store_violation'} as const;
const areas = {right: 'store_order_notify_area'} as const;

/**
 * The fields are optional here as in most answers below, so a screen must cope with each one
 * missing.
 */
export interface MemberCreditData {
  point?: Flag;
  close?: Flag;
  update_time?: string;
}
/**
 * `Partial` makes a lookup by name possibly undefined, so a reader has to allow for a missing
 * entry as well as for a number or a text.
 */
export type CreditChanges = Partial<Record<string, string | number>>;
interface CreditRanking {
  list?: ShopRecord[];
  /** The member's own shop; without a rank when it has none in this city. */
  self_rank?: ShopRecord;
}
export interface VioDetail {
  /** 2: whoever knows the rules loses no points. */
  violation_type?: Flag;
  /** Seconds in which the shop may answer. */
  countdown?: Flag;
  /** The evidence. */
  images?: string[];
  title?: string;
  violation_sn?: string;
  content?: string;
  demand?: string;
  point?: Flag;
  /** A `ViolationStatus`. */
  status?: Flag;
  /** When it was ruled. */
  reward_time?: string;
  order_sn?: string;
}
export interface VioQuestion {
  id?: Flag;
  content?: string;
  /** 1: one answer; else several. */
  single_type?: Flag;
  /** The id that the question's options are asked for with. */
  answers?: Flag;
  /**
   * `violation/get_answer` answers with a list of the same type, asked for with the question's
   * `answers` as its `answer_id`.
   */
  options?: VioAnswerOption[];
}
/**
 * `violation/confirm_question` sends the ids of the violation and the question but no option, so a
 * choice can only be compared with `is_correct` on this side of the request.
 */
export interface VioAnswerOption {
  id: Flag;
  content?: string;
  is_correct?: Flag;
}

/** A shop's profile, its standing, and whom it works with. */
export const storeAreaApi = {
  store_store_info: reads<{store_id: string}, ProfileAnswer>({right: profileLimit}),
  'store/store_edit': changes<
    Partial<
      Record<
        | `member_${'avatar' | 'name' | 'truename' | 'qq' | 'wechat'}`
        | `store_${'id' | 'type' | 'name' | 'description' | 'label' | 'environment' | 'address'}`
        | `working_${'start' | 'end'}_time`
        | 'area_info'
        | 'provinceid'
        | 'cityid'
        | 'areaid'
        | 'x_axis'
        | 'y_axis',
        string
      >
    >,
    {store_id?: string}
  >(avatarLimit),
  store_order_notify_area_list: reads<Nothing, OrderPushAreas>(areas),
  store_order_notify_area_set: changes<{area_id?: string; is_open: string}>('store_order_notify_area'),
  store_order_notify_area_set_all: changes<{area_id?: string; is_open: string}>('store_order_notify_area'),
  store_not_cooperative_list: reads<{page: number}, {list?: NotCooperativeStore[]}>({right: blockingLimit}),

  // Standing
  'member/get_member_credit': reads<Nothing, MemberCreditData>(),
  store_store_credit_points: reads<Nothing, StoreCreditPointsData>({right: 'store_credit_point'}),
  new_credit_get_store_new_credit_data: reads<{store_id?: Flag}, StoreCreditData>(),
  user_get_store_point_data: reads<{store_id?: string}, StorePointData>(),
  new_credit_get_change_info: reads<Nothing, CreditChanges>({right: 'store_credit_point'}),
  new_credit_get_credit_rank: reads<{city_id?: Flag}, CreditRanking>(),
  member_vip_get_member_vip_log: reads<
    {curpage: number; pagesize: number; type: string; start_time?: string; end_time?: string},
    {list?: VipGrowthRecord[]}
  >(),

  // Violations
  'violation/violation_list': reads<
    {page: number; pagesize: number; start_time: string; end_time: string},
    {list?: VioRecord[]}
  >(violations),
  'violation/reward_list': reads<{page: number; pagesize: number}, {list?: VioRecord[]}>(violations),
  'violation/violation_detail': reads<{id: Flag}, VioDetail>(violations),
  'violation/violation_article': reads<Nothing, string>(),
  'violation/appeal': changes<{id: Flag}>('store_violation'),
  'violation/confirm_violation': changes<{id: Flag}>('store_violation'),
  'violation/questions': reads<{violation_id: Flag}, VioQuestion[]>(violations),
  'violation/get_answer': reads<{answer_id?: Flag}, VioAnswerOption[]>(violations),
  'violation/confirm_question': changes<{violation_id: Flag; question_id: Flag}>('store_violation'),
};
