import {lazy} from '../../Component/lazy';
import type {ChosenPlace} from '../../model/place';
import type {Flag} from '../../util';
import type {CreditPointsParams} from './credit/CreditPointsPage';
import type {MapAddress} from './profile/profile';

interface ProfileParams {
  /** 0 opens a shop, 1 changes it, 2 changes only the member's own data. */
  type?: Flag;
  isOnlyShowUserInfo?: Flag;
  /** '1' begins with the business hours. */
  isSetBusinessTime?: Flag;
  /** Something was saved and the form has closed. */
  callback?: () => void;
}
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
  OpenShopPage: ProfileParams;
  /** The same form under its older names. */
  CheckInformation: ProfileParams;
  UserInfoPage: ProfileParams;
  StoreAddressPage: {
    /** Whether the address may be changed now, and in how many days it may. */
    storeInfo?: {is_alter?: Flag; lest_day?: Flag};
    address?: MapAddress;
    /** Without it the page only shows the address. */
    isCanEdit?: boolean;
    /** A shop of the micro-store system: it may move as often as it likes. */
    isSaasStore?: boolean;
    addressCallBack?: (address: MapAddress) => void;
  };
  PoiAddressSelectPage: {
    isToLocation?: boolean;
    /** The city is known already. */
    isDisableModal?: boolean;
    keywords?: string;
    callback?: (place: ChosenPlace) => void;
  };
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
  OpenShopPage: lazy(() => import('./profile/OpenShopPage')),
  CheckInformation: lazy(() => import('./profile/OpenShopPage')),
  UserInfoPage: lazy(() => import('./profile/OpenShopPage')),
  StoreAddressPage: lazy(() => import('./profile/StoreAddressPage')),
  PoiAddressSelectPage: lazy(() => import('./profile/PoiAddressSelectPage')),
};
