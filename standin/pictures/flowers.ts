/*
 * Draws flowers in whatever holds them, on a field of 400 × 400. drawFlowers first looks for a
 * file name that asks for a special camera angle, and otherwise lets the words of the name choose
 * a form, with the bouquet as fallback. The forms here share one pattern: backdrop, shadow, then
 * container and flowers in the order in which they cover each other. Recipe, number of flowers and
 * random choices come from the PictureName, so the name is the only input.
 */
import {arrangement, backdrop, bow, recipeOf, shadow} from './arrangement';
import {mix, tints} from './colours';
import {PictureName} from './name';
import {around, moved} from './paths';
import {pot} from './plants';
import {bunch, supplies} from './supplies';
import {Canvas, escapeText, repeat, xml} from './svg';

/**
 * Pairs of a light and a dark tone, from which the forms mix the tones between. seenFrom takes the
 * pair at index 4 by position, so a row put in before it changes those views.
 */
const papers: [string, string][] = [
  ['#f8e7df', '#e3b9ac'],
  ['#f3e3cc', '#cda777'],
  ['#fbf9f4', '#d8cfc2'],
  ['#dfe8dc', '#a3b79f'],
  ['#e9e1f0', '#b6a3c9'],
  ['#4a4347', '#1f1b1e'],
];

/** A bouquet in wrapping paper, tied with a ribbon; it stands on y = 374 of a field of 400. */
export function wrapped(canvas: Canvas, name: PictureName): string {
  // Returns a fragment without backdrop or shadow, which lets seenFrom tilt the bouquet while the
  // ground stays level.
  const {random} = name;
  const recipe = recipeOf(name);
  const [light, dark] = random.pick(papers);
  const ribbon = tints[random.pick(['red', 'pink', 'champagne', 'white', 'magenta'] as const)];
  const behind = canvas.linear([mix(light, dark, 0.25), dark]);
  const inner = canvas.linear([light, mix(light, dark, 0.5)]);
  const left = canvas.linear([light, mix(light, dark, 0.6)], 40);
  const right = canvas.linear([mix(light, dark, 0.2), mix(light, dark, 0.7)], 140);
  // Light and dark alternate to look like folds in the gathered paper.
  const skirt = canvas.linear([dark, light, mix(light, dark, 0.35), light, dark], 0);
  // Back sheets, flowers, side flaps, skirt, bow: the flaps must follow the flowers to hide the
  // stems, and the bow at y = 316 covers the place where the flaps meet the skirt.
  return xml`<path d="M200 318 66 226C44 190 40 120 62 84L108 66 152 40 204 52 262 38 300 70 342 90C362 130 356 190 334 226Z" fill="${behind}"/><path d="M200 318 76 216C60 180 62 128 78 100L126 74 170 60 224 64 276 62 322 100C340 130 340 180 322 216Z" fill="${inner}"/>
${arrangement(canvas, recipe, random, headCount(name, 11), {x: 200, y: 166, rx: 122, ry: 98})}
<path d="M56 150C84 206 150 238 222 300L186 326C112 294 60 244 56 150Z" fill="${left}"/><path d="M346 150C318 212 250 244 178 304L212 328C290 292 344 240 346 150Z" fill="${right}"/><path d="M184 314 140 374Q200 390 262 374L216 314Z" fill="${skirt}"/>${bow(canvas, ribbon, 200, 316, 1)}`;
}

function bouquet(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  return canvas.finish(`${backdrop(canvas, name.random)}${shadow(canvas, 204, 374, 96, 15)}${wrapped(canvas, name)}`);
}

