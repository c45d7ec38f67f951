import {AppLoginInfo, hasShop, isSubAccount} from '../globals';
import {Host} from '../host/HostModules';
import {webPicture, zq_image_default_avatar_url} from '../host/images';
import {IM_WEB_HOST} from '../host/settings';
import {WebViewType} from '../model/webPage';
import {isIOS} from '../style/sizes';
import {linkValue} from '../util';
import {haveLimit, showNoLimitModal} from './limits';
import {PushToPage} from './PushToPage';

interface Conversation {
  userProfile?: {userID?: string; nick?: string};
}
/** The web page of the member's chats: the list, or with `chatList` false one conversation. */
export function getPublicImUrl(chatList = true, conversation?: Conversation): string {
  const {member_id, token, UserSig = '', avatar, store_label} = AppLoginInfo ?? {};
  const {userID = '', nick = ''} = conversation?.userProfile ?? {};
  const picture = webPicture((hasShop() ? store_label : avatar) || zq_image_default_avatar_url);
  const paramObj = {
    fromPage: 'zqapp',
    inWxMini: 0,
    token,
    myIMid: `zq_${member_id ?? ''}`,
    myIMsign: UserSig,
    // The list and the conversation know it by different names.
    myAvatar: picture,
    myHead: picture,
    conversationName: userID,
    chatName: nick,
  };
  const page = chatList ? '' : 'pages/TUIKit/TUIPages/TUIChat/index';
  return `${IM_WEB_HOST}${page}?paramObj=${linkValue(paramObj)}&isNew=1`;
}

/**
 * Opens the chat with a member. The phone's chat belongs to the owner of the shop: sub-accounts that may chat do so on
 * the web.
 */
export function chatWithData(
  imId: string | number,
  member: string | number = '',
  source: string | number = '0',
  extra: object = {},
) {
  // Whoever is called by his phone number may come with a number.
  const [id, name] = [String(imId ?? ''), String(member)];
  if (!isSubAccount) return Host.chatWithData(id, name, String(source), isIOS() ? {...extra} : JSON.stringify(extra));
  if (!haveLimit('im_msg')) return showNoLimitModal();
  PushToPage('WebViewPage', {
    url: getPublicImUrl(false, {userProfile: {userID: `zq_${id.replace('zq_', '')}`, nick: name}}),
    type: WebViewType.Type_ShowNaviBar,
    title: name,
    isHideShare: true,
  });
}
