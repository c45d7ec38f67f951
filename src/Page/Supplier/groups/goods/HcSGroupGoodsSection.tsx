/*
 * Draws the goods part of the group-buy form: the kind of goods, the rows with their buttons, and
 * the ways to add more. It keeps no list of its own; the rows are read from `data.goods_list`, and
 * a change builds a new list and sends it up through `change`, after which the new props redraw
 * the section. Prices can change from the dialog here or from the library page, and both ways end
 * in `edited`.
 */
import {Check, Plus} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {FieldView, FormCard} from '../../../../Component/forms';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn, twoDigits} from '../../../../util';
import {isAmong} from '../../goods/library/GoodsLibrary';
import {CategoryType, gradeText, kindOf} from '../../goods/records';
import {RowButton} from '../../goods/spec/RowButton';
import type {HcsGroupGoods, HcsGroupPurchase} from '../records';
import {HcSGroupGoodsEditModal} from './HcSGroupGoodsEditModal';

/**
 * `change` receives just the fields that differ, such as `goods_list` alone, so its owner has to
 * merge them into the group-buy and not put them in its place.
 */
interface Props {
  data: HcsGroupPurchase;
  change: (part: HcsGroupPurchase) => void;
}
const kinds = [
  {value: CategoryType.Flowers, label: '花材'},
  {value: CategoryType.Packing, label: '耗材'},
];

/** The goods of a group-buy in their order, each with its group price. */
export class HcSGroupGoodsSection extends Acting<Props> {
  /**
   * Read from the props at each use. Callbacks that run long after they were made, such as those
   * given to the library page, thus work on the current list and not on an old copy.
   */
  private get goods() {
    return recordsIn(this.props.data.goods_list);
  }
  private set = (goods_list: HcsGroupGoods[]) => this.props.change({goods_list});

  /**
   * Removes by place and not by id, so one row goes even if an id is absent or occurs twice.
   */
  _deleteGoods = (_goods: HcsGroupGoods, at: number): void => this.set(this.goods.filter((_, place) => place !== at));
  /**
   * Moving up is the same swap seen from the row above: for place 2 it swaps places 1 and 2. At
   * place 0 it asks for place -1, where there is no record, and nothing changes.
   */
  _upMove = (goods: HcsGroupGoods, at: number): void => this._downMove(this.goods[at - 1] ?? goods, at - 1);
  /** Changes places with the one below. */
  _downMove = (_goods: HcsGroupGoods, at: number): void => {
    const {goods} = this;
    // With [a, b, c] and place 0 this gives b, a and then the rest from place 2, so [b, a, c]. For
    // the last row `lower` is undefined and the list stays as it is.
    const [upper, lower] = [goods[at], goods[at + 1]];
    if (upper && lower) this.set([...goods.slice(0, at), lower, upper, ...goods.slice(at + 2)]);
  };
  /**
   * The dialog gives back just the terms, or nothing when it is dismissed. They are laid over the
   * goods so that `edited` also gets the id it searches by.
   */
  _editGoods = async (goods: HcsGroupGoods): Promise<void> => {
    const terms = await this.dialog(HcSGroupGoodsEditModal, {goods});
    if (terms) this.edited({...goods, ...terms});
  };
  /**
   * Takes over the group price and the group stock and leaves the other fields of the row alone.
   * The library page calls this too, with a library record, whose name or picture must not replace
   * what the form holds.
   */
  private edited = ({goods_id = '', group_purchase_amount, group_purchase_stock}: HcsGroupGoods) =>
    this.set(
      this.goods.map(each =>
        isAmong([goods_id], each) ? {...each, group_purchase_amount, group_purchase_stock} : each,
      ),
    );

  private add = () => {
    const {goods_type} = this.props.data;
    // The library page gets the list as it is now, to mark what is already in, and two ways back:
    // `edited` may be called while that page is still open, `callback` gets the newly chosen
    // goods. Without a kind in the form, flowers are offered.
    PushToPage('HcSGroupGoodsPage', {
      goods_type: goods_type || CategoryType.Flowers,
      selectGoods: this.goods,
      edited: this.edited,
      callback: chosen => {
        // Ids are compared as text, so 9004 and "9004" count as the same goods. What is in the
        // form already keeps its row and its price, and the rest is put at the end in the order of
        // choosing.
        const known = new Set(this.goods.map(({goods_id}) => String(goods_id)));
        this.set([...this.goods, ...chosen.filter(({goods_id}) => !known.has(String(goods_id)))]);
      },
    });
  };

