/*
 * Draws the icons of the bottom bar as SVG, going by the words that name.has finds in a picture's
 * name. drawTabIcon sends the names for publishing to publishButton, before any glyph is looked
 * up; for the others glyphOf picks the outlines. Both ways take their colours from tones and draw
 * on a new Canvas, so one drawing shares no state with the next. The tests run in a fixed order
 * and the first hit wins, so moving one can change the icon of a name that fits several.
 */
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/**
 * Path of a rounded square 6.6 wide, with x and y as its upper left corner: 2 for one corner, 2.6
 * straight, 2 for the other. tile(13.4, 13.4) thus ends at 20.
 */
const tile = (x: number, y: number) =>
  `M${x} ${y + 2}a2 2 0 0 1 2-2h2.6a2 2 0 0 1 2 2v2.6a2 2 0 0 1-2 2h-2.6a2 2 0 0 1-2-2z`;

interface Glyph {
  /** Closed outline in a field of 24, filled when its tab is open. */
  shape: string;
  /** Strokes that stand out of the shape, and those upon it. */
  around?: string;
  /**
   * Turned white on an open tab, since they would vanish in a shape filled with the same paint.
   */
  lines?: string;
}

/**
 * The satisfies check keeps the exact keys, so glyphOf can't name a glyph that isn't here.
 */
const glyphs = {
  home: {
    shape:
      'M4 11.4a2.6 2.6 0 0 1 .95-2L10.4 4.9a2.5 2.5 0 0 1 3.2 0l5.45 4.5a2.6 2.6 0 0 1 .95 2v6.4a2.7 2.7 0 0 1-2.7 2.7H6.7A2.7 2.7 0 0 1 4 17.8z',
    lines: 'M9 15.2c1.6 1.7 4.4 1.7 6 0',
  },
  orders: {
    shape:
      'M7.2 4.7h9.6a2.7 2.7 0 0 1 2.7 2.7v10.4a2.7 2.7 0 0 1-2.7 2.7H7.2a2.7 2.7 0 0 1-2.7-2.7V7.4a2.7 2.7 0 0 1 2.7-2.7z',
    around: 'M8.8 3.6v1M15.2 3.6v1',
    lines: 'M8.5 12.9l2.5 2.5 4.6-4.8',
  },
  manage: {shape: `${tile(4, 4)}${tile(4, 13.4)}${tile(13.4, 13.4)}M16.7 3.9a3.4 3.4 0 1 1 0 6.8 3.4 3.4 0 0 1 0-6.8z`},
  message: {
    shape:
      'M12 4c4.8 0 8.4 3.2 8.4 7.4s-3.6 7.4-8.4 7.4c-.9 0-1.8-.1-2.6-.3l-3.6 1.9c-.5.3-1.1-.1-1-.7l.4-3.2c-1-1.4-1.6-3.1-1.6-5.1C3.6 7.2 7.2 4 12 4z',
    lines: 'M8.6 12.3c1.9 2 4.9 2 6.8 0',
  },
  mine: {
    shape:
      'M12 3.7a4.2 4.2 0 1 1 0 8.4 4.2 4.2 0 0 1 0-8.4zM4.7 18.9c.6-2.9 3.5-4.4 7.3-4.4s6.7 1.5 7.3 4.4c.2.9-.5 1.6-1.4 1.6H6.1c-.9 0-1.6-.7-1.4-1.6z',
  },
  shop: {
    shape:
      'M5.6 4h12.8l2 4.8a2.8 2.8 0 0 1-1.7 3v6.1a2.6 2.6 0 0 1-2.6 2.6H7.9a2.6 2.6 0 0 1-2.6-2.6v-6.1a2.8 2.8 0 0 1-1.7-3z',
    lines: 'M3.8 9.2c1.3 2.6 4.3 2.6 5.5 0 1.2 2.6 4.2 2.6 5.4 0 1.2 2.6 4.2 2.6 5.5 0M10 16.6h4',
  },
  study: {
    shape:
      'M6.3 5h11.4a2.8 2.8 0 0 1 2.8 2.8v8.4a2.8 2.8 0 0 1-2.8 2.8H6.3a2.8 2.8 0 0 1-2.8-2.8V7.8A2.8 2.8 0 0 1 6.3 5z',
    lines: 'M10.3 9.2v5.6l4.6-2.8z',
  },
  school: {
    shape: 'M11.2 4.9a2 2 0 0 1 1.6 0l7.6 3.4c.9.4.9 1.6 0 2l-7.6 3.4a2 2 0 0 1-1.6 0l-7.6-3.4c-.9-.4-.9-1.6 0-2z',
    around: 'M6.6 13.2v3.5c2.8 2.6 8 2.6 10.8 0v-3.5M20.6 10v4.6',
  },
} satisfies Record<string, Glyph>;

