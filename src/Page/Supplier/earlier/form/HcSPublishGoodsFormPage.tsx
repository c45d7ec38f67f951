/*
 * Publishes new goods or changes saved ones, all specs at once. With an id it loads the detail and
 * then the options of its category; without one it loads the options and offers a template. The
 * state holds the rows as entered or loaded, and the `rows` getter completes them for drawing,
 * changing and sending alike. `send` waits for the ids of named properties, checks and writes. For
 * saved goods `onSaved` reads them again and lays only the user's changes over what is there now.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {CountedText, FieldView, FormCard, FormPage, FormRow, TextRow} from '../../../../Component/forms';
import {FailedArea, LoadStateView} from '../../../../Component/LoadStateView';
import {type Picture, PictureGrid} from '../../../../Component/PictureGrid';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {changedOn, FREE, fresh} from '../../fresh';
import type {GoodsOptions} from '../../goods/api';
import {FreeShipping} from '../../goods/FreeShipping';
import {SuggestedNotes} from '../../goods/publish/BasicBlocks';
import {newGoods} from '../../goods/publish/spu';
import {type Amount, CategoryType, kindOf, unitsOf} from '../../goods/records';
import type {EarlierGoods, EarlierGoodsDetail, HcGoodsSonItem, SentGoods} from '../records';
import type {EarlierRoutes} from '../routes';
import {HcSGoodsSpecRow} from './HcSGoodsSpecRow';
import {completed, gradeType, rowRules} from './sonItem';

/**
 * Held when a row is added by hand; rows that come from the server are not counted against it.
 */
const MOST_ROWS = 15;
const MOST_PICTURES = 5;
const notes = [
  '1、当日16点之前下单，当日发货，16点之后下单，次日发货。',
  '2、发货后72小时内送货上门，节假日等特殊时期稍有24小时左右延迟',
  '3、花材到店4小时内如有破损情况及时拍照联系客服。',
  '4、鲜切花下单即采，不接受退款退货。',
].join('\n');

/** A stored picture is sent back by its number. */
interface StoredPicture extends Picture {
  /**
   * Not set for a picture chosen on this page, which is sent by its `name` instead.
   */
  id?: string | number;
}
interface State {
  kind: CategoryType;
  options: GoodsOptions;
  /** Of goods that are changed. */
  detail?: EarlierGoodsDetail;
  /**
   * Null while the detail is being read and words once that failed; `fields` chooses between the
   * loading view and the retry by it.
   */
  failure: string | null;
  goods_name: string;
  search_keyword: string;
  purchase_notes: string;
  main: StoredPicture[];
  banners: StoredPicture[];
  /**
   * Read these through the `rows` getter, which fills in what follows from the options and the
   * saved detail.
   */
  rows: HcGoodsSonItem[];
  free: {is_exempt?: number; exempt_nums?: Amount};
}

type Extras = Pick<State, 'main' | 'banners' | 'free'>;
/** The pictures and the free shipping of saved goods. */
const extrasOf = ({goods_son_info, goods_image: images = {}}: EarlierGoodsDetail): Extras => {
  const {goods_common_img: main, goods_common_img_url: url} = images;
  // Free shipping stands on the specs in the answer, so the first one speaks for the whole goods;
  // without specs it counts as off.
  const [first] = recordsIn(goods_son_info?.goods_list);
  return {
    // The large ones, for a tap shows them over the whole screen.
    main: main && url ? [{name: main, url: images.goods_common_img_url_big || url, id: images.goods_image}] : [],
    banners: recordsIn(images.goods_common_img_list).flatMap(({img, img_url, img_url_big, resource_id}) =>
      img && img_url ? [{name: img, url: img_url_big || img_url, id: resource_id}] : [],
    ),
    free: {is_exempt: Number(first?.is_exempt) || 0, exempt_nums: first?.exempt_nums ?? 0},
  };
};
/** A picture may move from the one to the other. */
const PICTURES = ['goods_image', 'goods_banners'];
/**
 * A stored picture with id 12 goes as '12' and a new one as its name. The main picture is sent as
 * one string, the others as a list.
 */
