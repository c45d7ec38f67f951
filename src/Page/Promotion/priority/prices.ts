import {cents, isOff, isOn, moneyText} from '../../../util';
import type {FastPushCoupon, FastPushPriceOption} from './records';

/** What an option costs before any coupon. */
export const amountOf = (option?: FastPushPriceOption) => cents(option?.price_money?.order_amount);

/** Why a coupon pays no part of this price, in words. */
export function obstacles({is_time, level_price}: FastPushCoupon, amount: number): string[] {
  const missesPrice = amount < cents(level_price);
  const price = `未达到使用门槛，满${level_price || 0}元可用，订单当前已满${Number(moneyText(amount))}元。`;
  return [...(isOff(is_time) ? ['不在可使用时间范围内。'] : []), ...(missesPrice ? [price] : [])];
}
export const isUsable = (coupon: FastPushCoupon, amount: number) =>
  !isOn(coupon.is_expire) && !obstacles(coupon, amount).length;

/** What is left to pay; a coupon never makes it less than nothing. */
export const totalOf = (option?: FastPushPriceOption, coupon?: FastPushCoupon): string =>
  moneyText(Math.max(0, amountOf(option) - cents(coupon?.price)));
/** What the option saves, whatever coupon comes on top; 0 for nothing. */
export const savingOf = (option?: FastPushPriceOption): number =>
  Math.max(0, cents(option?.middle_text) - amountOf(option));
