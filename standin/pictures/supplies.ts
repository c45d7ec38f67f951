/*
 * Draws what a florist buys in: a sleeve of cut stems, or paper, ribbon, boxes and foam. A bunch
 * shows one kind throughout, either a green named in the path or the first flower of the recipe.
 * For the other goods, words in the name choose a painter, which gets the shared canvas and a
 * palette drawn by chance. Each picture is stacked from back to front over a backdrop and a
 * shadow.
 */
import {backdrop, recipeOf, shadow} from './arrangement';
import {blooms} from './blooms';
import {type Colour, mix, type Tint, tints} from './colours';
import {greens} from './greens';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/** A bunch as growers sell it: ten or twenty stems, cut level, in a paper sleeve. */
export function bunch(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const {random} = name;
  const recipe = recipeOf(name);
  // Petals turn black from the cold or the damp on their way.
  const tintOf = (colour: Colour, at: number): Tint =>
    name.has('wilted') && at % 3
      ? (tints[colour].map(shade => mix(shade, '#241512', 0.72)) as unknown as Tint)
      : tints[colour];
  // Looks for the green's name anywhere in the path, in lower case; the first key found wins.
  // Without one this is undefined, and flowers are drawn instead.
  const only = (Object.keys(greens) as (keyof typeof greens)[]).find(one => name.path.includes(one.toLowerCase()));
  // Eleven stems start 10 apart, are drawn together at the waist and end 8 apart at y 384, below
  // the sleeve.
  const stems = repeat(11, i => xml`M${150 + i * 10} 190Q${176 + i * 4.8} 300 ${160 + i * 8} 384`);
  // Greens fan out in thirteen sprays, from x 158 to 242 and 39 degrees to either side. Flowers
  // stand in four rows, sixteen in all.
  const heads = only
    ? repeat(13, i => canvas.place(greens[only](canvas), 200 + (i - 6) * 7, 250, 1.75 + (i % 3) * 0.16, (i - 6) * 6.5))
    : [4, 5, 4, 3].flatMap((count, row) =>
        Array.from({length: count}, (_, i) => {
          const {species, colour, size} = recipe.flowers[0];
          const x = 200 + (i - (count - 1) / 2) * 62;
          // Blooms sink towards the sides, which rounds the bunch: the first of four stands at x
          // 107, 93 from the middle, and so 11 lower, at about 87.
          const y = 76 + row * 44 + Math.abs(x - 200) * 0.12;
          // Tulips show a side, so they lean outwards, about 14 degrees at x 107; other blooms may
          // face any way.
          const lean = species === 'tulip' ? (x - 200) * 0.15 : random.between(0, 360);
          // In a wilted bunch i + row spares every third bloom: the first and fourth of the top
          // row, the third of the next. The cap keeps large species at a scale of 0.85 or less.
          return canvas.place(
            blooms[species](canvas, tintOf(colour, i + row)),
            x,
            y,
            0.74 * Math.min(size, 1.15),
            lean,
          );
        }),
      );
  const collar = only
    ? ''
    : repeat(8, i => canvas.place(greens.leaves(canvas), 200 + (i - 3.5) * 20, 240, 1.1, (i - 3.5) * 17));
  const paper = canvas.linear(['#cfa878', '#f0d9b6 30%', '#e2c397 60%', '#b98e5c'], 0);
  return canvas.finish(xml`${backdrop(canvas, random)}${shadow(canvas, 204, 380, 80, 11)}<path d="${stems}" fill="none" stroke="${canvas.linear(
    ['#5f8f4f', '#86ad68'],
  )}" stroke-width="6.5" stroke-linecap="round"/>${collar}${heads}
<path d="M70 188C110 226 290 226 330 188L262 344Q200 356 138 344Z" fill="${paper}"/><path d="M70 188C110 226 290 226 330 188L322 206C282 242 118 242 78 206Z" fill="#fff" fill-opacity=".35"/><path d="M146 214L168 346M254 214L232 346M200 218V350" stroke="#9a7446" stroke-opacity=".28" stroke-width="2"/><path d="M143 318Q200 332 257 318" fill="none" stroke="#c2474b" stroke-width="6" stroke-linecap="round"/>`);
}

/**
 * Painters take what they need of the shades: foam none, boxes the first three, so a palette must
 * hold at least three.
 */
type Supply = (canvas: Canvas, shades: string[]) => string;

/**
 * Odd rolls start 26 lower and are 20 shorter, which staggers the tops but leaves the feet nearly
 * level.
 */
