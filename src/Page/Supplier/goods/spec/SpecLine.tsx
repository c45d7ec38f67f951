/*
 * Draws a spec as one block, with its picture on the left and name, state tag and values beside
 * it. SpecLine reads everything from the sku and keeps no state; the tag looks up its text and
 * colour by status. What a caller passes as children goes below the values.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import * as s from '../../../../style';
import {type HcGoodsSku, HcGoodsStatus, specName} from '../records';

/**
 * Each colour must be "#" with six digits, because the tag appends two more to it.
 */
const states: Record<number, [text: string, color: string]> = {
  [HcGoodsStatus.HadList]: ['上架中', s.colorHcTheme],
  [HcGoodsStatus.WaitList]: ['待上架', s.colorWarn],
  [HcGoodsStatus.Examine]: ['审核中', s.colorLink],
  [HcGoodsStatus.TurnDown]: ['被驳回', '#E0393C'],
};

/** How far a spec is; nothing for one that is not saved. */
export const SpecStatusTag = ({status}: {status?: number}) => {
  // A missing status becomes NaN, which finds no entry, so the tag is left out, as for an unknown
  // status.
  const [text, color] = states[Number(status)] ?? [];
  if (!text || !color) return null;
  // The added 14 is a hexadecimal opacity, 20 of 255 or about 8 percent: #E0393C gives the
  // background #E0393C14.
  return <Text style={[s.fs_11, styles.tag, {color, backgroundColor: `${color}14`}]}>{text}</Text>;
};

interface Props {
  sku: HcGoodsSku;
  /** Prices for groups too. */
  isWhole?: boolean;
  /**
   * Width and height of the picture, 56 when absent.
   */
  side?: number;
  /** Below the values. */
  children?: ReactNode;
}

/** A spec with its picture, state, price and stock. */
export const SpecLine = ({sku, isWhole, side = 56, children}: Props) => {
  const {thumbnail, goods_amount, stock} = sku;
  const {group_purchase_amount: groupPrice, group_purchase_stock: groupStock} = sku;
  // The texts also serve as keys, and their labels keep them apart even when the numbers are
  // equal. Group values need isWhole and a number above 0.
  const values = [
    `零售价：¥${goods_amount || '0.00'}`,
    `库存：${stock || '0'}`,
    ...(isWhole && Number(groupPrice) > 0 ? [`团购价：¥${groupPrice}`] : []),
    ...(isWhole && Number(groupStock) > 0 ? [`团购库存：${groupStock}`] : []),
  ];
  return (
    <View style={[s.flexRow, s.gap_8, s.flex1]}>
      <PlaceholderImage url={thumbnail} style={{width: side, height: side, borderRadius: 6}} />
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.gap_8]}>
          <Text style={[s.flex1, s.fs_14, s.fw_m, s.c_3, {lineHeight: 20}]}>{specName(sku)}</Text>
          <SpecStatusTag status={sku.goods_status} />
        </View>
        <View style={[s.flexRow, s.flexWrap]}>
          {values.map(text => (
            <Text key={text} style={[s.fs_12, s.c_6, styles.value]}>
              {text}
            </Text>
          ))}
        </View>
        {children}
      </View>
    </View>
  );
};

/**
 * A minimum width of half the line puts at most two values side by side; the rest wrap.
 */
const styles = StyleSheet.create({
  tag: {alignSelf: 'flex-start', lineHeight: 18, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden'},
  value: {minWidth: '50%', paddingRight: 8, lineHeight: 18},
});
