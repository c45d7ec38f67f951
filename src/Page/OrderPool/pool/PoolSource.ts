import isEqual from 'fast-deep-equal';
import {type Answer, ask} from '../../../api/ask';
import {AppIsLogin, hasShop, isVerified} from '../../../globals';
import {OrderPageType} from '../codes';
import {areaFields} from '../filter/area';
import {ordersIn, type PoolAreaFilter, type PoolListData, type PoolOrder} from '../records';

/** What the rows on show belong to. */
export interface PoolQuery {
  /** Who looks: another member gets another pool. */
  member: string;
  /** Null: everywhere. */
  area: PoolAreaFilter | null;
  /** Codes of the chosen sort and type. */
  sort: string;
  type: string;
}
export const PAGE_SIZE = 20;
/** Seconds that must pass before the pool is loaded again without a reason. */
const REST = 5;
/** More pages than this are not renewed behind the reader's back. */
export const MOST_PAGES = 5;

/** Visitors and members without a verified name see the first page only. */
export const seesFirstPageOnly = () => !AppIsLogin || !isVerified();

/**
 * Fetches the open pool for its list. A quiet renewal brings back as many pages as the list holds, so that nobody loses
 * the place while reading; other shops take orders all the time, and what moves up must not be missed.
 */
export class PoolSource {
  /** Where the phone is; the server sorts by it. */
  location: {longitude?: string; latitude?: string} | null = null;
  /** The newest answer, for what comes with the rows. */
  latest: PoolListData = {};

  private lastLoadTime = 0;
  private query: PoolQuery | null = null;
  private quiet = false;
  /** Server pages that the list's first page holds, and all that it holds. */
  private first = 1;
  private held = 0;
  private total: unknown;
  private turn = 0;
  /** Orders came or went between two pages, so that one may be missing in the list. */
  hasShifted = false;

  /** `rows` gives what the list shows at the moment. */
  constructor(private rows: () => PoolOrder[]) {}

  /** Seconds until it may load again without a reason. */
  get rest() {
    return Math.max(0, REST - (Date.now() - this.lastLoadTime) / 1000);
  }
  get isFresh() {
    return this.rest > 0;
  }
  /** How far the reader has scrolled, in pages. */
  get pages() {
    return this.held;
  }
  /** The next load goes out, however short the last one lies back. */
  force() {
    this.lastLoadTime = 0;
  }
  /** The next load leaves the reader where he is. */
  keepPlace() {
    this.quiet = true;
  }

  load = async (page: number, size: number, query: PoolQuery): Promise<Answer<PoolListData>> => {
    if (page > 1) return this.loadMore(this.first + page - 1, size, query);

    const turn = ++this.turn;
    const same = query === this.query;
    const quiet = this.quiet && same;
    this.quiet = false;
    if (same && this.isFresh && !quiet) return this.unchanged();
    const pages = quiet ? Math.min(MOST_PAGES, Math.max(1, this.held)) : 1;
    const answers = await Promise.all(Array.from({length: pages}, (_, at) => this.askFor(at + 1, size, query)));
    const failed = answers.find(({ok}) => !ok);
    // An overtaken answer must leave no trace.
    if (failed || turn !== this.turn) return failed ?? answers[0]!;
    this.query = query;
    this.first = pages;
    this.hasShifted = false;
    const [newest] = answers as Extract<Answer<PoolListData>, {ok: true}>[];
    const order_list = answers.flatMap(({data}) => data?.order_list ?? []);
    return this.take({...newest!, data: {...newest!.data, order_list}}, pages, size * pages);
  };

  private async loadMore(page: number, size: number, query: PoolQuery): Promise<Answer<PoolListData>> {
    const {turn, total} = this;
    const answer = await this.askFor(page, size, query);
    if (turn !== this.turn) return answer;
    const taken = this.take(answer, page, size);
    this.hasShifted = !!total && !!this.total && total !== this.total;
    return taken;
  }

  /** A list pulled down too soon gets what it has. */
  private async unchanged(): Promise<Answer<PoolListData>> {
    console.log('当前时间与上次加载时间间隔不足5秒');
    // Before the wait: a choice made meanwhile begins with its own first page.
    this.first = Math.max(1, this.held);
    const data = {...this.latest, order_list: this.rows(), total: this.total};
    await new Promise(resolve => setTimeout(resolve, 1000));
    return {ok: true, msg: '', status: '1', result: {}, data};
  }

  private take(answer: Answer<PoolListData>, page: number, size: number): Answer<PoolListData> {
    if (!answer.ok) return answer;
    const data: PoolListData = answer.data ?? {};
    const rows = (data.tips ? [] : ordersIn(data)).map(({...order}) => {
      // Counts down with every answer; the moment itself is in `expired_time`.
      delete (order as {limit_time?: unknown}).limit_time;
      return order;
    });
    if (!data.tips) this.lastLoadTime = Date.now();
    this.held = page;
    const {total} = data as {total?: unknown};
    this.total = seesFirstPageOnly() || rows.length < size ? 0 : total;
    const before = this.latest.store;
    // All rows show it: unchanged it stays the same object.
    this.latest = {...data, store: isEqual(before, data.store) ? before : data.store};
    return {...answer, data: {...this.latest, order_list: rows, total: this.total} as PoolListData};
  }

  private askFor(page: number, size: number, {area, sort, type}: PoolQuery) {
    return ask('ordlist_list', {
      curpage: String(page),
      pagesize: String(size),
      paystate: '1',
      store_auth_version: '1',
      isEncrypt: '1',
      x_axis: this.location?.longitude ?? '',
      y_axis: this.location?.latitude ?? '',
      type: String(OrderPageType.Normal),
      o: AppIsLogin && !(isVerified() && hasShop()) ? '4' : sort || '2',
      o_type: '0',
      pay_status: '0',
      order_type: type || '0',
      ...areaFields(area),
    });
  }
}
