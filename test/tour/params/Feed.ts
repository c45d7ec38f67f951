import type {FeedRoutes} from '../../../src/Page/Feed/routes';
import type {Usual} from '../tour';

export const usual: Usual<FeedRoutes> = {};
