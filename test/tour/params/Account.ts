import type {AccountRoutes} from '../../../src/Page/Account/routes';
import type {Usual} from '../tour';

export const usual: Usual<AccountRoutes> = {};
