import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {HotUpdateClient, type UpdateStatus} from '../../../host/hotUpdate';
import {NativeApi} from '../../../host/NativeApi';
import {codePushVersion} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {toAppMarket} from '../../../services/market';
import {codePushKey} from '../../../services/settings';
import * as s from '../../../style';
import {compareVersions} from '../../../util';
import {type ProgressStatus, UpdateProgressModal} from './UpdateProgressModal';

const NEWEST = '当前已是最新版本';
const progressOf: Partial<Record<UpdateStatus, ProgressStatus>> = {
  upToDate: 'installed',
  installed: 'installed',
  installing: 'installing',
  failed: 'error',
};

/** Looks for a newer app in the store and for newer scripts, and installs these. */
export class VersionCheck extends Acting<{onProgress: (percent: number, kilobytes?: number) => void}> {
  private showUpdateModal = createRef<UpdateProgressModal>();

  _getAppVersion = async (): Promise<void> => {
    const {ok, data} = await this.latest(
      'version',
      ask<{app_new_version?: string; app_new_hot_version?: string}>('index_new_get_new_version_info'),
    );
    if (!ok) return toast('检测失败');
    const inStore = s.isIOS() ? (data?.app_new_version ?? '0') : '0';
    const {appVersion} = await this.latest(
      'app',
      new Promise<{appVersion: string}>(resolve => NativeApi.getAppInfoAndDeviceInfo(resolve)),
    );
    if (compareVersions(appVersion ?? '999999', inStore) < 0) {
      if (await this.confirm({text: `检测到有新版本：${inStore}`, ok: '去更新'})) void toAppMarket();
    } else if (Number(codePushVersion) < Number(data?.app_new_hot_version ?? 0)) await this._checkForUpdate();
    else await this.sayNewest();
  };
  private sayNewest = async () => {
    await this.tell(NEWEST);
    this.props.onProgress(0);
  };

  _checkForUpdate = async (): Promise<void> => {
    const found = await HotUpdateClient.checkForUpdate(codePushKey).catch(() => undefined);
    if (found === undefined) return toast('检测失败，请稍后再试');
    if (found) return this.showUpdateModal.current?._show(found.description ?? '', this._update);
    void this.sayNewest();
    HotUpdateClient.notifyAppReady();
  };

  private _update = async (): Promise<void> => {
    const modal = this.showUpdateModal.current;
    const deploymentKey = codePushKey;
    try {
      if (!(await HotUpdateClient.checkForUpdate(deploymentKey))) {
        HotUpdateClient.notifyAppReady();
        modal?._hide();
        return toast(NEWEST);
      }
      await HotUpdateClient.sync(
        {deploymentKey, installMode: 'nextRestart', rollbackRetry: {afterHours: 1, attempts: 3}},
        status => {
          if (status === 'busy') {
            modal?._hide();
            toast('检测失败，请稍后再试');
          }
          const shown = progressOf[status];
          if (shown) modal?._changeStatus(shown);
        },
        (received, total) => {
          const percent = Number(((received / total) * 100).toFixed(1));
          modal?._changeStatus('downloading', percent);
          this.props.onProgress(percent, Math.round(total / 1000));
        },
      );
    } catch {
      modal?._changeStatus('error');
    }
  };

  render() {
    return <UpdateProgressModal ref={this.showUpdateModal} />;
  }
}
