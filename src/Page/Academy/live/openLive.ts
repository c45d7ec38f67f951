import {ask} from '../../../api/ask';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {PushToWebPage} from '../../../webProjects';
import type {LiveRecord} from './api';

/** Opens the room of a class, and counts the visit. */
export function enterRoom({id = '', url = '', title}: LiveRecord): void {
  void ask('hy_zuriv_index_zhibo_zhibo_play_inc', {id});
  PushToWebPage({url, type: WebViewType.Type_ShowNaviBar, title});
}
/** Some recordings are films. */
export function openLive(live: LiveRecord): void {
  if (live.url?.includes('.mp4')) PushToPage('ZurIvPlayVideoPage', {url: live.ad_url, poster: live.ad_img});
  else enterRoom(live);
}
