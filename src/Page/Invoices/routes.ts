import {lazy} from '../../Component/lazy';
import type {InvoiceRouteParams} from '../../model/invoice';
import type {AppealDetailParams} from './dispute/AppealDetailPage';
import type {ReissueInvoiceParams} from './dispute/ReissueInvoicePage';
import type {RejectAppealParams} from './dispute/RejectAppealPage';
import type {OrderInvoiceManageParams} from './manage/OrderInvoiceManagePage';
import type {InvoiceLogParams} from './request/InvoiceLogPage';
import type {InvoiceOrderParams} from './request/InvoiceOrderPage';

export interface InvoicesRoutes {
  OrderInvoiceManagePage: OrderInvoiceManageParams;
  UploadInvoicePage: InvoiceRouteParams;
  ReceiveInvoiceDetailPage: InvoiceRouteParams;
  InvoiceOrderPage: InvoiceOrderParams;
  InvoiceLogPage: InvoiceLogParams;
  AppealDetailPage: AppealDetailParams;
  RejectAppealPage: RejectAppealParams;
  AgreeUploadInvoicePage: InvoiceRouteParams;
  ReissueInvoicePage: ReissueInvoiceParams;
}
export const invoicesRoutes = {
  OrderInvoiceManagePage: lazy(() => import('./manage/OrderInvoiceManagePage')),
  UploadInvoicePage: lazy(() => import('./request/UploadInvoicePage')),
  ReceiveInvoiceDetailPage: lazy(() => import('./request/ReceiveInvoiceDetailPage')),
  InvoiceOrderPage: lazy(() => import('./request/InvoiceOrderPage')),
  InvoiceLogPage: lazy(() => import('./request/InvoiceLogPage')),
  AppealDetailPage: lazy(() => import('./dispute/AppealDetailPage')),
  RejectAppealPage: lazy(() => import('./dispute/RejectAppealPage')),
  AgreeUploadInvoicePage: lazy(() => import('./dispute/AgreeUploadInvoicePage')),
  ReissueInvoicePage: lazy(() => import('./dispute/ReissueInvoicePage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const invoicesLater = [
  'ApplyInvoicePage',
  'ChooseOrderInvoicePage',
  'DigitalInvoiceIntroPage',
  'InvoicePage',
  'InvoiceRecordPage',
  'InvoiceTitleEditPage',
  'InvoiceTitlePage',
  'OfflineInvoiceDetailPage',
  'OrderInvoiceAppealPage',
  'ReleaseInvoiceDetailPage',
  'ReleaseInvoiceManagePage',
  'SearchInvoiceHistoryPage',
  'ServiceInvoiceHistoryPage',
] as const;
