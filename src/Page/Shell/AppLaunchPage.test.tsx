import {NativeModules, Platform} from 'react-native';
import {platform} from '../../../standin/platform';
import {openApp} from '../../../test/openApp';
import {webViews} from '../../../test/webView';
import {setAppConfigData} from '../../globals';
import {store} from '../../store';

test('the agreements can be read before the answer; back from there the question stands again', async () => {
  const app = await openApp({start: {}});
  await app.press('《隐私政策》');
  await app.at('WebViewPage');
  await app.seesNot('同意');
  expect(webViews.at(-1)?.url).toContain('app_privacy_agreement_url');
  await app.wait(1);
  await app.press('返回');
  await app.at('AppLaunchPage');
  await app.wait(1);
  await app.press('同意');
  await app.at('TabBarPage');
});

test('a store that reviews the app sees only what it may, also when no server tells of the review', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const inReview = {getIOSSHState: {value: (done: (inReview: boolean) => void) => done(true)}};
  jest.replaceProperty(NativeModules, 'NativeApi', Object.create(NativeModules.NativeApi, inReview));
  setAppConfigData({});
  const app = await openApp({start: {}, world: () => void (platform.weather.mode = 'failing')});
  await app.wait(2);
  expect(store.getState().zqData.isReview).toBe(true);
});
