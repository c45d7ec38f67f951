/*
 * Answers the releasing side's calls on shared world state: listing and counting a member's flower
 * orders, releasing them from a form, changing or withdrawing them, and booking small service
 * fees. A release moves through a run of checks to one new record in world.orders, which replaces
 * a saved order or links back to the taken order it passes on. Later steps fetch the order through
 * own with the states they allow, then change it in place or hand it to the flow functions. Fees
 * the balance cannot cover become debts, which the check before placing an order collects. Amounts
 * are in cents until yuan turns them into text.
 */
import {placingLimit} from '../../../src/model/limits';
import {OrderState, OrderStates} from '../../../src/model/order';
import {type Besides, type Call, done, type HandlersOf, listIn, need, opensTo, page} from '../answers';
import {complainTip, countdownsOf} from '../cases/rules';
import {boundTitle} from '../invoices/requests';
import {isClosed} from '../members/standing';
import {cents, moveMoney, payFromBalance, smallFees, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {pictureNames} from '../pictures';
import {pointOf} from '../places/spots';
import {areaText, inSameCity, placeName, sentPlace} from '../places/tree';
import {shopView} from '../shops/requests';
import {groupOf} from '../staff/rights';
import {findMember, findShop, flag, isRelated, newId, now, shopOf, world} from '../world';
import {hasSide, orderOf, releasedBy, sharedOrder} from './access';
import {releaserFlags} from './buttons';
import {detailOf} from './detail';
import {bidsOn, cancel, findOrder, finish, inCase, offer, passedOn, tellTaker} from './flow';
import {filtered, past, releasedIn, releasing, reviewed, sorted} from './groups';
import {avoids, isReleasedBy} from './limits';
import {newOrder} from './new';
import type {Goods, Order} from './records';
import {sentDelivery} from './slots';
import {detailedGoods, goodsForForms, listedGoods, orderView} from './view';

/**
 * Finds the order of the call on the releaser's side. Callers that may act only at certain stages
 * list those states; without any, the step names no stage of its own.
 */
const own = (call: Call, ...states: string[]) => orderOf(call, 'member_id', states);

/**
 * Later spreads overwrite earlier ones, so limit_time has to stay last: set any higher, it could
 * be filled again by the parts below it.
 */
const releasedView = (call: Call, order: Order) => ({
  ...orderView(order, call.me),
  ...releaserFlags(order, call.me),
  label: [
    order.is_problem_order && '补贴单',
    order.is_order_good && '甄选花店',
    order.examine_status !== '0' && '花图审核',
  ].filter(label => label !== false),
  ...(order.order_state === OrderState.finished && !reviewed(order) && {status_info: '待评价'}),
  ...countdownsOf(order),
  // Left out, for it changes every second and the app would draw each row again.
  limit_time: undefined,
});
const row = (call: Call) => (order: Order) => ({
  ...releasedView(call, order),
  ...listedGoods(order),
  complain_tip: complainTip(order),
});

/**
 * Works in stages: fits gets the call once, reads its parameters, and gives back the test that
 * runs on each order. A handler therefore only has to say which orders belong in its list.
 */
const listOf = (fits: (call: Call) => (order: Order) => boolean) => (call: Call) => {
  // The search fields of the form narrow the releaser's orders first, then the list's own test
  // does.
  const orders = filtered(releasedBy(call), call.text).filter(fits(call));
  // "The newest" are those placed last; so it is too while nobody has chosen.
  const status = call.params.status === '' ? 'date_asc' : call.text('status');
  // Only 'trading_accept' is translated here, to add_time; other values reach sorted as they are.
  // Rows are built by the callback given to page.
  return done(page(call, sorted(orders, status === 'trading_accept' ? 'add_time' : status), row(call)));
};

/** Shops that offered a price, as the shop chooser lists them. */
const offers = (order: Order) =>
  bidsOn(order.order_id).flatMap(({bid, member_id, price, expires_at}) => {
    // A bid whose member has no shop gives an empty array, which flatMap drops, so bid_count in
    // buyer_show counts only offers that can be displayed.
    const shop = shopOf(member_id);
    if (!shop) return [];
    // The same bid id and price go out under several names. The shop's fields are spread last and
    // win where names coincide.
    return {
      id: bid,
      priceid: bid,
      bid,
      price: yuan(price),
      store_price: yuan(price),
      expired_time: expires_at,
      ...shopRow(order, shop.store_id),
    };
  });
function shopRow(order: Order, storeId: string) {
  // The store id must exist, as nothing here handles a missing shop. Callers take it from a shop
  // they have just found.
  const shop = findShop(storeId)!;
  return {
    ...shopView(shop, findMember(order.member_id), order.x_axis, order.y_axis),
    member_cancel_count: String(findMember(shop.member_id)?.cancel_count ?? 0),
  };
}

/**
 * Forms differ in field names, so both spellings are optional and untyped. goodsFrom prefers
 * goods_image to img and quantity to num; a quantity of 0 or 'abc' becomes 1.
 */
interface SentGoods {
  goods_material?: string;
  goods_image?: unknown;
  img?: unknown;
  quantity?: unknown;
  num?: unknown;
}
/** Goods as forms send them, a list or its JSON text. */
export const goodsFrom = (sent: unknown): Goods[] =>
  listIn<SentGoods>(sent).map(entry => ({
    images: pictureNames(entry.goods_image ?? entry.img),
    material: String(entry.goods_material ?? ''),
    quantity: Number(entry.quantity ?? entry.num) || 1,
  }));

/** Releases the order of a form, still unpaid. With 'saved' it takes the place of the saved or imported order. */
const release = (uses: 'nothing' | 'saved' | 'copy') => (call: Call) => {
  // All checks come before the first change to world, so a refused release leaves the saved order
  // and a taken original as they were.
  const {me, text} = call;
  const old = text('order_id') ? findOrder(text('order_id')) : undefined;
  // 'saved' and 'copy' cannot work without an existing order. With 'nothing' an order_id is
  // optional, but if it finds an order, that order's values still serve as fallbacks below.
  need(uses === 'nothing' || old, '订单不存在');
  // The order may also have been passed on before, when that came to nothing and it is released again.
  const original = [old, findOrder(old?.parent_id ?? '')].find(
    order => order?.to_id === me.member_id && order.order_state === OrderState.taken,
  );
  // True when the named order is itself one this member has taken. If the member took order A,
  // released it as B and now releases B again, original is A, old is B, and this is false.
  const passesOn = !!old && original === old;
  // Someone passing an order on is its taker, not its releaser, so either side is enough.
  need(!old || hasSide(call, 'member_id', old) || passesOn, '订单不存在');
  need(!original || !passedOn(original), '该订单已转单');
  const isUnpublished = !!old && OrderStates.unpublished.includes(old.order_state);
  // The order may have been released in another window meanwhile.
  need(uses !== 'saved' || passesOn || isUnpublished, '该订单已发布');
  // An empty list is accepted only for an order marked ismobile; the new record then keeps the old
  // goods, attachments and mark. Goods that are sent replace all three.
  const goods = goodsFrom(call.params.goods_arr);
  const amount = cents(text('order_amount'));
  const type = text('order_type') || '2';
  need(text('receive_mobile') || text('receive_name') || old?.is_no_info, '请填写收货人信息');
  need(text('delivery_date'), '请选择送达时间');
  need(goods.length || old?.ismobile, '请填写商品信息');
  need(amount > 0, '请输入订单金额');
  // Only type '1' names a shop. For other types shop stays undefined and the shop checks below let
  // the order through, leaving to_id '0' and store_id ''.
  const shop = type === '1' ? findShop(text('store_id')) : undefined;
  need(type !== '1' || shop, '请选择花店');
  need(shop?.member_id !== me.member_id, '不能指定自己的花店');
  need(!shop || !isClosed(shop), '该花店已被限制接单，请选择其他花店');
  need(
    !shop || !isRelated(shop.member_id, me.member_id, 'is_limit_seller_appoint'),
    '该花店暂不接收您的订单，请选择其他花店',
  );
  need(!shop || !avoids(me.member_id, shop.member_id), '您与该花店已停止合作，请选择其他花店');
  const delivery = sentDelivery(text);
  // delivery_at is the latest moment of the chosen slot, so a slot that has begun but not ended
  // still passes.
  need(delivery.delivery_at > now(), '送达时间已过，请重新选择');
  const place = sentPlace(text);
  const shopOutside = text('three_store_id') || old?.three_store_id || '';
  // A form that asks for an invoice itself brings its own title. Otherwise a title bound to the
  // member and outside shop is used if there is one, and it switches invoice_open on below.
  const title = text('invoice_open') === '1' ? undefined : boundTitle(me, shopOutside);
  // The form names a municipality twice, lists once.
  const area_info = areaText(place.province_id, place.city_id, place.area_id) || text('area_info');
  const receive_address = text('receive_address') || text('address');
  // Coordinates come from the form if its longitude is a number other than 0, then from the old
  // order if the address text is identical, and only then from pointOf.
  const isSamePlace = !!old?.x_axis && old.receive_address === receive_address;
  // Only a saved order gives its id to the new record. An order being passed on must stay with its
  // taker, so even 'saved' creates a new id for it.
  const becomes = uses === 'saved' && !passesOn;
  const sales_price = cents(text('sales_price'));
  // Applies to staff accounts whose group forbids changing the sales amount, and only once one is
  // set: a saved 20000 must come back as 20000, while a saved 0 may still be filled in.
  const isFixed = becomes && old!.sales_price > 0 && groupOf(call.account)?.is_ban_account_edit_order_amount === '1';
  need(!isFixed || sales_price === old!.sales_price, '您不能修改订单销售额，请联系主账号');
  // Builds a fresh record, so what isn't listed here comes from newOrder and not from the old
  // order. Photo review is dropped for pick-up, and is_no_info ends as soon as a mobile number is
  // given.
  const order = newOrder({
    order_id: becomes ? old!.order_id : newId(),
    member_id: me.member_id,
    account_id: call.account?.account_id ?? '',
    order_type: type,
    to_id: shop?.member_id ?? '0',
    store_id: shop?.store_id ?? '',
    order_amount: amount,
    sales_price,
    goods: goods.length ? goods : (old?.goods ?? []),
    ismobile: !goods.length && !!old?.ismobile,
    attachments: goods.length ? [] : (old?.attachments ?? []),
    ...place,
    area_info,
    receive_address,
    ...(Number(text('longitude'))
      ? {x_axis: text('longitude'), y_axis: text('latitude')}
      : isSamePlace
        ? {x_axis: old.x_axis, y_axis: old.y_axis}
        : pointOf(area_info, receive_address)),
    receive_name: text('receive_name'),
    receive_mobile: text('receive_mobile'),
    send_name: text('send_name'),
    send_mobile: text('send_mobile'),
    card_description: text('card_description') || text('card_content'),
    remark: text('remark'),
    ...delivery,
    receive_way: text('deliver_type') === '2' ? '2' : '0',
    examine_status: text('is_examine') === '1' && text('deliver_type') !== '2' ? '1' : '0',
    invoice_open: text('invoice_open') === '1' || !!title,
    invoice_company: title?.invoice_company ?? text('invoice_company'),
    invoice_duty: title?.invoice_duty ?? text('invoice_duty'),
    goods_type: text('goods_type') === '1' ? '1' : '0',
    seller_order: text('seller_order') || old?.seller_order || '',
    // Orders of the micro-store are paid in its mini program; released again it is one of the releaser's own.
    ...(old?.order_source === '2'
      ? {order_source: '1', order_source_str: ''}
      : {
          order_source: text('order_source') || old?.order_source || '1',
          order_source_str: old?.order_source_str ?? '',
        }),
    three_store_id: shopOutside,
    third_store_name: old?.third_store_name ?? '',
    parent_id: original?.order_id ?? '',
    is_no_info: !!old?.is_no_info && !text('receive_mobile'),
  });
  // The new record has the same order_id, so the old one must go first or two orders would share
  // an id. Objects fetched earlier no longer belong to world.orders.
  if (becomes) world.orders = world.orders.filter(other => other !== old);
  world.orders.push(order);
  // Links the pair in both directions, with parent_id on the new order. Releasing again moves this
  // link to the latest one.
  if (original) original.transferred_to = order.order_id;
  return done({order_id: order.order_id}, '发布成功');
};

/** Withdraws an order that was never published. */
function discard(call: Call) {
  own(call, OrderState.complete, OrderState.incomplete, OrderState.imported).order_state = OrderState.withdrawn;
  return done(undefined, '已取消发布');
}

/**
 * Sums in cents what a member owes, for one kind of fee or for all when kind is absent; 0 when
 * there is nothing.
 */
const debts = (memberId: string, kind?: string) =>
  world.debts
    .filter(debt => debt.member_id === memberId && (!kind || debt.kind === kind))
    .reduce((sum, {amount}) => sum + amount, 0);

/** Orders on the releasing side: lists, counts, releasing, and what the releaser does with them. */
export const releasedHandlers: HandlersOf & Besides<'standin_import_order'> = {
  buyer_new_index: listOf(({text}) => {
    // Orders that count as past are left out here and make up buyer_new_history_index instead.
    const fits = releasedIn(text('group'), text('order_state'), text('expire_type'));
    return order => fits(order) && !past(order);
  }),
  /** Orders not published yet. */
  buyer_new_list: listOf(({text}) => releasedIn('9', text('order_state'))),
  buyer_new_history_index: listOf(() => past),
  buyer_new_order_count(call) {
    const orders = filtered(releasedBy(call), call.text).filter(order => !past(order));
    // Uses the same group test as the lists, so a badge and its list agree on what belongs to
    // them.
    const count = (group: string, chip = '') => orders.filter(releasedIn(group, chip)).length;
    // Counts from the other side: orders assigned to or under way with this member as taker. The
    // search fields don't affect it.
    const received = world.orders.filter(
      ({to_id, order_state}) =>
        to_id === call.me.member_id && [...OrderStates.assigned, ...OrderStates.underWay].includes(order_state),
    ).length;
    return done({
      is_new_order_edit: '1',
      com_count: count('9', '200'),
      defectCount: count('9', '201'),
      api_published_count: count('9', '22'),
      released_count: count('9'),
      pending_count: count('2'),
      received_count: count('2', '40'),
      offer_count: count('2', '300'),
      expired_count: count('2', '3'),
      transactionc_ount: count('3'),
      aftersale_count: orders.filter(inCase).length,
      transfer_count: received,
    });
  },
  buyer_new_get_order_count(call) {
    const orders = releasedBy(call).filter(order => !past(order));
    // An unknown group has no chips and gives an empty object. Chips without a name are skipped,
    // since the name is the key of the answer.
    const chips = Object.values(releasing[call.text('group')]?.chips ?? {});
    return done(
      Object.fromEntries(chips.flatMap(([fits, name]) => (name ? [[name, orders.filter(fits).length]] : []))),
    );
  },

  buyer_show(call) {
    const order = own(call);
    const shop = findShop(order.store_id);
    const taker = findMember(order.to_id);
    const bid_lists = offers(order);
    // Suggests complete shops in the order's city, without those that already offered a price, the
    // releaser's own, and the one already chosen. They are sent only while the order is open.
    const near = world.shops.filter(other => {
      const isAsking = bid_lists.some(offer => offer.store_id === other.store_id);
      return (
        other.complete &&
        !isAsking &&
        inSameCity(other, order) &&
        !isReleasedBy(order, other.member_id) &&
        other.store_id !== order.store_id
      );
    });
    // real_receive_money must follow the spreads to blank what they may have filled in. The Set
    // keeps a number from appearing twice when shop and taker share it.
    return done({
      order_info: {
        ...releasedView(call, order),
        ...detailedGoods(order),
        ...detailOf(order),
        // The releaser does not see what the shop earns.
        real_receive_money: '',
        phoneArr: shop ? [...new Set([shop.store_mobile, taker?.mobile])].filter(phone => phone !== undefined) : [],
      },
      is_order_good: flag(order.is_order_good),
      nearby_order: [],
      invoice_adv: [],
      wechat_name: taker?.wechat ?? '',
      bid_count: bid_lists.length,
      bid_lists,
      well_list: order.order_state === OrderState.open ? near.map(({store_id}) => shopRow(order, store_id)) : [],
    });
  },
  // Fills the release form. receive_way goes out as deliver_type because release reads it back
  // under that name.
  buyer_show_new(call) {
    const order = sharedOrder(call);
    return done({
      order_info: {
        ...orderView(order, call.me),
        ...goodsForForms(order),
        deliver_type: order.receive_way,
        area_name_data: {
          province_name: placeName(order.province_id),
          city_name: placeName(order.city_id),
          area_name: placeName(order.area_id),
        },
      },
    });
  },

  /** Fees that the balance covers by now are settled with the question. */
  buyer_check_placeorder({me}) {
    const owed = debts(me.member_id);
    // All or nothing: with debts of 200 and 400, a balance of 500 pays neither and 600 pays both.
    if (owed && me.balance >= owed) {
      // Each debt is booked on its own, under the title of its kind. The debts may be removed only
      // afterwards, as this loop reads them.
      for (const {member_id, kind, amount} of world.debts)
        if (member_id === me.member_id) moveMoney(me, MoneyKind.expense, -amount, smallFees[kind], '服务费补扣');
      world.debts = world.debts.filter(({member_id}) => member_id !== me.member_id);
    }
    // Summed again after settling, so the answer shows 0 for fees just paid.
    return done({
      sum_amount: yuan(debts(me.member_id)),
      dyds_ptl: yuan(debts(me.member_id, 'dyds_ptl')),
      waybill_identify: yuan(debts(me.member_id, 'waybill_identify')),
      ps_delivery: yuan(debts(me.member_id, 'ps_delivery')),
    });
  },
  /** An order from another system, as the import page brings it in. */
  standin_import_order: opensTo(placingLimit, call => {
    // The order is placed in the region of the member's own shop; without a shop the ids stay
    // empty.
    const {province_id = '', city_id = '', area_id = ''} = shopOf(call.me.member_id) ?? {};
    const order = newOrder({
      order_id: newId(),
      member_id: call.me.member_id,
      order_state: OrderState.imported,
      order_amount: 16800,
      order_source: '3',
      order_source_str: '订单导入',
      goods: [{images: ['flowers/rose-red-11'], material: '红玫瑰11枝配尤加利，韩式包装', quantity: 1}],
      province_id,
      city_id,
      area_id,
      area_info: areaText(province_id, city_id, area_id),
      receive_name: '导入客户',
      receive_mobile: '13700001188',
      receive_address: '桂雨路3号',
    });
    world.orders.push(order);
    return done({order_id: order.order_id}, '导入成功');
  }),
  buyer_new_release_order: release('nothing'),
  buyer_new_reorder: release('copy'),
  buyer_new_api_release_order: release('saved'),
  buyer_new_three_release_order: release('saved'),

  buyer_cancel(call) {
    // Covers the stages before a shop has taken the order.
    cancel(own(call, OrderState.toPay, OrderState.open, OrderState.toCooperating, OrderState.toAssigned));
    return done(undefined, '订单取消成功');
  },
  ordlist_delete_orde: discard,
  buyer_cans_edit: discard,
  buyer_new_tbnew_release_order_send(call) {
    // For an order the releaser delivers without another shop: it goes straight from complete to
    // finished, without passing through finish.
    const order = own(call, OrderState.complete);
    Object.assign(order, {
      order_state: OrderState.finished,
      sent_by: '0',
      deliver_mobile: call.text('deliver_mobile'),
      finished_at: now(),
    });
    return done(undefined, '订单已配送');
  },
  buyer_new_edit_card(call) {
    const order = own(call);
    order.card_description = call.text('card_content');
    // The shop may have written the old one already.
    if (order.order_state === OrderState.taken) tellTaker(order, '鲜花经销商修改了贺卡内容');
    return done(undefined, '贺卡已修改');
  },
  buyer_remind_receive(call) {
    tellTaker(own(call, OrderState.toCooperating, OrderState.toAssigned), '请尽快处理指定给您的订单');
    return done(undefined, '已提醒接单');
  },
  buyer_remind_delivery(call) {
    const order = own(call, OrderState.taken);
    tellTaker(order, '鲜花经销商提醒您尽快配送');
    // The reminder is also kept on the order, not only sent to the taker.
    order.reminded = true;
    return done(undefined, '已提醒发货');
  },
  buyer_new_order_notice(call) {
    const order = own(call, OrderState.open);
    // With the last notice at second 1000, a call at 1059 is refused and one at 1060 goes out.
    need(now() - order.last_notice_time >= 60, '推送过于频繁，请稍后再试');
    order.last_notice_time = now();
    offer(order);
    return done(undefined, '已推送');
  },
  /** The money goes to the shop at once. */
  buyer_order_receive(call) {
    const order = own(call, OrderState.delivered, OrderState.onTheWay);
    // The amount is 0, so this step is there for the password. It must precede finish, so that a
    // refusal leaves the order unfinished.
    payFromBalance(call.me, call.text('password'), 0);
    finish(order);
    return done(undefined, '确认收货成功');
  },

  buyer_new_get_ptl_open: ({me}) => done({is_open: flag(world.waybill_service.includes(me.member_id))}),
  buyer_new_set_ptl_open(call) {
    const {member_id} = call.me;
    // Taking the member out first keeps the id in the list at most once, however often the service
    // is switched on.
    world.waybill_service = world.waybill_service.filter(id => id !== member_id);
    if (call.text('is_close') !== '1') world.waybill_service.push(member_id);
    return done(undefined, call.text('is_close') === '1' ? '关闭成功' : '开通成功');
  },
  buyer_get_waybill_deduct_sn({me}) {
    const deduct_sn = `WB${newId()}`;
    // The number is registered unpaid with its member, and buyer_waybill_deduct accepts only
    // numbers found here.
    world.label_charges.push({deduct_sn, member_id: me.member_id, paid: false});
    return done({deduct_sn});
  },
  /** However often it is sent, one batch of labels is paid for once. */
  buyer_waybill_deduct(call) {
    const entry = world.label_charges.find(({deduct_sn}) => deduct_sn === call.text('deduct_sn'));
    // An unknown number and one of another member get the same answer.
    need(entry?.member_id === call.me.member_id, '扣费单号不存在');
    if (entry.paid) return done();
    entry.paid = true;
    // Costs 20 cents a label, in whole labels: 3.7 counts as 3 and costs 60, while a negative
    // number costs nothing. The batch counts as paid either way.
    charge(call, 'waybill_identify', 20 * Math.max(0, Math.floor(call.number('identify_num'))));
    return done();
  },
  buyer_new_create_vg_order(call) {
    charge(call, 'dyds_ptl', 200);
    return done();
  },
};

/** A small fee: from the balance when it covers it, else owed. */
function charge({me}: Call, kind: string, amount: number) {
  // Without this, a fee of 0 would leave an empty booking.
  if (!amount) return;
  // A fee is never split: with a balance of 150, a fee of 200 is owed in full and the balance
  // stays at 150. buyer_check_placeorder collects it later.
  if (me.balance >= amount) moveMoney(me, MoneyKind.expense, -amount, smallFees[kind]);
  else world.debts.push({member_id: me.member_id, kind, amount});
}
