import {VersionCheck, type Versions} from '../../../Component/update/VersionCheck';
import {NativeApi} from '../../../host/NativeApi';
import {toAppMarket} from '../../../services/market';
import * as s from '../../../style';

const stores: Record<string, string> = {
  xiaomi: '_xiaomi',
  redmi: '_xiaomi',
  huawei: '_huawei',
  vivo: '_vivo',
  oppo: '_oppo',
  honor: '_honor',
};
/** Phone makers have stores of their own, each with its version. */
export const versionField = (maker: string) => `app_android_new_version${stores[maker.toLowerCase()] ?? ''}`;

/** Looks for a newer app for this phone, else for newer scripts. */
export class AppUpdate extends VersionCheck {
  protected busy = '资源下载中，请稍等...';
  protected startsAlone = true;
  protected async inStore(versions: Versions) {
    if (s.isIOS()) return versions.app_new_version ?? '0';
    const maker = await NativeApi.getDeviceManufacturer().catch(() => '');
    return versions[versionField(String(maker ?? ''))] ?? '0';
  }
  protected updateApp = () => (s.isIOS() ? void toAppMarket() : NativeApi.versionUpdata());
}
