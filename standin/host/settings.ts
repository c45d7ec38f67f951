import {NativeModules} from 'react-native';
import type {HostSettings} from '../../src/host/HostApi';

/** A browser has a page around the app; Jest has none. */
export const inBrowser = typeof document !== 'undefined';
export const origin = inBrowser ? globalThis.location.origin : 'https://static.zinquo.example';

/** The values that the phone's host is built with. The app reads them once, while it loads: this file comes first. */
const settings: HostSettings = {
  baidu_client_id: 'standinclientid',
  baidu_client_secret: 'standinclientsecret',
  baidu_censor_client_id: 'standincensorid',
  baidu_censor_client_secret: 'standincensorsecret',
  developer_api_url: 'https://api.zinquo.example',
  developer_pay_password: '123456',
  ZURIV_QQ: '800000000',
  corvane_office_address: '浙江省杭州市余杭区花海路88号花艺产业园3幢',
  remittance_name: '杭州花行网络科技有限公司',
  remittance_bank: '中国工商银行杭州西湖支行',
  remittance_number: '1202 0200 0990 0088 866',
  ...(inBrowser && {
    zq_static_oss_url: `${origin}/pictures/app_static/`,
    zq_img_static_url: `${origin}/pictures/app_img/`,
    hy_static_oss_url: `${origin}/pictures/hy_static/`,
    web_gateway: `${origin}/site/`,
  }),
};
Object.assign(NativeModules, {ZinquoSettings: settings});
