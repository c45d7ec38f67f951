/*
 * Gives the Support screens of the tour a suggestion, a shop and a report's source.
 */
import type {SupportRoutes} from '../../../src/Page/Support/routes';
import type {Usual} from '../tour';

export const usual: Usual<SupportRoutes> = {
  MyFeedbackDetailPage: {suggest_id: '8001'},
  ComplaintShopPage: {memberId: '10002', storeName: '纸鸢三月'},
  ComplaintReportPage: {platformType: 1, sourceType: 2, sourceId: '721'},
};
