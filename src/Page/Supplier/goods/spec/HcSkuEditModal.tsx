/*
 * Shows one spec in a sheet and either hands the result back to the caller or writes it to the
 * server. Three entry methods go through open, which sets the mode and clears what the last
 * opening left; for a saved spec, load then fetches the current values. Inputs go through change
 * into state.data, while before and untouched keep earlier versions to compare with. save checks
 * the form and then takes the way that the mode asks for. Answers and delayed steps compare turn,
 * since the same sheet is opened again and again.
 */
import isEqual from 'fast-deep-equal';
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, checks, FormCard, FormFrame, FormRow, FromTo, TextRow} from '../../../../Component/forms';
import {type Picture, PictureGrid} from '../../../../Component/PictureGrid';
import {SheetModal} from '../../../../Component/SheetModal';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import {cents, recordsIn} from '../../../../util';
import {changedOn, fresh} from '../../fresh';
import type {GoodsOptions} from '../api';
import {CategoryType, type HcGoodsSku, unitsOf} from '../records';
import {InputType, inputs, isChanged, isReviewed, shownSku, skuRules} from './sku';

/**
 * Gets the spec in 'form' mode only; after a write to the server it is called without one.
 */
type Done = (sku?: HcGoodsSku) => void;
interface State {
  title: string;
  /**
   * The spec as the form has it now; it is replaced at each change and never altered in place.
   */
  data: HcGoodsSku;
}
/** 'form': the caller keeps the spec until its own form is sent; 'edit' and 'add' go to the server. */
type Mode = 'form' | 'edit' | 'add';

/** One spec of a goods item: its picture, prices, stock and what a piece holds. */
export class HcSkuEditModal extends Acting<{goods_type?: number}, State> {
  state: State = {title: '', data: {}};
  private sheet = createRef<SheetModal>();
  private form = createRef<FormFrame>();
  private grid = createRef<PictureGrid>();

  private mode: Mode = 'form';
  private done: Done = () => {};
  /** Id of the spec to edit, and the spec as the server has it. */
  private wanted: string | number = '';
  /**
   * Empty until load has succeeded, and it stays so in the modes 'form' and 'add'. In 'edit' mode
   * save takes a missing goods_id here as the sign that there is nothing to compare with yet.
   */
  private before: HcGoodsSku = {};
  /** The spec as the sheet has shown it first. */
  private untouched: HcGoodsSku = {};
  /** The grades and units that were loaded, and the category that they are for. */
  private options?: GoodsOptions & {of: string};
  /** Counts the openings, so that late answers to an earlier one change nothing. */
  private turn = 0;
  /**
   * Set once the server has taken the spec. Until the sheet is gone it stops a second sending, and
   * it turns off the question about unsaved changes.
   */
  private isSaved = false;
  /** The caller keeps the spec in a form of its own, and is given each change at once. */
  private isLive = false;

  /** Adds a spec to goods that are not saved yet. */
  _show = (cate_id: HcGoodsSku['cate_id'], done: Done): void =>
    this.open('form', '新增规格', {cate_id, goods_type: this.props.goods_type}, done);
  _editSku = (sku: HcGoodsSku, done: Done): void => {
    // A missing, empty or 0 id means that the server doesn't know the spec, so the caller's copy
    // is edited.
    if (!(Number(sku.goods_id) > 0)) {
      this.open('form', '规格详情', sku, done);
      // Has to come after open, which resets it to false.
      this.isLive = true;
      return;
    }
    // Opens with just the category and kind; the other values come from load, so an outdated copy
    // of the caller's is not edited.
    this.open('edit', '规格详情', {cate_id: sku.cate_id, goods_type: sku.goods_type}, done);
    // Kept so that save can ask again when the first load brought nothing.
    this.wanted = sku.goods_id ?? '';
    void this.load(this.wanted);
  };
  /** Adds one to goods that are saved. */
  _editSpuAddSku = (sku: HcGoodsSku, done: Done): void => this.open('add', '新增规格', sku, done);
  _hide = (): void => this.sheet.current?.hide();

