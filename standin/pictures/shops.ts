/*
 * Draws shop pictures and round shop logos. A shop is seen from the street or from within; both
 * views take their colours and flower kinds from the same two lists and fill their buckets through
 * one helper. Chance from the shop's name picks the colours and the kinds, while a bucket takes
 * its flowers from a name made of its kind. A logo shows letters if the name holds a text, else a
 * bloom over two sprigs.
 */
import {arrangement, recipeOf, shadow} from './arrangement';
import {blooms} from './blooms';
import {mix, tints} from './colours';
import {greens} from './greens';
import {line, textWidth} from './lettering';
import {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/**
 * The two awning colours are read by index: 0 for the first set of stripes, 1 for the second and,
 * darkened, for the beam above them.
 */
const fronts = [
  {wall: '#f3e4d4', wood: '#3f6b57', awning: ['#ffffff', '#e98f86']},
  {wall: '#e7ece6', wood: '#2f4f5e', awning: ['#ffffff', '#8fb59b']},
  {wall: '#f7e1de', wood: '#7a4a3a', awning: ['#fff6ea', '#d9756c']},
  {wall: '#e4e3ee', wood: '#4b4a6b', awning: ['#ffffff', '#b3a3d3']},
  {wall: '#f5ecd6', wood: '#6b5136', awning: ['#fffaf0', '#e3b565']},
  {wall: '#dfe9ef', wood: '#33475b', awning: ['#ffffff', '#f0a58f']},
];
const signs = ['花坊', '鲜花店', '花艺工作室', '花园小店', 'FLOWERS', '四季花坊', '街角花店'];

/** A bucket of cut flowers, as they stand before a shop; (x, y) is the middle of its rim. */
function bucket(canvas: Canvas, kind: string, x: number, y: number, size: number): string {
  // The kind is read as a picture name of its own, so recipe and chance follow the kind and not
  // the shop.
  const name = new PictureName(kind);
  const side = canvas.linear(['#8f9aa0', '#e4eaec', '#9aa5aa'], 0);
  // The greens come after the spread and so replace those of the recipe. The flowers are centred
  // 20 above the rim, which lies at y = 0, and the bucket painted next hides what hangs below it.
  const flowers = arrangement(canvas, {...recipeOf(name), greens: ['leaves']}, name.random, 6, {
    x: 0,
    y: -20,
    rx: 34,
    ry: 25,
  });
  return canvas.place(`${flowers}<path d="M-23 0H23L18 42H-18Z" fill="${side}"/>`, x, y, size);
}

/** What stands before the door and in the window; few kinds, so that the picture stays light. */
const stock = [
  ['rose-pink', 'sunflower', 'tulip-white'],
  ['peony-peach', 'daisy', 'rose-red'],
  ['hydrangea-blue', 'rose-white', 'sunflower'],
  ['tulip-yellow', 'rose-pink', 'daisy'],
];

function front(canvas: Canvas, name: PictureName): string {
  const {random} = name;
  const {wall, wood, awning} = random.pick(fronts);
  const [first, second, third] = random.pick(stock);
  const sign = name.text || random.pick(signs);
  const dark = mix(wood, '#000000', 0.25);
  const glass = canvas.linear(['#fff3d6', '#f7dfb4', '#dcc7a4'], 70);
  // Draws every second stripe: from 0 they start at x 36, 104, 172, from 1 at 70, 138, 206. Twelve
  // stripes of 34 make 408, the width of the beam.
  const stripe = (from: number) =>
    xml`<path d="${repeat(6, i => xml`M${36 + (from + i * 2) * 34} 104h34v34a17 13 0 0 1-34 0Z`)}" fill="${awning[from]}"/>`;
  // Long signs shrink to fit 330: a textWidth of 15 gives size 22, while anything up to about 9.7
  // stays at 34. The baseline below moves with the size, which keeps the letters around the
  // board's middle at 73.
  const size = Math.min(34, 330 / textWidth(sign));
  // The pale slanting bands come after the flowers in the window, so these seem to stand behind
  // glass. The awning hangs down to 151 and covers the top of the window.
  return xml`<rect width="480" height="360" fill="${canvas.linear([mix(wall, '#ffffff', 0.45), wall])}"/><rect y="306" width="480" height="54" fill="${canvas.linear(['#d9cfc6', '#c4b8ad'])}"/>
<rect x="44" y="40" width="392" height="272" rx="4" fill="${wood}"/><rect x="54" y="48" width="372" height="50" rx="6" fill="${dark}"/>${line(sign, 240, 73 + size * 0.36, size, 330, 'text-anchor="middle" font-weight="700" letter-spacing="2" fill="#ffeecb"')}
<rect x="62" y="128" width="226" height="142" rx="4" fill="${glass}"/><rect x="312" y="128" width="100" height="184" rx="4" fill="${dark}"/><rect x="322" y="138" width="80" height="118" rx="3" fill="${glass}"/><circle cx="326" cy="276" r="4" fill="#f3d58f"/>
<path d="M70 214H280" stroke="${wood}" stroke-width="6"/>${[92, 138, 184, 230].map((x, i) => canvas.place(greens[i % 2 ? 'eucalyptus' : 'leaves'](canvas), x + 10, 212, 0.5, i * 6 - 9))}${canvas.place(blooms.rose(canvas, tints.pink), 104, 178, 0.26)}${canvas.place(blooms.rose(canvas, tints.pink), 196, 176, 0.24)}
<path d="M62 128H160L96 270H62ZM200 128H226L162 270H136Z" fill="#fff" fill-opacity=".2"/>
${stripe(0)}${stripe(1)}<rect x="36" y="98" width="408" height="10" rx="5" fill="${mix(awning[1], '#000000', 0.12)}"/><path d="M36 138H444V150H36Z" fill="#2a1a14" fill-opacity=".08"/>
${shadow(canvas, 170, 338, 140, 10)}${bucket(canvas, first, 84, 284, 1.05)}${bucket(canvas, second, 152, 296, 1.1)}${bucket(canvas, third, 222, 286, 1.05)}${bucket(canvas, first, 434, 290, 0.95)}`;
}

function inside(canvas: Canvas, name: PictureName): string {
  const {random} = name;
  const {wall, wood} = random.pick(fronts);
  const kinds = random.pick(stock);
  const board = canvas.linear(['#d9ad7c', '#b98755']);
  const shelf = (y: number) => xml`<rect x="30" y="${y}" width="250" height="8" rx="3" fill="${board}"/>`;
  // The y is the top of the shelf, where the vase stands. An odd i adds a rose; the lower shelf
  // counts from i + 1, so roses alternate between the shelves too.
  const vase = (x: number, y: number, i: number) =>
    xml`${canvas.place(greens[i % 2 ? 'leaves' : 'eucalyptus'](canvas), x, y - 26, 0.5, i * 9 - 12)}${i % 2 ? canvas.place(blooms.rose(canvas, tints.peach), x + 2, y - 58, 0.28) : ''}<path d="M${x - 10} ${y - 32}h20l5 32h-30Z" fill="${['#e9c9bd', '#9fb8a8', '#f4efe6', '#8fa9bf'][i % 4]}"/>`;
  // The last two digits of the cone's colours are opacity, from about half at the lamp to nothing
  // at the bottom.
  const lamp = (x: number) =>
    xml`<path d="M${x} 0V44" stroke="#7a6a5c" stroke-width="2"/><path d="M${x - 22} 66a22 24 0 0 1 44 0Z" fill="${wood}"/><ellipse cx="${x}" cy="67" rx="13" ry="5" fill="#fff2c4"/><path d="M${x - 18} 68h36l44 120h-124Z" fill="${canvas.linear(
      ['#fff2c480', '#fff2c400'],
    )}"/>`;
  // Lamps come after the vases so that their light falls over them. The last bucket stands on the
  // counter: 190 + 42 * 0.95 is about 230, just below the board's upper edge at 228.
  return xml`<rect width="480" height="360" fill="${canvas.linear([mix(wall, '#ffffff', 0.5), wall])}"/><rect y="290" width="480" height="70" fill="${canvas.linear(['#c9a27a', '#ddb992'])}"/>
<rect x="318" y="60" width="124" height="150" rx="62" fill="${canvas.linear(['#eaf5fb', '#cfe6ee'])}" stroke="#fff" stroke-width="8"/><path d="M380 62V206M322 136H438" stroke="#fff" stroke-width="5"/>
${shelf(128)}${shelf(212)}${[58, 112, 168, 226].map((x, i) => vase(x, 128, i) + vase(x + 16, 212, i + 1))}${lamp(168)}${lamp(330)}
${bucket(canvas, kinds[1], 60, 286, 1.2)}${bucket(canvas, kinds[2], 128, 298, 1.2)}<path d="M196 238H452V344H196Z" fill="${wood}"/><path d="M212 254H436V330H212Z" fill="#fff" fill-opacity=".07"/><rect x="186" y="228" width="276" height="15" rx="5" fill="${board}"/>${bucket(canvas, kinds[0], 390, 190, 0.95)}`;
}

/** Flower shops, from the street or within. */
export function drawShop(name: PictureName): string {
  const canvas = new Canvas(480, 360);
  // A word for the inside wins even over a text. Otherwise a text means the street view, the one
  // that paints a sign. With neither text nor a word for the front, the number decides: 6 goes
  // inside, 7 stays outside.
  const within =
    name.has('inside', 'interior') || (!name.text && !name.has('front', 'mentou') && name.number() % 3 === 0);
  return canvas.finish((within ? inside : front)(canvas, name));
}

/** Round shop signs: a bloom or a sprig, and the shop's first letters when the name holds them. */
export function drawShopLogo(name: PictureName): string {
  const canvas = new Canvas(200, 200);
  const {random} = name;
  const [ground, ink] = random.pick([
    ['#fdeeea', '#c9564f'],
    ['#edf4ec', '#4c7d5e'],
    ['#f3edf8', '#7b5ea6'],
    ['#fdf4e1', '#b5822e'],
    ['#eaf2f8', '#48719c'],
    ['#47755c', '#fdf3dd'],
    ['#b9474a', '#ffeede'],
    ['#2f3c4c', '#f6d9b0'],
  ]);
  // Spreading splits by code point, so a character stored as two units isn't cut in half.
  const letters = [...name.text].slice(0, 2).join('');
  const bloom = random.pick(['rose', 'peony', 'daisy', 'tulip', 'sunflower'] as const);
  // Sunflowers and daisies keep a fixed tint and use up no chance; the other blooms draw theirs.
  const tint =
    tints[
      bloom === 'sunflower'
        ? 'yellow'
        : bloom === 'daisy'
          ? 'white'
          : random.pick(['pink', 'peach', 'red', 'purple'] as const)
    ];
  // The sprigs mirror each other about x = 100 and come first, so that the bloom covers their
  // feet. Being placed only in this branch, they add nothing to a logo with letters.
  const middle = letters
    ? line(letters, 100, 122, 58, 110, `text-anchor="middle" font-weight="700" fill="${ink}"`)
    : canvas.place(greens.leaves(canvas), 76, 132, 0.7, -42) +
      canvas.place(greens.leaves(canvas), 124, 132, 0.7, 42) +
      canvas.place(blooms[bloom](canvas, tint), 100, 96, 0.78);
  return canvas.finish(
    `<rect width="200" height="200" fill="${ground}"/><circle cx="100" cy="100" r="86" fill="none" stroke="${ink}" stroke-width="2.5"/><circle cx="100" cy="100" r="79" fill="none" stroke="${ink}" stroke-width="1.2" stroke-dasharray="1 6" stroke-linecap="round"/>${middle}`,
  );
}
