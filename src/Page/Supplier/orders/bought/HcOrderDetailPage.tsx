import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, FormCard} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {navigationRef, PushToPage} from '../../../../navigation';
import {isOn, recordsIn} from '../../../../util';
import {HcGroupMemberRow} from '../detail/HcGroupMemberRow';
import {HcOrderGoodsBlock} from '../detail/HcOrderGoodsBlock';
import {HcOrderInfoBlock} from '../detail/HcOrderInfoBlock';
import {HcOrderStatusBlock} from '../detail/HcOrderStatusBlock';
import {OrderMoneyBlock} from '../detail/OrderMoneyBlock';
import {OrderReview} from '../detail/OrderReview';
import {HcSOrderStockoutNotice} from '../list/HcSOrderStockoutNotice';
import type {BoughtOrder} from '../records';
import type {OrdersRoutes} from '../routes';
import {RefundSheet} from './RefundSheet';
import {receiving} from './receiving';

/** An order as its buyer sees it: where the flowers are, and what comes back to the account. */
export default class HcOrderDetailPage extends RecordPage<OrdersRoutes['HcOrderDetailPage'], BoughtOrder> {
  protected title = '订单详情';
  /** How far the after-sale case is open. It is a web page, which does not tell when it closes. */
  private case: 'closed' | 'asked' | 'open' = 'closed';

  componentDidMount() {
    const follow = () => {
      if (!this.isInFront()) {
        if (this.case === 'asked') this.case = 'open';
      } else if (this.case === 'open') {
        this.case = 'closed';
        void this.changed();
      }
    };
    this.atEnd(navigationRef.addListener('state', follow));
  }
  protected load = () => ask('hc_order_detail', {order_sn: this.params.order_sn ?? ''});

  private changed = () => {
    this.call('callback');
    return this.reload();
  };
  private openCase = ({refund_id = ''}: BoughtOrder) => {
    this.case = 'asked';
    PushToPage('HcOrderRefundDetailPage', {refund_id});
  };
  private askRefund = async (order: BoughtOrder) => {
    if (await this.dialog(RefundSheet, {order})) void this.changed();
  };

  protected draw(order: BoughtOrder) {
    const {order_id = '', refund_all_amount, refund_id, order_refund_txt} = order;
    return (
      <>
        <HcOrderStatusBlock order={order} />
        {recordsIn(order.refund_goods).length > 0 && <HcSOrderStockoutNotice data={order.refund_goods} isBuyer />}
        {(Number(refund_all_amount) > 0 || !!refund_id) && (
          <FormCard>
            {Number(refund_all_amount) > 0 && (
              <ChoiceRow
                label="发货退款"
                value={`¥${refund_all_amount}已退回余额`}
                onPress={() => PushToPage('HcOrderRefundInfoPage', {order_id})}
              />
            )}
            {!!refund_id && (
              <ChoiceRow label="售后" value={order_refund_txt || '已关闭'} onPress={() => this.openCase(order)} />
            )}
          </FormCard>
        )}
        <HcOrderInfoBlock order={order} />
        <HcOrderGoodsBlock order={order} />
        {order.is_group_order === 1 && <HcGroupMemberRow order={order} />}
        <OrderMoneyBlock order={order} isBuyer />
        <OrderReview order={order} />
      </>
    );
  }
  protected foot(order: BoughtOrder) {
    const refund = {name: '申请退款', callback: () => void this.askRefund(order)};
    const receive = {
      name: '确认收货',
      callback: () => void this.write({...receiving(order), reload: this.changed}),
    };
    const data = [...(isOn(order.can_refund) ? [refund] : []), ...(isOn(order.can_receive) ? [receive] : [])];
    return data.length ? <BottomActionBar data={data.length === 1 ? [{...data[0], isLined: true}] : data} /> : null;
  }
}
