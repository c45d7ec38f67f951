import {lazy} from '../../Component/lazy';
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
  SendPage: lazy(() => import('./send/SendPage')),
  ThirdDeliveryPage: lazy(() => import('./send/ThirdDeliveryPage')),
  UpdateOrderPage: lazy(() => import('./UpdateOrderPage')),
  StoreListPage: lazy(() => import('./addresses/StoreListPage')),
  SenderAddressEditPage: lazy(() => import('./addresses/SenderAddressEditPage')),
  ThirdReceiveAddressPage: lazy(() => import('./addresses/ThirdReceiveAddressPage')),
  AuthorizationPlatformPage: lazy(() => import('./platforms/AuthorizationPlatformPage')),
  DeductionFeeProtocolPage: lazy(() => import('./platforms/DeductionFeeProtocolPage')),
  DeliveryStaffManagePage: lazy(() => import('./staff/DeliveryStaffManagePage')),
  StoreLocationMapPage: lazy(() => import('./map/StoreLocationMapPage')),
  SendDetailPage: lazy(() => import('./detail/SendDetailPage')),
  ThirdDeliveryDetailPage: lazy(() => import('./detail/ThirdDeliveryDetailPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const deliveryLater = [] as const;
