import {whileAsking} from '../../../api/waiting';
import {toast} from '../../../host/toast';

/** Milliseconds after which an action counts as ended, for its answer must have been lost. */
const LONGEST = 180_000;
let running: {since: number} | null = null;
/** An order is being taken, priced, accepted or refused somewhere in the app. */
export const isActing = () => !!running && Date.now() - running.since < LONGEST;

/**
 * Runs one answer to an order at a time, whichever screen it comes from: the platform keeps a single place in the queue
 * for each shop, and a second tap must not ask again.
 */
export async function oneAtATime(action: () => Promise<unknown>): Promise<void> {
  if (isActing()) return toast('正在处理上一笔订单，请稍候');
  const mine = {since: Date.now()};
  running = mine;
  await whileAsking(action, () => {
    if (running === mine) running = null;
  });
}
