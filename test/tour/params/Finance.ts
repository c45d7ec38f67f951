import type {FinanceRoutes} from '../../../src/Page/Finance/routes';
import type {Usual} from '../tour';

export const usual: Usual<FinanceRoutes> = {};
