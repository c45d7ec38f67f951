import {moduleOf} from './HostModules';

/** The phone's files. A path is whatever the phone names a file by: an address of the album, of a chosen file or of a copy. */
export interface HostFilesApi {
  /** Bytes; -1 when there is no such file. */
  size(path: string): Promise<number>;
  /** When the file was last written, in ms. */
  changedAt(path: string): Promise<number>;
  readBase64(path: string): Promise<string>;
  /** Copies the bytes from `start` up to `end` into the app's cache under `name`; answers the copy's path. */
  cut(path: string, start: number, end: number, name: string): Promise<string>;
  /** iOS: copies an item of the album into the app's cache under `name`, a picture at the size given; answers the copy's path. */
  copyFromAlbum(url: string, name: string, size: {width: number; height: number}): Promise<string>;
  remove(path: string): Promise<void>;
  /** Removes what the app has downloaded; resolves when done. */
  clearCache(): Promise<void>;
}

export interface CropOptions {
  width?: number;
  height?: number;
  cropping?: boolean;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  compressImageQuality?: number;
  forceJpg?: boolean;
  cropperCircleOverlay?: boolean;
  freeStyleCropEnabled?: boolean;
  enableRotationGesture?: boolean;
  hideBottomControls?: boolean;
  mediaType?: 'photo';
  cropperToolbarTitle?: string;
  cropperChooseText?: string;
  cropperCancelText?: string;
}
export interface TakenPicture {
  path: string;
  width: number;
  height: number;
  size?: number;
  mime?: string;
}
/** A photo taken by the live camera view: a JPEG file and its bytes. */
export interface CapturedPhoto {
  url: string;
  base64: string;
}
export interface PickedDocument {
  uri: string;
  type: string;
  name: string;
  /** Bytes. */
  size: number;
  /** The copy in the app's cache. */
  fileCopyUri: string;
}
/** Why a picker gave nothing back, as `code` of the failure. */
export type PickerFailure = 'cancelled' | 'noCamera' | 'noAlbum' | 'denied';

/** Camera, album and document picker. Failures carry a `code` of `PickerFailure` where one fits. */
export interface HostMediaApi {
  openCamera(options: CropOptions): Promise<TakenPicture>;
  openPicker(options: CropOptions): Promise<TakenPicture>;
  /** What the `ZinquoCamera` view on the screen sees now. `quality` runs from 0 to 1. */
  capture(options: {width: number; quality: number}): Promise<CapturedPhoto>;
  /** One file of the given types; the phone copies it into the app's cache. */
  pickDocument(types: string[]): Promise<PickedDocument>;
  /** A web address is downloaded first. */
  saveToAlbum(address: string): Promise<string>;
  /** What a view shows, found by its `nativeID`, as a PNG file of that size. */
  snapshot(nativeID: string, size: {width: number; height: number}): Promise<string>;
  /** Draws a page of a PDF, 0 being the first, so many times larger than it is, into a picture file. */
  drawPdfPage(url: string, page: number, scale: number): Promise<{uri: string}>;
}

export const HostFiles = moduleOf<HostFilesApi>('ZinquoFiles');
export const HostMedia = moduleOf<HostMediaApi>('ZinquoMedia');

/** The same for a video, which keeps its size. */
export const copyVideo = (url: string, name: string): Promise<string> =>
  HostFiles.copyFromAlbum(url, name, {width: 0, height: 0});

/** Puts a file into a form: the phone's form data takes it by its address. */
export const appendFile = (form: FormData, file: {uri: string; name: string; type: string}): void =>
  form.append('file', file as unknown as Blob);
