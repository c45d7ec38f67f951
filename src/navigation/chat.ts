import {AppLoginInfo, isSubAccount} from '../globals';
import {Host} from '../host/HostModules';
import {zq_image_default_avatar_url} from '../host/images';
import {IM_WEB_HOST} from '../host/settings';
import {WebViewType} from '../model/webPage';
import {isIOS} from '../style/sizes';
import {linkValue} from '../util';
import {haveLimit, showNoLimitModal} from './limits';
import {PushToPage} from './PushToPage';

const webChat = (id: string, name: string): string => {
  const {member_id, token, UserSig = '', avatar, store_id, store_label} = AppLoginInfo ?? {};
  const paramObj = {
    fromPage: 'zqapp',
    inWxMini: 0,
    token,
    myIMid: `zq_${member_id}`,
    myIMsign: UserSig,
    myHead: (Number(store_id) > 0 ? store_label : avatar) || zq_image_default_avatar_url,
    conversationName: `zq_${id.replace('zq_', '')}`,
    chatName: name,
  };
  return `${IM_WEB_HOST}pages/TUIKit/TUIPages/TUIChat/index?paramObj=${linkValue(paramObj)}&isNew=1`;
};

/**
 * Opens the chat with a member. The phone's chat belongs to the owner of the shop: sub-accounts that may chat do so on
 * the web.
 */
export function chatWithData(imId: string | number, name = '', source: string | number = '0', extra: object = {}) {
  const id = String(imId ?? '');
  if (!isSubAccount) return Host.chatWithData(id, name, String(source), isIOS() ? {...extra} : JSON.stringify(extra));
  if (!haveLimit('im_msg')) return showNoLimitModal();
  PushToPage('WebViewPage', {
    url: webChat(id, name),
    type: WebViewType.Type_ShowNaviBar,
    title: name,
    isHideShare: true,
  });
}
