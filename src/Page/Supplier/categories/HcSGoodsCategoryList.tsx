import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {FailedArea, LoadStateView} from '../../../Component/LoadStateView';
import {Touch} from '../../../Component/Touch';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {
  EventName_Hc_Flower_Second_Class,
  EventName_Hc_Flower_Third_Class,
  EventName_Hc_Packing_Second_Class,
  EventName_Hc_Packing_Third_Class,
} from '../../../host/storageKeys';
import * as s from '../../../style';
import {CategoryType, categoriesIn, type HcCategoryNode} from '../goods/records';
import {CategoryColumn} from './CategoryColumn';

interface Props {
  type: CategoryType;
  /** A category to begin with, of either level. */
  cateId?: string;
  /** With `onChoose`: whether a category is marked. When absent only the last tapped one is. */
  isChosen?: (third: HcCategoryNode) => boolean;
  onChoose?: (third: HcCategoryNode, second: HcCategoryNode) => void;
}
interface State {
  second: HcCategoryNode[];
  /** What stands below each second-level category, as far as it was loaded. */
  below: Record<string, HcCategoryNode[]>;
  /** What stood there last time. It may belong to another category, so it is only seen until the server answers. */
  early: HcCategoryNode[];
  /** Why that did not come, for some. */
  unread: Record<string, string | undefined>;
  current?: HcCategoryNode;
  third?: HcCategoryNode;
  keyword: string;
  isLoading: boolean;
  failure: string | null;
}

/** What the phone keeps of each kind. */
const kept = {
  [CategoryType.Flowers]: [EventName_Hc_Flower_Second_Class, EventName_Hc_Flower_Third_Class],
  [CategoryType.Packing]: [EventName_Hc_Packing_Second_Class, EventName_Hc_Packing_Third_Class],
} as const;
const isSame = (one?: HcCategoryNode, id?: string | number) => String(one?.cate_id) === String(id);

/** The categories of one kind: what it is at the left, its varieties at the right. */
export class HcSGoodsCategoryList extends Living<Props, State> {
  state: State = {second: [], below: {}, early: [], unread: {}, keyword: '', isLoading: true, failure: null};

  componentDidMount() {
    this.readAlways(() => (this.state.isLoading || this.state.failure !== null) && this.begin());
  }

  private begin = async () => {
    void this.showKept();
    await this._getData();
    if (Number(this.props.cateId)) await this.goTo(this.props.cateId);
  };
  /** Shows the categories that the phone has stored, until the server answers. */
  private async showKept() {
    const [secondKey, thirdKey] = kept[this.props.type];
    const [second, early] = [
      categoriesIn(await recall<HcCategoryNode[]>(secondKey)),
      categoriesIn(await recall<HcCategoryNode[]>(thirdKey)),
    ];
    const [current] = second;
    if (this.gone || this.state.second.length || !current) return;
    this.setState({second, current, early});
  }

  /** Both levels from the server. */
  _getData = async (): Promise<void> => {
    this.setState({isLoading: true, failure: null});
    const {ok, data, msg} = await this.latest(
      'second',
      ask('hc_supplier_api_goods_getThirdCate', {cate_id: this.props.type}),
    );
    if (!ok) return this.setState({isLoading: false, failure: msg, second: [], early: []});
    const second = categoriesIn(data);
    void LocalStorage.keep(kept[this.props.type][0], second);
    const current = second.find(({cate_id}) => isSame(this.state.current, cate_id)) ?? second[0];
    this.setState({second, current, isLoading: false});
    const {keyword} = this.state;
    // A word that was searched for meanwhile may stand in any column.
    if (keyword) await this._toSearch(keyword);
    else if (current) await this.loadBelow(current);
  };

  private async loadBelow({cate_id}: HcCategoryNode): Promise<void> {
    this.setState(({unread}) => ({unread: {...unread, [cate_id]: undefined}}));
    const {ok, data, msg} = await ask('hc_supplier_api_goods_getThirdCate', {cate_id});
    if (this.gone) return;
    this.setState({early: []});
    if (!ok) return this.setState(({unread}) => ({unread: {...unread, [cate_id]: msg}}));
    const third = categoriesIn(data);
    // Who waits for the varieties looks for one among them.
    await new Promise<void>(drawn => this.setState(({below}) => ({below: {...below, [cate_id]: third}}), drawn));
    if (isSame(this.state.current, cate_id)) void LocalStorage.keep(kept[this.props.type][1], third);
  }
  private open = (current: HcCategoryNode) => {
    this.setState({current, early: []});
    if (!this.state.below[current.cate_id]) void this.loadBelow(current);
  };
  private loadAll = () =>
    Promise.all(this.state.second.map(each => !this.state.below[each.cate_id] && this.loadBelow(each)));

