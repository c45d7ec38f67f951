/*
 * Turns names of mall screens into web page addresses and opens them. Loading the module has a
 * side effect: it puts an opener for each row, and for the one mini program screen, into the
 * navigation's `webRoutes`, so it has to be loaded before these names can be opened. An opener
 * passes its params to `openMallPage`, where the row builds the path, names the param to call on
 * closing and picks the buyer's or the supplier's project.
 */
import {AppLoginInfo} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {MINI_PROGRAM_NAME_FLOWER_SUPPLIER} from '../host/settings';
import {HC_CENTER_PAGE_TYPE_COUPONS} from '../host/storageKeys';
import type {Who} from '../model/limits';
import {type RouteParams, webRoutes} from '../navigation';
import {isOn, linkValue} from '../util';
import {PushToHCSC, PushToHcSupplier} from './openers';
import * as paths from './paths';

/**
 * The handler is looked up in `params` when the page closes, not when it opens, and runs without
 * arguments. A value that is not a function is ignored here, since the caller only tests that it
 * is filled.
 */
const call = (params: RouteParams, name: string) => () => {
  const handler = params[name];
  if (typeof handler === 'function') handler();
};

type Query = Record<string, unknown>;
/**
 * Adds its own "?", so `path` must not carry a query yet. Values go through `linkValue`, names are
 * written as they stand, and the pairs keep the order of the object's keys.
 */
const withQuery = (path: string, query: Query) =>
  `${path}?${Object.entries(query)
    .map(([name, value]) => `${name}=${linkValue(value)}`)
    .join('&')}`;

interface Row {
  /**
   * Has to cope with empty params, because `openMallPage` falls back to `{}`; hence the defaults
   * in the rows.
   */
  path: (params: RouteParams) => string;
  /** The parameter that is called when the page closes; none when absent. */
  calls?: string;
  /**
   * Sends the page to the supplier's project; when absent the buyer's project opens it.
   */
  supplier?: boolean;
}

/**
 * The order of the tests is the order of precedence, and anything filled in `data` beats `index`.
 * With `data` {goods_id: '5', supplier_id: '9'} and `index` 1 the goods page opens and the other
 * two are ignored. Empty ids fall through to the next test.
 */
function mallTab({index, tabIndex = 0, data}: RouteParams): string {
  const {type, supplier_id, goods_id, group_purchase_id} = (data ?? {}) as Record<string, string | undefined>;
  // A shared group-buy opens on the page of its goods.
  if (group_purchase_id) return withQuery(paths.hc_pagesCentralGoodsIndex, {goods_id, group_purchase_id});
  if (goods_id) return withQuery(paths.hc_pagesCentralGoodsIndex, {goods_id});
  if (supplier_id) return withQuery(paths.hc_pagesCentralStoreIndex, {supplier_id});
  if (type === HC_CENTER_PAGE_TYPE_COUPONS) return paths.hc_coupon_index;
  // `index` may come as text, so '1' and 1 lead to the same tab. `tabIndex` is passed on to pick a
  // tab inside that page.
  if (Number(index) === 1) return withQuery(paths.hc_pagesFlowerFarmerIndex, {show_back: 1, tabIndex});
  if (Number(index) === 2) return withQuery(paths.hc_pagesQuicklyOrderIndex, {show_back: 1});
  // A missing index becomes NaN, matches none of the numbers and ends on the home page, as 0 and 3
  // do.
  return Number(index) === 4 ? paths.hc_pagesMineIndex : paths.hc_pagesHomeIndex;
}

