import {openApp} from './openApp';

test('the first start asks for consent, the second goes straight through', async () => {
  const app = await openApp({start: {}});
  expect(app.route).toBe('AppLaunchPage');
  await app.press('同意');
  await app.at('TabBarPage');
  await openApp({start: {}, again: true});
  await app.seesNot('同意');
  await app.press(/跳过/);
  await app.at('TabBarPage');
});
