/*
 * Lets the user pick a province, a city and a district from one list in a bottom sheet. `page`
 * says which level is on view and is the index into `lists`, `names` and `ids`. A tap runs
 * `chooseAddress`, which records the choice and either opens the next level and requests its rows,
 * or hands the result to `finish`. That one emits `cityInfo`, calls `callback` and hides the
 * sheet. Loaded lists stay in the state, so `show` requests the provinces only while their list is
 * empty.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {ask} from '../api/ask';
import {cityInfo, emit} from '../host/events';
import {loadingToast, toast} from '../host/toast';
import {isMunicipality} from '../model/area';
import * as s from '../style';
import {recordsIn} from '../util';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

interface AreaRow {
  area_id: string;
  area_name: string;
  /** 0: there is nothing below it. */
  hava_child?: number | string;
  childArea?: AreaRow[];
}
interface NamedArea {
  name: string;
  id: string;
}
interface Chosen {
  province: NamedArea;
  city?: NamedArea;
  area?: NamedArea;
}
/** Levels of areas, as `page` counts them. */
const [PROVINCES, DISTRICTS] = [0, 2];

interface Options {
  /** Names to show as chosen. */
  currentChooseArea?: {province?: {name?: string}; city?: {name?: string}; area?: {name?: string}};
  /** False: no districts are offered, and a municipality ends the choice. */
  showArea?: boolean;
  /** False: provinces other than the municipalities end with a city. */
  isAreaShow?: boolean;
}
interface Props extends Pick<Options, 'currentChooseArea'> {
  callback?: (chosen: Chosen) => void;
  hide?: () => void;
  modalBoxHeight?: number;
  modalBoxBg?: string;
  transparentIsClick?: boolean;
}
interface State {
  page: number;
  lists: AreaRow[][];
  names: string[];
  ids: string[];
  showArea: boolean;
  isAreaShow: boolean;
}

/** Walks down from the provinces to a district, loading each level on the way. */
export class SlideAreaChooser extends Living<Props, State> {
  state: State = {
    page: PROVINCES,
    lists: [[], [], []],
    names: ['', '', ''],
    ids: ['', '', ''],
    showArea: true,
    isAreaShow: true,
  };
  private frame = createRef<ModalCard>();

  componentDidMount() {
    void this._areaList('', PROVINCES);
  }

  show = ({currentChooseArea = this.props.currentChooseArea, ...options}: Options = {}): void => {
    const {province, city, area} = currentChooseArea ?? {};
    // A level without a name becomes '', and its tab then shows the general word. With no area
    // given here or in the props, the names chosen before stay.
    const names = currentChooseArea && [province, city, area].map(level => level?.name ?? '');
    this.setState(before => ({...before, ...options, names: names ?? before.names, page: PROVINCES}));
    this.frame.current?.show();
    // The load at mounting failed or has not answered yet, so opening the sheet asks again.
    if (!this.state.lists[PROVINCES]!.length) void this._areaList('', PROVINCES);
  };
  hide = (): void => this.frame.current?.hide();
  defaultHide = (): void => {
    this.props.hide?.();
    this.hide();
  };
  itemClick = (page: number): void => this.setState({page});

  private _areaList = async (parent_id: string, level: number) => {
    const ready = loadingToast('请求中...');
    const {ok, data, msg} = await this.latest(
      `level${level}`,
      ask('index/area_list', {parent_id}, {forAnybody: true}).finally(ready),
    );
    // The list stays as it was, so rows that came from `childArea` can still be chosen after a
    // failed request.
    if (!ok) return toast(msg || '数据获取失败');
    this.setList(level, recordsIn(data));
  };
  /**
   * Works from the state handed to the updater: `chooseAddress` queues several changes in a row,
   * and `this.state` may not show them yet.
   */
  private setList = (level: number, rows: AreaRow[]) =>
    this.setState(({lists}) => ({lists: lists.map((list, at) => (at === level ? rows : list))}));

