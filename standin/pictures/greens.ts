/*
 * Draws the greenery that other pictures put between flowers. Each branch is SVG text with its
 * foot at (0, 0) and negative y pointing up, so callers can turn and scale it around the foot. A
 * branch repeats one small shape or dot at several places and joins the copies into few paths, one
 * per colour.
 */
import {dots, moved} from './paths';
import type {Canvas} from './svg';
import {repeat, xml} from './svg';

/** Branches that grow upwards from (0, 0), about 100 long. */
type Branch = (canvas: Canvas) => string;

/** Round, silvery leaves in pairs: the left ones lie in the shade. */
const eucalyptus: Branch = () => {
  const leaf = 'M0 0C-13-3-15-19-3-23 10-25 14-8 0 0Z';
  // Starts at the leaf's own base, so the same moves put each vein on its leaf.
  const vein = 'M0 0L-2-17';
  // From the lowest pair to the highest the leaves shrink from 1 to 0.56 and turn from -62 to -38,
  // closer to the stem.
  const left = (shape: string) => repeat(5, i => moved(shape, 0, -18 - i * 18, 1 - i * 0.11, -62 + i * 6));
  const right = (shape: string) => repeat(5, i => moved(shape, 0, -23 - i * 18, 1 - i * 0.11, 58 - i * 5));
  return `<path d="M0 0C3-35-2-70 1-100" fill="none" stroke="#8a9a78" stroke-width="1.8"/><path d="${left(leaf)}" fill="#89a894"/><path d="${right(leaf)}${moved(leaf, 1, -96, 0.5, 4)}" fill="#a3bfaa"/><path d="${left(vein)}${right(vein)}" stroke="#dbe7dc" stroke-width=".8"/>`;
};

/** Long, deep green leaves, as they come with roses. */
const leaves: Branch = canvas => {
  const leaf = 'M0 0C-14-10-13-34 0-46 13-34 14-10 0 0Z';
  const vein = 'M0-2L0-40';
  const left = (shape: string) => moved(shape, 0, -22, 0.8, -58) + moved(shape, 0, -48, 0.9, -32);
  // The upper leaf starts at -52, is 46 long and leans by 20, so it ends near -95 and gives the
  // branch its length.
  const right = (shape: string) => moved(shape, 0, -30, 0.8, 56) + moved(shape, 0, -52, 1, 20);
  return `<path d="M0 0V-60" stroke="#4f7a48" stroke-width="2"/><path d="${left(leaf)}" fill="${canvas.linear(['#5f9253', '#3a683f'])}"/><path d="${right(leaf)}" fill="${canvas.linear(['#7da764', '#467a49'])}"/><path d="${left(vein)}${right(vein)}" stroke="#a9c98c" stroke-width=".9" stroke-opacity=".7"/>`;
};

/** A cloud of tiny white flowers. */
const babysBreath: Branch = () => {
  // Flat list of x, y, x, y: eleven flowers. The first seven get a stem, so the order matters.
  const tips = [-24, -78, -13, -92, 2, -100, 15, -90, 26, -76, -30, -62, 30, -60, -6, -80, 9, -78, -16, -68, 18, -66];
  const places = Array.from({length: tips.length / 2}, (_, i) => [tips[i * 2], tips[i * 2 + 1]] as const);
  const stems = places.slice(0, 7).map(([x, y]) => xml`M0-34Q${x * 0.3} ${y * 0.7} ${x} ${y}`);
  const row = (ink: string, width: number) => `<path d="${dots(places)}" stroke="${ink}" stroke-width="${width}"/>`;
  // Rim, petals and heart are the same dots, each narrower than the one below; in another order
  // the wide ones would cover the rest. Round line caps make them circles.
  return xml`<g fill="none" stroke-linecap="round"><path d="M0 0V-34${stems}" stroke="#9db48c" stroke-width=".9"/>${row('#d8c9b4', 8.4)}${row('#ffffff', 7.2)}${row('#f1e3bf', 2.6)}</g>`;
};

/** Slim arching blades. */
const grass: Branch = canvas => {
  const blade = 'M-2 0C-5-40-3-74 8-102 7-70 6-40 2 0Z';
  const tuft = moved(blade, 0, 0, 1, -14) + moved(blade, 0, 0, 0.9, 8) + moved(blade, 0, 0, 0.75, -30);
  return `<path d="${tuft}" fill="${canvas.linear(['#a6bf7a', '#5f8750'])}"/>`;
};

/** Purple spikes. */
const lavender: Branch = () => {
  // Dots alternate between -4 and 4; the eighth would fall on 4 and is set to 0 to crown the stem.
  const places = Array.from({length: 8}, (_, i) => [i === 7 ? 0 : i % 2 ? 4 : -4, -52 - i * 7] as const);
  return `<g stroke-linecap="round"><path d="M0 0V-96" stroke="#7f9a68" stroke-width="1.5"/><path d="${dots(places)}" stroke="#7d61b3" stroke-width="10"/><path d="${dots(places.map(([x, y]) => [x - 1, y - 1.5]))}" stroke="#a88fd6" stroke-width="6"/></g>`;
};

/**
 * Checks each entry as a Branch but keeps the exact keys, from which Green takes its names.
 */
export const greens = {eucalyptus, leaves, babysBreath, grass, lavender} satisfies Record<string, Branch>;
export type Green = keyof typeof greens;
