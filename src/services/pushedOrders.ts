import {loginKey} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';
import {textsIn} from '../util';

const MOST = 20;
const key = () => `pushed_orders_${loginKey()}`;

let last: Promise<void> = Promise.resolve();
/** Orders that push messages have offered to this member, the oldest first. */
export const pushedOrders = async (): Promise<string[]> => {
  await last;
  return textsIn(await recall<string[]>(key()));
};
/** Keeps in mind the order that a push message leads to, if it offers one. */
export function rememberPushed({url = ''}: {url?: string} = {}): void {
  const [, order_id] = /WaitReceiveOrderDetailPage\?(?:.*&)?order_id=(\w+)/.exec(String(url)) ?? [];
  if (!order_id) return;
  const place = key();
  last = last.then(async () => {
    const known = textsIn(await recall<string[]>(place));
    if (!known.includes(order_id)) await LocalStorage.keep(place, [...known, order_id].slice(-MOST));
  });
}

/** The order whose progress a push message reports, to its releaser or its shop. */
export const orderInPush = ({url = ''}: {url?: string} = {}): string | undefined =>
  /\bRe(?:ceive|lease)OrderDetailPage\?(?:.*&)?order_id=(\w+)/.exec(String(url))?.[1];
