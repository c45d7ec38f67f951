import isEqual from 'fast-deep-equal';
import type {CacheRecord} from '../api/APIHelper';
import type {Answer} from '../api/ask';
import {Overtaken} from '../api/Overtaken';
import {loginKey} from '../globals';
import {LocalStorage, recall} from '../host/LocalStorage';

/** What the end of a list says. */
export const LoadMoreState = {
  notDataState: 0,
  LoadingDataState: 1,
  LoadingStateDefailt: 2,
  hintState: 3,
  None: 4,
} as const;
export type LoadMoreState = (typeof LoadMoreState)[keyof typeof LoadMoreState];

export interface PagedOptions<Row, Query> {
  /** Asks for one page. */
  load: (page: number, size: number, query: Query) => Promise<Answer<unknown>>;
  query: Query;
  /** Where the rows stand in `data`: a field's name or a function; `list`, `data` or `data` itself when absent. */
  rows?: string | ((data: unknown) => Row[] | null | undefined);
  /**
   * An answer that holds no list, not even an empty one, leaves the old rows as they are. Without this it removes them.
   */
  staysWithoutList?: boolean;
  /** What a row is told apart by; a row that comes twice stands once. Rows without it are all different, equal ones too. */
  keyOf: (row: Row) => string | number | null | undefined;
  /** Rows of a page; 10 when absent. */
  size?: number;
  /** Number of the first page; 1 when absent. */
  firstPage?: number;
  /**
   * A list ends when the answer's own `total`, `pagecount` or `last_page` is reached; where none is told, with a page
   * shorter than `size`. This says it for other servers.
   */
  endsWith?: (data: unknown, found: readonly Row[]) => boolean;
  /** Which rows are in the answer's `total`, where adverts stand among them; all when absent. */
  counts?: (row: Row) => boolean;
  /** Keeps the first page on the phone under this name and shows it at once next time. */
  stored?: string;
  /** That page is on show; the whole of its answer is in `last`. */
  onStored?: (loader: PagedLoader<Row & object, Query>) => void;
}

const fieldOf = (data: unknown, field: string) => (data as Record<string, unknown> | null | undefined)?.[field];

function listIn<Row>(data: unknown, where: PagedOptions<Row, unknown>['rows']): unknown {
  if (typeof where === 'function') return where(data);
  if (where) return fieldOf(data, where);
  return Array.isArray(data) ? data : (fieldOf(data, 'list') ?? fieldOf(data, 'data'));
}
function rowsOf<Row>(data: unknown, where: PagedOptions<Row, unknown>['rows']): Row[] {
  const found = listIn(data, where);
  // Servers have been seen to send holes among the rows.
  return Array.isArray(found) ? found.filter(row => typeof row === 'object' && row !== null) : [];
}

/** Pages in a row that bring nothing new before the list counts as ended: some servers know only one page. */
const MOST_KNOWN = 3;

/**
 * The pages of one list. One question counts at a time: a new choice or a reload makes the running answer void, and page
 * number, end mark and rows change only with an answer that counts. Rows stay where they are after a failure, and a
 * record that comes again unchanged stays the same object.
 */
export class PagedLoader<Row extends object, Query = unknown> {
  rows: Row[] = [];
  /** The whole `data` of the first page, for lists whose answer carries more than rows. */
  first: unknown = null;
  /** The same of the newest page. */
  last: unknown = null;
  footer: LoadMoreState = LoadMoreState.LoadingStateDefailt;
  loading = false;
  /** An answer for the present choice has arrived. */
  loaded = false;
  /** The server's words, '' for none, when the last question failed; else null. */
  failure: string | null = null;
  /** The last reload was not asked for by the member: its failure is not shown. */
  quiet = false;

  /** The next page, and the one asked for last. */
  private page: number;
  private asked: number;
  private ended = false;
  private turn = 0;
  private known = new Map<string, Row>();
  private keys = new WeakMap<Row, string>();
  /** Rows taken out since the last question. */
  private taken = 0;
  /** Pages in a row that held only known rows. */
  private stale = 0;
  /** Who was logged in at the last question; undefined before the first one. */
  private asker?: string;
  /** Changes when the rows are read for somebody else. A visitor who logs in stays the same reader. */
  reader = 0;

  constructor(
    public options: PagedOptions<Row, Query>,
    private onChange: () => void = () => {},
  ) {
    this.page = this.asked = this.firstPage;
  }

  private get firstPage() {
    return this.options.firstPage ?? 1;
  }

  /** Tells, once its answer is there, whether the newest request has succeeded. */
  private running = Promise.resolve(true);

