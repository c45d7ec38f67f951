import {screen} from '../../Component/lazy';
import type {Flag} from '../../util';

/** `advType`: where the way to the purchase began. */
type Way = {advType?: string; callback?: () => void};
export interface PromotionRoutes {
  FastPushMainPage: Way;
  BuyFastPushPage: Way;
  PopularizeBidPage: {callback?: () => void};
  PopularizeDetail: {province_id?: Flag; city_id?: Flag; area_id?: Flag; item_id?: Flag};
}
export const promotionRoutes = {
  FastPushMainPage: screen('store_jst', () => import('./priority/FastPushMainPage')),
  BuyFastPushPage: screen('store_jst', () => import('./priority/BuyFastPushPage')),
  PopularizeBidPage: screen('store_sem', () => import('./bidding/PopularizeBidPage')),
  PopularizeDetail: screen('store_sem', () => import('./bidding/PopularizeDetail')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const promotionLater = [
  'DirectSaleApplyPage',
  'DirectSaleStoreFormPage',
  'PopularizeBalancePage',
  'PopularizeGuidePage',
  'PopularizeRechargePage',
  'ShortVideoSignIntroPage',
  'TopicCorvaneUnionNewPage',
  'TopicCorvaneUnionPage',
  'UserInfoAreaPage',
] as const;
