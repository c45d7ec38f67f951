import {NativeApi} from '../../../host/NativeApi';
import {TranceManager} from '../../../services/courierTrack';
import type {ReceivedOrder} from '../records';

interface Point {
  lat: string;
  lng: string;
}
/** `type` 0: nobody knows where the flowers are; 1: at the door; 2: farther away. */
export interface DeliveryPositionCheck {
  type: 0 | 1 | 2;
  /** The position that decided. */
  local?: Point;
}

/** Metres. */
const AT_THE_DOOR = 1000;
/** Seconds that the phone has to find itself. */
const PATIENCE = 5;

const pointOf = (lat: unknown, lng: unknown): Point | undefined =>
  Number(lat) > 0 && Number(lng) > 0 ? {lat: String(lat), lng: String(lng)} : undefined;

async function whereDelivererIs({bd_deliver_id, order_id}: ReceivedOrder): Promise<Point | undefined> {
  if (!bd_deliver_id) return undefined;
  const {status, result} = await TranceManager.queryDeliveryPosition(bd_deliver_id, order_id);
  const {lat, lng} = (result.data ?? {}) as Partial<Point>;
  return status ? pointOf(lat, lng) : undefined;
}

const whereThisPhoneIs = () =>
  new Promise<Point | undefined>(resolve => {
    setTimeout(resolve, PATIENCE * 1000);
    NativeApi.requestLocation((found, position) =>
      resolve(found ? pointOf(position?.latitude, position?.longitude) : undefined),
    );
  });

/** Metres to the receiver; undefined when the host cannot measure them. */
async function metresToGo(from: Point, {x_axis, y_axis}: ReceivedOrder): Promise<number | undefined> {
  const to = {lat: String(y_axis || '0'), lng: String(x_axis || '0')};
  const answer = await NativeApi.getPointsDistance(from, to).catch(() => ({distance: -1}));
  const metres = Number(answer?.distance ?? 0);
  return metres >= 0 ? metres : undefined;
}

/** Whether the flowers are at the receiver's door: by the deliverer's track, else by this phone. */
export async function checkPosition(order: ReceivedOrder): Promise<DeliveryPositionCheck> {
  let known: Point | undefined;
  let isMeasured = false;
  for (const locate of [whereDelivererIs, whereThisPhoneIs]) {
    const local = await locate(order);
    known ??= local;
    const metres = local && (await metresToGo(local, order));
    if (metres === undefined) continue;
    if (metres < AT_THE_DOOR) return {type: 1, local};
    isMeasured = true;
  }
  return isMeasured ? {type: 2, local: known} : {type: 0};
}
