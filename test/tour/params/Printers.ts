import type {PrintersRoutes} from '../../../src/Page/Printers/routes';
import type {Usual} from '../tour';

export const usual: Usual<PrintersRoutes> = {};
