/*
 * Turns the shared `world` of orders, bids and requirements into what a shop sees before it takes
 * an order, and carries a grab through to its end. `listed` picks and sorts the rows of the asked
 * list and `poolRow` dresses them for the viewer; the map and the order's detail build on the same
 * row. A grab needs two calls in order: `ordlist_accept_queue` tests shop and orders and stores a
 * queue entry, then `ordlist_accept_check` uses that entry up and hands the orders to `take`.
 */
import {NO_LIMIT, takingLimit} from '../../../src/model/limits';
import {OrderState, OrderStates} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {creditPoints, rightsOf} from '../credit/rules';
import {isOpen, nextQuote, quoteOf} from '../mall/quoteFlow';
import type {Requirement} from '../mall/quoteRecords';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {far, kilometres} from '../places/spots';
import {inSameCity, isMunicipality} from '../places/tree';
import {DAY, dateText, findMember, flag, isRelated, newId, now, shopOf, startOfDay, world} from '../world';
import {hasSide} from './access';
import {deliveriesWith, findOrder, isOfferedTo, PACKET_ORDERS, take} from './flow';
import {avoids, isReleasedBy, missing, otherProvince, poolStore, refusal} from './limits';
import {creditInfo} from './rebate';
import type {Bid, Order} from './records';
import {contactsFor, goodsInShort, listedGoods, orderView, piecesOf} from './view';

/** Seconds between the queue and its check. */
const WAIT = 3;

/** Open orders that a member sees; a subscription stands once, under its first delivery. */
export const openOrders = (member?: Member) =>
  world.orders.filter(
    order =>
      order.order_state === OrderState.open &&
      isOfferedTo(order, member?.member_id) &&
      !isReleasedBy(order, member?.member_id) &&
      !(member && avoids(order.member_id, member.member_id)) &&
      (!order.is_baoyue || deliveriesWith(order)[0] === order),
  );

/**
 * The member's latest bid on the order, whatever has become of it: the state is not tested here,
 * so callers that mean an offer still standing compare it with 'running' themselves. For a visitor
 * there is no id to match and the result is undefined.
 */
const runningBid = (order: Order, member?: Member) =>
  world.bids.findLast(({order_id, member_id}) => order_id === order.order_id && member_id === member?.member_id);

/** Percent by which an order pays more than others in its city, once that is remarkable; else 0. */
function aboveUsual(order: Order): number {
  const {order_type, order_amount} = order;
  // The order itself is among these once it is paid, so it pulls the average a little towards its
  // own price.
  const paid = world.orders.filter(other => inSameCity(other, order) && other.paid_at);
  // With no paid order in the city this is 0 / 0, which gives NaN; the comparison with 50 below is
  // then false and the answer is 0.
  const usual = paid.reduce((sum, order) => sum + order.order_amount, 0) / paid.length;
  // An order of 15000 where 10000 is usual gives (1.5 - 1) * 100 = 50 and is just remarkable; one
  // of 14900 gives 49 and counts as 0.
  const rate = Math.round((order_amount / usual - 1) * 100);
  return order_type !== '3' && rate >= 50 ? rate : 0;
}

/** What a pool row has beside the order itself. */
function poolRow(order: Order, member?: Member, bid = runningBid(order, member)) {
  // Spread first into the row below, so the fields written out after it win, `order_state` among
  // them.
  const view = orderView(order, member);
  const elsewhere = otherProvince(order, member);
  // An offer still standing. Its price text and time limit show just in this state, while `price`
  // and `store_price` stay filled for a bid that has won or ended.
  const offered = bid?.state === 'running';
  return {
    ...view,
    ...listedGoods(order),
    // To the chosen shop it is simply assigned.
    order_state: order.order_state === OrderState.toCooperating ? OrderState.toAssigned : order.order_state,
    is_other_province: flag(elsewhere),
    receipt_order: flag(!elsewhere),
    is_other_city: flag(!inSameCity(shopOf(member?.member_id ?? ''), order)),
    is_not_self_distribution: '0',
    high_price_rate: String(aboveUsual(order)),
    is_low_price: flag(order.order_type !== '3' && order.order_amount < 8000),
    price: bid ? yuan(bid.price) : '',
    bid: bid?.bid ?? '',
    is_quote: flag(bid),
    quote_status: bid ? (offered ? '0' : bid.state === 'won' ? '1' : '2') : '',
    quote_is_overdue: flag(bid?.state === 'lapsed' && bid.expires_at <= now()),
    store_price: bid ? yuan(bid.price) : '',
    store_price_text: offered ? `您已报价${yuan(bid.price)}元` : '',
    store_price_timeout: offered ? dateText(bid.expires_at) : '',
    store_price_count: Number(view.bid_count) ? `已有${view.bid_count}家花店报价` : '',
    seo_ad_url: '',
    seo_ad_type: '',
    seo_ad_http: '',
  };
}

