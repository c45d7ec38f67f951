/*
 * Supplies the shared delivery page with the requests, fees and dialogs of this kind of delivery.
 * Loading reads the order and, beside it, the track; the stored track then gives the map its
 * positions and stands in for a missing shop phone. The log is asked for when it is opened, and
 * cancelling picks one of two dialogs by the state of the delivery.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {toast} from '../../../host/toast';
import {recordIn, showDistance} from '../../../util';
import {readDelivery} from '../lookUp';
import {CancelDeliveryModal} from '../modals/CancelDeliveryModal';
import {type DeliveryOrderDetail, DeliveryOrderStatus} from '../records';
import {DeliveryDetail} from './DeliveryDetail';
import {costsToCancel, type Seen} from './lines';

/** A delivery by the platform's courier service. */
export default class SendDetailPage extends DeliveryDetail {
  protected readonly isOutside = false;
  private costs = createRef<CancelDeliveryModal>();

  /**
   * The track is not awaited, so a slow one does not hold up the order.
   */
  protected load = () => {
    void this.readTrack();
    return readDelivery(this.order_id, this.isOutside);
  };
  private async readTrack() {
    const asked = ask('delivery/trajectory', {order_id: this.order_id});
    const {ok, data} = await this.latest('track', asked);
    // A failed answer leaves the track that is already shown.
    if (ok) this.setState({track: recordIn(data)});
  }
  protected positions = () => this.state.track && recordIn(this.state.track.distance);
  protected shopPhone = ({send_phone}: DeliveryOrderDetail) =>
    send_phone || this.state.track?.data?.info?.member_mobile;

  protected openLog = (seen: Seen) => (this.lacksTrack(seen) ? undefined : () => void this._showLog(seen.order));
  private async _showLog({re_address}: DeliveryOrderDetail) {
    // Without a receiver's address the log is not asked for at all.
    if (!re_address) return toast('暂无配送日志');
    const asked = ask('delivery/logistics', {order_id: this.order_id});
    const {ok, data, msg} = await this.latest('log', behindHud(asked));
    if (ok) this.logs.current?.show({list: data});
    else toast(msg || '获取失败');
  }

  /**
   * `||` also replaces a number 0, so a weight of 0 reads '-kg'.
   */
  protected feeItems = ({goods_weight, distance, order_price}: DeliveryOrderDetail) => [
    {title: '商品重量', value: `${goods_weight || '-'}kg`},
    {title: '配送里程', value: showDistance(distance)},
    {title: '基础运费', value: `${order_price || '-'}元`},
  ];

  protected cancel = ({state, order}: Seen) => {
    const post = this.post('delivery/cans', '确认取消订单？');
    // Before a rider has accepted, a plain question is enough. Later the same post goes to the
    // dialog that names the price, 0 if the order has none.
    if (state === DeliveryOrderStatus.DELIVERY_ORDER_TYPE_WAIT_RECEIVE) return this.posts.current?.show(post);
    this.costs.current?.show({
      ...post,
      data: {
        platform: order.delivery?.platform,
        cancelType: costsToCancel(order) ? '有责取消' : '无责取消',
        price: order.cans_amount || 0,
      },
    });
  };
  protected remove = () => this.posts.current?.show(this.post('delivery/del', '确定删除订单？'));
  protected dialogs = () => <CancelDeliveryModal ref={this.costs} />;
}
