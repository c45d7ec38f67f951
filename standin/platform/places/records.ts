/** A receiver in a member's address book. */
interface Consignee {
  id: string;
  member_id: string;
  name: string;
  phone: string;
  address: string;
  address_detail: string;
  province_id: string;
  city_id: string;
  area_id: string;
  latitude: string;
  longitude: string;
}
export interface AddressRecords {
  consignees: Consignee[];
}
