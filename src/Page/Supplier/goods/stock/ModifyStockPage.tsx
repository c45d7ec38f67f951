/*
 * Edits the stocks or the prices of all specs of one goods item, and saves them together. The
 * record as read is never altered: `typed` holds the changes by spec id, and `edited` lays them
 * over whichever record it is given. Single inputs and the batch sheet both end in `change`. What
 * is drawn comes from `specs`, the last read record with the changes on it. Saving reads the item
 * once more and lays the same changes over that, so untouched fields go out with their current
 * values.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {RadioMark} from '../../../../Component/Choice';
import {NumberBox} from '../../../../Component/forms';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {fresh} from '../../fresh';
import {contentText, gradeLabel, type HcGoodsSku, type HcGoodsSpu} from '../records';
import type {GoodsRoutes} from '../routes';
import {adjustPrice, adjustStock} from '../spec/adjust';
import {pricing, stocking} from '../spec/operations';
import {type BatchResult, HcSBatchSetModal} from './HcSBatchSetModal';
import {SetType} from './setType';
import {priceRange, total} from './sums';

/**
 * `fields` and `labels` belong together by index. The single-price or single-stock field comes
 * first and that of groups second, as in the batch sheet.
 */
const modes = {
  [SetType.Stock]: {
    title: '修改库存',
    heading: '规格库存',
    fields: ['stock', 'group_purchase_stock'],
    labels: ['当前库存：', '团购库存：'],
    kind: 'number',
  },
  [SetType.Price]: {
    title: '修改价格',
    heading: '规格价格',
    fields: ['goods_amount', 'group_purchase_amount'],
    labels: ['零售价：', '团购价：'],
    kind: 'price',
  },
} as const;
type Field = (typeof modes)[SetType]['fields'][number];
interface State {
  /**
   * Holds the exceptions, so all specs are ticked when the page opens.
   */
  unticked: string[];
  /** What was changed of each spec, by its id. */
  typed: Record<string, HcGoodsSku>;
}

/** All prices or all stocks of one goods item, changed one by one or many at once, and saved together. */
export default class ModifyStockPage extends RecordPage<GoodsRoutes['ModifyStockPage'], HcGoodsSpu, State> {
  state: State = {unticked: [], typed: {}};
  /**
   * A missing type means stock, and any other value than stock means price. `type`, `mode` and
   * `title` must stay in this order, for each is made from the one before.
   */
  private type: SetType = !this.params.type || this.params.type === SetType.Stock ? SetType.Stock : SetType.Price;
  private mode = modes[this.type];
  protected title = this.mode.title;
  private batch = createRef<HcSBatchSetModal>();

