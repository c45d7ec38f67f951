import type {Acting} from '../../Component/Acting';
import type {LoginInfo} from '../../model/login';
import {AuthType, hasDone, type ShopStep} from '../../model/qualification';
import {PushToPage} from '../../navigation';
import type {Question} from '../../services/appDialog';
import {toStep} from '../../services/qualification';
import {isOff} from '../../util';

/** What a screen demands of a shop, in this order, and how it says that something is missing. */
type Gates = readonly (readonly [step: ShopStep, notice: Question])[];
const {Store, IDCard, License, Honest} = AuthType;
/** Yuan that a shop holds with the platform before it may sell for the partner brand. */
export const DIRECT_SALE_DEPOSIT = 1000;

export const gates = {
  /** Priority in the pool. */
  priority: [
    [Store, {text: '您还不是花店，请先开通花店再来体验', ok: '开通花店', cancel: '暂不'}],
    [IDCard, {text: '您还未实名认证，请先完成实名认证再来体验', ok: '去实名认证', cancel: '暂不'}],
  ],
  /** Places in the list of shops. */
  topList: [[Store, {text: '您暂未开通店铺，请先开通店铺再来体验', ok: '立即开通', cancel: '暂不开通'}]],
  shortVideo: [[Store, {text: '开通花店后才能报名，请先开通花店', ok: '开通花店', cancel: '暂不'}]],
  directSale: [
    [IDCard, {text: '您还未实名认证，完成后即可申请合作', ok: '去实名认证', cancel: '暂不'}],
    [License, {text: '您还未完成营业执照认证，完成后即可申请合作', ok: '去认证', cancel: '暂不'}],
    [Honest, {text: `您的保证金不足${DIRECT_SALE_DEPOSIT}元，补足后即可申请合作`, ok: '去缴纳', cancel: '暂不'}],
  ],
} satisfies Record<string, Gates>;

/**
 * Whether a shop may go on, by a record that tells of its steps. It hears of the first one missing and is led there;
 * `callback` runs when it comes back.
 */
export async function passes(
  screen: Pick<Acting, 'confirm'>,
  demands: Gates,
  record: object,
  callback: () => void,
): Promise<boolean> {
  const missing = demands.find(([step]) => hasDone(record, step) === false);
  if (!missing) return true;
  const [step, notice] = missing;
  if (!(await screen.confirm(notice))) return false;
  if (step === Honest) PushToPage('V2DepositRechargePage', {callback, atLeast: DIRECT_SALE_DEPOSIT});
  else toStep(step, callback);
  return false;
}

/** What the login record tells of the steps. */
export const byLogin = ({store_id, renzheng_sf}: LoginInfo) => ({
  store: Number(store_id) > 0 ? '1' : '0',
  name_auth: renzheng_sf && !isOff(renzheng_sf) ? '1' : '0',
});
