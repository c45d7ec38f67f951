/*
 * Draws a short text on a red label that shrinks and grows for as long as it is mounted. The
 * animation is built once with the instance, started at mount and stopped at unmount.
 */
import {PureComponent} from 'react';
import {Animated, Easing, type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import * as s from '../../style';

interface Props {
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** A small red label that pulses. */
export class TabBadge extends PureComponent<Props> {
  private scale = new Animated.Value(1);
  /**
   * One round takes a second: 500 ms down to 0.75 and 500 ms back to 1, where the next round
   * begins without a jump.
   */
  private pulse = Animated.loop(
    Animated.sequence(
      [0.75, 1].map(toValue =>
        Animated.timing(this.scale, {toValue, duration: 500, easing: Easing.linear, useNativeDriver: !s.isWeb()}),
      ),
    ),
  );

  componentDidMount() {
    this.pulse.start();
  }
  componentWillUnmount() {
    this.pulse.stop();
  }

  render() {
    // The transform comes last, so a transform in the caller's style cannot replace the pulse.
    return (
      <Animated.View style={[styles.label, this.props.style, {transform: [{scale: this.scale}]}]}>
        <Text style={[styles.text, s.c_w]}>{this.props.text}</Text>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  label: {height: 14, paddingHorizontal: 3, borderRadius: 7, borderBottomLeftRadius: 0, backgroundColor: '#EF2228'},
  text: {fontSize: 9, lineHeight: 14},
});
