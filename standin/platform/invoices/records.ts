import type {Cents} from '../members/records';

/** Whom a member has invoices made out to. */
export interface InvoiceTitle {
  id: string;
  member_id: string;
  invoice_company: string;
  /** A company's tax number; '' for a person. */
  invoice_duty: string;
  address: string;
  invoice_mobile: string;
  bank_name: string;
  bank_account: string;
  is_default: boolean;
  is_open: boolean;
  /** Shops outside whose orders take this title by themselves. */
  shop_ids: string[];
}
/** A member's shop on another platform. */
export interface ChannelShop {
  three_store_id: string;
  member_id: string;
  three_store_name: string;
  /** The platform's code and name. */
  type: string;
  channel: string;
}

/** What happened after the invoice was issued, by its name on the wire. */
export type InvoiceStepName =
  | 'complain'
  | 'agree'
  | 'reject'
  | 'platform_complain'
  | 'platform_appeal'
  | 'platform_reject'
  | 'reject_upinvoice'
  | 'finish';
export interface InvoiceStep {
  time: number;
  reason?: string;
  text?: string;
  files?: string[];
}

/** A releaser's wish for an invoice over finished orders of one shop. */
export interface InvoiceRequest {
  invoice_id: string;
  /** One invoice covers all requests with the same; '' for a single one. */
  group_id: string;
  invoice_sn: string;
  /** Who asks, and whose shop issues it. */
  member_id: string;
  to_id: string;
  order_ids: string[];
  /** '1' a person, '2' a company. */
  invoice_type: string;
  invoice_title: string;
  invoice_code: string;
  invoice_addr: string;
  invoice_phone: string;
  invoice_bank_name: string;
  invoice_bank_account: string;
  time: number;
  /** From then on the shop is fined; 0: never. */
  due_at: number;
  status: string;
  /** What the assistant makes of it, since when, and why not. */
  system: string;
  system_at: number;
  system_error: string;
  files: string[];
  /** What the invoice says; 0 until it is issued. */
  amount: Cents;
  /** The number printed on the invoice. */
  fphm: string;
  issued_at: number;
  checked_at: number;
  fine: Cents;
  steps: Partial<Record<InvoiceStepName, InvoiceStep>>;
  /** How often the platform was called in, from which state, and when it rules; 0: it waits. */
  platform_count: number;
  status_before: string;
  rules_at: number;
  log: {name: string; content: string; time: number}[];
}

/** What the assistant knows of a shop's tax office; its password stays there. */
export interface TaxOffice {
  member_id: string;
  username: string;
  has_quota: boolean;
  /** Invoices issued this year. */
  issued: number;
}
/** What a releaser has settled about invoices. */
export interface InvoiceSettings {
  member_id: string;
  /** Orders from outside take the title of their shop. */
  fills_titles: boolean;
  /** Applies for all finished orders on this day of each month. */
  monthly: boolean;
  day: number;
  /** "yyyy-MM" of the last time. */
  applied: string;
}
/** An invoice over what a member has paid to the platform. */
export interface ServiceInvoice {
  id: string;
  member_id: string;
  time: number;
  invoice_company: string;
  invoice_duty: string;
  invoice_email: string;
  detail: {title: string; amount: Cents}[];
}

export interface InvoiceRecords {
  invoice_titles: InvoiceTitle[];
  channel_shops: ChannelShop[];
  invoice_requests: InvoiceRequest[];
  /** Orders that their releaser wants no invoice for. */
  uninvoiced: string[];
  tax_offices: TaxOffice[];
  /** The assistant pauses for everybody; nothing while it works. */
  assistant_pause: {content: string; notice_date: string} | null;
  invoice_settings: InvoiceSettings[];
  service_invoices: ServiceInvoice[];
}
