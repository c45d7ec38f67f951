/*
 * Carries out the app's calls for photos, videos, files and codes. A call takes its choice from
 * `outcomes` if one was settled beforehand, else from a sheet, and passes what must be uploaded
 * through `upload`, which keeps all the files or none. Callbacks are answered through `later`, so
 * never within the call, and uploads also wait for the delay of the platform's weather.
 */
import {EventName_CompleteDownLoadFileListener, EventName_DownLoadFileProgressListener} from '../../src/host/events';
import type {HostApi, UploadedImage} from '../../src/host/HostApi';
import {zq_static_oss_url} from '../../src/host/settings';
import {is_pdf} from '../../src/util';
import {platform} from '../platform';
import {type AlbumItem, addToAlbum, album} from './album';
import {dataAddress, keepFile} from './files';
import {later} from './later';
import {isOnline} from './network';
import {outcomes} from './outcomes';
import {albumSheet, cameraSheet} from './sheets/AlbumSheet';
import {codeSheet} from './sheets/CodeSheet';
import {documentSheet} from './sheets/DocumentSheet';
import {signal} from './signal';
import {ask, showToast, tell} from './surfaces';

const typeOf = (url: string) => (/^data:video|\.(mp4|mov|webm)/i.test(url) ? 'video/mp4' : 'image/jpeg');
/**
 * An address that is not in the album still becomes an item, with its type judged from the
 * address: "a.mp4" counts as a video, "a.png" as image/jpeg.
 */
const asItem = (url: string): AlbumItem => album().find(item => item.url === url) ?? {url, name: '', type: typeOf(url)};

/** Photos out of the phone's album, in the order picked. */
export const pickFromAlbum = async (max: number): Promise<AlbumItem[]> =>
  outcomes.album
    ? outcomes.album.slice(0, max).map(asItem)
    : ask(
        albumSheet(
          album().filter(({type}) => /^image/.test(type)),
          max,
        ),
      );

const uploadsWork = () => isOnline() && platform.weather.mode !== 'failing';
/** Nothing when one of them fails: a shorter list could not be told from a smaller choice. */
async function upload(photos: {url: string; file_name?: string}[]): Promise<UploadedImage[] | undefined> {
  if (!uploadsWork()) return undefined;
  try {
    // `Promise.all` keeps the order of the photos, and a single rejection sends the whole batch to
    // the catch.
    const kept = await Promise.all(photos.map(({url, file_name}) => keepFile(url, file_name)));
    return kept.map(({url, file_name}) => ({url, name: file_name}));
  } catch (error) {
    console.warn('A file of the phone could not be read', error);
    return undefined;
  }
}

async function selectAndUpload(max: number, done: (images: UploadedImage[]) => void) {
  // A `max` that is 0 or not a number counts as 1.
  const uploaded = await upload(await pickFromAlbum(Number(max) || 1));
  if (!uploaded) showToast('上传失败');
  // This callback gets an empty list after a failure, so the toast above is what tells the member
  // about it.
  later(() => done(uploaded ?? []), platform.weather.delay);
}

const NO_INVOICE = '系统检测到您上传的图片未包含发票信息';
/** The platform looks for an invoice on the picture. Of the samples only the invoices pass; of a file of one's own nothing is known. */
const showsInvoice = (url: string) => !url.startsWith(platform.pictureBase) || url.includes('invoice');

