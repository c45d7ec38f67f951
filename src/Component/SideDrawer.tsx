/*
 * Shows its children in a panel at the right edge of a `ModalCard` and moves it with one animated
 * offset: 0 is fully open, the panel's own width is out of sight. Opening shows the frame first
 * and then slides the panel in. Closing slides it out first and hides the frame last, because the
 * panel is drawn inside that frame and would vanish with it.
 */
import {createRef, type ReactNode} from 'react';
import {Animated, Pressable, StyleSheet} from 'react-native';
import * as s from '../style';
import {browserScrolls, dragging} from './dragging';
import {Living} from './Living';
import {ModalCard} from './ModalCard';

interface Props {
  width?: number;
  children?: ReactNode;
}
const SLIDE = 200;

/** A panel that comes in from the right. A tap beside it and a swipe to the right take it away. */
export class SideDrawer extends Living<Props> {
  private frame = createRef<ModalCard>();
  private offset = new Animated.Value(this.width);

  private get width() {
    return this.props.width ?? s.SCREEN_WIDTH * 0.8;
  }

  show = (): void => {
    this.offset.setValue(this.width);
    this.frame.current?.show();
    this.slide(0);
  };
  hide = (then?: () => void): void => this.slide(this.width, () => this.frame.current?.hide(then));

  private slide = (toValue: number, then?: () => void) =>
    Animated.timing(this.offset, {toValue, duration: SLIDE, useNativeDriver: !s.isWeb()}).start(then);

  private hands = dragging({
    // A push must go clearly to the right, so that the children can still scroll: 30 across and 10
    // down is taken, 30 and 20 is not.
    takes: ({dx, dy}) => dx > 10 && dx > Math.abs(dy) * 2,
    move: ({dx}) => this.offset.setValue(Math.max(0, dx)),
    // On a screen 400 wide, letting go at 120 closes the panel, and at 100 it slides back.
    end: ({dx}) => (dx > s.SCREEN_WIDTH / 4 ? this.hide() : this.slide(0)),
  });

  render() {
    return (
      <ModalCard ref={this.frame} style={styles.frame}>
        <Pressable accessibilityRole="button" accessibilityLabel="关闭" onPress={() => this.hide()} style={s.flex1} />
        <Animated.View
          {...this.hands}
          style={[styles.panel, {width: this.width, transform: [{translateX: this.offset}]}]}
        >
          {this.props.children}
        </Animated.View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  frame: {...s.flexRow, width: '100%', height: '100%', borderRadius: 0, backgroundColor: 'transparent'},
  panel: {
    ...s.bgc_w,
    ...browserScrolls('pan-y'),
    height: '100%',
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    overflow: 'hidden',
  },
});
