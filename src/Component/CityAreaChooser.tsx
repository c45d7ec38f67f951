/*
 * Lets the user pick an area of up to three levels in a sheet, by walking down lists, tapping a
 * hot city or searching by name, and hands province, city and district to the opener. `show` keeps
 * the opener's functions and loads the provinces; a tapped row goes through `choose`, which either
 * opens the next level with `open` or ends in `finish`. `path` holds the rows chosen so far and
 * `shown` the level on show, so stepping back keeps the choice. Loaded lists stay in `lists` by
 * parent id and serve later openings too. `opening` is emptied by a result or a closing, so one
 * opening is answered at most once.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../api/ask';
import {loadingToast, toast} from '../host/toast';
import type {AreaChoice} from '../model/area';
import {type AreaNode, areasIn, getAreaTree, getHotCities, type HotCity} from '../services/areaTree';
import {isProvinceLevel} from '../services/places';
import * as s from '../style';
import {type AreaRow, type AreaSection, AreaSections, AreaStep, areaStyles, byLetter} from './AreaSections';
import {Button} from './Button';
import {Living} from './Living';
import {SheetModal} from './SheetModal';
import {TextInput} from './TextInput';
import {Touch} from './Touch';

interface Row extends AreaRow {
  /** Above 0: it has areas of its own. */
  hava_child?: number | string;
}
/**
 * A level without a choice arrives as {}, not as undefined.
 */
type Chosen = (province: AreaChoice, city: AreaChoice, area: AreaChoice) => void;
interface Opening {
  callback?: Chosen;
  /** It was closed without a choice. */
  cancle?: () => void;
}
interface Props {
  /** '1': the choice ends with a city. */
  isEndToCity?: string;
  /** '1' offers "全国". */
  isNeedWholeCountry?: string;
  /** "0" leaves out "不限". */
  isShowAll?: string;
}
interface State {
  /** Sections of the areas below a parent ('' = the country), as far as they were loaded. */
  lists: Record<string, AreaSection<Row>[]>;
  /** What is chosen so far: province, city. */
  path: Row[];
  /** Level on show: 0 provinces, 1 cities, 2 districts. */
  shown: number;
  hotCities: HotCity[];
  word: string;
  /**
   * Each match as its path from the province down. Null means no search, so the lists are on show;
   * an empty array means that nothing was found.
   */
  found: AreaNode[][] | null;
  /**
   * The last loading failed. It only shows where there is no list to fall back on.
   */
  failed: boolean;
}

const FAILED = '数据请求失败';
const COUNTRY = {area_id: '', area_name: '全国'};

/**
 * Rows carry more fields, such as `hava_child` or the children of a search result; the opener gets
 * id and name alone. Without a name the result is {}.
 */
const plain = (area?: AreaChoice): AreaChoice =>
  area?.area_name ? {area_id: area.area_id, area_name: area.area_name} : {};

/** Chooses a province, a city and a district. Mount it once and open it by reference. */
export class CityAreaChooser extends Living<Props, State> {
  state: State = {lists: {}, path: [], shown: 0, hotCities: [], word: '', found: null, failed: false};
  private sheet = createRef<SheetModal>();
  private list = createRef<AreaSections<Row>>();
  private opening: Opening = {};

  /**
   * The former choice and search are dropped, while `lists` and `hotCities` stay, so a second
   * opening shows the provinces without a new request.
   */
  show = (opening: Opening = {}): void => {
    this.opening = opening;
    this.setState({path: [], shown: 0, word: '', found: null});
    this.sheet.current?.show();
    void this.open([]);
    void this.latest('hot', getHotCities()).then(hotCities => this.setState({hotCities}));
  };
  hide = (): void => this.sheet.current?.hide();

  private closed = () => {
    const {cancle} = this.opening;
    // An area list that arrives after the closing must not call the opener's `callback`.
    this.opening = {};
    cancle?.();
  };

  /**
   * `opening` is emptied before the sheet closes, so that `closed` finds no `cancle` and a choice
   * is not also reported as a closing without one. The callback waits until the sheet is hidden.
   */
  private finish(province: AreaChoice, city: AreaChoice, area: AreaChoice = {}) {
    const {callback} = this.opening;
    this.opening = {};
    this.sheet.current?.hide(() => callback?.(plain(province), plain(city), plain(area)));
  }

