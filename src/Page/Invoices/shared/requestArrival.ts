import {ask} from '../../../api/ask';
import {type InvoiceRequestRecord, type InvoiceRouteParams, type InvoiceSide, requestKey} from '../../../model/invoice';
import {Arrival} from '../../../services/Arrival';

/** For forms that bring a request into another state, or add what was still missing there. */
export const requestArrival = (side: InvoiceSide, request: InvoiceRouteParams) =>
  new Arrival(async () => {
    const path = `${side === 'shop' ? 'seller' : 'buyer'}_invoice_invoice_info`;
    const {ok, data} = await ask<InvoiceRequestRecord>(path, requestKey(request));
    return ok && data ? JSON.stringify([data.invoice_status, data.if_appeal]) : undefined;
  });
