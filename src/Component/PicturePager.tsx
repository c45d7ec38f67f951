/*
 * Shows a row of pictures, one to a screen, and turns all touches into paging, panning, magnifying
 * or taps. The pan responder feeds `move` while fingers are down and `release` at the end; these
 * call `moveTo`, `zoomTo`, `turnTo` or `tap`. Plain fields hold the magnification and offset for
 * reckoning, and animated values repeat them for drawing. One set of them serves whichever picture
 * is on show, so turning to another resets it. `onPage` is told after such a turn.
 */
import {ImageOff} from 'lucide-react-native';
import {type ReactNode, useState} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Image,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {zq_image_default_url} from '../host/images';
import * as s from '../style';
import {browserScrolls} from './dragging';
import {Living} from './Living';

interface Props {
  urls: string[];
  /** The picture shown first. */
  start: number;
  onPage: (index: number) => void;
  onTap: () => void;
  /** Draws what stands at a place, for lists that hold more than pictures. */
  draw?: (index: number) => ReactNode;
}
interface Point {
  x: number;
  y: number;
}

const MOST = 4;
const DOUBLE_TAP = 0.26;
const middle = {x: s.SCREEN_WIDTH / 2, y: s.SCREEN_HEIGHT / 2};
const between = (low: number, value: number, high: number) => Math.min(high, Math.max(low, value));

/** Pictures side by side, turned by a swipe and magnified by two fingers, a double tap or the mouse wheel. */
export class PicturePager extends Living<Props, {index: number}> {
  state = {index: this.props.start};
  /**
   * The whole row moves: picture 2 is on show at minus two screen widths.
   */
  private row = new Animated.Value(-this.props.start * s.SCREEN_WIDTH);
  private zoom = new Animated.Value(1);
  private shift = new Animated.ValueXY();

  // The magnification of the picture on show, and how far its middle is from the middle of the screen.
  private scale = 1;
  /**
   * Replaced as a whole by `moveTo` and never altered in place, so `from` can keep the old object
   * as its starting point.
   */
  private at: Point = {x: 0, y: 0};
  // Where the running gesture began.
  private from: Point = {x: 0, y: 0};
  private pinch?: {distance: number; scale: number};
  /**
   * Set while a first tap waits to learn whether a second follows.
   */
  private cancelTap?: () => void;

