/*
 * Draws one row of goods to choose for a group-buy, with its normal price and stock above and its
 * group terms below. The row holds no state: the parent says whether it is selected and handles
 * choosing and editing. Whether there is stock decides between a row that reacts and one that only
 * informs.
 */
import {Minus, Pencil} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../../Component/Choice';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import {contentText, gradeText, type HcGoodsSku, specName} from '../../goods/records';

interface Props {
  data: HcGoodsSku;
  isSelect: boolean;
  /**
   * Called from the whole row and from the round mark alike, so it has to suit both.
   */
  select: () => void;
  edit: () => void;
}

/** Goods to pick for a group-buy; those without stock only show. */
export const HcSGroupGoodsItem = ({data, isSelect, select, edit}: Props) => {
  const {color, c_t} = useTheme();
  // Looks at the normal stock, not the group stock. Missing, zero or unreadable stock gives false,
  // and then the row has no press handler, a grey minus replaces the mark, and the edit button is
  // left out.
  const isThere = Number(data.stock) > 0;
  // Group terms may still be unset: a stock of 0 reads 未设置, and a price of "0.00" is not shown.
  // Neither prevents choosing the goods here.
  const {group_purchase_amount: price, group_purchase_stock: stock} = data;
  return (
    <Touch
      role="checkbox"
      selected={isSelect}
      quick
      card
      label={specName(data)}
      onPress={isThere ? select : undefined}
      style={styles.row}
    >
      <View style={[s.flexRow, s.gap_8]}>
        <PlaceholderImage url={data.thumbnail} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={3} style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 19}]}>
            {data.goods_name}
            <Text style={[s.fs_12, s.fw_n, s.c_6]}>
              {' '}
              {gradeText(data)}
              {contentText(data)}
            </Text>
          </Text>
          <Text style={[s.fs_12, s.c_9]}>{data.goods_category}</Text>
          <Text style={[s.fs_12, s.c_6]}>
            原价：¥ {data.goods_amount || '0.00'}
            {'    '}库存：{data.stock || '0'}
          </Text>
        </View>
        {isThere ? (
          <Touch
            role="checkbox"
            selected={isSelect}
            quick
            label={`选择${specName(data)}`}
            hitSlop={10}
            onPress={select}
          >
            <RadioMark on={isSelect} />
          </Touch>
        ) : (
          <View style={[s.center, styles.none]}>
            <Minus size={12} color={s.colorW} strokeWidth={3} />
          </View>
        )}
      </View>
      <View style={[s.flexRow, s.aCenter, s.gap_8, {minHeight: 24}]}>
        <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 18}]}>
          团购库存：{Number(stock) > 0 ? stock : '未设置'}
          {Number(price) > 0 && (
            <>
              {'  '}团购价：<Text style={s.c_t}>¥{price}</Text>
            </>
          )}
        </Text>
        {isThere && (
          <Touch label={`编辑${specName(data)}`} hitSlop={8} onPress={edit} style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Pencil size={12} color={color} />
            <Text style={[s.fs_12, c_t]}>编辑</Text>
          </Touch>
        )}
      </View>
    </Touch>
  );
};

/**
 * The radius of `none` is half its side of 18, which makes the grey mark a circle.
 */
const styles = StyleSheet.create({
  row: {...s.bgc_w, ...s.border_b, padding: 10, gap: 8},
  picture: {width: 65, height: 65, borderRadius: 6},
  none: {width: 18, height: 18, borderRadius: 9, backgroundColor: '#D5D5D5'},
});
