import {ask} from '../../../api/ask';
import {AppIsLogin, hasShop, isSubAccount, loginKey, ZqUserType} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import type {IdentityItem} from '../../../model/member';
import type {UserType} from '../../../model/userType';
import {isOn, recordsIn} from '../../../util';
import {hasGiftsLeft} from '../../Growth';

/** The roles that there are; none after a failure. */
export async function askRoles(): Promise<IdentityItem[]> {
  const {ok, data} = await ask('member_get_identity_list', {is_new: '1'});
  return ok ? recordsIn(data) : [];
}
export const hasRole = (roles: IdentityItem[]): boolean => roles.some(({is_check}) => isOn(is_check));

/** Identities that need a shop. */
const shopTypes: UserType[] = ['RECEIVE', 'RELEASE', 'OLDER'];

const isOwner = () => AppIsLogin && !isSubAccount && shopTypes.includes(ZqUserType);
/** Works as a shop and has none yet. */
const isNewcomer = () => isOwner() && !hasShop();

/** Whether gifts wait in the new members' zone: for whoever has no shop yet, and until a new shop has them all. */
export async function awaitsGifts(): Promise<boolean | undefined> {
  if (!isOwner() || !hasShop()) return isNewcomer();
  const key = `NewShopGifts_${loginKey()}`;
  if ((await recall(key)) === 'none') return false;
  const {ok, data} = await ask('user_new_canon');
  if (!ok) return undefined;
  const awaits = hasGiftsLeft(data ?? {});
  // A shop without gifts never gets any again, so later starts do not ask.
  if (!awaits) void LocalStorage.keep(key, 'none');
  return awaits;
}

const key = () => `RoleChoiceModal_${loginKey()}`;
/** Whether a newcomer still has to be asked for his roles, which happens once. Until then no pop-up asks for them. */
export const awaitsRoleChoice = async (): Promise<boolean> =>
  isNewcomer() && !(await LocalStorage.get(key()).catch(() => true));
export const roleChoiceOffered = (): void => void LocalStorage.keep(key(), true);
