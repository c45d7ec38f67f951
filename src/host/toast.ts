import {Host} from './HostModules';

// The host draws these itself, above dialogs too.

/** A short message; `onClose` runs when its time is over. */
export const toast = (text: string, seconds = 2, onClose?: () => void): void => {
  if (text) Host.showAutoHideTip(text);
  if (onClose) setTimeout(onClose, seconds * 1000);
};

let open = 0;
/** Stays, and keeps the user from tapping, until the returned function is called. */
export const loadingToast = (text = ''): (() => void) => {
  let mine = true;
  open++;
  Host.showHud(text);
  return () => {
    if (!mine) return;
    mine = false;
    if (--open === 0) Host.hiddenHud();
  };
};

/** Says `message`, unless it is empty, and goes on after the delay. */
export const WaitToDo = (message: string, then?: () => void, seconds = 1): void => {
  toast(message);
  if (then) setTimeout(then, seconds * 1000);
};
