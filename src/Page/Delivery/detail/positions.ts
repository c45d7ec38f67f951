import type {MapPlace} from '../../../Component/NativeBMapView';

/** Sender, receiver and rider; the latter two as far as they are known. */
export interface DeliveryPositions {
  send_lat?: string;
  send_lng?: string;
  re_lat?: string;
  re_lng?: string;
  lat?: string;
  lng?: string;
}

const isPlace = (lat: string | undefined) => Math.trunc(Number(lat ?? 0)) > 0;
export const hasRider = ({lat, lng}: DeliveryPositions): boolean => Number(lat ?? 0) !== 0 || Number(lng ?? 0) !== 0;

/** What the map shows, in this order. */
export const pointsOf = ({send_lat, send_lng, re_lat, re_lng, lat, lng}: DeliveryPositions): MapPlace[] =>
  [
    [send_lat, send_lng],
    [re_lat, re_lng],
    [lat, lng],
  ].flatMap(([latitude, longitude]) =>
    isPlace(latitude) ? [{latitude: String(latitude), longitude: String(longitude ?? '0.00')}] : [],
  );
