import type {Subject} from '../subject';
import {activityClock, activityHandlers, decideEntry} from './activities';
import {buyerHandlers} from './buying';
import {categoryHandlers} from './categories';
import {couponHandlers, couponPageHandlers} from './couponRequests';
import {couponClock} from './coupons';
import {earlierGoodsHandlers} from './earlierGoods';
import {figureHandlers} from './figures';
import {freightHandlers} from './freight';
import {decideGoods, goodsClock} from './goods';
import {goodsHandlers} from './goodsRequests';
import {groupFormingClock} from './groupForming';
import {groupHandlers} from './groupRequests';
import {decideGroup, groupClock} from './groups';
import {helpSaleHandlers} from './helpSale';
import {supplierHomeHandlers} from './home';
import {mallOrderClock} from './orderFlow';
import {supplierOrderHandlers} from './orders';
import {purchaseHandlers} from './purchase';
import {quoteClock} from './quoteFlow';
import {quoteHandlers} from './quotes';
import type {MallRecords} from './records';
import {decideRefund, mallRefundClock} from './refundFlow';
import {mallRefundHandlers} from './refunds';
import {mallHandlers} from './requests';
import {seedMall} from './seed';
import {settingsHandlers, supplierCreditClock} from './settings';
import {shippingHandlers} from './shipping';

/** Flower material and those who sell it. */
export const mall: Subject<MallRecords> = {
  seed: seedMall,
  handlers: [
    mallHandlers,
    supplierHomeHandlers,
    categoryHandlers,
    goodsHandlers,
    earlierGoodsHandlers,
    figureHandlers,
    settingsHandlers,
    freightHandlers,
    purchaseHandlers,
    supplierOrderHandlers,
    shippingHandlers,
    buyerHandlers,
    mallRefundHandlers,
    quoteHandlers,
    couponHandlers,
    couponPageHandlers,
    groupHandlers,
    helpSaleHandlers,
    activityHandlers,
  ],
  clocks: [
    couponClock,
    groupClock,
    groupFormingClock,
    activityClock,
    goodsClock,
    mallRefundClock,
    mallOrderClock,
    quoteClock,
    supplierCreditClock,
  ],
  decisions: {goods: decideGoods, mall_refund: decideRefund, group_buy: decideGroup, activity: decideEntry},
};
