/*
 * Draws one wish to change an order as a card. The order comes first, in a short form when
 * `ismobile` is on and through `Body` otherwise; below it stand the buttons whose flags are set in
 * `btn`, then the time, the wish and the reason it failed. A press on a button or on the card goes
 * out through the one `onAction` together with the row, so the card keeps no state and leaves the
 * consequences to its owner.
 */
import {CircleAlert, MapPin} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {GoodsRows} from '../../../Component/orders/GoodsRows';
import {OrderAttachments} from '../../../Component/orders/OrderAttachments';
import {OrderHead} from '../../../Component/orders/OrderHead';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {OrderTags} from '../../../Component/orders/OrderTags';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {type OrderEditButtons, type OrderEditRow, OrderEditStatus} from './edits';

/**
 * The order of these keys is the order of the buttons, as `shown` walks them. A flag added to
 * `OrderEditButtons` without a label here is a type error.
 */
const buttons = {
  is_refuse: '拒绝',
  is_agree: '同意',
  is_show: '查看修改详情',
  is_withdraw: '撤回修改申请',
  is_edit: '再次申请修改',
} satisfies Record<keyof OrderEditButtons, string>;
export type EditAction = keyof typeof buttons;

interface Props {
  /**
   * `memo` compares this by reference: a row changed in place would not be drawn again, a new
   * object is.
   */
  data: OrderEditRow;
  isReceive: boolean;
  /** The two stay the same functions. */
  onAction: (action: EditAction | 'open', edit: OrderEditRow) => void;
}

/** Kilometres between shop and receiver. */
function distanceText(distance: unknown): string {
  // A missing distance or text that is no number becomes 0, and 0 counts as unknown, as does
  // anything above 9999: '3.2' gives '3.2km', 12000 gives '未知'.
  const number = Number(distance) || 0;
  return number > 0 && number <= 9999 ? `${number}km` : '未知';
}

/** What is wished for, in one line. */
function wishText({edit_status, edit_name_txt}: OrderEditRow, isReceive: boolean): string {
  const isAgreed = String(edit_status) === OrderEditStatus.agreed;
  // For a wish about '贺卡' the shop reads '成功修改订单的贺卡' once it is agreed and '鲜花经销商申请修改订单的贺卡' in any
  // other state; the releaser reads '已修改订单的贺卡' and '已申请修改订单的贺卡'.
  const who = isReceive ? (isAgreed ? '成功' : '鲜花经销商申请') : isAgreed ? '已' : '已申请';
  return `${who}修改订单的${edit_name_txt}`;
}

/** A wish to change an order: the order, what is wished for, and the answers that are still open. */
export const OrderModifyCard = memo(({data, isReceive, onAction}: Props) => {
  // A row without `btn` gets no buttons instead of failing at the first flag.
  const {btn = {}, edit_status, refuse_msg} = data;
  const shown = (Object.keys(buttons) as EditAction[]).filter(flag => btn[flag]);
  const isOpen = String(edit_status) === OrderEditStatus.review;
  // Any status but `lapsed` is worded as a refusal; the word is seen only when there is a
  // `refuse_msg`.
  const why = String(edit_status) === OrderEditStatus.lapsed ? '失效' : '拒绝';
  return (
    <Touch card onPress={() => onAction('open', data)} style={[s.card, s.gap_8, {marginHorizontal: 8, marginTop: 8}]}>
      <OrderHead order={data} state={data.status_text} />
      {isOn(data.ismobile) ? (
        <>
          <OrderAttachments order={data} />
          <OrderPrice amount={data.order_amount} />
        </>
      ) : (
        <Body order={data} />
      )}
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
        {shown.map(flag => (
          <Button
            key={flag}
            small
            look="line"
            colors={flag === 'is_refuse' ? [s.color6] : undefined}
            text={buttons[flag]}
            onPress={() => onAction(flag, data)}
          />
        ))}
      </View>
      <View style={[s.br_t, s.gap_4, {paddingTop: 8}]}>
        <Text style={[s.fs_12, s.c_6]}>
          申请时间：{data.create_time}
          {isOpen && !!data.period_txt && `（${data.period_txt}）`}
        </Text>
        {!!data.edit_name_txt && (
          <View style={[s.flexRow, s.gap_4]}>
            <CircleAlert size={13} color={s.colorWarn} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, styles.wish]}>{wishText(data, isReceive)}</Text>
          </View>
        )}
        {!!refuse_msg && (
          <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
            {why}原因：{refuse_msg}
          </Text>
        )}
      </View>
    </Touch>
  );
});

/**
 * The distance is shown only with a `store_id` above 0; a missing one becomes NaN, which fails the
 * comparison as well. Missing goods count as 0.
 */
const Body = ({order}: {order: OrderEditRow}) => (
  <>
    <View style={s.gap_4}>
      <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
        {order.receive_address}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_6]}>
          {order.area_info}
        </Text>
        {Number(order.store_id) > 0 && (
          <>
            <MapPin size={12} color={s.color9} />
            <Text style={[s.fs_12, s.c_6]}>{distanceText(order.distance)}</Text>
          </>
        )}
      </View>
    </View>
    <View style={[s.flexRow, s.aCenter, s.between, s.br_t, {paddingTop: 8}]}>
      <Text style={[s.fs_12, s.c_9]}>{order.goods_info?.length ?? 0}件商品</Text>
      <OrderPrice amount={order.order_amount} />
    </View>
    <GoodsRows
      goods={order.goods_info}
      source={order.order_source_str}
      opensPictures
      labels={!!order.label?.length && <OrderTags texts={order.label} />}
    />
  </>
);

const styles = StyleSheet.create({wish: {color: s.colorWarn, lineHeight: 18}});