const glyphOf = (name: PictureName): Glyph => {
  if (name.has('home', 'first')) return glyphs.home;
  if (name.has('receive', 'order', 'second')) return glyphs.orders;
  if (name.has('manage')) return glyphs.manage;
  if (name.has('message', 'forth')) return glyphs.message;
  if (name.has('nk')) return glyphs.shop;
  if (name.has('study')) return glyphs.study;
  if (name.has('school')) return glyphs.school;
  // Whatever no test has caught gets this icon; a new tab needs its own test above.
  return glyphs.mine;
};

/** Deep and light tone of the people who see the bar: shops, academy, suppliers. */
const tones = (name: PictureName): [string, string] => {
  if (name.has('hy')) return ['#1f9a66', '#4fc795'];
  if (name.has('supplier')) return ['#048F40', '#39b56b'];
  return ['#FB3C3F', '#ff8a78'];
};

/** A round button with a blossom that holds a plus: "publish". */
function publishButton(name: PictureName): string {
  const canvas = new Canvas(150, 150);
  const [deep, light] = tones(name);
  const petal = `<path d="M0-3C-17-12-19-37 0-41 19-37 17-12 0-3Z"/>`;
  // A turn of 72 degrees is one petal of five, so the blossom looks the same at the end as at the
  // start and the loop shows no jump. The plus lies outside the turning group and stands still.
  const turning =
    name.animated &&
    '<animateTransform attributeName="transform" type="rotate" values="0;72" dur="6s" repeatCount="indefinite"/>';
  return canvas.finish(
    xml`<circle cx="75" cy="75" r="74" fill="#fff"/><circle cx="75" cy="75" r="66" fill="${canvas.linear(
      [light, deep],
      60,
    )}"/>
<circle cx="75" cy="75" r="61" fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="2"/>
<g transform="translate(75 75)"><g fill="#fff" fill-opacity=".94">${turning}${repeat(5, i => `<g transform="rotate(${i * 72})">${petal}</g>`)}<circle r="16"/></g>
<path d="M0-11V11M-11 0H11" stroke="${deep}" stroke-width="6" stroke-linecap="round"/></g>`,
  );
}

/** Icons of the bottom bar: grey outlines, filled in the bar's colour for the open tab. */
export function drawTabIcon(name: PictureName): string {
  if (name.has('publish', 'addbg', 'hcsc')) return publishButton(name);
  const {shape, around = '', lines = ''} = glyphOf(name);
  const canvas = new Canvas(108, 78);
  const chosen = name.has('select', 'selected');
  const [deep, light] = tones(name);
  const paint = chosen ? canvas.radial([light, deep], 16, 5, 4) : '#9a9a9a';
  // The field of 24 grows to 76.8 and is centred: (108 - 76.8) / 2 = 15.6 across and (78 - 76.8) /
  // 2 = 0.6 down. A new size of canvas or scale needs a new shift. Glyphs without further strokes
  // add nothing here, as '' && … stays ''.
  return canvas.finish(
    `<g transform="translate(15.6 .6) scale(3.2)" fill="none" stroke="${paint}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"><path d="${shape}"${
      chosen ? ` fill="${paint}"` : ''
    }/>${around && `<path d="${around}"/>`}${lines && `<path d="${lines}"${chosen ? ' stroke="#fff"' : ''}/>`}</g>`,
  );
}
