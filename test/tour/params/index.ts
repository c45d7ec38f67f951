import {usual as academy} from './Academy';
import {usual as account} from './Account';
import {usual as delivery} from './Delivery';
import {usual as feed} from './Feed';
import {usual as finance} from './Finance';
import {usual as growth} from './Growth';
import {usual as invoices} from './Invoices';
import {usual as messages} from './Messages';
import {usual as orderDetail} from './OrderDetail';
import {usual as orderPool} from './OrderPool';
import {usual as placeOrder} from './PlaceOrder';
import {usual as printers} from './Printers';
import {usual as promotion} from './Promotion';
import {usual as receivedOrders} from './ReceivedOrders';
import {usual as releasedOrders} from './ReleasedOrders';
import {usual as shell} from './Shell';
import {usual as store} from './Store';
import {usual as supplier} from './Supplier';
import {usual as support} from './Support';
import {usual as tabBar} from './TabBar';
import {usual as userCenter} from './UserCenter';

/** What the screens of all areas are usually opened with. */
export const usualParams: Record<string, object | undefined> = {
  ...account,
  ...delivery,
  ...feed,
  ...finance,
  ...growth,
  ...invoices,
  ...messages,
  ...orderDetail,
  ...orderPool,
  ...placeOrder,
  ...printers,
  ...promotion,
  ...receivedOrders,
  ...releasedOrders,
  ...shell,
  ...store,
  ...supplier,
  ...support,
  ...tabBar,
  ...userCenter,
  ...academy,
};
