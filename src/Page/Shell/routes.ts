/*
 * Ties the shell's route names to their screens, each imported when its loader runs, and gives the
 * parameters that each route takes. The mall routes are not written out: they are made from the
 * table in mallRoutes, all lead to the same component, and differ in whom they open to.
 */
import {screen} from '../../Component/lazy';
import type {Who} from '../../model/limits';
import type {WebPageParams} from '../../model/webPage';
import type {RouteParams} from '../../navigation';
import {type MallWebRouteName, mallWebRoutes} from '../../webProjects/mallRoutes';
import type {ImageVideoPreviewParams} from './ImageVideoPreviewPage';
import type {SaaSVideoPlayerParams} from './SaaSVideoPlayerPage';
import type {SelectPhotoParams} from './SelectPhotoPage';
import type {TitledVideoParams} from './TitledVideoPage';

/**
 * A new screen takes a line here for its parameters and one in `shellRoutes` for its loader. Mall
 * routes share the general `RouteParams`.
 */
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
const mallWebRoute = (opensTo: Who) => screen(opensTo, () => import('./MallWebRoute'));

/**
 * The mall entries are spread in last, so one with the same name as a screen above would replace
 * it. `Object.fromEntries` forgets the exact names, and the cast gives them back to the type.
 */
export const shellRoutes = {
  AppLaunchPage: screen('everybody', () => import('./AppLaunchPage')),
  AppNetworkCheckGuidePage: screen('everybody', () => import('./AppNetworkCheckGuidePage')),
  BlankPage: screen('everybody', () => import('./BlankPage')),
  DevelopSettingPage: screen('everybody', () => import('./DevelopSettingPage')),
  WebViewPage: screen('everybody', () => import('./WebViewPage')),
  FlowerWebView: screen('everybody', () => import('./FlowerWebView')),
  SelectPhotoPage: screen('everybody', () => import('./SelectPhotoPage')),
  ImageVideoPreviewPage: screen('everybody', () => import('./ImageVideoPreviewPage')),
  SaaSVideoPlayerPage: screen('everybody', () => import('./SaaSVideoPlayerPage')),
  TitledVideoPage: screen('everybody', () => import('./TitledVideoPage')),
  HarmonyMapNavi: screen('everybody', () => import('./HarmonyMapNavi')),
  ...(Object.fromEntries(
    Object.entries(mallWebRoutes).map(([name, opensTo]) => [name, mallWebRoute(opensTo)]),
  ) as Record<MallWebRouteName, ReturnType<typeof mallWebRoute>>),
};
