import {createRef, type ReactNode} from 'react';
import {Animated, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {toast} from '../host/toast';
import * as s from '../style';
import {Button} from './Button';
import {browserScrolls, dragging} from './dragging';
import {Living} from './Living';
import {ModalCard} from './ModalCard';

interface SectionProps {
  title: string;
  children: ReactNode;
}
/** One question of a filter with its chips, fields or days. */
export const FilterSection = ({title, children}: SectionProps) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={[s.fs_14, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {children}
  </View>
);

interface Props<Filter> {
  /** The filter in force; the drawer opens with it. */
  value: Filter;
  /** What "重置" brings back; the rest of the choice stays. */
  none: Partial<Filter>;
  onConfirm: (filter: Filter) => void;
  /** What is wrong with the choice; it is said, and the drawer stays open. */
  check?: (filter: Filter) => string | false | undefined;
  /** The sections, `FilterSection` each. */
  children: (filter: Filter, change: (part: Partial<Filter>) => void) => ReactNode;
  colors?: readonly string[];
  okText?: string;
}

const WIDTH = s.SCREEN_WIDTH * 0.8;
const SLIDE = 200;

/** A filter that comes in from the right. Nothing counts until it is confirmed. */
export class FilterDrawer<Filter extends object> extends Living<Props<Filter>, {draft: Filter}> {
  state = {draft: this.props.value};
  private frame = createRef<ModalCard>();
  private offset = new Animated.Value(WIDTH);

  show = () => {
    this.setState({draft: this.props.value});
    this.offset.setValue(WIDTH);
    this.frame.current?.show();
    this.slide(0);
  };
  hide = (then?: () => void) => this.slide(WIDTH, () => this.frame.current?.hide(then));

  private slide = (toValue: number, then?: () => void) =>
    Animated.timing(this.offset, {toValue, duration: SLIDE, useNativeDriver: !s.isWeb()}).start(then);

  private hands = dragging({
    takes: ({dx, dy}) => dx > 10 && dx > Math.abs(dy) * 2,
    move: ({dx}) => this.offset.setValue(Math.max(0, dx)),
    end: ({dx}) => (dx > s.SCREEN_WIDTH / 4 ? this.hide() : this.slide(0)),
  });

  private change = (part: Partial<Filter>) => this.setState(({draft}) => ({draft: {...draft, ...part}}));
  private reset = () => this.change(this.props.none);
  private confirm = () => {
    const {draft} = this.state;
    const problem = this.props.check?.(draft);
    if (problem) return toast(problem);
    this.hide(() => this.props.onConfirm(draft));
  };

  render() {
    return (
      <ModalCard ref={this.frame} style={styles.frame}>
        <Pressable accessibilityRole="button" accessibilityLabel="关闭" onPress={() => this.hide()} style={s.flex1} />
        <Animated.View {...this.hands} style={[styles.panel, {transform: [{translateX: this.offset}]}]}>
          <ScrollView style={s.flex1} contentContainerStyle={styles.sections} keyboardShouldPersistTaps="handled">
            {this.props.children(this.state.draft, this.change)}
          </ScrollView>
          <View style={[s.flexRow, s.br_t, styles.foot]}>
            <Button text="重置" look="grey" onPress={this.reset} style={s.flex1} />
            <Button
              text={this.props.okText ?? '确认选择'}
              colors={this.props.colors}
              onPress={this.confirm}
              style={s.flex1}
            />
          </View>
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
    width: WIDTH,
    height: '100%',
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    overflow: 'hidden',
  },
  sections: {paddingTop: s.StatusBarHeight + 8, paddingBottom: 24},
  section: {paddingHorizontal: 16, paddingVertical: 14, gap: 12},
  foot: {gap: 12, paddingHorizontal: 16, paddingTop: 10, paddingBottom: 10 + s.BottomInset},
});
