// Makes the little film that the picture host serves for every video address: bouquets of the picture host's own
// recipes, each coming slowly closer, and its beginning for those who may only try. Run it when it should show something else:
//   node scripts/draw-film.mjs
import {writeFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import {chromium} from 'playwright-core';
import {runnerImport} from 'vite';
import {chromiumPath} from './chromium.mjs';

const here = path => fileURLToPath(new URL(path, import.meta.url));
const scenes = ['rose-red-11', 'lily-white-9', 'sunflower-6', 'tulip-pink-20', 'hydrangea-blue-5', 'rose-champagne-19'];
/**
 * Six scenes of 5 seconds at 10 frames each second make 300 frames. Both the encoder in the page
 * and `webm` read these numbers.
 */
const film = {width: 640, height: 360, perSecond: 10, sceneSeconds: 5};
const trialSeconds = 10;

/** Runs in the browser, which has the encoder. */
async function encode(pictures, {width, height, perSecond, sceneSeconds}) {
  const images = await Promise.all(
    pictures.map(async svg => {
      const image = new Image();
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
      await image.decode();
      // The widest a picture is drawn is just under 640 × 1.08 = 691 pixels, so 900 is only ever
      // scaled down.
      return createImageBitmap(image, {resizeWidth: 900, resizeHeight: 900, resizeQuality: 'high'});
    }),
  );
  const frames = [];
  const encoder = new VideoEncoder({
    output(chunk) {
      const bytes = new Uint8Array(chunk.byteLength);
      chunk.copyTo(bytes);
      // Microseconds become the milliseconds that `webm` writes. The bytes become a plain array
      // because the result leaves the page as serialized data.
      frames.push({key: chunk.type === 'key', time: chunk.timestamp / 1000, bytes: [...bytes]});
    },
    error: console.error,
  });
  encoder.configure({codec: 'vp09.00.10.08', width, height, framerate: perSecond, bitrate: 60000});
  const context = new OffscreenCanvas(width, height).getContext('2d');
  const perScene = perSecond * sceneSeconds;
  for (let at = 0; at < images.length * perScene; at++) {
    const part = (at % perScene) / perScene;
    const scene = Math.floor(at / perScene);
    const draw = (image, zoom) => {
      // The side grows by up to 8% of the width over a scene: halfway, at 0.5, it is 640 × 1.04 =
      // 665.6. The square stays centred, and the canvas cuts off what stands out above and below.
      const side = width * (1 + zoom * 0.08);
      context.drawImage(image, (width - side) / 2, (height - side) / 2, side, side);
    };
    // The frame before may have ended with a partial alpha from the crossfade.
    context.globalAlpha = 1;
    draw(images[scene], part);
    // The last 7 of a scene's 50 frames blend in the next picture: frame 45 has part 0.9 and alpha
    // 0.33. It comes in at zoom 0, where its own scene starts, so nothing jumps; the last scene
    // fades into the first.
    if (part > 0.85) {
      context.globalAlpha = (part - 0.85) / 0.15;
      draw(images[(scene + 1) % images.length], 0);
    }
    const frame = new VideoFrame(context.canvas, {timestamp: (at * 1e6) / perSecond});
    // `webm` opens a cluster at each key frame, so every scene has to begin with one.
    encoder.encode(frame, {keyFrame: at % perScene === 0});
    frame.close();
  }
  // Chunks arrive through the callback; before this resolves, `frames` may lack the last ones.
  await encoder.flush();
  return frames;
}

// WebM: elements of an id, a size and a content, one within the other.
const number = (value, bytes) => {
  // Big-endian, in as few whole bytes as hold the value, or padded to `bytes`: 300 is `12c` and
  // becomes 01 2c; with 4 bytes, 00 00 01 2c.
  const text = value.toString(16);
  return Buffer.from(text.padStart(Math.max(bytes ?? 0, Math.ceil(text.length / 2)) * 2, '0'), 'hex');
};
/**
 * Numbers among the contents are written as whole numbers, so a fraction or a float has to come
 * through `float`. The size takes four bytes, whose first carries the marker bit 0x10 for that
 * length: 4 becomes 10 00 00 04. This holds for contents below 2^28 bytes.
 */
const element = (id, ...contents) => {
  const content = Buffer.concat(contents.map(part => (typeof part === 'number' ? number(part) : Buffer.from(part))));
  const size = number(content.length, 4);
  size[0] |= 0x10;
  return Buffer.concat([number(id), size, content]);
};
const float = value => {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(value);
  return bytes;
};

function webm(frames) {
  const {width, height, perSecond} = film;
  const head = element(0x1a45dfa3, element(0x4282, 'webm'), element(0x4287, 4), element(0x4285, 2));
  const duration = (frames.length * 1000) / perSecond;
  const info = element(
    0x1549a966,
    element(0x2ad7b1, 1000000),
    element(0x4489, float(duration)),
    element(0x4d80, 'zinquo'),
    element(0x5741, 'zinquo'),
  );
  const video = element(0xe0, element(0xb0, width), element(0xba, height));
  const track = element(0xae, element(0xd7, 1), element(0x73c5, 1), element(0x83, 1), element(0x86, 'V_VP9'), video);
  const tracks = element(0x1654ae6b, track);
  // A cluster for each scene, so that a player can jump to it.
  const clusters = [];
  // The first frame has to be a key frame, or there is no cluster to put it in.
  for (const {key, time, bytes} of frames) {
    if (key) clusters.push({time, blocks: []});
    const cluster = clusters.at(-1);
    const block = [
      Buffer.from([0x81]),
      number(time - cluster.time, 2),
      Buffer.from([key ? 0x80 : 0]),
      Buffer.from(bytes),
    ];
    cluster.blocks.push(element(0xa3, ...block));
  }
  const written = clusters.map(({time, blocks}) => element(0x1f43b675, element(0xe7, time), ...blocks));
  // Positions count from the start of the segment's content, where info, tracks and the cues
  // themselves come before the clusters. Times and positions have a fixed four bytes, so the
  // length of the cues does not depend on `start`: a first call with 0 measures them, the second
  // writes the real positions.
  const cuesAt = start => {
    let at = start;
    const points = clusters.map(({time}, i) => {
      const position = element(0xb7, element(0xf7, 1), element(0xf1, number(at, 4)));
      at += written[i].length;
      return element(0xbb, element(0xb3, number(time, 4)), position);
    });
    return element(0x1c53bb6b, ...points);
  };
  const before = info.length + tracks.length;
  const cues = cuesAt(before + cuesAt(0).length);
  return Buffer.concat([head, element(0x18538067, info, tracks, cues, ...written)]);
}

const {module: recipes} = await runnerImport(here('../standin/pictures/index.ts'), {
  configFile: false,
  logLevel: 'error',
});
const browser = await chromium.launch({
  executablePath: chromiumPath(),
  args: ['--no-sandbox'],
});
const page = await browser.newPage();
// Browsers encode for pages of a safe origin only.
await page.route('http://localhost/', route => route.fulfill({contentType: 'text/html', body: ''}));
await page.goto('http://localhost/');
const pictures = scenes.map(name => recipes.drawPicture(`flowers/${name}`));
/**
 * `encode` travels as source text, so it can use nothing of this module beyond its two arguments.
 */
const frames = await page.evaluate(`(${encode})(${JSON.stringify(pictures)}, ${JSON.stringify(film)})`);
await browser.close();
/**
 * The trial is the first 100 frames, two whole scenes. It needs no new encoding: a frame builds
 * only on earlier ones, and those are all kept.
 */
const films = {film: frames, trial: frames.slice(0, trialSeconds * film.perSecond)};
for (const [name, part] of Object.entries(films)) {
  const file = webm(part);
  writeFileSync(here(`../standin/pictures/${name}.webm`), file);
  console.log(`${name}: ${(file.length / 1024).toFixed(0)} KB, ${part.length / film.perSecond} seconds`);
}
