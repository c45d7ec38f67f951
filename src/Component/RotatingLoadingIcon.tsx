/*
 * Shows a small image that spins from `_start` until `_stop`, both called by its owner. One looped
 * animation is kept in `turning`, so repeated starts don't stack, and a stop takes effect after a
 * delay during which a new start can call it off.
 */
import {Animated, Easing, type ImageStyle, type StyleProp} from 'react-native';
import {imageUrl} from '../host/images';
import {isWeb} from '../style/sizes';
import {Living} from './Living';

/** The small refresh mark beside a figure; it turns while the figure loads. */
export class RotatingLoadingIcon extends Living<{style?: StyleProp<ImageStyle>}> {
  private angle = new Animated.Value(0);
  private turning?: Animated.CompositeAnimation;
  private keepTurning = () => {};

  _start = (): void => {
    // Comes before the guard, so that a load that begins within the half second calls off the
    // pending stop and keeps the running loop.
    this.keepTurning();
    if (this.turning || this.gone) return;
    this.turning = Animated.loop(
      Animated.timing(this.angle, {toValue: 1, duration: 700, easing: Easing.linear, useNativeDriver: !isWeb()}),
    );
    this.turning.start();
  };

  /** A quick answer still lets it turn for half a second. */
  _stop = (): void => {
    this.keepTurning();
    this.keepTurning = this.after(0.5, this.rest);
  };

  private rest = () => {
    this.turning?.stop();
    // Cleared so that the next `_start` passes its guard.
    this.turning = undefined;
    this.angle.setValue(0);
  };

  componentWillUnmount() {
    this.rest();
  }

  render() {
    const rotate = this.angle.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']});
    return (
      <Animated.Image
        source={{uri: imageUrl('new_data_load_refresh.png')}}
        style={[{width: 12, height: 12}, this.props.style, {transform: [{rotate}]}]}
      />
    );
  }
}
