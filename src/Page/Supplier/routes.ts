import {inTheme, lazy} from '../../Component/lazy';
import {type GoodsRoutes, goodsRoutes} from './goods/routes';
import type {HcscCouponParams} from './HcscCouponPageModal';
import {type SettingsRoutes, settingsRoutes} from './settings/routes';

export interface SupplierRoutes extends GoodsRoutes, SettingsRoutes {
  HcscCouponPageModal: HcscCouponParams;
}
export const supplierRoutes = inTheme('mall', {
  ...goodsRoutes,
  ...settingsRoutes,
  HcscCouponPageModal: lazy(() => import('./HcscCouponPageModal')),
});

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const supplierLater = [
  'HcOrderDetailPage',
  'HcOrderManagePage',
  'HcOrderRefundInfoPage',
  'HcPurchaseNeedOfferPage',
  'HcSActivePage',
  'HcSActivityGoodsPage',
  'HcSActivitySetSelGoodsPage',
  'HcSCouponAddPage',
  'HcSCouponDetailPage',
  'HcSCouponManagerPage',
  'HcSCreatGroupPage',
  'HcSDeliveryGoodsPage',
  'HcSFastEditGoodsPage',
  'HcSGoodsDetailPage',
  'HcSGoodsListPage',
  'HcSGoodsReviewPage',
  'HcSGroupDetailPage',
  'HcSGroupGoodsPage',
  'HcSGroupListPage',
  'HcSHelpSaleAboutPage',
  'HcSHelpSaleDetailPage',
  'HcSHelpSaleSettingPage',
  'HcSOperationDataPage',
  'HcSOrderDetailPage',
  'HcSOrderManagePage',
  'HcSOrderRefundDetailPage',
  'HcSOrderRefundHandlePage',
  'HcSPublishGoodsFormPage',
  'HcSQuotationDetailPage',
  'HcSameCityOrderDetailPage',
] as const;
