/*
 * Answers the app's requests and uploads from the platform object instead of a server, with its
 * delay and an offline state. A request is copied, answered by way of `inTurn`, logged if it
 * failed and then reported through `done`. Uploads report a single JSON text that carries their
 * status. The log of failures outlives a reload and is read and emptied by the operations at the
 * end.
 */
import type {HostApi, HostTransportApi} from '../../src/host/HostApi';
import {maskSecrets} from '../../src/util';
import {platform, type Row} from '../platform';
import {keepFile} from './files';
import {inTurn} from './inTurn';
import {later} from './later';
import {isOnline} from './network';
import {currentLogin} from './session';
import {kept} from './storage';

const refusal = (msg: string) => JSON.stringify({code: 0, status: 0, msg});
/** The host's own message when no server can be reached; it has neither `code` nor `status`. */
const UNREACHED = JSON.stringify({msg: '网络连接失败，请检查网络'});

interface Failure {
  path: string;
  params: unknown;
  msg: string;
  time: number;
}
const failures = kept<Failure[]>('failedRequests', []);
function logFailure(path: string, params: Row, text: string) {
  // Searches the raw text instead of parsing it, so an answer that is not JSON gives '' and does
  // not throw.
  const msg = /"msg":"([^"]*)"/.exec(text)?.[1] ?? '';
  // Parameters are masked before they are stored, as the log is kept in the browser. The time is
  // in whole seconds.
  const failure = {path, params: maskSecrets(params), msg, time: Math.floor(Date.now() / 1000)};
  // Newest first; the 51st failure pushes out the oldest.
  failures.set([failure, ...failures.get()].slice(0, 50));
}

/** The stand-in for the host's module that sends the app's requests to the servers. */
export const transport: HostTransportApi = {
  request(kind, path, params, method, done) {
    // What crosses to the host is a copy in JSON.
    const sent = JSON.parse(JSON.stringify(params ?? {})) as Row;
    later(async () => {
      const {ok, text} = isOnline()
        ? await inTurn(() => platform.answer({kind, path, params: sent, method, token: currentLogin()?.token}))
        : {ok: false, text: ''};
      // An empty text, whether offline or from the platform, becomes the host's own message, so
      // `done` gets JSON in either case.
      const told = text || UNREACHED;
      if (!ok) logFailure(path, sent, told);
      done(ok, told);
    }, platform.weather.delay);
  },
  async uploadFile(path, maxBytes, done) {
    // Base64 takes four characters for three bytes.
    const tooLarge = path.startsWith('data:') && path.length * 0.75 > maxBytes;
    // The size is judged first, so a file that is too large is refused as such even offline. A
    // data URL of 4,000,000 characters counts as 3,000,000 bytes.
    if (tooLarge || !isOnline()) return later(() => done(tooLarge ? refusal('文件过大') : UNREACHED));
    // A rejected read becomes null and is reported as a refusal; otherwise `done` would not be
    // called.
    const data = await keepFile(path).catch(() => null);
    if (!data) return later(() => done(refusal('文件读取失败')));
    later(() => done(JSON.stringify({code: 1, status: '1', msg: '上传成功', data})), platform.weather.delay);
  },
  async uploadData(data, done) {
    if (!isOnline()) return later(() => done(UNREACHED));
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    // Text that is not yet a data URL is wrapped as one, percent-encoded so that any character
    // survives.
    const address = text.startsWith('data:') ? text : `data:application/octet-stream,${encodeURIComponent(text)}`;
    const kept = await inTurn(() => platform.keepUpload(address, 'data'));
    later(() => done(JSON.stringify({code: 1, status: '1', msg: '上传成功', data: kept})), platform.weather.delay);
  },
};

export const requestLogOperations = {
  getAppAPIRequestErrorLog: done =>
    later(() => {
      // An empty log is reported as undefined and not as an empty list.
      const list = failures.get();
      done(list.length ? {list} : undefined);
    }),
  clearAppAPIRequestErrorLog: () => failures.set([]),
} satisfies Partial<HostApi>;
