import {screen} from '../../../Component/lazy';
import type {HcCategoryNode} from '../goods/records';
import type {FastEditItem} from './records';

type Id = string | number;

export interface EarlierRoutes {
  HcSPublishGoodsFormPage: {
    /** Changes these goods; without it new ones are published. */
    goods_common_id?: Id;
    cate_id?: Id;
    /** A `CategoryType`. */
    type?: Id;
    firstCate?: HcCategoryNode;
    secondCate?: HcCategoryNode;
    thirdCate?: HcCategoryNode;
    callback?: () => void;
  };
  /** Any `isCitySupplier` marks a supplier that sells within its city. */
  HcSGoodsReviewPage: {isCitySupplier?: unknown};
  HcSGoodsListPage: {isCitySupplier?: unknown};
  HcSFastEditGoodsPage: {item?: FastEditItem; callback?: () => void};
  HcSGoodsDetailPage: {id?: Id};
}
const goods = 'supplier_goods';

/** Screens that earlier versions had for goods; links still lead to them. */
export const earlierRoutes = {
  HcSPublishGoodsFormPage: screen(goods, () => import('./form/HcSPublishGoodsFormPage')),
  HcSGoodsReviewPage: screen(goods, () => import('./lists/HcSGoodsReviewPage')),
  HcSGoodsListPage: screen(goods, () => import('./lists/HcSGoodsListPage')),
  HcSFastEditGoodsPage: screen(goods, () => import('./edit/HcSFastEditGoodsPage')),
  HcSGoodsDetailPage: screen(goods, () => import('./edit/HcSGoodsDetailPage')),
};
