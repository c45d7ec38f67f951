/*
 * Runs NewsPage within the whole app: the tab asked for, the way to an article, the first tab as
 * fallback, and the failure message.
 */
import {openApp} from '../../../../test/openApp';

test('opens on the wanted kind of news, and a row on its article', async () => {
  const app = await openApp({route: 'NewsPage', params: {data: '35'}});
  await app.press(/^违规公示：三家花店/);
  await app.at('WebViewPage');
});

// The failure is switched on only after the first opening, so that the second one meets it.
test('an unknown kind opens the first tab; a failure says so', async () => {
  const app = await openApp({route: 'NewsPage', params: {data: '999'}});
  await app.sees(/^春季鲜花养护/);
  app.platform.weather.mode = 'failing';
  const failed = await openApp({route: 'NewsPage', again: true});
  await failed.sees('服务器开小差了，请稍后再试');
});
