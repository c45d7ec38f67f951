import {readJson, recordsIn} from '../util';

/** The login record as the phone's host gives it. */
export interface LoginInfo {
  member_id: string;
  store_id: string;
  /** Above 0: a sub-account of the member's. */
  account_id?: string;
  account_name?: string;
  account_avatar?: string;
  /** JSON text: permission codes of a sub-account. */
  account_menu?: string;
  member_name: string;
  member_mobile: string;
  avatar: string;
  token: string;
  hc_token?: string;
  hy_token?: string;
  member_province?: string;
  member_provinceid?: string;
  member_city?: string;
  member_cityid?: string;
  /** Longitude and latitude. */
  x_axis?: string;
  y_axis?: string;
  hy_org_id?: string;
  hc_supplier_id?: string;
  im_userid?: string;
  UserSig?: string;
  login_type?: string;
  user_login_account?: string;
  store_label?: string;
  /** Real name verified: '1', else ''. */
  renzheng_sf?: string;
  renzheng_yyzz?: string;
  /** '1' when a pay password is set. */
  payment_password?: string;
  is_sem?: string;
  is_o2o?: string;
  is_bind_printer?: string;
  is_verification?: string;
  is_kuaisong?: string;
  is_new_message?: string;
  /** JSON text that holds `member_info` among others. */
  member_info_json?: string;
}

export const isEmployee = ({account_id}: Partial<LoginInfo>): boolean => Number(account_id ?? 0) > 0;
/** The codes of what an employee may do. */
export function limitsIn({account_menu}: Partial<LoginInfo>): string[] {
  const groups = readJson<Record<string, {child?: {c?: string}[]} | null>>(account_menu, {});
  return [
    ...Object.keys(groups),
    ...Object.values(groups).flatMap(group => recordsIn(group?.child).map(({c}) => c ?? '')),
  ];
}

/** `member_info` of the login record's JSON text. */
export interface RawMemberInfo {
  member_id?: string;
  account_id?: string;
  member_mobile?: string;
  account_phone?: string;
  is_new_message?: string;
}

/** One entry of the accounts that logged in on this phone, newest first. */
export interface RecentAccount {
  member_id: string;
  member_name: string;
  member_mobile: string;
  member_avatar: string;
  login_type?: string;
  user_login_account?: string;
}
