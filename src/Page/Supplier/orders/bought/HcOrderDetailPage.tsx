/*
 * Shows a buyer one order, read by its `order_sn`, and offers a refund or the confirmation of
 * receipt at the foot. `load` gets the record, from which `draw` and `foot` build the page. A
 * refund that was asked for, a confirmed receipt and a closed after-sale case all lead to
 * `changed`, so the opener hears of each and the order is read anew.
 */
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, FormCard} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {PushToPage} from '../../../../navigation';
import {isOn} from '../../../../util';
import {HcGroupMemberRow} from '../detail/HcGroupMemberRow';
import {HcOrderGoodsBlock} from '../detail/HcOrderGoodsBlock';
import {HcOrderInfoBlock} from '../detail/HcOrderInfoBlock';
import {HcOrderStatusBlock} from '../detail/HcOrderStatusBlock';
import {OrderReview} from '../detail/OrderReview';
import type {HcOrderDetail} from '../records';
import type {OrdersRoutes} from '../routes';
import {openCase} from './openCase';
import {RefundSheet} from './RefundSheet';
import {isFetched, isSent, receiving} from './receiving';

/** An order as its buyer sees it: where the flowers are, and what comes back to the account. */
export default class HcOrderDetailPage extends RecordPage<OrdersRoutes['HcOrderDetailPage'], HcOrderDetail> {
  protected title = '订单详情';
  protected load = () => ask('hc_order_detail', {order_sn: this.params.order_sn ?? ''});

  /**
   * Tells the opener first and then reads the order again. It is an arrow function because it is
   * handed on bare, to `openCase` and as the `reload` of a write.
   */
  private changed = () => {
    this.call('callback');
    return this.reload();
  };
  /**
   * The sheet answers true once its request is done; without that answer nothing has changed and
   * nothing is read again.
   */
  private askRefund = async (order: HcOrderDetail) => {
    if (await this.dialog(RefundSheet, {order})) void this.changed();
  };

  protected draw(order: HcOrderDetail) {
    const {order_id = '', refund_id, order_refund_txt} = order;
    // The card with the two rows appears if either applies, and each row then tests its own
    // condition: an order with a `refund_id` but no `delivery_time` shows 售后 alone.
    return (
      <>
        <HcOrderStatusBlock order={order} />
        {(isSent(order) || !!refund_id) && (
          <FormCard>
            {!!refund_id && (
              <ChoiceRow
                label="售后"
                value={order_refund_txt || '已关闭'}
                onPress={() => openCase(this, order, this.changed)}
              />
            )}
            {isSent(order) && (
              <ChoiceRow
                label="发货退款"
                value="查看明细"
                onPress={() => PushToPage('HcOrderRefundInfoPage', {order_id})}
              />
            )}
          </FormCard>
        )}
        <HcOrderInfoBlock order={order} />
        <HcOrderGoodsBlock order={order} />
        {isOn(order.is_group_order) && <HcGroupMemberRow order={order} />}
        <OrderReview order={order} />
      </>
    );
  }
  /** Both stay when the order is over, for the record does not say so: then the server refuses. */
  protected foot(order: HcOrderDetail) {
    const refund = {name: '申请退款', callback: () => void this.askRefund(order)};
    const receive = {
      name: '确认收货',
      callback: () => void this.write({...receiving(order), reload: this.changed}),
    };
    // Receipt can be confirmed once the order was sent, or at any time if the buyer fetches it at
    // the shop. Otherwise the refund stands alone, as a lined button.
    return (
      <BottomActionBar data={isSent(order) || isFetched(order) ? [refund, receive] : [{...refund, isLined: true}]} />
    );
  }
}
