/*
 * Accounts for what a shop earns on top of its orders: red packets for subsidy orders, paid into
 * its balance, and credit for the material mall. Both wait until the shop claims them, and a claim
 * stamps `claimed_at` on the shared record. `claimable` decides which packets can be listed and
 * claimed, and `takenWith` widens an order to its whole subscription for the credit. `creditInfo`
 * sums the credit up, for the claim here and for the result of a grab.
 */
import {done, type HandlersOf, need, page} from '../answers';
import {moveMoney, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {pictureUrl} from '../pictures';
import {DAY, dateText, findMember, now, world} from '../world';
import {creditsOf, unspentCredits, usableSince, VALID} from './credits';
import {deliveriesWith, findOrder, PACKET_ORDERS, subsidyOf, subsidyOrders} from './flow';

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
/**
 * The rate that the campaign advertises; an order's own rate is stored with the order.
 */
const MAX_RATE = 5;

/** All deliveries of a subscription: they are taken together, and so is their credit. */
function takenWith(orderId: string): string[] {
  const order = findOrder(orderId);
  // The asked id stands first even if its order can't be found, and may occur twice. That does no
  // harm, as callers just test whether an id is included.
  return [orderId, ...(order ? deliveriesWith(order) : []).map(({order_id}) => order_id)];
}

/** Credit for the material mall: what one grab brings, and all of it. */
export function creditInfo(memberId: string, orderId: string) {
  const own = creditsOf(memberId);
  // Credit splits in two here: what has a usable time counts as received, newest first, and the
  // rest is waiting. No credit falls in both.
  const received = own.filter(usableSince).sort((a, b) => usableSince(b) - usableSince(a));
  const waiting = own.filter(credit => !usableSince(credit));
  // Its first entry supplies the latest amount and the expiry below, so this relies on the order
  // in which `unspentCredits` returns them. With none left both are 0.
  const valid = unspentCredits(memberId);
  const ids = takenWith(orderId);
  // What this grab brought and the shop hasn't claimed yet; for a subscription that is the sum
  // over its deliveries.
  const current = waiting.filter(({order_id}) => ids.includes(order_id));
  return {
    current_deduction_amount: yuan(sum(current.map(({amount}) => amount))),
    is_vip_erp: '0',
    is_show_vip_erp: '0',
    total_deduction_amount: yuan(sum(valid.map(({amount}) => amount))),
    deduction_wait_arrived: yuan(sum(waiting.map(({amount}) => amount))),
    latest_deduction_amount: yuan(valid[0]?.amount ?? 0),
    expire_time: valid[0] ? usableSince(valid[0]) + VALID : 0,
    all_received_deduction_amount: yuan(sum(received.map(({amount}) => amount))),
    recent_deduction_list: received.slice(0, 5).map(credit => ({
      is_this_order_get: ids.includes(credit.order_id) ? '1' : '0',
      add_time: dateText(usableSince(credit), 16),
      deduction_amount: yuan(credit.amount),
    })),
  };
}

const packetsOf = (memberId: string) => world.packets.filter(({member_id}) => member_id === memberId);
/**
 * Unclaimed and earned less than 31 days ago. Older packets stay in `world` but can be neither
 * listed nor claimed, as both handlers go through here.
 */
const claimable = (memberId: string) =>
  packetsOf(memberId).filter(({claimed_at, earned_at}) => !claimed_at && earned_at > now() - 31 * DAY);

/** Subsidy orders, their red packets, and the mall credit of taken orders. */
export const rebateHandlers: HandlersOf = {
  new_rebate_get_rebate: () => done({is_open_rebate: '1'}),
  /** Visitors may read what the campaign offers. */
  new_rebate_get_task_info({member}) {
    // '' for visitors, whose sums come to 0 while the campaign's terms still show.
    const id = member?.member_id ?? '';
    const claimed = packetsOf(id).filter(({claimed_at}) => claimed_at);
    const subsidised = world.orders.filter(({to_id, finished_at}) => finished_at && to_id === id);
    return done({
      app_img_url: pictureUrl('adverts/rebate-banner~接补贴单 领现金红包|接得越早，红包越大'),
      max_rate: String(MAX_RATE),
      total_num: String(PACKET_ORDERS),
      accept_again: String(PACKET_ORDERS - subsidyOrders(id).length),
      total_rebate_money: yuan(sum(subsidised.map(subsidyOf))),
      total_red_money: yuan(sum(claimed.map(({money}) => money))),
    });
  },
  new_rebate_red_list: ({me}) =>
    done(claimable(me.member_id).map(({task_id, money}) => ({task_id, get_money: yuan(money)}))),
  new_rebate_get_red_packet(call) {
    // Starts from the shop's own claimable packets, so ids that belong to others, are claimed or
    // have expired drop out quietly. The call fails just when nothing is left.
    const packets = claimable(call.me.member_id).filter(({task_id}) => call.ids('task_ids').includes(task_id));
    need(packets.length, '红包已领取或已过期');
    for (const packet of packets) {
      // The stamp takes the packet out of `claimable`, so a second call can't pay it again. Each
      // packet is its own movement of money.
      packet.claimed_at = now();
      moveMoney(call.me, MoneyKind.packet, packet.money, '补贴单红包');
    }
    return done(undefined, '领取成功');
  },
  new_rebate_get_red_list(call) {
    const claimed = packetsOf(call.me.member_id)
      .filter(({claimed_at}) => claimed_at)
      .sort((a, b) => b.claimed_at - a.claimed_at);
    return done(
      page(call, claimed, ({money, claimed_at, order_ids}) => ({
        title: '补贴单红包',
        get_time: dateText(claimed_at),
        get_money: yuan(money),
        desc_txt: `完成${order_ids.length}单补贴单`,
      })),
    );
  },
  new_rebate_get_top_red_list: () =>
    done({
      list: world.packets
        .filter(({claimed_at}) => claimed_at)
        .map(({member_id, money}) => ({title: `${findMember(member_id)?.member_name}领取了${yuan(money)}元红包`})),
    }),

  ordlist_accept_hc_deduction(call) {
    const {member_id} = call.me;
    const order_id = call.text('order_id');
    const ids = takenWith(order_id);
    // Credit of the whole subscription that isn't usable yet, so one claim settles all its
    // deliveries whichever of them is named.
    const credits = creditsOf(member_id).filter(credit => ids.includes(credit.order_id) && !usableSince(credit));
    need(credits.length, '抵扣金已领取');
    for (const credit of credits) credit.claimed_at = now();
    // Computed after the stamps, so that the answer counts the credit just claimed.
    return done({hc_deduction_info: creditInfo(member_id, order_id)}, '领取成功');
  },
};
