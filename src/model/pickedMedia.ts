/** What the album shows; the words are those of the phone's album. */
export const ToolType = {All: 'All', Photos: 'Photos', Videos: 'Videos'} as const;
export type ToolType = (typeof ToolType)[keyof typeof ToolType];

/** A photo or video of the phone, as the picker hands it to a screen; a type, so that it also passes as a plain record. */
export type PickedMedia = {
  /** Its address in the album, or that of the photo just taken. */
  url: string;
  /** The same; set for files of the phone, which still have to be uploaded. */
  imgPath?: string;
  /** The file's name. */
  name?: string;
  /** Media type; holds "image" or "video". */
  type: string;
  isSelect?: boolean;
  /** Place in the order of choice, from 1. */
  sortNum?: number;
  /** Seconds; 0 for photos. */
  playableDuration?: number;
  width?: number;
  height?: number;
  /** Width and height, joined by "|". */
  size?: string;
  /** Length of a video as text. */
  showDuration?: string;
  /** A chosen video's file. */
  realPath?: string;
  /** That file's size in bytes. */
  blobData?: {size: number};
  /** The content as a data address, when it was asked for. */
  base64Data?: string;
};

export const isVideo = ({type}: {type?: string}): boolean => String(type ?? '').includes('video');
