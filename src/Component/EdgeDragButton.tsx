import type {ReactNode} from 'react';
import {Animated, type StyleProp, type ViewStyle} from 'react-native';
import * as s from '../style';
import {browserScrolls, dragging} from './dragging';
import {Living} from './Living';
import {Touch} from './Touch';

interface Props {
  label: string;
  onPress: () => void;
  children?: ReactNode;
  width: number;
  height?: number;
  /** What it keeps from the sides. */
  margin?: number;
  /** Where it stands first: above the bottom edge, and from the left one (the right side when absent). */
  bottom: number;
  left?: number;
  /** How far above the bottom edge it can be dragged. */
  lowest?: number;
  highest?: number;
  /** Out of sight; it comes back where it was. */
  hidden?: boolean;
  /** Never steps back: over a page that has nothing to read at its sides. */
  stays?: boolean;
  /** Behind the edge from the start: over rows whose buttons earn money. */
  folded?: boolean;
  style?: StyleProp<ViewStyle>;
}

const within = (value: number, low: number, high: number) => Math.max(low, Math.min(high, value));

/** Seconds for which it shows itself whole. */
const WHOLE = 4;
/** What stays in sight afterwards: no wider than the room that cards leave beside their prices and buttons. */
const SLICE = 20;

/**
 * A floating button that can be dragged over the screen and rests at the nearer side. Soon it steps back behind the edge,
 * for what it would cover there earns money.
 */
export class EdgeDragButton extends Living<Props> {
  private at = {left: this.props.left ?? this.right, bottom: this.props.bottom};
  private from = this.at;
  private place = new Animated.ValueXY({x: this.at.left, y: -this.at.bottom});

  /** From 0, whole, to 1, behind the edge. */
  private back = new Animated.Value(this.props.folded ? 1 : 0);
  private cancelBack = () => {};

  componentDidMount() {
    if (!this.props.folded) this.show();
  }
  componentDidUpdate({hidden}: Props) {
    if (hidden && !this.props.hidden && !this.props.folded) this.show();
  }
  private show() {
    this.cancelBack();
    this.back.setValue(0);
    if (!this.props.stays && !this.props.hidden) this.cancelBack = this.after(WHOLE, () => this.step(1));
  }
  private step(toValue: number) {
    Animated.timing(this.back, {toValue, duration: 250, useNativeDriver: false}).start();
  }
  /** How far it goes, to the side where it stands. */
  private get way() {
    const {left} = this.at;
    return left < s.SCREEN_WIDTH / 2 ? SLICE - this.props.width - left : s.SCREEN_WIDTH - SLICE - left;
  }

  private get margin() {
    return this.props.margin ?? 10;
  }
  private get right() {
    return s.SCREEN_WIDTH - this.props.width - this.margin;
  }

  private fingers = dragging({
    takes: ({dx, dy}) => Math.abs(dx) > 5 || Math.abs(dy) > 5,
    start: () => {
      this.place.stopAnimation();
      this.cancelBack();
      this.step(0);
      this.from = this.at;
    },
    move: ({dx, dy}) => {
      const {lowest = 60, highest = s.SCREEN_HEIGHT - 60} = this.props;
      this.at = {
        left: within(this.from.left + dx, this.margin, this.right),
        bottom: within(this.from.bottom - dy, lowest, highest),
      };
      this.place.setValue({x: this.at.left, y: -this.at.bottom});
    },
    end: () => {
      this.at = {...this.at, left: this.at.left < s.SCREEN_WIDTH / 2 ? this.margin : this.right};
      Animated.spring(this.place, {
        toValue: {x: this.at.left, y: -this.at.bottom},
        bounciness: 4,
        useNativeDriver: false,
      }).start();
      this.show();
      this.forceUpdate();
    },
  });

  render() {
    const {label, onPress, children, width, height = width, hidden, style} = this.props;
    if (hidden) return null;
    const {x, y} = this.place;
    return (
      <Animated.View
        {...this.fingers}
        // It moves as a whole: nothing of it stays behind and takes the taps for what lies there.
        style={[
          {position: 'absolute', left: 0, bottom: 0},
          {transform: [{translateX: Animated.add(x, Animated.multiply(this.back, this.way))}, {translateY: y}]},
          browserScrolls('none'),
        ]}
      >
        <Touch
          label={label}
          onPress={onPress}
          style={[{width, height, alignItems: 'center', justifyContent: 'center'}, style]}
        >
          {children}
        </Touch>
      </Animated.View>
    );
  }
}
