/*
 * Joins the route tables of all areas twice: as types, which give `PushToPage` its names and
 * parameters, and as values, which give each name its screen. The two halves check each other
 * through `RouteName`: a name that is declared but has no screen in `built` does not compile. A
 * new area therefore needs its line in both lists.
 */
import type {ComponentType} from 'react';
import type {RouteName, ScreenTraits} from './navigation';
import {type AcademyRoutes, academyRoutes} from './Page/Academy/routes';
import {type AccountRoutes, accountRoutes} from './Page/Account/routes';
import {type DeliveryRoutes, deliveryRoutes} from './Page/Delivery/routes';
import {type FeedRoutes, feedRoutes} from './Page/Feed/routes';
import {type FinanceRoutes, financeRoutes} from './Page/Finance/routes';
import {type GrowthRoutes, growthRoutes} from './Page/Growth/routes';
import {type InvoicesRoutes, invoicesRoutes} from './Page/Invoices/routes';
import {type MessagesRoutes, messagesRoutes} from './Page/Messages/routes';
import {type OrderDetailRoutes, orderDetailRoutes} from './Page/OrderDetail/routes';
import {type OrderPoolRoutes, orderPoolRoutes} from './Page/OrderPool/routes';
import {type PlaceOrderRoutes, placeOrderRoutes} from './Page/PlaceOrder/routes';
import {type PrintersRoutes, printersRoutes} from './Page/Printers/routes';
import {type PromotionRoutes, promotionRoutes} from './Page/Promotion/routes';
import {type ReceivedOrdersRoutes, receivedOrdersRoutes} from './Page/ReceivedOrders/routes';
import {type ReleasedOrdersRoutes, releasedOrdersRoutes} from './Page/ReleasedOrders/routes';
import {type ShellRoutes, shellRoutes} from './Page/Shell/routes';
import {type StoreRoutes, storeRoutes} from './Page/Store/routes';
import {type SupplierRoutes, supplierRoutes} from './Page/Supplier/routes';
import {type SupportRoutes, supportRoutes} from './Page/Support/routes';
import {type TabBarRoutes, tabBarRoutes} from './Page/TabBar/routes';
import {type UserCenterRoutes, userCenterRoutes} from './Page/UserCenter/routes';

/**
 * The path must lead to the module that declares `Routes` itself, since an interface merges only
 * with its own declaration and not through the re-export in `./navigation`. This exists for the
 * compiler alone and leaves nothing at run time.
 */
declare module './navigation/routes' {
  // Two areas that declare the same name with different parameters fail to compile here. With
  // identical parameters they pass, and then the table spread later into `built` supplies the
  // screen.
  interface Routes
    extends ShellRoutes,
      TabBarRoutes,
      OrderPoolRoutes,
      FinanceRoutes,
      PlaceOrderRoutes,
      ReleasedOrdersRoutes,
      ReceivedOrdersRoutes,
      OrderDetailRoutes,
      DeliveryRoutes,
      InvoicesRoutes,
      UserCenterRoutes,
      AccountRoutes,
      StoreRoutes,
      MessagesRoutes,
      FeedRoutes,
      SupportRoutes,
      AcademyRoutes,
      SupplierRoutes,
      PromotionRoutes,
      GrowthRoutes,
      PrintersRoutes {}
}

// biome-ignore lint/suspicious/noExplicitAny: the stack hands every screen its own properties
const built: Record<RouteName, ComponentType<any> & ScreenTraits> = {
  ...shellRoutes,
  ...tabBarRoutes,
  ...orderPoolRoutes,
  ...financeRoutes,
  ...placeOrderRoutes,
  ...releasedOrdersRoutes,
  ...receivedOrdersRoutes,
  ...orderDetailRoutes,
  ...deliveryRoutes,
  ...invoicesRoutes,
  ...userCenterRoutes,
  ...accountRoutes,
  ...storeRoutes,
  ...messagesRoutes,
  ...feedRoutes,
  ...supportRoutes,
  ...academyRoutes,
  ...supplierRoutes,
  ...promotionRoutes,
  ...growthRoutes,
  ...printersRoutes,
};

/** The same table for any text as name: links and pushes name screens that do not exist. */
export const routes: Record<string, (typeof built)[RouteName]> = built;
