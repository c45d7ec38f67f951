// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface ReleasedOrdersRoutes {}
export const releasedOrdersRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const releasedOrdersLater = [
  'ModifyOrderDetailPage',
  'ModifyOrderPage',
  'OrderModifyListPage',
  'ReleaseOrderMainPage',
] as const;
