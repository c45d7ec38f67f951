import {ask} from '../api/ask';
import {
  AppIsLogin,
  hasShop,
  isSubAccount,
  Showing,
  setHcUserIdentify,
  setIsHyOrg,
  setNKStoreInfo,
  ZqUserCenterData,
} from '../globals';
import {EventName_ChangeHyIdentityListener, emit} from '../host/events';
import {toast} from '../host/toast';
import {openSteps} from '../model/qualification';
import {HyIdentityType, type UserType} from '../model/userType';
import {store} from '../store';
import {changeUserType, getUserCenterData} from '../store/zqData';
import {isOn, keyValueNotNull, type Row} from '../util';
import {isCertifiedOrg} from './academy';
import {official_im_accounts} from './settings';

type HyIdentity = (typeof HyIdentityType)[keyof typeof HyIdentityType];

/**
 * Lets the academy see the member as a florist or as an organisation; false when that was refused or failed. An employee
 * chooses for himself alone: his requests say for whom he asks, and the owner stays what he is.
 */
export async function changeIdentity(
  type: HyIdentity,
  done?: (ok: boolean, answer: unknown) => void,
): Promise<boolean> {
  const {ok, data, result} = isSubAccount
    ? {ok: type !== HyIdentityType.HY_ORGANIZATION || isCertifiedOrg(), data: undefined, result: {}}
    : await ask('hy_org_recruit_cut_identity', {type});
  const changed = ok && Number(data?.type) !== 1;
  if (changed) {
    setIsHyOrg(type === HyIdentityType.HY_ORGANIZATION);
    emit(EventName_ChangeHyIdentityListener);
  }
  done?.(changed, result);
  return changed;
}

/** From now on the member works as `type`, which he reads as `title`: home, tabs and menus follow. */
export function workAs(type: UserType, title: string): void {
  void changeIdentity(HyIdentityType[type === 'HYORG' ? 'HY_ORGANIZATION' : 'HY_FLOWER_TEACHER']);
  Showing.HomePageCanGetAdv = true;
  store.dispatch(changeUserType(type));
  toast(`已切换为“${title}”`, 1);
}

/** Whether the member sells flower material at the mall, and how. */
export async function loadSupplierIdentity(): Promise<void> {
  if (!AppIsLogin) return;
  const {ok, data} = await ask('hc_supplier_user_checkOpenSupplier');
  if (ok) setHcUserIdentify(data ?? {});
}

/** The first word of the text that may not be published, else ''. */
export const checkText = async (text: string): Promise<string> =>
  (text && (await ask('index_new_check_text', {text})).data?.word) || '';

export interface AddPriceAllowance {
  /** '0': none left; '' when the platform does not say. */
  can_add_price_num: string;
  deduction_proportion: string;
}
/** How often the shop may still quote today, and the share that the platform keeps. */
export async function getAddPriceNum(): Promise<AddPriceAllowance> {
  const {data} = await ask('my_price_get_add_price_num');
  return {
    can_add_price_num: String(data?.can_add_price_num ?? ''),
    deduction_proportion: String(data?.deduction_proportion ?? ''),
  };
}

/** Whether the member's own record is there; it is read when it has not come yet. */
export async function hasCentre(): Promise<boolean> {
  if (AppIsLogin && !keyValueNotNull(ZqUserCenterData)) await store.dispatch(getUserCenterData());
  return keyValueNotNull(ZqUserCenterData);
}
/** The member's shop has passed every check. */
export const getHcOfferIsAuthZqStore = (): boolean => hasShop() && openSteps(ZqUserCenterData)?.length === 0;

interface NKStoreAnswer {
  status: boolean;
  data?: Row;
  msg?: string;
}
/** The member's micro-store; `useCache` lets an answer of the last minute do. */
export async function getNKStoreInfo(useCache = true): Promise<NKStoreAnswer> {
  if (!AppIsLogin) return {status: false};
  const {ok, data, msg} = await ask('user_get_nk_info', {}, useCache ? {cacheFor: 60} : {});
  if (isOn(data?.is_init_succ)) setNKStoreInfo(data!);
  return {status: ok, data, msg};
}

/** Whether a chat partner is the platform itself. */
export const isOfficialImAccount = (id: string | number | null | undefined): boolean =>
  official_im_accounts.split(',').includes(String(id ?? '').replace(/^zq_/, ''));
