// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface OrderDetailRoutes {}
export const orderDetailRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const orderDetailLater = [
  'AddProduct',
  'ApplyRefundPage',
  'OrderCommentLookPage',
  'OrderCommentPage',
  'PlatformInterventionPage',
  'FlowerPhotoExaminePage',
  'NewOrderRefundDetailPage',
  'OrderListUploadEvidencePage',
  'OrderSearchMainPage',
  'OrderSearchPage',
  'OrderStorePhotoPage',
  'ReceiveOrderDetailPage',
  'ReceiveOrderRemarkPage',
  'ReleaseCommentPage',
  'ReleaseOrderDetailPage',
] as const;
