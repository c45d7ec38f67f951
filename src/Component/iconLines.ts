/*
 * Turns the shapes an icon is made of into SVG path strings, one for each shape and in the same
 * order. `linesOf` looks up a writer by tag, hands it two readers for the attributes, and
 * remembers the result by icon object.
 */
import type {LucideProps} from 'lucide-react-native';

type Shape = [tag: string, attributes: Record<string, string>];
interface Icon {
  node: Shape[];
}
export interface LineIconProps extends Omit<LucideProps, 'ref'> {
  icon: Icon;
}

/**
 * One arc cannot draw a full ellipse, since its start and end would coincide; two halves go from
 * the left end to the right one and back.
 */
const round = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
const shapes: Record<string, (number: (name: string) => number, text: (name: string) => string) => string> = {
  // A path may begin with a step from nowhere; joined to others it would go on from their end.
  path: (_, text) => text('d').replace(/^m/, 'M0 0m'),
  circle: number => round(number('cx'), number('cy'), number('r')),
  ellipse: number => round(number('cx'), number('cy'), number('rx'), number('ry')),
  line: number => `M${number('x1')} ${number('y1')}L${number('x2')} ${number('y2')}`,
  polyline: (_, text) => `M${text('points')}`,
  polygon: (_, text) => `M${text('points')}Z`,
  rect(number) {
    const [x, y, width, height, rx] = ['x', 'y', 'width', 'height', 'rx'].map(number) as [
      number,
      number,
      number,
      number,
      number,
    ];
    const ry = number('ry') || rx;
    // With neither rx nor ry the corners are empty strings, and only straight edges remain.
    const corner = (dx: number, dy: number) => (rx ? `a${rx} ${ry} 0 0 1 ${dx} ${dy}` : '');
    return `M${x + rx} ${y}h${width - 2 * rx}${corner(rx, ry)}v${height - 2 * ry}${corner(-rx, ry)}h${2 * rx - width}${corner(-rx, -ry)}v${2 * ry - height}${corner(rx, -ry)}Z`;
  },
};

/**
 * Held weakly, so an icon that is no longer used can go together with its lines.
 */
const known = new WeakMap<Icon, string[]>();
/** The parts of an icon as paths. */
export function linesOf(icon: Icon): string[] {
  // Later calls get the very same array, so callers must not change it.
  let lines = known.get(icon);
  if (!lines) {
    // A tag without a writer gives an empty string, which keeps the positions in step with `node`.
    lines = icon.node.map(
      ([tag, attributes]) =>
        shapes[tag]?.(
          name => Number(attributes[name] ?? 0),
          name => attributes[name] ?? '',
        ) ?? '',
    );
    known.set(icon, lines);
  }
  return lines;
}
