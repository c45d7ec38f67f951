import {recall} from '../../../host/LocalStorage';
import {HomeLocation_CacheKey} from '../../../host/storageKeys';
import {fetchAreaId} from '../../../services/places';
import type {UserLocation} from '../../../store/zqData';
import {keyValueNotNull} from '../../../util';
import type {PoolAreaFilter} from '../records';

/** Where the phone was found, as the host reports it and as the home page keeps it. */
export interface LocatedPlace extends Partial<UserLocation> {
  province?: string;
  area?: string;
  cityInfo?: PoolAreaFilter;
}

export const lastPlace = () => recall<LocatedPlace>(HomeLocation_CacheKey);

/** The city of a place as a filter; null when nobody knows it. */
export function _fetchAreaId(place: LocatedPlace): Promise<PoolAreaFilter | null> {
  if (keyValueNotNull(place.cityInfo)) return Promise.resolve(place.cityInfo);
  const {province = '', city = '', area = ''} = place;
  if (!province && !city) return Promise.resolve(null);
  return new Promise(resolve =>
    fetchAreaId(
      {province, city, area},
      ({province_id, city_id}) =>
        resolve({
          province: {area_id: province_id, area_name: province},
          city: {area_id: city_id, area_name: city},
          area_names: city,
          area_ids: '',
        }),
      () => resolve(null),
    ),
  );
}
