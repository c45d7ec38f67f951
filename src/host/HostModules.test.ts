/*
 * Exercises the bridge to the host from both sides: `Host` fills in or cuts off what a call leaves
 * out, while the same module reached raw through `NativeModules` must throw on unfit arguments.
 * The other tests take modules away to get rejected promises, and send one event in two shapes
 * through the shared emitter.
 */
import {NativeModules} from 'react-native';
import {isIOS} from '../style/sizes';
import {addListener, EventName_LocationListener, emit} from './events';
import {HostFiles} from './files';
import type {HostApi} from './HostApi';
import {Host, HostTrace} from './HostModules';

test('the phone takes calls that leave out what they may, and refuses all that it cannot take', () => {
  Host.baiduMobUtil('call_phone', '拨打电话');
  Host.resetPayPassword();
  Host.alipay('', undefined);
  const raw = NativeModules.NativeApi as Record<keyof HostApi, (...given: unknown[]) => void>;
  const done = () => {};
  // The first case depends on the platform: iOS refuses an explicit undefined, Android a missing
  // argument.
  const refused: [keyof HostApi, ...unknown[]][] = [
    isIOS() ? ['resetPayPassword', undefined] : ['resetPayPassword'],
    ['updateAvatar', 7],
    ['updateAvatar', undefined],
    ['getVersionName', null],
    ['getOrderDistance', {order_id: '1', paid: done}, done],
    ['getOrderDistance', {day: new Date()}, done],
    ['exitLogin', 'now'],
  ];
  for (const [operation, ...given] of refused) expect(() => raw[operation](...given)).toThrow();
  // An iPhone would take the second argument's place for the promise.
  expect(() => NativeModules.ZinquoFiles.copyFromAlbum('ph://1', 'a.mp4')).toThrow();
});

test('a phone without one of the modules answers, and leaves calls that nobody waits for alone', async () => {
  // Works after the import because `moduleOf` looks the module up at each call.
  jest.replaceProperty(NativeModules, 'ZinquoFiles', undefined);
  jest.replaceProperty(NativeModules, 'ZinquoTrace', undefined);
  // Nothing catches this promise here; `rejected` has attached its own handler, so no unhandled
  // rejection arises.
  void HostTrace.stopTrace();
  expect(await HostFiles.size('a').catch(() => 'no size')).toBe('no size');
  jest.restoreAllMocks();
});

test('a position arrives as one value from the phone, and as two from the app', () => {
  const heard: unknown[] = [];
  const listening = addListener(EventName_LocationListener, (ok, position) => heard.push(ok, position?.latitude));
  const position = {latitude: '30', longitude: '120'};
  // One array is carried here; `flat()` in `addListener` spreads it into `ok` and `position`.
  emit(EventName_LocationListener, ...([[true, position]] as unknown as [boolean]));
  emit(EventName_LocationListener, true, position);
  listening.remove();
  expect(heard).toEqual([true, '30', true, '30']);
});
