/*
 * Keeps shops and the relations between members in the shared world, and answers the app's calls
 * about them. A list runs from search through the licence filter and a sort to shopView, which
 * joins shop, owner, credit and the viewer's relations into one row. Edits of a shop pass through
 * changeShop, which guards the address and puts new photos under review; shopClock or a decision
 * settles these later through settlePhoto. Relations are one-way rows that relate adds and part
 * removes.
 */
import {NO_LIMIT, profileLimit} from '../../../src/model/limits';
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {creditOf, noticeAreas} from '../credit/rules';
import {merit} from '../growth/merit';
import {ordersTaken} from '../growth/trades';
import {vipLevel} from '../members/growth';
import type {BlockSetting, Certification, Member, Relation, Shop} from '../members/records';
import {isClosed, standing} from '../members/standing';
import {notify} from '../notices/notify';
import {pictureName, pictureNames, pictureUrl} from '../pictures';
import {far, kilometres, pointOf} from '../places/spots';
import {type AreaIds, areaText, districtsAround, placeName, sentPlace} from '../places/tree';
import {goodsOnSale} from '../placing/goods';
import {placesOf, placeWithin} from '../promotion/bids';
import type {Decision} from '../subject';
import {DAY, dateText, findMember, findShop, flag, isRelated, newId, now, shopOf, world} from '../world';

/**
 * Adds a one-way relation from me to the other member; nothing is written for the other side. A
 * relation of that kind that already exists is left alone, so a repeated call makes no duplicate
 * and keeps the first time and reason. Unknown members and the member himself are refused.
 */
export function relate(me: Member, otherId: string, kind: Relation['kind'], reason = ''): void {
  need(findMember(otherId) && otherId !== me.member_id, '该用户不存在');
  if (!isRelated(me.member_id, otherId, kind))
    world.relations.push({member_id: me.member_id, other_id: otherId, kind, time: now(), reason});
}
/**
 * Each setting is a relation kind of its own beside 'blocks', so it is looked up, added and
 * removed with the same functions.
 */
const blockSettings: BlockSetting[] = ['is_limit_im', 'is_limit_seller_appoint', 'is_limit_accept'];
/**
 * Removes only what this member has said himself; a row in the other direction stays. Ids without
 * such a row are passed over silently. The list is replaced and not changed in place, so a
 * reference to world.relations held across this call is out of date.
 */
function part(me: Member, otherIds: string[], kind: Relation['kind']): void {
  world.relations = world.relations.filter(
    entry => entry.kind !== kind || entry.member_id !== me.member_id || !otherIds.includes(entry.other_id),
  );
}

/** Shops that pay for a place there come first, in its order, then the nearest; of those equally far the better ones. */
export function promotedFirst(area: Partial<AreaIds>, x: string, y: string) {
  // placeWithin gives 0 for a shop without a place there, which would sort before place 1;
  // infinity puts it last. Two such shops must be caught by the equality test below, since
  // infinity minus infinity is NaN and no order to sort by.
  const place = ({member_id}: Shop) => placeWithin(member_id, area) || Number.POSITIVE_INFINITY;
  // Distances are rounded so that shops about equally far tie, and merit can decide between them.
  const way = (shop: Shop) => Math.round(far(shop, x, y));
  return (a: Shop, b: Shop) =>
    place(a) === place(b) ? way(a) - way(b) || merit(b.member_id) - merit(a.member_id) : place(a) - place(b);
}

/**
 * Counts from the moment an order was taken and doesn't look at its state, so orders still under
 * way are included. Callers that need delivered ones filter further.
 */
export const doneOrders = (shop: Shop, days: number) =>
  world.orders.filter(({to_id, taken_at}) => to_id === shop.member_id && taken_at > now() - days * DAY);
