import type {ScreenProps} from '../../Component/Page';
import {type WebPageParams, WebViewType} from '../../model/webPage';
import WebViewPage from './WebViewPage';

/** A web page under its title, with nothing to share. */
const FlowerWebView = ({route}: ScreenProps<WebPageParams>) => {
  const params = {...route?.params, type: WebViewType.Type_ShowNaviBar, isHideShare: true};
  return <WebViewPage route={route && {...route, params}} />;
};
export default FlowerWebView;
