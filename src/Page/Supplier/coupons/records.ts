import {type Amount, dateYMD, isOn} from '../../../util';

type Id = string | number;
/** Codes and counts come as numbers, now and then as text. */
type Count = string | number;

/** What a coupon takes off. */
export const couponTypes: Record<number, string> = {1: '满减型', 2: '指定型', 3: '折扣型'};
/** How a coupon gets to its members. */
export const SendType = {Claimed: 1, PayReturn: 2, Specified: 3} as const;
export type SendType = (typeof SendType)[keyof typeof SendType];
export const sendTypeNames: Record<SendType, string> = {1: '用户领取', 2: '支付后返券', 3: '发放给指定用户'};
/** Who may have a coupon. */
export const SendObject = {Everybody: 1, Specified: 3} as const;
export const sendObjectNames: Record<number, string> = {1: '全部用户', 3: '指定用户'};
/** How long a coupon lasts: between two days, or from the day of claiming on. */
export const ValidType = {Range: 1, Days: 2} as const;

/** A wholesaler's coupon as it is set up. */
export interface CouponForm {
  type?: Count;
  name?: string;
  face_value?: Amount;
  /** The smallest order that it is for. */
  threshold?: Amount;
  remark?: string;
  send_number?: Count;
  /** How many one member may have, or is given. */
  limit_number?: Count;
  /** yyyy-MM-dd hh:mm */
  give_time?: string;
  /** 1: others have to help whoever claims it; `help_num` of them. */
  is_help: number;
  help_num?: Count;
  effective_time_type: number;
  effective_time_start?: Count;
  effective_time_end?: Count;
  effective_days?: Count;
  send_type: SendType;
  send_obj: number;
  point_member_ids?: readonly Id[];
  /** None: for all goods. */
  goods_ids?: readonly Id[];
  /** When payments bring one, from which amount, and so many hours later. */
  pay_coupon_start_time?: string;
  pay_coupon_end_time?: string;
  pay_amount_set?: Amount;
  pay_set_time?: Count;
}
/** One that is saved. Days are Unix seconds here. */
export interface HcsCoupon extends Partial<CouponForm> {
  coupon_id: Id;
  /** 1: it can be had. */
  status?: Count;
  /** 1: the chosen members have theirs. */
  send_status?: Count;
  has_draw_num?: Count;
  /** '1': nobody holds one that still counts. */
  is_control_delete?: string;
}
/** The same with what only its page shows, in words where those are the server's. */
export interface HcsCouponDetail extends HcsCoupon {
  add_time?: Count;
  send_one_number?: Count;
  human_nums?: Count;
  used_coupons?: Count;
  active_time?: string;
  condition?: string;
  send_time?: string;
}
/** Somebody who has claimed a coupon, or used one. */
export interface HcsCouponRecord {
  member_name?: string;
  member_mobile?: string;
  face_value?: Amount;
  nums?: Count;
  receive_time?: Count;
  use_time?: Count;
}
export interface CouponMember {
  member_id: Id;
  member_name?: string;
  member_mobile?: string;
  member_avatar?: string;
}

const DAYS = 3;
/** When it can be used, in words. */
export const validity = (coupon: Partial<CouponForm>): string =>
  Number(coupon.effective_time_type) === ValidType.Range
    ? `${dateYMD(coupon.effective_time_start)}至${dateYMD(coupon.effective_time_end)}`
    : `领取当天起${coupon.effective_days || DAYS}天有效`;

export const isSpecified = ({send_type}: Partial<CouponForm>): boolean => Number(send_type) === SendType.Specified;
export const isIssued = ({send_status}: HcsCoupon): boolean => isOn(send_status);
