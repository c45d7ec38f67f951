/*
 * Draws a printer whose layout is fixed; the last word of the file name sets the colour of its
 * body. Later shapes cover earlier ones, so the paper goes in before the body.
 */
import {shadow} from './arrangement';
import {line} from './lettering';
import type {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/** Body and edge of each colour. */
const colours: Record<string, [body: string[], edge: string]> = {
  white: [['#ffffff', '#e9e2de'], '#ded6d1'],
  pink: [['#ffe3e6', '#f7c3ca'], '#efb3bc'],
  black: [['#5b5656', '#322e2e'], '#2a2727'],
};

/** The shops' cloud printer with an order coming out of it. */
export function drawPrinter({fileWords}: PictureName): string {
  // An empty list of words and an unknown colour both end at white.
  const [body, edge] = colours[fileWords.at(-1) ?? ''] ?? colours.white!;
  const canvas = new Canvas(400, 340);
  const rows = repeat(
    3,
    i => xml`<rect x="152" y="${88 + i * 20}" width="${96 - i * 22}" height="8" rx="4" fill="#d8d1cc"/>`,
  );
  // Twelve teeth of 11 take the paper from x 134 to 266, centred on 200. It reaches down to 178,
  // and the body, which starts at 142, hides that end.
  return canvas.finish(
    xml`${shadow(canvas, 200, 306, 160, 20)}<path d="M134 178V30l11 8 11-8 11 8 11-8 11 8 11-8 11 8 11-8 11 8 11-8 11 8 11-8V178Z" fill="#fff" stroke="#ece5e1" stroke-width="2"/>${line('新订单', 200, 72, 24, 100, 'text-anchor="middle" font-weight="700" fill="#d92c39"')}${rows}<path d="M52 172a30 30 0 0 1 30-30H318a30 30 0 0 1 30 30V270a32 32 0 0 1-32 32H84a32 32 0 0 1-32-32Z" fill="${canvas.linear(body)}" stroke="${edge}" stroke-width="2"/><rect x="112" y="150" width="176" height="15" rx="7.5" fill="#4a4240"/><rect x="78" y="196" width="244" height="78" rx="18" fill="${canvas.linear(['#ff7a68', '#e8323c'], 20)}"/>${line('Zinquo', 200, 248, 38, 200, 'text-anchor="middle" font-weight="700" fill="#fff"')}<circle cx="318" cy="172" r="6" fill="#35c272"/>`,
  );
}
