import {type Answer, ask} from '../api/ask';
import type {CameFrom, PathName, Sending, SentTo} from '../api/contract';
import {toast} from '../host/toast';
import {isPlainObject, recordsIn} from '../util';

// When the answer to a change gets lost, the record is read again: a record that holds exactly what was sent proves
// that the change was made. A record that lacks one of the compared fields proves nothing, neither yes nor no.

/** Whether a change was made; 'unclear' when the record tells nothing of it, undefined while nobody answers. */
export type Told = boolean | 'unclear' | undefined;

/** What `holds` answers for the records; 'unclear' instead of false when it has read a field that they lack. */
function judge<Seen extends unknown[]>(holds: (...seen: Seen) => Told, ...seen: Seen): Told {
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
  const told = holds(...(seen.map(watched) as Seen));
  return told === false && lacks ? 'unclear' : told;
}

/** What is sent, or a function that gives it; undefined sends nothing. */
type Given<Sent> = Sent | (() => Sent | undefined | Promise<Sent | undefined>);

/**
 * `params` and `made` for `write`, for a change that must not be made twice and that only a comparison proves: `read` runs
 * before the change is sent, and again after a lost answer. `holds` compares only what was sent, since others may have
 * changed the rest.
 */
export const compared = <Sent extends object, Seen>(
  given: Given<Sent>,
  read: () => Promise<Seen | undefined>,
  holds: (now: Seen, before: Seen, sent: Sent) => Told,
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
      return now === undefined ? undefined : judge((...seen) => holds(...seen, sent), now, before);
    },
  };
};

/** Whether a sum, in cents, has risen by what was paid; when it moved by something else, others have paid too. */
export const hasRisen = (now: number, before: number, by: number): Told =>
  now === before + by || (now !== before && 'unclear');

interface Addition<Data, Row, Sent> {
  /** Reads the list to which the change adds a row. */
  list: () => Promise<Answer<Data>>;
  rows: (data: Data) => readonly Row[] | undefined;
  /** The id of a row. Without ids the list is taken to have a new row when it holds one more for which `is` is true. */
  id?: (row: Row) => unknown;
  /** A new row with just what was sent: others add rows too. */
  is: (row: Row, sent: Sent) => boolean;
}
/** The same for a change that adds a row to a list. */
export const added = <Sent extends object, Data, Row extends object>(
  given: Given<Sent>,
  {list, rows, id, is}: Addition<Data, Row, Sent>,
) =>
  compared(
    given,
    async () => {
      const {ok, data} = await list();
      return ok ? {rows: rows(data ?? ({} as Data))} : undefined;
    },
    (now, before, sent) => {
      const like = (list: Row[]) => list.filter(row => is(row, sent)).length;
      const [all, earlier] = [recordsIn(now.rows), recordsIn(before.rows)];
      if (!id) return like(all) > like(earlier);
      const known = new Set(earlier.map(row => String(id(row))));
      return like(all.filter(row => !known.has(String(id(row))))) > 0;
    },
  );

/** `made` for `write`: asks `path` again, and `holds` finds the change in the answer (`{}` when it is empty). */
export const shows =
  <P extends PathName>(path: P, params: SentTo<P>, holds: (data: CameFrom<P>) => unknown) =>
  async (): Promise<Told> => {
    const {ok, data, silent} = await ask<P>(path, ...([params] as Sending<P>));
    if (ok) return judge(record => !!holds(record), data ?? ({} as CameFrom<P>));
    return silent ? undefined : 'unclear';
  };
