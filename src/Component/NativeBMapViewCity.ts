// Draws the map that stands in for the host's in a browser: a town of its own making, the same at every visit, with the
// names of real districts where there are any. Nothing is fetched.

/** Pixels of the whole world at zoom 0; each further level doubles them. */
const WORLD = 256;
/** Lengths of the town are given in metres at the equator. */
const EARTH = 40075016;

export interface Pixel {
  x: number;
  y: number;
}
const pixelsPerWorld = (zoom: number) => WORLD * 2 ** zoom;

/** Where a place lies in the world's picture at a zoom, and back. */
export function project(longitude: number, latitude: number, zoom: number): Pixel {
  const size = pixelsPerWorld(zoom);
  const sin = Math.sin((Math.max(-85, Math.min(85, latitude)) * Math.PI) / 180);
  return {x: (longitude / 360 + 0.5) * size, y: (0.5 - Math.log((1 + sin) / (1 - sin)) / (4 * Math.PI)) * size};
}
export function unproject({x, y}: Pixel, zoom: number): {longitude: number; latitude: number} {
  const size = pixelsPerWorld(zoom);
  return {
    longitude: (x / size - 0.5) * 360,
    latitude: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size))) * 180) / Math.PI,
  };
}

const colours = {
  land: '#F5F2EB',
  block: '#EFEBE1',
  park: '#D6E9CA',
  water: '#B7DCEB',
  shore: '#A6D0E2',
  edge: '#E2DCCF',
  road: '#FFFFFF',
  main: '#FCDF9F',
  mainEdge: '#EDC474',
  word: '#8B8172',
  parkWord: '#6D9C5E',
  waterWord: '#5A9AB4',
};

/** Kinds of streets: metres between two, their width in metres and in pixels at least, from which zoom on. */
interface Kind {
  every: number;
  wide: number;
  least: number;
  from: number;
  fill: string;
  edge: string;
  seed: number;
}
const lanes: Kind = {every: 150, wide: 9, least: 1, from: 15.2, fill: colours.road, edge: colours.edge, seed: 1};
const streets: Kind = {every: 450, wide: 20, least: 1.6, from: 12.6, fill: colours.road, edge: colours.edge, seed: 2};
const avenues: Kind = {every: 1350, wide: 38, least: 2.6, from: 10.6, fill: colours.road, edge: colours.edge, seed: 3};
const ring: Kind = {every: 5400, wide: 56, least: 3.4, from: 0, fill: colours.main, edge: colours.mainEdge, seed: 4};

const districts: [name: string, longitude: number, latitude: number][] = [
  ['西湖区', 120.106, 30.259],
  ['拱墅区', 120.1504, 30.3196],
  ['上城区', 120.1841, 30.2541],
  ['滨江区', 120.212, 30.2083],
  ['萧山区', 120.2645, 30.1853],
  ['余杭区', 119.9785, 30.2737],
  ['临平区', 120.299, 30.4192],
  ['朝阳区', 116.4864, 39.9215],
  ['海淀区', 116.2981, 39.9593],
  ['东城区', 116.4164, 39.9283],
  ['呈贡区', 102.8014, 24.8856],
];
const roadNames = ['云栖路', '学院路', '丰潭路', '莲汀路', '柳浪街', '文溪路', '青石巷', '花圃路', '桂雨路', '望江街'];
const parkNames = ['百草园', '听松公园', '樱花公园', '湿地公园', '植物园', '滨水绿地'];

/** Between 0 and 1, always the same for the same numbers. */
function chance(a: number, b = 0, c = 0): number {
  let n = (Math.imul(a | 0, 374761393) + Math.imul(b | 0, 668265263) + Math.imul(c | 0, 2147483647)) | 0;
  n = Math.imul(n ^ (n >>> 13), 1274126177);
  return ((n ^ (n >>> 16)) >>> 0) / 4294967296;
}
const pick = <T>(list: readonly T[], share: number): T => list[Math.floor(share * list.length)]!;

