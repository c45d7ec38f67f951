/*
 * Maps each page name of the printers area to the parameters it takes and to the screen that shows
 * it. The interface types what an opener may pass, and the object pairs the same names with a
 * limit and a loader. Each loader is a function around its import, so a page's module is asked for
 * when the loader runs and not when this map is read. The names in both halves have to stay the
 * same, since they are what ties parameters to screens.
 */
import {screen} from '../../Component/lazy';
import type {Flag} from '../../util';
import {printerMoneyLimit, printingLimit, purchaseLimit} from './api';
import type {ExpressCompany, PrinterConsignee, PrinterPurchaseRecord, PrinterRefundInfo, PrinterStore} from './records';

export interface PrintersRoutes {
  PrinterBuyPage: {callback?: () => void};
  /** `storeInfo`: the shop, as long as nobody else receives the parcel. */
  PrinterBuyAreaPage: {
    userData?: PrinterConsignee;
    storeInfo?: PrinterStore;
    editBlock?: (consignee: PrinterConsignee) => void;
  };
  /** `showBind`: a printer is waiting to be bound; `order_sn`: the purchase that it is about. */
  PrinterBuyHistoryPage: {showBind?: boolean; order_sn?: string};
  PrinterBindResultPage: object;
  PrinterSetPage: object;
  PrinterHistoryPage: object;
  PrinterApplyPage: {order?: PrinterPurchaseRecord; callback?: () => void};
  /** `status`: how far the refund is, as far as the opener knows. */
  PrintApplyDetailPage: {order?: PrinterPurchaseRecord; status?: Flag; callback?: () => void};
  PrinterLogisticsPage: {data?: PrinterRefundInfo; callback?: () => void};
  /**
   * The callback gets a name as plain text, not the `ExpressCompany` record, so an opener that
   * needs more has to look it up in its own list.
   */
  ExpressPage: {express?: string; list?: ExpressCompany[]; callback?: (name: string) => void};
}
export const printersRoutes = {
  PrinterBuyPage: screen('everybody', () => import('./purchase/PrinterBuyPage')),
  PrinterBuyAreaPage: screen(printerMoneyLimit, () => import('./purchase/PrinterBuyAreaPage')),
  PrinterBuyHistoryPage: screen(purchaseLimit, () => import('./purchase/PrinterBuyHistoryPage')),
  PrinterBindResultPage: screen(printingLimit, () => import('./bound/PrinterBindResultPage')),
  PrinterSetPage: screen(printingLimit, () => import('./bound/PrinterSetPage')),
  PrinterHistoryPage: screen(printingLimit, () => import('./bound/PrinterHistoryPage')),
  PrinterApplyPage: screen(printerMoneyLimit, () => import('./refund/PrinterApplyPage')),
  PrintApplyDetailPage: screen(printerMoneyLimit, () => import('./refund/PrintApplyDetailPage')),
  PrinterLogisticsPage: screen(printerMoneyLimit, () => import('./refund/PrinterLogisticsPage')),
  ExpressPage: screen('everybody', () => import('./refund/ExpressPage')),
};
