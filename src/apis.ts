import {appApi} from './AppRoot/api';
import {componentApi} from './Component/api';
import {growthApi} from './Page/Growth/api';
import {invoicesApi} from './Page/Invoices/api';
import {orderDetailApi} from './Page/OrderDetail/api';
import {orderPoolApi} from './Page/OrderPool/api';
import {placeOrderApi} from './Page/PlaceOrder/api';
import {printersApi} from './Page/Printers/api';
import {promotionApi} from './Page/Promotion/api';
import {receivedOrdersApi} from './Page/ReceivedOrders/api';
import {releasedOrdersApi} from './Page/ReleasedOrders/api';
import {supplierApi} from './Page/Supplier/api';
import {zurIvApi} from './Page/ZurIv/api';
import {servicesApi} from './services/api';
import {storeApi} from './store/api';

/** Every path of the servers: the union of the areas' tables. */
export const paths = {
  ...appApi,
  ...componentApi,
  ...growthApi,
  ...invoicesApi,
  ...orderDetailApi,
  ...orderPoolApi,
  ...placeOrderApi,
  ...printersApi,
  ...promotionApi,
  ...receivedOrdersApi,
  ...releasedOrdersApi,
  ...supplierApi,
  ...zurIvApi,
  ...servicesApi,
  ...storeApi,
};