  /** Loads the first page, with `query` when given, and drops the answer under way. False when it failed. */
  reload = (query?: Query): Promise<boolean> => {
    if (query !== undefined) {
      this.options.query = query;
      this.clear();
    }
    return this.ask(this.firstPage);
  };

  /**
   * For an action on one row: reads its page again and takes the row out when it is no longer there. The other rows stay
   * where they are, and so does the scroll position. False when that failed.
   */
  readRow = async (id: string | number): Promise<boolean> => {
    const key = String(id);
    const {load, query, rows: where, keyOf, size = 10} = this.options;
    const at = this.rows.findIndex(row => this.key(row) === key);
    if (at < 0 || this.loading) return this.readAgain();
    const {turn} = this;
    const found = new Map<string, Row>();
    // New rows above may have moved the row onto the next page.
    for (let page = this.firstPage + Math.floor(at / size), tries = 0; tries < 2 && !found.has(key); tries++, page++) {
      const answer = await load(page, size, query);
      if (turn !== this.turn) return this.running;
      if (!answer.ok) return false;
      this.last = answer.data;
      for (const row of rowsOf<Row>(answer.data, where)) found.set(String(keyOf(row) ?? ''), row);
    }
    this.update(row => {
      const next = found.get(this.key(row));
      return next && !isEqual(next, row) ? next : next || this.key(row) !== key ? row : null;
    });
    return true;
  };

  /** Reads all loaded pages again, so that the scroll position stays. */
  readAgain = (quiet = false): Promise<boolean> => this.ask(this.firstPage, quiet, this.page - 1);

  /** A reload by the clock or by an event: when it fails, everything stays as it was. */
  reloadQuietly = (): Promise<boolean> => this.ask(this.firstPage, true);

  /** Pulled down by the user: a first page already under way will do. */
  refresh = (): Promise<boolean> =>
    this.loading && this.asked === this.firstPage ? Promise.resolve(true) : this.reload();

  more = (): Promise<boolean> => {
    if (this.loading || this.ended || !this.rows.length) return Promise.resolve(true);
    // Rows taken out here are gone on the server too: the next rows have moved up into pages that were read already.
    return this.ask(Math.max(this.firstPage, this.page - Math.ceil(this.taken / (this.options.size ?? 10))));
  };

  /** The page that failed, once more. */
  retry = (): Promise<boolean> => this.ask(this.asked);

  /** Changes rows in place after an action: `change` gives the new row, or null to take it out. */
  update = (change: (row: Row) => Row | null): void => {
    const before = this.rows.length;
    const rows: Row[] = [];
    for (const row of this.rows) {
      const next = change(row);
      const key = this.key(row);
      if (next === null) this.known.delete(key);
      else {
        this.keys.set(next, key);
        this.known.set(key, next);
        rows.push(next);
      }
    }
    this.rows = rows;
    this.taken += before - rows.length;
    if (this.loaded && before && !rows.length) {
      if (!this.ended) return void this.reload();
      this.footer = LoadMoreState.hintState;
    }
    this.onChange();
  };

  /** Tells the row apart from all others of this list. */
  key = (row: Row): string => this.keys.get(row) ?? '';

  /** Somebody else is logged in now. Asks anew unless the screen has done so. */
  loginChanged = (): void => {
    if (this.asker === undefined || this.asker === loginKey()) return;
    void this.reload();
  };

  /** Answers that are still under way are dropped. */
  stop = (): void => {
    this.turn++;
    this.running = Promise.resolve(false);
    this.loading = false;
  };

  /** Takes the rows away, so that those of the last filter never show under a new one. */
  private clear() {
    this.loaded = false;
    this.rows = [];
    this.known.clear();
  }

  /** Adds the rows that are not there yet. Those that `before` holds unchanged stay the same object. */
  private add(found: readonly Row[], before: ReadonlyMap<string, Row>) {
    const fresh: Row[] = [];
    for (const row of found) {
      const id = String(this.options.keyOf(row) ?? '');
      const isNamed = id !== '' && id !== 'undefined' && id !== 'null';
      let key = id;
      if (!isNamed) {
        const text = JSON.stringify(row);
        for (let turn = 0; turn === 0 || this.known.has(key); turn++) key = `${text}#${turn}`;
      }
      if (this.known.has(key)) continue;
      const old = before.get(key);
      const kept = old && isEqual(old, row) ? old : row;
      this.known.set(key, kept);
      this.keys.set(kept, key);
      fresh.push(kept);
    }
    this.rows = this.rows.concat(fresh);
    return fresh.length;
  }

