import {Image} from 'react-native';
import {appendFile, type CropOptions, HostFiles, HostMedia, type PickerFailure, type TakenPicture} from '../host/files';
import {AppPMType} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {zq_api_url} from '../host/settings';
import {toast, WaitToDo} from '../host/toast';
import {isIOS} from '../style/sizes';
import {fileName} from '../util';
import {getMimeType} from './files';
import {ensurePermission, requestPermission} from './permissions';

/** A picture as the picker gives it. */
export interface PickedPicture {
  url: string;
  width?: number;
  height?: number;
}
type Saved = (result: string) => void;
type Failed = (message: string) => void;

const LARGEST_WIDTH = 1080;
/** The size at which a picture is sent. */
function uploadSize({width, height}: PickedPicture): {width: number; height: number} {
  const [w, h] = [Number(width) || 0, Number(height) || 0];
  return w > LARGEST_WIDTH
    ? {width: LARGEST_WIDTH, height: Math.round((LARGEST_WIDTH * h) / w)}
    : {width: w, height: h};
}

/** The file of a picture. iOS needs a copy, since its album has no files; only such a copy may be removed afterwards. */
export async function pictureFile(picture: PickedPicture): Promise<{path: string; isCopy: boolean}> {
  if (!isIOS()) return {path: picture.url, isCopy: false};
  return {path: await HostFiles.copyFromAlbum(picture.url, `${Date.now()}.jpg`, uploadSize(picture)), isCopy: true};
}
/** Does something with a picture's file and clears away what was copied for it. */
export async function withPictureFile<T>(picture: PickedPicture, use: (path: string) => Promise<T>): Promise<T> {
  const {path, isCopy} = await pictureFile(picture);
  try {
    return await use(path);
  } finally {
    if (isCopy) HostFiles.remove(path).catch(() => {});
  }
}

/** The path of a picked picture's file; '' when there is none. */
export const getImageRealPath = (picture: PickedPicture): Promise<string> =>
  pictureFile(picture).then(
    ({path}) => path ?? '',
    () => '',
  );

/** Saves a picture to the phone's album; ends silently when the permission stays refused. */
export async function saveImageUrl(address: string, onSaved?: Saved, onFailed?: Failed): Promise<void> {
  if (!(await ensurePermission(AppPMType.ALBUM))) return;
  try {
    const saved = await HostMedia.saveToAlbum(address);
    if (onSaved) onSaved(saved);
    else toast('保存成功');
  } catch (error) {
    (onFailed ?? toast)((error as Error)?.message || '保存失败');
  }
}
export const saveToLocalImage = saveImageUrl;

/** Whether the picture is in the album now. */
export async function saveImageUrlSync(url: string): Promise<boolean> {
  if (!(await ensurePermission(AppPMType.ALBUM))) return false;
  return HostMedia.saveToAlbum(url).then(
    () => true,
    () => false,
  );
}

/** Whether the picture can be loaded. */
export const checkImageAvailability = (url: string) =>
  new Promise<boolean>(resolve => {
    if (!url) return resolve(false);
    Image.getSize(
      url,
      () => resolve(true),
      () => resolve(false),
    );
  });

const cameraDefaults: CropOptions = {
  mediaType: 'photo',
  width: LARGEST_WIDTH,
  height: LARGEST_WIDTH,
  cropping: true,
  compressImageMaxWidth: LARGEST_WIDTH,
  compressImageMaxHeight: LARGEST_WIDTH,
  compressImageQuality: 0.9,
  forceJpg: false,
  cropperCircleOverlay: false,
  freeStyleCropEnabled: false,
  enableRotationGesture: true,
  hideBottomControls: true,
  cropperToolbarTitle: '编辑照片',
  cropperChooseText: '使用',
  cropperCancelText: '重拍',
};

const failures: Record<PickerFailure, () => void> = {
  cancelled: () => {},
  noCamera: () => WaitToDo('未获取到相机权限，请开启后重试', () => requestPermission(AppPMType.CAMERA), 0),
  noAlbum: () => WaitToDo('未获取到相册、储存权限，请开启后重试', () => requestPermission(AppPMType.ALBUM), 0),
  denied: () => toast('打开相机失败'),
};
const tellFailure = (error: unknown) =>
  (failures[(error as {code?: PickerFailure})?.code ?? 'denied'] ?? failures.denied)();

/** A photo from the camera, cut to size; null when there is none. */
export async function openCameraWithCrop(options: CropOptions = {}): Promise<TakenPicture | null> {
  try {
    return await HostMedia.openCamera({...cameraDefaults, ...options});
  } catch (error) {
    tellFailure(error);
    return null;
  }
}

/** A photo from the camera as it is; null when there is none. */
export async function takePhoto(): Promise<PickedPicture | null> {
  if (isIOS())
    return new Promise(resolve => NativeApi.takePhotoAndVideo('0', taken => resolve(taken?.url ? taken : null)));
  const taken = await openCameraWithCrop({cropping: false, width: 960, height: 960, cropperCircleOverlay: false});
  return taken?.path ? {url: taken.path} : null;
}

/** One picture from the album, cut to size. Never settles when the member cancels: do not hold a lock over it. */
export const selectImagePick = (options: CropOptions = {}) =>
  new Promise<TakenPicture>(resolve => {
    HostMedia.openPicker({mediaType: 'photo', cropping: true, ...options}).then(resolve, error => {
      if ((error as {code?: PickerFailure})?.code !== 'cancelled') toast('打开相册失败');
    });
  });

/** Sends one picture to the platform; resolves its answer, rejects "上传失败". */
export const uploadImage = (picture: PickedPicture): Promise<Record<string, unknown>> =>
  withPictureFile(picture, async uri => {
    const form = new FormData();
    appendFile(form, {uri, name: fileName(uri), type: getMimeType(uri)});
    form.append('data', '{}');
    const response = await fetch(`${zq_api_url}/api4/upload/image_new`, {method: 'POST', body: form});
    if (!response.ok) throw new Error('上传失败');
    return response.json();
  }).catch(() => Promise.reject(new Error('上传失败')));
