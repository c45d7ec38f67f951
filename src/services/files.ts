/*
 * Measures, opens and picks files of the phone, and obtains storage access where the platform
 * needs it. Expected failures come back as values: a measurement or a pick carries a status that
 * tells its data from its message, and the permission check answers with a number. Asking for
 * access and picking are separate steps, and neither calls the other. The only state kept between
 * calls is the counter that names video copies.
 */
import {copyVideo, HostFiles, HostMedia, type PickedDocument, type PickerFailure} from '../host/files';
import {AppPMType} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {isIOS} from '../style/sizes';
import {entryOf} from '../util';
import {askMember} from './appDialog';
import {isGranted, requestPermission} from './permissions';
import {opensLink} from './phone';

/**
 * Keys are lower case and have no dot, because the extension is lowered before the lookup.
 */
const mimeTypes: Record<string, string> = {
  txt: 'text/plain',
  html: 'text/html',
  xml: 'application/xml',
  css: 'text/css',
  js: 'application/javascript',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  tiff: 'image/tiff',
  bmp: 'image/bmp',
  svg: 'image/svg+xml',
  mp3: 'audio/mpeg',
  wav: 'audio/wav',
  ogg: 'audio/ogg',
  mp4: 'video/mp4',
  webm: 'video/webm',
  ogv: 'video/ogg',
  midi: 'audio/midi',
  flac: 'audio/flac',
  aac: 'audio/aac',
  amr: 'audio/amr',
  pdf: 'application/pdf',
  zip: 'application/zip',
  json: 'application/json',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
};
/**
 * Only a dot after the last slash counts: 照片.JPG gives jpg, while a.b/读我 has no extension and gets
 * the general binary type.
 */
export const getMimeType = (path: string | null | undefined): string =>
  entryOf(mimeTypes, /\.([^./]*)$/.exec(path ?? '')?.[1]?.toLowerCase()) ?? 'application/octet-stream';

type FileSize =
  {status: true; data: {size: number; sizeStr: string; file_path: string}} | {status: false; data: string};

const KB = 1024;
const MB = KB * KB;
const GB = KB * MB;
/**
 * Below 1024 the bytes stay whole; above, two decimals are kept, so 1536 becomes 1.50KB.
 */
function sizeText(bytes: number): string {
  if (bytes < KB) return `${bytes}B`;
  const [unit, name] = bytes < MB ? [KB, 'KB'] : bytes < GB ? [MB, 'MB'] : [GB, 'GB'];
  return (bytes / (unit as number)).toFixed(2) + name;
}

/** Counts copies: several videos may be measured at once, and each copy needs a name of its own. */
let copies = 0;
/** Measures a file, or on iOS the copy of an album's video, which stays for the upload. Never rejects. */
export async function calculateFileSize(path: string | null | undefined): Promise<FileSize> {
  const failed = (data: string): FileSize => ({status: false, data});
  if (!path) return failed('文件路径不能为空');
  try {
    // The counter rises before the first await, so two calls within one millisecond still get
    // different names.
    const name = `${Date.now()}_${++copies}.mp4`;
    // A failed copy turns into an empty path, which gets its own message below instead of the
    // general one from the catch.
    const file_path = isIOS() ? await copyVideo(path, name).catch(() => '') : path;
    if (!file_path) return failed('获取文件路径失败');
    const size = await HostFiles.size(file_path);
    // A negative size means that the file is missing; zero counts as a failed measurement, so an
    // empty file is refused too.
    if (size < 0) return failed('文件不存在');
    if (!size) return failed('获取文件大小失败');
    return {status: true, data: {size, sizeStr: sizeText(size), file_path}};
  } catch (error) {
    return failed((error as Error)?.message || '计算文件大小失败');
  }
}

/** 1 granted, 0 declined or failed, -1 refused at the phone's own question. */
export async function checkStoragePermission(
  text = '应用需要访问您的文件存储权限，以便上传/下载文件',
): Promise<1 | 0 | -1> {
  if (isIOS()) return 1;
  try {
    if (await isGranted(AppPMType.ALBUM)) return 1;
    // The app's own question comes first; declining it gives 0, and the phone's question is not
    // put at all.
    if (!(await askMember({title: '提示', text, ok: '确认', cancel: '暂不使用'}))) return 0;
    return (await requestPermission(AppPMType.ALBUM)) ? 1 : -1;
  } catch {
    return 0;
  }
}

