/** The time of the last touch, and of the last touch that closed a dialog or a screen. */
const touches = {last: Number.NEGATIVE_INFINITY, away: Number.NEGATIVE_INFINITY};
const NEVER = {at: Number.NEGATIVE_INFINITY, touch: Number.NEGATIVE_INFINITY};
/** The last guarded call of each kind, and the touch that it came from. */
const ran = {press: NEVER, tap: NEVER};
let running = 0;

/** Runs `run` as a part of the tap that led to it: guarded calls within it are not taken for a second tap. */
export const asPartOfTap = (run: () => void): void => {
  running++;
  try {
    run();
  } finally {
    running--;
  }
};

// The time is kept for each kind of call, not for each function: callers make a new function for each tap. A call from
// inside a guarded one passes, because a shared button guards its tap and the caller's own function may guard again.
const guarded = (kind: keyof typeof ran, run: () => void, ms: number) => {
  const now = {at: Date.now(), touch: touches.last};
  const {at, touch} = ran[kind];
  const isSoon = now.at >= at && now.at - at < ms;
  // A busy phone handles the second tap late, so the times of the touches are compared too. A call that no finger has
  // caused has no new touch.
  const isDouble = now.touch > touch && now.touch - touch < ms;
  if (!running && (isSoon || isDouble)) return;
  // A tap counts from the touch itself, so calls within it do not set the time again.
  if (!running || kind !== 'tap') ran[kind] = now;
  asPartOfTap(run);
};

/** Runs `run` unless a guarded call ran less than `ms` before. */
export const singlePress = (run: () => void, ms = 500) => guarded('press', run, ms);
/** The same for taps on buttons. */
export const handlerOnceTap = (run?: () => void, ms = 500) => {
  if (run) guarded('tap', run, ms);
};

/** The last touch has closed a dialog or a screen: a second touch right after it was not meant for what lies below. */
export const touchTookAway = (): void => {
  touches.away = touches.last;
};
/**
 * Asked for every touch on the screen: whether it is the second half of a double tap on something that has just closed. `at`
 * is the time of the touch, for a busy phone reports it late.
 */
export const isRestOfTouch = (at: number): boolean => {
  if (at - touches.away < 500) return true;
  touches.last = at;
  return false;
};
