import {createRef, PureComponent, type ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface SwipeAction {
  text: string;
  color: string;
  onPress: () => void;
}
interface Props {
  actions: readonly SwipeAction[];
  /** Width of what a swipe to the left opens. */
  opens: number;
  /** The buttons have come into sight: those of other rows may go. */
  onOpen?: (row: SwipeRow) => void;
  children: ReactNode;
}

/** A row that shows buttons when it is pushed to the left. */
export class SwipeRow extends PureComponent<Props> {
  private scroll = createRef<ScrollView>();
  private isOpen = false;

  /** Browsers tell only where a row is, not that a finger begins to move it. */
  private moved = (x: number) => {
    const wasOpen = this.isOpen;
    this.isOpen = x > this.props.opens / 2;
    if (this.isOpen && !wasOpen) this.props.onOpen?.(this);
  };
  close = (): void => this.scroll.current?.scrollTo({x: 0, animated: true});

  render() {
    const {actions, opens, children} = this.props;
    return (
      <ScrollView
        ref={this.scroll}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        snapToOffsets={[0, opens]}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => this.moved(nativeEvent.contentOffset.x)}
      >
        <View style={{width: s.SCREEN_WIDTH}}>{children}</View>
        <View style={[s.flexRow, s.jEnd, {width: opens}]}>
          {actions.map(({text, color, onPress}) => (
            <Touch
              key={text}
              onPress={() => {
                this.close();
                onPress();
              }}
              style={[styles.action, {backgroundColor: color}]}
            >
              <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.c_w, s.ta_c]}>
                {text}
              </Text>
            </Touch>
          ))}
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({action: {...s.center, width: 60, height: '100%', paddingHorizontal: 15}});
