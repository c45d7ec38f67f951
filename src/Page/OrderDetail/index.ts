// What other areas use of the order details.

export type {DetailOrder, DetailRecord} from './records';
