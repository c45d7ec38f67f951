/*
 * Builds the picture of one potted plant as a string of SVG. Words in the name choose a painter
 * from the table, or chance does when no row fits, and the painter returns markup for the same 400
 * by 400 drawing in which the pot stands. The painters put repeated leaves and petals into the
 * shared canvas, which keeps their markup once. The pot is painted after the plant, since it has
 * to hide the ends of the stems.
 */
import {backdrop, shadow} from './arrangement';
import {blooms} from './blooms';
import {mix, tints} from './colours';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/**
 * The markup comes back in the coordinates of the whole drawing, rooted near (200, 290), while
 * gradients and shapes go into the canvas as a side effect.
 */
type Plant = (canvas: Canvas, name: PictureName) => string;

/**
 * The leaf grows upwards from (0, 0), so a turn swings it about its base. The widths are control
 * points that the curve doesn't reach: a width of 30 gives about 20 on either side.
 */
const leafPath = (length: number, width: number) =>
  xml`M0 0C${-width} ${-length * 0.3} ${-width * 0.8} ${-length * 0.75} 0 ${-length}C${width * 0.8} ${-length * 0.75} ${width} ${-length * 0.3} 0 0Z`;

const leaf = (canvas: Canvas, length: number, width: number) =>
  xml`<path d="${leafPath(length, width)}" fill="${canvas.linear(
    ['#8dbb73', '#4d8a52 60%', '#34663f'],
    65,
  )}"/><path d="M0-4V${-length * 0.9}" stroke="#c6dfae" stroke-opacity=".6" stroke-width="1.4"/>`;

/** A moth orchid: two arching stems full of blooms. */
const orchid: Plant = (canvas, name) => {
  const [shade, body, light] = name.has('white') ? tints.white : name.has('yellow') ? tints.yellow : tints.magenta;
  // Centred on the flower's own origin, not on a petal, so the five petals share one run of
  // colour.
  const fill = canvas.radial([shade, `${body} 40%`, light], 30);
  const flower = `<g fill="${fill}" stroke="${shade}" stroke-opacity=".4" stroke-width=".8"><path d="M0 0C-9-10-10-24 0-30 10-24 9-10 0 0ZM0 0C-4 14-14 26-22 24-24 14-12 4 0 0ZM0 0C4 14 14 26 22 24 24 14 12 4 0 0Z"/><path d="M0 0C-10-22-36-20-32 0-28 14-10 8 0 0ZM0 0C10-22 36-20 32 0 28 14 10 8 0 0Z"/></g><path d="M0 0C-7 4-6 12 0 14 6 12 7 4 0 0Z" fill="#f6c544"/><circle r="3" fill="#fff"/>`;
  // A mirror of -1 or 1 flips the stem about x = 200: the first bloom lands at 66 or 334. Blooms
  // run from the small one at the tip to the large ones lower down, which overlap them.
  const spray = (mirror: number) =>
    xml`<path d="M200 280C${200 + mirror * 8} 160 ${200 + mirror * 30} 70 ${200 + mirror * 130} 96" fill="none" stroke="#6d8b52" stroke-width="4" stroke-linecap="round"/>${[
      [134, 104, 0.7],
      [112, 80, 0.85],
      [84, 70, 1],
      [54, 84, 1.06],
      [32, 112, 1.1],
      [16, 148, 1.1],
    ].map(([x, y, size]) => canvas.place(flower, 200 + mirror * x, y, size, mirror * 14))}`;
  // Leaves shrink from 1 to 0.64 and cover the feet of the stems. The join is needed here, as a
  // plain template would put commas between them.
  return `${spray(-1)}${spray(1)}${[-72, 66, -40, 36].map((turn, i) => canvas.place(leaf(canvas, 110, 30), 200, 288, 1 - i * 0.12, turn)).join('')}`;
};

const foliage: Plant = canvas =>
  [-82, 80, -58, 56, -36, 34, -16, 12]
    .map((turn, i) => canvas.place(leaf(canvas, 190, 38), 200, 292, 0.72 + i * 0.045, turn))
    .join('');

