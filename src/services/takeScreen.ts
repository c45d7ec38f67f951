import {Showing} from '../globals';
import {NativeApi} from '../host/NativeApi';

type Flag = 'UpdateModalShowing' | 'HomeAdvModalShowing' | 'AppPermissionDisableModalShowing' | 'isHaveModalShow';
const flags: Flag[] = [
  'UpdateModalShowing',
  'HomeAdvModalShowing',
  'AppPermissionDisableModalShowing',
  'isHaveModalShow',
];

/** Takes the screen for a pop-up that comes by itself; false while another one or a dialog of the phone is up. */
export const takeScreen = (flag: Flag) =>
  new Promise<boolean>(resolve =>
    NativeApi.getAppNativeModalShowState(busy => {
      const free = !busy && !flags.some(one => Showing[one]);
      // At once: another pop-up may be asking too.
      if (free) Showing[flag] = true;
      resolve(free);
    }),
  );
export const leaveScreen = (flag: Flag): void => {
  Showing[flag] = false;
};
/** For the end of the app. */
export const clearScreen = (): void => flags.forEach(leaveScreen);
