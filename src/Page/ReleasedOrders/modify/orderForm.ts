import isEqual from 'fast-deep-equal';
import {addressOfOrder, type ConsigneeAddress} from '../../../model/address';
import {sentArea} from '../../../model/area';
import {type DateInfo, dateOfOrder, goodsOf, type Order, type PlaceOrderGoods, sentDate} from '../../../model/order';
import {type Flag, isOn, type Row, recordsIn} from '../../../util';

/** An order as its form reads it. */
export interface StoredOrder
  extends Order,
    Omit<Parameters<typeof addressOfOrder>[0], 'receive_address' | 'area_info'> {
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

/** What the releaser can change. */
export interface OrderForm {
  date: DateInfo;
  receiver: ConsigneeAddress;
  orderer: {send_name: string; send_mobile: string};
  goods: PlaceOrderGoods;
  card: string;
  remark: string;
}

export function formOf(order: StoredOrder): OrderForm {
  const {goods_materials = '', goods_images = [], quantity = 0} = order;
  const single = [{goods_material: goods_materials, goods_image: goods_images, quantity}];
  return {
    date: dateOfOrder(order),
    receiver: addressOfOrder(order),
    orderer: {send_name: order.send_name ?? '', send_mobile: order.send_mobile ?? ''},
    goods: goodsOf(isOn(order.is_new_info) ? recordsIn(order.goods_arr) : single),
    card: order.card_description ?? '',
    remark: order.remark ?? '',
  };
}

/** What makes goods differ for the shop that has to make them. */
const essence = ({goods}: PlaceOrderGoods) =>
  goods.map(({goods_material = '', goods_image = [], quantity}) => [
    goods_material,
    goods_image,
    String(quantity ?? ''),
  ]);

/** Only what has changed; an unchanged field would void the offers of shops for nothing. */
export function changesOf(before: OrderForm, now: OrderForm): Row {
  const changes: Row = {};
  const {date, receiver, orderer, goods} = now;
  if (!isEqual(before.date, date))
    Object.assign(
      changes,
      sentDate(date),
      date.istimer === '1' && {delivery_date: date.dateString, delivery_time: '0'},
    );
  const place = ({province_id, city_id, area_id, address, address_detail}: ConsigneeAddress) => [
    province_id,
    city_id,
    area_id,
    address,
    address_detail,
  ];
  if (!isEqual(place(before.receiver), place(receiver)))
    Object.assign(changes, sentArea(receiver), {
      receive_address: receiver.address + receiver.address_detail,
      longitude: receiver.longitude,
      latitude: receiver.latitude,
    });
  const plain: [string, string, string][] = [
    ['receive_name', before.receiver.name, receiver.name],
    ['receive_mobile', before.receiver.phone, receiver.phone],
    ['send_name', before.orderer.send_name, orderer.send_name],
    ['send_mobile', before.orderer.send_mobile, orderer.send_mobile],
    ['card_description', before.card, now.card],
    ['remark', before.remark, now.remark],
  ];
  for (const [field, old, present] of plain) if (old !== present) changes[field] = present;
  if (!isEqual(essence(before.goods), essence(goods)))
    changes.goods_info = goods.goods.map(({goods_material, goods_image, quantity}) => ({
      goods_material,
      num: quantity,
      img: goods_image,
    }));
  return changes;
}
