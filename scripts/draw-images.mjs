// Draws the pictures that are built into the phone app (src/Img), which cannot show SVG, from the picture host's
// recipes. Run it when a recipe or the list of imports in src/Img/index.ts has changed:
//   node scripts/draw-images.mjs [part of a file name]
import {execFileSync} from 'node:child_process';
import {readFileSync, writeFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import {deflateSync} from 'node:zlib';
import {chromium} from 'playwright-core';
import {runnerImport} from 'vite';

const here = path => fileURLToPath(new URL(path, import.meta.url));
const names = [...readFileSync(here('../src/Img/index.ts'), 'utf8').matchAll(/from '\.\/(.+\.(?:png|jpg))'/g)]
  .map(match => match[1])
  .filter(name => name.includes(process.argv[2] ?? ''));
const recipes = await runnerImport(here('../standin/pictures/index.ts'), {configFile: false, logLevel: 'error'});

/** PNG with the filter that suits each row best, packed as tightly as it goes: half of what the browser writes. */
function encodePng(pixels, width, height) {
  const opaque = pixels.every((value, i) => i % 4 < 3 || value === 255);
  const size = opaque ? 3 : 4;
  const stride = width * size;
  const raw = opaque ? pixels.filter((_, i) => i % 4 < 3) : pixels;
  const rows = [];
  for (let y = 0; y < height; y++) {
    const at = (x, up) => (x < 0 || y < up ? 0 : raw[(y - up) * stride + x]);
    const filters = [
      () => 0,
      x => at(x - size, 0),
      x => at(x, 1),
      x => (at(x - size, 0) + at(x, 1)) >> 1,
      x => {
        const [a, b, c] = [at(x - size, 0), at(x, 1), at(x - size, 1)];
        const [pa, pb, pc] = [Math.abs(b - c), Math.abs(a - c), Math.abs(a + b - 2 * c)];
        return pa <= pb && pa <= pc ? a : pb <= pc ? b : c;
      },
    ];
    const tries = filters.map((guess, type) => {
      const row = Buffer.alloc(stride + 1, type);
      let cost = 0;
      for (let x = 0; x < stride; x++) {
        row[x + 1] = raw[y * stride + x] - guess(x);
        cost += Math.min(row[x + 1], 256 - row[x + 1]);
      }
      return {row, cost};
    });
    rows.push(tries.reduce((best, one) => (one.cost < best.cost ? one : best)).row);
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, opaque ? 2 : 6, 0, 0, 0], 8);
  const data = deflateSync(Buffer.concat(rows), {level: 9, memLevel: 9});
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  return Buffer.concat([signature, chunk('IHDR', head), chunk('IDAT', data), chunk('IEND', Buffer.alloc(0))]);
}

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const size = Buffer.alloc(4);
  size.writeUInt32BE(data.length);
  let sum = ~0;
  for (const byte of body) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  const check = Buffer.alloc(4);
  check.writeUInt32BE(~sum >>> 0);
  return Buffer.concat([size, body, check]);
}

const browser = await chromium.launch({
  executablePath: execFileSync('which', ['chromium']).toString().trim(),
  args: ['--no-sandbox'],
});
const page = await browser.newPage();
let total = 0;
for (const name of names) {
  const svg = recipes.module.drawPicture(name);
  const drawn = await page.evaluate(
    async ([markup, jpeg]) => {
      const image = new Image();
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(markup)}`;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), {width: image.width, height: image.height});
      const context = canvas.getContext('2d');
      context.drawImage(image, 0, 0);
      if (jpeg) return {jpeg: canvas.toDataURL('image/jpeg', 0.86).split(',')[1]};
      const {data, width, height} = context.getImageData(0, 0, canvas.width, canvas.height);
      let pixels = '';
      for (let i = 0; i < data.length; i += 8192) pixels += String.fromCharCode(...data.subarray(i, i + 8192));
      return {pixels: btoa(pixels), width, height};
    },
    [svg, name.endsWith('.jpg')],
  );
  const file = drawn.jpeg
    ? Buffer.from(drawn.jpeg, 'base64')
    : encodePng(Buffer.from(drawn.pixels, 'base64'), drawn.width, drawn.height);
  writeFileSync(here(`../src/Img/${name}`), file);
  total += file.length;
  console.log(`${(file.length / 1024).toFixed(1).padStart(7)} KB  ${name}`);
}
await browser.close();
console.log(`${(total / 1024).toFixed(1).padStart(7)} KB in ${names.length} pictures`);
