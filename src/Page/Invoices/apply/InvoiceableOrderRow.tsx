/*
 * Draws one order as a card that behaves in two ways. Normally a tap opens the order's details and
 * two buttons apply for its invoice or withdraw it; while choosing, the buttons give way to a tick
 * box and a tap anywhere on the card toggles it. The row keeps no state: ticks come in as props
 * and each action goes back through a callback, which ChooseOrderInvoicePage supplies.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {openAttachment} from '../../../Component/orders/OrderAttachments';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import type {Mark} from '../../../Component/Selection';
import {Touch} from '../../../Component/Touch';
import {placeHolderAvatarImage, zq_image_default_avatar_url, zq_image_default_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordsIn, textsIn} from '../../../util';
import type {InvoiceableOrder} from './invoiceable';

/**
 * The two flags `isChoosing` and `isSelect` come from Mark, as the list hands them to its row
 * renderer.
 */
interface Props extends Mark {
  order: InvoiceableOrder;
  /**
   * Called by the tick box and, while choosing, by the card as well; both must do the same.
   */
  onToggle: () => void;
  /**
   * Reachable only outside choosing, as is `onWithdraw`, because their buttons are hidden then.
   */
  onApply: () => void;
  /** Runs when the member wants no invoice for the order. */
  onWithdraw: () => void;
}

/** A finished order that an invoice can be asked for. */
export const InvoiceableOrderRow = ({order, isChoosing, isSelect, onToggle, onApply, onWithdraw}: Props) => {
  // An empty store name falls through to `to_name` just like a missing one. The result also goes
  // into the spoken label of the tick box.
  const name = order.store_name || order.to_name || '';
  const open = () => PushToPage('ReleaseOrderDetailPage', {order_id: order.order_id});
  // Orders with `ismobile` on have attachments to open instead of goods. There `??` turns to
  // `attachments` only when `attachment` is null or undefined, so an empty `attachment` still
  // wins. Goods show the first of their pictures or a default one.
  return (
    <View style={[s.flexRow, s.aCenter, styles.row]}>
      {isChoosing && (
        <Touch
          quick
          role="checkbox"
          selected={isSelect}
          label={`选择${name}的订单`}
          onPress={onToggle}
          style={styles.tick}
        >
          <RadioMark on={isSelect} size={20} />
        </Touch>
      )}
      <Touch card quick={isChoosing} onPress={isChoosing ? onToggle : open} style={[s.card, s.flex1, s.gap_8]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8, styles.head]}>
          <Image
            source={{uri: order.store_label || order.to_avatar || zq_image_default_avatar_url}}
            defaultSource={placeHolderAvatarImage}
            style={styles.avatar}
          />
          <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.fw_m, s.c_3]}>
            {name}
          </Text>
        </View>
        {isOn(order.ismobile) ? (
          <View style={s.gap_4}>
            <Text style={[s.fs_14, s.fw_b, s.c_3]}>图片 / 附件模式</Text>
            <View style={[s.flexRow, s.flexWrap, s.gap_12]}>
              <Text style={[s.fs_13, s.c_6]}>订单信息：</Text>
              {textsIn(order.attachment ?? order.attachments).map((url, at) => (
                <Touch key={at} hitSlop={10} onPress={() => openAttachment(url)}>
                  <Text style={[s.fs_13, styles.link]}>查看附件</Text>
                </Touch>
              ))}
            </View>
          </View>
        ) : (
          recordsIn(order.goods_info).map(({goods_image, goods_material}, at) => (
            <View key={at} style={[s.flexRow, s.gap_8]}>
              <PlaceholderImage url={goods_image?.[0] || zq_image_default_url} style={styles.goods} />
              <Text numberOfLines={3} style={[s.flex1, s.fs_13, s.c_3, {lineHeight: 19}]}>
                {String(goods_material ?? '').trim()}
              </Text>
            </View>
          ))
        )}
        <Text style={[s.fs_13, s.c_6]}>发票抬头：{order.invoice_title}</Text>
        <View style={[s.flexRow, s.aCenter, s.between, s.flexWrap, {columnGap: 8}]}>
          <Text style={[s.fs_12, s.c_6]}>完成时间：{order.complete_time}</Text>
          <Text style={[s.fs_12, s.c_6]}>
            开票金额：<Text style={[s.fs_15, s.fw_b, s.c_t]}>¥{order.invoice_amount || '0.00'}</Text>
          </Text>
        </View>
        {!isChoosing && (
          <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
            <Button small text="取消开票" look="line" colors={[s.color9]} onPress={onWithdraw} />
            <Button small text="申请发票" look="line" onPress={onApply} />
          </View>
        )}
      </Touch>
    </View>
  );
};

/**
 * The negative margin of `tick` cancels the row's side padding of 12, so the 44 wide touch area
 * starts at the edge of the row. The avatar's radius is half its size, which makes it round.
 */
const styles = StyleSheet.create({
  row: {...s.ph_12, paddingBottom: 8},
  tick: {...s.center, width: 44, height: 150, marginLeft: -12},
  head: {...s.border_b, paddingBottom: 8},
  avatar: {width: 24, height: 24, borderRadius: 12},
  goods: {width: 57, height: 57, borderRadius: 6},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
});
