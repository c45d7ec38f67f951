import {View} from 'react-native';
import {ask} from '../../../../api/ask';
import {RecordPage} from '../../../../Component/RecordPage';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {runAction} from '../actions';
import {HcSOrderButtonRow} from '../list/HcSOrderButtonRow';
import {HcSOrderRefundCountdown, keepRefundEnd} from '../list/HcSOrderRefundCountdown';
import {HcSOrderStockoutNotice} from '../list/HcSOrderStockoutNotice';
import type {HcOrderDetail, HcSOrderButton, HcSOrderRow} from '../records';
import type {OrdersRoutes} from '../routes';
import {HcGroupMemberRow} from './HcGroupMemberRow';
import {HcOrderGoodsBlock} from './HcOrderGoodsBlock';
import {HcOrderInfoBlock} from './HcOrderInfoBlock';
import {HcOrderStatusBlock} from './HcOrderStatusBlock';
import {OrderReview} from './OrderReview';

type SoldOrder = HcOrderDetail & HcSOrderRow;
type Params = OrdersRoutes['HcSOrderDetailPage'] & OrdersRoutes['HcSameCityOrderDetailPage'];
/** Whether a button is shown here. The one for the review is not, for it opens this very page. */
const isElsewhere = ({alias}: HcSOrderButton) => alias !== 'showComment';

/** An order as its supplier sees it. Same-city orders come by their number, all others by their id. */
export default class HcSOrderDetailPage extends RecordPage<Params, SoldOrder> {
  protected title = '订单详情';
  protected load = async () => {
    const {order_id, order_sn} = this.params;
    const answer = await ask('hcs_orders_orderDetail', order_sn ? {order_sn} : {order_id});
    if (answer.data) keepRefundEnd(answer.data);
    return answer;
  };

  /** Push messages name the order by its id, even when the page was opened by its number. */
  protected names() {
    return {...this.params, order_id: this.record.value?.order_id};
  }

  private changed = () => {
    this.call('callback');
    void this.reload();
  };

  protected draw(order: SoldOrder) {
    return (
      <>
        <HcOrderStatusBlock order={order} />
        {!!order.order_refund_txt && <HcSOrderRefundCountdown data={order} />}
        {recordsIn(order.refund_goods).length > 0 && <HcSOrderStockoutNotice data={order.refund_goods} />}
        <HcOrderInfoBlock order={order} />
        <HcOrderGoodsBlock order={order} />
        {isOn(order.is_group_order) && <HcGroupMemberRow order={order} />}
        <OrderReview order={order} />
      </>
    );
  }
  protected foot(order: SoldOrder) {
    const buttons = recordsIn(order.button_new).filter(isElsewhere);
    return buttons.length ? (
      <View style={[s.foot, s.jEnd]}>
        <HcSOrderButtonRow isSellOrder data={buttons} callback={alias => runAction(alias, order, this.changed)} />
      </View>
    ) : null;
  }
}
