import {appApi} from './AppRoot/api';
import {componentApi} from './Component/api';
import {academyApi} from './Page/Academy/api';
import {accountApi} from './Page/Account/api';
import {deliveryApi} from './Page/Delivery/api';
import {feedApi} from './Page/Feed/api';
import {financeApi} from './Page/Finance/api';
import {growthApi} from './Page/Growth/api';
import {invoicesApi} from './Page/Invoices/api';
import {messagesApi} from './Page/Messages/api';
import {orderDetailApi} from './Page/OrderDetail/api';
import {orderPoolApi} from './Page/OrderPool/api';
import {placeOrderApi} from './Page/PlaceOrder/api';
import {printersApi} from './Page/Printers/api';
import {promotionApi} from './Page/Promotion/api';
import {receivedOrdersApi} from './Page/ReceivedOrders/api';
import {releasedOrdersApi} from './Page/ReleasedOrders/api';
import {storeAreaApi} from './Page/Store/api';
import {supplierApi} from './Page/Supplier/api';
import {supportApi} from './Page/Support/api';
import {tabBarApi} from './Page/TabBar/api';
import {userCenterApi} from './Page/UserCenter/api';
import {servicesApi} from './services/api';
import {storeApi} from './store/api';

/** Every path of the servers: the areas' tables together. */
export const paths = {
  ...appApi,
  ...componentApi,
  ...accountApi,
  ...deliveryApi,
  ...feedApi,
  ...financeApi,
  ...growthApi,
  ...invoicesApi,
  ...messagesApi,
  ...orderDetailApi,
  ...orderPoolApi,
  ...placeOrderApi,
  ...printersApi,
  ...promotionApi,
  ...receivedOrdersApi,
  ...releasedOrdersApi,
  ...storeAreaApi,
  ...supplierApi,
  ...supportApi,
  ...tabBarApi,
  ...userCenterApi,
  ...academyApi,
  ...servicesApi,
  ...storeApi,
};

type All = typeof paths;
declare module './api/contract' {
  interface Paths extends All {}
}
