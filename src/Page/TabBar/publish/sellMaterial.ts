import {behindHud} from '../../../api/waiting';
import {HcUserIdentify} from '../../../globals';
import {toast} from '../../../host/toast';
import {NewUserType} from '../../../model/newUserType';
import {PushToPage} from '../../../navigation';
import {loadSupplierIdentity} from '../../../services/member';
import type {Words} from './StoreModePrompt';

/** How a member's mall shop sells. */
export const NATIONWIDE = 1;
export const SAME_CITY = 2;
const CITY_SHOP = '您目前的经营模式是“同城店铺”\n若要售卖全国花材，\n需注册新账号并开通店铺';

/** Begins to sell flower material in one of the two ways; `refuse` says that the member's shop sells in the other one. */
export async function sellMaterial(wanted: number, refuse: (words?: Words) => void): Promise<void> {
  // Loads the member's supplier record if that has failed at the login.
  if (HcUserIdentify.status === undefined) await behindHud(loadSupplierIdentity());
  const {status, supplier_type} = HcUserIdentify;
  if (status === undefined) return toast('数据获取失败，请稍后再试');
  const own = Number(supplier_type);
  if (Number(status) !== 1) PushToPage('NewUserZoneStrategyPage', {type: NewUserType.Supplier});
  else if (wanted === NATIONWIDE && own === SAME_CITY) refuse({content: CITY_SHOP});
  else if (wanted === SAME_CITY && own === NATIONWIDE) refuse();
  else PushToPage('HcSSelectGoodsPage');
}
