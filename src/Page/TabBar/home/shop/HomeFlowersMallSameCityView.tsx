/*
 * Shows up to four flower materials on offer near a place, with their distance, and leads into the
 * mall on a press. The place comes from the mall's own choice if there is one, otherwise from the
 * phone's location in the store. Three things start a request: a new location in the store, a
 * location event from the phone, and a change of place in the mall. They meet in `_getData`, which
 * remembers what it last asked for in `param` so that a repeated location event can be ignored.
 * While no place is known, the section's mark may offer the way to the system settings instead.
 */
import {MapPin} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../../api/ask';
import {Living} from '../../../../Component/Living';
import {Touch} from '../../../../Component/Touch';
import {EventName_Hc_SameCity_LocalChange, EventName_OnResumeListener} from '../../../../host/events';
import {AppPMType} from '../../../../host/HostApi';
import {zq_image_default_url} from '../../../../host/images';
import {NativeApi} from '../../../../host/NativeApi';
import {hasPermission} from '../../../../services/permissions';
import type {RootState} from '../../../../store';
import type {UserLocation} from '../../../../store/zqData';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {hc_pagesFlowerFarmerIndex, PushToHCSC} from '../../../../webProjects';
import type {SameCityGoods} from '../../api';
import {EventName_LocationSuccessListener} from '../events';
import {HomeSection} from '../HomeSection';

/**
 * Partial, because a chosen place may be no more than a city name without coordinates.
 */
type Place = Partial<UserLocation>;
interface State {
  data: SameCityGoods[];
  /** The place chosen in the mall. */
  hcCityLocal?: Place;
  /**
   * Starts as true, so the hint about the location service does not flash up before the first
   * check has answered.
   */
  openLocalPermission: boolean;
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({userLocation: zqData.userLocation});

const PATH = 'hc_goods_getAllCityGoods';
const COUNTRY = '全国';
/**
 * With fewer goods than this the section is reported as empty: two goods count as none, three are
 * shown.
 */
const LEAST = 3;
const SHOWN = 4;
/**
 * The three gaps of 8 between four cells must match the `gap` of the row in `render`. On a width
 * of 375 a cell is (375 - 44 - 24) / 4 = 76.75 wide.
 */
const CELL = (s.SCREEN_WIDTH - 44 - 3 * 8) / SHOWN;

/**
 * Formats metres for the label: 850 becomes "850.00m" and 1250 becomes "1.25km". A missing,
 * negative or unreadable distance gives an empty text, and `drawGoods` then leaves the label out.
 */
const distanceText = (distance: SameCityGoods['distance']) => {
  // `Number` turns both null and an empty text into 0, which would read as being right next door.
  // Null is therefore replaced by NaN here, and the empty text is caught in the next step.
  const metres = Number(distance ?? Number.NaN);
  if (!(metres >= 0) || distance === '') return '';
  return metres >= 1000 ? `${(metres / 1000).toFixed(2)}km` : `${metres.toFixed(2)}m`;
};
const toMall = () => void PushToHCSC({goPath: `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=2`});

/** Flower material that is on offer near the shop. */
class SameCityView extends Living<Props, State> {
  state: State = {data: [], openLocalPermission: true};
  /**
   * The last request's parameters. It is no part of the state because nothing is drawn from it.
   */
  private param?: {lng: string; lat: string; city_id: string; page: string};

  componentDidMount() {
    void this.checkPermission();
    // On returning to the app the permission may have been granted in the settings, so it is
    // checked again before the phone is asked for its location.
    this.listen(EventName_OnResumeListener, async () => {
      if (await this.checkPermission()) NativeApi.requestCityLocation();
    });
    // Asks again when the reported position differs from the one last asked for. The texts are
    // compared because `param` holds texts. A place chosen in the mall still wins over the
    // reported one.
    this.listen(EventName_LocationSuccessListener, (place?: Place) => {
      const {lng = '', lat = ''} = this.param ?? {};
      const isSame = String(place?.longitude ?? '') === lng && String(place?.latitude ?? '') === lat;
      if (!isSame) void this._getData(this.state.hcCityLocal ?? place, false);
    });
    // The mall reporting no place means the whole country. The request waits for `setState` to
    // finish, so the mark and the goods follow the same choice.
    this.listen(EventName_Hc_SameCity_LocalChange, (place?: Place) => {
      const hcCityLocal = place ?? {city: COUNTRY};
      this.setState({hcCityLocal}, () => void this._getData(hcCityLocal, false));
    });
  }
  /**
   * Compares by reference. The updates caused by this class's own `setState` keep the same
   * `userLocation`, so they do not start another request.
   */
  componentDidUpdate({userLocation}: Props) {
    // At first this is the place of the last start; the phone may find itself elsewhere.
    if (userLocation !== this.props.userLocation) void this._getData();
  }

