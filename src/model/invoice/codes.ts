// Codes of invoice requests as the servers send them, each beside its meaning. Compare them as text.

/** `invoice_status`: where a request stands; then what lists and their chips ask for. */
export const InvoiceRecordStatus = {
  /** Ended without an invoice; the fine, if any, was taken. */
  not_invoice: '0',
  /** Waits for the shop, which has until its deadline. */
  invoice: '1',
  had_invoice: '2',
  // Asked for again: waits for the shop, turned down by it, issued anew
  complain_inProgress: '3',
  complain_refused: '4',
  complain_agree: '5',
  // The platform was called in, and has ruled
  complain_intervention: '6',
  complain_complete: '7',
  // Tabs over several states
  ask_again: 'ask_again',
  complain: 'complain',
  complain_all: '',
  // What the placing member says of an issued invoice
  had_invoice_all: '',
  had_invoice_no_check: '1',
  had_invoice_timeout_check: '2',
  had_invoice_checked: '3',
} as const;

export type InvoiceSide = 'shop' | 'releaser';

/** The tabs of both sides; other screens name them by their place. */
export const invoiceTabs = [
  {title: '待开票', type: InvoiceRecordStatus.invoice},
  {title: '未开票', type: InvoiceRecordStatus.not_invoice},
  {title: '重新索要', type: InvoiceRecordStatus.ask_again},
  {title: '平台介入', type: InvoiceRecordStatus.complain},
  {title: '已开票', type: InvoiceRecordStatus.had_invoice},
] as const;
export type InvoiceTab = (typeof invoiceTabs)[number]['type'];

const {complain_inProgress, complain_refused, complain_agree, complain_intervention, complain_complete} =
  InvoiceRecordStatus;
/** How the states after an issued invoice are called. */
export const disputeTexts = {
  shop: {
    [complain_inProgress]: '待受理',
    [complain_refused]: '已驳回',
    [complain_agree]: '已重开',
    [complain_intervention]: '平台介入中',
    [complain_complete]: '申诉完成',
  },
  releaser: {
    [complain_inProgress]: '索要中',
    [complain_refused]: '被驳回',
    [complain_agree]: '已重开',
    [complain_intervention]: '平台介入中',
    [complain_complete]: '申诉完成',
  },
} satisfies Record<InvoiceSide, Record<string, string>>;
export function requestStateText(status: string | number | undefined, side: InvoiceSide): string {
  const texts: Record<string, string> = {0: '未开票', 1: '待开票', 2: '已开票', ...disputeTexts[side]};
  return texts[String(status ?? '')] ?? '';
}
/** The releaser has not taken the invoice as it was: there is a history to look at. */
export const isDisputed = (status: string | number | undefined): boolean =>
  Object.hasOwn(disputeTexts.shop, String(status ?? ''));

/** `three_invoice_status`: what the assistant makes of a request. */
export const SystemInvoiceStatus = {none: '0', issuing: '1', issued: '2', failed: '3'} as const;
const systemTexts: Record<string, string> = {1: '开票中', 2: '系统开票', 3: '开票失败'};
export const systemStateText = (status: string | number | undefined): string => systemTexts[String(status ?? '')] ?? '';

/** How requests that wait are ordered; by releaser, those of one member and title are one. */
export const InvoiceSort = {TIME: '', RELEASE: '1'} as const;
export type InvoiceSort = (typeof InvoiceSort)[keyof typeof InvoiceSort];
export const invoiceSorts = [
  {type: InvoiceSort.TIME, title: '按时间'},
  {type: InvoiceSort.RELEASE, title: '按经销商'},
] as const;

/** Where a shop stands with the assistant that issues invoices at the tax office. */
export const AutoInvoiceStatus = {
  NotPermission: 1,
  NotAuth: 2,
  AuthSuccess: 3,
  Expired: 4,
  AuthInvalid: 5,
  LoginInvalid: 6,
  StopService: 7,
  None: 99,
} as const;
/** Not ordered, or run out: the shop may like to hear of it. */
export const lacksAssistant = (status: number): boolean => status < 1 || status === AutoInvoiceStatus.Expired;
/** The assistant issues at most this many invoices a year. */
export const YEARLY_INVOICES = 12000;

/** Which pages the invoice management shows: those of orders here, and of orders from elsewhere. */
export const InvoicePageType = {All: 'all', Order: 'order', Offline: 'offline'} as const;
export type InvoicePageType = (typeof InvoicePageType)[keyof typeof InvoicePageType];
/** What the releaser's form asks for: another invoice, or the platform's help. */
export const InvoiceAppealType = {Appeal: 'appeal', PlatformAppeal: 'platformAppeal'} as const;
export type InvoiceAppealType = (typeof InvoiceAppealType)[keyof typeof InvoiceAppealType];
/** What can be wrong with an invoice. */
export const complainReasons = [
  '发票抬头不对',
  '发票税号不对',
  '发票金额不对',
  '多项发票信息不对',
  '上传图片不是发票',
  '其他原因',
].map(value => ({value}));
