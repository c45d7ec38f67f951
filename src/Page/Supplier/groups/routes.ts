import {screen} from '../../../Component/lazy';
import type {GroupListType, HcsGroupGoods, HcsGroupPurchase} from './records';

type Id = string | number;
/** `callback`: the group-buy has changed, or there is a new one. */
interface Changing {
  callback?: () => void;
}
interface HelpSaleSetting {
  data?: HcsGroupPurchase;
  /** Is given the group-buy with its new settings. */
  callback?: (group: HcsGroupPurchase) => void;
}

export interface GroupsRoutes {
  HcSGroupListPage: object;
  /** `type`: the list it was chosen from. */
  HcSGroupDetailPage: Changing & {id: Id; type?: GroupListType};
  /** Without `id` a new one; with `isRePublish` the same goods once more. */
  HcSCreatGroupPage: Changing & {id?: Id; isRePublish?: boolean | string};
  HcSGroupGoodsPage: {
    goods_type?: Id;
    /** Goods that were chosen before. */
    selectGoods?: HcsGroupGoods[];
    /** Runs when one of the chosen goods has a new price or stock. */
    edited?: (goods: HcsGroupGoods) => void;
    callback?: (list: HcsGroupGoods[]) => void;
  };
  HcSHelpSaleSettingPage: HelpSaleSetting & {isDistribution?: Id};
  HcSHelpSaleAboutPage: HelpSaleSetting;
  HcSHelpSaleDetailPage: {group_purchase_id: Id; data?: HcsGroupPurchase};
}
const goods = 'supplier_goods';

export const groupsRoutes = {
  HcSGroupListPage: screen(goods, () => import('./list/HcSGroupListPage')),
  HcSGroupDetailPage: screen(goods, () => import('./detail/HcSGroupDetailPage')),
  HcSCreatGroupPage: screen(goods, () => import('./form/HcSCreatGroupPage')),
  HcSGroupGoodsPage: screen(goods, () => import('./goods/HcSGroupGoodsPage')),
  HcSHelpSaleSettingPage: screen(goods, () => import('./helpSale/HcSHelpSaleSettingPage')),
  HcSHelpSaleAboutPage: screen(goods, () => import('./helpSale/HcSHelpSaleAboutPage')),
  HcSHelpSaleDetailPage: screen(goods, () => import('./helpSale/HcSHelpSaleDetailPage')),
};
