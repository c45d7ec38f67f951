import {NativeModules} from 'react-native';
import {addListener, EventName_LocationListener, emit} from './events';
import {HostFiles} from './files';
import {HostTrace} from './HostModules';

test('a phone without one of the modules answers, and leaves calls that nobody waits for alone', async () => {
  jest.replaceProperty(NativeModules, 'ZinquoFiles', undefined);
  jest.replaceProperty(NativeModules, 'ZinquoTrace', undefined);
  void HostTrace.stopTrace();
  expect(await HostFiles.size('a').catch(() => 'no size')).toBe('no size');
  jest.restoreAllMocks();
});

test('a position arrives as one value from the phone, and as two from the app', () => {
  const heard: unknown[] = [];
  const listening = addListener(EventName_LocationListener, (ok, position) => heard.push(ok, position?.latitude));
  const position = {latitude: '30', longitude: '120'};
  emit(EventName_LocationListener, ...([[true, position]] as unknown as [boolean]));
  emit(EventName_LocationListener, true, position);
  listening.remove();
  expect(heard).toEqual([true, '30', true, '30']);
});
