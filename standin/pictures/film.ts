import {readFileSync} from 'node:fs';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {fileURLToPath} from 'node:url';
import {longFilm} from './longFilm';

/** Addresses of kept files end in ".png", whatever they hold. */
export const isFilm = (name: string) => /\.(mp4|webm|mov|m4v)(\.png)?$/i.test(name);

const films: Record<string, Buffer> = {};
const read = (name: string) =>
  (films[name] ??= readFileSync(fileURLToPath(new URL(`./${name}.webm`, import.meta.url))));

/** The last few, for players come back for further parts. */
const lengthened = new Map<string, Buffer>();
function lasting(seconds: string): Buffer {
  const made = lengthened.get(seconds) ?? longFilm(read('film'), Number(seconds));
  lengthened.set(seconds, made);
  if (lengthened.size > 4) lengthened.delete([...lengthened.keys()][0]!);
  return made;
}

/**
 * Every video address shows the same little film, a trial and the steps of a guide only its beginning, a lesson as long as its
 * name says. Players ask for parts of it when they jump.
 */
export function sendFilm(name: string, request: IncomingMessage, response: ServerResponse) {
  const seconds = /\bfilm-\d+-(\d{1,5})\./.exec(name)?.[1];
  const film = seconds ? lasting(seconds) : read(/\btrial\b|guide\//i.test(name) ? 'trial' : 'film');
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const start = Number(first ?? 0);
  const end = Math.min(Number(last || film.length - 1), film.length - 1);
  response.setHeader('Content-Type', 'video/webm');
  response.setHeader('Accept-Ranges', 'bytes');
  response.setHeader('Cache-Control', 'public, max-age=3600');
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Content-Length', Math.max(0, end - start + 1));
  if (first !== undefined) {
    response.statusCode = start < film.length ? 206 : 416;
    response.setHeader('Content-Range', `bytes ${start}-${end}/${film.length}`);
  }
  response.end(request.method === 'HEAD' ? undefined : film.subarray(start, end + 1));
}
