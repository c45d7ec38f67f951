import {bytesOf} from '../../src/util';
import {drawPicture} from '../pictures';
import {platform} from '../platform';
import {inBrowser} from './settings';
import {onForget} from './storage';

/** Copies that the app made, and films of this computer; the parts of a large file are never read for it. */
const files = new Map<string, Blob>();
/** Files that are gone for good. */
const removed = new Set<string>();
onForget(() => {
  files.clear();
  removed.clear();
});
/** Lets a file be found under an address of its own. */
export function keepBlob(blob: Blob, name = `file_${files.size + 1}`): string {
  const address = inBrowser ? URL.createObjectURL(blob) : `file:///phone/${name}`;
  files.set(address, blob);
  removed.delete(address);
  return address;
}

/** What the phone has under this path; fails when there is nothing. */
export async function blobAt(path: string): Promise<Blob> {
  if (removed.has(path)) throw new Error('文件不存在');
  const known = files.get(path);
  if (known) return known;
  // Sample pictures are drawn, so that what is written on them can be read.
  const isFilm = inBrowser && path.endsWith('.mp4');
  if (path.startsWith(platform.pictureBase) && !isFilm)
    return new Blob([drawPicture(path.slice(platform.pictureBase.length))]);
  const data = /^data:([^;,]*)(;base64)?,([^#]*)/s.exec(path);
  if (!data) return (await fetch(path)).blob();
  return new Blob([data[2] ? bytesOf(data[3]) : decodeURIComponent(data[3])], {type: data[1]});
}

export function removeBlob(path: string): void {
  files.delete(path);
  removed.add(path);
  if (path.startsWith('blob:')) URL.revokeObjectURL(path);
}
