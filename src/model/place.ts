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
  /** Without this position the area of the place cannot be looked up. */
  pt: Point;
  location: Point;
}
/** A place that a member has chosen, with the ids of its area. */
export interface ChosenPlace extends Place, AreaIds {}

export const hasPosition = ({latitude, longitude}: Partial<Point> = {}): boolean =>
  Number(latitude) > 0 && Number(longitude) > 0;

/** Street and name of a place in one line, without the area that stands before it anyway. */
export function placeLine({name, address = '', province, city, area}: Place): string {
  // The name may begin with its area (西湖区政府), and keeps it.
  const at = address.lastIndexOf(name);
  const [street, rest] = at < 0 ? [address, name] : [address.slice(0, at), address.slice(at)];
  return (
    [province, city, area].reduce((left, part) => (left.startsWith(part) ? left.slice(part.length) : left), street) +
    rest
  );
}
