import Clipboard from '@react-native-clipboard/clipboard';
import {AppIsLogin, isLoginKnown} from '../globals';
import type {LoginInfo} from '../model/login';
import {isIOS} from '../style/sizes';
import {addListener, EventName_LoginRecordChanged, EventName_LoginStatusListener, emit} from './events';
import type {HostApi} from './HostApi';
import {Host} from './HostModules';
import {webPicture} from './images';

type ShareDone = (ok: boolean) => void;

/** The member logs out by himself; whom the host logs out otherwise is told why. */
export const wantsOut = {current: false};

const own = {
  /** Whoever was asked to log in first goes on once the app has taken the login over, and then asks as that member. */
  getLoginfo(done?: Parameters<HostApi['getLoginfo']>[0]) {
    // The host may have a login that the app has not heard of yet: with a callback it asks only where it has none.
    if (!done && !isLoginKnown) return Host.getLoginfo(() => {});
    Host.getLoginfo(
      done &&
        ((loggedIn, info) => {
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
    else Host.share(link, webPicture(image), String(code), title, text, String(platform), done);
  },
  shareLinkWithUrl(...[link, image, ...rest]: Parameters<HostApi['shareLinkWithUrl']>) {
    Host.shareLinkWithUrl(link, webPicture(image), ...rest);
  },
  shareMiniProgram(...[id, path, image, ...rest]: Parameters<HostApi['shareMiniProgram']>) {
    Host.shareMiniProgram(id, path, webPicture(image), ...rest);
  },
  // The host's login record changes, and the app takes it over: a shop was opened, a printer bound.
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

/** The member's login record. A visitor is asked to log in first; without one he did not. */
export const loggedIn = () =>
  new Promise<LoginInfo | undefined>(resolve =>
    NativeApi.getLoginfo((isLogin, info) => resolve(isLogin ? (info as LoginInfo) : undefined)),
  );
