export {openNotice, openNotices} from './notices/notice';
