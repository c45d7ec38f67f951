import {AppIsLogin, AppLoginInfo, hasShop, memberId, ZqUserType} from '../../../globals';
import {LocalStorage} from '../../../host/LocalStorage';
import type {UserType} from '../../../model/userType';

/** Identities that need a shop. */
const shopTypes: UserType[] = ['RECEIVE', 'RELEASE', 'OLDER'];

/** Works as a shop and has none yet. */
export const isNewcomer = (): boolean =>
  AppIsLogin && shopTypes.includes(ZqUserType) && !hasShop() && !(Number(AppLoginInfo?.account_id) > 0);

const key = () => `RoleChoiceModal_${memberId()}`;
/** Newcomers are asked once which roles they have; until then nothing else asks for it. */
export const awaitsRoleChoice = async (): Promise<boolean> =>
  isNewcomer() && !(await LocalStorage.get(key()).catch(() => true));
export const roleChoiceOffered = (): void => void LocalStorage.save(key(), true).catch(() => {});
