import {screen} from '../../Component/lazy';
import {orderLimit} from '../../model/limits';
import type {SenderAddressEditParams} from './addresses/SenderAddressEditPage';
import type {StoreListParams} from './addresses/StoreListPage';
import type {ThirdReceiveAddressParams} from './addresses/ThirdReceiveAddressPage';
import type {StoreLocationMapParams} from './map/StoreLocationMapPage';
import type {AuthorizationPlatformParams} from './platforms/AuthorizationPlatformPage';
import type {DeductionFeeProtocolParams} from './platforms/DeductionFeeProtocolPage';
import type {DeliveryDetailParams} from './records';
import type {DeliverySendParams} from './send/DeliverySendForm';
import type {DeliveryStaffManageParams} from './staff/DeliveryStaffManagePage';
import type {UpdateOrderParams} from './UpdateOrderPage';

export interface DeliveryRoutes {
  SendPage: DeliverySendParams;
  ThirdDeliveryPage: DeliverySendParams;
  UpdateOrderPage: UpdateOrderParams;
  StoreListPage: StoreListParams;
  SenderAddressEditPage: SenderAddressEditParams;
  ThirdReceiveAddressPage: ThirdReceiveAddressParams;
  AuthorizationPlatformPage: AuthorizationPlatformParams;
  DeductionFeeProtocolPage: DeductionFeeProtocolParams;
  DeliveryStaffManagePage: DeliveryStaffManageParams;
  StoreLocationMapPage: StoreLocationMapParams;
  SendDetailPage: DeliveryDetailParams;
  ThirdDeliveryDetailPage: DeliveryDetailParams;
}
export const deliveryRoutes = {
  SendPage: screen('seller', () => import('./send/SendPage')),
  ThirdDeliveryPage: screen('seller', () => import('./send/ThirdDeliveryPage')),
  UpdateOrderPage: screen('seller', () => import('./UpdateOrderPage')),
  StoreListPage: screen('seller', () => import('./addresses/StoreListPage')),
  SenderAddressEditPage: screen('seller', () => import('./addresses/SenderAddressEditPage')),
  ThirdReceiveAddressPage: screen('seller', () => import('./addresses/ThirdReceiveAddressPage')),
  AuthorizationPlatformPage: screen('store_ps_auth', () => import('./platforms/AuthorizationPlatformPage')),
  DeductionFeeProtocolPage: screen('everybody', () => import('./platforms/DeductionFeeProtocolPage')),
  DeliveryStaffManagePage: screen('store_ps_user', () => import('./staff/DeliveryStaffManagePage')),
  StoreLocationMapPage: screen('everybody', () => import('./map/StoreLocationMapPage')),
  SendDetailPage: screen(orderLimit, () => import('./detail/SendDetailPage')),
  ThirdDeliveryDetailPage: screen(orderLimit, () => import('./detail/ThirdDeliveryDetailPage')),
};
