import type {Canvas} from './svg';
import {repeat, xml} from './svg';

/** Shade, body and light of a petal. */
export type Tint = readonly [shade: string, body: string, light: string];

export const tints = {
  red: ['#8f1226', '#cf2b3c', '#ef6466'],
  pink: ['#d4617f', '#f29db0', '#fcd3da'],
  magenta: ['#b3274f', '#e05a7c', '#f79bb0'],
  white: ['#d9cdb8', '#f6efe2', '#fffdf8'],
  champagne: ['#c99a72', '#eccba6', '#fbe9d3'],
  peach: ['#dd7d5c', '#f7b091', '#fddcc8'],
  orange: ['#cf5312', '#f28a2e', '#fcbd6a'],
  yellow: ['#d98a0b', '#f8c334', '#fde58a'],
  purple: ['#6a3d98', '#a278c8', '#d6bceb'],
  blue: ['#4a67b5', '#86a4de', '#c9d9f6'],
  green: ['#7d9a4b', '#b9cf86', '#e3edc2'],
} as const satisfies Record<string, Tint>;

export type Colour = keyof typeof tints;

type Bloom = (canvas: Canvas, tint: Tint) => string;

/** A petal that grows from the middle upwards, widest near its round end. */
const petal = (length: number, width: number, waist = 0.3) =>
  xml`M0 0C${-width * waist} ${-length * 0.25} ${-width} ${-length * 0.98} 0 ${-length}C${width} ${-length * 0.98} ${width * waist} ${-length * 0.25} 0 0Z`;

/** Petals in a ring around the middle. */
const whorl = (canvas: Canvas, count: number, shape: string, turn = 0, jitter = 0) =>
  repeat(count, i => canvas.place(shape, 0, 0, 1 - (i % 3) * jitter, turn + (i * 360) / count));

/**
 * A full flower: the same whorl again and again, smaller and turned. The petals take their paint from outside, so that
 * flowers of several colours share them.
 */
function nested(
  canvas: Canvas,
  count: number,
  d: string,
  [shade, body, light]: Tint,
  layers: [size: number, turn: number][],
): string {
  const petals = whorl(canvas, count, `<path d="${d}"/>`);
  const fill = canvas.radial(
    [
      [0.28, shade],
      [0.72, body],
      [1, light],
    ],
    50,
  );
  const drawn = layers.map(([size, turn]) => canvas.place(petals, 0, 0, size, turn)).join('');
  return `<g fill="${fill}" stroke="${shade}" stroke-opacity=".36" stroke-width=".9">${drawn}</g>`;
}

const rose: Bloom = (canvas, tint) => {
  const [shade, body, light] = tint;
  const d = 'M0 0C-25-5-41-31-25-43-15-51-4-46 2-51 15-50 31-43 31-30 31-15 15-5 0 0Z';
  return `${nested(canvas, 5, d, tint, [
    [1, 0],
    [0.82, 38],
    [0.62, 10],
    [0.43, 50],
  ])}<circle r="10.5" fill="${body}"/><path d="M-9 3A9.5 9.5 0 0 1 6-7.5 8 8 0 0 0-6 5.5 7 7 0 0 0 7 4 9 9 0 0 1-9 3ZM-4 1A4.5 4.5 0 1 1 3.5 3.5 4 4 0 0 0-1-2Z" fill="${shade}"/><path d="M-7-3.5A8 8 0 0 1 3-8" fill="none" stroke="${light}" stroke-width="1.6" stroke-linecap="round"/>`;
};

const peony: Bloom = (canvas, tint) => {
  const d = 'M0 0C-23-10-33-35-21-44Q-15-51-8-46 0-55 8-46 16-51 21-43C32-33 23-10 0 0Z';
  return nested(canvas, 7, d, tint, [
    [1, 0],
    [0.84, 24],
    [0.66, 5],
    [0.48, 30],
    [0.3, 0],
  ]);
};

