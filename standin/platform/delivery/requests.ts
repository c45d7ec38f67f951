/*
 * Answers the requests with which a shop orders, pays, tips, follows and cancels couriers, and
 * keeps its sender addresses and platform choices. `create` stores a courier order unpaid;
 * `callRider` starts it after a balance payment in `pay`, after an outside payment in
 * `courierPaid`, or at once if there is nothing to pay. Handlers that only read go through `own`,
 * those that act through `mine`. Ownership and status are checked here, because the functions that
 * change a courier order take it as it comes.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, doneBut, type HandlersOf, listIn, need} from '../answers';
import {creditPoints} from '../credit/rules';
import {offerSent, suggestedPrice} from '../microStore/requests';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, returnPayment, yuan} from '../money/account';
import {MoneyKind, type PayOrder} from '../money/records';
import {hasSide, sharedOrder} from '../orders/access';
import {storyOf} from '../orders/detail';
import {findOrder, isDone, roadState} from '../orders/flow';
import {choiceOf, courierPlatforms, quotesFor, readQuote} from '../orders/quotes';
import {taken, toSend} from '../orders/received';
import {takenNow} from '../orders/view';
import {pictureNames, pictureUrl} from '../pictures';
import {kilometres} from '../places/spots';
import {placeName} from '../places/tree';
import type {Decision} from '../subject';
import {dateText, findMember, flag, newId, now, shopOf, world} from '../world';
import {
  awaitsPayment,
  callOff,
  callRider,
  cancelCost,
  cancelCourier,
  courierOf,
  decideCourier,
  priceOf,
  riderAt,
} from './couriers';
import type {Courier, SenderAddress} from './records';

/** What a shop must have paid in before riders are called at a price that may still rise. */
const PRICE_DEPOSIT = 100000;
/** Seconds that a platform waits for the money. */
const PAY_TIME = 600;

/**
 * One entry of the request's list. `order_number` is more than a label: `readQuote` takes the tips
 * and the expiry from it.
 */
interface ChosenQuote {
  order_number?: string;
  pf_name?: string;
  title?: string;
  price?: string;
}
const chosenQuotes = ({params}: Call) => listIn<ChosenQuote>(params.delivery_data);

/** The platforms that are called, each at the price of its quote. */
function called(call: Call, isOutside: boolean, chosen: ChosenQuote[]): Courier['platforms'] {
  // An empty list has to stop here: it would give a price of 0, which counts as an order with
  // nothing to pay.
  need(chosen.length, '请选择配送平台');
  return chosen.map(({pf_name, order_number, price}) => {
    // The quote is worked out again, with the tips that the order number carries. If one chosen
    // platform has no usable quote, the whole order is refused.
    const quote = quotesFor(call, isOutside, readQuote(order_number).tips).find(({platform}) => platform === pf_name);
    need(quote?.status === 1, quote?.msg || '该配送平台暂不可用');
    // The price from the request is only compared. What is stored and charged comes from the new
    // quote, so a shop never pays a sum other than the one it agreed to.
    need(cents(price) === cents(quote.fee), '配送价格已变化，请重新选择配送平台');
    // `own` makes `priceOf` count this platform as 0. With one platform at 1650 and an own one at
    // 1800, the shop pays 1650 here.
    return {platform: quote.platform, name: quote.name, price: cents(quote.fee), own: quote.is_juhe === '0'};
  });
}
/** Makes a courier order for a flower order that is ready to go. */
function create(call: Call, orderId: string, outside: boolean, chosen: ChosenQuote[]): Courier {
  // Both checks come before anything is stored, so a refused request leaves no courier order and
  // no added pictures behind.
  const order = toSend(call, orderId);
  const platforms = called(call, outside, chosen);
  // Copies the parameters that begin with `send_` or `re_` and drops the others; null or undefined
  // becomes ''. `detail` later sends them back under the same names.
  const places = Object.fromEntries(
    Object.entries(call.params).flatMap(([key, value]) =>
      /^(send|re)_/.test(key) ? [[key, String(value ?? '')]] : [],
    ),
  );
  // `goods_imgs` counts only if `goods_img` is null or undefined; an empty `goods_img` is still
  // used.
  const images = pictureNames(
    call.params.goods_img ?? call.params.goods_imgs,
    order.send_images.map(({name}) => name),
  );
  // Starts unpaid and without a moving rider. `courierClock` cancels it after 1800 seconds unless
  // `callRider` has set status 1 and `moved_at` by then.
  const courier: Courier = {
    id: newId(),
    order_id: orderId,
    member_id: call.me.member_id,
    outside,
    type: 3,
    status: 0,
    moved_at: 0,
    created_at: now(),
    price: priceOf(platforms),
    tips: 0,
    platforms,
    places,
    goods: call.text('goods') || '鲜花',
    weight: call.text('goods_weight') || '3',
    images,
    log: [{text: '配送订单已创建', time: now()}],
  };
  // Pictures that the flower order already holds are left out, so a second courier order with the
  // same ones does not double them.
  order.send_images.push(...takenNow(images.filter(name => !order.send_images.some(image => image.name === name))));
  // Has to be added at the end: `courierOf` takes the last match as the newest courier order.
  world.couriers.push(courier);
  return courier;
}

