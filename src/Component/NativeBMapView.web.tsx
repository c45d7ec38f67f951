import {Bike, MapPin, Store} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {AppLoginInfo} from '../globals';
import * as s from '../style';
import {Living} from './Living';
import {drawCity, type Pixel, project, unproject} from './NativeBMapViewCity';
import type {MapPlace, MapRecord, NativeBMapViewActions, NativeBMapViewProps} from './NativeBMapViewTypes';
import {Touch} from './Touch';

export type * from './NativeBMapViewTypes';

interface Spot {
  longitude: number;
  latitude: number;
}
interface State {
  middle: Spot;
  zoom: number;
  points: MapRecord[];
  stores: Spot[];
  /** The point tapped last. */
  chosen: MapRecord | null;
  width: number;
  height: number;
}
const HOME = {longitude: 120.1302, latitude: 30.2595};
const MOST = 18;
/** Seconds for which the map must lie still before it reports its centre. */
const REST = 0.25;

const spotOf = (longitude: unknown, latitude: unknown): Spot | null =>
  Number(longitude) && Number(latitude) ? {longitude: Number(longitude), latitude: Number(latitude)} : null;
const spotOfRecord = ({x_axis, y_axis, longitude, latitude}: MapRecord) =>
  spotOf(x_axis || longitude, y_axis || latitude);

/** A browser has no map of the host's: this one draws its own town, to be moved by finger, mouse and wheel. */
export class NativeBMapView extends Living<NativeBMapViewProps, State> implements NativeBMapViewActions {
  state: State = {
    middle: spotOf(AppLoginInfo?.x_axis, AppLoginInfo?.y_axis) ?? HOME,
    zoom: this.props.zoomLevel ?? 12.4,
    points: [],
    stores: [],
    chosen: null,
    width: 0,
    height: 0,
  };
  private frame = createRef<View>();
  /** In a browser a view is an element. */
  private get node() {
    return this.frame.current as unknown as HTMLElement;
  }
  private canvas = createRef<HTMLCanvasElement>();
  private fingers = new Map<number, Pixel>();
  private moved = 0;
  private stopMotion = () => {};
  private stopReport = () => {};

  componentDidMount() {
    const {node} = this;
    const on = <K extends keyof HTMLElementEventMap>(name: K, run: (event: HTMLElementEventMap[K]) => void) => {
      node.addEventListener(name, run, {passive: false});
      this.atEnd(() => node.removeEventListener(name, run));
    };
    on('pointerdown', this.down);
    on('pointermove', this.drag);
    on('pointerup', this.up);
    on('pointercancel', this.up);
    on('wheel', event => {
      event.preventDefault();
      this.zoomBy(-event.deltaY / 240, this.inside(event));
    });
    on('dblclick', event => this.zoomBy(1, this.inside(event)));
    const size = new ResizeObserver(() => {
      const {clientWidth: width, clientHeight: height} = node;
      this.setState({width, height}, this.frameAnnotations);
    });
    size.observe(node);
    this.atEnd(() => size.disconnect());
  }

  componentDidUpdate({annotations}: NativeBMapViewProps, before: State) {
    if (JSON.stringify(annotations) !== JSON.stringify(this.props.annotations)) this.frameAnnotations();
    const {middle, zoom, width, height} = this.state;
    if (before.middle === middle && before.zoom === zoom && before.width === width && before.height === height) return;
    this.draw();
  }

  // What screens ask for

  addPoints = (points: MapRecord[] = []) => {
    this.setState({points, chosen: null});
    // A single place is shown together with the shop; a town full of orders stays as the member has moved it.
    const place = points.find(({latitude}) => latitude);
    if (place) this.show([spotOfRecord(place), spotOf(place.store_x_axis, place.store_y_axis)]);
  };
  addStorePoint = ({longitude, latitude}: MapPlace) => {
    const store = spotOf(longitude, latitude);
    if (store) this.setState(({stores}) => ({stores: [...stores, store]}), this.frameAnnotations);
  };
  centerPoint = ({longitude, latitude}: MapPlace, seconds = 0.3) => {
    const target = spotOf(longitude, latitude);
    if (!target) return;
    const {middle: from} = this.state;
    const start = Date.now();
    this.stopMotion();
    const step = () => {
      const part = seconds > 0 ? Math.min(1, (Date.now() - start) / (seconds * 1000)) : 1;
      const eased = 1 - (1 - part) ** 3;
      const between = (axis: keyof Spot) => from[axis] + (target[axis] - from[axis]) * eased;
      this.moveTo(part < 1 ? {longitude: between('longitude'), latitude: between('latitude')} : target);
      if (part < 1) this.stopMotion = this.after(0.016, step);
    };
    step();
  };
  clearMap = () => this.setState({points: [], stores: [], chosen: null});

  // Where the map is