const sentExtras = ({main, banners, free}: Extras) => {
  const stored = main.flatMap(({id}) => id || []);
  return {
    goods_image: (stored.length ? stored : main.map(({name}) => name)).join(),
    goods_banners: banners.map(({id, name}) => id || name),
    is_exempt: Number(free.is_exempt) || 0,
    exempt_nums: free.exempt_nums ?? 0,
  };
};

/** Publishes or changes goods on one page, all specs at once. */
export default class HcSPublishGoodsFormPage extends FormPage<EarlierRoutes['HcSPublishGoodsFormPage'], State> {
  /**
   * Empty for new goods, and also for an id of 0 or one that is no number. The rest of the page
   * tells changing from publishing by this.
   */
  private id = Number(this.params.goods_common_id) > 0 ? String(this.params.goods_common_id) : '';
  /**
   * New goods begin with the name of their category as both the name and the search keyword.
   */
  private category = this.given('thirdCate')?.cate_name ?? '';
  state: State = {
    kind: kindOf(this.params.type),
    options: {},
    failure: null,
    goods_name: this.category,
    search_keyword: this.category,
    purchase_notes: '',
    main: [],
    banners: [],
    rows: [{}],
    free: {is_exempt: 0, exempt_nums: 0},
  };
  protected title =
    `${this.id ? '修改' : '发布'}${kindOf(this.params.type) === CategoryType.Packing ? '耗材' : '商品'}`;
  /**
   * The first grid is for the main picture and the second for the others, matching the `at` that
   * `drawPictures` is given.
   */
  private grids = [createRef<PictureGrid>(), createRef<PictureGrid>()] as const;

  componentDidMount() {
    if (this.id) return void this.loadDetail();
    const {cate_id} = this.params;
    // Without a category there is neither a choice of grades nor a template to ask for.
    if (!(Number(cate_id) > 0)) return;
    void this.loadOptions(cate_id);
    void this.offerTemplate();
  }

  private loadDetail = async () => {
    // Also runs as the retry after a failure: clearing the words brings the loading view back.
    this.setState({failure: null});
    const {ok, data, msg} = await this.latest(
      'detail',
      ask('hc_supplier_api_goods_detail', {goods_common_id: this.id}),
    );
    // A successful answer without data counts as a failure too, for there would be nothing to
    // change.
    if (!ok || !data) return this.setState({failure: msg || '数据获取失败'});
    const {goods_info: info = {}, goods_son_info} = data;
    const rows = recordsIn(goods_son_info?.goods_list);
    // Goods without specs keep the blank row of the initial state, since spreading a length of 0
    // adds nothing.
    this.setState({
      detail: data,
      kind: kindOf(info.top_cate_id ?? 1),
      goods_name: info.goods_name ?? '',
      search_keyword: info.search_keyword ?? '',
      purchase_notes: info.purchase_notes ?? '',
      ...extrasOf(data),
      ...(rows.length && {rows}),
    } as State);
    // The rows may be drawn before the options arrive; the getter completes them anew on the
    // redraw that follows.
    if (info.cate_id) void this.loadOptions(info.cate_id);
  };
  private async loadOptions(cate_id: string | number = ''): Promise<GoodsOptions | undefined> {
    const {ok, data} = await this.latest('options', ask('hc_supplier_api_goods_initData', {cate_id}));
    if (ok) this.setState({options: data ?? {}});
    return ok ? data : undefined;
  }
  /** Grades and units to choose from; they are asked for again when they did not come with the form. */
  private async offered(): Promise<GoodsOptions | undefined> {
    const {detail, options} = this.state;
    // The initial `{}` has no `attr_list`, and that is the sign that the options have not come
    // yet.
    if (options.attr_list) return options;
    const fresh = await this.loadOptions(detail?.goods_info?.cate_id ?? this.params.cate_id);
    if (!fresh) toast('数据获取失败，请稍后再试');
    return fresh;
  }
  private async offerTemplate() {
    const {cate_id = ''} = this.params;
    const {ok, data} = await this.latest('template', ask('hc_supplier_api_goods_getTemplate', {cate_id}));
    const rows = ok ? recordsIn(data?.goods_son_info?.goods_list) : [];
    // No template and a failed request are treated alike: the seller is not asked and the blank
    // row stays.
    if (!rows.length) return;
    const question = {title: '是否使用商品模板', text: 'Zinquo官方已创建模板，是否使用模板'};
    // Agreeing replaces all rows, it does not add to them.
    if (await this.confirm({...question, ok: '确定使用', cancel: '暂时不用'})) this.setState({rows});
  }

