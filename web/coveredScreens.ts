/**
 * A browser gives the screens beneath the one on top no size, and says so to all that ask for theirs: pages beside each
 * other would go, and begin anew on the way back. A phone leaves them as they are.
 */
const Observer = globalThis.ResizeObserver;
globalThis.ResizeObserver = class extends Observer {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const seen = entries.filter(({target}) => target.getClientRects().length);
      if (seen.length) tell(seen, observer);
    });
  }
};