  private chooseAddress = (row: AreaRow) => {
    const {page, ids, names, showArea, isAreaShow} = this.state;
    const {area_id: id, area_name: name} = row;
    // The same area was chosen before: the level below it is loaded already.
    if (page < DISTRICTS && ids[page] === id && this.state.lists[page + 1]!.length) return this.itemClick(page + 1);
    // Cutting at `page` drops the choices further down: with ids ['1', '2', '3'], a tap on '7' at
    // page 1 gives ['1', '7'], which `fill` pads to ['1', '7', ''] for the state.
    const chosen = {ids: [...ids.slice(0, page), id], names: [...names.slice(0, page), name]};
    const hasDistricts = !isMunicipality(chosen.ids[PROVINCES]);
    // Among the provinces only a municipality can end the choice, and only without `showArea`. One
    // level down, a municipality, either flag being false, or a `hava_child` of 0 or '0' ends it;
    // a missing `hava_child` becomes NaN and does not. A district ends it in any case.
    const ends =
      page === PROVINCES
        ? !hasDistricts && !showArea
        : page === DISTRICTS || !hasDistricts || !showArea || !isAreaShow || Number(row.hava_child) === 0;
    const fill = (list: string[]) => [...list, '', ''].slice(0, 3);
    this.setState({ids: fill(chosen.ids), names: fill(chosen.names)});
    // Passes `chosen` on, since `setState` may not have changed `this.state` yet.
    if (ends) return this.finish(chosen.names, chosen.ids);
    // Rows that came with the tapped one replace those of an earlier choice at once and fill the
    // next page until the request answers.
    this.setList(page + 1, recordsIn(row.childArea));
    this.itemClick(page + 1);
    void this._areaList(id, page + 1);
  };

  /**
   * A choice that ended early brings shorter arrays, and the defaults turn the levels it lacks
   * into ''. The event still carries six strings, while the callback's object has no `city` or
   * `area` where the id is empty.
   */
  private finish(
    [province = '', city = '', area = '']: string[],
    [provinceId = '', cityId = '', areaId = '']: string[],
  ) {
    // When the choice ends with a municipality, it is sent as province and as city.
    emit(cityInfo, province, city || province, area, provinceId, cityId, areaId);
    this.props.callback?.({
      province: {name: province, id: provinceId},
      ...(cityId && {city: {name: city, id: cityId}}),
      ...(areaId && {area: {name: area, id: areaId}}),
    });
    this.hide();
  }

  /**
   * It stays the same function, so `FlatList` learns of a new choice through `extraData`: each
   * choice makes a new `names` array, and the rows are coloured again.
   */
  private renderCell = ({item}: {item: AreaRow}) => (
    <Touch onPress={() => this.chooseAddress(item)} style={styles.row}>
      <Text style={[s.flex1, s.fs_15, this.state.ids.includes(item.area_id) ? this.theme.c_t : s.c_3]}>
        {item.area_name}
      </Text>
      <ChevronRight size={14} color={s.color9} />
    </Touch>
  );

  render() {
    const {page, lists, names, showArea} = this.state;
    const {modalBoxHeight = s.SCREEN_HEIGHT * 0.55, modalBoxBg = s.colorW, transparentIsClick = true} = this.props;
    const levels = ['省份', '城市', ...(showArea ? ['区县'] : [])];
    return (
      <ModalCard
        ref={this.frame}
        place="bottom"
        dim={0.6}
        closesOutside={transparentIsClick}
        style={{height: modalBoxHeight, backgroundColor: modalBoxBg}}
      >
        <View accessibilityRole="tablist" style={[s.flexRow, s.border_b]}>
          {levels.map((level, at) => (
            <Touch
              key={level}
              role="tab"
              selected={at === page}
              disabled={!lists[at]!.length}
              onPress={() => this.itemClick(at)}
              style={[s.flex1, s.center, {height: 48}]}
            >
              <Text numberOfLines={1} style={[s.fs_14, at === page ? [s.fw_m, this.theme.c_t] : s.c_6]}>
                {names[at] || level}
              </Text>
            </Touch>
          ))}
        </View>
        <FlatList
          key={page}
          data={lists[page]}
          keyExtractor={({area_id}) => area_id}
          renderItem={this.renderCell}
          extraData={names}
          initialNumToRender={16}
          style={s.flex1}
        />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, height: 50, paddingHorizontal: 14},
});
