/*
 * Types the host's album and reaches it through `moduleOf`, so `getPhotos` rejects on a phone
 * without the module; a page's `end_cursor` fits `after` for the next call.
 */
import type {ToolType} from '../model/pickedMedia';
import {moduleOf} from './HostModules';

interface AlbumPage {
  edges: {
    node: {
      type: string;
      image: {uri: string; filename?: string | null; width?: number; height?: number; playableDuration?: number | null};
    };
  }[];
  page_info: {has_next_page: boolean; end_cursor?: string};
}

/** The phone's album, read page by page, the newest first. */
interface HostAlbumApi {
  getPhotos(options: {first: number; assetType: ToolType; after?: string}): Promise<AlbumPage>;
}
export const HostAlbum = moduleOf<HostAlbumApi>('ZinquoAlbum');
