// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface PlaceOrderRoutes {}
export const placeOrderRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const placeOrderLater = [
  'AIPlaceOrderDescPage',
  'AddressMangeMainPage',
  'ChooseAdd',
  'DeliveryDataConfirmPage',
  'DyOrderGuidePage',
  'FindShopPage',
  'HotStyleRankPage',
  'LocationAddressNewPage',
  'MapPointSelectionPage',
  'OrderGoodsInfoPage',
  'PlaceOrderPage',
  'ReceiverAddrPage',
  'ReceiverInfoPage',
  'RiskAreaPage',
  'ShopDetailPage',
  'TakePhotoPage',
  'WaybillPhotoCapturePage',
] as const;
