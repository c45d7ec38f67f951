/*
 * Draws the small parts of forms and players, such as ticks, switches, arrows and dials. A table
 * of patterns at the end is searched from the top, and the first one that fits the file name calls
 * its painter with the name. The order therefore carries meaning: "unselect" must meet the empty
 * ring before the looser tick patterns, and "close_eye" its own row before the general cross. Some
 * helpers are called while the table is built and return the painter itself. A row may also answer
 * undefined on purpose, which ends the search without a picture.
 */
import {inkOf, lineIcon, outline} from './icons';
import {line} from './lettering';
import type {SymbolName} from './meanings';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';

/**
 * The icon of 40 starts at 16, so its middle is 36, the centre of the circle.
 */
const disc = (ink: string, symbol: SymbolName) =>
  new Canvas(72, 72).finish(
    xml`<circle cx="36" cy="36" r="33" fill="${ink}"/>${outline(symbol, '#fff', 16, 16, 40, 3)}`,
  );

/**
 * Radius 31 plus half the line of 5 gives 33.5, nearly the disc's 33, so a box hardly changes its
 * size when it is ticked.
 */
const ring = () =>
  new Canvas(72, 72).finish('<circle cx="36" cy="36" r="31" fill="#fff" stroke="#a8a8a8" stroke-width="5"/>');

/** Red for shops, green for growers and the academy. */
const themeOf = ({file}: PictureName) => (/green|hc|hy/.test(file) ? '#048F40' : '#FB3C3F');

/**
 * The name matters for the colour of the switched-on state alone; switched off, the track is grey
 * for both themes.
 */
function toggle(name: PictureName, on: boolean): string {
  // The two places mirror each other around the middle, 66. With radius 30 the knob keeps 6 units
  // to the track's end on either side.
  const x = on ? 93 : 39;
  return new Canvas(132, 78).finish(
    `<rect x="3" y="3" width="126" height="72" rx="36" fill="${on ? themeOf(name) : '#dcdcdc'}"/><circle cx="${x}" cy="41" r="31" fill="#000" fill-opacity=".1"/><circle cx="${x}" cy="39" r="30" fill="#fff"/>`,
  );
}

/**
 * Works in two steps: direction and usual colour are fixed when the table is built, and the name
 * arrives when a picture is drawn. inkOf receives both, so the name has a say in the colour.
 */
const arrow =
  (to: 'left' | 'right' | 'up' | 'down', usual = '#8c8c8c') =>
  (name: PictureName) =>
    lineIcon(`chevron-${to}`, inkOf(name, usual), 2.2);

/** The solid triangle of rising and falling figures. */
const triangle =
  (turn: number, ink = '#FB3C3F') =>
  () =>
    new Canvas(48, 48).finish(
      `<path d="M24 10 41 35Q42 38 38 38H10Q6 38 7 35Z" fill="${ink}" transform="rotate(${turn} 24 24)"/>`,
    );

/** The cross under a card, on a darkened screen. */
const closeBelow = () =>
  new Canvas(96, 96).finish(
    `<circle cx="48" cy="48" r="44" fill="#000" fill-opacity=".18" stroke="#fff" stroke-width="4"/>${outline('x', '#fff', 22, 22, 52)}`,
  );

/** A cross that reaches the picture's edges, for a header that shows it small. */
const bareCross = () =>
  new Canvas(48, 48).finish(
    '<path d="M5 5 43 43M43 5 5 43" fill="none" stroke="#333" stroke-width="6" stroke-linecap="round"/>',
  );

/**
 * The shadow is 4 lower and 2 wider than the button and ends at y 177, inside the 186.
 */
const toTop = () =>
  new Canvas(186, 186).finish(
    `<circle cx="93" cy="97" r="80" fill="#000" fill-opacity=".08"/><circle cx="93" cy="93" r="78" fill="#fff"/>${outline('arrow-up', '#555', 51, 51, 84, 2)}`,
  );

/**
 * The triangle reaches from x 58 to about 107, right of the centre at 72, because its weight lies
 * near the flat side and it would look shifted otherwise.
 */
const playButton = () =>
  new Canvas(144, 144).finish(
    '<circle cx="72" cy="72" r="66" fill="#000" fill-opacity=".42" stroke="#fff" stroke-width="6"/><path d="M58 44a6 6 0 0 1 9-5L104 66a7 7 0 0 1 0 12L67 105a6 6 0 0 1-9-5Z" fill="#fff"/>',
  );

