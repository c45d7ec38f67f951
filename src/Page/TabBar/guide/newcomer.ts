import {ask} from '../../../api/ask';
import {AppIsLogin, AppLoginInfo, hasShop, loginKey, ZqUserType} from '../../../globals';
import {LocalStorage} from '../../../host/LocalStorage';
import type {IdentityItem} from '../../../model/member';
import type {UserType} from '../../../model/userType';
import {isOn, recordsIn} from '../../../util';

/** The roles that there are; none after a failure. */
export async function askRoles(): Promise<IdentityItem[]> {
  const {ok, data} = await ask('member_get_identity_list', {is_new: '1'});
  return ok ? recordsIn(data) : [];
}
export const hasRole = (roles: IdentityItem[]): boolean => roles.some(({is_check}) => isOn(is_check));

/** Identities that need a shop. */
const shopTypes: UserType[] = ['RECEIVE', 'RELEASE', 'OLDER'];

/** Works as a shop and has none yet. */
export const isNewcomer = (): boolean =>
  AppIsLogin && shopTypes.includes(ZqUserType) && !hasShop() && !(Number(AppLoginInfo?.account_id) > 0);

const key = () => `RoleChoiceModal_${loginKey()}`;
/** Newcomers are asked once which roles they have; until then nothing else asks for it. */
export const awaitsRoleChoice = async (): Promise<boolean> =>
  isNewcomer() && !(await LocalStorage.get(key()).catch(() => true));
export const roleChoiceOffered = (): void => void LocalStorage.save(key(), true).catch(() => {});
