/*
 * Decides which facts a coupon's page lists and how each is worded. `baseItems` and `sendItems`
 * pick ready lists by the way the coupon is given out, and `infoText` turns the field behind an
 * item into text. The lists are built once and shared by all coupons, so callers must not change
 * them.
 */
import {color3, colorTheme} from '../../../../style';
import {changeTwoDecimal_f, dateFtt, inMillis, isOn} from '../../../../util';
import {
  couponTypes,
  type HcsCouponDetail,
  isSpecified,
  SendType,
  sendObjectNames,
  sendTypeNames,
  validity,
} from '../records';

/**
 * Ties each item to a field of the coupon, so a misspelt key doesn't compile.
 */
type Key = keyof HcsCouponDetail;
interface InfoItem {
  label: string;
  key: Key;
  valueColor: string;
}
/**
 * Adds the colon to the label; a marked item has its value in the theme's colour.
 */
const item = (label: string, key: Key, isMarked = false): InfoItem => ({
  label: `${label}：`,
  key,
  valueColor: isMarked ? colorTheme : color3,
});

/**
 * The parts that several lists share, kept apart so that other rows can go between them.
 */
const kind = [
  item('优惠券类型', 'type'),
  item('创建时间', 'add_time'),
  item('状态', 'status'),
  item('优惠券名称', 'name', true),
  item('面额', 'face_value', true),
  item('发放方式', 'send_type'),
];
const use = [item('有效日期', 'effective_time_type'), item('使用门槛', 'threshold', true), item('使用说明', 'remark')];
const counts = [item('已领取张数', 'human_nums'), item('已使用张数', 'used_coupons'), item('发放时间', 'give_time')];

/** What a coupon's page tells, by how it gets to its members. */
const InfoItems = {
  BASEITEMS: [...kind, ...use],
  PAYRETURNBASEITEMS: [
    ...kind,
    item('活动时间', 'active_time'),
    item('发放条件', 'condition'),
    item('发放时间', 'send_time'),
    ...use,
  ],
  SENDSETTINGITEMS: [
    item('发放总数量', 'send_number'),
    item('每人限领', 'limit_number', true),
    item('发放对象', 'send_obj'),
    ...counts,
  ],
  APPOINTSENDSETTINGITEMS: [
    item('发放方式', 'send_type'),
    item('每人发放数', 'send_one_number', true),
    item('发放总数量', 'send_number'),
    ...counts,
  ],
};
/**
 * The code may come as text, hence `Number`. Coupons that follow a payment get three more rows,
 * between kind and use.
 */
export const baseItems = ({send_type}: HcsCouponDetail): InfoItem[] =>
  Number(send_type) === SendType.PayReturn ? InfoItems.PAYRETURNBASEITEMS : InfoItems.BASEITEMS;
/**
 * For chosen members the number each gets takes the place of the limit and the recipients.
 */
export const sendItems = (coupon: HcsCouponDetail): InfoItem[] =>
  isSpecified(coupon) ? InfoItems.APPOINTSENDSETTINGITEMS : InfoItems.SENDSETTINGITEMS;

const money = (amount: unknown) => `￥${changeTwoDecimal_f(String(amount ?? ''))}`;
/**
 * A missing or empty count reads as 0张.
 */
const pieces = (count: unknown) => `${count || 0}张`;
/** Codes and counts in words; all else is told as it came. */
const texts: Partial<Record<Key, (value: unknown, coupon: HcsCouponDetail) => string>> = {
  // A code without a name gives '', which `infoText` keeps.
  type: type => couponTypes[Number(type)] ?? '',
  add_time: time => dateFtt('yyyy-MM-dd hh:mm', new Date(inMillis(Number(time)))),
  status: status => (isOn(status) ? '已开启' : '已禁用'),
  face_value: money,
  send_type: way => sendTypeNames[Number(way) as SendType] ?? '',
  // Needs several fields, which is why each of these functions is handed the whole coupon as well.
  effective_time_type: (_, coupon) => validity(coupon),
  threshold: amount => `满${changeTwoDecimal_f(String(amount ?? ''))}元可用`,
  send_obj: who => sendObjectNames[Number(who)] ?? '',
  send_number: pieces,
  limit_number: pieces,
  send_one_number: pieces,
  human_nums: pieces,
  used_coupons: pieces,
};
/**
 * Falls back to the raw value just where `texts` has no entry: `??` lets '' through, so an unknown
 * code shows as blank and not as a bare number.
 */
export const infoText = (coupon: HcsCouponDetail, key: Key): string =>
  texts[key]?.(coupon[key], coupon) ?? String(coupon[key] ?? '');
