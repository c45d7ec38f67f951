import {appendFile} from '../host/files';
import {setting} from '../host/settings';
import {fileName, readJson} from '../util';

/** Where evidence in sound or pictures goes, each file as a whole. */
export const media_file_upload_url = setting('media_file_upload_url', 'https://files.zinquo.example/upload');
const METHOD = 'flower.pub.upload_single_mp4_file';

interface UploadAnswer {
  /** 0: accepted. */
  code?: number | string;
  /** Address of the file. */
  content?: string;
  /** Name under which the server keeps it. */
  path_name?: string;
  msg?: string;
}
interface MediaFileUpload {
  /** Local address. */
  path: string;
  audio: boolean;
  /** 0 to 100, while the file is on its way. */
  onProgress: (percent: number) => void;
  onDone: (answer: UploadAnswer) => void;
  /** Once, also when the server refuses the file. */
  onFailed: () => void;
}

/** Sends one audio or video file. The returned function breaks it off, and nothing is reported any more. */
export function uploadMediaFile({path, audio, onProgress, onDone, onFailed}: MediaFileUpload): () => void {
  const form = new FormData();
  appendFile(form, {uri: path, name: fileName(path), type: audio ? 'audio/mpeg' : 'video/mp4'});
  form.append('data', '1');
  form.append('file_path', 'video/zinquo');

  // `fetch` tells nothing about the way up.
  const request = new XMLHttpRequest();
  let ended = false;
  const end = (report: () => void) => () => {
    if (!ended) report();
    ended = true;
  };
  const failed = end(onFailed);
  request.upload.onprogress = ({loaded, total}) => {
    if (!ended && total > 0) onProgress((loaded / total) * 100);
  };
  request.onload = () => {
    const answer = readJson<UploadAnswer>(request.responseText);
    if (request.status === 200 && String(answer?.code) === '0') end(() => onDone(answer!))();
    else failed();
  };
  request.onerror = failed;
  request.ontimeout = failed;
  request.open('POST', `${media_file_upload_url}?method=${METHOD}`);
  request.setRequestHeader('Content-Type', 'multipart/form-data');
  request.send(form);
  return () => {
    if (ended) return;
    ended = true;
    request.abort();
  };
}
