import {Platform} from 'react-native';
import {APPVERSION, AppLoginInfo, ISDEBUG, isHyOrg, Zq_Device_Id} from '../globals';
import {appendFile} from '../host/files';
import {NativeApi} from '../host/NativeApi';
import {codePushVersion, hy_api_url, hy_test_api_url} from '../host/settings';
import {linkValue, maskSecrets} from '../util';
import type {Params} from './APIHelper';

export interface HyApiResult<T = unknown> {
  data: T;
  msg: string;
}

const getLoginInfo = () =>
  new Promise<string>(resolve =>
    NativeApi.getLoginState((loggedIn, info) => resolve((loggedIn && info?.hy_token) || '')),
  );

const commonParams = async (): Promise<Params> => ({
  isNewVersion: 1,
  is_org: isHyOrg ? 1 : 0,
  token: await getLoginInfo(),
});

const commonHeader = (): Record<string, string> => ({
  codePushVersion,
  appVersion: APPVERSION,
  deviceId: Zq_Device_Id,
  zqMemberId: AppLoginInfo?.member_id ?? '',
  deviceType: Platform.OS === 'ios' ? 'ios' : 'android',
});

const requestUrl = (path: string) =>
  /^https?:\/\//.test(path) ? path : (ISDEBUG ? hy_test_api_url : hy_api_url) + path;

async function send<T>(
  path: string,
  params: Params,
  init: (all: Params) => {url?: string} & RequestInit,
): Promise<HyApiResult<T>> {
  const start = Date.now();
  const all = Object.fromEntries(
    Object.entries({...(await commonParams()), ...params}).filter(([, value]) => value != null),
  );
  const {url = requestUrl(path), headers, ...rest} = init(all);
  const sent = {...commonHeader(), ...(headers as Record<string, string>)};
  let answer: {code?: unknown; msg?: string; data?: T} | undefined;
  try {
    const response = await fetch(url, {...rest, headers: sent});
    // An answer that cannot be read counts as none, and the member does not get to see the parser's message.
    answer = response.ok ? await response.json().catch(() => undefined) : undefined;
    if (answer === undefined) throw new Error('请求异常');
  } catch (error) {
    const message = (error as Error)?.message;
    throw {
      msg: message === 'Network request failed' ? '网络错误,请检查网络是否正常' : message || '请求失败',
      silent: true,
    };
  } finally {
    if (__DEV__) {
      const end = Date.now();
      console.log(
        requestUrl(path),
        maskSecrets(all),
        sent,
        maskSecrets(answer),
        start,
        end,
        `${(end - start) / 1000}s`,
      );
    }
  }
  if (answer?.code === 1 || answer?.code === 200) return {data: answer.data as T, msg: answer.msg ?? ''};
  throw {msg: answer?.msg ?? ''};
}

/** The academy's own server. Resolves `{data, msg}`, rejects `{msg}`, with `silent` when the server has not answered. */
export const HyHttpClient = {
  getLoginInfo,
  commonParams,
  commonHeader,
  requestUrl,
  get: <T = unknown>(path: string, params: Params = {}) =>
    send<T>(path, params, all => {
      const address = requestUrl(path);
      const query = Object.entries(all).map(([name, value]) => `${name}=${linkValue(value)}`);
      return {url: address + (address.includes('?') ? '&' : '?') + query.join('&'), method: 'GET'};
    }),
  post: <T = unknown>(path: string, params: Params = {}) =>
    send<T>(path, params, all => ({
      method: 'POST',
      headers: {Accept: 'application/json, text/plain, */*', 'Content-Type': 'application/json;charset=UTF-8'},
      body: JSON.stringify(all),
    })),
  uploadFile: <T = unknown>(path: string, params: Params = {}, fileUris: string[] = []) =>
    send<T>(path, params, all => {
      const form = new FormData();
      for (const [name, value] of Object.entries(all)) form.append(name, String(value));
      for (const uri of fileUris) appendFile(form, {uri, name: `${Date.now()}.png`, type: 'image/jpeg'});
      return {method: 'POST', headers: {Accept: 'application/json', 'Content-Type': 'multipart/form-data'}, body: form};
    }),
};