/** What a grab brings: a subscription is taken with all its deliveries. */
const worth = (order: Order) =>
  order.is_baoyue ? deliveriesWith(order).reduce((sum, {order_amount}) => sum + order_amount, 0) : order.order_amount;
/** Orders of the list by its `o`: 1 newest, 2 as the platform sees fit, 3 nearest, 4 highest price. */
const sorts: Record<string, (x: string, y: string) => (a: Order, b: Order) => number> = {
  1: () => (a, b) => b.add_time - a.add_time,
  // Sorts like 1, and is also what `listed` falls back on when `o` is empty or unknown.
  2: () => (a, b) => b.add_time - a.add_time,
  // Starts from the place the request names or, failing that, from the shop's own; the two strings
  // are x and y in that order.
  3: (x, y) => (a, b) => far(a, x, y) - far(b, x, y),
  // Compares what the grab brings in total: a subscription of four deliveries at 5000 weighs 20000
  // and stands before a single order of 12000.
  4: () => (a, b) => worth(b) - worth(a),
};
/** Kinds of the pool's filter: 2 to grab, 3 to price, 4 subsidised, 5 subscriptions. */
const kinds: Record<string, (order: Order) => boolean> = {
  // The kinds overlap, as a subsidised order may also be one to grab. A key without an entry here
  // filters nothing, because both callers then let each order pass.
  2: ({order_type}) => order_type !== '3',
  3: ({order_type}) => order_type === '3',
  4: ({is_problem_order}) => is_problem_order,
  5: ({is_baoyue}) => is_baoyue,
};

function inArea(call: Call): (order: Order) => boolean {
  // The request is read once here, and the function returned is then run for each order.
  const province = call.text('provinceid');
  // '0' stands for the whole country, as an empty province does; cities and areas are then ignored
  // even if they were sent.
  if (!province || province === '0') return () => true;
  const cities = call.ids('cityid');
  const areas = call.ids('areaid');
  // Province, cities and areas must all agree, and an empty list of cities or areas sets no bound.
  // In a municipality the province's id may be sent as the city, so that id among the cities lets
  // through the whole municipality.
  return order =>
    order.province_id === province &&
    (!cities.length || cities.includes(order.city_id) || (isMunicipality(province) && cities.includes(province))) &&
    (!areas.length || areas.includes(order.area_id));
}

/** Outcome of an assigned order for its shop: 0 open, 1 taken, 2 lost. */
function assignedOutcome(order: Order, memberId: string): string {
  // Comes first because a refusal counts whoever the order is assigned to by now; after the next
  // line an order that went to another shop would drop out of the refusing shop's list.
  if (order.refused_by === memberId) return '2';
  // '' fits no tab: `listed` turns an empty `min_status` into '0' before it compares.
  if (order.to_id !== memberId || order.order_type !== '1') return '';
  if (OrderStates.assigned.includes(order.order_state)) return '0';
  // An order that ended counts as lost if it had been paid for, and as nothing to show if it never
  // was. In the states that remain the shop has taken it.
  return [OrderState.cancelled, OrderState.expired, OrderState.toPay].includes(order.order_state)
    ? order.paid_at
      ? '2'
      : ''
    : '1';
}
/**
 * Lapsed and withdrawn bids share one tab. The keys are bid states and the values are compared
 * with the request's `min_status`.
 */
const bidOutcomes: Record<string, string> = {running: '0', won: '1', lapsed: '2', withdrawn: '2'};

