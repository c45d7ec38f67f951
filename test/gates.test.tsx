/*
 * Checks the gates that a call to open a screen passes: the guard against double taps, the login,
 * the rights of an account, and switches of the configuration that lead elsewhere. Each test opens
 * the app, asks for a screen and compares app.route with the one expected in front. The longer
 * pauses let the half second of the double tap guard run out before the next call.
 */
import {setAppConfigData} from '../src/globals';
import {GoBack, PushToPage, ReplaceToPage, webRoutes} from '../src/navigation';
import {openApp, settle} from './openApp';

const push = async (...[name, params]: Parameters<typeof PushToPage>) => {
  PushToPage(name, params);
  await settle(50);
};

test('a second tap within half a second opens no second screen, unless it is wanted', async () => {
  const app = await openApp({as: 'receiver'});
  PushToPage('HonestPlan');
  await settle(300);
  // Comes 300 ms after the first opening, within the half second, and is dropped. The same call
  // with isNotSingle goes through, though that time is still not over.
  await push('RankMainPage');
  expect(app.route).toBe('HonestPlan');
  await push('RankMainPage', {isNotSingle: true});
  expect(app.route).toBe('RankMainPage');
});

test('a visitor is asked to log in first', async () => {
  const app = await openApp();
  await push('HonestPlan', {isMustLogin: 1});
  expect(app.route).toBe('TabBarPage');
  await app.sees(/苔与云雀/);
});

test('while the stores review the app, promotion and printers give way to customer service', async () => {
  const app = await openApp({as: 'receiver'});
  await settle(1000);
  setAppConfigData({is_view: '1'});
  await push('PrinterBuyPage', {from: 'home'});
  await settle(600);
  expect(app.route).toBe('UserCustomerServicePage');
  setAppConfigData({is_view: '0'});
});

test('mall screens open as web pages until the configuration switches those off', async () => {
  const app = await openApp({as: 'receiver'});
  await settle(1000);
  const usual = webRoutes.HcOrderManagePage;
  webRoutes.HcOrderManagePage = jest.fn();
  setAppConfigData({is_close_hcsc_web: '0'});
  await push('HcOrderManagePage', {index: 2});
  expect(webRoutes.HcOrderManagePage).toHaveBeenCalledWith({index: 2});
  expect(app.route).toBe('TabBarPage');
  setAppConfigData({is_close_hcsc_web: '1'});
  await settle(600);
  await push('HcOrderManagePage', {index: 2});
  expect(app.route).toBe('HcOrderManagePage');
  // Puts the shared entry back, or deletes it if there was none, so that later tests don't meet
  // the mock.
  if (usual) webRoutes.HcOrderManagePage = usual;
  else delete webRoutes.HcOrderManagePage;
});

test('replacing keeps the only screen and takes the place of any other', async () => {
  const app = await openApp({as: 'receiver'});
  ReplaceToPage('HonestPlan');
  await settle(600);
  ReplaceToPage('RankMainPage');
  await settle(50);
  expect(app.route).toBe('RankMainPage');
  // Going back from RankMainPage leads to the tabs and not to HonestPlan, which shows that
  // HonestPlan was replaced and not just covered.
  GoBack();
  await settle(50);
  expect(app.route).toBe('TabBarPage');
});

test('replacing asks the right of the account and the login too', async () => {
  const app = await openApp({as: 'deliverer', route: 'HonestPlan'});
  ReplaceToPage('SubAccountSetPage');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  expect(app.route).toBe('HonestPlan');
});
