import {openApp} from '../../../test/openApp';
import {webViews} from '../../../test/webView';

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