/** A braided trunk with fans of five leaves. */
const moneyTree: Plant = canvas => {
  // A shape made of placed shapes: the leaf is stored once, the fan once, and five short
  // references draw the tree's crown.
  const fan = [-84, 84, -44, 44, 0].map(turn => canvas.place(leaf(canvas, 78, 17), 0, 0, 1, turn)).join('');
  return xml`<path d="M190 292C176 250 220 230 200 190M210 292C224 250 180 230 200 190" fill="none" stroke="#8d6f4c" stroke-width="12" stroke-linecap="round"/><path d="M200 196C170 160 130 160 112 150M200 196C230 160 270 160 288 150M200 196V96" fill="none" stroke="#7b9a58" stroke-width="4"/>${canvas.place(fan, 112, 152, 0.95, -26)}${canvas.place(fan, 288, 152, 0.95, 26)}${canvas.place(fan, 158, 122, 0.9, -10)}${canvas.place(fan, 242, 122, 0.9, 10)}${canvas.place(fan, 200, 96, 0.95)}`;
};

/** Rosettes of thick leaves in a low bowl. */
const succulent: Plant = canvas => {
  const rosette = (tip: string) => {
    // The radius equals the petal's length of 52, so the tip colour is reached just at the petal's
    // end.
    const fill = canvas.radial(['#dcebcf', '#9cc3a0 70%', tip], 52);
    const petal = `<path d="M0 0C-20-14-20-40 0-52 20-40 20-14 0 0Z" fill="${fill}" stroke="#6f9a7c" stroke-width=".8"/>`;
    const ring = repeat(8, i => canvas.place(petal, 0, 0, 1, i * 45));
    // Eight petals stand 45 degrees apart. A turn of 22 more for the next ring puts its petals
    // over the gaps of the one below, and the smallest ring comes last, on top.
    return [1, 0.74, 0.5, 0.28].map((size, i) => canvas.place(ring, 0, 0, size, i * 22)).join('');
  };
  return `${canvas.place(rosette('#e59a9f'), 140, 240, 0.95)}${canvas.place(rosette('#8db7c9'), 262, 238, 1)}${canvas.place(rosette('#d9a3c2'), 202, 190, 0.86)}${canvas.place(rosette('#e8c07c'), 204, 262, 0.8)}`;
};

const rosebush: Plant = (canvas, name) => {
  const tint = name.random.pick([tints.pink, tints.red, tints.peach]);
  return `${foliage(canvas, name)}${[
    [140, 130],
    [200, 96],
    [262, 134],
    [170, 182],
    [236, 190],
  ]
    .map(([x, y]) => canvas.place(blooms.rose(canvas, tint), x, y, 0.62))
    .join('')}`;
};

/**
 * The search stops at the first row that fits, so the order decides for a name that fits two.
 */
const plants: [words: string[], plant: Plant][] = [
  [['orchid', 'phalaenopsis'], orchid],
  [['money', 'tree', 'pachira'], moneyTree],
  [['succulent', 'cactus'], succulent],
  [['monstera', 'pothos', 'foliage', 'green'], foliage],
  [['rose', 'bush'], rosebush],
];

/** A plant in a glazed pot. */
export function pot(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const {random} = name;
  // Chance is drawn here only if no row fits. A draw of 0.5 over the five rows gives index 2, the
  // succulent.
  const plant = plants.find(([words]) => name.has(...words))?.[1] ?? random.pick(plants)[1];
  const glaze = random.pick(['#f4efe6', '#d98c6a', '#9fb8a8', '#6f8fa6', '#e9c9bd']);
  // Dark at both edges and light at 30% makes the flat shape look round. The first and last stops
  // carry no place and fall at 0% and 100%.
  const side = canvas.linear(
    [mix(glaze, '#4a3428', 0.35), `${mix(glaze, '#ffffff', 0.35)} 30%`, `${glaze} 65%`, mix(glaze, '#4a3428', 0.4)],
    0,
  );
  return canvas.finish(`${backdrop(canvas, random)}${shadow(canvas, 206, 366, 96, 15)}${plant(canvas, name)}
<path d="M122 274H278L262 352Q258 368 242 368H158Q142 368 138 352Z" fill="${side}"/><rect x="114" y="264" width="172" height="22" rx="9" fill="${side}"/><path d="M124 287H276" stroke="#3a2a20" stroke-opacity=".18" stroke-width="4"/>`);
}
