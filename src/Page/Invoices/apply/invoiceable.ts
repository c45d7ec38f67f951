import type {InvoiceTitle} from '../../../model/invoice';
import type {Order, OrderGoods} from '../../../model/order';
import {shows} from '../../../services/proof';
import type {Flag} from '../../../util';

/** A finished order that an invoice can be asked for. */
export interface InvoiceableOrder extends Pick<Order, 'order_id' | 'attachment' | 'ismobile'> {
  goods_info?: OrderGoods[];
  attachments?: string[];
  store_label?: string;
  to_avatar?: string;
  store_name?: string;
  to_name?: string;
  /** The title that the order names. */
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
  orders?: Pick<InvoiceableOrder, 'order_id' | 'invoice_title'>[];
}

/**
 * For `write`: the order's record tells whether its invoice was asked for. All orders of an application are asked for
 * together, so one is enough.
 */
export const wasAskedFor = (order_id = '') =>
  shows('buyer_show', {order_id}, ({order_info}) => Number(order_info?.invoice_status) > 0);
