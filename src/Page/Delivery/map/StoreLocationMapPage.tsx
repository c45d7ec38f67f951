/*
 * Centres a map on one shop, marks it, and offers the way there through a map app. On mounting,
 * the shop's point goes to the map after a short delay, while the member's position and the check
 * for map apps each go into the state when they arrive. The place card gets its `onNavi` only
 * while a position is known and `isShowNavi` holds; it opens the sheet of map apps.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {NativeBMapView} from '../../../Component/NativeBMapView';
import Page from '../../../Component/Page';
import {MapAppSheet} from '../../../Component/places/MapAppSheet';
import {MapBack, MapPlaceCard} from '../../../Component/places/MapPlaceCard';
import type {HostPosition} from '../../../host/HostApi';
import type {ShopRecord} from '../../../model/shop';
import {lacksMapApps} from '../../../services/mapApps';
import {findPhone} from '../../../services/position';
import * as s from '../../../style';

export interface StoreLocationMapParams {
  store: Pick<ShopRecord, 'store_address' | 'area_info' | 'x_axis' | 'y_axis'>;
}
interface State {
  userLocation?: HostPosition;
  isShowNavi: boolean;
}

/** Where a shop is, and the way there from where the member is. */
export default class StoreLocationMapPage extends Page<StoreLocationMapParams, State> {
  state: State = {isShowNavi: true};
  private map = createRef<NativeBMapView>();
  private apps = createRef<MapAppSheet>();
  /**
   * The empty object lets a page opened without a shop still draw: its fields read as undefined.
   */
  private store = this.given('store') ?? {};

  componentDidMount() {
    const {x_axis, y_axis} = this.store;
    // `x_axis` is the longitude and `y_axis` the latitude; a missing one becomes ''.
    const point = {latitude: String(y_axis ?? ''), longitude: String(x_axis ?? '')};
    this.after(0.2, () => {
      this.map.current?.centerPoint(point);
      this.map.current?.addStorePoint(point);
    });
    void this.latest('position', findPhone()).then(userLocation => this.setState({userLocation}));
    // `isShowNavi` starts as true, so a position that arrives before this answer already brings up
    // the navigation.
    void this.latest('apps', lacksMapApps()).then(lacks => this.setState({isShowNavi: !lacks}));
    this.atEnd(() => s.isIOS() && this.map.current?.clearMap());
  }

  private lead = ({longitude, latitude}: HostPosition) =>
    this.apps.current?._show({
      from: {name: '我的位置', lon: longitude, lat: latitude},
      to: {name: this.store.store_address ?? '', lon: this.store.x_axis ?? '', lat: this.store.y_axis ?? ''},
      travel: 'shop',
    });

  render() {
    const {userLocation, isShowNavi} = this.state;
    return (
      <View style={s.flex1}>
        <NativeBMapView
          ref={this.map}
          mapShowType={1}
          minZoomLevel={10}
          mapShowCenterMarker={false}
          scrollGesturesEnabled
          style={s.fill}
        />
        <MapBack />
        <MapPlaceCard
          address={this.store.store_address}
          area={this.store.area_info}
          onNavi={userLocation && isShowNavi ? () => this.lead(userLocation) : undefined}
        />
        <MapAppSheet ref={this.apps} />
      </View>
    );
  }
}
