import type {Flag} from '../../util';
import {InvoiceRecordStatus, SystemInvoiceStatus} from './codes';

/** A picture or PDF of an invoice. */
export interface InvoiceFileEntry {
  /** Where it can be seen. */
  img_url: string;
  /** The server's name, which is what goes back. */
  img_path: string;
}
export const MOST_INVOICE_FILES = 3;

/** What lists, details and the upload know of a request, or of several that one invoice covers. */
export interface InvoiceRequestRecord {
  invoice_id?: string;
  /** '' when it stands alone. */
  group_id?: string;
  /** Requests in it. */
  invoice_count?: Flag;
  invoice_sn?: string;
  /** The number that is printed on the invoice. */
  fphm?: string;
  invoice_status?: Flag;
  three_invoice_status?: Flag;
  three_invoice_error?: string;
  /** The releaser, for the shop. */
  member_id?: string;
  member_name?: string;
  /** The shop, for the releaser. */
  to_id?: string;
  to_name?: string;
  invoice_amount?: string;
  order_count?: Flag;
  /** When it was asked for, in Unix seconds. */
  add_timestamp?: number;
  /** '1' a person, '2' a company. */
  invoice_type?: Flag;
  invoice_title?: string;
  invoice_code?: string;
  invoice_addr?: string;
  invoice_phone?: string;
  invoice_bank_name?: string;
  invoice_bank_account?: string;
  invoice_img?: InvoiceFileEntry[];
  /** Seconds until the deadline; the nearest one of several. */
  kou_countdown?: Flag;
  /** The same as a moment, in Unix seconds; the app sets it. */
  ends_at?: number;
  /** The fine: its share of the amount, with its unit, and what was taken. */
  kou_rate?: string;
  kou_amount?: string;
  // What the viewer may do now
  if_upload_invoice?: boolean;
  if_edit_invoice?: boolean;
  if_appeal?: boolean;
  if_notice_buyer?: boolean;
  if_invoice_log?: boolean;
  if_cancel_appeal?: boolean;
  if_check_invoice?: boolean;
  if_paltform_complain?: boolean;
  if_cancel_paltform_complain?: boolean;
  /** How often the platform was called in before. */
  complain_platform_num?: Flag;
}
/** Why the assistant could not issue an invoice that still waits; '' when it could, or has not tried. */
export const assistantFault = (record: InvoiceRequestRecord): string =>
  String(record.invoice_status) === InvoiceRecordStatus.invoice &&
  String(record.three_invoice_status) === SystemInvoiceStatus.failed
    ? (record.three_invoice_error ?? '')
    : '';
/** One of the requests that an invoice covers. */
export interface GroupedRequest extends Pick<InvoiceRequestRecord, 'invoice_id' | 'order_count' | 'invoice_amount'> {
  /** When it was asked for. */
  add_time?: string;
}

/** Which request a screen is about; screens hand it on as it is. */
export interface InvoiceRouteParams {
  invoice_id?: string;
  group_id?: string;
  /** Set for several requests that one invoice covers. */
  is_group?: boolean | string | number;
  /** Only to look at: nothing can be done. */
  only_show_info?: boolean | string | number;
  callback?: () => void;
}
/** How the servers are told which: by the group alone, or by the request alone. */
export const requestKey = ({invoice_id = '', group_id = '', is_group}: InvoiceRouteParams) =>
  is_group ? {group_id} : {invoice_id};
/** The screen parameters for a row of a list. */
export const requestOf = ({invoice_id = '', group_id = ''}: InvoiceRequestRecord): InvoiceRouteParams =>
  group_id ? {invoice_id, group_id, is_group: '1'} : {invoice_id};

/** What a list of requests is narrowed to; '' and [] set no limit. */
export interface InvoiceFilter {
  keyword?: string;
  start_date?: string;
  end_date?: string;
  min_amount?: string;
  max_amount?: string;
  invoice_title?: string[];
  three_invoice_status?: string;
  /** When the invoice was issued. */
  inv_start_date?: string;
  inv_end_date?: string;
}
