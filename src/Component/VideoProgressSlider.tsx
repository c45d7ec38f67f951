/*
 * Shows the time played and the whole time around a track that can be tapped or dragged. A touch
 * is turned into a second by its share of the track's width; `show` clamps it, stores it and
 * reports it, and letting go reports the last one as final. While nobody drags, the owner moves
 * the thumb through `_setCurrentTime`. Arrow keys and screen reader actions go straight to the
 * final report.
 */
import {type GestureResponderEvent, Image, PanResponder, StyleSheet, Text, View} from 'react-native';
import {icon_slider} from '../host/images';
import * as s from '../style';
import {formatTime} from '../util';
import {browserScrolls} from './dragging';
import {Living} from './Living';

interface Props {
  /** Seconds. */
  duration: number;
  /**
   * Read only when the slider is created; later changes have to come through `_setCurrentTime`.
   */
  currentTime: number;
  /** The finger has let go of the slider at this second. */
  onSlidingComplete: (value: number) => void;
  /** The finger drags the slider and is at this second. */
  onSliderValueChanged: (value: number) => void;
  /** The player lies on its side: the finger moves down where the video moves on. */
  turned?: boolean;
}

const STEP = 10;

/** Time played, a slider to jump with, and the whole time. */
export class VideoProgressSlider extends Living<Props, {currentTime: number}> {
  state = {currentTime: this.props.currentTime};
  /**
   * Starts at 1, and a measured 0 becomes 1 too, so no division by zero can occur.
   */
  private width = 1;
  private from = 0;

  _setCurrentTime = (seconds: number): void => this.setState({currentTime: this.within(seconds)});

  /**
   * With a duration of 60, 75 becomes 60 and -5 becomes 0. NaN counts as 0, and while the duration
   * is 0 each value ends up there.
   */
  private within = (seconds: number) => Math.min(Math.max(0, seconds || 0), this.props.duration || 0);

  private show(seconds: number) {
    const value = this.within(seconds);
    this.setState({currentTime: value});
    this.props.onSliderValueChanged(value);
  }
  private touched = ({nativeEvent}: GestureResponderEvent) => {
    // Browsers measure a turned view by the page.
    const along = this.props.turned && s.isWeb() ? nativeEvent.locationY : nativeEvent.locationX;
    // On a track 200 wide with 60 seconds, a touch at 50 gives 15; dragging 40 further adds 12,
    // which makes 27.
    this.from = (along / this.width) * this.props.duration;
    this.show(this.from);
  };
  /**
   * Created once, but the handlers read the props when called, so they see the current duration.
   * `touched` is passed by value and must therefore be defined above.
   */
  private finger = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Refuses to hand the drag over to a surrounding view that asks for it.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: this.touched,
    // `dx` and `dy` count from the start of the touch, not from the last move, so `from` stays
    // fixed during a drag.
    onPanResponderMove: (_, {dx, dy}) =>
      this.show(this.from + ((this.props.turned ? dy : dx) / this.width) * this.props.duration),
    onPanResponderRelease: () => this.props.onSlidingComplete(this.state.currentTime),
    // A drag broken off by the system must end as well, or `VideoPlayerView` would go on holding
    // back the time.
    onPanResponderTerminate: () => this.props.onSlidingComplete(this.state.currentTime),
  });

  /**
   * Changes no state here: the thumb moves once the owner answers with `_setCurrentTime`.
   */
  private step = (by: number) => this.props.onSlidingComplete(this.within(this.state.currentTime + by));
  private press = ({key}: {key: string}) => {
    if (key === 'ArrowLeft') this.step(-STEP);
    if (key === 'ArrowRight') this.step(STEP);
  };

  render() {
    const {duration} = this.props;
    const {currentTime} = this.state;
    const part = duration > 0 ? currentTime / duration : 0;
    return (
      <View style={[s.flexRow, s.aCenter, s.flex1, {gap: 10}]}>
        <Text style={[s.fs_12, s.c_w]}>{formatTime(currentTime)}</Text>
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel="播放进度"
          aria-valuemin={0}
          aria-valuemax={Math.round(duration)}
          aria-valuenow={Math.round(currentTime)}
          accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
          onAccessibilityAction={({nativeEvent: {actionName}}) => this.step(actionName === 'increment' ? STEP : -STEP)}
          tabIndex={0}
          {...{onKeyDown: this.press}}
          onLayout={({nativeEvent}) => {
            this.width = nativeEvent.layout.width || 1;
          }}
          style={[styles.touch, browserScrolls('none')]}
          {...this.finger.panHandlers}
        >
          <View pointerEvents="none" style={styles.track}>
            <View style={[styles.played, {width: `${part * 100}%`, backgroundColor: this.theme.color}]} />
          </View>
          <Image source={icon_slider} style={[styles.thumb, {left: `${part * 100}%`}]} />
        </View>
        <Text style={[s.fs_12, s.c_w]}>{formatTime(duration)}</Text>
      </View>
    );
  }
}

/**
 * The negative margin is half the thumb's width and centres it on its second. The thumb and track
 * take no touches, so positions are measured from the whole touch area.
 */
const styles = StyleSheet.create({
  touch: {flex: 1, height: 40, justifyContent: 'center'},
  track: {height: 3, borderRadius: 1.5, backgroundColor: '#999999', overflow: 'hidden'},
  played: {height: 3},
  thumb: {position: 'absolute', width: 16, height: 16, marginLeft: -8, pointerEvents: 'none'},
});