/**
 * Finds a courier order by either kind of id. The flower order's id is tried first and gives its
 * newest courier order; only then is the text taken as a courier order's own id. The member who
 * ordered it may read it, and so may one whom `hasSide` accepts for the flower order. A missing
 * order and somebody else's get the same answer.
 */
function own(call: Call, id = call.text('order_id')): Courier {
  const courier = courierOf(id) ?? world.couriers.find(entry => entry.id === id);
  const order = courier && findOrder(courier.order_id);
  need(courier && (courier.member_id === call.me.member_id || hasSide(call, 'member_id', order)), '配送订单不存在');
  return courier;
}
/** The shop's own, to act on. */
function mine(call: Call, id?: string): Courier {
  // `own` also lets the flower order's other side in, which may look but not pay, tip or cancel;
  // hence the second check.
  const courier = own(call, id);
  need(courier.member_id === call.me.member_id, '配送订单不存在');
  return courier;
}

function detail(call: Call) {
  const courier = own(call);
  const {places, status} = courier;
  // In kilometres, and used below only if the order brings no distance itself: 1.234 becomes
  // '1234' metres.
  const way = kilometres(places.send_lng, places.send_lat, places.re_lng, places.re_lat);
  const cost = cancelCost(courier);
  const part = riderAt(courier);
  // Puts the rider on the straight line between both places. From 30 to 30.4, a part of 0.5 gives
  // '30.200000'. While he is still coming the part runs from -0.25 up to 0, so he starts at
  // '29.900000', beyond the shop. Without a position the answer is ''.
  const between = (axis: 'lat' | 'lng') => {
    const [from, to] = [Number(places[`send_${axis}`]), Number(places[`re_${axis}`])];
    return part === undefined ? '' : (from + (to - from) * part).toFixed(6);
  };
  // The order of the fields matters: `places` may replace the delivery time above it, while the
  // fields below it replace whatever `places` holds under their names.
  return done({
    re_time_str: findOrder(courier.order_id)?.delivery_date,
    ...places,
    id: courier.id,
    zinquo_order_id: courier.order_id,
    status,
    type: courier.type,
    is_release: courier.member_id === call.me.member_id ? 0 : 1,
    order_no: `PS${courier.id.padStart(10, '0')}`,
    dw_order_sn: status ? `D${courier.id}` : '',
    delivery: {
      platform: courier.platforms.map(({name}) => name).join('、'),
      de_member_name: status >= 2 && status <= 4 ? '王师傅' : '',
      de_member_phone: status >= 2 && status <= 4 ? '13500003301' : '',
      phone_400: courier.platforms.length === 1 ? '400-000-0000' : '',
      code: courier.id.slice(-4).padStart(4, '0'),
    },
    distance: places.distance || String(Math.round(Number(way) * 1000)),
    goods: courier.goods,
    goods_weight: courier.weight,
    goods_imgs: courier.images.map(pictureUrl),
    remarks: '',
    order_price: yuan(courier.price + courier.tips),
    cans_amount: yuan(cost),
    cancel_desc: cost ? `骑手${status === 3 ? '已取件' : '正在赶来'}，取消将扣除${yuan(cost)}元，确认取消？` : '',
    send_create_time: dateText(courier.created_at),
    ps_pay_way: [...courier.platforms, ...(courier.tips ? [{name: '小费', price: courier.tips}] : [])].map(
      ({name, price}) => ({pf_name_cn: name, price: yuan(price)}),
    ),
    lat: between('lat'),
    lng: between('lng'),
    info: status === 8 ? {unarried: {title: '无法送达', info: courier.log[0]?.text ?? ''}} : {},
  });
}

