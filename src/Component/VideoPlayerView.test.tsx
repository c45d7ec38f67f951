import {act, fireEvent} from '@testing-library/react-native';
import {DeviceEventEmitter} from 'react-native';
import type {ReactVideoProps} from 'react-native-video';
import {type App, openApp} from '../../test/openApp';
import {EventName_CloseVideo, emit} from '../host/events';

/** What the phone's player is told, in place of a film. */
const mockFilm = {told: {} as ReactVideoProps, sought: [] as number[]};
jest.mock('react-native-video', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react');
  return {
    __esModule: true,
    default: class extends Component<ReactVideoProps> {
      seek = (seconds: number) => mockFilm.sought.push(seconds);
      render() {
        mockFilm.told = this.props;
        return null;
      }
    },
  };
});
const film = {
  loads: () => act(async () => mockFilm.told.onLoad?.({duration: 120} as never)),
  runs: (currentTime: number) => act(async () => mockFilm.told.onProgress?.({currentTime} as never)),
  ends: () => act(async () => mockFilm.told.onEnd?.()),
};
const onMobileData = () =>
  act(async () => {
    const state = {type: 'cellular', isConnected: true, isInternetReachable: true, details: {}};
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state);
  });

beforeEach(() => {
  mockFilm.sought = [];
});
const open = (params = {}) => openApp({as: 'receiver', route: 'SaaSVideoPlayerPage', params: {url: 'film', ...params}});
/** The bar may have gone meanwhile; a tap on the video brings it back. */
const control = async (app: App, label: string) => {
  if (!app.screen.queryByLabelText('播放进度')) await app.press('显示或隐藏控制栏');
  await app.press(label);
};

test('it begins where it was told to, also when the film comes late, and pauses when an order calls', async () => {
  const callback = jest.fn();
  const app = await open({seek: '30', callback});
  await app.wait(2);
  await control(app, '暂停');
  await app.sees('视频正缓冲,请稍后');
  expect(mockFilm.sought).toEqual([]);
  await film.loads();
  expect(mockFilm.sought).toEqual([30]);
  expect(mockFilm.told.paused).toBe(false);
  await act(async () => emit(EventName_CloseVideo));
  expect(mockFilm.told.paused).toBe(true);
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
  fireEvent(app.screen.getByLabelText('播放进度'), 'accessibilityAction', {nativeEvent: {actionName: 'increment'}});
  expect(mockFilm.sought).toEqual([75]);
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
  expect([mockFilm.told.paused, mockFilm.sought]).toEqual([true, []]);
  await control(app, '播放');
  expect([mockFilm.told.paused, mockFilm.sought]).toEqual([false, [0]]);
  await app.seesNot('当前为移动网络，继续播放会消耗流量');
  await control(app, '暂停');
  await control(app, '播放');
  expect(mockFilm.told.paused).toBe(false);
});

test('a film that breaks off is loaded anew where it stood', async () => {
  const app = await open();
  await film.loads();
  await film.runs(42);
  await act(async () => mockFilm.told.onError?.({} as never));
  await app.wait(6);
  await app.press('重新加载');
  await film.loads();
  expect(mockFilm.sought).toEqual([42]);
});
