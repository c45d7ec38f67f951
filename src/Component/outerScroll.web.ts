import type {ScrollView} from 'react-native';

/** A browser scrolls the innermost view first. Here the outer one goes first, and the inner one starts where it ends. */
export function scrollOuterFirst(view: ScrollView | null): (() => void) | undefined {
  const outer = view?.getScrollableNode() as HTMLElement | undefined;
  if (!outer) return;
  /** Something between the touched spot and the outer view has been scrolled down. */
  const isInnerDown = (spot: EventTarget | null) => {
    for (let at = spot as HTMLElement | null; at && at !== outer; at = at.parentElement)
      if (at.scrollTop > 0) return true;
    return false;
  };
  const scroll = (event: Event, by: number) => {
    const before = outer.scrollTop;
    if (by > 0 || !isInnerDown(event.target)) outer.scrollTop += by;
    if (outer.scrollTop === before) return;
    if (event.cancelable) event.preventDefault();
    event.stopPropagation();
  };
  let last = 0;
  const listeners: [string, (event: never) => void][] = [
    ['wheel', (event: WheelEvent) => scroll(event, event.deltaY)],
    [
      'touchstart',
      (event: TouchEvent) => {
        last = event.touches[0].clientY;
      },
    ],
    [
      'touchmove',
      (event: TouchEvent) => {
        const at = event.touches[0].clientY;
        scroll(event, last - at);
        last = at;
      },
    ],
  ];
  for (const [name, listener] of listeners)
    outer.addEventListener(name, listener as EventListener, {capture: true, passive: false});
  return () => {
    for (const [name, listener] of listeners)
      outer.removeEventListener(name, listener as EventListener, {capture: true});
  };
}
