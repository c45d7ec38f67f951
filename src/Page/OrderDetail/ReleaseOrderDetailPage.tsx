/*
 * Draws an order from the side of the shop that gave it out, using the loading in OrderDetailPage.
 * Buttons go through act to ReleasedOrderActions, which answers by changed, received or by closing
 * the page. A confirmed receipt only sets isReviewDue; the invitation waits for shownAnew after
 * the next load, and accepting it leads through review to the comment page. The reviews that the
 * base class fetches separately decide whether the foot treats the order as reviewed.
 */
import {createRef} from 'react';
import {EvaluatePromptModal} from '../../Component/orders/EvaluatePromptModal';
import {PushToPage} from '../../navigation';
import {isOn} from '../../util';
import {ReleasedOrderActions, ReleaseOrderActionRow, releasedActions} from '../ReleasedOrders';
import {MessageHoverTouch} from '../TabBar';
import {ActionBar} from './blocks/ActionBar';
import {CounterpartShopBlock} from './blocks/CounterpartShopBlock';
import {OrderAddressBlock} from './blocks/OrderAddressBlock';
import {OrderCommentBlock} from './blocks/OrderCommentBlock';
import {OrderInfoBlock} from './blocks/OrderInfoBlock';
import {OrderStateCard} from './blocks/OrderStateCard';
import {OrderStatusBlock} from './blocks/OrderStatusBlock';
import {OrderDetailPage, type OrderDetailParams} from './OrderDetailPage';
import {OrderLogModal} from './OrderLogModal';
import type {DetailOrder, DetailRecord} from './records';

/** An order with its goods where the lists have them, and the screens behind its buttons look for them. */
const listed = (order: DetailOrder) => ({...order, order_goods: order.order_goods ?? order.goods_arr});

/** An order that the shop has released: where it stands, who has it, and what can be done. */
export default class ReleaseOrderDetailPage extends OrderDetailPage<OrderDetailParams> {
  protected readonly path = 'buyer_show';
  /**
   * The prefix differs from the receiving page's, so the two views of one order don't share a
   * stored record.
   */
  protected storedAs = `buyer_show_${this.order_id}`;
  private actions = createRef<ReleasedOrderActions>();
  private prompt = createRef<EvaluatePromptModal>();

  /** The receipt was confirmed: once the order has loaded again, the releaser is invited to review the shop. */
  private isReviewDue = false;

  protected shownAnew() {
    // Must come before the flag is cleared. Clearing it right after keeps later reloads, such as
    // those from push messages, from inviting again.
    if (this.isReviewDue) this.prompt.current?._show();
    this.isReviewDue = false;
  }
  private received = () => {
    // Nothing is drawn or loaded here; the flag takes effect when shownAnew next runs.
    this.isReviewDue = true;
  };
  private review = () => {
    // Takes the order from the record at the moment of the press, so the comment page gets the
    // newly loaded one.
    const {order_info} = this.record.value ?? {};
    if (order_info) PushToPage('ReleaseCommentPage', {order: listed(order_info), callback: this.reload});
  };
  private readReviews = () => PushToPage('OrderCommentLookPage', {type: '0', order_id: this.order_id});

  /** Tells the list of change requests, which may have opened this order, that one has changed. */
  private changed = () => {
    // The opener is told before the reload, and the reload's result is returned so that the caller
    // can wait for it.
    this.call('modifyCallback');
    return this.reload();
  };

  private act: ReleasedOrderActions['run'] = (action, order) => this.actions.current?.run(action, order);

  protected foot({order_info, bid_count}: DetailRecord) {
    if (!order_info) return null;
    const {orderEval} = this.state;
    // Adds what the buttons depend on to a copy of the order. With if_select_other_store empty and
    // a bid_count of '2', the field becomes true. The isReviewed field is undefined until the
    // reviews have been answered, false for an empty answer {} and true once it has a key.
    const order = {
      ...listed(order_info),
      if_select_other_store: order_info.if_select_other_store || Number(bid_count) > 0,
      isReviewed: orderEval && Object.keys(orderEval).length > 0,
    };
    // The actions component stays mounted even when releasedActions gives no buttons and the bar
    // is left out.
    return (
      <>
        <MessageHoverTouch marginBottom={160} />
        {releasedActions(order).length > 0 && (
          <ActionBar>
            <ReleaseOrderActionRow order={order} onAction={this.act} />
          </ActionBar>
        )}
        <ReleasedOrderActions
          ref={this.actions}
          place="detail"
          reload={this.changed}
          left={() => this.close(1)}
          received={this.received}
        />
        <EvaluatePromptModal ref={this.prompt} callback={this.review} />
      </>
    );
  }

  protected draw(record: DetailRecord) {
    // With no order in the record, the blocks get an object that holds just the id.
    const info = record.order_info ?? ({order_id: this.order_id} as DetailOrder);
    return (
      <>
        {this.renderWay(info)}
        <OrderStateCard order={info} onLog={this.showLog} onEnd={this.reload} />
        <CounterpartShopBlock order={record} isReceive={false} callback={this.reload} />
        <OrderStatusBlock order={record} callback={this.reload} />
        <OrderAddressBlock order={record} isReceive={false} isNormalOrder={!isOn(info.ismobile)} />
        <OrderInfoBlock order={record} />
        <OrderCommentBlock data={this.state.orderEval} onMore={this.readReviews} />
        <OrderLogModal ref={this.log} />
      </>
    );
  }
}
