import {screen} from '../../Component/lazy';
import {hasShop} from '../../globals';
import {blockingLimit, profileLimit} from '../../model/limits';
import type {ChosenPlace} from '../../model/place';
import {type Flag, isOn} from '../../util';
import type {CreditPointsParams} from './credit/CreditPointsPage';
import type {MapAddress} from './profile/profile';

interface ProfileParams {
  /** 0 opens a shop, 1 changes it, 2 changes only the member's own data. */
  type?: Flag;
  isOnlyShowUserInfo?: Flag;
  /** '1' begins with the business hours. */
  isSetBusinessTime?: Flag;
  /** Runs when the form has closed after something was saved. */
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
  CreditPointsMainPage: screen('store_credit_point', () => import('./credit/CreditPointsMainPage')),
  CreditPointsPage: screen('store_credit_point', () => import('./credit/CreditPointsPage')),
  CreditRankPage: screen('everybody', () => import('./credit/CreditRankPage')),
  NotCooperativeStorePage: screen(blockingLimit, () => import('./trading/NotCooperativeStorePage')),
  OpenZqVipPage: screen('everybody', () => import('./vip/OpenZqVipPage')),
  OrderPushAreaManagerPage: screen('store_order_notify_area', () => import('./trading/OrderPushAreaManagerPage')),
  TradingPoints: screen('everybody', () => import('./credit/TradingPoints')),
  VioDetailPage: screen('store_violation', () => import('./violations/VioDetailPage')),
  VioExamPage: screen('store_violation', () => import('./violations/VioExamPage')),
  VioRealizePage: screen('everybody', () => import('./violations/VioRealizePage')),
  ViolistPage: screen('store_violation', () => import('./violations/ViolistPage')),
  ZqVipDetailPage: screen('everybody', () => import('./vip/ZqVipDetailPage')),
  ZqVipPage: screen('everybody', () => import('./vip/ZqVipPage')),
  OpenShopPage: screen(
    // A member who has a shop finds it there, unless only his own data were asked for.
    ({type, isOnlyShowUserInfo}) =>
      String(type) === '2' || isOn(isOnlyShowUserInfo) || (String(type) !== '1' && !hasShop())
        ? profileLimit
        : 'store_setting',
    () => import('./profile/OpenShopPage'),
  ),
  CheckInformation: screen('store_setting', () => import('./profile/OpenShopPage')),
  UserInfoPage: screen(profileLimit, () => import('./profile/OpenShopPage')),
  StoreAddressPage: screen('everybody', () => import('./profile/StoreAddressPage')),
  PoiAddressSelectPage: screen('everybody', () => import('./profile/PoiAddressSelectPage')),
};
