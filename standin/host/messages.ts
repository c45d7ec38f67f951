import {EventName_MessageCountListener} from '../../src/host/events';
import {platform} from '../platform';
import type {ChatMessage, Chats, Mark, OrderCard} from '../platform/messages/records';
import {autoReplyOf} from '../platform/messages/settings';
import {isRelated} from '../platform/world';
import {inTurn} from './inTurn';
import {currentLogin} from './session';
import {signal} from './signal';

const HOUR = 3600000;
const listeners = new Set<() => void>();
let told = '';
/** All conversations; `get` gives the same object until something changes. */
export const chats = {
  get: (): Chats => platform.world.chats,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** Tells what was written, here or in another window. */
  look() {
    const now = JSON.stringify(chats.get());
    if (now === told) return;
    told = now;
    for (const listener of [...listeners]) listener();
    signal(EventName_MessageCountListener);
  },
};
export const write = (change: (now: Chats) => Partial<Chats>) =>
  void inTurn(() => {
    const {world} = platform;
    world.chats = {...world.chats, ...change(world.chats)};
    chats.look();
  });

/** Member ids and "zq_" ids name the same conversation. */
export const memberOf = (id: string | number) => String(id ?? '').replace(/^(c2c_)?(zq_)?/, '');
export const me = () => String(currentLogin()?.member_id ?? '');
export const markOf = (other: string) => chats.get().marks[`${me()}|${other}`] ?? {};
export const mark = (other: string, change: Mark) =>
  write(({marks}) => ({marks: {...marks, [`${me()}|${other}`]: {...markOf(other), ...change}}}));

export function messagesWith(other: string): ChatMessage[] {
  const {deletedAt = 0} = markOf(other);
  const mine = me();
  return chats
    .get()
    .messages.filter(
      ({from, to, time, isRefused}) =>
        time > deletedAt && ((from === mine && to === other) || (from === other && to === mine && !isRefused)),
    );
}
export const unreadOf = (other: string) => {
  const messages = messagesWith(other);
  // Messages before the member's own last answer count as read, but for one that was sent by itself.
  const answered = messages.findLast(({from, isAuto}) => from !== other && !isAuto)?.time ?? 0;
  const seen = Math.max(markOf(other).readAt ?? 0, answered);
  return messages.filter(({from, time}) => from === other && time > seen).length;
};

/** Sends a message as the member that is logged in, or as another one. */
export function say(other: string, text: string, order?: OrderCard, from = me()): void {
  const to = memberOf(other);
  const time = Date.now();
  write(({messages}) => {
    const isRefused = isRelated(to, from, 'is_limit_im');
    const answer = !isRefused && autoReplyOf(to);
    const heard = messages.some(
      message => message.isAuto && message.from === to && message.to === from && message.time > time - 24 * HOUR,
    );
    const reply = answer && !heard ? [{from: to, to: from, text: answer, time: time + 1, isAuto: true}] : [];
    return {messages: [...messages, {from, to, text, time, order, isRefused}, ...reply]};
  });
}
