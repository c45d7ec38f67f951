import type {Acting} from '../../Component/Acting';
import {AppLoginInfo} from '../../globals';
import {NativeApi} from '../../host/NativeApi';
import type {LoginInfo} from '../../model/login';
import {AuthType} from '../../model/qualification';
import {PushToPage} from '../../navigation';
import type {Question} from '../../services/appDialog';
import {isOff} from '../../util';

type Step = Exclude<AuthType, typeof AuthType.SupplierName>;
/** What a screen demands of a shop, in this order, and how it says that something is missing. */
export type Gates = readonly (readonly [step: Step, notice: Question])[];

const {Store, IDCard, License, Honest} = AuthType;
const doors: Record<Step, (callback: () => void) => void> = {
  [Store]: callback => PushToPage('OpenShopPage', {callback}),
  [IDCard]: callback => PushToPage('V1AuthenticationPage', {status_type: '0', callback}),
  [License]: callback => PushToPage('V1AuthenticationPage', {status_type: '1', callback}),
  [Honest]: callback => PushToPage('V2DepositRechargePage', {callback}),
};

/**
 * Whether a shop may go on. It is told of the first thing that it lacks and led there; `callback` runs when it comes
 * back.
 */
export async function passes(
  screen: Pick<Acting, 'confirm'>,
  gates: Gates,
  has: (step: Step) => boolean,
  callback: () => void,
): Promise<boolean> {
  const missing = gates.find(([step]) => !has(step));
  if (!missing) return true;
  const [step, notice] = missing;
  if (await screen.confirm(notice)) doors[step](callback);
  return false;
}

/** The member's login record; a visitor is asked to log in first. */
export const loggedIn = () =>
  new Promise<LoginInfo | undefined>(resolve =>
    NativeApi.getLoginfo((isLogin, info) => resolve(isLogin ? (info as LoginInfo) : undefined)),
  );
/** What the login record tells of the shop. */
export const byLogin =
  ({store_id, renzheng_sf}: Partial<LoginInfo> = AppLoginInfo ?? {}) =>
  (step: Step): boolean =>
    step === Store ? Number(store_id) > 0 : !!renzheng_sf && !isOff(renzheng_sf);

export const priorityGates: Gates = [
  [Store, {text: '您还不是花店，请先开通花店再来体验', ok: '开通花店', cancel: '暂不'}],
  [IDCard, {text: '您还未实名认证，请先完成实名认证再来体验', ok: '去实名认证', cancel: '暂不'}],
];
export const topListGates: Gates = [
  [Store, {text: '您暂未开通店铺，请先开通店铺再来体验', ok: '立即开通', cancel: '暂不开通'}],
];
