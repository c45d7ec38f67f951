import {need} from '../answers';
import type {Member} from '../members/records';
import {pictureUrl} from '../pictures';
import {findMember, shopOf, world} from '../world';
import type {Wholesaler} from './records';
import type {SupplierSettings} from './settingsRecords';

/** What nobody has set yet. */
export const noSettings = (): SupplierSettings => ({
  self_pickup_open: false,
  delivery_open: false,
  city_logistics_open: false,
  is_delivery_free: false,
  starting_price: 0,
  freight: [],
  pack_fees: [],
  cartons: [],
  couriers: [],
  notices: [],
  credit: [],
});

export const findStall = (supplierId: string): Wholesaler | undefined =>
  supplierId ? world.wholesalers.find(({supplier_id}) => supplier_id === supplierId) : undefined;
/** The shop of whoever asks; refuses members that have none. */
export const ownStall = ({supplier_id}: Member): Wholesaler => {
  const stall = findStall(supplier_id);
  need(stall, '请先开通批发商店铺');
  return stall;
};
export const stallOwner = (supplierId: string) => world.members.find(({supplier_id}) => supplier_id === supplierId);
/** It sells within its city; all others send their goods everywhere. */
export const sellsInCity = (supplierId: string) => stallOwner(supplierId)?.supplier_type === 2;

/** A wholesaler's own name at the mall comes first; a flower shop is called as everywhere. */
export const sellerName = (memberId: string) => {
  const member = findMember(memberId);
  return (
    findStall(member?.supplier_id ?? '')?.name || shopOf(memberId)?.store_name || member?.member_name || '花材批发商'
  );
};
export const sellerPicture = (memberId: string) =>
  pictureUrl(shopOf(memberId)?.store_label ?? findMember(memberId)?.avatar ?? '');
