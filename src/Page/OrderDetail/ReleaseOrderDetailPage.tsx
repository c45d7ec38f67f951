import {createRef} from 'react';
import {DeliverType, OrderState} from '../../model/order';
import {isOn} from '../../util';
import {CounterpartShopBlock} from './blocks/CounterpartShopBlock';
import {OrderAddressBlock} from './blocks/OrderAddressBlock';
import {OrderCommentBlock} from './blocks/OrderCommentBlock';
import {OrderInfoBlock} from './blocks/OrderInfoBlock';
import {OrderStateCard} from './blocks/OrderStateCard';
import {OrderStatusBlock} from './blocks/OrderStatusBlock';
import {OrderDetailPage, type OrderDetailParams} from './OrderDetailPage';
import {OrderLogModal} from './OrderLogModal';
import type {DetailOrder, DetailRecord} from './records';
import {DelivererMapView} from './track/DelivererMapView';

/** An order that the shop has released: where it stands, who has it, and what can be done. */
export default class ReleaseOrderDetailPage extends OrderDetailPage<OrderDetailParams> {
  protected path = 'buyer_show';
  protected storedAs = `buyer_show_${this.order_id}`;
  private log = createRef<OrderLogModal>();

  protected shownAnew() {}
  private showLog = () => void this.log.current?._show(this.order_id);

  protected draw(record: DetailRecord) {
    const info = record.order_info ?? ({order_id: this.order_id} as DetailOrder);
    const {bd_deliver_id, deliver_type, order_state, ismobile} = info;
    const isUnderWay = String(order_state) === OrderState.onTheWay && String(deliver_type) === DeliverType.own;
    return (
      <>
        {isUnderWay && <DelivererMapView order_id={this.order_id} order={info} entityName={bd_deliver_id} />}
        <OrderStateCard order={info} onLog={this.showLog} />
        <CounterpartShopBlock order={record} isReceive={false} callback={this.reload} />
        <OrderStatusBlock order={record} callback={this.reload} />
        <OrderAddressBlock order={record} isReceive={false} isNormalOrder={!isOn(ismobile)} />
        <OrderInfoBlock order={record} />
        <OrderCommentBlock data={this.state.orderEval} />
        <OrderLogModal ref={this.log} />
      </>
    );
  }
}
