import type {Canvas} from './svg';
import {repeat, xml} from './svg';

/** Branches that grow upwards from (0, 0), about 100 long. */
type Branch = (canvas: Canvas) => string;

/** Round, silvery leaves in pairs. */
const eucalyptus: Branch = canvas => {
  const leaf = `<path d="M0 0C-13-3-15-19-3-23 10-25 14-8 0 0Z" fill="${canvas.linear(['#b9cfbd', '#7fa08c'])}"/><path d="M0 0L-2-17" stroke="#dbe7dc" stroke-width=".8"/>`;
  return xml`<path d="M0 0C3-35-2-70 1-100" fill="none" stroke="#8a9a78" stroke-width="1.8"/>${repeat(5, i => {
    const size = 1 - i * 0.11;
    const y = -18 - i * 18;
    return canvas.place(leaf, 0, y, size, -62 + i * 6) + canvas.place(leaf, 0, y - 5, size, 58 - i * 5);
  })}${canvas.place(leaf, 1, -96, 0.5, 4)}`;
};

/** Long, deep green leaves, as they come with roses. */
const leaves: Branch = canvas => {
  const leaf = `<path d="M0 0C-14-10-13-34 0-46 13-34 14-10 0 0Z" fill="${canvas.linear(
    ['#7da764', '#3f6f45'],
    60,
  )}"/><path d="M0-2V-40" stroke="#a9c98c" stroke-width=".9" stroke-opacity=".7"/>`;
  return xml`<path d="M0 0V-60" stroke="#4f7a48" stroke-width="2"/>${canvas.place(leaf, 0, -22, 0.8, -58)}${canvas.place(leaf, 0, -30, 0.8, 56)}${canvas.place(leaf, 0, -48, 0.9, -32)}${canvas.place(leaf, 0, -52, 1, 20)}`;
};

/** A cloud of tiny white flowers. */
const babysBreath: Branch = canvas => {
  const dot = '<circle r="3.4" fill="#fff" stroke="#d8c9b4" stroke-width=".6"/><circle r="1.2" fill="#f1e3bf"/>';
  const tips = [
    [-24, -78],
    [-13, -92],
    [2, -100],
    [15, -90],
    [26, -76],
    [-30, -62],
    [30, -60],
    [-6, -80],
    [9, -78],
    [-16, -68],
    [18, -66],
  ] as const;
  const stems = tips.slice(0, 7).map(([x, y]) => xml`M0-34Q${x * 0.3} ${y * 0.7} ${x} ${y}`);
  return xml`<path d="M0 0V-34${stems}" fill="none" stroke="#9db48c" stroke-width=".9"/>${tips.map(([x, y], i) => canvas.place(dot, x, y, i % 3 ? 1 : 1.25))}`;
};

/** Slim arching blades. */
const grass: Branch = canvas => {
  const blade = `<path d="M-2 0C-5-40-3-74 8-102 7-70 6-40 2 0Z" fill="${canvas.linear(['#a6bf7a', '#5f8750'])}"/>`;
  return canvas.place(blade, 0, 0, 1, -14) + canvas.place(blade, 0, 0, 0.9, 8) + canvas.place(blade, 0, 0, 0.75, -30);
};

/** Purple spikes. */
const lavender: Branch = canvas => {
  const bud = `<ellipse rx="3.6" ry="5.4" fill="${canvas.linear(['#b9a0e0', '#7d61b3'])}"/>`;
  return `<path d="M0 0V-96" stroke="#7f9a68" stroke-width="1.5"/>${repeat(7, i => canvas.place(bud, i % 2 ? 4 : -4, -52 - i * 7, 1, i % 2 ? 28 : -28))}${canvas.place(bud, 0, -102)}`;
};

export const greens = {eucalyptus, leaves, babysBreath, grass, lavender} satisfies Record<string, Branch>;
export type Green = keyof typeof greens;
