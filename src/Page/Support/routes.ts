import {inTheme, lazy} from '../../Component/lazy';
import type {AddFeedbackParams} from './AddFeedbackPage';
import type {ComplaintReportParams} from './ComplaintReportPage';
import type {ComplaintShopParams} from './ComplaintShopPage';
import type {FeedbackDetailParams} from './MyFeedbackDetailPage';
import {platformTheme} from './platforms';

export interface SupportRoutes {
  AddFeedbackPage: AddFeedbackParams;
  CommonQuestion: {isFromAddFeedbackPage?: string};
  ComplaintRecordPage: {platformType?: number};
  ComplaintReportPage: ComplaintReportParams;
  ComplaintShopPage: ComplaintShopParams;
  HelpPage: object;
  MyFeedbackDetailPage: FeedbackDetailParams;
  MyFeedbackPage: {callback?: () => void};
  UserCustomerServicePage: object;
  ViolationReportPage: object;
}
export const supportRoutes = {
  ...inTheme(({isZurIv}) => (isZurIv ? 'academy' : 'usual'), {
    AddFeedbackPage: lazy(() => import('./AddFeedbackPage')),
  }),
  CommonQuestion: lazy(() => import('./CommonQuestion')),
  ...inTheme(platformTheme, {
    ComplaintRecordPage: lazy(() => import('./ComplaintRecordPage')),
    ComplaintReportPage: lazy(() => import('./ComplaintReportPage')),
  }),
  ComplaintShopPage: lazy(() => import('./ComplaintShopPage')),
  HelpPage: lazy(() => import('./HelpPage')),
  MyFeedbackDetailPage: lazy(() => import('./MyFeedbackDetailPage')),
  MyFeedbackPage: lazy(() => import('./MyFeedbackPage')),
  UserCustomerServicePage: lazy(() => import('./UserCustomerServicePage')),
  ViolationReportPage: lazy(() => import('./ViolationReportPage')),
};
