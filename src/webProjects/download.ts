import {HostDocuments, type Transfer} from '../host/documents';
import {zq_web_url} from '../host/settings';
import {base64Of, bytesOf} from '../util';

const headers = {Referer: zq_web_url, from: 'zinquoapp'};
let parts = 0;
/**
 * Downloads a file into the app's documents. It is written beside its place and moved there once it is whole, so that
 * a broken download never counts as a file. Rejects when the transfer breaks off.
 */
export async function safeDownload(url: string, name: string): Promise<Transfer> {
  const part = `${name}.${++parts}.part`;
  try {
    const transfer = await HostDocuments.download(url, part, headers);
    if (transfer.statusCode === 200) await HostDocuments.move(part, name);
    return transfer;
  } finally {
    await HostDocuments.remove(part).catch(() => {});
  }
}
/** Downloads one archive. */
export const downZip = safeDownload;

const leadsOutside = (entry: string) => /^[/\\]|^[a-z]:|\\/i.test(entry) || entry.split('/').includes('..');
/** Bytes that are unpacked at a time: with a whole project at once a cheap phone takes no taps for seconds. */
const AT_ONCE = 250_000;
/** Unpacks an archive into a folder, which takes the place of an earlier one only when it is whole. */
export async function unpack(archive: string, folder: string): Promise<void> {
  const {unzipSync} = await import('fflate');
  const bytes = bytesOf(archive);
  const entries: {name: string; originalSize: number}[] = [];
  unzipSync(bytes, {filter: entry => !entries.push(entry)});
  const bad = entries.find(({name}) => leadsOutside(name));
  if (bad) throw new Error(`Archive entry leads out of its folder: ${bad.name}`);
  const part = `${folder}.${++parts}.part`;
  try {
    while (entries.length) {
      const names = new Set<string>();
      for (let size = 0; entries.length && size < AT_ONCE; size += entries.shift()!.originalSize)
        names.add(entries[0]!.name);
      for (const [name, content] of Object.entries(unzipSync(bytes, {filter: entry => names.has(entry.name)})))
        if (!name.endsWith('/')) await HostDocuments.writeBase64(`${part}/${name}`, base64Of(content));
    }
    await HostDocuments.move(part, folder);
  } finally {
    await HostDocuments.remove(part).catch(() => {});
  }
}

/** Archives on their way. One whose transfer failed stays here until the app starts again. */
const running = new Set<string>();
export const isDownloading = (url: string) => running.has(url);

/** Downloads an archive and unpacks it. Never rejects. */
export async function downAndUnzip(url: string, archive: string, folder: string): Promise<boolean> {
  running.add(url);
  try {
    const {statusCode} = await downZip(url, archive);
    running.delete(url);
    if (statusCode !== 200) return false;
    await unpack(await HostDocuments.readBase64(archive), folder);
    return true;
  } catch (error) {
    console.log('downAndUnzip', folder, error);
    return false;
  }
}
