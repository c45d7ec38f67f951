import {EventName_MessageCountListener} from '../../src/host/events';
import {autoReplyOf} from '../platform/messages/settings';
import {currentLogin} from './session';
import {signal} from './signal';
import {kept, onForget} from './storage';

export interface OrderCard {
  order_id: string;
  number: string;
  desc: string;
  address: string;
  image: string;
  time: string;
}
export interface ChatMessage {
  from: string;
  to: string;
  text: string;
  /** Milliseconds. */
  time: number;
  order?: OrderCard;
  /** Sent by itself, once a day to the same member. */
  isAuto?: boolean;
}
/** What one member did with a conversation. */
interface Mark {
  readAt?: number;
  deletedAt?: number;
  isTop?: boolean;
}
interface Chats {
  messages: ChatMessage[];
  /** By "member|other". */
  marks: Record<string, Mark>;
  /** Names under which callers opened members that have no login here. */
  names: Record<string, string>;
}

const HOUR = 3600000;
const started = Date.now();
const said = (from: string, to: string, hoursAgo: number, text: string): ChatMessage => ({
  from,
  to,
  text,
  time: started - hoursAgo * HOUR,
});
const stored = kept<Chats>('chats', {
  messages: [
    said('10002', '10001', 26, '你好，明天上午西湖区有一束红玫瑰，能接吗？'),
    said('10001', '10002', 25.8, '可以的，花材都是今早到的。'),
    said('10002', '10001', 2, '客户说贺卡要手写，麻烦啦'),
    said('10003', '10001', 5, '新到一批洋桔梗，要不要留两扎？'),
    said('10001', '10010', 50, '北京的单子你们能送朝阳区吗？'),
    said('1', '10001', 74, '欢迎加入Zinquo，接单和配送有疑问，随时在这里问我们。'),
  ],
  marks: {'10001|10010': {readAt: started}, '10001|1': {readAt: started}},
  names: {1: 'Zinquo官方'},
});

let cached: Chats | undefined;
const listeners = new Set<() => void>();
/** All conversations of this browser; `get` gives the same object until something changes. */
export const chats = {
  get: (): Chats => (cached ??= stored.get()),
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** Reads again what another window wrote. */
  changed() {
    cached = undefined;
    for (const listener of [...listeners]) listener();
    signal(EventName_MessageCountListener);
  },
};
export const write = (next: Partial<Chats>) => {
  stored.set({...chats.get(), ...next});
  chats.changed();
};
onForget(() => {
  cached = undefined;
});

/** Member ids and "zq_" ids name the same conversation. */
export const memberOf = (id: string | number) => String(id ?? '').replace(/^(c2c_)?(zq_)?/, '');
export const me = () => currentLogin()?.member_id ?? '';
export const markOf = (other: string) => chats.get().marks[`${me()}|${other}`] ?? {};
export const mark = (other: string, change: Mark) =>
  write({marks: {...chats.get().marks, [`${me()}|${other}`]: {...markOf(other), ...change}}});

export function messagesWith(other: string): ChatMessage[] {
  const {deletedAt = 0} = markOf(other);
  const mine = me();
  return chats
    .get()
    .messages.filter(
      ({from, to, time}) => time > deletedAt && ((from === mine && to === other) || (from === other && to === mine)),
    );
}
export const unreadOf = (other: string) => {
  const messages = messagesWith(other);
  // Whoever answered has read.
  const answered = messages.findLast(({from}) => from !== other)?.time ?? 0;
  const seen = Math.max(markOf(other).readAt ?? 0, answered);
  return messages.filter(({from, time}) => from === other && time > seen).length;
};

/** Sends a message as the member that is logged in, or as another one. */
export function say(other: string, text: string, order?: OrderCard, from = me()): void {
  const to = memberOf(other);
  const time = Date.now();
  const answer = autoReplyOf(to);
  const heard = chats
    .get()
    .messages.some(
      message => message.isAuto && message.from === to && message.to === from && message.time > time - 24 * HOUR,
    );
  const reply = answer && !heard ? [{from: to, to: from, text: answer, time: time + 1, isAuto: true}] : [];
  write({messages: [...chats.get().messages, {from, to, text, time, order}, ...reply]});
}
