// Draws the pictures that are built into the app, by the recipes of the picture host. With a part of a name only those:
//   node scripts/draw-images.mjs avatar
import {readFileSync, writeFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import {deflateSync} from 'node:zlib';
import {chromium} from 'playwright-core';
import {runnerImport} from 'vite';
import {chromiumPath} from './chromium.mjs';

const here = path => fileURLToPath(new URL(path, import.meta.url));
/**
 * The import lines of the index decide what is drawn, so a new picture has to be imported there
 * first. Without an argument the filter is an empty text, which every name includes.
 */
const names = [...readFileSync(here('../src/Img/index.ts'), 'utf8').matchAll(/from '\.\/(.+\.(?:png|jpg))'/g)]
  .map(match => match[1])
  .filter(name => name.includes(process.argv[2] ?? ''));
const recipes = await runnerImport(here('../standin/pictures/index.ts'), {configFile: false, logLevel: 'error'});

/** Small pictures keep every colour; larger ones are written with the 256 that suit them best. */
function encodePng(pixels, width, height) {
  // Four bytes a pixel, nothing lost; from 20,000 bytes on, the palette version is written
  // instead.
  const exact = pack(pixels, width, height, 4, 6, []);
  if (exact.length < 20000) return exact;
  const {palette, at} = reduceColours(pixels);
  const colours = chunk('PLTE', Buffer.from(palette.flatMap(colour => colour.slice(0, 3))));
  const alphas = chunk('tRNS', Buffer.from(palette.map(colour => colour[3])));
  return pack(at, width, height, 1, 3, [colours, alphas]);
}

/**
 * `size` is the bytes of a pixel and `kind` the PNG colour type: 4 and 6 for RGBA, 1 and 3 for a
 * palette. `extra` goes between the header and the data, where a palette has to stand.
 */
function pack(raw, width, height, size, kind, extra) {
  const stride = width * size;
  const rows = [];
  for (let y = 0; y < height; y++) {
    const at = (x, up) => (x < 0 || y < up ? 0 : raw[(y - up) * stride + x]);
    // The order is fixed by PNG: the place in this list is the filter type that a reader uses to
    // undo it. Nothing, left, above, and the mean of the two; beyond the left or top edge counts
    // as 0.
    const guesses = [() => 0, x => at(x - size, 0), x => at(x, 1), x => (at(x - size, 0) + at(x, 1)) >> 1];
    // Numbers of a palette say nothing about their neighbours.
    const tries = guesses.slice(0, kind === 3 ? 1 : 4).map((guess, type) => {
      // The fill puts the filter type into the row's first byte; the loop overwrites the rest.
      const row = Buffer.alloc(stride + 1, type);
      let cost = 0;
      for (let x = 0; x < stride; x++) {
        // The buffer keeps differences modulo 256: 3 − 5 is stored as 254 and costs 2, the smaller
        // way round. The row with the lowest sum is likely to compress best; on a tie the earlier
        // filter stays.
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
  head.set([8, kind, 0, 0, 0], 8);
  const data = chunk('IDAT', deflateSync(Buffer.concat(rows), {level: 9, memLevel: 9}));
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  return Buffer.concat([signature, chunk('IHDR', head), ...extra, data, chunk('IEND', Buffer.alloc(0))]);
}

/** Median cut: the box with the widest spread of colours is halved until there are 256. */
function reduceColours(pixels) {
  // One entry for each distinct RGBA value. The boxes share these same objects, so the `place` set
  // on them later is found again through this map.
  const seen = new Map();
  for (let i = 0; i < pixels.length; i += 4) {
    const key = pixels.readUInt32BE(i);
    const entry = seen.get(key);
    if (entry) entry.count++;
    else seen.set(key, {colour: [...pixels.subarray(i, i + 4)], count: 1});
  }
  const spread = entries => {
    const ranges = [0, 1, 2, 3].map(channel => {
      const values = entries.map(entry => entry.colour[channel]);
      // Not `Math.max(...values)`: a picture can have more colours than a call takes arguments.
      return values.reduce((a, b) => Math.max(a, b)) - values.reduce((a, b) => Math.min(a, b));
    });
    const channel = ranges.indexOf(Math.max(...ranges));
    const weight = entries.reduce((sum, entry) => sum + entry.count, 0);
    // The exponent keeps large areas from deciding alone: a range of 20 over 10,000 pixels needs
    // about 502, a range of 100 over one pixel 100.
    return {entries, channel, need: ranges[channel] * weight ** 0.35};
  };
  const boxes = [spread([...seen.values()])];
  while (boxes.length < 256) {
    const widest = boxes.reduce((best, box) => (box.need > best.need ? box : best));
    // Every box is down to a single colour, so the palette stays below 256 and exact.
    if (!widest.need) break;
    const sorted = widest.entries.sort((a, b) => a.colour[widest.channel] - b.colour[widest.channel]);
    const half = sorted.reduce((sum, entry) => sum + entry.count, 0) / 2;
    let cut = 0;
    // Cuts where half the pixels are reached, with at least one colour on each side: counts of 1,
    // 1 and 6 have the half at 4 and split into two colours and one.
    for (let sum = 0; cut < sorted.length - 1 && sum < half; cut++) sum += sorted[cut].count;
    boxes.splice(boxes.indexOf(widest), 1, spread(sorted.slice(0, cut)), spread(sorted.slice(cut)));
  }
  const palette = boxes.map(({entries}, place) => {
    const total = entries.reduce((sum, entry) => sum + entry.count, 0);
    for (const entry of entries) entry.place = place;
    return [0, 1, 2, 3].map(channel =>
      Math.round(entries.reduce((sum, entry) => sum + entry.colour[channel] * entry.count, 0) / total),
    );
  });
  const at = Buffer.alloc(pixels.length / 4);
  for (let i = 0; i < at.length; i++) at[i] = seen.get(pixels.readUInt32BE(i * 4)).place;
  return {palette, at};
}

/**
 * The size counts the data alone, while the CRC-32 covers the type as well. The last `>>> 0` makes
 * the sum unsigned, since `writeUInt32BE` throws on a negative number.
 */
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
  executablePath: chromiumPath(),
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
      // In pieces, because all the bytes at once would be too many arguments for one call. Base64
      // carries them out of the page as text.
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
