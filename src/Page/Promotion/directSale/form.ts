import type {Checks} from '../../../Component/forms';
import type {Picture} from '../../../Component/PictureGrid';
import {splitArea} from '../../../model/area';
import {recordIn, textsIn} from '../../../util';
import type {DirectSaleStoreRecord, OwnStore} from './records';

/** The record as the form holds it: its pictures with their names. */
export interface DirectSaleForm
  extends Omit<DirectSaleStoreRecord, 'store_logo' | 'store_label' | 'environment_list' | 'store_environment'> {
  logo: Picture[];
  photos: Picture[];
  /** Names of the districts in which the shop takes orders. */
  AreaText: string;
}
export const PHOTOS = 4;
export const AuditState = {new: 0, review: 1, passed: 2, refused: 3} as const;

const text = (value: unknown) => String(value ?? '');
const empty = {
  store_name: '',
  contact_name: '',
  area_info: '',
  store_address: '',
  store_desc: '',
  store_area_list: '',
  fail: '',
};

/** The record as the form holds it. Photos are left out when the numbers of names and addresses differ. */
export function formOf(record: Partial<DirectSaleStoreRecord> | undefined, AreaText: string): DirectSaleForm {
  const {store_logo, store_label, environment_list, store_environment, ...own} = recordIn(record);
  const urls = textsIn(environment_list);
  const names = text(store_environment).split(',');
  return {
    ...empty,
    province_id: '',
    city_id: '',
    area_id: '',
    ...own,
    status: own.status === undefined ? -1 : Number(own.status),
    logo: store_logo ? [{url: text(store_label), name: text(store_logo)}] : [],
    photos: urls.length === names.length ? urls.map((url, at) => ({url, name: names[at]!})) : [],
    AreaText,
  };
}

/** While the platform looks at it, and once it has accepted it, nothing changes. */
export const canEdit = ({status}: DirectSaleForm) => status !== AuditState.review && status !== AuditState.passed;

export const hasAddress = ({province_id, city_id, area_id, area_info, store_address}: DirectSaleForm) =>
  [province_id, city_id, area_id, area_info, store_address].every(Boolean);

/** Where the map begins. The position is known only for the shop's own address. */
export function placeOnMap({area_info, store_address: name, ...form}: DirectSaleForm, own: OwnStore['store']) {
  const [province, city, area] = splitArea(area_info);
  const [province_id, city_id, area_id] = [form.province_id, form.city_id, form.area_id].map(text);
  const isOwn = own?.store_address === name && text(own.areaid || own.cityid) === area_id;
  const {x_axis, y_axis} = isOwn ? own : {};
  return {province, city, area, province_id, city_id, area_id, name, detail: '', x_axis, y_axis};
}

export const rulesFor = (form: DirectSaleForm): Checks => [
  [form.logo.length, '请上传店铺logo', 'logo'],
  [form.contact_name.trim(), '请输入联系人', 'contact'],
  [form.store_name.trim(), '请输入店铺名', 'name'],
  [hasAddress(form), '请完善店铺地址资料', 'address'],
  [form.photos.length >= PHOTOS, `请上传${PHOTOS}张店铺照片`, 'photos'],
];

const placeOf = ({province_id, city_id, area_id, area_info, store_address}: DirectSaleForm) => ({
  province_id,
  city_id,
  area_id,
  area_info,
  store_address,
});
const namesOf = (pictures: Picture[]) => pictures.map(({name}) => name).join();
/** The fields that the application sends. */
export const application = (form: DirectSaleForm) => ({
  ...placeOf(form),
  store_name: form.store_name.trim(),
  contact_name: form.contact_name.trim(),
  store_logo: namesOf(form.logo),
  store_environment: namesOf(form.photos),
  store_desc: form.store_desc,
});
/** The fields that the shop's public profile takes. */
export function profile(form: DirectSaleForm) {
  const {store_logo, contact_name, store_desc, province_id, city_id, area_id, ...same} = application(form);
  return {
    ...same,
    provinceid: province_id,
    cityid: city_id,
    areaid: area_id,
    store_contact: contact_name,
    store_label: store_logo,
    description: store_desc,
  };
}