  private open(mode: Mode, title: string, data: HcGoodsSku, done: Done) {
    // Counted up before setState, because the next render uses it as the key of the picture grid.
    this.turn++;
    // Taking data itself as untouched lets a sheet without changes close without a question.
    Object.assign(this, {mode, done, before: {}, untouched: data, isSaved: false, isLive: false});
    this.setState({title, data});
    this.sheet.current?.show();
    // Fetched ahead for the two choosers. A failure is not shown here, as offered tries again and
    // reports it.
    void this.loadOptions(data.cate_id);
  }
  private async loadOptions(of: HcGoodsSku['cate_id']): Promise<GoodsOptions | undefined> {
    const cate_id = String(of || '');
    // Without a category there is nothing to ask for.
    if (!cate_id) return undefined;
    if (this.options?.of === cate_id) return this.options;
    const {ok, data} = await this.latest('options', ask('hc_supplier_api_goods_initData', {cate_id}));
    // A failed answer also drops the options of the former category, so the next call asks again.
    this.options = ok && data ? {...data, of: cate_id} : undefined;
    return this.options;
  }
  /** Grades and units to choose from; they are asked for again when they did not come with the sheet. */
  private async offered(): Promise<GoodsOptions | undefined> {
    const options = await this.loadOptions(this.state.data.cate_id);
    if (!options) toast('数据获取失败，请稍后再试');
    return options;
  }
  private chooseGrade = async () => {
    const options = await this.offered();
    if (!options) return;
    const grades = recordsIn(options.grade_new_list);
    // A grade is recognised by its name, which is what the spec stores in specifications.
    const present = grades.find(({grade}) => grade === this.state.data.specifications);
    const offers = grades.map(value => ({value, label: value.grade}));
    // Closing the choice without picking leaves grade undefined, and the spec stays as it was.
    const {grade, min_length = '', max_length = ''} = (await this.oneOfMany('请选择规格', offers, {present})) ?? {};
    // A grade brings its own range of lengths, which replaces the one entered; without one the
    // lengths are emptied.
    if (grade) this.change({specifications: grade, min_length, max_length});
  };
  private chooseUnit = async () => {
    const options = await this.offered();
    if (!options) return;
    const units = unitsOf(options);
    // Compared as text, since an id may be a number on one side and a string on the other.
    const present = units.find(({value}) => String(value.attr_id) === String(this.state.data.goods_unit_id))?.value;
    const unit = await this.oneOfMany('请选择单位', units, {present});
    // The id marks the present choice when the units are offered again; the name is what the form
    // shows.
    if (unit) this.change({goods_unit_id: unit.attr_id, goods_number_unit: unit.attr_name});
  };
  private async load(goods_id: string | number) {
    const {turn} = this;
    const {ok, data} = await this.latest('sku', ask('hcs_supplier_api_GoodsNew_skuGoodsDetail', {goods_id}));
    // Drops an answer to an earlier opening, which would otherwise fill the sheet with another
    // spec. After a failure before stays empty, and save loads again.
    if (turn !== this.turn || !ok || !data) return;
    this.before = shownSku(data);
    this.untouched = this.before;
    this.setState({data: {...this.before}});
    // Uses the category that the server gives; if it is the one already loaded, no second request
    // is made.
    void this.loadOptions(data.cate_id);
  }

  /**
   * Runs done after the state was set, so a live caller gets the whole spec with this change in
   * it.
   */
  private change = (part: HcGoodsSku) =>
    this.setState(
      ({data}) => ({data: {...data, ...part}}),
      () => this.isLive && this.done(this.state.data),
    );
  private get isFlower() {
    // The spec's own kind goes first; the one from the props fills in when it has none.
    return Number(this.state.data.goods_type ?? this.props.goods_type) === CategoryType.Flowers;
  }

