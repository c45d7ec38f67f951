/*
 * Joins the route tables of the supplier's sections into one, as a type for the parameters and as
 * an object for the screens. Each section brings both halves, and a new one has to be added in
 * both places to be typed and reachable. The whole table is wrapped in the 'mall' theme.
 */
import {inTheme, over, screen} from '../../Component/lazy';
import {type ActivitiesRoutes, activitiesRoutes} from './activities/routes';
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
  extends ActivitiesRoutes,
    CouponsRoutes,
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
/**
 * With spreads, a later table replaces an earlier entry of the same name, so route names must
 * differ between sections. The coupon modal is named here directly and asks for the right
 * 'buy_flowers'.
 */
export const supplierRoutes = inTheme('mall', {
  ...activitiesRoutes,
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
