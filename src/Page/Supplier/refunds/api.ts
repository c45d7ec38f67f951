import {changes, reads} from '../../../api/contract';
import type {HcSRefundDecision, HcSRefundDetail, HcSRefundFollow} from './records';

const mall = {server: 'mall'} as const;
const orders = 'supplier_order';
type Refund = {refund_id: string | number};

export const refundsApi = {
  hcs_refund_refundDetail: reads<Refund, HcSRefundDetail>({...mall, right: orders}),
  hcs_orderRefund_getRefundFollow: reads<Refund, HcSRefundFollow[]>({...mall, right: orders}),
  hcs_refund_refund: changes<HcSRefundDecision>(orders, mall),
};
