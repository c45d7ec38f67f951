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
/** Seconds that must pass before the pool is loaded again, unless an order has changed. */
const REST = 5;
/** A list with more pages than this is not reloaded automatically. */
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
  /** How many server pages the list's first page is made of, and how many the whole list holds. */
  private first = 1;
  private held = 0;
  private total: unknown;
  private turn = 0;
  /** Orders came or went between two pages, so that one may be missing in the list. */
  hasShifted = false;

  /** `rows` gives what the list shows at the moment. */
  constructor(private rows: () => PoolOrder[]) {}

  /** Seconds until the pool may be loaded again without a change. */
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
  /** The next load is sent even if the last one was just now. */
  force() {
    this.lastLoadTime = 0;
  }
  /** The next load reads all pages of the list again, so that the scroll position stays. */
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
    // An answer that a newer request has overtaken must change nothing here.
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

  /** When the list is pulled down too soon after the last load, it gets the same rows again. */
  private async unchanged(): Promise<Answer<PoolListData>> {
    console.log('当前时间与上次加载时间间隔不足5秒');
    // Set before the wait, for a filter chosen meanwhile sets it anew.
    this.first = Math.max(1, this.held);
    const data = {...this.latest, order_list: this.rows(), total: this.total};
    await new Promise(resolve => setTimeout(resolve, 1000));
    return {ok: true, msg: '', status: '1', result: {}, data};
  }

  private take(answer: Answer<PoolListData>, page: number, size: number): Answer<PoolListData> {
    if (!answer.ok) return answer;
    const data: PoolListData = answer.data ?? {};
    const rows = (data.tips ? [] : ordersIn(data)).map(({...order}) => {
      // `limit_time` differs in every answer and would make each row look changed; `expired_time` holds the moment itself.
      delete (order as {limit_time?: unknown}).limit_time;
      return order;
    });
    if (!data.tips) this.lastLoadTime = Date.now();
    this.held = page;
    const {total} = data as {total?: unknown};
    this.total = seesFirstPageOnly() || rows.length < size ? 0 : total;
    const before = this.latest.store;
    // All rows get this object: if it stays the same, they are not drawn again.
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
