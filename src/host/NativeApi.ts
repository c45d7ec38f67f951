import Clipboard from '@react-native-clipboard/clipboard';
import {AppIsLogin, isLoginKnown} from '../globals';
import type {LoginInfo} from '../model/login';
import {isIOS} from '../style/sizes';
import {addListener, EventName_LoginRecordChanged, EventName_LoginStatusListener, emit} from './events';
import type {HostApi} from './HostApi';
import {Host} from './HostModules';
import {webPicture} from './images';

type ShareDone = (ok: boolean) => void;
/** Names of shops and groups may be figures alone, which servers send as a number and Android takes for none. */
const words = (text: string) => String(text ?? '');

/** True when the member has chosen to log out. For every other logout the app tells the reason. */
export const wantsOut = {current: false};

/** The login record with its ids and flags as texts: the host may hold them as numbers. `store_id` is '' without a shop. */
function inTexts<R extends object>(record: R | null): R | null {
  if (!record) return null;
  const texts = Object.entries(record).map(([name, value]) => {
    const text = typeof value === 'number' ? String(value) : value;
    return [name, name === 'store_id' && text === '0' ? '' : text];
  });
  return Object.fromEntries(texts);
}

const own = {
  getLoginState(done: Parameters<HostApi['getLoginState']>[0]) {
    Host.getLoginState((loggedIn, info) => done(loggedIn, inTexts(info)));
  },
  /**
   * When the member had to log in first, `done` runs only after the app knows the new login, so that it asks as that
   * member.
   */
  getLoginfo(done?: Parameters<HostApi['getLoginfo']>[0]) {
    // The host may have a login that the app has not heard of yet. With a callback it opens its login screen only for
    // visitors, without one always.
    if (!done && !isLoginKnown) return Host.getLoginfo(() => {});
    Host.getLoginfo(
      done &&
        ((loggedIn, record) => {
          const info = inTexts(record);
          if (!loggedIn || AppIsLogin) return done(loggedIn, info);
          const taken = addListener(EventName_LoginStatusListener, () => {
            taken.remove();
            done(loggedIn, info);
          });
        }),
    );
  },
  exitLogin() {
    wantsOut.current = true;
    Host.exitLogin();
  },
  /** `code` 6 copies the link; every other code shares through the host. */
  share(
    link: string,
    image: string,
    code: string | number,
    title: string,
    text: string,
    platform: string | number = 4,
    done?: ShareDone,
  ) {
    if (String(code) === '6') {
      Clipboard.setString(link);
      Host.showAutoHideTip('链接已复制到粘贴板');
    } else if (isIOS()) own.shareLinkWithUrl(link, image, String(code), title, text, done);
    else Host.share(link, webPicture(image), String(code), words(title), words(text), String(platform), done);
  },
  shareLinkWithUrl(...[link, image, code, title, text, done]: Parameters<HostApi['shareLinkWithUrl']>) {
    Host.shareLinkWithUrl(link, webPicture(image), code, words(title), words(text), done);
  },
  shareMiniProgram(...[id, path, image, url, title, text, done]: Parameters<HostApi['shareMiniProgram']>) {
    Host.shareMiniProgram(id, path, webPicture(image), url, words(title), words(text), done);
  },
  /** After a shop was opened or a printer bound: the host reads its login record again, and the app takes it over. */
  updateLocalData() {
    Host.updateLocalData();
    emit(EventName_LoginRecordChanged);
  },
  updateAvatar(url: string) {
    Host.updateAvatar(url);
    emit(EventName_LoginRecordChanged);
  },
};

/** The host's operations as screens use them. Chats open through `chatWithData` of the navigation, which knows the account's rights. */
export const NativeApi: Omit<HostApi, keyof typeof own | 'chatWithData'> & typeof own = new Proxy(own, {
  get: (mine, operation) =>
    operation in mine ? mine[operation as keyof typeof mine] : Host[operation as keyof HostApi],
}) as never;

/** The member's login record. A visitor is asked to log in first; undefined when he did not. */
export const loggedIn = () =>
  new Promise<LoginInfo | undefined>(resolve =>
    NativeApi.getLoginfo((isLogin, info) => resolve(isLogin ? (info as LoginInfo) : undefined)),
  );
