/*
 * Draws single flower heads as SVG markup around (0, 0), leaving place, scale and turn to the
 * caller. Most species are stacks of one petal whorl built by nested, with a centre of their own
 * on top where they need one. Lily, tulip, hydrangea and gypsophila have shapes that such a stack
 * cannot give and are built separately. A tint is always read as shade, body and light, in that
 * order.
 */
import {mix, type Tint} from './colours';
import {around, dots, spread} from './paths';
import type {Canvas} from './svg';

type Bloom = (canvas: Canvas, tint: Tint) => string;

/**
 * Size is a scale on the whorl and turn is in degrees. The layers are painted in list order, so
 * the largest must come first or it would hide the rest.
 */
type Layer = [size: number, turn: number];

/**
 * A full flower: the same whorl of petals again and again, smaller and turned. A petal's outline is left open where its
 * neighbour covers it, so that a whorl is a single path. The paint comes from outside: flowers of several colours share
 * their petals.
 */
function nested(canvas: Canvas, count: number, petal: string, [shade, body, light]: Tint, layers: Layer[]): string {
  // The petals in use start at the rim and end at (0, 0), or are closed there, so the copies meet
  // in the middle. Filling closes an open petal with a straight line, while its stroke stays open.
  const whorl = `<path d="${around(count, petal)}"/>`;
  const fill = canvas.radial([`${shade} 28%`, `${body} 72%`, light], 50);
  const drawn = layers.map(([size, turn]) => canvas.place(whorl, 0, 0, size, turn)).join('');
  return `<g fill="${fill}" stroke="${shade}" stroke-opacity=".4" stroke-width=".9">${drawn}</g>`;
}

/** Layers from their sizes, each turned against the one below. */
const layers = (turn: number, ...sizes: number[]): Layer[] => sizes.map((size, i) => [size, i * turn]);

/**
 * The turn between layers is about half the angle between petals, so each layer covers the gaps of
 * the one below: five petals stand 72 degrees apart and the turn is 38. The other layered flowers
 * follow the same rule, such as 24 degrees for the peony's seven petals and 15 for the daisy's
 * twelve.
 */
const rose: Bloom = (canvas, tint) => {
  const [shade, body, light] = tint;
  const petal = 'M-25-43C-15-51-4-46 2-51 15-50 31-43 31-30 31-15 15-5 0 0';
  const heart =
    'M-9 3A9.5 9.5 0 0 1 6-7.5 8 8 0 0 0-6 5.5 7 7 0 0 0 7 4 9 9 0 0 1-9 3ZM-4 1A4.5 4.5 0 1 1 3.5 3.5 4 4 0 0 0-1-2Z';
  // The disc hides the point where the petals meet, and the swirl and the light arc on it suggest
  // a rolled bud.
  return `${nested(canvas, 5, petal, tint, layers(38, 1, 0.82, 0.62, 0.43))}<circle r="10.5" fill="${body}"/><path d="${heart}" fill="${shade}"/><path d="M-7-3.5A8 8 0 0 1 3-8" fill="none" stroke="${light}" stroke-width="1.6" stroke-linecap="round"/>`;
};

const peony: Bloom = (canvas, tint) =>
  nested(
    canvas,
    7,
    'M-21-44Q-15-51-8-46 0-55 8-46 16-51 21-43C32-33 23-10 0 0',
    tint,
    layers(24, 1, 0.84, 0.66, 0.48, 0.3),
  );

const carnation: Bloom = (canvas, tint) =>
  nested(
    canvas,
    6,
    'M-27-43L-21-41-18-48-11-44-6-51 0-46 6-51 11-44 18-48 21-41 27-43C30-34 20-12 0 0',
    tint,
    layers(28, 1, 0.86, 0.72, 0.56, 0.4, 0.24),
  );

/**
 * The centre keeps its green and yellow whatever the tint is.
 */
const lisianthus: Bloom = (canvas, tint) =>
  `${nested(canvas, 4, 'M-24-46Q-12-54 0-48 14-54 26-44C40-34 30-8 0 0', tint, layers(42, 1, 0.86, 0.64, 0.42))}<circle r="7" fill="#cfdc8e"/><circle r="3" fill="#f3d36a"/>`;

const chrysanthemum: Bloom = (canvas, tint) =>
  nested(canvas, 16, 'M-3-49Q0-52 3-49C9-40 6-16 0 0', tint, layers(11, 1, 0.82, 0.62, 0.42, 0.24));

const gerbera: Bloom = (canvas, tint) => {
  const eye = canvas.radial(['#4b2a20', '#7a4526 60%', '#e8b860'], 13);
  return `${nested(canvas, 17, 'M-4-48Q0-52 4-48C9-42 7-16 0 0', tint, layers(10, 1, 0.86, 0.5))}<circle r="13" fill="${eye}"/>`;
};

const sunflower: Bloom = (canvas, tint) => {
  const seeds = canvas.radial(['#4a2c17', '#2f1a0e 45%', '#6b3f1c 80%', '#8a5a26'], 21);
  // Dashes of 0.1 with round caps turn into dots as wide as the stroke. On the outer ring, 104
  // units long, a dot every 3.7 units makes about 28 seeds.
  return `${nested(canvas, 15, 'M-3-47Q0-53 3-47C14-36 8-13 0 0', tint, layers(12, 1, 0.94))}<circle r="21" fill="${seeds}"/><g fill="none" stroke="#c08638" stroke-width="2.1" stroke-linecap="round"><circle r="16.5" stroke-dasharray=".1 3.6"/><circle r="11" stroke-dasharray=".1 3.4"/></g>`;
};

