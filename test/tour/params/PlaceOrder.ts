/*
 * Gives the PlaceOrder screens of the tour their addresses, shops, orders and pictures.
 */
import type {PlaceOrderRoutes} from '../../../src/Page/PlaceOrder/routes';
import type {Usual} from '../tour';

/**
 * Spread into the address of MapPointSelectionPage, next to its coordinates; ChooseAdd takes the
 * same three names as one text, parted by spaces.
 */
const area = {province: '浙江省', city: '杭州市', area: '西湖区'};

/**
 * The picture's url repeats its base64 text behind a data prefix, so change both together.
 */
export const usual: Usual<PlaceOrderRoutes> = {
  ChooseAdd: {areaInfo: {area: '浙江省 杭州市 西湖区', province_id: '12', city_id: '1201', area_id: '120102'}},
  LocationAddressNewPage: {isToLocation: true},
  MapPointSelectionPage: {keywords: '花市', address: {...area, x_axis: '120.13', y_axis: '30.26'}},
  FindShopPage: {isAddNotCoop: '1'},
  ShopDetailPage: {store_id: '20023'},
  OrderGoodsInfoPage: {shopMsg: 2},
  PlaceOrderPage: {inputInfo: {order_id: '721', orderType: 4}},
  TakePhotoPage: {type: 'ai_order', base64: true},
  WaybillPhotoCapturePage: {type: 'import_order'},
  DeliveryConfirmMoreDataPage: {images: [{url: 'data:image/png;base64,AA==', base64: 'AA=='}], isBase64: true},
  DeliveryDataConfirmPage: {order: {order_id: '795', order_sn: '6927950000000012345'}, data: [{orderSn: '692'}]},
};
