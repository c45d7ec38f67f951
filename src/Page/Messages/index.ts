export {HiddenImWebView} from './HiddenImWebView';
export {ImMessageBanner} from './ImMessageBanner';
export {noticeInBrief, openNotice, openNotices} from './notices/notice';
