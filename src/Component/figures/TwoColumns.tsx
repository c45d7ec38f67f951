import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../../style';

/** Cells in two columns, with thin lines between them. */
export const TwoColumns = ({children}: {children: readonly ReactNode[]}) => {
  // The first cell of the last row.
  const last = children.length - (children.length % 2 || 2);
  return (
    <View style={[s.flexRow, s.flexWrap]}>
      {children.map((cell, at) => (
        <View key={at} style={[styles.cell, at < last && s.border_b, at % 2 === 0 && styles.left]}>
          {cell}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  cell: {width: '50%'},
  left: {borderRightWidth: 0.5, borderRightColor: s.colorLine},
});
