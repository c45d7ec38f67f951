// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface FeedRoutes {}
export const feedRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const feedLater = [
  'CircleFollowListPage',
  'CircleMessagePage',
  'NewDetail',
  'NewDynamicPage',
  'NewDynamicUserPage',
  'NewPublishDynamicPage',
  'NewTopiclist',
] as const;