  private fingers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // A parent asking for the running gesture is refused; if it is taken away all the same, the
    // row slides back to the current picture.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.from = this.at;
      this.pinch = undefined;
    },
    onPanResponderMove: (event, gesture) => this.move(event, gesture),
    onPanResponderRelease: (_, gesture) => this.release(gesture),
    onPanResponderTerminate: () => this.turnTo(this.state.index),
  });

  /** The spot under `point` stays where it is. */
  private zoomTo(scale: number, point: Point = middle, animated = false) {
    const next = between(1, scale, MOST);
    // Distances count from the middle of the screen. A double tap 100 to the right of it, from
    // scale 1 and offset 0 to 2.5, gives 100 - 2.5 * 100 = -150: the spot, now 250 from the
    // picture's middle, still lies at 100.
    const follow = (axis: 'x' | 'y') => {
      const way = point[axis] - middle[axis];
      return way - (next / this.scale) * (way - this.at[axis]);
    };
    const target = {x: follow('x'), y: follow('y')};
    // Must come after `target`, which divides by the old scale, and before `moveTo`, whose limits
    // need the new one.
    this.scale = next;
    this.moveTo(target, animated);
    if (animated) Animated.timing(this.zoom, {toValue: next, duration: 180, useNativeDriver: false}).start();
    else this.zoom.setValue(next);
  }

  /** As far as the edges of the magnified picture allow. */
  private moveTo({x, y}: Point, animated = false) {
    // On a screen 400 wide, scale 2.5 allows 200 * 1.5 = 300 either way. At scale 1 nothing is
    // left, which brings the picture back to the middle.
    const [mostX, mostY] = [middle.x * (this.scale - 1), middle.y * (this.scale - 1)];
    this.at = {x: between(-mostX, x, mostX), y: between(-mostY, y, mostY)};
    if (animated) Animated.timing(this.shift, {toValue: this.at, duration: 180, useNativeDriver: false}).start();
    else this.shift.setValue(this.at);
  }

  private move({nativeEvent: {touches}}: GestureResponderEvent, {dx, dy}: PanResponderGestureState) {
    if (touches.length > 1) {
      const [a, b] = touches;
      // Never 0, since it becomes the divisor for the rest of the pinch.
      const distance = Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) || 1;
      // Kept from the first move with two fingers: begun at scale 1.5 and 100 apart, fingers 200
      // apart give 3.
      this.pinch ??= {distance, scale: this.scale};
      this.zoomTo((this.pinch.scale * distance) / this.pinch.distance, {
        x: (a.pageX + b.pageX) / 2,
        y: (a.pageY + b.pageY) / 2,
      });
    } else if (this.pinch) {
      // One of two fingers was lifted: the other one ends the gesture.
    } else if (this.scale > 1) this.moveTo({x: this.from.x + dx, y: this.from.y + dy});
    else {
      const {index} = this.state;
      // With no neighbour on that side the row follows at a third of the way, as a sign that it
      // ends there.
      const atEnd = dx > 0 ? index === 0 : index === this.props.urls.length - 1;
      this.row.setValue(-index * s.SCREEN_WIDTH + (atEnd ? dx / 3 : dx));
    }
  }

  private release({dx, dy, vx, x0, y0}: PanResponderGestureState) {
    if (this.pinch) return;
    // Less than 8 from the start counts as a tap, also on a magnified picture; beyond that, a
    // magnified picture has been panned already and must not turn.
    if (Math.hypot(dx, dy) < 8) return this.tap({x: x0, y: y0});
    if (this.scale > 1) return;
    // On a screen 400 wide, more than 100 or a quick flick turns; a shorter, slower drag slides
    // back. Moving left has a negative `dx` and leads to the next picture.
    const turns = Math.abs(dx) > s.SCREEN_WIDTH / 4 || Math.abs(vx) > 0.4;
    this.turnTo(this.state.index + (turns ? -Math.sign(dx) : 0));
  }

  private tap(point: Point) {
    if (this.cancelTap) {
      this.cancelTap();
      this.cancelTap = undefined;
      return this.zoomTo(this.scale > 1 ? 1 : 2.5, point, true);
    }
    // `onTap` has to wait, or a double tap would call it as well.
    this.cancelTap = this.after(DOUBLE_TAP, () => {
      this.cancelTap = undefined;
      this.props.onTap();
    });
  }

  private turnTo(wanted: number) {
    const index = between(0, wanted, this.props.urls.length - 1);
    // Runs even when the index stays the same, to bring back a row that was dragged too short a
    // way.
    Animated.timing(this.row, {toValue: -index * s.SCREEN_WIDTH, duration: 220, useNativeDriver: false}).start();
    if (index === this.state.index) return;
    // Before the index changes, because the next picture takes over the same zoom and offset.
    this.zoomTo(1);
    this.setState({index});
    this.props.onPage(index);
  }

  /**
   * The exponent makes steps multiply: a `deltaY` of -100 magnifies about 1.28 times, and 100
   * undoes it, within the limits of `zoomTo`.
   */
  private wheel = ({nativeEvent}: {nativeEvent: WheelEvent}) =>
    this.zoomTo(this.scale * Math.exp(-nativeEvent.deltaY / 400), {x: nativeEvent.pageX, y: nativeEvent.pageY});

  render() {
    const {index} = this.state;
    const {draw} = this.props;
    // The shift stands before the scale so that it counts in screen points and is not magnified
    // too.
    const magnified = {transform: [...this.shift.getTranslateTransform(), {scale: this.zoom}]};
    return (
      <View style={[s.fill, browserScrolls('none')]} {...this.fingers.panHandlers} {...{onWheel: this.wheel}}>
        <Animated.View style={[s.fill, {transform: [{translateX: this.row}]}]}>
          {this.props.urls.map(
            (url, i) =>
              Math.abs(i - index) <= 1 && (
                <Animated.View key={i} style={[styles.picture, {left: i * s.SCREEN_WIDTH}, i === index && magnified]}>
                  {draw ? draw(i) : <LargePicture url={url || zq_image_default_url} label={`第${i + 1}张图片`} />}
                </Animated.View>
              ),
          )}
        </Animated.View>
      </View>
    );
  }
}

function LargePicture({url, label}: {url: string; label: string}) {
  // The address that failed rather than a flag, so a new address at this place is tried afresh.
  const [failed, setFailed] = useState('');
  if (failed !== url)
    return <Image alt={label} source={{uri: url}} resizeMode="contain" style={s.fill} onError={() => setFailed(url)} />;
  return (
    <View style={[s.fill, s.center]}>
      <ImageOff size={44} color={s.color9} />
      <Text style={[s.mt_12, s.fs_14, s.c_9]}>图片加载失败</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {position: 'absolute', top: 0, width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT},
});
