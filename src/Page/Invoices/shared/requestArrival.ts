import {ask} from '../../../api/ask';
import {type InvoiceRouteParams, type InvoiceSide, requestKey} from '../../../model/invoice';
import {Arrival} from '../../../services/Arrival';

/** For forms that bring a request into another state, or add what was still missing there. */
export const requestArrival = (side: InvoiceSide, request: InvoiceRouteParams) =>
  new Arrival(async () => {
    const path = `${side === 'shop' ? 'seller' : 'buyer'}_invoice_invoice_info` as const;
    const {ok, data} = await ask(path, requestKey(request));
    return ok && data ? JSON.stringify([data.invoice_status, data.if_appeal]) : undefined;
  });
