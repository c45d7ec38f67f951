/*
 * Answers a wholesaler's requests about its group-buys: listing, publishing, editing, ending and
 * deleting them, and showing what helpers have sold. A group stores the ids of specs, and offersOf
 * reads their prices and stock afresh whenever a view is built. Saving runs through groupIn, which
 * builds and checks a new record and lets helpIn add the terms for helpers, before the handler
 * puts it into world.group_buys. Ending or deleting a group calls formGroup, so that waiting
 * orders are settled. The stage isn't stored: stageOf works it out from the times and the takedown
 * mark.
 */
import type {groupsApi} from '../../../src/Page/Supplier/groups/api';
import type {HcsGroupGoods, HcsGroupPurchase} from '../../../src/Page/Supplier/groups/records';
import {dateWithString} from '../../../src/util';
import {type Call, done, type HandlersOf, listIn, need, page, type Row} from '../answers';
import type {Cents} from '../members/records';
import {cents, yuan} from '../money/account';
import {pictureName, pictureUrl} from '../pictures';
import {DAY, dateText, findMember, HOUR, newId, now, world} from '../world';
import {type Offer, ownSpec, Status, specView} from './goods';
import {formGroup, isForming} from './groupForming';
import type {GroupBuy, HelpSale} from './groupRecords';
import {earning, findGroup, helpersOf, joinedOf, ordersOf, stageOf} from './groups';
import {commissionOf, isHeld, soldFor} from './orderMoney';
import type {MallOrder} from './orderRecords';
import {ownStall, sellerName} from './stalls';

/** Percentages of the group price: the highest commission, and the lowest price for those who sell it. */
const limits = {commission_scale_value: 40, supply_amount_scale: 50};
const FEWEST_PICTURES = 3;

function ownGroup({me, text}: Call): GroupBuy {
  const group = findGroup(text('group_purchase_id'));
  need(group && group.supplier_id === ownStall(me).supplier_id, '团购不存在或已删除');
  return group;
}

/** Specs that were deleted since are left out. */
export const offersOf = ({supplier_id, goods_ids}: GroupBuy): Offer[] =>
  goods_ids.flatMap(id => {
    const item = world.goods.find(each => each.supplier_id === supplier_id && each.specs.some(s => s.goods_id === id));
    return item ? [{item, spec: item.specs.find(({goods_id}) => goods_id === id)!}] : [];
  });

/**
 * Without terms for this spec the commission fields are left out. With them, a group price of 2000
 * cents earns 300 at a scale of 15, or 600 at a supply price of 1400. Terms of 0 are sent as an
 * empty text.
 */
function goodsView(group: GroupBuy, {item, spec}: Offer): HcsGroupGoods {
  const terms = group.help?.terms.find(({goods_id}) => goods_id === spec.goods_id);
  const {goods_id, goods_name, thumbnail, specifications, goods_type, goods_amount, stock, ...rest} = specView(
    item,
    spec,
  );
  return {
    ...{goods_id, goods_name, thumbnail, specifications, goods_type, goods_amount, stock},
    group_purchase_amount: rest.group_purchase_amount,
    group_purchase_stock: rest.group_purchase_stock,
    goods_number: rest.goods_number,
    goods_number_unit: rest.goods_number_unit,
    goods_category: rest.goods_category,
    ...(terms && {
      commission_scale: terms.scale || '',
      supply_amount: terms.supply ? yuan(terms.supply) : '',
      min_group_amount: terms.least ? yuan(terms.least) : '',
      commission_amount: yuan(earning(group, spec, spec.group_purchase_amount)),
    }),
  };
}
/**
 * The lowest amount, or 0 when the group has no offers left, since Math.min of nothing is
 * Infinity.
 */
const from = (amounts: Cents[]) => yuan(amounts.length ? Math.min(...amounts) : 0);
/**
 * The stage is worked out as though the group weren't taken down, so publish_status tells the
 * timing and is_examine the takedown. hcs_group_purchase_listData filters by the plain stage,
 * where a takedown comes first: a row listed under '4' shows 0, 1 or 2 here.
 */
