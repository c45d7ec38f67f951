import type {ScreenProps} from '../../Component/Page';
import {type WebPageParams, WebViewType} from '../../model/webPage';
import WebViewPage from './WebViewPage';

/** A web page under its title, with nothing to share. */
const FlowerWebView = (props: ScreenProps<WebPageParams>) => {
  const {route} = props;
  const params = {...route?.params, type: WebViewType.Type_ShowNaviBar, isHideShare: true};
  return <WebViewPage {...props} route={route && {...route, params}} />;
};
export default FlowerWebView;
