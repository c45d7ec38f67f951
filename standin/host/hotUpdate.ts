/*
 * Plays the update server and the installer: it holds one newer version against the label kept as
 * installed and acts out a download in timed steps, each told through `signal`. `checkForUpdate`
 * and `sync` both ask `updateFor`, so neither offers the version again once `sync` has stored its
 * label.
 */
import {EventName_UpdateStep} from '../../src/host/events';
import type {HotUpdateApi, UpdatePackage} from '../../src/host/hotUpdate';
import {isOnline} from './network';
import {inBrowser} from './settings';
import {signal} from './signal';
import {kept} from './storage';
import {showToast} from './surfaces';

/** The update server has one version that is newer than the app, in the channel for testers. */
const beta = {description: '接单页更快了，图片更清晰。', label: 'v2', packageSize: 4200000, isMandatory: false};
const newest: Record<string, UpdatePackage | undefined> = {'android-beta': beta, 'ios-beta': beta};
const installed = kept('installedUpdate', '');
const STEPS = 10;
const STEP_TIME = 150;
let running = false;

/**
 * A key without an entry in `newest` gives null, the same as a version that is already installed.
 */
const updateFor = (key: string) => (newest[key]?.label === installed.get() ? null : (newest[key] ?? null));

export const hotUpdate: HotUpdateApi = {
  async checkForUpdate(key) {
    if (!isOnline()) throw new Error('Network request failed');
    return updateFor(key);
  },
  async sync({deploymentKey}) {
    const update = updateFor(deploymentKey);
    if (running) return 'busy';
    if (!update) return 'upToDate';
    running = true;
    const total = update.packageSize;
    // Losing the line ends the loop early; the check below then returns 'failed' and no label is
    // stored.
    for (let step = 1; step <= STEPS && isOnline(); step++) {
      await new Promise(resolve => setTimeout(resolve, STEP_TIME));
      // Step 3 of 10 reports 1260000 of 4200000.
      signal(EventName_UpdateStep, {status: 'downloading', received: (total * step) / STEPS, total});
    }
    running = false;
    if (!isOnline()) return 'failed';
    signal(EventName_UpdateStep, {status: 'installing', received: total, total});
    installed.set(update.label);
    return 'installed';
  },
  notifyAppReady() {},
  allowRestart() {},
  restartApp() {
    if (inBrowser) globalThis.location.reload();
    else showToast('应用已重启');
  },
};
