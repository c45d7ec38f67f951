// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface PromotionRoutes {}
export const promotionRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const promotionLater = [
  'BuyFastPushPage',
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
