/*
 * Draws the steps of a case as a band that scrolls sideways, with a node, its joining lines and
 * two short texts for each step. Whether a step is reached follows from its `status` alone and
 * sets the colours. An opener with a ref can move the band to its latest steps through `toEnd`.
 */
import {Check} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';
import type {RefundProgressStep} from './records';

/**
 * A missing step or status becomes NaN and counts as not reached, as does '0'; '1' is reached.
 */
const isReached = (step?: RefundProgressStep) => Number(step?.status) > 0;

/** The steps of a case from left to right. */
export class RefundProgressRow extends Component<{steps: RefundProgressStep[]}> {
  private row = createRef<ScrollView>();

  /**
   * Does nothing while the band is not mounted.
   */
  toEnd = () => this.row.current?.scrollToEnd({animated: true});

  render() {
    const {steps} = this.props;
    // One half of the line between two nodes. When `shows` is false it keeps its width without
    // colour, so the first and last nodes stay centred over their texts.
    const line = (shows: boolean, step?: RefundProgressStep) => (
      <View style={[styles.line, shows && {backgroundColor: isReached(step) ? s.colorTheme : '#DBDBDB'}]} />
    );
    return (
      <ScrollView
        ref={this.row}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.band}
        contentContainerStyle={styles.row}
      >
        {steps.map((step, at) => {
          // The right half asks the next step and that step's left half asks itself, so both
          // match. With statuses 1, 1, 0 the first join is coloured and the second grey.
          const reached = isReached(step);
          return (
            <View key={at} style={styles.step}>
              <View style={[s.flexRow, s.aCenter, {alignSelf: 'stretch'}]}>
                {line(at > 0, step)}
                <View style={[s.center, styles.node, reached && {backgroundColor: s.colorTheme}]}>
                  {reached ? <Check size={11} color={s.colorW} strokeWidth={3} /> : <View style={styles.dot} />}
                </View>
                {line(at < steps.length - 1, steps[at + 1])}
              </View>
              <Text numberOfLines={1} style={[s.fs_13, reached ? s.c_3 : s.c_9, s.mt_8, styles.word]}>
                {step.name}
              </Text>
              <Text numberOfLines={1} style={[s.fs_11, reached ? s.c_3 : s.c_6, styles.word, {lineHeight: 16}]}>
                {step.desc}
              </Text>
            </View>
          );
        })}
      </ScrollView>
    );
  }
}

/**
 * Five steps at the least width of 64 need 320; fewer grow to fill the band, more make it scroll.
 */
const styles = StyleSheet.create({
  // Wider than the text around it: five steps fit in most phones.
  band: {marginHorizontal: -8},
  row: {flexGrow: 1, height: 82, paddingTop: 12, borderRadius: 8, backgroundColor: s.colorBg},
  step: {...s.aCenter, flexGrow: 1, minWidth: 64},
  word: {marginHorizontal: 4},
  line: {...s.flex1, height: 2},
  node: {width: 18, height: 18, borderRadius: 9, backgroundColor: '#DBDBDB'},
  dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: '#8F8F8F'},
});
