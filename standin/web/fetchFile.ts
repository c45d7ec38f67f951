/*
 * Looks an address up among the platform's own pages through respond, without using the network.
 */
import {respond} from './site';

export interface Fetched {
  status: number;
  bytes: Uint8Array;
}
/** A file of the platform's web hosts. */
export async function fetchFile(address: string): Promise<Fetched> {
  // An address that respond does not know gives 404 with no bytes; text is encoded as UTF-8, and
  // bytes pass as they are.
  const found = respond(address);
  const body = found?.body ?? '';
  return {status: found ? 200 : 404, bytes: typeof body === 'string' ? new TextEncoder().encode(body) : body};
}
