import {LocalStorage} from '../../../host/LocalStorage';
import {HY_NETWORK_WARM} from '../../../host/storageKeys';
import {isTimeExceed7Day} from '../../../services/reminders';

/** Films are long, and who watches them on the way knows what that costs: a warning a week is enough. */
export const warnsOnceAWeek = (answer: (yes: boolean) => void): void =>
  void isTimeExceed7Day(yes => {
    if (yes) LocalStorage.keep(HY_NETWORK_WARM, Date.now());
    answer(yes);
  });
