import {LocalStorage, recall} from '../host/LocalStorage';
import {HomeLocation_CacheKey} from '../host/storageKeys';
import {_researchAddressInfo} from '../services/places';
import {store} from '../store';
import {type UserLocation, updateUserLocation} from '../store/zqData';

const {dispatch} = store;

/** Where the phone was at the last start. */
export async function recallPosition(): Promise<void> {
  const location = await recall<UserLocation>(HomeLocation_CacheKey);
  if (location) dispatch(updateUserLocation(location));
}

/** Stores the position that the host has found, with the ids of its area, for screens that begin near the member. */
export async function keepPosition(found?: UserLocation): Promise<void> {
  if (!(Number(found?.latitude) > 0)) return;
  const {data} = await _researchAddressInfo(found!);
  const position = {...data, ...found!};
  dispatch(updateUserLocation(position));
  await LocalStorage.keep(HomeLocation_CacheKey, position);
}
