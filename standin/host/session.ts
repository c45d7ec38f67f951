import {ZqUserType} from '../../src/globals';
import {
  Event_ToMainPage,
  EventName_Login_MainOrSubAccount,
  EventName_LoginOut,
  EventName_LoginStatusChanged,
  EventName_LoginSuccess,
  EventName_OPEN_NEW_USER_GUIDE,
  emit,
} from '../../src/host/events';
import type {HostApi} from '../../src/host/HostApi';
import type {LoginInfo} from '../../src/model/login';
import {isIOS} from '../../src/style/sizes';
import {platform} from '../platform';
import {inTurn} from './inTurn';
import {later} from './later';
import {outcomes} from './outcomes';
import {openPage} from './pages';
import {BY_NUMBER, BY_PHONE, BY_WECHAT, DECLINED, FORGOTTEN, loginSheet} from './sheets/LoginSheet';
import {signal} from './signal';
import {kept, onForget, windowStorage} from './storage';
import {ask, showToast} from './surfaces';

const tellLogin = (login: boolean) =>
  isIOS() ? signal(login ? EventName_LoginSuccess : EventName_LoginOut) : signal(EventName_LoginStatusChanged, {login});

export interface Login {
  member_id: string;
  /** Above 0: a sub-account of the member's. */
  account_id?: string;
}

// A new window starts with the login of the last one; from then on each has its own.
const lastLogin = kept<Login | null>('login', null);
const windowLogin = kept<Login | null | undefined>('windowLogin', undefined, windowStorage);
const login = (): Login | null => {
  if (windowLogin.get() === undefined) windowLogin.set(lastLogin.get());
  return windowLogin.get() ?? null;
};
const keep = (next: Login | null) => {
  windowLogin.set(next);
  lastLogin.set(next);
};

/** This window starts as a visitor; the others stay as they are. */
export const startLoggedOut = () => windowLogin.set(null);

/** The login record, made from the platform's records at each call. */
export function currentLogin(): LoginInfo | null {
  const now = login();
  if (!now) return null;
  try {
    return platform.loginRecord(now.member_id, now.account_id);
  } catch {
    // The member is gone: the world began anew, or the account was closed.
    keep(null);
    later(() => tellLogin(false));
    return null;
  }
}

export function logOut(): void {
  if (!login()) return;
  keep(null);
  tellLogin(false);
}

export function logIn(member_id: string, account_id = ''): void {
  const now = login();
  const same = now?.member_id === member_id && (now.account_id ?? '') === account_id;
  if (now && !same) logOut();
  void inTurn(() => platform.enter(member_id, account_id));
  keep({member_id, account_id});
  tellLogin(true);
}

/** The member has just registered, and keeps the role in which the app was used before the login. */
const isNew = (member_id: string) =>
  (platform.world.members.find(member => member.member_id === member_id)?.joined_at ?? 0) > Date.now() / 1000 - 60;
/** Logs in and switches to the member's own role. A sub-account gets its role from its rights. */
function enter(member_id: string, account_id = ''): void {
  logIn(member_id, account_id);
  if (isNew(member_id)) return;
  const {userType} = platform.loginChoices().find(choice => choice.member_id === member_id) ?? {};
  if (!account_id && userType && userType !== ZqUserType) emit(Event_ToMainPage, {index: 0, userType});
}

/** A phone number may stand for several logins: the app asks which, and answers through `selectAccountLogin`. */
function offerIdentities(member_id: string) {
  const data = platform
    .loginChoices()
    .filter(choice => choice.member_id === member_id)
    .map(({account_id, name, avatar}) => {
      const {member_name, avatar: member_avatar} = platform.loginRecord(member_id);
      return account_id
        ? {member_id, member_name, member_avatar, account_id, account_name: name, account_avatar: avatar}
        : {member_id, member_name, member_avatar, account_id: '0'};
    });
  signal(EventName_Login_MainOrSubAccount, JSON.stringify({data}));
}

type Waiting = Parameters<HostApi['getLoginfo']>[0];
let waiting: Waiting[] = [];
let asking = false;
onForget(() => {
  waiting = [];
  asking = false;
});
function settle(loggedIn: boolean) {
  const callers = waiting;
  waiting = [];
  asking = false;
  // After the login event, so that the app knows the record already.
  for (const done of callers) later(() => done?.(loggedIn, loggedIn ? currentLogin() : {msg: '未登录'}));
}

async function openLogin() {
  if (asking) return;
  asking = true;
  const chosen =
    outcomes.login ??
    (await ask(
      loginSheet(
        platform.loginChoices().filter(({isExtra}) => !isExtra),
        login(),
      ),
    ));
  if (chosen === DECLINED) return settle(false);
  if (chosen === FORGOTTEN) {
    settle(false);
    return openPage('PasswordSetPage', {type: 'findLoginPwd', title: '找回登录密码'});
  }
  if (chosen === BY_WECHAT) {
    settle(false);
    return openPage('ThirdBindAccountPage', {data: {third_type: '2', third_avatar: '', openid: `wx-${Date.now()}`}});
  }
  if (chosen.startsWith(BY_NUMBER)) {
    const member_id = await inTurn(() => platform.memberWith(chosen.slice(BY_NUMBER.length)));
    if (!platform.loginChoices().some(choice => choice.member_id === member_id)) {
      showToast('该手机号的账号已注销，无法再次注册');
      return settle(false);
    }
    enter(member_id);
    settle(true);
    // The phone's own screens close first.
    if (isNew(member_id)) later(() => signal(EventName_OPEN_NEW_USER_GUIDE), 500);
    return;
  }
  if (chosen.startsWith(BY_PHONE)) {
    asking = false;
    return offerIdentities(chosen.slice(BY_PHONE.length));
  }
  const [member_id, account_id] = chosen.split('_');
  enter(member_id, account_id);
  settle(true);
}

export const loginOperations = {
  getLoginState: done =>
    later(() => {
      const info = currentLogin();
      done(!!info, info);
    }),
  getLoginfo(done) {
    if (done && login()) return later(() => done(true, currentLogin()));
    if (done) waiting.push(done);
    void openLogin();
  },
  exitLogin: () => later(logOut),
  selectAccountLogin(identity) {
    const chosen = (typeof identity === 'string' ? JSON.parse(identity || '{}') : identity) as Partial<Login>;
    if (!chosen.member_id) return settle(false);
    enter(chosen.member_id, Number(chosen.account_id) > 0 ? chosen.account_id : '');
    settle(true);
  },
  loginSuccess(_tel, _code, dataJson, done) {
    const member_id = String(JSON.parse(dataJson || '{}').member_id ?? '');
    if (member_id && member_id !== login()?.member_id) enter(member_id);
    later(() => done?.(true));
  },
  // The record is made anew at each call: there is nothing to read again.
  updateLocalData() {},
  updateAvatar() {},
  bdAutoTrack: ({type}) => console.log('Attribution', type),
} satisfies Partial<HostApi>;
