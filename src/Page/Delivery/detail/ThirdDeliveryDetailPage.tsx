/*
 * Supplies the shared delivery page with the requests and texts for deliveries by outside
 * platforms. Loading returns the order and reads the log beside it into the state; opening the log
 * later shows that stored list without a new request. Cancelling and removing end in the same
 * write and differ only in the question asked.
 */
import {ask} from '../../../api/ask';
import {toast} from '../../../host/toast';
import {recordsIn, showDistance} from '../../../util';
import {readDelivery} from '../lookUp';
import {type DeliveryOrderDetail, DeliveryOrderStatus} from '../records';
import {DeliveryDetail} from './DeliveryDetail';
import {isReleasing, type Seen} from './lines';

const ASKED = '确认取消订单?';

/** A delivery by the outside platforms that the shop has authorised. */
export default class ThirdDeliveryDetailPage extends DeliveryDetail {
  protected readonly isOutside = true;

  protected load = () => {
    void this.readLog();
    return readDelivery(this.order_id, this.isOutside);
  };
  protected failed = (msg: string): void => {
    toast(msg);
    // Only a page that has not yet read a record closes; after a failed reload the shown one
    // stays.
    if (!this.record.value) this.close(1);
  };
  private async readLog() {
    const asked = ask('ps_delivery_log', {order_id: this.order_id});
    const {ok, data} = await this.latest('log', asked);
    if (ok) this.setState({log: recordsIn(data)});
  }
  protected positions = (order: DeliveryOrderDetail) => order;
  protected shopPhone = ({send_phone}: DeliveryOrderDetail) => send_phone;

  protected openLog = (seen: Seen) =>
    isReleasing(seen)
      ? undefined
      : () => {
          // The list is read at the tap, so a log that arrived after rendering is shown too.
          const {log: list} = this.state;
          if (seen.order.re_address && list.length) this.logs.current?.show({list});
          else toast('暂无配送日志');
        };

  /**
   * Adds one line for each record in `ps_pay_way`; a missing price reads '-元'.
   */
  protected feeItems = ({distance, ps_pay_way}: DeliveryOrderDetail) => [
    {title: '配送里程：', value: showDistance(distance)},
    {title: '配送平台', value: ''},
    ...recordsIn(ps_pay_way).map(({pf_name_cn, price}) => ({title: `${pf_name_cn}：`, value: `${price || '-'}元`})),
  ];

  private _cancelThirdOrder = (text?: string) =>
    void this.write({
      path: 'ps_delivery_cancel_order',
      params: {order_id: this.order_id},
      question: {text: text || ASKED, cancel: '取消', ok: '确认'},
      says: '已取消订单',
      fails: '取消订单失败',
      reload: this.reload,
      done: () => this.finish({seconds: 1, tells: 'late'}),
    });
  /**
   * While no rider has accepted, the standard question is asked; after that the order's own
   * `cancel_desc`, or the standard one if it is empty.
   */
  protected cancel = ({state, order}: Seen) =>
    this._cancelThirdOrder(
      state === DeliveryOrderStatus.DELIVERY_ORDER_TYPE_WAIT_RECEIVE ? undefined : order.cancel_desc,
    );
  /** One that has ended is put away by the same request. */
  protected remove = () => this._cancelThirdOrder();
}
