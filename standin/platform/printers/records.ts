import type {Cents} from '../members/records';

/** Printers that a member wants to buy, or has bought. */
export interface PrinterPurchase {
  order_sn: string;
  member_id: string;
  color_id: string;
  number: number;
  /** What is left to pay after the coupon. */
  amount: Cents;
  /** A card of the member that pays a part; '' for none. */
  card_id: string;
  /** Who receives the parcel, and where. */
  name: string;
  mobile: string;
  address: string;
  /** Unix seconds; 0 while it is unpaid. */
  paid_at: number;
  /** The printers have gone back. */
  is_returned: boolean;
}

/** A printer that has been bound, known by the code on its underside. */
export interface Printer {
  machine_code: string;
  /** The purchase that it came with. */
  order_sn: string;
  member_id: string;
  is_bound: boolean;
  is_online: boolean;
  /** How many prints the roll still has. */
  paper: number;
  /** Its switches: new orders are read out, names and cards stay hidden, taken orders print by themselves. */
  speaks: boolean;
  hides: boolean;
  prints_taken: boolean;
}

/** One order sent to a printer. */
export interface Print {
  id: string;
  order_id: string;
  /** The shop that printed it. */
  member_id: string;
  is_done: boolean;
  /** Unix seconds. */
  time: number;
}

/** 'running' until it is paid or closed; 'appealed': the platform has to decide. */
export type RefundState = 'running' | 'paid' | 'closed' | 'appealed';
/** What a purchase is to bring back, and how far that is. */
export interface PrinterRefund {
  id: string;
  refund_no: string;
  order_sn: string;
  member_id: string;
  state: RefundState;
  /** 1 within seven days without a reason, 2 a fault within seven days. */
  reason: 1 | 2;
  /** 1 the money alone, 2 the printer goes back for it. */
  type: 1 | 2;
  amount: Cents;
  text: string;
  /** Names on the picture host. */
  vouchers: string[];
  /** Unix seconds. */
  time: number;
  /** The end of the present step; 0 when no time runs. */
  deadline: number;
  /** 0 the seller has not answered, 1 it takes the printer back, 2 it appeals. */
  answer: 0 | 1 | 2;
  is_revoked: boolean;
  /** `code` 1: the printer would have to go back. */
  appeal?: {code: 0 | 1; text: string; amount: Cents; time: number; pictures: string[]};
  /** The way back of the printer, and where its freight is to be paid to. */
  parcel?: {express: string; number: string; time: number; vouchers: string[]; account: string};
  /** 1 a part, 2 all, 3 nothing. */
  ruling?: {type: 1 | 2 | 3; text: string; amount: Cents; time: number};
}

export interface PrinterRecords {
  printer_purchases: PrinterPurchase[];
  /** Of each member the one that was bound last stands last. */
  printers: Printer[];
  prints: Print[];
  /** Orders that the printer fails at: how often it still does. */
  print_faults: {order_id: string; left: number}[];
  printer_refunds: PrinterRefund[];
}
