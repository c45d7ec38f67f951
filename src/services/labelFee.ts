import {ask} from '../api/ask';
import {behindHud} from '../api/waiting';
import {toast, WaitToDo} from '../host/toast';
import {PushToPage} from '../navigation';
import {cents} from '../util';
import {askMember} from './appDialog';

/** What reading one shipping label costs, in cents. */
const FEE = 20;
/** So many are read at once. */
export const MOST_LABELS = 9;

/** Whether the balance covers reading so many labels; offers to recharge when it does not. */
export async function canPayLabels(count: number, fails = '余额查询失败，请稍后再试'): Promise<boolean> {
  const {ok, data, msg} = await behindHud(ask('newfinance/get_info'));
  if (!ok) {
    WaitToDo(msg || fails);
    return false;
  }
  if (cents(data?.available_predeposit) >= FEE * count) return true;
  const recharges = await askMember({
    title: '提示',
    text: '您的Zinquo余额不足，暂无法调用识别功能，请先充值，再上传快递面单。',
    ok: '前往充值',
    cancel: '暂不充值',
  });
  if (recharges) PushToPage('FinancialChargePage');
  return false;
}

/** Names one charge, so that it is made once; undefined, with a message, when the platform gives none. */
export async function newLabelCharge(): Promise<string | undefined> {
  const {ok, data, msg} = await behindHud(ask('buyer_get_waybill_deduct_sn'));
  if (ok) return data?.deduct_sn ?? '';
  toast(msg || '数据获取失败');
}

/** Charges for the labels that were read; `logIds` name the readings. */
export function chargeLabels(deduct_sn: string, logIds: (string | number | undefined)[]): void {
  if (!logIds.length) return;
  const charge = {identify_num: logIds.length, deduct_sn, log_id: logIds.filter(Boolean).join(',')};
  void ask('buyer_waybill_deduct', charge).then(({ok, silent, msg}) => !ok && !silent && msg && toast(msg));
}
