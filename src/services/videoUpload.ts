import {appendFile, copyVideo, HostFiles} from '../host/files';
import {loadingToast, toast} from '../host/toast';
import {isIOS} from '../style/sizes';
import {fileName} from '../util';
import {video_upload_url} from './settings';

const LARGEST_VIDEO = 524288000;
const CHUNK = 2097152;
/** Chunks under way at a time: a large video is never copied or held as a whole. */
const AT_A_TIME = 4;
const ATTEMPTS = 3;

/** One request with a time limit; POST unless the options say otherwise. */
export function fetchWithTimeout(url: string, options: RequestInit = {}, ms = 5000): Promise<Response> {
  const control = new AbortController();
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error(TIME_OUT));
      control.abort();
    }, ms);
    fetch(url, {method: 'POST', ...options, signal: control.signal})
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
const TIME_OUT = '请求超时';

interface ChunkAnswer {
  /** 0: accepted. */
  code?: number | string;
  /** Address of the finished video, once all chunks are there. */
  content?: string;
}
interface Video {
  path: string;
  name: string;
  size: number;
  chunks: number;
  /** Folder of the chunk files: two videos may have one name. */
  folder: string;
}
type OnChunk = (ok: boolean, chunk: number, answer: ChunkAnswer | string) => void;

async function sendChunk({path, name, size, chunks, folder}: Video, chunk: number): Promise<ChunkAnswer> {
  const uri = await HostFiles.cut(
    path,
    chunk * CHUNK,
    Math.min(size, (chunk + 1) * CHUNK),
    `${folder}/${chunk}_${name}`,
  );
  try {
    const form = new FormData();
    appendFile(form, {uri, name, type: 'video/mp4'});
    const fields = {id: 'multipart_id', chunk, chunks, name, size, type: 'video/mp4'};
    for (const [field, value] of Object.entries(fields)) form.append(field, String(value));
    const response = await fetch(video_upload_url, {method: 'POST', headers: {Accept: '*/*'}, body: form});
    const answer = (response.ok ? await response.json() : undefined) as ChunkAnswer | undefined;
    if (String(answer?.code) !== '0') throw new Error('上传失败');
    return answer!;
  } finally {
    HostFiles.remove(uri).catch(() => {});
  }
}

/** Sends a chunk, and sends it again when that fails. */
async function deliverChunk(video: Video, chunk: number, onChunk?: OnChunk): Promise<ChunkAnswer> {
  for (let attempt = 1; ; attempt++) {
    try {
      const answer = await sendChunk(video, chunk);
      onChunk?.(true, chunk, answer);
      return answer;
    } catch (error) {
      if (attempt < ATTEMPTS) continue;
      onChunk?.(false, chunk, '上传失败');
      throw error;
    }
  }
}

/** What the server has of videos whose upload failed, by file: the next attempt sends the rest. */
const begun = new Map<string, ChunkAnswer[]>();

async function deliverAll(video: Video, answers: ChunkAnswer[], onChunk?: OnChunk): Promise<void> {
  let next = 0;
  const work = async () => {
    while (next < video.chunks) {
      const chunk = next++;
      const there = answers[chunk];
      if (there) {
        onChunk?.(true, chunk, there);
        continue;
      }
      try {
        answers[chunk] = await deliverChunk(video, chunk, onChunk);
      } catch (error) {
        next = video.chunks;
        throw error;
      }
    }
  };
  await Promise.all(Array.from({length: AT_A_TIME}, work));
}

/**
 * The address at which the joined video can be loaded. One that does not answer in time counts too: a large video is
 * slow.
 */
async function finishedVideo(answers: ChunkAnswer[]): Promise<string | undefined> {
  for (const address of new Set(answers.map(({content}) => content).reverse())) {
    if (!address) continue;
    try {
      if ((await fetchWithTimeout(address, {method: 'GET'}, 2000)).status === 200) return address;
    } catch (error) {
      if ((error as Error)?.message === TIME_OUT) return address;
    }
  }
}

let uploads = 0;
export type VideoUpload = {status: true; data: {video_url: string}} | {status: false; data: string};
const failed = (data: string): VideoUpload => ({status: false, data});

/** Sends one video, the `number`-th of `count`, in chunks. Never rejects, and never touches the member's own file. */
export async function uploadVideoInChunks(
  path: string,
  number = 1,
  count = 1,
  onChunk?: OnChunk,
): Promise<VideoUpload> {
  const folder = `video_${Date.now()}_${++uploads}`;
  let hide = loadingToast('分析视频', Infinity);
  let copy = '';
  try {
    if (path && isIOS()) copy = await copyVideo(path, `${folder}/video.mp4`).catch(() => '');
    const file = isIOS() ? copy : path;
    const size = file ? await HostFiles.size(file).catch(() => -1) : -1;
    if (size < 0) return failed('视频读取失败');
    if (size > LARGEST_VIDEO) return failed('视频文件过大，请使用电脑端上传');
    hide();
    hide = loadingToast(count > 1 ? `视频处理中${number}/${count}` : '视频处理中', Infinity);
    if (!size) return failed('视频处理失败');

    const name = fileName(path) || 'video.mp4';
    const video = {path: file, name, size, chunks: Math.ceil(size / CHUNK), folder};
    const key = `${path} ${size}`;
    const answers = begun.get(key) ?? [];
    begun.set(key, answers);
    const isSent = await deliverAll(video, answers, onChunk).then(
      () => true,
      () => false,
    );
    if (!isSent) return failed('上传失败');
    begun.delete(key);
    const video_url = await finishedVideo(answers);
    return video_url ? {status: true, data: {video_url}} : failed('视频上传失败');
  } catch {
    return failed('上传异常请重试');
  } finally {
    hide();
    if (copy) HostFiles.remove(copy).catch(() => {});
  }
}

interface PickedVideo {
  imgPath?: string;
  url?: string;
  playableDuration?: number;
}
interface UploadedVideo {
  video_url: string;
  video_name: string;
  /** Seconds. */
  duration: number;
}
/** Sends picked videos one after another and stops, with a message, at one that fails: the list is then shorter. */
export async function startUpload(videos: PickedVideo[]): Promise<UploadedVideo[]> {
  const done: UploadedVideo[] = [];
  for (const [at, {imgPath, url, playableDuration = 0}] of videos.entries()) {
    const {status, data} = await uploadVideoInChunks(imgPath || url || '', at + 1, videos.length);
    if (!status) {
      toast(data);
      break;
    }
    done.push({
      video_url: data.video_url,
      video_name: fileName(data.video_url),
      duration: playableDuration,
    });
  }
  return done;
}
