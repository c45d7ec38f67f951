/*
 * Answers the app's calls about the phone itself: stored values, version, device id, sound test,
 * and trips to other apps, which become a message. Values and the device id live in `kept` stores,
 * and answers to callbacks go through `later`. Where the user has a say, `ask` shows the choices,
 * and the sound test skips them when `outcomes` holds a result.
 */
import type {HostApi} from '../../src/host/HostApi';
import {platform} from '../platform';
import {inTurn} from './inTurn';
import {later} from './later';
import {me} from './messages';
import {outcomes} from './outcomes';
import {openPage} from './pages';
import {inBrowser} from './settings';
import {kept} from './storage';
import {ask, showNotice, showToast, tell} from './surfaces';

const values = kept<Record<string, string>>('values', {});
/**
 * A key that was never set reads as an empty string, so callers cannot tell it from one set to ''.
 */
export const keptValue = (key: string): string => values.get()[key] ?? '';
const typedValues = kept<Record<string, string>>('typedValues', {});
const deviceId = kept('deviceId', '');
const APP_VERSION = '6.2.0';

function device(): string {
  // The id is made on first use and then kept, so later calls and the push alias built from it
  // agree. `slice(2, 14)` drops the leading "0." and leaves at most 12 characters.
  if (!deviceId.get()) deviceId.set(`web-${Math.random().toString(36).slice(2, 14)}`);
  return deviceId.get();
}

export const phoneOperations = {
  getValueForKey: (key, done) => later(() => done(keptValue(key))),
  setValueForKey: (key, text) => values.set({...values.get(), [key]: text}),
  // These values have a store of their own: `getValueForKey` does not find what is set here.
  setValueForType(code, value, done) {
    typedValues.set({...typedValues.get(), [code]: value});
    later(() => done?.());
  },
  getVersionName: done => later(() => done(APP_VERSION)),
  getDeviceId: done => later(() => done(device())),
  getAppPushAlias: done => later(() => done(`alias-${device()}`)),
  getAppInfoAndDeviceInfo: done =>
    later(() => done({appVersion: APP_VERSION, deviceName: inBrowser ? 'Browser' : 'Test', systemVersion: '14'})),
  getDeviceManufacturer: async () => 'browser',
  isHyperOs: async () => false,
  isHarmonyOs: async () => '',
  getHarmonyVersion: async () => '',
  getIOSSHState: done => later(() => done(false)),
  getLaunchedByNotificationState: done => later(() => done(false)),
  async testAudioPlay(done) {
    // The notice comes before the question, and also when the result is preset, so the test
    // message shows in both cases.
    showNotice({title: '语音播报', text: '这是一条测试语音。', isSpoken: true});
    // Closing the question counts as having heard it. The other two choices change one field each:
    // `isMute` to true, or `volume` from 0.6 to 0.1.
    const heard = {isMute: false, volume: 0.6};
    const found =
      outcomes.sound ??
      (await ask({
        title: '语音播报',
        text: '手机会播放一段测试语音。',
        choices: [
          {label: '听到了', value: heard, main: true},
          {label: '手机已静音', value: {...heard, isMute: true}},
          {label: '音量过低', value: {...heard, volume: 0.1}},
        ],
        closed: heard,
      }));
    later(() => done(found));
  },

  // The browser shows no launch screen and no status bar.
  removeLaunch() {},
  setAndroidStateBar() {},
  back: () => void tell('手机桌面', 'Zinquo 已退到后台。'),
  reTryApp() {
    if (inBrowser) globalThis.location.reload();
    else showToast('应用已重启');
  },
  versionUpdata: () => void tell('应用更新', `手机会检查更新，现在是 ${APP_VERSION}，已是最新版本。`),
  openAppMarketByPkName: name => void tell('应用市场', `手机会打开 ${name} 的下载页面。`),
  callSMS: (phone, text) => void tell('短信', `手机会给 ${phone} 写短信：${text}`, '#34C759'),
  baiduMobUtil: (eventId, label) => console.log('Analytics', eventId, label),

  receiveOrderToCorvane: () => void openPage('DirectSaleApplyPage'),
  toAndroidQRScan: () => void openPage('SweepQRCodePage'),
  microStore: () => void tell('开通小店', '手机会打开小店的开通页面。'),
  // Both print calls use nothing but `retry`; the order and its data stay with the app, which
  // prints again by itself.
  printFailed: (_orderId, _data, retry) => void printAgain(retry),
  printFaileds: (_code, retry) => void printAgain(retry),
} satisfies Partial<HostApi>;

async function printAgain(retry: () => void) {
  const next = await ask<'again' | 'paper' | ''>({
    title: '打印失败',
    text: '请检查打印机是否开机、是否有纸。',
    choices: [
      {label: '重新打印', value: 'again', main: true},
      {label: '换好打印纸，重新打印', value: 'paper'},
      {label: '取消', value: ''},
    ],
    closed: '',
  });
  // Paper is loaded and awaited before `retry`, so the new attempt finds it. "again" retries
  // without loading any, and '' does neither.
  if (next === 'paper') await inTurn(() => platform.loadPaper(me()));
  if (next) retry();
}
