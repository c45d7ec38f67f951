import {changes, type Nothing, reads} from '../../../api/contract';
import type {HcsGroupPurchase, HcsHelpSaleDetail} from './records';

const mall = {server: 'mall'} as const;
const goods = 'supplier_goods';
const ofGoods = {...mall, right: goods} as const;
type Id = string | number;
interface Group {
  group_purchase_id: Id;
}

/** A group-buy as its form sends it. What belongs to single goods stands in the order of `goods_ids`, joined by ",". */
export interface SentGroup
  extends Omit<HcsGroupPurchase, 'banners' | 'goods_list' | 'group_purchase_id' | 'publish_status'> {
  /** Changes this one; without it a new one is published. */
  group_purchase_id?: Id;
  /** JSON text. */
  banners: string;
  forwarding_set_type: 1;
  group_member_show_type: 1;
  goods_ids?: string;
  commission_scales?: string;
  supply_amounts?: string;
  min_group_amounts?: string;
}

export const groupsApi = {
  hcs_group_purchase_listData: reads<
    {publish_status: string; page: number; limit: number},
    {data: HcsGroupPurchase[]; total: number}
  >(ofGoods),
  hcs_group_purchase_purchaseDetail: reads<Group, HcsGroupPurchase>(ofGoods),
  hcs_group_purchase_saveGroupPurchase: changes<SentGroup, {group_purchase_id: string}>(goods, mall),
  hcs_group_purchase_purchaseDelete: changes<Group>(goods, mall),
  /** Ends it at once. */
  hcs_group_purchase_purchaseDelist: changes<Group>(goods, mall),
  /** Percentages of the group price: the highest commission and the lowest supply price. */
  hcs_group_purchase_getDistributionConfig: reads<Nothing, {commission_scale_value?: Id; supply_amount_scale?: Id}>(
    ofGoods,
  ),
  hcs_group_purchase_distributionDetail: reads<
    {page: number; limit: number; group_purchase_id: Id; member_name: string},
    HcsHelpSaleDetail
  >(ofGoods),
};
