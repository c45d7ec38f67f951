import type {SupportRoutes} from '../../../src/Page/Support/routes';
import type {Usual} from '../tour';

export const usual: Usual<SupportRoutes> = {MyFeedbackDetailPage: {suggest_id: '8001'}};
