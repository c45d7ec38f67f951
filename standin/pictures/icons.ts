import type {PictureName} from './name';
import {Canvas} from './svg';
import symbols from './symbols.json';

type Symbol = keyof typeof symbols;

const strokes = (symbol: Symbol) => symbols[symbol].replace(/'/g, '"');

/** A plain line icon; screens often tint it. */
function lineIcon(symbol: Symbol, colour: string, weight = 1.8): string {
  const canvas = new Canvas(72, 72);
  return canvas.finish(
    `<g transform="scale(3)" fill="none" stroke="${colour}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${strokes(symbol)}</g>`,
  );
}

export function drawIcon(name: PictureName): string | undefined {
  if (name.path === 'back') return lineIcon('chevron-left', '#333333', 2);
  if (name.path === 'back_white') return lineIcon('chevron-left', '#ffffff', 2);
  if (name.path === 'right_arrow') return lineIcon('chevron-right', '#bfbfbf', 2);
  if (name.path === 'icon_zhushi_orange') return lineIcon('info', '#f5822b', 2);
  if (name.path === 'icon_control_slider') {
    const canvas = new Canvas(60, 60);
    return canvas.finish(
      `<circle cx="30" cy="30" r="29" fill="#000" fill-opacity=".08"/><circle cx="30" cy="30" r="25" fill="#fff"/><circle cx="30" cy="30" r="9" fill="#FB3C3F"/>`,
    );
  }
  return undefined;
}
