import {drawFlowers} from './flowers';
import {drawIcon} from './icons';
import {PictureName} from './name';
import {drawTabIcon} from './tabIcons';

/** Draws the picture of this name as an SVG text: the same name always gives the same picture. */
export function drawPicture(text: string): string {
  const name = new PictureName(text);
  if (/^tab(bar)?_/.test(name.path)) return drawTabIcon(name);
  return drawIcon(name) ?? drawFlowers(name);
}
