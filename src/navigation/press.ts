const clocks = {press: 0, tap: 0};
let running = 0;

// One clock for all calls of a kind: callers build a new function for each tap. A call made from inside a guarded
// one passes, because a shared button guards its tap and the caller's own function may guard again.
const guarded = (clock: keyof typeof clocks, run: () => void, ms: number) => {
  const now = Date.now();
  if (!running && now - clocks[clock] < ms && now >= clocks[clock]) return;
  clocks[clock] = now;
  running++;
  try {
    run();
  } finally {
    running--;
  }
};

/** Runs `run` unless a guarded call ran less than `ms` before. */
export const singlePress = (run: () => void, ms = 500) => guarded('press', run, ms);
/** The same for taps on buttons. */
export const handlerOnceTap = (run?: () => void, ms = 500) => {
  if (run) guarded('tap', run, ms);
};
