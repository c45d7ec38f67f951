import {lazy} from '../../Component/lazy';
import type {InvoiceRouteParams} from '../../model/invoice';
import type {ApplyInvoiceParams} from './apply/ApplyInvoicePage';
import type {ChooseOrderInvoiceParams} from './apply/ChooseOrderInvoicePage';
import type {AppealDetailParams} from './dispute/AppealDetailPage';
import type {OrderInvoiceAppealParams} from './dispute/OrderInvoiceAppealPage';
import type {ReissueInvoiceParams} from './dispute/ReissueInvoicePage';
import type {RejectAppealParams} from './dispute/RejectAppealPage';
import type {OrderInvoiceManageParams} from './manage/OrderInvoiceManagePage';
import type {OfflineInvoiceParams} from './offline/OfflineInvoiceDetailPage';
import type {SearchInvoiceParams} from './records/SearchInvoiceHistoryPage';
import type {InvoiceLogParams} from './request/InvoiceLogPage';
import type {InvoiceOrderParams} from './request/InvoiceOrderPage';
import type {InvoiceTitleEditParams} from './titles/InvoiceTitleEditPage';
import type {InvoiceTitlesParams} from './titles/InvoiceTitlePage';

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
  OrderInvoiceAppealPage: OrderInvoiceAppealParams;
  ReleaseInvoiceDetailPage: InvoiceRouteParams;
  ReleaseInvoiceManagePage: object;
  InvoiceRecordPage: object;
  SearchInvoiceHistoryPage: SearchInvoiceParams;
  ChooseOrderInvoicePage: ChooseOrderInvoiceParams;
  ApplyInvoicePage: ApplyInvoiceParams;
  DigitalInvoiceIntroPage: object;
  InvoiceTitlePage: InvoiceTitlesParams;
  InvoiceTitleEditPage: InvoiceTitleEditParams;
  OfflineInvoiceDetailPage: OfflineInvoiceParams;
  InvoicePage: {callback?: () => void};
  InvoiceDetailPage: {id?: string | number};
  ServiceInvoiceHistoryPage: object;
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
  OrderInvoiceAppealPage: lazy(() => import('./dispute/OrderInvoiceAppealPage')),
  ReleaseInvoiceDetailPage: lazy(() => import('./request/ReleaseInvoiceDetailPage')),
  ReleaseInvoiceManagePage: lazy(() => import('./hub/ReleaseInvoiceManagePage')),
  InvoiceRecordPage: lazy(() => import('./records/InvoiceRecordPage')),
  SearchInvoiceHistoryPage: lazy(() => import('./records/SearchInvoiceHistoryPage')),
  ChooseOrderInvoicePage: lazy(() => import('./apply/ChooseOrderInvoicePage')),
  ApplyInvoicePage: lazy(() => import('./apply/ApplyInvoicePage')),
  DigitalInvoiceIntroPage: lazy(() => import('./apply/DigitalInvoiceIntroPage')),
  InvoiceTitlePage: lazy(() => import('./titles/InvoiceTitlePage')),
  InvoiceTitleEditPage: lazy(() => import('./titles/InvoiceTitleEditPage')),
  OfflineInvoiceDetailPage: lazy(() => import('./offline/OfflineInvoiceDetailPage')),
  InvoicePage: lazy(() => import('./service/InvoicePage')),
  InvoiceDetailPage: lazy(() => import('./service/InvoiceDetailPage')),
  ServiceInvoiceHistoryPage: lazy(() => import('./service/ServiceInvoiceHistoryPage')),
};
