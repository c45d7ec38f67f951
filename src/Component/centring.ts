import {useEffect, useRef, useState} from 'react';
import type {LayoutChangeEvent, ScrollView} from 'react-native';

/** Keeps the chosen entry of a row that scrolls sideways in its middle, as far as the row reaches. */
export function useCentring(index: number) {
  const scroll = useRef<ScrollView>(null);
  const stands = useRef(false);
  const [middles, setMiddles] = useState<Record<number, number>>({});
  const [width, setWidth] = useState(0);
  const middle: number | undefined = middles[index];

  useEffect(() => {
    if (middle === undefined) return;
    scroll.current?.scrollTo({x: Math.max(0, middle - width / 2), animated: stands.current});
    stands.current = true;
  }, [middle, width]);

  return {
    scroll,
    middle,
    measureRow: ({nativeEvent}: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    measure:
      (at: number) =>
      ({nativeEvent: {layout}}: LayoutChangeEvent) => {
        // A row behind another screen has no width for a while.
        if (layout.width) setMiddles(known => ({...known, [at]: layout.x + layout.width / 2}));
      },
  };
}
