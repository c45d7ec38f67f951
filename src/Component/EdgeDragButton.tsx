import type {LucideIcon} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Animated, type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import * as s from '../style';
import {browserScrolls, dragging} from './dragging';
import {Living} from './Living';
import {Touch} from './Touch';

interface Props {
  label: string;
  onPress: () => void;
  children?: ReactNode;
  /** The least width: large text makes the button wider. */
  width: number;
  height?: number;
  /** Shown in the strip that stays in sight at the edge, where words would be cut off. */
  icon?: LucideIcon;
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
  /** Never slides behind the edge: for pages that have nothing to read at their sides. */
  stays?: boolean;
  /** Lies behind the edge from the start: for lists whose rows have buttons at the side. */
  folded?: boolean;
  style?: StyleProp<ViewStyle>;
}

const within = (value: number, low: number, high: number) => Math.max(low, Math.min(high, value));

/** Seconds for which the whole button shows. */
const WHOLE = 4;
/** What stays in sight afterwards: no wider than the room that cards leave beside their prices and buttons. */
const SLICE = 20;

/**
 * A floating button that can be dragged over the screen and rests at the nearer side. After a few seconds most of it slides
 * behind the edge of the screen, so that it covers no prices and no buttons.
 */
export class EdgeDragButton extends Living<Props> {
  private width = this.props.width;
  private at = {left: this.props.left ?? this.right, bottom: this.props.bottom};
  private from = this.at;
  private place = new Animated.ValueXY({x: this.at.left, y: -this.at.bottom});

  /** 0: the whole button shows; 1: it lies behind the edge. */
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
  /** How far the button moves to lie behind the edge; below 0 to the left. */
  private get way() {
    const {left} = this.at;
    return left < s.SCREEN_WIDTH / 2 ? SLICE - this.width - left : s.SCREEN_WIDTH - SLICE - left;
  }

  private get margin() {
    return this.props.margin ?? 10;
  }
  private get right() {
    return s.SCREEN_WIDTH - this.width - this.margin;
  }

  private measured = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    if (Math.abs(layout.width - this.width) < 1) return;
    const isRight = this.at.left === this.right;
    this.width = layout.width;
    if (isRight) this.at = {...this.at, left: this.right};
    this.place.setValue({x: this.at.left, y: -this.at.bottom});
    this.forceUpdate();
  };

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
    const {label, onPress, children, width, height = width, icon: Icon, hidden, style} = this.props;
    if (hidden) return null;
    const {x, y} = this.place;
    return (
      <Animated.View
        {...this.fingers}
        onLayout={this.measured}
        // It moves as a whole: nothing of it stays behind and takes the taps for what lies there.
        style={[
          {position: 'absolute', left: 0, bottom: 0},
          {transform: [{translateX: Animated.add(x, Animated.multiply(this.back, this.way))}, {translateY: y}]},
          browserScrolls('none'),
        ]}
      >
        <Touch label={label} onPress={onPress} style={[s.center, {minWidth: width, minHeight: height}, style]}>
          {Icon ? (
            <>
              <Animated.View style={[s.center, {opacity: Animated.subtract(1, this.back)}]}>{children}</Animated.View>
              <Animated.View
                style={[styles.slice, this.at.left < s.SCREEN_WIDTH / 2 ? {right: 0} : {left: 0}, {opacity: this.back}]}
              >
                <Icon size={14} color={s.colorW} />
              </Animated.View>
            </>
          ) : (
            children
          )}
        </Touch>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({slice: {...s.center, position: 'absolute', top: 0, bottom: 0, width: SLICE}});
