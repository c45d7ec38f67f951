import {createRef, type ReactNode} from 'react';
import {Animated, type PanResponderGestureState, Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {dragging} from '../../../Component/dragging';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

interface Props {
  /** From the top of the screen to the open sheet. */
  headerHeight?: number;
  /** What shows of the closed sheet. */
  teaserHeight?: number;
  title?: string;
  backAction?: () => void;
  isOpen?: boolean;
  /** A white top that fades away in place of a white bar. */
  isLinear?: boolean;
  children?: ReactNode;
}
interface State {
  open: boolean;
  pulling: boolean;
  /** The sheet is fully open, and its content takes the taps. */
  ready: boolean;
}

const SECONDS = 0.4;
/** A finger that moved less than this has tapped. */
const TAP = 4;
/** A drag of more than this opens or closes the sheet. */
const PULL = 50;
/** Layout units in a millisecond. */
const FLING = 0.75;

/**
 * A sheet over the lower part of a page, which can be pulled up to the header. While it is closed, touches only move it. Once
 * it is open, its content scrolls and takes taps.
 */
export class ParallaxTitleScrollView extends Living<Props, State> {
  static defaultProps = {headerHeight: 70, teaserHeight: 75};
  state: State = {open: !!this.props.isOpen, pulling: false, ready: !!this.props.isOpen};
  private scroll = createRef<ScrollView>();
  private scrollOffset = new Animated.Value(0);
  private offset = 0;
  private top = this.props.isOpen ? this.openTop : this.closedTop;
  private position = new Animated.Value(this.top);
  private base = 0;
  private stopMoving = () => {};

  private get openTop(): number {
    return this.props.headerHeight ?? 0;
  }
  private get closedTop(): number {
    return s.SCREEN_HEIGHT - (this.props.teaserHeight ?? 0);
  }

  componentDidMount() {
    const id = this.position.addListener(({value}) => {
      this.top = value;
    });
    this.atEnd(() => this.position.removeListener(id));
  }
  componentDidUpdate({isOpen}: Props) {
    if (!isOpen === !this.props.isOpen) return;
    if (this.props.isOpen) this.open();
    else this.close();
  }

  _isOpen = (): boolean => this.state.open;

  private moveTo(top: number, then: () => void) {
    this.stopMoving();
    Animated.timing(this.position, {toValue: top, duration: SECONDS * 1000, useNativeDriver: false}).start();
    this.stopMoving = this.after(SECONDS, then);
  }
  open = (): void => {
    this.setState({open: true});
    this.moveTo(this.openTop, () => this.setState({ready: true}));
  };
  close = (): void => {
    this.scroll.current?.scrollTo({y: 0, animated: true});
    this.setState({ready: false});
    this.moveTo(this.closedTop, () => this.setState({open: false}));
  };
  toggle = (): void => (this.state.open ? this.close() : this.open());
  restore = (): void => (this.state.open ? this.open() : this.close());

  private takes = ({dy, vy}: PanResponderGestureState) =>
    !this.state.open || (dy > 0 && (this.offset <= 0 || Math.abs(vy) > FLING));
  private fingers = dragging({
    takes: this.takes,
    isFirst: true,
    yields: true,
    start: () => {
      this.stopMoving();
      this.position.stopAnimation();
      this.base = this.top;
      this.setState({pulling: true});
    },
    move: ({dy}) => this.position.setValue(Math.max(this.openTop, Math.min(this.base + dy, s.SCREEN_HEIGHT))),
    end: ({dx, dy}) => {
      this.setState({pulling: false});
      if (Math.abs(dy) > PULL) return dy > 0 ? this.close() : this.open();
      // A tap opens the closed sheet. The open sheet only gets here after a pull.
      if (!this.state.open && Math.hypot(dx, dy) < TAP) return this.open();
      this.restore();
    },
  });

  /** In a browser the mouse wheel opens the sheet; after that it scrolls the content. */
  private wheel = ({nativeEvent}: {nativeEvent: WheelEvent}) => {
    if (!this.state.open && nativeEvent.deltaY > 0) this.open();
  };

  private scrolled = Animated.event([{nativeEvent: {contentOffset: {y: this.scrollOffset}}}], {
    useNativeDriver: false,
    listener: ({nativeEvent}: {nativeEvent: {contentOffset: {y: number}}}) => {
      this.offset = nativeEvent.contentOffset.y;
    },
  });

  render() {
    const {title, backAction, isLinear, headerHeight, children} = this.props;
    const {open, pulling, ready} = this.state;
    const opacity = this.position.interpolate({
      inputRange: [this.openTop, this.closedTop],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
    const titleOpacity = this.scrollOffset.interpolate({
      inputRange: [36, 96],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    });
    return (
      <View pointerEvents="box-none" style={[s.fill, {zIndex: pulling || open ? 1 : -1}]}>
        <Animated.View pointerEvents={open ? 'box-none' : 'none'} style={[s.fill, s.bgc_bg, {opacity}]}>
          {isLinear && (
            <View pointerEvents="none">
              <View style={[s.bgc_w, {height: s.px2dp(140)}]} />
              <Gradient colors={[s.colorW, s.colorBg]} angle={180} style={{height: s.px2dp(100)}} />
            </View>
          )}
          <Pressable accessible={false} onPress={this.close} style={[styles.header, !isLinear && s.bgc_w]}>
            <Pressable accessibilityRole="button" accessibilityLabel="返回" onPress={backAction} style={styles.back} />
            {!!title && (
              <Animated.Text numberOfLines={1} style={[s.flex1, s.ta_c, s.fs_17, s.fw_b, {opacity: titleOpacity}]}>
                {title}
              </Animated.Text>
            )}
            <View style={styles.back} />
          </Pressable>
        </Animated.View>
        <Animated.View
          {...this.fingers}
          {...{onWheel: this.wheel}}
          accessible={!open}
          accessibilityLabel={open ? undefined : '展开详情'}
          accessibilityActions={[{name: 'activate'}]}
          onAccessibilityAction={this.toggle}
          style={[styles.sheet, {transform: [{translateY: this.position}]}]}
        >
          <ScrollView
            ref={this.scroll}
            scrollEnabled={open}
            bounces={false}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={this.scrolled}
            contentContainerStyle={{paddingBottom: headerHeight}}
          >
            <View pointerEvents={ready ? 'auto' : 'none'}>{children}</View>
          </ScrollView>
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  header: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    height: s.NavBarHeight,
    paddingTop: s.StatusBarHeight,
  },
  back: {width: 44, height: 44},
  sheet: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT},
});
