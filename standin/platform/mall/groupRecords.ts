import type {Cents} from '../members/records';

/** Members sell a group-buy for a share of it. */
export interface HelpSale {
  /** 1 they pass on the wholesaler's own offer, 2 they copy it and sell under their name. */
  mode: number;
  /** 1 a percentage of the group price, 2 whatever they make above the supply price. */
  commission_type: number;
  /** They may not sell below `least`. */
  is_controlled: boolean;
  /** They may leave goods out. */
  is_optional: boolean;
  /** What was agreed for each spec. */
  terms: {goods_id: string; scale: number; supply: Cents; least: Cents}[];
}
/** A wholesaler's offer at group prices, which stand with the specs. */
export interface GroupBuy {
  group_purchase_id: string;
  supplier_id: string;
  title: string;
  remark: string;
  /** Names on the picture host. */
  banners: string[];
  /** 1 flower material, 2 consumables. */
  goods_type: number;
  goods_ids: string[];
  /** Members that one group needs, and those who had joined before the world's orders. */
  member_num: number;
  joined: number;
  /** The fewest pieces that are sold at once, 0 for any number. */
  least: number;
  /** Groups that are short of members are formed all the same: all (1) or those with enough members (2). */
  is_auto: boolean;
  auto: {type: number; members: number; seconds: number};
  total_group_num: number;
  /** None: nobody helps to sell it. */
  help?: HelpSale;
  starts: number;
  ends: number;
  /** Taken down by the platform. */
  is_examine: boolean;
  examined: {reason: string; text: string; time: number};
  created_at: number;
}
/** Somebody who sells a group-buy for its wholesaler. */
export interface HelpSeller {
  group_purchase_id: string;
  member_id: string;
  joined_at: number;
  /** What they have chosen of the group's goods; absent: all of them. */
  goods_ids?: string[];
  /** Own prices, where they are free. */
  prices: {goods_id: string; price: Cents}[];
}
