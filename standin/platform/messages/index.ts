import type {Subject} from '../subject';
import type {MessageRecords} from './records';
import {messagesHandlers} from './requests';
import {seedMessages} from './seed';

/** Chats and when they may ring. */
export const messages: Subject<MessageRecords> = {
  seed: seedMessages,
  handlers: [messagesHandlers],
};
