import {isIOS} from '../style/sizes';

/**
 * The order of all that lies over the screens: dialogs, sheets, and screens marked `over`. Each has a place: above the screens
 * (undefined), or on another one of them. Android shows them as they come. An iPhone shows one in each place, and forgets any
 * other that comes before that one has gone altogether. So they wait here until their place is free.
 */
type Place = object | undefined;
interface Turn {
  place: Place;
  show?: () => void;
}
const inSight = new Map<object, Turn>();
const waiting = new Map<object, Turn>();
const going = new Set<Turn>();

/** The member is busy with one of them: what comes up by itself asks first. */
export const isDialogUp = (): boolean => inSight.size > 0;

const isFree = (place: Place) => !isIOS() || ![...inSight.values(), ...going].some(turn => turn.place === place);

/** `show` runs when the place is free. Without it `who` is there already: a screen takes the place of any dialog. */
export const comes = (who: object, place: Place, show?: () => void): void => {
  if (inSight.has(who)) return;
  const turn = {place, show};
  if (show && !isFree(place)) return void waiting.set(who, turn);
  waiting.delete(who);
  inSight.set(who, turn);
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
  const turn = inSight.get(who);
  waiting.delete(who);
  inSight.delete(who);
  if (!turn || !isIOS()) return;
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
  for (const [who, {place, show}] of [...waiting].reverse()) comes(who, place, show);
};
