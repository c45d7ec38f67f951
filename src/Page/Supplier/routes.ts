import {inTheme, lazy} from '../../Component/lazy';
import type {HcscCouponParams} from './HcscCouponPageModal';

export interface SupplierRoutes {
  HcscCouponPageModal: HcscCouponParams;
}
export const supplierRoutes = inTheme('mall', {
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
  'HcSAddLogisticsPage',
  'HcSBoxPage',
  'HcSCheckGoodsPage',
  'HcSCouponAddPage',
  'HcSCouponDetailPage',
  'HcSCouponManagerPage',
  'HcSCreatGroupPage',
  'HcSCreditScorePage',
  'HcSDeliveryGoodsPage',
  'HcSDeliveryOptionsPage',
  'HcSDeliveryPeoplePage',
  'HcSFastEditGoodsPage',
  'HcSGoodsDetailPage',
  'HcSGoodsListPage',
  'HcSGoodsManagePage',
  'HcSGoodsReviewPage',
  'HcSGroupDetailPage',
  'HcSGroupGoodsPage',
  'HcSGroupListPage',
  'HcSHelpSaleAboutPage',
  'HcSHelpSaleDetailPage',
  'HcSHelpSaleSettingPage',
  'HcSLogisticsSetPage',
  'HcSNoticeEditPage',
  'HcSNoticePage',
  'HcSOperationDataPage',
  'HcSOrderDetailPage',
  'HcSOrderManagePage',
  'HcSOrderRefundDetailPage',
  'HcSOrderRefundHandlePage',
  'HcSPackagFeeSettingsPage',
  'HcSPublishGoodsFormPage',
  'HcSPublishGoodsMainPage',
  'HcSQuotationDetailPage',
  'HcSSelectGoodsPage',
  'HcSStartingPricePage',
  'HcSStoreAddressPage',
  'HcSameCityOrderDetailPage',
  'ModifyStockPage',
] as const;
