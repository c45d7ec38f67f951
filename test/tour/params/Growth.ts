import type {GrowthRoutes} from '../../../src/Page/Growth/routes';
import type {Usual} from '../tour';

export const usual: Usual<GrowthRoutes> = {};
