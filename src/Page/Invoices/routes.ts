/*
 * Declares the invoice pages twice: as a type that gives the parameters of each route, and as a
 * table that ties the same names to a permission and a page. The pages are imported inside
 * functions, so this module does not load them itself; the parameter types are imported as types
 * and leave nothing behind at run time. Most entries have a fixed permission, while pages shared
 * by both sides choose theirs from the parameters they are opened with.
 */
import {screen} from '../../Component/lazy';
import type {InvoiceRouteParams} from '../../model/invoice';
import {issuingLimit} from '../../model/limits';
import type {RouteParams} from '../../navigation';
import {isOn} from '../../util';
import {serviceLimit} from './api';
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

/**
 * The names here have to match the keys of invoicesRoutes below, and a new page needs an entry in
 * both. A route typed as object declares no parameters of its own.
 */
export interface InvoicesRoutes {
  OrderInvoiceManagePage: OrderInvoiceManageParams;
  /**
   * Uploading, receiving, agreeing and the releaser's detail share one parameter type, as they all
   * look at a request by invoice_id or group_id.
   */
  UploadInvoicePage: InvoiceRouteParams;
  ReceiveInvoiceDetailPage: InvoiceRouteParams;
  InvoiceOrderPage: InvoiceOrderParams;
  InvoiceLogPage: InvoiceLogParams;
  /**
   * Used by both sides, unlike RejectAppealPage below, which always asks for the issuing
   * permission.
   */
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
  /**
   * The callback lets the opener hear of a submitted request; the page calls it after a success.
   */
  InvoicePage: {callback?: () => void};
  /**
   * The id may be missing by type, and the page then sends an empty string.
   */
  InvoiceDetailPage: {id?: string | number};
  ServiceInvoiceHistoryPage: object;
}
/** Requests and their disputes are open to whoever works on that side of them. */
const ownSide = ({isReceive, is_receive = isReceive}: RouteParams) => (isOn(is_receive) ? issuingLimit : 'invoice');

/**
 * Where ownSide stands, the permission depends on the parameters: is_receive counts first, and
 * isReceive steps in when that is undefined. Opening AppealDetailPage with isReceive '1' thus asks
 * for issuingLimit, and without either parameter for 'invoice'. An empty is_receive is not
 * undefined, so it is not replaced by isReceive. A page for both sides must therefore be given its
 * side by whoever opens it, or it is treated as the releaser's.
 */
export const invoicesRoutes = {
  OrderInvoiceManagePage: screen(issuingLimit, () => import('./manage/OrderInvoiceManagePage')),
  UploadInvoicePage: screen(issuingLimit, () => import('./request/UploadInvoicePage')),
  ReceiveInvoiceDetailPage: screen(issuingLimit, () => import('./request/ReceiveInvoiceDetailPage')),
  InvoiceOrderPage: screen(ownSide, () => import('./request/InvoiceOrderPage')),
  InvoiceLogPage: screen(ownSide, () => import('./request/InvoiceLogPage')),
  AppealDetailPage: screen(ownSide, () => import('./dispute/AppealDetailPage')),
  RejectAppealPage: screen(issuingLimit, () => import('./dispute/RejectAppealPage')),
  AgreeUploadInvoicePage: screen(issuingLimit, () => import('./dispute/AgreeUploadInvoicePage')),
  ReissueInvoicePage: screen(issuingLimit, () => import('./dispute/ReissueInvoicePage')),
  OrderInvoiceAppealPage: screen('invoice', () => import('./dispute/OrderInvoiceAppealPage')),
  ReleaseInvoiceDetailPage: screen('invoice', () => import('./request/ReleaseInvoiceDetailPage')),
  ReleaseInvoiceManagePage: screen('invoice', () => import('./hub/ReleaseInvoiceManagePage')),
  InvoiceRecordPage: screen('invoice', () => import('./records/InvoiceRecordPage')),
  SearchInvoiceHistoryPage: screen(ownSide, () => import('./records/SearchInvoiceHistoryPage')),
  ChooseOrderInvoicePage: screen('invoice', () => import('./apply/ChooseOrderInvoicePage')),
  ApplyInvoicePage: screen('invoice', () => import('./apply/ApplyInvoicePage')),
  DigitalInvoiceIntroPage: screen('everybody', () => import('./apply/DigitalInvoiceIntroPage')),
  InvoiceTitlePage: screen('invoice', () => import('./titles/InvoiceTitlePage')),
  InvoiceTitleEditPage: screen('invoice', () => import('./titles/InvoiceTitleEditPage')),
  OfflineInvoiceDetailPage: screen(issuingLimit, () => import('./offline/OfflineInvoiceDetailPage')),
  InvoicePage: screen(serviceLimit, () => import('./service/InvoicePage')),
  InvoiceDetailPage: screen(serviceLimit, () => import('./service/InvoiceDetailPage')),
  ServiceInvoiceHistoryPage: screen(serviceLimit, () => import('./service/ServiceInvoiceHistoryPage')),
};
