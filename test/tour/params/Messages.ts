/*
 * Names the suggestion whose chat the tour opens.
 */
import type {MessagesRoutes} from '../../../src/Page/Messages/routes';
import type {Usual} from '../tour';

export const usual: Usual<MessagesRoutes> = {HelpChatPage: {suggest_id: '8001'}};