  private save = () => {
    const {data} = this.state;
    if (this.isSaved) return toast('数据提交中...');
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    if (this.mode === 'edit' && !this.before.goods_id) {
      void this.load(this.wanted);
      return toast('数据加载中，请稍候');
    }
    // The kind is filled in for the check alone and is not added to the data that is sent.
    if (!checks(skuRules({...data, goods_type: data.goods_type ?? this.props.goods_type}), this.form.current)) return;
    if (this.mode === 'form') return this.sheet.current?.hide(() => this.done(data));
    // Taken now, because the fields may belong to another opening by the time the write's
    // functions run.
    const {before, turn} = this;
    const isNew = this.mode === 'add';
    // An edit that changes nothing closes the sheet without a request.
    if (!isNew && !isChanged(data, before)) return this._hide();
    const {goods_id = ''} = before;
    void this.write({
      path: 'hcs_supplier_api_GoodsNew_editSkuGoods',
      about: `规格${data.specifications || ''}`,
      ...(isNew
        ? added(data, {
            // Tells how to read the specs of these goods and how to know the new one among them:
            // by the same name and the same price. Prices are compared in cents, so that the way
            // they are written makes no difference.
            list: () => ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id: data.goods_common_id ?? ''}),
            rows: ({goods_info}) => goods_info,
            id: ({goods_id}) => goods_id,
            is: (row, sent) =>
              (row.specifications || '') === (sent.specifications || '') &&
              cents(row.goods_amount) === cents(sent.goods_amount),
          })
        : {
            // Reads the spec once more at sending, so that changedOn has the present values
            // besides those first loaded and those in the form. If they can't be read, the result
            // is not a set of params.
            params: async () => {
              const now = await fresh(ask('hcs_supplier_api_GoodsNew_skuGoodsDetail', {goods_id}));
              return now && changedOn(shownSku(now), before, data);
            },
          }),
      says: () => (isReviewed(data, before) ? '保存并提审' : '保存成功'),
      fails: '编辑失败',
      done: () => {
        // Set before done, because the caller may draw the page anew at once.
        this.isSaved = true;
        this.done();
        // The sheet may have been opened for another spec meanwhile; then turn differs and it
        // stays open.
        this.after(1, () => turn === this.turn && this._hide());
      },
    });
  };

  private field(type: InputType, label: string, required?: boolean) {
    const {field, kind, maxLength, isAboveZero} = inputs[type];
    // Virtual sales of 0 are shown as an empty box. Fields that must be above zero are emptied
    // only on leaving them, since "0.5" begins with "0".
    const value = this.state.data[field];
    return (
      <TextRow
        label={label}
        required={required}
        field={type}
        placeholder={`请输入${label.replace('(kg)', '')}`}
        kind={kind}
        maxLength={maxLength}
        value={type === InputType.DefaultSale && !(Number(value) > 0) ? '' : value}
        onChange={text => this.change({[field]: text})}
        onBlur={() => isAboveZero && value && !(Number(value) > 0) && this.change({[field]: ''})}
      />
    );
  }

  render() {
    const {title, data} = this.state;
    const {isFlower} = this;
    const {thumbnail = '', thumbnail_id = '', goods_number_unit} = data;
    // A picture counts only with its id, which the grid carries as name; taking it away empties
    // both fields.
    const picture: Picture[] = thumbnail_id ? [{url: thumbnail, name: thumbnail_id}] : [];
    return (
      <SheetModal
        ref={this.sheet}
        title={title}
        asksFirst={!this.isLive && !this.isSaved && !isEqual(data, this.untouched)}
        style={{height: s.SCREEN_HEIGHT * 0.85, paddingBottom: 0}}
      >
        <FormFrame ref={this.form} isInSheet foot={<BottomActionBar data={[{name: '保存', callback: this.save}]} />}>
          <FormCard>
            <FormRow label="商品图片" required field="thumbnail" isLong>
              <PictureGrid
                key={this.turn}
                ref={this.grid}
                byHost="mall"
                max={1}
                side={64}
                pictures={picture}
                onChange={([one]) => this.change({thumbnail: one?.url ?? '', thumbnail_id: one?.name ?? ''})}
                style={{paddingVertical: 8}}
              />
            </FormRow>
            {this.field(InputType.Price, '零售价', true)}
            {this.field(InputType.Stock, '库存', true)}
            {this.field(InputType.GroupPrice, '团购价')}
            {this.field(InputType.GroupStock, '团购库存')}
          </FormCard>
          <FormCard>
            {isFlower ? (
              <ChoiceRow
                label="规格"
                required
                field="spec"
                value={data.specifications}
                placeholder="请选择花材规格"
                onPress={this.chooseGrade}
              />
            ) : (
              this.field(InputType.Spec, '规格名', true)
            )}
            {this.field(InputType.Weight, '重量(kg)', true)}
            <TextRow
              label="单位"
              required
              field="unit"
              kind="positiveInteger"
              maxLength={inputs.unit.maxLength}
              placeholder="请输入单位数量"
              value={data.goods_number}
              onChange={goods_number => this.change({goods_number})}
              right={
                <Touch quick onPress={this.chooseUnit} style={[s.flexRow, s.aCenter, s.minH, s.gap_4]}>
                  <Text style={[s.fs_14, goods_number_unit ? s.c_3 : s.c_9]}>{goods_number_unit || '请选择单位'}</Text>
                  <ChevronDown size={14} color={s.color9} />
                </Touch>
              }
            />
            {isFlower && (
              <FormRow label="长度(cm)" required field="length">
                <FromTo
                  from={data.min_length}
                  to={data.max_length}
                  kind="positiveInteger"
                  maxLength={inputs.length.maxLength}
                  follows
                  onChange={end => this.change('from' in end ? {min_length: end.from} : {max_length: end.to})}
                />
              </FormRow>
            )}
          </FormCard>
          <FormCard>
            {this.field(InputType.Advantages, '优点')}
            {this.field(InputType.Disadvantages, '缺点')}
            {this.field(InputType.DefaultSale, '虚拟销量')}
          </FormCard>
        </FormFrame>
      </SheetModal>
    );
  }
}
