/*
 * Draws the cards of the goods management list: `SpecCard` for a spec by itself, `GoodsCard` for a
 * goods item with its specs. Both build on `SpecRow`, and what the user taps goes out through the
 * `GoodsActions` that the list passes in. The cards change no goods themselves; the one state here
 * is whether a goods card is unfolded. New prices or stocks therefore show when the list passes
 * new records.
 */
import {ChevronDown, ChevronUp, Pencil} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {gradeLabel, type HcGoodsSku, type HcGoodsSpu} from '../records';
import {appliesTo, OpType, opWords} from '../spec/operations';
import {RowButton} from '../spec/RowButton';
import {SpecStatusTag} from '../spec/SpecLine';
import {InputType} from '../spec/sku';
import {SetType} from '../stock/setType';
import {priceRange} from '../stock/sums';

/** What the list does for its rows. */
export interface GoodsActions {
  /**
   * `SpecRow` offers this only for the types that `appliesTo` admits for the spec.
   */
  operate: (sku: HcGoodsSku, type: OpType) => void;
  /**
   * One method for price and stock; `type` tells which of the two was tapped.
   */
  modify: (sku: HcGoodsSku, type: InputType) => void;
  edit: (sku: HcGoodsSku) => void;
  openGoods: (goods: HcGoodsSpu) => void;
  /**
   * Gets the whole goods item, including specs that are still folded away.
   */
  setAll: (goods: HcGoodsSpu, type: SetType) => void;
}

/**
 * `label` names the action and the spec, `text` the value. They are joined for the touch label, as
 * the visible text alone can be the same for several specs.
 */
const Value = ({text, label, onPress}: {text: string; label: string; onPress: () => void}) => (
  <Touch label={`${label}，${text}`} onPress={onPress} hitSlop={4} style={styles.value}>
    <Text numberOfLines={1} style={[s.fs_13, s.fw_m, s.c_3, {flexShrink: 1}]}>
      {text}
    </Text>
    <Pencil size={11} color={s.color9} />
  </Touch>
);

/** A spec with its price and stock to change by a tap, and what else can be done with it. */
const SpecRow = ({sku, actions, hasName}: {sku: HcGoodsSku; actions: GoodsActions; hasName?: boolean}) => {
  // The defaults keep the word "undefined" out of the joined strings below.
  const {goods_name = '', goods_number, goods_number_unit = '', audit_content} = sku;
  // Inside a goods card the name already stands in the heading, so the grade and pieces suffice.
  const name = `${gradeLabel(sku)}${hasName ? goods_name : ''}`;
  // 10 with the unit 支 gives "10支"; a missing number gives nothing, not a lone unit.
  const pieces = goods_number ? `${goods_number}${goods_number_unit}` : '';
  // For the button labels, with the goods name even where the row does not show it, so that equal
  // buttons of several rows can be told apart.
  const of = `${goods_name}${gradeLabel(sku)}${pieces}`;
  // The buttons differ by spec: `appliesTo` filters the three operations, while changing the
  // price, the stock or the spec itself is offered in any state.
  return (
    <View style={s.gap_8}>
      <View style={[s.flexRow, s.gap_4]}>
        <Text style={[s.flex1, s.fs_13, s.c_3, {lineHeight: 19}]}>
          {name}
          {pieces}
        </Text>
        <SpecStatusTag status={sku.goods_status} />
      </View>
      {!!audit_content && <Text style={[s.fs_12, {color: '#E0393C', lineHeight: 17}]}>驳回原因：{audit_content}</Text>}
      <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
        <Value
          text={`¥${sku.goods_amount || '0.00'}`}
          label={`改价${of}`}
          onPress={() => actions.modify(sku, InputType.Price)}
        />
        <Value
          text={`库存${sku.stock || 0}`}
          label={`改库存${of}`}
          onPress={() => actions.modify(sku, InputType.Stock)}
        />
      </View>
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
        {[OpType.DeleteGoods, OpType.RemoveGoods, OpType.ShelfGoods]
          .filter(type => appliesTo(type, sku))
          .map(type => (
            <RowButton
              key={type}
              text={opWords[type]}
              label={`${opWords[type]}${of}`}
              muted={type === OpType.DeleteGoods}
              onPress={() => actions.operate(sku, type)}
            />
          ))}
        <RowButton text="编辑" label={`编辑${of}`} onPress={() => actions.edit(sku)} />
      </View>
    </View>
  );
};

/** One spec by itself. */
export const SpecCard = ({sku, actions}: {sku: HcGoodsSku; actions: GoodsActions}) => (
  <View style={[styles.card, s.flexRow, s.gap_8]}>
    <PlaceholderImage url={sku.thumbnail} style={styles.picture} />
    <View style={s.flex1}>
      <SpecRow sku={sku} actions={actions} hasName />
    </View>
  </View>
);

/** So many specs are seen before the others are unfolded. */
const FEW = 2;

/** A goods item with its specs. */
export const GoodsCard = ({goods, actions}: {goods: HcGoodsSpu; actions: GoodsActions}) => {
  const [isOpen, open] = useState(false);
  // The price range is taken from this full list, not from the specs in view.
  const specs = recordsIn(goods.goods_info);
  // The first picture stands for the item; with none, `picture` is undefined and the image gets no
  // url.
  const [picture] = recordsIn(goods.goods_media_info);
  // Held in a capitalised name because JSX takes lower-case tags for built-in elements.
  const Arrow = isOpen ? ChevronUp : ChevronDown;
  // Of five specs two are shown until unfolding, and then `slice` with an undefined end yields all
  // five. With two or fewer there is nothing to unfold and no toggle.
  return (
    <View style={[styles.card, s.gap_12]}>
      <Touch onPress={() => actions.openGoods(goods)} style={[s.flexRow, s.gap_8]}>
        <PlaceholderImage url={picture?.thumbnail} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 20}]}>
            {goods.goods_name}
          </Text>
          <Text style={[s.fs_13, s.fw_m, s.c_t]}>¥{priceRange(specs)}</Text>
        </View>
      </Touch>
      {specs.slice(0, isOpen ? undefined : FEW).map(sku => (
        <View key={sku.goods_id} style={styles.spec}>
          <SpecRow sku={sku} actions={actions} />
        </View>
      ))}
      {specs.length > FEW && (
        <Touch quick onPress={() => open(!isOpen)} style={[s.flexRow, s.center, s.gap_4, {minHeight: 32}]}>
          <Text style={[s.fs_12, s.c_6]}>{isOpen ? '收起' : `展开全部${specs.length}个规格`}</Text>
          <Arrow size={13} color={s.color6} />
        </Touch>
      )}
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
        <RowButton
          text="批量改库存"
          label={`批量改库存${goods.goods_name}`}
          onPress={() => actions.setAll(goods, SetType.Stock)}
        />
        <RowButton
          text="批量改价"
          label={`批量改价${goods.goods_name}`}
          onPress={() => actions.setAll(goods, SetType.Price)}
        />
      </View>
    </View>
  );
};

/**
 * `card` and `picture` serve both kinds of card, so a change here shows in each.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 8, marginTop: 8, padding: 10},
  picture: {width: 56, height: 56, borderRadius: 6},
  value: {
    ...s.flexRow,
    ...s.center,
    // Long amounts take a line each.
    flexGrow: 1,
    maxWidth: '100%',
    gap: 4,
    height: 32,
    paddingHorizontal: 6,
    borderRadius: 6,
    backgroundColor: '#F7F7F7',
  },
  spec: {...s.br_t, paddingTop: 10},
});
