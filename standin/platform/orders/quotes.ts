import type {Call} from '../answers';
import type {Cents} from '../members/records';
import {cents, yuan} from '../money/account';
import {kilometres} from '../places/spots';
import {flag, now, shopOf, world} from '../world';

/** Courier platforms: the start fee, what each kilometre adds, and for how many seconds a price holds. */
export const courierPlatforms = [
  {platform: 'ss', name: '闪送', base: 1400, far: 260, distinct: 1, holds: 600},
  {platform: 'uu', name: 'UU', base: 1000, far: 220, distinct: 0, holds: 180},
  {platform: 'dada', name: '达达', base: 800, far: 200, distinct: 0, holds: 600},
];
/** Kilograms that cost no more, and what each further one does. */
const LIGHT = 3;
const HEAVY: Cents = 100;
/** Kilometres. */
const FARTHEST = 60;

export const choiceOf = (memberId: string, platform: string) =>
  world.platform_choices.find(entry => entry.member_id === memberId && entry.platform === platform);

/** Prices by way, weight and tip; the number of a quote says when it was made and for which tip. */
export function quotesFor({text, number, me}: Call, isOutside: boolean, tips = cents(text('tips'))) {
  const km = Number(kilometres(text('send_lng'), text('send_lat'), text('re_lng'), text('re_lat')));
  const near = km > 0 && km <= FARTHEST;
  const weight = Math.max(0, number('goods_weight', LIGHT) - LIGHT) * HEAVY;
  return courierPlatforms
    .filter(({platform}) => !choiceOf(me.member_id, platform)?.off)
    .map(({platform, name, base, far, distinct}) => {
      // Members of a platform have its prices; the courier service goes by the network's account.
      const own = isOutside && choiceOf(me.member_id, platform)?.own;
      const discount = own ? 9 : 10;
      return {
        platform,
        name,
        status: near ? 1 : 0,
        msg: near ? '' : '超出配送范围',
        fee: yuan(Math.round(((base + far * km + weight) * discount) / 10) + tips),
        order_number: `${platform}-${now()}-${tips}`,
        discount,
        platform_ico: distinct,
        is_juhe: flag(!own),
        isOpenDelivery: '1',
        is_all: flag(!shopOf(me.member_id)?.one_courier),
        distance: String(Math.round(km * 1000)),
      };
    });
}

/** When the quote was made, and the tip in its price. */
export function readQuote(order_number = ''): {isOver: boolean; tips: Cents} {
  const [platform, made, tips] = order_number.split('-');
  const holds = courierPlatforms.find(entry => entry.platform === platform)?.holds ?? 0;
  return {isOver: !!made && Number(made) + holds < now(), tips: Number(tips) || 0};
}
