import {ListFilter} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import type {FilterDrawer} from '../../../../Component/FilterDrawer';
import {Living} from '../../../../Component/Living';
import {SearchField} from '../../../../Component/SearchField';
import {TabPages} from '../../../../Component/TabPages';
import {Tabs} from '../../../../Component/Tabs';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import type {GoodsCounts} from '../api';
import {type CategoryType, HcGoodsStatus} from '../records';
import {HcSGoodsFilterDrawer, NO_FILTER} from './HcSGoodsFilterDrawer';
import {HcSGoodsSortBar} from './HcSGoodsSortBar';
import {HcSGoodsStatusList} from './HcSGoodsStatusList';
import {type GoodsFilter, GoodsManageScreenType, type GoodsSort, sorts} from './listQuery';

interface Props {
  type: CategoryType;
  atIndex: number;
}
interface State {
  index: number;
  counts: GoodsCounts;
  sort: GoodsSort;
  filter: GoodsFilter;
  /** As typed, and as it was searched for. */
  typed: string;
  keyword: string;
}

/** The place of each tab is its state. */
const tabs: {title: string; status: HcGoodsStatus; count?: keyof GoodsCounts}[] = [
  {title: '全部', status: HcGoodsStatus.All},
  {title: '上架中', status: HcGoodsStatus.HadList, count: 'sj_num'},
  {title: '待上架', status: HcGoodsStatus.WaitList, count: 'xj_num'},
  {title: '审核中', status: HcGoodsStatus.Examine, count: 'sh_num'},
  {title: '被驳回', status: HcGoodsStatus.TurnDown, count: 'not_pass_num'},
];
/** Blanks as wide as a digit keep the room of a count that comes later, so that no tab moves under the thumb. */
const withCount = (title: string, count = 0) =>
  count > 0 ? `${title}(${count > 99 ? '99+' : count})` : `\u2007${title}\u2007`;

/** A wholesaler's goods of one kind by state, with one sort, filter and search for all of them. */
export class HcSGoodsKindPage extends Living<Props, State> {
  state: State = {
    index: this.props.atIndex,
    counts: {},
    sort: {type: GoodsManageScreenType.Goods, sort_filed: sorts[0]!.sort_filed, srote_type: sorts[0]!.srote_type},
    filter: NO_FILTER,
    typed: '',
    keyword: '',
  };
  private lists = tabs.map(() => createRef<HcSGoodsStatusList>());
  private drawer = createRef<FilterDrawer<GoodsFilter>>();

  private loadCounts = async () => {
    const {ok, data} = await this.latest(
      'counts',
      ask('hc_supplier_api_GoodsNew_getGoodsCount', {type: this.props.type}),
    );
    if (ok) this.setState({counts: data ?? {}});
  };
  /** Reads the open list and its counts again. The other lists are read when they are opened. */
  _refresh = (): void => void this.lists[this.state.index]?.current?._refresh();

  /** Choosing the same order again reads the rows again. */
  private sortBy = (sort: GoodsSort) => {
    if (JSON.stringify(sort) === JSON.stringify(this.state.sort)) this._refresh();
    else this.setState({sort});
  };
  /** So does searching for the same word again. */
  private search = (typed = this.state.typed) => {
    const keyword = typed.trim();
    if (keyword === this.state.keyword) this._refresh();
    this.setState({typed, keyword});
  };
  private turn = (index: number) => {
    this.setState({index});
    // Goods that were moved in another tab may belong to this one now.
    void this.lists[index]?.current?._refresh();
  };

  private renderPage = (index: number) => {
    const {sort, filter, keyword} = this.state;
    return (
      <HcSGoodsStatusList
        ref={this.lists[index]}
        type={this.props.type}
        status={tabs[index]?.status ?? HcGoodsStatus.All}
        choice={{...sort, ...filter, goods_name: keyword}}
        refreshCount={this.loadCounts}
      />
    );
  };

  render() {
    const {type} = this.props;
    const {index, counts, sort, filter, typed, keyword} = this.state;
    const isFiltered = Object.values(filter).some(Boolean);
    const titles = tabs.map(({title, count}) => (count ? withCount(title, Number(counts[count]) || 0) : title));
    const bar = (
      <>
        <Tabs tabs={titles} index={index} onChange={this.turn} style={s.bgc_w} />
        <View style={styles.search}>
          <SearchField
            value={typed}
            onChange={text => (text ? this.setState({typed: text}) : this.search(''))}
            onSubmit={() => this.search()}
            placeholder="搜索商品名称"
          />
          <Filter isOn={isFiltered} onPress={() => this.drawer.current?.show()} />
        </View>
        <HcSGoodsSortBar callback={this.sortBy} />
      </>
    );
    return (
      <View style={s.flex1}>
        <TabPages
          titles={titles}
          index={index}
          onChange={this.turn}
          bar={bar}
          lazy
          renderPage={this.renderPage}
          turn={[sort, filter, keyword]}
        />
        <HcSGoodsFilterDrawer
          ref={this.drawer}
          type={type}
          value={filter}
          callback={filter => this.setState({filter})}
        />
      </View>
    );
  }
}

const Filter = ({isOn, onPress}: {isOn: boolean; onPress: () => void}) => {
  const color = isOn ? s.colorHcTheme : s.color6;
  return (
    <Touch onPress={onPress} style={[s.flexRow, s.center, s.minH, s.gap_4, s.ph_8]}>
      <Text style={[s.fs_13, {color}]}>筛选</Text>
      <ListFilter size={14} color={color} />
    </Touch>
  );
};

const styles = StyleSheet.create({
  search: {...s.flexRow, ...s.aCenter, ...s.bgc_w, gap: 4, paddingLeft: 12, paddingRight: 4, paddingVertical: 4},
});
