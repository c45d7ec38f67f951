/*
 * Searches for places around a starting point and gives the chosen one, completed with area ids,
 * to the opener. The start is the phone's position, the opener's address or a city from the
 * chooser, in an order that the page's params decide. `address` in the state is the area and
 * position searched around; typing or another city changes it and searches again. A tap on a
 * result or on an earlier choice goes through `choose`, which makes sure of the ids, and `give`,
 * which remembers the place before the page finishes.
 */
import {LocateFixed, Map as MapIcon} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AreaButton} from '../../../Component/places/AreaButton';
import {PlaceRow} from '../../../Component/places/PlaceRow';
import {SearchField} from '../../../Component/SearchField';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {whenBackOnline} from '../../../host/network';
import {toast} from '../../../host/toast';
import {type AreaChoice, areaOf} from '../../../model/area';
import type {ChosenPlace, Place} from '../../../model/place';
import {PushToPage} from '../../../navigation';
import {_researchAddressInfo, getAreaByLngLat, getPoiList, withArea} from '../../../services/places';
import {locatePhone} from '../../../services/position';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {CurrentArea, PlaceOrderRoutes} from '../routes';

interface State {
  /**
   * Where the search looks: names and ids of the area, with the longitude in x_axis and the
   * latitude in y_axis.
   */
  address: CurrentArea;
  word: string;
  /** Until the member types or changes the city, places near this one are shown. */
  start: string;
  /**
   * Set by typing and also by choosing a city; from then on `start` no longer serves as keyword.
   */
  hasTyped: boolean;
  places: Place[];
  history: ChosenPlace[];
  loading: boolean;
}
/** So many chosen places are remembered. */
const KEPT = 10;
/**
 * A function rather than a constant, because the key depends on who is logged in at the moment of
 * reading or writing.
 */
const keptAs = () => `PlaceHistory_${loginKey()}`;
/**
 * Missing, empty and '0' ids all fail: Number gives NaN or 0 for them.
 */
const isId = (id?: string) => Number(id) > 0;

/** Finds a place by name, near the member, on the map or among those chosen before. */
export default class LocationAddressNewPage extends Page<PlaceOrderRoutes['LocationAddressNewPage'], State> {
  /**
   * Loading begins as true, so the text for an empty result doesn't flash up before the first
   * search.
   */
  state: State = {
    address: this.given('address') ?? {},
    word: '',
    start: this.params.keywords ?? '',
    hasTyped: false,
    places: [],
    history: [],
    loading: true,
  };
  private chooser = createRef<CityAreaChooser>();