  /** Shows a level of `path` and loads it where it is missing. When that fails, the list on show stays. */
  private async open(path: Row[], level = path.length, whenEmpty?: () => void) {
    // Level 0 looks at path[-1], which is undefined, and so gets '' for the country. Level 1 loads
    // below path[0], the province, and level 2 below path[1], the city.
    const parent = path[level - 1]?.area_id ?? '';
    // A list already in the state needs no request, but takes the same way through `latest` as a
    // loaded one.
    const list = await this.latest('areas', Promise.resolve(this.state.lists[parent] ?? this.load(parent)));
    if (!list) {
      toast(FAILED, 1);
      return this.setState({failed: true});
    }
    // An empty list is not an error: the area has nothing below it. The state stays as it is, and
    // the caller may end the choice here.
    if (!list.length) return whenEmpty?.();
    this.setState(
      ({lists}) => ({lists: {...lists, [parent]: list}, path, shown: level, word: '', found: null, failed: false}),
      // Below the provinces the list begins at its areas; the hot cities lie above them, out of sight.
      () => this.list.current?.toTop(!!level),
    );
  }

  /** The areas below a parent; undefined when they could not be had. A country has some. */
  private async load(parent: string): Promise<AreaSection<Row>[] | undefined> {
    const {ok, data} = await ask('index/area_list', {parent_id: parent}, {forAnybody: true}).finally(loadingToast());
    const rows = areasIn(data ?? undefined);
    // Below a parent, no rows are a valid answer and give an empty list. For the country they
    // count as a failure, so the user is offered another try.
    return ok && (parent || rows.length) ? byLetter(rows) : undefined;
  }

  /**
   * `above` holds the rows over the tapped one, province first. A tapped province has none, so it
   * stands in as `province` itself.
   */
  private choose(row: Row, above: Row[]) {
    const [province = row, city] = above;
    // When the choice ends with a city, a row ends it if it lies below a province, is a city of
    // province level or has no areas of its own. In the last two cases the same row is given as
    // province and as city.
    if (this.props.isEndToCity === '1' && (above.length || isProvinceLevel(row.area_name) || !Number(row.hava_child)))
      return this.finish(province, row);
    // The count may come as text: '0' becomes 0 and a missing one NaN, and both mean that there is
    // nothing to open.
    if (Number(row.hava_child)) return void this.open([...above, row]);
    // A city without districts is the district, and its province stands for the city.
    this.finish(province, city ?? province, row);
  }

  private tapRow = (row: Row) => {
    const {path, shown} = this.state;
    // A tap on the row already chosen at this level does nothing. Another row drops what was
    // chosen from this level down: with province and city in `path` and level 0 on show, slice(0,
    // 0) leaves nothing above the new province.
    if (path[shown]?.area_id !== row.area_id) this.choose(row, path.slice(0, shown));
  };

  private tapHot = (id: string) => {
    const {hotCities, lists} = this.state;
    const hot = hotCities.find(({area_id}) => area_id === id);
    // The whole country has the id '', which no hot city is expected to have, so it ends here: no
    // province, 全国 as the city, no district.
    if (!hot) return this.finish({}, COUNTRY);
    // The hot city gets the name that the area lists give it: openers compare names.
    const row = {area_id: hot.area_id, area_name: `${hot.name.replace(/市$/, '')}市`};
    // The province is looked up among the loaded provinces. If it is not there, or the hot city is
    // not of level 2, `above` stays empty and the city stands for its own province.
    const province = (lists[''] ?? []).flatMap(({data}) => data).find(({area_id}) => area_id === hot.pid);
    const above = String(hot.area_level) === '2' && province ? [province] : [];
    if (this.props.isEndToCity === '1') return this.finish(above[0] ?? row, row);
    // Whether a hot city has districts is known only after loading. With none, it becomes the
    // district and its province the city, as in `choose`.
    void this.open([...above, row], above.length + 1, () => this.finish(above[0] ?? row, above[0] ?? row, row));
  };

  private search = async (word: string) => {
    // The word is stored before the tree is awaited, so the field keeps up with the typing.
    this.setState({word});
    const tree = await this.latest('found', word.trim() ? getAreaTree() : Promise.resolve([]));
    if (!word.trim()) return this.setState({found: null});
    // Levels to search: without districts the walk stops at cities, and at provinces for those of
    // province level, since `choose` ends there as well.
    const depth = this.props.isEndToCity === '1' ? 2 : 3;
    const found: AreaNode[][] = [];
    const look = (nodes: AreaNode[], above: AreaNode[]) => {
      for (const node of nodes) {
        const path = [...above, node];
        // The walk goes on below a match, so a province and a city in it can both be found by the
        // same word.
        if (node.area_name.includes(word.trim())) found.push(path);
        if (path.length < depth && !(depth === 2 && isProvinceLevel(node.area_name))) look(node.children ?? [], path);
      }
    };
    look(tree, []);
    if (!tree.length) toast(FAILED, 1);
    // Provinces and cities come before districts of the same name.
    this.setState({found: found.sort((a, b) => a.length - b.length).slice(0, 50)});
  };

