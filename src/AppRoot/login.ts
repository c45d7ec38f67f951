import {ask, forgetAnswersOf} from '../api/ask';
import {
  AppIsLogin,
  AppLoginInfo,
  forgetMemberGlobals,
  HyUserCenterData,
  isHyOrg,
  isLoginKnown,
  isSubAccount,
  loginKey,
  memberId,
  SubAccountLimit,
  setFollowWxInfo,
  setIsHyOrg,
  ZqUserType,
} from '../globals';
import {
  Event_ToMainPage,
  EventName_ChangeHyIdentityListener,
  EventName_LoginStatusListener,
  emit,
} from '../host/events';
import {HostSecrets} from '../host/HostModules';
import {LocalStorage, recall} from '../host/LocalStorage';
import {NativeApi, wantsOut} from '../host/NativeApi';
import {Hc_User_Identity, HY_IS_ORG, UserAccountKey} from '../host/storageKeys';
import {isEmployee, type LoginInfo, type RecentAccount} from '../model/login';
import {HyIdentityType, LimitTypeToUserType, UserTypeToLimitType} from '../model/userType';
import {GoToRoot, getRouteIndex} from '../navigation';
import {actingOrgId} from '../services/academy';
import {askMember} from '../services/appDialog';
import {changeIdentity, loadSupplierIdentity} from '../services/member';
import {readReview} from '../services/storeReview';
import {store} from '../store';
import {getCartGoodsCateNums, getHcCartNumber, getShowNewUser, updateFlowerGrowerCoupon} from '../store/hcData';
import {getHyUserInfo} from '../store/hyUser';
import {changeLoginState, updateUserInfo} from '../store/member';
import {changeUserType, getSupplierInfo} from '../store/zqData';
import {isIOS} from '../style/sizes';
import {recordsIn} from '../util';
import {activeTime} from './activeTime';

const {dispatch} = store;
const MOST_ACCOUNTS = 5;
/** Seconds after which the app goes on without the phone's word on who is logged in. */
const PATIENCE = 10;

const hostLogin = () =>
  new Promise<[boolean, LoginInfo | null]>(resolve =>
    NativeApi.getLoginState((loggedIn, info) => resolve([loggedIn, info])),
  );

/** Puts the host's login record into the store. An employee gets a role that his rights allow. */
function takeRecord(record: LoginInfo | null) {
  dispatch(updateUserInfo(record));
  const codes = SubAccountLimit ?? [];
  if (!codes.length || codes.includes(UserTypeToLimitType(ZqUserType))) return;
  const type = codes.map(LimitTypeToUserType).find(Boolean);
  if (type) dispatch(changeUserType(type));
}

/** Keeps the last accounts of this phone; their tokens lie in the phone's credential store. */
async function saveRecentAccount(record: LoginInfo | null) {
  if (isSubAccount || !record?.member_id) return;
  // Older versions kept tokens in the list, and ids as the phone gave them.
  const list = recordsIn(await recall<(RecentAccount & {token?: string})[]>(UserAccountKey)).map(each => ({
    ...each,
    member_id: String(each.member_id),
  }));
  for (const {member_id, token} of list) if (token) await HostSecrets.save(member_id, token);
  const before = list.find(({member_id}) => member_id === record.member_id);
  const {member_id, member_name, member_mobile, avatar, login_type, user_login_account} = record;
  const entry: RecentAccount = {
    member_id,
    member_name,
    member_mobile,
    member_avatar: avatar,
    login_type: login_type || before?.login_type,
    user_login_account: user_login_account || before?.user_login_account,
  };
  const all = [entry, ...list.filter(each => each !== before)].map(
    ({token: _, ...rest}: RecentAccount & {token?: string}) => rest,
  );
  await LocalStorage.keep(UserAccountKey, all.slice(0, MOST_ACCOUNTS));
  if (record.token) await HostSecrets.save(member_id, record.token);
  for (const gone of all.slice(MOST_ACCOUNTS)) await HostSecrets.remove(gone.member_id);
}

// The academy knows a member as florist or as organisation. It follows the user type once per login and per change of
// type, so that it never undoes what the member has just chosen there.
let alignedFor = '';
async function alignAcademyRole() {
  const wanted = `${memberId()} ${ZqUserType}`;
  if (alignedFor === wanted || ZqUserType === 'OLDER' || getRouteIndex('ZurIvPublishEnrollmentPage') >= 0) return;
  alignedFor = wanted;
  if ((ZqUserType === 'HYORG') !== isHyOrg)
    await changeIdentity(isHyOrg ? HyIdentityType.HY_FLOWER_TEACHER : HyIdentityType.HY_ORGANIZATION);
}

