/*
 * Lists the specs of a goods item and takes each change of them one of two ways. For a draft a
 * change makes a new array that goes to `onChange`, and nothing is sent. For saved goods it goes
 * to the server, through the spec sheet, a `write` or `editSpec`; after the first two `callback`
 * lets the owner read the goods again. A batch setting passes through two sheets, one to choose
 * specs and one to enter values, and `chosen` carries the choice from the first to the second.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {FieldView} from '../../../../Component/forms';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {type HcGoodsSku, type HcGoodsSpu, HcGoodsStatus} from '../records';
import {HcSChooseGoodsModal} from '../spec/HcSChooseGoodsModal';
import {HcSkuEditModal} from '../spec/HcSkuEditModal';
import {applyBatch, HcSSpecBatchSetModal} from '../spec/HcSSpecBatchSetModal';
import {OpType, opWords, shelving} from '../spec/operations';
import {RowButton} from '../spec/RowButton';
import {SpecLine} from '../spec/SpecLine';
import {missingIn} from '../spec/sku';
import {isComplete} from './spu';

interface Props {
  data: HcGoodsSpu;
  /** The goods are saved: each change goes to the server at once. */
  isEdit: boolean;
  /** Runs when specs of goods that are not saved yet have changed. */
  onChange: (goods_info: HcGoodsSku[]) => void;
  /** Runs when a change of the specs has reached the server. */
  callback: () => unknown;
  /** Sends a batch setting of saved goods. It is reckoned from their present prices and stocks. */
  editSpec: (change: (sku: HcGoodsSku) => HcGoodsSku) => void;
  toEditBaseInfo: () => void;
}
/** So many are seen before the list is unfolded. */
const FEW = 3;

/** The specs of a goods item: added, changed one by one or all at once, put on sale and taken off. */
export class HcSSpecInfoView extends Acting<Props, {showMore: boolean}> {
  state = {showMore: false};
  private editor = createRef<HcSkuEditModal>();
  private chooser = createRef<HcSChooseGoodsModal>();
  private batch = createRef<HcSSpecBatchSetModal>();
  /**
   * Holds the records themselves and not their positions, so they can be found again by identity
   * or by `goods_id`. Nothing drawn depends on it, so it is not in the state.
   */
  private chosen: HcGoodsSku[] = [];

  private get specs() {
    return recordsIn(this.props.data.goods_info);
  }
  /**
   * Wraps an action: a draft lets it run at once, saved goods only when `isComplete` holds.
   * Otherwise the supplier is led to the basics and the action is dropped, to be tapped again
   * later. Class fields are set up from top to bottom, so this one has to stand above `add` and
   * `setBatch`, which call it during that.
   */
  private ready = (go: () => void) => async () => {
    const {isEdit, data, toEditBaseInfo} = this.props;
    if (!isEdit || isComplete(data)) return go();
    const question = {title: '商品基础信息待完善', text: '需完善基本信息后才能进行操作', ok: '去完善'};
    if (await this.confirm(question)) toEditBaseInfo();
  };

  /**
   * For a draft, name, kind and category are those from when the sheet opened, while `this.specs`
   * is read when the new spec is handed over, so it joins the list of that moment.
   */
  private add = this.ready(() => {
    const {data, isEdit, onChange, callback} = this.props;
    const {cate_id, goods_common_id, goods_type, goods_name} = data;
    if (isEdit) return this.editor.current?._editSpuAddSku({cate_id, goods_common_id, goods_type}, () => callback());
    this.editor.current?._show(cate_id, sku => onChange([...this.specs, {...sku, goods_name, goods_type, cate_id}]));
  });
  /** Opens the first spec that lacks something, and says what; false when there is none. */
  openIncomplete(): boolean {
    const {goods_type} = this.props.data;
    // The kind of the goods stands in for a spec that carries none; the spec's own comes later in
    // the spread and wins.
    const at = this.specs.findIndex(sku => missingIn({goods_type, ...sku}));
    if (at < 0) return false;
    // Counted from 1 for the reader: the spec at position 0 is called 规格1.
    toast(`规格${at + 1}：${missingIn({goods_type, ...this.specs[at]})}`);
    this.edit(this.specs[at]!, at);
    return true;
  }
  private edit = (sku: HcGoodsSku, at: number) =>
    this.editor.current?._editSku(sku, changed => {
      // Without a record there is nothing to put into the list, and the goods are read again. With
      // one, the spec is replaced by position, since new specs may have no `goods_id` to find them
      // by.
      if (!changed) return this.props.callback();
      this.props.onChange(this.specs.map((each, other) => (other === at ? changed : each)));
    });

