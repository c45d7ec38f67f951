/*
 * Draws the code as a single path of unit squares, scaled to the wanted size.
 */
import QRCode from 'qrcode';
import type {PictureName} from './name';
import {Canvas} from './svg';

/** A code that phones can read, from (0, 0); it leads to the web app. */
export function qrCode(page: string, size: number): string {
  const {modules} = QRCode.create(`https://m.zinquo.example/${page}`, {errorCorrectionLevel: 'M'});
  let dots = '';
  for (let y = 0; y < modules.size; y++)
    for (let x = 0; x < modules.size; x++) if (modules.get(y, x)) dots += `M${x} ${y}h1v1h-1z`;
  // With 25 modules a side, a size of 352 gives a scale of 14.08.
  return `<path transform="scale(${size / modules.size})" d="${dots}" fill="#2b2326" shape-rendering="crispEdges"/>`;
}

/**
 * 24 + 352 + 24 fills the 400, leaving an even white margin.
 */
export const drawQrCode = (name: PictureName): string =>
  new Canvas(400, 400).finish(
    `<rect width="400" height="400" fill="#fff"/><g transform="translate(24 24)">${qrCode(name.file, 352)}</g>`,
  );