const sunflower: Bloom = (canvas, [shade, body, light]) => {
  const fill = canvas.radial(
    [
      [0.35, shade],
      [0.65, body],
      [1, light],
    ],
    50,
  );
  const ray = `<path d="${petal(50, 11, 0.6)}" fill="${fill}" stroke="${shade}" stroke-opacity=".3" stroke-width=".6"/>`;
  const seeds = canvas.radial(
    [
      [0, '#4a2c17'],
      [0.45, '#2f1a0e'],
      [0.8, '#6b3f1c'],
      [1, '#8a5a26'],
    ],
    21,
  );
  return xml`${whorl(canvas, 15, ray, 12, 0.04)}${whorl(canvas, 15, ray, 0, 0.05)}<circle r="21" fill="${seeds}"/><g fill="none" stroke="#c08638" stroke-width="2.1" stroke-linecap="round"><circle r="16.5" stroke-dasharray=".1 3.6"/><circle r="11" stroke-dasharray=".1 3.4"/></g>`;
};

const daisy: Bloom = (canvas, [shade, body, light]) => {
  const fill = canvas.radial(
    [
      [0.25, shade],
      [0.5, body],
      [1, light],
    ],
    50,
  );
  const ray = `<path d="${petal(49, 12, 0.5)}" fill="${fill}" stroke="${shade}" stroke-opacity=".4" stroke-width=".6"/>`;
  const button = canvas.radial(
    [
      [0, '#ffe07a'],
      [0.6, '#f6b93b'],
      [1, '#d98e1c'],
    ],
    14,
  );
  return `${whorl(canvas, 13, ray, 8, 0.05)}${whorl(canvas, 8, ray, 0, 0.08)}<circle r="14" fill="${button}"/><circle r="9" fill="none" stroke="#c97f14" stroke-width="1.8" stroke-dasharray=".1 3" stroke-linecap="round" stroke-opacity=".7"/>`;
};

const lily: Bloom = (canvas, [shade, body, light]) => {
  const fill = canvas.radial(
    [
      [0, '#b9c77a'],
      [0.25, shade],
      [0.55, body],
      [1, light],
    ],
    54,
  );
  const leaf = xml`<path d="M0 2C-14-8-22-30-9-45Q-4-49 1-56 4-48 10-44C23-28 14-8 0 2Z" fill="${fill}" stroke="${shade}" stroke-opacity=".5" stroke-width=".8"/><path d="M0-8V-44" stroke="${shade}" stroke-width="1.4" stroke-opacity=".6" stroke-linecap="round"/>`;
  const stamen = `<path d="M0 0C1-8 3-14 1-22" fill="none" stroke="#cfd9a0" stroke-width="1.5"/><ellipse cx="1" cy="-23" rx="3.6" ry="1.7" fill="#a8521c"/>`;
  return xml`${whorl(canvas, 3, leaf, 60)}${whorl(canvas, 3, leaf, 0)}${whorl(canvas, 6, stamen, 22)}<circle r="3" fill="#dfe8b4"/>`;
};

const tulip: Bloom = (canvas, [shade, body, light]) => {
  const inner = canvas.linear([body, shade]);
  const outer = canvas.linear([light, body, shade], 70);
  return xml`<path d="M-26 18C-34-12-22-40-14-46-4-34 4-34 14-46 22-40 34-12 26 18 18 34-18 34-26 18Z" fill="${inner}"/><path d="M0-50C16-34 18 10 0 30-18 10-16-34 0-50Z" fill="${body}"/><path d="M-32-34C-12-24 0 6 0 32-22 34-38 4-32-34Z" fill="${outer}"/><path d="M32-34C12-24 0 6 0 32 22 34 38 4 32-34Z" fill="${outer}"/><path d="M-27-24C-16-10-8 8-6 24M27-24C16-10 8 8 6 24" fill="none" stroke="${shade}" stroke-opacity=".3" stroke-width="1"/>`;
};

