import {Event_ToMainPage, emit} from '../../../host/events';
import {InvoicePageType} from '../../../model/invoice';
import {GoToRoot, PushToPage} from '../../../navigation';
import {PushToDeposit} from '../../../services/payment';
import type {Flag} from '../../../util';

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

const toMallOrders = () => PushToPage('HcOrderManagePage');
/** Where each of them is settled; `back` runs when the member returns. */
export const waysOut: Record<Exclude<Check, 'zuriv_order'>, (back: () => void) => void> = {
  member_balance: back => PushToDeposit(back),
  zinquo_order() {
    GoToRoot();
    emit(Event_ToMainPage, {index: 4});
  },
  hczg_order: toMallOrders,
  huacai_order: toMallOrders,
  invoice_status: willBack => PushToPage('OrderInvoiceManagePage', {pageType: InvoicePageType.Order, willBack}),
};
