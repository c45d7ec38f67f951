/*
 * Declares the user centre's pages twice: as a type that gives each page its params, and as a
 * table that gives each page its loader. The modules are imported when a loader runs, and both
 * lists need the same names.
 */
import {screen} from '../../Component/lazy';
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
/**
 * Shared by two routes, as one module holds both screens. The detail screen is a named export, so
 * its route wraps it as `default`.
 */
const drawer = () => import('./packs/DrawerTestPage');
export const userCenterRoutes = {
  AuthGuidePage: screen('store_auth', () => import('./qualification/AuthGuidePage')),
  CardsPage: screen('everybody', () => import('./packs/CardsPage')),
  DrawerTestDetailPage: screen('everybody', async () => ({default: (await drawer()).DrawerTestDetailPage})),
  DrawerTestPage: screen('everybody', drawer),
  NewUserCenterPage: screen('everybody', () => import('./NewUserCenterPage')),
  StoreCommentsPage: screen('everybody', () => import('./comments/UserCommentList')),
  UserCenterPage: screen('everybody', () => import('./UserCenterPage')),
  UserCommentsPage: screen('everybody', () => import('./comments/UserCommentsPage')),
};
