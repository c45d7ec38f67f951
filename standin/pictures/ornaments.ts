import {greens} from './greens';
import {outline} from './icons';
import type {PictureName} from './name';
import {Canvas, xml} from './svg';

/** The small triangle by which a bubble points up at what it explains. */
const pointer = (ink: string) =>
  new Canvas(48, 30).finish(`<path d="M0 30 20.5 3.5Q24 0 27.5 3.5L48 30Z" fill="${ink}"/>`);

const bubbleInk = '#ffe9e4';
const bubble = () => new Canvas(680, 132).finish(`<rect width="680" height="132" rx="20" fill="${bubbleInk}"/>`);

/** A line that ends in a diamond, beside a title; drawn for its left side. */
function flourish(ink: string, mirrored: boolean): string {
  const canvas = new Canvas(120, 32);
  const fade = canvas.linear([`${ink}00`, ink], 0);
  return canvas.finish(
    `<g${mirrored ? ' transform="translate(120 0) scale(-1 1)"' : ''}><rect y="14" width="88" height="4" rx="2" fill="${fade}"/><path d="M102 6 112 16 102 26 92 16Z" fill="${ink}"/></g>`,
  );
}

/** A sprig on either side, room for the title between them. */
function titleGround(): string {
  const canvas = new Canvas(480, 80);
  const sprig = (x: number, turn: number) => canvas.place(greens.leaves(canvas), x, 44, 0.62, turn);
  return canvas.finish(`${sprig(68, -90)}${sprig(412, 90)}`);
}

/** Behind the word for a credit score; the word on it is white. */
const scoreBadge = (light: string, deep: string) => {
  const canvas = new Canvas(132, 52);
  return canvas.finish(`<rect width="132" height="52" rx="26" fill="${canvas.linear([light, deep], 0)}"/>`);
};
/** Frame around the grade of a score, open in the middle. */
const scoreFrame = (ink: string) =>
  new Canvas(132, 52).finish(
    `<rect x="2.5" y="2.5" width="127" height="47" rx="23.5" fill="${ink}" fill-opacity=".1" stroke="${ink}" stroke-width="3"/>`,
  );

/** Marker over the end of a bar; the figure stands in it. */
const scorePin = () => {
  const canvas = new Canvas(136, 72);
  return canvas.finish(
    `<path d="M24 0H112a24 24 0 0 1 0 56H80L68 71 56 56H24A24 24 0 0 1 24 0Z" fill="${canvas.linear(['#ffe3dc', '#ffd0c6'])}"/>`,
  );
};

/** A level on the way up: a gold bead with a halo. */
const bead = (size: number) =>
  new Canvas(size, size).finish(
    xml`<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="#ffe6a8" fill-opacity=".35"/><circle cx="${size / 2}" cy="${size / 2}" r="${size * 0.28}" fill="#ffe6a8"/>`,
  );

/** The upright edge, bulging a little, before "all orders". */
const edge = () => {
  const canvas = new Canvas(29, 230);
  return canvas.finish(
    `<path d="M29 0C29 60 8 80 8 115S29 170 29 230" fill="none" stroke="${canvas.linear(['#e6e0dd00', '#e0d8d4 50%', '#e6e0dd00'])}" stroke-width="3"/>`,
  );
};

/** Around the card of the identity a member works in. */
const cardFrame = () =>
  new Canvas(702, 176, 'stretched').finish(
    '<rect x="2" y="2" width="698" height="172" rx="23" fill="none" stroke="#fb3c3f" stroke-width="4"/>',
  );

/** A step that is done, on a coloured ground. */
const tick = () =>
  new Canvas(88, 88).finish(
    xml`<circle cx="44" cy="44" r="44" fill="#fff"/>${outline('check', '#fb3c3f', 20, 20, 48, 3)}`,
  );

/** The ground of a small button. */
const pill = (light: string, deep: string) => {
  const canvas = new Canvas(160, 64);
  return canvas.finish(`<rect width="160" height="64" rx="32" fill="${canvas.linear([light, deep], 0)}"/>`);
};

/** Behind a place in a ranking, at the right edge of a coloured ground; the words on it are white. */
const rankBand = () =>
  new Canvas(280, 56, 'stretched').finish(
    '<path d="M280 0H28a28 28 0 0 0 0 56H280Z" fill="#12306b" fill-opacity=".35"/>',
  );

/** A wash of colour below the name of the step that is at hand. */
const stepGround = () => {
  const canvas = new Canvas(180, 52);
  return canvas.finish(
    `<rect y="26" width="180" height="20" rx="10" fill="${canvas.linear(['#ffd8d600', '#ffd8d6 50%', '#ffd8d600'], 0)}"/>`,
  );
};

const ornaments: Record<string, () => string> = {
  newuser_noget: () => pill('#fd5c52', '#fb3c3f'),
  newuser_get: () => pill('#ffb3a8', '#f78f88'),
  step_finished: tick,
  // The screens tint this one.
  order_menu_pop: () => pointer('#ffffff'),
  zq_cv_triangle: () => pointer('#ffffff'),
  storeauthguide_icon_guide: () => pointer(bubbleInk),
  storeauthguide_descbg: bubble,
  dialog_title: titleGround,
  vip_title_icon_left: () => flourish('#f0c76c', false),
  vip_title_icon_right: () => flourish('#f0c76c', true),
  // These two are named after the side they look to.
  xinsou_right: () => flourish('#f4504a', false),
  xinsou_left: () => flourish('#f4504a', true),
  credit_score_excellent: () => scoreBadge('#4fcf8b', '#1fa45a'),
  credit_score_good: () => scoreBadge('#ffc05c', '#f28a2e'),
  credit_score_bg_border_syou: () => scoreFrame('#27a862'),
  credit_score_bg_border_sliang: () => scoreFrame('#f28a2e'),
  credit_score_bg_border_scha: () => scoreFrame('#f0383b'),
  credit_score_location: scorePin,
  credit_score_bg_rank: rankBand,
  dyorderprogress_steptouchbg: stepGround,
  vip_headr_center_point: () => bead(48),
  vip_headr_center_subpoint: () => bead(28),
  person_tool_receive_all: edge,
  changeusertype_line: cardFrame,
};

/** Pointers, flourishes, frames and beads around what the screens write themselves. */
export function drawOrnament({file}: PictureName): string | undefined {
  const known = file.replace(/^credit_(excellent|good)$/, 'credit_score_$1');
  return Object.hasOwn(ornaments, known) ? ornaments[known]() : undefined;
}
