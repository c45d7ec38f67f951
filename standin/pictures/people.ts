import {blooms} from './blooms';
import {mix, tints} from './colours';
import {greens} from './greens';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';

/**
 * The two parts of a haircut are painted at different times, one before the shoulders and face and
 * one after, so the head stands between them. Short cuts have no back.
 */
interface Hair {
  /** Behind the head and the shoulders. */
  back?: string;
  /**
   * Covers the top of the forehead, so it is painted after the face. Its outline must fit a head
   * that reaches from about x 66 to 134.
   */
  front: string;
}

const crown =
  'M66 92C60 46 82 34 102 34 126 34 142 52 134 92 132 78 126 70 118 66 104 76 82 74 74 72 69 78 67 84 66 92Z';

/** Haircuts around a face at (100, 88). */
const haircuts: Record<'women' | 'men', Hair[]> = {
  women: [
    {
      back: 'M60 150C48 110 54 34 100 32 148 34 152 108 140 150 128 164 72 164 60 150Z',
      front: 'M66 96C58 50 78 36 100 36 124 36 142 50 134 96 132 76 122 62 104 56 94 72 76 76 66 96Z',
    },
    {
      back: 'M58 122C52 60 66 32 100 32S148 60 142 122C138 132 126 130 124 122V70H76V122C74 130 62 132 58 122Z',
      front: 'M67 86C64 48 80 38 100 38S136 48 133 86C128 74 124 70 122 64 108 70 92 70 78 64 76 70 72 74 67 86Z',
    },
    {
      back: 'M82 32a19 17 0 1 1 36 0 19 17 0 0 1-36 0Z',
      front: 'M66 92C60 50 80 36 100 36S140 50 134 92C130 74 120 64 100 60 80 64 70 74 66 92Z',
    },
    {
      back: 'M120 50C156 56 158 110 146 150 134 148 132 118 126 96Z',
      front: 'M66 94C58 46 84 34 104 35 130 38 140 60 134 92 130 76 118 62 92 56 84 66 70 76 66 94Z',
    },
    {
      back: 'M62 128C50 120 56 104 54 92 50 54 70 30 100 30S150 54 146 92C144 104 150 120 138 128Z',
      front:
        'M67 92C58 70 66 42 84 46 90 34 112 34 118 46 134 42 142 70 133 92 130 78 124 72 118 62 104 70 90 66 80 62 74 72 70 78 67 92Z',
    },
  ],
  men: [
    {front: crown},
    {front: 'M66 88C58 52 76 36 96 36 110 28 142 38 134 88 131 76 130 70 126 62 110 66 90 64 76 60 70 70 69 78 66 88Z'},
    {front: 'M67 86C62 56 76 40 100 40S138 56 133 86C130 72 126 62 118 58 106 54 92 54 82 58 74 62 70 72 67 86Z'},
  ],
};

const skins = ['#fbdcc4', '#f6cda9', '#f1c097', '#e5ac82'];
const youngHair = ['#2b2226', '#3a2a26', '#573a2c', '#1f1c24', '#7a4a34'];
/**
 * Pairs of light and deep colour for the gradient behind an avatar, in that order.
 */
const grounds = [
  ['#ffe3dc', '#f9bfb3'],
  ['#fdeccf', '#f4cf95'],
  ['#dff0e2', '#abd3b4'],
  ['#dfeaf8', '#aec8ea'],
  ['#ece4f7', '#c9b6e6'],
  ['#dcf1ef', '#a5d6d1'],
];
const clothes = ['#e2786d', '#5f9a7e', '#6f8fc0', '#e0a458', '#b48ac2', '#f2ece2', '#4c5f73'];

