import type {Subject} from '../subject';
import {categoryHandlers} from './categories';
import {earlierGoodsHandlers} from './earlierGoods';
import {figureHandlers} from './figures';
import {freightHandlers} from './freight';
import {decideGoods, goodsClock} from './goods';
import {goodsHandlers} from './goodsRequests';
import {supplierHomeHandlers} from './home';
import {purchaseHandlers} from './purchase';
import type {MallRecords} from './records';
import {mallHandlers} from './requests';
import {seedMall} from './seed';
import {settingsHandlers, supplierCreditClock} from './settings';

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
  ],
  clocks: [goodsClock, supplierCreditClock],
  decisions: {goods: decideGoods},
};
