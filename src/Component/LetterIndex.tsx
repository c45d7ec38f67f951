/*
 * Turns a finger's position on a strip of letters into an index for the list beside it. `follow`
 * handles both the first touch and each move, and calls `onLetter` only when the letter differs
 * from the last one; `leave` clears the highlight and the bubble.
 */
import {useRef, useState} from 'react';
import {type GestureResponderEvent, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {browserScrolls} from './dragging';
import {useTheme} from './theme';

interface Props {
  letters: readonly string[];
  /** The finger came to another letter. */
  onLetter: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

const HEIGHT = 20;

/** Initial letters beside a long list; the list follows the finger that glides over them. */
export const LetterIndex = ({letters, onLetter, style}: Props) => {
  const {color, c_t} = useTheme();
  const [touched, setTouched] = useState(-1);
  // A ref, since several moves may come before the next redraw, when `touched` would still hold
  // the old letter. -1 means no finger is down.
  const last = useRef(-1);

  const follow = ({nativeEvent}: GestureResponderEvent) => {
    // At 47 the finger is on index 2 (47 / 20 = 2.35). Gliding past either end holds the first or
    // last letter.
    const at = Math.max(0, Math.min(letters.length - 1, Math.floor(nativeEvent.locationY / HEIGHT)));
    if (at === last.current) return;
    last.current = at;
    setTouched(at);
    onLetter(at);
  };
  const leave = () => {
    // Forgetting the letter lets a new touch on the same one report it again.
    last.current = -1;
    setTouched(-1);
  };

  return (
    <View
      accessibilityLabel="按字母查找"
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={leave}
      onResponderTerminate={leave}
      style={[{width: 32}, browserScrolls('none'), style]}
    >
      {/* Touches belong to the whole strip: their height is then measured from its top. */}
      <View pointerEvents="none">
        {letters.map((letter, at) => (
          <View key={letter} style={[s.center, {height: HEIGHT}]}>
            <Text style={[styles.letter, at === touched ? c_t : s.c_6]}>{letter}</Text>
          </View>
        ))}
        {touched >= 0 && (
          <View style={[styles.bubble, {top: touched * HEIGHT + HEIGHT / 2 - 22, backgroundColor: color}]}>
            <Text style={[s.c_w, s.fs_18, s.fw_b]}>{letters[touched]}</Text>
          </View>
        )}
      </View>
    </View>
  );
};

/**
 * The bubble is 44 high, so 22 is taken off to centre it on its letter: index 3 has its middle at
 * 70 and the bubble starts at 48.
 */
const styles = StyleSheet.create({
  letter: {...s.fw_m, fontSize: 11},
  bubble: {
    ...s.center,
    position: 'absolute',
    right: 40,
    width: 44,
    height: 44,
    borderRadius: 22,
  },
});
