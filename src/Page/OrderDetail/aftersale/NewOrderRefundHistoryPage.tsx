import {ask} from '../../../api/ask';
import {RecordPage} from '../../../Component/RecordPage';
import {recordsIn} from '../../../util';
import {CaseCard} from './CaseCard';
import type {RefundHistoryRecord} from './records';

export interface NewOrderRefundHistoryParams {
  order_id?: string;
  /** '1', also when absent: the shop that has placed the order looks. */
  isXiaDanFang?: string;
}

/** All that both sides and the platform have said in an after-sale case. */
export default class NewOrderRefundHistoryPage extends RecordPage<NewOrderRefundHistoryParams, RefundHistoryRecord[]> {
  private order_id = String(this.params.order_id ?? '');
  private path = `${String(this.params.isXiaDanFang || '1') === '1' ? 'buyer' : 'seller'}/refund_history` as const;
  protected title = '协商历史';
  protected unread = {closes: 1};
  protected storedAs = `${this.path}_${this.order_id}`;

  protected load = () => ask(this.path, {order_id: this.order_id});
  protected draw(records: RefundHistoryRecord[]) {
    return (
      <>
        {recordsIn(records).map((record, at) => (
          <CaseCard key={at} record={record} />
        ))}
      </>
    );
  }
}
