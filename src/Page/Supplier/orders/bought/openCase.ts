import type Page from '../../../../Component/Page';
import {navigationRef, PushToPage} from '../../../../navigation';
import type {BoughtRow} from '../records';

/**
 * Opens the after-sale case of an order, where the buyer accepts the supplier's answer or calls the platform. It is a web
 * page, which does not tell when it closes: `closed` runs once the member is back on `page`.
 */
export function openCase(page: Page, {refund_id = ''}: Pick<BoughtRow, 'refund_id'>, closed: () => unknown): void {
  let isOpen = false;
  const follow = () => {
    if (!page.isInFront()) isOpen = true;
    else if (isOpen) {
      forget();
      stop();
      closed();
    }
  };
  const stop = navigationRef.addListener('state', follow);
  const forget = page.atEnd(stop);
  PushToPage('HcOrderRefundDetailPage', {refund_id});
}
