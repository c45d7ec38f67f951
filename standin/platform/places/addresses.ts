/*
 * Answers calls about a member's address book and about places on the map. The book lives in
 * `world.consignees`, where entries of all members lie together, so its handlers compare
 * `member_id` before they show, change or remove one. Places found by name are also remembered in
 * `named`, which a later lookup by position reads back.
 */
import {OrderState} from '../../../src/model/order';
import {done, type HandlersOf, need} from '../answers';
import {yuan} from '../money/account';
import {newId, shopOf, world} from '../world';
import {readAddressText} from './addressText';
import {locate, metresBetween, nearest, type Spot} from './spots';
import {areaText} from './tree';

/**
 * Coordinates become text with six decimals, so `isNear` has to turn them into numbers again. `pt`
 * and `location` are one shared object.
 */
const place = (spot: Spot, name: string, address: string) => {
  const point = {latitude: spot.y.toFixed(6), longitude: spot.x.toFixed(6)};
  return {name, address, province: spot.province, city: spot.city, area: spot.area, pt: point, location: point};
};

type Found = ReturnType<typeof place>;
/** Places that were found by their names lately: a map knows them by position too. */
let named: Found[] = [];
/**
 * `KEPT` counts remembered places, `NEAR` is in metres.
 */
const [KEPT, NEAR] = [60, 30];
const isNear = ({location}: Found, x: number, y: number) =>
  metresBetween([Number(location.longitude), Number(location.latitude)], [x, y]) < NEAR;

/** Receivers' addresses, and places by name or position. */
export const addressHandlers: HandlersOf = {
  address_address_list({me, text}) {
    const word = text('keyword');
    return done(
      world.consignees
        .filter(({member_id}) => member_id === me.member_id)
        .map(({member_id: _, ...entry}) => ({
          ...entry,
          area: areaText(entry.province_id, entry.city_id, entry.area_id),
        }))
        .filter(({name, phone, area, address, address_detail}) =>
          `${name}\n${phone}\n${area}${address}${address_detail}`.includes(word),
        ),
    );
  },
  /** Answers the entry's id. */
  address_change_address({me, text}) {
    need(text('name') && text('province_id'), '请填写收货人信息');
    const fields = [
      'name',
      'phone',
      'address',
      'address_detail',
      'province_id',
      'city_id',
      'area_id',
      'latitude',
      'longitude',
    ];
    const entry = Object.fromEntries(
      fields.map(field => [field, text(field)]),
    ) as unknown as (typeof world.consignees)[number];
    // An id that is unknown or belongs to another member finds nothing here, so the call then adds
    // a new entry under a fresh id.
    const old = world.consignees.find(({id, member_id}) => id === text('id') && member_id === me.member_id);
    const id = old?.id ?? newId();
    if (old) Object.assign(old, entry);
    else world.consignees.unshift({...entry, id, member_id: me.member_id});
    return done(id, '保存成功');
  },
  address_del_address(call) {
    const ids = call.ids('id');
    world.consignees = world.consignees.filter(
      ({id, member_id}) => member_id !== call.me.member_id || !ids.includes(id),
    );
    return done(undefined, '删除成功');
  },
  address_get_infos({me, text}) {
    // The shop's city goes before the member's own; it decides which district is meant when the
    // text names no city.
    const read = readAddressText(text('address'), (shopOf(me.member_id) ?? me).city_id);
    need(read.name || read.phone || read.province?.area_id || read.detail, '没有识别到地址，请检查后重试');
    return done(read);
  },
  zq_index_new_get_recommend_address({text}) {
    if (Number(text('x_axis')) && Number(text('y_axis'))) {
      const [x, y] = [Number(text('x_axis')), Number(text('y_axis'))];
      // The area names come from the nearest known point, but the position stays the one asked
      // for. The made-up places then lie 0, 0.0005 and 0.001 degrees further east.
      const spot = {...nearest(x, y), x, y};
      const around = ['中心花园', '文化广场', '商务大厦'].map((name, at) =>
        place({...spot, x: x + at / 2000}, `${spot.area}${name}`, `${spot.area}中心路${at + 1}号`),
      );
      return done([...named.filter(found => isNear(found, x, y)), ...around]);
    }
    const names = text('area_info').split(/\s+/).filter(Boolean);
    const near = names.at(-1) ?? '';
    // Only the last word counts. With no word and the area "浙江省 杭州市 西湖区", the name becomes
    // "西湖区政府".
    const word = text('receive_address').split(/\s+/).at(-1) || '政府';
    const name = word === '政府' ? near + word : word;
    const found = ['', '（北门）', '附近'].map(end =>
      place(locate(names, name + end), name + end, (name.startsWith(near) ? '' : near) + name + end),
    );
    // Newest places come first and replace older ones of the same name; beyond 60 the oldest drop
    // out.
    named = [...found, ...named.filter(old => found.every(each => each.name !== old.name))].slice(0, KEPT);
    return done(found);
  },
  /** What comparable orders of the province cost on average; '' without any. */
  flower_get_goods_avg_price({text}) {
    const words = text('goods_desc');
    // Goods without a material are passed over, because `includes('')` would match any
    // description.
    const orders = world.orders.filter(
      ({province_id, paid_at, order_state, goods}) =>
        paid_at &&
        order_state !== OrderState.cancelled &&
        province_id === text('province_id') &&
        goods.some(({material}) => material && words.includes(material)),
    );
    const sum = orders.reduce((total, {order_amount}) => total + order_amount, 0);
    return done(orders.length ? yuan(Math.round(sum / orders.length)) : '');
  },
};
