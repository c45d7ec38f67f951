import {lazy} from '../../Component/lazy';
import type {AuthGuideParams} from './qualification/AuthGuidePage';

export interface UserCenterRoutes {
  AuthGuidePage: AuthGuideParams;
  NewUserCenterPage: object;
}
export const userCenterRoutes = {
  AuthGuidePage: lazy(() => import('./qualification/AuthGuidePage')),
  NewUserCenterPage: lazy(() => import('./NewUserCenterPage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const userCenterLater = [
  'CardsPage',
  'DrawerTestPage',
  'StoreCommentsPage',
  'UserCenterPage',
  'UserCommentsPage',
] as const;
