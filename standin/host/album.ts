import {platform} from '../platform';
import {keepBlob} from './blobs';
import {dataAddress} from './files';
import {labelPhotos} from './labels';
import {onForget} from './storage';

export interface AlbumItem {
  url: string;
  /** What the picture shows. */
  name: string;
  type: string;
  width?: number;
  height?: number;
  /** Seconds, for videos. */
  playableDuration?: number;
  /** Picture shown for a video. */
  cover?: string;
}

/** Names on the picture host. */
const samples: [file: string, name: string][] = [
  ['flowers/rose-red-11', '红玫瑰花束'],
  ['flowers/rose-champagne-19', '香槟玫瑰花束'],
  ['flowers/sunflower-6', '向日葵花束'],
  ['flowers/lily-white-9', '百合花束'],
  ['flowers/tulip-pink-20', '郁金香花束'],
  ['flowers/hydrangea-blue-5', '绣球花束'],
  ['flowers/basket-opening-1', '开业花篮'],
  ['shops/front-3~苔与云雀', '花店门头'],
  ['shops/inside-3', '店内花架'],
  ['documents/delivery', '送达照片'],
  ['documents/waybill', '快递面单'],
  ['documents/invoice', '电子发票'],
  ['documents/licence', '营业执照'],
  ['documents/idcard', '身份证'],
];

const films: [file: string, name: string, cover: string][] = [
  ['films/bouquet', '花束制作视频', 'flowers/rose-red-11'],
  ['films/delivery', '送达视频', 'flowers/lily-white-9'],
];
const FILM_SECONDS = 30;

/** Pictures that came to the album while the app ran, the newest first. */
let added: AlbumItem[] = [];
onForget(() => {
  added = [];
});

export const album = (): AlbumItem[] => [
  ...added,
  ...[...samples.map(([file, name]) => ({url: `${platform.pictureBase}${file}.png`, name})), ...labelPhotos()].map(
    photo => ({
      ...photo,
      type: 'image/jpeg',
      width: 1080,
      height: 1080,
    }),
  ),
  ...films.map(([file, name, cover]) => ({
    url: `${platform.pictureBase}${file}.mp4`,
    name,
    type: 'video/mp4',
    width: 640,
    height: 360,
    playableDuration: FILM_SECONDS,
    cover: `${platform.pictureBase}${cover}.png`,
  })),
];

export function addToAlbum(url: string, name = '已保存的图片', type = 'image/jpeg'): AlbumItem {
  const item = {url, name, type, width: 1080, height: 1080};
  added = [item, ...added.filter(known => known.url !== url)];
  return item;
}

/** Real files of this computer; they join the album. */
export function pickFiles(accept: string, multiple = false): Promise<AlbumItem[]> {
  return new Promise(resolve => {
    const input = document.createElement('input');
    Object.assign(input, {type: 'file', accept, multiple});
    input.oncancel = () => resolve([]);
    input.onchange = async () => {
      const files = [...(input.files ?? [])];
      resolve(await Promise.all(files.map(async file => addToAlbum(await addressOf(file), file.name, file.type))));
    };
    input.click();
  });
}

// A video is too large for a data address: it is kept in memory, until the window closes.
const addressOf = async (file: File) => (file.type.startsWith('video/') ? keepBlob(file) : dataAddress(file));

/** One page of the album, in the order and form in which the phone's media store gives it. */
export async function readAlbum({first, assetType, after}: {first: number; assetType: string; after?: string}) {
  const wanted = album().filter(
    ({type}) => assetType === 'All' || type.startsWith(assetType === 'Videos' ? 'video' : 'image'),
  );
  const start = Number(after) || 0;
  const end = start + first;
  return {
    edges: wanted.slice(start, end).map(({url, type, width = 0, height = 0, playableDuration = 0}) => ({
      node: {type, image: {uri: url, width, height, playableDuration}},
    })),
    page_info: {has_next_page: end < wanted.length, end_cursor: String(end)},
  };
}
