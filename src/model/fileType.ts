/** Kinds of files that forms take besides what the album shows. */
export const FileType = {IMAGE: 'IMAGE', VIDEO: 'VIDEO', AUDIO: 'AUDIO', PDF: 'PDF'} as const;
export type FileType = (typeof FileType)[keyof typeof FileType];
