export {HiddenImWebView} from './HiddenImWebView';
export {ImMessageBanner} from './ImMessageBanner';
export {openNotice, openNotices} from './notices/notice';
