/*
 * Serves a shop the orders it has taken: lists and counts, the details, sending off, confirming
 * delivery and giving an order back. Handlers that change an order first pass it through `taken`,
 * `toMake`, `toSend` or `underWay`, each of which tests ownership and then state, so nothing is
 * altered before the request is accepted. Lists run through `listOf`, with the tests for groups
 * and chips from `receiving`. The changes of state themselves are left to the functions of `flow`,
 * and saved deliverers live in `world` beside the orders.
 */
import {awaitsPhotoReview, OrderState, OrderStates} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {countdownsOf} from '../cases/rules';
import {activeCourier, cancelCourier} from '../delivery/couriers';
import {urgentInvoices} from '../invoices/states';
import type {Member} from '../members/records';
import {payFromBalance, yuan} from '../money/account';
import {pictureNames, pictureUrl} from '../pictures';
import {DAY, dateText, findMember, flag, newId, now, shopOf, world} from '../world';
import {orderOf, releasedBy} from './access';
import {buttonsOf, openEdit} from './buttons';
import {detailOf, invoiceAdvert, ordersOnTheWay} from './detail';
import {
  cancel,
  deliver,
  findOrder,
  inCase,
  isInMaking,
  isMadeElsewhere,
  passedOn,
  reopen,
  roadState,
  sendOff,
  tellReleaser,
} from './flow';
import {awaitsPhoto, filtered, past, reaches, receiving, sorted} from './groups';
import {poolStore} from './limits';
import type {Order} from './records';
import {detailedGoods, listedGoods, orderView, takenNow} from './view';

/**
 * Group 11 is the fallback for unknown groups too; it bounds what counts as received at all, so an
 * order outside it appears in none of the lists or counts built on this.
 */
export const receivedBy = (member: Member) =>
  world.orders.filter(order => order.to_id === member.member_id && receiving[11].fits(order));

/** An order that whoever asks has to make or bring. */
export function taken(call: Call, states: string[] = [], id = call.text('order_id')): Order {
  const order = findOrder(id);
  // An order of another shop gets the same message as one that doesn't exist.
  need(order && order.to_id === call.me.member_id && receiving[11].fits(order), '订单不存在');
  // Without states any will do; callers then make their own test.
  need(!states.length || states.includes(order.order_state), '订单状态已变化，请刷新后再试');
  return order;
}

/** One that is still to be made. */
export function toMake(call: Call, id?: string): Order {
  // No states are passed because `isInMaking` decides instead. An undefined id makes `taken` fall
  // back to the request's `order_id`.
  const order = taken(call, [], id);
  need(isInMaking(order), '订单状态已变化，请刷新后再试');
  return order;
}

/** One whose flowers have left the shop, also while the two sides argue about it. */
function underWay(call: Call): Order {
  const order = taken(call);
  // Asks for the state of the road and not `order_state`, which is different while a case is open;
  // the shop can thus still confirm delivery during one.
  need(roadState(order) === OrderState.onTheWay, '订单状态已变化，请刷新后再试');
  return order;
}

