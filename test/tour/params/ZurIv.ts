import type {ZurIvRoutes} from '../../../src/Page/ZurIv/routes';
import type {Usual} from '../tour';

export const usual: Usual<ZurIvRoutes> = {};