/** Percent of a shop's deliveries of three months that were on time; '' without any. */
export function onTimeRate(shop: Shop): string {
  // A delivered_at of 0 means not delivered yet; such orders count neither for nor against the
  // shop.
  const delivered = doneOrders(shop, 90).filter(({delivered_at}) => delivered_at);
  // Arriving exactly at the agreed time is still on time. With 8 of 9 in time the rate is '89'.
  const onTime = delivered.filter(({delivered_at, delivery_at}) => delivered_at <= delivery_at);
  return delivered.length ? String(Math.round((onTime.length / delivered.length) * 100)) : '';
}
/** Orders that a shop can make in a day. */
const MOST_A_DAY = 5;
/** Looks at phone numbers within a day until the platform wants to see a human being, and until it has had enough. */
const [CHECKED, TOO_MANY] = [3, 10];
/** Whether and how a member may see a shop's phone numbers; `isHuman` once that was shown. */
export function contactCode(shop: Shop, viewer?: Member, isHuman = false): string | number {
  // The order of the checks decides which code a viewer gets when several apply, and the later
  // ones need a viewer.
  if (!viewer) return '305';
  // Here the shop is the one who blocks. This code is a number while the others are strings, which
  // matters to strict comparisons.
  if (isRelated(shop.member_id, viewer.member_id, 'blocks')) return 304;
  if (viewer.real_name.state !== 'passed') return '302';
  // Looks are counted over all shops together, in a sliding day and not by calendar date.
  const looks = world.contact_looks.filter(
    ({member_id, time}) => member_id === viewer.member_id && time > now() - DAY,
  ).length;
  // With 0 to 2 earlier looks the numbers are open; with 3 to 9 the viewer must first show he is
  // human; from 10 on that no longer helps.
  return looks >= TOO_MANY ? '303' : looks >= CHECKED && !isHuman ? '301' : '1';
}
/** Deposits in yuan from which on a shop is on the next level. */
const levels = [1000, 3001, 6001, 10001, 15001];
/**
 * Deposits are kept in cents, the levels in yuan. A deposit of 300000 reaches just the first level
 * and gives '1', 300100 gives '2', and anything below 100000 gives '0'.
 */
const depositLevel = ({deposit}: Member) => String(levels.filter(yuan => deposit >= yuan * 100).length);

/** A shop as its lists, cards and public page read it. */
export function shopView(shop: Shop, viewer?: Member, x = '', y = '') {
  // Relies on every shop having an owner among the members; without one the lines below would
  // throw.
  const owner = findMember(shop.member_id)!;
  const has = standing(owner);
  const distance = kilometres(shop.x_axis, shop.y_axis, x, y);
  // Reads what the viewer has said about the shop, not the reverse. Without a viewer the id is '',
  // which stands for nobody.
  const is = (kind: Relation['kind']) => isRelated(viewer?.member_id ?? '', shop.member_id, kind);
  // Pictures go out twice where the app edits them: as an address to show and as the stored name.
  // Reading contactCode here records no look, so lists don't use up the viewer's allowance.
  return {
    store_id: shop.store_id,
    member_id: shop.member_id,
    member_name: owner.member_name,
    member_avatar: pictureUrl(owner.avatar),
    store_name: shop.store_name,
    store_label: pictureUrl(shop.store_label),
    store_label_img: shop.store_label,
    store_description: shop.store_description,
    store_type: shop.store_type,
    area_info: areaText(shop.province_id, shop.city_id, shop.area_id),
    provinceid: shop.province_id,
    cityid: shop.city_id,
    areaid: shop.area_id,
    store_address: shop.store_address,
    x_axis: shop.x_axis,
    y_axis: shop.y_axis,
    working_start_time: shop.working_start_time,
    working_end_time: shop.working_end_time,
    distance,
    distance_new: distance ? `${distance}km` : '',
    is_ad: flag(placesOf(shop.member_id).length),
    is_order_assign: flag(!isClosed(shop)),
    is_hezuo: is('cooperates') ? 1 : 0,
    is_hezuo_store: is('cooperates') ? '1' : '2',
    // Neither takes the other's orders then, whoever has said so.
    is_not_hezuo: flag(is('avoids') || isRelated(shop.member_id, viewer?.member_id ?? '', 'avoids')),
    is_black: is('blocks') ? 1 : 0,
    is_can_get_contact: contactCode(shop, viewer),
    wechat_name: owner.wechat,
    is_security_deposit: flag(has.deposit),
    security_deposit_level: depositLevel(owner),
    vip_level: String(vipLevel(owner)),
    name_auth: flag(has.realName),
    is_store_good: flag(has.selected),
    nk_shop_id: shop.nk_shop_id,
    ...goodsOnSale(shop.nk_shop_id),
    credit_points: String(creditOf(shop).total),
    praise_rate: String(shop.praise),
    three_month_order: String(ordersTaken(shop.member_id, 90)),
    on_time_rate: onTimeRate(shop),
    is_limit_im: flag(is('is_limit_im')),
    is_limit_seller_appoint: flag(is('is_limit_seller_appoint')),
  };
}

