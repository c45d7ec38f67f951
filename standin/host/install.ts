// First of all imports: it puts the values in place that the app reads while it loads.
import './settings';
import {platform} from '../platform';
import {readAlbum} from './album';
import {announceChats} from './chat';
import {documents} from './documents';
import {hotUpdate} from './hotUpdate';
import {host} from './index';
import {CHANGED, inTurn} from './inTurn';
import {answersOnce} from './later';
import {installLinks} from './links';
import {chats} from './messages';
import {installNetwork} from './network';
import {offer} from './offer';
import {nativeApi} from './operations';
import {phoneFiles, phoneMedia} from './phoneFiles';
import {announceLostRights, announceNotices, announceRights} from './pushes';
import {ocr, secrets, trace} from './readers';
import {startLoggedOut} from './session';
import {inBrowser, origin} from './settings';
import {events} from './signal';
import {setClock} from './time';
import {transport} from './transport';
import {serveWebPages} from './webPages';
import './mediaFileServer';
import './recognition';
import './videoServer';

/** How often time passes in the world while nobody asks for anything. */
const TICK = 5000;

/** Takes over the world of this browser. Windows share it, so that each can be another shop. */
async function enterWorld() {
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
  const isFresh = given('fresh');
  if (isFresh) {
    localStorage.clear();
    sessionStorage.clear();
  }
  if (given('login')) startLoggedOut();
  setClock();
  globalThis.addEventListener('storage', ({key}) => {
    // Another window began anew.
    if (key === null) location.reload();
    if (key === CHANGED) void inTurn(() => {});
    if (key === 'phone.ahead') setClock();
  });
  setInterval(() => void inTurn(platform.tick), TICK);
  const come = inTurn(() => void (isFresh && platform.reset()));
  // The host answers only once the stored world is loaded, for members who have registered exist only there.
  answersOnce(come);
  await come;
  platform.onChange(chats.look);
  announceNotices();
  announceLostRights();
  announceRights();
}

offer('NativeApi', nativeApi);
offer('APIHelper', transport);
offer('ZinquoEvents', events);
offer('ZinquoTrace', trace);
offer('BaiDuOcrModule', ocr);
offer('ZinquoSecrets', secrets);
offer('ZinquoDocuments', documents);
offer('ZinquoAlbum', {getPhotos: readAlbum});
offer('ZinquoFiles', phoneFiles);
offer('ZinquoMedia', phoneMedia);
offer('ZinquoHotUpdate', hotUpdate);
installNetwork();
installLinks();
announceChats();
if (inBrowser) {
  platform.pictureBase = `${origin}/pictures/world/`;
  void enterWorld();
  serveWebPages();
  // For the developer's console: host.setOnline(false), host.outcomes.payment = 'paid', ...
  Object.assign(globalThis, {host});
}
