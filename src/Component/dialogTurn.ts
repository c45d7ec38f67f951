import {isIOS} from '../style/sizes';

/**
 * The order of all that lies over the screens: dialogs, sheets, and screens marked `over`. Android shows them as they come. An
 * iPhone shows one, and forgets any other that comes before that one has gone altogether. So they wait here for their turn.
 */
const inSight = new Set<object>();
const waiting = new Map<object, () => void>();
const going = new Set<object>();

/** The member is busy with one of them: what comes up by itself asks first. */
export const isDialogUp = (): boolean => inSight.size > 0;

/** `show` runs when it is its turn. Without it `who` is there already: a screen takes the place of any dialog. */
export const comes = (who: object, show?: () => void): void => {
  if (inSight.has(who)) return;
  if (show && isIOS() && inSight.size + going.size) return void waiting.set(who, show);
  waiting.delete(who);
  inSight.add(who);
  show?.();
};

/** Longer than any takes to go. */
const LONGEST = 700;
/** What the button of one leads to comes before those that wait. */
const AFTER = 100;

/**
 * `gone` runs when an iPhone has taken it away: it tells by calling what this gives, or never. Nothing is given where it has
 * gone at once.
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
/** The last to come goes first: the member has just called for it. */
const next = () => {
  for (const [who, show] of [...waiting].reverse()) comes(who, show);
};
