// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface DeliveryRoutes {}
export const deliveryRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const deliveryLater = [
  'AuthorizationPlatformPage',
  'DeliveryStaffManagePage',
  'SendDetailPage',
  'SendPage',
  'StoreLocationMapPage',
  'ThirdDeliveryDetailPage',
  'ThirdDeliveryPage',
  'ThirdReceiveAddressPage',
] as const;
