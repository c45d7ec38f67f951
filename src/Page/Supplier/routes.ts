import {inTheme, over, screen} from '../../Component/lazy';
import {type CouponsRoutes, couponsRoutes} from './coupons/routes';
import {type EarlierRoutes, earlierRoutes} from './earlier/routes';
import {type FiguresRoutes, figuresRoutes} from './figures/routes';
import {type GoodsRoutes, goodsRoutes} from './goods/routes';
import {type GroupsRoutes, groupsRoutes} from './groups/routes';
import type {HcscCouponParams} from './HcscCouponPageModal';
import {type OrdersRoutes, ordersRoutes} from './orders/routes';
import {type QuotesRoutes, quotesRoutes} from './quotes/routes';
import {type RefundsRoutes, refundsRoutes} from './refunds/routes';
import {type SettingsRoutes, settingsRoutes} from './settings/routes';

export interface SupplierRoutes
  extends CouponsRoutes,
    EarlierRoutes,
    FiguresRoutes,
    GoodsRoutes,
    GroupsRoutes,
    OrdersRoutes,
    QuotesRoutes,
    RefundsRoutes,
    SettingsRoutes {
  HcscCouponPageModal: HcscCouponParams;
}
export const supplierRoutes = inTheme('mall', {
  ...couponsRoutes,
  ...earlierRoutes,
  ...figuresRoutes,
  ...goodsRoutes,
  ...groupsRoutes,
  ...ordersRoutes,
  ...quotesRoutes,
  ...refundsRoutes,
  ...settingsRoutes,
  HcscCouponPageModal: over(screen('buy_flowers', () => import('./HcscCouponPageModal'))),
});

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const supplierLater = ['HcSActivePage', 'HcSActivityGoodsPage', 'HcSActivitySetSelGoodsPage'] as const;
