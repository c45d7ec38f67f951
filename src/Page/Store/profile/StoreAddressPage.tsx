/*
 * Lets the member set the shop's address and hands it to addressCallBack. The address in the state
 * has several writers: the lookup page and the moved map replace it as a whole, while the area
 * chooser and the field for the details change only their part. Saving fills in the area ids, then
 * checks that the area is complete and that the shop may move at all. If part of the area is
 * missing, the chooser opens and its answer starts the saving again.
 */
import {ChevronRight, TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import type {MapPlace} from '../../../Component/NativeBMapView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {CenterMap} from '../../../Component/places/CenterMap';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {EventName_MapPointSelectionListener} from '../../../host/events';
import {toast} from '../../../host/toast';
import {areaOf} from '../../../model/area';
import type {ChosenPlace} from '../../../model/place';
import {PushToPage} from '../../../navigation';
import {isWholeArea} from '../../../services/addresses';
import {_researchAddressInfo, getPoiList, withArea} from '../../../services/places';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {StoreRoutes} from '../routes';
import type {MapAddress} from './profile';

interface State {
  address: MapAddress;
}
/**
 * Takes ids as numbers or strings: '203' passes, while '', '0' and undefined do not, since they
 * become 0 or NaN.
 */
const isId = (id: unknown) => Number(id) > 0;

/** Where the shop stands: the member moves the map under a pin, or looks the place up by its name. */
export default class StoreAddressPage extends Page<StoreRoutes['StoreAddressPage'], State> {
  state: State = {address: this.given('address') ?? {}};
  private isEditable = !!this.params.isCanEdit;
  /**
   * Separate from isEditable: a page can be open for editing and still refuse at saving, because
   * this is looked at only there and in the colour of the tip.
   */
  private mayChange = isOn(this.given('storeInfo')?.is_alter);
  private map = createRef<CenterMap>();
  private chooser = createRef<CityAreaChooser>();

  componentDidMount() {
    // The same function also goes to the lookup page as its callback, so a place arrives in one
    // way by either road.
    this.listen(EventName_MapPointSelectionListener, this.take);
  }

  /** A place that was looked up; what was typed about the old one goes. */
  private take = (place?: Partial<ChosenPlace>) => {
    // Picks the fields one by one, so anything else that the place carries stays out of the
    // address. Missing ids become '', which isId turns down, and save then looks at what the
    // lookup finds.
    const {name = '', province = '', city = '', area = '', province_id = '', city_id = '', area_id = ''} = place ?? {};
    const {longitude: x_axis = '0', latitude: y_axis = '0'} = place?.location ?? {};
    this.setState({address: {name, province, city, area, province_id, city_id, area_id, x_axis, y_axis}});
    this.map.current?.centerOn({longitude: x_axis, latitude: y_axis});
  };
  private search = () => {
    const {address} = this.state;
    // The lookup page may skip its city chooser only if both province and city are known; a
    // province alone is not enough.
    const isKnown = !!address.province && !!address.city;
    PushToPage('LocationAddressNewPage', {
      isToLocation: false,
      isDisableModal: isKnown,
      address,
      keywords: address.name ?? '',
      isNeedBack: !isKnown,
      callback: this.take,
      // The map may be gone when the delay is over, hence the optional call.
      goToMyLocal: () => this.after(0.6, () => void this.map.current?.locate()),
    });
  };

  /**
   * Takes the place nearest to the pin as the address. The map reports each move by two events; each kind of phone uses the one
   * that comes in time there.
   */
  private moved = async ({latitude, longitude}: MapPlace, byHand: boolean) => {
    // Goes on only where both sides agree: moves by hand on iOS, the other event elsewhere. With
    // === each phone would use the wrong one of the two. A page that only shows the address
    // ignores both.
    if (!this.isEditable || byHand !== s.isIOS()) return;
    // Both waits share the key 'nearest', as they are two steps of one lookup for one pin
    // position.
    const [place] = await this.latest('nearest', getPoiList({x_axis: longitude, y_axis: latitude}));
    const found = place ? await this.latest('nearest', withArea(place)) : {};
    // The pin's coordinates come last and so win over those of the place found. Where nothing is
    // found, only coordinates remain, and save then asks for an address because the name is
    // missing.
    this.setState({address: {...found, x_axis: longitude, y_axis: latitude}});
  };

  private save = () =>
    this.submit(async () => {
      if (!this.state.address.name) return toast('请选择你的店铺地址');
      const {status, data} = await _researchAddressInfo(this.state.address);
      // A failed lookup spreads nothing and leaves the address as it was. The completed address is
      // local to this call; the state does not get the ids.
      const address = {...this.state.address, ...(status && data)};
      // The province is judged first, and isWholeArea is asked only once its id is there. An empty
      // string means that nothing is missing. A city without districts, such as 大同市, passes.
      const missing = !isId(address.province_id) ? '省份' : !(await isWholeArea(address)) ? '城市' : '';
      if (missing) {
        toast(`定位您的${missing}失败, 请重新选择`);
        // The chooser comes after a pause, so that the message can be read first.
        this.after(2, this._chooseArea);
        return;
      }
      // Comes after the check of the area, so an incomplete area is reported first even if the
      // shop may not move. With lest_day 30 the message says 30 days; if it is missing or 0 it
      // says 90.
      if (!this.mayChange && !this.params.isSaasStore)
        return toast(`保存失败, 需要在${this.given('storeInfo')?.lest_day || 90}天后才能再次修改哦`);
      this.call('addressCallBack', address);
      this.close();
    });
  private _chooseArea = () =>
    this.chooser.current?.show({
      // Merges into the address as it is at that moment, so name, details and coordinates stay.
      // save has to be the callback of setState, since it reads the address from the state.
      callback: (...levels) => this.setState(({address}) => ({address: {...address, ...areaOf(...levels)}}), this.save),
    });

  render() {
    const {address} = this.state;
    const {isEditable, mayChange} = this;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="店铺地址" />
        <Touch onPress={isEditable ? this.search : undefined} style={styles.row}>
          <Text style={styles.label}>
            <Text style={s.c_t}>* </Text>店铺地址
          </Text>
          <Text numberOfLines={1} style={[s.flex1, s.fs_14, address.name ? s.c_6 : s.c_9]}>
            {[address.area, address.name || '请选择店铺地址'].filter(Boolean).join(' ')}
          </Text>
          {isEditable && <ChevronRight size={16} color={s.color9} />}
        </Touch>
        {isEditable && (
          <View style={styles.row}>
            <Text style={styles.label}>详细地址</Text>
            <TextInput
              value={address.detail ?? ''}
              onChangeText={detail => this.setState({address: {...address, detail}})}
              placeholder="输入门牌号/楼层(选填)"
              placeholderTextColor={s.color9}
              accessibilityLabel="详细地址"
              style={styles.input}
            />
          </View>
        )}
        {!this.params.isSaasStore && (
          <View style={styles.tip}>
            <TriangleAlert size={14} color="#D53535" />
            <Text style={[s.flex1, s.fs_12, {color: '#D53535'}]}>三个月内只可修改一次地址</Text>
            <Text style={[s.fs_12, mayChange ? s.c_9 : {color: '#D53535'}]}>
              {isEditable ? '当前可修改' : '当前不可修改'}
            </Text>
          </View>
        )}
        <CenterMap
          ref={this.map}
          place={{longitude: address.x_axis, latitude: address.y_axis}}
          zoomLevel={10}
          isFixed={!isEditable}
          onCentre={this.moved}
          isInFront={() => this.isInFront()}
        />
        {isEditable && <BottomActionBar data={[{name: '保存', callback: this.save}]} />}
        <CityAreaChooser ref={this.chooser} isShowAll="0" />
      </View>
    );
  }
}

/**
 * The label keeps its width while the input takes the rest of the row; minWidth 0 lets the input
 * shrink instead of pushing the label aside.
 */
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, minHeight: 50, marginHorizontal: 16, gap: 8},
  label: {...s.fs_14, ...s.c_3, minWidth: 76, flexShrink: 0},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, minWidth: 0, height: 48, padding: 0},
  tip: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 6,
    minHeight: 34,
    paddingVertical: 6,
    paddingHorizontal: 16,
    backgroundColor: '#FFF0F0',
  },
});
