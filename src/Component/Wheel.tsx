/*
 * Shows a column of texts that finger, mouse wheel, arrow keys and taps move, with one row coming
 * to rest in the middle. All four end in `choose`, which keeps the index within the list, starts
 * the glide and tells the parent. `turned` holds the offset being drawn, while `goal` holds the
 * row it is heading for, so that the parent's answer to a choice does not disturb the glide.
 */
import {Animated, Easing, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {browserScrolls, clipped, dragging} from './dragging';
import {Gradient} from './Gradient';
import {Living} from './Living';
import {Touch} from './Touch';

interface Props {
  items: readonly string[];
  /** The entry in the middle, from 0. */
  index: number;
  /** Told as soon as the finger leaves, while the wheel still glides there. */
  onChange: (index: number) => void;
  /** Of the entry in the middle. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

const ROW = 40;
/**
 * The padding around the rows is two rows high, which fits five: at offset 0 the first entry
 * starts 80 below the top, in the middle of 200.
 */
const SEEN = 5;
export const WheelHeight = ROW * SEEN;

/** Entries that turn under the finger and come to rest at one of them. */
export class Wheel extends Living<Props> {
  private turned = new Animated.Value(-this.props.index * ROW);
  private from = 0;
  /** Where the wheel stands or is going to stand. */
  private goal = this.props.index;
  private rolled = 0;

  componentDidUpdate() {
    // A parent that takes over the choice passes the index that `goal` already has, and the glide
    // runs on. With another index the wheel jumps there at once, also back to the old row when the
    // parent renders again without taking the choice.
    if (this.props.index !== this.goal) this.glide(this.props.index, 0);
  }

  private glide(index: number, duration: number) {
    this.goal = index;
    Animated.timing(this.turned, {
      toValue: -index * ROW,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !s.isWeb(),
    }).start();
  }

  private choose(wanted: number, duration = 200) {
    // An empty list gives 0, as the outer `max` has the last word.
    const index = Math.max(0, Math.min(this.props.items.length - 1, wanted));
    this.glide(index, duration);
    if (index !== this.props.index) this.props.onChange(index);
  }

  private fingers = dragging({
    takes: ({dy}) => Math.abs(dy) > 3,
    start: () => {
      // A native animation reports its offset through the callback, possibly later; until then the
      // drag counts from the goal.
      this.from = -this.goal * ROW;
      this.turned.stopAnimation(value => {
        this.from = value;
      });
    },
    move: ({dy}) => {
      const wanted = this.from + dy;
      // With three entries `last` is -80, so a drag to -110 shows -90.
      const last = -(this.props.items.length - 1) * ROW;
      // Beyond its first and last entry the wheel follows the finger by a third only.
      this.turned.setValue(wanted > 0 ? wanted / 3 : wanted < last ? last + (wanted - last) / 3 : wanted);
    },
    end: ({dy, vy}) => {
      // From -80, a drag of -30 thrown at -1 adds -220: 330 / 40 rounds to row 8, reached in 440
      // ms.
      const thrown = Math.abs(vy) > 0.15 ? vy * 220 : 0;
      this.choose(Math.round(-(this.from + dy + thrown) / ROW), 220 + Math.min(500, Math.abs(thrown)));
    },
  });

  private roll = ({nativeEvent}: {nativeEvent: WheelEvent}) => {
    this.rolled += nativeEvent.deltaY;
    // The rest is kept for the next event, so small movements add up: 100 turns two rows and
    // leaves 20.
    const steps = Math.trunc(this.rolled / ROW);
    if (!steps) return;
    this.rolled -= steps * ROW;
    this.choose(this.goal + steps);
  };

  private press = ({key}: {key: string}) => {
    if (key === 'ArrowUp') this.choose(this.goal - 1);
    if (key === 'ArrowDown') this.choose(this.goal + 1);
  };

  render() {
    const {items, index, color = s.color3, style} = this.props;
    return (
      <View
        {...this.fingers}
        {...{onWheel: this.roll, onKeyDown: this.press}}
        style={[styles.wheel, browserScrolls('none'), style]}
      >
        <Animated.View style={{paddingVertical: ROW * 2, transform: [{translateY: this.turned}]}}>
          {items.map((item, at) => (
            <Touch key={at} quick selected={at === index} onPress={() => this.choose(at)} style={styles.row}>
              <Text numberOfLines={1} style={[s.fs_16, at === index ? {color} : s.c_3]}>
                {item}
              </Text>
            </Touch>
          ))}
        </Animated.View>
        <Gradient colors={[s.colorW, `${s.colorW}66`]} angle={180} style={[styles.shade, {top: 0}]} />
        <Gradient colors={[`${s.colorW}66`, s.colorW]} angle={180} style={[styles.shade, {bottom: 0}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  wheel: {...clipped, height: WheelHeight},
  row: {...s.center, height: ROW, paddingHorizontal: 4},
  shade: {position: 'absolute', left: 0, right: 0, height: ROW * 2, pointerEvents: 'none'},
});
