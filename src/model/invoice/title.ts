import type {Flag} from '../../util';

/** Another platform that a member has shops on. */
export interface Channel {
  type?: string;
  three_store_name?: string;
}
/** A member's shop there. */
export interface ChannelShop {
  three_store_id?: string;
  three_store_name?: string;
  /** The platform's code and name. */
  three_store_type?: string;
  three_channel_name?: string;
}

/** Whom an invoice is made out to, as the member has saved it or an order carries it. */
export interface InvoiceTitle {
  id?: string;
  /** Name of the company or person. */
  invoice_company?: string;
  /** A company's tax number; without it the title is a person's. */
  invoice_duty?: string;
  address?: string;
  invoice_mobile?: string;
  bank_name?: string;
  bank_account?: string;
  /** '1' stands first wherever an invoice is asked for. */
  is_default?: Flag;
  /** '1' it is offered there. */
  is_open?: Flag;
  /** Shops whose orders take this title by themselves. */
  three_store_list?: ChannelShop[];
}
/** The fields that are typed in. */
export const InvoiceType = {
  Company: 'invoice_company',
  Duty: 'invoice_duty',
  Address: 'address',
  Mobile: 'invoice_mobile',
  Name: 'bank_name',
  Account: 'bank_account',
} as const;
export type InvoiceType = (typeof InvoiceType)[keyof typeof InvoiceType];
export const noInvoice: InvoiceTitle = {invoice_company: '不需要发票'};
export const isNoInvoice = ({invoice_company}: InvoiceTitle) =>
  !invoice_company || invoice_company === noInvoice.invoice_company;
