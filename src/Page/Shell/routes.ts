import {lazy} from '../../Component/lazy';
import type {WebPageParams} from '../../model/webPage';
import type {RouteParams} from '../../navigation';
import {type MallWebRouteName, mallWebRouteNames} from '../../webProjects/mallRoutes';
import type {ImageVideoPreviewParams} from './ImageVideoPreviewPage';
import type {SaaSVideoPlayerParams} from './SaaSVideoPlayerPage';
import type {SelectPhotoParams} from './SelectPhotoPage';
import type {TitledVideoParams} from './TitledVideoPage';

export interface ShellRoutes extends Record<MallWebRouteName, RouteParams> {
  AppLaunchPage: object;
  AppNetworkCheckGuidePage: object;
  BlankPage: object;
  DevelopSettingPage: object;
  WebViewPage: WebPageParams;
  FlowerWebView: WebPageParams;
  SelectPhotoPage: SelectPhotoParams;
  ImageVideoPreviewPage: ImageVideoPreviewParams;
  SaaSVideoPlayerPage: SaaSVideoPlayerParams;
  TitledVideoPage: TitledVideoParams;
  HarmonyMapNavi: {url: string};
}
const MallWebRoute = lazy(() => import('./MallWebRoute'));

export const shellRoutes = {
  AppLaunchPage: lazy(() => import('./AppLaunchPage')),
  AppNetworkCheckGuidePage: lazy(() => import('./AppNetworkCheckGuidePage')),
  BlankPage: lazy(() => import('./BlankPage')),
  DevelopSettingPage: lazy(() => import('./DevelopSettingPage')),
  WebViewPage: lazy(() => import('./WebViewPage')),
  FlowerWebView: lazy(() => import('./FlowerWebView')),
  SelectPhotoPage: lazy(() => import('./SelectPhotoPage')),
  ImageVideoPreviewPage: lazy(() => import('./ImageVideoPreviewPage')),
  SaaSVideoPlayerPage: lazy(() => import('./SaaSVideoPlayerPage')),
  TitledVideoPage: lazy(() => import('./TitledVideoPage')),
  HarmonyMapNavi: lazy(() => import('./HarmonyMapNavi')),
  ...(Object.fromEntries(mallWebRouteNames.map(name => [name, MallWebRoute])) as Record<
    MallWebRouteName,
    typeof MallWebRoute
  >),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const shellLater = ['SaaSStoreCenterPage'] as const;
