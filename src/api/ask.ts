import {haveLimit, isLoginKnown, loginKey} from '../globals';
import type {ServerKind} from '../host/HostApi';
import {LocalStorage, recall} from '../host/LocalStorage';
import {NativeApi} from '../host/NativeApi';
import {online} from '../host/network';
import {NO_LIMIT} from '../model/limits';
import {getDataCacheExpiredTimestamp, keyValueNotNull, withoutNull} from '../util';
import {APIHelper, type ApiResult, type CacheRecord, dropAnswer, liveRecord, type Params} from './APIHelper';
import {type CameFrom, type PathName, pathInfo, type Sending} from './contract';
import {HyHttpClient} from './HyHttpClient';
import {Overtaken} from './Overtaken';

const kinds = {main: '0', delivery: '1', micro: '2', saas: '3', address: '4', mall: '5'} as const satisfies Record<
  string,
  ServerKind
>;

export interface AskOptions {
  /** Seconds for which the same question is answered from the phone. */
  cacheFor?: number;
  /** Which answers are worth keeping; all that hold something when absent. */
  keeps?: (data: unknown) => boolean;
  /** What the stored answer is kept under, besides the member; the path when absent. */
  cacheKey?: string;
  /** The answer is the same for everybody and counts after a login change too. */
  forAnybody?: boolean;
  /** Seconds after which it counts as not answered. */
  longest?: number;
  /**
   * Without a line the answer comes with it: for what a screen shows beside its record and nobody misses meanwhile, a count, an
   * advert, a list to choose from.
   */
  waits?: boolean;
}
interface Told {
  /** The server's text to show; '' when it sent none. */
  msg: string;
  /** The server's code as text. */
  status: string;
  /** The whole answer, for the few that carry something beside `data`. */
  result: ApiResult;
  /** No server has answered; what was asked for may be done all the same. */
  silent?: boolean;
}
export type Answer<T> = (Told & {ok: true; data: T}) | (Told & {ok: false; data?: undefined});

/** What is known without asking, for those who take an answer: the empty record of a new form. */
export const known = <T>(data: T): Answer<T> => ({ok: true, data, msg: '', status: '1', result: {}});

const toldBy = (result: unknown): Told => {
  const record = (typeof result === 'object' && result !== null ? result : {}) as ApiResult;
  return {msg: typeof record.msg === 'string' ? record.msg : '', status: String(record.status ?? ''), result: record};
};
const notDone = (result: unknown, silent: boolean): Answer<never> => ({ok: false, silent, ...toldBy(result)});
/**
 * Whether a server has answered: its answers have a code or a status, while the host's own failures have only a
 * message.
 */
const isServers = ({code, status}: ApiResult) => code !== undefined || status !== undefined;

const fromAcademy = (path: string, params: Params, get: boolean): Promise<Answer<unknown>> =>
  (get ? HyHttpClient.get(path, params) : HyHttpClient.post(path, params)).then(
    ({data, msg}) => ({ok: true, data, msg, status: '1', result: {data, msg}}),
    error => notDone({msg: error?.msg}, !!error?.silent),
  );

const fromPlatform = (kind: ServerKind, path: string, params: Params, method: string) =>
  new Promise<Answer<unknown>>(resolve =>
    APIHelper.request(kind, path, params, method, (ok, result) => {
      const readable = typeof result === 'object' && result !== null;
      if (ok && readable) resolve({ok: true, data: result.data, ...toldBy(result)});
      else resolve(notDone(result, !readable || !isServers(result)));
    }),
  );