/** Orders of the asked list, in its order, each with the viewer's offer that the list is about. */
function listed(call: Call): {order: Order; bid?: Bid}[] {
  const {member} = call;
  // Read from the request here, but used just for the pool itself, where the shop's own place
  // fills in for an empty one.
  const [x, y] = [call.text('x_axis'), call.text('y_axis')];
  const outcome = call.text('min_status') || '0';
  // A shop's quotes and assigned orders need the right to take orders; the open pool does not, so
  // visitors can read it.
  need(!['2', '3'].includes(call.text('type')) || call.may(takingLimit), NO_LIMIT);
  // One row per bid, not per order: a shop that bid twice on an order can find it here twice, each
  // time with the bid the row is about.
  if (call.text('type') === '3')
    return world.bids
      .filter(({member_id, state}) => member_id === member?.member_id && bidOutcomes[state] === outcome)
      .sort((a, b) => b.time - a.time)
      .flatMap(bid => {
        // A bid whose order can't be found gives an empty array, which `flatMap` drops, so the
        // total counts just rows that can be shown.
        const order = findOrder(bid.order_id);
        return order ? {order, bid} : [];
      });
  // Assigned orders. A visitor gets an empty list, since the filter asks for a member first.
  if (call.text('type') === '2')
    return world.orders
      .filter(order => member && assignedOutcome(order, member.member_id) === outcome)
      .sort((a, b) => b.add_time - a.add_time)
      .map(order => ({order}));
  const shop = member && shopOf(member.member_id);
  // Each entry of `sorts` still waits for the starting point, so it is called with x and y below
  // to get the comparison itself.
  const sort = sorts[call.text('o')] ?? sorts[2];
  // `filter` has made a new array by the time `sort` runs, so sorting in place leaves
  // `world.orders` in its stored order, on which the `findLast` style of lookup elsewhere may
  // lean.
  return openOrders(member)
    .filter(kinds[call.text('order_type')] ?? (() => true))
    .filter(order => call.text('is_rebate') !== '1' || order.is_problem_order)
    .filter(inArea(call))
    .sort(sort(x || shop?.x_axis || '', y || shop?.y_axis || ''))
    .map(order => ({order}));
}

/** Kilometres within which a need for flower material is shown. */
const NEAR = 100;
/** The newest need for flower material around the shop; it stands among the orders. */
function openRequirement({member}: Call) {
  // Undefined for a visitor; the way is then reckoned from empty coordinates.
  const shop = member && shopOf(member.member_id);
  const wayTo = ({x_axis, y_axis}: Requirement) => kilometres(x_axis, y_axis, shop?.x_axis ?? '', shop?.y_axis ?? '');
  // The last one in the stored order that is open, belongs to someone else and lies nearer than
  // 100 km. Within this function the name `need` is this requirement and hides the imported guard,
  // so the guard can't be called here.
  const need = world.requirements.findLast(
    each => each.member_id !== member?.member_id && isOpen(each) && Number(wayTo(each)) < NEAR,
  );
  // `hc_data` then stays undefined and the list shows orders alone.
  if (!need) return undefined;
  const [province_name, city_name, area_name] = need.area;
  const way = wayTo(need);
  // The viewer's own quote, if there is one; `nextQuote` gets it too, so the step offered depends
  // on what the shop has already quoted.
  const quote = quoteOf(need, member?.member_id);
  return {
    order_id: need.order_id,
    bidding_id: quote?.bidding_id ?? '',
    bidding_bt_type: nextQuote(need, quote),
    province_name,
    city_name,
    area_name,
    address_info: need.address,
    // The longitude, in spite of its name.
    x_lat: need.x_axis,
    y_lat: need.y_axis,
    expect_receiving_time_date: dateText(need.wanted_at, 16),
    distance: way && `${way}km`,
    goods_list: need.goods.map(({name, picture, grade, unit, count}) => ({
      goods_image_url: pictureUrl(picture),
      goods_name: name,
      specifications: grade,
      goods_description: unit,
      goods_number: String(count),
    })),
  };
}

/** Kilometres around its centre that the map shows when no range is chosen. */
const AROUND = 50;

