/*
 * Gives the app files, camera, album and documents without a real phone. A path is turned into a
 * blob by `blobAt`, and pieces or copies are stored by `keepBlob`, which supplies the path handed
 * back. Choices come from `outcomes` or from a sheet. A cancelled choice rejects with an error
 * that carries a code.
 */
import type {HostFilesApi, HostMediaApi, PickedDocument, PickerFailure, TakenPicture} from '../../src/host/files';
import {base64Of} from '../../src/util';
import {invoicePdf, pdfPicture} from '../platform/invoices/pdf';
import {addToAlbum, album, pickFiles} from './album';
import {blobAt, keepBlob, removeBlob} from './blobs';
import {pickFromAlbum} from './media';
import {isOnline} from './network';
import {outcomes} from './outcomes';
import {isAllowed} from './permissions';
import {inBrowser} from './settings';
import {cameraSheet} from './sheets/AlbumSheet';
import {ask} from './surfaces';

export const phoneFiles: HostFilesApi = {
  // An unreadable path gives -1 here instead of a rejection.
  size: path =>
    blobAt(path).then(
      ({size}) => size,
      () => -1,
    ),
  // Sample pictures are drawn when they are asked for.
  changedAt: async path => ((await blobAt(path)) as Partial<File>).lastModified ?? Date.now(),
  readBase64: async path => base64Of(new Uint8Array(await (await blobAt(path)).arrayBuffer())),
  // `end` is exclusive, as in `Blob.slice`: 0 to 100 keeps bytes 0 to 99, and an end beyond the
  // blob stops at its last byte.
  cut: async (path, start, end, name) => keepBlob((await blobAt(path)).slice(start, end), name),
  copyFromAlbum: async (url, name) => keepBlob(await blobAt(url), name),
  remove: async path => removeBlob(path),
  async clearCache() {},
};

/**
 * The code serves as message and as `code` property, so a caller can tell "cancelled" from
 * "noCamera" without reading text.
 */
const failure = (code: PickerFailure) => Object.assign(new Error(code), {code});
/**
 * A picture that does not bring its measures is reported as 1080 by 1080.
 */
const picture = ({url, width = 1080, height = 1080}: {url: string; width?: number; height?: number}): TakenPicture => ({
  path: url,
  width,
  height,
});

const samplePdf = invoicePdf({
  number: '26332000000123456789',
  date: '2026-06-18',
  buyer: '杭州纸鸢三月花艺有限公司',
  code: '91330106MA2KX10002',
  seller: '苔与云雀花店',
  goods: '鲜花花束',
  amount: '188.00',
});
/** Documents that lie on the phone, in base64, by what they may be asked for as. */
const documents: Record<string, {name: string; content: string}> = {
  'application/pdf': {name: '电子发票.pdf', content: samplePdf},
  'audio/*': {name: '通话录音.mp3', content: btoa('ID3')},
};
async function pickDocument(types: string[]): Promise<PickedDocument> {
  // Only the first type asked for selects the sample, and a type without one gets the PDF.
  const sample = documents[types[0]] ?? documents['application/pdf'];
  // The comparison with `undefined` lets a preset '' through as a cancelled choice instead of
  // opening the question.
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
  // Three sources in turn: the file picked from the computer, the sample as a data address, or the
  // preset itself, which is then an address.
  const uri = own?.url ?? (wanted === 'sample' ? `data:${type};base64,${sample.content}` : wanted);
  const {size} = await blobAt(uri);
  return {uri, fileCopyUri: uri, type, name: own?.name ?? sample.name, size};
}

async function takePhoto() {
  // Kind 1 is the camera. A refusal has its own code, so it does not look like a cancelled photo.
  if (!(await isAllowed(1))) throw failure('noCamera');
  const photos = album().filter(({type}) => /^image/.test(type));
  // A preset '' passes here as an empty address and is caught by the check below as cancelled.
  const taken = outcomes.camera !== undefined ? {url: outcomes.camera} : await ask(cameraSheet(photos, false));
  if (!taken?.url) throw failure('cancelled');
  return taken;
}

export const phoneMedia: HostMediaApi = {
  openCamera: async () => picture(await takePhoto()),
  async capture() {
    const {url} = await takePhoto();
    return {url, base64: await phoneFiles.readBase64(url)};
  },
  async openPicker() {
    const [chosen] = await pickFromAlbum(1);
    if (!chosen) throw failure('cancelled');
    return picture(chosen);
  },
  pickDocument,
  async saveToAlbum(address) {
    // This error has no code, only a message in words.
    if (!isOnline()) throw new Error('保存失败，请检查网络');
    return addToAlbum(address).url;
  },
  async snapshot(nativeID) {
    // Only a browser has views, and only those with a document can be drawn there.
    const frame = inBrowser && document.getElementById(nativeID)?.querySelector('iframe')?.src;
    // What follows "#" in the frame's address is not part of the document's own address, so it is
    // cut off before reading. Without a frame the sample invoice is drawn, decoded from base64
    // first because `pdfPicture` is given the PDF's text.
    return pdfPicture(frame ? await (await blobAt(frame.split('#')[0])).text() : atob(samplePdf));
  },
  drawPdfPage: async url => ({uri: pdfPicture(await (await blobAt(url)).text())}),
};