function groupView(group: GroupBuy): HcsGroupPurchase {
  const {help, auto, examined, is_examine} = group;
  const offers = offersOf(group);
  return {
    group_purchase_id: group.group_purchase_id,
    title: group.title,
    remark: group.remark,
    banners: group.banners.map(name => ({thumbnail: pictureUrl(name), imgUrl: name})),
    start_time: dateText(group.starts),
    end_time: dateText(group.ends),
    goods_type: group.goods_type,
    goods_list: offers.map(offer => goodsView(group, offer)),
    member_num: group.member_num,
    start_purchase_num: group.least,
    is_auto_group: group.is_auto ? 1 : 0,
    auto_group_type: auto.type,
    auto_group_min_num: auto.members || '',
    auto_group_seconds: auto.seconds,
    total_group_num: group.total_group_num,
    is_distribution: help ? 1 : 0,
    ...(help && {
      distribution_type: help.mode,
      commission_type: help.commission_type,
      is_controls_price: help.is_controlled ? 1 : 0,
      is_optional_goods: help.is_optional ? 1 : 0,
      commission_amount: from(offers.map(({spec}) => earning(group, spec, spec.group_purchase_amount))),
    }),
    publish_status: Number(stageOf({...group, is_examine: false})),
    is_examine: is_examine ? 1 : 0,
    ...(is_examine && {
      examine_reason: examined.reason,
      examine_instructions: examined.text,
      examine_time: dateText(examined.time, 16),
    }),
    buy_num_total: joinedOf(group),
    group_purchase_amount: from(offers.map(({spec}) => spec.group_purchase_amount)),
  };
}

/** Those who are to sell it must know what they earn with each of the goods. */
function helpIn({text, number}: Call, offers: readonly Offer[]): HelpSale | undefined {
  if (number('is_distribution') !== 1) return undefined;
  // An empty place stands for goods without a value.
  const listed = (name: string) => text(name).split(',');
  // Values are matched to the goods by position, in the order of goods_ids, so the empty places
  // must stay. With commission type 1, '10,,15' leaves the second of the goods without a scale,
  // and the check below refuses it by name.
  const [scales, supplies, leasts] = ['commission_scales', 'supply_amounts', 'min_group_amounts'].map(listed);
  const commission_type = number('commission_type', 1);
  const mode = number('distribution_type', 1);
  const is_controlled = commission_type === 2 && number('is_controls_price') === 1;
  need(commission_type === 1 || mode === 2, '只有复制帮卖支持自由定价');
  const terms = offers.map(({item, spec}, at) => {
    const name = `${item.goods_name}（${spec.specifications}）`;
    const price = spec.group_purchase_amount;
    // Half the group price, with fractions of a cent kept. A price of 1999 gives 999.5, so a
    // supply price of 999 fails and 1000 passes, and the message rounds up to name that 1000.
    const floor = (price * limits.supply_amount_scale) / 100;
    const scale = commission_type === 1 ? Number(scales![at]) || 0 : 0;
    const supply = commission_type === 2 ? cents(supplies![at]) : 0;
    const least = is_controlled ? cents(leasts![at]) : 0;
    if (commission_type === 1) {
      need(scale > 0, `${name}未配置佣金比例`);
      need(scale <= limits.commission_scale_value, `${name}佣金比例不能超过${limits.commission_scale_value}%`);
    } else {
      need(supply > 0, `${name}未配置供货价`);
      need(supply >= floor && supply <= price, `${name}供货价应在${yuan(Math.ceil(floor))}至${yuan(price)}元之间`);
      need(!is_controlled || (least >= supply && least <= price), `${name}最低团购价应在供货价与团购价之间`);
    }
    return {goods_id: spec.goods_id, scale, supply, least};
  });
  return {mode, commission_type, is_controlled, is_optional: number('is_optional_goods') === 1, terms};
}

