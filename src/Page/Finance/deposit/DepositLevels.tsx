/*
 * Draws a fixed table of two columns, with the first row styled as its header.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

/**
 * The first cell is the key of its row and each text the key of its cell, so the first column must
 * hold no duplicates and no row the same text twice. The header has to stay at index 0.
 */
const levels = [
  ['保证金额度', '担保订单额度'],
  ['1000元', '10000元'],
  ['2000元', '30000元'],
  ['3000元', '50000元'],
  ['5000元', '不限'],
];

/** What a deposit guarantees. */
export const DepositLevels = () => (
  <View style={s.border}>
    {levels.map((row, at) => (
      <View key={row[0]} style={[s.flexRow, at > 0 && s.br_t, !at && s.bgc_bg]}>
        {row.map((cell, column) => (
          <Text key={cell} style={[styles.cell, column > 0 && styles.second, !at && s.fw_m]}>
            {cell}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cell: {...s.flex1, ...s.ta_c, ...s.fs_14, ...s.c_3, lineHeight: 40},
  second: {borderLeftWidth: 0.5, borderLeftColor: s.colorLine},
});
