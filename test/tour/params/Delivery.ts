import type {DeliveryRoutes} from '../../../src/Page/Delivery/routes';
import type {Usual} from '../tour';

export const usual: Usual<DeliveryRoutes> = {};
