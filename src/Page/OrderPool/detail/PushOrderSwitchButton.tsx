import {ArrowLeft, ArrowRight} from 'lucide-react-native';
import {Animated, Easing, StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** To the order that was pushed before this one, or after it. */
export const NextOrderDirection = {LEFT: 'left', RIGHT: 'right'} as const;
export type NextOrderDirection = (typeof NextOrderDirection)[keyof typeof NextOrderDirection];

interface Props {
  direction: NextOrderDirection;
  isShow: boolean;
  callback: () => void;
}
const SIZE = 42;

/** At the edge of an order that was opened from a push notice: on to another pushed order. */
export class PushOrderSwitchButton extends Living<Props, {hidden: boolean}> {
  state = {hidden: false};
  private shift = new Animated.Value(0);

  /** Half of the button leaves the screen, or comes back. */
  _hideHalf = (hide: boolean) => {
    if (hide === this.state.hidden) return;
    this.setState({hidden: hide});
    const away = this.props.direction === NextOrderDirection.LEFT ? -SIZE / 2 : SIZE / 2;
    Animated.timing(this.shift, {
      toValue: hide ? away : 0,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: !s.isWeb(),
    }).start();
  };

  render() {
    const {direction, isShow, callback} = this.props;
    if (!isShow) return null;
    const back = direction === NextOrderDirection.LEFT;
    const Arrow = back ? ArrowLeft : ArrowRight;
    const {hidden} = this.state;
    const text = back ? '上条推送' : '下条推送';
    // The arrow stays in the half that is seen.
    const half = hidden && {alignItems: back ? ('flex-end' as const) : ('flex-start' as const), paddingHorizontal: 2};
    return (
      <Animated.View style={[styles.place, back ? {left: 0} : {right: 0}, {transform: [{translateX: this.shift}]}]}>
        <Touch
          onPress={callback}
          hitSlop={6}
          style={[s.center, s.shadow, styles.button, back ? styles.fromLeft : styles.fromRight, half]}
        >
          <Arrow size={18} color={s.colorTheme} />
          {!hidden && <Text style={[s.fs_11, s.c_t]}>{text}</Text>}
        </Touch>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  place: {position: 'absolute', top: 450, zIndex: 5},
  button: {width: SIZE, height: SIZE, backgroundColor: s.colorW},
  fromLeft: {borderTopRightRadius: 5, borderBottomRightRadius: 5},
  fromRight: {borderTopLeftRadius: 5, borderBottomLeftRadius: 5},
});
