import {screen} from '../../Component/lazy';

export interface PromotionRoutes {
  BuyFastPushPage: {
    /** Where the way to the purchase began. */
    advType?: string;
    callback?: () => void;
  };
}
export const promotionRoutes = {
  BuyFastPushPage: screen('store_jst', () => import('./priority/BuyFastPushPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const promotionLater = [
  'DirectSaleApplyPage',
  'DirectSaleStoreFormPage',
  'FastPushMainPage',
  'PopularizeBalancePage',
  'PopularizeBidPage',
  'PopularizeDetail',
  'PopularizeGuidePage',
  'PopularizeRechargePage',
  'ShortVideoSignIntroPage',
  'TopicCorvaneUnionNewPage',
  'TopicCorvaneUnionPage',
  'UserInfoAreaPage',
] as const;
