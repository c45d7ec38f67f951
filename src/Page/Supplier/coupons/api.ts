import {changes, type Nothing, reads} from '../../../api/contract';
import type {CouponForm, CouponMember, HcsCoupon, HcsCouponDetail, HcsCouponRecord} from './records';

const mall = {server: 'mall'} as const;
const tools = 'supplier_tools';
const ofTools = {...mall, right: tools} as const;
type Id = string | number;

export interface HcsCouponCate {
  type: Id;
  coupon_cate_name: string;
}
interface CouponRecordsQuery {
  coupon_id: Id;
  keyword: string;
  start_time: string;
  end_time: string;
  page: number;
  limit: number;
}
interface CouponRecords {
  data: HcsCouponRecord[];
  total: number;
}
/** The lists of ids are '' when nobody and nothing is chosen. */
interface SentCoupon extends Omit<CouponForm, 'point_member_ids' | 'goods_ids'> {
  is_new: 1;
  is_pay_return: number;
  send_one_number: Id;
  point_member_ids: readonly Id[] | '';
  goods_ids: readonly Id[] | '';
}

export const couponsApi = {
  hcs_coupon_getCouponCate: reads<Nothing, HcsCouponCate[]>(ofTools),
  /** `status` '0', '1', '2': only those that can be enabled, disabled or deleted. */
  hcs_coupon_getCouponList: reads<
    {page: number; limit: number; start_time: string; end_time: string; status?: string},
    {list: HcsCoupon[]; total: number}
  >(ofTools),
  hcs_coupon_getCouponDetail: reads<{coupon_id: Id}, HcsCouponDetail>(ofTools),
  hcs_coupon_getMemberByMobile: reads<{member_mobile: string}, {list: CouponMember[]}>(ofTools),
  hcs_coupon_getCouponCalculate: reads<CouponRecordsQuery, CouponRecords>(ofTools),
  hcs_coupon_getCouponUsed: reads<CouponRecordsQuery, CouponRecords>(ofTools),

  hcs_coupon_addCoupon: changes<SentCoupon, {coupon_id: string}>(tools, mall),
  /** Another total, or another number for each of the chosen members. */
  hcs_coupon_editCoupon: changes<{coupon_id: Id; send_number?: Id; send_one_number?: Id}>(tools, mall),
  hcs_coupon_operateCouponStatus: changes<{coupon_id: Id; status: number}>(tools, mall),
  /** These two leave out what they are not allowed for. */
  hcs_coupon_editCouponStatus: changes<{coupon_ids: string; status: string}>(tools, mall),
  hcs_coupon_deleteCouponStatus: changes<{coupon_ids: string}>(tools, mall),
  hcs_coupon_sendCouponToMember: changes<{coupon_id: Id}>(tools, mall),
};