/** Shops whose name, owner or area fits. */
export const findShops = (fits: (text: string) => boolean): Shop[] =>
  world.shops.filter(
    shop =>
      shop.complete &&
      fits(
        [
          shop.store_name,
          findMember(shop.member_id)?.member_name,
          areaText(shop.province_id, shop.city_id, shop.area_id),
        ].join('\n'),
      ),
  );
/** The area that a list is asked for; '0' stands for any. */
const listedArea = ({text}: Call): Partial<AreaIds> => {
  // Empty texts, '0' and anything that is no number are dropped, so a call with just a province
  // yields an object with province_id alone, and an empty object means everywhere.
  const ids = Object.entries({province_id: text('provinceid'), city_id: text('cityid'), area_id: text('areaid')});
  return Object.fromEntries(ids.filter(([, id]) => Number(id)));
};
/** From where a member sees other shops: his own, else where his phone is. */
export function viewpoint({member, text}: Call): {x: string; y: string} {
  const shop = member && shopOf(member.member_id);
  // The member's own shop wins even when the call brings coordinates.
  return shop
    ? {x: shop.x_axis, y: shop.y_axis}
    : {x: text('x_axis') || text('longitude'), y: text('y_axis') || text('latitude')};
}
/** A shop that is sought for an order is as far as its receiver lives, or his district when that is all we know. */
function seenFrom(call: Call): {x: string; y: string} {
  // The sources go from exact to rough: the order's receiver, then, for an appointed shop, the
  // coordinates sent along, then a point for the area's name. Calls that are neither fall back to
  // the viewer's own position.
  const order = world.orders.find(({order_id}) => order_id === call.text('order_id'));
  if (order) return {x: order.x_axis, y: order.y_axis};
  if (call.text('is_appoint') !== '1') return viewpoint(call);
  if (call.text('x_axis')) return {x: call.text('x_axis'), y: call.text('y_axis')};
  const {province_id = '', city_id = '', area_id = ''} = listedArea(call);
  const {x_axis, y_axis} = pointOf(areaText(province_id, city_id, area_id), '');
  return {x: x_axis, y: y_axis};
}
/** Shops of an area and those that pay for a place in it, or all that a word names. */
function search(call: Call): Shop[] {
  const word = call.text('keyword');
  // A word overrides the area. It is sought in shop name, owner and area, joined by line breaks so
  // that it can't match across the end of one and the start of the next.
  if (word) return findShops(text => text.includes(word));
  const area = listedArea(call);
  // With an empty area every() is true for each shop, so the list then holds all complete shops.
  const isThere = (shop: Shop) => Object.entries(area).every(([key, id]) => shop[key as keyof AreaIds] === id);
  // A paid place lets a shop from elsewhere into the list; incomplete shops stay out even so.
  return world.shops.filter(shop => shop.complete && (isThere(shop) || placeWithin(shop.member_id, area) > 0));
}
/**
 * The 0 keeps a shop without orders in the last year at the end; Math.max of nothing would be
 * minus infinity.
 */
