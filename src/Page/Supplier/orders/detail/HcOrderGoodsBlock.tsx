/*
 * Draws the goods of an order as one section, with the total beneath when it is above zero. The
 * exported block picks one row layout for the whole order: the group layout, the plain one or the
 * one for requirements. All three build on Row, which places picture, name and price, and pass
 * their own lines in as children. The total is read from the order and not summed from the rows.
 * Orders are compared by content, so one that was read again with equal values does not redraw the
 * block.
 */
import isEqual from 'fast-deep-equal';
import {memo, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Section} from '../../../../Component/Fact';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import * as s from '../../../../style';
import {changeTwoDecimal_f, isOn, recordsIn} from '../../../../util';
import {gradeText} from '../../goods/records';
import {FlowerFacts} from '../FlowerFacts';
import {type HcOrderDetail, HcOrderType, type OrderGoods} from '../records';

/**
 * A missing, empty or zero number amount reads ¥0.00. Anything else is printed as it came, without
 * rounding, so '12.5' gives ¥12.5.
 */
const money = (amount: OrderGoods['goods_price']) => `¥${amount || '0.00'}`;

/** Picture, name, price and whatever else is told of one kind of goods. */
const Row = ({
  goods,
  size = 80,
  price,
  children,
}: {
  goods: OrderGoods;
  size?: number;
  price: ReactNode;
  children: ReactNode;
}) => {
  // With || an empty string falls back to the default picture too, which ?? would let through. The
  // thumbnail and the full view share this address, so a tap shows the same picture.
  const url = goods.goods_image || zq_image_default_url;
  return (
    <View style={[s.flexRow, s.gap_12, s.pv_8]}>
      <Touch role="imagebutton" label={`查看${goods.goods_name ?? '商品'}图片`} onPress={() => showPictures([{url}])}>
        <PlaceholderImage url={url} style={{width: size, height: size, borderRadius: 6}} />
      </Touch>
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.gap_8]}>
          <Text numberOfLines={2} style={[s.flex1, s.fs_14, s.fw_m, s.c_3, styles.line]}>
            {goods.goods_name}
          </Text>
          {price}
        </View>
        {children}
      </View>
    </View>
  );
};
const Count = ({goods}: {goods: OrderGoods}) => <Text style={[s.fs_13, s.c_6]}>x{goods.goods_number}</Text>;
/**
 * The first price is struck through. The callers decide what it is: PlainRow passes origin_price,
 * GroupRow goods_price.
 */
const Prices = ({before, paid}: {before: OrderGoods['origin_price']; paid: OrderGoods['goods_pay_price']}) => {
  return (
    <View style={[s.flexRow, s.gap_4]}>
      <Text style={[s.fs_12, s.c_9, styles.line, styles.before]}>{money(before)}</Text>
      <Text style={[s.fs_14, s.fw_m, s.c_t, styles.line]}>{money(paid)}</Text>
    </View>
  );
};

const PlainRow = ({goods, goods_type}: {goods: OrderGoods; goods_type?: number}) => {
  // The defaults keep the word "undefined" out of the joined texts. The two quantities need none:
  // Number(undefined) is NaN, which is not above zero, so the unit text or the stock-out line is
  // simply left out.
  const {specifications = '', goods_num, goods_unit_num = '', goods_unit = '', out_of_stock_quantity} = goods;
  return (
    <>
      <Row goods={goods} price={<Prices before={goods.origin_price} paid={goods.goods_pay_price} />}>
        <Text style={[s.fs_12, s.c_6]}>
          【{gradeText({specifications, goods_type})}】{Number(goods_num) > 0 && `${goods_unit_num}${goods_unit}`}
        </Text>
        <Count goods={goods} />
      </Row>
      {Number(out_of_stock_quantity) > 0 && (
        <Text style={[s.fs_12, s.ta_r, {color: s.colorWarn}]}>缺货*{out_of_stock_quantity}</Text>
      )}
    </>
  );
};
const GroupRow = ({goods, goods_type}: {goods: OrderGoods; goods_type?: number}) => {
  const {specifications = '', goods_unit_num = '', goods_unit = ''} = goods;
  return (
    <Row goods={goods} size={65} price={<Prices before={goods.goods_price} paid={goods.goods_pay_price} />}>
      <Text style={[s.fs_12, s.c_6]}>
        【{gradeText({specifications, goods_type})}】{goods_unit_num}
        {goods_unit}
      </Text>
      <Count goods={goods} />
    </Row>
  );
};
const RequirementRow = ({goods}: {goods: OrderGoods}) => {
  const {total_goods_amount, goods_unit_number = '', goods_unit = ''} = goods;
  // Either the finished text or false. Without a total above zero the price slot of Row gets
  // false, for which React draws nothing.
  const total = Number(total_goods_amount) > 0 && `¥ ${changeTwoDecimal_f(total_goods_amount)}`;
  return (
    <Row goods={goods} price={!!total && <Text style={[s.fs_14, s.fw_m, s.c_3, styles.line]}>{total}</Text>}>
      <FlowerFacts goods={goods} unit={`${goods_unit_number}${goods_unit}`} />
      <View style={[s.flexRow, s.between]}>
        <Text style={[s.fs_13, s.c_6]}>{money(goods.goods_pay_price)}</Text>
        <Count goods={goods} />
      </View>
    </Row>
  );
};

/** What was ordered, and what the goods come to. */
export const HcOrderGoodsBlock = memo(({order}: {order: HcOrderDetail}) => {
  const {order_goods, is_group_order, order_type, goods_type, total_goods_pay_price} = order;
  // The order of the checks matters: a group order gets GroupRow whatever its order_type says. The
  // type goes through Number because === would not match '1' with 1. Types other than normal end
  // in RequirementRow, which gets no goods_type as it shows no grade text of its own.
  const draw = (goods: OrderGoods, key: number) => {
    if (isOn(is_group_order)) return <GroupRow key={key} {...{goods, goods_type}} />;
    if (Number(order_type) === HcOrderType.normal) return <PlainRow key={key} {...{goods, goods_type}} />;
    return <RequirementRow key={key} goods={goods} />;
  };
  return (
    <Section title="商品信息">
      {recordsIn(order_goods).map(draw)}
      {Number(total_goods_pay_price) > 0 && (
        <Text style={[s.fs_13, s.c_6, s.ta_r, s.mt_8]}>
          花材总价：<Text style={[s.fs_16, s.fw_b, s.c_t]}>¥{total_goods_pay_price}</Text>
        </Text>
      )}
    </Section>
  );
}, isEqual);

const styles = StyleSheet.create({line: {lineHeight: 20}, before: {textDecorationLine: 'line-through'}});
