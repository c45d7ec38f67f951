/*
 * Holds, by route name, the parameters with which the tour opens the Delivery screens.
 */
import type {DeliveryRoutes} from '../../../src/Page/Delivery/routes';
import type {Usual} from '../tour';

export const usual: Usual<DeliveryRoutes> = {
  SendPage: {order_id: '721'},
  ThirdDeliveryPage: {order_id: '721'},
  UpdateOrderPage: {order_id: '734'},
  SenderAddressEditPage: {
    id: '1',
    name: '云雀分店',
    tel: '13700009912',
    area: '文化广场',
    address: 'A座102',
    isFull: 0,
  },
  ThirdReceiveAddressPage: {userInfo: {name: '陆小满', mobile: '13700001102', address_detail: '莲汀路58号'}},
  SendDetailPage: {order_id: '732'},
  ThirdDeliveryDetailPage: {order_id: '733'},
  StoreLocationMapPage: {store: {store_address: '文二西路218号', x_axis: '120.130210', y_axis: '30.259480'}},
  DeductionFeeProtocolPage: {isNeedSign: true},
};
