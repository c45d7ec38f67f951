/*
 * Shows where an order goes, who sold it and when it was placed. The exported block first decides
 * between two layouts: a same-city order that is fetched gets PickupBlock, any other the delivery
 * section with its copy actions. Both are put together from Line and Value, and share Supplier,
 * OrderNumber and OrderTime. Supplier and OrderTime take the order spread into their props, so
 * their parameters are fields of the order itself. A deep comparison keeps an order with equal
 * contents from drawing again.
 */
import isEqual from 'fast-deep-equal';
import {Award} from 'lucide-react-native';
import {memo, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FactLink, Section} from '../../../../Component/Fact';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import {callMobile, copyAs} from '../../../../services/phone';
import * as s from '../../../../style';
import {dateFtt} from '../../../../util';
import {type HcOrderDetail, HcOrderType} from '../records';

/**
 * Order times are counted in seconds and Date wants milliseconds, so 90 becomes 90000. Zero or
 * undefined gives an empty text instead of a day in 1970.
 */
const dateOf = (seconds: number | undefined, format: string) =>
  seconds ? dateFtt(format, new Date(seconds * 1000)) : '';

/** A label of fixed width, a colon and what it says. */
const Line = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={[s.flexRow, styles.line]}>
    <Text style={[s.fs_14, s.c_6, styles.text, styles.label]}>{label}</Text>
    <Text style={[s.fs_14, s.c_6, styles.text]}>：</Text>
    <View style={[s.flex1, s.flexRow, s.gap_8]}>{children}</View>
  </View>
);
const Value = ({children}: {children: ReactNode}) => (
  <Text style={[s.flex1, s.fs_14, s.c_3, styles.text]}>{children}</Text>
);
/**
 * The default gives the copy action a string even when the order has no number.
 */
const OrderNumber = ({sn = ''}: {sn?: string}) => (
  <Line label="订单编号">
    <Value>{sn}</Value>
    <FactLink text="复制" onPress={() => copyAs('订单编号', sn)} />
  </Line>
);
const OrderTime = ({add_time}: HcOrderDetail) => (
  <Line label="下单时间">
    <Value>{dateOf(add_time, 'yyyy-MM-dd hh:mm:ss')}</Value>
  </Line>
);

/** When and from whom the buyer fetches it. */
const PickupBlock = ({order}: {order: HcOrderDetail}) => {
  // The phone line is left out when there is no number, so its link does not call an empty one.
  const {ziti_info, consignee_mobile, order_sn} = order;
  return (
    <Section title="自提信息">
      <Line label="自提时间">
        <Value>{ziti_info?.ziti_time}</Value>
      </Line>
      <Supplier {...order} />
      {!!consignee_mobile && (
        <Line label="预留电话">
          <FactLink text={consignee_mobile} onPress={() => void callMobile(consignee_mobile)} />
        </Line>
      )}
      <OrderNumber sn={order_sn} />
      <OrderTime {...order} />
    </Section>
  );
};

/**
 * Keyed by supplier_grade. The name is not drawn but read out as the label of the badge; the
 * colour tints the icon.
 */
const levels: Record<number, [name: string, color: string]> = {
  1: ['铜牌供应商', '#B0764A'],
  2: ['银牌供应商', '#8D97A5'],
  3: ['金牌供应商', '#E0A21B'],
};
const Supplier = ({order_list}: HcOrderDetail) => {
  // The seller is taken from the first entry of order_list. Without one the fields are undefined,
  // Number(undefined) > 0 is false, and with no name either nothing is drawn.
  const {supplier_id, supplier_name, supplier_grade} = order_list?.[0] ?? {};
  // A shop that sells its surplus, or a member who sells for a wholesaler, has no page at the mall.
  if (!(Number(supplier_id) > 0))
    return supplier_name ? (
      <Line label="卖        家">
        <Value>{supplier_name}</Value>
      </Line>
    ) : null;
  // A grade outside the table gives an empty list, so level is undefined and the badge is left out
  // while the link to the store stays. Number lets '2' find the same entry as 2.
  const [level, color] = levels[Number(supplier_grade)] ?? [];
  return (
    <Line label="供  应  商">
      <Touch
        hitSlop={8}
        onPress={() => PushToPage('HcStorePage', {supplier_id})}
        style={[s.flex1, s.flexRow, s.aCenter, s.gap_4]}
      >
        <Text numberOfLines={1} style={[s.fs_14, styles.text, styles.link]}>
          {supplier_name}
        </Text>
        {!!level && (
          <View accessible accessibilityLabel={level}>
            <Award size={16} color={color} />
          </View>
        )}
      </Touch>
    </Line>
  );
};

/** Where the order goes and who has sold it. What a supplier delivers can be copied for whoever brings it. */
export const HcOrderInfoBlock = memo(({order}: {order: HcOrderDetail}) => {
  // Both fields must be exactly these numbers, since === does not convert. Any other combination
  // goes on to the delivery layout.
  if (order.is_city_order === 1 && order.city_delivery_type === 2) return <PickupBlock order={order} />;
  const {province_name = '', city_name = '', area_name = '', address_info = ''} = order;
  const {consignee_name = '', consignee_mobile = '', order_sn = '', order_message = '', delivery_time = 0} = order;
  // The parts are joined without separators, as Chinese addresses are written. The defaults above
  // keep an undefined part from appearing as a word.
  const address = `${province_name}${city_name}${area_name}${address_info}`;
  const isRequirement = Number(order.order_type) === HcOrderType.require;
  // Empty parts are dropped before joining, so the copied text has no blank lines: with address,
  // name and order number but no phone or message it has three. The number and message are copied
  // for requirement orders too, although their lines are not drawn below.
  const all = [address, consignee_name, consignee_mobile, order_sn, order_message].filter(Boolean).join('\n');
  return (
    <Section title="订单信息" right={<FactLink text="一键复制" onPress={() => copyAs('订单信息', all)} />}>
      <Line label="收货地址">
        <Touch role="text" onLongPress={() => copyAs('收货地址', address)} style={s.flex1}>
          <Text style={[s.fs_14, s.c_3, styles.text]}>{address}</Text>
        </Touch>
      </Line>
      <Line label="收  货  人">
        <Touch role="text" onLongPress={() => copyAs('收货人姓名', consignee_name)}>
          <Text style={[s.fs_14, s.c_3, styles.text]}>{consignee_name}</Text>
        </Touch>
        <Touch
          hitSlop={8}
          onPress={() => consignee_mobile && void callMobile(consignee_mobile)}
          onLongPress={() => copyAs('收货人电话', consignee_mobile)}
        >
          <Text style={[s.fs_14, styles.text, styles.link]}>{consignee_mobile}</Text>
        </Touch>
      </Line>
      <Supplier {...order} />
      {!isRequirement && (
        <>
          <OrderNumber sn={order_sn} />
          <OrderTime {...order} />
        </>
      )}
      {delivery_time > 0 && (
        <Line label="发货时间">
          <Value>{dateOf(delivery_time, 'yyyy-MM-dd')}</Value>
        </Line>
      )}
      {!isRequirement && !!order_message && (
        <Line label="备       注">
          <Value>{order_message}</Value>
        </Line>
      )}
    </Section>
  );
}, isEqual);

/**
 * The minimum width of the labels lets the colons of short labels stand beneath each other. Text
 * and label share one line height, so a value that wraps stays level with its label on the first
 * line.
 */
const styles = StyleSheet.create({
  line: {paddingVertical: 5},
  text: {lineHeight: 20},
  label: {minWidth: 60},
  link: {color: s.colorLink},
});
