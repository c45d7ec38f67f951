/*
 * Gives the tour the goods, orders, refunds, activities and groups that the Supplier screens open
 * with. Some screens take a whole record and others just an id, which the screen's questions to
 * the platform then depend on.
 */
import type {SupplierRoutes} from '../../../src/Page/Supplier/routes';
import type {Usual} from '../tour';

/**
 * Shared by three screens: the two help-sale ones hold this very object, while
 * HcSActivitySetSelGoodsPage gets a copy with specifications added. A screen that wrote to it
 * would change what the next one is given.
 */
const rose = {goods_id: '9001', goods_name: '卡罗拉红玫瑰', group_purchase_amount: '23.40'};

/**
 * Ids must name records that the platform knows: in its usual pass tour() counts a refused
 * question as a fault of the screen. Look at the key before changing a value, since
 * HcSOrderDetailPage takes the order_id 6409 and HcOrderDetailPage the order_sn HC266409.
 */
export const usual: Usual<SupplierRoutes> = {
  HcscCouponPageModal: {data: {coupon_id: '1', type: '1', face_value: '20', threshold: '99'}},
  HcSPublishGoodsFormPage: {goods_common_id: '6101'},
  HcSFastEditGoodsPage: {
    item: {goods_id: '9001', goods_name: '卡罗拉红玫瑰', stock: 120, goods_weight: '1', goods_amount: '26.00'},
  },
  HcSGoodsDetailPage: {id: '6101'},
  HcSPublishGoodsMainPage: {goods_common_id: '6101'},
  ModifyStockPage: {goods_common_id: '6109', type: 'price'},
  HcSGoodsManagePage: {atIndex: 1},
  HcSAddLogisticsPage: {type: '1', logistics_company: '鲜达冷链'},
  HcSPackagFeeEditPage: {pack_fee_id: '6711'},
  HcSDeliveryPeopleEditPage: {item: {id: '1', courier_name: '陆小满', courier_mobile: '13800000000'}},
  HcSOrderManagePage: {index: 4},
  HcSOrderDetailPage: {order_id: '6409'},
  HcSameCityOrderDetailPage: {order_sn: 'HC266405'},
  HcSDeliveryGoodsPage: {order_id: '6401'},
  HcSOrderRefundDetailPage: {refund_id: '6603'},
  HcSOrderRefundHandlePage: {refund_id: '6601'},
  HcPurchaseNeedOfferPage: {order_id: '6501'},
  HcSQuotationDetailPage: {id: '6591'},
  HcOrderManagePage: {index: 0},
  HcOrderDetailPage: {order_sn: 'HC266409'},
  HcOrderRefundInfoPage: {order_id: '6409'},
  HcSActivityGoodsPage: {active_id: '2', theme_id: '21'},
  HcSMersendTypePage: {active_id: '3', theme_id: '31'},
  HcSActivitySetSelGoodsPage: {active_id: '3', theme_id: '31', list: [{...rose, specifications: 'A级 20枝'}]},
  HcSCouponDetailPage: {coupon_id: '7003', mark: 'edit'},
  HcSGroupDetailPage: {id: '6302', type: '1'},
  HcSCreatGroupPage: {id: '6303'},
  HcSGroupGoodsPage: {goods_type: 1, selectGoods: [{goods_id: '9001'}]},
  HcSHelpSaleSettingPage: {data: {is_distribution: 1, goods_list: [rose]}},
  HcSHelpSaleAboutPage: {data: {goods_list: [rose]}},
  HcSHelpSaleDetailPage: {group_purchase_id: '6304'},
  HcSNoticeEditPage: {mark: 'edit', item: {notice_id: '6721', notice_content: '到货后请尽快醒花。'}},
};
