/*
 * A bottom sheet leads from province to city to districts through one area tree held in state.
 * `step` decides which level the list shows, and pressing a row either goes a level deeper or ends
 * the choice through `done`, which hides the sheet and passes the result to `callback`. A row
 * without a node stands for the whole of the level and ends the choice early. The chosen nodes are
 * the tree's own objects and are compared by identity. They stay in state when the sheet is
 * hidden, so it opens again where it was left.
 */
import {Check, ChevronRight, X} from 'lucide-react-native';
import {createRef} from 'react';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {isMunicipality} from '../../../model/area';
import {type AreaNode, getAreaTree} from '../../../services/areaTree';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PoolArea} from '../records';
import {CenterToastBox} from './CenterToastBox';

export const AreaChooseStep = {CHOOSE_PROVINCE: 1, CHOOSE_CITY: 2, CHOOSE_AREA: 3} as const;
type Step = (typeof AreaChooseStep)[keyof typeof AreaChooseStep];
const {CHOOSE_PROVINCE, CHOOSE_CITY, CHOOSE_AREA} = AreaChooseStep;
const tabs: [title: string, step: Step][] = [
  ['省份', CHOOSE_PROVINCE],
  ['城市', CHOOSE_CITY],
  ['区域', CHOOSE_AREA],
];

interface Props {
  /** No province: everywhere. No city: the whole province. No districts: the whole city. */
  callback: (province?: PoolArea, city?: PoolArea, districts?: PoolArea[]) => void;
  hideCallback?: () => void;
  /** A single place is looked for: the country is none, and one district is enough. */
  one?: boolean;
}
interface State {
  tree: AreaNode[];
  loading: boolean;
  step: Step;
  chooseProvince?: AreaNode;
  chooseCity?: AreaNode;
  chooseArea: AreaNode[];
}
const areaOf = ({area_id, area_name}: AreaNode): PoolArea => ({area_id, area_name});

/** A sheet to choose a province, a city and any number of its districts. */
export class PoolAreaChooser extends Living<Props, State> {
  /**
   * `loading` starts as true so that a `_show` before the first answer does not ask a second time.
   */
  state: State = {tree: [], loading: true, step: CHOOSE_PROVINCE, chooseArea: []};
  private frame = createRef<ModalCard>();
  private tip = createRef<CenterToastBox>();

  componentDidMount() {
    void this._getAreaCache();
  }
  /**
   * An empty answer leaves `tree` empty with `loading` off. The sheet then draws the load state
   * instead of the list, and the next `_show` asks again.
   */
  private _getAreaCache = async () => {
    this.setState({loading: true});
    this.setState({tree: await this.latest('areas', getAreaTree()), loading: false});
  };

