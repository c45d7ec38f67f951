import {ask} from '../../../api/ask';
import {RecordPage} from '../../../Component/RecordPage';
import {toast} from '../../../host/toast';
import type {HcSRefundDetail, HcSRefundFollow} from './records';

/** A screen around one after-sale case, with what has happened in it. */
export abstract class CasePage<
  P extends {refund_id: string | number; callback?: () => void},
  S = object,
> extends RecordPage<P, HcSRefundDetail, S> {
  protected follow: HcSRefundFollow[] = [];
  /** Said when the log did not come; '' for nothing. */
  protected logFails = '';
  protected get refund_id(): string | number {
    return this.params.refund_id ?? '';
  }
  /** News of a case name its order. */
  protected pushed(): void {
    void this.reload();
  }
  protected load = () => ask('hcs_refund_refundDetail', {refund_id: this.refund_id});

  protected loaded(_data: HcSRefundDetail): void {
    void this.loadLog();
  }
  private async loadLog() {
    const {ok, data, msg} = await this.latest(
      'log',
      ask('hcs_orderRefund_getRefundFollow', {refund_id: this.refund_id}),
    );
    if (ok) this.follow = data ?? [];
    else if (this.logFails) toast(msg || this.logFails);
    this.forceUpdate();
  }
}