/** Streets bend a little, each in its own way: how far number `i` lies aside at `along`. */
const bend = ({every, seed}: Kind, i: number, along: number, across: boolean) => {
  const own = chance(i, seed, across ? 1 : 0);
  return (i + 0.3 * (own - 0.5)) * every + 0.13 * every * Math.sin(along / (every * 2.3) + own * 6.28);
};

/** What is on show, in metres, and how to get from there to the canvas. */
interface View {
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Pixels to the metre. */
  scale: number;
  zoom: number;
}
type Pen = CanvasRenderingContext2D;

const place = (view: View, x: number, y: number): [number, number] => [
  (x - view.left) * view.scale,
  (y - view.top) * view.scale,
];

/** Runs through the cells of a grid that are on show, with some beyond the edge. */
function cells(view: View, size: number, visit: (i: number, k: number) => void) {
  for (let i = Math.floor(view.left / size) - 1; i <= view.right / size + 1; i++)
    for (let k = Math.floor(view.top / size) - 1; k <= view.bottom / size + 1; k++) visit(i, k);
}

/** A round shape with an irregular edge: a lake or a park. */
function blob(pen: Pen, view: View, x: number, y: number, radius: number, seed: number) {
  pen.beginPath();
  for (let step = 0; step <= 48; step++) {
    const angle = (step / 48) * Math.PI * 2;
    const r =
      radius *
      (1 +
        0.16 * Math.sin(angle * 2 + seed * 9) +
        0.1 * Math.sin(angle * 3 + seed * 23) +
        0.05 * Math.sin(angle * 5 + seed));
    pen.lineTo(...place(view, x + r * 1.25 * Math.cos(angle), y + r * Math.sin(angle)));
  }
  pen.closePath();
  pen.fill();
}

interface Name {
  text: string;
  x: number;
  y: number;
  colour: string;
  size?: number;
}

function parks(pen: Pen, view: View, names: Name[]) {
  pen.fillStyle = colours.park;
  cells(view, 1350, (i, k) => {
    const own = chance(i, k, 7);
    if (own > 0.24) return;
    const [x, y] = [(i + 0.3 + chance(i, k, 8) * 0.4) * 1350, (k + 0.3 + chance(i, k, 9) * 0.4) * 1350];
    blob(pen, view, x, y, 160 + own * 1300, own * 10);
    if (view.zoom > 13.4 && own > 0.08)
      names.push({text: pick(parkNames, chance(i, k, 10)), x, y, colour: colours.parkWord});
  });
}

const riverAt = (band: number, x: number) =>
  (band + 0.55) * 17000 + 1700 * Math.sin(x / 5600 + band * 2.1) + 600 * Math.sin(x / 2100 + band);

function water(pen: Pen, view: View, names: Name[]) {
  pen.lineJoin = 'round';
  for (let band = Math.floor(view.top / 17000) - 1; band <= view.bottom / 17000 + 1; band++)
    for (const [colour, wide] of [
      [colours.shore, 560],
      [colours.water, 520],
    ] as const) {
      pen.beginPath();
      for (let x = view.left - 800; x <= view.right + 800; x += 400) pen.lineTo(...place(view, x, riverAt(band, x)));
      pen.strokeStyle = colour;
      pen.lineWidth = wide * view.scale;
      pen.stroke();
    }
  cells(view, 7200, (i, k) => {
    const own = chance(i, k, 21);
    if (own > 0.42) return;
    const [x, y] = [(i + 0.25 + chance(i, k, 22) * 0.5) * 7200, (k + 0.25 + chance(i, k, 23) * 0.5) * 7200];
    pen.fillStyle = colours.water;
    blob(pen, view, x, y, 350 + own * 1900, own * 10);
    if (view.zoom > 12)
      names.push({text: pick(['月湖', '镜湖', '白荡', '云溪湖'], chance(i, k, 24)), x, y, colour: colours.waterWord});
  });
}

