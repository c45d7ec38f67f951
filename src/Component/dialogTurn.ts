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
let unasked: (() => void)[] = [];
/** Each dialog tells when it comes into sight and when it is out of it. */
export const noteDialog = (dialog: object, isInSight: boolean): void => {
  if (isInSight) return void up.add(dialog);
  if (!up.delete(dialog) || up.size) return;
  const next = unasked;
  unasked = [];
  next.forEach(whenNoDialogIsUp);
};
/** The member is busy with a dialog: what comes by itself waits. */
export const isDialogUp = (): boolean => up.size > 0;
/** At once, or when the member is through with the dialogs in sight and the last one has gone. */
export const whenNoDialogIsUp = (run: () => void): void => {
  if (isDialogUp()) unasked.push(run);
  // What the button of the last one leads to comes first.
  else if (going.size) waiting.push(() => setTimeout(whenNoDialogIsUp, 100, run));
  else run();
};
