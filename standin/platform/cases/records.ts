import type {Cents} from '../members/records';

/** One word in an after-sale case; the newest stands first when shown. */
export interface CaseStep {
  order_state: string;
  title: string;
  time: number;
  need: string;
  text: string;
  is_goods: string;
  is_send_goods: string;
  handle_message: string;
  flowers: string[];
  images: string[];
  files: string[];
  /** Evidence added later. */
  voucher: boolean;
}
/** The after-sale case of an order, at most one each. */
export interface AfterSale {
  order_id: string;
  /** '' until the platform is asked in. */
  complain_id: string;
  /** The releaser's last application. */
  skey: string;
  ikey: string;
  reason: string;
  amount: Cents;
  images: string[];
  /** Unix seconds until which the other side may answer; 0: no limit. */
  deadline: number;
  steps: CaseStep[];
  ruling: string;
  ruled_at: number;
  to_releaser: Cents;
  to_shop: Cents;
  from_deposit: Cents;
  /** What the shop owed of it and had not. */
  unpaid: Cents;
  /** Answers to the ruling, by the wire's field. */
  appeals: Record<string, string | string[]>;
}
export interface CaseRecords {
  cases: AfterSale[];
}
