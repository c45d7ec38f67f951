import type {Flag} from '../../../util';

/** A shop's record in the direct-sale programme. */
export interface DirectSaleStoreRecord {
  store_name: string;
  contact_name: string;
  /** File name of the logo, and the address that shows it. */
  store_logo: string;
  store_label: string;
  /** Addresses of the shop's photos, and their file names with commas between. */
  environment_list: string[];
  store_environment: string;
  province_id: Flag;
  city_id: Flag;
  area_id: Flag;
  area_info: string;
  store_address: string;
  store_desc: string;
  /** Districts in which it takes orders, with commas between. */
  store_area_list: string;
  /** 0 new, 1 in review, 2 accepted, 3 refused for `fail`. */
  status: number;
  fail: string;
}
export interface DirectSaleApplyRecord {
  name_auth?: Flag;
  store_auth?: Flag;
  /** Yuan. */
  security_deposit?: Flag;
  /** '1': the contract is signed. */
  is_hezuoagree?: Flag;
}
export interface ReceiveAreas {
  districts?: {area_id: Flag; area_name?: string; check?: Flag}[];
  storeName?: string;
  storeAddress?: string;
}
/** The member's own shop, as far as its address goes. */
export interface OwnStore {
  store?: {
    is_alter?: Flag;
    lest_day?: Flag;
    provinceid?: Flag;
    cityid?: Flag;
    areaid?: Flag;
    store_address?: string;
    x_axis?: string;
    y_axis?: string;
  };
}