  private remove = async (sku: HcGoodsSku, at: number) => {
    const {isEdit, onChange, callback} = this.props;
    const question = '确定删除该规格吗？';
    if (!isEdit) {
      if (await this.confirm(question)) onChange(this.specs.filter((_, other) => other !== at));
      return;
    }
    // Here the server has to delete it. `callback` serves as the reading afterwards, which is how
    // the owner notices that the goods went along with their last spec.
    const {goods_id = ''} = sku;
    void this.write({
      path: 'hcs_goods_delGoods',
      params: {goods_id},
      question,
      says: () => '已删除',
      fails: '操作失败',
      reload: callback,
    });
  };
  private shelve = (type: OpType, {goods_id = ''}: HcGoodsSku) =>
    void this.write({
      ...shelving(type, [goods_id]),
      question: `确认${opWords[type]}该规格？`,
      reload: this.props.callback,
    });

  private setBatch = this.ready(() => this.chooser.current?._show());

  private drawSpec = (sku: HcGoodsSku, at: number) => {
    // Decides on the buttons: a spec on sale (1) can be taken off but not deleted, a waiting one
    // (2) can be put on sale or deleted. In review (3), refused (4) or new, where the missing
    // status gives NaN, it can be edited and deleted.
    const status = Number(sku.goods_status);
    return (
      <View key={sku.goods_id ?? `new${at}`} style={styles.spec}>
        <SpecLine sku={sku} isWhole>
          {!!sku.audit_content && <Text style={[s.fs_12, styles.refused]}>被驳回原因：{sku.audit_content}</Text>}
        </SpecLine>
        <View style={styles.actions}>
          {status !== HcGoodsStatus.HadList && (
            <RowButton text="删除" muted onPress={() => void this.remove(sku, at)} />
          )}
          <RowButton text="编辑" onPress={() => this.edit(sku, at)} />
          {status === HcGoodsStatus.HadList && (
            <RowButton text="下架" onPress={() => this.shelve(OpType.RemoveGoods, sku)} />
          )}
          {status === HcGoodsStatus.WaitList && (
            <RowButton text="上架" onPress={() => this.shelve(OpType.ShelfGoods, sku)} />
          )}
        </View>
      </View>
    );
  };

  render() {
    const {specs} = this;
    const {isEdit, data, onChange, editSpec} = this.props;
    // Unfolded, the end of the slice is undefined, which means the whole list. Folded, 5 specs
    // show 3 of them; with 3 or fewer there is no button to unfold.
    const {showMore} = this.state;
    const Arrow = showMore ? ChevronUp : ChevronDown;
    return (
      <FieldView field="specs" style={s.card}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text accessibilityRole="header" style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
            规格信息
          </Text>
          {specs.length > 0 && <Button small text="批量设置" onPress={this.setBatch} />}
          <Button small text="新增规格" onPress={this.add} />
        </View>
        {specs.slice(0, showMore ? undefined : FEW).map(this.drawSpec)}
        {specs.length > FEW && (
          <Touch
            quick
            onPress={() => this.setState({showMore: !showMore})}
            style={[s.flexRow, s.center, s.minH, s.gap_4]}
          >
            <Text style={[s.fs_13, s.c_6]}>{showMore ? '收起' : '展开全部'}</Text>
            <Arrow size={14} color={s.color6} />
          </Touch>
        )}
        <HcSkuEditModal ref={this.editor} goods_type={data.goods_type} />
        <HcSChooseGoodsModal
          ref={this.chooser}
          data={specs}
          callback={chosen => {
            // Turns positions into records; a position that the list does not have yields an empty
            // array, which `flatMap` drops.
            this.chosen = chosen.flatMap(at => specs[at] ?? []);
            this.batch.current?._show();
          }}
        />
        <HcSSpecBatchSetModal
          ref={this.batch}
          callback={config => {
            const {chosen} = this;
            // Saved goods are read again before the change is applied, so their specs are other
            // objects and only the id can match them. In a draft two specs without an id would
            // both be undefined and count as the same, so `includes` compares the objects there.
            const isChosen = ({goods_id}: HcGoodsSku) => chosen.some(sku => sku.goods_id === goods_id);
            if (isEdit) editSpec(sku => (isChosen(sku) ? applyBatch(sku, config) : sku));
            else onChange(specs.map(sku => (chosen.includes(sku) ? applyBatch(sku, config) : sku)));
          }}
        />
      </FieldView>
    );
  }
}

const styles = StyleSheet.create({
  spec: {...s.border_b, paddingVertical: 12, gap: 8},
  actions: {...s.flexRow, ...s.flexWrap, ...s.jEnd, gap: 8},
  refused: {color: '#E0393C', backgroundColor: '#FFF0F0', padding: 6, borderRadius: 4, lineHeight: 18},
});
