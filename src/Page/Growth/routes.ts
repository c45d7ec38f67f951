// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface GrowthRoutes {}
export const growthRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const growthLater = [
  'BlastOrderPage',
  'DailySignInPage',
  'FloristRankPage',
  'InvitePlaceOrderPage',
  'NewUserZonePage',
  'NewUserZoneStrategyPage',
  'NoviceGuideFinishedPage',
  'NoviceGuideHomePage',
  'NoviceGuidePage',
  'NoviceGuideProgressPage',
  'RankMainPage',
  'RankZqRulePage',
  'ShareAppPage',
  'ShopCheckUpPage',
  'SignUpPage',
] as const;