/** The same bouquet as cameras see it from elsewhere: from above, at 45°, from one side or the other. */
type View = 'above' | 'slanted' | 'left' | 'right';
function seenFrom(view: View): string {
  const canvas = new Canvas(400, 400);
  // A fixed name, whatever was asked for. drawFlowers uses the same one for examp1, so that front
  // and side views show one bouquet.
  const name = new PictureName('flowers/rose-pink-11');
  // The backdrop uses name.random before wrapped does, just as in bouquet. Keep that order, so
  // that both ask for their random choices in the same sequence.
  const ground = backdrop(canvas, name.random);
  if (view === 'left' || view === 'right') {
    const way = view === 'left' ? -1 : 1;
    // Transforms apply from right to left: the foot (200, 374) moves to the origin, the bouquet is
    // narrowed to 66%, tilted by 15° and put back. For "left" the foot lands at x = 226 and the
    // flowers' centre (200, 166) at about (172, 173), so the lean stays within the field.
    return canvas.finish(
      xml`${ground}${shadow(canvas, 200 - way * 14, 374, 78, 13)}<g transform="translate(${200 - way * 26} 374) rotate(${way * 15}) scale(.66 1) translate(-200 -374)">${wrapped(canvas, name)}</g>`,
    );
  }
  const isAbove = view === 'above';
  const [light, dark] = papers[4]!;
  const y = isAbove ? 200 : 168;
  // Squeezes heights at 45°: the flowers' radius of 116 becomes 92.8 vertically.
  const flat = isAbove ? 1 : 0.8;
  // One wedge spans about 41° (52 to either side at 140 out), more than the 33° that each of
  // eleven has in a circle, so neighbours overlap and leave no gap.
  const paper = (size: number, fill: string) =>
    xml`<path transform="translate(200 ${y}) scale(${size} ${size * flat})" d="${around(11, 'M-52-140Q0-186 52-140L0 0Z')}" fill="${fill}"/>`;
  // From above the gathered paper is out of sight. In the slanted view it is drawn before the
  // sheets, which cover its upper edge; they end near y = 304 and leave the bow at 330 free.
  const foot = isAbove
    ? ''
    : xml`<path d="M104 226 178 330 158 370Q200 384 242 370L222 330 296 226Z" fill="${canvas.linear([dark, light, mix(light, dark, 0.4), dark], 0)}"/>${bow(canvas, tints.red, 200, 330, 0.9)}`;
  // The darker sheet is larger and comes first, so a rim of it shows around the light one.
  return canvas.finish(
    xml`${ground}${shadow(canvas, 204, isAbove ? 212 : 372, isAbove ? 186 : 90, isAbove ? 180 : 14)}${foot}${paper(1.04, mix(light, dark, 0.6))}${paper(0.92, light)}${arrangement(canvas, recipeOf(name), name.random, 13, {x: 200, y, rx: 116, ry: 116 * flat})}`,
  );
}
/** Examples of photos that prove the work, by file; all others show it from the front. */
const views: Record<string, View> = {
  delivery_example_a: 'above',
  delivery_example_b: 'slanted',
  delivery_example_c: 'left',
  examp2: 'left',
  examp3: 'above',
  examp4: 'right',
};

const wicker = ['#a9763f', '#d9a868 25%', '#c48d4d 60%', '#8a5c2e'];

/** A woven basket with a handle. */
function basket(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const recipe = recipeOf(name);
  // Arcs are 22 wide but only 16 apart, so they overlap by 6. Odd rows shift by 8, half a step,
  // which gives the woven look.
  const arcs = repeat(5, row =>
    repeat(13, i => moved('M-11 0Q0-8 11 0', 104 + i * 16 + (row % 2) * 8, 276 + row * 17)),
  );
  const weave = `<path d="${arcs}" fill="none" stroke="#7a4f26" stroke-opacity=".5" stroke-width="2.4" stroke-linecap="round"/>`;
  // Used twice, as the body and as its clip: the rows of arcs are equally long while the basket
  // narrows downwards, so without the clip they would stick out.
  const shape = 'M92 262H308L284 354Q200 376 116 354Z';
  return canvas.finish(xml`${backdrop(canvas, name.random)}${shadow(canvas, 202, 362, 116, 17)}
<path d="M104 268C84-52 316-52 296 268" fill="none" stroke="${canvas.linear(wicker, 0)}" stroke-width="11"/><path d="M104 268C84-52 316-52 296 268" fill="none" stroke="#7a4f26" stroke-opacity=".45" stroke-width="11" stroke-dasharray="2 9"/>
${arrangement(canvas, recipe, name.random, headCount(name, 13), {x: 200, y: 186, rx: 136, ry: 96})}
<path d="${shape}" fill="${canvas.linear(wicker, 0)}"/><g clip-path="${canvas.clip(`<path d="${shape}"/>`)}">${weave}</g>
<rect x="84" y="254" width="232" height="17" rx="8.5" fill="${canvas.linear(wicker, 0)}"/>${bow(canvas, tints.red, 200, 284, 1.1)}`);
}

/** A round box full of flowers. */
function box(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const recipe = recipeOf(name);
  const [light, dark] = name.random.pick(papers);
  const side = canvas.linear([dark, `${light} 30%`, `${mix(light, dark, 0.3)} 65%`, dark], 0);
  // The green ellipse fills the opening behind the flowers. The front wall is painted after them
  // and hides their lower part.
  return canvas.finish(xml`${backdrop(canvas, name.random)}${shadow(canvas, 204, 356, 134, 20)}<ellipse cx="200" cy="214" rx="116" ry="38" fill="#3d5c3c"/>
${arrangement(canvas, recipe, name.random, headCount(name, 16), {x: 200, y: 176, rx: 120, ry: 88})}
<path d="M84 214C120 262 280 262 316 214V334C300 372 100 372 84 334Z" fill="${side}"/><path d="M84 270C120 314 280 314 316 270V288C280 334 120 334 84 288Z" fill="${canvas.linear(
    ['#b8343c', '#e2646a 35%', '#9e2530'],
    0,
  )}"/>${bow(canvas, tints.red, 200, 312, 0.95)}`);
}