/** As its shop's lists have it. */
export const receivedRow = (order: Order, me: Member) => ({
  ...receivedView(order, me),
  ...listedGoods(order),
  payment_amount: yuan(order.order_amount),
});
/** The order with its shop's actions, which stand in the record and in `button_status`. */
function receivedView(order: Order, me: Member) {
  // Used twice in the row, spread into it and whole as `button_status`, so both places agree.
  const buttons = buttonsOf(order);
  // Also supplies the distance for the flag on ways beyond 8 km. It is spread first, so the shop's
  // own fields replace those of the general view.
  const view = orderView(order, me);
  return {
    ...view,
    ...buttons,
    button_status: buttons,
    order_state: order.order_state === OrderState.toCooperating ? OrderState.toAssigned : order.order_state,
    new_label: [
      order.is_problem_order && {title: '补贴单', show_type: 1},
      order.invoice_open && {title: '发票', show_type: 1},
      order.delivery_at < now() &&
        [OrderState.taken, OrderState.onTheWay].includes(order.order_state) && {title: '已超时', show_type: 2},
    ].filter(label => !!label),
    left_msg:
      order.order_state === OrderState.delivered
        ? `${dayText(order.delivered_at + 7 * DAY - now())}后自动确认收货`
        : '',
    is_delivery: flag(!heldBack(order)),
    delivery_error_msg: heldBack(order),
    is_support_three_delivery: flag(!isBulky(order)),
    is_not_self_distribution: flag(order.is_order_good),
    ...courierView(order),
    is_three_delivery: flag(order.sent_by === '4'),
    is_tancuhang: flag(Number(view.distance) > 8),
    is_select_photo: '1',
    is_in_bd_deliver_date: flag(Math.abs(order.delivery_at - now()) < DAY),
    order_edit_id: openEdit(order)?.edit_id ?? '',
    is_upe_order: flag(world.edits.some(({order_id, status}) => order_id === order.order_id && status === '5')),
    point_store_info: {...poolStore(me), store_price_text: ''},
    ...countdownsOf(order),
    ...adviceOn(order),
  };
}
/** A courier's order that is unpaid leads to its own page, whoever brings it. */
function courierView({order_id}: Order) {
  const courier = activeCourier(order_id);
  // Without a courier this is false. A courier from outside marks the order just while unpaid, and
  // sets `deliver_type` just then; one of the network marks it throughout. Spreading false or
  // undefined adds no field, so otherwise the type from the view stands.
  const isUnpaid = courier?.status === 0;
  return {
    is_kuaisong_order: flag(courier && (isUnpaid || !courier.outside)),
    kuaisong_order_platform: courier?.platforms[0]?.platform ?? '',
    ...(isUnpaid && courier?.outside && {deliver_type: '4'}),
  };
}
/** Why the flowers may not leave yet; '' when they may. */
function heldBack(order: Order): string {
  // The first reason that applies is the one shown. The text doubles as the test, since '' means
  // free to go, so a new reason must never be empty.
  const {order_source, delivery_at} = order;
  if (isMadeElsewhere(order)) return '该订单已转单，由接单花店制作配送，送达后您的订单自动更新';
  if (order_source === '102') return '该订单由Tallyo管理，请前往Tallyo进行配送';
  // Whole days, rounded down: with 3 days and 23 hours left this is 3 and the flowers may leave,
  // with 4 full days they are held back.
  const days = Math.floor((delivery_at - now()) / DAY);
  return days > 3 ? `距离配送时间还有${days}天，暂不支持提前配送` : '';
}
/** Flower stands go in the shop's own car. */
const isBulky = ({goods}: Order) => goods.some(({material}) => material.includes('开业花篮'));
/** An article that fits the flowers. */
const adviceOn = ({goods}: Order) =>
  goods[0]?.material.includes('向日葵')
    ? {
        seo_ad_type: '6001',
        seo_ad_http: 'https://m.zinquo.example/wap/article-12.html',
        seo_ad_url: '向日葵保鲜：三步延长花期',
      }
    : {};
function dayText(seconds: number): string {
  // 93600 seconds make 1 day and 2 hours. Parts of 0 are left out, and when both are gone, as for
  // 1800 seconds or a time already past, the text says less than an hour.
  const [days, hours] = [Math.floor(seconds / DAY), Math.floor((seconds % DAY) / 3600)];
  return (days > 0 ? `${days}天` : '') + (hours > 0 ? `${hours}小时` : '') || '不到1小时';
}