  private moveTo(middle: Spot, zoom = this.state.zoom) {
    this.setState({middle, zoom});
    this.stopReport();
    this.stopReport = this.after(REST, () => this.props.onMapChangedBlock?.(this.report()));
  }
  private report() {
    const {longitude, latitude} = this.state.middle;
    return {nativeEvent: {data: {latitude: latitude.toFixed(6), longitude: longitude.toFixed(6)}}};
  }
  private get least() {
    return this.props.minZoomLevel ?? 10;
  }

  /** Shows all the marks that belong together, with room around them. */
  private frameAnnotations = () =>
    this.show([
      ...(this.props.annotations ?? []).map(({longitude, latitude}) => spotOf(longitude, latitude)),
      ...this.state.stores,
    ]);
  private show(spots: (Spot | null)[]) {
    const {width, height} = this.state;
    const known = spots.filter((spot): spot is Spot => !!spot);
    if (!known.length || !width) return;
    const pixels = known.map(({longitude, latitude}) => project(longitude, latitude, 0));
    const range = (axis: keyof Pixel): [number, number] => [
      Math.min(...pixels.map(pixel => pixel[axis])),
      Math.max(...pixels.map(pixel => pixel[axis])),
    ];
    const [[left, right], [top, bottom]] = [range('x'), range('y')];
    // Only the middle of a map behind a sheet is seen.
    const share = this.props.mapShowType === 3 ? 0.3 : 0.5;
    const room = Math.min((width * 0.7) / (right - left || 1e-9), (height * share) / (bottom - top || 1e-9));
    const zoom = Math.max(this.least, Math.min(16, Math.log2(Math.max(1, room))));
    this.stopMotion();
    this.moveTo(unproject({x: (left + right) / 2, y: (top + bottom) / 2}, 0), zoom);
  }

  /** What lies under `point` stays there. */
  private zoomBy(by: number, point: Pixel) {
    const {middle, zoom: before, width, height} = this.state;
    const zoom = Math.max(this.least, Math.min(MOST, before + by));
    const from = project(middle.longitude, middle.latitude, before);
    const [x, y] = [point.x - width / 2, point.y - height / 2];
    const grown = 2 ** (zoom - before);
    this.moveTo(unproject({x: (from.x + x) * grown - x, y: (from.y + y) * grown - y}, zoom), zoom);
  }
  private shift(dx: number, dy: number) {
    const {middle, zoom} = this.state;
    const {x, y} = project(middle.longitude, middle.latitude, zoom);
    this.moveTo(unproject({x: x - dx, y: y - dy}, zoom));
  }

  // Fingers

  private inside = ({clientX, clientY}: MouseEvent): Pixel => {
    const {left, top} = this.node.getBoundingClientRect();
    return {x: clientX - left, y: clientY - top};
  };
  private down = (event: PointerEvent) => {
    this.stopMotion();
    if (!this.fingers.size) this.moved = 0;
    this.fingers.set(event.pointerId, this.inside(event));
  };
  private drag = (event: PointerEvent) => {
    const before = this.fingers.get(event.pointerId);
    if (!before || this.props.scrollGesturesEnabled === false) return;
    const now = this.inside(event);
    const [dx, dy] = [now.x - before.x, now.y - before.y];
    const other = [...this.fingers].find(([id]) => id !== event.pointerId)?.[1];
    this.fingers.set(event.pointerId, now);
    this.moved += Math.hypot(dx, dy);
    if (this.moved < 5) return;
    // The map now gets the finger's movements also outside its frame.
    this.node.setPointerCapture(event.pointerId);
    if (!other) return this.shift(dx, dy);
    const spread =
      Math.hypot(now.x - other.x, now.y - other.y) / (Math.hypot(before.x - other.x, before.y - other.y) || 1);
    this.zoomBy(Math.log2(spread || 1), {x: (now.x + other.x) / 2, y: (now.y + other.y) / 2});
  };
  private up = (event: PointerEvent) => {
    if (!this.fingers.delete(event.pointerId) || this.fingers.size) return;
    if (this.moved >= 5) this.props.onMapEndDrag?.(this.report());
    else if (event.target === this.canvas.current) {
      this.setState({chosen: null});
      this.props.onMapBgClickBlock?.({nativeEvent: {data: {}}});
    }
  };

  private draw() {
    const {middle, zoom, width, height} = this.state;
    const canvas = this.canvas.current;
    const pen = canvas?.getContext('2d');
    if (!canvas || !pen || !width) return;
    const sharp = window.devicePixelRatio || 1;
    if (canvas.width !== Math.round(width * sharp) || canvas.height !== Math.round(height * sharp)) {
      canvas.width = Math.round(width * sharp);
      canvas.height = Math.round(height * sharp);
    }
    pen.setTransform(sharp, 0, 0, sharp, 0, 0);
    drawCity(pen, project(middle.longitude, middle.latitude, zoom), zoom, width, height);
  }

