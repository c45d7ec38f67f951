import {NativeApi} from '../host/NativeApi';
import {zq_app_download_url} from '../host/settings';
import {toast} from '../host/toast';
import {isIOS} from '../style/sizes';
import {opensLink} from './phone';
import {
  ios_tly_app_market_download_url,
  tly_app_download_url,
  tly_app_package,
  zq_app_package,
  zq_app_store_url,
} from './settings';

const makersWithStore = ['xiaomi', 'redmi', 'huawei', 'vivo', 'oppo', 'honor'];

async function openLink(address: string): Promise<void> {
  if (!(await opensLink(address))) toast('暂不支持打开该链接');
}

/** An app's page in the phone's own store, else its web page. */
async function openStore(packageName: string, iosAddress: string, webAddress: string): Promise<void> {
  if (isIOS()) return openLink(iosAddress);
  const maker = await NativeApi.getDeviceManufacturer().catch(() => '');
  if (makersWithStore.includes(String(maker).toLowerCase())) NativeApi.openAppMarketByPkName(packageName);
  else await openLink(webAddress);
}

/** The companion app that manages orders of other shops' channels. */
export const toTlyAppMark = () => openStore(tly_app_package, ios_tly_app_market_download_url, tly_app_download_url);
/** This app's own page, for an update. */
export const toAppMarket = () => openStore(zq_app_package, zq_app_store_url, zq_app_download_url);
/** The same page, for a rating. */
export const toAppMarketEvaluate = toAppMarket;