  private get sections(): AreaSection<Row>[] {
    const {lists, path, shown} = this.state;
    // The same parent rule as in `open`: the row above the level on show, or '' for the country.
    return lists[path[shown - 1]?.area_id ?? ''] ?? [];
  }

  render() {
    // The row 不限 ends the choice with what `path` holds: with only a province chosen, the opener
    // gets that province and {} for city and district.
    const {isShowAll} = this.props;
    const {path, word, found} = this.state;
    return (
      <SheetModal ref={this.sheet} title="请选择地区" onClosed={this.closed} style={areaStyles.sheet}>
        <TextInput
          value={word}
          onChangeText={this.search}
          placeholder="搜索城市或区县"
          placeholderTextColor={s.color9}
          accessibilityLabel="搜索城市或区县"
          style={styles.search}
        />
        {found ? (
          this.renderFound(found)
        ) : (
          <>
            {this.renderPath()}
            {isShowAll !== '0' && (
              <Touch onPress={() => this.finish(path[0] ?? {}, path[1] ?? {})} style={areaStyles.row}>
                <Text style={[s.fs_15, s.c_3]}>不限</Text>
              </Touch>
            )}
            {this.renderList()}
          </>
        )}
      </SheetModal>
    );
  }

  private renderPath() {
    const {path, shown} = this.state;
    // Steps open their level with the whole `path`, so a look back at the provinces does not lose
    // the chosen city.
    const step = (text: string, level: number, active: boolean) => (
      <AreaStep key={level} text={text} active={active} onPress={() => this.open(path, level)} />
    );
    return (
      <View style={[s.flexRow, s.ph_12, s.border_b]}>
        {path.map(({area_name}, level) => step(area_name, level, shown === level))}
        {step('请选择', path.length, shown === path.length)}
      </View>
    );
  }

  private renderList() {
    const {hotCities, path, shown, failed} = this.state;
    const {sections} = this;
    // Without a list there is nothing to show while loading; a button to try again appears only
    // after a failure.
    if (!sections.length)
      return (
        failed && (
          <View style={[s.flex1, s.center]}>
            <Text style={[s.fs_14, s.c_9, s.mb_12]}>{FAILED}</Text>
            <Button text="重新加载" small onPress={() => this.open([])} />
          </View>
        )
      );
    const places = hotCities.map(({area_id, name}) => ({value: area_id, label: name}));
    // '' is the value by which `tapHot` recognises the whole country.
    if (this.props.isNeedWholeCountry === '1') places.push({value: '', label: '全国'});
    return (
      <AreaSections
        ref={this.list}
        sections={sections}
        isChosen={({area_id}) => path[shown]?.area_id === area_id}
        onChoose={this.tapRow}
        hot={places}
        hotValue={path[shown - 1]?.area_id}
        onHot={this.tapHot}
      />
    );
  }

  private renderFound(found: AreaNode[][]) {
    return (
      <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
        {found.map(path => {
          const row = path[path.length - 1];
          // Nodes of the tree have children instead of a count, while `choose` decides by
          // `hava_child`, so it is derived here.
          const rows = path.map(node => ({...node, hava_child: node.children?.length ?? 0}));
          return (
            <Touch
              key={row.area_id}
              onPress={() => this.choose(rows[rows.length - 1], rows.slice(0, -1))}
              style={areaStyles.row}
            >
              <Text style={[s.fs_15, s.c_3, s.flex1]}>{row.area_name}</Text>
              <Text style={[s.fs_12, s.c_9]}>
                {path
                  .slice(0, -1)
                  .map(({area_name}) => area_name)
                  .join(' ')}
              </Text>
            </Touch>
          );
        })}
        {!found.length && (
          <Text style={[s.fs_14, s.c_6, s.ph_16, {marginTop: 24, textAlign: 'center'}]}>没有找到这个地区</Text>
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  search: {
    ...s.fs_14,
    ...s.c_3,
    height: 36,
    borderRadius: 18,
    paddingHorizontal: 16,
    paddingVertical: 0,
    marginHorizontal: 16,
    backgroundColor: s.colorBg,
  },
});