/**
 * Builds a new record and leaves the old one untouched, which lends its id and its picture names.
 * An edit therefore starts created_at anew, and groupClock waits its minute again before it looks
 * at the new text.
 */
function groupIn(call: Call, old?: GroupBuy): GroupBuy {
  const {me, text, number, ids, params} = call;
  const {supplier_id} = ownStall(me);
  const time = (name: string) => {
    need(text(name).includes('-'), '请选择团购时间');
    // now() counts in seconds and getTime in milliseconds, hence the division.
    return Math.floor(dateWithString(text(name)).getTime() / 1000);
  };
  const banners = listIn<Row>(params.banners)
    .map(({imgUrl, thumbnail}) => pictureName(imgUrl || thumbnail, old?.banners))
    .filter(Boolean);
  const offers = ids('goods_ids').map(id => ownSpec(me, id));
  const whole = (name: string) => Math.max(0, Math.floor(number(name)));
  const group: GroupBuy = {
    group_purchase_id: old?.group_purchase_id ?? newId(),
    supplier_id,
    title: text('title'),
    remark: text('remark'),
    banners,
    goods_type: number('goods_type', 1),
    goods_ids: offers.map(({spec}) => spec.goods_id),
    member_num: whole('member_num'),
    joined: 0,
    least: whole('start_purchase_num'),
    is_auto: number('is_auto_group') === 1,
    auto: {
      type: number('auto_group_type', 1),
      members: whole('auto_group_min_num'),
      seconds: whole('auto_group_seconds'),
    },
    total_group_num: whole('total_group_num'),
    starts: time('start_time'),
    ends: time('end_time'),
    is_examine: false,
    examined: {reason: '', text: '', time: 0},
    created_at: now(),
  };
  need(group.title, '请输入团购标题');
  need(banners.length >= FEWEST_PICTURES, `至少上传${FEWEST_PICTURES}张团购轮播图`);
  need(offers.length, '请选择团购商品');
  need(group.member_num > 0, '请输入成团人数');
  need(group.starts < group.ends, '结束时间必须晚于开始时间');
  need(group.ends > now(), '结束时间已过，请重新选择');
  for (const {item, spec} of offers) {
    const name = `${item.goods_name}（${spec.specifications}）`;
    need(item.goods_type === group.goods_type, `${name}不属于所选的商品类型`);
    need(spec.goods_status === Status.onSale, `${name}未上架，无法参加团购`);
    // Group price and group stock belong to the spec and are set with the goods, so they are
    // checked here and not copied into the group.
    need(spec.group_purchase_amount > 0 && spec.group_purchase_stock > 0, `请设置${name}的团购价和团购库存`);
    need(group.least <= spec.group_purchase_stock, `${name}的团购库存少于起购件数`);
  }
  // Comes after the loop above, so the group price that helpIn takes percentages of is known to be
  // above 0.
  const help = helpIn(call, offers);
  return help ? {...group, help} : group;
}

const sum = (orders: readonly MallOrder[], of: (order: MallOrder) => Cents) =>
  yuan(orders.reduce((total, order) => total + of(order), 0));
/** What was sold by others, and what they have of it or will have. */
const soldView = (orders: readonly MallOrder[]) => ({
  order_amount: sum(orders, soldFor),
  order_nums: orders.length,
  wait_transfer_commission: sum(orders.filter(isHeld), commissionOf),
  has_transfer_commission: sum(
    orders.filter(order => !isHeld(order)),
    commissionOf,
  ),
});
const named = <P extends string>(prefix: P, view: ReturnType<typeof soldView>) =>
  Object.fromEntries(Object.entries(view).map(([name, value]) => [`${prefix}_${name}`, value])) as {
    [Name in keyof typeof view as `${P}_${Name}`]: (typeof view)[Name];
  };
