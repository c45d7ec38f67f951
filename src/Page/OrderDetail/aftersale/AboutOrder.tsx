import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {GoodsRow} from '../../../Component/orders/GoodsRow';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {RetryLink} from '../../../Component/RetryLink';
import {isPickUp} from '../../../model/order';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {DetailOrder} from '../records';

interface Props {
  order_id: string;
  /** For the shop that has the order. */
  isReceive?: boolean;
}

/** Names the order that a form is about: its flowers, its price and when they were due. Its place is there from the start. */
export class AboutOrder extends Living<Props, {order?: DetailOrder; hasFailed?: boolean}> {
  state: {order?: DetailOrder; hasFailed?: boolean} = {};

  componentDidMount() {
    void this.read();
  }
  private read = async () => {
    const {order_id, isReceive} = this.props;
    const {ok, data} = await this.latest('order', ask(isReceive ? 'seller_show_new' : 'buyer_show', {order_id}));
    this.setState({order: data?.order_info, hasFailed: !ok});
  };

  render() {
    const {order, hasFailed} = this.state;
    const {goods_arr, order_sn, order_amount, delivery_date} = order ?? {};
    const [first] = recordsIn(goods_arr);
    return (
      <View style={[s.card, styles.card]}>
        {order && (
          // Where pictures or files stand in place of the goods, the order has its number.
          <GoodsRow goods={first ?? {goods_material: `订单编号：${order_sn ?? ''}`}} size={60}>
            <View style={[s.flexRow, s.flexWrap, s.aCenter, s.between, {columnGap: 8}]}>
              <OrderPrice amount={order_amount} size={16} />
              <Text style={[s.fs_12, s.c_6]}>
                <DeliveryWhen date={delivery_date} followed /> {isPickUp(order) ? '自提' : '送达'}
              </Text>
            </View>
          </GoodsRow>
        )}
        {!order && hasFailed && <RetryLink retry={() => void this.read()} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // On a small phone the time has a line of its own.
  card: {minHeight: s.SCREEN_WIDTH < 360 ? 110 : 92, justifyContent: 'center'},
});
