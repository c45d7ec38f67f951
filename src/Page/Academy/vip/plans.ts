import type {CameFrom} from '../../../api/contract';

/** One way to buy the VIP card. Amounts are in yuan. */
export interface HyVipPlan {
  name: string;
  /** The code that the order names. */
  type: string;
  price: string;
  perday_price: string;
  act_price: string;
  act_perday_price: string;
  original_price: string;
  /** What the months after the first one cost. */
  next_first_month?: string;
}
/** For those who never had the card, and for all others. */
const newcomers = [
  ['首月开通', 'first_month'],
  ['连续包月', 'continuous_month_card'],
  ['季度会员', 'season_card'],
  ['年度会员', 'year_card'],
] as const;
const others = [
  ['连续包月', 'continuous_month_card'],
  ['月度会员', 'first_month'],
  ['季度会员', 'season_card'],
  ['年度会员', 'year_card'],
] as const;

export function vipPlans(config: CameFrom<'hy_vip_v2config'>): HyVipPlan[] {
  const amount = (field: string) => String(config[field] || '0.00');
  const isNewcomer = config.purchase_conditions === 1;
  return (isNewcomer ? newcomers : others).map(([name, type]) => ({
    name,
    type,
    price: amount(type),
    perday_price: amount(`${type}_perday_price`),
    act_price: amount(`act_${type}`),
    act_perday_price: amount(`act_${type}_perday_price`),
    original_price: String(config[`${type}_original`] ?? ''),
    ...(isNewcomer && type === 'first_month' && {next_first_month: String(config.next_first_month ?? '')}),
  }));
}

const differs = (amount: string | undefined, {price}: HyVipPlan) =>
  Number(amount) > 0 && Number(amount) !== Number(price);
/** The price before, where it says something. */
export const priceBefore = (plan: HyVipPlan): string => (differs(plan.original_price, plan) ? plan.original_price : '');
/** What a day of it costs, or what the next month does. */
export const planNote = (plan: HyVipPlan): string =>
  differs(plan.next_first_month, plan) ? `次月续费${plan.next_first_month}元` : `${plan.perday_price}元/天`;