const latest = (shop: Shop) => Math.max(0, ...doneOrders(shop, 365).map(({taken_at}) => taken_at));
/**
 * Keyed by what the app sends as 'order'; the greatest value comes first. Any other text leaves
 * the list to promotedFirst.
 */
const sorts: Record<string, (shop: Shop) => number> = {
  three_month_order: shop => ordersTaken(shop.member_id, 90),
  accept_time: latest,
  agreement_rate: shop => creditOf(shop).total,
};

/** A shop's address may change once in 90 days. */
const LOCKED = 90 * DAY;
/**
 * An address that was never changed counts as changed at 0, so it is free. One changed 10 days ago
 * stays locked for another 80.
 */
const isLocked = ({address_changed_at = 0}: Shop) => address_changed_at + LOCKED > now();
/** Whether it may, and in how many days. */
export const addressState = (shop: Shop) => ({
  is_alter: flag(!isLocked(shop)),
  lest_day: String(Math.max(0, Math.ceil(((shop.address_changed_at ?? 0) + LOCKED - now()) / DAY))),
});
/**
 * changeShop compares exactly these, so a new part of the address has to be added here to fall
 * under the lock.
 */
const addressFields = ['province_id', 'city_id', 'area_id', 'store_address', 'x_axis', 'y_axis'] as const;
/** Changes a shop's profile: new photos are looked at, and the address moves only when it may. */
export function changeShop(shop: Shop, own: Partial<Shop>): void {
  // Fields left undefined don't count as a move, nor does sending the same address again, so a
  // locked shop can still edit the rest.
  const moves = addressFields.some(name => own[name] !== undefined && own[name] !== shop[name]);
  // Checked before anything is written: a forbidden move refuses the whole edit, not just its
  // address.
  need(!moves || !isLocked(shop), '店铺地址90天内只能修改一次');
  // While a photo is under review its remark holds the shop's description, and shopClock reads
  // that to decide.
  const photo = {state: 'review' as const, remark: own.store_description ?? shop.store_description, time: now()};
  const hasNewDoor = own.store_label !== shop.store_label;
  // Compared as joined text, since two arrays with the same names are never equal by ===. A
  // changed order counts as new pictures too.
  const hasNewRooms = String(own.store_environment) !== String(shop.store_environment);
  // Object.assign skips the parts that are false. The rooms get a copy of the photo record,
  // because settlePhoto changes a record in place and tells the door photo by identity; a shared
  // object would settle both at once.
  Object.assign(
    shop,
    own,
    moves && {address_changed_at: now()},
    hasNewDoor && {door_photo: photo},
    hasNewRooms && {rooms_photo: {...photo}},
  );
}
/**
 * A state outside the table reads as '0', like 'none'.
 */
const audit = (state: string, reason: string) => ({
  audit_status: {review: '1', passed: '2', refused: '3', none: '0'}[state] ?? '0',
  audit_reason: reason,
});

/** What the platform says about a shop's pictures. */
const audits = ({door_photo, rooms_photo}: Shop) => ({
  store_logo_audit: audit(door_photo.state, door_photo.remark),
  store_env_audit: audit(rooms_photo?.state ?? 'passed', rooms_photo?.remark ?? ''),
});