const cancel = (call: Call) => {
  const courier = mine(call);
  // Also refuses status 20, so a cancellation that is already running cannot be started twice.
  need(courier.status <= 3, '订单状态已变化，请刷新后再试');
  // An unpaid courier order may be cancelled even if the flower order is done, as no money or
  // rider hangs on it.
  need(!courier.status || !isDone(findOrder(courier.order_id)!), '订单已结算，请完成配送');
  callOff(courier);
  // Reads the status that `callOff` has just set: 20 if the rider had the flowers, else 7.
  return done(undefined, courier.status === 20 ? '正在取消，骑手将送回鲜花' : '已取消配送');
};

function putAway(call: Call) {
  const courier = mine(call);
  need([0, 7].includes(courier.status), '该配送订单不能删除');
  // No money moves here: at status 0 none was paid, and at 7 `cancelCourier` has settled it.
  // Afterwards `courierOf` may find an older courier order of the same flower order.
  world.couriers = world.couriers.filter(other => other !== courier);
  return done(undefined, '删除成功');
}

/** Pays a created order; outside platforms wait ten minutes for the money. */
function pay(call: Call, id: string, fromBalance: boolean) {
  const courier = mine(call, id);
  need(awaitsPayment(courier), '该配送订单无需支付');
  // At exactly 600 seconds payment is still possible. The platform's own couriers have no such
  // limit here, only the half hour of `courierClock`.
  if (courier.outside && courier.created_at + PAY_TIME < now()) {
    // Nothing has been paid, so nothing comes back. The answer is a `done` with a code of its own,
    // since the request did change something.
    cancelCourier(courier, 0, '平台询价已过期');
    return done({code: '1001'}, '平台询价已过期，请重新下单');
  }
  if (!fromBalance) {
    // Only opens the payment; the courier order stays at status 0. `courierPaid` finds it again by
    // the id given here.
    const open = openPayment(call.me, 'courier', courier.price, call.text('pay_type'), {id: courier.id});
    return done({code: '1', ...paymentData(open)});
  }
  // Comes before the booking and the rider, so that neither follows if the payment is refused.
  // `callRider` then sets status 1, and a repeated request fails at `awaitsPayment`.
  payFromBalance(call.me, call.text('pay_pass'), courier.price);
  moveMoney(call.me, MoneyKind.expense, -courier.price, '配送费', '配送费', courier.order_id);
  callRider(courier);
  return done({code: '1', pdr_id: ''}, '支付成功');
}

