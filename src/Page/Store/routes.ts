// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface StoreRoutes {}
export const storeRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const storeLater = [
  'CheckInformation',
  'CreditPointsMainPage',
  'CreditPointsPage',
  'CreditRankPage',
  'NotCooperativeStorePage',
  'OpenShopPage',
  'OpenZqVipPage',
  'OrderPushAreaManagerPage',
  'PoiAddressSelectPage',
  'StoreAddressPage',
  'TradingPoints',
  'UserInfoPage',
  'VioDetailPage',
  'VioExamPage',
  'VioRealizePage',
  'ViolistPage',
  'ZqVipDetailPage',
  'ZqVipPage',
] as const;