/** Shops on a page of the list; the app can't choose. */
const LISTED = 8;
export const shopHandlers: HandlersOf = {
  store_index(call) {
    const {x, y} = seenFrom(call);
    const by = sorts[call.text('order')];
    // A word searches everywhere, so the area mustn't influence the order or the is_ad mark
    // either.
    const area = call.text('keyword') ? {} : listedArea(call);
    // filter makes a new array, so sorting it leaves world.shops in its own order.
    const shops = search(call)
      .filter(shop => standing(findMember(shop.member_id)!).licence)
      .sort(by ? (a, b) => by(b) - by(a) : promotedFirst(area, x, y));
    // Pages count from 1, and smaller numbers are read as 1. Page 2 begins at index 8, and 17
    // shops make 3 pages.
    const at = (Math.max(1, call.number('curpage', 1)) - 1) * LISTED;
    // is_ad is replaced here: shopView marks a shop with any place, while this list marks places
    // within the area asked for.
    return done({
      store_list: shops
        .slice(at, at + LISTED)
        .map(shop => ({...shopView(shop, call.member, x, y), is_ad: flag(placeWithin(shop.member_id, area))})),
      pagecount: Math.ceil(shops.length / LISTED),
    });
  },
  /** Somebody orders from a promoted shop: its place in that area has earned its money. */
  sem_new_update_store_sem_st(call) {
    need(findShop(call.text('store_id')), '店铺不存在');
    return done();
  },
  store_store_info({me, text}) {
    const shop = shopOf(me.member_id);
    // A named shop must be the member's own; without a name the call goes on to the member's data.
    need(!text('store_id') || shop?.store_id === text('store_id'), '店铺不存在');
    const member_info = {
      member_name: me.member_name,
      member_truename: me.truename,
      member_mobile: me.mobile,
      backup_mobiles: me.spare_phones.map(({mobile}) => mobile),
      default_mobile: me.spare_phones.find(({is_default}) => is_default)?.mobile ?? me.mobile,
      member_qq: me.qq,
      member_wechat: me.wechat,
      member_avatar: pictureUrl(me.avatar),
      member_avatar_old: me.avatar,
    };
    // Without store_id the shop is left out even when the member has one.
    if (!shop || !text('store_id')) return done({store_info: {}, member_info});
    const {store_name, store_type, store_description, store_label, store_environment} = shop;
    const {store_address, x_axis, y_axis, working_start_time, working_end_time} = shop;
    // store_label_img and img_array hold stored names, while store_label and store_environment
    // hold addresses for showing them.
    return done({
      store_info: {
        ...{store_name, store_type, store_description, store_address, x_axis, y_axis},
        ...{working_start_time, working_end_time},
        store_label: pictureUrl(store_label),
        store_label_img: store_label,
        store_environment: store_environment.map(pictureUrl),
        img_array: store_environment,
        area_info: areaText(shop.province_id, shop.city_id, shop.area_id),
        provinceid: shop.province_id,
        cityid: shop.city_id,
        areaid: shop.area_id,
        address_type: flag(!isLocked(shop)),
        edit_area_time: shop.address_changed_at ?? '',
        orders_area_name: noticeAreas(shop).map(placeName),
      },
      member_info,
      ...audits(shop),
    });
  },
  store_get_store_audit({me}) {
    const shop = shopOf(me.member_id);
    return done(shop && audits(shop));
  },
  /** Changes a shop, opens one when none is named, or changes only the member's own data. */
  store_store_edit(call) {
    const {me, text, params} = call;
    // The shop is looked up only when the call names one; otherwise it stays undefined until a new
    // one is made below.
    let shop = text('store_id') ? shopOf(me.member_id) : undefined;
    // Both sides are undefined when no shop is named, which passes; a store_id other than that of
    // the member's own shop is refused.
    need(shop?.store_id === (text('store_id') || undefined), '店铺不存在');
    const isProfile = ['store_name', 'member_truename', 'member_qq'].some(name => params[name] !== undefined);
    // Editing an existing shop takes the right to its settings; opening one or changing personal
    // data takes the profile right. A call with just an avatar needs neither.
    need(!isProfile || call.may(shop && params.store_name !== undefined ? 'store_setting' : profileLimit), NO_LIMIT);
    // The presence of store_name marks a shop edit. Sent but empty, it still enters here and is
    // refused as incomplete.
    if (params.store_name !== undefined) {
      const known = shop ? [shop.store_label, ...shop.store_environment] : [];
      const label = pictureNames(params.store_label, known);
      need(text('store_name') && text('area_info') && label.length, '请完善店铺资料');
      // sentPlace asks by the names of the records, and the small table turns these into the names
      // the app sends; other names go through unchanged.
      const place = {
        ...sentPlace(name => text({province_id: 'provinceid', city_id: 'cityid', area_id: 'areaid'}[name] ?? name)),
        store_address: text('store_address'),
        x_axis: text('x_axis'),
        y_axis: text('y_axis'),
      };
      const own = {
        store_name: text('store_name'),
        store_label: label[0],
        store_environment: pictureNames(params.store_environment, known),
        store_description: text('store_description'),
        store_type: text('store_type') || '0',
        ...place,
        working_start_time: text('working_start_time') || '09:00',
        working_end_time: text('working_end_time') || '21:00',
        complete: true,
      };
      if (shop) changeShop(shop, own);
      else {
        // The door photo starts under review, while rooms_photo is left out and so reads as passed
        // in audits. address_changed_at is missing too, so the first move is free at any time.
        shop = {
          ...own,
          store_id: newId(),
          member_id: me.member_id,
          store_mobile: me.mobile,
          door_photo: {state: 'review', remark: own.store_description, time: now()},
          selected: false,
          closed: false,
          deal_point: 30,
          refund_point: 20,
          idle_point: 0,
          trading_score: 60,
          praise: 100,
          nk_shop_id: 0,
          order_areas: districtsAround(place).map(({area_id}) => area_id),
        };
        world.shops.push(shop);
      }
    }
    if (params.member_avatar) me.avatar = pictureName(params.member_avatar);
    if (params.member_truename !== undefined) me.truename = text('member_truename');
    // QQ and WeChat are saved as a pair whenever member_qq is sent, so a call has to bring both.
    if (params.member_qq !== undefined) Object.assign(me, {qq: text('member_qq'), wechat: text('member_wechat')});
    return done({store_id: shop?.store_id ?? ''}, '保存成功');
  },

  seller_new_get_nk_shop_id: ({text}) => done({shop_id: shopOf(text('member_id'))?.nk_shop_id ?? 0}),
  store_add_hezuo(call) {
    relate(call.me, call.text('store_member_id'), 'cooperates');
    return done(undefined, '已添加为合作店');
  },
  store_cancel_hezuo(call) {
    part(call.me, [call.text('store_member_id')], 'cooperates');
    return done(undefined, '已从合作店中删除');
  },
  store_not_cooperative_create(call) {
    relate(call.me, call.text('store_member_id'), 'avoids', call.text('black_reason'));
    return done(undefined, '已添加为不合作店铺');
  },
  store_not_cooperative_cancel(call) {
    const ids = [...call.ids('store_member_id'), ...call.ids('member_id')];
    // At least one of the ids must be avoided by this member himself; a row set by the other side
    // is not his to remove.
    need(
      ids.some(id => isRelated(call.me.member_id, id, 'avoids')),
      '是对方将您设为不合作店铺，只能由对方取消',
    );
    part(call.me, ids, 'avoids');
    return done(undefined, '已取消');
  },
  store_not_cooperative_list(call) {
    const rows = world.relations.filter(({member_id, kind}) => member_id === call.me.member_id && kind === 'avoids');
    return done(
      page(call, rows, ({other_id, time, reason}) => {
        // A member without a shop still gets a row, with empty shop fields and his avatar as the
        // label.
        const shop = shopOf(other_id);
        const other = findMember(other_id)!;
        return {
          ...(shop
            ? {...shopView(shop, call.me), store_id_new: shop.store_id}
            : {store_id: '', store_id_new: '', store_name: '', store_label: pictureUrl(other.avatar)}),
          member_id: other_id,
          member_name: other.member_name,
          black_time: dateText(time, 16),
          black_reason: reason,
        };
      }),
    );
  },

  member_black_black_info: ({me, text}) =>
    done({
      reasons: ['配送超时', '花材质量差', '态度恶劣', '恶意退单', '其他'].map((name, at) => ({
        id: String(at + 1),
        name,
      })),
      ...Object.fromEntries(blockSettings.map(kind => [kind, flag(isRelated(me.member_id, text('member_id'), kind))])),
    }),
  member_black_black_add(call) {
    need(call.text('black_type'), '请选择拉黑原因');
    const other = call.text('member_id');
    relate(call.me, other, 'blocks', call.text('black_reason'));
    // Every setting is written on each call, on or off, so blocking somebody again updates the
    // settings although relate leaves the existing block as it is.
    for (const kind of blockSettings)
      if (call.text(kind) === '1') relate(call.me, other, kind);
      else part(call.me, [other], kind);
    return done(undefined, '已拉黑');
  },
  member_black_black_cancel(call) {
    // The settings go together with the block, or they would stay in force without it.
    for (const kind of ['blocks', ...blockSettings] as const) part(call.me, call.ids('black_ids'), kind);
    return done(undefined, '已取消拉黑');
  },
  /** `is_black_quilt` '1': the shop blocks whoever asks, and takes no orders for itself alone from him. */
  member_black_is_black(call) {
    const shop = findShop(call.text('black_store_id'));
    // A shop that is found takes precedence over member_id.
    const other = shop?.member_id ?? call.text('member_id');
    return done({
      is_black_quilt: flag(isRelated(other, call.me.member_id, 'is_limit_seller_appoint')),
      is_black: flag(isRelated(call.me.member_id, other, 'blocks')),
    });
  },
  /** A text when the shop is full on that day. */
  store_check_store_max_num(call) {
    const shop = findShop(call.text('store_id'));
    // Counts orders that are taken and not yet further along, due on the day whose text pay_date
    // begins.
    const due = world.orders.filter(
      ({to_id, order_state, delivery_date}) =>
        to_id === shop?.member_id &&
        order_state === OrderState.taken &&
        delivery_date.startsWith(call.text('pay_date')),
    );
    // The fifth such order already makes the shop full; with four the text stays empty.
    const isFull = due.length >= MOST_A_DAY;
    return done({festival_txt: isFull ? '该花店当天的订单较多，可能无法按时送达，建议您选择其他花店或日期。' : ''});
  },
};

