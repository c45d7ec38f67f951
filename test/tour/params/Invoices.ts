/*
 * Gives the tour an invoice, or the data to ask for one, for the Invoices screens that need it.
 */
import type {InvoicesRoutes} from '../../../src/Page/Invoices/routes';
import type {Usual} from '../tour';

/**
 * One object serves both the receiving and the releasing detail screen, so neither may change it.
 */
const merged = {invoice_id: '1211', group_id: 'G1211-1212', is_group: '1'};

/**
 * tour() logs in as the releaser for ReleaseInvoiceDetailPage and InvoiceDetailPage, so their ids
 * must name invoices which that member can read.
 */
export const usual: Usual<InvoicesRoutes> = {
  UploadInvoicePage: {invoice_id: '1202'},
  ReceiveInvoiceDetailPage: merged,
  InvoiceOrderPage: {invoice_id: '1202', isReceive: '1'},
  InvoiceLogPage: {invoice_sn: 'FP2600001213', is_receive: '1', can_add: '1'},
  AppealDetailPage: {invoice_id: '1224', isReceive: '1'},
  RejectAppealPage: {invoice_id: '1221'},
  AgreeUploadInvoicePage: {invoice_id: '1221'},
  ReissueInvoicePage: {invoice_id: '1224', reason: '税号有误'},
  OrderInvoiceAppealPage: {invoice_id: '1213'},
  ReleaseInvoiceDetailPage: merged,
  SearchInvoiceHistoryPage: {isReceive: '1'},
  ApplyInvoicePage: {
    data: {invoice_status: '1', order_count: 1, invoice_amount: '188.00', orders: [{order_id: '752'}]},
  },
  InvoiceTitleEditPage: {
    data: {id: '1101', invoice_company: '杭州纸鸢三月花艺有限公司', invoice_duty: '91330106MA2KX10002'},
  },
  OfflineInvoiceDetailPage: {invoice_id: '1241'},
  InvoiceDetailPage: {id: '1251'},
};
