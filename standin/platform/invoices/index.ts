import type {Subject} from '../subject';
import {askedInvoiceHandlers} from './asked';
import {assistantClock} from './assistant';
import {issuedInvoiceHandlers} from './issued';
import {offlineClock, otherInvoiceHandlers} from './others';
import type {InvoiceRecords} from './records';
import {fineClock, monthlyClock, ruleInvoice, rulingClock} from './requests';
import {seedInvoices} from './seed';
import {invoicesHandlers} from './service';

/** Invoices between shops and from the platform. */
export const invoices: Subject<InvoiceRecords> = {
  seed: seedInvoices,
  handlers: [invoicesHandlers, askedInvoiceHandlers, issuedInvoiceHandlers, otherInvoiceHandlers],
  clocks: [assistantClock, offlineClock, fineClock, rulingClock, monthlyClock],
  decisions: {invoice: ruleInvoice},
};
