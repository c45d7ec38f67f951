import type {Cents} from '../members/records';

/** Why a balance changed, with the codes of the transaction list. */
export const MoneyKind = {
  receipt: '2',
  recharge: '3',
  withdrawal: '4',
  income: '5',
  expense: '6',
  deposit: '10',
  invitation: '11',
  subsidy: '12',
  packet: '13',
  invoiceFine: '14',
} as const;
export type MoneyKind = (typeof MoneyKind)[keyof typeof MoneyKind];

export interface Movement {
  lg_id: string;
  member_id: string;
  kind: MoneyKind;
  title: string;
  desc: string;
  /** Signed. */
  amount: Cents;
  /** The balance after it. */
  balance: Cents;
  /** Unix seconds. */
  time: number;
  order_id: string;
}

/** Something that waits for the outcome of a payment app. */
export interface PayOrder {
  pdr_id: string;
  payinfo: string;
  member_id: string;
  amount: Cents;
  /** What is paid, a key of the payment effects. */
  kind: string;
  /** What the effect needs to know. */
  about: Record<string, string>;
  /** 'returned': paid, and put on the balance, since there was nothing to pay for any more. */
  state: 'open' | 'paid' | 'returned';
  payment_code: string;
  time: number;
}

/** Money on its way to a member's bank or Alipay account. */
export interface Withdrawal {
  id: string;
  member_id: string;
  sn: string;
  /** "支付宝" for the Alipay account. */
  bank_name: string;
  bank_user: string;
  amount: Cents;
  /** Part of the amount that does not arrive. */
  fee: Cents;
  /** One of the free ones that come with VIP. */
  by_card?: boolean;
  /** '0' asked for, '1' on its way, '2' failed and returned, '3' arrived. */
  state: '0' | '1' | '2' | '3';
  fail_remark: string;
  time: number;
}

export interface MoneyRecords {
  movements: Movement[];
  withdrawals: Withdrawal[];
  pay_orders: PayOrder[];
  /** Small fees that no balance covered: label reading, returned waybills, outside delivery. */
  debts: {member_id: string; kind: string; amount: Cents}[];
  /** Members whose shops outside get their waybill numbers back. */
  waybill_service: string[];
}
