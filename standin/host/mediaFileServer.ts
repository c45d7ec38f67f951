/*
 * Puts a subclass in the place of the global `XMLHttpRequest`. `open` decides by the address
 * whether a request belongs to the media server; such a request never reaches the real class, and
 * `receive` plays its progress and answer. Others pass through unchanged. The answers reach the
 * `on...` handlers only, not listeners added to the request.
 */
import {media_file_upload_url} from '../../src/services/mediaFileUpload';
import {platform} from '../platform';
import {keepFile} from './files';
import {later} from './later';
import {filesIn, isOnline} from './network';

const STEPS = 5;
const STEP_TIME = 120;
/**
 * Where no such class exists, an empty one lets the subclass still be declared.
 */
const Real = (globalThis.XMLHttpRequest ?? class {}) as typeof XMLHttpRequest;

/** Uploads with progress go out this way; the server for audio and video files answers here. */
class PhoneRequest extends Real {
  private toMediaServer = false;
  private aborted = false;

  constructor() {
    super();
    if (!this.upload) Object.defineProperty(this, 'upload', {value: {}});
  }
  open(method: string, url: string | URL, ...rest: unknown[]) {
    // Must be settled here, since the methods below rely on it: the real request was never opened
    // for the media server.
    this.toMediaServer = String(url).startsWith(media_file_upload_url);
    if (!this.toMediaServer) (super.open as (...given: unknown[]) => void)(method, url, ...rest);
  }
  setRequestHeader(name: string, value: string) {
    if (!this.toMediaServer) super.setRequestHeader(name, value);
  }
  send(body?: XMLHttpRequestBodyInit | null) {
    if (this.toMediaServer) void this.receive(body as FormData);
    else super.send(body);
  }
  abort() {
    this.aborted = true;
    if (!this.toMediaServer) super.abort();
  }

  private async receive(form: FormData) {
    for (let loaded = 1; loaded <= STEPS; loaded++) {
      await new Promise<void>(resolve => later(resolve, STEP_TIME));
      // Abort is looked for after each wait, so that no handler is called any more.
      if (this.aborted) return;
      if (!isOnline() || platform.weather.mode === 'failing') return this.onerror?.({} as ProgressEvent);
      this.upload.onprogress?.call(this.upload as never, {loaded, total: STEPS} as never);
    }
    // A form without a file leaves `file` undefined; the answer then has code 1 but still arrives
    // through `onload`.
    const [[, file] = []] = filesIn(form);
    const kept = file && (await keepFile(file.uri, file.name));
    if (this.aborted) return;
    const answer = kept
      ? {code: 0, content: kept.url, path_name: kept.file_name, msg: ''}
      : {code: 1, msg: '没有收到文件'};
    // Both are read-only getters on a real request, so own properties have to cover them.
    Object.defineProperties(this, {status: {value: 200}, responseText: {value: JSON.stringify(answer)}});
    this.onload?.({} as ProgressEvent);
  }
}
globalThis.XMLHttpRequest = PhoneRequest;
