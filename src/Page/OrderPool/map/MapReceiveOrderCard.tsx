/*
 * Draws one order as a card in the sideways row below the map. When the card is made, the order's
 * state and expiry are turned into a status, a word and a mark, and these decide which price,
 * address, picture and stamp appear. A running countdown can later mark the card as expired. Apart
 * from the advert, which follows its own link, presses lead to the order's detail; nothing is
 * accepted here.
 */
import {ChevronRight, Zap} from 'lucide-react-native';
import {memo, useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {deliveryWord, OrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {MapReceiveOrderItem} from '../codes';
import {type DetailOrder, orderAdvert} from '../detail/order';
import {PoolOrderCountdown} from '../PoolOrderCountdown';
import {shortArea} from '../row/AddressLine';
import {PoolDistanceLabel} from '../row/PoolDistanceLabel';
import {isOpenOrder, isQuoteOrder} from '../row/status';

/** An order as the map's answer sends it. */
export interface MapOrder extends DetailOrder {
  is_expired?: string | number;
  /** Seconds left. */
  limit_time?: string | number;
  goods_thumb?: string;
  goods_material?: string;
}

/** Codes of the order's detail. */
export const OrderStatus = {
  OrderStatusWait: 1,
  OrderStatusHasReceived: 2,
  OrderStatusWaitMeReceive: 3,
  OrderStatusLoseEfficacy: 4,
  OrderStatusWaitPay: 5,
} as const;
type Status = (typeof OrderStatus)[keyof typeof OrderStatus];
/**
 * Only these three states have a status of their own; the card treats every other one as already
 * taken. Expiry is no status here but is kept beside it in `expired`.
 */
const states: Record<string, Status> = {
  [OrderState.toPay]: OrderStatus.OrderStatusWaitPay,
  [OrderState.open]: OrderStatus.OrderStatusWait,
  [OrderState.toAssigned]: OrderStatus.OrderStatusWaitMeReceive,
};

/**
 * Being taken outweighs being expired, so an order that is both gets the first picture. An empty
 * name means no mark, as for an order that waits for payment and has not expired. The alternative
 * text in the card is picked by parts of these file names, so both have to change together.
 */
const flag = (status: Status, expired: boolean) => {
  if (status === OrderStatus.OrderStatusHasReceived) return 'order_quote_price_lostA.png';
  if (expired) return 'order_quote_price_lostC.png';
  return status === OrderStatus.OrderStatusWait ? 'order_quote_price_dowait.png' : '';
};

/** The main button last; all of them lead to the order's detail, where it is taken. */
export function cardButtons(order: MapOrder, isLogin: boolean): string[] {
  // An order that is no longer open offers no buttons, but a press on the card still opens its
  // detail.
  if (!isOpenOrder(order)) return [];
  // Tested before the quote, so an order that is both shows 立即抢单 and not 立即报价.
  if (isOn(order.is_baoyue)) return ['立即抢单'];
  if (isQuoteOrder(order)) return ['立即报价'];
  // Logging in changes only the side button; the main one stays the same.
  return [isLogin ? '请求涨价' : '查看价格', '立即抢单'];
}

/**
 * `memo` compares these three shallowly, so an `item` altered in place does not redraw the card;
 * it takes a new object.
 */
interface Props {
  item: MapOrder;
  index: number;
  isLogin: boolean;
}

/** One order below the map. */
export const MapReceiveOrderCard = memo(({item, index, isLogin}: Props) => {
  // Starts from the server's word and is set when the countdown ends, which removes the countdown.
  // It is not read from `item` again.
  const [expired, setExpired] = useState(isOn(item.is_expired));
  // Fixed when the card is made: an order that changes gets a new card.
  const [{status, word, mark}] = useState(() => {
    // The initializer runs once for each mounted card, so a changed order needs a new `key` in the
    // list to be judged again. A missing state is looked up as '0', and a state that is not in the
    // table falls back to taken.
    const state = states[String(item.order_state ?? '0')] ?? OrderStatus.OrderStatusHasReceived;
    const mark = isQuoteOrder(item) ? flag(state, expired) : '';
    return {status: state, word: expired ? '订单过期' : '等待抢单', mark};
  });
  const quote = isQuoteOrder(item);
  const waits = status === OrderStatus.OrderStatusWait;
  const {order_id, order_state} = item;
  // Also handed to the distance label for both of its presses, so that they end at the same detail
  // page.
  const open = () => PushToPage('WaitReceiveOrderDetailPage', {order_id, order_state, pageType: MapReceiveOrderItem});
  const buttons = cardButtons(item, isLogin);
  // A missing or unreadable quantity becomes 0 and hides the count; "3" is shown as x3.
  const quantity = Number(item.quantity) || 0;
  // Without a readable number of seconds above 0 this is `false`, which draws nothing. The element
  // is placed once: in the bottom row, or beside the area when an advert takes up that row.
  const countdown = !expired && Number(item.limit_time) > 0 && (
    <PoolOrderCountdown countdownTime={item.limit_time} endCallback={() => setExpired(true)} />
  );

  // The price and its word appear only for a waiting order with a fixed price; a quote order shows
  // its mark instead. The full address is likewise drawn only while the order waits, and
  // afterwards just the area remains.
  return (
    <Touch card onPress={open} style={[s.bgc_w, s.shadow, s.gap_8, styles.card, index === 0 && {marginLeft: 15}]}>
      <View style={[s.flexRow, s.between, s.aCenter, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_17, s.fw_b, s.c_3]}>
          <DeliveryWhen date={item.delivery_date} followed />
          <Text style={[s.fs_13, s.fw_m]}> {deliveryWord(item)}</Text>
        </Text>
        {waits && !quote && (
          <>
            <Text style={[s.fs_12, s.c_t]}>{word}</Text>
            <Text style={[s.fs_14, s.fw_b, s.c_t]}>
              ￥<Text style={{fontSize: 22}}>{item.order_amount}</Text>
            </Text>
          </>
        )}
      </View>
      <View style={[s.flexRow, s.gap_8]}>
        <View style={styles.picture}>
          <PlaceholderImage url={item.goods_thumb} style={styles.picture} />
          {!!item.order_source_str && (
            <Text numberOfLines={1} style={[s.fs_10, s.c_w, s.ta_c, styles.source]}>
              {item.order_source_str}
            </Text>
          )}
        </View>
        <View style={[s.flex1, s.gap_4]}>
          <View style={[s.flexRow, s.gap_8]}>
            <Text numberOfLines={2} style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 19}]} allowFontScaling={false}>
              {String(item.goods_material ?? '').trim()}
            </Text>
            {quantity > 0 && <Text style={[s.fs_14, s.fw_m, s.c_t]}>x{quantity}</Text>}
          </View>
          {waits && (
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
              {item.receive_address}
            </Text>
          )}
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_9]}>
              {shortArea(item.area_info)}
            </Text>
            {!!item.seo_ad_url && countdown}
          </View>
          <PoolDistanceLabel item={item} toDetail={open} showLocalModal={open} />
        </View>
      </View>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8, {minHeight: 40}]}>
        <View style={s.flex1}>
          {!item.seo_ad_url ? (
            countdown
          ) : (
            <Touch
              onPress={() => void toPage(orderAdvert(item))}
              style={[s.flexRow, s.aCenter, s.gap_4, styles.advert]}
            >
              <Zap size={12} color="#F0901E" />
              <Text numberOfLines={1} style={[s.flex1, s.fs_12, {color: '#B96A10'}]}>
                {item.seo_ad_url}
              </Text>
              <ChevronRight size={12} color="#B96A10" />
            </Touch>
          )}
        </View>
        <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
          {buttons.map((text, at) => {
            // Relies on the order kept by `cardButtons`: of 请求涨价 and 立即抢单 the second is filled,
            // and a single button is always the main one.
            const main = at === buttons.length - 1;
            return (
              <Button
                key={text}
                text={text}
                look={main ? 'fill' : 'line'}
                onPress={open}
                style={{minWidth: 88}}
                textStyle={s.fs_14}
              />
            );
          })}
        </View>
      </View>
      {!!mark && (
        <Image
          source={{uri: imageUrl(`zq_waitReceiveOrderList/${mark}`)}}
          alt={mark.includes('dowait') ? '待报价' : mark.includes('lostC') ? '已过期' : '已被接'}
          resizeMode="contain"
          style={styles.mark}
        />
      )}
      {!quote && status === OrderStatus.OrderStatusHasReceived && (
        <Image
          source={{uri: imageUrl('zq_waitReceiveOrderList/order_yinzhang_gray.png')}}
          alt="已被抢"
          style={styles.stamp}
        />
      )}
    </Touch>
  );
});

/**
 * The card is 30 narrower than the screen so that the next one peeks in. On a width of 390 it
 * takes 360; after the first card's left margin of 15 and the gap of 5, 10 of its neighbour show,
 * provided the list adds no space of its own.
 */
const styles = StyleSheet.create({
  card: {width: s.SCREEN_WIDTH - 30, marginRight: 5, borderRadius: 10, padding: 12, alignSelf: 'flex-end'},
  picture: {width: 90, height: 90, borderRadius: 8, overflow: 'hidden'},
  source: {position: 'absolute', left: 0, right: 0, bottom: 0, lineHeight: 18, backgroundColor: 'rgba(0,0,0,0.45)'},
  advert: {backgroundColor: '#FFF6EA', borderRadius: 6, height: 30, paddingHorizontal: 8},
  mark: {position: 'absolute', right: 0, top: 12, width: 80, height: 26},
  stamp: {position: 'absolute', right: 8, top: 6, width: 75, height: 75},
});
