import {ask} from '../../../api/ask';
import {loginKey} from '../../../globals';
import {toast} from '../../../host/toast';
import {markToday, wasToday} from '../../../services/reminders';
import {isOn} from '../../../util';
import type {UnpaidOrders} from '../api';

/**
 * Whether the shop owes for orders of its shop system: null when it does not, or was told today. It is told once a day;
 * false when the platform did not say, which the shop then knows.
 */
export async function dueErpNotice(): Promise<UnpaidOrders | null | false> {
  const key = `Receive_Window_erp_no_pay_${loginKey()}`;
  if (await wasToday(key)) return null;
  const {ok, data, msg} = await ask('ordlist_check_erp_no_pay');
  if (!ok) {
    toast(msg || '未支付订单查询失败，请稍后再试');
    return false;
  }
  if (!isOn(data?.erp_pay_order_status)) return null;
  await markToday(key);
  return data;
}
