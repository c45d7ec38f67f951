import {NativeModules} from 'react-native';
import type {HostSettings} from './HostApi';

/** A value that the host is built with (`ZinquoSettings`), else the one given here. */
export const setting = (name: string, otherwise: string): string =>
  (NativeModules.ZinquoSettings as HostSettings | undefined)?.[name] ?? otherwise;

export const zq_api_url = setting('zq_api_url', 'https://api.zinquo.example');
export const zq_web_url = setting('zq_web_url', 'https://m.zinquo.example');
/** Folder of the platform's static resources. */
export const zq_static_oss_url = setting('zq_static_oss_url', 'https://static.zinquo.example/app_static/');
/** Folder of the app's remote pictures. */
export const zq_img_static_url = setting('zq_img_static_url', 'https://static.zinquo.example/app_img/');
export const hy_static_oss_url = setting('hy_static_oss_url', 'https://static.zinquo.example/hy_static/');
export const hy_api_url = setting('hy_api_url', 'https://academy.zinquo.example/');
export const hy_test_api_url = setting('hy_test_api_url', 'https://academy-test.zinquo.example/');
export const IM_WEB_HOST = setting('IM_WEB_HOST', 'https://im.zinquo.example/');
/** The running script version; sent with every request. */
export const codePushVersion = setting('codePushVersion', '202701010900');

// Texts that the app links to
const agreement = (name: string) => setting(name, `${zq_web_url}/agreement/${name}.html`);
export const app_user_protocol_url = agreement('app_user_protocol_url');
export const app_privacy_agreement_url = agreement('app_privacy_agreement_url');
