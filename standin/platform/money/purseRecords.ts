import type {Cents} from '../members/records';

/** A bank card, or the Alipay account, that a member's money can go to. */
export interface BankAccount {
  id: string;
  member_id: string;
  /** "支付宝" for the Alipay account. */
  bank_name: string;
  bank_no: string;
  bank_user: string;
  /** '1' of a person, '2' of a company. */
  type: string;
  area_id: string;
  is_default: boolean;
  /** The bank sent money back: its data has to be entered again. */
  is_wrong: boolean;
}
/** An account from which a member remits money to the platform. */
export interface RemitAccount {
  id: string;
  member_id: string;
  /** '1' bank, '2' Alipay. */
  account_type: string;
  bank_name: string;
  bank_no: string;
  bank_user: string;
}
/** Money that came onto a balance, or that a member says has been remitted. */
export interface Recharge {
  sn: string;
  member_id: string;
  amount: Cents;
  payment_name: string;
  state: 'paid' | 'review' | 'refused';
  /** Why the platform found no such remittance. */
  refusal: string;
  time: number;
  remark: string;
}
/** A payment that was begun at the computer and waits for the phone. */
export interface PayCode {
  code: string;
  sn: string;
  title: string;
  amount: Cents;
  /** Unix seconds; 0 before. */
  paid_at: number;
  payment_name: string;
}
/** What the platform keeps for a member's balance beside the movements. */
export interface Purse {
  member_id: string;
  /** The bonus for remittances that waits to be claimed. */
  bonus: Cents;
  /** Withdrawals without a fee, from the member's VIP level. */
  vip_withdrawals: number;
  /** Whole yuan below which the member wants to be told; `alert` off keeps the amount. */
  alert: boolean;
  alert_amount: string;
}

export interface PurseRecords {
  bank_accounts: BankAccount[];
  remit_accounts: RemitAccount[];
  recharges: Recharge[];
  pay_codes: PayCode[];
  purses: Purse[];
}
