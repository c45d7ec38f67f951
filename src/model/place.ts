import type {AreaIds} from './area';

interface Point {
  latitude: string;
  longitude: string;
}
/** A place on the map that a search has found. */
export interface Place {
  name: string;
  /** Its street. */
  address: string;
  province: string;
  city: string;
  area: string;
  /** Tells whether the area can be looked up by position. */
  pt: Point;
  location: Point;
}
/** A place that a member has chosen, with the ids of its area. */
export interface ChosenPlace extends Place, AreaIds {}

export const hasPosition = ({latitude, longitude}: Partial<Point> = {}): boolean =>
  Number(latitude) > 0 && Number(longitude) > 0;

/** Street and name of a place in one line, without the area that stands before it anyway. */
export function placeLine({name, address, province, city, area}: Place): string {
  const street = [province, city, area].reduce(
    (rest, part) => (part && rest.startsWith(part) ? rest.slice(part.length) : rest),
    address ?? '',
  );
  return street.includes(name) ? street : street + name;
}