function send(
  path: string,
  params: object,
  options: AskOptions,
  server: keyof typeof kinds | 'academy' = 'main',
  method = 'POST',
): Promise<Answer<unknown>> {
  const {forAnybody} = options;
  const asker = loginKey();
  // Right after the start the app does not know yet who is logged in, so no stored answer can be used.
  const cacheFor = isLoginKnown || forAnybody ? options.cacheFor : undefined;
  const bound = isLoginKnown && !forAnybody;
  const key = [options.cacheKey || path, !forAnybody && asker].filter(Boolean).join('_');

  const answered = async (): Promise<Answer<unknown>> => {
    const stored = cacheFor ? await liveRecord(key) : null;
    if (stored) return {ok: true, data: withoutNull(stored.data), ...toldBy(stored)};
    // A request without `cacheFor` wants a fresh answer: the stored one is out of date.
    if (!cacheFor && server === 'main') void dropAnswer(key);
    const answer: Answer<unknown> = await (server === 'academy'
      ? fromAcademy(path, params as Params, method === 'GET')
      : fromPlatform(kinds[server], path, params as Params, method));
    answer.data = withoutNull(answer.data ?? undefined) as undefined;
    if (cacheFor && answer.ok && keyValueNotNull(answer.data) && (options.keeps?.(answer.data) ?? true))
      await LocalStorage.keep(key, {
        data: answer.result,
        expired_time: getDataCacheExpiredTimestamp(cacheFor),
      } satisfies CacheRecord);
    return answer;
  };
  return new Promise((resolve, reject) => {
    const deliver = (answer: Answer<unknown>) => {
      clearTimeout(timer);
      if (!bound || asker === loginKey()) resolve(answer);
      else reject(new Overtaken());
    };
    const timer = options.longest && setTimeout(() => deliver(notDone({}, true)), options.longest * 1000);
    answered()
      .catch(error => notDone({msg: String(error?.message ?? '')}, true))
      .then(deliver);
  });
}

const outOfMsg = (answer: Answer<unknown>): Answer<unknown> =>
  answer.ok ? {...answer, data: withoutNull(answer.result.msg as unknown)} : answer;

/** Asks once more when the line is back. */
async function withLine(question: () => Promise<Answer<unknown>>, {forAnybody}: AskOptions): Promise<Answer<unknown>> {
  const asker = loginKey();
  const answer = await question();
  if (!answer.silent) return answer;
  await online();
  if (!forAnybody && asker !== loginKey()) throw new Overtaken();
  return question();
}

/**
 * Asks a server. It never throws for a failure, which comes as an answer with `ok` false. When somebody else has logged in
 * since the request, or nobody is logged in any more, the caller ends with `Overtaken`. What an employee has no right to see
 * is refused without a request.
 */
export function ask<P extends PathName>(
  path: P,
  ...[params, options]: [...Sending<P>, options?: AskOptions]
): Promise<Answer<CameFrom<P>>> {
  const {server, method, inMsg, right = 'everybody'} = pathInfo(path) ?? {};
  if (!haveLimit(right)) return Promise.resolve(notDone({msg: NO_LIMIT, status: '0'}, false));
  const how: AskOptions = options ?? {};
  const question = () => send(path, params ?? {}, how, server, method);
  const answer = (how.waits ? withLine(question, how) : question()).then(told => {
    // The owner has taken a right away: the login record is read again, so that the screens know.
    if (!told.ok && told.msg === NO_LIMIT) NativeApi.updateLocalData();
    return told;
  });
  return (inMsg ? answer.then(outOfMsg) : answer) as Promise<Answer<CameFrom<P>>>;
}
/** Asks at a full address: one that a web page has given, or with 'main' one of the platform's own. */
export const askAddress = <T>(
  address: string,
  params: Params,
  server: 'address' | 'main' = 'address',
): Promise<Answer<T>> => send(address, params, {}, server) as Promise<Answer<T>>;

/** Removes the answers that were stored for a member. Choices and drafts of the member stay. */
export async function forgetAnswersOf(member: string): Promise<void> {
  if (!member) return;
  const keys = ((await LocalStorage.getAllKeys()) ?? []).filter(key => key.split('_').includes(member));
  for (const key of keys) {
    const record = await recall<Partial<CacheRecord>>(key);
    if (record?.expired_time !== undefined) await LocalStorage.delete(key);
  }
}
