const clocks = {press: 0, tap: 0};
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
const guarded = (clock: keyof typeof clocks, run: () => void, ms: number) => {
  const now = Date.now();
  if (!running && now - clocks[clock] < ms && now >= clocks[clock]) return;
  // Taps are counted from the finger, not from what they lead to.
  if (!running || clock !== 'tap') clocks[clock] = now;
  asPartOfTap(run);
};

/** Runs `run` unless a guarded call ran less than `ms` before. */
export const singlePress = (run: () => void, ms = 500) => guarded('press', run, ms);
/** The same for taps on buttons. */
export const handlerOnceTap = (run?: () => void, ms = 500) => {
  if (run) guarded('tap', run, ms);
};

/** When the finger came down last, and when it did so to take something away. */
const touches = {last: 0, away: Number.NEGATIVE_INFINITY};
/** The last touch has closed a dialog or a screen: a second one right after it was not meant for what lay beneath. */
export const touchTookAway = (): void => {
  touches.away = touches.last;
};
/** Asked for every touch, wherever it falls: whether it is the rest of a double tap on what has gone. */
export const isRestOfTouch = (): boolean => {
  const now = Date.now();
  if (now >= touches.away && now - touches.away < 500) return true;
  touches.last = now;
  return false;
};
