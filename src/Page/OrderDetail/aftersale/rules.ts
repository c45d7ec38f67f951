import {app_deal_protocol_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';

/** The platform's rules of trading. */
export const openRules = () =>
  PushToPage('WebViewPage', {url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar});
