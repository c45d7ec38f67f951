import {Host} from './HostModules';

// The host draws these itself, above dialogs too.

/** A short message; `onClose` runs when its time is over. */
export const toast = (text: string, seconds = 2, onClose?: () => void): void => {
  if (text) Host.showAutoHideTip(text);
  if (onClose) setTimeout(onClose, seconds * 1000);
};

let open = 0;
/**
 * A toast that stays, and blocks taps and the back key, until the returned function is called, for `longest` seconds at most.
 * Long work such as an upload passes `Infinity`.
 */
export const loadingToast = (text = '', longest = 30): (() => void) => {
  let mine = true;
  const hide = () => {
    if (!mine) return;
    mine = false;
    clearTimeout(timer);
    if (--open === 0) Host.hiddenHud();
  };
  const timer = longest < Infinity ? setTimeout(hide, longest * 1000) : undefined;
  open++;
  Host.showHud(text);
  return hide;
};

/** Says `message`, unless it is empty, and goes on after the delay. */
export const WaitToDo = (message: string, then?: () => void, seconds = 1): void => {
  toast(message);
  if (then) setTimeout(then, seconds * 1000);
};
