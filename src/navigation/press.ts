/** When the finger touched last, and when it did so to take something away. */
const touches = {last: Number.NEGATIVE_INFINITY, away: Number.NEGATIVE_INFINITY};
const NEVER = {at: Number.NEGATIVE_INFINITY, touch: Number.NEGATIVE_INFINITY};
/** The last guarded call of each kind, and the touch that it came from. */
const ran = {press: NEVER, tap: NEVER};
let running = 0;

/** Runs `run` as a part of the tap that led to it, however late: what it guards against double taps runs too. */
export const asPartOfTap = (run: () => void): void => {
  running++;
  try {
    run();
  } finally {
    running--;
  }
};

// One clock for all calls of a kind: callers build a new function for each tap. A call made from inside a guarded
// one passes, because a shared button guards its tap and the caller's own function may guard again.
const guarded = (kind: keyof typeof ran, run: () => void, ms: number) => {
  const now = {at: Date.now(), touch: touches.last};
  const {at, touch} = ran[kind];
  const isSoon = now.at >= at && now.at - at < ms;
  // A busy phone gets round to the second tap late. What no finger did has no touch of its own.
  const isDouble = now.touch > touch && now.touch - touch < ms;
  if (!running && (isSoon || isDouble)) return;
  // Taps are counted from the finger, not from what they lead to.
  if (!running || kind !== 'tap') ran[kind] = now;
  asPartOfTap(run);
};

/** Runs `run` unless a guarded call ran less than `ms` before. */
export const singlePress = (run: () => void, ms = 500) => guarded('press', run, ms);
/** The same for taps on buttons. */
export const handlerOnceTap = (run?: () => void, ms = 500) => {
  if (run) guarded('tap', run, ms);
};

/** The last touch has closed a dialog or a screen: a second one right after it was not meant for what lay beneath. */
export const touchTookAway = (): void => {
  touches.away = touches.last;
};
/**
 * Asked for every touch, wherever it falls: whether it is the rest of a double tap on what has gone. `at` is the
 * touch's own time: a busy phone gets round to it later.
 */
export const isRestOfTouch = (at: number): boolean => {
  if (at - touches.away < 500) return true;
  touches.last = at;
  return false;
};
