/*
 * Shows open orders near a taken one as a horizontal row of cards, each leading to its order's
 * detail page. The orders come with the detail record, so nothing is fetched here. A card's
 * countdown reports its end to the list, which marks that order as expired and draws it again.
 * Closing a pool order is reported back to the owner through the callback handed to the opened
 * page.
 */
import {CircleHelp, Clock3, MapPin, Route} from 'lucide-react-native';
import {createRef} from 'react';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {Living} from '../../../Component/Living';
import {useToday} from '../../../Component/orders/DeliveryWhen';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {OrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {changeTwoDecimal_f, dateYMD, keyValueNotNull, recordsIn} from '../../../util';
import {PoolOrderCountdown} from '../../OrderPool';
import type {DetailRecord, NearbyOrder} from '../records';

interface Props {
  data: DetailRecord;
  /** A pool order that was opened from here has closed. */
  callback: () => void;
}

const EXPLANATION =
  '平台智能分析每笔订单的配送复杂度，并据此为您推荐邻近区域且预计送达时间相匹配的订单组合。具体而言，订单的配送难度越高系统推荐的搜索范围及可接受的送达时间窗口将相应扩大，以确保您能够更灵活地安排配送路线，优化整体配送体验。';

/** 今日 and the time, 明日 and the time, else the whole text. */
export function nearbyDelivery(text = '', now = new Date()): string {
  // The text is expected to begin with a date of ten characters and a space, which is why
  // slice(11) leaves just the time. Text without a space is taken as the date as a whole.
  const [date = ''] = text.split(' ');
  // The Date constructor carries extra days over, so one day after 31 January is asked for as 32
  // January and becomes 1 February.
  const dayAfter = (days: number) => dateYMD(new Date(now.getFullYear(), now.getMonth(), now.getDate() + days));
  // For another day indexOf gives -1, which picks nothing from the array, and the whole text is
  // kept below.
  const day = ['今日', '明日'][[dayAfter(0), dayAfter(1)].indexOf(dateYMD(date))];
  // A time text that already ends in 送达 would get the word twice: 今日 当天送达 送达 is cut back to 今日
  // 当天送达.
  return `${day ? `${day} ${text.slice(11)}` : text} 送达`.replace('当天送达 送达', '当天送达');
}
/** 3km, 2.50km; '' when it is not known. */
export const nearbyDistance = (distance: NearbyOrder['distance']) =>
  keyValueNotNull(distance) && Number(distance) >= 0 ? `${changeTwoDecimal_f(distance).replace(/\.00$/, '')}km` : '';

/** Open pool orders that one trip could bring along with this one. */
export class NearbyRouteOrdersCard extends Living<Props> {
  private sheet = createRef<SheetModal>();
  /** Those whose time ran out while they were on show. */
  private expired = new WeakSet<NearbyOrder>();

  /**
   * The set is changed in place, which React does not notice, so the redraw is asked for by hand.
   * Marks hang on the order object and not on its id: new objects from a reloaded record start
   * unmarked and are judged by their own limit_time.
   */
  private expire = (order: NearbyOrder) => {
    this.expired.add(order);
    this.forceUpdate();
  };

  render() {
    const {nearby_order, order_info} = this.props.data;
    const orders = recordsIn(nearby_order);
    // The card belongs to orders in the taken state; for other states, or without nearby orders,
    // nothing is drawn, not even the heading.
    if (!orders.length || String(order_info?.order_state) !== OrderState.taken) return null;
    // A single card fills the row. With several, room is left for the edge of the next one, up to
    // a width of 340: on a screen of 390 a single card is 342 wide and one of several 320, while
    // on 430 the limit of 340 applies.
    const width = orders.length === 1 ? s.SCREEN_WIDTH - 48 : Math.min(340, s.SCREEN_WIDTH - 70);
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.aCenter, s.gap_4, styles.head]}>
          <Route size={18} color={s.colorTheme} />
          <Text style={[s.fs_16, s.fw_b, s.c_3]}>附近顺路订单</Text>
          <Touch label="附近顺路订单说明" onPress={() => this.sheet.current?.show()} hitSlop={10}>
            <CircleHelp size={16} color={s.color9} />
          </Touch>
          {orders.length > 1 && (
            <View style={[s.flex1, s.flexRow, s.jEnd, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_12, s.c_6]}>左滑查看更多</Text>
              {BadgeView(orders.length)}
            </View>
          )}
        </View>
        <FlatList
          horizontal
          data={orders}
          keyExtractor={order => order.order_id}
          extraData={this.expired}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={s.gap_8}
          renderItem={({item}) => (
            <NearbyCard
              order={item}
              width={width}
              expired={this.expired.has(item)}
              onExpired={() => this.expire(item)}
              onPress={() =>
                PushToPage('WaitReceiveOrderDetailPage', {
                  order_id: item.order_id,
                  // The arrow function reads the props when the order closes, so the callback used
                  // is the current one and not that of the moment of pressing.
                  callback: () => this.props.callback(),
                })
              }
            />
          )}
        />
        <SheetModal ref={this.sheet} title="附近顺路订单说明">
          <Text style={[s.fs_14, s.c_6, s.br_t, styles.explanation]}>{EXPLANATION}</Text>
        </SheetModal>
      </View>
    );
  }
}

