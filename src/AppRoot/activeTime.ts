import {AppState} from 'react-native';
import {ask} from '../api/ask';
import {LocalStorage, recall} from '../host/LocalStorage';
import {Zq_Active_Time} from '../host/storageKeys';

export interface ActivePeriod {
  /** Milliseconds. */
  start_time: number;
  end_time: number;
}
/** Periods are sent at logout. For members who never log out only this many are kept, the newest. */
const MOST_PERIODS = 500;
const read = async () => (await recall<{data?: ActivePeriod[]}>(Zq_Active_Time))?.data ?? [];

/** How long the app was in use: one period from each coming to the front until it leaves. */
class ActivityTimeTracker {
  private subscription?: {remove(): void};

  _init() {
    void this.begin();
    this.subscription = AppState.addEventListener(
      'change',
      state => void (state === 'active' ? this.begin() : this.end()),
    );
  }
  _remove() {
    this.subscription?.remove();
  }

  private async begin() {
    const now = Date.now();
    await LocalStorage.keep(Zq_Active_Time, {
      data: [...(await read()), {start_time: now, end_time: now}].slice(-MOST_PERIODS),
    });
  }
  private async end(): Promise<ActivePeriod[]> {
    const data = await read();
    const last = data.at(-1);
    if (!last) return [];
    last.end_time = Date.now();
    await LocalStorage.keep(Zq_Active_Time, {data});
    return data;
  }

  /**
   * At logout: ends the running period, sends all periods when the member has a shop, and begins again for the next
   * member.
   */
  async close(storeId: string | undefined) {
    const records = await this.end();
    await LocalStorage.delete(Zq_Active_Time);
    await this.begin();
    if (records.length && Number(storeId) > 0) await this._uploadActiveTime(records, storeId!);
  }
  async _uploadActiveTime(records: ActivePeriod[], storeId: string) {
    await ask('index_new_active_time', {store_id: storeId, records}, {forAnybody: true});
  }
}
export const activeTime = new ActivityTimeTracker();
