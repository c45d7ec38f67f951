// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface InvoicesRoutes {}
export const invoicesRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const invoicesLater = [
  'AppealDetailPage',
  'ApplyInvoicePage',
  'ChooseOrderInvoicePage',
  'DigitalInvoiceIntroPage',
  'InvoiceLogPage',
  'InvoicePage',
  'InvoiceRecordPage',
  'InvoiceTitleEditPage',
  'InvoiceTitlePage',
  'OfflineInvoiceDetailPage',
  'OrderInvoiceManagePage',
  'ReissueInvoicePage',
  'ReleaseInvoiceDetailPage',
  'ReleaseInvoiceManagePage',
  'ServiceInvoiceHistoryPage',
] as const;