function since(time: number): string {
  const passed = now() - time;
  if (passed < HOUR) return `${Math.max(1, Math.floor(passed / 60))}分钟前`;
  return passed < DAY ? `${Math.floor(passed / HOUR)}小时前` : `${Math.floor(passed / DAY)}天前`;
}

/** What a wholesaler does with its group-buys. */
export const groupHandlers: HandlersOf<typeof groupsApi> = {
  hcs_group_purchase_listData(call) {
    const {supplier_id} = ownStall(call.me);
    const stage = call.text('publish_status');
    // An empty or unknown publish_status finds nothing, since stageOf yields one of four texts.
    // New groups are appended when published, so the reversed order shows the latest first.
    const rows = world.group_buys.filter(group => group.supplier_id === supplier_id && stageOf(group) === stage);
    return done(page(call, rows.toReversed(), groupView, ['data', 'total']));
  },
  hcs_group_purchase_purchaseDetail: call => done(groupView(ownGroup(call))),
  hcs_group_purchase_saveGroupPurchase(call) {
    const old = Number(call.text('group_purchase_id')) ? ownGroup(call) : undefined;
    need(!old || stageOf(old) === '0', '只有未开始的团购可以修改');
    const group = groupIn(call, old);
    // The new record takes the old one's place in the array and has the same id, so its position
    // in the list and its orders stay with it.
    if (old) world.group_buys[world.group_buys.indexOf(old)] = group;
    else world.group_buys.push(group);
    return done({group_purchase_id: group.group_purchase_id}, old ? '已完成修改' : '发布成功');
  },
  hcs_group_purchase_purchaseDelete(call) {
    const group = ownGroup(call);
    need(stageOf(group) !== '1', '进行中的团购不能删除，请先下架');
    // Settles waiting orders before the group disappears, because groupFormingClock walks through
    // world.group_buys and would no longer reach them. When the group falls short, formGroup
    // passes over orders with an open refund, and those stop the deletion; what it has settled by
    // then stays settled.
    formGroup(group);
    need(!ordersOf(group).some(isForming), '团购中还有售后处理中的订单，暂时无法删除');
    world.group_buys = world.group_buys.filter(each => each !== group);
    return done(undefined, '已删除');
  },
  hcs_group_purchase_purchaseDelist(call) {
    const group = ownGroup(call);
    need(stageOf(group) === '1', '该团购不在进行中');
    // Must come before formGroup: with the end set to now, stageOf gives '2', and orders of a
    // group that falls short are refunded right away. Otherwise they would be left waiting for the
    // clock.
    group.ends = now();
    formGroup(group);
    return done(undefined, '已下架');
  },
  hcs_group_purchase_getDistributionConfig: () => done(limits),
  hcs_group_purchase_distributionDetail(call) {
    const group = ownGroup(call);
    // ordersOf already leaves undone orders out. isHeld splits the rest, so each order counts
    // towards either the waiting or the transferred commission.
    const orders = ordersOf(group).filter(({helper}) => helper);
    const sellers = helpersOf(group);
    // The name narrows the rows, total_count and last_page, while all_dis_member_num and the sums
    // under 'all' ignore it.
    const found = sellers.filter(({member_id}) => sellerName(member_id).includes(call.text('member_name')));
    // Needed for last_page: 41 sellers at 20 a page make 3 pages, and no sellers still make 1.
    const size = call.number('limit', 20);
    const {data} = page(
      call,
      found,
      ({member_id, joined_at}) => ({
        zinquo_member_id: member_id,
        member_name: sellerName(member_id),
        member_avatar: pictureUrl(findMember(member_id)?.avatar ?? ''),
        time_interval: since(joined_at),
        ...named('dis', soldView(orders.filter(({helper}) => helper!.member_id === member_id))),
      }),
      ['data'],
    );
    return done({
      data,
      current_page: call.number('page', 1),
      last_page: Math.max(1, Math.ceil(found.length / size)),
      total_count: found.length,
      all_dis_member_num: sellers.length,
      ...named('all', soldView(orders)),
    });
  },
};
