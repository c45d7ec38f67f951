/*
 * Gives the tour the printer orders and couriers that the Printers screens start from.
 */
import type {PrintersRoutes} from '../../../src/Page/Printers/routes';
import type {Usual} from '../tour';

/**
 * PrinterLogisticsPage repeats the order_sn 943 by hand, so both must change together.
 */
const order = {order_sn: '943', price: '459.90', refund_status: '1'};
/**
 * The chosen express is also the first name in its list.
 */
export const usual: Usual<PrintersRoutes> = {
  PrinterBuyAreaPage: {storeInfo: {store_name: '苔与云雀花店', store_mobile: '13800000001'}},
  PrinterBuyHistoryPage: {showBind: true},
  PrinterApplyPage: {order: {order_sn: '942', price: '399.00'}},
  PrintApplyDetailPage: {order, status: '1'},
  PrinterLogisticsPage: {data: {id: '966', order_sn: '943', refund_reason: 2}},
  ExpressPage: {express: '顺丰速运', list: [{name: '顺丰速运'}, {name: '中通快递'}]},
};