/** Above a shop's quotes and assigned orders, and in an order's detail. */
const adverts = {
  list: ['7101', 'vip', '优先抢单|新订单先通知您|去开通', '3006'],
  detail: ['7102', 'mall', '花材产地直发|今天订，明天到|去采购', '6002'],
};
const advertsFor = (place: keyof typeof adverts) => {
  // The four parts are bound to positions in `adverts`. For 'list' the picture's name begins
  // `adverts/wheel-vip-7101~` and the wording follows the tilde.
  const [adv_id, kind, text, act] = adverts[place];
  return [{adv_id, adv_pic: pictureUrl(`adverts/wheel-${kind}-${adv_id}~${text}`), act, adv_pic_url: ''}];
};

/**
 * The stored entry also holds the unpaid system fee and the time of lost standing that handlers
 * below read; a member without one gets undefined, and each reader supplies its own default.
 */
const wordTo = (member?: Member) => world.pool_words.find(({member_id}) => member_id === member?.member_id);
function promptFor(member?: Member) {
  // The prompt is stored as one text whose parts stand between '|' in exactly this order. Parts
  // that are absent become '', so 'Title|Text' yields both of these and empty buttons.
  const [title = '', contents = '', confirm_button = '', cancel_button = '', act = ''] =
    wordTo(member)?.prompt.split('|') ?? [];
  // Without contents the status is 0, even if a title was stored.
  return {status: contents ? 1 : 0, cycle_day: '1', title, contents, confirm_button, cancel_button, act};
}
/** Below these points a shop is told what they cost it. */
const LOW_CREDIT = 60;
/** Orders of this size need more than a shop has in its shop. */
const LARGE = 20000;

/** The named orders, all of them open to a grab or lost to it. */
function wanted(call: Call): Order[] {
  // Tests just that the orders exist; their state is left to the callers, because the check must
  // still be able to answer for an order that is gone.
  const orders = call.ids('order_id').map(findOrder);
  // One unknown id refuses the whole request, and so does an empty list, for which `every` alone
  // would be true.
  need(orders.length && orders.every(Boolean), '订单不存在');
  // The guard above has ruled out undefined, which the cast tells the type checker.
  return orders as Order[];
}