function tip(call: Call, ids: string[]) {
  const amount = cents(call.text('tips') || call.text('tip') || call.text('amount'));
  need(amount > 0, '请输入小费金额');
  // Each id is looked up before money moves, so one wrong id stops the tips for all.
  const couriers = ids.map(id => mine(call, id));
  // The length is tested separately because `every` is true for an empty list.
  need(couriers.length && couriers.every(({status}) => status >= 1 && status <= 3), '当前订单不能添加小费');
  // The password and the whole sum are dealt with once, 1500 for three couriers at 500; the
  // bookings below are made one by one, so that each names its flower order.
  payFromBalance(call.me, call.text('pay_pass'), amount * couriers.length);
  for (const courier of couriers) {
    moveMoney(call.me, MoneyKind.expense, -amount, '配送小费', '配送小费', courier.order_id);
    // Tips count as paid when a courier order is cancelled: with a price of 1650, tips of 500 and
    // a cost of 200, 1950 comes back.
    courier.tips += amount;
  }
  return done(undefined, '已添加小费');
}

/** The address that orders are sent from: the default one, else the shop's own. */
function senderOf(memberId: string): Record<string, string> {
  const saved = world.senders.find(({member_id, is_default}) => member_id === memberId && is_default === '1');
  const shop = shopOf(memberId);
  if (saved)
    return {
      id: saved.id,
      send_name: saved.send_name,
      mobile: saved.send_phone,
      address_detail: `${saved.send_area_info}  ${saved.send_address}`,
      province: saved.send_province_name,
      city: saved.send_city_name,
      area: saved.send_area_name,
      lat: saved.send_lat,
      lng: saved.send_lng,
    };
  if (!shop) return {};
  // Without an `area_id` the place has only two levels: the province then stands as the city too,
  // and `city_id` names the area.
  return {
    id: '',
    send_name: shop.store_name,
    mobile: shop.store_mobile,
    address_detail: shop.store_address,
    province: placeName(shop.province_id),
    city: placeName(shop.area_id ? shop.city_id : shop.province_id),
    area: placeName(shop.area_id || shop.city_id),
    lat: shop.y_axis,
    lng: shop.x_axis,
  };
}
/** The default one first. */
const senders = (memberId: string) =>
  world.senders
    .filter(({member_id}) => member_id === memberId)
    .sort((a, b) => Number(b.is_default) - Number(a.is_default));
function saveSender(call: Call) {
  const {me, text} = call;
  need(text('send_name') && text('send_phone') && text('send_lat'), '请完善发货地址');
  // Only `send_` fields are taken over, so a request cannot set the id or the owner of an address.
  const fields = Object.fromEntries(
    Object.keys(call.params)
      .filter(key => key.startsWith('send_'))
      .map(key => [key, text(key)]),
  );
  // Searches the member's own addresses only; an id that is not among them leads to a new address.
  const old = senders(me.member_id).find(({id}) => id === text('id'));
  // A member's only address becomes the default whatever the request says, because `every` is true
  // when there is no other.
  const is_default = flag(text('is_default') === '1' || senders(me.member_id).every(sender => sender === old));
  // Has to run before the new values are written, or it would clear the flag just set. `senders`
  // returns a new array of the stored records, so this changes the records themselves.
  if (is_default === '1') for (const sender of senders(me.member_id)) sender.is_default = '0';
  if (old) Object.assign(old, fields, {is_default});
  else world.senders.push({...fields, id: newId(), member_id: me.member_id, is_default} as SenderAddress);
  return done(undefined, '保存成功');
}

