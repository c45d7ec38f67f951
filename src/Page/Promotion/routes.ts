/*
 * Ties the route names of the promotion pages to their parameters and to the screens behind them.
 * `PromotionRoutes` describes what a caller may pass, `promotionRoutes` says under which access
 * key and from which module the page comes. The pages are imported inside functions, and the
 * record types with `import type`, so loading this table does not load the pages.
 */
import {screen} from '../../Component/lazy';
import type {Flag} from '../../util';
import type {SemRechargePreset} from './bidding/records';
import type {ReceiveAreas} from './directSale/records';
import type {FieldEdit} from './directSale/UserFieldEditPage';

/** `advType`: where the way to the purchase began. */
type Way = {advType?: string; callback?: () => void};
/**
 * Shared by two routes that open the same page, so a change here reaches both.
 */
interface Recharge {
  /** A preset to begin with. */
  item?: SemRechargePreset;
  /** Runs when the page closes, and each time that money has arrived. */
  callback?: () => void;
  paySuccess?: () => void;
}
/**
 * Nothing in this module checks these names against those of `promotionRoutes`; a route added or
 * renamed in one has to be changed in the other by hand.
 */
export interface PromotionRoutes {
  FastPushMainPage: Way;
  BuyFastPushPage: Way;
  PopularizeGuidePage: {callback?: () => void};
  PopularizeBidPage: {callback?: () => void};
  PopularizeDetail: {province_id?: Flag; city_id?: Flag; area_id?: Flag; item_id?: Flag};
  PopularizeBalancePage: Recharge;
  PopularizeRechargePage: Recharge;
  TopicCorvaneUnionNewPage: object;
  TopicCorvaneUnionPage: object;
  ShortVideoSignIntroPage: object;
  SignTikTokPage: {callback?: () => void};
  /** `type`: 1 when absent; another one applies without the agreement. */
  DirectSaleStoreFormPage: {type?: Flag};
  DirectSaleApplyPage: object;
  /**
   * Results travel back through the function passed in, here and in the field editor below,
   * because opening a route returns no value to the caller.
   */
  UserInfoAreaPage: {areaInfo?: ReceiveAreas; saveButtonTouch?: (result: ReceiveAreas) => void};
  UserFieldEditPage: {data?: FieldEdit; saveFieldEdit?: (data: FieldEdit) => void};
}
/**
 * Each path is written out as a literal inside its own `import()`, since the bundler has to find
 * the modules at build time; a path put together from variables would not resolve.
 */
export const promotionRoutes = {
  FastPushMainPage: screen('store_jst', () => import('./priority/FastPushMainPage')),
  BuyFastPushPage: screen('store_jst', () => import('./priority/BuyFastPushPage')),
  PopularizeGuidePage: screen('store_sem', () => import('./bidding/PopularizeGuidePage')),
  PopularizeBidPage: screen('store_sem', () => import('./bidding/PopularizeBidPage')),
  PopularizeDetail: screen('store_sem', () => import('./bidding/PopularizeDetail')),
  PopularizeBalancePage: screen('store_sem', () => import('./bidding/PopularizeBalancePage')),
  PopularizeRechargePage: screen('store_sem', () => import('./bidding/PopularizeBalancePage')),
  TopicCorvaneUnionNewPage: screen('everybody', () => import('./union/TopicCorvaneUnionNewPage')),
  TopicCorvaneUnionPage: screen('store_auth', () => import('./union/TopicCorvaneUnionPage')),
  ShortVideoSignIntroPage: screen('everybody', () => import('./shortVideo/ShortVideoSignIntroPage')),
  SignTikTokPage: screen('store_auth', () => import('./shortVideo/SignTikTokPage')),
  DirectSaleStoreFormPage: screen('store_auth', () => import('./directSale/DirectSaleStoreFormPage')),
  DirectSaleApplyPage: screen('store_auth', () => import('./directSale/DirectSaleApplyPage')),
  UserInfoAreaPage: screen('store_auth', () => import('./directSale/UserInfoAreaPage')),
  UserFieldEditPage: screen('everybody', () => import('./directSale/UserFieldEditPage')),
};