function listOf(call: Call, fits: (order: Order) => boolean) {
  const {me, text} = call;
  const shop = shopOf(me.member_id);
  // Kilometres from the lower bound up to, but without, the upper one, so neighbouring ranges
  // share no order. An unknown range takes all up to a million.
  const [from, to] = reaches[text('distance_type')] ?? [0, 1e6];
  // The request's filters work on the time the shop took the order. The group, the subscription
  // and the distance narrow the rest in turn.
  const orders = filtered(receivedBy(me), text, order => order.taken_at)
    .filter(fits)
    .filter(order => !text('byh_parent_id') || order.parent_id === text('byh_parent_id'))
    .filter(order => {
      // An order without a distance counts as 0 km and shows in ranges that begin at 0.
      const far = Number(orderView(order, me).distance) || 0;
      return far >= from && far < to;
    });
  // The request sends the sorting under `status`, not a state of the order.
  return sorted(orders, text('status') || 'date_asc', shop?.x_axis, shop?.y_axis);
}
/** The group's orders, or those of one of its chips. */
function inGroup({text}: Call): (order: Order) => boolean {
  const {fits, chips} = receiving[text('group')] ?? receiving[11];
  // A chip is a triple of name, code and test. A code that fits none leaves the chip undefined,
  // and the whole group is shown.
  const chip = chips.find(([, code]) => code === text('order_state'));
  // A chip's test replaces the group's own. Past orders stay out, as they have a history list,
  // unless the deliveries of one subscription are asked for.
  return order => (chip ? chip[2](order) : fits(order)) && (!past(order) || !!text('byh_parent_id'));
}

/** An order that is ready to leave the shop. */
export function toSend(call: Call, id: string): Order {
  const order = toMake(call, id);
  // One active courier at a time: an order that has one can't be sent a second way.
  need(!activeCourier(id), '当前配送订单还未支付');
  // Called again for the message, so the refusal names the very reason that the row shows in
  // `delivery_error_msg`.
  need(!heldBack(order), heldBack(order));
  need(!awaitsPhotoReview(order), '花图审核通过后才能配送');
  need(order.receive_way !== '2', '该订单为自提订单');
  return order;
}
/** The shop's own delivery. */
function sendOwn(call: Call) {
  // Two handlers share this function, and the id may come under either name.
  const order = toSend(call, call.text('zinquo_order_id') || call.text('order_id'));
  // The photos too may come under either of two names. They aren't required here, unlike at
  // pickup.
  const photos = pictureNames(call.params.goods_img ?? call.params.attachment);
  order.send_images.push(...takenNow(photos));
  // '0' marks the shop's own delivery, which `seller_confirm_self` and `delivery_get_order_num`
  // look for later. The deliverer's id and phone are spread in as the last two arguments.
  sendOff(order, '0', ...delivererOf(call));
  return done(undefined, '已开始配送');
}

/** No other shop could make it in time. */
const isUrgent = ({delivery_at}: Order) => delivery_at < now() + 3600;
/** The receiver's phone shows in part until the photos of the flowers were approved. */
export const maskedFor = (order: Order) =>
  awaitsPhoto(order) && {receive_mobile: order.receive_mobile.replace(/^(\d{3})\d{4}/, '$1****')};

