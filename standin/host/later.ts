/** The host answers later, never within the call. Without a delay no timer is needed, so that faked time does not hold it up. */
export function later(answer: () => void, delay = 0): void {
  if (delay > 0) setTimeout(answer, delay);
  else void Promise.resolve().then(answer);
}