/**
 * The shadow ends exactly at 31 + 29 = 60; lowering or widening it would cut it off at the edge.
 */
const sliderThumb = () =>
  new Canvas(60, 60).finish(
    '<circle cx="30" cy="31" r="29" fill="#000" fill-opacity=".1"/><circle cx="30" cy="30" r="26" fill="#fff"/><circle cx="30" cy="30" r="10" fill="#FB3C3F"/>',
  );

/**
 * Three strokes cross at 24 24. They enclose no area, so they need no fill="none".
 */
const asterisk = () =>
  new Canvas(48, 48).finish(
    '<path d="M24 7V41M9 15.5 39 32.5M39 15.5 9 32.5" stroke="#a3a3a3" stroke-width="5.5" stroke-linecap="round"/>',
  );

/** The place for a picture that a form still lacks, and what it shall show. */
const slot =
  (text: string, width = 320) =>
  () => {
    // Border, camera and text follow the width, which is 320 or 480 here, while the room for the
    // text stays at 280.
    const canvas = new Canvas(width, 240);
    return canvas.finish(
      `<rect x="3" y="3" width="${width - 6}" height="234" rx="18" fill="#fff7f5" stroke="#f0a79d" stroke-width="4" stroke-dasharray="14 10"/>${outline('camera', '#f0776a', width / 2 - 40, 44, 80, 1.6)}${line(text, width / 2, 182, 32, 280, 'text-anchor="middle" fill="#a3645c"')}`,
    );
  };

/** A hand that taps, pointing up. */
const tappingHand = () =>
  new Canvas(160, 160).finish(
    `<g><animateTransform attributeName="transform" type="translate" values="0 0;0 -14;0 0" dur=".9s" repeatCount="indefinite"/>${outline('pointer', '#f0383b', 26, 30, 112, 1.6, '#ffffff')}</g>`,
  );

/** The curve beside the open tab of the order pool, in the colours of the tab, and the smile under its title. */
const tabCurve = (mirrored: boolean) => () => {
  // Both sides share one shape. Flipping with scale(-1 1) throws it to the left of zero, and the
  // shift by 117, the full width, brings it back; a new width must be changed there as well.
  const canvas = new Canvas(117, 132);
  const ground = canvas.linear(['#FBB3B2', '#F9EAEA', '#FFFFFF', '#FFFFFF', '#FFFFFF'], 90);
  return canvas.finish(
    `<path d="M0 132C62 132 52 0 117 0V132Z" fill="${ground}"${mirrored ? ' transform="translate(117 0) scale(-1 1)"' : ''}/>`,
  );
};
/**
 * The curve's lowest point is y 17, and half the stroke brings it to 20.5, within the height of
 * 24.
 */
const tabSmile = () =>
  new Canvas(65, 24).finish(
    '<path d="M5 6Q32 28 60 6" fill="none" stroke="#FB3C3F" stroke-width="7" stroke-linecap="round"/>',
  );

/** The half dial of the trading score, and its pointer, which turns around the middle and points to the right at rest. */
const dial = () => {
  const canvas = new Canvas(600, 320);
  // Half a circle of radius 250 around 300 290. It is stroked twice, 46 wide in pale and 26 wide
  // in colour, which leaves a rim of 10 on both sides.
  const arc = 'M50 290A250 250 0 0 1 550 290';
  // The tick arc of radius 196 is about 615.8 long and a dash with its gap takes 30.7, which makes
  // 20 steps and 21 ticks. Another radius needs another gap, or the last tick misses the end.
  return canvas.finish(
    `<path d="${arc}" fill="none" stroke="#f2ece9" stroke-width="46" stroke-linecap="round"/><path d="${arc}" fill="none" stroke="${canvas.linear(['#f6b13c', '#fb7a4b', '#f2383b'], 0)}" stroke-width="26" stroke-linecap="round"/><path d="M104 290A196 196 0 0 1 496 290" fill="none" stroke="#d8cdc8" stroke-width="9" stroke-dasharray="2 28.7"/>`,
  );
};
/**
 * The needle lies 112 to 184 units from the middle at 200 200. The empty rest of the picture has
 * to stay, since cropping it would move the point it turns around.
 */
const pointer = () =>
  new Canvas(400, 400).finish('<path d="M312 183Q307 200 312 217L382 202a2 2 0 0 0 0-4Z" fill="#f2383b"/>');

