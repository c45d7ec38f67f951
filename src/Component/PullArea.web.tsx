/*
 * Gives browsers a pull-down that reloads a list. Listeners on the page's own elements follow a
 * finger or mouse from `begin` through `move` to `end`, which calls `onRefresh` if the pull went
 * far enough. The distance also goes into state, to open a gap with a spinner above the children.
 */
import {type ReactNode, useEffect, useRef, useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import * as s from '../style';
import {useTheme} from './theme';

interface Pull {
  refreshing: boolean;
  onRefresh: () => void;
}

/** Browsers leave the pull to `PullArea`. */
export const pullControl = (_: Pull) => undefined;

/**
 * Measured after damping by 0.45, so the finger has to travel about 125 pixels.
 */
const TRIGGER = 56;

/** The nearest view around the touched spot that scrolls up and down. */
const scrollerAt = (spot: HTMLElement, area: HTMLElement): HTMLElement | null => {
  for (let at: HTMLElement | null = spot; at && at !== area; at = at.parentElement)
    if (/auto|scroll/.test(getComputedStyle(at).overflowY)) return at;
  return null;
};

/** Pulling down at the top of the list, by finger or by mouse, loads it again. */
export const PullArea = ({refreshing, onRefresh, children}: Pull & {children: ReactNode}) => {
  const theme = useTheme();
  const area = useRef<View>(null);
  const run = useRef(onRefresh);
  // The listeners are attached once and would otherwise keep calling the `onRefresh` of the first
  // drawing.
  run.current = onRefresh;
  const [pulled, setPulled] = useState(0);

  useEffect(() => {
    const node = area.current as unknown as HTMLElement;
    let start: number | null = null;
    let distance = 0;
    const heightOf = (event: Event) => (event as TouchEvent).touches?.[0]?.clientY ?? (event as MouseEvent).clientY;
    const begin = (event: Event) => {
      const scroller = scrollerAt(event.target as HTMLElement, node);
      // A list already scrolled down keeps its ordinary scrolling; null makes `move` ignore the
      // gesture. Where nothing scrolls, a pull may begin at once.
      start = scroller && scroller.scrollTop > 0 ? null : heightOf(event);
    };
    const move = (event: Event) => {
      if (start === null) return;
      distance = (heightOf(event) - start) * 0.45;
      // Leaves taps and upward moves to the browser. Pushing back up also ends here, with a
      // `distance` too small to load.
      if (distance < 6) return setPulled(0);
      event.preventDefault();
      // A mouse would mark the texts it passes.
      getSelection()?.removeAllRanges();
      // The gap stops growing at 90, while `distance` goes on.
      setPulled(Math.min(distance, 90));
    };
    const end = () => {
      if (start !== null && distance >= TRIGGER) run.current();
      start = null;
      distance = 0;
      setPulled(0);
    };
    // The mouse is followed on the window, so a drag that leaves the area still moves and ends.
    const pairs: [EventTarget, string, (event: Event) => void][] = [
      [node, 'touchstart', begin],
      [node, 'touchmove', move],
      [node, 'touchend', end],
      [node, 'touchcancel', end],
      [node, 'mousedown', begin],
      [window, 'mousemove', move],
      [window, 'mouseup', end],
    ];
    // `preventDefault` in `move` has no effect in a passive listener.
    for (const [target, name, listener] of pairs) target.addEventListener(name, listener, {passive: false});
    return () => {
      for (const [target, name, listener] of pairs) target.removeEventListener(name, listener);
    };
  }, []);

  // After release the gap stays 40 high while loading lasts.
  const height = refreshing && !pulled ? 40 : pulled;
  return (
    <View ref={area} style={s.flex1}>
      {height > 0 && (
        <View
          style={[s.center, {height, opacity: refreshing ? 1 : Math.min(1, pulled / TRIGGER)}]}
          accessibilityLabel="下拉刷新"
        >
          <ActivityIndicator color={theme.color} animating={refreshing || pulled >= TRIGGER} hidesWhenStopped={false} />
        </View>
      )}
      <View style={s.flex1}>{children}</View>
    </View>
  );
};
