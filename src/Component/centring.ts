import {useEffect, useReducer, useRef} from 'react';
import type {LayoutChangeEvent, ScrollView} from 'react-native';

/** Keeps the chosen entry of a row that scrolls sideways in its middle, as far as the row reaches. */
export function useCentring(index: number) {
  const scroll = useRef<ScrollView>(null);
  const stands = useRef(false);
  const width = useRef(0);
  // Only the chosen entry's place is drawn: all others are measured without drawing the row again.
  const middles = useRef<Record<number, number>>({});
  const [, drawAgain] = useReducer((turn: number) => turn + 1, 0);
  const middle: number | undefined = middles.current[index];

  const centre = () => {
    if (middle === undefined) return;
    scroll.current?.scrollTo({x: Math.max(0, middle - width.current / 2), animated: stands.current});
    stands.current = true;
  };
  useEffect(centre, [middle]);

  return {
    scroll,
    middle,
    measureRow: ({nativeEvent}: LayoutChangeEvent) => {
      width.current = nativeEvent.layout.width;
      centre();
    },
    measure:
      (at: number) =>
      ({nativeEvent: {layout}}: LayoutChangeEvent) => {
        // A row behind another screen has no width for a while.
        if (!layout.width) return;
        middles.current[at] = layout.x + layout.width / 2;
        if (at === index && middles.current[at] !== middle) drawAgain();
      },
  };
}
