import {lazy} from '../../Component/lazy';
import type {Flag} from '../../util';
import type {AuthGuideParams} from './qualification/AuthGuidePage';

export interface UserCenterRoutes {
  AuthGuidePage: AuthGuideParams;
  /** `type` 1: the expired ones. */
  CardsPage: {type?: Flag};
  DrawerTestDetailPage: object;
  DrawerTestPage: object;
  NewUserCenterPage: object;
  StoreCommentsPage: {commentType?: Flag};
  UserCenterPage: object;
  UserCommentsPage: {commentType?: Flag};
}
const drawer = () => import('./packs/DrawerTestPage');
export const userCenterRoutes = {
  AuthGuidePage: lazy(() => import('./qualification/AuthGuidePage')),
  CardsPage: lazy(() => import('./packs/CardsPage')),
  DrawerTestDetailPage: lazy(async () => ({default: (await drawer()).DrawerTestDetailPage})),
  DrawerTestPage: lazy(drawer),
  NewUserCenterPage: lazy(() => import('./NewUserCenterPage')),
  StoreCommentsPage: lazy(() => import('./comments/UserCommentList')),
  UserCenterPage: lazy(() => import('./UserCenterPage')),
  UserCommentsPage: lazy(() => import('./comments/UserCommentsPage')),
};
