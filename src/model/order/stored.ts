import {type Flag, isOn, recordsIn} from '../../util';
import type {OrderReceiver} from '../address';
import {goodsOf, noGoods, type PlaceOrderGoods} from './placing';
import type {Order} from './records';

/** A released order as forms read it, to release it again or to change it. */
export interface StoredOrder extends Order, Omit<OrderReceiver, 'receive_address' | 'area_info'> {
  /** The shop that has it, above 0. */
  to_id?: string;
  /** Shops that have named a price. */
  bid_store_num?: Flag;
  delivery_time?: Flag;
  istimer?: Flag;
  send_name?: string;
  send_mobile?: string;
  card_description?: string;
  remark?: string;
  /** '1': `goods_arr` has the goods one by one; else they are one entry. */
  is_new_info?: Flag;
  goods_arr?: PlaceOrderGoods['goods'];
  goods_materials?: string;
  goods_images?: string[];
  quantity?: Flag;
}

/** Its goods; none for an order that was placed as files. */
export function goodsOfOrder(order: StoredOrder): PlaceOrderGoods {
  const {goods_materials = '', goods_images = [], quantity = 1} = order;
  const entries = isOn(order.is_new_info) ? recordsIn(order.goods_arr) : [];
  if (entries.length) return goodsOf(entries.map(entry => ({...entry, goods_image: entry.goods_image ?? []})));
  if (!goods_materials && !goods_images.length) return noGoods;
  return goodsOf([{goods_material: goods_materials, goods_image: goods_images, quantity}]);
}
