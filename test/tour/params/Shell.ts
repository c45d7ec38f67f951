import type {ShellRoutes} from '../../../src/Page/Shell/routes';
import type {Usual} from '../tour';

export const usual: Usual<ShellRoutes> = {};
