import type {AreaIds} from '../../../model/area';
import type {Place} from '../../../model/place';

/** A place as the picker gives it, or as an address had it before. */
export interface PlaceChoice extends Partial<AreaIds>, Partial<Omit<Place, 'location' | 'pt'>> {
  latitude?: string;
  longitude?: string;
  location?: {latitude: string; longitude: string};
}
/** With its position at the top, wherever it stood. */
export const withPosition = (place: PlaceChoice): PlaceChoice =>
  place.longitude || !place.location ? place : {...place, ...place.location};

/** Where the picker begins: at the place chosen so far. */
export const startOf = ({province, city, area, province_id, city_id, area_id, latitude, longitude}: PlaceChoice) => ({
  province,
  city,
  area,
  province_id,
  city_id,
  area_id,
  y_axis: latitude,
  x_axis: longitude,
});