/** Orders on the receiving side: lists, counts, details and the way to the receiver. */
export const receivedHandlers: HandlersOf = {
  seller_new_index(call) {
    const {chips} = receiving[call.text('group')] ?? receiving[11];
    const whole = receiving[call.text('group')]?.fits ?? receiving[11].fits;
    // The counts on the chips come from all current orders, untouched by the request's search or
    // distance, so they hold still while the list below is narrowed.
    const all = receivedBy(call.me).filter(order => !past(order));
    // A group without chips gets an empty list. Otherwise the first entry, with state 0, stands
    // for the whole group.
    const order_count = chips.length
      ? [
          {name: '全部', order_state: 0, orders: all.filter(whole).length},
          ...chips.map(([name, order_state, fits]) => ({name, order_state, orders: all.filter(fits).length})),
        ]
      : [];
    const rows = listOf(call, inGroup(call));
    return done({...page(call, rows, order => receivedRow(order, call.me), ['order_list', 'total']), order_count});
  },
  seller_new_history_index: call =>
    done(page(call, listOf(call, past), order => receivedRow(order, call.me), ['order_list', 'total'])),
  seller_new_count_data(call) {
    // Unlike the chips' counts these follow the request's filters. `place_count` is about the
    // other side, the orders this shop released itself.
    const orders = filtered(receivedBy(call.me), call.text).filter(order => !past(order));
    const count = (group: string) => orders.filter(receiving[group].fits).length;
    return done({
      store_examine_wait_count: count('3'),
      store_waitship_count: count('4'),
      to_be_mentioned_count: count('5'),
      three_delivered_count: count('9'),
      to_be_delivered_count: count('6'),
      to_be_confirmed: count('10'),
      store_refund_count: orders.filter(inCase).length,
      place_count: releasedBy(call).filter(({order_state}) =>
        [...OrderStates.waiting, ...OrderStates.underWay].includes(order_state),
      ).length,
    });
  },
  seller_new_get_count_money_data(call) {
    // The same selection as the list, so count and sum agree with the rows shown there. Orders
    // already late are among those about to time out, as there is no lower bound.
    const orders = listOf(call, inGroup(call));
    return done({
      all_count: orders.length,
      all_money: yuan(orders.reduce((sum, {order_amount}) => sum + order_amount, 0)),
      about_to_time_out_count: orders.filter(
        ({order_state, delivery_at}) =>
          [OrderState.taken, OrderState.onTheWay].includes(order_state) && delivery_at < now() + 3600,
      ).length,
    });
  },
  /** To bring within the hour, under way past their time, invoices in their last day; each as the shop's lists show them. */
  seller_new_get_order_remind({me}) {
    // The seconds move the limit: 3600 counts orders due within the hour or overdue, 0 just those
    // whose time has passed.
    const late = (group: '4' | '6', seconds: number) =>
      receivedBy(me).filter(order => receiving[group].fits(order) && order.delivery_at < now() + seconds).length;
    return done({
      wait_send_count: late('4', 3600),
      send_count: late('6', 0),
      wait_invoice_count: urgentInvoices(me.member_id),
    });
  },
  seller_new_order_status_desc: () =>
    done([
      {group: '3', desc: '请上传完工实拍图，审核通过后再配送', child: []},
      {group: '4', desc: '请按时制作并配送', child: []},
      {group: '6', desc: '送达后请在30分钟内确认送达', child: []},
      {group: '10', desc: '等待鲜花经销商确认，7天后自动确认', child: []},
    ]),
  /** Photos of finished flowers, or what stands in their way: no orders (1), orders that wait for them (2), or lack them (3). */
  seller_new_get_real_picture({me}) {
    const orders = receivedBy(me).filter(({taken_at}) => taken_at > now() - 90 * DAY);
    // The last ten of these in stored order are sent; an order that hasn't left the shop shows the
    // day it was taken.
    const withPhotos = orders.filter(({send_images}) => send_images.length);
    const waits = orders.some(({order_state}) => order_state === OrderState.taken);
    return done({
      no_send_img_txt_type: withPhotos.length ? '0' : !orders.length ? '1' : waits ? '2' : '3',
      no_send_status_type: 1,
      orderlist: withPhotos.slice(-10).map(({order_id, sent_at, taken_at, send_images}) => ({
        order_id,
        send_time: dateText(sent_at || taken_at, 10),
        send_img_all: send_images.map(({name}) => ({img_url: pictureUrl(name)})),
      })),
    });
  },

  seller_show_new(call) {
    // Access goes through `orderOf` by the receiving side, not through `taken`, so the rule for
    // reading differs from the one for acting.
    const order = orderOf(call, 'to_id');
    const {me} = call;
    const releaser = findMember(order.member_id);
    // `maskedFor` has to stay the last spread: it replaces the receiver's full number, 12345678901
    // becoming 123****8901, and a spread after it could bring the full one back. Once photos are
    // approved it is false and adds nothing. A releaser who can't be found leaves the phones
    // empty.
    return done({
      order_info: {
        ...receivedView(order, me),
        ...detailedGoods(order),
        ...detailOf(order),
        ...maskedFor(order),
        phoneArr: releaser ? [releaser.mobile, ...releaser.spare_phones.map(({mobile}) => mobile)] : [],
      },
      is_order_good: flag(order.is_order_good),
      nearby_order: ordersOnTheWay(order),
      invoice_adv: invoiceAdvert,
      auto_invoice_status: me.invoice_assistant,
      wechat_name: releaser?.wechat ?? '',
    });
  },
  order_order_remark(call) {
    // If both fields are empty the remark is cleared.
    taken(call).seller_remark = call.text('seller_remark') || call.text('remark');
    return done(undefined, '备注成功');
  },
  seller_remind(call) {
    tellReleaser(taken(call, [OrderState.delivered]), '花店提醒您确认收货');
    return done(undefined, '已提醒收货');
  },

  seller_add_order: sendOwn,
  seller_order_send: sendOwn,
  seller_order_ziti(call) {
    const order = toMake(call);
    need(order.receive_way === '2', '该订单不是自提订单');
    // Just orders made by another shop are stopped; the rule on leaving too early doesn't apply,
    // so a customer may collect sooner.
    need(!isMadeElsewhere(order), heldBack(order));
    const photos = pictureNames(call.params.attachment);
    need(photos.length, '请上传一张商品完工实拍图片');
    order.send_images.push(...takenNow(photos));
    // Goes straight to delivered, with no `sendOff` before it, since nobody carries the flowers.
    deliver(order);
    return done(undefined, '已确认自提');
  },
  seller_confirm(call) {
    deliver(underWay(call));
    return done(undefined, '确认送达成功');
  },
  seller_confirm_self(call) {
    const order = underWay(call);
    // Flowers brought by a platform can't be confirmed by this way.
    need(order.sent_by === '0', '该订单由配送平台送达');
    deliver(order);
    return done(undefined, '确认送达成功');
  },
  seller_get_order_img: call =>
    done({img_list: taken(call).send_images.map(({name}) => pictureUrl(name)), is_only_take_photo: '0'}),

  /** A shop may give an order back, which costs it a mark. */
  seller_new_back_order_info(call) {
    const order = taken(call);
    // Tells beforehand what `seller_new_back_order` would do now. The two calls judge the time
    // separately, so the outcome can change if the hour is crossed in between.
    const after = isUrgent(order)
      ? `订单金额${yuan(order.order_amount)}元将退回鲜花经销商`
      : `${yuan(order.order_amount)}元的订单将重新发布到抢单池`;
    return done({
      content: `本月您已退单${call.me.cancel_count}次，退单将影响您的信用分，${after}。`,
      reason_list: ['缺少花材', '配送运力不足', '店内人手不够', '地址有误', '其他'].map((name, at) => ({
        id: String(at + 1),
        name,
      })),
    });
  },
  seller_new_back_order(call) {
    const {me} = call;
    const order = taken(call, [OrderState.taken]);
    need(call.ids('reason_ids').length || call.text('reason'), '请选择撤单原因');
    // While another shop may hold the order it can't be given back;
    // `seller_new_cancel_order_transfer` comes first.
    need(!passedOn(order), '请先取消转单');
    // The amount is 0, so no price is charged; the call passes on the password. It stands before
    // the first change, so that a refusal here leaves order, courier and count as they were.
    payFromBalance(me, call.text('password'), 0);
    const courier = activeCourier(order.order_id);
    // The courier is called off while the order is still this shop's, before `reopen` gives it
    // away.
    if (courier) cancelCourier(courier);
    me.cancel_count += 1;
    // Kept in a variable so that the cancellation and the message to the releaser rest on the same
    // answer.
    const soon = isUrgent(order);
    // Either way nobody has it any more, and it counts for no shop.
    reopen(order);
    // Within the hour the order is cancelled after it was reopened; otherwise it stays in the pool
    // for others.
    if (soon) cancel(order);
    tellReleaser(order, soon ? '花店已退单，款项已退回' : '花店已退单，订单已重新发布到抢单池');
    return done(undefined, '退单成功');
  },
  /** '1' and the new order when another shop already has it. */
  seller_new_cancel_order_transfer(call) {
    const order = taken(call, [OrderState.taken]);
    const next = passedOn(order);
    // Another shop has already taken the order on, so the transfer stands and the shop is led to
    // the new order.
    if (next && !OrderStates.waiting.includes(next.order_state))
      return done({type: '1', jump_order_id: next.order_id, alert_title: ''});
    // Still waiting for a shop, so the passed-on order is cancelled. With none at all the call
    // succeeds just the same.
    if (next) cancel(next);
    return done({type: '0'}, '已取消转单');
  },

  seller_get_store_deliver: ({me}) =>
    done(
      world.deliverers
        .filter(({member_id}) => member_id === me.member_id)
        .map(({id, name, mobile}, at) => ({
          deliver_id: id,
          id,
          deliver_user: name,
          deliver_mobile: mobile,
          is_default: flag(!at),
        })),
    ),
  seller_store_deliver_add(call) {
    // The phone must be digits alone, five or more, which lets short landline numbers pass as
    // well.
    need(call.text('deliver_user') && /^\d{5,}$/.test(call.text('deliver_mobile')), '请填写配送员姓名和电话');
    const id = newId();
    world.deliverers.push({
      id,
      member_id: call.me.member_id,
      name: call.text('deliver_user'),
      mobile: call.text('deliver_mobile'),
    });
    return done({deliver_id: id}, '添加成功');
  },
  seller_store_deliver_delete: call => dropDeliverers(call, 'deliver_id'),
  distributor_del: call => dropDeliverers(call, 'id'),

  /** Own deliveries under way, those of one deliverer when his phone is sent. */
  delivery_get_order_num(call) {
    const mobile = call.text('deliver_mobile');
    // An empty phone counts all deliverers. Orders brought by couriers are left out by `sent_by`.
    const own = receivedBy(call.me).filter(
      ({order_state, sent_by, deliver_mobile}) =>
        order_state === OrderState.onTheWay && sent_by === '0' && (!mobile || deliver_mobile === mobile),
    );
    return done({deliver_num: own.length, position_fre: '30'});
  },
};

