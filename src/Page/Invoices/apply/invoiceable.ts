import type {InvoiceTitle} from '../../../model/invoice';
import type {Order, OrderGoods} from '../../../model/order';
import {listArrival} from '../../../services/Arrival';
import type {Flag} from '../../../util';

/** A finished order that an invoice can be asked for. */
export interface InvoiceableOrder extends Pick<Order, 'order_id' | 'attachment' | 'ismobile'> {
  goods_info?: OrderGoods[];
  attachments?: string[];
  store_label?: string;
  to_avatar?: string;
  store_name?: string;
  to_name?: string;
  /** The one on the order. */
  invoice_title?: string;
  complete_time?: string;
  /** Unix seconds. */
  complete_timestamp?: number;
  invoice_amount?: string;
}

/** What an application is over, and to whom the invoice is made out. */
export interface InvoiceApplyData extends InvoiceTitle {
  /** '1': to be issued. */
  invoice_status?: Flag;
  order_count?: Flag;
  invoice_amount?: string;
  orders?: Pick<InvoiceableOrder, 'order_id'>[];
}

/** A new request counts among those that wait for their shop. */
export const applicationArrival = () => listArrival('buyer_invoice_get_invoice_count');
