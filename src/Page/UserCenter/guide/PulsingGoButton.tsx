/*
 * Draws a pill button that shrinks and grows once a second. One animated value drives the scale,
 * and `pulse` starts it afresh on mounting and after each update, which a parent can cause only
 * through a new text.
 */
import {Animated, Easing, StyleSheet, Text} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  text?: string;
  onPress: () => void;
}

/** The next step, which asks for a tap by itself. */
export class PulsingGoButton extends Living<Props> {
  private turn = new Animated.Value(0);
  private loop?: Animated.CompositeAnimation;

  componentDidMount() {
    this.pulse();
    this.atEnd(() => this.loop?.stop());
  }
  /**
   * A new `onPress` alone causes no redraw, which is why the button reads `this.props.onPress` at
   * the tap and not while rendering.
   */
  shouldComponentUpdate({text}: Props) {
    return text !== this.props.text;
  }
  componentDidUpdate() {
    this.pulse();
  }
  /**
   * The former loop has to stop first, or two loops would drive the same value.
   */
  private pulse() {
    this.loop?.stop();
    this.turn.setValue(0);
    this.loop = Animated.loop(
      Animated.timing(this.turn, {toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: !s.isWeb()}),
    );
    this.loop.start();
  }

  render() {
    const {text} = this.props;
    if (!text) return null;
    // A quarter of the way through, at 250 ms, the scale is 0.875. It ends at 1 as it began, so
    // the loop repeats without a jump.
    const scale = this.turn.interpolate({inputRange: [0, 0.5, 1], outputRange: [1, 0.75, 1]});
    return (
      <Animated.View style={{transform: [{scale}]}}>
        <Touch onPress={() => this.props.onPress()}>
          <Gradient colors={['#FF6B70', '#EF2228']} style={styles.pill}>
            <Text style={[s.fs_14, s.fw_b, s.c_w]}>{text}</Text>
          </Gradient>
        </Touch>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({pill: {...s.center, height: 32, borderRadius: 16, paddingHorizontal: 18}});
