import {Check} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, TextInput, View} from 'react-native';
import {ask} from '../api/ask';
import {loadingToast, toast} from '../host/toast';
import {type AreaNode, getAreaTree, getHotCities, type HotCity} from '../services/areaTree';
import {isProvinceLevel} from '../services/places';
import * as s from '../style';
import {recordsIn} from '../util';
import {Button} from './Button';
import {Chips} from './Chips';
import {LetterIndex} from './LetterIndex';
import {Living} from './Living';
import {SheetModal} from './SheetModal';
import {Touch} from './Touch';

/** An area as it is handed back; {} when none was chosen on its level. */
export interface ChosenArea {
  area_id?: string;
  area_name?: string;
}
interface AreaRow {
  area_id: string;
  area_name: string;
  /** Above 0: it has areas of its own. */
  hava_child?: number | string;
}
interface Section {
  title: string;
  data: AreaRow[];
}
type Chosen = (province: ChosenArea, city: ChosenArea, area: ChosenArea) => void;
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
  lists: Record<string, Section[]>;
  /** What is chosen so far: province, city. */
  path: AreaRow[];
  /** Level on show: 0 provinces, 1 cities, 2 districts. */
  shown: number;
  hotCities: HotCity[];
  word: string;
  found: AreaNode[][] | null;
  failed: boolean;
}

const FAILED = '数据请求失败';
const COUNTRY = {area_id: '', area_name: '全国'};
const [ROW, HEADER] = [48, 28];

const plain = (area?: ChosenArea): ChosenArea =>
  area?.area_name ? {area_id: area.area_id, area_name: area.area_name} : {};

/** Rows under the first letter of their names as they are spoken. */
async function byLetter(rows: AreaRow[]): Promise<Section[]> {
  // The dictionary is large; only who chooses an area needs it.
  const {pinyin} = await import('pinyin-pro');
  const sections: Record<string, AreaRow[]> = {};
  for (const row of rows) {
    const [first = '#'] = pinyin(row.area_name, {pattern: 'first', toneType: 'none', type: 'array'});
    (sections[first.toUpperCase()] ??= []).push(row);
  }
  return Object.keys(sections)
    .sort()
    .map(title => ({title, data: sections[title]}));
}

