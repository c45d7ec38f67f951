import {lazy} from '../../Component/lazy';
import type {CityData} from '../../model/area';
import type {CameraPageType} from '../../model/cameraPage';
import type {EnterType, PlaceMode, PlaceOrderGoods, PlaceOrderInputInfo} from '../../model/order';
import type {ShopRecord} from '../../model/shop';

export interface PlaceOrderRoutes {
  TakePhotoPage: {
    type?: CameraPageType;
    /** The callback gets the bytes as text, else the photo's address. */
    base64?: boolean;
    /** From 0 to 1. */
    quality?: number;
    callback?: (photo: string) => void;
  };
  PlaceOrderPage: {
    /** The order that is released again, published or passed on. */
    inputInfo?: PlaceOrderInputInfo;
    /** The same in two texts, for links. */
    order_id?: string;
    orderType?: string | number;
    /** The shop to assign the order to; links carry it as JSON text. */
    storeData?: ShopRecord | string;
    /** The area in which it was found as a promoted shop. */
    store_area_data?: CityData | string;
    /** '1' begins with a photo. */
    isToAi?: string;
    enterType?: EnterType;
    placeMode?: PlaceMode;
    choosePlaceData?: PlaceOrderGoods;
    goodsData?: {order_amount?: string; goods_image?: string[]; goods_material?: string};
    price?: string | number;
    type?: string;
    /** The platform has taken the order; it is still to be paid. */
    releaseOrderSuccess?: () => void;
    /** The form has closed, with or without an order. */
    callback?: () => void;
    releaseOrderModel?: number;
  };
}
export const placeOrderRoutes = {
  PlaceOrderPage: lazy(() => import('./form/PlaceOrderPage')),
  TakePhotoPage: lazy(() => import('./photo/TakePhotoPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const placeOrderLater = [
  'AIPlaceOrderDescPage',
  'AddressMangeMainPage',
  'ChooseAdd',
  'DeliveryDataConfirmPage',
  'DyOrderGuidePage',
  'FindShopPage',
  'HotStyleRankPage',
  'LocationAddressNewPage',
  'MapPointSelectionPage',
  'OrderGoodsInfoPage',
  'ReceiverAddrPage',
  'ReceiverInfoPage',
  'RiskAreaPage',
  'ShopDetailPage',
  'WaybillPhotoCapturePage',
] as const;