  /** True when the phone may look for a place that is still missing. */
  private async checkPermission(): Promise<boolean> {
    const openLocalPermission = await hasPermission(AppPMType.LOCATION);
    // Tested after the wait, since the view may have gone or a location may have arrived in the
    // meantime.
    if (this.gone || this.props.userLocation) return false;
    this.setState({openLocalPermission});
    return openLocalPermission;
  }

  /** A place that was chosen in the mall counts before the phone's own. */
  _getData = async (place?: Place | null, withCache = true): Promise<void> => {
    const {longitude, latitude, city_id = ''} = place ?? this.state.hcCityLocal ?? this.props.userLocation ?? {};
    // Without both coordinates nothing is asked for, and the goods already shown stay.
    if (!longitude || !latitude) return;
    // Set before the answer arrives, so a location event during the request is already compared
    // with the new position.
    this.param = {lng: String(longitude), lat: String(latitude), city_id, page: '1'};
    // Stored for each position, since the answer depends on it.
    const cache = withCache && {cacheFor: 300, cacheKey: `${PATH}_${longitude}_${latitude}`};
    // With `withCache` false, `cache` is false and spreading it adds no options, so the request
    // carries neither a cache time nor a key.
    const {ok, data} = await this.latest('goods', ask(PATH, this.param, {forAnybody: true, ...cache}));
    if (ok) this.setState({data: recordsIn(data?.city_data)});
  };

  /**
   * Asks once more, as the permission may have been given since the hint was drawn.
   */
  private openSettings = async () => {
    if (!(await hasPermission(AppPMType.LOCATION))) NativeApi.gotoSystemSetting();
  };

  /**
   * Prefers the street, then the address. A bare city is not enough to show the mark unless it is
   * the whole country.
   */
  private renderPlace() {
    const {street, address, city} = this.state.hcCityLocal ?? this.props.userLocation ?? {};
    if (street || address || city === COUNTRY)
      return (
        <View style={[s.flexRow, s.aCenter, {gap: 2, maxWidth: s.SCREEN_WIDTH - 220}]}>
          <MapPin size={13} color={s.color6} />
          <Text numberOfLines={1} style={[s.fs_12, s.c_6, {flexShrink: 1}]}>
            {street || address || city}
          </Text>
        </View>
      );
    if (this.state.openLocalPermission) return null;
    return (
      <Touch onPress={this.openSettings} hitSlop={10}>
        <Text style={[s.fs_12, s.c_6]}>
          定位服务未开启, <Text style={styles.link}>去开启{'>'}</Text>
        </Text>
      </Touch>
    );
  }

  private drawGoods = ({goods_image, goods_name, is_sy, distance}: SameCityGoods, index: number) => {
    const far = distanceText(distance);
    return (
      <Touch key={index} onPress={toMall} style={{width: CELL}}>
        <View style={styles.frame}>
          <Image source={{uri: goods_image || zq_image_default_url}} style={styles.picture} />
          <Text style={[s.fs_11, s.c_w, styles.tag, isOn(is_sy) && {backgroundColor: s.colorWarn}]}>
            {isOn(is_sy) ? '闲置' : '批发'}
          </Text>
          {!!far && (
            <View style={[s.flexRow, s.center, styles.distance]}>
              <MapPin size={10} color={s.colorW} />
              <Text numberOfLines={1} style={[s.fs_11, s.c_w]}>
                {far}
              </Text>
            </View>
          )}
        </View>
        <Text numberOfLines={1} style={[s.fs_13, s.c_3, {marginTop: 5}]}>
          {goods_name || '-'}
        </Text>
      </Touch>
    );
  };

  render() {
    const {data} = this.state;
    return (
      <HomeSection title="同城花材" mark={this.renderPlace()} onMore={toMall} isEmpty={data.length < LEAST}>
        <View style={[s.flexRow, {gap: 8}]}>{data.slice(0, SHOWN).map(this.drawGoods)}</View>
      </HomeSection>
    );
  }
}
/**
 * `forwardRef` hands a ref through `connect` to the class itself, which makes `_getData` reachable
 * from outside.
 */
export const HomeFlowersMallSameCityView = connect(fromStore, null, null, {forwardRef: true})(SameCityView);
/** So far this is all that a home shows of the mall. */
export const HomeFlowersMallView = HomeFlowersMallSameCityView;

const styles = StyleSheet.create({
  link: {color: s.colorLink, textDecorationLine: 'underline'},
  frame: {width: CELL, height: CELL, borderRadius: 8, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  tag: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 5,
    paddingTop: 1,
    lineHeight: 17,
    borderBottomRightRadius: 8,
    backgroundColor: s.colorHcTheme,
  },
  distance: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 18, gap: 1, backgroundColor: '#00000066'},
});
