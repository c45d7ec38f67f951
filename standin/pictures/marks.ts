/*
 * Draws pictures that show a place in a ranking, a verdict, a moment of a turning wheel or an
 * envelope, chosen by patterns in the file name. drawMark tries its patterns from top to bottom;
 * the first that fits decides which private function draws and with what argument, and a name that
 * fits none gives undefined. Those functions each work on a canvas of their own and hand back what
 * its finish returns. The patterns are in small letters because PictureName has already lowered
 * the name.
 */
import {tints} from './colours';
import {outline} from './icons';
import {line} from './lettering';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

const metals = [
  ['#ffe9a3', '#f2b134', '#b97812'],
  ['#f1f4f8', '#b4c0ce', '#77879a'],
  ['#f7d3b4', '#d99762', '#9c5f33'],
] as const;
const plain = ['#ffffff', '#dcdcdc', '#a6a6a6'] as const;

/** A medal with a laurel for the first three places; 0 leaves the number out. */
function medal(place: number): string {
  // Place 1 reads entry 0. Place 0 reads entry -1, which does not exist, so it gets the plain
  // colours, as would a place above 3.
  const [light, body, shade] = metals[place - 1] ?? plain;
  const canvas = new Canvas(120, 120);
  const leaf = `<path d="M0 0C-9-4-12-14-6-22 3-18 5-8 0 0Z" fill="${body}"/>`;
  // Five leaves climb the left side along an ellipse, from about (31, 99) at the bottom to (27,
  // 37) at the top, turning from -70 to 26 degrees. The group below mirrors them by x to 120 - x,
  // so the first leaf also stands near x = 89.
  const laurel = repeat(5, i =>
    canvas.place(leaf, 60 - 46 * Math.cos(0.9 - i * 0.42), 66 + 42 * Math.sin(0.9 - i * 0.42), 0.9, -70 + i * 24),
  );
  return canvas.finish(
    `${laurel}<g transform="translate(120 0) scale(-1 1)">${laurel}</g><circle cx="60" cy="60" r="34" fill="${canvas.linear(
      [light, body],
      60,
    )}" stroke="${shade}" stroke-width="2.5"/><circle cx="60" cy="60" r="27" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2"/><text x="60" y="75" text-anchor="middle" font-size="40" font-weight="800" font-family="Georgia,serif" fill="${shade}">${place || ''}</text>`,
  );
}

/** The large mark on top of a result: done, failed, mind this, or still under way. */
function result(kind: 'done' | 'failed' | 'mind' | 'waits'): string {
  const [light, deep, symbol] = (
    {
      done: ['#7fdc9d', '#27a862', 'check'],
      failed: ['#ff9d8b', '#ee4a48', 'x'],
      mind: ['#ffd07a', '#f58f2e', 'triangle-alert'],
      waits: ['#ffd07a', '#f58f2e', 'clock'],
    } as const
  )[kind];
  const canvas = new Canvas(240, 240);
  // A symbol 92 wide placed at 74 has its middle at 120, the middle of the canvas. The triangle
  // sits 5 higher than the others.
  return canvas.finish(
    xml`<circle cx="120" cy="120" r="116" fill="${deep}" fill-opacity=".1"/><circle cx="120" cy="120" r="98" fill="${deep}" fill-opacity=".16"/><circle cx="120" cy="120" r="78" fill="${canvas.linear(
      [light, deep],
      60,
    )}"/>${outline(symbol, '#fff', 74, symbol === 'triangle-alert' ? 69 : 74, 92, 2.4)}`,
  );
}

