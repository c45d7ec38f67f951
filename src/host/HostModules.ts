import {NativeModules} from 'react-native';
import type {HostApi, HostOcrApi, HostSecretsApi, HostTraceApi, HostTransportApi} from './HostApi';

// Looked up at each call: the host may put its modules in place after this file was read.
export const moduleOf = <T extends object>(name: string): T =>
  new Proxy({} as T, {
    get(_, operation) {
      const host = (NativeModules as Record<string, Record<string | symbol, unknown> | undefined>)[name];
      const found = host?.[operation];
      return typeof found === 'function' ? found.bind(host) : found;
    },
  });

export const Host = moduleOf<HostApi>('NativeApi');
export const HostTransport = moduleOf<HostTransportApi>('APIHelper');
export const HostTrace = moduleOf<HostTraceApi>('ZinquoTrace');
export const HostOcr = moduleOf<HostOcrApi>('BaiDuOcrModule');
export const HostSecrets = moduleOf<HostSecretsApi>('ZinquoSecrets');
