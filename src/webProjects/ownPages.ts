import {
  HyH5Url,
  hc_web_url,
  hy_api_url,
  IM_WEB_HOST,
  setting,
  zq_api_url,
  zq_forum_url,
  zq_static_oss_url,
  zq_web_url,
} from '../host/settings';
import {documentsPath} from './documentsPath';

/**
 * Scheme and host of a web address, in lower case. '' for anything that could be read in two ways, such as a name
 * before the host or a backslash: what looks like one host to us must not be another one to the browser.
 */
export const originOf = (address: string): string =>
  /^(https?:\/\/[a-z0-9.-]+(?::\d+)?)(?:[/?#]|$)/i.exec(address)?.[1]?.toLowerCase() ?? '';

const listed = (addresses: string[]) => new Set(addresses.map(originOf).filter(Boolean));
const webHosts = listed([
  zq_web_url,
  zq_api_url,
  hc_web_url,
  zq_forum_url,
  hy_api_url,
  HyH5Url,
  IM_WEB_HOST,
  ...setting('own_web_hosts', '').split(','),
]);
const fileHosts = listed([zq_static_oss_url]);

/** An address on one of the platform's own web hosts. */
export const isPlatformAddress = (address: string): boolean => webHosts.has(originOf(address));
/** Code that the app unpacks and runs comes from the platform alone. */
export const isPlatformDownload = (address: string): boolean =>
  isPlatformAddress(address) || fileHosts.has(originOf(address));

/** Where a page lies below the app's documents; '' for any other address. */
function unpackedAt(address: string): string {
  const folder = `file://${documentsPath()}/`;
  const [path = ''] = address.split(/[?#]/);
  return documentsPath() && path.startsWith(folder) && !/\.\.|%2e|%2f|%5c|\\/i.test(path)
    ? path.slice(folder.length)
    : '';
}
/** A page of an archive that this phone has unpacked: the only files that a web view may show. */
export const isUnpackedPage = (address: string): boolean => /^\w+_(?:online_)?\d+\//.test(unpackedAt(address));
/** A page of one of the platform's web projects among these. */
const isLocalProjectPage = (address: string): boolean =>
  /^(?:nkstore|nkstore_customer|new_zinquo|hcsc|hc_supplier|zq_nk_im)_(?:online_)?\d+\//.test(unpackedAt(address));

/** Pages that may know who the member is and ask the phone for something. */
export const isOwnPage = (address: string): boolean => isPlatformAddress(address) || isLocalProjectPage(address);
