import type {StoreRoutes} from '../../../src/Page/Store/routes';
import type {Usual} from '../tour';

export const usual: Usual<StoreRoutes> = {};