export async function loadAcademyData() {
  if (isIOS()) await readReview();
  if (!AppIsLogin) return;
  const before = HyUserCenterData;
  const asked = actingOrgId();
  await dispatch(getHyUserInfo());
  // What was asked for since the login was asked for in another role.
  if (actingOrgId() !== asked) emit(EventName_ChangeHyIdentityListener);
  if (HyUserCenterData !== before) await alignAcademyRole();
}

/** Whether the member follows the official account, and what the app says about it. */
export async function loadFollowInfo() {
  if (!AppIsLogin) return;
  const {ok, data} = await ask('newfinance/get_info');
  if (!ok) return;
  setFollowWxInfo({...data});
}

const loadMemberData = () => {
  void loadSupplierIdentity();
  void loadAcademyData();
  void dispatch(getShowNewUser());
  void dispatch(getSupplierInfo());
  void loadFollowInfo();
};

/** Reads what a login brings, where the app has started without a line. */
export const loadMissingData = () => {
  if (AppIsLogin && !HyUserCenterData) loadMemberData();
};

/**
 * Takes over a member's login. Screens that are open already see it as a login now, even when the host only reports who
 * was logged in at the start.
 */
function enter(record: LoginInfo | null) {
  takeRecord(record);
  dispatch(changeLoginState(true));
  loadMemberData();
  void saveRecentAccount(record);
  emit(EventName_LoginStatusListener, true);
}

/** The host's record has changed while the same account is logged in. */
export async function readRecordAgain() {
  const [, record] = await hostLogin();
  if (AppLoginInfo && loginKey(record) === loginKey(AppLoginInfo)) takeRecord(record);
}

// An account switch is a logout and a login at once: one is finished before the next begins.
let changes = Promise.resolve();
const inTurn = (change: Promise<void>): Promise<void> => {
  changes = change.catch(error => console.log('login', error));
  return changes;
};

/**
 * Asks the host who is logged in when the app starts. If it does not answer, the app goes on, and takes a late answer
 * all the same.
 */
export const readLoginAtStart = () => inTurn(Promise.race([takeFirst(), goOnWithout()]));
/** The host reports a login or a logout. */
export const changeLogin = (loggedIn: boolean) => inTurn(changes.then(() => takeChange(loggedIn)));

async function goOnWithout() {
  await new Promise(resolve => setTimeout(resolve, PATIENCE * 1000));
  if (!isLoginKnown) dispatch(changeLoginState(false));
}
async function takeFirst() {
  const [[loggedIn, record], wasOrg] = await Promise.all([hostLogin(), recall(HY_IS_ORG)]);
  // The host has answered late, and somebody has logged in meanwhile.
  if (AppIsLogin) return;
  setIsHyOrg(loggedIn && wasOrg === true);
  if (loggedIn) return enter(record);
  takeRecord(null);
  dispatch(changeLoginState(false));
  // The app stores' reviewers see the academy without a login of their own.
  void loadAcademyData();
}

async function takeChange(loggedIn: boolean) {
  const last = AppLoginInfo;
  const isOwnWish = wantsOut.current;
  wantsOut.current = false;
  dispatch(updateFlowerGrowerCoupon({}));
  if (!loggedIn) return loggedOut(last, isOwnWish);

  // The login record is read before the app counts as logged in: no request may use the record of the member before.
  NativeApi.bdAutoTrack({type: 'LOGIN'});
  const [, record] = await hostLogin();
  if (last && loginKey(last) !== loginKey(record)) await forgetMember(last);
  enter(record);
  void dispatch(getHcCartNumber());
  void dispatch(getCartGoodsCateNums());
}

async function forgetMember(last: LoginInfo | null) {
  dispatch(changeLoginState(false));
  forgetMemberGlobals();
  alignedFor = '';
  await Promise.all([
    LocalStorage.keep(HY_IS_ORG, false),
    LocalStorage.keep(Hc_User_Identity, ''),
    LocalStorage.delete('user_get_nk_info'),
    forgetAnswersOf(last?.member_id ?? ''),
  ]).catch(error => console.log('logout', error));
}

async function loggedOut(last: LoginInfo | null, isOwnWish: boolean) {
  dispatch(changeLoginState(false));
  if (last) {
    GoToRoot();
    emit(Event_ToMainPage, {index: 0});
  }
  void activeTime.close(last?.store_id);
  await forgetMember(last);
  emit(EventName_LoginStatusListener, false);
  if (isOwnWish || !isEmployee(last ?? {})) return;
  // The member may have logged in with another account meanwhile.
  const [isBack] = await hostLogin();
  if (!isBack)
    void askMember({
      title: '您已退出登录',
      text: '您的子账号已被主账号停用，或登录已失效。如需继续使用，请联系主账号。',
      ok: '知道了',
      cancel: null,
    });
}
