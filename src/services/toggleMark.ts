import {whileAsking} from '../api/waiting';

const running = new Set<string>();

/**
 * Sends the change of a mark (liked, followed, collected), one at a time for each mark: a tap while one is under way
 * sends nothing and gives undefined. The screen then shows what it has sent, not the opposite of what it shows.
 */
export async function toggleMark<T>(mark: string, send: () => Promise<T>): Promise<T | undefined> {
  if (running.has(mark)) return undefined;
  running.add(mark);
  return whileAsking(send, () => running.delete(mark));
}
