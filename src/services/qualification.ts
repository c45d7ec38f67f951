import {AppIsLogin, ZqUserCenterData} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {AuthType, licenceParams} from '../model/qualification';
import {PushToPage} from '../navigation';

/** The verification with an identity card, or how far it has come. */
export function toRealName(callback?: () => void): unknown {
  if (!AppIsLogin) return NativeApi.getLoginfo();
  if (String(ZqUserCenterData.is_card) === '2') PushToPage('NewAuthCard', {callback});
  else PushToPage('V1AuthenticationPage', {callback});
}
/** Where a step is done; the wholesaler's shop is opened by a dialog. `callback` runs when that screen reports back. */
export function toStep(type: AuthType, callback?: () => void, isSupplier = '0'): unknown {
  if (!AppIsLogin) return NativeApi.getLoginfo();
  if (type === AuthType.Store) PushToPage('OpenShopPage', {type: 1, callback});
  else if (type === AuthType.IDCard) toRealName(callback);
  else if (type === AuthType.License)
    PushToPage('V1AuthenticationPage', {...licenceParams(ZqUserCenterData), callback});
  else if (type === AuthType.Honest) PushToPage('V2DepositRechargePage', {isSupplier, callback});
}
