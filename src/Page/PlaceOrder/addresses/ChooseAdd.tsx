/*
 * Settles on an area first and then searches for places within it, giving the opener the chosen
 * place together with the area's names and ids. The area comes from the opener, else from storage,
 * else from the picker. Each change of area or word runs the search from the setState callback,
 * because search takes both from the state. Text that matches no place can be given as it stands,
 * without coordinates.
 */
import {createRef} from 'react';
import {ScrollView, View} from 'react-native';
import {AreaPickerModal} from '../../../Component/AreaPickerModal';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AreaButton} from '../../../Component/places/AreaButton';
import {PlaceRow} from '../../../Component/places/PlaceRow';
import {SearchField} from '../../../Component/SearchField';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {whenBackOnline} from '../../../host/network';
import {Pro_City_Area_Id} from '../../../host/storageKeys';
import {type AreaChoice, type AreaIds, areaOf, splitArea} from '../../../model/area';
import {type Place, placeLine} from '../../../model/place';
import {isWholeArea} from '../../../services/addresses';
import {nameOfArea} from '../../../services/areaTree';
import {getPoiList} from '../../../services/places';
import * as s from '../../../style';
import type {PlaceOrderRoutes} from '../routes';

type Area = ReturnType<typeof areaOf>;
interface State {
  area: Area | null;
  word: string;
  places: Place[];
  loading: boolean;
}

/** Looks for the receiver's place within one district. */
export default class ChooseAdd extends Page<PlaceOrderRoutes['ChooseAdd'], State> {
  /**
   * The word begins as the receiver's present address, so the first search already looks for it
   * before anything is typed.
   */
  state: State = {area: null, word: this.given('areaInfo')?.address ?? '', places: [], loading: false};
  private picker = createRef<AreaPickerModal>();

  async componentDidMount() {
    // Registered before the first await, so a connection that returns during the start is noticed;
    // search does nothing while there is no area.
    this.atEnd(whenBackOnline(() => void this.search()));
    const area = await this.latest('start', this.startArea());
    // An incomplete area is not put into the state. The picker opens instead, and cancelling it
    // then closes the page.
    if (!(await this.latest('start', isWholeArea(area)))) return this.chooseArea();
    this.setState({area}, this.search);
  }

  /** The receiver's own area, else the one looked in last. */
  private async startArea(): Promise<Area> {
    // Either a province id or an area text is enough for the opener's area to be used; missing ids
    // become ''.
    const given = this.given('areaInfo');
    if (given?.province_id || given?.area) {
      const [province, city, area] = splitArea(given.area);
      const {province_id = '', city_id = '', area_id = ''} = given;
      return {province, city, area, province_id, city_id, area_id};
    }
    // Storage holds ids without names. Stored values override the empty defaults, nothing stored
    // leaves all three '', and the names are then looked up side by side.
    const ids = {province_id: '', city_id: '', area_id: '', ...(await recall<AreaIds>(Pro_City_Area_Id))};
    const [province, city, area] = await Promise.all([ids.province_id, ids.city_id, ids.area_id].map(nameOfArea));
    return {...ids, province: province!, city: city!, area: area!};
  }

  /**
   * Opens at the current area, if there is one. Cancelling keeps that area; without one there is
   * nowhere to search, so the page closes.
   */
  private chooseArea = () => {
    const {area} = this.state;
    this.picker.current?.show({
      province: {area_id: area?.province_id},
      city: {area_id: area?.city_id},
      area: {area_id: area?.area_id},
      callback: this.areaChosen,
      cancel: () => this.state.area || this.close(),
    });
  };
  private areaChosen = (...levels: AreaChoice[]) => {
    const area = areaOf(...levels);
    const {province_id, city_id, area_id} = area;
    // The old places go at once, so that none from the previous area can be chosen together with
    // the new area's ids.
    this.setState({area, places: []}, this.search);
    LocalStorage.keep(Pro_City_Area_Id, {province_id, city_id, area_id});
  };

  private type = (word: string) => this.setState({word}, this.search);
  /**
   * Reads area and word from the state, so callers must run it after their setState has taken
   * effect. Without a district, isCity is true and the search covers the whole city.
   */
  private search = async () => {
    const {area, word} = this.state;
    if (!area) return;
    const {province, city, area: district} = area;
    this.setState({loading: true});
    const places = await this.latest(
      'places',
      getPoiList({province, city, area: district, keywords: word.trim(), isCity: !district}),
    );
    this.setState({places, loading: false});
  };

  /**
   * The area is set by now, since places and the button for the typed text both depend on it. For
   * typed text there is no place, so latitude and longitude are given as ''.
   */
  private choose = (address: string, place?: Place) => {
    const {latitude = '', longitude = ''} = place?.location ?? {};
    this.finish({give: [{...this.state.area!, address, latitude, longitude}]});
  };

  render() {
    const {area, word, places, loading} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="选择地址" />
        <View style={[s.flexRow, s.aCenter, s.gap_12, s.ph_16, s.pv_8]}>
          <AreaButton text={area?.area || area?.city || '请选择地区'} onPress={this.chooseArea} />
          <SearchField value={word} onChange={this.type} onSubmit={this.search} placeholder="搜索小区/写字楼/学校等" />
        </View>
        <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
          {places.map((place, at) => (
            <PlaceRow key={at} place={place} word={word.trim()} onPress={() => this.choose(placeLine(place), place)} />
          ))}
          {!places.length && (
            // New buildings are on no map.
            <LoadStateView
              isLoading={loading}
              promptText={area ? '没有找到这个地址' : '请先选择地区'}
              hideBtn={!area || !word.trim()}
              btnText={`使用“${word.trim()}”`}
              callback={() => this.choose(word.trim())}
            />
          )}
        </ScrollView>
        <AreaPickerModal ref={this.picker} isShowAll="0" />
      </View>
    );
  }
}
