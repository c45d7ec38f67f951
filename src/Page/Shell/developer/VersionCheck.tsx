import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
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
export class VersionCheck extends Living<{onProgress: (percent: number, kilobytes?: number) => void}> {
  private notUpdateModal = createRef<CommonAlertModal>();
  private appUpdateModal = createRef<CommonAlertModal>();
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
    if (compareVersions(appVersion ?? '999999', inStore) < 0)
      this.appUpdateModal.current?._show(`检测到有新版本：${inStore}`, confirmed => confirmed && void toAppMarket());
    else if (Number(codePushVersion) < Number(data?.app_new_hot_version ?? 0)) await this._checkForUpdate();
    else this.sayNewest();
  };
  private sayNewest = () => this.notUpdateModal.current?._show(NEWEST);

  _checkForUpdate = async (): Promise<void> => {
    const found = await HotUpdateClient.checkForUpdate(codePushKey).catch(() => undefined);
    if (found === undefined) return toast('检测失败，请稍后再试');
    if (found) return this.showUpdateModal.current?._show(found.description ?? '', this._update);
    this.sayNewest();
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
    return (
      <>
        <CommonAlertModal ref={this.notUpdateModal} hideCancel closeCallBack={() => this.props.onProgress(0)} />
        <CommonAlertModal ref={this.appUpdateModal} okText="去更新" />
        <UpdateProgressModal ref={this.showUpdateModal} />
      </>
    );
  }
}
