import {NavigationRouteContext} from '@react-navigation/native';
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
import {topRoute} from '../navigation';
import * as s from '../style';
import {browserScrolls, clipped, dragging} from './dragging';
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
  /** Length of a page in the direction it turns; the whole view when absent. With shorter ones several are seen at a time. */
  pageLength?: number;
  /** Milliseconds that a turn takes. */
  duration?: number;
  /** The page that comes up, from 0. */
  onPage?: (index: number) => void;
  /** Gives the size; every page fills it. */
  style?: StyleProp<ViewStyle>;
}
interface State {
  /** The page on show. Counts on for ever in an endless row: page 0 of three is also 3, 6 and -3. */
  at: number;
  /** Length of the view in the direction in which the pages turn; 0 until it is measured. */
  view: number;
}

/**
 * Pages of equal size that turn by a swipe, by themselves while their screen is on top, or by reference. Only the
 * neighbours of the page on show are drawn.
 */
export class Carousel extends Living<Props, State> {
  state: State = {at: 0, view: 0};
  /** The page on show, known at once; `state.at` changes only with the next drawing. */
  private at = 0;
  /** The page that was told last. */
  private told = 0;
  private shift = new Animated.Value(0);
  private from = 0;
  private stopClock = () => {};
  static contextType = NavigationRouteContext;

  componentDidMount() {
    this.wait();
  }
  componentDidUpdate({autoplay, children}: Props) {
    const before = Children.count(children);
    if (autoplay !== this.props.autoplay || before !== this.count) this.wait();
    if (before > this.count && !this.props.endless && this.at >= this.count) this.goTo(this.count - 1, false);
    // With more or fewer pages another one stands in the same place.
    this.tell();
  }
  private tell() {
    const page = this.count ? this.page(this.at) : this.told;
    if (page === this.told) return;
    this.told = page;
    this.props.onPage?.(page);
  }

  private get count() {
    return Children.toArray(this.props.children).length;
  }
  private get length() {
    return this.props.pageLength ?? this.state.view;
  }
  /** How many pages are seen at a time. */
  private get seen() {
    return this.length ? Math.max(1, Math.ceil(this.state.view / this.length)) : 1;
  }
  private page = (at: number) => ((at % this.count) + this.count) % this.count;

  /** The next page, or with -1 the one before. */
  turn = (by = 1) => this.settle(this.at + by);
  goTo = (index: number, animated = true) =>
    this.settle(this.at + index - (this.count ? this.page(this.at) : 0), animated);

  private settle(wanted: number, animated = true) {
    const {endless = true, duration = 320} = this.props;
    const before = this.at;
    const at = endless ? wanted : Math.max(0, Math.min(wanted, this.count - 1));
    Animated.timing(this.shift, {
      toValue: -at * this.length,
      duration: animated ? duration : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !s.isWeb(),
    }).start();
    if (at !== before) {
      this.at = at;
      this.setState({at});
      this.tell();
    }
    this.wait();
  }

  private wait() {
    const {autoplay} = this.props;
    this.stopClock();
    if (autoplay && this.count > this.seen) this.stopClock = this.after(autoplay, this.next);
  }
  private next = () => {
    const screen = (this.context as {key: string} | undefined)?.key;
    if (!screen || topRoute()?.key === screen) this.turn();
    else this.wait();
  };

  private way = ({dx, dy}: PanResponderGestureState) => (this.props.vertical ? dy : dx);

  private fingers = dragging({
    takes: gesture => {
      const {swipes = true, vertical} = this.props;
      const [along, across] = vertical ? [gesture.dy, gesture.dx] : [gesture.dx, gesture.dy];
      return swipes && this.count > 1 && Math.abs(along) > 6 && Math.abs(along) > Math.abs(across);
    },
    start: () => {
      this.stopClock();
      this.from = -this.at * this.length;
      this.shift.stopAnimation(value => {
        this.from = value;
      });
    },
    move: gesture => {
      const {endless = true} = this.props;
      const {at, length} = this;
      const way = this.way(gesture);
      const atEnd = !endless && (way > 0 ? at === 0 : at === this.count - 1);
      // Never beyond the neighbours, which are all that is drawn.
      const wanted = this.from + (atEnd ? way / 3 : way);
      this.shift.setValue(Math.max(-(at + 1) * length, Math.min(wanted, -(at - 1) * length)));
    },
    end: gesture => {
      const way = this.way(gesture);
      const speed = this.props.vertical ? gesture.vy : gesture.vx;
      const turns = Math.abs(way) > this.length / 3 || (Math.abs(speed) > 0.3 && Math.abs(way) > 10);
      this.settle(this.at + (turns ? -Math.sign(way) : 0));
    },
  });

  private measure = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    const view = this.props.vertical ? layout.height : layout.width;
    this.setState({view}, () => {
      this.shift.setValue(-this.at * this.length);
      this.wait();
    });
  };

  render() {
    const {vertical, endless = true, style} = this.props;
    const {length, seen} = this;
    const {at} = this.state;
    const pages = Children.toArray(this.props.children);
    const moves = pages.length > seen && this.state.view > 0;
    const shown = moves
      ? Array.from({length: seen + 2}, (_, i) => at - 1 + i)
      : pages.slice(0, seen).map((_, i) => at + i);
    return (
      <View
        {...this.fingers}
        onLayout={this.measure}
        style={[clipped, browserScrolls(vertical ? 'pan-x' : 'pan-y'), style]}
      >
        <Animated.View style={[s.fill, {transform: [vertical ? {translateY: this.shift} : {translateX: this.shift}]}]}>
          {shown.map(
            place =>
              (endless || pages[place]) && (
                <View
                  key={place}
                  aria-hidden={place < at || place >= at + seen}
                  style={[
                    s.fill,
                    vertical ? {top: place * length} : {left: place * length},
                    length > 0 && (vertical ? {height: length} : {width: length}),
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
