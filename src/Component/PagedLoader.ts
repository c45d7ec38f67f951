import type {Answer} from '../api/ask';
import {memberId} from '../globals';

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
  /** What a row is told apart by; a row that comes twice stands once. */
  keyOf: (row: Row) => string;
  /** Rows of a page; 10 when absent. */
  size?: number;
  /** Number of the first page; 1 when absent. */
  firstPage?: number;
  /** The list ends with a page shorter than `size` ('short'), or only with an empty one. */
  endsWith?: 'short' | 'empty';
}

const fieldOf = (data: unknown, field: string) => (data as Record<string, unknown> | null | undefined)?.[field];

function rowsOf<Row>(data: unknown, where: PagedOptions<Row, unknown>['rows']): Row[] {
  const found =
    typeof where === 'function'
      ? where(data)
      : where
        ? fieldOf(data, where)
        : Array.isArray(data)
          ? data
          : (fieldOf(data, 'list') ?? fieldOf(data, 'data'));
  // Servers have been seen to send holes among the rows.
  return Array.isArray(found) ? found.filter(row => typeof row === 'object' && row !== null) : [];
}

/** Pages in a row that bring nothing new before the list counts as ended: some servers know only one page. */
const MOST_KNOWN = 3;

/**
 * The pages of one list. One question counts at a time: a new choice or a reload makes the running answer void, and page
 * number, end mark and rows change only with an answer that counts. Rows stay where they are after a failure.
 */
export class PagedLoader<Row, Query = unknown> {
  rows: Row[] = [];
  /** The whole `data` of the first page, for lists whose answer carries more than rows. */
  first: unknown = null;
  footer: LoadMoreState = LoadMoreState.LoadingStateDefailt;
  loading = false;
  /** An answer for the present choice has arrived. */
  loaded = false;
  /** The server's words, '' for none, when the last question failed; else null. */
  failure: string | null = null;

  private page: number;
  private ended = false;
  private turn = 0;
  private keys = new Set<string>();
  /** Rows taken out since the last question. */
  private taken = 0;
  /** Pages in a row that held only known rows. */
  private known = 0;
  /** Who was logged in at the last question; undefined before the first one. */
  private asker?: string;

  constructor(
    public options: PagedOptions<Row, Query>,
    private onChange: () => void = () => {},
  ) {
    this.page = options.firstPage ?? 1;
  }

  /** From the first page on, with `query` when given; what is under way is void. */
  reload = (query?: Query): Promise<void> => {
    if (query !== undefined) {
      this.options.query = query;
      this.loaded = false;
      // Rows of another choice never stand under the new one.
      this.setRows([]);
    }
    return this.ask(this.options.firstPage ?? 1);
  };

  /** Pulled down by the user: a first page already under way will do. */
  refresh = (): Promise<void> =>
    this.loading && this.page === (this.options.firstPage ?? 1) ? Promise.resolve() : this.reload();

  more = (): Promise<void> => {
    if (this.loading || this.ended || !this.rows.length) return Promise.resolve();
    // What was taken out here is gone on the server too: the rows to come have moved up into pages already read.
    const {size = 10, firstPage = 1} = this.options;
    return this.ask(Math.max(firstPage, this.page - Math.ceil(this.taken / size)));
  };

  /** The page that failed, once more. */
  retry = (): Promise<void> => this.ask(this.page);

  /** Changes rows in place after an action: `change` gives the new row, or null to take it out. */
  update = (change: (row: Row) => Row | null): void => {
    const before = this.rows.length;
    this.setRows(this.rows.map(change).filter(row => row !== null) as Row[]);
    this.taken += before - this.rows.length;
    if (this.loaded && before && !this.rows.length) {
      if (!this.ended) return void this.reload();
      this.footer = LoadMoreState.hintState;
    }
    this.onChange();
  };

  /** Somebody else is logged in now. Asks anew unless the screen has done so; another member's rows go at once. */
  loginChanged = (): void => {
    if (this.asker === undefined || this.asker === memberId()) return;
    if (this.asker) {
      this.loaded = false;
      this.setRows([]);
    }
    void this.reload();
  };

  /** Nothing that is under way counts any more. */
  stop = (): void => {
    this.turn++;
    this.loading = false;
  };

  private setRows(rows: Row[]) {
    this.rows = rows;
    this.keys = new Set(rows.map(this.options.keyOf));
  }

  private async ask(page: number): Promise<void> {
    const {load, query, rows: where, keyOf, size = 10, firstPage = 1, endsWith = 'short'} = this.options;
    const turn = ++this.turn;
    const first = page === firstPage;
    this.page = page;
    this.taken = 0;
    this.asker = memberId();
    this.loading = true;
    this.failure = null;
    if (first) this.footer = LoadMoreState.LoadingStateDefailt;
    this.onChange();

    let answer: Pick<Answer<unknown>, 'ok' | 'data' | 'msg'> = {ok: false, msg: ''};
    let found: Row[] = [];
    try {
      answer = await load(page, size, query);
      if (answer.ok) found = rowsOf<Row>(answer.data, where);
      found.forEach(keyOf);
    } catch (error) {
      console.log('unreadable page', error);
      answer = {ok: false, msg: ''};
    }
    if (turn !== this.turn) return;
    this.loading = false;
    if (!answer.ok) {
      this.failure = answer.msg;
      this.footer = LoadMoreState.hintState;
      return this.onChange();
    }
    if (first) {
      this.first = answer.data;
      this.setRows([]);
    }
    const fresh = found.filter(row => !this.keys.has(keyOf(row)) && this.keys.add(keyOf(row)));
    this.rows = this.rows.concat(fresh);
    this.known = first || fresh.length ? 0 : this.known + 1;
    const total = Number(fieldOf(answer.data, 'total') ?? Number.NaN);
    this.ended =
      !found.length ||
      (endsWith === 'short' && found.length < size) ||
      this.rows.length >= total ||
      this.known === MOST_KNOWN;
    this.loaded = true;
    this.page = page + 1;
    // New rows above have pushed known ones down: the end of the list stays where it is and would not ask again.
    if (this.known && !this.ended) return this.ask(this.page);
    this.footer = !this.rows.length
      ? LoadMoreState.hintState
      : this.ended
        ? LoadMoreState.notDataState
        : LoadMoreState.LoadingDataState;
    this.onChange();
  }
}
