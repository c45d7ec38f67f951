/*
 * Runs the video page in the opened app with the native player replaced by the `film` double. The
 * tests make the film load, run, end or break, then check what the player told it
 * (`film.told.paused`) and where it was sent (`film.sought`). The double is shared, so its list of
 * jumps is emptied before each test.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {DeviceEventEmitter} from 'react-native';
import {film} from '../../test/film';
import {type App, openApp} from '../../test/openApp';
import {EventName_CloseVideo, emit} from '../host/events';

// Jest lifts this call above the imports, so the factory has to require the double itself instead
// of using `film`.
jest.mock('react-native-video', () => require('../../test/film'));
const onMobileData = () =>
  act(async () => {
    const state = {type: 'cellular', isConnected: true, isInternetReachable: true, details: {}};
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state);
  });

beforeEach(() => {
  film.sought = [];
});
const open = (params = {}) => openApp({as: 'receiver', route: 'SaaSVideoPlayerPage', params: {url: 'film', ...params}});
/** The bar may have gone meanwhile; a tap on the video brings it back. */
const control = async (app: App, label: string) => {
  if (!app.screen.queryByLabelText('播放进度')) await app.press('显示或隐藏控制栏');
  await app.press(label);
};

// The jump to 30 comes before the film has loaded, so it is held back until `film.loads()`. The
// tap on 暂停 before that only brings the message, which is why `paused` is still false afterwards.
test('it begins where it was told to, also when the film comes late, and pauses when an order calls', async () => {
  const callback = jest.fn();
  const app = await open({seek: '30', callback});
  await app.wait(2);
  await control(app, '暂停');
  await app.sees('视频正缓冲,请稍后');
  expect(film.sought).toEqual([]);
  await film.loads();
  expect(film.sought).toEqual([30]);
  expect(film.told.paused).toBe(false);
  await act(async () => emit(EventName_CloseVideo));
  expect(film.told.paused).toBe(true);
  expect(callback).not.toHaveBeenCalled();
  await app.press('返回');
  await app.wait(1);
  expect(callback).toHaveBeenCalledTimes(1);
});

test('the bar shows the time, jumps, and hides after five seconds', async () => {
  const app = await open();
  await film.loads();
  await film.runs(65);
  await app.sees('01:05');
  await app.wait(4);
  // One step adds 10 to 65 and starts the five seconds afresh: the bar is still there 4 seconds
  // later, and gone after 6.
  fireEvent(app.screen.getByLabelText('播放进度'), 'accessibilityAction', {nativeEvent: {actionName: 'increment'}});
  expect(film.sought).toEqual([75]);
  await app.wait(4);
  await app.sees('01:15');
  await app.wait(2);
  await app.seesNot('01:15');
});

test('after the end it plays from the beginning; on mobile data it asks first, and only once', async () => {
  const app = await open();
  await film.loads();
  await film.ends();
  await onMobileData();
  await control(app, '播放');
  await app.sees('当前为移动网络，继续播放会消耗流量');
  // The first tap only raises the warning; the second one jumps to 0 and plays.
  expect([film.told.paused, film.sought]).toEqual([true, []]);
  await control(app, '播放');
  expect([film.told.paused, film.sought]).toEqual([false, [0]]);
  await app.seesNot('当前为移动网络，继续播放会消耗流量');
  await control(app, '暂停');
  await control(app, '播放');
  expect(film.told.paused).toBe(false);
});

test('a film that breaks off is loaded anew where it stood', async () => {
  const app = await open();
  await film.loads();
  await film.runs(42);
  await film.breaks();
  // Longer than the bar's five seconds, so the offer to reload has to outlast them.
  await app.wait(6);
  await app.press('重新加载');
  await film.loads();
  expect(film.sought).toEqual([42]);
});
