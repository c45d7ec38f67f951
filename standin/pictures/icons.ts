import {givenInks, givenTiles} from './given';
import {line} from './lettering';
import {meaningOf, type SymbolName, tones} from './meanings';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';
import symbols from './symbols.json';

/** A symbol of the icon set at a place; `size` is its side. */
export const outline = (
  symbol: SymbolName,
  ink: string,
  x: number,
  y: number,
  size: number,
  weight = 2,
  fill = 'none',
) =>
  xml`<g transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" stroke="${ink}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${symbols[symbol].replace(/'/g, '"')}</g>`;

const inks: [words: string[], colour: string][] = [
  [['white'], '#ffffff'],
  [['gray', 'grey', 'hui'], '#a3a3a3'],
  [['red', 'select'], '#FB3C3F'],
  [['green'], '#048F40'],
  [['orange'], '#f5822b'],
  [['yellow'], '#f2a81d'],
  [['black'], '#333333'],
];

/** The colour that a name asks for ("back_white"), else the one given. */
export const inkOf = (name: PictureName, usual: string) => inks.find(([words]) => name.has(...words))?.[1] ?? usual;

export function lineIcon(symbol: SymbolName, ink: string, weight = 2, fill = 'none'): string {
  return new Canvas(72, 72).finish(outline(symbol, ink, 0, 0, 72, weight, fill));
}

/** A round, softly lit tile with a white symbol, 120 wide, as the menus have them. */
export const tileInto = (canvas: Canvas, symbol: SymbolName, [light, deep]: readonly [string, string]) =>
  xml`<circle cx="60" cy="60" r="60" fill="${canvas.linear([light, deep], 60)}"/><path d="M18 102A59 59 0 0 0 119 52C92 60 40 66 18 102Z" fill="#fff" fill-opacity=".13"/>${outline(symbol, '#fff', 31, 31, 58)}`;

function tileIcon(symbol: SymbolName, tone: readonly [string, string]): string {
  const canvas = new Canvas(120, 120);
  return canvas.finish(tileInto(canvas, symbol, tone));
}

const tiles =
  /_tool_|user_trade|homedialogpage_|homedialog_|new_?user_|new_icon|creditpointspage_|zqhome_|^zq_img\/im_|buyflower_|sign_\d|vip_(limit|privilege)|apply_icon|custom_icon|order_icon\d|ordersearch_|coupon_|changeusertype_|_share_|pop_(message|suggest)|modal_auth_|tiktok_sign_step|join_step|comment_(good|bad|medium)|feedback_(happy|sad)|icon_mine_|dyhelper_|honest_plan_icon/;

/** Signs whose colour belongs to them. */
const vivid: SymbolName[] = ['flame', 'crown', 'zap', 'rocket', 'gift', 'ticket-percent', 'smile', 'frown', 'meh'];

/** Icons whose names do not say what they show, or not in which colour. */
export function drawGivenIcon({file}: PictureName): string | undefined {
  if (Object.hasOwn(givenTiles, file)) {
    const [symbol, tone] = givenTiles[file];
    return tileIcon(symbol, tones[tone]);
  }
  return Object.hasOwn(givenInks, file) ? lineIcon(...givenInks[file]) : undefined;
}

/** An interface icon: its last known word says what it shows; undefined when it has none. */
export function drawIcon(name: PictureName): string | undefined {
  const meaning = meaningOf(name.fileWords);
  if (!meaning) return undefined;
  const {symbol, tone} = meaning;
  if (tiles.test(name.path))
    return tileIcon(
      symbol === 'chevron-right' ? 'layout-grid' : symbol,
      name.has('off') ? ['#d9d9d9', '#bdbdbd'] : tone,
    );
  // Marks that one sets and takes back: "like_yes" and "like_no".
  if (/_(yes|on)$/.test(name.file)) return lineIcon(symbol, '#FB3C3F', 2, '#FB3C3F');
  return lineIcon(symbol, inkOf(name, vivid.includes(symbol) ? tone[1] : '#555555'), 1.8);
}

/** An entry of a menu always gets its tile, and its name below when the picture brings one. */
export function drawMenuIcon(name: PictureName): string {
  const found = meaningOf(name.fileWords) ?? {symbol: 'flower', tone: tones.pink};
  const symbol = found.symbol === 'chevron-right' ? 'layout-grid' : found.symbol;
  if (!name.text) return tileIcon(symbol, found.tone);
  const canvas = new Canvas(144, 166);
  const tile = canvas.place(tileInto(canvas, symbol, found.tone), 21, 2, 0.85);
  return canvas.finish(xml`${tile}${line(name.text, 72, 154, 32, 142, 'text-anchor="middle" fill="#333333"')}`);
}
