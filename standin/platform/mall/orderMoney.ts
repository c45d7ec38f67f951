import type {Cents} from '../members/records';
import {cents} from '../money/account';
import type {Cartons, MallOrder, Returned, Shipment} from './orderRecords';
import {amountOf} from './price';
import type {PackFee} from './settingsRecords';

const sum = (amounts: readonly Cents[]): Cents => amounts.reduce((total, amount) => total + amount, 0);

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
    goods: sum(
      missing.map(({goods_id, count}) => count * (order.goods.find(g => g.goods_id === goods_id)?.price ?? 0)),
    ),
  };
}

/** What went back to the buyer when the order was shipped. */
export const returnedOf = ({shipment}: MallOrder): Cents => (shipment ? sum(Object.values(shipment.returned)) : 0);
/** What an order is worth to its seller: the platform holds it until the end, then the seller has it. */
export const worthOf = (order: MallOrder): Cents => amountOf(order) - returnedOf(order) - order.refunded;
/** The platform still has the money. */
export const isHeld = ({order_state}: MallOrder): boolean => order_state !== '5';
