import type {Cents} from '../members/records';
import {cents} from '../money/account';
import type {Cartons, MallOrder, OrderLine, Returned, Shipment} from './orderRecords';
import {amountOf} from './price';
import type {PackFee} from './settingsRecords';

const sum = (amounts: readonly Cents[]): Cents => amounts.reduce((total, amount) => total + amount, 0);

const priceOfGoods = ({goods}: MallOrder): Cents => sum(goods.map(({price, count}) => price * count));
/** What the buyer has paid for goods at this price: a coupon takes the same share off all of them. */
const paidFor = (order: MallOrder, price: Cents): Cents =>
  price - (order.discount ? Math.round((price * order.discount) / priceOfGoods(order)) : 0);

/** What a buyer gets back when the order is shipped: freight, cartons and goods that were paid and not needed. */
export function returnedBy(
  order: MallOrder,
  {freight, boxes, missing}: {freight?: Cents; boxes?: readonly Cartons[]; missing: Shipment['missing']},
  fees: readonly PackFee[],
): Returned {
  // A carton costs what the buyer has paid for it, whatever its price is by now.
  const [charged] = order.boxes;
  const priceOf = (id: string) =>
    charged?.pack_fee_id === id
      ? order.packing / charged.count
      : cents(fees.find(({pack_fee_id}) => pack_fee_id === id)?.cost_fee);
  const used = boxes ? sum(boxes.map(({pack_fee_id, count}) => priceOf(pack_fee_id) * count)) : order.packing;
  return {
    freight: Math.max(0, order.freight - (freight ?? order.freight)),
    packing: Math.max(0, Math.round(order.packing - used)),
    goods: paidFor(
      order,
      sum(missing.map(({goods_id, count}) => count * (order.goods.find(g => g.goods_id === goods_id)?.price ?? 0))),
    ),
  };
}

/** What went back to the buyer when the order was shipped. */
export const returnedOf = ({shipment}: MallOrder): Cents => (shipment ? sum(Object.values(shipment.returned)) : 0);
/** What an order is worth: the platform holds it until the end, then those who have sold it share it. */
export const worthOf = (order: MallOrder): Cents => amountOf(order) - returnedOf(order) - order.refunded;
/** All of it went back to the buyer. */
export const isUndone = (order: MallOrder): boolean => order.refunded > 0 && !worthOf(order);
export const missingOf = ({shipment}: MallOrder, {goods_id}: OrderLine) =>
  shipment?.missing.find(missing => missing.goods_id === goods_id)?.count ?? 0;
/** Pieces that were sold in the end. */
export const soldPieces = (order: MallOrder, line: OrderLine): number =>
  isUndone(order) ? 0 : line.count - missingOf(order, line);

/** The platform still has the money. */
export const isHeld = ({order_state}: MallOrder): boolean => order_state !== '5';

/** What the goods of an order have come to, after all that went back. */
export function soldFor(order: MallOrder): Cents {
  const back = (order.shipment?.returned.goods ?? 0) + order.refunded;
  return Math.max(0, paidFor(order, priceOfGoods(order)) - back);
}
/** What whoever has sold it for the supplier has of that. */
export function commissionOf(order: MallOrder): Cents {
  const paid = paidFor(order, priceOfGoods(order));
  return order.helper && paid ? Math.round((order.helper.commission * soldFor(order)) / paid) : 0;
}
/** What the supplier has in the end. */
export const incomeOf = (order: MallOrder): Cents => worthOf(order) - commissionOf(order);
