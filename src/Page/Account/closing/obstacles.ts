import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Event_ToMainPage, emit} from '../../../host/events';
import {InvoicePageType} from '../../../model/invoice';
import {GoToRoot, PushToPage} from '../../../navigation';
import {askMember} from '../../../services/appDialog';
import {PushToDeposit} from '../../../services/payment';
import {cents, type Flag} from '../../../util';

/** What the platform checks before an account may end; 1 settled, 0 in the way. */
export interface CancelCheckResult {
  /** Balance and deposit. */
  member_balance?: Flag;
  zinquo_order?: Flag;
  /** The two kinds of orders in the mall. */
  hczg_order?: Flag;
  huacai_order?: Flag;
  /** Courses and membership of the academy. */
  zuriv_order?: Flag;
  invoice_status?: Flag;
}
export type Check = keyof CancelCheckResult;
export const checks: readonly Check[] = [
  'member_balance',
  'zinquo_order',
  'hczg_order',
  'huacai_order',
  'zuriv_order',
  'invoice_status',
];

/** A deposit goes back to the balance first. With nothing left in either, money is on its way, and only time helps. */
async function toMoney(back: () => void) {
  const deposit = await behindHud(ask('finance_new/member_balance'));
  if (!deposit.ok || cents(deposit.data.security_deposit)) return PushToDeposit(back);
  const balance = await behindHud(ask('bank/fetch_amount_info'));
  if (!balance.ok || cents(balance.data.amount)) return PushToPage('FinacialWithdrawPage', {callback: back});
  await askMember({
    text: '余额和保证金已结清，还有提现、汇款或退款正在处理，完成后即可注销账号。',
    ok: '知道了',
    cancel: null,
  });
}
const toMallOrders = () => PushToPage('HcOrderManagePage');
/** Where each of them is settled; `back` runs when the member returns. */
export const waysOut: Record<Exclude<Check, 'zuriv_order'>, (back: () => void) => unknown> = {
  member_balance: toMoney,
  zinquo_order() {
    GoToRoot();
    emit(Event_ToMainPage, {index: 4});
  },
  hczg_order: toMallOrders,
  huacai_order: toMallOrders,
  invoice_status: willBack => PushToPage('OrderInvoiceManagePage', {pageType: InvoicePageType.Order, willBack}),
};
