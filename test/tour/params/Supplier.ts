import type {SupplierRoutes} from '../../../src/Page/Supplier/routes';
import type {Usual} from '../tour';

export const usual: Usual<SupplierRoutes> = {};
