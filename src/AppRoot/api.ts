import {changes, reads} from '../api/contract';
import type {HcscNewUserCoupon} from '../Page/Supplier';
import type {ActivePeriod} from './activeTime';

/** What the running app asks by itself. */
export const appApi = {
  index_new_active_time: changes<{store_id: string; records: ActivePeriod[]}>('everybody'),
  order_get_hc_coupon_new_people: reads<
    {type: string},
    {is_alert_coupon?: string | number; coupon_data?: HcscNewUserCoupon}
  >(),
};
