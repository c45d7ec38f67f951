// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface PrintersRoutes {}
export const printersRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const printersLater = [
  'ExpressPage',
  'PrintApplyDetailPage',
  'PrinterApplyPage',
  'PrinterBindResultPage',
  'PrinterBuyAreaPage',
  'PrinterBuyHistoryPage',
  'PrinterBuyPage',
  'PrinterHistoryPage',
  'PrinterLogisticsPage',
  'PrinterSetPage',
] as const;
