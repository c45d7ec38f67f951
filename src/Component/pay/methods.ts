// Records of the payment methods, shared by every sheet that offers them.
import {balanceLimit} from '../../model/limits';
import {haveLimit} from '../../navigation';
import {type Amount, cents, moneyText} from '../../util';
import type {PasswordUse} from '../screen/Writer';

/** What is paid for; decides titles, buttons and what happens on confirming. */
export const PayType = {
  PayType_Charge: 'charge',
  PayType_Deposit: 'deposit',
  PayType_Popularize: 'popularize',
  PayType_AddFee: 'addFee',
  PayType_Ps_AddFee: 'psAddFee',
  PayType_Delivery: 'delivery',
} as const;
export type PayType = (typeof PayType)[keyof typeof PayType];

export const PaymentCode = {
  predeposit: 'predeposit',
  alipay: 'alipay',
  wxpay: 'wxpay',
  ws_alipay: 'ws_alipay',
  all_alipay: 'all_alipay',
  all_wxpay: 'all_wxpay',
  alipay_applet: 'alipay_applet',
  /** Not the server's: leads to paying in by bank transfer. */
  offLine_pay: 'offLine_pay',
} as const;

/** The recommended method among the numeric `pay_type`s. */
export const RECOMMENDED = 8;

export interface Explanation {
  title?: string;
  content?: string[];
}
export interface PaymentMethod {
  payment_code: string;
  payment_name: string;
  payment_name_title?: string;
  payment_name_desc?: string;
  payment_icon?: string;
  pay_type?: number;
  is_selected?: number;
  highest_amount?: string | number;
  extend_param?: {pre_title?: string; available_predeposit?: string; unit?: string};
  explain?: Explanation[];
  max_pdr_amount?: string | number;
  max_pdr_text?: string;
  is_alipay_fq?: number;
  fq_data?: {fqnum: string; total_money: string; fq_num: string; interest_money: string; is_free: string}[];
}
export const isBalance = (method: {payment_code?: string; pay_type?: string | number} | null | undefined) =>
  method?.payment_code === PaymentCode.predeposit;

/** The pay password, for `write`: below its field stands what is paid, and what for. */
export const passwordFor = (field: string, purpose: string, amount: Amount): PasswordUse => ({
  field,
  warning: `${purpose} ${moneyText(cents(amount))}元`,
});

/** Employees may pay from the balance without reading it; they hear from the platform when it is not enough. */
export const seesBalance = () => haveLimit(balanceLimit);
/** The balance is known not to cover this. */
export const isShort = (method: PaymentMethod | undefined, due: Amount | undefined) =>
  isBalance(method) && seesBalance() && cents(method?.highest_amount) < cents(due);

interface PayTypeLook {
  title?: string;
  button?: string;
}
export const payTypeLooks: Record<PayType, PayTypeLook> = {
  charge: {title: '充值方式', button: '确认充值'},
  deposit: {title: '支付方式', button: '确定'},
  popularize: {button: '立即充值'},
  addFee: {button: '立即支付'},
  psAddFee: {button: '立即支付'},
  delivery: {},
};
