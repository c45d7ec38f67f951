import {act} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {hotUpdate} from '../../standin/host/hotUpdate';
import {type App, openApp} from '../../test/openApp';
import {Showing, setAppConfigData} from '../globals';
import {EventName_OnResume, emit} from '../host/events';
import type {UpdatePackage} from '../host/hotUpdate';

const OFFER = '来试试新的接单页';
const offered = {
  beta_status: '1',
  beta_version_name: '6.2.0',
  beta_id: 7,
  beta_update_text: OFFER,
  beta_update_url: '',
};
const update: UpdatePackage = {description: '修复了若干问题', label: 'v9', packageSize: 1000, isMandatory: false};

const {checkForUpdate} = hotUpdate;
const check = jest.spyOn(hotUpdate, 'checkForUpdate');
const restart = jest.spyOn(hotUpdate, 'restartApp').mockImplementation(() => {});
afterEach(() => {
  check.mockReset().mockResolvedValue(null);
  setAppConfigData({});
});
/**
 * Coming back to the app repeats the look for updates, without the delay that follows a start.
 */
async function resume(app: App) {
  await act(async () => emit(EventName_OnResume));
  await app.wait(1);
}
const start = (beta: Record<string, unknown> = {}, config = {}) =>
  openApp({
    as: 'receiver',
    world(world) {
      world.configuration = {beta_version_info: beta, ...config};
    },
  });

test('a member who joins the test follows its download and is not asked again', async () => {
  check.mockImplementation(checkForUpdate);
  const app = await start(offered);
  // 4 and then 1 make up the `FIRST_CHECK` of 5: nothing may show before it.
  await app.wait(4);
  await app.seesNot(OFFER);
  await app.wait(1);
  await app.sees(OFFER);
  expect(app.screen.queryByText('查看更多公测内容')).toBeNull();
  await app.press('立即加入');
  await app.wait(0.8);
  await app.sees('正在下载 50%');
  await app.wait(1);
  await app.press('立即重启');
  expect(restart).toHaveBeenCalledTimes(1);

  await resume(app);
  // The stored yes now selects the beta channel without another question.
  expect(check).toHaveBeenLastCalledWith(`${Platform.OS}-beta`);
});

test('a declined test stays declined, and the regular channel goes on', async () => {
  const app = await start(offered);
  await app.wait(5);
  await app.press('暂不');
  await resume(app);
  await app.seesNot(OFFER);
  // The first look comes from declining and the second from the resume. While the offer was open,
  // none was made.
  expect(check.mock.calls).toEqual([[`${Platform.OS}-regular`], [`${Platform.OS}-regular`]]);
  expect(Showing.UpdateModalShowing).toBe(false);
});

test('joining without a newer version closes the offer', async () => {
  const app = await start(offered);
  await app.wait(5);
  await app.press('立即加入');
  // The spy finds no update here, so the card must not stay at the preparing step.
  await app.seesNot('正在准备更新…');
});

test('a finished update says what it brings, unless something else is up', async () => {
  check.mockResolvedValue(update);
  const sync = jest.spyOn(hotUpdate, 'sync').mockResolvedValue('installed');
  const app = await start();
  // Another pop-up holds the screen, so the update is installed without a word. The next resume
  // finds it again and can tell.
  Showing.HomeAdvModalShowing = true;
  await app.wait(5);
  await app.seesNot(update.description);
  Showing.HomeAdvModalShowing = false;
  await resume(app);
  await app.press('立即重启');
  expect(restart).toHaveBeenCalled();
  sync.mockRestore();
});

test('an app under review never looks for updates, and a failed look shows nothing', async () => {
  const app = await start(offered, {is_view: '1'});
  await app.wait(10);
  expect(check).not.toHaveBeenCalled();
  setAppConfigData({is_view: '0'});
  check.mockRejectedValue(new Error('Network request failed'));
  await resume(app);
  // The one call is the failed one after the resume, as the start made none.
  expect(check).toHaveBeenCalledTimes(1);
});
