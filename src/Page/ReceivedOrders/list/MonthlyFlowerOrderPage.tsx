/*
 * Lists the orders that share one parent id and connects three siblings through refs. The list
 * gets the refs of the actions and the tools, and these reach back to it through `refresh` and
 * `change`. The page holds no order data itself, so every update goes through the list.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {EventName_ReceivePush} from '../../../host/events';
import {orderInPush} from '../../../services/pushedOrders';
import * as s from '../../../style';
import {ReceivedOrderActions} from '../actions/ReceivedOrderActions';
import type {ReceivedOrder} from '../records';
import {CellTools} from '../row/CellTools';
import {ReceivedOrderList} from './ReceivedOrderList';

export interface MonthlyFlowerOrderParams {
  /** The subscription, and the delivery that the page was opened from. */
  parent_id?: string;
  /**
   * Handed to the list as `currentOrderId`.
   */
  order_id: string;
  callback?: () => void;
}

/** All deliveries of one subscription that the shop has taken. */
export default class MonthlyFlowerOrderPage extends Page<MonthlyFlowerOrderParams> {
  private actions = createRef<ReceivedOrderActions>();
  private tools = createRef<CellTools>();
  private list = createRef<ReceivedOrderList>();
  /**
   * Built once as a field, so the list gets the same object at each render.
   */
  private query = {byh_parent_id: this.params.parent_id ?? ''};

  componentDidMount() {
    // The opener's callback waits for the end of the page, whether or not an order changed here.
    this.atEnd(() => this.call('callback'));
    // Pushes in which `orderInPush` finds no order are ignored; the others reload without naming
    // an order.
    this.listen(EventName_ReceivePush, push => orderInPush(push) && this.refresh());
  }
  /**
   * Both this and `change` do nothing while the list is not mounted.
   */
  private refresh = (order_id?: string) => this.list.current?.reload(order_id);
  private change = (order_id: string, change: Partial<ReceivedOrder>) => this.list.current?.change(order_id, change);

  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="订阅鲜花关联订单" />
        <ReceivedOrderList
          ref={this.list}
          query={this.query}
          tools={this.tools}
          actions={this.actions}
          refresh={this.refresh}
          currentOrderId={this.params.order_id}
          isMonthlyFlowerList
        />
        <ReceivedOrderActions ref={this.actions} screen="list" reload={this.refresh} change={this.change} />
        <CellTools ref={this.tools} change={this.change} />
      </View>
    );
  }
}
