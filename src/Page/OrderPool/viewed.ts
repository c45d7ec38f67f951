import {useSyncExternalStore} from 'react';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {Had_Check_Order} from '../../host/storageKeys';

// Orders whose detail was opened on this phone; rows mark them so that nobody reads one twice.
const MOST_KEPT = 1000;
const viewed = new Set<string>();
const rows = new Set<() => void>();
let read: Promise<void> | undefined;

const tell = () => {
  for (const row of rows) row();
};
const readStored = async () => {
  const ids = await recall<(string | number)[]>(Had_Check_Order);
  for (const id of Array.isArray(ids) ? ids : []) viewed.add(String(id));
  tell();
};

/** Adds an order to the list, once. */
export async function setViewed(order_id: string): Promise<void> {
  // Read again each time, for other windows may have added orders.
  read = readStored();
  await read;
  if (viewed.has(order_id)) return;
  viewed.add(order_id);
  tell();
  await LocalStorage.keep(Had_Check_Order, [...viewed].slice(-MOST_KEPT));
}

const subscribe = (row: () => void) => {
  read ??= readStored();
  rows.add(row);
  return () => rows.delete(row);
};
export const useViewed = (order_id: string) => useSyncExternalStore(subscribe, () => viewed.has(order_id));
