import {type Amount, cents, isOn, moneyText} from '../../../util';
import type {HcGoodsSku} from '../goods/records';

type Id = string | number;
type Count = string | number;

/** How far a group-buy is; lists are asked for by these codes. */
export const GroupListType = {NotStart: '0', UnderWay: '1', HadEnd: '2', AuditFail: '4'} as const;
export type GroupListType = (typeof GroupListType)[keyof typeof GroupListType];

/** Who the buyers see: the wholesaler, or whoever sells for him. */
export const DistributionType = {Share: 1, Copy: 2} as const;
/** What those who help to sell have of it: a percentage, or all above a supply price. */
export const CommissionType = {Fixed: 1, Free: 2} as const;

/** One spec in a group-buy, with what was agreed for those who help to sell it. */
export interface HcsGroupGoods extends HcGoodsSku {
  /** Whole percent of the group price. */
  commission_scale?: Amount;
  /** What that comes to for a piece. */
  commission_amount?: Amount;
  /** What the wholesaler has of each piece, whatever it is sold for. */
  supply_amount?: Amount;
  /** Nobody may sell it for less. */
  min_group_amount?: Amount;
}

export interface HcsHelpSaleSetting {
  is_distribution?: number;
  distribution_type?: number;
  commission_type?: number;
  is_controls_price?: number;
  is_optional_goods?: number;
  goods_list?: HcsGroupGoods[];
}
/** A group-buy: goods at a lower price once enough members have joined. */
export interface HcsGroupPurchase extends HcsHelpSaleSetting {
  group_purchase_id?: Id;
  title?: string;
  remark?: string;
  /** `imgUrl`: what it was called when it was added. */
  banners?: {thumbnail: string; imgUrl: string}[];
  /** yyyy-MM-dd hh:00:00 */
  start_time?: string;
  end_time?: string;
  /** 1 flower material, 2 consumables. */
  goods_type?: number;
  member_num?: Count;
  /** The fewest pieces, 0 for any number. */
  start_purchase_num?: number;
  /** Groups that are short of members are formed all the same, after a time: all of them, or those with enough members. */
  is_auto_group?: number;
  auto_group_type?: number;
  auto_group_min_num?: Count;
  auto_group_seconds?: number;
  total_group_num?: number;
  /** 1 running, 2 over. */
  publish_status?: number;
  /** 1: taken down by the platform, for this reason. */
  is_examine?: number;
  examine_reason?: string;
  examine_instructions?: string;
  examine_time?: string;
  buy_num_total?: Count;
  group_purchase_amount?: Amount;
  commission_amount?: Amount;
}

export const hasHelpSale = ({is_distribution}: HcsGroupPurchase): boolean => isOn(is_distribution);
export const isFree = ({commission_type}: HcsHelpSaleSetting): boolean =>
  Number(commission_type) === CommissionType.Free;

/** What a percentage of the group price comes to. */
export const commissionOf = ({group_purchase_amount}: HcsGroupGoods, scale: Amount): string =>
  moneyText((cents(group_purchase_amount) * (Number(scale) || 0)) / 100);

/** What whoever helps to sell earns with each piece. */
export const earningOf = (group: HcsHelpSaleSetting, goods: HcsGroupGoods): string =>
  isFree(group)
    ? moneyText(cents(goods.group_purchase_amount) - cents(goods.supply_amount))
    : String(goods.commission_amount || '0.00');

/** One of those who help to sell a group-buy. */
export interface HcsHelpSeller {
  zinquo_member_id?: Id;
  member_name?: string;
  member_avatar?: string;
  time_interval?: string;
  dis_order_amount?: Amount;
  dis_order_nums?: Count;
  dis_wait_transfer_commission?: Amount;
  dis_has_transfer_commission?: Amount;
}
/** A page of them, with what all of them have sold. */
export interface HcsHelpSaleDetail {
  data?: HcsHelpSeller[];
  current_page?: number;
  last_page?: number;
  total_count?: number;
  all_order_amount?: Amount;
  all_dis_member_num?: Count;
  all_order_nums?: Count;
  all_wait_transfer_commission?: Amount;
  all_has_transfer_commission?: Amount;
}

/** Without the seconds. */
const minute = (time = '') => time.slice(0, -3);
/** When it begins and ends. */
export const periodOf = ({start_time, end_time}: HcsGroupPurchase): string =>
  `${minute(start_time)} - ${minute(end_time)}`;

/** How others help to sell, and what they have of it. */
export const helpSaleText = (group: HcsHelpSaleSetting): string =>
  `${Number(group.distribution_type) === DistributionType.Share ? '分享帮卖' : '复制帮卖'}-${isFree(group) ? '自由定价' : '固定佣金'}`;
