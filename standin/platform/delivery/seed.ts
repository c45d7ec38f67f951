/*
 * Builds the courier orders that the program starts with, taking the receiver's fields from the
 * seeded flower orders. The four cover a waiting, an unpaid and two running deliveries.
 */
import type {Order} from '../orders/records';
import type {Courier, DeliveryRecords} from './records';

/** Couriers of the seeded orders; they stand still until the platform decides. */
export function seedDelivery(start: number, orders: Order[]): DeliveryRecords {
  const area = {province: '浙江省', city: '杭州市', area: '西湖区'};
  const areaOf = (side: 'send' | 're') =>
    Object.fromEntries(Object.entries(area).map(([level, name]) => [`${side}_${level}_name`, name]));
  const courier = (order_id: string, status: number, type: number, outside = false): Courier => {
    // Each id used below must be among the seeded orders, as the receiver's fields are read
    // without a check.
    const order = orders.find(entry => entry.order_id === order_id)!;
    const name = outside ? '达达' : '闪送';
    // The id is derived from the flower order's: '732' gives '862'. An unpaid one is only 120
    // seconds old; at 3600 `courierClock` would cancel it on its first run.
    return {
      id: String(Number(order_id) + 130),
      order_id,
      member_id: '10001',
      outside,
      type,
      status,
      moved_at: 0,
      created_at: status ? start - 3600 : start - 120,
      price: 1650,
      tips: 0,
      platforms: [{platform: outside ? 'dada' : 'ss', name, price: 1650}],
      places: {
        ...areaOf('send'),
        ...areaOf('re'),
        send_name: '苔与云雀花店',
        send_phone: '13800000001',
        send_area_info: '浙江省 杭州市 西湖区',
        send_address: '文二西路218号',
        send_lng: '120.130210',
        send_lat: '30.259480',
        re_name: order.receive_name,
        re_phone: order.receive_mobile,
        re_area_info: order.area_info,
        re_address: order.receive_address,
        re_lng: order.x_axis,
        re_lat: order.y_axis,
      },
      goods: '鲜花',
      weight: '3',
      images: order.goods[0]!.images.slice(0, 1),
      log: [{text: status ? '订单已支付，等待骑手接单' : '配送订单已创建', time: start - 3600}],
    };
  };
  // Only '734' has type 2, which `delivery_modify` asks for.
  return {
    couriers: [courier('732', 1, 3), courier('733', 3, 3, true), courier('734', 3, 2), courier('735', 0, 3)],
    parcels: [],
    senders: [],
    platform_choices: [],
  };
}
