import type {Checks} from '../../../Component/forms';
import {cents, verifyInput} from '../../../util';
import type {WantedGoods} from './records';

/** How a requirement is quoted for when there is a quote already; anything else is the first one. */
export const bindType = {EDIT: 2, RETRY: 3} as const;

interface Mode {
  title: string;
  button: string;
  /** What is sent along: 1 changes the quote, 2 quotes again. */
  edit_type?: 1 | 2;
  done: string;
  fails: string;
  /** Stands in the sentence that says it is done. */
  word: string;
}
const first: Mode = {title: '立即报价', button: '提交报价', done: '报价成功', fails: '报价失败', word: ''};
/**
 * What differs between a first quote, a changed one and a new one. Types from a link are texts, so a link opens a first
 * quote.
 */
export const modeOf = (type: unknown): Mode => {
  if (type === bindType.EDIT)
    return {title: '修改报价', button: '确认修改', edit_type: 1, done: '修改成功', fails: '修改失败', word: '修改'};
  return type === bindType.RETRY ? {...first, title: '重新报价', edit_type: 2} : first;
};

export interface Offer {
  /** Of a bunch of each kind, in the order of the rows. */
  prices: string[];
  freight: string;
  hours: string;
  message: string;
}

const MOST = 99999.99;
export const TOO_MUCH = '金额不能超过10万';
/** An amount as it is typed; undefined when it is too high to stand there. */
export function typedAmount(text: string): string | undefined {
  const amount = text.slice(0, 8);
  return Number(amount) > MOST ? undefined : amount;
}
/** A validity of 1 to 99 hours as it is typed. */
export const typedHours = (text: string): string => verifyInput('positiveInteger', text).slice(0, 2);

/** What the quote comes to, in yuan; rows without a price count nothing. */
export const totalOf = (rows: readonly WantedGoods[], {prices, freight}: Offer): number =>
  rows.reduce((sum, {goods_number}, at) => sum + cents(prices[at]) * (Number(goods_number) || 0), cents(freight)) / 100;

export const offerRules = (rows: readonly WantedGoods[], {prices, freight, hours}: Offer): Checks => [
  [rows.every((_, at) => Number(prices[at]) > 0), '请完善全部花材报价', 'prices'],
  [Number(freight) >= 0, '请输入运费', 'freight'],
  [Number(hours) > 0, '请输入报价有效期', 'hours'],
];
