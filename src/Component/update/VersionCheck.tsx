/*
 * Runs a check in two stages: the version in the store first, and the scripts only if the app
 * itself is not older. Subclasses say where the store version comes from, how the app is updated
 * and what to do with progress. `_getAppVersion` leads through `next` to `_checkForUpdate`, which
 * either starts `_update` or lets the modal ask first. The rendered modal has to be mounted for
 * that question to appear.
 */
import {createRef} from 'react';
import {ask} from '../../api/ask';
import {HotUpdateClient, installUpdate} from '../../host/hotUpdate';
import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {codePushKey} from '../../services/settings';
import {compareVersions} from '../../util';
import {Acting} from '../Acting';
import {UpdateProgressModal} from './UpdateProgressModal';

/** The newest versions by phone and store. */
export type Versions = Partial<Record<string, string>>;

const NEWEST = '当前已是最新版本';

/** Looks for a newer app in the store, then for newer scripts, and installs these. */
export abstract class VersionCheck<P = object> extends Acting<P> {
  private showUpdateModal = createRef<UpdateProgressModal>();
  /** Another update is under way. */
  protected abstract busy: string;
  /** An update that says nothing about itself starts without a question. */
  protected startsAlone = false;

  /** The version in this phone's store. */
  protected abstract inStore(versions: Versions): string | Promise<string>;
  /**
   * Called only after the member has agreed to the newer store version.
   */
  protected abstract updateApp(): void;
  /** The app itself is the newest. */
  protected next(_versions: Versions): unknown {
    return this._checkForUpdate();
  }
  /**
   * Does nothing by default; a subclass overrides it to show the percentage itself.
   */
  protected progress(_percent: number, _kilobytes?: number): void {}

  _getAppVersion = async (): Promise<void> => {
    const {ok, data} = await this.latest('version', ask('index_new_get_new_version_info'));
    if (!ok) return toast('检测失败');
    const versions = data ?? {};
    // The callback of the phone is wrapped in a promise. If it gives no version, the high '999999'
    // takes its place, so that an unknown version does not send the member to the store.
    const running = new Promise<string>(resolve =>
      NativeApi.getAppInfoAndDeviceInfo(info => resolve(info?.appVersion || '999999')),
    );
    const [newest, version] = await this.latest('app', Promise.all([this.inStore(versions), running]));
    // An equal or higher version goes on to the scripts; only a lower one gets the question.
    if (compareVersions(version, newest) >= 0) return void (await this.next(versions));
    if (await this.confirm({text: `检测到有新版本：${newest}`, ok: '去更新'})) this.updateApp();
  };
  protected sayNewest = async (): Promise<void> => {
    await this.tell(NEWEST);
    this.progress(0);
  };

  _checkForUpdate = async (): Promise<void> => {
    // A failed check becomes `undefined` and is thereby kept apart from an empty answer, which
    // means that there is no update.
    const found = await HotUpdateClient.checkForUpdate(codePushKey).catch(() => undefined);
    if (found === undefined) return toast('检测失败，请稍后再试');
    if (found && this.startsAlone && !found.description) {
      toast('资源下载中，请稍等…');
      return this._update();
    }
    if (found) return this.showUpdateModal.current?._show(found.description ?? '', this._update);
    // Not awaited, so `notifyAppReady` does not wait until the message is closed.
    void this.sayNewest();
    HotUpdateClient.notifyAppReady();
  };

  private _update = async (): Promise<void> => {
    const modal = this.showUpdateModal.current;
    const deploymentKey = codePushKey;
    try {
      // Asks again, because time may have passed between the question and the tap, and the update
      // may no longer be offered.
      if (!(await HotUpdateClient.checkForUpdate(deploymentKey))) {
        HotUpdateClient.notifyAppReady();
        modal?._hide();
        return toast(NEWEST);
      }
      const end = await installUpdate(deploymentKey, ({status, received, total}) => {
        // A total of 0 would divide by zero and gives 0 instead. With 1234 of 5000 bytes received
        // it is 24.68, rounded to 24.7; the second figure passed to `progress` is then 5.
        const percent = total > 0 ? Number(((received / total) * 100).toFixed(1)) : 0;
        modal?._changeStatus(status, percent);
        this.progress(percent, Math.round(total / 1000));
      });
      // Whatever is neither 'busy' nor 'failed' counts as installed.
      if (end !== 'busy') return modal?._changeStatus(end === 'failed' ? 'error' : 'installed');
      modal?._hide();
      toast(this.busy);
    } catch {
      // Catches a failure of the second check as well as one of the installation.
      modal?._changeStatus('error');
    }
  };

  render() {
    return <UpdateProgressModal ref={this.showUpdateModal} />;
  }
}
