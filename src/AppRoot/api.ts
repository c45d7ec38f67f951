import {changes, type Nothing, reads} from '../api/contract';
import type {HcscNewUserCoupon} from '../Page/Supplier';
import type {ActivePeriod} from './activeTime';

/** What the running app asks by itself. */
export const appApi = {
  index_new_active_time: changes<{store_id: string; records: ActivePeriod[]}>('everybody'),
  hc_supplier_user_checkOpenSupplier: reads<Nothing, {supplier_id?: string; supplier_type?: number}>({server: 'mall'}),
  order_get_hc_coupon_new_people: reads<
    {type: string},
    {is_alert_coupon?: string | number; coupon_data?: HcscNewUserCoupon}
  >(),
};
