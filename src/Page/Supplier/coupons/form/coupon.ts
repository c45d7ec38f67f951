import type {SentTo} from '../../../../api/contract';
import type {Checks} from '../../../../Component/forms';
import {type Amount, cents, dateFtt, getTodayDate, isOn, verifyInput} from '../../../../util';
import {type CouponForm, isSpecified, SendObject, SendType, ValidType} from '../records';

/** The form with what is only there to fill it in. */
export interface CouponData extends CouponForm {
  /** Numbers of the chosen members, as typed. */
  member_mobile?: string;
}

export const emptyCoupon: CouponData = {
  is_help: 0,
  effective_time_type: ValidType.Range,
  send_type: SendType.Claimed,
  send_obj: SendObject.Everybody,
};

const isHelp = ({is_help}: CouponForm) => isOn(is_help);
export const isPayReturn = ({send_type}: CouponForm): boolean => send_type === SendType.PayReturn;
/** Only some members may have it. */
export const isForSome = (coupon: CouponForm): boolean =>
  isSpecified(coupon) || coupon.send_obj === SendObject.Specified;

/** Turns the helpers on or off. A coupon with helpers can only be claimed, and is for all goods. */
export const turnHelp = (coupon: CouponData): Partial<CouponData> =>
  isHelp(coupon)
    ? {is_help: 0, send_type: SendType.Claimed}
    : {
        is_help: 1,
        send_type: SendType.Claimed,
        send_obj: SendObject.Everybody,
        point_member_ids: [],
        goods_ids: [],
      };
/** What changes in the form with the way in which a coupon gets to its members. */
export function sendBy(send_type: SendType): Partial<CouponData> {
  if (send_type === SendType.Claimed) return {send_type, send_obj: SendObject.Everybody};
  // The day of a payment is not known beforehand, so the coupon is valid for a number of days.
  if (send_type === SendType.PayReturn) return {send_type, effective_time_type: ValidType.Days, goods_ids: []};
  return {send_type};
}

const LEAD = 10 * 60_000;
/** When a coupon for the chosen day goes out: at midnight, or in ten minutes if the day is today. */
export const giveTime = (day: string): string =>
  day === getTodayDate() ? dateFtt('yyyy-MM-dd hh:mm', new Date(Date.now() + LEAD)) : `${day} 00:00`;

export const HELPERS = {least: 2, most: 8};
const MOST_PAID = 10000;
/** The amount that a payment needs, as it is typed. */
export const paidAmount = (text: string): string => {
  const amount = verifyInput('price', text);
  return Number(amount) > MOST_PAID ? String(MOST_PAID) : amount;
};

const isAbove = (value?: Amount) => Number(value) > 0;

/** What must hold before a coupon is saved, but for its members. */
export function couponRules(coupon: CouponData): Checks {
  const {face_value, threshold, effective_time_type: valid} = coupon;
  const isReward = isPayReturn(coupon);
  return [
    [coupon.type, '请选择优惠券类型', 'type'],
    [coupon.name, '请输入优惠券名称', 'name'],
    [face_value, '请输入面额', 'face_value'],
    [isAbove(face_value), '面额必须大于0元', 'face_value'],
    [!isReward || coupon.pay_coupon_start_time, '请选择活动时间', 'active_time'],
    [!isReward || coupon.pay_amount_set, '请输入发放条件', 'pay_amount_set'],
    [!isReward || coupon.pay_set_time, '请输入发放时间', 'pay_set_time'],
    [isReward || coupon.give_time, '请选择发放时间', 'give_time'],
    [isReward || !isHelp(coupon) || isAbove(coupon.help_num), '请输入助力人数', 'is_help'],
    [isReward || valid !== ValidType.Range || coupon.effective_time_start, '请选择有效期范围', 'effective'],
    [valid !== ValidType.Days || isAbove(coupon.effective_days), '请输入有效天数', 'effective'],
    [threshold, '请输入使用门槛金额', 'threshold'],
    [cents(face_value) < cents(threshold), '优惠金额不得大于门槛金额', 'threshold'],
    [coupon.remark, '请输入使用说明', 'remark'],
    [isSpecified(coupon) || coupon.send_number, '请输入发放总数量', 'send_number'],
    [
      isHelp(coupon) || coupon.limit_number,
      isSpecified(coupon) ? '请输入每人发放张数' : '请输入每人限领张数',
      'limit_number',
    ],
    [!isForSome(coupon) || coupon.member_mobile?.trim(), '请输入指定用户手机号', 'members'],
  ];
}

/** What is sent of a coupon that was filled in. */
export function sentCoupon(coupon: CouponData): SentTo<'hcs_coupon_addCoupon'> {
  const {point_member_ids, goods_ids, limit_number} = coupon;
  const {pay_coupon_start_time = '', pay_coupon_end_time = '', pay_amount_set = '', pay_set_time = ''} = coupon;
  return {
    is_new: 1,
    type: coupon.type || 1,
    name: coupon.name ?? '',
    remark: coupon.remark ?? '',
    send_number: coupon.send_number || 1,
    threshold: coupon.threshold || 1,
    face_value: coupon.face_value,
    give_time: coupon.give_time,
    is_help: coupon.is_help,
    help_num: coupon.help_num || 0,
    effective_time_type: coupon.effective_time_type,
    effective_time_start: coupon.effective_time_start || 0,
    effective_time_end: coupon.effective_time_end || 0,
    effective_days: coupon.effective_days || 0,
    limit_number: isHelp(coupon) ? 1 : limit_number || 1,
    send_one_number: limit_number || 1,
    send_type: coupon.send_type,
    send_obj: coupon.send_obj,
    // Members are only sent for coupons that go to chosen members.
    point_member_ids: (isForSome(coupon) && point_member_ids?.length && point_member_ids) || '',
    goods_ids: (goods_ids?.length && goods_ids) || '',
    is_pay_return: isPayReturn(coupon) ? 1 : 0,
    ...(isPayReturn(coupon) && {pay_coupon_start_time, pay_coupon_end_time, pay_amount_set, pay_set_time}),
  };
}
