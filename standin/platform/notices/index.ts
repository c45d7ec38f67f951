import type {Subject} from '../subject';
import type {NoticeRecords} from './records';
import {noticeHandlers} from './requests';
import {seedNotices} from './seed';

/** Notices of the platform. */
export const notices: Subject<NoticeRecords> = {
  seed: seedNotices,
  handlers: [noticeHandlers],
};
