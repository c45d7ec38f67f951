/*
 * Draws the body of one received order and picks its parts by the order's flags and state. An
 * order with `ismobile` shows its attachments in place of address, distance and goods; the memo,
 * the price and the photos belong to both forms. Memos are edited through the shared `CellTools`,
 * while subscriptions, advice and photos open screens of their own. Which goods are unfolded is
 * remembered outside the component by order object, so it survives a remount, but an order
 * replaced by a new object starts folded.
 */
import {BookOpen, ChevronRight, NotebookPen, NotebookText, TriangleAlert} from 'lucide-react-native';
import type {RefObject} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {GoodsRows} from '../../../Component/orders/GoodsRows';
import {OrderAttachments} from '../../../Component/orders/OrderAttachments';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {OrderTag} from '../../../Component/orders/OrderTags';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {invoiceText, type OrderPhoto, OrderState, OrderStates, OrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {toQualityStoreRule} from '../../../webProjects';
import type {ReceivedOrder} from '../records';
import type {CellTools} from './CellTools';
import {OrderDistanceText} from './OrderDistanceText';

interface Props {
  order: ReceivedOrder;
  /**
   * A ref, because the tools are mounted beside the cells: `current` is read at the press and may
   * still be null while rendering.
   */
  tools: RefObject<CellTools | null>;
  /** A screen that was opened from the cell has reported back. */
  refreshList?: () => void;
  /** The list shows the deliveries of one subscription. */
  isMonthlyFlowerList?: boolean;
}

/** Orders whose goods all show, as long as a list holds them. */
const unfolded = new WeakSet<ReceivedOrder>();

/** What a received order is: where it goes, what to make, what it brings, and the photos of the flowers. */
export const ReceiveOrderCell = ({order, tools, refreshList, isMonthlyFlowerList}: Props) => {
  // The server decides through `if_remark` whether a memo can be written; without it no button
  // shows, even if a memo exists.
  const memo = order.button_status?.if_remark ? (
    <Memo text={order.seller_remark} onPress={() => tools.current?.editMemo(order)} />
  ) : null;
  // Compared as text, since the type may come as a number or a string. It is built here because
  // the two forms place it differently: beside the price, or among the tags of the last goods row.
  const kind = <OrderTag text={String(order.order_type) === OrderType.Assign ? '指定单' : '抢单'} />;
  // `OrderDistanceText` gets the order id as its key because it looks up the stored distance only
  // when it mounts. Without the key, a cell reused for another order would not look up that
  // order's distance.
  return (
    <View style={s.gap_8}>
      {isOn(order.is_order_good) && <QualityNotice />}
      {isOn(order.ismobile) ? (
        <>
          <View style={[s.flexRow, s.between, s.gap_8]}>
            <View style={s.flex1}>
              <OrderAttachments order={order} />
            </View>
            {memo}
          </View>
          <View style={[s.flexRow, s.aCenter, s.between]}>
            {kind}
            <OrderPrice amount={order.payment_amount} />
          </View>
        </>
      ) : (
        <>
          <View>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 24}]}>
                {order.receive_address}
              </Text>
              {memo}
            </View>
            <OrderDistanceText key={order.order_id} data={order} />
          </View>
          <View style={s.border_b} />
          <GoodsCount order={order} />
          <Advice order={order} />
          <GoodsRows
            goods={order.order_goods}
            source={order.order_source_str}
            opensPictures
            isOpen={unfolded.has(order)}
            onOpen={isOpen => (isOpen ? unfolded.add(order) : unfolded.delete(order))}
            tags={({isLast}) => (
              <View style={[s.flexRow, s.flexWrap, s.gap_4]}>
                {isLast && kind}
                {recordsIn(order.new_label).map((label, at) => (
                  <Label key={at} label={label} invoice={order.invoice_status} />
                ))}
              </View>
            )}
          />
        </>
      )}
      {isOn(order.is_baoyue) && !isMonthlyFlowerList && <SubscriptionTip order={order} refreshList={refreshList} />}
      <Photos order={order} />
    </View>
  );
};

const Memo = ({text, onPress}: {text?: string; onPress: () => void}) => {
  // Icon, colour and words all hang on whether there is a text, so an order with a memo can be
  // told apart without opening it.
  const Icon = text ? NotebookText : NotebookPen;
  const color = text ? s.colorTheme : s.color9;
  return (
    <Touch onPress={onPress} hitSlop={10} style={[s.flexRow, s.aCenter, {gap: 3, minHeight: 24}]}>
      <Icon size={14} color={color} />
      <Text style={[s.fs_12, {color}]}>{text ? '有备注' : '备注'}</Text>
    </Touch>
  );
};

const QualityNotice = () => (
  <View style={styles.notice}>
    <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
      <TriangleAlert size={13} color={s.colorTheme} />{' '}
      此订单为甄选花店专属，需严格按照签约要求制作和配送花束，否则最高会被处以退一赔二的处罚。
      <Text accessibilityRole="link" style={s.c_t} onPress={toQualityStoreRule}>
        查看规则&gt;
      </Text>
    </Text>
  </View>
);

const GoodsCount = ({order: {order_goods, payment_amount}}: {order: ReceivedOrder}) => {
  const goods = recordsIn(order_goods);
  // Quantities may come as text, so each is turned into a number first; `+` alone would join
  // strings. One that can't be read counts as 0: '2', 3 and a missing one give 5 pieces in 3 kinds
  // of goods.
  const pieces = goods.reduce((sum, {quantity}) => sum + (Number(quantity) || 0), 0);
  return (
    <View style={[s.flexRow, s.aCenter, s.between]}>
      <Text style={[s.fs_13, s.c_6]}>
        {goods.length}款商品，共{pieces}件
      </Text>
      <OrderPrice amount={payment_amount} />
    </View>
  );
};