/** The tall stand that greets guests before a new shop, with its two ribbons of good wishes. */
function stand(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const recipe = recipeOf(name);
  const gold = canvas.linear(['#b98a3c', '#f3d58f 40%', '#a87628'], 0);
  // The first two words go on the two ribbons and further ones are dropped. With a single word the
  // right ribbon gets its own default.
  const wishes = (name.text || '开业大吉 生意兴隆').split(/\s+/);
  // Four letters stand 30 apart, seven about 21.4, so that the seventh sits near y = 319, above
  // the notch at 340.
  const ribbon = (text: string, x: number) =>
    xml`<path d="M${x - 15} 158H${x + 15}V350L${x} 340 ${x - 15} 350Z" fill="${canvas.linear(['#e2443f', '#b51f2a'])}"/><text fill="#ffe6a8" font-size="21" font-weight="700" text-anchor="middle" font-family="serif">${[...text.slice(0, 7)].map((letter, i) => xml`<tspan x="${x}" y="${190 + i * Math.min(30, 150 / text.length)}">${escapeText(letter)}</tspan>`)}</text>`;
  // The small lower arrangement comes before the large one, after the legs so that both cover
  // them.
  return canvas.finish(xml`${backdrop(canvas, name.random)}${shadow(canvas, 202, 380, 110, 12)}
<path d="M182 170 132 382M218 170 268 382M200 170V376M150 306H250" fill="none" stroke="${gold}" stroke-width="7" stroke-linecap="round"/>
${arrangement(canvas, recipe, name.random, 9, {x: 200, y: 258, rx: 78, ry: 44})}${arrangement(canvas, recipe, name.random, headCount(name, 19), {x: 200, y: 112, rx: 126, ry: 84})}
${ribbon(wishes[0], 72)}${ribbon(wishes[1] ?? '花开富贵', 328)}`);
}

/** A vase on a table. */
function vase(name: PictureName): string {
  const canvas = new Canvas(400, 400);
  const recipe = recipeOf(name);
  const glass = canvas.linear(['#9fb9bd', '#e6f0f0 25%', '#c3d5d7 60%', '#89a5aa'], 0);
  // The flowers reach down to y = 146 + 92 = 238, below the rim at 228; the vase is painted over
  // them and hides that overlap.
  return canvas.finish(xml`${backdrop(canvas, name.random)}${shadow(canvas, 206, 366, 76, 13)}
${arrangement(canvas, recipe, name.random, headCount(name, 9), {x: 200, y: 146, rx: 112, ry: 92})}
<path d="M164 228H236C230 262 262 282 262 320 262 352 240 368 200 368S138 352 138 320C138 282 170 262 164 228Z" fill="${glass}"/><ellipse cx="200" cy="229" rx="37" ry="7" fill="#7f9a9e"/><path d="M158 300C154 322 160 338 172 348" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="6" stroke-linecap="round"/>`);
}

/** "rose-red-11" has eleven roses; elsewhere a number only tells pictures apart. */
const headCount = (name: PictureName, usual: number) =>
  name.has('mixed') || !name.path.startsWith('flowers/') ? usual : Math.min(33, Math.max(3, name.number(usual)));

type Form = (name: PictureName) => string;

/** What the flowers come in, by the words that ask for it; a bouquet when none does. */
const forms: [words: string[], form: Form][] = [
  [['paper', 'ribbon', 'tape', 'foam', 'supplies'], supplies],
  [['material', 'bunch'], bunch],
  [['basket'], basket],
  [['box'], box],
  [['stand', 'opening'], stand],
  [['pot', 'potted', 'plant', 'plants', 'orchid', 'succulent'], pot],
  [['vase'], vase],
];

/**
 * Looks for an exact file name before any words count, so a file listed in views never reaches the
 * table of forms.
 */
export const drawFlowers: Form = name => {
  const view = views[name.file];
  return view ? seenFrom(view) : draw(name.file === 'examp1' ? new PictureName('flowers/rose-pink-11') : name);
};
/**
 * The first row with a fitting word wins: a name with both "ribbon" and "box" gives supplies.
 * drawFlowers stands above this constant but reads it only when called, after the module has
 * loaded.
 */
const draw: Form = name => (forms.find(([words]) => name.has(...words))?.[1] ?? bouquet)(name);
