import {ask} from '../../api/ask';
import {toast} from '../../host/toast';
import type {JumpData} from '../../model/jump';
import {PushToPage} from '../../navigation';
import type {Question} from '../../services/appDialog';

/** The member's money in short. */
export interface FinanceInfo {
  /** The balance. */
  available_predeposit?: string;
  yesterday_income?: string;
  revenue?: string;
  adv_data?: FinanceAdvert[];
  /** The real-name check for taking money out: 0 passed, 1 a supplement is missing, 2 all again, else never done. */
  is_Ai?: number;
  /** '0': does not follow the platform's official account. */
  is_follow?: string;
  follow_weixin_txt?: string;
}
export interface FinanceAdvert extends JumpData {
  adv_pic?: string;
}
export const askFinance = () => ask('newfinance/get_info');

/** Whether the member may bind accounts and take money out; leads to the check when not. */
export async function _aiVerify(
  known: number | undefined,
  confirm: (question: Question) => Promise<boolean>,
  callback: () => void,
): Promise<boolean> {
  if (known === 0) return true;
  // The member's record is asked for again: the check may have passed since.
  const {ok, data, msg} = await askFinance();
  if (!ok) {
    toast(msg || '获取失败');
    return false;
  }
  const {is_Ai} = data ?? {};
  if (is_Ai === 0) return true;
  const text = '您还未完成AI实名认证，是否认证？';
  if (await confirm({text, cancel: '暂不认证', ok: '立即认证'}))
    PushToPage('V1AuthenticationPage', {
      status_type: 0,
      isResetAllRz: is_Ai === 2,
      isSupplement: is_Ai === 1 ? '1' : '0',
      callback,
    });
  return false;
}

export const FRAUD =
  '本平台有严格检测机制，禁止洗钱、信用卡套现、代收款等行为，一经发现，将扣除10%作为处罚金，并永久封号。对于洗钱行为将上报公安机关处理。';
