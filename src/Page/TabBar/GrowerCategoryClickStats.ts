import {ask} from '../../api/ask';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {WaitToDo} from '../../host/toast';
import {recordsIn} from '../../util';

const KEY = 'StatisticsHcGrowerCate';
const SECONDS = 600;

export interface Clicks {
  cate_id: string;
  nums: number;
}
const read = async () => recordsIn(await recall<Clicks[]>(KEY));

/** Counts the taps on the mall's grower categories and reports them every ten minutes. */
export class GrowerCategoryClickStats {
  private static instance?: GrowerCategoryClickStats;
  static getInstance = () => (GrowerCategoryClickStats.instance ??= new GrowerCategoryClickStats());

  private isStarted = false;
  private last: Promise<unknown> = Promise.resolve();

  /** Changes the stored list. Each change reads and writes the whole list, so they run one after the other. */
  private change(by: (list: Clicks[]) => Clicks[]): Promise<void> {
    const next = this.last.then(async () => LocalStorage.keep(KEY, by(await read())));
    this.last = next.catch(error => console.log(KEY, error));
    return next;
  }

  /** The tabs call this whenever they come up; the loop runs once. */
  _start = () => {
    if (!this.isStarted) this.wait();
    this.isStarted = true;
  };
  private wait = () =>
    WaitToDo(
      '',
      () => {
        void this._commitData();
        this.wait();
      },
      SECONDS,
    );

  _statisticsData = (category: string | number) =>
    this.change(list => {
      const cate_id = String(category);
      const known = list.find(one => String(one.cate_id) === cate_id);
      if (!known) return [...list, {cate_id, nums: 1}];
      return list.map(one => (one === known ? {...one, nums: (Number(one.nums) || 0) + 1} : one));
    });

  _commitData = async () => {
    await this.last;
    const sent = await read();
    if (!sent.length) return;
    const {ok} = await ask('hc_category_clickCategoryNums', {cate_info: sent});
    if (!ok) return;
    // Taps that came during the upload stay for the next one.
    await this.change(list =>
      list
        .map(one => ({...one, nums: one.nums - (sent.find(({cate_id}) => cate_id === one.cate_id)?.nums ?? 0)}))
        .filter(({nums}) => nums > 0),
    );
  };
}
