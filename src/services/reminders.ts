import {HY_NETWORK_WARM} from '../host/events';
import {LocalStorage} from '../host/LocalStorage';
import {getTodayDate, isExceedDays} from '../util';

const SILENT_DAYS = 30;
const read = (key: string) => LocalStorage.get(key).catch(() => null);

/**
 * Remembers when a reminder was shown: it comes once a day, and 30 days after the member asked for peace.
 * `key` holds the day of the last one as yyyy-MM-dd, `silenceKey` the moment of the wish in ms; 0 when taken back.
 */
export const reminderMemory = (key: string, silenceKey = `${key}_silent`) => ({
  async isDue(): Promise<boolean> {
    const [day, since] = await Promise.all([read(key), read(silenceKey)]);
    return day !== getTodayDate() && (!since || isExceedDays(Number(since), SILENT_DAYS));
  },
  shown: (): Promise<void> => LocalStorage.save(key, getTodayDate()),
  silence: (wanted = true): Promise<void> => LocalStorage.save(silenceKey, wanted ? Date.now() : 0),
});

/** Whether the last warning about mobile data is more than seven days old, or there was none. */
export const isTimeExceed7Day = async (done: (yes: boolean) => void): Promise<void> =>
  done(isExceedDays((await read(HY_NETWORK_WARM)) as number | null, 7));