const rolls: Supply = (canvas, shades) =>
  xml`${shades.map((shade, i) => {
    const side = canvas.linear(
      [mix(shade, '#5a4030', 0.25), `${mix(shade, '#ffffff', 0.45)} 35%`, mix(shade, '#5a4030', 0.3)],
      0,
    );
    return xml`<g transform="translate(${92 + i * 54} ${84 + (i % 2) * 26}) rotate(${-6 + i * 3})"><rect width="48" height="${264 - (i % 2) * 20}" rx="6" fill="${side}"/><ellipse cx="24" cy="3" rx="24" ry="9" fill="${mix(shade, '#ffffff', 0.3)}"/><ellipse cx="24" cy="3" rx="9" ry="3.6" fill="#8a6a4c"/></g>`;
  })}`;

/**
 * The first two spools stand below and the next two above. There are four places, so a fifth shade
 * would land on the third spool.
 */
const spools: Supply = (canvas, shades) =>
  xml`${shades.slice(0, 4).map((shade, i) => {
    const x = 130 + (i % 2) * 140;
    const y = i < 2 ? 276 : 160;
    const side = canvas.linear(
      [mix(shade, '#40202a', 0.3), `${mix(shade, '#ffffff', 0.4)} 35%`, mix(shade, '#40202a', 0.35)],
      0,
    );
    return xml`<path d="M${x - 58} ${y}V${y + 62}A58 18 0 0 0 ${x + 58} ${y + 62}V${y}Z" fill="${side}"/><ellipse cx="${x}" cy="${y}" rx="58" ry="18" fill="${mix(shade, '#ffffff', 0.5)}"/><ellipse cx="${x}" cy="${y}" rx="24" ry="7.5" fill="#8a6a4c"/><path d="M${x + 56} ${y + 40}q26 8 18 34t14 26" fill="none" stroke="${shade}" stroke-width="9" stroke-linecap="round"/>`;
  })}`;

/**
 * Runs from the largest box up, so that each next one covers part of the lid it stands on: the
 * second reaches down to 277, over the lid centred at 270.
 */
const boxes: Supply = (canvas, shades) =>
  xml`${[
    [200, 300, 110],
    [200, 222, 84],
    [200, 158, 60],
  ].map(([x, y, w], i) => {
    const shade = shades[i];
    const side = canvas.linear(
      [mix(shade, '#4a3030', 0.2), `${mix(shade, '#ffffff', 0.35)} 35%`, mix(shade, '#4a3030', 0.3)],
      0,
    );
    return xml`<path d="M${x - w} ${y - 24}V${y + 44}Q${x} ${y + 66} ${x + w} ${y + 44}V${y - 24}Z" fill="${side}"/><path d="M${x - w - 5} ${y - 30}V${y - 8}Q${x} ${y + 16} ${x + w + 5} ${y - 8}V${y - 30}Z" fill="${mix(shade, '#ffffff', 0.25)}"/><ellipse cx="${x}" cy="${y - 30}" rx="${w + 5}" ry="${w * 0.16}" fill="${mix(shade, '#ffffff', 0.5)}"/>`;
  })}`;

/**
 * The upper block comes last; its front ends at 258, within the top faces of the lower two, which
 * span 242 to 268.
 */
const foam: Supply = canvas =>
  xml`${[
    [78, 268],
    [206, 268],
    [142, 196],
  ].map(
    ([x, y]) =>
      xml`<path d="M${x} ${y}L${x + 28} ${y - 26}H${x + 142}L${x + 114} ${y}Z" fill="#6fae7c"/><path d="M${x + 114} ${y}L${x + 142} ${y - 26}V${y + 32}L${x + 114} ${y + 62}Z" fill="#2f6f47"/><rect x="${x}" y="${y}" width="114" height="62" fill="${canvas.linear(
        ['#4f9763', '#3d8355'],
      )}"/>`,
  )}`;

/** What florists use up: paper, ribbon, boxes, foam. */
export function supplies(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const shades = name.random.pick([
    ['#e88f9a', '#f3d9c4', '#b9cdb4', '#d9c2e0'],
    ['#d9a36a', '#f2e6d2', '#8fae95', '#c86a5e'],
    ['#9db4d0', '#f4ead8', '#e7a6a1', '#c9d5b0'],
  ]);
  // The first test that holds decides, and rolls of paper stand in for any other name.
  const supply = name.has('ribbon', 'tape') ? spools : name.has('box') ? boxes : name.has('foam', 'mud') ? foam : rolls;
  return canvas.finish(`${backdrop(canvas, name.random)}${shadow(canvas, 204, 352, 140, 18)}${supply(canvas, shades)}`);
}
