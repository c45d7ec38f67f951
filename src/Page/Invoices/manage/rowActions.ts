/*
 * Derives the buttons under a request in the shop's list from the flags the server sends with it.
 * An appeal comes before everything else, then a missing upload, and only then the actions for an
 * invoice that exists. Opening a page happens here, while issuing, reloading and writing are left
 * to the owner passed in.
 */
import type {Acting} from '../../../Component/Acting';
import {type InvoiceRequestRecord, requestOf, SystemInvoiceStatus} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {remindToCheck} from '../request/actions';
import type {RowAction} from '../shared/RequestRow';

interface Owner {
  /** The assistant works for the shop, or would after a new login. */
  assists: boolean;
  issue: (row: InvoiceRequestRecord) => unknown;
  reload: () => unknown;
  write: Acting['write'];
}

/** What a shop can do about a request without opening it. */
export function rowActions(row: InvoiceRequestRecord, {assists, issue, reload, write}: Owner): RowAction[] {
  const {if_upload_invoice, if_edit_invoice, if_notice_buyer, if_appeal, three_invoice_status} = row;
  const open = (name: 'UploadInvoicePage' | 'AppealDetailPage', own: object = {}) =>
    PushToPage(name, {...requestOf(row), ...own, callback: () => void reload()});
  // Returns at once, so a row under appeal shows this button alone even if other flags are set.
  if (if_appeal) return [{text: '处理索要发票', run: () => open('AppealDetailPage', {isReceive: '1'})}];
  if (if_upload_invoice) {
    // While the assistant is issuing, a second order is not offered, but uploading by hand still
    // is.
    const isFree = String(three_invoice_status) !== SystemInvoiceStatus.issuing && assists;
    return [
      {text: '上传发票', look: 'line', run: () => open('UploadInvoicePage')},
      ...(isFree ? [{text: '智能开票', run: () => issue(row)}] : []),
    ];
  }
  const {invoice_id = '', group_id} = row;
  return [
    ...(if_edit_invoice ? [{text: '修改发票', look: 'line' as const, run: () => open('UploadInvoicePage')}] : []),
    ...(if_notice_buyer
      ? [{text: '申请核对发票', run: () => write(remindToCheck(group_id ? {invoice_id, group_id} : {invoice_id}))}]
      : []),
  ];
}
