/*
 * Wraps the caller's buttons in a white bar whose bottom padding grows with `s.BottomInset`; it
 * casts a shadow unless `plain` is set.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../../../style';

/** What can be done with the order, under the thumb. */
export const ActionBar = ({plain, children}: {plain?: boolean; children?: ReactNode}) => (
  <View style={[styles.bar, !plain && styles.raised]}>{children}</View>
);

/**
 * The negative offset throws the shadow upward on iOS; Android uses `elevation`.
 */
const styles = StyleSheet.create({
  bar: {...s.bgc_w, paddingHorizontal: 12, paddingTop: 10, paddingBottom: s.BottomInset + 10},
  raised: {
    shadowColor: '#000000',
    shadowOpacity: 0.08,
    shadowRadius: 8,
    shadowOffset: {width: 0, height: -3},
    elevation: 8,
  },
});
