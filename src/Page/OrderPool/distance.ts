import {LocalStorage, recall} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {ReceiveOrder_Coordinates} from '../../host/storageKeys';
import {isOn} from '../../util';
import type {PoolOrder} from './records';

type Place = Pick<PoolOrder, 'order_id' | 'x_axis' | 'y_axis' | 'store_x_axis' | 'store_y_axis' | 'distance'>;
interface Measured {
  distance?: string | number;
}
const FARTHEST = 10000;
const MOST_KEPT = 1000;
const isPossible = (distance: unknown) => Number(distance) > 0 && Number(distance) < FARTHEST;

/** Under this name the phone keeps the distance between a shop and an order. Other coordinates are another distance. */
export const distanceKey = ({order_id, x_axis, y_axis, store_x_axis, store_y_axis}: Place) =>
  [ReceiveOrder_Coordinates, order_id, x_axis, y_axis, store_x_axis, store_y_axis].join('_');

/** The phone measures the way to orders of the shop's own region; for all others the server's distance counts. */
export const isMeasuredHere = ({receipt_order, is_other_province}: PoolOrder) =>
  isOn(receipt_order) && !isOn(is_other_province);

/** Kilometres from the shop to the order, measured once and then remembered; the server's when the phone cannot tell. */
export async function measureDistance(order: Place): Promise<string> {
  const key = distanceKey(order);
  const stored = await recall<Measured>(key);
  if (stored?.distance) return String(stored.distance);
  const answer = await new Promise<Measured | null>(resolve => NativeApi.getOrderDistance({...order}, resolve));
  if (!answer || !isPossible(answer.distance)) return String(order.distance || '0');
  void LocalStorage.keep(key, answer, MOST_KEPT);
  return String(answer.distance);
}

export const PRECISION_NOTE =
  '因地图数据由第三方地图服务提供，我们无法确保其绝对精确。请务必在接单前自行核实订单中的地址信息，以确保准确性，避免因误差带来的不便。';

/** What a row says about a distance; '' in `value` when it is not known. */
export function distanceText(distance: unknown, measured: boolean): {value: string; unknown: string} {
  const known = isPossible(distance) && (!measured || Number(distance) < 60);
  return {value: known ? `${distance}km` : '', unknown: measured ? '距离不详' : '未知'};
}