  /**
   * A change of login reads the history again, as it is kept per login. Back online, a known city
   * is searched again; without one, locating starts over, but only if the opener asked for it.
   */
  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.readKept);
    void this.readKept();
    void this.begin();
    this.atEnd(
      whenBackOnline(() =>
        this.state.address.city ? void this.search() : this.params.isToLocation && void this.begin(),
      ),
    );
  }
  private readKept = async () =>
    this.setState({history: recordsIn(await this.latest('history', recall<ChosenPlace[]>(keptAs())))});

  /**
   * Tries the phone's position first when isToLocation is set. Without a position it searches if a
   * city is known or the chooser is disabled; otherwise the chooser opens, and with isNeedBack
   * cancelling it closes the page.
   */
  private async begin() {
    const {isToLocation, isDisableModal, isNeedBack} = this.params;
    const here = isToLocation ? await this.latest('start', locatePhone()) : undefined;
    if (!here) {
      if (this.state.address.city || isDisableModal) return this.search();
      this.setState({loading: false});
      return this.chooseCity(isNeedBack);
    }
    const {latitude, longitude} = here;
    const found = await this.latest('start', getAreaByLngLat({lat: latitude, lng: longitude}));
    // The names are renamed to the fields of `address`, and whatever else was found goes along in
    // `ids`. `start` is emptied, since the position now says where to look.
    const {province_name: province, city_name: city, area_name: area, ...ids} = found;
    this.setState(
      {address: {province, city, area, ...ids, x_axis: longitude, y_axis: latitude}, start: ''},
      this.search,
    );
  }

  /**
   * `closes` is false when the area button opens the chooser, so cancelling there just returns to
   * the page.
   */
  private chooseCity = (closes = false) =>
    this.chooser.current?.show({callback: this.cityChosen, cancle: () => closes && this.close()});
  private cityChosen = (...levels: AreaChoice[]) => {
    // Replaces the address as a whole, so the old position can't pull results towards the former
    // city.
    this.setState({address: areaOf(...levels), start: '', word: '', hasTyped: true, places: []}, this.search);
  };

  /**
   * Emptying the field also clears x_axis and y_axis, so the search that follows runs by area
   * alone; while there is a word, the position stays.
   */
  private type = (word: string) => {
    const {address} = this.state;
    this.setState({word, hasTyped: true, address: word ? address : {...address, x_axis: '', y_axis: ''}}, this.search);
  };

  private search = async () => {
    const {address, word, start, hasTyped} = this.state;
    const {province, city, area, x_axis, y_axis} = address;
    this.setState({loading: true});
    // A typed word wins. With an empty word, `start` is used until hasTyped is set, so clearing
    // the field later searches without a keyword instead of falling back to `start`.
    const keywords = word.trim() || (hasTyped ? '' : start);
    const places = await this.latest('places', getPoiList({province, city, area, keywords, x_axis, y_axis}));
    this.setState({places, loading: false});
  };

  /**
   * Looks for the ids in three steps, the cheapest first: the page's own area, the ids the place
   * already has, then a request. If all fail, the page stays open and asks for the city.
   */
  private choose = (place: Place) =>
    this.submit(async () => {
      const {address} = this.state;
      const chosen = await withArea(place);
      // Same city and district names as the page's area, so its ids fit and no request is needed.
      // An address without a city_id can't be used this way.
      if (chosen.city === address.city && chosen.area === address.area && address.city_id) {
        const {province = '', city = '', area = '', province_id = '', city_id, area_id = ''} = address;
        return this.give({...chosen, province, city, area, province_id, city_id, area_id});
      }
      if (isId(chosen.province_id) && isId(chosen.city_id) && isId(chosen.area_id)) return this.give(chosen);
      const {status, data} = await _researchAddressInfo(chosen);
      if (status) return this.give({...chosen, ...data});
      toast('城市信息获取失败，请重新选择');
      this.chooseCity();
    });
  /**
   * A place with the same name and address moves to the front instead of appearing twice. With ten
   * others kept, a new one pushes out the last.
   */
  private async give(place: ChosenPlace) {
    const others = this.state.history.filter(({name, address}) => name !== place.name || address !== place.address);
    await LocalStorage.keep(keptAs(), [place, ...others].slice(0, KEPT));
    // The page may have been left while the history was being written, and must not finish a
    // second time.
    if (!this.gone) this.finish({give: [place]});
  }
  /**
   * The list empties on screen without waiting; a failed deletion is ignored.
   */
  private forget = () => {
    this.setState({history: []});
    LocalStorage.delete(keptAs()).catch(() => {});
  };

  /**
   * Tells the opener to use the member's own position and closes without giving a place.
   */
  private toOwnPlace = () => {
    this.call('goToMyLocal');
    this.close();
  };
  private toMap = () => {
    const {word, start, address, places} = this.state;
    // A city that was just chosen has no position: the map begins at what was found there.
    const {longitude, latitude} = places[0]?.location ?? {};
    // Either pair of coordinates counts as a position. With neither, the map gets those of the
    // first result, or undefined when there are no results.
    const isPlaced = address.x_axis || address.longitude;
    PushToPage('MapPointSelectionPage', {
      keywords: word || start,
      address: isPlaced ? address : {...address, longitude, latitude},
      callback: this.params.callback,
    });
  };

  render() {
    // With a history, the state view appears only during loading: once an empty search is done,
    // the earlier places stand there instead of the message that nothing was found.
    const {address, word, start, hasTyped, places, history, loading} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="选择地址" />
        <View style={[s.flexRow, s.aCenter, s.gap_12, s.ph_16, s.pv_8]}>
          <AreaButton text={address.area || '请选择城市'} onPress={() => this.chooseCity()} />
          <SearchField
            value={word}
            onChange={this.type}
            onSubmit={this.search}
            placeholder="搜索小区/写字楼/学校等"
            maxLength={20}
          />
        </View>
        <View style={[s.flexRow, s.border_b]}>
          <Touch onPress={this.toOwnPlace} style={styles.way}>
            <LocateFixed size={16} color={s.colorTheme} />
            <Text style={[s.fs_14, s.c_3]}>我的位置</Text>
          </Touch>
          <View style={styles.between} />
          <Touch onPress={this.toMap} style={styles.way}>
            <MapIcon size={16} color={s.colorTheme} />
            <Text style={[s.fs_14, s.c_3]}>地图选点</Text>
          </Touch>
        </View>
        {!hasTyped && !!start && (
          <Text numberOfLines={1} style={styles.banner}>
            为您推荐[{start}]附近的地址
          </Text>
        )}
        <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
          {places.map((place, at) => (
            <PlaceRow key={at} place={place} word={hasTyped ? word.trim() : ''} onPress={() => this.choose(place)} />
          ))}
          {!places.length && !(history.length && !loading) && (
            <LoadStateView
              isLoading={loading}
              promptText={address.city ? '没有找到这个地址' : '请先选择城市'}
              hideBtn
            />
          )}
          {history.length > 0 && (
            <View style={styles.head}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>历史记录</Text>
              <Touch label="清空历史记录" onPress={this.forget} style={[s.center, s.minH, {minWidth: 40}]}>
                <Text style={[s.fs_13, s.c_9]}>清空</Text>
              </Touch>
            </View>
          )}
          {history.map((place, at) => (
            <PlaceRow key={at} place={place} onPress={() => this.choose(place)} />
          ))}
        </ScrollView>
        <CityAreaChooser ref={this.chooser} isShowAll="0" />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  way: {...s.flexRow, ...s.center, ...s.flex1, height: 44, gap: 6},
  between: {width: 0.5, height: 20, alignSelf: 'center', backgroundColor: s.colorLine},
  banner: {...s.fs_13, ...s.c_6, lineHeight: 20, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: '#FFF7F5'},
  head: {...s.flexRow, ...s.aCenter, ...s.between, paddingHorizontal: 16, marginTop: 12},
});
