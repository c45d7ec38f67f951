import type {CropOptions} from '../../../host/files';
import {toast} from '../../../host/toast';
import {isVideo, type PickedMedia} from '../../../model/pickedMedia';
import {selectImagePick} from '../../../services/media';
import {getImageUrl, uploadFile} from '../../../services/uploads';
import {startUpload} from '../../../services/videoUpload';
import * as s from '../../../style';

/** A picture or film of a form: one of this phone, or one that the academy keeps already. */
export type MediaItem = PickedMedia & {
  /** Its name at the academy. */
  stored?: string;
  /** The same picture, small, for its tile. */
  small_url?: string;
};

export const keptPicture = (url = '', stored = '', small_url = url): MediaItem => ({
  url,
  stored,
  small_url,
  type: 'image',
});
export const keptFilm = (url = '', stored = ''): MediaItem => ({url, stored, type: 'video'});

interface SentMedia {
  /** Names at the academy: those that were kept before, then the new pictures, then the new films. */
  names: string[];
  /** Seconds of the first new film; undefined without one. */
  duration?: number;
}
/** Sends what is new. Undefined when something did not arrive: the member knows why, and may try again. */
export async function sendMedia(items: readonly MediaItem[]): Promise<SentMedia | undefined> {
  const kept = items.flatMap(({stored}) => stored || []);
  const fresh = items.filter(({stored}) => !stored);
  const [films, pictures] = [fresh.filter(isVideo), fresh.filter(item => !isVideo(item))];
  const paths = await getImageUrl(pictures);
  if (paths.length < pictures.length) return undefined;
  const sent = await startUpload(films);
  if (sent.length < films.length) return undefined;
  return {
    names: [...kept, ...paths, ...sent.map(({video_name, video_url}) => video_name || video_url)],
    duration: sent[0]?.duration,
  };
}

/** A picture that the academy keeps: where it shows, and its name. */
export interface StoredPicture {
  url: string;
  dir_path: string;
}
export interface Crop {
  /** As wide as the screen, and square, when absent. */
  width?: number;
  height?: number;
  isRound?: boolean;
  /** Said when the picture did not arrive, unless the server says more; without it nothing is. */
  fails?: string;
}
/** The member picks a picture and cuts it to size. Never settles when it thinks better of it, undefined when it failed. */
export async function cropPicture({
  width = s.SCREEN_WIDTH,
  height = width,
  isRound,
  fails,
}: Crop = {}): Promise<StoredPicture | undefined> {
  const options: CropOptions = {
    width: Math.round(width),
    height: Math.round(height),
    cropping: true,
    cropperCircleOverlay: isRound,
    cropperCancelText: '取消',
    cropperChooseText: '确定',
  };
  const {path} = await selectImagePick(options);
  try {
    const {url, dir_path} = (await uploadFile(path)).data.img ?? {};
    if (dir_path) return {url: url || path, dir_path};
    if (fails) toast(fails);
  } catch (error) {
    if (fails) toast((error as {msg?: string})?.msg || fails);
  }
  return undefined;
}
