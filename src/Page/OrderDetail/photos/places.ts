import {FlowerAuditStatus} from '../../../model/order';
import {picturesIn} from '../blocks/PictureRow';
import type {PhotoOrder} from './OrderStorePhotoPage';

const {Audit, Success, Fail} = FlowerAuditStatus;
/** The flowers are photographed from each of them. */
export const ANGLES = ['正面', '左面', '右面', '俯面'];

/** The photos that an order has, and how many may join them. */
export function photoPlaces({examine_status, send_imgurl_array}: PhotoOrder, type: string) {
  const status = String(examine_status ?? '0');
  // A failed review begins anew.
  const kept = status === Fail ? [] : picturesIn(send_imgurl_array);
  if (status === Audit || (status === Success && type === '0')) return {kept, free: 0};
  return {kept, free: type === '3' ? 1 : Math.max(0, ANGLES.length - kept.length)};
}
