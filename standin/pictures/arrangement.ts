/*
 * Turns the words of a picture's name into a bunch of flowers and draws it. flowersIn finds
 * species and colours, recipeOf fills what the name leaves open with usual or random choices, and
 * arrangement places the recipe's greens and heads inside an ellipse given by the caller. Wall,
 * table, shadow and bow are separate pieces that a caller puts around it. The functions return
 * markup and take their paints from the canvas they are given, so the result belongs on that same
 * canvas.
 */
import {blooms} from './blooms';
import {type Colour, mix, tints} from './colours';
import type {Green} from './greens';
import {greens} from './greens';
import type {PictureName} from './name';
import type {Random} from './random';
import type {Canvas} from './svg';
import {repeat, xml} from './svg';

type Species = keyof typeof blooms;

/** What a florist puts together: the flowers in the order of their weight, and the greens around them. */
interface Recipe {
  /**
   * Neither this list nor the greens may be empty: arrangement divides by the first one's length
   * and picks from both by remainder.
   */
  flowers: {species: Species; colour: Colour; size: number}[];
  greens: Green[];
}

/**
 * Colours are the choice when a name gives none. Greens count only for the first flower asked for,
 * and size scales a head against the others in the same bunch.
 */
const usual: Record<Species, {colours: Colour[]; greens: Green[]; size: number}> = {
  rose: {colours: ['red', 'pink', 'champagne', 'white'], greens: ['leaves', 'babysBreath'], size: 1},
  sunflower: {colours: ['yellow'], greens: ['leaves', 'grass'], size: 1.25},
  daisy: {colours: ['white'], greens: ['grass', 'leaves'], size: 0.8},
  lily: {colours: ['white', 'pink'], greens: ['leaves', 'grass'], size: 1.3},
  peony: {colours: ['pink', 'magenta', 'white'], greens: ['eucalyptus', 'leaves'], size: 1.15},
  tulip: {colours: ['pink', 'yellow', 'red', 'purple', 'white'], greens: ['grass', 'eucalyptus'], size: 0.95},
  hydrangea: {colours: ['blue', 'purple', 'pink', 'green'], greens: ['eucalyptus', 'leaves'], size: 1.4},
  carnation: {colours: ['pink', 'red', 'white', 'peach'], greens: ['leaves', 'babysBreath'], size: 1},
  lisianthus: {colours: ['purple', 'white', 'green', 'champagne'], greens: ['eucalyptus', 'leaves'], size: 1},
  chrysanthemum: {colours: ['yellow', 'white', 'green', 'purple'], greens: ['leaves', 'grass'], size: 1},
  gerbera: {colours: ['orange', 'pink', 'red', 'yellow'], greens: ['leaves', 'grass'], size: 1.1},
  gypsophila: {colours: ['white'], greens: ['babysBreath'], size: 1.3},
};

/**
 * Each bloom is found under its own key, so a new one needs an entry here only for its other
 * names. English plurals are handled in flowersIn.
 */
const speciesByWord = new Map<string, Species>([
  ...(Object.keys(blooms) as Species[]).map(one => [one, one] as const),
  ['babysbreath', 'gypsophila'],
  ['baby', 'gypsophila'],
  ['mum', 'chrysanthemum'],
  ['玫瑰', 'rose'],
  ['向日葵', 'sunflower'],
  ['雏菊', 'daisy'],
  ['百合', 'lily'],
  ['芍药', 'peony'],
  ['牡丹', 'peony'],
  ['郁金香', 'tulip'],
  ['绣球', 'hydrangea'],
  ['康乃馨', 'carnation'],
  ['洋桔梗', 'lisianthus'],
  ['菊花', 'chrysanthemum'],
  ['非洲菊', 'gerbera'],
  ['满天星', 'gypsophila'],
]);

/** The flowers that a name speaks of, each with the colour beside it: "rose-red-lily-white", "pink-tulips". */
export function flowersIn(name: PictureName): {species: Species; colour?: Colour}[] {
  // A colour belongs to the flower before it if that one has none yet; otherwise it waits for the
  // next flower. So "pink-rose-red-lily" gives a pink rose and a red lily, while in
  // "rose-pink-tulip" the rose takes the pink and the tulip is left without a colour.
  const found: {species: Species; colour?: Colour}[] = [];
  let before: Colour | undefined;
  for (const word of name.words) {
    const single = word.replace(/(ie|)s$/, (_, ending) => (ending ? 'y' : ''));
    // The word is tried as it stands first, because "lisianthus" would lose its last letter as a
    // supposed plural. "lilies" becomes "lily" and "roses" becomes "rose".
    const species = speciesByWord.get(word) ?? speciesByWord.get(single);
    const last = found.at(-1);
    if (species) {
      found.push({species, colour: before});
      before = undefined;
    } else if (Object.hasOwn(tints, word)) {
      if (last && !last.colour) last.colour = word as Colour;
      else before = word as Colour;
    }
  }
  return found;
}

