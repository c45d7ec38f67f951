/*
 * Passes the app's calls for toasts and the progress sign to the shared surfaces, each through
 * `later`, not within the call.
 */
import type {HostApi} from '../../src/host/HostApi';
import {later} from './later';
import {hideHud, showHud, showToast, surfaces} from './surfaces';

export const feedbackOperations = {
  showAutoHideTip: text => later(() => showToast(text)),
  showHud: text => later(() => showHud(text)),
  hiddenHud: () => later(hideHud),
  getAppNativeModalShowState: done => later(() => done(surfaces.get().sheets.length > 0)),
} satisfies Partial<HostApi>;
