import type {ReleasedOrdersRoutes} from '../../../src/Page/ReleasedOrders/routes';
import type {Usual} from '../tour';

export const usual: Usual<ReleasedOrdersRoutes> = {};
