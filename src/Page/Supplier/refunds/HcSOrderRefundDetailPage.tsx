/*
 * Shows a supplier one after-sale case: its progress, its facts and its log, with a button to
 * handle it while it is undecided. `CasePage` reads the record and then the log, which arrives in
 * `follow`. The handling page gets `refresh` as its callback; the case is then read again, and a
 * state other than 0 takes the button away.
 */
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {PushToPage} from '../../../navigation';
import {CasePage} from './CasePage';
import {HcSRefundFollowLog} from './HcSRefundFollowLog';
import {HcSRefundInfoBlock} from './HcSRefundInfoBlock';
import {HcSRefundProgressSteps} from './HcSRefundProgressSteps';
import type {HcSRefundDetail} from './records';
import type {RefundsRoutes} from './routes';

/** All about one after-sale case, for the supplier. */
export default class HcSOrderRefundDetailPage extends CasePage<RefundsRoutes['HcSOrderRefundDetailPage']> {
  protected title = '售后详情';
  protected unread = {says: '查询失败，请稍后再试', closes: 1};
  protected logFails = '查询处理进度失败';

  /**
   * Tells the page that opened this one before reading again, so its list can follow as well.
   */
  private refresh = () => {
    this.call('callback');
    void this.reload();
  };

  protected draw(data: HcSRefundDetail) {
    return (
      <>
        <HcSRefundProgressSteps data={data} />
        <HcSRefundInfoBlock data={data} />
        <HcSRefundFollowLog data={this.follow} />
      </>
    );
  }
  /**
   * A missing state counts as 0, so the case is still open to an answer.
   */
  protected foot({member}: HcSRefundDetail) {
    return (
      Number(member?.refund_state ?? 0) === 0 && (
        <HcSRefundActionBar refund_id={this.params.refund_id ?? ''} refresh={this.refresh} />
      )
    );
  }
}

/** It is the supplier's turn. */
const HcSRefundActionBar = ({refund_id, refresh}: {refund_id: string | number; refresh: () => void}) => (
  <BottomActionBar
    data={[
      {
        name: '处理退款',
        // `isFromRefundDetail` makes the handling page close back to this one instead of leading
        // to a second copy.
        callback: () =>
          PushToPage('HcSOrderRefundHandlePage', {refund_id, isFromRefundDetail: true, callback: refresh}),
      },
    ]}
  />
);
