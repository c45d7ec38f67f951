import {ask} from '../../../api/ask';
import type {WriteTo} from '../../../Component/screen/Writer';
import {AppIsLogin} from '../../../globals';

/** Whether the member's VIP card renews itself every month; undefined while nobody knows. */
export async function renewsItself(): Promise<boolean | undefined> {
  if (!AppIsLogin) return undefined;
  const {ok, data} = await ask('hy_user_centerV202011');
  return ok ? Number((data?.vip as {is_auto?: number} | undefined)?.is_auto) === 1 : undefined;
}

/** Ends the monthly renewal of the VIP card. */
export const endRenewal = (done: () => void): WriteTo<'hy_vip_cancelAuto'> => ({
  path: 'hy_vip_cancelAuto',
  question: {title: '', text: '确认取消连续包月，再次开启需要重新开通？'},
  says: () => '取消成功',
  fails: '取消失败',
  done,
});