function buildings(pen: Pen, view: View) {
  pen.fillStyle = colours.block;
  const {every} = lanes;
  cells(view, every, (i, k) => {
    const x = bend(lanes, i, (k + 0.5) * every, false);
    const y = bend(lanes, k, (i + 0.5) * every, true);
    const own = chance(i, k, 31);
    const [left, top] = place(view, x + 22, y + 22);
    const size = (every - 48) * view.scale;
    if (own < 0.3) pen.fillRect(left, top, size, size * 0.42);
    if (own > 0.2 && own < 0.8) pen.fillRect(left, top + size * 0.56, size * 0.45, size * 0.44);
    if (own > 0.45) pen.fillRect(left + size * 0.56, top + size * 0.5, size * 0.42, size * 0.5);
  });
}

function roads(pen: Pen, view: View, kind: Kind) {
  const {every, wide, least, from, fill, edge} = kind;
  if (view.zoom < from) return;
  pen.beginPath();
  const line = (across: boolean) => {
    const [first, last, start, end] = across
      ? [view.top, view.bottom, view.left, view.right]
      : [view.left, view.right, view.top, view.bottom];
    const step = every / 3;
    for (let i = Math.floor(first / every) - 1; i <= last / every + 1; i++)
      for (let along = Math.floor(start / step) * step, begun = false; along <= end + step; along += step) {
        const aside = bend(kind, i, along, across);
        const at = across ? place(view, along, aside) : place(view, aside, along);
        if (begun) pen.lineTo(...at);
        else pen.moveTo(...at);
        begun = true;
      }
  };
  line(true);
  line(false);
  const width = Math.max(least, wide * view.scale);
  pen.strokeStyle = edge;
  pen.lineWidth = width + 1.6;
  pen.stroke();
  pen.strokeStyle = fill;
  pen.lineWidth = width;
  pen.stroke();
}

function streetNames(view: View, names: Name[]) {
  const kind = view.zoom > 15 ? streets : avenues;
  if (view.zoom < 12.4) return;
  cells(view, kind.every * 3, (i, k) => {
    const number = k * 3 + (i & 1);
    const x = (i + 0.4 * chance(i, k, 41)) * kind.every * 3;
    names.push({
      text: roadNames[Math.abs(number * 7) % roadNames.length]!,
      x,
      y: bend(kind, number, x, true),
      colour: colours.word,
    });
  });
}

/** Names that would touch one already written are left out. */
function write(pen: Pen, view: View, names: Name[]) {
  const taken: [left: number, top: number, right: number, bottom: number][] = [];
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  for (const {text, x, y, colour, size = 11} of names) {
    const [left, top] = place(view, x, y);
    const half = (text.length * size) / 2 + 8;
    const box: (typeof taken)[number] = [left - half, top - size, left + half, top + size];
    if (taken.some(other => box[0] < other[2] && box[2] > other[0] && box[1] < other[3] && box[3] > other[1])) continue;
    taken.push(box);
    pen.font = `${size > 11 ? 600 : 400} ${size}px system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif`;
    pen.strokeStyle = 'rgba(255,255,255,.85)';
    pen.lineWidth = 3;
    pen.strokeText(text, left, top);
    pen.fillStyle = colour;
    pen.fillText(text, left, top);
  }
}

/** Draws the surroundings of a pixel of the world's picture, which comes to lie in the middle. */
export function drawCity(pen: Pen, middle: Pixel, zoom: number, width: number, height: number): void {
  const scale = pixelsPerWorld(zoom) / EARTH;
  const view: View = {
    left: (middle.x - width / 2) / scale,
    top: (middle.y - height / 2) / scale,
    right: (middle.x + width / 2) / scale,
    bottom: (middle.y + height / 2) / scale,
    scale,
    zoom,
  };
  const names: Name[] = districts.map(([text, longitude, latitude]) => {
    const {x, y} = project(longitude, latitude, zoom);
    return {text, x: x / scale, y: y / scale, colour: colours.word, size: 15};
  });
  pen.fillStyle = colours.land;
  pen.fillRect(0, 0, width, height);
  if (zoom > lanes.from) buildings(pen, view);
  parks(pen, view, names);
  roads(pen, view, lanes);
  roads(pen, view, streets);
  water(pen, view, names);
  // Only the larger ones have bridges.
  roads(pen, view, avenues);
  roads(pen, view, ring);
  streetNames(view, names);
  write(pen, view, names);
}
