/*
 * Draws an advert as one SVG string from the words in a picture's name. The name settles colour
 * and size; the colour then chooses flowers and gradient, and the size decides between a wide
 * layout with text at the left and a tall one with text near the top. The flowers come from
 * recipeOf and arrangement by way of a second name built here. The lettering is added last, so the
 * flowers cannot cover it.
 */
import {arrangement, recipeOf} from './arrangement';
import {advertColours, mix} from './colours';
import {line} from './lettering';
import type {PictureName} from './name';
import {PictureName as Name} from './name';
import {Canvas, repeat, xml} from './svg';

type AdvertColour = keyof typeof advertColours;

/**
 * Each value goes in front of the advert's path and is read by recipeOf, so it must keep to words
 * that flowersIn knows. In "rose-red-white-daisy" red goes to the rose, and white waits for the
 * daisy.
 */
const flowersFor: Record<AdvertColour, string> = {
  red: 'rose-red-white-daisy',
  pink: 'peony-pink-rose-white',
  orange: 'rose-peach-sunflower-yellow',
  gold: 'sunflower-yellow-rose-champagne',
  green: 'rose-white-hydrangea-green',
  teal: 'lily-white-rose-pink',
  blue: 'hydrangea-blue-rose-white',
  purple: 'tulip-purple-rose-pink',
};

/** What an advert is for gives its colour when the name has none. */
const kinds: [words: string[], colour: AdvertColour][] = [
  [['mall', 'material', 'supplier', 'wholesale'], 'green'],
  [['lesson', 'academy', 'hy', 'teacher'], 'teal'],
  [['order', 'receive', 'pool'], 'red'],
  [['release', 'place'], 'blue'],
  [['festival', 'qixi', 'valentine', 'mother'], 'pink'],
  [['rebate', 'coupon', 'newcomer', 'gift', 'sale'], 'orange'],
  [['vip', 'growth'], 'gold'],
];

/**
 * The first match holds: a name that fits both the banner and the popup row becomes 1440 by 292.
 * Without a match the advert is 960 by 360.
 */
const sizes: [words: string[], width: number, height: number][] = [
  [['wheel', 'banner'], 1440, 292],
  [['top', 'strip', 'waist'], 750, 220],
  [['flat'], 1125, 144],
  [['slim'], 1380, 192],
  [['invoice'], 1065, 150],
  [['popup', 'dialog'], 620, 800],
  [['splash', 'launch'], 750, 1334],
  [['poster'], 750, 2716],
];

/** An advert: its text ("title|line below|button") on the left, flowers on the right. */
export function drawAdvert(name: PictureName): string {
  const colours = Object.keys(advertColours) as AdvertColour[];
  const colour =
    colours.find(one => name.has(one)) ?? kinds.find(([words]) => name.has(...words))?.[1] ?? name.random.pick(colours);
  const main = advertColours[colour];
  const [, width, height] = sizes.find(([words]) => name.has(...words)) ?? [[], 960, 360];
  const canvas = new Canvas(width, height, true);
  const tall = height > width;
  const flowers = new Name(`${flowersFor[colour]}/${name.path}`);
  // At 960 by 360 the dome is centred at x 679 and reaches from 456 to 902. In tall pictures the
  // limits taken from the width stop a long poster from stretching it: at 750 by 2716, y is 1162.5
  // instead of 2010.
  const dome = tall
    ? {
        x: width / 2,
        y: Math.min(height * 0.74, width * 1.55),
        rx: width * 0.42,
        ry: Math.min(height * 0.17, width * 0.4),
      }
    : {x: width - height * 0.78, y: height * 0.56, rx: height * 0.62, ry: height * 0.38};
  // Who scrolls down a poster finds flowers at its foot, too.
  const domes = height > 3 * width ? [dome, {...dome, y: height - dome.ry * 1.3}] : [dome];
  const petal = `<path d="M0 0C-22-16-25-43 0-49 25-43 22-16 0 0Z" fill="#fff" fill-opacity=".16"/>`;
  const drift = repeat(9, () =>
    canvas.place(
      petal,
      name.random.next() * width,
      name.random.next() * height,
      (name.random.between(0.5, 1.6) * Math.min(width, height)) / 360,
      name.random.between(0, 360),
    ),
  );
  return canvas.finish(
    xml`<rect width="${width}" height="${height}" fill="${canvas.linear([main, mix(main, '#ffffff', 0.42), mix(main, '#ffffff', 0.7)], tall ? 90 : 8)}"/>${drift}${domes.map(
      each =>
        xml`<ellipse cx="${each.x}" cy="${each.y}" rx="${each.rx * 1.7}" ry="${each.ry * 1.9}" fill="${canvas.glow([
          '#ffffffbf',
          '#ffffff00',
        ])}"/>${arrangement(canvas, recipeOf(flowers), flowers.random, 10, each)}`,
    )}${name.text && words(name.text, width, height, tall, main)}`,
  );
}

function words(text: string, width: number, height: number, tall: boolean, main: string): string {
  const [title, below = '', button = ''] = text.split(/[|｜]/);
  // A flat strip is shown small: its words need more of its height.
  const unit = tall ? width / 9 : height / (width > 4 * height ? 3.2 : 4.7);
  const x = tall ? width / 2 : height * 0.2;
  // In the wide layout the text ends at width - 1.55 * height and the dome begins at width - 1.4 *
  // height, so long titles stay clear of the heads' dome.
  const room = tall ? width * 0.86 : width - height * 1.75;
  const rows = 1 + (below ? 0.75 : 0) + (button ? 0.95 : 0);
  // The block of rows is centred on a line, so a missing row moves the others: three rows make 2.7
  // units, a title alone one.
  const top = (tall ? Math.min(height * 0.2, width * 0.45) : height / 2) - (rows * unit) / 2;
  const at = tall ? 'text-anchor="middle" ' : '';
  // Spreading counts code points, not UTF-16 units. Four characters give a pill three units wide,
  // unless the room is less.
  const pill = Math.min(room, ([...button].length + 2) * unit * 0.5);
  // The stroke is painted under the fill, so the outline does not eat into the letters.
  return xml`${line(title, x, top + unit * 0.88, unit, room, `${at}font-weight="800" fill="#fff" stroke="${mix(main, '#000000', 0.2)}" stroke-opacity=".25" stroke-width="${Math.round(unit / 9)}" paint-order="stroke"`)}${below && line(below, x, top + unit * 1.62, unit * 0.48, room, `${at}fill="#fff" fill-opacity=".95"`)}${button && xml`<rect x="${tall ? x - pill / 2 : x}" y="${top + rows * unit - unit * 0.72}" width="${pill}" height="${unit * 0.78}" rx="${unit * 0.39}" fill="#fff"/>${line(button, (tall ? x - pill / 2 : x) + pill / 2, top + rows * unit - unit * 0.18, unit * 0.42, pill * 0.85, `text-anchor="middle" font-weight="700" fill="${main}"`)}`}`;
}
