import {changes} from '../../api/contract';
import {earlierApi} from './earlier/api';
import {goodsApi} from './goods/api';
import {ordersApi} from './orders/api';
import {quotesApi} from './quotes/api';
import {refundsApi} from './refunds/api';
import {settingsApi} from './settings/api';

/** What this area asks the servers: the union of its subjects' tables. */
export const supplierApi = {
  ...earlierApi,
  ...goodsApi,
  ...ordersApi,
  ...quotesApi,
  ...refundsApi,
  ...settingsApi,
  /** For those who buy at the mall. */
  hc_SupplierCoupon_pickSupplierCoupon: changes<{coupon_id: string | number}>('buy_flowers', {server: 'mall'}),
};