  /** The rows as they are shown and sent. */
  private get rows() {
    const {rows, options, detail} = this.state;
    return rows.map((row, at) => completed(row, at, options, detail?.goods_son_info));
  }
  /**
   * Builds on the completed rows, so values that were derived for display are stored in the state
   * with the first change.
   */
  private changeRow = (at: number, part: Partial<HcGoodsSonItem>) =>
    this.set('rows')(this.rows.map((row, other) => (other === at ? {...row, ...part} : row)));
  private addRow = () => {
    if (this.state.rows.length >= MOST_ROWS) return toast(`最多添加${MOST_ROWS}个`);
    // It has no lengths of its own, also where a deleted one stood.
    this.setState({rows: [...this.rows, {isEdit: true}]});
  };

  /**
   * The row is fixed while drawing and the field comes with the tap, so one function serves both
   * the grade and the unit.
   */
  private selectGrade = (at: number) => async (field: gradeType) => {
    const options = await this.offered();
    if (!options) return;
    if (field === gradeType.GRADE) {
      // Each grade can be chosen for one row only.
      const taken = this.state.rows.flatMap(({specifications}, row) => (row === at ? [] : specifications));
      // With A in the first row and B in the second, the second is offered B and the rest but not
      // A: its own grade stays in the choice.
      const free = recordsIn(options.grade_new_list).filter(({grade}) => !taken.includes(grade));
      if (!free.length) return toast('没有其他规格可选了');
      const grades = free.map(value => ({value, label: value.grade}));
      const {grade, min_length = '', max_length = ''} = (await this.oneOfMany('请选择规格', grades)) ?? {};
      // A grade brings its own lengths, which replace those typed before. Closing the wheel
      // without a choice gives no `grade` and changes nothing.
      if (grade) this.changeRow(at, {specifications: grade, min_length, start_length: min_length, max_length});
      return;
    }
    const {attr_id, attr_name} = (await this.oneOfMany('请选择单位', unitsOf(options))) ?? {};
    // The row is read after the waiting, so changes made to it meanwhile are kept, as are the
    // other entries of `unit_arr`.
    if (attr_name) this.changeRow(at, {goods_number_unit: attr_name, unit_arr: {...this.rows[at]?.unit_arr, attr_id}});
  };

  /**
   * Strips three fields that serve only the form: the mark of a new row, the choice of openness
   * and the address of the picture. The picture's name falls back to `thumbnail` when
   * `consume_img` is empty.
   */
  private sentRow = ({isEdit: _, openness: __, thumbnail_url: ___, ...row}: HcGoodsSonItem): HcGoodsSonItem => ({
    ...row,
    consume_img: row.consume_img || row.thumbnail || '',
  });
  /** Changed goods as they are now, with what was changed of them. */
  private onSaved = async (sent: SentGoods, before: EarlierGoodsDetail): Promise<SentGoods | undefined> => {
    // Stock and pictures may have changed since the form was opened, so the comparison needs the
    // state of this moment. Without it no params are returned.
    const now = await fresh(ask('hc_supplier_api_goods_detail', {goods_common_id: this.id}));
    if (!now) return undefined;
    // As the form would send them, for only those can be compared with what it sends.
    const [saved, first] = [now, before].map(({goods_son_info}) =>
      recordsIn(goods_son_info?.goods_list).map((row, at) =>
        this.sentRow(completed(row, at, this.state.options, goods_son_info)),
      ),
    ) as [HcGoodsSonItem[], HcGoodsSonItem[]];
    const own = (id: HcGoodsSonItem['goods_id'], rows: HcGoodsSonItem[]) => rows.find(({goods_id}) => goods_id === id);
    const changed = sent.goods_info.flatMap(row => {
      // A spec without an id was added in this form, so there is no saved one to compare it with
      // and it goes as it is.
      if (!row.goods_id) return row;
      // Say the stock was 100 on opening, is 97 now and still 100 in the form: it was not touched
      // here, so 97 is sent. A price changed in the form is sent as typed.
      const there = own(row.goods_id, saved);
      // One that was deleted in another window does not come back.
      return there ? changedOn(there, own(row.goods_id, first) ?? {}, row) : [];
    });
    // One that was added there stays. The form's own new ones are there too when the answer to the first try was lost.
    const added = saved.filter(
      ({goods_id, specifications}) =>
        !own(goods_id, first) && !sent.goods_info.some(row => !row.goods_id && row.specifications === specifications),
    );
    // A spec deleted in this form is in neither list: it is missing from `sent`, and because
    // `first` knows it, it is not taken for one added elsewhere.
    const goods_info = [...changed, ...added];
    // Puts a detail into the flat shape of what is sent, so that both readings can be compared
    // with `sent` field by field.
    const told = (detail: EarlierGoodsDetail) => ({...detail.goods_info, ...sentExtras(extrasOf(detail))});
    // The merged specs have to stand last, or the `goods_info` spread in before them would bring
    // the form's older rows back.
    return {...sent, ...changedOn(told(now), told(before), sent, PICTURES, FREE), goods_info};
  };