  private at({longitude, latitude}: Spot): Pixel {
    const {middle, zoom, width, height} = this.state;
    const [there, here] = [project(longitude, latitude, zoom), project(middle.longitude, middle.latitude, zoom)];
    return {x: there.x - here.x + width / 2, y: there.y - here.y + height / 2};
  }

  render() {
    const {style, annotations = [], mapShowCenterMarker} = this.props;
    const {stores, width, height} = this.state;
    const marks = annotations.map(({longitude, latitude}) => spotOf(longitude, latitude));
    return (
      <View ref={this.frame} style={[s.flex1, styles.frame, style]} role="region" accessibilityLabel="地图">
        <canvas ref={this.canvas} style={{position: 'absolute', width, height}} />
        {this.renderPoints()}
        {marks.map((spot, at) => spot && <Mark key={at} at={this.at(spot)} kind={pick(at)} />)}
        {stores.map((spot, at) => (
          <Mark key={`store${at}`} at={this.at(spot)} kind="store" />
        ))}
        {mapShowCenterMarker && <Mark at={{x: width / 2, y: height / 2}} kind="place" />}
      </View>
    );
  }

  private renderPoints() {
    const {points, chosen} = this.state;
    const first = points[0];
    const store = first && spotOf(first.store_x_axis, first.store_y_axis);
    const stacked = new Map<string, number>();
    return (
      <>
        {store && <Mark at={this.at(store)} kind="store" />}
        {points.map((record, index) => {
          const spot = spotOfRecord(record);
          if (!spot) return null;
          const {x, y} = this.at(spot);
          const name = `${spot.longitude},${spot.latitude}`;
          const above = stacked.get(name) ?? 0;
          stacked.set(name, above + 1);
          const choose = () => {
            this.setState({chosen: record});
            this.props.onPointClickBlock?.({nativeEvent: {data: record}});
          };
          // One place alone needs no label.
          if (record.latitude) return <Mark key={index} at={{x, y}} kind="place" onPress={choose} />;
          const text = labelOf(record);
          return (
            <Touch
              key={index}
              label={`订单${text}`}
              onPress={choose}
              hitSlop={4}
              style={[
                styles.label,
                s.shadow,
                {left: x - 32, top: y - 36 - above * 29},
                chosen === record && styles.chosen,
              ]}
            >
              <Text numberOfLines={1} style={[s.fs_13, s.fw_b, s.c_w]}>
                {text}
              </Text>
              {!above && <View style={[styles.tip, chosen === record && {borderTopColor: DARK}]} />}
            </Touch>
          );
        })}
      </>
    );
  }
}

const DARK = '#2F2A3A';
const pick = (at: number) => (['store', 'place', 'rider'] as const)[Math.min(at, 2)]!;
/** Orders to be priced have no amount yet. */
const labelOf = (record: MapRecord) => {
  const {order_type, order_amount} = record as {order_type?: unknown; order_amount?: unknown};
  return String(order_type) === '3' || !order_amount ? '报价' : `¥${Number(order_amount)}`;
};

const kinds = {
  store: {Icon: Store, colour: '#3E7BFA', label: '我的店铺'},
  place: {Icon: MapPin, colour: s.colorTheme, label: '收货地址'},
  rider: {Icon: Bike, colour: '#29A770', label: '配送员'},
};
const Mark = ({at: {x, y}, kind, onPress}: {at: Pixel; kind: keyof typeof kinds; onPress?: () => void}) => {
  const {Icon, colour, label} = kinds[kind];
  return (
    <Touch label={label} role="image" onPress={onPress} style={[s.center, styles.mark, {left: x - 17, top: y - 42}]}>
      <View style={[s.center, s.shadow, styles.round, {backgroundColor: colour}]}>
        <Icon size={18} color={s.colorW} />
      </View>
      <View style={[styles.stem, {backgroundColor: colour}]} />
    </Touch>
  );
};

const styles = StyleSheet.create({
  // The page around must not take the finger for itself.
  frame: {
    overflow: 'hidden',
    backgroundColor: '#F5F2EB',
    touchAction: 'none',
    userSelect: 'none',
    cursor: 'grab',
  } as object,
  label: {
    ...s.center,
    position: 'absolute',
    width: 64,
    height: 27,
    borderRadius: 14,
    backgroundColor: s.colorTheme,
    borderWidth: 1.5,
    borderColor: s.colorW,
    zIndex: 2,
  },
  chosen: {backgroundColor: DARK, zIndex: 3, transform: [{scale: 1.12}]},
  tip: {
    position: 'absolute',
    bottom: -7,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderTopWidth: 7,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: s.colorTheme,
  },
  mark: {position: 'absolute', width: 34, height: 42, zIndex: 1},
  round: {width: 34, height: 34, borderRadius: 17, borderWidth: 2, borderColor: s.colorW},
  stem: {width: 3, height: 8, borderBottomLeftRadius: 2, borderBottomRightRadius: 2},
});
