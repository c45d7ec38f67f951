import {lazy} from '../../Component/lazy';
import type {Flag} from '../../util';
import type {CreditPointsParams} from './credit/CreditPointsPage';

export interface StoreRoutes {
  CreditPointsMainPage: object;
  CreditPointsPage: CreditPointsParams;
  CreditRankPage: object;
  NotCooperativeStorePage: object;
  OpenZqVipPage: object;
  OrderPushAreaManagerPage: {callBack?: () => void};
  TradingPoints: {callback?: () => void};
  VioDetailPage: {id: Flag};
  VioExamPage: {id: Flag; callback?: () => void};
  VioRealizePage: object;
  ViolistPage: {callback?: () => void};
  ZqVipDetailPage: object;
  ZqVipPage: object;
}
export const storeRoutes = {
  CreditPointsMainPage: lazy(() => import('./credit/CreditPointsMainPage')),
  CreditPointsPage: lazy(() => import('./credit/CreditPointsPage')),
  CreditRankPage: lazy(() => import('./credit/CreditRankPage')),
  NotCooperativeStorePage: lazy(() => import('./trading/NotCooperativeStorePage')),
  OpenZqVipPage: lazy(() => import('./vip/OpenZqVipPage')),
  OrderPushAreaManagerPage: lazy(() => import('./trading/OrderPushAreaManagerPage')),
  TradingPoints: lazy(() => import('./credit/TradingPoints')),
  VioDetailPage: lazy(() => import('./violations/VioDetailPage')),
  VioExamPage: lazy(() => import('./violations/VioExamPage')),
  VioRealizePage: lazy(() => import('./violations/VioRealizePage')),
  ViolistPage: lazy(() => import('./violations/ViolistPage')),
  ZqVipDetailPage: lazy(() => import('./vip/ZqVipDetailPage')),
  ZqVipPage: lazy(() => import('./vip/ZqVipPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const storeLater = [
  'CheckInformation',
  'OpenShopPage',
  'PoiAddressSelectPage',
  'StoreAddressPage',
  'UserInfoPage',
] as const;
