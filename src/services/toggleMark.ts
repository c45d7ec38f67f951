import type {Answer} from '../api/ask';
import {whileAsking} from '../api/waiting';
import {type Told, UNANSWERED} from './proof';

const running = new Set<string>();
/** Marks whose last request got no answer: it may have changed them or not. */
const unknown = new Set<string>();

/** `data` is missing when the answer got lost and the record has shown that the mark changed. */
interface Marked<T> {
  ok: boolean;
  msg: string;
  data?: T;
}

/**
 * Sends the change of a mark (liked, followed, collected), one at a time for each mark: a tap while one is under way
 * sends nothing and gives undefined. The screen then shows what it has sent, not the opposite of what it shows.
 * Many servers flip the mark with each request, so none may be sent twice: after a lost answer `stands` reads whether the
 * mark has changed, and while that cannot be read the next tap sends nothing.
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
      if (answer.silent) {
        const told = await look();
        if (told !== false) return {ok: told === true, msg: told === true ? '' : UNANSWERED.hidden};
      }
      // Some servers refuse with an answer that counts as ok but has another status.
      return {...answer, ok: answer.ok && answer.status === '1'};
    },
    () => running.delete(mark),
  );
}
