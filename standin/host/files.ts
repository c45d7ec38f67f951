import {fileName} from '../../src/util';
import {platform} from '../platform';
import {inTurn} from './inTurn';

const LONGEST_SIDE = 1080;

const read = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/** A file as a data address; large pictures are made smaller, since the browser has little room to keep them. */
export async function dataAddress(file: Blob): Promise<string> {
  if (!/^image\/(jpeg|png|webp)/.test(file.type)) return read(file);
  const picture = await createImageBitmap(file);
  const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.8);
}

/** Uploads a file of the phone. Sample pictures stand on the picture host already and are kept by their name. */
export async function keepFile(uri: string, name = ''): Promise<{url: string; file_name: string}> {
  if (uri.startsWith(platform.pictureBase))
    return {url: uri, file_name: uri.slice(platform.pictureBase.length).replace(/\.png.*$/, '')};
  const local = uri.startsWith('blob:') ? await dataAddress(await (await fetch(uri)).blob()) : uri;
  const given = name || (uri.startsWith('data:') ? '' : decodeURIComponent(fileName(uri)));
  return inTurn(() => platform.keepUpload(local, given));
}
