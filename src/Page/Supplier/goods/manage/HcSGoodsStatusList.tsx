/*
 * Lists the goods of one kind in one state, with a column of categories beside them and two
 * dialogs for changes on the spot. The query joins the choice made for the whole kind with this
 * list's type, status and category, and PagedList passes it to load page by page. Reading the
 * first page also brings the counts and categories up to date. What the cards can do is bundled in
 * actions, and those changes lead back to _refresh.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {PagedList} from '../../../../Component/PagedList';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {CategoryColumn} from '../../categories/CategoryColumn';
import type {GoodsQuery} from '../api';
import {type CategoryType, categoriesIn, type HcCategoryNode, type HcGoodsSku, type HcGoodsSpu} from '../records';
import {HcSkuEditModal} from '../spec/HcSkuEditModal';
import {deletion, OpType, opWords, shelving} from '../spec/operations';
import {type GoodsActions, GoodsCard, SpecCard} from './GoodsCards';
import {HcSModifySkuModal} from './HcSModifySkuModal';

/**
 * Holds the fields of both shapes a row can have; renderRow tells them apart by goods_info.
 */
type Row = HcGoodsSpu & HcGoodsSku;
type Choice = Omit<GoodsQuery, 'page' | 'limit'>;
interface Props {
  type: CategoryType;
  status: number;
  /** Sort, filter and words, chosen for all lists of the kind. */
  choice: Omit<Choice, 'goods_type' | 'status' | 'cate_id'>;
  /** Reads the counts of the states again. */
  refreshCount: () => void;
}
/**
 * Chosen at the start and put before the categories found, so the first query carries cate_id 0.
 */
const ALL: HcCategoryNode = {cate_id: 0, cate_name: '全部'};

/** Goods of one kind in one state: by category, with all that can be done with them on the spot. */
export class HcSGoodsStatusList extends Acting<Props, {categories: HcCategoryNode[]; category: HcCategoryNode}> {
  /**
   * The column is drawn only once categories is filled; until then the rows have the full width.
   */
  state = {categories: [] as HcCategoryNode[], category: ALL};
  private list = createRef<PagedList<Row>>();
  private quick = createRef<HcSModifySkuModal>();
  private editor = createRef<HcSkuEditModal>();

  private async loadCategories() {
    const {ok, data} = await this.latest(
      'categories',
      ask('hc_supplier_api_goodsActive_getGoodsCate', {id: this.props.type, type: 2}),
    );
    const found = ok ? categoriesIn(data) : [];
    // A failed or empty answer leaves the column and the chosen category as they were.
    if (!found.length) return;
    const categories = [ALL, ...found];
    // The one that was chosen may have gone with its last goods.
    const isThere = categories.some(({cate_id}) => cate_id === this.state.category.cate_id);
    this.setState({categories, category: isThere ? this.state.category : ALL});
  }

  /** Counts and categories are read whenever the rows are, so also after a login and with the line. */
  private readAround = this.gathered(() => {
    this.props.refreshCount();
    void this.loadCategories();
  });
  private load = (page: number, limit: number, choice: Choice) => {
    // Only page 1 starts a reading of the list, so scrolling on to page 2 or 3 does not ask for
    // counts and categories again.
    if (page === 1) this.readAround();
    return ask('hc_supplier_api_GoodsNew_getGoodsList', {...choice, page, limit});
  };

  /** After a change: the rows stay where the reader is. */
  _refresh = (): Promise<boolean> | undefined => this.list.current?.readAgain();

  /**
   * Deleting and shelving differ only in the request; the question, built from opWords, and the
   * reload are shared. Each acts on a single spec, though the requests take a list of ids.
   */
  private operate = (sku: HcGoodsSku, type: OpType) => {
    const {goods_id = ''} = sku;
    const around = {
      question: `确认${opWords[type]}该规格？`,
      busy: '',
      reload: this._refresh,
    };
    // around is spread last, so its question, busy text and reload win over those that deletion or
    // shelving may bring.
    if (type === OpType.DeleteGoods) void this.write({...deletion([goods_id]), ...around});
    else void this.write({...shelving(type, [goods_id]), ...around});
  };

  /**
   * Must stand below operate: class fields are set in order, and placed above it this one would
   * hold undefined. The other entries look up their refs only when called.
   */
  private actions: GoodsActions = {
    operate: this.operate,
    modify: (sku, type) => this.quick.current?._show(sku, type),
    edit: sku => this.editor.current?._editSku(sku, () => void this._refresh()),
    // Opens the whole item by goods_common_id, whereas operate works on one spec by goods_id.
    openGoods: ({goods_common_id}) =>
      PushToPage('HcSPublishGoodsMainPage', {goods_common_id, callback: () => void this._refresh()}),
    setAll: ({goods_common_id}, type) =>
      PushToPage('ModifyStockPage', {goods_common_id, type, callback: () => void this._refresh()}),
  };

  /**
   * A row with goods_info is an item and gets the card for goods; one without it is drawn as a
   * single spec.
   */
  private renderRow = (row: Row) =>
    row.goods_info ? <GoodsCard goods={row} actions={this.actions} /> : <SpecCard sku={row} actions={this.actions} />;
  /** Items and specs are numbered apart. */
  private keyOf = ({goods_id, goods_common_id}: Row) => (goods_id ? `spec${goods_id}` : goods_common_id);

  render() {
    const {type, status, choice} = this.props;
    const {categories, category} = this.state;
    return (
      <View style={[s.flex1, s.flexRow]}>
        {categories.length > 0 && (
          <CategoryColumn
            categories={categories}
            value={category.cate_id}
            onChange={category => this.setState({category})}
          />
        )}
        <View style={s.flex1}>
          <PagedList
            ref={this.list}
            load={this.load}
            query={{...choice, goods_type: type, status, cate_id: category.cate_id}}
            keyOf={this.keyOf}
            renderRow={this.renderRow}
            noMoreTitle="我是有底线的~"
            contentStyle={{paddingBottom: 12}}
          />
        </View>
        <HcSModifySkuModal ref={this.quick} callback={this._refresh} />
        <HcSkuEditModal ref={this.editor} goods_type={type} />
      </View>
    );
  }
}
