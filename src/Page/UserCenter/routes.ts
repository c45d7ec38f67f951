// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface UserCenterRoutes {}
export const userCenterRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const userCenterLater = [
  'AuthGuidePage',
  'CardsPage',
  'DrawerTestPage',
  'NewUserCenterPage',
  'StoreCommentsPage',
  'UserCenterPage',
  'UserCommentsPage',
] as const;
