import type {Cents} from '../members/records';

/** What members did on the platform's web pages. */
export interface WebPageRecords {
  contracts: {member_id: string; kind: string; time: number}[];
  offline_invoices: {
    invoice_id: string;
    member_id: string;
    title: string;
    code: string;
    amount: Cents;
    /** Unix seconds of the last submit; issued a little later. */
    time: number;
    /** Its shop has yet to hear what became of it. */
    awaited?: boolean;
  }[];
}
