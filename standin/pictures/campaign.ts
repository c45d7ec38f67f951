/*
 * Draws the pictures that present the flower trade to shops: a live sale, a team at work, a
 * partnership and festival figures. The entry function at the end tests the file name's ending,
 * pattern by pattern, and the first match decides the painter and, for the team, the size. Each
 * painter fills its own canvas from back to front, since later SVG parts cover earlier ones. The
 * name also picks the ground and the people, so numbered pictures of one kind can differ.
 */
import {arrangement, recipeOf} from './arrangement';
import {outline} from './icons';
import {line} from './lettering';
import type {SymbolName} from './meanings';
import {PictureName} from './name';
import {person} from './people';
import {Canvas, repeat, xml} from './svg';

/**
 * Has to be the first layer, because it covers the whole picture. The pale circle follows the
 * size: on 314 by 216 it sits at 219.8, 43.2 with radius 108.
 */
const glow = (canvas: Canvas, width: number, height: number, [from, to]: readonly [string, string]) =>
  `<rect width="${width}" height="${height}" fill="${canvas.linear([from, to], 60)}"/><circle cx="${width * 0.7}" cy="${height * 0.2}" r="${height * 0.5}" fill="#fff" fill-opacity=".2"/>`;

/**
 * Light and deep end of a ground. The name's number modulo the five entries chooses one, so 7
 * takes index 2; adding a pair changes the choice for many names.
 */
const grounds = [
  ['#ffe3dc', '#f3a99b'],
  ['#fdeccf', '#eebd74'],
  ['#e0f1e6', '#93c6a5'],
  ['#e4ecf9', '#9fbbe4'],
  ['#eee6f8', '#b9a2df'],
] as const;

const somebody = (canvas: Canvas, seed: string, x: number, y: number, size: number) =>
  xml`<g transform="translate(${x} ${y}) scale(${String(size)})">${person(canvas, new PictureName(seed))}</g>`;

/** What viewers of a flower sale see on their phones. */
function liveRoom(name: PictureName): string {
  const canvas = new Canvas(600, 720);
  const ground = grounds[name.number() % grounds.length];
  // Prepared here but placed after the person, so the flowers stand in front; the table top from y
  // 520 then covers the lowest edge of their area, which reaches 526.
  const flowers = arrangement(canvas, recipeOf(name), name.random, 9, {x: 410, y: 430, rx: 120, ry: 96});
  const pill = 'fill="#000" fill-opacity=".34"';
  // The count of viewers is made from the name's number and stays below 90 before the fixed ".6":
  // number 1 gives 19, number 12 gives 96 % 90 = 6.
  return canvas.finish(
    xml`${glow(canvas, 600, 720, ground)}${somebody(canvas, name.path, 30, 150, 1.85)}${flowers}<rect y="520" width="600" height="200" fill="${canvas.linear(['#d9ad7c', '#b98755'])}"/><rect x="24" y="28" width="216" height="60" rx="30" ${pill}/><circle cx="56" cy="58" r="9" fill="#ff4b4b"/>${line('直播中', 78, 69, 30, 140, 'font-weight="700" fill="#fff"')}<rect x="424" y="28" width="152" height="60" rx="30" ${pill}/>${outline('heart', '#fff', 440, 42, 32, 2, '#ff6b6b')}${line(`${(name.number() * 7 + 12) % 90}.6万`, 482, 69, 28, 86, 'fill="#fff"')}<rect x="24" y="560" width="552" height="126" rx="20" fill="#fff" fill-opacity=".94"/>${line('今日花束 · 同城花店制作', 50, 614, 32, 380, 'font-weight="700" fill="#333"')}${line('下单后附近花店配送', 50, 658, 26, 380, 'fill="#8a817c"')}<rect x="440" y="592" width="116" height="62" rx="31" fill="#f0383b"/>${line('去抢购', 498, 633, 28, 100, 'text-anchor="middle" font-weight="700" fill="#fff"')}`,
  );
}