/** Head and shoulders of someone who works with flowers, of any age; (0, 0) to (200, 200). */
export function person(canvas: Canvas, name: PictureName, helmet?: string): string {
  // The picks below run in a fixed order on one source, and some are made just in certain cases. A
  // pick that is added, removed or moved shifts those after it, and with them the faces that
  // existing names get.
  const {random} = name;
  // A word in the name decides first, and then no chance is drawn. "woman" is a word of its own
  // here, so it does not count as "man".
  const woman = name.has('woman', 'girl') || (!name.has('man', 'boy') && random.chance(0.62));
  const age = random.next();
  // Ages run from 0 to 1 here; above 0.86 the hair is picked from the greys.
  const hair = age > 0.86 ? random.pick(['#c9c5c3', '#e4e0dc', '#a7a2a2']) : random.pick(youngHair);
  const skin = random.pick(skins);
  const blush = mix(skin, '#e8604f', 0.42);
  const {back, front} = random.pick(haircuts[woman ? 'women' : 'men']);
  const shirt = random.pick(clothes);
  // Either false or a colour. The green shirt gets a beige apron, since the usual green one would
  // hardly stand out from it.
  const apron =
    random.chance(0.65) && mix(shirt === '#5f9a7e' ? '#e9dcc6' : '#47755c', '#ffffff', random.between(0, 0.25));
  const shine = canvas.linear([mix(hair, '#ffffff', 0.2), `${hair} 50%`, mix(hair, '#000000', 0.15)]);
  // The closing Z means more than a closed line: further down, a smile that ends in Z is filled
  // with white as an open mouth, while the other two stay mere strokes.
  const smile = random.pick(['M88 107Q100 119 112 107', 'M90 108Q100 116 110 108', 'M87 106Q100 123 113 106Z']);
  // Open eyes take their dark fill from the group around them; the closed ones are lines and so
  // switch the fill off and bring their own stroke.
  const eyes = random.chance(0.75)
    ? '<ellipse cx="86" cy="91" rx="3.4" ry="4.3"/><ellipse cx="114" cy="91" rx="3.4" ry="4.3"/><circle cx="87.2" cy="89.4" r="1.2" fill="#fff"/><circle cx="115.2" cy="89.4" r="1.2" fill="#fff"/>'
    : '<path d="M81 92Q86 86 91 92M109 92Q114 86 119 92" fill="none" stroke="#3b2a28" stroke-width="2.6" stroke-linecap="round"/>';
  const glasses =
    random.chance(0.2) &&
    '<g fill="#fff" fill-opacity=".25" stroke="#5b4a48" stroke-width="2.2"><circle cx="85" cy="91" r="11"/><circle cx="115" cy="91" r="11"/><path d="M96 90Q100 87 104 90" fill="none"/></g>';
  // Sits in the hair at the upper right. The chance and the picks are drawn for women alone, and a
  // helmet takes the flower's place in the end.
  const flower =
    woman &&
    random.chance(0.4) &&
    canvas.place(
      blooms[random.pick(['daisy', 'rose', 'peony'] as const)](
        canvas,
        tints[random.pick(['white', 'pink', 'peach'] as const)],
      ),
      134,
      62,
      0.26,
    );
  // Later shapes cover earlier ones, so the order matters: hair at the back, neck and shoulders,
  // apron, ears and face, features, front hair, glasses, then helmet or flower. The face hides the
  // top of the neck, and the front hair hides the edge of the forehead. Parts that are absent
  // arrive as false or undefined and rely on xml, not on a plain template string.
  return xml`${back && `<path d="${back}" fill="${mix(hair, '#000000', 0.18)}"/>`}
<path d="M84 112H116V142C116 164 84 164 84 142Z" fill="${mix(skin, '#b5643c', 0.28)}"/><path d="M22 206C24 164 52 150 82 143 90 156 110 156 118 143 148 150 176 164 178 206Z" fill="${canvas.linear(
    [mix(shirt, '#ffffff', 0.15), shirt],
  )}"/>
${apron && xml`<path d="M66 147 72 178H128L134 147" fill="none" stroke="${apron}" stroke-width="9"/><path d="M62 206 66 172Q100 184 134 172L138 206Z" fill="${apron}"/>`}
<ellipse cx="67" cy="94" rx="6" ry="9" fill="${skin}"/><ellipse cx="133" cy="94" rx="6" ry="9" fill="${skin}"/><path d="M67 82C66 43 134 43 133 82 135 112 118 130 100 130S65 112 67 82Z" fill="${skin}"/>
<g fill="${blush}" fill-opacity=".45"><ellipse cx="79" cy="103" rx="7.5" ry="4.5"/><ellipse cx="121" cy="103" rx="7.5" ry="4.5"/></g><g fill="#3b2a28">${eyes}</g><path d="M80 81Q86 77.5 92 80M108 80Q114 77.5 120 81" fill="none" stroke="${mix(hair, '#6a4a40', 0.4)}" stroke-width="2.4" stroke-linecap="round"/><path d="M99 96Q97 101 101 101.5" fill="none" stroke="${mix(skin, '#a04a2c', 0.4)}" stroke-width="1.8" stroke-linecap="round"/><path d="${smile}" fill="${smile.endsWith('Z') ? '#fff' : 'none'}" stroke="#b4473f" stroke-width="2.6" stroke-linejoin="round" stroke-linecap="round"/>
<path d="${front}" fill="${shine}"/>${glasses}${helmet ? headgear(canvas, helmet) : flower}`;
}

