import {isIOS} from '../style/sizes';
import {maskSecrets} from '../util';

/** What the phone says about itself. */
export interface Phone {
  appVersion?: string;
  deviceName?: string;
  systemVersion?: string;
}
/** What `index/interface` takes: the requests that have failed on this phone, without anybody's secrets. */
export const errorReport = (log: unknown, {appVersion = '', deviceName = '', systemVersion = ''}: Phone) => ({
  url: 'index/interface',
  data: JSON.stringify(maskSecrets(log)),
  desc: 'App错误日志上报',
  type: isIOS() ? 3 : 2,
  // With these fixed times the server files the report under the app's logs.
  start_time: 1658489,
  end_time: 2658489,
  version: `V${appVersion}`,
  phone_model: deviceName,
  system_phone: systemVersion,
});
