import {DAY, newId, now, world} from '../world';

/** What a shop is given with its first deposit, as the app then tells it. */
export function giveWelcomeCards(member_id: string): void {
  const card = {member_id, starts_at: now(), ends_at: now() + 30 * DAY};
  const cards = [
    {
      title: '花材商城优惠券',
      value: '20',
      unit: '元',
      content: '花材商城订单满200元可用，下单时自动抵扣。',
      pays: {for: 'mall' as const, from: 20000},
    },
    {title: '订单管家体验卡', value: '7', unit: '天', content: '7天内免费使用订单管家，接单、打单更省心。'},
    {title: '优先抢单体验券', value: '10', unit: '元', content: '无门槛', pays: {for: 'priority' as const, from: 0}},
  ];
  world.member_cards.push(...cards.map(each => ({...card, ...each, card_id: newId()})));
}
