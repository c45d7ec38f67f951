/*
 * Finds the app screen that can replace a web page, given the page's address. `nativeWebPage`
 * strips the platform's host and the query, looks the bare path up in a table and lets the entry
 * turn query and caller's params into a screen name with its own params. It opens nothing itself:
 * the openers push the result, or go to the web when it is undefined.
 */
import {AppLoginInfo} from '../globals';
import {zq_web_url} from '../host/settings';
import {ShopDetailContentType} from '../model/shop';
import type {RouteName} from '../navigation';
import {getUrlQuery, type Row} from '../util';
import * as paths from './paths';
import type {WebProjectParams} from './projects';

type Screen = [name: RouteName, params?: Row];
/**
 * Table keys and looked-up addresses both have to be bare paths, so
 * 'pagesShop/shootingDetail/index?order_id=' is cut to 'pagesShop/shootingDetail/index'.
 */
const pathOf = (address: string) => address.split(/[?#]/)[0]!;

const ownDelivery = ({orderId, isJdDD}: Row, {isAllowPhoto}: WebProjectParams): Screen => [
  'MerchantSelfDeliveryPage',
  {order_id: orderId, isJdDD, isAllowPhoto},
];
/**
 * `type` is fixed when the table is built; the order comes from the query on each opening.
 */
const flowerPhotos =
  (type: string) =>
  ({order_id}: Row, {isAllowPhoto}: WebProjectParams): Screen => [
    'OrderStorePhotoPage',
    {type, order_id, isAllowPhoto},
  ];
/**
 * The store is read at the moment of opening, so it follows the current login.
 */
const orderPhotos = (): Screen => [
  'ShopDetailPage',
  {store_id: AppLoginInfo?.store_id, contentType: ShopDetailContentType.orderPic},
];
/**
 * Its `callback` replaces the general one, because `nativeWebPage` spreads the entry's params
 * last.
 */
const goodsLibrary = (_: Row, {placeOrderGoods, selectGoodsCallback}: WebProjectParams): Screen => [
  'OrderGoodsInfoPage',
  {choosePlaceData: placeOrderGoods, callback: selectGoodsCallback},
];
/** The tabs of the search over all orders: received, released, bought and micro-store. */
const ordersOfTab = ({tab = 0, keyword}: Row): Screen => ['OrderSearchPage', {keyword, kind: String(Number(tab) + 1)}];
/**
 * Takes `tab` unchanged, whereas `ordersOfTab` adds one: tab 1 means kind '1' here and kind '2'
 * there.
 */
const ordersOfKind = ({tab, kwd}: Row): Screen => ['OrderSearchPage', {keyword: kwd, kind: String(tab)}];
const allOfKind = ({is_order}: Row): Screen => ['OrderSearchPage', {kind: String(is_order)}];

/** Screens that do the work of web pages where the platform does not offer these. */
export const NATIVE_WEB_PAGES: Record<string, (query: Row, params: WebProjectParams) => Screen> = {
  [paths.pagesOrderChildren_receive_sendOrderOwn_index]: ownDelivery,
  // Tells why photos were refused.
  [pathOf(paths.pagesOrderChildren_receive_flowerImg_index)]: flowerPhotos('2'),
  [pathOf(paths.pagesShop_shootingDetail_index)]: flowerPhotos('1'),
  [paths.pagesShop_realPhotoAlbum_index]: orderPhotos,
  [paths.pagescheckOrder_list_index]: ordersOfTab,
  [paths.pagescheckOrder_searchResults_index]: ordersOfKind,
  [pathOf(paths.pagescheckOrder_searchResults_receive)]: allOfKind,
  [paths.pagesSetting_orderNotice_index]: () => ['OrderPushAreaManagerPage'],
  [paths.goods_lib_url()]: goodsLibrary,
  [paths.store_rank_top()]: () => ['PopularizeBidPage'],
  '/h5/wap/zq_2024_10_flowerShopToJoin/index.html': () => ['TopicCorvaneUnionNewPage'],
  '/h5/wap/zq_join_bd2024/index.html': () => ['DirectSaleStoreFormPage'],
  '/h5/wap/zq_joindyxsd_2024/index.html': () => ['ShortVideoSignIntroPage'],
};

/** The screen that stands in for a page of the main project or of the platform's web site. */
export function nativeWebPage(address: string, params: WebProjectParams = {}): [RouteName, Row] | undefined {
  // The slash after the host is kept, as the '/h5/wap/' keys begin with one. Addresses on other
  // hosts stay whole and so match no key.
  const path = address.startsWith(`${zq_web_url}/`) ? address.slice(zq_web_url.length) : address;
  // The own-property test keeps inherited names such as 'constructor' from passing as entries.
  const screen = Object.hasOwn(NATIVE_WEB_PAGES, pathOf(path)) ? NATIVE_WEB_PAGES[pathOf(path)] : undefined;
  if (!screen) return undefined;
  const [name, own] = screen(getUrlQuery(path.includes('?') ? path.slice(path.indexOf('?') + 1) : ''), params);
  // An entry without params leaves `own` undefined, and spreading that adds nothing.
  return [name, {callback: params.callback, isMustLogin: params.isMustLogin, ...own}];
}
