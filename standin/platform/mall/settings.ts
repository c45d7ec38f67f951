/*
 * Keeps what a wholesaler sets for its shop: address, ways of delivery with their fees, couriers,
 * notices and the address for returns, along with its credit score. Most handlers fetch the
 * caller's stall with ownStall, check the input with need, and only then write to the stall. Small
 * view functions shape the stall for reading, and feeIn and freeIn check the nested delivery
 * settings on their way in. The score isn't stored but summed from the credit entries, to which
 * supplierCreditClock adds what has been regained.
 */
import type {settingsApi} from '../../../src/Page/Supplier/settings/api';
import {deliveryFeeFields} from '../../../src/Page/Supplier/settings/records';
import {type Besides, done, type HandlersOf, need, opensTo, page, type Row} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {placeName, sentPlace} from '../places/tree';
import {DAY, dateText, newId, now, world} from '../world';
import type {Wholesaler} from './records';
import type {DeliveryFee} from './settingsRecords';
import {findStall, ownStall} from './stalls';

/**
 * The flag as the number 1 or 0, also for lengths and objects: an empty list's length gives 0.
 */
const bit = (value: unknown) => (value ? 1 : 0);

/**
 * Adds the place names beside the stored ids. Without an address it gives undefined, which spreads
 * into nothing.
 */
const addressView = ({address}: Wholesaler) =>
  address && {
    ...address,
    province: placeName(address.province_id),
    city: placeName(address.city_id),
    area: placeName(address.area_id),
  };
/**
 * Shared by the two handlers that read the delivery settings, so that both show the switches
 * alike; a fee not yet set goes out as an empty object.
 */
const configView = (stall: Wholesaler) => ({
  self_pickup_open: bit(stall.self_pickup_open),
  delivery_open: bit(stall.delivery_open),
  city_logistics_open: bit(stall.city_logistics_open),
  delivery_config: stall.delivery_fee ?? {},
});

/**
 * The names are the same in the request and on the stall, which lets one loop read, check and
 * store them.
 */
type Switch = 'self_pickup_open' | 'delivery_open' | 'city_logistics_open';
/** What each way needs before it can be offered. */
const needed: Record<Switch, (stall: Wholesaler) => void> = {
  // These checks look at the stall as saved, not at the request, so the address, fee or freight
  // has to be stored before its switch is turned on.
  self_pickup_open: ({address}) => need(address, '请先设置店铺地址'),
  delivery_open: ({delivery_fee}) => need(delivery_fee, '请先设置配送费用'),
  city_logistics_open: ({freight}) => need(freight.length, '请先设置物流费用'),
};

function feeIn(sent: Row): DeliveryFee {
  // Only the known fields are taken over, each as trimmed text; one that is missing becomes empty
  // and is refused.
  const fee = Object.fromEntries(deliveryFeeFields.map(field => [field, String(sent[field] ?? '').trim()]));
  need(
    Object.values(fee).every(text => text && Number(text) >= 0),
    '请输入完整的运费配置信息',
  );
  // The check above lets 0 through, which is fine for a fee but not for the size of a step or the
  // farthest distance.
  need(Number(fee.add_weight) > 0 && Number(fee.add_distance) > 0, '每增加的重量和距离必须大于0');
  need(Number(fee.max_distance) > 0, '最远配送距离必须大于0');
  return fee as DeliveryFee;
}
function freeIn(sent: Row) {
  // Type 1 is free from an amount, 2 within a distance, and 3 needs both; anything else counts as
  // 1.
  const free_type = [2, 3].includes(Number(sent.free_type)) ? Number(sent.free_type) : 1;
  const [free_amount, free_distance] = [String(sent.free_amount ?? ''), String(sent.free_distance ?? '')];
  // Each value is asked for only where the type uses it: type 2 passes with no amount and type 1
  // with no distance. Both texts are still stored as sent.
  need(free_type === 2 || free_amount, '请输入包邮金额');
  need(free_type === 1 || free_distance, '请输入多少距离包邮');
  need(free_type === 2 || Number(free_amount) > 0, '包邮金额必须大于0');
  need(free_type === 1 || Number(free_distance) > 0, '包邮距离必须大于0');
  return {free_type, free_amount, free_distance};
}

/** Points lost with a supplier's own goods come back after a week. */
const REGAINED = 7 * DAY;
const FULL = 12;
/**
 * Starts from the full 12 and adds the signed entries: a loss of 2 leaves 10, and its return a
 * week later brings back 12.
 */
