import type {StyleProp, ViewStyle} from 'react-native';

/** A place as the host takes and gives it: both numbers as text. */
export interface MapPlace {
  latitude: string;
  longitude: string;
}
/** What a point stands for. It comes back as it is when the point is tapped. */
export interface MapRecord extends Partial<MapPlace> {
  x_axis?: string;
  y_axis?: string;
  store_x_axis?: string;
  store_y_axis?: string;
}
interface MapEvent<T> {
  nativeEvent: {data: T};
}

export interface NativeBMapViewProps {
  /** 2 for orders and places, 1 for ways. */
  mapShowType?: number;
  /** From 10, a region, to 19, a house. */
  minZoomLevel?: number;
  zoomLevel?: number;
  /** Begins where the phone is. */
  startLocation?: boolean;
  showsUserLocation?: boolean;
  mapShowCenterMarker?: boolean;
  scrollGesturesEnabled?: boolean;
  /** Marks that belong together: the shop, the receiver and whoever is on the way. The map shows all of them. */
  annotations?: MapPlace[];
  // biome-ignore lint/suspicious/noExplicitAny: whoever adds the points knows their records
  onPointClickBlock?: (event: MapEvent<any>) => void;
  onMapBgClickBlock?: (event: MapEvent<unknown>) => void;
  /** The new centre, after every change of what is on show, also by `centerPoint`. */
  onMapChangedBlock?: (event: MapEvent<MapPlace>) => void;
  onMapEndDrag?: (event: MapEvent<MapPlace>) => void;
  style?: StyleProp<ViewStyle>;
}

/** What a screen can tell the map by reference. */
export interface NativeBMapViewActions {
  /** Takes the place of the points shown before. */
  addPoints(records: MapRecord[]): void;
  addStorePoint(place: MapPlace): void;
  centerPoint(place: MapPlace, seconds?: number): void;
  clearMap(): void;
}