  /**
   * The drawn rows by position. React puts null where a row has gone, which `send` steps over.
   */
  private specs: (HcSGoodsSpecRow | null)[] = [];
  protected send = async () => {
    // A tap on the button leaves the cursor in the field, and a name that was typed last has no id yet.
    // Without an answer the goods wait too, or the property would be missing from them.
    for (const spec of this.specs) {
      const {outcome} = (await spec?._getCustomAttr()) ?? {};
      if (outcome === 'silent' || outcome === 'unsent') return;
    }
    // An id that has just arrived is still on its way into the state. The callback runs once the
    // update is applied, so the values read below include it.
    await new Promise<void>(drawn => this.forceUpdate(drawn));
    const {detail, kind, goods_name, search_keyword, purchase_notes, main, banners, free} = this.state;
    // Taken once, so that the rows that are checked are the very rows that are sent.
    const {rows} = this;
    const unsent = this.grids.map(grid => grid.current?.unsent()).find(Boolean);
    if (unsent) return toast(unsent);
    // Stands in the order of the page. The notes may be left empty, but 1 to 9 characters are
    // refused. A number for free shipping is needed only while the switch is on.
    const fine = this.checks([
      [goods_name, '请输入商品名称', 'name'],
      ...rows.flatMap((row, at) => rowRules(row, kind, !this.id, `row${at}`)),
      [main.length, '请上传商品主图', 'main'],
      [banners.length, '请上传商品图', 'banners'],
      [!purchase_notes || purchase_notes.length >= 10, '至少输入10个字的描述', 'notes'],
      [!isOn(free.is_exempt) || Number(free.exempt_nums) > 0, '包邮数量必须大于0', 'exempt'],
    ]);
    if (!fine) return;
    // Fields that the form does not show go back as they came. Mind the name: in a detail
    // `goods_info` holds the fields of the goods, while in what is sent it holds the list of
    // specs.
    const kept: EarlierGoods = detail?.goods_info ?? {};
    const sent: SentGoods = {
      ...kept,
      cate_id: kept.cate_id ?? this.params.cate_id,
      goods_name,
      purchase_notes,
      search_keyword,
      goods_info: rows.map(this.sentRow),
      ...sentExtras({main, banners, free}),
    };
    const words = this.id ? '修改' : '发布';
    // Saved goods pass a function, so the new reading and the comparison belong to the write; new
    // goods have nothing to be compared with.
    return this.write({
      path: this.id ? 'hc_supplier_api_goods_editGoods' : 'hc_supplier_api_goods_addGoods',
      ...(detail ? {params: () => this.onSaved(sent, detail)} : newGoods(sent)),
      says: `${words}成功`,
      fails: `${words}失败`,
      // The opener is told first, while this page is still there. Changed goods then lead back,
      // and new ones to the page that follows publishing.
      done: () => {
        this.call('callback');
        if (this.id) this.close(1);
        else this.closeTo('HcSCheckGoodsPage', {}, 1);
      },
    });
  };

  /** Scrolls to the end when the switch was turned, for the number's field appears below it. */
  private setFree = (free: State['free']) => {
    // Compared with the old state, so typing the number alone does not move the page. The short
    // wait lets the new field be drawn first.
    if (free.is_exempt !== this.state.free.is_exempt) this.after(0.1, () => this.form.current?.toEnd());
    this.setState({free});
  };

