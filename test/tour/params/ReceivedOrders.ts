import type {ReceivedOrdersRoutes} from '../../../src/Page/ReceivedOrders/routes';
import type {Usual} from '../tour';

export const usual: Usual<ReceivedOrdersRoutes> = {};