const hydrangea: Bloom = (canvas, [shade, body, light]) => {
  const d =
    'M0 0C-9-5-8-13 0-13 8-13 9-5 0 0 5-9 13-8 13 0 13 8 5 9 0 0 9 5 8 13 0 13-8 13-9 5 0 0-5 9-13 8-13 0-13-8-5-9 0 0Z';
  const floret = `<path d="${d}"/><circle r="1.8" fill="#fffbe0" stroke="none"/>`;
  // Three kinds of light on the ball: each is one group of florets, drawn from the rim to the middle.
  const part = (fill: string, from: number, to: number) =>
    `<g fill="${fill}">${repeat(to - from, k => {
      const i = to - 1 - k;
      const angle = i * 2.39996;
      const far = Math.min(38, 8.8 * Math.sqrt(i + 0.3));
      return canvas.place(floret, Math.cos(angle) * far, Math.sin(angle) * far, i > 12 ? 0.88 : 1, (i * 37) % 90);
    })}</g>`;
  const paint = `stroke="${shade}" stroke-opacity=".45" stroke-width=".8"`;
  return `<circle r="42" fill="${shade}"/><g ${paint}>${part(mix(shade, body, 0.65), 14, 24)}${part(body, 6, 14)}${part(mix(body, light, 0.7), 0, 6)}</g>`;
};

/** The colour between two others. */
export function mix(a: string, b: string, part = 0.5): string {
  const byte = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16);
  return `#${[0, 1, 2]
    .map(i =>
      Math.round(byte(a, i) * (1 - part) + byte(b, i) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

const carnation: Bloom = (canvas, tint) => {
  const d = 'M0 0C-20-12-30-34-27-43L-21-41-18-48-11-44-6-51 0-46 6-51 11-44 18-48 21-41 27-43C30-34 20-12 0 0Z';
  return nested(canvas, 6, d, tint, [
    [1, 0],
    [0.86, 28],
    [0.72, 8],
    [0.56, 40],
    [0.4, 15],
    [0.24, 45],
  ]);
};

const lisianthus: Bloom = (canvas, tint) => {
  const d = 'M0 0C-32-8-40-36-24-46Q-12-54 0-48 14-54 26-44C40-34 30-8 0 0Z';
  return `${nested(canvas, 4, d, tint, [
    [1, 0],
    [0.86, 42],
    [0.64, 12],
    [0.42, 50],
  ])}<circle r="7" fill="#cfdc8e"/><circle r="3" fill="#f3d36a"/>`;
};

const chrysanthemum: Bloom = (canvas, tint) =>
  nested(canvas, 16, 'M0 0C-6-16-9-40-3-49Q0-52 3-49C9-40 6-16 0 0Z', tint, [
    [1, 0],
    [0.82, 11],
    [0.62, 3],
    [0.42, 14],
    [0.24, 6],
  ]);

const gerbera: Bloom = (canvas, tint) => {
  const d = 'M0 0C-7-16-9-42-4-48Q0-52 4-48C9-42 7-16 0 0Z';
  const eye = canvas.radial(
    [
      [0, '#4b2a20'],
      [0.6, '#7a4526'],
      [1, '#e8b860'],
    ],
    13,
  );
  return `${nested(canvas, 17, d, tint, [
    [1, 0],
    [0.86, 10],
    [0.5, 4],
  ])}<circle r="13" fill="${eye}"/>`;
};

/** Baby's breath: a cloud of tiny flowers. */
const gypsophila: Bloom = (canvas, [shade, body, light]) => {
  const star = `<circle r="5.4" fill="${light}" stroke="${shade}" stroke-width=".7"/><circle r="2" fill="${body}" stroke="${shade}" stroke-width=".5"/>`;
  return `<circle r="42" fill="#c9d6bd" fill-opacity=".8"/>${repeat(34, i => {
    const far = 7.9 * Math.sqrt(i + 0.3);
    return canvas.place(star, Math.cos(i * 2.39996) * far, Math.sin(i * 2.39996) * far, 1 + (i % 3) * 0.24);
  })}`;
};

/** Heads of flowers, about 100 wide, around (0, 0). */
export const blooms = {
  rose,
  sunflower,
  daisy,
  lily,
  peony,
  tulip,
  hydrangea,
  carnation,
  lisianthus,
  chrysanthemum,
  gerbera,
  gypsophila,
} satisfies Record<string, Bloom>;
