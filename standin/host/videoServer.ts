import {video_upload_url} from '../../src/services/settings';
import {platform} from '../platform';
import {blobAt, keepBlob} from './blobs';
import {json, type Server, serve} from './network';
import {inBrowser} from './settings';
import {onForget} from './storage';

const uploads = new Map<string, (Blob | undefined)[]>();
onForget(() => uploads.clear());

/** Takes a video in chunks, in any order, and joins it when the last one is there. */
export const videoServer: Server = async ({params}) => {
  const {file, name, size, chunk, chunks} = params as Record<string, string> & {file: {uri: string}};
  const key = `${name} ${size}`;
  const parts = uploads.get(key) ?? Array.from({length: Number(chunks)}, () => undefined);
  uploads.set(key, parts);
  parts[Number(chunk)] = await blobAt(file.uri);
  if (parts.includes(undefined)) return json({code: 0, content: ''});
  uploads.delete(key);
  const video = new Blob(parts as Blob[], {type: 'video/mp4'});
  if (video.size !== Number(size)) return json({code: 1, message: '视频不完整'});
  // The picture host shows its one little film under every such address, also after a reload.
  const stored = `${Date.now()}.mp4`;
  return json({
    code: 0,
    content: inBrowser ? `${platform.pictureBase}films/${stored}` : keepBlob(video, `videos/${size}/${name}`),
  });
};
serve(video_upload_url, videoServer, 'as files');
