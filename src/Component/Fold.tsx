/*
 * Measures its children once they are laid out, then animates the height of a clipping frame
 * around them between that height and zero.
 */
import {type ReactNode, useEffect, useRef, useState} from 'react';
import {Animated, View} from 'react-native';

/** While `isAway` its children slide up out of sight, and what stands below them moves up. */
export const Fold = ({isAway, children}: {isAway: boolean; children?: ReactNode}) => {
  const [height, setHeight] = useState<number>();
  const part = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    Animated.timing(part, {toValue: isAway ? 0 : 1, duration: 180, useNativeDriver: false}).start();
  }, [isAway, part]);
  // Until the first layout the children stand in the normal flow, which gives their height.
  // Afterwards they hang from the frame's bottom edge: at 80 high and half way, the frame is 40
  // and shows their lower half.
  const isKnown = height !== undefined;
  return (
    <Animated.View
      aria-hidden={isAway}
      style={isKnown && {height: Animated.multiply(part, height), overflow: 'hidden'}}
    >
      <View
        onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
        style={isKnown && {position: 'absolute', left: 0, right: 0, bottom: 0}}
      >
        {children}
      </View>
    </Animated.View>
  );
};
