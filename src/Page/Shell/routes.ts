import {lazy} from 'react';
import type {WebPageParams} from '../../model/webPage';
import type {RouteParams} from '../../navigation/stack';
import {type MallWebRouteName, mallWebRouteNames} from '../../webProjects/mallRoutes';

export interface ShellRoutes extends Record<MallWebRouteName, RouteParams> {
  AppLaunchPage: object;
  WebViewPage: WebPageParams;
  FlowerWebView: WebPageParams;
}
const MallWebRoute = lazy(() => import('./MallWebRoute'));

export const shellRoutes = {
  AppLaunchPage: lazy(() => import('./AppLaunchPage')),
  WebViewPage: lazy(() => import('./WebViewPage')),
  FlowerWebView: lazy(() => import('./FlowerWebView')),
  ...(Object.fromEntries(mallWebRouteNames.map(name => [name, MallWebRoute])) as Record<MallWebRouteName, typeof MallWebRoute>),
};
