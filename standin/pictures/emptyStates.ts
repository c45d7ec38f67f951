/*
 * Draws the picture for an empty screen, choosing the motif and canvas size from the file name.
 * Names with "network" leave early for a grey picture of their own; the others take the first
 * matching row of a table of motifs. A motif returns only SVG text in its own small coordinates,
 * and drawEmptyState scales it, sets it on the ground and adds glow, shadow, grass and dots. One
 * canvas goes through all helpers of a picture, and what comes later in the text covers what came
 * before.
 */
import {blooms} from './blooms';
import {tints} from './colours';
import {greens} from './greens';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';

/** Drawn around (0, 0), about 200 high and standing on y = 90. */
type Thing = (canvas: Canvas) => string;

const paper = (canvas: Canvas) => canvas.linear(['#ffffff', '#fbe9e4'], 70);
/**
 * Holds no fill, so each shape that uses it must give its own; the flap of the envelope and the
 * book's spine rely on that.
 */
const edge = 'stroke="#e9c3b9" stroke-width="3" stroke-linejoin="round"';
const lines = (d: string) => `<path d="${d}" fill="none" stroke="#eccfc7" stroke-width="8" stroke-linecap="round"/>`;
const rose = (canvas: Canvas, x: number, y: number, size: number) =>
  canvas.place(blooms.rose(canvas, tints.pink), x, y, size);
const leaves = (canvas: Canvas, x: number, y: number, size: number, turn: number) =>
  canvas.place(greens.leaves(canvas), x, y, size, turn);

/**
 * The sheet runs from y = -92 for 182 units and so ends on y = 90. The rose comes last to cover
 * the feet of both leaves.
 */
const clipboard: Thing = canvas =>
  `<rect x="-68" y="-92" width="136" height="182" rx="16" fill="${paper(canvas)}" ${edge}/><rect x="-28" y="-106" width="56" height="28" rx="10" fill="#f3a79b"/>${lines('M-40-48H40M-40-18H20M-40 12H32')}${leaves(canvas, 56, 74, 0.7, 30)}${leaves(canvas, 50, 74, 0.6, -40)}${rose(canvas, 52, 60, 0.62)}`;

/**
 * Flowers come first, so that the front of the envelope hides their lower ends and they seem to
 * stick out of it.
 */
const envelope: Thing = canvas =>
  `${leaves(canvas, -20, -20, 0.9, -24)}${leaves(canvas, 30, -20, 0.9, 26)}${rose(canvas, 4, -62, 0.7)}<path d="M-104-30 0 34 104-30V74a16 16 0 0 1-16 16H-88a16 16 0 0 1-16-16Z" fill="${paper(canvas)}" ${edge}/><path d="M-98 84-20 22M98 84 20 22" ${edge} fill="none"/>`;

const book: Thing = canvas =>
  `${canvas.place(greens.eucalyptus(canvas), 0, 10, 0.95, -14)}${leaves(canvas, 2, 0, 0.9, 30)}${rose(canvas, -4, -50, 0.5)}<path d="M0 6C-30-18-76-20-112-8V76C-76 64-30 66 0 90 30 66 76 64 112 76V-8C76-20 30-18 0 6Z" fill="${paper(canvas)}" ${edge}/><path d="M0 6V88" ${edge}/>${lines('M-86 16Q-54 10-26 22M-86 42Q-54 36-26 48M86 16Q54 10 26 22M86 42Q54 36 26 48')}`;

const house: Thing = canvas =>
  `${leaves(canvas, -84, 90, 0.9, -18)}${leaves(canvas, 88, 90, 0.8, 20)}<path d="M-74-20H74V90H-74Z" fill="${paper(canvas)}" ${edge}/><path d="M-92-18 0-96 92-18Z" fill="#f3a79b" stroke="#ea8f82" stroke-width="3" stroke-linejoin="round"/><path d="M-20 90V40a20 20 0 0 1 40 0V90Z" fill="#f6cfc5"/><rect x="-58" y="12" width="26" height="28" rx="5" fill="#fde3b5"/><rect x="32" y="12" width="26" height="28" rx="5" fill="#fde3b5"/>${rose(canvas, 0, -46, 0.36)}`;

/**
 * The glass is painted over the rose at 45% white, which leaves the flower visible through it. The
 * leaves start about 58 from the centre, just inside the ring's inner edge at 66 - 6 = 60.
 */
const magnifier: Thing = canvas =>
  `${leaves(canvas, -16, 40, 1, -20)}${leaves(canvas, -8, 40, 0.9, 26)}${rose(canvas, -14, -22, 0.62)}<circle cx="-12" cy="-18" r="66" fill="#fff" fill-opacity=".45" stroke="#f3a79b" stroke-width="12"/><path d="M38 32 86 80" stroke="#e58d80" stroke-width="20" stroke-linecap="round"/><path d="M-56-34A50 50 0 0 1-26-62" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`;

/**
 * Only the card is tilted. Its lower left corner (-106, 78) turns to about y = 12.9 + 77.4 = 90,
 * which brings it down to the common ground line.
 */
const bankCard: Thing = canvas =>
  `${leaves(canvas, 70, 30, 0.9, 30)}<g transform="rotate(-7)"><rect x="-106" y="-54" width="212" height="132" rx="18" fill="${canvas.linear(
    ['#ffc3b4', '#f2897c'],
    40,
  )}"/><path d="M-106-18H106" stroke="#fff" stroke-opacity=".5" stroke-width="20"/><rect x="-82" y="36" width="70" height="14" rx="7" fill="#fff" fill-opacity=".75"/></g>${rose(canvas, 84, 54, 0.55)}`;