  private drawGoods = (goods: HcsGroupGoods, at: number) => {
    const {length} = this.goods;
    // An idle button stays in its place, muted, and its press does nothing, so the row does not
    // shift at the ends of the list. The place in the label tells equal buttons apart: "下移01"
    // belongs to the first row.
    const button = (text: string, act: (goods: HcsGroupGoods, at: number) => unknown, isIdle = false) => (
      <RowButton
        text={text}
        label={`${text}${twoDigits(at + 1)}`}
        muted={isIdle || text === '删除'}
        onPress={() => !isIdle && void act(goods, at)}
      />
    );
    // With a single row there is nothing to swap, so the two moving buttons are left out. With
    // more, the first row cannot go up and the last cannot go down.
    return (
      <View key={goods.goods_id ?? at} style={styles.goods}>
        <View style={[s.flexRow, s.gap_8]}>
          <PlaceholderImage url={goods.thumbnail} style={styles.picture} />
          <View style={[s.flex1, s.gap_4]}>
            <View style={[s.flexRow, s.gap_8]}>
              <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.fw_m, s.c_3]}>
                {goods.goods_name}
                <Text style={[s.fs_12, s.fw_n, s.c_6]}> {gradeText(goods)}</Text>
              </Text>
              <Text style={[s.fs_14, s.fw_b, this.theme.c_t]}>{twoDigits(at + 1)}</Text>
            </View>
            <Text style={[s.fs_12, s.c_9]}>{goods.goods_category}</Text>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Text style={[s.fs_11, s.c_6, styles.chip]}>库存：{goods.group_purchase_stock || '0'}</Text>
              <Text style={[s.fs_15, s.fw_b, s.c_t]}>
                ¥{goods.group_purchase_amount || '0'}
                <Text style={[s.fs_12, s.fw_n, s.c_9]}>
                  {' '}
                  {goods.goods_number}
                  {goods.goods_number_unit}
                </Text>
              </Text>
            </View>
          </View>
        </View>
        <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
          {button('删除', this._deleteGoods)}
          {length > 1 && button('上移', this._upMove, at === 0)}
          {length > 1 && button('下移', this._downMove, at === length - 1)}
          {button('编辑', this._editGoods)}
        </View>
      </View>
    );
  };

  render() {
    const {data, change} = this.props;
    const {goods} = this;
    const {color, c_t} = this.theme;
    // Choosing the other kind sends the new kind and an empty list in one change, so goods of the
    // former kind never stay under the new one. Pressing the current kind must do nothing, or it
    // would empty the list.
    const kind = kindOf(data.goods_type);
    return (
      <FormCard title="团购商品" required>
        <FieldView field="goods" style={styles.whole}>
          <View style={[s.flexRow, s.gap_12]}>
            {kinds.map(({value, label}) => (
              <Touch
                key={value}
                role="radio"
                selected={value === kind}
                quick
                onPress={() => value !== kind && change({goods_type: value, goods_list: []})}
                style={[styles.kind, value === kind && {borderColor: color}]}
              >
                <Text style={[s.fs_14, value === kind ? [s.fw_m, c_t] : s.c_6]}>{label}</Text>
                {value === kind && (
                  <View style={[s.center, styles.mark, {backgroundColor: color}]}>
                    <Check size={10} color={s.colorW} strokeWidth={3} />
                  </View>
                )}
              </Touch>
            ))}
          </View>
          {goods.length > 0 ? (
            <>
              <Text style={[s.fs_14, s.fw_m, s.c_3, s.mt_12]}>编辑商品</Text>
              {goods.map(this.drawGoods)}
            </>
          ) : (
            <View style={[s.center, s.gap_4, s.pv_24]}>
              <Text style={[s.fs_14, s.c_6]}>请至少设置一个商品</Text>
              <Text style={[s.fs_12, s.c_9]}>（点击下方按钮添加商品）</Text>
            </View>
          )}
          <View style={[s.flexRow, s.aCenter, s.between, s.br_t, styles.add]}>
            <Touch onPress={() => PushToPage('HcSSelectGoodsPage', {type: kind})} style={[s.jCenter, s.minH]}>
              <Text style={[s.fs_14, s.c_3]}>添加新商品</Text>
            </Touch>
            <Touch onPress={this.add} style={[s.flexRow, s.aCenter, s.gap_4, styles.library, {borderColor: color}]}>
              <Plus size={14} color={color} />
              <Text style={[s.fs_13, c_t]}>去商品库添加</Text>
            </Touch>
          </View>
        </FieldView>
      </FormCard>
    );
  }
}

/**
 * In `whole` the negative margin and the equal padding cancel out for the content, while the box
 * itself reaches 12 further on both sides. `kind` hides its overflow so that the check mark in the
 * corner follows the rounded edge.
 */
const styles = StyleSheet.create({
  whole: {marginHorizontal: -12, paddingHorizontal: 12, paddingTop: 12},
  kind: {
    ...s.flex1,
    ...s.center,
    height: 44,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#E5E5E5',
    overflow: 'hidden',
  },
  mark: {position: 'absolute', right: 0, bottom: 0, width: 18, height: 16, borderTopLeftRadius: 8},
  goods: {...s.border_b, paddingVertical: 12, gap: 10},
  picture: {width: 64, height: 64, borderRadius: 6},
  chip: {...s.border, borderRadius: 4, paddingHorizontal: 6, lineHeight: 18, overflow: 'hidden'},
  add: {paddingVertical: 6},
  library: {height: 32, paddingHorizontal: 12, borderRadius: 16, borderWidth: 1},
});
