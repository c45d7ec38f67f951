import {cents, moneyText} from '../../../util';

type Amount = string | number;

/** What a claim of so many percent of an order comes to, in yuan; '' for none. */
export const claimAmount = (order_amount: Amount = 0, ratio: Amount = 0): string =>
  Number(ratio) > 0 ? `¥${moneyText((cents(order_amount) * Number(ratio)) / 100)}` : '';

export const claimText = ({order_amount, indemnity_ratio = 0}: {order_amount?: Amount; indemnity_ratio?: Amount}) =>
  [`订单金额的${indemnity_ratio}%`, claimAmount(order_amount, indemnity_ratio)].filter(Boolean).join('，即');