/**
 * The advice shows from the assignment on, before the shop has accepted, and for as long as the
 * order is under way.
 */
const underWay = [OrderState.toAssigned, ...OrderStates.underWay];
/** A line that leads to something about these flowers. */
const Advice = ({order}: {order: ReceivedOrder}) => {
  const {seo_ad_type, seo_ad_http, seo_ad_url, fileName = '', version = '', downloadUrl = ''} = order;
  // Only a missing or empty code hides the line. A code of 0 becomes '0', which is not empty and
  // still shows it. Orders of a subscription get no advice, whatever their code.
  if (!String(seo_ad_type ?? '') || isOn(order.is_baoyue) || !underWay.includes(String(order.order_state))) return null;
  // Mind the two similar fields: `seo_ad_http` is the address to go to, while `seo_ad_url` holds
  // the words shown in the line and is passed on as the name.
  const jump = {ikey: String(seo_ad_type), url: seo_ad_http, name: seo_ad_url, fileName, version, downloadUrl};
  return (
    <Touch role="link" onPress={() => void toPage(jump)} hitSlop={6} style={[s.flexRow, s.aCenter, s.gap_4]}>
      <BookOpen size={14} color={s.colorLink} />
      <Text numberOfLines={1} style={[s.flex1, s.fs_13, {color: s.colorLink}]}>
        {seo_ad_url}
      </Text>
      <ChevronRight size={14} color={s.colorLink} />
    </Touch>
  );
};

const Label = ({
  label: {title = '', show_type},
  invoice,
}: {
  label: {title?: string; show_type?: string | number};
  invoice: ReceivedOrder['invoice_status'];
}) => {
  // Comes first, so a label with `show_type` 2 is orange whatever its title is, even 发票.
  if (Number(show_type) === 2) return <OrderTag text={title} look="orange" />;
  if (title !== '发票') return <OrderTag text={title} />;
  // An invoice label tells how far the invoice is, worded for the receiving side; if there are no
  // words for that status, the plain title stays.
  return <OrderTag text={invoiceText(invoice, 'received') || title} look="blue" />;
};

/** One of several deliveries of a customer; leads to all of them. */
const SubscriptionTip = ({order, refreshList}: {order: ReceivedOrder; refreshList?: () => void}) => {
  // `order_id` goes along so that the page can mark the delivery from which it was opened, and
  // `refreshList` so that it can report back to this list.
  const {parent_id = '', order_id, baoyue_count} = order;
  const open = () => PushToPage('MonthlyFlowerOrderPage', {parent_id, order_id, callback: refreshList});
  return (
    <Touch role="link" onPress={open} style={[s.flexRow, s.aCenter, s.gap_4, styles.notice]}>
      <TriangleAlert size={14} color={s.colorTheme} />
      <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 18}]}>
        此订单是订阅鲜花订单，客户共订购{baoyue_count || '1'}笔。<Text style={s.c_t}>查看全部&gt;</Text>
      </Text>
    </Touch>
  );
};

/**
 * Delivered is left out on purpose: `Photos` handles that state first and shows other pictures for
 * it.
 */
const withFlowers = [OrderState.onTheWay, OrderState.finished, ...OrderStates.afterSale];
const Photos = ({order}: {order: ReceivedOrder}) => {
  const state = String(order.order_state);
  const isDelivered = state === OrderState.delivered;
  // A delivered order shows the photos of the handover, one on its way, finished or in after-sale
  // those taken before it left. In any other state the list is empty and the whole block is
  // dropped.
  const shown = isDelivered ? order.confirm_img_arr : withFlowers.includes(state) ? order.send_img_arr : [];
  const photos = recordsIn<OrderPhoto>(shown);
  if (!photos.length) return null;
  // Has one entry for each thumbnail, with a default picture where the address is missing. Leaving
  // such photos out would shift the positions, and a press would open the wrong one.
  const large = photos.map(({big_img_url}) => ({url: big_img_url || zq_image_default_url}));
  // The number is added only from the fourth photo on: 3 photos give the bare title, 4 give (4),
  // as a hint that the row can be scrolled.
  const title = isDelivered ? `送达现场实景图${photos.length > 3 ? `(${photos.length})` : ''}` : '多角度完工实拍图';
  return (
    <View style={s.gap_8}>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text style={[s.fs_13, s.fw_m, s.c_3, {flexShrink: 0}]}>{title}</Text>
        <Text numberOfLines={1} style={[s.fs_11, s.c_9, {flexShrink: 1}]}>
          {isDelivered ? '作为真实送达的依据' : '交易纠纷判赔凭证及实力水平展示'}
        </Text>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.gap_8}>
        {photos.map(({img_url, is_no_qualified}, at) => (
          <Touch
            key={at}
            role="imagebutton"
            label={`第${at + 1}张实拍图${isOn(is_no_qualified) ? '，可能不合格' : ''}`}
            onPress={() => showPictures(large, at)}
            style={styles.photo}
          >
            <PlaceholderImage url={img_url || zq_image_default_url} style={s.fill} />
            {isOn(is_no_qualified) && <Text style={styles.doubt}>可能不合格</Text>}
          </Touch>
        ))}
      </ScrollView>
    </View>
  );
};

/**
 * `photo` clips its content, so the strip that `doubt` lays over the lower edge follows the
 * rounded corners.
 */
const styles = StyleSheet.create({
  notice: {backgroundColor: '#FFF0F0', borderRadius: 8, padding: 8},
  photo: {width: 60, height: 60, borderRadius: 6, overflow: 'hidden'},
  doubt: {
    ...s.fs_10,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 16,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
