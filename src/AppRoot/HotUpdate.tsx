/*
 * Looks for newer scripts shortly after the start and on each resume, and installs what it finds.
 * `_getCodePushBetaCache` first settles the channel, from the configuration, the app's version and
 * the member's stored choice, and asks if there is none yet. `_checkForUpdate` then looks on that
 * channel, and `_update` and `installed` carry the result through. The flag `fromOffer` travels
 * along all of them: it is true while the offer card is following the download, which then has to
 * be moved on or closed at every end.
 */
import {createRef} from 'react';
import {Living} from '../Component/Living';
import {EventName_OnResumeListener} from '../host/events';
import {HotUpdateClient, installUpdate, type UpdatePackage} from '../host/hotUpdate';
import {LocalStorage, recall} from '../host/LocalStorage';
import {NativeApi} from '../host/NativeApi';
import {getAppConfigCachePromise} from '../navigation';
import {androidBetaCodePushKey, androidCodePushKey, iOSBetaCodePushKey, iOSCodePushKey} from '../services/settings';
import {takeScreen} from '../services/takeScreen';
import {isIOS} from '../style/sizes';
import {isOn} from '../util';
import {CodePushUpdateModal} from './CodePushUpdateModal';
import {UpdateDoneModal} from './UpdateDoneModal';

interface BetaVersion {
  /** '1': offered. */
  beta_status?: string | number;
  /** The app version that the test version is for. */
  beta_version_name?: string;
  beta_id?: string | number;
  beta_update_text?: string;
  beta_update_url?: string;
}
const FIRST_CHECK = 5;

const appVersion = () =>
  new Promise<string>(resolve => NativeApi.getAppInfoAndDeviceInfo(info => resolve(String(info?.appVersion ?? ''))));
const deploymentKey = (beta: boolean) =>
  isIOS() ? (beta ? iOSBetaCodePushKey : iOSCodePushKey) : beta ? androidBetaCodePushKey : androidCodePushKey;

/** Keeps the app's scripts up to date, and asks once whether the member wants a test version. */
export class HotUpdate extends Living {
  private offer = createRef<CodePushUpdateModal>();
  private done = createRef<UpdateDoneModal>();
  private AppIsBetaVersion = false;
  /**
   * Kept from the check until `installed` has read the description from it.
   */
  private updateInfo: UpdatePackage | null = null;

  componentDidMount() {
    this.after(FIRST_CHECK, this._getCodePushBetaCache);
    this.listen(EventName_OnResumeListener, this._getCodePushBetaCache);
  }

  _getCodePushBetaCache = async (): Promise<void> => {
    const config = await getAppConfigCachePromise();
    if (isOn(config.is_view)) return;
    const beta = (config.beta_version_info ?? {}) as BetaVersion;
    const version = await this.latest('version', appVersion());
    // Decided anew on every run, so a member falls back to the regular channel once the test is
    // withdrawn or the app's version no longer matches it.
    this.AppIsBetaVersion = false;
    if (!isOn(beta.beta_status) || beta.beta_version_name !== version) return this._checkForUpdate();

    // The choice belongs to one test: version 6.2.0 with id 7 is stored under
    // `ZQCodePushBeta_6.2.07`. A new id therefore asks again.
    const key = `ZQCodePushBeta_${beta.beta_version_name}${beta.beta_id ?? ''}`;
    const choice = await recall<{status?: boolean}>(key);
    if (choice) {
      this.AppIsBetaVersion = choice.status === true;
      return this._checkForUpdate();
    }
    // Something else is on the screen. The regular check goes on and no choice is stored, so a
    // later resume can still make the offer.
    if (!(await takeScreen('UpdateModalShowing'))) return this._checkForUpdate();
    this.offer.current?._show({
      title: '温馨提示',
      content: beta.beta_update_text ?? '',
      okText: '立即加入',
      cancelText: '暂不',
      linkText: beta.beta_update_url ? '查看更多公测内容' : '',
      linkUrl: beta.beta_update_url ?? '',
      callback: joined => {
        void LocalStorage.keep(key, {status: joined});
        this.AppIsBetaVersion = joined;
        // The check had to wait for the answer, since that decides the channel. After a refusal
        // `fromOffer` is false, as the card is closing already.
        void this._checkForUpdate(joined);
      },
    });
  };

  async _checkForUpdate(fromOffer = false): Promise<void> {
    const key = deploymentKey(this.AppIsBetaVersion);
    try {
      this.updateInfo = await HotUpdateClient.checkForUpdate(key);
      // The `await` matters: without it a failing `_update` would skip the `catch` below, and the
      // offer card would stay open.
      if (this.updateInfo) return await this._update(key, fromOffer);
      HotUpdateClient.notifyAppReady();
    } catch (error) {
      // The next return to the app checks again.
      console.log('hot update', error);
    }
    // Reached when there is nothing newer or something failed.
    if (fromOffer) this.offer.current?._hide();
  }

  private async _update(deploymentKey: string, fromOffer: boolean): Promise<void> {
    HotUpdateClient.allowRestart();
    const end = await installUpdate(deploymentKey, ({received, total}) => {
      // A total of 0 would give no usable fraction. 500 of 1000 bytes become '0.50', which the
      // card shows as 50%.
      if (fromOffer && total > 0) this.offer.current?._updateProgress((received / total).toFixed(2));
    });
    // Any other end closes the card, which would otherwise wait at its last percentage.
    if (end === 'installed') await this.installed(fromOffer);
    else if (fromOffer) this.offer.current?._hide();
  }

  private async installed(fromOffer: boolean): Promise<void> {
    HotUpdateClient.notifyAppReady();
    if (fromOffer) return this.offer.current?._updateComplete();
    const {description} = this.updateInfo ?? {};
    this.updateInfo = null;
    // The description is tested first, so the screen is not taken for a notice that has nothing to
    // say.
    if (!description || !(await takeScreen('UpdateModalShowing'))) return;
    this.done.current?._show({content: description, callback: () => HotUpdateClient.restartApp()});
  }

  render() {
    return (
      <>
        <CodePushUpdateModal ref={this.offer} />
        <UpdateDoneModal ref={this.done} />
      </>
    );
  }
}
