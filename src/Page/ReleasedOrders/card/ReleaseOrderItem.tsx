/*
 * Draws one released order as a card and handles the taps on it. The card itself opens the order,
 * the shop row leads to the shop and changes cooperation or blocking, and the bottom row hands the
 * order to the screen for choosing a shop. Whatever a tap leads to gets `reload`, which asks the
 * owner of the card to read the orders again; the card keeps no copy of the order and redraws when
 * a new object arrives. `stateOf` is used where the list changes the meaning of a state code.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {blockMember, unblock} from '../../../Component/orders/AddBlackSetModal';
import {cooperation} from '../../../Component/orders/cooperation';
import {GoodsRows} from '../../../Component/orders/GoodsRows';
import {OrderAttachments} from '../../../Component/orders/OrderAttachments';
import {OrderHead} from '../../../Component/orders/OrderHead';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {OrderTag, OrderTags} from '../../../Component/orders/OrderTags';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import {invoiceText, OrderState, OrderStates, OrderType, ReleaseOrderGroup} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {stateOf} from '../actions/releasedActions';
import type {ReleasedOrder} from '../records';

interface Props {
  /**
   * Compared by identity, so a changed order has to arrive as a new object; one altered in place
   * is not redrawn.
   */
  order: ReleasedOrder;
  /** The list that the order stands in. */
  group?: string;
  /** Reads the orders again. */
  callback?: () => void;
  /**
   * Called with the order when the button for choosing a shop is pressed. Without it that button
   * does nothing.
   */
  findStore?: (order: ReleasedOrder) => void;
  /** '1' among the orders of an invoice, where nobody is blocked. */
  isInvoice?: string;
}

/** An order as its releaser sees it: who has it, how it stands, where it goes and what it is. */
export class ReleaseOrderItem extends Acting<Props> {
  /**
   * Keeps long lists cheap by redrawing only for another order or list. A change of `isInvoice` or
   * of a handler alone draws nothing; `reload` still finds the newest `callback`, while
   * `findStore` is the one from the last drawing.
   */
  shouldComponentUpdate({order, group}: Props) {
    return order !== this.props.order || group !== this.props.group;
  }

  /**
   * Looks up `callback` when it is called, not when the card is drawn, so passing this function on
   * keeps it up to date.
   */
  private reload = () => this.props.callback?.();
  /**
   * An unpublished channel order opens in the form, as type 5, so that it can be completed; other
   * orders open their detail.
   */
  private open = () => {
    const {order, group} = this.props;
    const {order_id, order_type} = order;
    // The list matters here: in `Release_Group_Complete` the code for complete stands for a
    // finished order, and the raw code would mistake one for the other.
    const isToComplete = OrderStates.unpublished.includes(stateOf(order, group));
    if (String(order_type) === OrderType.Channel && isToComplete)
      PushToPage('PlaceOrderPage', {inputInfo: {orderType: 5, order_id}, callback: this.reload});
    else PushToPage('ReleaseOrderDetailPage', {order_id, state: group, callback: this.reload});
  };
  /**
   * Two different ids: `store_id` names the shop, `to_id` the member behind it, which is also the
   * id used for blocking.
   */
  private openShop = () => {
    const {store_id, to_id} = this.props.order;
    PushToPage('ShopDetailPage', {store_id, member_id: to_id, willBack: this.reload});
  };

  render() {
    const {order, group} = this.props;
    // Such an order is shown by its attachments and price; address, goods, labels and invoice tag
    // are left out with `renderGoods`.
    const isPictures = isOn(order.ismobile);
    // In this list a taken order is waiting for its photo to be looked at, so the heading says so
    // instead of showing the platform's `status_info`. The same order in another list keeps its
    // own words.
    const waitsForPhoto =
      group === ReleaseOrderGroup.Release_Group_WaitDeal && String(order.order_state) === OrderState.taken;
    return (
      <Touch card onPress={this.open} style={s.gap_8}>
        {!!order.store_id && !!order.store_name && this.renderShop()}
        <OrderHead order={order} state={waitsForPhoto ? '待审图' : order.status_info} />
        {isPictures ? (
          <>
            <OrderAttachments order={order} />
            <OrderPrice amount={order.order_amount} />
          </>
        ) : (
          this.renderGoods()
        )}
        {!!order.if_select_other_store && this.renderChoice()}
      </Touch>
    );
  }