export const creditOf = ({credit}: Wholesaler) => FULL + credit.reduce((sum, {points}) => sum + points, 0);
export function supplierCreditClock(): void {
  for (const stall of world.wholesalers)
    for (const loss of stall.credit)
      if (loss.points < 0 && !loss.regained && loss.time + REGAINED <= now()) {
        // The mark keeps a loss from being given back again on the next run. The entry pushed
        // below joins the list being walked, but its points are positive, so the loop passes over
        // it.
        loss.regained = true;
        // Dated exactly a week after the loss and not at the present, so the date is right even if
        // the clock runs late.
        stall.credit.push({
          points: -loss.points,
          reason: '信誉分恢复',
          order_sn: loss.order_sn,
          time: loss.time + REGAINED,
        });
      }
}

/**
 * Looks only among the caller's own couriers, so another shop's id is refused. It returns the
 * stored object itself, which editing writes into and deleting compares by identity.
 */
const ownCourier = (me: Member, id: string) => {
  const courier = ownStall(me).couriers.find(each => each.id === id);
  need(courier, '该配送员不存在或已删除');
  return courier;
};
const noticeText = (text: (name: string) => string) => {
  // Exactly 500 characters still pass.
  need(text('notice_content').length <= 500, '公告不能超过500字');
  return text('notice_content');
};

