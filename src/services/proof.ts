import {type Answer, ask} from '../api/ask';
import type {CameFrom, PathName, Sending, SentTo} from '../api/contract';
import {toast} from '../host/toast';
import {isPlainObject, recordsIn} from '../util';

// When the answer to a change gets lost, the record is read again: a record that holds exactly what was sent proves
// that the change was made. One that lacks a field which is compared proves nothing, neither yes nor no.

/** What records tell of a change; 'unclear' when nothing. */
export type Judged = boolean | 'unclear';
/** The same, undefined while nobody answers. */
export type Told = Judged | undefined;

/** What is said when no record tells; "shown" where the latest state is on the screen. */
export const UNANSWERED = {
  shown: '网络不稳定，没有收到结果，请以页面上的最新状态为准',
  hidden: '网络不稳定，没有收到结果，请稍后查看，避免重复操作',
  /** There is nothing to look at, and doing it twice does no harm. */
  harmless: '网络不稳定，没有收到结果，请再试一次',
};

/** Whether the records that are being judged lacked a field that was read. */
let lacks = false;
const watched = <T>(value: T): T =>
  Array.isArray(value) || isPlainObject(value)
    ? new Proxy(Object.assign(Array.isArray(value) ? [] : {}, value) as T & object, {
        get(record, field) {
          const found = Reflect.get(record, field);
          if (found === undefined && typeof field === 'string') lacks = true;
          return watched(found);
        },
      })
    : value;

/** What `holds` answers for the records; 'unclear' when it has read a field that they lack. */
export function judge<Seen extends unknown[]>(holds: (...seen: Seen) => Judged, ...seen: Seen): Judged {
  const lacked = lacks;
  lacks = false;
  try {
    const told = holds(...(seen.map(watched) as Seen));
    return lacks ? 'unclear' : told;
  } finally {
    lacks = lacked;
  }
}

const oneOf = (told: Judged[]): Judged => told.includes(true) || (told.includes('unclear') && 'unclear');
/** Whether one of the rows is what was sent; `found` gets each that is. What a row lacks says nothing of the others. */
export function among<Row extends object>(
  rows: readonly Row[] | null | undefined,
  is: (row: Row) => Judged,
  found?: (row: Row) => void,
): Judged {
  const all = recordsIn(rows);
  const told = all.map(row => judge(is, row));
  if (found) all.filter((_, at) => told[at] === true).forEach(found);
  return oneOf(told);
}

/** What is sent, or a function that gives it; undefined sends nothing. */
type Given<Sent> = Sent | (() => Sent | undefined | Promise<Sent | undefined>);

const reading = <Sent extends object, Seen>(
  given: Given<Sent>,
  read: () => Promise<Seen | undefined>,
  tells: (now: Seen, before: Seen, sent: Sent) => Judged,
) => {
  let before: Seen;
  return {
    given: typeof given === 'function' ? undefined : given,
    params: async (): Promise<Sent | undefined> => {
      const sent = typeof given === 'function' ? await given() : given;
      const seen = sent && (await read());
      if (sent && seen === undefined) toast('网络连接失败，请检查网络');
      if (seen === undefined) return undefined;
      before = seen;
      return sent;
    },
    made: async (sent: Sent): Promise<Told> => {
      const now = await read();
      return now === undefined ? undefined : tells(now, before, sent);
    },
  };
};

/**
 * `params` and `made` for `write`, for a change that must not be made twice and that only a comparison proves: `read` runs
 * before the change is sent, and again after a lost answer. `holds` compares only what was sent, since others may have
 * changed the rest.
 */
export const compared = <Sent extends object, Seen>(
  given: Given<Sent>,
  read: () => Promise<Seen | undefined>,
  holds: (now: Seen, before: Seen, sent: Sent) => Judged,
) => reading(given, read, (now, before, sent) => judge((...seen) => holds(...seen, sent), now, before));

/** Whether a sum, in cents, has risen by what was paid; when it moved by something else, others have paid too. */
export const hasRisen = (now: number, before: number, by: number): Judged =>
  now === before + by || (now !== before && 'unclear');

interface Addition<Data, Row, Sent> {
  /** Reads the list to which the change adds a row. */
  list: () => Promise<Answer<Data>>;
  rows: (data: Data) => readonly Row[] | undefined;
  /** The id of a row. Without ids the list is taken to have a new row when it holds one more for which `is` is true. */
  id?: (row: Row) => unknown;
  /** A new row with just what was sent: others add rows too. */
  is: (row: Row, sent: Sent) => Judged;
}
/** The same for a change that adds a row to a list. */
export const added = <Sent extends object, Data, Row extends object>(
  given: Given<Sent>,
  {list, rows, id, is}: Addition<Data, Row, Sent>,
) =>
  reading(
    given,
    async () => {
      const {ok, data} = await list();
      return ok ? {rows: rows(data ?? ({} as Data))} : undefined;
    },
    (now, before, sent) => {
      if (!now.rows || !before.rows) return 'unclear';
      const told = (list: Row[]) => list.map(row => judge(record => is(record, sent), row));
      const [all, earlier] = [recordsIn(now.rows), recordsIn(before.rows)];
      if (!id) {
        const isMore = (which: Judged) =>
          told(all).filter(each => each === which).length > told(earlier).filter(each => each === which).length;
        return isMore(true) || (isMore('unclear') && 'unclear');
      }
      const known = new Set(earlier.map(row => String(id(row))));
      // A row without its id may be new or not.
      if (all.some(row => id(row) === undefined)) return oneOf(told(all)) && 'unclear';
      return oneOf(told(all.filter(row => !known.has(String(id(row))))));
    },
  );

/** `made` for `write`: asks `path` again, and `holds` finds the change in the answer (`{}` when it is empty). */
export const shows =
  <P extends PathName>(path: P, params: SentTo<P>, holds: (data: CameFrom<P>) => Judged) =>
  async (): Promise<Told> => {
    const {ok, data, silent} = await ask<P>(path, ...([params] as Sending<P>));
    if (ok) return judge(holds, data ?? ({} as CameFrom<P>));
    return silent ? undefined : 'unclear';
  };