  private async goTo(id?: string) {
    await this.loadAll();
    const {second, below} = this.state;
    const current = second.find(each => isSame(each, id) || below[each.cate_id]?.some(third => isSame(third, id)));
    if (current) this.setState({current, third: below[current.cate_id]?.find(third => isSame(third, id))});
  }

  /** Shows what the word stands in; '' shows everything. */
  _toSearch = async (keyword: string): Promise<void> => {
    await new Promise<void>(drawn => this.setState({keyword}, drawn));
    if (!keyword) return;
    await this.loadAll();
    const {second, current} = this.found();
    // Where nothing is found the open category stays, for the member comes back to it.
    if (second.length && this.state.keyword === keyword && !second.some(each => isSame(current, each.cate_id)))
      this.setState({current: second[0]});
  };
  /** The ticked category and the one above it; {} while a search hides them. */
  _getSelectData = (): {currentCate?: HcCategoryNode; thirdCate?: HcCategoryNode} => {
    const {current, third} = this.found();
    const thirdCate = third.find(({cate_id}) => isSame(this.state.third, cate_id));
    return thirdCate ? {currentCate: current, thirdCate} : {};
  };

  private found() {
    const {second, below, current, keyword} = this.state;
    const fits = ({cate_name}: HcCategoryNode) => cate_name.includes(keyword);
    const belowOf = (each: HcCategoryNode) => (below[each.cate_id] ?? []).filter(third => fits(each) || fits(third));
    return {
      second: keyword ? second.filter(each => fits(each) || belowOf(each).length) : second,
      third: current ? belowOf(current) : [],
      current,
    };
  }

  private choose = (third: HcCategoryNode) => {
    const {current} = this.state;
    this.setState({third});
    if (current) this.props.onChoose?.(third, current);
  };

  private drawNothing(current?: HcCategoryNode) {
    const {below, unread, early, keyword} = this.state;
    const isAwaited = !!current && !below[current.cate_id];
    if (isAwaited && early.length && !keyword)
      return early.map(({cate_id, cate_name}) => (
        <View key={cate_id} style={styles.row}>
          <Text style={[s.flex1, s.fs_14, s.c_9]}>{cate_name}</Text>
        </View>
      ));
    const words = isAwaited ? unread[current.cate_id] : undefined;
    if (current && words !== undefined) return <FailedArea words={words} retry={() => this.open(current)} />;
    return <LoadStateView isLoading={isAwaited} hideBtn promptText="暂无数据" />;
  }

  /** In place of all categories. What is not read yet may hold what is searched for. */
  private drawNone() {
    const {isLoading, failure, keyword, second, below, unread} = this.state;
    if (failure !== null) return <FailedArea words={failure} retry={this._getData} />;
    const missing = keyword ? second.filter(({cate_id}) => !below[cate_id]) : [];
    const failures = missing.flatMap(({cate_id}) => unread[cate_id] ?? []);
    const isAwaited = isLoading || failures.length < missing.length;
    if (!isAwaited && missing.length)
      return <FailedArea words={failures[0] ?? ''} retry={() => void this._toSearch(keyword)} />;
    return <LoadStateView isLoading={isAwaited} promptText="暂无相关分类" hideBtn />;
  }

  render() {
    const {isChosen = (third: HcCategoryNode) => isSame(this.state.third, third.cate_id)} = this.props;
    const {second, third, current} = this.found();
    if (!second.length) return this.drawNone();
    return (
      <View style={[s.flex1, s.flexRow, s.bgc_w]}>
        <CategoryColumn isByRows width={100} categories={second} value={current?.cate_id} onChange={this.open} />
        <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
          {third.map(each => (
            <Touch
              key={each.cate_id}
              role={this.props.isChosen ? 'checkbox' : 'radio'}
              selected={isChosen(each)}
              quick
              onPress={() => this.choose(each)}
              style={styles.row}
            >
              <Text style={[s.flex1, s.fs_14, s.c_3]}>{each.cate_name}</Text>
              <RadioMark on={isChosen(each)} />
            </Touch>
          ))}
          {!third.length && this.drawNothing(current)}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, minHeight: 55, marginLeft: 16, paddingRight: 16},
});