export const mediaOperations = {
  async takePhotoAndVideo(mode, done) {
    const video = mode !== '0';
    const shown = album().filter(({type}) => video || /^image/.test(type));
    // Compared with undefined, so that an empty address settled beforehand also counts as an
    // answer and no camera sheet opens.
    const taken = outcomes.camera !== undefined ? asItem(outcomes.camera) : await ask(cameraSheet(shown, video));
    const {url, type, width = 1080, height = 1080, playableDuration = 0} = taken ?? {url: '', type: ''};
    // Without an address the type is emptied too; otherwise `asItem` would report image/jpeg for
    // no picture at all.
    later(() => done({url, type: url && type, width, height, playableDuration}));
  },
  async imageToBase64(path, done) {
    try {
      const text = path.startsWith('data:') ? path : await readAddress(path);
      // Only what follows the first comma is handed on: "data:image/png;base64,AAAA" becomes
      // "AAAA".
      later(() => done(true, {data: text.slice(text.indexOf(',') + 1)}));
    } catch {
      later(() => done(false, {data: ''}));
    }
  },
  async uploadVideo(path, done) {
    const uploaded = await upload([{url: path}]);
    // The web pages take the second entry: the first is the video's cover.
    later(() => done(uploaded ? [{url: asItem(path).cover ?? ''}, ...uploaded] : []), platform.weather.delay);
  },
  selectAndUploadImages: (max, done) => void selectAndUpload(max, done),
  hcMallSelectAndUploadImages: (max, done) => void selectAndUpload(max, done),
  async uploadPhotos(photos, done) {
    const uploaded = await upload(photos);
    // A failure arrives as undefined, not as an empty list as in `selectAndUpload`.
    later(() => done(uploaded), platform.weather.delay);
  },
  async uploadPhotosForType(photos, kind, _crop, done) {
    // Only the kind 'invoice' is sifted. Of three photos with one refused, the other two are still
    // uploaded and returned, but the status is empty and the message names the missing invoice.
    const fine = kind === 'invoice' ? photos.filter(({url}) => showsInvoice(url)) : photos;
    const refused = fine.length < photos.length;
    const image = await upload(fine);
    // A failed upload takes precedence over a refusal in the message.
    const msg = !image ? '上传失败' : refused ? NO_INVOICE : '上传成功';
    later(() => done({status: refused || !image ? '' : '1', msg, image: image ?? []}), platform.weather.delay);
  },
  async uploadPDF(file, _kind, done) {
    // Takes a bare address or a picker's record with `uri`, `fileCopyUri` and `name`.
    const {uri, fileCopyUri, name} = (typeof file === 'string' ? {uri: file} : file) as {
      uri: string;
      fileCopyUri?: string;
      name?: string;
    };
    // The copy goes before the original address. A failed upload gives undefined, which the empty
    // list turns into a missing `kept` and so into the failure answer below.
    const [kept] = (await upload([{url: fileCopyUri || uri, file_name: name}])) ?? [];
    const data = {url: kept?.url ?? '', file_name: kept?.name ?? ''};
    later(() => done({status: kept ? '1' : '', msg: kept ? '上传成功' : '上传失败', data}), platform.weather.delay);
  },
  async detectBarcodeFromImage(path, kind) {
    // `??` lets an empty code settled beforehand through without a sheet; it then ends as "nothing
    // recognised".
    const data = outcomes.code ?? (await ask(codeSheet(kind === 'barcode' ? '识别条形码' : '识别图片中的码', path)));
    return data ? {status: '1', data, msg: ''} : {status: '', data: '', msg: '未识别到有效的码'};
  },
  playVideo: url => void tell('视频播放器', `手机会全屏播放 ${url.slice(0, 120)}`),
  seeExtra: url =>
    void (is_pdf(url) ? ask(documentSheet(url)) : tell('附件预览', `手机会打开附件 ${url.slice(0, 120)}`)),
  loadHTMLString: html =>
    void tell(
      '网页',
      html
        .replace(/<[^>]*>/g, ' ')
        .trim()
        .slice(0, 400),
    ),
  saveFileToAlbum1: path => saveToAlbum(path),
  savePictureToAlbum: path => saveToAlbum(path),
  downLoadFiles(list) {
    // Read once at the start: a line cut during the steps no longer changes how this download
    // ends.
    const failed = !uploadsWork();
    // The static host has them under their names; a step without a file names none.
    const files = (list as {fileName?: string}[]).map(entry => ({
      ...entry,
      filePath: entry.fileName ? zq_static_oss_url + entry.fileName : '',
    }));
    // Three entries report 33, 67 and 100 after 60, 120 and 180 ms.
    list.forEach((_, at) => {
      if (!failed)
        later(
          () => signal(EventName_DownLoadFileProgressListener, {progress: Math.round(((at + 1) / list.length) * 100)}),
          (at + 1) * 60,
        );
    });
    // One step after the last progress, so 240 ms for three entries, and the end is told last. An
    // empty list ends after 60 ms, and a failed download sends this event alone.
    later(
      () => signal(EventName_CompleteDownLoadFileListener, {status: !failed, list: failed ? [] : files}),
      (list.length + 1) * 60,
    );
  },
} satisfies Partial<HostApi>;

function saveToAlbum(path: string) {
  addToAlbum(path);
  later(() => showToast('已保存到相册'));
}

const readAddress = async (path: string): Promise<string> => dataAddress(await (await fetch(path)).blob());
