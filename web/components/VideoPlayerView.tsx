/*
 * Shows the video player inside a page, with a url meant to fail, and as a page of its own.
 */
import {VideoPlayerView} from '../../src/Component/VideoPlayerView';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import {PushToPage} from '../../src/navigation';
import {opens} from '../opens';

const url = imageUrl('films/bouquet.mp4');
const poster = imageUrl('flowers/lily-white-9.png');

export default [
  {title: '页面中的播放器', element: <VideoPlayerView url={url} poster={poster} playEnd={() => toast('播放结束')} />},
  {title: '加载失败', element: <VideoPlayerView url="/missing" />},
  {
    title: '整屏播放（SaaSVideoPlayerPage），可以横屏',
    element: opens({
      // The full-screen page gets its values through navigation, including a callback that reports
      // closing; the second button passes seek 20 instead of a poster and callback.
      打开: () => PushToPage('SaaSVideoPlayerPage', {url, poster, callback: () => toast('已关闭')}),
      从20秒开始: () => PushToPage('SaaSVideoPlayerPage', {url, seek: 20}),
    }),
  },
];