/** The mall's screens that are pages of its web projects. */
const rows: Record<string, Row> = {
  HcTabBarPage: {path: mallTab, calls: 'callback'},
  GoodsCategoryPage: {path: () => paths.hc_supplier_list},
  HcOrderRefundDetailPage: {path: ({refund_id = ''}) => paths.hc_afterSalesDetails + linkValue(refund_id)},
  HcOrderManagePage: {
    path: ({index = 0}) => withQuery(paths.hc_pagesOrderListIndex, {tabIndex: index}),
    calls: 'callback',
  },
  HcOrderDetailPage: {
    // The order number travels under the name `id`, which differs from the screen's own param.
    path: ({order_sn = ''}) => withQuery(paths.hc_pagesOrderDetailsIndex, {id: order_sn}),
    calls: 'callback',
  },
  FlowerDetailPage: {
    path: ({goods_id = ''}) => withQuery(paths.hc_pagesCentralGoodsIndex, {goods_id}),
    calls: 'callback',
  },
  HcStorePage: {
    path: ({supplier_id = ''}) => withQuery(paths.hc_pagesCentralStoreIndex, {supplier_id}),
    calls: 'callback',
  },
  HcPublishRequirePage: {path: () => paths.hc_pagesPublishDemandIndex, calls: 'callback'},
  HcPublishSurplusPage: {path: () => paths.hc_pagesPublishFlowerMaterialsIndex, calls: 'publishSuccess'},
  HcSellOrderManagePage: {
    // The names cross over here: the screen's `tabIndex` chooses between bought and sold, while
    // its `index` becomes the page's `tabIndex`. An `index` of 2 ends up as `tabIndex` 2 in the
    // address.
    path: ({tabIndex, index = 0}) =>
      withQuery(paths.hc_pagesSameCityOrderListIndex, {
        ways: isOn(tabIndex) ? 'get' : 'sell',
        tabIndex: index,
      }),
    calls: 'callback',
  },
  HcSellOrderDetailPage: {
    path: ({order_id = 0}) => withQuery(paths.hc_pagesSameCityOrderDetailsIndex, {id: order_id}),
    calls: 'callback',
  },
  HcPublishFlowerPage: {path: () => paths.hc_pagesSameCityReleaseListIndex},
  // An invitation leads to one group-buy.
  HcHelpSalePage: {
    // Without an id the hall opens with no query at all, rather than with an empty `id`.
    path: ({id}) => (id ? withQuery(paths.hc_pagesHelpSoldHallIndex, {id}) : paths.hc_pagesHelpSoldHallIndex),
  },
  HcSSelectGoodsPage: {
    path: ({type = 1}) => withQuery(paths.hc_merchantSend_mersendtype_index, {nowIndex: type}),
    calls: 'callback',
    supplier: true,
  },
  HcSPublishGoodsMainPage: {
    path: ({goods_common_id = 0}) =>
      withQuery(paths.hc_sellingGoods_editProduct_index, {type: 'change', goods_common_id}),
    calls: 'callback',
    supplier: true,
  },
  HcSNoticePage: {
    path: ({tabIndex = 1}) => withQuery(paths.hc_pagesNotice_index, {tabIndex}),
    calls: 'callback',
    supplier: true,
  },
  HcGetCouponCenterPage: {path: () => paths.hc_coupon_index, calls: 'callback'},
};

/** Mall screens that exist on the web only, and whom they are open to. */
export const mallWebRoutes = {
  HcTabBarPage: 'everybody',
  GoodsCategoryPage: 'everybody',
  FlowerDetailPage: 'everybody',
  HcStorePage: 'everybody',
  HcGetCouponCenterPage: 'everybody',
  HcPublishRequirePage: 'buy_flowers',
  HcOrderRefundDetailPage: 'buy_flowers',
  HcPublishSurplusPage: 'release_idle',
  HcPublishFlowerPage: 'release_idle',
  HcSellOrderManagePage: 'sales_flowers',
  HcSellOrderDetailPage: 'sales_flowers',
  HcHelpSalePage: 'flowers_sell',
  HcPurchaseRequirePage: 'supplier_order',
} as const satisfies Record<string, Who>;
/**
 * Not the same set as the keys of `rows`: it includes the mini program screen, which has no row,
 * and lacks rows such as `HcOrderManagePage`.
 */
export type MallWebRouteName = keyof typeof mallWebRoutes;

/** Opens the web page of a mall screen; with `isReplacePage` it takes the place of the screen on top. */
export function openMallPage(name: string, params: RouteParams = {}, isReplacePage = false): Promise<void> | void {
  // Must come before the lookup below, since `rows` has no entry of this name and taking fields
  // from undefined would throw.
  if (name === 'HcPurchaseRequirePage')
    return NativeApi.toWeChatMiniProgram(
      MINI_PROGRAM_NAME_FLOWER_SUPPLIER,
      `${paths.hc_mini_receiveorder_path}?token=${linkValue(AppLoginInfo?.hc_token)}`,
    );
  const {path, calls, supplier} = rows[name]!;
  // The callback is set only if the row names a param and that param is filled. For
  // `HcPublishSurplusPage` that is `publishSuccess`, so a plain `callback` passed to it is not
  // used.
  const opened = {
    goPath: path(params),
    callback: calls && params[calls] ? call(params, calls) : undefined,
    isReplacePage,
  };
  return supplier ? PushToHcSupplier(opened) : PushToHCSC(opened);
}

// The navigation opens these pages in place of screens.
for (const name of [...Object.keys(rows), 'HcPurchaseRequirePage'])
  webRoutes[name] = params => void openMallPage(name, params);
