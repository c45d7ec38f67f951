import {NativeModules} from 'react-native';
import type {HostSettings} from '../../src/host/HostApi';

/** A browser has a page around the app; Jest has none. */
export const inBrowser = typeof document !== 'undefined';
export const origin = inBrowser ? globalThis.location.origin : 'https://static.zinquo.example';

/** The values that the phone's host is built with. The app reads them once, while it loads: this file comes first. */
const settings: HostSettings = inBrowser
  ? {
      zq_static_oss_url: `${origin}/pictures/app_static/`,
      zq_img_static_url: `${origin}/pictures/app_img/`,
      hy_static_oss_url: `${origin}/pictures/hy_static/`,
    }
  : {};
Object.assign(NativeModules, {ZinquoSettings: settings});
