import isEqual from 'fast-deep-equal';
import {addressOfOrder, type ConsigneeAddress} from '../../../model/address';
import {sentArea} from '../../../model/area';
import {
  type DateInfo,
  dateOfOrder,
  goodsOfOrder,
  type PlaceOrderGoods,
  type StoredOrder,
  sentDate,
} from '../../../model/order';
import type {Row} from '../../../util';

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
  return {
    date: dateOfOrder(order),
    receiver: addressOfOrder(order),
    orderer: {send_name: order.send_name ?? '', send_mobile: order.send_mobile ?? ''},
    goods: goodsOfOrder(order),
    card: order.card_description ?? '',
    remark: order.remark ?? '',
  };
}

/** The fields of the goods that matter to the shop: only a difference in these is a change. */
const essence = ({goods}: PlaceOrderGoods) =>
  goods.map(({goods_material = '', goods_image = [], quantity}) => [
    goods_material,
    goods_image,
    String(quantity ?? ''),
  ]);

/** The due time as it is sent; an exact time goes as one text. */
const due = (date: DateInfo) => ({
  ...sentDate(date),
  ...(date.istimer === '1' && {delivery_date: date.dateString, delivery_time: '0'}),
});

/** Only what has changed; an unchanged field would void the offers of shops for nothing. */
export function changesOf(before: OrderForm, now: OrderForm): Row {
  const changes: Row = {};
  const {date, receiver, orderer, goods} = now;
  if (!isEqual(due(before.date), due(date))) Object.assign(changes, due(date));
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