const palettes: Colour[][] = [
  ['pink', 'white', 'magenta'],
  ['peach', 'champagne', 'white'],
  ['purple', 'white', 'blue'],
  ['yellow', 'white', 'orange'],
  ['red', 'pink', 'white'],
];

/**
 * Flowers named in the picture's name win; then colours alone; then a random palette. The first
 * flower leads in all three cases, as arrangement gives it the largest share of heads.
 */
export function recipeOf(name: PictureName): Recipe {
  const {random} = name;
  const asked = flowersIn(name);
  if (asked.length) {
    // Eucalyptus asked for by name comes in addition to the usual greens and may stand in the list
    // twice. With a peony that makes 8 of the 11 sprigs at a large dome's rim eucalyptus.
    const more: Green[] = name.has('eucalyptus') ? ['eucalyptus'] : [];
    return {
      flowers: asked.map(({species, colour}) => {
        const {colours, size} = usual[species];
        return {species, colour: colour ?? random.pick(colours), size};
      }),
      greens: [...more, ...usual[asked[0].species].greens],
    };
  }
  // The order is that of tints, not of the name. One colour, say red, gives red, white, red; with
  // two the first is used again for the third flower, and further ones are ignored.
  const colours = (Object.keys(tints) as Colour[]).filter(one => name.has(one));
  const [first, second, third] = colours.length
    ? [colours[0], colours[1] ?? 'white', colours[0]]
    : random.pick(palettes);
  return {
    flowers: [
      {species: random.pick(['rose', 'peony', 'rose', 'carnation']), colour: first, size: 1.1},
      {species: random.pick(['rose', 'hydrangea', 'lily', 'lisianthus']), colour: second, size: 1.05},
      {species: random.pick(['daisy', 'rose', 'gerbera']), colour: third, size: 0.74},
    ],
    greens: [random.pick(['eucalyptus', 'leaves']), 'babysBreath'],
  };
}

/** Soft daylight on a wall, and the table the flowers stand on. */
export function backdrop(canvas: Canvas, random: Random): string {
  // Wall and floor are picked as a pair so that their hues match. The floor covers the lowest 21
  // per cent and blends towards the wall colour.
  const [wall, floor] = random.pick([
    ['#fbf1e8', '#f3e0d0'],
    ['#fdeeee', '#f6dcdb'],
    ['#eef3ec', '#dbe5d8'],
    ['#eff2f6', '#dce3ea'],
    ['#f7f2ea', '#eadfce'],
  ]);
  const {width: w, height: h} = canvas;
  return xml`<rect width="${w}" height="${h}" fill="${wall}"/><rect width="${w}" height="${h}" fill="${canvas.glow(
    ['#fffffff2', '#ffffff00'],
    0.34,
    0.26,
    0.62,
  )}"/><rect y="${h * 0.79}" width="${w}" height="${h * 0.21}" fill="${canvas.linear([floor, mix(floor, wall)])}"/>`;
}

export const shadow = (canvas: Canvas, x: number, y: number, rx: number, ry: number) =>
  xml`<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${canvas.glow(['#5a3a2c6b', '#5a3a2c29 60%', '#5a3a2c00'])}"/>`;

interface Dome {
  x: number;
  y: number;
  rx: number;
  ry: number;
}

