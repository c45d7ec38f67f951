import {screen} from '../../../Component/lazy';
import type {CategoryType} from './records';
import type {SetType} from './stock/setType';

type Id = string | number;

export interface GoodsRoutes {
  HcSSelectGoodsPage: {
    /** What kind of goods to begin with; flowers when absent. */
    type?: CategoryType | string;
    cate_id?: Id;
    /** Runs when something was published. */
    callback?: () => void;
  };
  HcSPublishGoodsMainPage: {
    type?: CategoryType | string;
    cate_id?: Id;
    /** The category's three levels, joined by ">". */
    cate_name?: string;
    goods_name?: string;
    /** Changes these goods; without it new ones are published. */
    goods_common_id?: Id;
    callback?: () => void;
  };
  HcSCheckGoodsPage: object;
  /** `atIndex`: the state to begin with, 0 for all. */
  HcSGoodsManagePage: {atIndex?: number | string};
  ModifyStockPage: {
    goods_common_id?: Id;
    /** Stock when absent. */
    type?: SetType | string;
    callback?: () => void;
  };
}
const goods = 'supplier_goods';

export const goodsRoutes = {
  HcSSelectGoodsPage: screen(goods, () => import('../categories/HcSSelectGoodsPage')),
  HcSPublishGoodsMainPage: screen(goods, () => import('./publish/HcSPublishGoodsMainPage')),
  HcSCheckGoodsPage: screen(goods, () => import('./publish/HcSCheckGoodsPage')),
  HcSGoodsManagePage: screen(goods, () => import('./manage/HcSGoodsManagePage')),
  ModifyStockPage: screen(goods, () => import('./stock/ModifyStockPage')),
};
