/** Longer than any dialog takes to go. */
const LONGEST = 700;
const going = new Set<object>();
let waiting: (() => void)[] = [];

/**
 * A dialog begins to go: call the answer when the phone says that it has gone. iOS puts no other up until then, neither of
 * the app nor of the host, and forgets the one that tried.
 */
export function dialogGoes(ended: () => void): () => void {
  const turn = {};
  const gone = () => {
    clearTimeout(timer);
    if (!going.delete(turn)) return;
    ended();
    if (going.size) return;
    const next = waiting;
    waiting = [];
    for (const run of next) run();
  };
  const timer = setTimeout(gone, LONGEST);
  going.add(turn);
  return gone;
}

/** At once, or when the last dialog has gone. */
export const whenDialogsAreGone = (run: () => void): void => {
  if (going.size) waiting.push(run);
  else run();
};

const up = new Set<object>();
/** Each dialog tells when it comes into sight and when it is out of it. */
export const noteDialog = (dialog: object, isInSight: boolean): void =>
  void (isInSight ? up.add(dialog) : up.delete(dialog));
/** The member is busy with a dialog: what comes by itself waits. */
export const isDialogUp = (): boolean => up.size > 0;