/** Flower heads in a dome, the far ones first, with greens looking out between them. */
export function arrangement(
  canvas: Canvas,
  recipe: Recipe,
  random: Random,
  count: number,
  {x, y, rx, ry}: Dome,
): string {
  // Turn is in degrees, clockwise from straight up: 90 lies to the right of the centre. From is
  // the share of the radius at which the sprig is placed, and the sprig itself is turned by the
  // same angle so that it points outwards.
  const green = (turn: number, from: number, size: number, kind: Green) => {
    const angle = (turn * Math.PI) / 180;
    return canvas.place(
      greens[kind](canvas),
      x + Math.sin(angle) * rx * from,
      y - Math.cos(angle) * ry * from,
      size,
      turn,
    );
  };
  // Between the heads one looks into leaves; at the rim the finer greens stand out.
  // In a small arrangement nobody counts the leaves.
  const lush = ry > 36;
  const bed = lush
    ? repeat(7, i => green(i * 51 + 30, 0.45, ry / 130, 'leaves') + green(i * 51 + 10, 0.05, ry / 125, 'leaves'))
    : repeat(5, i => green(i * 72 + 30, 0.2, ry / 110, 'leaves'));
  const rimCount = lush ? 11 : 5;
  // The sprigs fan from -110 to 110 degrees, 22 apart in a large dome and 55 in a small one, each
  // shifted by up to 5. The foot of the dome gets none.
  const rim = repeat(rimCount, i => {
    const turn = -110 + (i * 220) / (rimCount - 1) + random.between(-5, 5);
    return green(turn, 0.5, (ry / 120) * random.between(0.9, 1.1), recipe.greens[i % recipe.greens.length]);
  });
  const usualSize = recipe.flowers.reduce((sum, {size}) => sum + size, 0) / recipe.flowers.length;
  // Heads grow with the area each one has, but a flat dome limits them by its height. For radii of
  // 223 and 137 and ten heads the area gives 1.24; a mean size of 1.125 lowers that to about 1.15.
  // The Math.max keeps small species from being enlarged.
  const head = Math.min((Math.sqrt((rx * ry) / count) / 50) * 1.12, ry / 110) / Math.max(1, usualSize) ** 0.6;
  const heads = Array.from({length: count}, (_, i) => {
    // The square root spreads the heads evenly over the area instead of crowding the middle.
    // Together with the golden angle in the next line (2.39996 radians) it keeps them from lining
    // up in rows. Of ten heads the first lies at 0.19 of the radius and the last at 0.84.
    const far = Math.sqrt((i + 0.5) / count) * (count > 4 ? 0.86 : 0.7);
    const angle = i * 2.39996 + 0.7;
    // In every seven heads three flowers get 3, 2 and 2, and two flowers get 5 and 2. The indices
    // end at 2, so a fourth flower gets no head.
    const share = recipe.flowers.length > 1 ? [0, 1, 2, 0, 2, 1, 0][i % 7] % recipe.flowers.length : 0;
    return {flower: recipe.flowers[share], x: x + Math.cos(angle) * far * rx, y: y + Math.sin(angle) * far * ry};
  }).sort((a, b) => a.y - b.y);
  // The heads are now sorted by y, so lower ones cover those above them. The index is the sorted
  // one and varies the size by 0, 5 or 10 per cent.
  const drawn = heads.map(({flower, x: hx, y: hy}, i) => {
    // A tulip is drawn from the side and must stay upright, so it only tips outwards: 32 degrees
    // at 100 units from the centre. The others may be turned any way.
    const lean = flower.species === 'tulip' ? (hx - x) * 0.32 : random.between(0, 360);
    const bloom = blooms[flower.species](canvas, tints[flower.colour]);
    return canvas.place(
      `${depth(canvas, flower.species)}${bloom}`,
      hx,
      hy,
      head * flower.size * (1 + (i % 3) * 0.05),
      lean,
    );
  });
  return `${rim}${bed}${drawn.join('')}`;
}

/** The shade that a flower head throws on those behind it. */
function depth(canvas: Canvas, species: Species): string {
  // The disc lies directly under its own head and over the heads drawn before. At 53 it shows just
  // beyond a round bloom; lily and tulip have open or narrow outlines and need a smaller one.
  const r = species === 'lily' || species === 'tulip' ? 42 : 53;
  return `<circle r="${r}" fill="${canvas.radial(['#2c1a1a4c 84%', '#2c1a1a00'], r)}"/>`;
}

export function bow(
  canvas: Canvas,
  [shade, body, light]: readonly [string, string, string],
  x: number,
  y: number,
  size: number,
): string {
  const fill = canvas.linear([light, `${body} 60%`, shade], 60);
  // Loop and tail are drawn for the left side only and mirrored for the right. Both start near (0,
  // 0), where the knot, drawn last, hides the joint.
  const loop = `<path d="M0 0C-14-24-46-26-48-8-50 10-20 14 0 0Z" fill="${fill}"/><path d="M-4-2C-16-12-32-14-38-7-30-2-16 2-4 0Z" fill="${shade}" fill-opacity=".45"/>`;
  const tail = `<path d="M-3 2C-12 20-20 34-24 56L-14 50-6 58C-6 36 0 18 4 4Z" fill="${fill}"/>`;
  return xml`<g transform="translate(${x} ${y}) scale(${size})">${tail}<g transform="scale(-1 1)">${tail}${loop}</g>${loop}<rect x="-8" y="-8" width="16" height="15" rx="6" fill="${body}"/></g>`;
}
