/*
 * Tells the app where the phone is, how far points lie apart and what an area is called. `locate`
 * serves both location calls, and `pointOf` brings the different shapes of a point into one before
 * measuring. A negative distance stands for one that cannot be told.
 */
import {EventName_LocationListener, EventName_LocationResultListener} from '../../src/host/events';
import type {HostApi, HostPosition} from '../../src/host/HostApi';
import {metresBetween, type Point} from '../platform/places/spots';
import {placeName} from '../platform/places/tree';
import {later} from './later';
import {outcomes} from './outcomes';
import {isAllowed, LOCATION} from './permissions';
import {position} from './position';
import {signal} from './signal';

/** Null when the phone may not or cannot tell. */
async function locate(): Promise<HostPosition | null> {
  // A preset place is used without looking at the permission.
  if (outcomes.location) return outcomes.location === 'refused' ? null : outcomes.location;
  // Asking for permission may itself set the position, so it is read only after the answer.
  return (await isAllowed(LOCATION)) ? position.get() : null;
}

/** Points come as {lat, lng}, as {latitude, longitude} and as an order's axes. */
const pointOf = (place: object, x = 'lng', y = 'lat'): Point => {
  // The names passed as `x` and `y` come first, then `longitude` and `latitude`. `{lat: '30', lng:
  // '120'}` becomes `[120, 30]`, longitude in front.
  const {[x]: longitude, [y]: latitude, longitude: far, latitude: high} = place as Record<string, unknown>;
  return [Number(longitude ?? far), Number(latitude ?? high)];
};

const DETOUR = 1.3;
const METRES_PER_SECOND = 5;

export const placeOperations = {
  async requestLocation(done) {
    const found = await locate();
    // On failure the app still gets a position, both axes '0', so it must go by the flag.
    const answer = found ?? {latitude: '0', longitude: '0'};
    later(() => {
      signal(EventName_LocationListener, !!found, answer);
      done?.(!!found, answer);
    });
  },
  async requestCityLocation() {
    const found = await locate();
    // Without a position nothing is signalled.
    if (found) later(() => signal(EventName_LocationResultListener, found));
  },
  getOrderDistance(order, done) {
    const metres = metresBetween(pointOf(order, 'x_axis', 'y_axis'), pointOf(order, 'store_x_axis', 'store_y_axis'));
    // 2500 metres are given as '2.50' kilometres, an unknown distance as ''.
    later(() => done({distance: metres < 0 ? '' : (metres / 1000).toFixed(2)}));
  },
  getPointsDistance: async (from, to) => ({distance: metresBetween(pointOf(from), pointOf(to))}),
  routerPlanSearch(from, to, done) {
    // A straight 1000 metres become 1300 by road and take 260 seconds. A distance of -1 rounds to
    // -1 again, so it still counts as not found.
    const metres = Math.round(metresBetween(pointOf(from), pointOf(to)) * DETOUR);
    later(() => done(metres >= 0, {distance: metres, time: Math.round(metres / METRES_PER_SECOND)}));
  },
  areaNameFromId: (id, _level, done) => later(() => done(placeName(String(id)))),
} satisfies Partial<HostApi>;
