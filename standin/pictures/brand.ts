/*
 * Paints the app's own pictures as SVG text, from the logo to the soft picture for unknown names.
 * Each drawing function opens a Canvas, asks it for gradients and flowers while the body text is
 * put together, and hands that body to finish last. The petals come from one shared helper that
 * takes its paint as an attribute string, so the caller chooses between flat colour and gradient.
 * Flowers are picked by fixed names written here, while the abstract picture draws its choices
 * from the name it is given.
 */
import {arrangement, bow, recipeOf} from './arrangement';
import {mix, tints} from './colours';
import {line} from './lettering';
import {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/** The five petals of the app's sign, about 100 wide. */
export const sign = (paint: string) =>
  `<g ${paint}>${repeat(5, i => `<path d="M0-5C-22-16-25-43 0-49 25-43 22-16 0-5Z" transform="rotate(${i * 72})"/>`)}</g>`;

export function drawLogo(name: PictureName): string {
  const canvas = new Canvas(240, 240);
  // The test looks for these letters anywhere in the file name, so a new name that merely contains
  // "hy" turns green too. The deep tone returns in the flower's heart.
  const [light, deep] = /hy|zuriv/.test(name.file) ? ['#5fd0ae', '#1f9a66'] : ['#ff8f7c', '#f2383b'];
  return canvas.finish(
    xml`<rect width="240" height="240" rx="54" fill="${canvas.linear(
      [light, deep],
      55,
    )}"/><g transform="translate(120 124) scale(1.5)">${sign('fill="#fff" fill-opacity=".95"')}<circle r="13" fill="${deep}"/><path d="M-5-5H5L-5 5H5" fill="none" stroke="#fff" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round"/></g>`,
  );
}

/** The same, as the way to the daily sign-in. */
export function drawSignIn(): string {
  // The sign sits high and small: its petals end near 74 + 49 × 1.1 = 128, which leaves room for
  // the 82 high letters standing on y 216.
  const canvas = new Canvas(240, 240);
  const ground = canvas.linear(['#ff8f7c', '#f2383b'], 55);
  return canvas.finish(
    xml`<rect width="240" height="240" rx="54" fill="${ground}"/><g transform="translate(120 74) scale(1.1)">${sign('fill="#fff" fill-opacity=".95"')}<circle r="13" fill="#f2383b"/></g>${line('签到', 120, 216, 82, 190, 'text-anchor="middle" font-weight="700" fill="#fff"')}`,
  );
}

/** The first thing one sees: morning light, the name, and a field of flowers. */
export function drawLaunch(): string {
  const canvas = new Canvas(750, 1624, true);
  // One name object per seed supplies both the recipe and the random source, and the three bunches
  // share the launch canvas.
  const flowers = (seed: string, count: number, x: number, y: number, rx: number, ry: number) => {
    const name = new PictureName(seed);
    return arrangement(canvas, recipeOf(name), name.random, count, {x, y, rx, ry});
  };
  const brand = canvas.linear(['#ff6a5c', '#e02a37'], 60);
  // Later parts cover earlier ones, so the ground comes first and the red bunch, called last,
  // stands in front of the two pink ones.
  return canvas.finish(
    xml`<rect width="750" height="1624" fill="${canvas.linear(['#fff6f2', '#ffe9e2 55%', '#ffd3c9'])}"/><circle cx="375" cy="560" r="420" fill="${canvas.radial(
      ['#fff', '#ffffff00'],
      420,
      375,
      560,
    )}"/>
<g transform="translate(375 520) scale(1.9)">${sign(`fill="${brand}"`)}<circle r="12" fill="#fff3e2"/></g><text x="375" y="742" text-anchor="middle" font-family="Georgia,'Liberation Serif',serif" font-size="104" font-weight="700" letter-spacing="2" fill="#d92c39">Zinquo</text>${line('花艺人的交易网络', 375, 812, 32, 600, 'text-anchor="middle" letter-spacing="8" fill="#a3645c"')}
${flowers('launch/rose-pink-peony-white', 9, 110, 1420, 250, 170)}${flowers('launch/peony-pink-rose-peach', 9, 650, 1430, 250, 180)}${flowers('launch/rose-red-daisy-white', 13, 380, 1530, 280, 190)}`,
  );
}

/** The present that waits for newcomers; as a moving picture it nods. */
export function drawNewcomer(name: PictureName): string {
  const canvas = new Canvas(153, 204);
  const [shade, body, light] = tints.red;
  // Six values need six key times. The swing is over at .38, so the present rests for about 1.5 of
  // the 2.4 seconds. Without animation this is false, which a plain template literal would print
  // as a word; the xml tag has to receive it.
  const nod =
    name.animated &&
    '<animateTransform attributeName="transform" type="rotate" values="0 76 150;-5 76 150;5 76 150;-3 76 150;0 76 150;0 76 150" keyTimes="0;.08;.2;.3;.38;1" dur="2.4s" repeatCount="indefinite"/>';
  const flowers = new PictureName('newcomer/rose-pink-daisy-white');
  // Shadow and label stay outside the nodding group and keep still. The box is painted after the
  // flowers and hides their lower part. Its darkest tone lies halfway between body and shade:
  // #cf2b3c and #8f1226 give #af1f31.
  return canvas.finish(
    xml`<ellipse cx="76" cy="166" rx="56" ry="8" fill="#a02a2a" fill-opacity=".18"/><g>${nod}${arrangement(canvas, recipeOf(flowers), flowers.random, 7, {x: 76, y: 58, rx: 50, ry: 40})}<path d="M24 88H128V152a12 12 0 0 1-12 12H36a12 12 0 0 1-12-12Z" fill="${canvas.linear(
      [light, `${body} 50%`, mix(body, shade)],
      20,
    )}"/><rect x="16" y="76" width="120" height="24" rx="8" fill="${canvas.linear(
      ['#ff8d80', body],
      0,
    )}"/><path d="M68 76H84V164H68Z" fill="#ffe2a3"/>${bow(canvas, ['#e0a23c', '#ffd680', '#fff0c4'], 76, 80, 0.62)}</g><rect x="8" y="168" width="137" height="34" rx="17" fill="#fff"/><rect x="11" y="171" width="131" height="28" rx="14" fill="${canvas.linear(
      ['#ff8a5c', '#f0383b'],
      0,
    )}"/>${line('新人专区', 76.5, 192, 21, 110, 'text-anchor="middle" font-weight="700" fill="#fff"')}`,
  );
}

/** Holds the place of a picture that is on its way. */
export function drawPlaceholder(): string {
  // The heart repeats the ground's colour, so it looks like a hole; change both together.
  const canvas = new Canvas(300, 300, true);
  return canvas.finish(
    `<rect width="300" height="300" fill="#f5f2f0"/><g transform="translate(150 152) scale(1.15)">${sign('fill="#e9e2de"')}<circle r="10" fill="#f5f2f0"/></g>`,
  );
}

/** For names that nobody has a recipe for: leaves and petals in soft light. */
export function drawAbstract(name: PictureName): string {
  const canvas = new Canvas(400, 400, true);
  // Draws are taken in reading order, the palette first, so one more draw in between shifts what
  // the later ones get.
  const {random} = name;
  const [ground, far, near] = random.pick([
    ['#fdf1ec', '#f8cfc3', '#ee9f94'],
    ['#f0f5ee', '#c9dec9', '#93b99b'],
    ['#f4f0f9', '#d9cbec', '#b09bd6'],
    ['#fdf6e6', '#f6dfad', '#e3b769'],
    ['#edf4f9', '#c6dcec', '#92b7d6'],
  ]);
  // The leaf's foot is at 0 0 and its tip 180 above, so turning it swings the tip around the foot.
  const leaf = (tone: string) =>
    `<path d="M0 0C-44-40-40-130 0-180 40-130 44-40 0 0Z" fill="${canvas.linear([mix(tone, '#ffffff', 0.35), tone])}"/><path d="M0 0V-150" stroke="#fff" stroke-opacity=".5" stroke-width="2"/>`;
  // The spreads run from the outside in, which puts the middle leaf on top. A turn of 12 gives
  // -52, 76, -20, 44 and 12 degrees.
  const fan = (tone: string, x: number, y: number, size: number, turn: number) =>
    [-64, 64, -32, 32, 0].map(spread => canvas.place(leaf(tone), x, y, size, turn + spread)).join('');
  return canvas.finish(
    xml`<rect width="400" height="400" fill="${canvas.linear(['#ffffff', ground])}"/><circle cx="${random.between(120, 280)}" cy="130" r="86" fill="#fff" fill-opacity=".8"/><g opacity=".6">${fan(far, random.between(40, 110), 420, 1.5, 12)}${fan(far, random.between(290, 360), 430, 1.35, -14)}</g><g opacity=".85">${fan(near, random.between(150, 250), 440, 1.1, random.between(-10, 10))}</g><g transform="translate(${random.between(150, 250)} ${random.between(120, 160)}) scale(.9)">${sign(`fill="${near}"`)}<circle r="11" fill="#fff3d6"/></g>`,
  );
}
