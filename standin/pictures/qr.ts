import QRCode from 'qrcode';
import type {PictureName} from './name';
import {Canvas} from './svg';

/** A code that phones can read; it leads to the web app. */
export function drawQrCode(name: PictureName): string {
  const {modules} = QRCode.create(`https://m.zinquo.example/${name.file}`, {errorCorrectionLevel: 'M'});
  const canvas = new Canvas(400, 400);
  let dots = '';
  for (let y = 0; y < modules.size; y++)
    for (let x = 0; x < modules.size; x++) if (modules.get(y, x)) dots += `M${x} ${y}h1v1h-1z`;
  return canvas.finish(
    `<rect width="400" height="400" fill="#fff"/><path transform="translate(24 24) scale(${352 / modules.size})" d="${dots}" fill="#2b2326" shape-rendering="crispEdges"/>`,
  );
}
