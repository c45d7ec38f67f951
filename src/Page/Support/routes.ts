/*
 * Registers the support screens by name and ties each name to the type of its parameters. Each
 * screen's module sits behind an import function, so it is loaded when that function is called and
 * not with this table. Screens wrapped in inTheme get their colours from a function of their
 * parameters.
 */
import {inTheme, screen} from '../../Component/lazy';
import type {AddFeedbackParams} from './AddFeedbackPage';
import type {ComplaintReportParams} from './ComplaintReportPage';
import type {ComplaintShopParams} from './ComplaintShopPage';
import type {FeedbackDetailParams} from './MyFeedbackDetailPage';
import {platformTheme} from './platforms';

/**
 * The keys are the same as those of supportRoutes below; a new screen needs an entry in both.
 */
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
/**
 * A feedback opened with isZurIv set is 'academy', otherwise 'usual'.
 */
export const supportRoutes = {
  ...inTheme(({isZurIv}) => (isZurIv ? 'academy' : 'usual'), {
    AddFeedbackPage: screen('everybody', () => import('./AddFeedbackPage')),
  }),
  CommonQuestion: screen('everybody', () => import('./CommonQuestion')),
  ...inTheme(platformTheme, {
    ComplaintRecordPage: screen('everybody', () => import('./ComplaintRecordPage')),
    ComplaintReportPage: screen('everybody', () => import('./ComplaintReportPage')),
  }),
  ComplaintShopPage: screen('everybody', () => import('./ComplaintShopPage')),
  HelpPage: screen('everybody', () => import('./HelpPage')),
  MyFeedbackDetailPage: screen('everybody', () => import('./MyFeedbackDetailPage')),
  MyFeedbackPage: screen('everybody', () => import('./MyFeedbackPage')),
  UserCustomerServicePage: screen('everybody', () => import('./UserCustomerServicePage')),
  ViolationReportPage: screen('everybody', () => import('./ViolationReportPage')),
};
