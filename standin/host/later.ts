let ready = Promise.resolve();
/** Makes all answers of the host wait until `start` has ended. */
export const answersOnce = (start: Promise<void>) => {
  ready = start;
};

/** The host answers later, never within the call. Without a delay no timer is needed, so that faked time does not hold it up. */
export function later(answer: () => void, delay = 0): void {
  if (delay > 0) setTimeout(later, delay, answer);
  else void ready.then(answer);
}
