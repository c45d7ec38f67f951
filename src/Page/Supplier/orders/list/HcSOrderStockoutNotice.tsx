/*
 * Draws a warning strip that unfolds, on a tap, into a note on the refund and one line of text per
 * missing item. Whether it is open is local state, so it is folded again after a remount. The
 * goods pass through `recordsIn` and `lineOf` only while it is open.
 */
import {ChevronDown, Info} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcSStockoutGoods} from '../records';

/**
 * Grade "A", quantity 2 and unit "扎" end in "等级：A；缺货数量:2扎". Without a grade a space takes the
 * place of the second "；", and a missing quantity reads 0.
 */
const lineOf = ({goods_name = '', specifications = '', out_of_stock_quantity, goods_unit = ''}: HcSStockoutGoods) =>
  `商品名：${goods_name}；等级：${specifications}${specifications ? '；' : ' '}缺货数量:${out_of_stock_quantity || '0'}${goods_unit}`;

/** Says which goods of an order were missing; folded at first. */
export const HcSOrderStockoutNotice = ({data}: {data?: readonly HcSStockoutGoods[]}) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.box}>
      <Touch quick onPress={() => setIsOpen(!isOpen)} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Info size={13} color={s.colorWarn} />
        <Text style={[s.flex1, s.fs_12, styles.text]}>此订单存在缺货，点击查看</Text>
        <ChevronDown size={14} color={s.colorWarn} style={isOpen && {transform: [{rotate: '180deg'}]}} />
      </Touch>
      {isOpen && (
        <View style={[s.gap_4, s.mt_8]}>
          <Text style={[s.fs_12, s.c_6, styles.line]}>缺货商品已按原价退还至买家的账号</Text>
          {recordsIn(data).map((goods, at) => (
            <Text key={at} style={[s.fs_12, s.c_6, styles.line]}>
              {lineOf(goods)}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {backgroundColor: '#FFF8EC', borderRadius: 6, padding: 8},
  text: {color: '#B36A12'},
  line: {lineHeight: 18},
});
