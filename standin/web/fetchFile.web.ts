import type {Fetched} from './fetchFile';

/** The same through the server that the app came from. */
export async function fetchFile(address: string): Promise<Fetched> {
  const response = await fetch(address.replace(/^https?:\/\/(?=[^/]*\.example\/)/, '/site/'));
  return {status: response.status, bytes: new Uint8Array(await response.arrayBuffer())};
}
