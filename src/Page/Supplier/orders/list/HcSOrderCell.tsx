/*
 * Draws one order or quote of a supplier's list: buyer, state, goods, and a bottom row with group
 * mark, reason and buttons. The tab it stands in decides whether the record is treated as a quote,
 * which changes the buttons, the failure reason and the page a tap opens. The cell changes nothing
 * itself. Button codes and the word "refresh" go up through the same callback, and its owner tells
 * them apart.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import {ossImageUrl, zq_image_default_avatar_url, zq_image_default_url} from '../../../../host/images';
import {PushToPage, withLimit} from '../../../../navigation';
import * as s from '../../../../style';
import {formatDate, recordsIn} from '../../../../util';
import {openOrder} from '../actions';
import {OrderGoodsStrip} from '../OrderGoodsStrip';
import {HcOrderType, type HcSOrderRow, HcSOrderStatus, QUOTE_FAILED} from '../records';
import {HcSOrderButtonRow} from './HcSOrderButtonRow';
import {HcSOrderRefundCountdown} from './HcSOrderRefundCountdown';
import {HcSOrderStockoutNotice} from './HcSOrderStockoutNotice';

interface Props {
  data: HcSOrderRow;
  /** The tab that it stands in. */
  orderStatus: HcSOrderStatus;
  /** Is given the code of the tapped button, or "refresh" when the detail page has changed the order. */
  callback: (value: string) => void;
}

/**
 * Order types that are not listed here, the normal one among them, fall back to 花材 where the badge
 * is drawn.
 */
const typeNames: Record<number, string> = {
  [HcOrderType.require]: '求购',
  [HcOrderType.coupon]: '优惠',
  [HcOrderType.Group]: '拼团',
  [HcOrderType.Surplus]: '余货',
  [HcOrderType.SameCity]: '同城',
};

/** One order among the supplier's, with what can be done about it now. */
export const HcSOrderCell = ({data, orderStatus, callback}: Props) => {
  const {c_t} = useTheme();
  // Quotes and orders share one row type, so the tab and not the record tells which one this is.
  const isQuote = orderStatus === HcSOrderStatus.HadQuotation;
  // Quotes carry their buttons in button, orders in button_new. recordsIn makes a list of either,
  // so the length can be read below.
  const buttons = recordsIn(isQuote ? data.button : data.button_new);
  // The mark is left out in the refund tab, even for a group order.
  const isGroup = Number(data.is_group_order) === 1 && orderStatus !== HcSOrderStatus.Refund;
  // May be false, undefined or empty, hence the !! and the || '' below. Its Text is drawn even
  // without a reason, because its flex pushes the buttons to the right edge.
  const reason = isQuote && Number(data.bidding_status) === QUOTE_FAILED && data.bidding_fail_reason;
  // The limit wraps both ways of opening. A quote is opened by its id and reports nothing back,
  // while an order is given a function that sends "refresh" up once it has changed.
  const open = () =>
    withLimit('supplier_order', () => {
      if (isQuote) PushToPage('HcSQuotationDetailPage', {id: data.id ?? ''});
      else openOrder(data, () => callback('refresh'));
    });
  return (
    <Touch card onPress={open} style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Image source={{uri: data.buyer_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
        <View style={[s.flex1, s.gap_4]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3, {flexShrink: 1}]}>
              {data.consignee_name}
            </Text>
            <Text style={[s.fs_11, styles.type]}>{typeNames[Number(data.order_type)] ?? '花材'}</Text>
          </View>
          <Text style={[s.fs_12, s.c_6]}>{formatDate(data.add_time).slice(0, -3)}</Text>
        </View>
        <Text style={[s.fs_14, s.fw_m, c_t]}>{data.order_state_string}</Text>
      </View>
      <OrderGoodsStrip goods={data.order_goods} amount={data.total_goods_pay_price} />
      {!!data.order_refund_txt && <HcSOrderRefundCountdown data={data} />}
      {(isGroup || !!reason || buttons.length > 0) && (
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          {isGroup && (
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Image
                source={{uri: ossImageUrl('HcMall_img_group.png') || zq_image_default_url}}
                style={{width: 14, height: 14, tintColor: s.color9}}
              />
              <Text style={[s.fs_12, s.c_9]}>拼团</Text>
            </View>
          )}
          <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>{reason || ''}</Text>
          {buttons.length > 0 && <HcSOrderButtonRow isSellOrder data={buttons} callback={callback} />}
        </View>
      )}
      {recordsIn(data.refund_goods).length > 0 && <HcSOrderStockoutNotice data={data.refund_goods} />}
    </Touch>
  );
};

/**
 * The 14 appended to colorLink is a hexadecimal alpha, 20 of 255 or about 8 percent. It makes a
 * pale ground for the badge as long as colorLink is a six-digit hex colour.
 */
const styles = StyleSheet.create({
  card: {...s.card, marginHorizontal: 12, marginTop: 12, gap: 10},
  avatar: {width: 40, height: 40, borderRadius: 20},
  type: {
    color: s.colorLink,
    backgroundColor: `${s.colorLink}14`,
    lineHeight: 18,
    flexShrink: 0,
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