/** What a wholesaler says once about its shop. Freight and cartons stand by themselves. */
export const settingsHandlers: HandlersOf<typeof settingsApi> & Besides<'standin_mall_return_address'> = {
  /** Read, and changed, on the mall's own page. */
  standin_mall_return_address: opensTo('supplier_tools', ({me, params, text}) => {
    const stall = ownStall(me);
    // One call serves for both: without an address in the request it reads. An address sent empty
    // still counts as saving and is refused below.
    if (!('address' in params)) return done(stall.return_address ?? {});
    const [name, mobile, address] = [text('name'), text('mobile'), text('address')];
    need(name, '请输入收件人');
    need(/^\d{11}$/.test(mobile), '请输入正确的联系电话');
    need(address, '请输入退货地址');
    stall.return_address = {name, mobile, address};
    return done(undefined, '保存成功');
  }),

  hc_supplier_user_supplierDetail({me, text}) {
    // Any shop can be asked about by its id; without one it is the caller's own. The answer holds
    // only flags for what has been set up, not the settings themselves.
    const stall = findStall(text('supplier_id') || me.supplier_id);
    need(stall, '店铺不存在');
    const {address, self_pickup_open, delivery_open, city_logistics_open, pack_fees, sells_unpacked} = stall;
    // Selling unpacked counts as having settled the packaging, since such a shop needs no carton
    // fees.
    return done({
      supplier_info: {
        is_set_address: bit(address),
        is_open_delivery_config: bit(self_pickup_open || delivery_open || city_logistics_open),
        is_set_package: bit(pack_fees.length || sells_unpacked),
      },
    });
  },
  hcs_city_deliveryOption({me}) {
    const stall = ownStall(me);
    // Whether there is freight goes out as the text '1' or '0', unlike the numeric flags beside
    // it.
    return done({
      ...configView(stall),
      address_config: {is_set_address: bit(stall.address), ...addressView(stall)},
      is_have_logistics: stall.freight.length ? '1' : '0',
    });
  },
  hc_supplier_api_getSupplierDeliveryConfig({me}) {
    const stall = ownStall(me);
    return done({
      ...configView(stall),
      free_shipping_open: bit(stall.is_delivery_free),
      free_shipping_config: stall.free_delivery ?? {},
      starting_price: yuan(stall.starting_price),
      yy_start_hour: stall.hours[0],
      yy_end_hour: stall.hours[1],
    });
  },
  /** Only what is sent changes, and nothing before all of it was looked at. */
  hc_supplier_api_editSupplierDeliveryConfig({me, params, text, number}) {
    const stall = ownStall(me);
    // Collects the changes apart from the stall. If a later check fails, the stall hasn't been
    // touched.
    const next: Partial<Wholesaler> = {};
    for (const name of Object.keys(needed) as Switch[]) {
      if (!(name in params)) continue;
      // Only turning a way on has a condition; turning it off always works.
      if (number(name) === 1) needed[name](stall);
      next[name] = number(name) === 1;
    }
    if (params.delivery_config) next.delivery_fee = feeIn(params.delivery_config as Row);
    if ('free_shipping_open' in params) next.is_delivery_free = number('free_shipping_open') === 1;
    if (params.free_shipping_config) next.free_delivery = freeIn(params.free_shipping_config as Row);
    // Yuan are stored as cents, and a negative price becomes 0.
    if ('starting_price' in params) next.starting_price = Math.max(0, cents(text('starting_price')));
    const hours: [string, string] = [text('yy_start_hour'), text('yy_end_hour')];
    // Hours change only as a pair; if one is missing, the old ones stay. A new array replaces the
    // old one, which other stalls may share.
    if (hours[0] && hours[1]) next.hours = hours;
    Object.assign(stall, next);
    return done(undefined, '保存成功');
  },
  hc_supplier_api_editSupplierAddress({me, text}) {
    const place = sentPlace(text);
    // Province and city are required, while the area may be left empty.
    need(place.province_id && place.city_id, '请选择店铺所在的城市');
    need(text('name'), '请选择店铺地址');
    // Empty text gives 0 and other text NaN, so this one test catches both.
    need(Number(text('x_axis')) && Number(text('y_axis')), '请在地图上选择店铺地址');
    const point = {x_axis: text('x_axis'), y_axis: text('y_axis')};
    ownStall(me).address = {...place, name: text('name'), detail: text('detail'), ...point};
    return done(undefined, '保存成功');
  },

  hcs_city_getDeliveryPeople: call => done(page(call, ownStall(call.me).couriers)),
  hcs_city_editDeliveryPeople({me, text}) {
    const [courier_name, courier_mobile] = [text('courier_name'), text('courier_mobile')];
    need(courier_name, '请输入配送员姓名');
    need(/^\d{11}$/.test(courier_mobile), '请输入正确的电话号码');
    // With an id the courier is changed in place and keeps its id; without one a new courier is
    // added.
    if (text('id')) Object.assign(ownCourier(me, text('id')), {courier_name, courier_mobile});
    else ownStall(me).couriers.push({id: newId(), courier_name, courier_mobile});
    return done(undefined, '保存成功');
  },
  hcs_city_delDeliveryPeople({me, text}) {
    const courier = ownCourier(me, text('id'));
    const stall = ownStall(me);
    // ownCourier has already refused an unknown id, so exactly the courier found is taken out.
    stall.couriers = stall.couriers.filter(each => each !== courier);
    return done(undefined, '已删除');
  },

  // Newest first by the order of adding. Editing a notice renews its time but doesn't move it in
  // the list.
  hcs_notice_getNoticeList: call =>
    done(
      page(call, [...ownStall(call.me).notices].reverse(), ({notice_id, notice_content}) => ({
        notice_id,
        notice_content,
      })),
    ),
  hcs_notice_addNotice({me, text}) {
    const notice_content = noticeText(text);
    ownStall(me).notices.push({notice_id: newId(), notice_content, time: now()});
    return done(undefined, '创建成功');
  },
  hcs_notice_editNotice({me, text}) {
    const notice = ownStall(me).notices.find(({notice_id}) => notice_id === text('notice_id'));
    need(notice, '该公告不存在或已删除');
    // The text is checked before anything is assigned, so one that is too long leaves the old
    // notice whole.
    Object.assign(notice, {notice_content: noticeText(text), time: now()});
    return done(undefined, '修改成功');
  },
  hcs_notice_delNotice({me, text}) {
    const stall = ownStall(me);
    // Without this check, deleting an unknown id would change nothing and still report success.
    need(
      stall.notices.some(({notice_id}) => notice_id === text('notice_id')),
      '该公告不存在或已删除',
    );
    stall.notices = stall.notices.filter(({notice_id}) => notice_id !== text('notice_id'));
    return done(undefined, '已删除');
  },

  hc_supplier_api_creditScoreFollow: ({me}) => done({supplier: {credit_score: creditOf(ownStall(me))}}),
  hc_supplier_api_getCreditScoreList(call) {
    // Sorted by time and not just reversed, since a regained entry is dated back and may be added
    // after later ones. The copy keeps the stored order.
    const newest = [...ownStall(call.me).credit].sort((a, b) => b.time - a.time);
    // The sign moves into op_type: a loss of 2 goes out as type 1 with a score of 2, and its
    // return as type 2 with a score of 2.
    return done(
      page(call, newest, ({points, reason, order_sn, time}) => ({
        reduction_type: reason,
        add_time: dateText(time, 16),
        op_type: points < 0 ? 1 : 2,
        op_score: Math.abs(points),
        order_sn,
      })),
    );
  },
};
