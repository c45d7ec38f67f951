const Observer = globalThis.ResizeObserver;
const isSeen = (element: Element) => element.getClientRects().length > 0;
const placeOf = ({offsetLeft, offsetTop}: HTMLElement) => `${offsetLeft} ${offsetTop}`;

/**
 * Lets a browser tell components of their layout as a phone does.
 *
 * Covered screens have no size in a browser. Components that measure themselves must not hear of that: pages beside each other
 * would be removed and start again on the way back.
 *
 * Browsers tell of a new size only. Whoever has been moved by that is told too, for the line under a tab and the way to a part of
 * a page go by places.
 */
globalThis.ResizeObserver = class extends Observer {
  constructor(tell: ResizeObserverCallback) {
    const places = new WeakMap<Element, string>();
    super((entries, observer) => {
      const resized = entries.filter(({target}) => isSeen(target));
      const around = new Set(resized.map(({target}) => target.parentElement));
      for (const {target} of resized) places.set(target, placeOf(target as HTMLElement));
      const moved: ResizeObserverEntry[] = [];
      for (const parent of around)
        for (const target of (parent?.children ?? []) as HTMLCollectionOf<HTMLElement>) {
          const before = places.get(target);
          if (before === undefined || before === placeOf(target) || !isSeen(target)) continue;
          places.set(target, placeOf(target));
          moved.push({target} as unknown as ResizeObserverEntry);
        }
      if (resized.length) tell([...resized, ...moved], observer);
    });
  }
};