export const poolHandlers: HandlersOf = {
  ordlist_list(call) {
    const rows = listed(call);
    // Rows without a bid hand over undefined, upon which `poolRow` looks up the viewer's latest
    // bid by itself. Rows of the quotes list keep their own bid, which may be an older one.
    const view = ({order, bid}: {order: Order; bid?: Bid}) => poolRow(order, call.member, bid);
    const store = call.member && poolStore(call.member);
    // The subsidised list comes in one piece when no page is asked for; it then carries no flower
    // requirement either.
    const whole = call.text('is_rebate') === '1' && !call.text('curpage');
    return done({
      ...(whole ? {order_list: rows.map(view), total: rows.length} : page(call, rows, view, ['order_list', 'total'])),
      ...(store && {store}),
      push_nums: store?.push_nums ?? '0',
      prompt_config: promptFor(call.member),
      adv_banner_list: advertsFor('list'),
      notice_info: {},
      hc_data: call.text('type') === '1' && !whole ? openRequirement(call) : undefined,
      tips: '',
    });
  },
  ordlist_tab_count({member, may}) {
    // '' for visitors and for accounts without the right to take orders. Both counts then come to
    // 0, in place of the refusal that `listed` gives for the same tabs.
    const id = (may(takingLimit) && member?.member_id) || '';
    return done({
      risePrice_count: world.bids.filter(({member_id, state}) => member_id === id && state === 'running').length,
      point_count: world.orders.filter(order => id && assignedOutcome(order, id) === '0').length,
    });
  },
  /** The map's filter: delivery within 7 or 14 days, the way from its centre, with the shop's own quote ('2') or without. */
  ordlist_map_order_list(call) {
    // The value is an index: 0 reaches 1000 days ahead and so sets hardly any bound, 1 means 7
    // days, 2 means 14, and an index beyond these falls back to 14.
    const until = startOfDay([1000, 7, 14][call.number('date')] ?? 14);
    // The key is spelled like this in the request, so it has to be read like this.
    const group = call.text('gourp');
    const quoted = (order: Order) => runningBid(order, call.member)?.state === 'running';
    // A distance of 0 means that none was chosen and becomes 50.
    const reach = call.number('distance') || AROUND;
    const [x, y] = [call.text('lng'), call.text('lat')];
    // An empty group or '0' filters nothing; '2' keeps orders with the shop's running quote and
    // other numbers keep those without. Without a longitude the distance test is skipped, since
    // there is no centre to measure from.
    const orders = openOrders(call.member)
      .filter(kinds[call.text('goods_type')] ?? (() => true))
      .filter(order => !Number(group) || quoted(order) === (group === '2'))
      .filter(order => order.delivery_at < until && (!x || far(order, x, y) <= reach))
      .sort((a, b) => far(a, x, y) - far(b, x, y));
    // The short form of the goods is spread last and replaces fields of the same name from the
    // pool row.
    return done({order_list: orders.map(order => ({...poolRow(order, call.member), ...goodsInShort(order)}))});
  },

  ordlist_show(call) {
    const order = findOrder(call.text('order_id'));
    const {member} = call;
    const releaser = findMember(order?.member_id ?? '');
    // A paid order is open to whoever asks. An unpaid one shows just to the side that released it,
    // and gets the same message as an order that doesn't exist.
    need(order && releaser && (order.paid_at || (member && hasSide(call, 'member_id', order))), '订单不存在');
    // Paid orders of this releaser: the base for the totals and rates below, so orders never paid
    // for don't count against anyone.
    const released = world.orders.filter(({member_id, paid_at}) => member_id === order.member_id && paid_at);
    const since = (days: number) => released.filter(({add_time}) => add_time >= now() - days * DAY).length;
    // Each shop once, however many orders it took; '0' means that no shop has the order.
    const takers = [...new Set(released.map(({to_id}) => to_id))].filter(id => id !== '0');
    // A whole of 0 is replaced by 1, so a releaser without orders gets '0' and no division by
    // zero. One of three gives '33'.
    const percent = (part: number, whole: number) => String(Math.round((part * 100) / (whole || 1)));
    // Share of the releaser's paid orders that stand in one of the given states now; an order that
    // has since moved on no longer counts.
    const rate = (states: string[]) =>
      percent(released.filter(({order_state}) => states.includes(order_state)).length, released.length);
    const muted = world.muted.find(
      ({order_id, member_id}) => order_id === order.order_id && member_id === member?.member_id,
    );
    const bid = runningBid(order, member);
    // The viewer bid, the order has a shop, and that shop is another one. An order still without a
    // shop is not lost, even if the bid has ended.
    const lost = !!bid && !!order.store_id && order.to_id !== member?.member_id;
    const store = member && poolStore(member);
    // 0 for a visitor, who is still not warned, because the flag for low credit also asks for a
    // store.
    const credit = member ? creditPoints(member.member_id) : 0;
    // Later spreads win: the row replaces fields of the store, and the contacts replace both.
    // Confirmed by hand and by itself are told apart at 6.9 days after delivery, a little under
    // the 7 days after which receipt is confirmed automatically, so an order finished at 7 days
    // counts as automatic and one at 2 days as by hand.
    return done({
      ...store,
      ...poolRow(order, member),
      ...contactsFor(call, order),
      quantity: piecesOf(order),
      prompt_config: promptFor(member),
      seller_btn_tips: store && store.is_vip_user !== '1' ? '开通优先抢单，订单优先通知，抢单更快人一步' : '',
      seller_btn_type: flag(store && store.is_vip_user !== '1'),
      buyer_info: {
        member_id: releaser.member_id,
        member_name: releaser.member_name,
        member_avatar: pictureUrl(releaser.avatar),
        member_mobile: member && call.may(takingLimit) ? releaser.mobile : '',
        cooperation_num: released.filter(({to_id, finished_at}) => finished_at && to_id === member?.member_id).length,
      },
      total_num: released.length,
      month_num: since(30),
      seven_num: since(7),
      refund_num: released.filter(({refund_num}) => refund_num).length,
      hand_num: released.filter(({finished_at, delivered_at}) => finished_at && finished_at - delivered_at < 6.9 * DAY)
        .length,
      auto_num: released.filter(({finished_at, delivered_at}) => finished_at && finished_at - delivered_at >= 6.9 * DAY)
        .length,
      claim_point: rate([OrderState.refunded, OrderState.appealDone]),
      complain_point: rate([OrderState.appeal, OrderState.appealDone]),
      cancel_point: rate([OrderState.cancelled]),
      black_point: percent(takers.filter(id => isRelated(id, releaser.member_id, 'blocks')).length, takers.length),
      is_no_accept: flag(muted),
      no_accept_order_txt: muted?.reason ?? '',
      diagnosis_array: lost ? {robbed_reason: '其他花店的报价更合适', is_dis_icon: '0', is_dis_credit_score: '0'} : {},
      big_shot_data: order.special ? {desc: order.special, label: pictureUrl('marks/special_order')} : {},
      is_new_low_credit: flag(store && credit < LOW_CREDIT),
      is_new_low_credit_txt: `您的信用分为${credit}分，低于${LOW_CREDIT}分会影响接单和派单`,
      is_show_hc_sec: flag(order.order_amount >= LARGE),
      adv_data_new: advertsFor('detail'),
      adv_data_new2: [],
      seo_adv_pic: '',
    });
  },

  /** Joins the queue; whether the order is still there shows at the check. */
  ordlist_accept_queue(call) {
    const orders = wanted(call);
    // `refusal` speaks first; the credit rule is consulted when it has no objection. An empty
    // reason means that the shop may join.
    const reason = refusal(call.me, orders) || (rightsOf(call.me.member_id).mayGrab ? '' : '当前信用分过低，无法抢单');
    need(!reason, reason);
    // Refuses orders that aren't published, await payment or have ended. One that another shop has
    // just taken passes, and the shop learns of it at the check.
    need(
      orders.every(
        ({order_state}) =>
          ![...OrderStates.unpublished, OrderState.toPay, OrderState.expired, OrderState.cancelled].includes(
            order_state,
          ),
      ),
      '订单已失效',
    );
    const {member_id} = call.me;
    // Removes the shop's earlier entry as well as entries of others older than 600 seconds. A shop
    // thus has one entry at most, and a new grab replaces the one before.
    world.queues = world.queues.filter(queue => queue.member_id !== member_id && queue.time > now() - 600);
    // A grab is noted for each order, while the queue entry below holds all their ids together, as
    // they are won or lost together.
    for (const {order_id} of orders) world.grabs.push({order_id, member_id, time: now()});
    world.queues.push({
      queue_id: newId(),
      order_ids: orders.map(({order_id}) => order_id),
      member_id,
      time: now(),
    });
    // Where another shop is set as rival, its time is put one second ahead, before the check that
    // is due after three.
    for (const order of orders) if (order.rival_id && order.rival_id !== member_id) order.rival_at = now() + 1;
    return done(undefined, '排队中', {receipttime: String(WAIT)});
  },
  /** The first check has the order: `data.type` '10'; '1' and '3' name what the shop misses, '2' is lost. */
  ordlist_accept_check(call) {
    const {me} = call;
    const orders = wanted(call);
    // The entry must cover all the orders asked about; asking for one more than was queued finds
    // nothing.
    const queue = world.queues.find(
      ({member_id, order_ids}) =>
        member_id === me.member_id && orders.every(({order_id}) => order_ids.includes(order_id)),
    );
    // One order that is no longer open is enough to lose the whole grab, so no part of it is taken
    // alone.
    const isTaken = orders.some(({order_state}) => order_state !== OrderState.open);
    // Without an entry the shop has to grab again, unless the order is already gone: then it may
    // go on and be told so.
    need(queue || isTaken, '请重新抢单');
    // The entry is used up whatever the outcome, so a shop sent off to pay its deposit has to join
    // the queue again. Without an entry this removes nothing.
    world.queues = world.queues.filter(each => each !== queue);
    // Tested before the loss is reported, so a shop that lacks something hears of that first, even
    // when the order is gone.
    const gap = missing(me);
    if (gap) return done({type: gap}, gap === '1' ? '请先缴纳保证金' : '请先完成认证');
    if (isTaken) return done({type: '2'}, '订单已被抢走');
    for (const order of orders) take(order, me);
    // Must follow `take`, because the result reads the order's `to_id` and that shop's credit. For
    // several orders it describes the first.
    return done(takenResult(orders[0]), '接单成功');
  },

  ordlist_no_accept(call) {
    const {me} = call;
    const order_id = call.text('order_id');
    need(findOrder(order_id), '订单不存在');
    // Drops an earlier entry of this shop for the order, so that the pair stands once and the
    // newest reason counts.
    world.muted = world.muted.filter(entry => entry.order_id !== order_id || entry.member_id !== me.member_id);
    world.muted.push({order_id, member_id: me.member_id, reason: call.text('reason')});
    return done();
  },
  ordlist_cancel_no_accept({me, text}) {
    // Entries stay if either the order or the shop differs. Nothing to remove is no error, so the
    // call can be repeated.
    world.muted = world.muted.filter(entry => entry.order_id !== text('order_id') || entry.member_id !== me.member_id);
    return done(undefined, '取消成功');
  },
  ordlist_check_erp_no_pay({me}) {
    // A shop without an entry owes nothing: 0 clears the flag, the address and the message
    // together.
    const {unpaid = 0} = wordTo(me) ?? {};
    const msg = unpaid ? `店铺系统还有${yuan(unpaid)}元未支付，请先支付后再接单。` : '';
    return done({
      erp_pay_order_status: flag(unpaid),
      pay_url: unpaid ? 'https://m.zinquo.example/h5/system-fee.html' : '',
      msg,
    });
  },

  /** Orders just taken, in groups of two for the home's ticker. */
  ordlist_latest_record() {
    // Ten orders at most, newest first. The filter's copy is sorted, which leaves the stored order
    // alone.
    const taken = world.orders
      .filter(({taken_at, to_id}) => taken_at && to_id !== '0')
      .sort((a, b) => b.taken_at - a.taken_at)
      .slice(0, 10)
      .map(order => ({
        order_id: order.order_id,
        goods_thumb: pictureUrl(order.goods[0]?.images[0] ?? ''),
        goods_material_short: (order.goods[0]?.material ?? '').split(/[，,]/)[0],
        order_amount: yuan(order.order_amount),
        accept_time: dateText(order.taken_at, 16).slice(5),
      }));
    const order_info = [];
    // Ten orders make five groups; with seven the fourth group holds a single order.
    for (let at = 0; at < taken.length; at += 2) order_info.push(taken.slice(at, at + 2));
    return done({order_info});
  },

  /** A shop outside the programme has never lost its standing, so there is no `remove_time`. */
  special_get_good_store_qualification({me}) {
    const store = poolStore(me);
    const enough = me.deposit >= 100000;
    // Stricter than the warning in the order's detail: with 65 points a shop isn't warned there,
    // yet doesn't qualify here.
    const credit = creditPoints(me.member_id) >= 70;
    const licence = me.licence.state === 'passed';
    // Undefined when the shop has no entry or never lost its standing; `remove_time` is then ''.
    const {deselected_at: lost} = wordTo(me) ?? {};
    // Each condition has its own flag, so a shop can see which of the three is still open;
    // `is_all_achieved` needs them together.
    return done({
      remove_time: lost ? dateText(lost, 10) : '',
      is_all_achieved: flag(enough && credit && licence),
      is_credit: flag(credit),
      is_deduct: '1',
      is_security_deposit: flag(enough),
      is_store_auth: flag(licence),
      is_sign_contract: store.is_store_good === '1' ? '2' : '1',
    });
  },
};

/** What a shop learns about the order it has just got. */
export const takenResult = (order: Order) => ({
  type: '10',
  order_id: order.order_id,
  is_problem_order: order.is_problem_order ? 1 : 0,
  is_open_rebate: '1',
  max_rate: String(order.max_rebate_rate),
  show_txt: '',
  problem_desc_txt: order.is_problem_order ? `再完成补贴单即可领取红包，每${PACKET_ORDERS}单一个` : '',
  hc_deduction_info: creditInfo(order.to_id, order.order_id),
});
