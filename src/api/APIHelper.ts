import type {ServerKind} from '../host/HostApi';
import {HostTransport} from '../host/HostModules';
import {LocalStorage, recall} from '../host/LocalStorage';
import {codePushVersion} from '../host/settings';
import {getNowTimestamp, keyValueNotNull, maskSecrets} from '../util';

/** What a server answers; the bare text when it was not JSON. */
export interface ApiResult<T = unknown> {
  code?: number;
  status?: number | string;
  msg?: string;
  data?: T;
  [field: string]: unknown;
}
/** A stored answer; `expired_time` in seconds. */
export interface CacheRecord {
  data: ApiResult;
  expired_time: number;
}
export type Params = Record<string, unknown>;
// biome-ignore lint/suspicious/noExplicitAny: each caller knows the answer of its own path
type Done = (ok: boolean, result: any) => void;

const MAX_UPLOAD = 10485760;
/** Its answer carries a login and stays out of the log. */
const UNLOGGED = 'seller_invoice_get_pbs_status';

const parsed = (text: unknown): unknown => {
  if (typeof text !== 'string') return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};
export const liveRecord = async (key: string): Promise<ApiResult | null> => {
  const record = await recall<CacheRecord>(key);
  const live = record && (record.expired_time ?? 0) >= getNowTimestamp() && keyValueNotNull(record.data);
  return live ? record.data : null;
};

// Only stored answers have an `expired_time` above 0: a record that a screen keeps under the same name stays.
export const dropAnswer = async (key: string): Promise<void> => {
  const record = await recall<Partial<CacheRecord>>(key);
  if (record?.expired_time) await LocalStorage.delete(key).catch(() => {});
};

function request(
  kind: ServerKind,
  path: string,
  params: Params = {},
  method = 'POST',
  done?: Done,
  useCache = false,
  expireAt?: number,
  cacheKey?: string,
) {
  HostTransport.request(kind, path, {...params, codePushVersion}, method, async (ok, text) => {
    try {
      if (__DEV__) console.log(path, maskSecrets(params), path.includes(UNLOGGED) ? '…' : maskSecrets(text));
      const result = parsed(text) as ApiResult;
      done?.(ok, result);
      if (useCache && ok && keyValueNotNull(result?.data))
        await LocalStorage.keep(cacheKey || path, {data: result, expired_time: expireAt ?? 0} satisfies CacheRecord);
    } catch (error) {
      console.log('网络正常返回，但是取值错误', path, error);
    }
  });
}

async function cachedRequest(
  kind: ServerKind,
  path: string,
  params: Params,
  method: string,
  done?: Done,
  expireAt?: number,
  cacheKey?: string,
) {
  const stored = await liveRecord(cacheKey || path);
  if (!stored) return request(kind, path, params, method, done, true, expireAt, cacheKey);
  if (__DEV__) console.log(cacheKey || path, maskSecrets(params), maskSecrets(stored));
  done?.(true, stored);
}

/** Requests whose answer may come from the phone's store. */
const storable =
  (kind: ServerKind, dropsOld: boolean) =>
  (
    path: string,
    params: Params,
    method = 'POST',
    done?: Done,
    useCache = false,
    expireAt?: number,
    cacheKey?: string,
  ): void => {
    if (useCache) return void cachedRequest(kind, path, params, method, done, expireAt, cacheKey);
    if (dropsOld) void dropAnswer(cacheKey || path);
    request(kind, path, params, method, done);
  };

/** The app's client for the platform's servers, over the host's transport. Screens mostly use `ask`. */
export const APIHelper = {
  request,
  requestApi: storable('0', true),
  requestHcMallApi: storable('5', false),
  requestDelivery: (path: string, params: Params, method = 'POST', done?: Done) =>
    request('1', path, params, method, done),
  requestMicro: (path: string, params: Params, method = 'POST', done?: Done) =>
    request('2', path, params, method, done),
  requestSAASMicro: (path: string, params: Params, method = 'POST', done?: Done) =>
    request('3', path, params, method, done),
  requestNormal: (address: string, params: Params, method = 'POST', done?: Done) =>
    request('4', address, params, method, done),
  /** `status` '1' with `url` and `file_name` in `data` is a success. */
  uploadFile(filePath: string, done: (result: ApiResult<{url: string; file_name: string}> | null) => void) {
    HostTransport.uploadFile(filePath, MAX_UPLOAD, answer => {
      try {
        done(typeof answer === 'string' ? (parsed(answer) as ApiResult<{url: string; file_name: string}>) : null);
      } catch (error) {
        console.log('uploadFile', error);
      }
    });
  },
  uploadData(data: unknown, done: (result: unknown) => void) {
    HostTransport.uploadData(data, answer => done(parsed(answer)));
  },
};
