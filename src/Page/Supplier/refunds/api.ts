/*
 * Declares the calls about refund cases on the mall server: two reads by `refund_id` and one
 * change that sends the supplier's decision, all under `sellingLimit`.
 */
import {changes, reads} from '../../../api/contract';
import {sellingLimit} from '../../../model/limits';
import type {HcSRefundDecision, HcSRefundDetail, HcSRefundFollow} from './records';

const mall = {server: 'mall'} as const;
type Refund = {refund_id: string | number};

export const refundsApi = {
  hcs_refund_refundDetail: reads<Refund, HcSRefundDetail>({...mall, right: sellingLimit}),
  hcs_orderRefund_getRefundFollow: reads<Refund, HcSRefundFollow[]>({...mall, right: sellingLimit}),
  hcs_refund_refund: changes<HcSRefundDecision>(sellingLimit, mall),
};