  /**
   * Fetches only while there is no tree and no request under way. A filled tree is kept, which
   * also keeps the chosen nodes identical to those in the list.
   */
  _show = () => {
    if (!this.state.tree.length && !this.state.loading) void this._getAreaCache();
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();
  /**
   * The number of arguments carries the meaning: none is the whole country, one a whole province,
   * two a whole city, three a city with its districts. `_hide` closes without any of this, so
   * `callback` does not run.
   */
  private done: Props['callback'] = (...choice) => this.frame.current?.hide(() => this.props.callback(...choice));

  /** The levels on offer; the first row of each stands for all below it. */
  private rows(): {node?: AreaNode; text: string}[] {
    const {step, tree, chooseProvince, chooseCity} = this.state;
    // In this mode the country is no valid answer, so the row for it is left out. The later steps
    // keep their first row.
    if (this.props.one && step === CHOOSE_PROVINCE) return tree.map(node => ({node, text: node.area_name}));
    // With 广东省 chosen, the city step begins with 全广东省, followed by the children of that province.
    const [all, nodes] =
      step === CHOOSE_PROVINCE
        ? ['全国', tree]
        : step === CHOOSE_CITY
          ? [`全${chooseProvince?.area_name ?? '省'}`, chooseProvince?.children ?? []]
          : [`全${chooseCity?.area_name ?? '市'}`, chooseCity?.children ?? []];
    // The missing `node` of the first row is what `choose` reads as "all of it".
    return [{text: all}, ...recordsIn(nodes).map(node => ({node, text: node.area_name}))];
  }

  /**
   * Each step sets everything below it afresh, so a city or district of an earlier province cannot
   * survive a new one. The `!` on province and city hold because `goTo` and this method enter a
   * step only once the level above is chosen.
   */
  private choose = (node?: AreaNode) => {
    const {step, chooseProvince, chooseCity, chooseArea} = this.state;
    if (step === CHOOSE_PROVINCE) {
      if (!node) return this.done();
      // A municipality is its own city.
      const own = isMunicipality(node.area_id);
      // For a municipality the same node becomes province and city, and its children are listed as
      // districts right away. `render` relies on the two being the same object to print the name
      // once. Any other province clears the city and goes on to the city step.
      return this.setState({
        chooseProvince: node,
        chooseCity: own ? node : undefined,
        chooseArea: [],
        step: own ? CHOOSE_AREA : CHOOSE_CITY,
      });
    }
    if (step === CHOOSE_CITY) {
      if (!node) return this.done(areaOf(chooseProvince!));
      // Without districts the next step would offer nothing but the whole city, so the choice ends
      // here.
      if (!node.children?.length) return this.done(areaOf(chooseProvince!), areaOf(node));
      return this.setState({chooseCity: node, chooseArea: [], step: CHOOSE_AREA});
    }
    if (!node) return this.done(areaOf(chooseProvince!), areaOf(chooseCity!));
    if (this.props.one) return this.done(areaOf(chooseProvince!), areaOf(chooseCity!), [areaOf(node)]);
    // A press toggles: with A and B ticked, pressing A leaves B, and pressing C gives A, B, C. The
    // order of pressing is kept and passed on to `callback`.
    this.setState({
      chooseArea: chooseArea.includes(node) ? chooseArea.filter(other => other !== node) : [...chooseArea, node],
    });
  };

  /**
   * Moving between tabs changes only the level shown; what was chosen stays until another row is
   * pressed.
   */
  private goTo = (step: Step) => {
    const {chooseProvince, chooseCity} = this.state;
    if (step === CHOOSE_CITY && !chooseProvince) return this.tip.current?.show('请先选择省份');
    if (step === CHOOSE_AREA && !chooseCity) return this.tip.current?.show('请先选择城市');
    // The children of a municipality are districts. On the city tab they would be listed as
    // cities, and a press would store a district as `chooseCity`. This check must follow the one
    // for a missing province, since it reads its id.
    if (step === CHOOSE_CITY && isMunicipality(chooseProvince!.area_id)) return;
    this.setState({step});
  };

  /**
   * Reached only from the button of the district step, where province and city are set. With
   * nothing ticked it passes an empty list, which means the whole city just as the first row does.
   */
  private _okBtnOnPress = () => {
    const {chooseProvince, chooseCity, chooseArea} = this.state;
    this.done(areaOf(chooseProvince!), areaOf(chooseCity!), chooseArea.map(areaOf));
  };

  /**
   * The list's `key` is the step, so each level mounts a new list that starts at its top instead
   * of keeping the scroll position of the level before.
   */
  render() {
    const {step, tree, loading, chooseProvince, chooseCity, chooseArea} = this.state;
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0.5} closesOutside onClosed={this.props.hideCallback}>
        <View style={styles.sheet}>
          <View accessibilityRole="tablist" style={[s.flexRow, s.between, s.border_b, styles.tabs]}>
            {tabs.map(([title, at]) => (
              <Touch key={at} role="tab" selected={at === step} quick onPress={() => this.goTo(at)} style={styles.tab}>
                <Text style={[{fontSize: 17}, s.fw_b, at === step ? {color: s.colorTheme} : s.c_3]}>{title}</Text>
              </Touch>
            ))}
          </View>
          {chooseProvince && (
            <View style={[s.ph_16, {paddingTop: 12}]}>
              <Text style={[s.fs_14, s.c_6]}>
                已选：{chooseProvince.area_name} {chooseCity === chooseProvince ? '' : (chooseCity?.area_name ?? '')}
              </Text>
              {chooseArea.length > 0 && (
                <Text style={[s.fs_14, s.c_6, {marginTop: 4}]}>
                  {chooseArea.map(({area_name}) => area_name).join('，')}
                </Text>
              )}
            </View>
          )}
          {tree.length ? (
            <FlatList
              key={step}
              style={s.flex1}
              data={this.rows()}
              keyExtractor={({node}) => node?.area_id ?? 'all'}
              extraData={this.state}
              initialNumToRender={16}
              renderItem={({item: {node, text}}) => (
                <Touch
                  quick
                  role={step === CHOOSE_AREA && node && !this.props.one ? 'checkbox' : 'button'}
                  selected={!!node && this.isChosen(node)}
                  onPress={() => this.choose(node)}
                  style={[s.flexRow, s.aCenter, s.between, styles.row]}
                >
                  <Text style={[s.fs_16, s.fw_m, node && this.isChosen(node) ? {color: s.colorTheme} : s.c_3]}>
                    {text}
                  </Text>
                  {node && this.mark(node)}
                </Touch>
              )}
            />
          ) : (
            <LoadStateView
              style={s.flex1}
              isLoading={loading}
              callback={this._getAreaCache}
              refresh={this._getAreaCache}
            />
          )}
          {step === CHOOSE_AREA && !this.props.one && (
            <Button
              text={chooseArea.length ? `确认（${chooseArea.length}）` : '确认'}
              onPress={this._okBtnOnPress}
              style={{marginHorizontal: 30, marginVertical: 10}}
            />
          )}
          <Touch label="关闭" onPress={this._hide} style={styles.close}>
            <X size={20} color={s.color9} />
          </Touch>
        </View>
        <CenterToastBox ref={this.tip} />
      </ModalCard>
    );
  }

  private isChosen = (node: AreaNode) =>
    node === this.state.chooseProvince || node === this.state.chooseCity || this.state.chooseArea.includes(node);
  private mark(node: AreaNode) {
    // The arrow means that a press opens another level. A chosen province or city with children
    // therefore keeps its arrow and shows the choice by its colour alone; the tick is left to
    // districts and to nodes without children.
    if (this.state.step !== CHOOSE_AREA && node.children?.length) return <ChevronRight size={18} color={s.color9} />;
    return this.isChosen(node) ? <Check size={18} color={s.colorTheme} /> : null;
  }
}

/**
 * The sheet takes 70 % of the screen but leaves at least 50 free: a height of 800 gives 560.
 */
const styles = StyleSheet.create({
  sheet: {height: Math.min(s.SCREEN_HEIGHT * 0.7, s.SCREEN_HEIGHT - 50), paddingBottom: s.BottomInset + 8},
  tabs: {paddingHorizontal: 48},
  tab: {...s.center, height: 50, paddingHorizontal: 12},
  row: {height: 48, paddingHorizontal: 16},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 50, height: 50},
});
