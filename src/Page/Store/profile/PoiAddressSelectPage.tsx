/*
 * Shows places to pick from and hands the picked one back to the page that opened it. A query is
 * built from the typed word, from a city taken in the chooser or from the phone's coordinates;
 * find and show turn it into areaList. The map service's event writes the same list, so what is on
 * the screen is whatever was written last. Word and city live in the state and searches read them
 * there, so a search has to start after the state was set.
 */
import {MapPinned} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AreaButton} from '../../../Component/places/AreaButton';
import {PlaceRow} from '../../../Component/places/PlaceRow';
import {SearchField} from '../../../Component/SearchField';
import {EventName_PoiSearchListener} from '../../../host/events';
import {AppPMType, type HostPosition} from '../../../host/HostApi';
import {recall} from '../../../host/LocalStorage';
import {whenBackOnline} from '../../../host/network';
import {HomeLocation_CacheKey} from '../../../host/storageKeys';
import {areaOf} from '../../../model/area';
import type {Place} from '../../../model/place';
import {hasPermission, requestPermission} from '../../../services/permissions';
import {_researchAddressInfo, getPoiList, withArea} from '../../../services/places';
import {findPhone} from '../../../services/position';
import * as s from '../../../style';
import {readJson, recordsIn} from '../../../util';
import type {StoreRoutes} from '../routes';

interface State {
  areaList: Place[];
  keywords: string;
  /**
   * Empty strings stand for no city chosen; a search looks at province alone to tell.
   */
  city: {province: string; city: string; area: string};
}

/** Finds the shop's place by a word, or near where the member is. */
export default class PoiAddressSelectPage extends Page<StoreRoutes['PoiAddressSelectPage'], State> {
  state: State = {areaList: [], keywords: this.params.keywords ?? '', city: {province: '', city: '', area: ''}};
  private chooseCity = createRef<CityAreaChooser>();

  componentDidMount() {
    // Searches of the phone's own map service.
    this.listen(EventName_PoiSearchListener, (answer?: string | {item?: string}) => {
      // The event brings its JSON either bare or under item. Without either, '[]' is read instead
      // and the list is emptied.
      const text = typeof answer === 'string' ? answer : answer?.item;
      this.setState({areaList: recordsIn(readJson<Place[]>(text || '[]', []))});
    });
    void this.begin();
    // _searchAddress is an arrow field, so it keeps its this when it is handed over as a bare
    // function.
    this.atEnd(whenBackOnline(this._searchAddress));
  }
  /**
   * With isToLocation the surroundings come first; otherwise the city chooser opens, unless
   * isDisableModal forbids it. A given word is searched in either case, so with isDisableModal and
   * a word the search starts at once and without a city.
   */
  private async begin() {
    const {isToLocation, isDisableModal, keywords} = this.params;
    if (isToLocation) await this.fromHere();
    else if (!isDisableModal) this._getCity();
    if (keywords) void this._searchAddress();
  }
  private async fromHere() {
    const wasGranted = await this.latest('permission', hasPermission(AppPMType.LOCATION));
    // The member is asked only if the right is not there yet; a refusal ends in the city chooser
    // instead of a search around him.
    if (!wasGranted && !(await this.latest('permission', requestPermission(AppPMType.LOCATION))))
      return this._getCity();
    // The stored home position counts only if the right was there before this call. After a fresh
    // grant home is null, and the phone is asked for its position.
    const home = wasGranted ? await this.latest('home', recall<HostPosition>(HomeLocation_CacheKey)) : null;
    const here = home ?? (await this.latest('home', findPhone()));
    // x_axis is the longitude and y_axis the latitude; swapping them would search somewhere else.
    // Without a position no search starts and the list stays as it is.
    if (here) void this.find({x_axis: here.longitude, y_axis: here.latitude});
  }

  private _getCity = () =>
    this.chooseCity.current?.show({
      // The search runs as the callback of setState, because _searchAddress reads the city from
      // the state and would otherwise still see the old one.
      callback: (...levels) => this.setState({city: areaOf(...levels)}, this._searchAddress),
    });
  private _searchAddress = () => {
    const {city, keywords} = this.state;
    // Without a city and a word only the surroundings can be searched.
    if (keywords.trim() || city.province) return this.find({...city, keywords: keywords.trim()});
    // Reached when the word is blank and no province is set, for instance when the field was
    // cleared. The empty list goes through show as well, so that it takes its turn under the same
    // 'places' key as real searches.
    return this.params.isToLocation ? this.fromHere() : this.show(Promise.resolve([]));
  };
  private find = (query: Parameters<typeof getPoiList>[0]) => this.show(getPoiList(query));
  /**
   * Lists that were asked for pass through here under one key, so an added kind of search should
   * come this way too.
   */
  private show = async (places: Promise<Place[]>) => this.setState({areaList: await this.latest('places', places)});

  private choose = (place: Place) =>
    this.submit(async () => {
      const chosen = await withArea(place);
      // The lookup is made only for a place without province_id, and its ids are laid over the
      // place. If it brings no data, spreading undefined adds nothing and the place goes back
      // without them.
      const ids = chosen.province_id ? {} : (await _researchAddressInfo(chosen)).data;
      this.finish({give: [{...chosen, ...ids}]});
    });

  render() {
    const {areaList, keywords, city} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="选择地址" />
        <View style={[s.flexRow, s.aCenter, s.gap_12, s.ph_16, s.pv_8]}>
          <AreaButton text={city.area || city.city || '请选择城市'} onPress={this._getCity} />
          <SearchField
            value={keywords}
            onChange={word => this.setState({keywords: word}, this._searchAddress)}
            onSubmit={this._searchAddress}
            placeholder="搜索小区/写字楼/街道等"
          />
        </View>
        <View style={[s.bgc_bg, {height: 10}]} />
        <ScrollView
          stickyHeaderIndices={[0]}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{paddingHorizontal: 5}}
        >
          <View style={[s.flexRow, s.aCenter, s.gap_4, s.bgc_w, s.ph_12, {height: 44}]}>
            <MapPinned size={17} color={s.colorTheme} />
            <Text style={[s.fs_15, s.c_3]}>附近地址</Text>
          </View>
          {areaList.map((place, at) => (
            <PlaceRow key={at} place={place} word={keywords.trim()} onPress={() => this.choose(place)} />
          ))}
          {!areaList.length && (
            <LoadStateView promptText={'没有搜索到自己门店？\n试试搜索门店所在的街道地址吧。'} hideBtn />
          )}
        </ScrollView>
        <CityAreaChooser ref={this.chooseCity} isShowAll="0" />
      </View>
    );
  }
}
