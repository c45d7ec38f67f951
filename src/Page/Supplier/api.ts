import {changes} from '../../api/contract';
import {activitiesApi} from './activities/api';
import {couponsApi} from './coupons/api';
import {earlierApi} from './earlier/api';
import {goodsApi} from './goods/api';
import {groupsApi} from './groups/api';
import {ordersApi} from './orders/api';
import {quotesApi} from './quotes/api';
import {refundsApi} from './refunds/api';
import {settingsApi} from './settings/api';

/** What this area asks the servers: the union of its subjects' tables. */
export const supplierApi = {
  ...activitiesApi,
  ...couponsApi,
  ...earlierApi,
  ...goodsApi,
  ...groupsApi,
  ...ordersApi,
  ...quotesApi,
  ...refundsApi,
  ...settingsApi,
  /** For those who buy at the mall. */
  hc_SupplierCoupon_pickSupplierCoupon: changes<{coupon_id: string | number}>('buy_flowers', {server: 'mall'}),
};
