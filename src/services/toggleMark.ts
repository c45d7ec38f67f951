import type {Answer} from '../api/ask';
import {whileAsking} from '../api/waiting';
import type {Told} from './Arrival';

const running = new Set<string>();

/** `data` may be missing although it is done: the answer got lost. */
interface Marked<T> {
  ok: boolean;
  msg: string;
  data?: T;
}

/**
 * Sends the change of a mark (liked, followed, collected), one at a time for each mark: a tap while one is under way
 * sends nothing and gives undefined. The screen then shows what it has sent, not the opposite of what it shows.
 * Many marks turn with each request, so nobody may send twice: after a lost answer `stands` reads whether it is done.
 */
export async function toggleMark<T>(
  mark: string,
  send: () => Promise<Answer<T>>,
  stands?: () => Promise<Told>,
): Promise<Marked<T> | undefined> {
  if (running.has(mark)) return undefined;
  running.add(mark);
  return whileAsking(
    async () => {
      const answer = await send();
      if (answer.silent && (await stands?.()) === true) return {ok: true, msg: ''};
      // A refusal may come as an answer of its own.
      return {...answer, ok: answer.ok && answer.status === '1'};
    },
    () => running.delete(mark),
  );
}
