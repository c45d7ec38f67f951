import type {Answer} from '../api/ask';
import {whileAsking} from '../api/waiting';
import type {Told} from './proof';

const running = new Set<string>();
/** Marks of which nobody knows whether the last request has turned them. */
const unknown = new Set<string>();

/** `data` may be missing although it is done: the answer got lost. */
interface Marked<T> {
  ok: boolean;
  msg: string;
  data?: T;
}

/**
 * Sends the change of a mark (liked, followed, collected), one at a time for each mark: a tap while one is under way
 * sends nothing and gives undefined. The screen then shows what it has sent, not the opposite of what it shows.
 * Many marks turn with each request, so nobody may send twice: after a lost answer `stands` reads whether it is done, and
 * as long as that is not to be had the next tap sends nothing either.
 */
export async function toggleMark<T>(
  mark: string,
  send: () => Promise<Answer<T>>,
  stands: () => Promise<Told>,
): Promise<Marked<T> | undefined> {
  if (running.has(mark)) return undefined;
  running.add(mark);
  return whileAsking(
    async () => {
      const look = async () => {
        const told = await stands();
        if (told === undefined) unknown.add(mark);
        else unknown.delete(mark);
        return told;
      };
      const before = unknown.has(mark) && (await look());
      if (before === undefined) return {ok: false, msg: '网络连接失败，请检查网络'};
      if (before === true) return {ok: true, msg: ''};
      const answer = await send();
      if (answer.silent && (await look()) === true) return {ok: true, msg: ''};
      // A refusal may come as an answer of its own.
      return {...answer, ok: answer.ok && answer.status === '1'};
    },
    () => running.delete(mark),
  );
}
