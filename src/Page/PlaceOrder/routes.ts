import {screen} from '../../Component/lazy';
import type {ConsigneeAddress} from '../../model/address';
import type {AreaIds, CityData} from '../../model/area';
import type {CameraPageType} from '../../model/cameraPage';
import {payingLimit, placingLimit} from '../../model/limits';
import type {EnterType, PlaceMode, PlaceOrderGoods, PlaceOrderInputInfo} from '../../model/order';
import type {ChosenPlace} from '../../model/place';
import type {ShopRecord} from '../../model/shop';
import type {RouteParams} from '../../navigation';
import type {Flag} from '../../util';
import type {LabelPhoto} from './labels/WaybillPhotoCapturePage';

/** The area in which a place is looked for, or the place that is chosen so far. */
export interface CurrentArea extends Partial<AreaIds> {
  province?: string;
  city?: string;
  area?: string;
  x_axis?: string | number;
  y_axis?: string | number;
  longitude?: string | number;
  latitude?: string | number;
  address?: string;
  name?: string;
}
type PlaceChosen = (place: ChosenPlace) => void;

export interface PlaceOrderRoutes {
  TakePhotoPage: {
    type?: CameraPageType;
    /** The callback gets the bytes as text, else the photo's address. */
    base64?: boolean;
    /** From 0 to 1. */
    quality?: number;
    callback?: (photo: string) => void;
  };
  AIPlaceOrderDescPage: {};
  WaybillPhotoCapturePage: {
    type?: CameraPageType;
    /** Chosen from the album already. */
    images?: LabelPhoto[];
  };
  DeliveryConfirmMoreDataPage: {
    images?: LabelPhoto[];
    /** Every photo brings its bytes. */
    isBase64?: boolean;
  };
  DeliveryConfirmExamplePage: {isExample?: boolean};
  DeliveryDataConfirmPage: {
    order?: {order_id?: string; order_sn?: string | number} | string;
    /** What was read from labels; the first one counts. */
    data?: {receive_mobile?: string; receive_address?: string; orderSn?: string}[] | string;
    callback?: () => void;
  };
  DyOrderGuidePage: {callback?: () => void};
  RiskAreaPage: {};
  HotStyleRankPage: {};
  PriceTrendPage: {};
  PlaceOrderPage: {
    /** The order that is released again, published or passed on. */
    inputInfo?: PlaceOrderInputInfo;
    /** The same in two texts, for links. */
    order_id?: string;
    orderType?: string | number;
    /** The shop to assign the order to; links carry it as JSON text. */
    storeData?: (ShopRecord & {store_mobile?: string}) | string;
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
  AddressMangeMainPage: {
    selectAddress?: Partial<ConsigneeAddress>;
    /** '1': the receiver fetches the flowers. */
    addressType?: string;
    /** Only the form: the receiver goes back without being kept in the address book. */
    isHideList?: boolean;
    callback?: (address: ConsigneeAddress) => void;
    /** Addresses were deleted. */
    deleteAddress?: () => void;
  };
  ChooseAdd: {
    areaInfo?: Partial<ConsigneeAddress>;
    callback?: (
      place: AreaIds &
        Pick<ConsigneeAddress, 'address' | 'latitude' | 'longitude'> & {province: string; city: string; area: string},
    ) => void;
  };
  LocationAddressNewPage: {
    address?: CurrentArea;
    /** Name of the present place. */
    keywords?: string;
    /** Begins where the phone is. */
    isToLocation?: boolean;
    /** The city is known already. */
    isDisableModal?: boolean;
    /** Without a city there is nothing to look for. */
    isNeedBack?: boolean;
    callback?: PlaceChosen;
    goToMyLocal?: () => void;
  };
  OrderGoodsInfoPage: {
    choosePlaceData?: PlaceOrderGoods;
    addShop?: boolean;
    /** What stands below the entries first: 1 past orders, 2 recommendations. */
    shopMsg?: number;
    callback?: (goods: PlaceOrderGoods, addShop: boolean) => void;
  };
  ShopDetailPage: {
    store_id?: string;
    /** The tab to begin with. */
    contentType?: string;
    /** '1': the member is choosing the shop of an order; `callback` hears that it is this one. */
    isAssign?: string;
    callback?: () => void;
    /** The page has closed; gets the shop as it was known last. */
    willBack?: (shop: ShopRecord) => void;
    /** '1': it was found among the promoted shops. */
    is_ad?: Flag;
    /** How far away it was said to be; for an order that is its way to the receiver. */
    distance?: string;
    refreshList?: () => void;
    member_id?: string;
  };
  FindShopPage: {
    /** The area to begin with. */
    cityData?: CityData;
    searchKey?: string;
    /** Which of the sorts comes first. */
    selectIndex?: number;
    /** The member is choosing the shop of an order, which `returnData` gets. */
    release_order?: boolean;
    /** Where its receiver is. */
    position?: {x_axis: string; y_axis: string};
    returnData?: (shop: ShopRecord, area?: CityData) => void;
    /** The screen has closed. */
    callback?: () => void;
    /** '1': opened to find shops that one does not cooperate with. */
    isAddNotCoop?: string;
    /** '0': neither where the phone is nor the area of last time count. */
    isNeedLocal?: string;
    is_rank_top?: string;
    store_type?: number;
  };
  MapPointSelectionPage: {keywords?: string; address?: CurrentArea; callback?: PlaceChosen};
}
/** `orderType` of orders that the shop has taken and passes on: whoever works on those may. */
const PASSED_ON = ['3', '4'];
const placer = ({inputInfo}: RouteParams) =>
  PASSED_ON.includes(String((inputInfo as RouteParams | undefined)?.orderType)) ? payingLimit : placingLimit;

export const placeOrderRoutes = {
  PlaceOrderPage: screen(placer, () => import('./form/PlaceOrderPage')),
  TakePhotoPage: screen(payingLimit, () => import('./photo/TakePhotoPage')),
  AIPlaceOrderDescPage: screen('everybody', () => import('./photo/AIPlaceOrderDescPage')),
  WaybillPhotoCapturePage: screen(placingLimit, () => import('./labels/WaybillPhotoCapturePage')),
  DeliveryConfirmMoreDataPage: screen(placingLimit, () => import('./labels/DeliveryConfirmMoreDataPage')),
  DeliveryConfirmExamplePage: screen(placingLimit, () => import('./labels/DeliveryConfirmExamplePage')),
  DeliveryDataConfirmPage: screen(placingLimit, () => import('./labels/DeliveryDataConfirmPage')),
  DyOrderGuidePage: screen('everybody', () => import('./guide/DyOrderGuidePage')),
  RiskAreaPage: screen('everybody', () => import('./aids/RiskAreaPage')),
  HotStyleRankPage: screen('everybody', () => import('./aids/HotStyleRankPage')),
  PriceTrendPage: screen('everybody', () => import('./aids/PriceTrendPage')),
  AddressMangeMainPage: screen(payingLimit, () => import('./addresses/AddressMangeMainPage')),
  ChooseAdd: screen(payingLimit, () => import('./addresses/ChooseAdd')),
  LocationAddressNewPage: screen('everybody', () => import('./addresses/LocationAddressNewPage')),
  OrderGoodsInfoPage: screen(payingLimit, () => import('./goods/OrderGoodsInfoPage')),
  ShopDetailPage: screen('everybody', () => import('./shopPage/ShopDetailPage')),
  FindShopPage: screen('everybody', () => import('./shops/FindShopPage')),
  MapPointSelectionPage: screen('everybody', () => import('./addresses/MapPointSelectionPage')),
};
