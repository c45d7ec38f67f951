/** The ids of WebM's elements that change with a film's length. */
const DURATION = Buffer.from('4489', 'hex');
const CUES = Buffer.from('1c53bb6b', 'hex');
const CLUSTER = Buffer.from('1f43b675', 'hex');

/**
 * Takes whole numbers from 0 up. The padding widens but does not cut, so a value too big for the
 * length makes a longer buffer.
 */
const bytes = (value: number, length: number) => Buffer.from(value.toString(16).padStart(length * 2, '0'), 'hex');
/** Sizes stand in four bytes, as `scripts/draw-film.mjs` writes them. */
const element = (id: string, ...contents: Buffer[]): Buffer => {
  const content = Buffer.concat(contents);
  const size = bytes(content.length, 4);
  // This bit marks a size of four bytes and leaves 28 bits for the number: 5 is written as 10 00
  // 00 05.
  size[0]! |= 0x10;
  return Buffer.concat([Buffer.from(id, 'hex'), size, content]);
};

/** The same film again and again, until it is as long as asked. */
export function longFilm(film: Buffer, seconds: number): Buffer {
  const cues = film.indexOf(CUES);
  // A copy, so that writing the new duration further down leaves the caller's film as it was.
  const head = Buffer.from(film.subarray(0, cues));
  const duration = head.indexOf(DURATION) + DURATION.length + 4;
  const length = head.readDoubleBE(duration);
  // Each scene is a cluster, which begins with its time.
  const scenes: {time: number; blocks: Buffer}[] = [];
  for (let at = film.indexOf(CLUSTER); at >= 0 && at < film.length; ) {
    const end = at + 8 + (film.readUInt32BE(at + 4) & 0x0fffffff);
    const timeSize = film.readUInt32BE(at + 9) & 0x0fffffff;
    scenes.push({
      time: film.readUIntBE(at + 13, timeSize),
      blocks: film.subarray(at + 13 + timeSize, end),
    });
    at = end;
  }
  const wanted = seconds * 1000;
  const clusters: {time: number; written: Buffer}[] = [];
  // With a length of 4000 and scenes at 0 and 2000, ten seconds give clusters at 0, 2000, 4000,
  // 6000 and 8000; 10000 is dropped. The length must be above 0, or the rounds would not end.
  for (let round = 0; round * length < wanted; round++)
    for (const {time, blocks} of scenes) {
      const now = round * length + time;
      if (now < wanted) clusters.push({time: now, written: element('1f43b675', element('e7', bytes(now, 4)), blocks)});
    }
  head.writeDoubleBE(wanted, duration);
  const segment = head.lastIndexOf(Buffer.from('18538067', 'hex'));
  const before = head.subarray(segment + 8);
  const cuesFrom = (start: number) => {
    let at = start;
    const points = clusters.map(({time, written}) => {
      const point = element(
        'bb',
        element('b3', bytes(time, 4)),
        element('b7', element('f7', bytes(1, 1)), element('f1', bytes(at, 4))),
      );
      at += written.length;
      return point;
    });
    return element('1c53bb6b', ...points);
  };
  // Positions count from the start of the segment's content, and the index itself lies ahead of
  // the clusters. Its numbers have fixed widths, so a trial run from 0 already has the final size:
  // 8 bytes and 34 per cluster, 178 for five.
  const index = cuesFrom(before.length + cuesFrom(0).length);
  return Buffer.concat([
    head.subarray(0, segment),
    element('18538067', before, index, ...clusters.map(({written}) => written)),
  ]);
}