/** Chooses a province, a city and a district. Mount it once and open it by reference. */
export class CityAreaChooser extends Living<Props, State> {
  state: State = {lists: {}, path: [], shown: 0, hotCities: [], word: '', found: null, failed: false};
  private sheet = createRef<SheetModal>();
  private scroll = createRef<ScrollView>();
  private opening: Opening = {};
  private headHeight = 0;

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
    // A list that comes late chooses nothing any more.
    this.opening = {};
    cancle?.();
  };

  private finish(province: ChosenArea, city: ChosenArea, area: ChosenArea = {}) {
    const {callback} = this.opening;
    this.opening = {};
    this.sheet.current?.hide(() => callback?.(plain(province), plain(city), plain(area)));
  }

  /** Shows a level of `path`, loaded if need be. What is on show stays when it cannot be had. */
  private async open(path: AreaRow[], level = path.length, whenEmpty?: () => void) {
    const parent = path[level - 1]?.area_id ?? '';
    let list = this.state.lists[parent];
    if (!list) {
      const ready = loadingToast();
      const {ok, data} = await this.latest(
        'areas',
        ask<AreaRow[]>('index/area_list', {parent_id: parent}, {forAnybody: true}).finally(ready),
      );
      const rows = recordsIn(data).filter(({area_name}) => area_name);
      if (!ok || !(parent || rows.length)) {
        toast(FAILED, 1);
        return this.setState({failed: true});
      }
      if (!rows.length) return whenEmpty?.();
      list = await byLetter(rows);
    }
    await this.latest('areas', Promise.resolve());
    this.setState(
      ({lists}) => ({lists: {...lists, [parent]: list}, path, shown: level, word: '', found: null, failed: false}),
      // From the second level on, what was asked for comes first; the hot cities are a pull away.
      () => this.scroll.current?.scrollTo({y: level ? this.headHeight : 0, animated: false}),
    );
  }

  private choose(row: AreaRow, above: AreaRow[]) {
    const [province = row, city] = above;
    if (this.props.isEndToCity === '1' && (above.length || isProvinceLevel(row.area_name) || !Number(row.hava_child)))
      return this.finish(province, row);
    if (Number(row.hava_child)) return void this.open([...above, row]);
    // A city without districts is the district, and its province stands for the city.
    this.finish(province, city ?? province, row);
  }

  private tapRow = (row: AreaRow) => {
    const {path, shown} = this.state;
    if (path[shown]?.area_id !== row.area_id) this.choose(row, path.slice(0, shown));
  };

  private tapHot = (id: string) => {
    const {hotCities, lists} = this.state;
    const hot = hotCities.find(({area_id}) => area_id === id);
    if (!hot) return this.finish({}, COUNTRY);
    const row = {area_id: hot.area_id, area_name: hot.name};
    const province = (lists[''] ?? []).flatMap(({data}) => data).find(({area_id}) => area_id === hot.pid);
    const above = String(hot.area_level) === '2' && province ? [province] : [];
    if (this.props.isEndToCity === '1') {
      const city = {...row, area_name: `${hot.name.replace(/市$/, '')}市`};
      return this.finish(above[0] ?? city, city);
    }
    void this.open([...above, row], above.length + 1, () => this.finish(above[0] ?? row, above[0] ?? row, row));
  };

  private search = async (word: string) => {
    this.setState({word});
    const tree = await this.latest('found', word.trim() ? getAreaTree() : Promise.resolve([]));
    if (!word.trim()) return this.setState({found: null});
    const depth = this.props.isEndToCity === '1' ? 2 : 3;
    const found: AreaNode[][] = [];
    const look = (nodes: AreaNode[], above: AreaNode[]) => {
      for (const node of nodes) {
        const path = [...above, node];
        if (node.area_name.includes(word.trim())) found.push(path);
        if (path.length < depth && !(depth === 2 && isProvinceLevel(node.area_name))) look(node.children ?? [], path);
      }
    };
    look(tree, []);
    if (!tree.length) toast(FAILED, 1);
    // Cities before the districts that are named like them.
    this.setState({found: found.sort((a, b) => a.length - b.length).slice(0, 50)});
  };

  private toLetter = (index: number) => {
    const before = this.sections.slice(0, index);
    const y = before.reduce((sum, {data}) => sum + HEADER + data.length * ROW, this.headHeight);
    this.scroll.current?.scrollTo({y, animated: true});
  };

  private get sections(): Section[] {
    const {lists, path, shown} = this.state;
    return lists[path[shown - 1]?.area_id ?? ''] ?? [];
  }

  render() {
    const {isShowAll} = this.props;
    const {path, word, found} = this.state;
    return (
      <SheetModal
        ref={this.sheet}
        title="请选择地区"
        onClosed={this.closed}
        style={{height: s.SCREEN_HEIGHT - 115, maxHeight: s.SCREEN_HEIGHT - 115}}
      >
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
              <Touch onPress={() => this.finish(path[0] ?? {}, path[1] ?? {})} style={styles.row}>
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
    const step = (text: string, level: number, active: boolean) => (
      <Touch key={level} role="tab" selected={active} onPress={() => this.open(path, level)} style={styles.step}>
        <Text style={[s.fs_14, s.fw_m, active ? s.c_t : s.c_3]}>{text}</Text>
      </Touch>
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
    if (this.props.isNeedWholeCountry === '1') places.push({value: '', label: '全国'});
    return (
      <View style={s.flex1}>
        <ScrollView ref={this.scroll} style={s.flex1} keyboardShouldPersistTaps="handled">
          <View
            onLayout={({nativeEvent}) => {
              this.headHeight = nativeEvent.layout.height;
            }}
          >
            {!!places.length && (
              <View style={styles.hot}>
                <Text style={[s.fs_13, s.c_9, s.mb_12]}>热门城市</Text>
                <Chips columns={4} options={places} value={path[shown - 1]?.area_id} onChange={this.tapHot} />
              </View>
            )}
          </View>
          {sections.map(({title, data}) => (
            <View key={title}>
              <View style={styles.header}>
                <Text style={[s.fs_12, s.c_9]}>{title}</Text>
              </View>
              {data.map(row => {
                const chosen = path[shown]?.area_id === row.area_id;
                return (
                  <Touch key={row.area_id} selected={chosen} onPress={() => this.tapRow(row)} style={styles.row}>
                    {chosen && <Check size={16} color={s.colorTheme} style={{marginRight: 6}} />}
                    <Text style={[s.fs_15, chosen ? s.c_t : s.c_3]}>{row.area_name}</Text>
                  </Touch>
                );
              })}
            </View>
          ))}
        </ScrollView>
        <View pointerEvents="box-none" style={styles.letters}>
          <LetterIndex letters={sections.map(({title}) => title)} onLetter={this.toLetter} />
        </View>
      </View>
    );
  }

  private renderFound(found: AreaNode[][]) {
    return (
      <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
        {found.map(path => {
          const row = path[path.length - 1];
          const rows = path.map(node => ({...node, hava_child: node.children?.length ?? 0}));
          return (
            <Touch
              key={row.area_id}
              onPress={() => this.choose(rows[rows.length - 1], rows.slice(0, -1))}
              style={styles.row}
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
  step: {...s.center, minHeight: 44, paddingHorizontal: 4, marginRight: 12},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, height: ROW, marginHorizontal: 16, paddingRight: 24},
  header: {...s.jCenter, height: HEADER, paddingHorizontal: 16, backgroundColor: s.colorBg},
  hot: {paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16, paddingRight: 32},
  letters: {...s.jCenter, position: 'absolute', right: 0, top: 0, bottom: 0},
});
