import {Showing} from '../globals';
import {NativeApi} from '../host/NativeApi';

type Flag = 'UpdateModalShowing' | 'HomeAdvModalShowing' | 'AppPermissionDisableModalShowing' | 'isHaveModalShow';
const flags: Flag[] = [
  'UpdateModalShowing',
  'HomeAdvModalShowing',
  'AppPermissionDisableModalShowing',
  'isHaveModalShow',
];

/**
 * Takes the screen for a pop-up that comes by itself; false while another one or a dialog of the phone is up. Warnings and
 * updates are not lost to a reminder, though: these take their turn with the other dialogs.
 */
export const takeScreen = (flag: Flag) =>
  new Promise<boolean>(resolve =>
    NativeApi.getAppNativeModalShowState(busy => {
      const isPatient = flag === 'AppPermissionDisableModalShowing' || flag === 'UpdateModalShowing';
      const free = !busy && !flags.some(one => Showing[one] && !(isPatient && one === 'isHaveModalShow'));
      // Set at once, for another pop-up may be asking at the same moment.
      if (free) Showing[flag] = true;
      resolve(free);
    }),
  );
export const leaveScreen = (flag: Flag): void => {
  Showing[flag] = false;
};
/** Frees the screen when the app ends. */
export const clearScreen = (): void => flags.forEach(leaveScreen);
