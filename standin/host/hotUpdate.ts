import {NativeModules} from 'react-native';
import type {HotUpdateApi, UpdatePackage} from '../../src/host/hotUpdate';
import {isOnline} from './network';
import {inBrowser} from './settings';
import {kept} from './storage';
import {showToast} from './surfaces';

/** The update server has one version that is newer than the app, in the channel for testers. */
const beta = {description: '接单页更快了，图片更清晰。', label: 'v2', packageSize: 4200000, isMandatory: false};
const newest: Record<string, UpdatePackage | undefined> = {'android-beta': beta, 'ios-beta': beta};
const installed = kept('installedUpdate', '');
const STEPS = 10;
const STEP_TIME = 150;
let running = false;

const updateFor = (key: string) => (newest[key]?.label === installed.get() ? null : (newest[key] ?? null));

export const hotUpdate: HotUpdateApi = {
  async checkForUpdate(key) {
    if (!isOnline()) throw new Error('Network request failed');
    return updateFor(key);
  },
  async sync({deploymentKey}, onStatus, onProgress) {
    const update = updateFor(deploymentKey);
    if (running) return onStatus('busy');
    onStatus('checking');
    if (!update) return onStatus('upToDate');
    running = true;
    onStatus('downloading');
    for (let step = 1; step <= STEPS; step++) {
      await new Promise(resolve => setTimeout(resolve, STEP_TIME));
      if (!isOnline()) break;
      onProgress((update.packageSize * step) / STEPS, update.packageSize);
      if (step < STEPS) continue;
      onStatus('installing');
      installed.set(update.label);
      onStatus('installed');
      running = false;
      return;
    }
    running = false;
    onStatus('failed');
  },
  notifyAppReady() {},
  allowRestart() {},
  restartApp() {
    if (inBrowser) globalThis.location.reload();
    else showToast('应用已重启');
  },
};
Object.assign(NativeModules, {ZinquoHotUpdate: hotUpdate});