const daisy: Bloom = (canvas, tint) => {
  const button = canvas.radial(['#ffe07a', '#f6b93b 60%', '#d98e1c'], 14);
  // Daisy petals are narrow and leave gaps, so their outlines are closed, unlike those of the
  // fuller flowers.
  return `${nested(canvas, 12, 'M0 0C-5-15-10-42-4-48Q0-52 4-48C10-42 5-15 0 0Z', tint, layers(15, 1, 0.9))}<circle r="14" fill="${button}"/><circle r="9" fill="none" stroke="#c97f14" stroke-width="1.8" stroke-dasharray=".1 3" stroke-linecap="round" stroke-opacity=".7"/>`;
};

const lily: Bloom = (canvas, [shade, body, light]) => {
  const fill = canvas.radial(['#b9c77a', `${shade} 25%`, `${body} 55%`, light], 54);
  // Three petals and their midribs in one path. The midrib is a bare line, so only the stroke
  // shows it. The path is placed twice, first turned by 60 degrees and then straight, so three
  // petals lie over the other three.
  const petals = `<path d="${around(3, 'M0 2C-14-8-22-30-9-45Q-4-49 1-56 4-48 10-44C23-28 14-8 0 2Z')}${around(3, 'M0-8L0-44')}" fill="${fill}" stroke="${shade}" stroke-opacity=".5"/>`;
  // Filaments and anthers must be given the same last argument, 22, to stay joined: a filament
  // ends at (1, -22), and its anther runs from -2 to 4 just beyond it.
  return `${canvas.place(petals, 0, 0, 1, 60)}${canvas.place(petals, 0, 0)}<g fill="none" stroke-linecap="round"><path d="${around(6, 'M0 0C1-8 3-14 1-22', 22)}" stroke="#cfd9a0" stroke-width="1.5"/><path d="${around(6, 'M-2-23L4-23', 22)}" stroke="#a8521c" stroke-width="3.4"/></g><circle r="3" fill="#dfe8b4"/>`;
};

/**
 * Seen from the side, unlike the other heads: back petals first, then the middle one, then the two
 * outer ones that wrap around it. It has a top and a foot, so whoever places it should tilt it
 * only a little.
 */
const tulip: Bloom = (canvas, [shade, body, light]) => {
  const inner = canvas.linear([body, shade]);
  const outer = canvas.linear([light, body, shade], 70);
  return `<path d="M-26 18C-34-12-22-40-14-46-4-34 4-34 14-46 22-40 34-12 26 18 18 34-18 34-26 18Z" fill="${inner}"/><path d="M0-50C16-34 18 10 0 30-18 10-16-34 0-50Z" fill="${body}"/><path d="M-32-34C-12-24 0 6 0 32-22 34-38 4-32-34Z" fill="${outer}"/><path d="M32-34C12-24 0 6 0 32 22 34 38 4 32-34Z" fill="${outer}"/><path d="M-27-24C-16-10-8 8-6 24M27-24C16-10 8 8 6 24" fill="none" stroke="${shade}" stroke-opacity=".3"/>`;
};

/** A ball of four-petalled florets, lit from above. */
const hydrangea: Bloom = (canvas, [shade, body, light]) => {
  const floret = `<path d="${around(4, 'M0 0C-9-5-8-13 0-13 8-13 9-5 0 0Z')}"/>`;
  // The three slices below, 0 to 5, 5 to 12 and 12 to 20, must together cover these 20 places.
  // Change the number here and the slices have to follow.
  const places = spread(20, 9.2, 38);
  // Drawn from the rim to the middle, in three kinds of light.
  const part = (fill: string, from: number, to: number) => {
    // Adding from keeps the count running across the slices. Floret 12 is turned by 12 * 37 % 90 =
    // 84 degrees; 90 is enough, since a floret with four petals looks the same after a quarter
    // turn.
    const florets = places.slice(from, to).map(([x, y], i) => canvas.place(floret, x, y, 1, ((from + i) * 37) % 90));
    // Reversed, so that within a slice, too, the inner florets cover the outer ones.
    return `<g fill="${fill}">${florets.reverse().join('')}</g>`;
  };
  const ball = `${part(mix(shade, body, 0.65), 12, 20)}${part(body, 5, 12)}${part(mix(body, light, 0.7), 0, 5)}`;
  return `<circle r="42" fill="${shade}"/><g stroke="${shade}" stroke-opacity=".45" stroke-width=".8">${ball}</g><path d="${dots(places)}" stroke="#fffbe0" stroke-width="3.6" stroke-linecap="round"/>`;
};

/** Baby's breath: a cloud of tiny flowers. */
const gypsophila: Bloom = (_, [shade, body, light]) => {
  const places = dots(spread(36, 7.7));
  // One set of points is stroked three times, each time narrower: 13.2 in shade, 11.8 in light and
  // 4 for the eye. The first stays visible as a rim 0.7 wide, so the order of the calls matters.
  const row = (ink: string, width: number) => `<path d="${places}" stroke="${ink}" stroke-width="${width}"/>`;
  return `<circle r="42" fill="#c9d6bd" fill-opacity=".8"/><g stroke-linecap="round">${row(shade, 13.2)}${row(light, 11.8)}${row(mix(body, shade), 4)}</g>`;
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
