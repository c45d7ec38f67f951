/*
 * Lets the member walk down a tree of areas in a sheet and hands the result to whoever opened it.
 * `show` keeps the request and loads the tree the first time; `toPresent` then finds the present
 * choice and `open` puts its level on show. A tap goes to `choose`, which either opens the next
 * level or calls `finish`, and that closes the sheet and runs the callback. `path` and `shown` are
 * separate: the path may reach deeper than the level on show, so going back to the provinces keeps
 * the choice marked.
 */
import {MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {recall} from '../host/LocalStorage';
import {HomeLocation_CacheKey} from '../host/storageKeys';
import {loadingToast, toast} from '../host/toast';
import {type AreaChoice, type AreaIds, isMunicipality} from '../model/area';
import {type AreaNode, getAreaTree, getHotCities, type HotCity} from '../services/areaTree';
import * as s from '../style';
import {isOn} from '../util';
import {type AreaSection, AreaSections, AreaStep, areaStyles, byLetter} from './AreaSections';
import {Living} from './Living';
import {LoadStateView} from './LoadStateView';
import {SheetModal} from './SheetModal';
import {Touch} from './Touch';

/**
 * A level that wasn't chosen comes as an empty object: a whole province gives the province and two
 * of them, the whole country three.
 */
type Chosen = (province: AreaChoice, city: AreaChoice, area: AreaChoice) => void;
interface Opening {
  /** What is chosen at present. */
  province?: AreaChoice;
  city?: AreaChoice;
  area?: AreaChoice;
  callback?: Chosen;
  /** The closing mark was tapped. */
  cancel?: () => void;
}
interface Props {
  /** Both '1': the choice ends with a city. */
  isEndToCity?: string;
  isLimitProvince?: string;
  /** '1' offers "全国". */
  isNeedWholeCountry?: string;
  /** "0" leaves out the whole province and the whole city. */
  isShowAll?: string;
}
interface State {
  tree: AreaNode[];
  loading: boolean;
  /** What is chosen so far: province, city, district. */
  path: AreaNode[];
  /** Level on show: 0 provinces, 1 cities, 2 districts. */
  shown: number;
  /**
   * The level on show, grouped by letter. It is set together with `path` and `shown`, so the rows
   * always belong to the step above them.
   */
  sections: AreaSection<AreaNode>[];
  hotCities: HotCity[];
  /**
   * The position kept on the phone, read once when the picker is mounted; undefined when there is
   * none.
   */
  home?: Partial<AreaIds>;
}

/**
 * Leaves out the children, so that callers don't receive a whole branch of the tree.
 */
const plain = (node?: AreaNode): AreaChoice => (node ? {area_id: node.area_id, area_name: node.area_name} : {});

/** The way down to an area; nothing when the tree does not have it. */
function pathTo(id: string, nodes: AreaNode[]): AreaNode[] | undefined {
  // Looks through a level before going below it. For a district the result is [province, city,
  // district], so its length tells the depth. Ids are compared as strings; callers with other
  // types convert first.
  const node = nodes.find(({area_id}) => area_id === id);
  if (node) return [node];
  for (const above of nodes) {
    const below = pathTo(id, above.children ?? []);
    if (below) return [above, ...below];
  }
  return undefined;
}

/**
 * Chooses a province, a city and a district out of the whole tree, beginning at the present choice. Mount it once and
 * open it by reference. A municipality comes back as province and as city.
 */
export class AreaPickerModal extends Living<Props, State> {
  state: State = {tree: [], loading: false, path: [], shown: 0, sections: [], hotCities: []};
  private sheet = createRef<SheetModal>();
  private list = createRef<AreaSections<AreaNode>>();
  private opening: Opening = {};

  componentDidMount() {
    void this.latest('home', recall<Partial<AreaIds>>(HomeLocation_CacheKey)).then(
      home => home && this.setState({home}),
    );
  }

  private get endsWithCity() {
    return isOn(this.props.isEndToCity) && isOn(this.props.isLimitProvince);
  }

  show = (opening: Opening): void => {
    // Must be set before anything loads: `toPresent` reads it once the tree has arrived.
    this.opening = opening;
    this.sheet.current?.show();
    // The tree stays for later openings. One that came back empty is asked for again.
    if (this.state.tree.length) this.toPresent();
    else void this.load();
  };
  hide = (): void => this.sheet.current?.hide();

  private load = async () => {
    this.setState({loading: true});
    // Not awaited, so the list needn't wait for the well-known cities; they are added above it
    // when they come.
    void this.latest('hot', getHotCities()).then(hotCities => this.setState({hotCities}));
    const tree = await this.latest('tree', getAreaTree(loadingToast));
    if (!tree.length) toast('数据请求失败');
    // `toPresent` searches `state.tree`, so it has to run after the state is set.
    this.setState({tree, loading: false}, this.toPresent);
  };

  private toPresent = () => {
    // Tries the finest level first. With a district of 0 and a city that the tree has, the city is
    // found, and the list of cities opens with it marked. A missing id becomes the text
    // "undefined", which matches nothing.
    const {province, city, area} = this.opening;
    // An old address may name a district that is none any more, or 0.
    const known = [area, city, province].find(each => pathTo(String(each?.area_id), this.state.tree));
    this.goTo(known?.area_id);
  };
  /** Shows the list in which the area stands, marked. */
  private goTo(id?: string) {
    const path = id ? pathTo(String(id), this.state.tree) : undefined;
    // A path of three opens level 2, the list that contains its last area. Without a match the
    // provinces show and the former path stays.
    this.open(path ?? this.state.path, path ? path.length - 1 : 0);
  }

  private open = async (path: AreaNode[], shown: number) => {
    const nodes = shown ? (path[shown - 1]?.children ?? []) : this.state.tree;
    // Grouping is asynchronous; the old rows stay on show until the new ones are ready.
    const sections = await this.latest('rows', byLetter(nodes));
    // Scrolls only after the new rows are drawn. Below the provinces it skips the well-known
    // cities.
    this.setState({path, shown, sections}, () => this.list.current?.toTop(shown > 0));
  };

  private choose = (id: string) => {
    // Searches from the root instead of adding to the present path, so a well-known city can be
    // taken from any level and a choice in another branch replaces the old one.
    const path = pathTo(id, this.state.tree);
    const node = path?.at(-1);
    if (!path || !node) return;
    // Normally an area without children ends the choice, so a city without districts does too.
    // When the choice ends with a city, the node's own level decides.
    if (this.endsWithCity ? node.area_deep === '2' : !node.children?.length) this.finish(path);
    else void this.open(path, path.length);
  };

  private finish([province, city, area]: AreaNode[]) {
    // The tree has a municipality's districts directly below it. The path [municipality, district]
    // is therefore returned as municipality, municipality, district. A choice that ends with a
    // city is returned as it stands.
    const twice = !this.endsWithCity && isMunicipality(province?.area_id);
    const levels = twice ? [province, province, city] : [province, city, area];
    const [first, second, third] = levels.map(plain) as [AreaChoice, AreaChoice, AreaChoice];
    // Opened again, the picker begins where it ended.
    this.setState({path: [province, city, area].filter(Boolean) as AreaNode[]});
    // Handed to `hide` instead of being called here, so that the caller can open something else
    // without the sheet in its way.
    this.sheet.current?.hide(() => this.opening.callback?.(first, second, third));
  }

  private locate = () => {
    const {province_id, city_id, area_id} = this.state.home ?? {};
    // The finest id that this picker may end with; the district is passed over when the choice
    // ends with a city.
    this.goTo((!this.endsWithCity && area_id) || city_id || province_id);
  };

  render() {
    const {tree, loading, path, shown, sections, hotCities} = this.state;
    // The parent of the level on show, offered as a row of its own to take it whole. There is none
    // at the provinces.
    const above = shown ? path[shown - 1] : undefined;
    const hot = hotCities.map(({area_id, name}) => ({value: area_id, label: name}));
    // Only offered until the path has a city.
    if (isOn(this.props.isNeedWholeCountry) && !path[1]) hot.push({value: '', label: '全国'});
    return (
      <SheetModal ref={this.sheet} title="请选择地区" onMark={() => this.opening.cancel?.()} style={areaStyles.sheet}>
        {this.renderPath()}
        {above && !this.endsWithCity && this.props.isShowAll !== '0' && (
          <Touch onPress={() => this.finish(path.slice(0, shown))} style={areaStyles.row}>
            <Text style={[s.fs_15, s.c_3]}>全{above.area_name}</Text>
          </Touch>
        )}
        {tree.length ? (
          <AreaSections
            ref={this.list}
            sections={sections}
            isChosen={({area_id}) => path.some(node => node.area_id === area_id)}
            onChoose={({area_id}) => this.choose(area_id)}
            hot={hot}
            hotValue={hotCities.find(({checked}) => checked)?.area_id}
            onHot={id => (id ? this.choose(id) : this.finish([]))}
          />
        ) : (
          <LoadStateView isLoading={loading} callback={this.load} />
        )}
      </SheetModal>
    );
  }

  private renderPath() {
    const {path, home} = this.state;
    const [province, city, area] = path;
    const municipality = isMunicipality(province?.area_id);
    // Two steps complete a path for a municipality or when the choice ends with a city, otherwise
    // three. Until then a further step invites the next choice; tapping an earlier one cuts the
    // path off after it.
    const missing = this.endsWithCity || municipality ? !city : !area;
    const locates = this.endsWithCity || municipality;
    return (
      <View style={[s.flexRow, s.aCenter, s.ph_12, s.border_b]}>
        {path.map((node, level) => (
          <AreaStep
            key={node.area_id}
            text={node.area_name}
            active={false}
            onPress={() => this.open(path.slice(0, level + 1), level)}
          />
        ))}
        {missing && (
          <AreaStep
            text="请选择"
            active
            onPress={() => (city ? this.choose(city.area_id) : province && this.open([province], 1))}
          />
        )}
        <View style={s.flex1} />
        {locates && !!home?.city_id && String(home.city_id) !== city?.area_id && (
          <Touch onPress={this.locate} style={[s.flexRow, s.aCenter, s.minH, s.gap_4, s.ph_4]}>
            <MapPin size={15} color={s.color6} />
            <Text style={[s.fs_13, s.c_6]}>定位</Text>
          </Touch>
        )}
      </View>
    );
  }
}
