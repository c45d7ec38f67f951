import type {ComponentType} from 'react';
import {type AccountRoutes, accountRoutes} from './Page/Account/routes';
import {type LaterRoute, laterRoutes} from './Page/later';
import {type OrderPoolRoutes, orderPoolRoutes} from './Page/OrderPool/routes';
import {type ReceivedOrdersRoutes, receivedOrdersRoutes} from './Page/ReceivedOrders/routes';
import {type ShellRoutes, shellRoutes} from './Page/Shell/routes';
import {type SupplierRoutes, supplierRoutes} from './Page/Supplier/routes';
import {type TabBarRoutes, tabBarRoutes} from './Page/TabBar/routes';

/** Every screen with its parameters: the union of the areas' tables. */
export interface Routes
  extends ShellRoutes,
    TabBarRoutes,
    OrderPoolRoutes,
    ReceivedOrdersRoutes,
    SupplierRoutes,
    AccountRoutes {}

export type RouteName = keyof Routes | LaterRoute;
export type RouteParamsOf<N extends RouteName> = N extends keyof Routes ? Routes[N] : Record<string, unknown>;

// biome-ignore lint/suspicious/noExplicitAny: the stack hands every screen its own properties
export type Screen = ComponentType<any>;

const built: Record<keyof Routes, Screen> = {
  ...shellRoutes,
  ...tabBarRoutes,
  ...orderPoolRoutes,
  ...receivedOrdersRoutes,
  ...supplierRoutes,
  ...accountRoutes,
};

/** The screens that exist, and the names of those to come. */
export const routes: Record<string, Screen> = built;
export const awaitedRoutes = laterRoutes.filter(name => !(name in built));