  protected load = () =>
    ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id: this.params.goods_common_id ?? ''});

  /**
   * Ids become text, so 5 and '5' find the same entry in `typed` and `unticked`.
   */
  private idOf = ({goods_id}: HcGoodsSku) => String(goods_id ?? '');
  private isTicked = (sku: HcGoodsSku) => !this.state.unticked.includes(this.idOf(sku));
  private toggle = (sku: HcGoodsSku) => {
    const id = this.idOf(sku);
    this.setState(({unticked}) => ({
      unticked: unticked.includes(id) ? unticked.filter(other => other !== id) : [...unticked, id],
    }));
  };

  /** The specs of `goods` with what was typed over them. */
  private edited = ({goods_info}: HcGoodsSpu, {typed} = this.state): HcGoodsSku[] =>
    recordsIn(goods_info).map(sku => ({...sku, ...typed[this.idOf(sku)]}));
  /**
   * Worked out anew at each use, from the record and `typed` as they are at that moment.
   */
  private get specs() {
    return this.edited(this.record.value ?? {});
  }
  /** What stays as it is goes on following the sales. */
  private change = (sku: HcGoodsSku, field: Field, value: HcGoodsSku[Field]) => {
    // A value equal to the one shown is not stored: leaving a field as it was must not pin its
    // stock. The updater form matters too, because a batch calls this once for each spec before
    // the state is renewed; built from `this.state`, each call would drop the change before it.
    const id = this.idOf(sku);
    if (String(value ?? '') !== String(sku[field] ?? ''))
      this.setState(({typed}) => ({typed: {...typed, [id]: {...typed[id], [field]: value}}}));
  };
  /**
   * `edited` makes new objects even when nothing was typed, so the two lists have to be compared
   * by content.
   */
  protected holdsWork(): boolean {
    return !isEqual(this.specs, recordsIn(this.record.value?.goods_info));
  }

  /**
   * The sheet opens only with at least one spec ticked; otherwise a toast asks for one.
   */
  private openBatch = () =>
    this.specs.some(this.isTicked) ? this.batch.current?._show() : toast('请选择需要修改的规格');
  /**
   * Code 1 in `set` puts the same number into all ticked specs and leaves `add` unread. Code 2
   * moves each stock by `count`, up for `add` 1 and down for 2, but not below 0: 3 lowered by 4
   * gives 0.
   */
  _batchSetStock = ({type, set, add, count}: BatchResult) => {
    const field = type === 1 ? 'stock' : 'group_purchase_stock';
    this.setTicked(field, value =>
      set === 1 ? Number(count) || 0 : adjustStock(value, {isRaised: add === 1, by: count}),
    );
  };
  /**
   * Here code 1 in `set` means per cent and 2 an amount. With `count` '8' and `add` 1, a price of
   * 16.80 becomes 18.14.
   */
  _batchSetPrice = ({type, set, add, count}: BatchResult) => {
    const field = type === 1 ? 'goods_amount' : 'group_purchase_amount';
    this.setTicked(field, value => adjustPrice(value, {isRaised: add === 1, isPercent: set === 1, by: count}));
  };
  /**
   * `next` gets the value with earlier changes in it, so batches build on each other: a stock of 5
   * lowered by 1 twice ends at 3.
   */
  private setTicked = (field: Field, next: (value: HcGoodsSku[Field]) => string | number) => {
    for (const sku of this.specs.filter(this.isTicked)) this.change(sku, field, next(sku[field]));
  };

  private save = () => {
    if (!this.canSave()) return;
    // Keeps the state of the moment of pressing. setState puts a new object in its place, so what
    // is typed while the item is read again does not slip into this save.
    const {state} = this;
    // Example: the page shows a stock of 120 and a group stock of 20, and only the latter is
    // changed, to 15. If the new read says 113, then 113 and 15 go out. Without a record from
    // `fresh`, its empty result is passed on and nothing is laid over it.
    const skus = async () => {
      const {goods_common_id = ''} = this.params;
      const now = await fresh(ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id}));
      return now && this.edited(now, state);
    };
    // Lets the page that opened this one know before this one closes.
    const done = () => {
      this.call('callback');
      this.close(1);
    };
    // `done` stands after the spread, so it takes the place of one that the operation might bring
    // along.
    if (this.type === SetType.Stock) void this.write({...stocking(skus), done});
    else void this.write({...pricing(skus), done});
  };

  /**
   * Head and inputs are separate, so an unticked spec can still be changed by hand; the tick
   * counts for batches only.
   */
  private drawSpec = (sku: HcGoodsSku) => {
    const {fields, labels, kind} = this.mode;
    const isTicked = this.isTicked(sku);
    const name = `${sku.goods_name ?? ''}${gradeLabel(sku)}${contentText(sku)}`;
    return (
      <View key={this.idOf(sku)} style={s.card}>
        <Touch role="checkbox" selected={isTicked} quick onPress={() => this.toggle(sku)} style={styles.head}>
          <RadioMark on={isTicked} />
          <Text style={[s.flex1, s.fs_14, s.fw_m, s.c_3]}>{name}</Text>
        </Touch>
        <View style={[s.flexRow, s.gap_12]}>
          {fields.map((field, at) => (
            <View key={field} style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_12, s.c_6]}>{labels[at]}</Text>
              <NumberBox
                label={`${name}${labels[at]}`}
                kind={kind}
                maxLength={undefined}
                selectTextOnFocus
                clearButtonMode="while-editing"
                value={sku[field]}
                onChange={text => this.change(sku, field, text)}
              />
            </View>
          ))}
        </View>
      </View>
    );
  };

  protected draw(data: HcGoodsSpu) {
    // The summary is drawn from these and not from `data`, so totals and price range follow the
    // typing before anything is saved.
    const {specs} = this;
    const [picture] = recordsIn(data.goods_media_info);
    const summary =
      this.type === SetType.Stock
        ? `总库存 ${total(specs, 'stock')}       团购库存 ${total(specs, 'group_purchase_stock')}`
        : `当前价格 ¥ ${priceRange(specs)}`;
    return (
      <>
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_12]}>
          <PlaceholderImage url={picture?.thumbnail} style={styles.picture} />
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
              {data.goods_name}
            </Text>
            <Text style={[s.fs_13, s.c_6]}>{summary}</Text>
          </View>
        </View>
        {specs.length > 0 && (
          <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3, s.ph_4]}>
            {this.mode.heading}
          </Text>
        )}
        {specs.map(this.drawSpec)}
        <HcSBatchSetModal
          ref={this.batch}
          type={this.type}
          callback={this.type === SetType.Stock ? this._batchSetStock : this._batchSetPrice}
        />
      </>
    );
  }
  protected foot() {
    return (
      <BottomActionBar
        data={[
          {name: '批量设置', isLined: true, callback: this.openBatch},
          {name: '确认', callback: this.save},
        ]}
      />
    );
  }
}

const styles = StyleSheet.create({
  picture: {width: 54, height: 54, borderRadius: 6},
  head: {...s.flexRow, ...s.aCenter, ...s.minH, gap: 8, paddingBottom: 4},
});