  /** Takes the place of all rows. */
  private begin(data: unknown, found: readonly Row[]) {
    const before = this.known;
    this.first = data;
    this.rows = [];
    this.known = new Map();
    this.add(found, before);
  }

  private storeKey(name: string) {
    return `${name}_${loginKey()}`;
  }
  private async recall(name: string, turn: number) {
    const stored = await recall<{data: unknown}>(this.storeKey(name));
    if (!stored || turn !== this.turn || this.loaded || this.rows.length) return;
    this.last = stored.data;
    this.begin(stored.data, rowsOf<Row>(stored.data, this.options.rows));
    this.onChange();
    this.options.onStored?.(this);
  }
  private store(name: string, data: unknown) {
    // Marked like a server's answer, so that it goes with the member at logout.
    const record = {data: data as CacheRecord['data'], expired_time: 0} satisfies CacheRecord;
    LocalStorage.keep(this.storeKey(name), record);
  }

  private hasEnded(data: unknown, found: readonly Row[], page: number) {
    const {endsWith, counts = () => true, size = 10} = this.options;
    // An empty text tells nothing.
    const told = (field: string) => Number.parseInt(String(fieldOf(data, field)), 10);
    const [total, pages] = [told('total'), told('pagecount') || told('last_page')];
    if (this.rows.filter(counts).length >= total || page >= pages || this.stale === MOST_KNOWN) return true;
    if (endsWith) return endsWith(data, found);
    // With a `total` only an empty page ends the list, for the server chooses the length of its pages and may leave
    // rows out.
    return !pages && found.length < (total ? 1 : size);
  }

  private ask(page: number, quiet = false, upTo = page): Promise<boolean> {
    this.running = this.run(page, quiet, upTo);
    return this.running;
  }
  private async run(page: number, quiet: boolean, upTo: number): Promise<boolean> {
    const {load, query, rows: where, size = 10, stored, staysWithoutList} = this.options;
    const turn = ++this.turn;
    const first = page === this.firstPage;
    this.asked = page;
    this.taken = 0;
    // Somebody else is logged in now. Checked here too, since the screen may ask before it hears of the login.
    if (this.asker && this.asker !== loginKey()) {
      this.reader++;
      this.clear();
    }
    this.asker = loginKey();
    this.loading = true;
    this.failure = null;
    this.quiet = quiet && this.loaded;
    if (first && !this.quiet) this.footer = LoadMoreState.LoadingStateDefailt;
    this.onChange();
    if (first && stored && !this.rows.length) void this.recall(stored, turn);

    let answer: Pick<Answer<unknown>, 'ok' | 'data' | 'msg'> = {ok: false, msg: ''};
    let found: Row[] = [];
    let end = {page, data: answer.data, found};
    try {
      answer = await load(page, size, query);
      if (answer.ok) found = rowsOf<Row>(answer.data, where);
      end = {page, data: answer.data, found};
      while (answer.ok && end.page < upTo && end.found.length && turn === this.turn) {
        const next = await load(end.page + 1, size, query);
        if (!next.ok) answer = next;
        end = {page: end.page + 1, data: next.data, found: rowsOf<Row>(next.data, where)};
        found = found.concat(end.found);
      }
      found.forEach(this.options.keyOf);
    } catch (error) {
      // Another member has logged in: `loginChanged` loads the list.
      if (error instanceof Overtaken) return false;
      console.log('unreadable page', error);
      answer = {ok: false, msg: ''};
    }
    if (turn !== this.turn) return this.running;
    this.loading = false;
    if (!answer.ok) {
      this.failure = answer.msg;
      if (!this.quiet) this.footer = LoadMoreState.hintState;
      this.onChange();
      return false;
    }
    this.last = answer.data;
    if (first && !(staysWithoutList && !Array.isArray(listIn(answer.data, where)))) {
      this.begin(answer.data, found);
      if (stored) this.store(stored, answer.data);
    }
    this.stale = first || this.add(found, this.known) ? 0 : this.stale + 1;
    this.ended = this.hasEnded(end.data, end.found, end.page);
    this.loaded = true;
    this.page = end.page + 1;
    // New rows above have moved known ones onto this page. The list has not grown, so it would not ask for the next page.
    if (this.stale && !this.ended) return this.ask(this.page);
    this.footer = !this.rows.length
      ? LoadMoreState.hintState
      : this.ended
        ? LoadMoreState.notDataState
        : LoadMoreState.LoadingDataState;
    this.onChange();
    return true;
  }
}