/** A shop's photos are looked at within a minute; a text with "驳回" is turned down. */
export function shopClock(): void {
  // Only photos under review are touched, and settling ends that state, so a refusal is reported
  // once. A shop without rooms_photo is skipped for that part.
  for (const shop of world.shops)
    for (const photo of [shop.door_photo, shop.rooms_photo])
      if (photo?.state === 'review' && photo.time + 60 <= now())
        settlePhoto(shop, photo, !photo.remark.includes('驳回'), '照片不清晰');
}
/** Without a door photo a shop takes no orders, so it is told of a refusal. */
function settlePhoto(shop: Shop, photo: Certification, passes: boolean, reason: string): void {
  // The remark changes its role here: from the description under review to the reason for a
  // refusal, or '' after a pass.
  Object.assign(photo, {state: passes ? 'passed' : 'refused', remark: passes ? '' : reason});
  // Room photos are refused without a notice. The identity test works because callers hand over
  // the shop's own record.
  if (!passes && photo === shop.door_photo)
    notify(shop.member_id, '门头照未通过', `${reason || '照片不清晰'}，请重新上传门头照后再接单。`);
}

export const shopDecisions: Record<string, Decision> = {
  /** The shop's door photo, by its member. */
  door_photo(id, outcome, text) {
    // The id is a member's and not a shop's. Any outcome but 'pass' refuses the photo, whatever
    // state it is in, and a member without a shop is passed over.
    const shop = shopOf(id);
    if (shop) settlePhoto(shop, shop.door_photo, outcome === 'pass', text);
  },
};
