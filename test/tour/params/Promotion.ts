import type {PromotionRoutes} from '../../../src/Page/Promotion/routes';
import type {Usual} from '../tour';

export const usual: Usual<PromotionRoutes> = {};
