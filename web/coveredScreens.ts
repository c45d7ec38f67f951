/**
 * In a browser covered screens have no size. Components that measure themselves must not hear of that: pages beside each other
 * would be removed and start again on the way back, which does not happen on a phone.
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
