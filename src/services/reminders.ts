import {LocalStorage, recall} from '../host/LocalStorage';
import {HY_NETWORK_WARM} from '../host/storageKeys';
import {getTodayDate, isExceedDays} from '../util';

const SILENT_DAYS = 30;

/** Whether `key` was marked today: for what comes once a day. */
export const wasToday = async (key: string): Promise<boolean> => (await recall(key)) === getTodayDate();
export const markToday = (key: string): Promise<void> => LocalStorage.keep(key, getTodayDate());

/**
 * Remembers when a reminder was shown: it comes once a day, and 30 days after the member asked for peace.
 * `key` holds the day of the last one as yyyy-MM-dd, `silenceKey` the moment of the wish in ms; 0 when taken back.
 */
export const reminderMemory = (key: string, silenceKey = `${key}_silent`) => ({
  async isDue(): Promise<boolean> {
    const [today, since] = await Promise.all([wasToday(key), recall(silenceKey)]);
    return !today && (!since || isExceedDays(Number(since), SILENT_DAYS));
  },
  shown: (): Promise<void> => markToday(key),
  silence: (wanted = true): Promise<void> => LocalStorage.keep(silenceKey, wanted ? Date.now() : 0),
});

/** Whether the last warning about mobile data is more than seven days old, or there was none. */
export const isTimeExceed7Day = async (done: (yes: boolean) => void): Promise<void> =>
  done(isExceedDays((await recall(HY_NETWORK_WARM)) as number | null, 7));