/**
 * Shell, brim and chin strap. Shell and brim are a lighter and a darker mix of the one colour
 * given, and the strap passes at y 133, just below the chin at 130.
 */
const headgear = (canvas: Canvas, colour: string) =>
  `<path d="M60 78C54 22 146 22 140 78Q100 62 60 78Z" fill="${canvas.linear([mix(colour, '#ffffff', 0.35), colour], 60)}"/><path d="M56 82Q100 58 144 82L141 72Q100 50 59 72Z" fill="${mix(colour, '#000000', 0.25)}"/><path d="M64 84C62 112 76 130 100 133 124 130 138 112 136 84" fill="none" stroke="#5b4a48" stroke-width="3"/>`;

/** Somebody who brings flowers to people's doors. */
export function drawCourier(name: PictureName): string {
  const canvas = new Canvas(200, 200);
  const colour = name.random.pick(['#f2b531', '#2f9fe0', '#e9574e', '#35a86b']);
  return canvas.finish(
    `<rect width="200" height="200" fill="${canvas.linear(['#eaf3fb', '#c5dcef'])}"/>${person(canvas, name, colour)}`,
  );
}

export function drawAvatar(name: PictureName): string {
  const canvas = new Canvas(200, 200);
  const [light, deep] = name.random.pick(grounds);
  // Drawn once and placed twice, at the left and right lower corners, with different sizes and
  // turns so that the two do not look like copies.
  const leaf = greens[name.random.pick(['eucalyptus', 'leaves'] as const)](canvas);
  return canvas.finish(
    `<rect width="200" height="200" fill="${canvas.linear([light, deep])}"/><g opacity=".55">${canvas.place(leaf, 30, 190, 1.25, -10)}${canvas.place(leaf, 174, 190, 1.1, 14)}</g>${person(canvas, name)}`,
  );
}

/**
 * Read from top to bottom, so the narrow patterns must stay above the last, which fits any name of
 * at least one character. "org_user" gets the building, "default_user" the reddish figure. The
 * pillars of the building repeat the deep colour of their row and have to change with it.
 */
const nobody: [RegExp, string[], string][] = [
  [
    /org/,
    ['#8fdcc0', '#29a57c'],
    '<path d="M100 48 152 78H48Z"/><rect x="56" y="84" width="88" height="60" rx="5"/><rect x="48" y="150" width="104" height="11" rx="5.5"/><g fill="#29a57c"><rect x="68" y="94" width="9" height="40" rx="4.5"/><rect x="95.5" y="94" width="9" height="40" rx="4.5"/><rect x="123" y="94" width="9" height="40" rx="4.5"/></g>',
  ],
  [
    /nkstore|user/,
    ['#ffc2b5', '#f4796e'],
    '<circle cx="100" cy="80" r="30"/><path d="M40 168C44 130 70 118 100 118S156 130 160 168Z"/>',
  ],
  [
    /./,
    ['#a9cffb', '#5b97ea'],
    '<circle cx="100" cy="80" r="30"/><path d="M40 168C44 130 70 118 100 118S156 130 160 168Z"/>',
  ],
];

/** Stands for somebody who has no picture yet. */
export function drawDefaultAvatar(name: PictureName): string {
  const canvas = new Canvas(200, 200);
  // Relies on the last pattern to find a row, so the file name must not be empty: find would give
  // undefined, and taking it apart would throw.
  const [, [light, deep], shape] = nobody.find(([pattern]) => pattern.test(name.file))!;
  return canvas.finish(
    `<circle cx="100" cy="100" r="100" fill="${canvas.linear(
      [light, deep],
      60,
    )}"/><g fill="#fff" fill-opacity=".95">${shape}</g>`,
  );
}
