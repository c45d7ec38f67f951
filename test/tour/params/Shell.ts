/*
 * Gives the Shell screens of the tour the addresses of pictures, a video and a map.
 */
import type {ShellRoutes} from '../../../src/Page/Shell/routes';
import type {Usual} from '../tour';

export const usual: Usual<ShellRoutes> = {
  ImageVideoPreviewPage: {photos: [{type: 'image', url: 'file:///album/1.jpg'}]},
  SaaSVideoPlayerPage: {url: 'file:///album/1.mp4'},
  HarmonyMapNavi: {url: 'https://map.example/route'},
};
