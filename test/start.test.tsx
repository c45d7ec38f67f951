/*
 * Tests how the app starts: with and without consent, from the host, offline, and with a host that
 * is slow to name the member. A test often opens the app more than once, and what was stored or
 * set in between decides what the next start finds. Globals such as the configuration and the
 * message counts are therefore emptied where a leftover value could pass for a fresh one.
 */
import {act} from '@testing-library/react-native';
import {NK_IM_Info, setAppConfigData, setZqMessageCountData, unreadMessages} from '../src/globals';
import {LocalStorage, RawStorage} from '../src/host/LocalStorage';
import {AppConfig_CacheKey} from '../src/host/storageKeys';
import {getAppConfigCachePromise} from '../src/navigation';
import {host} from '../standin/host';
import {answersOnce} from '../standin/host/later';
import {openApp} from './openApp';

test('the first start asks for consent, the second goes straight through', async () => {
  const app = await openApp({start: {}});
  expect(app.route).toBe('AppLaunchPage');
  await app.press('同意');
  await app.at('TabBarPage');
  // `again` makes this a second start, which finds the consent given above.
  await openApp({start: {}, again: true});
  await app.seesNot('同意');
  await app.press(/跳过/);
  await app.at('TabBarPage');
});

test('a screen that the host names opens first and leads back to the host; a name that nobody knows is passed over', async () => {
  const app = await openApp({start: {isFromNative: 1, default: 'HonestPlan'}});
  expect(app.route).toBe('HonestPlan');
  await app.press('返回');
  await app.sees(/已退到后台/);
  // The flag comes as the string '1' here and as the number 1 above; the unknown name ends at the
  // main tabs.
  await openApp({start: {isFromNative: '1', default: 'NoSuchPage', ikey: '1'}});
  expect(app.route).toBe('TabBarPage');
});

test('a start past the launch page renews the stored configuration too', async () => {
  await openApp({start: {}});
  await LocalStorage.save(AppConfig_CacheKey, {area_version: '0'});
  // With the copy in memory emptied, the configuration has to come from storage.
  setAppConfigData({});
  const app = await openApp({again: true});
  // The stored '0' is answered first, and only after the wait has the '1' replaced it in storage.
  expect(await getAppConfigCachePromise()).toMatchObject({area_version: '0'});
  await app.wait(1);
  expect(await LocalStorage.get(AppConfig_CacheKey)).toMatchObject({area_version: '1'});
});

test('offline the configuration of the last start counts; its passwords lie in the credential store alone', async () => {
  const app = await openApp({start: {}});
  await app.wait(1);
  // The raw text is read, because the configuration as the app gets it does contain the password,
  // as the last line shows.
  expect(await RawStorage.getItem(AppConfig_CacheKey)).not.toMatch(/app_dev_pwd|bd_client_secret/);
  app.host.setOnline(false);
  setAppConfigData({});
  expect(await getAppConfigCachePromise()).toMatchObject({area_version: '1', app_dev_pwd: 'zinquo-dev'});
});

test('what a start without a line has missed comes with the line', async () => {
  for (const [as, missed] of [
    ['school', /^上传时间/],
    ['older', '限时秒杀'],
  ] as const) {
    // The line is cut while the world is set up, before the app asks for anything, so the first
    // requests fail.
    const app = await openApp({as, tabs: true, world: () => host.setOnline(false)});
    await app.wait(2);
    await app.seesNot(missed);
    // `act` lets React finish the updates that the returning line sets off.
    await act(async () => host.setOnline(true));
    await app.wait(2);
    await app.sees(missed);
  }
  expect(unreadMessages()).toBeGreaterThan(0);
  expect(NK_IM_Info).toMatchObject({im_user_id: 'nk_10008'});
  const app = await openApp({as: 'supplier', tabs: true, world: () => host.setOnline(false)});
  await app.wait(2);
  await act(async () => host.setOnline(true));
  await app.press('订单管理');
  await app.wait(1);
  // So many orders wait for a review.
  await app.sees('1');
});

test('a phone that is slow to say who is logged in makes no member a visitor', async () => {
  // `beSilent` puts the resolver of a pending promise here, so a test decides when the host's
  // answer arrives. Each call needs its own `speak()`, since a promise resolves only once.
  let speak = () => {};
  const beSilent = () =>
    answersOnce(
      new Promise(resolve => {
        speak = resolve;
      }),
    );
  beSilent();
  const app = await openApp({as: 'receiver', tabs: true});
  await app.press('我的');
  // During this wait the host is still silent; the login is checked only after `speak()`.
  await app.wait(2);
  speak();
  await app.sees('苔与云雀');
  await app.wait(1);
  await app.seesNot('登录/注册');
  expect(unreadMessages()).toBeGreaterThan(0);
  beSilent();
  // It asks visitors for their login as soon as it stands.
  await openApp({as: 'receiver', start: {isFromNative: '1', default: 'FinancialChargePage'}});
  speak();
  // The first start has already filled the counts, so they are emptied to prove that the second
  // one fetches them itself.
  setZqMessageCountData({});
  await app.sees('充值金额');
  await app.seesNot('登录 Zinquo');
  // Without the main tabs beneath it, too.
  await app.wait(1);
  expect(unreadMessages()).toBeGreaterThan(0);
});

test('a phone that never says who is logged in keeps nobody out, and the next login counts', async () => {
  // This promise never resolves, so the app has to give up waiting by itself and show the login to
  // visitors.
  answersOnce(new Promise(() => {}));
  const app = await openApp({tabs: true});
  await app.press('我的');
  await app.wait(10);
  await app.sees('登录/注册');
  // Replaces the silent promise with a resolved one, so that the login that follows gets its
  // answer.
  answersOnce(Promise.resolve());
  app.host.logIn('10001');
  await app.sees('苔与云雀');
  expect(unreadMessages()).toBeGreaterThan(0);
});
