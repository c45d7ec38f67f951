import {inTheme, lazy} from '../../Component/lazy';
import {type EarlierRoutes, earlierRoutes} from './earlier/routes';
import {type FiguresRoutes, figuresRoutes} from './figures/routes';
import {type GoodsRoutes, goodsRoutes} from './goods/routes';
import type {HcscCouponParams} from './HcscCouponPageModal';
import {type SettingsRoutes, settingsRoutes} from './settings/routes';

export interface SupplierRoutes extends EarlierRoutes, FiguresRoutes, GoodsRoutes, SettingsRoutes {
  HcscCouponPageModal: HcscCouponParams;
}
export const supplierRoutes = inTheme('mall', {
  ...earlierRoutes,
  ...figuresRoutes,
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
  'HcSGroupDetailPage',
  'HcSGroupGoodsPage',
  'HcSGroupListPage',
  'HcSHelpSaleAboutPage',
  'HcSHelpSaleDetailPage',
  'HcSHelpSaleSettingPage',
  'HcSOrderDetailPage',
  'HcSOrderManagePage',
  'HcSOrderRefundDetailPage',
  'HcSOrderRefundHandlePage',
  'HcSQuotationDetailPage',
  'HcSameCityOrderDetailPage',
] as const;
