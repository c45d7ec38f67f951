/*
 * Lets the user tick cities in a sheet with provinces on the left and the current province's
 * cities on the right. `_show` stores the callback, clears the state and loads the area tree; the
 * ticks are then set from the last confirmed choice or from the `areas` prop. Tapping changes only
 * `chosen` in state. `confirm` copies it to `kept` and reports it, whereas cancelling leaves
 * `kept` alone, so the next opening starts from the last confirmed choice.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {LoadingArea} from '../../../Component/LoadStateView';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {isMunicipality} from '../../../model/area';
import {type AreaNode, getAreaTree} from '../../../services/areaTree';
import * as s from '../../../style';
import type {RegionAreaChoice} from './region';

interface Props {
  /** What the server holds of the region. */
  areas: RegionAreaChoice[];
}
interface State {
  tree: AreaNode[];
  /** The province whose cities are listed. */
  current: number;
  /** Ids of cities. */
  chosen: ReadonlySet<string>;
}
/**
 * Accepts undefined, since `tree[current]` and a search by id may find no province.
 */
const citiesOf = (province?: AreaNode) => province?.children ?? [];
/**
 * Both the height of a province row and the step in the scroll sum in `open`; the two must stay
 * equal.
 */
const ROW = 56;
/**
 * On a screen 700 high this is 560; from 750 upwards it stays at 600.
 */
const HEIGHT = Math.min(600, s.SCREEN_HEIGHT * 0.8);

/** Chooses the cities of a region, province by province; in a municipality its districts. */
export class RegionAreaModal extends Living<Props, State> {
  state: State = {tree: [], current: 0, chosen: new Set()};
  private frame = createRef<ModalCard>();
  private provinces = createRef<ScrollView>();
  private cities = createRef<ScrollView>();
  private callback?: (cityIds: string[]) => void;
  /** The cities that were confirmed last. While there are none, the region's stored cities are ticked. */
  private kept: string[] = [];

  _show = (callback: (cityIds: string[]) => void): void => {
    this.callback = callback;
    // The empty tree brings back the loading area and keeps `confirm` from acting until the new
    // tree is there.
    this.setState({tree: [], current: 0, chosen: new Set()});
    this.frame.current?.show();
    void this._getData();
  };
  _hide = (): void => this.frame.current?.hide();

  private _getData = async () => {
    const tree = await this.latest('tree', getAreaTree());
    // The ticks wait for the tree, because a province stored as a whole can only be turned into
    // city ids with it.
    this.setState({tree, chosen: new Set(this.kept.length ? this.kept : this.stored(tree))});
  };
  /**
   * Turns the stored areas into city ids. With `is_all` 1 and a non-empty `child`, all the cities
   * the tree lists under that province are taken, even those `child` lacks; otherwise just the ids
   * in `child`. A whole province that the tree does not contain adds nothing.
   */
  private stored = (tree: AreaNode[]) =>
    this.props.areas.flatMap(({province, child, is_all}) =>
      Number(is_all) === 1 && child?.length
        ? citiesOf(tree.find(({area_id}) => area_id === String(province))).map(({area_id}) => area_id)
        : (child ?? []).map(String),
    );

  private open = (current: number) => {
    this.setState({current});
    // The list is reused for each province, so it would otherwise keep the scroll position of the
    // one before.
    this.cities.current?.scrollTo({y: 0, animated: false});
    // Puts the chosen row in the middle of the list. With HEIGHT 600 half the spare room is (600 -
    // 130 - 56) / 2 = 207, so row 10 scrolls to 560 - 207 = 353. Row 2 would give -95 and stays at
    // 0.
    this.provinces.current?.scrollTo({y: Math.max(0, current * ROW - (HEIGHT - 130 - ROW) / 2), animated: false});
  };
  /** Gives all these cities the same state. */
  private choose = (cities: AreaNode[], isOn: boolean) =>
    this.setState(({chosen}) => {
      // Works on a copy, as the set in state is read-only and a render may still be using it.
      const next = new Set(chosen);
      for (const {area_id} of cities) isOn ? next.add(area_id) : next.delete(area_id);
      return {chosen: next};
    });
  private confirm = () => {
    const {tree, chosen} = this.state;
    // The cities are not loaded yet, so there is no choice to confirm.
    if (!tree.length) return;
    // Goes through the tree instead of the set, so the ids come out in the tree's order and any id
    // the tree does not know is dropped.
    this.kept = tree
      .flatMap(citiesOf)
      .map(({area_id}) => area_id)
      .filter(id => chosen.has(id));
    // The callback is handed to `hide` instead of being called here, and it reads `kept`, which is
    // already set by then.
    this.frame.current?.hide(() => this.callback?.(this.kept));
  };