function dropDeliverers(call: Call, key: string) {
  const ids = call.ids(key);
  // Entries of other shops stay even if their ids are sent, so a shop can remove just its own
  // deliverers.
  world.deliverers = world.deliverers.filter(({id, member_id}) => member_id !== call.me.member_id || !ids.includes(id));
  return done(undefined, '删除成功');
}
/** Who brings it: a saved deliverer, a typed one, or whoever starts the delivery. */
function delivererOf(call: Call): [id: string, mobile: string] {
  const {me, account} = call;
  // The id must belong to this shop; one of another shop counts as not saved, and the typed phone
  // is used.
  const saved = world.deliverers.find(
    ({id, member_id}) => id === call.text('deliver_id') && member_id === me.member_id,
  );
  if (saved) {
    // A saved deliverer who also has an account of the shop, known by the same phone, is recorded
    // as that account: member 7 with account 3 gives '7_3'. Without one the member's id stands
    // alone.
    const staff = world.accounts.find(
      ({account_phone, member_id}) => account_phone === saved.mobile && member_id === me.member_id,
    );
    return [staff ? `${me.member_id}_${staff.account_id}` : me.member_id, saved.mobile];
  }
  // Nobody saved: the delivery goes to the account that asks, or to the shop itself, with the
  // typed phone or else the shop's own.
  return [account ? `${me.member_id}_${account.account_id}` : me.member_id, call.text('deliver_mobile') || me.mobile];
}
