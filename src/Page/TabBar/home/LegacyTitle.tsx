/*
 * Puts a large title at the left of a row and whatever the caller passes as children at its right.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  title: string;
  /**
   * Without it the title is announced to screen readers as a header instead of a button.
   */
  onPress?: () => void;
  /** At the right end. */
  children?: ReactNode;
}

/** The large titles between the sections of the legacy home. */
export const LegacyTitle = ({title, onPress, children}: Props) => (
  <View style={[s.flexRow, s.aCenter, s.between, s.gap_8, styles.row]}>
    <Touch role={onPress ? 'button' : 'header'} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
    </Touch>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {minHeight: 44, marginTop: 8, marginBottom: -6, paddingHorizontal: 12},
  title: {...s.c_3, ...s.fw_m, fontSize: 19},
});
