import {moduleOf} from './HostModules';

export interface Transfer {
  statusCode: number;
  bytesWritten: number;
}

/**
 * The folder in which the app keeps what it has downloaded for good. Names are relative to it, such as
 * "nkstore_7/index.html"; the host makes missing folders on the way. On Android what stands below `DOWNLOADS` lies in
 * the phone's own folder of downloads, where the member finds it.
 */
export interface HostDocumentsApi {
  /** The folder's full path, without a slash at its end. */
  folder(): Promise<string>;
  exists(name: string): Promise<boolean>;
  /** What lies directly in the folder. */
  list(): Promise<string[]>;
  readBase64(name: string): Promise<string>;
  writeBase64(name: string, content: string): Promise<void>;
  /** A file or a folder with all in it; what stands at `to` is replaced. */
  move(from: string, to: string): Promise<void>;
  /** Nothing when there is no such file or folder. */
  remove(name: string): Promise<void>;
  /** Writes what arrives as it arrives; rejects when the transfer breaks off, and then leaves what came. */
  download(url: string, name: string, headers: Record<string, string>): Promise<Transfer>;
  /** An archive that was built into the app, in base64; null when there is none of that name. */
  builtIn(archive: string): Promise<string | null>;
}

export const DOWNLOADS = 'Download/';
export const HostDocuments = moduleOf<HostDocumentsApi>('ZinquoDocuments');
