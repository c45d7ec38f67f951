import type {DeliveryAddress, SenderAddress} from '../records';

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join('  ');

/** One of the shop's sender addresses, as the send screens hold it. */
export const addressOfSender = (row: SenderAddress): DeliveryAddress => ({
  id: row.id ?? '',
  send_name: row.send_name ?? '',
  mobile: row.send_phone ?? '',
  address_detail: joined(row.send_area_info, row.send_address),
  province: row.send_province_name ?? '',
  city: row.send_city_name ?? '',
  area: row.send_area_name ?? '',
  province_id: row.send_province_id ?? '',
  city_id: row.send_city_id ?? '',
  area_id: row.send_area_id ?? '',
  lat: row.send_lat ?? '',
  lng: row.send_lng ?? '',
});
/** The receiver's address with its door. */
export const receiverLine = ({address_detail, detail}: DeliveryAddress) => joined(address_detail, detail);

/** Names and position of an address, as both kinds of requests carry them. */
export function placeFields(side: 'send' | 're', address: DeliveryAddress) {
  const {province = '', city = '', area = '', lat = '', lng = '', mobile = ''} = address;
  return {
    [`${side}_province_name`]: province,
    [`${side}_city_name`]: city,
    [`${side}_area_name`]: area,
    [`${side}_lat`]: lat,
    [`${side}_lng`]: lng,
    [`${side}_phone`]: mobile,
    [`${side}_name`]: (side === 'send' ? address.send_name : address.name) ?? '',
    [`${side}_address`]: (address.address_detail ?? '') + (side === 're' ? (address.detail ?? '') : ''),
  };
}
/** The ids of its area, and the area in one line. */
export function areaFields(side: 'send' | 're', {province = '', city, area, ...ids}: DeliveryAddress) {
  return {
    [`${side}_province_id`]: ids.province_id ?? '',
    [`${side}_city_id`]: ids.city_id ?? '',
    [`${side}_area_id`]: ids.area_id ?? '',
    [`${side}_area_info`]: [province, city && ` ${city}`, area && ` ${area}`].filter(Boolean).join(''),
  };
}
