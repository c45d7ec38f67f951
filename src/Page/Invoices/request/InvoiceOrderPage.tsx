/*
 * Lists the orders behind one invoice or group, as receive cells for the shop and as release items
 * for the buyer. `load` picks the endpoint by side. The list changes in two ways: `reload` reads
 * it again quietly when a detail page or an item calls back, and `change` lets `CellTools` patch a
 * row in place.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import {OrderHead} from '../../../Component/orders/OrderHead';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {type InvoiceRouteParams, requestKey} from '../../../model/invoice';
import type {Order} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {CellTools, ReceiveOrderCell} from '../../ReceivedOrders';
import {ReleaseOrderItem} from '../../ReleasedOrders';

export interface InvoiceOrderParams extends Pick<InvoiceRouteParams, 'invoice_id' | 'group_id' | 'is_group'> {
  /** '1' for the shop. */
  isReceive?: string;
}
const keyOf = ({order_id}: Order) => order_id;
/** All of them come at once. */
const ALL = 1000;

/** The orders that an invoice covers, as each side knows them. */
export default class InvoiceOrderPage extends Page<InvoiceOrderParams> {
  private list = createRef<PagedList<Order>>();
  /**
   * Handed to the cells as a ref and not as its value: `CellTools` stands after the list, so
   * `current` is still null during the first render.
   */
  private tools = createRef<CellTools>();
  private isReceive = isOn(this.params.isReceive);

  /**
   * Sends neither page nor size, so a further call would ask for the same orders again; the whole
   * list has to fit into one page of `ALL`.
   */
  private load = () =>
    ask(`${this.isReceive ? 'seller' : 'buyer'}_invoice_invoice_order_list` as const, requestKey(this.params));
  private reload = () => void this.list.current?.reloadQuietly();
  /**
   * Merges the new fields into the row with that id and returns the other rows as the same objects
   * as before.
   */
  private change = (order_id: string, change: object) =>
    this.list.current?.update(row => (row.order_id === order_id ? {...row, ...change} : row));

  private renderRow = (order: Order) =>
    this.isReceive ? (
      <Touch
        card
        onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id: order.order_id, callback: this.reload})}
        style={[s.card, s.mb_8]}
      >
        <OrderHead order={order} />
        <ReceiveOrderCell order={order} tools={this.tools} refreshList={this.reload} />
      </Touch>
    ) : (
      <View style={[s.card, s.mb_8]}>
        <ReleaseOrderItem order={order} isInvoice="1" callback={this.reload} />
      </View>
    );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="配送订单" />
        <PagedList
          ref={this.list}
          load={this.load}
          size={ALL}
          keyOf={keyOf}
          renderRow={this.renderRow}
          silent
          contentStyle={s.p_12}
        />
        <CellTools ref={this.tools} change={this.change} />
      </View>
    );
  }
}
