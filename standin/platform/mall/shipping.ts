/*
 * Serves the supplier's side of shipping: it fills the form, lists the couriers, and sends an
 * order off by carrier, by the seller's own courier or with logistics typed by hand. The three
 * ways of sending share one path: `toShip` fetches the order and refuses it if it cannot go out,
 * the handler checks its form, and `send` works out what is returned to the buyer and hands all of
 * it to `ship`. The handlers change nothing on the order themselves before that last step, so
 * checks belong ahead of it.
 */
import type {ordersApi} from '../../../src/Page/Supplier/orders/api';
import {HcOrderType} from '../../../src/Page/Supplier/orders/records';
import {type Call, done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {cents} from '../money/account';
import {pictureName} from '../pictures';
import {now} from '../world';
import {companyId} from './freight';
import {openRefundOf, ship} from './orderFlow';
import {returnedBy} from './orderMoney';
import type {Cartons, MallOrder, Shipment} from './orderRecords';
import {ownOrder} from './orders';
import {findStall, ownStall} from './stalls';

const PHONE = /^1\d{10}$/;

/** A shop that sells without a stall has set nothing for what it ships. */
const cartonsOf = ({supplier_id}: Member) => findStall(supplier_id)?.pack_fees ?? [];

/** An order that can be shipped now; a second request finds it shipped. */
function toShip(call: Call): MallOrder {
  // The first check that fails gives the answer, so an order that is already shipped and also has
  // an open refund is reported as shipped.
  const order = ownOrder(call);
  need(order.order_state === '2', '该订单已发货，请勿重复操作');
  need(!openRefundOf(order), '买家申请了退款，请先处理');
  need(!order.is_forming, '该团购还未成团，成团后即可发货');
  need(order.way !== 'pickup', '该订单由买家到店自提，无需发货');
  return order;
}

/** Counts by id, as the form sends them. */
const countsIn = (sent: unknown) =>
  Object.entries((typeof sent === 'object' && sent) || {}).map(([id, count]) => ({
    id,
    count: Math.floor(Number(count)),
  }));

/** Undefined when none are named: then those that the buyer has paid for were used. */
function boxesIn({params, me}: Call, order: MallOrder): Cartons[] | undefined {
  // The order's own boxes count as known beside the seller's present list, so a size that was
  // deleted after the purchase can still be named.
  const known = [...cartonsOf(me), ...order.boxes];
  const sent = countsIn(params.packing_box);
  if (!sent.length) return undefined;
  return sent.map(({id, count}) => {
    need(
      known.some(({pack_fee_id}) => pack_fee_id === id),
      '箱子规格不存在或已删除',
    );
    // `countsIn` has rounded down by now: '2.7' counts as 2, while '0.5' becomes 0 and is refused.
    // Text that is no number becomes NaN, which fails this comparison as well.
    need(count > 0, '请输入箱子数量');
    return {pack_fee_id: id, count};
  });
}
/**
 * Without the flag '1' the list of missing goods is ignored, even if the form sent one.
 */
function missingIn({params, text}: Call, order: MallOrder): Shipment['missing'] {
  if (text('out_of_stock') !== '1') return [];
  const missing = countsIn(params.out_of_stock_flowers).map(({id, count}) => {
    const line = order.goods.find(({goods_id}) => goods_id === id);
    need(line, '缺货花材不在该订单中');
    need(count > 0, '请输入缺货数量');
    need(count <= line.count, `${line.goods_name}最多缺货${line.count}件`);
    return {goods_id: id, count};
  });
  // At least one piece must remain. With lines of 10 and 5, missing 10 and 4 passes because one
  // piece is left; missing 10 and 5 is refused. A line that is not named counts as having nothing
  // missing.
  const left = order.goods.some(
    ({goods_id, count}) => count > (missing.find(m => m.goods_id === goods_id)?.count ?? 0),
  );
  need(left, '花材全部缺货时无法发货，请联系买家申请退款');
  return missing;
}

/**
 * Who carries the goods. Details that do not apply are empty strings, not absent.
 */
type How = Pick<Shipment, 'carrier' | 'waybill' | 'driver' | 'mobile'>;
/** Ships it; what the form does not ask for counts as paid rightly. */
function send(
  call: Call,
  order: MallOrder,
  how: How,
  own: {freight?: number; boxes?: Cartons[]; missing?: Shipment['missing']} = {},
) {
  // `boxes` stays undefined when none were named, so `returnedBy` can tell that case apart; the
  // shipment itself falls back to the order's boxes. The actual freight goes into the sum returned
  // but not into the shipment.
  const {missing = [], boxes} = own;
  const returned = returnedBy(order, {...own, missing}, cartonsOf(call.me));
  const voucher = pictureName(call.text('delivery_vouchers'));
  ship(order, {...how, time: now(), boxes: boxes ?? order.boxes, missing, voucher, returned});
  return done(undefined, '已发货');
}

/** Carriers that take the order's kind of goods, the one that was charged first. */
function carriersFor(order: MallOrder, {supplier_id}: Member) {
  const names = (findStall(supplier_id)?.freight ?? [])
    .filter(({type, is_enabled}) => is_enabled && Number(type) === order.goods_type)
    .map(({logistics_company}) => logistics_company);
  // A Set keeps the order of insertion, so the charged carrier stays first and appears once, even
  // if its template is now disabled. An order without a carrier has an empty name, which the
  // filter drops.
  return [...new Set([order.logistics_company, ...names])].filter(Boolean);
}

/** What a supplier sends off. */
export const shippingHandlers: HandlersOf<typeof ordersApi> = {
  hcs_orders_shipPageData(call) {
    const order = ownOrder(call);
    return done({
      deploy_express_delivery: carriersFor(order, call.me).map(logistics_company => ({
        logistics_company,
        appoint_id: companyId(logistics_company),
      })),
      pack_fee_list: cartonsOf(call.me).map(({cities: _, ...fee}) => fee),
      goods_list: order.goods.map(({goods_id, goods_name}) => ({goods_id, goods_name})),
    });
  },
  hcs_seller_city_order_getCourierList: ({me}) => done({list: ownStall(me).couriers}),
  hcs_orders_delivery(call) {
    const {text, me} = call;
    const order = toShip(call);
    const carrier = text('logistics_company_name');
    // Checked against the same list that the form was filled from, but built anew, so a carrier
    // disabled in the meantime is refused unless the order was charged with it.
    need(carriersFor(order, me).includes(carrier), '请选择物流公司名称');
    need(text('delivery_vouchers'), '请上传物流凭证');
    // Other kinds of goods need just carrier, voucher and waybill. They leave here, so freight,
    // cartons and missing goods are not read for them.
    if (order.goods_type !== 1) {
      need(text('waybill_number'), '请输入运单号');
      return send(call, order, {carrier, waybill: text('waybill_number'), driver: '', mobile: ''});
    }
    const freight = cents(text('actual_freight'));
    need(freight > 0, '请输入实际运费');
    const hasWaybill = text('is_wabill') === '1';
    need(!hasWaybill || text('waybill_number'), '请输入物流单号');
    need(hasWaybill || (text('courier_name') && PHONE.test(text('courier_mobile'))), '请输入联系人和联系方式');
    // Keeps one way to trace the goods, waybill or driver, and blanks the other even if the form
    // sent both.
    const how = hasWaybill
      ? {waybill: text('waybill_number'), driver: '', mobile: ''}
      : {waybill: '', driver: text('courier_name'), mobile: text('courier_mobile')};
    return send(
      call,
      order,
      {carrier, ...how},
      {freight, boxes: boxesIn(call, order), missing: missingIn(call, order)},
    );
  },
  hcs_orders_cityDelivery(call) {
    const {text, me} = call;
    const order = toShip(call);
    // Looked up among the seller's own couriers, so the id of another shop's courier finds
    // nothing. The shipment takes the name and number, not the id.
    const courier = ownStall(me).couriers.find(({id}) => id === text('courier_id'));
    need(courier, '请选择配送员');
    need(text('delivery_vouchers'), '请上传物流凭证');
    const how = {carrier: '商家配送', waybill: '', driver: courier.courier_name, mobile: courier.courier_mobile};
    return send(call, order, how, {boxes: boxesIn(call, order), missing: missingIn(call, order)});
  },
  hcs_receive_orders_sendOrder(call) {
    const {text} = call;
    const order = toShip(call);
    // This short form asks for neither cartons nor missing goods, so it is open to these two order
    // types alone.
    need([HcOrderType.require, HcOrderType.Surplus].includes(order.order_type as 1), '请填写完整的发货信息');
    need(text('logistics'), '请输入快递/物流名称');
    need(text('logistics_number') || text('mobile'), '请输入运单号或联系方式');
    const how = {carrier: text('logistics'), waybill: text('logistics_number'), driver: '', mobile: text('mobile')};
    return send(call, order, how);
  },
};