  /**
   * 清空 empties only `chosen`: the confirmed cities are kept unless 确定 follows.
   */
  render() {
    const {tree, chosen} = this.state;
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0.5} closesOutside style={{height: HEIGHT}}>
        <View style={[s.flexRow, s.aCenter, s.border_b, {height: 48}]}>
          <View style={{width: 64}} />
          <Text accessibilityRole="header" style={[s.flex1, s.ta_c, s.fs_15, s.c_3]}>
            已选<Text style={s.c_t}>{chosen.size}</Text>个
          </Text>
          <Touch onPress={() => this.setState({chosen: new Set()})} style={[s.center, {width: 64, height: 48}]}>
            <Text style={[s.fs_14, s.c_6]}>清空</Text>
          </Touch>
        </View>
        {tree.length ? (
          <View style={[s.flex1, s.flexRow]}>
            {this.renderProvinces()}
            {this.renderCities()}
          </View>
        ) : (
          <LoadingArea style={s.flex1} />
        )}
        <BottomActionBar
          data={[
            {name: '取消', callback: this._hide},
            {name: '确定', callback: this.confirm},
          ]}
        />
      </ModalCard>
    );
  }

  private renderProvinces() {
    const {tree, current, chosen} = this.state;
    return (
      <ScrollView ref={this.provinces} style={styles.provinces} showsVerticalScrollIndicator={false}>
        {tree.map((province, at) => {
          // Counted from `chosen` at each render, so the number beside a province follows every
          // tap on its cities.
          const count = citiesOf(province).filter(({area_id}) => chosen.has(area_id)).length;
          const isCurrent = at === current;
          return (
            <Touch
              key={province.area_id}
              quick
              selected={isCurrent}
              onPress={() => this.open(at)}
              style={[s.center, styles.province, isCurrent && s.bgc_w]}
            >
              <Text numberOfLines={1} style={[s.fs_13, isCurrent || count ? styles.on : s.c_3]}>
                {province.area_name}
              </Text>
              {count > 0 && <Text style={[s.fs_11, s.c_9]}>已选{count}个</Text>}
            </Touch>
          );
        })}
      </ScrollView>
    );
  }

  private renderCities() {
    const {tree, current, chosen} = this.state;
    const province = tree[current];
    const cities = citiesOf(province);
    if (!cities.length) return <LoadingArea style={s.flex1} />;
    // Decides what the button above the cities does: with 3 of 5 ticked it ticks all 5, and with
    // all 5 ticked it clears them. Other provinces keep their ticks.
    const isAll = cities.every(({area_id}) => chosen.has(area_id));
    return (
      <ScrollView ref={this.cities} style={s.flex1}>
        <Touch quick onPress={() => this.choose(cities, !isAll)} style={[s.ph_16, s.jCenter, s.aEnd, {height: 44}]}>
          <Text style={[s.fs_13, isAll ? s.c_t : s.c_6]}>
            {isAll ? '取消' : '选择'}全部{isMunicipality(province?.area_id) ? '地区' : '城市'}
          </Text>
        </Touch>
        {cities.map(city => {
          // A single city goes through `choose` as a list of one, with its tick reversed.
          const isOn = chosen.has(city.area_id);
          return (
            <Touch
              key={city.area_id}
              quick
              role="checkbox"
              selected={isOn}
              onPress={() => this.choose([city], !isOn)}
              style={[s.flexRow, s.aCenter, s.between, s.ph_16, {height: 48}]}
            >
              <Text numberOfLines={1} style={[s.flex1, s.fs_14, isOn ? s.c_t : s.c_3]}>
                {city.area_name}
              </Text>
              <RadioMark on={isOn} />
            </Touch>
          );
        })}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  provinces: {...s.bgc_bg, flexGrow: 0, width: 108},
  province: {height: ROW, paddingHorizontal: 4, gap: 2},
  on: {color: '#EF2228'},
});
