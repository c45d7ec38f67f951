import {listIn} from './answers';
import {newId, world} from './world';

/** Pictures are held by name; their addresses are made when they go out. */
export const pictures = {
  base: 'https://static.zinquo.example/pictures/',

  keep(dataUrl: string, name: string): {url: string; file_name: string} {
    const file_name = `uploads/${newId()}-${name.replace(/[^\w.-]+/g, '') || 'file'}`;
    world.uploads[file_name] = dataUrl;
    return {url: pictureUrl(file_name), file_name};
  },
};

/** The address that shows a picture or file: of the picture host, or the upload itself with its name behind "#". */
export function pictureUrl(name: string): string {
  if (!name || /^(https?|data|file|blob):/.test(name)) return name;
  const upload = world.uploads[name];
  return upload ? `${upload}#${name}` : `${pictures.base}${name}.png`;
}

/**
 * The name under which to keep a picture that a form sends back: as name, as address, or as a part of the address.
 * `known` are the names that the record had before.
 */
export function pictureName(sent: unknown, known: string[] = []): string {
  const text = String(sent ?? '').trim();
  if (text.startsWith('data:')) return text.slice(text.indexOf('#') + 1).replace(/\?.*$/, '');
  // The academy's forms leave out the host.
  const path = pictures.base.replace(/^\w+:\/\/[^/]*/, '');
  for (const base of [pictures.base, path])
    if (text.startsWith(base)) return text.slice(base.length).replace(/\.png.*$/, '');
  if (!text || text.includes('/')) return text;
  const last = text.replace(/\.png$/, '');
  return known.find(name => name.endsWith(`/${last}`)) ?? (world.uploads[`uploads/${text}`] ? `uploads/${text}` : text);
}
/** Names out of a list of texts or records, its JSON text, or text with commas. */
export function pictureNames(sent: unknown, known: string[] = []): string[] {
  if (Array.isArray(sent))
    return sent
      .map(entry =>
        entry && typeof entry === 'object'
          ? (entry.file_name ?? entry.name ?? entry.img_path ?? entry.img_url ?? entry.url)
          : entry,
      )
      .map(entry => pictureName(entry, known))
      .filter(Boolean);
  const text = String(sent ?? '').trim();
  if (text.startsWith('[')) return pictureNames(listIn(text), known);
  // A data address has a comma of its own, before its content.
  return text
    .split(/(?<!;base64),/)
    .map(entry => pictureName(entry, known))
    .filter(Boolean);
}
