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

/** The name under which to keep a picture that a form sends back as name or as address. */
export function pictureName(sent: unknown): string {
  const text = String(sent ?? '');
  if (text.startsWith('data:')) return text.slice(text.indexOf('#') + 1).replace(/[?].*$/, '');
  return text.startsWith(pictures.base) ? text.slice(pictures.base.length).replace(/\.png.*$/, '') : text;
}
/** Names out of a list, JSON text or text with commas. */
export function pictureNames(sent: unknown): string[] {
  if (Array.isArray(sent))
    return sent
      .map(entry =>
        entry && typeof entry === 'object'
          ? (entry.file_name ?? entry.name ?? entry.img_path ?? entry.img_url ?? entry.url)
          : entry,
      )
      .map(pictureName)
      .filter(Boolean);
  const text = String(sent ?? '').trim();
  if (text.startsWith('[')) {
    try {
      return pictureNames(JSON.parse(text));
    } catch {
      return [];
    }
  }
  // A data address holds commas of its own.
  return text
    .split(/,(?=https?:|data:|uploads\/|[a-z]+\/)/)
    .map(pictureName)
    .filter(Boolean);
}
