import {NativeModules} from 'react-native';
import type {HostFilesApi, HostMediaApi, PickedDocument, PickerFailure, TakenPicture} from '../../src/host/files';
import {drawPicture} from '../pictures';
import {platform} from '../platform';
import {addToAlbum, album, pickFiles} from './album';
import {pickFromAlbum} from './media';
import {isOnline} from './network';
import {outcomes} from './outcomes';
import {isAllowed} from './permissions';
import {inBrowser} from './settings';
import {cameraSheet} from './sheets/AlbumSheet';
import {onForget} from './storage';
import {ask} from './surfaces';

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
  const data = /^data:([^;,]*)(;base64)?,(.*)$/s.exec(path);
  if (!data) return (await fetch(path)).blob();
  const text = data[2] ? atob(data[3]) : decodeURIComponent(data[3]);
  return new Blob([Uint8Array.from(text, letter => letter.charCodeAt(0))], {type: data[1]});
}

export async function base64Of(blob: Blob): Promise<string> {
  let text = '';
  for (const byte of new Uint8Array(await blob.arrayBuffer())) text += String.fromCharCode(byte);
  return btoa(text);
}

export const phoneFiles: HostFilesApi = {
  size: path =>
    blobAt(path).then(
      ({size}) => size,
      () => -1,
    ),
  readBase64: async path => base64Of(await blobAt(path)),
  cut: async (path, start, end, name) => keepBlob((await blobAt(path)).slice(start, end), name),
  copyFromAlbum: async (url, name) => keepBlob(await blobAt(url), name),
  async remove(path) {
    files.delete(path);
    removed.add(path);
    if (path.startsWith('blob:')) URL.revokeObjectURL(path);
  },
  async clearCache() {},
};

const failure = (code: PickerFailure) => Object.assign(new Error(code), {code});
const picture = ({url, width = 1080, height = 1080}: {url: string; width?: number; height?: number}): TakenPicture => ({
  path: url,
  width,
  height,
});

/** Documents that lie on the phone, by what they may be asked for as. */
const documents: Record<string, {name: string; content: string}> = {
  'application/pdf': {name: '电子发票.pdf', content: '%PDF-1.4\n1 0 obj<<>>endobj\ntrailer<<>>\n%%EOF'},
  'audio/*': {name: '通话录音.mp3', content: 'ID3'},
};
async function pickDocument(types: string[]): Promise<PickedDocument> {
  const sample = documents[types[0]] ?? documents['application/pdf'];
  const wanted =
    outcomes.file !== undefined
      ? outcomes.file
      : await ask<string>({
          title: '选择文件',
          text: '手机会打开文件管理器。',
          choices: [
            {label: sample.name, value: 'sample', main: true},
            ...(inBrowser ? [{label: '从这台电脑选择', value: 'own'}] : []),
          ],
          closed: '',
        });
  if (!wanted) throw failure('cancelled');
  const [own] = wanted === 'own' ? await pickFiles(types.join(',')) : [];
  if (wanted === 'own' && !own) throw failure('cancelled');
  const type = own?.type || types[0].replace('*', 'mpeg');
  const uri = own?.url ?? (wanted === 'sample' ? `data:${type};base64,${btoa(sample.content)}` : wanted);
  const {size} = await blobAt(uri);
  return {uri, fileCopyUri: uri, type, name: own?.name ?? sample.name, size};
}

export const phoneMedia: HostMediaApi = {
  async openCamera() {
    if (!(await isAllowed(1))) throw failure('noCamera');
    const taken = outcomes.camera !== undefined ? {url: outcomes.camera} : await ask(cameraSheet(album(), false));
    if (!taken?.url) throw failure('cancelled');
    return picture(taken);
  },
  async openPicker() {
    const [chosen] = await pickFromAlbum(1);
    if (!chosen) throw failure('cancelled');
    return picture(chosen);
  },
  pickDocument,
  async saveToAlbum(address) {
    if (!isOnline()) throw new Error('保存失败，请检查网络');
    return addToAlbum(address).url;
  },
};
Object.assign(NativeModules, {ZinquoFiles: phoneFiles, ZinquoMedia: phoneMedia});
