import {Children, type ReactNode} from 'react';
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type PanResponderGestureState,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {fill, isWeb} from '../style';
import {browserScrolls, dragging} from './dragging';
import {Living} from './Living';

interface Props {
  /** One page each. */
  children?: ReactNode;
  vertical?: boolean;
  /** The last page is followed by the first. */
  endless?: boolean;
  /** The pages follow the finger. */
  swipes?: boolean;
  /** Seconds after which the next page comes by itself. */
  autoplay?: number;
  /** The page that comes up, from 0. */
  onPage?: (index: number) => void;
  /** Gives the size; every page fills it. */
  style?: StyleProp<ViewStyle>;
}
interface State {
  /** Counts on for ever in an endless row: page 0 of three is also 3, 6 and -3. */
  at: number;
  /** Length of a page in the direction it turns; 0 until it is measured. */
  length: number;
}

/** Pages of equal size that turn by a swipe, by themselves or by reference. Only the neighbours of the page on show are drawn. */
export class Carousel extends Living<Props, State> {
  state: State = {at: 0, length: 0};
  private shift = new Animated.Value(0);
  private from = 0;
  private stopClock = () => {};

  componentDidMount() {
    this.wait();
  }
  componentDidUpdate({autoplay, children}: Props) {
    const before = Children.count(children);
    if (autoplay !== this.props.autoplay || before !== this.count) this.wait();
    if (before > this.count && !this.props.endless && this.state.at >= this.count) this.goTo(this.count - 1, false);
  }

  private get count() {
    return Children.toArray(this.props.children).length;
  }
  private page = (at: number) => ((at % this.count) + this.count) % this.count;

  /** The next page, or with -1 the one before. */
  turn = (by = 1) => this.settle(this.state.at + by);
  goTo = (index: number, animated = true) =>
    this.settle(this.state.at + index - (this.count ? this.page(this.state.at) : 0), animated);

  private settle(wanted: number, animated = true) {
    const {endless = true, onPage} = this.props;
    const {at: before, length} = this.state;
    const at = endless ? wanted : Math.max(0, Math.min(wanted, this.count - 1));
    Animated.timing(this.shift, {
      toValue: -at * length,
      duration: animated ? 320 : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isWeb(),
    }).start();
    if (at !== before) {
      this.setState({at});
      if (this.count && this.page(at) !== this.page(before)) onPage?.(this.page(at));
    }
    this.wait();
  }

  private wait() {
    const {autoplay} = this.props;
    this.stopClock();
    if (autoplay && this.count > 1) this.stopClock = this.after(autoplay, () => this.turn());
  }

  private way = ({dx, dy}: PanResponderGestureState) => (this.props.vertical ? dy : dx);

  private fingers = dragging({
    takes: gesture => {
      const {swipes = true, vertical} = this.props;
      const [along, across] = vertical ? [gesture.dy, gesture.dx] : [gesture.dx, gesture.dy];
      return swipes && this.count > 1 && Math.abs(along) > 6 && Math.abs(along) > Math.abs(across);
    },
    start: () => {
      this.stopClock();
      this.from = -this.state.at * this.state.length;
      this.shift.stopAnimation(value => {
        this.from = value;
      });
    },
    move: gesture => {
      const {endless = true} = this.props;
      const {at, length} = this.state;
      const way = this.way(gesture);
      const atEnd = !endless && (way > 0 ? at === 0 : at === this.count - 1);
      // Never beyond the neighbours, which are all that is drawn.
      const wanted = this.from + (atEnd ? way / 3 : way);
      this.shift.setValue(Math.max(-(at + 1) * length, Math.min(wanted, -(at - 1) * length)));
    },
    end: gesture => {
      const way = this.way(gesture);
      const speed = this.props.vertical ? gesture.vy : gesture.vx;
      const turns = Math.abs(way) > this.state.length / 3 || (Math.abs(speed) > 0.3 && Math.abs(way) > 10);
      this.settle(this.state.at + (turns ? -Math.sign(way) : 0));
    },
  });

  private measure = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    const length = this.props.vertical ? layout.height : layout.width;
    this.shift.setValue(-this.state.at * length);
    this.setState({length});
  };

  render() {
    const {vertical, endless = true, style} = this.props;
    const {at, length} = this.state;
    const pages = Children.toArray(this.props.children);
    const neighbours = pages.length > 1 && length ? [at - 1, at, at + 1] : [at];
    return (
      <View
        {...this.fingers}
        onLayout={this.measure}
        style={[{overflow: 'hidden'}, browserScrolls(vertical ? 'pan-x' : 'pan-y'), style]}
      >
        <Animated.View style={[fill, {transform: [vertical ? {translateY: this.shift} : {translateX: this.shift}]}]}>
          {neighbours.map(
            place =>
              (endless || pages[place]) && (
                <View
                  key={place}
                  aria-hidden={place !== at}
                  style={[
                    fill,
                    vertical
                      ? {top: place * length, bottom: -place * length}
                      : {left: place * length, right: -place * length},
                  ]}
                >
                  {pages[this.page(place)]}
                </View>
              ),
          )}
        </Animated.View>
      </View>
    );
  }
}
