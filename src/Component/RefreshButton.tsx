/*
 * Draws a round icon button whose tap runs the caller's `onPress`; the icon's turning is started
 * separately, by calling `turn` on the component. The tap alone moves nothing.
 */
import {RotateCw} from 'lucide-react-native';
import {Component} from 'react';
import {Animated, Easing, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

/** A round button over a map that reads positions again; `turn` shows that it does. */
export class RefreshButton extends Component<{label: string; onPress: () => void; style?: StyleProp<ViewStyle>}> {
  private angle = new Animated.Value(0);

  /** Once around. */
  turn = (seconds: number): void => {
    // Back to the start first: a finished turn leaves the value at 1, and animating from 1 to 1
    // would show no movement.
    this.angle.setValue(0);
    // `turn(2)` runs for 2000 ms.
    const turning = {toValue: 1, duration: seconds * 1000, easing: Easing.linear, useNativeDriver: true};
    Animated.timing(this.angle, turning).start();
  };

  render() {
    const {label, onPress, style} = this.props;
    const rotate = this.angle.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']});
    return (
      <Touch label={label} onPress={onPress} style={[s.center, s.shadow, styles.button, style]}>
        <Animated.View style={{transform: [{rotate}]}}>
          <RotateCw size={18} color={s.color3} />
        </Animated.View>
      </Touch>
    );
  }
}

const styles = StyleSheet.create({button: {...s.bgc_w, width: 40, height: 40, borderRadius: 20}});
