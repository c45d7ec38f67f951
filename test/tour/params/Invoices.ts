import type {InvoicesRoutes} from '../../../src/Page/Invoices/routes';
import type {Usual} from '../tour';

export const usual: Usual<InvoicesRoutes> = {};
