import type {PlaceOrderRoutes} from '../../../src/Page/PlaceOrder/routes';
import type {Usual} from '../tour';

export const usual: Usual<PlaceOrderRoutes> = {};