const heart: Thing = canvas =>
  `<path d="M0 78C-130-6-78-96-20-84-8-82 0-70 0-64 0-70 8-82 20-84 78-96 130-6 0 78Z" fill="${canvas.linear(['#ffd5cc', '#f7a89c'])}"/>${leaves(canvas, 62, 70, 0.8, 40)}${leaves(canvas, 56, 74, 0.7, -26)}${rose(canvas, 60, 54, 0.6)}`;

/**
 * The ellipse gives no cx, which SVG reads as 0, the middle of the vase.
 */
const vase: Thing = canvas =>
  `${canvas.place(greens.eucalyptus(canvas), 2, 6, 1.05, 16)}${leaves(canvas, -2, 4, 0.9, -26)}${rose(canvas, -14, -66, 0.56)}<path d="M-30-6H30C26 14 54 26 54 56 54 78 34 90 0 90S-54 78-54 56C-54 26-26 14-30-6Z" fill="${paper(canvas)}" ${edge}/><ellipse cy="-6" rx="30" ry="6" fill="#eccfc7"/>`;

/**
 * The first match wins and patterns match anywhere in the name: "order_message" gets the envelope,
 * not the clipboard, and "follow_store" the house. The last row takes any name of at least one
 * character, so it must stay last.
 */
const things: [RegExp, Thing][] = [
  [/message|notice|index/, envelope],
  [/lesson|course/, book],
  [/org|store/, house],
  [/search|wujieguo/, magnifier],
  [/card|transaction|financ/, bankCard],
  [/follow|comment/, heart],
  [/order|rebate/, clipboard],
  [/./, vase],
];

/** Cloud and cut line in see-through greys: the screens tint this picture in one colour. */
function offline(): string {
  const canvas = new Canvas(810, 582);
  // The group sets one colour and the shapes differ only in opacity, so the shading survives a
  // tint. Shapes without an outline need stroke="none", or they would inherit the group's stroke.
  // The gap from y = 392 to 452 is the cut.
  return canvas.finish(
    `<g fill="#8fa0b3" stroke="#8fa0b3" stroke-linecap="round" stroke-linejoin="round"><ellipse cx="405" cy="506" rx="250" ry="26" fill-opacity=".14" stroke="none"/><path d="M292 344A82 82 0 0 1 284 181 132 132 0 0 1 531 164 92 92 0 0 1 540 344Z" fill-opacity=".16" stroke-width="13"/><path d="M352 252q16 16 32 0M446 252q16 16 32 0M396 296q19-15 38 0" fill="none" stroke-width="11"/><path d="M414 348V392M414 452V500" fill="none" stroke-width="13"/><path d="M388 392H440M388 452H440M372 420l-24-10M456 420l24-10" fill="none" stroke-width="11"/><path d="M196 500C196 464 178 440 152 432 152 466 168 486 196 500ZM196 500C196 452 214 430 240 424 240 458 224 484 196 500ZM622 500C622 470 636 452 660 446 660 474 646 492 622 500Z" fill-opacity=".3" stroke="none"/><circle cx="190" cy="214" r="9" fill-opacity=".4" stroke="none"/><circle cx="636" cy="180" r="12" fill-opacity=".3" stroke="none"/><circle cx="662" cy="296" r="7" fill-opacity=".4" stroke="none"/></g>`,
  );
}

/** What a screen shows when it has nothing to show. */
export function drawEmptyState(name: PictureName): string {
  if (/network/.test(name.file)) return offline();
  const canvas = /^no_data$/.test(name.file) ? new Canvas(642, 345) : new Canvas(540, 388);
  const {width, height} = canvas;
  const thing = things.find(([pattern]) => pattern.test(name.file))![1];
  // Motifs are drawn for a field 270 high: at 388 the factor is about 1.44, so 200 units become
  // some 287.
  const size = height / 270;
  const foot = height * 0.86;
  const sprig = (x: number, turn: number, high: number) =>
    canvas.place(greens.grass(canvas), x, foot, size * high, turn);
  // The motif's y = 90 lands at foot + 2 * size, slightly inside the ground shadow, so it doesn't
  // float. The glow's last colour has alpha 00 and fades out without an edge.
  return canvas.finish(
    xml`<ellipse cx="${width / 2}" cy="${foot - 60 * size}" rx="${170 * size}" ry="${112 * size}" fill="${canvas.glow(['#fde4dd', '#fdeee9b2 70%', '#fff5f200'])}"/><ellipse cx="${width / 2}" cy="${foot}" rx="${150 * size}" ry="${14 * size}" fill="#f3d2c8" fill-opacity=".7"/><g opacity=".5">${sprig(width / 2 - 128 * size, -6, 0.62)}${sprig(width / 2 + 130 * size, 8, 0.5)}</g>
<g transform="translate(${width / 2} ${foot - 88 * size}) scale(${size})">${thing(canvas)}</g>
<g fill="#f6b7aa"><circle cx="${width / 2 - 140 * size}" cy="${height * 0.3}" r="${5 * size}"/><circle cx="${width / 2 + 136 * size}" cy="${height * 0.22}" r="${7 * size}" fill="#fbd9a6"/><circle cx="${width / 2 + 158 * size}" cy="${height * 0.46}" r="${4 * size}"/></g>`,
  );
}