/** Three people at their desks; with `plays`, the still of a film. */
function team(name: PictureName, width: number, height: number): string {
  const canvas = new Canvas(width, height);
  // People, screens and their spacing grow with this one factor: about 1 for the height of 216,
  // about 1.87 for 402.
  const size = height / 215;
  // Moving left by 100 sizes centres a figure on its column, which counts on figures about 200
  // wide. At width 670 the middle one starts near 335 - 187 = 148. The index in the seed gives
  // each of the three a name of its own.
  const people = repeat(3, i =>
    somebody(canvas, `${name.path}-${i}`, width / 2 + (i - 1) * width * 0.28 - 100 * size, height * 0.12, size),
  );
  // The screens end at .85 of the height and the desk starts at .84, so no gap shows between them.
  const desk = xml`<rect y="${height * 0.84}" width="${width}" height="${height * 0.16}" fill="#c69a6e"/>${repeat(3, i => xml`<rect x="${width / 2 + (i - 1) * width * 0.28 - 40 * size}" y="${height * 0.7}" width="${80 * size}" height="${height * 0.15}" rx="6" fill="#4c5666"/>`)}`;
  return canvas.finish(`${glow(canvas, width, height, grounds[name.number() % grounds.length])}${people}${desk}`);
}

function partners(): string {
  const canvas = new Canvas(672, 504);
  // x is the middle of a column, hence the icon of 100 begins at x - 50. The two columns, 160 and
  // 512, lie 176 to either side of the centre at 336.
  const side = (x: number, symbol: SymbolName, ink: string, text: string) =>
    xml`<circle cx="${x}" cy="200" r="92" fill="#fff"/>${outline(symbol, ink, x - 50, 150, 100, 1.8)}${line(text, x, 356, 38, 240, 'text-anchor="middle" font-weight="700" fill="#7a4a1c"')}`;
  return canvas.finish(
    xml`<rect width="672" height="504" rx="28" fill="${canvas.linear(['#fff1cf', '#f4cd83'], 50)}"/>${side(160, 'flower-2', '#e0453f', 'Corvane')}${side(512, 'video', '#3c4657', '直播平台')}${outline('handshake', '#b5741c', 290, 154, 92, 1.8)}${line('官方合作 · 全国花店共享订单', 336, 440, 32, 600, 'text-anchor="middle" fill="#8a5a24"')}`,
  );
}

/**
 * The order counts: the digit in the file name, less one, is the index here.
 */
const results: [SymbolName, string, string][] = [
  ['trending-up', '订单量', '比去年翻一番'],
  ['store', '参与花店', '遍布全国城市'],
  ['star', '好评率', '准时送达，花友满意'],
];
/** A figure of a festival, told in words. */
function festival(at: number): string {
  const canvas = new Canvas(650, 251);
  // Digits without an entry, such as 0 or 7, fall back to the first figure.
  const [symbol, title, text] = results[at] ?? results[0];
  const bars = repeat(6, i => {
    // Odd bars get 10 extra, so the growth looks uneven: 34, 66, 78, 110, 122, 154. Subtracting
    // the height from 212 puts all feet on one line.
    const high = 34 + i * 22 + (i % 2) * 10;
    return xml`<rect x="${430 + i * 32}" y="${212 - high}" width="20" height="${high}" rx="6" fill="#f0383b" fill-opacity="${0.25 + i * 0.13}"/>`;
  });
  return canvas.finish(
    xml`<rect width="650" height="251" rx="24" fill="${canvas.linear(['#fffaf0', '#ffe2d4'], 20)}"/>${outline(symbol, '#f0383b', 40, 50, 66)}${line(title, 126, 100, 48, 280, 'font-weight="800" fill="#d92c39"')}${line(text, 42, 176, 32, 360, 'fill="#7b5a50"')}${bars}`,
  );
}

/** What Corvane shows to shops that may join it; undefined for every other name. */
export function drawCampaign(name: PictureName): string | undefined {
  const {file} = name;
  if (/live_room_\d$/.test(file)) return liveRoom(name);
  if (/team_td\d$/.test(file)) return team(name, 314, 216);
  if (/team_video_poster$/.test(file)) return team(name, 670, 402);
  if (/partner_desc$/.test(file)) return partners();
  const result = /festival_content_(\d)$/.exec(file)?.[1];
  // The match is text, so "0" counts as true and still reaches the fallback; without a match
  // undefined goes back to the caller.
  return result && festival(Number(result) - 1);
}