/** Whether files of the phone may be read; a refusal shows the way to the phone's settings. */
export async function mayReadFiles(kind = '文件'): Promise<boolean> {
  const granted = await checkStoragePermission('应用需要访问您的文件存储权限，以便上传文件');
  const text = `Zinquo需要访问您的存储权限，开启后即可读取并上传${kind}。`;
  // Only a refusal at the phone's question leads to the settings. Somebody who has just declined
  // the app's question is not asked a second time.
  if (granted === -1 && (await askMember({text, ok: '我已了解并前往', cancel: '暂不使用'})))
    NativeApi.gotoSystemSetting();
  // Going to the settings does not change this answer, so the caller has to ask again afterwards.
  return granted === 1;
}

/** Opens a PDF in the phone's own viewer. */
export async function openPdf(url: string, failed = '发票异常，请联系花店重新上传'): Promise<void> {
  // On iOS the host shows the link and the failure message is not used; elsewhere it appears when
  // the link cannot be opened.
  if (isIOS()) return NativeApi.seeExtra(url);
  if (!(await opensLink(url))) toast(failed);
}

/** Removes what the app has downloaded; resolves when done. */
export const clearFileCache = (): Promise<void> =>
  HostFiles.clearCache().catch(error => console.log('clearFileCache', error));

const kinds = {AUDIO: ['audio/*'], PDF: ['application/pdf']};
type FileKind = keyof typeof kinds;
type FileChoice =
  | {status: true; data: PickedDocument; message: string}
  | {
      status: false;
      code: 'CANCELLED' | 'PERMISSION_DENIED' | 'FILE_SIZE_LIMIT' | 'UNKNOWN';
      message: string;
      error?: unknown;
    };
type Refusal = Extract<FileChoice, {status: false}>;

/**
 * The limit itself is allowed: 10485760 bytes pass, one more is refused.
 */
const LARGEST_FILE = 10 * MB;

async function choose(kind: FileKind, maxFileSize: number, allowedTypes?: string[]): Promise<FileChoice> {
  // Checked at run time as well as by the type, and before the picker opens; own keys only, so an
  // inherited name such as toString is refused.
  if (!Object.hasOwn(kinds, kind)) return {status: false, code: 'UNKNOWN', message: `不支持的文件类型: ${kind}`};
  try {
    // Types given by the caller replace those of the kind, they are not added to them.
    const data = await HostMedia.pickDocument(allowedTypes ?? kinds[kind]);
    if (data.size <= maxFileSize) return {status: true, data, message: '文件选择成功'};
    return {status: false, code: 'FILE_SIZE_LIMIT', message: `文件大小不能超过${Math.floor(maxFileSize / MB)}MB`};
  } catch (error) {
    // A rejection may carry null or undefined, which could not be taken apart without the empty
    // object.
    const {code, message} = (error ?? {}) as {code?: PickerFailure; message?: string};
    if (code === 'cancelled') return {status: false, code: 'CANCELLED', message: ''};
    if (code === 'denied') return {status: false, code: 'PERMISSION_DENIED', message: '没有访问文件的权限'};
    return {status: false, code: 'UNKNOWN', message: message || '文件选择失败', error};
  }
}

/** The phone's document picker. */
export const FileChooser = {
  /** One file; the promise resolves whatever came of it. */
  async pickerSingleFile(
    kind: FileKind,
    onPicked?: (data: PickedDocument) => void,
    onFailed?: (result: Refusal) => void,
    {maxFileSize = LARGEST_FILE, allowedTypes}: {maxFileSize?: number; allowedTypes?: string[]} = {},
  ): Promise<FileChoice> {
    // The matching callback runs before the promise resolves with the same result, so a caller may
    // use either.
    const result = await choose(kind, maxFileSize, allowedTypes);
    if (result.status) onPicked?.(result.data);
    else onFailed?.(result);
    return result;
  },
};