const flag = () =>
  new Canvas(72, 72).finish(
    '<path d="M10 8H62a4 4 0 0 1 4 4V46a4 4 0 0 1-4 4H42L36 62 30 50H10a4 4 0 0 1-4-4V12a4 4 0 0 1 4-4Z" fill="#b5b5b5"/>',
  );

/**
 * Straight sides of 8 and corners of 32 add up to the height of 40, and the upper corners stay
 * square to join what is above.
 */
const roundFoot = () =>
  new Canvas(750, 40, true).finish('<path d="M0 0H750V8a32 32 0 0 1-32 32H32A32 32 0 0 1 0 8Z" fill="#fff"/>');

/** The small parts that every form has; the first match holds. */
const controls: [RegExp, (name: PictureName) => string | undefined][] = [
  [/switch_on|placeorder_open/, name => toggle(name, true)],
  [/switch_off|placeorder_close/, name => toggle(name, false)],
  [/tabbar_left$/, tabCurve(false)],
  [/tabbar_right$/, tabCurve(true)],
  [/tabbar_select$/, tabSmile],
  [/icon_help_\w+_select/, () => undefined],
  [/un_?select|no_?select|select_(no\b|disable)|dis_?selcet|no_choose|noxuan|_hui$|unchecked/, ring],
  [/check_(default|gray)|(sel|btn|area)_normal/, ring],
  [/^knowledge_disagree$|^zq_cv_progress_normal$/, ring],
  [/^(knowledge_agree|zq_cv_progress_finish|submit_success(_green)?)$/, name => disc(themeOf(name), 'check')],
  // Stands above steps whether they are done or not.
  [/^step_one$/, name => disc(themeOf(name), 'pencil')],
  [/^istype$|area_selected/, name => lineIcon('check', themeOf(name), 2.6)],
  [/(^|_)select(ed)?$|select_yes|selcet|choosed|xuanze|redi$|sel_active/, name => disc(themeOf(name), 'check')],
  [/check(ed|_select|_active)/, name => disc(themeOf(name), 'check')],
  [/gougou/, () => lineIcon('check', '#29A770', 2.6)],
  [/image_(remove|delete)|photo_close|circle_close|close_circle/, () => disc('#8a8a8a', 'x')],
  [/close_eye|eye_close/, name => lineIcon('eye-off', inkOf(name, '#666666'))],
  [/push_exit|(newcomer|us|honest|prompt|tiktok)_close/, closeBelow],
  [/print_history_fold|up_?arrow|arrow_up|isup|packup/, arrow('up')],
  [/down_?arrow|arrow_down|isdown|other_down|^down$/, arrow('down')],
  [/^close$/, bareCross],
  [/close|clsoe|chacha/, name => lineIcon('x', inkOf(name, '#8c8c8c'), 2.2)],
  [/statistic_up/, triangle(0)],
  [/statistic_down/, triangle(180)],
  [/sort_down/, triangle(180, '#a3a3a3')],
  [/back_top|go_top|^istop$/, toTop],
  [/right_arrow/, arrow('right', '#bfbfbf')],
  [/arrow|^more$|home_more|icon_next|small_icon|icon_more|detail_more/, arrow('right')],
  [/(^|_)(back|return)(_white)?$/, arrow('left', '#333333')],
  [/control_slider/, sliderThumb],
  [/control_full/, () => lineIcon('maximize', '#ffffff')],
  [/control_shrink/, () => lineIcon('minimize', '#ffffff')],
  [/control_play/, () => lineIcon('play', '#ffffff', 2, '#ffffff')],
  [/control_pause/, () => lineIcon('pause', '#ffffff', 2, '#ffffff')],
  [/video_play|^play$|join_play|^video_img$|^printer_video$/, playButton],
  [/photos_take/, () => lineIcon('camera', '#666666', 1.6)],
  [/must_icon/, asterisk],
  [/^disk$/, dial],
  [/^pointer$/, pointer],
  [/icon_flag/, flag],
  [/sign_icon_up_img1$/, slot('店铺远景', 480)],
  [/sign_icon_up_img2$/, slot('店铺近景', 480)],
  [/sign_icon_up_img3$/, slot('店内环境')],
  [/step_click_anime$/, tappingHand],
  [/bottom_redius/, roundFoot],
];

/** Ticks, switches, crosses, arrows and player buttons. */
export const drawControl = (name: PictureName): string | undefined =>
  controls.find(([pattern]) => pattern.test(name.file))?.[1](name);
