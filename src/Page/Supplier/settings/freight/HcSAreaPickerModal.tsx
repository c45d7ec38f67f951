/*
 * A bottom sheet for choosing cities from several provinces at once. The owner calls _show with
 * the cities chosen so far; the sheet works on a copy and gives the result to the callback on
 * confirmation, so closing it otherwise leaves the owner's list as it was. Province rows select or
 * clear whole provinces, city rows single ones, and both go through choose. The area tree is
 * loaded on the first opening and kept for later ones.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {RadioMark} from '../../../../Component/Choice';
import {Living} from '../../../../Component/Living';
import {FailedArea, LoadStateView} from '../../../../Component/LoadStateView';
import {SheetModal} from '../../../../Component/SheetModal';
import {Tabs} from '../../../../Component/Tabs';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import type {AreaNode} from '../../../../services/areaTree';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcsArea} from '../records';

interface Props {
  /** Is given all cities that are chosen now. */
  callback: (areas: HcsArea[]) => void;
}
interface State {
  /**
   * Empty stands for not loaded: _show then asks for the tree, and render shows the loading or
   * failure view instead of rows.
   */
  provinces: AreaNode[];
  /** The province whose cities are on show. */
  province?: AreaNode;
  /**
   * One flat list across provinces. How many cities of a province are chosen is counted from it
   * while drawing and is not stored.
   */
  areas: HcsArea[];
  isLoading: boolean;
  /**
   * Null means no failure. render compares with null and not for truth, so a failure with an empty
   * message still gets the view with the retry.
   */
  failure: string | null;
}

/** Chooses any number of cities, of several provinces too. */
export class HcSAreaPickerModal extends Living<Props, State> {
  state: State = {provinces: [], areas: [], isLoading: false, failure: null};
  private sheet = createRef<SheetModal>();

  /**
   * Starts on the provinces again, with the caller's choice copied. A tree that failed to load
   * before is requested again here, since provinces is then still empty.
   */
  _show = (areas: readonly HcsArea[] = []): void => {
    this.setState({areas: [...areas], province: undefined});
    this.sheet.current?.show();
    if (!this.state.provinces.length) void this.load();
  };
  _hide = (): void => this.sheet.current?.hide();

  private load = async () => {
    this.setState({isLoading: true, failure: null});
    const {ok, data, msg} = await this.latest('tree', ask('hcs_basics_getAreaTree'));
    // A failure leaves provinces empty, which brings up the failure view and lets both the retry
    // and the next _show load again.
    this.setState({isLoading: false, failure: ok ? null : msg, provinces: ok ? recordsIn(data?.list) : []});
  };

  /**
   * Compares ids as text, so a number on one side and text on the other still match. choose does
   * the same.
   */
  private isChosen = (id: string) => this.state.areas.some(({area_id}) => String(area_id) === String(id));
  private cities = (province?: AreaNode) => recordsIn(province?.children);
  /**
   * Removes the given cities first and then, if on, adds them again, which avoids duplicates when
   * some were already chosen. With A and B chosen, choosing B and C leaves A and appends B and C.
   * Cities outside the given list, such as those of other provinces, stay. The updater form works
   * on the latest areas even if several taps are batched.
   */
  private choose = (cities: readonly AreaNode[], on: boolean) =>
    this.setState(({areas}) => ({
      areas: [
        ...areas.filter(({area_id}) => !cities.some(city => String(city.area_id) === String(area_id))),
        ...(on
          ? cities.map(({area_id, area_parent_id = '', area_name}) => ({area_id, area_parent_id, area_name}))
          : []),
      ],
    }));
  /**
   * An empty choice is refused with a message and the sheet stays open. Otherwise the callback is
   * handed to hide along with the list as it is now.
   */
  private confirm = () => {
    const {areas} = this.state;
    if (!areas.length) return toast('请选择城市');
    this.sheet.current?.hide(() => this.props.callback(areas));
  };

  /**
   * The row has two targets: the name opens the cities, the mark selects them all. With 3 of 5
   * chosen, the mark is off and a tap adds all five; with 5 of 5 it is on and a tap removes them.
   */
  private drawProvince = (province: AreaNode) => {
    const cities = this.cities(province);
    const count = cities.filter(({area_id}) => this.isChosen(area_id)).length;
    return (
      <View key={province.area_id} style={styles.row}>
        <Touch
          quick
          onPress={() => this.setState({province})}
          style={[s.flex1, s.flexRow, s.aCenter, s.gap_8, {height: 48}]}
        >
          <Text style={[s.fs_15, s.c_3]}>{province.area_name}</Text>
          {count > 0 && (
            <Text style={[s.fs_12, s.c_9]}>
              已选{count}/{cities.length}
            </Text>
          )}
        </Touch>
        <Touch
          quick
          role="checkbox"
          selected={count === cities.length}
          label={`全选${province.area_name}`}
          onPress={() => this.choose(cities, count < cities.length)}
          style={[s.center, s.minH, {width: 48}]}
        >
          <RadioMark on={count === cities.length} />
        </Touch>
      </View>
    );
  };
  /**
   * Toggles a single city by passing choose a list of one.
   */
  private drawCity = (city: AreaNode) => {
    const on = this.isChosen(city.area_id);
    return (
      <Touch
        key={city.area_id}
        quick
        role="checkbox"
        selected={on}
        onPress={() => this.choose([city], !on)}
        style={[styles.row, {height: 48, paddingRight: 15}]}
      >
        <Text style={[s.flex1, s.fs_15, s.c_3]}>{city.area_name}</Text>
        <RadioMark on={on} />
      </Touch>
    );
  };

  render() {
    // A province in the state means its cities are on show, and none means the province list; the
    // tabs just mirror that. The scroll view has the province's id as key, so changing the view
    // mounts a new one that starts at the top instead of keeping the old position.
    const {provinces, province, areas, isLoading, failure} = this.state;
    return (
      <SheetModal ref={this.sheet} title="请选择配送区域" style={{height: s.SCREEN_HEIGHT * 0.8}}>
        <Tabs
          tabs={['省份', '城市']}
          index={province ? 1 : 0}
          // Which cities is decided by a tap on their province.
          onChange={index => !index && this.setState({province: undefined})}
          isEven
        />
        {provinces.length ? (
          <ScrollView key={province?.area_id} style={s.flex1}>
            {province ? this.cities(province).map(this.drawCity) : provinces.map(this.drawProvince)}
          </ScrollView>
        ) : failure === null ? (
          <LoadStateView isLoading={isLoading} hideBtn />
        ) : (
          <FailedArea words={failure} retry={this.load} />
        )}
        <View style={[s.flexRow, s.gap_12, styles.foot]}>
          {province && (
            <Button text="继续选择" look="line" onPress={() => this.setState({province: undefined})} style={s.flex1} />
          )}
          <Button text={areas.length ? `确定(${areas.length})` : '确定'} onPress={this.confirm} style={s.flex1} />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, paddingLeft: 16},
  foot: {paddingHorizontal: 16, paddingTop: 12},
});
