/*
 * Lists specs on sale to choose from, narrowed by category and name. The state holds the filters
 * and `render` turns them into the `query` of the paged list, which hands it back to `load` with
 * page and limit. The first load also fetches the categories. Ticks belong to the owner: they come
 * in by `chosen` and go to the rows as `isSelect`.
 */
import {createRef, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Living} from '../../../../Component/Living';
import {PagedList} from '../../../../Component/PagedList';
import {SearchField} from '../../../../Component/SearchField';
import * as s from '../../../../style';
import {withoutBlanks} from '../../../../util';
import {CategoryColumn} from '../../categories/CategoryColumn';
import {type CategoryType, categoriesIn, type HcCategoryNode, type HcGoodsSku, HcGoodsStatus} from '../records';

type Id = string | number;
interface Props {
  type: CategoryType;
  /** The specs that are ticked, by `goods_id`. */
  chosen: readonly Id[];
  /** Must stay the same function between redraws. */
  renderRow: (sku: HcGoodsSku, shown: {isSelect: boolean}) => ReactElement;
}
interface State {
  categories: HcCategoryNode[];
  category: HcCategoryNode;
  /** As typed, and as it was searched for. */
  typed: string;
  keyword: string;
}
/**
 * What the user's filters set; `load` adds the fixed part and the paging.
 */
type Query = {goods_type: number; cate_id: Id; goods_name: string};
/**
 * Put first in the column and chosen at the start; its id 0 asks for no particular category.
 */
const ALL: HcCategoryNode = {cate_id: 0, cate_name: '全部'};

/**
 * Compared as text, so 9001 and '9001' are the same spec.
 */
export const isAmong = (ids: readonly Id[], {goods_id}: HcGoodsSku): boolean =>
  ids.some(id => String(id) === String(goods_id));

/** What a wholesaler has on sale, to choose from: by category and by name. */
export class GoodsLibrary extends Living<Props, State> {
  state: State = {categories: [], category: ALL, typed: '', keyword: ''};
  private list = createRef<PagedList<HcGoodsSku>>();

  _getSupplierGoodsCategory = async (): Promise<void> => {
    const {ok, data} = await this.latest(
      'categories',
      ask('hc_supplier_api_goodsActive_getGoodsCate', {id: this.props.type, type: 2}),
    );
    // A failed or empty answer leaves the state alone: the column stays hidden, and the next load
    // asks again.
    const found = ok ? categoriesIn(data) : [];
    if (found.length) this.setState({categories: [ALL, ...found]});
  };
  /** A spec has changed. */
  refresh = (): Promise<boolean> | undefined => this.list.current?.readAgain();

  private load = (page: number, limit: number, query: Query) => {
    // They come with the rows, so also after a login and with the line.
    if (!this.state.categories.length) void this._getSupplierGoodsCategory();
    // The rows do not wait for the categories, whose request is left to run by itself.
    return ask('hc_supplier_api_GoodsNew_getGoodsList', {
      type: 2,
      status: HcGoodsStatus.HadList,
      ...query,
      page,
      limit,
    });
  };
  /**
   * The refresh waits for the new state, so the list already has the new `query`; it also repeats
   * a search for an unchanged name.
   */
  private search = (keyword: string) =>
    this.setState({typed: keyword, keyword: withoutBlanks(keyword)}, () => this.list.current?.refresh());

  render() {
    const {type, chosen, renderRow} = this.props;
    // Typing changes `typed` alone; the query is built from `keyword`, so it stays as it is until
    // the name is submitted or cleared.
    const {categories, category, typed, keyword} = this.state;
    return (
      <View style={s.flex1}>
        <View style={styles.search}>
          <SearchField
            value={typed}
            onChange={typed => this.setState({typed})}
            onSubmit={() => this.search(typed)}
            onClear={() => this.search('')}
            placeholder="输入商品名称进行搜索"
          />
        </View>
        <View style={[s.flex1, s.flexRow]}>
          {categories.length > 0 && (
            <CategoryColumn
              isByRows
              width={100}
              categories={categories}
              value={category.cate_id}
              onChange={category => this.setState({category})}
            />
          )}
          <View style={s.flex1}>
            <PagedList
              ref={this.list}
              load={this.load}
              query={{goods_type: type, cate_id: category.cate_id, goods_name: keyword} satisfies Query}
              keyOf={({goods_id}) => goods_id}
              renderRow={renderRow}
              rowState={sku => ({isSelect: isAmong(chosen, sku)})}
              emptyText="暂无相关商品"
              noMoreTitle="我是有底线的~"
            />
          </View>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  search: {...s.flexRow, ...s.bgc_w, paddingHorizontal: 12, paddingBottom: 8},
});
