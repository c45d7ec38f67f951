import {CommonActions, createNavigationContainerRef, StackActions} from '@react-navigation/native';
import type {ComponentType} from 'react';
import {maskSecrets} from '../util';
import type {ScreenWho} from './limits';
import {touchTookAway} from './press';
import type {ScreenTheme} from './theme';

export type RouteParams = Record<string, unknown>;
interface StackRoute {
  key: string;
  name: string;
  params?: RouteParams;
}
/** The reference to the stack of screens, which the root gives to the navigation container. */
export const navigationRef = createNavigationContainerRef<Record<string, RouteParams | undefined>>();

const state = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);
const routes = (): StackRoute[] => (state()?.routes ?? []) as StackRoute[];
export const topRoute = (): StackRoute | undefined => routes()[state()?.index ?? 0];

const tell = (action: string, name: string, params: RouteParams) => {
  if (__DEV__) console.log(action, name, maskSecrets(params));
};

/** What a route's line says of its screen. */
export interface ScreenTraits {
  opensTo: ScreenWho;
  theme?: ScreenTheme;
  isOver?: boolean;
}
// biome-ignore lint/suspicious/noExplicitAny: the stack hands every screen its own properties
type Screen = ComponentType<any> & Partial<ScreenTraits>;
export const registered: Record<string, Screen> = {};
/** The root tells which screens exist; a push to any other name does nothing. */
export const registerRoutes = (screens: Record<string, Screen>) => {
  Object.assign(registered, screens);
};
export const isRoute = (name: string) => Object.hasOwn(registered, name);
/** The screen of a route, for the main tabs that show it in place. */
export const screenOf = (name: string): Screen | undefined => registered[name];

/** Pushes without asking any gate; screens use `PushToPage`. */
export const pushRoute = (name: string, params: RouteParams = {}) => {
  if (!navigationRef.isReady() || !isRoute(name)) return;
  tell('push', name, params);
  navigationRef.dispatch(StackActions.push(name, params));
};
export const replaceRoute = (name: string, params: RouteParams = {}) => {
  if (!isRoute(name)) return;
  tell('replace', name, params);
  navigationRef.dispatch(StackActions.replace(name, params));
};
export const popRoutes = (count: number) => {
  if (count <= 0 || routes().length <= 1) return;
  touchTookAway();
  navigationRef.dispatch(StackActions.pop(count));
};
export const GoToRoot = () => {
  if (routes().length > 1) navigationRef.dispatch(StackActions.popToTop());
};
/** Starts over with one route; nothing when it is on top already. */
export const ResetRoot = (name: string, params: RouteParams = {}) => {
  const first = name || 'TabBarPage';
  if (!navigationRef.isReady() || topRoute()?.name === first) return;
  navigationRef.dispatch(CommonActions.reset({index: 0, routes: [{name: first, params}]}));
};
/** It looks like a dialog: the screen below stays in sight. */
export const isOver = (route?: {name: string}) => !!registered[route?.name ?? '']?.isOver;

const removeRoutes = (goes: (route: StackRoute) => boolean) => {
  const left = routes().filter(route => !goes(route));
  if (!left.length || left.length === routes().length) return;
  navigationRef.dispatch(now =>
    CommonActions.reset({...now, routes: left as typeof now.routes, index: left.length - 1}),
  );
};
export const RemovePageByName = (name: string) => removeRoutes(route => route.name === name);
/** Closes all screens that look like dialogs: an iPhone would show the next screen above them as a dialog too. */
export const removeOver = () => removeRoutes(isOver);

export const getCurrentRoutName = () => topRoute()?.name ?? '';
/** `n` counts from the top, the top being 1; '' unless more than `n` screens are open. */
export const getPreviousRoutName = (n = 2) => (routes().length > n ? (routes().at(-n)?.name ?? '') : '');
export const getRouteIndex = (name = '') => routes().findIndex(route => route.name === name);
export const getRoutesLength = () => routes().length || 1;

/** A parameter of the screen's own route, else of the one on top; whatever counts as false reads as null. */
export const getParam = <T = unknown>(props: {route?: {params?: object}} | undefined, key: string): T | null => {
  const params = (props?.route?.params ?? topRoute()?.params ?? {}) as Record<string, T>;
  return params[key] || null;
};
