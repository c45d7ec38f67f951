/*
 * Loads the open orders around the map's centre and keeps the map's points, the card strip and the
 * filter bar in step. Control runs in a loop: something moves the centre, the map reports the new
 * one to `moved`, and that calls `_getData`, which fills both the list and the points. Filter
 * changes and refresh events enter the same `_getData`. The request is built from `center`,
 * `params` and `onlyToday`, so these have to be set before it is called.
 */
import {createRef} from 'react';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Living} from '../../../Component/Living';
import {type MapPlace, NativeBMapView} from '../../../Component/NativeBMapView';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {EventName_LocationListener, EventName_LoginStatusListener} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {isDueToday} from '../../../model/order';
import {ensurePermission} from '../../../services/permissions';
import {getPoiList} from '../../../services/places';
import * as s from '../../../style';
import {MapReceiveOrderItem} from '../codes';
import {EventName_WaitOrderList_Refresh, type RefreshEvent} from '../events';
import {ordersIn} from '../records';
import type {MapCity} from './MapAreaChooseModal';
import {MapOperationButtons, OperationType} from './MapOperationButtons';
import {type MapOrder, MapReceiveOrderCard} from './MapReceiveOrderCard';
import {type MapOrderFilter, MapReceiveOrderSearch, noFilter} from './MapReceiveOrderSearch';

/**
 * The distance from one card to the next. Layout, snapping and the scroll to a tapped order all
 * use it, so they stay aligned only while a card takes up exactly this width. On a screen 375 wide
 * it is 350.
 */
const STEP = s.SCREEN_WIDTH - 25;
/**
 * The fields of an order that are turned into text before the points go to the map.
 */
const axes = ['x_axis', 'y_axis', 'store_x_axis', 'store_y_axis'] as const;

/**
 * The index keeps keys apart even if an order comes twice. Price and state are included so that a
 * change in either mounts a fresh card: order 7 at index 0 with price 50 and state 40 gives
 * 0_7_50_40.
 */
const keyOf = ({order_id, price, order_state}: MapOrder, index: number) =>
  [index, order_id, price, order_state].join('_');
/**
 * Tells the list where a card lies before it has been rendered, so a jump to a far one needs no
 * measuring: index 2 starts at 2 * STEP.
 */
const row = (_: unknown, index: number) => ({length: STEP, offset: index * STEP, index});

interface State {
  list: MapOrder[];
  listDisplay: boolean;
  /** Nothing was found around the centre. */
  isEmpty: boolean;
}

/** The open orders on a map around the shop. A tap on one brings up its card; the cards can be paged through. */
export class MapReceiveOrderView extends Living<object, State> {
  state: State = {list: [], listDisplay: false, isEmpty: false};
  private map = createRef<NativeBMapView>();
  private bar = createRef<MapReceiveOrderSearch>();
  private cards = createRef<FlatList<MapOrder>>();
  /**
   * Empty until the map first reports its centre; a load before that sends empty coordinates.
   */
  private center: Partial<MapPlace> = {};
  /**
   * This and `onlyToday` are plain fields, since `render` does not read them; a change takes
   * effect through the `_getData` that follows it.
   */
  private params: MapOrderFilter = noFilter;
  private onlyToday = false;

  /**
   * No orders are asked for directly here. The start only moves the map, and the report of its new
   * centre brings the first load.
   */
  componentDidMount() {
    this.listen(EventName_WaitOrderList_Refresh, ({type}: RefreshEvent) => {
      // The event is shared by several lists, so those meant for another type are skipped.
      if (type === MapReceiveOrderItem) void this._getData();
    });
    this.listen(EventName_LocationListener, (ok, position) => {
      if (ok && position) this.centerOn(position);
    });
    this.listen(EventName_LoginStatusListener, (loggedIn: boolean) => loggedIn && void this._location());
    void this._location(1);
  }
  componentWillUnmount() {
    if (!s.isIOS()) this.map.current?.clearMap();
  }

  /**
   * Accepts numbers or text and hands the map text. It does not touch `center`; that is set when
   * the map reports back through `moved`.
   */
  private centerOn = ({latitude, longitude}: MapPlace) =>
    this.map.current?.centerPoint({latitude: String(latitude), longitude: String(longitude)});

  /** To the shop; without one, to where the phone is. */
  _location = async (delay = 0) => {
    const {store_id, x_axis, y_axis} = AppLoginInfo ?? {};
    // `Number` turns a missing value into NaN and an empty text into 0, and neither is above 0. So
    // a shop without an id or with half a position falls through to the phone's own location.
    if (AppIsLogin && [store_id, x_axis, y_axis].every(value => Number(value) > 0)) {
      // x is the longitude and y the latitude; swapping them would put the shop somewhere else
      // entirely.
      const shop = {latitude: y_axis!, longitude: x_axis!};
      if (delay) this.after(delay, () => this.centerOn(shop));
      else this.centerOn(shop);
      return;
    }
    if (!(await this.latest('permission', ensurePermission(AppPMType.LOCATION)))) return;
    // The answer can arrive after the view has gone, hence the check of `gone` before the map is
    // moved.
    NativeApi.requestLocation((ok, position) => {
      if (ok && position && !this.gone) this.centerOn(position);
    });
  };

