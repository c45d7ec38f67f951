import type {Answer} from '../../../api/ask';
import type {Picture} from '../../../Component/PictureGrid';
import {formArea, isMunicipality, joinArea, splitArea} from '../../../model/area';
import {dateYMD, type Flag, isOff, recordIn, testNumber, textsIn} from '../../../util';

/** What the platform says about photos that it has looked at. */
export interface Audit {
  /** '1' under review, '3' turned down. */
  audit_status?: Flag;
  audit_reason?: string;
}
interface StoreInfo {
  store_name?: string;
  store_type?: Flag;
  store_description?: string;
  store_label?: string;
  store_label_img?: string;
  store_environment?: string[];
  /** Names under which the platform keeps the same pictures. */
  img_array?: string[];
  working_start_time?: string;
  working_end_time?: string;
  store_address?: string;
  /** '0': it cannot be changed at present. */
  address_type?: Flag;
  /** When it was changed last, in seconds. */
  edit_area_time?: Flag;
  area_info?: string;
  provinceid?: string;
  cityid?: string;
  areaid?: string;
  x_axis?: string;
  y_axis?: string;
}
interface MemberInfo {
  member_name?: string;
  member_truename?: string;
  member_mobile?: string;
  backup_mobiles?: string[];
  /** The number that others see. */
  default_mobile?: string;
  member_qq?: string;
  member_wechat?: string;
  member_avatar?: string;
  member_avatar_old?: string;
}
export interface ProfileAnswer {
  store_info?: StoreInfo;
  member_info?: MemberInfo;
  store_logo_audit?: Audit;
  store_env_audit?: Audit;
}

/** The profile as its form holds it. */
export interface Profile
  extends Required<Omit<StoreInfo, 'store_label' | 'store_label_img' | 'store_environment' | 'img_array'>> {
  door: Picture[];
  rooms: Picture[];
  doorAudit: Audit;
  roomsAudit: Audit;
  /** House number and the like, of an address that was chosen just now. */
  store_address_detail: string;
  member: Required<MemberInfo>;
}

const text = (value: unknown) => String(value ?? '');

export function profileOf(answer: ProfileAnswer): Profile {
  const shop = recordIn(answer.store_info);
  const member = recordIn(answer.member_info);
  const names = textsIn(shop.img_array);
  return {
    store_name: testNumber(shop.store_name) ? text(shop.store_name) : '',
    store_type: text(shop.store_type),
    store_description: text(shop.store_description),
    working_start_time: text(shop.working_start_time),
    working_end_time: text(shop.working_end_time),
    store_address: text(shop.store_address),
    store_address_detail: '',
    address_type: text(shop.address_type),
    edit_area_time: text(shop.edit_area_time),
    area_info: text(shop.area_info),
    provinceid: text(shop.provinceid),
    cityid: text(shop.cityid),
    areaid: text(shop.areaid),
    x_axis: text(shop.x_axis),
    y_axis: text(shop.y_axis),
    door: shop.store_label ? [{url: shop.store_label, name: text(shop.store_label_img)}] : [],
    rooms: textsIn(shop.store_environment).map((url, at) => ({url, name: names[at] ?? ''})),
    doorAudit: recordIn(answer.store_logo_audit),
    roomsAudit: recordIn(answer.store_env_audit),
    member: {
      member_name: text(member.member_name),
      member_truename: text(member.member_truename),
      member_mobile: text(member.member_mobile),
      backup_mobiles: textsIn(member.backup_mobiles),
      default_mobile: text(member.default_mobile),
      member_qq: text(member.member_qq),
      member_wechat: text(member.member_wechat),
      member_avatar: text(member.member_avatar),
      member_avatar_old: text(member.member_avatar_old),
    },
  };
}
export const readProfile = (answer: Answer<ProfileAnswer>): Answer<Profile> =>
  answer.ok ? {...answer, data: profileOf(recordIn(answer.data))} : answer;

const DAY = 86400000;
const LOCKED = 90;
/** The day from which on the address may be changed again; '' while it may. */
export function addressOpens({address_type, edit_area_time}: Pick<Profile, 'address_type' | 'edit_area_time'>): string {
  if (!isOff(address_type)) return '';
  const changed = Number(edit_area_time) * 1000;
  return changed ? dateYMD(changed + LOCKED * DAY) : '';
}

/** The shop's address as the page with the map takes it: a municipality is its own city there. */
export function mapAddress(profile: Profile) {
  const {provinceid, cityid, areaid, area_info, store_address, store_address_detail, x_axis, y_axis} = profile;
  const [province, second, third] = splitArea(area_info);
  const isTwice = isMunicipality(provinceid) && second !== province;
  return {
    province,
    city: isTwice ? province : second,
    area: isTwice ? second : third,
    ...formArea({province_id: provinceid, city_id: cityid, area_id: areaid}),
    name: store_address,
    detail: store_address_detail,
    x_axis,
    y_axis,
  };
}
export type MapAddress = Partial<ReturnType<typeof mapAddress>>;
/** And back again. */
export const fromMap = (address: MapAddress): Partial<Profile> => ({
  area_info: joinArea(address.province, address.city, address.area),
  provinceid: text(address.province_id),
  cityid: text(address.city_id),
  areaid: text(address.area_id),
  store_address: text(address.name),
  store_address_detail: text(address.detail),
  x_axis: text(address.x_axis),
  y_axis: text(address.y_axis),
});
