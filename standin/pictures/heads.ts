/*
 * Draws three large head pictures: a podium, a dial and the ground of an invitation. Each function
 * opens its own canvas, takes gradient fills from it, and hands finish the shapes in painting
 * order, so what must stay on top is written last. A table ties whole file names to these
 * functions, and the exported lookup runs one only when its name is asked for. For other names it
 * returns undefined, which lets the caller try another recipe.
 */
import {wrapped} from './flowers';
import {outline} from './icons';
import {line} from './lettering';
import {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

/** A podium with its bouquets below the name of the list; the screen's own title stands above. */
function podium(): string {
  const canvas = new Canvas(750, 510);
  // Each row holds the place, the left edge, the height, the colour of the disc and the bouquet.
  // The blocks are 200 wide and stand edge to edge from 75 to 675, with the first place in the
  // middle.
  const steps = [
    [1, 275, 200, '#ffd257', 'rose-red'],
    [2, 75, 150, '#dfe6f2', 'rose-champagne'],
    [3, 475, 116, '#f0b184', 'tulip-pink'],
  ] as const;
  // Everything is measured from the floor at y 450. For place 1, with height 200, the block starts
  // at y 250, the bouquet's origin lies 150 higher at y 100, and the disc is centred at y 308. The
  // digit's baseline is 13 below that centre, because SVG text is placed by its baseline and not
  // by its middle.
  const drawn = steps.map(
    ([place, x, height, metal, flowers]) =>
      xml`<rect x="${x}" y="${450 - height}" width="200" height="${height}" fill="${canvas.linear(['#ffffff66', '#ffffff1f'])}"/><path d="M${x - 8} ${450 - height}h216v14h-216z" fill="#fff" fill-opacity=".75"/><g transform="translate(${x + 20} ${450 - height - 150}) scale(.4)">${wrapped(canvas, new PictureName(`podium/${flowers}`))}</g><circle cx="${x + 100}" cy="${450 - height + 58}" r="32" fill="${metal}"/>${line(String(place), x + 100, 450 - height + 71, 38, 40, 'text-anchor="middle" font-weight="800" fill="#8a4b1f"')}`,
  );
  const rays = repeat(12, i => xml`<path d="M0 0L-38-620H38Z" transform="translate(375 470) rotate(${i * 30})"/>`);
  return canvas.finish(
    xml`<rect width="750" height="510" fill="${canvas.linear(['#f94132', '#ff7a4d'])}"/><g fill="#fff" fill-opacity=".06">${rays}</g>${drawn.join('')}<rect y="450" width="750" height="60" fill="#d92f24" fill-opacity=".55"/>${outline('flower-2', '#ffffffb0', 40, 120, 84, 1.4)}${outline('flower', '#ffffffb0', 628, 130, 76, 1.4)}`,
  );
}

/** The dial of a check-up. It turns while the work is done; its middle is left to the screen. */
function dial(): string {
  const canvas = new Canvas(600, 600);
  // Sixty marks at 6 degrees each close the circle. Where i is a multiple of 5 the remainder is 0,
  // so the mark starts at 252 instead of 262 and comes out longer, twelve times in all.
  const marks = repeat(60, i => xml`<path d="M0-${i % 5 ? 262 : 252}V-274" transform="rotate(${i * 6})"/>`);
  return canvas.finish(
    xml`<circle cx="300" cy="300" r="296" fill="#fff" fill-opacity=".14"/><circle cx="300" cy="300" r="282" fill="#fff" fill-opacity=".2"/><g transform="translate(300 300)"><g stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-opacity=".8">${marks}</g><path d="M0-232A232 232 0 0 1 232 0" fill="none" stroke="#ffe27a" stroke-width="18" stroke-linecap="round"/><circle cx="232" r="15" fill="#fff"/><path d="M0 232A232 232 0 0 1-232 0" fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round" stroke-opacity=".55"/></g><circle cx="300" cy="300" r="206" fill="#fff"/>`,
  );
}

/** Behind an invitation: what it is about, and room for the texts below. */
function invitation(): string {
  const canvas = new Canvas(750, 1624, true);
  const parts = [
    ['store', 120],
    ['megaphone', 325],
    ['handshake', 530],
  ] as const;
  // Adding 50 centres the discs at x 170, 375 and 580, and the dashed path below runs from 170 to
  // 580. The discs are painted after it, so they hide the dashes behind the symbols. Change the
  // two together.
  const way = parts.map(
    ([symbol, x]) =>
      xml`<circle cx="${x + 50}" cy="318" r="40" fill="#fff"/>${outline(symbol, '#f0383b', x + 26, 294, 48, 1.8)}`,
  );
  return canvas.finish(
    xml`<rect width="750" height="1624" fill="${canvas.linear(['#fb4f4a', '#ff8a72 30%', '#ffe9e6 52%', '#ffe9e6'])}"/>${line('邀请同行，订单更多', 375, 180, 54, 660, 'text-anchor="middle" font-weight="800" fill="#fff"')}${line('一段介绍，让更多鲜花网找到您', 375, 236, 28, 660, 'text-anchor="middle" fill="#fff"')}<path d="M170 318H580" stroke="#fff" stroke-width="4" stroke-dasharray="10 10" stroke-opacity=".8"/>${way}`,
  );
}

/**
 * Keys must equal the file part of a name exactly. The lookup asks Object.hasOwn first, since a
 * plain index with "toString" would find the function inherited from Object.prototype and call it.
 */
const heads: Record<string, () => string> = {
  newrank_header: podium,
  blastorder_header: dial,
  invite_order_bg: invitation,
};

/** What stands at the head of a screen and is more than a ground. */
export const drawHead = ({file}: PictureName): string | undefined =>
  Object.hasOwn(heads, file) ? heads[file]() : undefined;