  _getData = async () => {
    // An open filter panel is folded on every load, also on one that came from moving the map.
    this.bar.current?.hide();
    const {longitude = '', latitude = ''} = this.center;
    const orders = ask('ordlist/map_order_list', {
      ...this.params,
      lng: longitude,
      lat: latitude,
      map_type: '1',
    });
    const {ok, data} = await this.latest('orders', behindHud(orders));
    // A failed request leaves the former cards and points as they were.
    if (!ok) return;
    // Today is sifted out here, after the answer, because the request cannot express it. The
    // coordinates then become text, with '' for a missing one: 120.13 turns into '120.13' and null
    // into ''.
    const list = (ordersIn(data) as MapOrder[])
      .filter(({delivery_date}) => !this.onlyToday || isDueToday(delivery_date))
      .map(order => ({...order, ...Object.fromEntries(axes.map(axis => [axis, String(order[axis] ?? '')]))}));
    // The strip is hidden because its scroll position belonged to the old list. `isEmpty` is set
    // only here, so the notice cannot show before a load has succeeded.
    this.setState({list, listDisplay: false, isEmpty: !list.length});
    // The map gets the same filtered list as the cards, which is what lets `tapped` find a point's
    // order in the state.
    this.map.current?.addPoints(list);
  };

  /**
   * The centre is stored before the load that reads it. The check on `listDisplay` saves a render
   * when the cards are hidden already.
   */
  private moved = (center: MapPlace) => {
    this.center = center;
    if (this.state.listDisplay) this.setState({listDisplay: false});
    void this._getData();
  };
  /**
   * The map's own data is used only for its id; the place in the list comes from the state. The
   * third order has index 2 and scrolls to 2 * STEP. For an id that is not in the list the strip
   * appears where it last stood.
   */
  private tapped = ({order_id}: MapOrder) => {
    const index = this.state.list.findIndex(order => order.order_id === order_id);
    this.setState({listDisplay: true}, () => {
      if (index >= 0) this.cards.current?.scrollToOffset({offset: index * STEP, animated: true});
    });
  };
  private filtered = (filter: MapOrderFilter, onlyToday: boolean) => {
    this.params = filter;
    this.onlyToday = onlyToday;
    void this._getData();
  };
  /**
   * Looks the chosen town up by name and moves the map to the first hit. If no city was chosen,
   * the province's name serves for both. `isCity` is true only while no area is given.
   */
  private toCity = async ({province, city, area}: MapCity) => {
    const [place] = await this.latest(
      'city',
      getPoiList({
        province: province.area_name,
        city: (city ?? province).area_name,
        area: area?.area_name ?? '',
        isCity: !area,
      }),
    );
    // The position may be under either name; with no hit or no position the map stays where it is.
    const point = place?.location ?? place?.pt;
    if (point) this.centerOn(point);
  };
  /**
   * Whatever is not a refresh brings the map back to the shop or the phone, without the delay used
   * at the start.
   */
  private operate = (type: OperationType) => void (type === OperationType.REFRESH ? this._getData() : this._location());

  private _renderItem = ({item, index}: {item: MapOrder; index: number}) => (
    <MapReceiveOrderCard item={item} index={index} isLogin />
  );

  render() {
    const {list, listDisplay, isEmpty} = this.state;
    return (
      <View style={s.flex1}>
        <NativeBMapView
          ref={this.map}
          mapShowType={2}
          startLocation
          onPointClickBlock={({nativeEvent}) => this.tapped(nativeEvent.data)}
          onMapBgClickBlock={() => this.setState({listDisplay: false})}
          onMapChangedBlock={({nativeEvent}) => this.moved(nativeEvent.data)}
        />
        <MapOperationButtons callback={this.operate} />
        <MapReceiveOrderSearch ref={this.bar} callback={this.filtered} cityCallback={this.toCity} />
        {isEmpty && <Text style={[s.fs_13, s.c_w, styles.empty]}>附近没有符合条件的订单</Text>}
        {/* Always laid out, so that a tapped order's card is there to be scrolled to. */}
        <View
          pointerEvents={listDisplay ? 'box-none' : 'none'}
          aria-hidden={!listDisplay}
          style={[styles.cards, !listDisplay && {opacity: 0}]}
        >
          <FlatList
            ref={this.cards}
            horizontal
            data={list}
            renderItem={this._renderItem}
            keyExtractor={keyOf}
            getItemLayout={row}
            showsHorizontalScrollIndicator={false}
            snapToInterval={STEP}
            decelerationRate="fast"
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cards: {position: 'absolute', left: 0, right: 0, bottom: 20, zIndex: 6},
  empty: {
    position: 'absolute',
    alignSelf: 'center',
    top: 80,
    lineHeight: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: '#00000099',
    overflow: 'hidden',
    zIndex: 5,
  },
});