  /**
   * Drawn only if the order has both a shop id and a shop name, so an order that nobody has taken
   * yet can go without this row.
   */
  private renderShop() {
    const {order, isInvoice} = this.props;
    const {store_name, store_label, if_block, if_cancel_block, is_hezuo_store} = order;
    const cooperates = isOn(is_hezuo_store);
    // Compared with the string '1'; left out, it allows blocking. Even then a button appears only
    // if the order itself carries `if_block` or `if_cancel_block`.
    const mayBlock = isInvoice !== '1';
    return (
      <View style={[s.flexRow, s.flexWrap, s.aCenter, s.jEnd, s.gap_8, s.border_b, styles.shop]}>
        <Touch onPress={this.openShop} style={[s.flex1, s.flexRow, s.aCenter, s.gap_4, {minWidth: 120}]}>
          <PlaceholderImage url={store_label || zq_image_default_avatar_url} style={styles.avatar} />
          <Text numberOfLines={1} style={[s.fs_13, {color: s.colorLink, flexShrink: 1}]}>
            {store_name}
          </Text>
          <ChevronRight size={14} color={s.color9} />
        </Touch>
        {mayBlock && !!if_block && <Small text="拉黑花店" onPress={this.block} />}
        {mayBlock && !!if_cancel_block && <Small text="取消拉黑" onPress={this.unblock} />}
        <Small text={cooperates ? '删除合作店' : '添加合作店'} isRed={!cooperates} onPress={this.cooperate} />
      </View>
    );
  }
  /**
   * `cooperation` builds the request from the order. `reload` stands after the spread, so it
   * replaces one that the request might bring along.
   */
  private cooperate = () => void this.write({...cooperation(this.props.order), reload: this.reload});
  /**
   * Blocking goes through `blockMember`, which gets this screen to work with, while unblocking
   * below is a plain write.
   */
  private block = () => void blockMember(this, this.props.order.to_id, {reload: this.reload});
  private unblock = () => {
    const {to_id, store_name} = this.props.order;
    void this.write({...unblock(to_id, store_name), reload: this.reload});
  };

  /**
   * The body of an order with typed-in goods: address, number of items, price and the goods
   * themselves. Missing goods count as 0 items.
   */
  private renderGoods() {
    const {
      receive_address,
      area_info,
      order_amount,
      order_goods,
      order_source_str,
      order_state,
      invoice_status,
      label,
    } = this.props.order;
    // False until the order is finished, so `tags` draws nothing for the others, nor for a
    // finished one whose invoice text is empty.
    const invoice = String(order_state) === OrderState.finished && invoiceText(invoice_status, 'released');
    return (
      <>
        <View style={s.gap_4}>
          <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
            {receive_address}
          </Text>
          <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
            {area_info}
          </Text>
        </View>
        <View style={[s.flexRow, s.aCenter, s.between, s.br_t, {paddingTop: 8}]}>
          <Text style={[s.fs_12, s.c_9]}>{order_goods?.length ?? 0}件商品</Text>
          <OrderPrice amount={order_amount} />
        </View>
        <GoodsRows
          goods={order_goods}
          source={order_source_str}
          opensPictures
          tags={() => !!invoice && <OrderTags>{<OrderTag text={invoice} look="blue" />}</OrderTags>}
          labels={!!label?.length && <OrderTags texts={label} />}
        />
      </>
    );
  }

  /**
   * `Number(...) || 0` turns a missing or unreadable `bid_count` into 0: '3' announces three
   * shops, undefined says that there is no offer. The button stays in both cases, because shops
   * nearby can be chosen without an offer.
   */
  private renderChoice() {
    const {order, findStore} = this.props;
    const count = Number(order.bid_count) || 0;
    return (
      <View style={[s.flexRow, s.aCenter, s.between, styles.choice]}>
        <Text style={[s.fs_13, s.c_3]}>{count > 0 ? `${count}家花店请求涨价` : '暂无花店报价'}</Text>
        <Button small text="选择花店" onPress={() => findStore?.(order)} />
      </View>
    );
  }
}

/**
 * The button is 24 high; `hitSlop` adds 8 on each side, which makes 40 to hit. `isRed` colours
 * border and text together.
 */
const Small = ({text, isRed, onPress}: {text: string; isRed?: boolean; onPress: () => void}) => (
  <Touch onPress={onPress} hitSlop={8} style={[styles.small, isRed && {borderColor: s.colorTheme}]}>
    <Text style={[s.fs_11, isRed ? s.c_t : s.c_6]}>{text}</Text>
  </Touch>
);

/**
 * Radius 12 is half of the height of 24, which makes the avatar a circle and gives the small
 * buttons round ends; change the two together.
 */
const styles = StyleSheet.create({
  shop: {paddingBottom: 8},
  avatar: {width: 24, height: 24, borderRadius: 12},
  small: {...s.center, height: 24, paddingHorizontal: 8, borderRadius: 12, borderWidth: 1, borderColor: '#E0E0E0'},
  choice: {backgroundColor: '#FFF5F1', borderRadius: 8, paddingHorizontal: 10, paddingVertical: 8},
});
