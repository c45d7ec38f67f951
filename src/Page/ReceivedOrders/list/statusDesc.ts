import {ask} from '../../../api/ask';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {Order_Status_Desc} from '../../../host/storageKeys';
import {getNowTimestamp, recordsIn} from '../../../util';
import type {StatusDesc} from '../api';

interface Stored {
  data?: StatusDesc[];
  /** When it was read, in seconds. */
  time?: number;
}
/** Seconds for which what is stored will do. */
const FRESH = 1440;

/** Reads anew what the platform says about each group of orders, when that is getting old. */
async function refresh(): Promise<void> {
  const {data, time = 0} = (await recall<Stored>(Order_Status_Desc)) ?? {};
  if (recordsIn(data).length && time + FRESH >= getNowTimestamp()) return;
  const answer = await ask('seller_new_order_status_desc', {}, {forAnybody: true});
  if (answer.ok) await LocalStorage.keep(Order_Status_Desc, {data: answer.data ?? [], time: getNowTimestamp()});
}

let refreshing = Promise.resolve();
/** After the one under way, which may have read them already. */
export const refreshStatusDesc = (): Promise<void> => {
  refreshing = refreshing.then(refresh);
  return refreshing;
};

/**
 * What is said about a group, or about the part of it that is on show; '' for nothing. What is stored will do until the
 * orders are read the next time, for words that came late would move the buttons below them.
 */
export async function statusDesc(group: string, state: string): Promise<string> {
  let stored = await recall<Stored>(Order_Status_Desc);
  if (!stored) {
    await refreshStatusDesc();
    stored = await recall<Stored>(Order_Status_Desc);
  }
  const entry = recordsIn(stored?.data).find(each => String(each.group) === group);
  if (!entry) return '';
  const children = recordsIn(entry.child);
  if (Number(state) > 0 && children.length) return children.find(child => String(child.state) === state)?.desc ?? '';
  return entry.desc ?? '';
}
