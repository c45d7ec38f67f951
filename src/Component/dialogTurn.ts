import {isIOS} from '../style/sizes';

/**
 * The order of all that lies over the screens: dialogs, sheets, and screens marked `over`. Android shows them as they
 * come. An iPhone shows one at a time, and loses any other that opens before the first has closed completely. So they
 * wait here for their turn.
 */
const inSight = new Set<object>();
const waiting = new Map<object, () => void>();
const going = new Set<object>();

/** A dialog is open: what would open by itself has to wait. */
export const isDialogUp = (): boolean => inSight.size > 0;
/** Tells, whenever it is asked, whether a dialog is open that is not open now. */
export const newDialogs = (): (() => boolean) => {
  const before = new Set(inSight);
  return () => [...inSight].some(who => !before.has(who));
};

/**
 * Runs `show` when it is the turn of `who`. Without `show`, `who` is open already: a screen does not wait for dialogs.
 */
export const comes = (who: object, show?: () => void): void => {
  if (inSight.has(who)) return;
  if (show && isIOS() && inSight.size + going.size) return void waiting.set(who, show);
  waiting.delete(who);
  inSight.add(who);
  show?.();
};

/** Milliseconds after which any dialog has closed, when the phone does not say so. */
const LONGEST = 700;
/** Milliseconds before the next waiting dialog opens: one that the last dialog's button opens comes first. */
const AFTER = 100;

/**
 * `who` closes. On an iPhone that takes a moment: the function returned here is to be called at its end, and then `gone` runs.
 * Where the phone does not tell the end, `gone` runs by itself. Undefined on Android, where `who` has closed at once.
 */
export const goes = (who: object, gone = () => {}): (() => void) | undefined => {
  waiting.delete(who);
  if (!inSight.delete(who) || !isIOS()) return;
  const turn = {};
  const end = () => {
    clearTimeout(timer);
    if (!going.delete(turn)) return;
    gone();
    setTimeout(next, AFTER);
  };
  going.add(turn);
  const timer = setTimeout(end, LONGEST);
  return end;
};
/** Of the waiting dialogs the newest opens first: the member has just asked for it. */
const next = () => {
  for (const [who, show] of [...waiting].reverse()) comes(who, show);
};
