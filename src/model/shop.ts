import type {Flag} from '../util';

/** A flower shop as lists, cards and its own page show it. */
export interface ShopRecord {
  store_id?: string;
  store_name?: string;
  store_label?: string;
  store_address?: string;
  /** Its owner. */
  member_id?: string;
  member_name?: string;
  area_info?: string;
  provinceid?: string;
  cityid?: string;
  areaid?: string;
  /** Longitude and latitude. */
  x_axis?: string;
  y_axis?: string;
  /** Kilometres from the place that was asked about. */
  distance?: string;
  /** Its credit, as lists have it, and as its own page has it. */
  credit_points?: Flag;
  store_credit_points?: Flag;
  three_month_order?: Flag;
  /** Percent of its reviews that are good. */
  praise_rate?: Flag;
  /** Percent of the deliveries that were on time. */
  on_time_rate?: Flag;

  /** '1' paid a deposit; its size on a scale of 1 to 5, and the owner's VIP level. */
  is_security_deposit?: Flag;
  security_deposit_level?: Flag;
  vip_level?: Flag;
  name_auth?: Flag;
  /** '1': a selected shop. */
  is_store_good?: Flag;

  /** Its place in the credit ranking of its city, from 1. */
  rank?: Flag;
  /** '1': listed because it paid for it. */
  is_ad?: Flag;
  /** '0': the platform gives it no orders. */
  is_order_assign?: Flag;
  /** '1': whoever looks does not cooperate with it. */
  is_not_hezuo?: Flag;

  is_can_get_contact?: Flag;
  /** Its numbers, once the member has asked for them. */
  phones?: string[];
  wechat_name?: string;

  /** The goods of its micro-store. */
  nk_shop_id?: Flag;
  nk_goods_count?: Flag;
  nk_goods_img?: string[];

  /** What the member has forbidden the shop by blocking it. */
  is_limit_im?: Flag;
  is_limit_seller_appoint?: Flag;
}

/** Whether and how a member may see a shop's phone numbers. */
export const StoreContactCode = {
  free: '1',
  captcha: '301',
  realName: '302',
  tooOften: '303',
  hidden: '304',
  logIn: '305',
} as const;
export type StoreContactCode = (typeof StoreContactCode)[keyof typeof StoreContactCode];

/** The tabs of a shop's page. */
export const ShopDetailContentType = {
  orderPic: '0',
  shopPic: '1',
  creditPoint: '3',
  ViolationRecord: '4',
  HyCertificate: '5',
  orderComment: '6',
} as const;
export type ShopDetailContentType = (typeof ShopDetailContentType)[keyof typeof ShopDetailContentType];

/** A duration as people say it, in pairs of number and unit; seconds count up to a minute only. */
export function durationParts(seconds: unknown): [value: string, unit: string][] {
  const all = Math.floor(Number(seconds) || 0);
  if (all < 1) return [['--', '']];
  if (all <= 60) return [[String(all), '秒']];
  const parts: [number, string][] = [
    [Math.floor(all / 86400), '天'],
    [Math.floor((all % 86400) / 3600), '小时'],
    [Math.floor((all % 3600) / 60), '分'],
  ];
  const first = parts.findIndex(([value]) => value > 0);
  return parts.slice(first).map(([value, unit]) => [String(value), unit]);
}
/** How the time that a shop takes to answer counts. */
export const replyRules = [
  '近1月在与咨询者聊天过程中，每次回复消息时，所消耗的平均时长，详细规则如下：',
  '0~2分钟，得5分',
  '2~4分钟，得4分',
  '4~6分钟，得3分',
  '6~8分钟，得2分',
  '8~10分钟，得1分',
  '10分钟及以上，得0分',
].join('\n');
