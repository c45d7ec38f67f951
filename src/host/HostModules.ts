import {NativeModules} from 'react-native';
import {isIOS} from '../style/sizes';
import type {HostApi, HostEventsApi, HostOcrApi, HostSecretsApi, HostTraceApi, HostTransportApi} from './HostApi';

type Operation = (...given: unknown[]) => unknown;

/** Silent unless somebody waits for it. */
const rejected = (reason: string) => {
  const answer = Promise.reject(new Error(reason));
  answer.catch(() => {});
  return answer;
};

/**
 * A module of the phone's host. It is looked up at each call: the host may put it in place after this file was read.
 *
 * What a call leaves out is filled in on Android, which wants every argument, and cut off on iOS, which takes nothing but
 * a function in place of a callback. An operation that answers by promise has no optional arguments: iOS would take the
 * promise's functions for them. Without the module, those called `Zinquo…` answer with a rejected promise.
 */
export const moduleOf = <T extends object>(name: string): T =>
  new Proxy({} as T, {
    get(_, operation) {
      const host = (NativeModules as Record<string, Record<string | symbol, unknown> | undefined>)[name];
      if (!host && name.startsWith('Zinquo')) return () => rejected(`This phone has no ${name}`);
      const found = host?.[operation];
      if (typeof found !== 'function') return found;
      return (...given: unknown[]) => {
        if (isIOS()) while (given.length && given.at(-1) === undefined) given.pop();
        else while (given.length < found.length) given.push(undefined);
        return (found as Operation).apply(host, given);
      };
    },
  });

export const Host = moduleOf<HostApi>('NativeApi');
export const HostTransport = moduleOf<HostTransportApi>('APIHelper');
export const HostTrace = moduleOf<HostTraceApi>('ZinquoTrace');
export const HostOcr = moduleOf<HostOcrApi>('BaiDuOcrModule');
export const HostSecrets = moduleOf<HostSecretsApi>('ZinquoSecrets');
export const HostEvents = moduleOf<HostEventsApi>('ZinquoEvents');
