import {checkNumberType, testMobile} from '../util';
import {type AreaIds, type CityData, formArea, isMunicipality, joinArea, splitArea, spokenArea} from './area';

/** Who receives an order, and where. */
export interface ConsigneeAddress extends AreaIds {
  /** Its entry in the address book; '' when it stands in none. */
  id?: string;
  /** The entry that it was saved as just now. */
  address_id?: string;
  name: string;
  /** A mobile number, perhaps with an extension. */
  phone: string;
  /** Names of province, city and district, with single blanks between. */
  area: string;
  /** Street, building or place. */
  address: string;
  /** House number and the like. */
  address_detail: string;
  latitude: string;
  longitude: string;
}

/** Where it is, to read. */
export const addressText = ({area, address, address_detail}: Partial<ConsigneeAddress>): string =>
  joinArea(spokenArea(...splitArea(area)), address, address_detail);

/** A mobile number, perhaps with an extension of up to four digits. */
export const isReceiverPhone = (phone: string | undefined): boolean =>
  testMobile(phone) || (phone === phone?.trim() && checkNumberType(phone) === 1);

/** The area of an address, to look for shops in. */
export function cityOfAddress({area, province_id, city_id, area_id}: Partial<ConsigneeAddress>): CityData {
  const [province, city, district] = splitArea(area);
  return {
    province: {name: province, id: province_id},
    city: {name: city, id: city_id},
    area: {name: district, id: area_id},
  };
}

export interface OrderReceiver extends Partial<AreaIds> {
  receive_name?: string;
  receive_mobile?: string;
  receive_address?: string;
  area_info?: string;
  area_name_data?: {province_name?: string; city_name?: string};
  x_axis?: string;
  y_axis?: string;
}
/** The receiver of an order, as the forms hold it. */
export function addressOfOrder(order: OrderReceiver): ConsigneeAddress {
  const {province_name, city_name} = order.area_name_data ?? {};
  return {
    name: order.receive_name ?? '',
    phone: order.receive_mobile ?? '',
    area:
      isMunicipality(order.province_id) && province_name
        ? joinArea(province_name, province_name, city_name)
        : (order.area_info ?? ''),
    address: order.receive_address ?? '',
    address_detail: '',
    ...formArea(order),
    longitude: order.x_axis ?? '',
    latitude: order.y_axis ?? '',
  };
}
