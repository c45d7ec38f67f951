/*
 * Stands between the app and the net. `installNetwork` feeds the network state to the app, teaches
 * `FormData` to take the phone's files and replaces `fetch`, which then looks for a server in
 * `servers` and lets other addresses through to the real one. Requests to the platform run through
 * `inTurn`, so they see the newest shared world. `online` is the phone's own switch, which
 * `isOnline` combines with the weather and the browser's state.
 */
import {DeviceEventEmitter, NativeModules} from 'react-native';
import {hy_api_url, hy_test_api_url, zq_api_url} from '../../src/host/settings';
import {type PlatformRequest, platform, type Row} from '../platform';
import {keepFile} from './files';
import {inTurn} from './inTurn';
import {later} from './later';
import {inBrowser} from './settings';
import {onForget} from './storage';

let online = true;

/** Whether requests get through: neither the phone nor the test has cut the line. */
export const isOnline = () => online && platform.weather.mode !== 'offline' && (!inBrowser || navigator.onLine);

const networkState = () => ({
  type: online ? 'wifi' : 'none',
  isConnected: online,
  isInternetReachable: online,
  details: online ? {isConnectionExpensive: false} : null,
});

/** Takes the phone off the net or back; the app's network listeners hear of it. */
export function setOnline(next: boolean) {
  // Without a change nothing is announced, so listeners don't hear the same state twice.
  if (next === online) return;
  online = next;
  if (inBrowser) globalThis.dispatchEvent(new Event(online ? 'online' : 'offline'));
  else DeviceEventEmitter.emit('netInfo.networkStatusDidChange', networkState());
}

function feedNetworkState() {
  if (!inBrowser) {
    const RNCNetInfo = {
      getCurrentState: async () => networkState(),
      configure() {},
      addListener() {},
      removeListeners() {},
    };
    Object.assign(NativeModules, {RNCNetInfo});
    return;
  }
  // The getter is taken from the prototype before the property on `navigator` covers it; reading
  // `navigator.onLine` inside the new getter would call itself without end.
  const real = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')?.get;
  Object.defineProperty(navigator, 'onLine', {
    configurable: true,
    // Only a plain false from the browser counts as offline; a missing getter leaves the decision
    // to `online`.
    get: () => online && real?.call(navigator) !== false,
  });
  // With a connection record the library would listen there, where nobody can announce a change.
  Object.defineProperty(navigator, 'connection', {configurable: true, value: undefined});
}

/** Answers requests to one outside address. */
export type Server = (request: {path: string; params: Row; method: string}) => Response | Promise<Response>;
const servers: {base: string; answer: Server; files?: 'as files'}[] = [];
/** Lets `answer` stand in for the server at this address. Files are uploaded for it, unless it takes them itself. */
export const serve = (base: string, answer: Server, files?: 'as files') => void servers.unshift({base, answer, files});

export const json = (text: string | object, status = 200) =>
  new Response(typeof text === 'string' ? text : JSON.stringify(text), {
    status,
    headers: {'Content-Type': 'application/json;charset=UTF-8'},
  });

const platformServer =
  (kind: PlatformRequest['kind']): Server =>
  async ({path, params, method}) => {
    const request = {kind, path, params, method, token: String(params.token ?? '')};
    // `inTurn` also writes the world before it resolves, so the app gets its answer only after the
    // change was stored.
    return json((await inTurn(() => platform.answer(request))).text);
  };

interface PhoneFile {
  uri: string;
  name?: string;
}
// The phone's form data takes a file as {uri, name, type}; the browser's would write "[object Object]".
const formFiles = new WeakMap<FormData, [name: string, file: PhoneFile][]>();
/**
 * These files are not among the form's own entries, so whoever reads a form has to ask here as
 * well.
 */
export const filesIn = (form: FormData) => formFiles.get(form) ?? [];
function takePhoneFiles() {
  const append = FormData.prototype.append as (this: FormData, ...entry: unknown[]) => void;
  FormData.prototype.append = function (this: FormData, name: string, value: unknown, ...rest: unknown[]) {
    const file = value as PhoneFile | null;
    // Anything but an object with a text `uri` goes to the real `append`, blobs included.
    if (!file || typeof file !== 'object' || typeof file.uri !== 'string')
      return append.call(this, name, value, ...rest);
    // The list is built anew with the file at its end, which keeps the order and lets several
    // files share a name.
    formFiles.set(this, [...(formFiles.get(this) ?? []), [name, file]]);
  } as FormData['append'];
}

/**
 * Collects query and body in one record; the body wins over the query. With "?page=1" and the body
 * "page=2" the result is page "2". Of several form entries with one name the last one stays.
 */
async function paramsOf(url: URL, body: unknown, asFiles: boolean): Promise<Row> {
  const params: Row = Object.fromEntries(url.searchParams);
  if (typeof body === 'string') {
    // A text that begins with a brace is read as JSON, and broken JSON rejects the request. Other
    // text is read as a web form.
    if (/^\s*\{/.test(body)) return {...params, ...JSON.parse(body)};
    return {...params, ...Object.fromEntries(new URLSearchParams(body))};
  }
  if (body instanceof URLSearchParams) return {...params, ...Object.fromEntries(body)};
  if (!(body instanceof FormData)) return params;
  for (const [name, value] of body.entries()) params[name] = value;
  // A server that takes files itself gets the phone's record; for the others the file is kept
  // first and the result of `keepFile` becomes the parameter.
  for (const [name, file] of formFiles.get(body) ?? [])
    params[name] = asFiles ? file : await keepFile(file.uri, file.name);
  return params;
}

function interceptFetch() {
  const real = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    const address = String(input instanceof Request ? input.url : input);
    const server = servers.find(({base}) => address.startsWith(base));
    if (!server) return real(input, init);
    const params = await paramsOf(new URL(address), init?.body, !!server.files);
    await new Promise<void>(resolve => later(resolve, platform.weather.delay));
    // Abort and line are checked after the delay, so a request can still be cancelled or cut off
    // while it is under way.
    if (init?.signal?.aborted) throw init.signal.reason;
    if (!isOnline()) throw new TypeError('Network request failed');
    return server.answer({path: address.slice(server.base.length), params, method: init?.method ?? 'GET'});
  };
}

export function installNetwork() {
  feedNetworkState();
  takePhoneFiles();
  interceptFetch();
  // The slash belongs to the base here, so these paths begin without one.
  serve(`${zq_api_url}/`, platformServer('0'));
  serve(hy_api_url, platformServer('academy'));
  serve(hy_test_api_url, platformServer('academy'));
}
// Goes through `setOnline`, so that the app's listeners hear of the return if the phone was off
// the net.
onForget(() => setOnline(true));