/** One picture of a turning blossom; the screens show them one after another. */
function turning(part: number): string {
  const canvas = new Canvas(360, 360);
  const [shade, body, light] = tints.red;
  const fill = canvas.radial([shade, `${body} 60%`, light], 150);
  const petal = '<path d="M0-20C-44-50-56-124 0-150 56-124 44-50 0-20Z"/>';
  // The arc's circle is about 1005 round, and dash and gap add up to 1010, so one dash shows and
  // no second begins. While the arc makes a full turn the blossom makes a fifth of one: its five
  // petals stand 72 degrees apart, so part 1 looks the same as part 0 and the round closes without
  // a jump.
  return canvas.finish(
    xml`<circle cx="180" cy="180" r="172" fill="#fff" fill-opacity=".92"/><circle cx="180" cy="180" r="160" fill="none" stroke="#ffd9d2" stroke-width="8"/><circle cx="180" cy="180" r="160" fill="none" stroke="${body}" stroke-width="8" stroke-linecap="round" stroke-dasharray="250 760" transform="rotate(${part * 360} 180 180)"/><g fill="${fill}" stroke="#fff" stroke-width="3" transform="translate(180 180) rotate(${part * 72}) scale(.86)">${repeat(5, i => `<g transform="rotate(${i * 72})">${petal}</g>`)}</g><circle cx="180" cy="180" r="26" fill="#ffe3a0"/>`,
  );
}

/** A red envelope with money in it; it sways where it can. */
function redPacket(sways: boolean): string {
  const canvas = new Canvas(200, 200);
  // Without swaying this is the value false, which goes into the xml template as it is; a plain
  // template string would write out the word.
  const sway =
    sways &&
    '<animateTransform attributeName="transform" type="rotate" values="-7 100 30;7 100 30;-7 100 30" dur="1.6s" repeatCount="indefinite"/>';
  return canvas.finish(
    xml`<g>${sway}<ellipse cx="100" cy="188" rx="46" ry="7" fill="#8c1410" fill-opacity=".25"/><rect x="42" y="18" width="116" height="160" rx="14" fill="${canvas.linear(
      ['#ff6a52', '#e0281f'],
      70,
    )}"/><path d="M42 32a14 14 0 0 1 14-14H144a14 14 0 0 1 14 14V70Q100 116 42 70Z" fill="#ff8566"/><path d="M42 70Q100 116 158 70" fill="none" stroke="#ffd98a" stroke-width="3"/><circle cx="100" cy="94" r="25" fill="${canvas.linear(
      ['#fff0b8', '#ffbe45'],
      60,
    )}" stroke="#fff" stroke-width="2"/>${line('¥', 100, 106, 32, 40, 'font-weight="800" text-anchor="middle" fill="#c9331f"')}<path d="M62 146H138M76 160H124" stroke="#ffd98a" stroke-opacity=".55" stroke-width="4" stroke-linecap="round"/></g>`,
  );
}

/** Pictures that speak by a word, a number or a verdict rather than a symbol. */
export function drawMark(name: PictureName): string | undefined {
  const {file} = name;
  if (/redpacket(_(left|right|coupons))?$/.test(file)) return redPacket(name.animated);
  const place = /rank_(?:(one|first)|(two|second)|(three|third))/.exec(file);
  // The group that matched tells the place: for "rank_second" the groups are empty, "second",
  // empty, so the index is 1 and the place 2.
  if (place) return medal(place.slice(1).findIndex(Boolean) + 1);
  if (/rank_other$/.test(file)) return medal(0);
  const frame = /(rotarytable|rob)(\d+)$/.exec(file);
  // The number becomes a share of a whole turn: "rotarytable3" gives 3 / 6, an arc turned by 180
  // degrees and petals by 36; "rob7" gives 7 / 21, which is 120 and 24.
  if (frame) return turning(Number(frame[2]) / (frame[1] === 'rob' ? 21 : 6));
  // The order settles names that fit several verdicts: one holding both "success" and "fail" is
  // drawn as done.
  if (/succe(ss|ed)|_complete$|wanchen/.test(file)) return result('done');
  if (/sign_icon_await$/.test(file)) return result('waits');
  if (/fail|_error$|icon_error/.test(file)) return result('failed');
  if (/warn|jingshi|auth_tishi|hc_prompt|top_icon|subaccount_warm/.test(file)) return result('mind');
  return undefined;
}
