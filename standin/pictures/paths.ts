import {repeat, xml} from './svg';

/**
 * The same outline sized, turned and moved. Many shapes in one path are drawn far faster than each by itself; the
 * outline holds absolute pairs only (M, L, Q, C, Z).
 */
export function moved(outline: string, x: number, y: number, size = 1, turn = 0): string {
  const cos = Math.cos((turn * Math.PI) / 180) * size;
  const sin = Math.sin((turn * Math.PI) / 180) * size;
  return outline.replace(/(-?[\d.]+)[ ,]?(-?[\d.]+)/g, (_, a: string, b: string) => {
    const [px, py] = [Number(a), Number(b)];
    return xml`${px * cos - py * sin + x} ${px * sin + py * cos + y} `;
  });
}

/** The outline again and again around (0, 0). */
export const around = (count: number, outline: string, turn = 0): string =>
  repeat(count, i => moved(outline, 0, 0, 1, turn + (i * 360) / count));

/** Round dots at these places, for a path whose stroke has round caps and the width of a dot. */
export const dots = (places: readonly (readonly [number, number])[]): string =>
  places.map(([x, y]) => xml`M${x} ${y}h.1`).join('');

/** Places spread evenly over a disc, from the middle outwards. */
export const spread = (count: number, gap: number, limit = Number.POSITIVE_INFINITY): [number, number][] =>
  Array.from({length: count}, (_, i) => {
    const far = Math.min(limit, gap * Math.sqrt(i + 0.3));
    return [Math.cos(i * 2.39996) * far, Math.sin(i * 2.39996) * far];
  });
