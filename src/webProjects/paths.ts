// Pages of the web projects. Callers append a query; a path that ends in "=" takes one value directly.

// Main project
export const pagesPay_deposit_index = 'pagesPay/deposit/index';
export const pagesSetting_orderNotice_index = 'pagesSetting/orderNotice/index';
/**
 * Serves as a key of `NATIVE_WEB_PAGES` just as it stands. A query added here would break that
 * lookup, which compares paths without one.
 */
export const pagesOrderChildren_receive_sendOrderOwn_index = 'pagesOrderChildren/receive/sendOrderOwn/index';
/**
 * The order id is appended directly; the native table cuts the query off with `pathOf` before
 * using this as a key.
 */
export const pagesOrderChildren_receive_flowerImg_index = 'pagesOrderChildren/receive/flowerImg/index?order_id=';
export const pagesShop_shootingDetail_index = 'pagesShop/shootingDetail/index?order_id=';
export const pagesShop_realPhotoAlbum_index = 'pagesShop/realPhotoAlbum/index';
export const pagescheckOrder_list_index = 'pagescheckOrder/list/index';
export const pagescheckOrder_searchResults_index = 'pagescheckOrder/searchResults/index';
/**
 * The value appended here reaches the native order search as its kind.
 */
export const pagescheckOrder_searchResults_receive = 'pagescheckOrder/searchResults/receive?is_order=';
export const pagesAutomaticInvoicing_InvoiceNow_index = 'pagesAutomaticInvoicing/InvoiceNow/index';
export const auto_invoice_service_url = 'pagesAutomaticInvoicing/service/index';
export const auto_invoice_permission_url = 'pagesAutomaticInvoicing/permission/index';
export const auto_invoice_auth_url = 'pagesAutomaticInvoicing/auth/index';
export const auto_invoice_data_url = 'pagesAutomaticInvoicing/data/index';
export const release_invoice_count = 'pagesInvoice/releaseCount/index';
/**
 * A function although the path is fixed, so callers have to write the parentheses; without them a
 * table key would be the function's source text.
 */
export const goods_lib_url = () => 'pagesGoods/library/index';
/**
 * Already carries a query, so further parameters must be joined with "&", not "?".
 */
export const nk_goods_lib = () => 'pagesGoods/nkLibrary/index?from=app';
export const store_rank_top = () => 'popularizeGuide/rankTop/index';

// Mall, buyer's side
export const hc_pagesHomeIndex = 'pages/home/index';
export const hc_pagesMineIndex = 'pages/mine/index';
export const hc_pagesFlowerFarmerIndex = 'pages/flowerFarmer/index';
export const hc_pagesQuicklyOrderIndex = 'pages/quicklyOrder/index';
export const hc_supplier_list = 'pagesSupplier/list/index';
/**
 * Takes the refund id directly after "="; passing it through `withQuery` would add a second "?".
 */
export const hc_afterSalesDetails = 'pagesOrder/afterSalesDetails/index?refund_id=';
export const hc_pagesOrderListIndex = 'pagesOrder/list/index';
export const hc_pagesOrderDetailsIndex = 'pagesOrder/details/index';
/**
 * Shared by single goods and group-buys; the query alone tells them apart, so the constant has to
 * stay free of one.
 */
export const hc_pagesCentralGoodsIndex = 'pagesCentral/goods/index';
export const hc_pagesCentralStoreIndex = 'pagesCentral/store/index';
export const hc_pagesPublishDemandIndex = 'pagesPublish/demand/index';
export const hc_pagesPublishFlowerMaterialsIndex = 'pagesPublish/flowerMaterials/index';
/**
 * Expects `ways` ('get' or 'sell') beside `tabIndex`, as one page serves both sides of the trade.
 */
export const hc_pagesSameCityOrderListIndex = 'pagesSameCity/orderList/index';
export const hc_pagesSameCityOrderDetailsIndex = 'pagesSameCity/orderDetails/index';
export const hc_pagesSameCityReleaseListIndex = 'pagesSameCity/releaseList/index';
/**
 * Used both bare and with an `id`, so it must remain valid without a query.
 */
export const hc_pagesHelpSoldHallIndex = 'pagesHelpSold/hall/index';
export const hc_pagesFlashSaleIndex = 'pagesFlashSale/index';
export const hc_pagesCoupon_zqCoupon_index = 'pagesCoupon/zqCoupon/index';
/**
 * Reached in two ways: from the mall's tab screen when the type is coupons, and from the coupon
 * centre's own row.
 */
export const hc_coupon_index = 'pagesCoupon/center/index';

// Mall, supplier's side
export const hc_merchantSend_mersendtype_index = 'merchantSend/mersendtype/index';
/**
 * The tab to show goes in as `nowIndex`, unlike the `tabIndex` of the notice page.
 */
export const hc_sellingGoods_editProduct_index = 'sellingGoods/editProduct/index';
export const hc_pagesNotice_index = 'pagesNotice/index';
export const hc_pagesAddress_index = 'pagesAddress/index';

// Mini programs
export const hc_mini_mine_path = 'pages/mine/index';
/**
 * A path inside a mini program, not a web project; `openMallPage` appends the member's token as
 * its query.
 */
export const hc_mini_receiveorder_path = 'pages/receiveOrder/index';

// Micro-store
export const NKPagePath = {
  GOODS_MANAGE: 'pagesGoods/manage/index',
  CUSTOMER_MANAGE: 'pagesCustomer/manage/index',
  SHOP_DATA: 'pagesShop/data/index',
  ORDER_MANAGE: 'pagesOrder/manage/index',
  ORDER_MANAGE_WAIT_SURE: 'pagesOrder/manage/index?tabIndex=1',
  ORDER_MANAGE_WAIT_DELIVERY: 'pagesOrder/manage/index?tabIndex=2',
  ORDER_MANAGE_HAD_DELIVERY: 'pagesOrder/manage/index?tabIndex=3',
  ORDER_MANAGE_REFUND: 'pagesOrder/manage/index?tabIndex=4',
  NK_TIM: 'pagesIm/list/index',
} as const;
/**
 * Same text as `hc_pagesOrderListIndex`, but a path has meaning only within its project, so the
 * two must be free to change separately.
 */
export const app_to_nk_customer_order_list_url = 'pagesOrder/list/index';
export const app_to_nk_customer_goods_my_reviews_url = 'pagesGoods/myReviews/index';
export const app_to_share_nk_store_url = 'pagesShopping/home/index';

// Academy: below its web address, and pages of its mini program alike
export const lessonDetailPath = 'pages/lesson/detail?id=';
export const collectDetailPath = 'pages/collect/detail?id=';
/**
 * Extends the lesson's path, whose query is already open, hence the "&". Lesson 12 in collection 3
 * gives 'pages/lesson/detail?id=12&collection_id=3'. Both ids are inserted unescaped.
 */
export const collectLessonDetailPath = (lesson: string | number, collection: string | number) =>
  `${lessonDetailPath}${lesson}&collection_id=${collection}`;
/**
 * The parameter is `recruit_id` here, not `id` as for lessons and collections.
 */
export const recruitDetailPath = 'pages/recruit/detail?recruit_id=';
/**
 * Comes back with its query complete, as do the two below, so nothing but "&" and more parameters
 * may follow.
 */
export const TeacherCenter = (member: string | number) => `pages/teacher/home?member_id=${member}`;
export const HY_Mini_Program_OrgHome = (org: string | number) => `pages/org/home?org_id=${org}`;
export const HY_Mini_Program_InviteFloralArtist = (org: string | number) => `pages/org/invite?org_id=${org}`;
