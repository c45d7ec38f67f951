/** Where the academy keeps a picture, by the address that shows it; '' for an address without a path. */
export function storedPath(address: string): string {
  const [bare = ''] = address.split('?');
  const host = bare.indexOf('://');
  if (host < 0) return bare;
  const path = bare.indexOf('/', host + 3);
  return path < 0 ? '' : bare.slice(path).replace(/^\/+/, '/');
}
