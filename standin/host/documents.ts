/*
 * Plays the phone's documents folder as a flat shelf of names and base64 contents, kept in
 * IndexedDB where there is one and in memory otherwise. Folders do not exist as such: they are the
 * part of a name before a slash, and `below` gathers what belongs to one for `exists`, `move` and
 * `remove`. Downloads go to the same shelf, and `downloads.next` lets tests choose how they end.
 */
import type {HostDocumentsApi} from '../../src/host/documents';
import {base64Of} from '../../src/util';
import {fetchFile} from '../web/fetchFile';
import {blobAt} from './blobs';
import {isOnline} from './network';
import {onForget, phoneStorage} from './storage';

const FOLDER = '/data/zinquo/documents';

/** Files by name, their content in base64. */
interface Shelf {
  names(): Promise<string[]>;
  get(name: string): Promise<string | undefined>;
  set(name: string, content: string): Promise<void>;
  delete(name: string): Promise<void>;
  clear(): Promise<void>;
}
function inMemory(): Shelf {
  const files = new Map<string, string>();
  return {
    names: async () => [...files.keys()],
    get: async name => files.get(name),
    set: async (name, content) => void files.set(name, content),
    delete: async name => void files.delete(name),
    clear: async () => files.clear(),
  };
}
function inDatabase(): Shelf {
  const done = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  const open = indexedDB.open('phone.documents');
  open.onupgradeneeded = () => open.result.createObjectStore('files');
  const opened = done(open);
  // A new transaction for every operation, because IndexedDB closes one by itself once it has no
  // requests left; it could not be held across awaits.
  const files = async () => (await opened).transaction('files', 'readwrite').objectStore('files');
  const shelf: Shelf = {
    names: async () => (await done((await files()).getAllKeys())) as string[],
    get: async name => done((await files()).get(name)) as Promise<string | undefined>,
    set: async (name, content) => void (await done((await files()).put(content, name))),
    delete: async name => void (await done((await files()).delete(name))),
    clear: async () => void (await done((await files()).clear())),
  };
  // The files go with everything else that the browser keeps.
  const marker = 'phone.documents';
  // If the marker is gone, the browser's other storage was emptied, so files left in the database
  // are cleared too. Reading names and contents waits for that.
  const ready = phoneStorage.getItem(marker) ? Promise.resolve() : shelf.clear();
  phoneStorage.setItem(marker, '1');
  return {...shelf, get: name => ready.then(() => shelf.get(name)), names: () => ready.then(shelf.names)};
}
const shelf = globalThis.indexedDB ? inDatabase() : inMemory();
onForget(() => void shelf.clear());

/**
 * The slash matters: `hcsc_1` covers `hcsc_1/index.html` but not `hcsc_10/index.html`.
 */
const below = async (name: string) =>
  (await shelf.names()).filter(each => each === name || each.startsWith(`${name}/`));

/** What happens to downloads: they arrive, break off half-way, or are not there. */
export const downloads: {next: 'whole' | 'broken' | 'missing'} = {next: 'whole'};
onForget(() => {
  downloads.next = 'whole';
});

export const documents: HostDocumentsApi = {
  folder: async () => FOLDER,
  exists: async name => (await below(name)).length > 0,
  list: async () => [...new Set((await shelf.names()).map(name => name.split('/')[0]!))],
  async readBase64(name) {
    const content = await shelf.get(name);
    if (content === undefined) throw new Error(`No file ${name}`);
    return content;
  },
  writeBase64: (name, content) => shelf.set(name, content),
  async move(from, to) {
    const files = await below(from);
    if (!files.length) throw new Error(`No file ${from}`);
    // Comes after the check on the source, so a failed move leaves the target alone. Removing it
    // first keeps old files from mixing with the new ones.
    await documents.remove(to);
    for (const name of files) {
      // Moving `tmp` to `x_1` turns `tmp/js/a.js` into `x_1/js/a.js`.
      await shelf.set(to + name.slice(from.length), (await shelf.get(name)) ?? '');
      await shelf.delete(name);
    }
  },
  async remove(name) {
    for (const each of await below(name)) await shelf.delete(each);
  },
  async download(url, name) {
    if (!isOnline()) throw new Error('No connection');
    if (downloads.next === 'missing') return {statusCode: 404, bytesWritten: 0};
    const {status, bytes} = url.startsWith('data:')
      ? {status: 200, bytes: new Uint8Array(await (await blobAt(url)).arrayBuffer())}
      : await fetchFile(url);
    // Half of 101 bytes is 50, as `subarray` drops the fraction. That half is stored before the
    // error, as with a real broken connection.
    const arrived = downloads.next === 'broken' ? bytes.subarray(0, bytes.length / 2) : bytes;
    await shelf.set(name, base64Of(arrived));
    if (downloads.next === 'broken') throw new Error('The connection broke off');
    // The body is stored whatever the status, so callers must look at `statusCode` before they use
    // the file.
    return {statusCode: status, bytesWritten: bytes.length};
  },
  async builtIn(archive) {
    // Asks for version 1 of the project: `hcsc.zip` becomes `hcsc_1.zip`. Any status but 200 gives
    // null.
    const {status, bytes} = await fetchFile(`https://m.zinquo.example/projects/${archive.replace('.zip', '_1.zip')}`);
    return status === 200 ? base64Of(bytes) : null;
  },
};