interface CardProps {
  order: NearbyOrder;
  width: number;
  expired: boolean;
  /**
   * Passed to the countdown as its endCallback; the list answers by setting expired for this
   * order.
   */
  onExpired: () => void;
  onPress: () => void;
}
/**
 * Draws one order from its props and keeps no expiry of its own. Once expired, the countdown gets
 * 0 and the 去抢单 label disappears, but the card can still be pressed and opens the order.
 */
const NearbyCard = ({order, width, expired, onExpired, onPress}: CardProps) => {
  useToday();
  // Only the first goods record is shown. With an empty list goods is undefined, so the default
  // picture is used and the quantity is left out.
  const [goods] = recordsIn(order.order_goods);
  const isOpen = String(order.order_state) === OrderState.open;
  // The local expiry comes first, because the record still says open after the time has run out.
  // For an order that is no longer open the platform's text is used, with 已接单 when that is empty.
  const state = expired ? '订单已过期' : isOpen ? '等待接单' : order.status_text || '已接单';
  return (
    <Touch onPress={onPress} style={[s.gap_8, styles.card, {width}]}>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Clock3 size={15} color={s.color3} />
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_b, s.c_3]}>
          {nearbyDelivery(order.delivery_date)}
        </Text>
        <Text style={[s.fs_13, expired ? s.c_9 : s.c_t]}>{state}</Text>
      </View>
      <PoolOrderCountdown countdownTime={expired ? 0 : order.limit_time} type="2" endCallback={onExpired} />
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_6]}>
          {`${order.area_info ?? ''} ${order.receive_address ?? ''}`}
        </Text>
        <MapPin size={13} color={s.colorTheme} />
        <Text style={[s.fs_12, s.c_3]}>{nearbyDistance(order.distance)}</Text>
        <Text style={[s.fs_11, s.c_9]}>仅供参考</Text>
      </View>
      <View style={[s.flexRow, s.gap_8]}>
        <View style={styles.picture}>
          <PlaceholderImage url={goods?.goods_image?.[0] || zq_image_default_url} style={styles.flowers} />
          <Text style={[s.fs_10, s.c_w, s.ta_c, styles.kind]}>普通订单</Text>
        </View>
        <Text numberOfLines={2} style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>
          {goods?.goods_material}
        </Text>
        {Number(goods?.quantity) > 0 && <Text style={[s.fs_13, s.c_6]}>{`x${goods?.quantity}`}</Text>}
      </View>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_13, s.c_6]}>
          订单合计：<Text style={[s.fs_16, s.fw_b, s.c_t]}>{`￥${order.order_amount ?? ''}`}</Text>
        </Text>
        {!expired && <Text style={[s.fs_13, s.fw_m, s.c_w, styles.grab]}>去抢单</Text>}
      </View>
    </Touch>
  );
};

/**
 * The picture box clips its content, so the image and the strip laid over its bottom edge share
 * the rounded corners. In grab the radius of 14 is half the line height of 28, which gives fully
 * round ends.
 */
const styles = StyleSheet.create({
  head: {marginBottom: 10},
  explanation: {...s.ph_16, ...s.pv_16, lineHeight: 23},
  card: {padding: 12, borderRadius: 8, backgroundColor: '#FFF8F7'},
  picture: {width: 50, height: 50, borderRadius: 6, overflow: 'hidden'},
  flowers: {width: 50, height: 50},
  kind: {position: 'absolute', left: 0, right: 0, bottom: 0, lineHeight: 14, backgroundColor: 'rgba(0,0,0,0.5)'},
  grab: {paddingHorizontal: 14, lineHeight: 28, borderRadius: 14, backgroundColor: s.colorTheme, overflow: 'hidden'},
});
