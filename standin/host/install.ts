// First of all imports: it puts the values in place that the app reads while it loads.
import './settings';
import {NativeModules} from 'react-native';
import {platform} from '../platform';
import {readAlbum} from './album';
import {announceChats} from './chat';
import {documents} from './documents';
import {host} from './index';
import {installLinks} from './links';
import {chats} from './messages';
import {installNetwork} from './network';
import {nativeApi} from './operations';
import {announceLostRights, announceNotices, announceRights} from './pushes';
import {ocr, secrets, trace} from './readers';
import {startLoggedOut} from './session';
import {inBrowser, origin} from './settings';
import {events} from './signal';
import {setClock} from './time';
import {transport} from './transport';
import {serveWebPages} from './webPages';
import './hotUpdate';
import './mediaFileServer';
import './phoneFiles';
import './recognition';
import './videoServer';

const WORLD = 'platform.world';
/** Another value with every change of the kept world. */
const CHANGED = 'platform.changed';
const CHATS = 'phone.chats';
const SAVE_AFTER = 300;
/** How often time passes in the world while nobody asks for anything. */
const TICK = 5000;

/** Keeps the world in the browser. Windows share it, so that each can be another shop. */
function keepWorld() {
  const {localStorage, sessionStorage, location, history, parent} = globalThis.window;
  const address = new URL(location.href);
  const given = (name: string) => {
    if (!address.searchParams.has(name)) return false;
    address.searchParams.delete(name);
    history.replaceState(history.state, '', address);
    // On a wide page the phone is a frame in a page with the same address.
    if (parent !== globalThis.window) parent.history.replaceState(null, '', address);
    return true;
  };
  if (given('fresh')) {
    localStorage.clear();
    sessionStorage.clear();
  }
  if (given('login')) startLoggedOut();
  setClock();
  let changed: string | null | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const read = () => {
    const now = localStorage.getItem(CHANGED);
    if (now === changed) return;
    changed = now;
    const text = localStorage.getItem(WORLD);
    if (!text) return;
    try {
      platform.load(text);
    } catch (error) {
      console.warn('The kept world could not be read; a new one begins', error);
    }
  };
  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const text = platform.save();
    if (text === localStorage.getItem(WORLD)) return;
    try {
      localStorage.setItem(WORLD, text);
      changed = `${Date.now()} ${Math.random()}`;
      localStorage.setItem(CHANGED, changed);
    } catch (error) {
      console.warn('The browser has no room left to keep the world', error);
    }
  };
  const save = () => {
    read();
    write();
  };
  read();
  platform.windows = {read, write};
  platform.onChange(() => {
    timer ??= setTimeout(save, SAVE_AFTER);
  });
  globalThis.addEventListener('pagehide', () => timer && save());
  globalThis.addEventListener('storage', ({key}) => {
    // Another window began anew; the old world must not come back from here.
    if (key === null) location.reload();
    if (key === CHANGED) read();
    if (key === CHATS) chats.changed();
    if (key === 'phone.ahead') setClock();
  });
  setInterval(() => platform.tick(), TICK);
}

Object.assign(NativeModules, {
  NativeApi: nativeApi,
  APIHelper: transport,
  ZinquoEvents: events,
  ZinquoTrace: trace,
  BaiDuOcrModule: {...events, ...ocr},
  ZinquoSecrets: secrets,
  ZinquoDocuments: documents,
  ZinquoAlbum: {getPhotos: readAlbum},
});
installNetwork();
installLinks();
announceChats();
if (inBrowser) {
  platform.pictureBase = `${origin}/pictures/world/`;
  keepWorld();
  announceNotices();
  announceLostRights();
  announceRights();
  serveWebPages();
  // For the developer's console: host.setOnline(false), host.outcomes.payment = 'paid', ...
  Object.assign(globalThis, {host});
}
