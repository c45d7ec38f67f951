/*
 * Draws a small shop page: a coloured head with name and promise, and below it cards with a
 * bouquet, name, price and plus sign. The bouquets are drawn on the page's own canvas, from a
 * PictureName made of the path in goods.
 */
import {wrapped} from './flowers';
import {line} from './lettering';
import {PictureName} from './name';
import {Canvas, repeat, xml} from './svg';

const goods = [
  ['flowers/rose-red-11', '红玫瑰11枝', '¥168'],
  ['flowers/sunflower-5', '向日葵5枝', '¥98'],
  ['flowers/peony-pink-7', '粉芍药7枝', '¥228'],
  ['flowers/tulip-yellow-9', '郁金香9枝', '¥139'],
] as const;

/** A florist's micro-store, as her customers see it. */
export function drawMicroStore(): string {
  const canvas = new Canvas(375, 533);
  const shelf = repeat(goods.length, at => {
    const [flowers, name, price] = goods[at]!;
    // Two columns at x 14 and 192, rows at y 150 and 340. The second row ends at 520 of 533, so a
    // fifth article would start at 530 and fall off the page.
    const [x, y] = [14 + (at % 2) * 178, 150 + Math.floor(at / 2) * 190];
    return xml`<rect x="${x}" y="${y}" width="169" height="180" rx="10" fill="#fff"/><g transform="translate(${x + 32} ${y + 8}) scale(.27)">${wrapped(canvas, new PictureName(flowers))}</g>${line(name, x + 12, y + 140, 14, 145, 'fill="#333"')}${line(price, x + 12, y + 164, 16, 80, 'font-weight="700" fill="#f0383b"')}<circle cx="${x + 148}" cy="${y + 158}" r="11" fill="#f0383b"/><path d="M${x + 143} ${y + 158}h10M${x + 148} ${y + 153}v10" stroke="#fff" stroke-width="2"/>`;
  });
  return canvas.finish(
    xml`<rect width="375" height="533" fill="#f6f3f0"/><rect width="375" height="130" fill="${canvas.linear(['#fb3c3f', '#fd7c72'], 20)}"/>${line('云雀花店', 20, 56, 22, 200, 'font-weight="700" fill="#fff"')}${line('今日新鲜，同城两小时送达', 20, 88, 14, 260, 'fill="#ffe6e2"')}${shelf}`,
  );
}