  protected foot() {
    // No button before the detail has come: sending then would write the blank form over the saved
    // goods.
    return this.id && !this.state.detail ? null : super.foot();
  }

  /**
   * `field` is at once the key in the state and the name that the checks use, so the two must stay
   * the same.
   */
  private drawPictures(at: 0 | 1, title: string, max: number, field: 'main' | 'banners') {
    const pictures = this.state[field];
    return (
      <FieldView field={field} style={{paddingVertical: 12, gap: 8}}>
        <Text style={[s.fs_14, s.c_3]}>
          <Text style={s.c_t}>* </Text>
          {title}（{pictures.length}/{max}）
        </Text>
        <PictureGrid
          ref={this.grids[at]}
          byHost="mall"
          columns={3}
          max={max}
          pictures={pictures}
          onChange={this.set(field)}
        />
      </FieldView>
    );
  }

  protected fields() {
    const {detail, failure, goods_name, search_keyword, purchase_notes, kind, free} = this.state;
    if (this.id && !detail)
      return failure === null ? <LoadStateView isLoading /> : <FailedArea words={failure} retry={this.loadDetail} />;
    // Levels that were not given are left out, so two names are joined by a single '>'. Saved
    // goods show only their own category.
    const levels = [this.given('firstCate'), this.given('secondCate'), this.given('thirdCate')];
    // Saved specs are keyed by their id and keep their place in React when one above them is
    // deleted; new ones go by position. Deleting stores the completed rows, because `completed` is
    // given the position and the rows below move up.
    const {rows} = this;
    return (
      <>
        <FormCard title="基本信息">
          <FormRow
            label="当前类目："
            right={!this.id && <Button small look="line" text="切换类目" onPress={this.leaves} />}
          >
            <Text numberOfLines={1} style={[s.fs_14, this.theme.c_t]}>
              {this.id ? detail?.goods_info?.cate_name : levels.flatMap(each => each?.cate_name || []).join('>')}
            </Text>
          </FormRow>
          <TextRow
            label="商品名称："
            required
            field="name"
            maxLength={30}
            placeholder="不可超过30个汉字"
            clearButtonMode="while-editing"
            value={goods_name}
            onChange={this.set('goods_name')}
          />
          <TextRow
            label="搜索关键字："
            labelWidth={94}
            maxLength={30}
            placeholder="默认为商品名称；关键字之间以分号分开"
            value={search_keyword}
            onChange={this.set('search_keyword')}
          />
        </FormCard>
        <FormCard title="销售信息">
          <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 50}]}>
            <Text style={[s.fs_14, s.c_3]}>商品规格及价格</Text>
            <Button small text="+新增" onPress={this.addRow} />
          </View>
          <View style={{paddingTop: 12}}>
            {rows.map((row, at) => (
              <HcSGoodsSpecRow
                key={row.goods_id ?? `new${at}`}
                ref={spec => {
                  // Runs with null when the row goes, so the list holds no row that is no longer
                  // drawn.
                  this.specs[at] = spec;
                }}
                data={row}
                index={at}
                type={kind}
                isShowDelete={rows.length > 1}
                onChange={part => this.changeRow(at, part)}
                delData={() => this.setState({rows: rows.filter((_, other) => other !== at)})}
                selectGrade={this.selectGrade(at)}
              />
            ))}
          </View>
        </FormCard>
        <FormCard title="图文描述">
          {this.drawPictures(0, '上传商品主图', 1, 'main')}
          {this.drawPictures(1, '上传商品图', MOST_PICTURES, 'banners')}
          <View style={{paddingTop: 12}}>
            <Text style={[s.fs_14, s.c_3]}>购买须知：</Text>
            <Text style={[s.fs_12, s.c_9]}>（以下内容仅供参考，请根据您的实际情况进行修改）</Text>
            <CountedText
              field="notes"
              max={300}
              placeholder="请至少输入10个字的描述"
              value={purchase_notes}
              onChange={this.set('purchase_notes')}
            />
            <Text style={[s.fs_14, s.c_3, s.mb_8]}>推荐模板：</Text>
            <SuggestedNotes text={notes} onTake={() => this.set('purchase_notes')(notes)} />
          </View>
        </FormCard>
        <FreeShipping isInline value={free} onChange={this.setFree} />
      </>
    );
  }
}