export const deliveryHandlers: HandlersOf = {
  ps_delivery_get_cur_version: ({me}) =>
    done({now_delivery: shopOf(me.member_id)?.sends_outside ? '2' : '1', inquiry_type: '1'}),
  /** Shops with a lower score have to show where they are. */
  ps_delivery_is_force_get_location: ({me}) => done({is_force: flag(creditPoints(me.member_id) < 90)}),
  ps_delivery_push_ddelivery: () => done(),
  // The consent shows up in `delivery_index`, where `is_jh_order` turns from 1 to 0.
  delivery_empower({me}) {
    const shop = shopOf(me.member_id);
    need(shop, '请先开通店铺');
    shop.agreed_deduction = true;
    return done(undefined, '授权成功');
  },

  delivery_index(call) {
    const order = taken(call);
    need([OrderState.taken, OrderState.onTheWay].includes(roadState(order)), '订单状态已变化，请刷新后再试');
    const shop = shopOf(call.me.member_id);
    return done({
      send_list: senders(call.me.member_id),
      store_address_info: senderOf(call.me.member_id),
      receive_address_info: {
        name: order.receive_name,
        mobile: order.receive_mobile,
        address_detail: `${order.area_info} ${order.receive_address}`,
        detail: '',
        province: placeName(order.province_id),
        city: placeName(order.area_id ? order.city_id : order.province_id),
        area: placeName(order.area_id || order.city_id),
        lat: order.y_axis,
        lng: order.x_axis,
      },
      order_info: {flower: order.send_images.map(({name}) => ({flower_img: pictureUrl(name)}))},
      goods_info: [{id: '1', name: '鲜花', goods: '鲜花', weight: ['1', '3', '5', '10']}],
      is_jh_order: flag(!shop?.agreed_deduction),
      is_notification: flag(call.me.deposit < PRICE_DEPOSIT),
      is_only_take_photo: '0',
      nk_shop_id: shop?.nk_shop_id ?? 0,
      to_nk_price: yuan(suggestedPrice(order)),
    });
  },
  delivery_zinquocalc: call => done(quotesFor(call, false)),
  ps_delivery_inquiry: call => done(quotesFor(call, true)),
  delivery_addorder(call) {
    const many = chosenQuotes(call);
    // The form for a single platform, used when the request brings no list.
    const one = [
      {
        pf_name: call.text('platform'),
        title: call.text('title') || call.text('platform'),
        price: call.text('order_price'),
      },
    ];
    return done(
      create(call, call.text('zinquo_order_id') || call.text('order_id'), false, many.length ? many : one).id,
      '下单成功',
    );
  },
  ps_delivery_add_ps_order(call) {
    const chosen = chosenQuotes(call);
    // One expired quote refuses them all, before `create` has stored anything.
    if (chosen.some(({order_number}) => readQuote(order_number).isOver))
      return doneBut('1001', '平台询价已过期，请重新询价');
    const courier = create(call, call.text('order_id'), true, chosen);
    offerSent(call, findOrder(courier.order_id)!, courier.images);
    // Its platforms take the money themselves.
    if (!courier.price) callRider(courier);
    // A price of 0 tells the shop that riders have been called already; any other price still has
    // to be paid.
    return done({ps_order_id: courier.id, order_price: yuan(courier.price)}, '下单成功');
  },
  delivery_pay: call => pay(call, call.text('id'), true),
  delivery_threepay: call => pay(call, call.text('id'), false),
  ps_delivery_balance_pay: call => pay(call, call.text('ps_order_id') || call.text('order_id'), true),
  ps_delivery_three_pay: call => pay(call, call.text('id') || call.text('zinquo_order_id'), false),

  delivery_show: detail,
  ps_delivery_detail: detail,
  delivery_trajectory(call) {
    const courier = own(call);
    // Takes the position from `detail`, so that the map and the order page agree.
    const data = detail(call).data as unknown as Record<string, string>;
    const {send_lat, send_lng, re_lat, re_lng} = courier.places;
    return done({
      distance: {send_lat, send_lng, re_lat, re_lng, lat: data.lat, lng: data.lng},
      data: {info: {member_mobile: findMember(courier.member_id)?.mobile ?? ''}},
    });
  },
  delivery_logistics: call => done(storyOf(sharedOrder(call)).map(({text, time}) => ({log_msg: text, log_time: time}))),
  // Newest first, since each new entry is put at the front of the log.
  ps_delivery_log: call => done(own(call).log.map(({text, time}) => ({log_msg: text, log_time: time}))),
  delivery_cans: cancel,
  /** One that has ended already is put away. */
  ps_delivery_cancel_order: call => (mine(call).status === 7 ? putAway(call) : cancel(call)),
  delivery_del: putAway,
  /** The shop confirms that nobody could be reached: the rider is paid, and the flowers wait for another way. */
  delivery_finish(call) {
    const courier = mine(call);
    need(courier.status === 8, '订单状态已变化，请刷新后再试');
    // The cost equals everything paid, so the amount to pay back is 0 and nothing is booked.
    cancelCourier(courier, courier.price + courier.tips, '收花人无法联系，鲜花已送回店铺');
    return done(undefined, '操作成功');
  },
  delivery_modify(call) {
    const courier = mine(call);
    need(courier.type === 2 && courier.status <= 3, '当前订单不支持修改');
    // The sender's fields stay as they are. A new `re_lat` or `re_lng` moves the end of the line
    // on which `detail` places the rider.
    for (const key of Object.keys(call.params))
      if (key.startsWith('re_') || ['on_time', 'distance'].includes(key)) courier.places[key] = call.text(key);
    courier.images = pictureNames(call.params.goods_imgs);
    return done(undefined, '修改成功');
  },
  delivery_add_tips_balance: call => tip(call, [call.text('zinquo_order_id')]),
  // Each courier gets the full amount; it is not shared out among them.
  delivery_add_tips_balance_all: call => tip(call, call.ids('zinquo_order_ids')),
  ps_delivery_tips_pay: call => tip(call, [call.text('order_id')]),

  userarea_index: ({me}) => done(senders(me.member_id)),
  userarea_add: saveSender,
  userarea_edit: saveSender,
  userarea_del(call) {
    const ids = call.ids('id');
    // Addresses of other members stay even if their ids are listed. Once the default is gone,
    // `senderOf` falls back to the shop's own address.
    world.senders = world.senders.filter(({id, member_id}) => member_id !== call.me.member_id || !ids.includes(id));
    return done(undefined, '删除成功');
  },

  ps_delivery_platform_list: ({me}) =>
    done(
      courierPlatforms.map(({platform, name}) => {
        // No stored choice means switched on without an own account: `juhe_status` is 1 and
        // `own_status` 0. Switched off, both are 0.
        const choice = choiceOf(me.member_id, platform);
        return {
          name: platform,
          name_cn: name,
          logo: pictureUrl(`logos/${platform}`),
          url: name === '闪送' ? '' : 'own',
          is_juhe: '1',
          juhe_status: flag(!choice?.off && !choice?.own),
          own_status: flag(!choice?.off && choice?.own),
        };
      }),
    ),
  // Leaves `own` alone, so a platform switched off and on again keeps using the shop's account.
  ps_delivery_platform_set: call => choose(call, {off: call.text('status') !== '1'}),
  ps_delivery_platform_join: call => choose(call, {own: false, off: false}),
  ps_delivery_platform_bind(call) {
    need(call.text('account') && call.text('password'), '请输入账号和密码');
    return choose(call, {own: true, off: false});
  },
};

/**
 * Writes only the fields given in `change`. A first choice starts from both flags false, and
 * `change` is spread last so that it wins.
 */
function choose({me, text}: Call, change: {off?: boolean; own?: boolean}) {
  const platform = text('platform');
  need(
    courierPlatforms.some(entry => entry.platform === platform),
    '该配送平台不存在',
  );
  const choice = choiceOf(me.member_id, platform);
  if (choice) Object.assign(choice, change);
  else world.platform_choices.push({member_id: me.member_id, platform, off: false, own: false, ...change});
  return done(undefined, '设置成功');
}

/**
 * The money can arrive after the courier order was cancelled, deleted or paid from the balance. It
 * then goes back, and no second rider is called.
 */
export const courierPaid = (pay: PayOrder): void => {
  const courier = world.couriers.find(({id}) => id === pay.about.id);
  if (courier && awaitsPayment(courier)) callRider(courier);
  else returnPayment(pay, '配送订单已取消');
};
/** A rider, by his courier order or its flower order. */
export const courierDecisions: Record<string, Decision> = {rider: decideCourier};
