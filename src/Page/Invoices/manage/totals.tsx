/*
 * Small pieces shared by the dialogs that ask before the assistant is put to work: a waiting hint
 * and a table of sums. Labels serve as keys and so must differ within one table.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

const WAIT = '系统开具发票需要一段时间，请耐心等待～';
export const WaitTip = () => <Text style={[s.fs_12, s.c_t, s.ta_c, {lineHeight: 18}]}>{WAIT}</Text>;

/** Sums before something is asked of the assistant. */
export const Totals = ({rows}: {rows: readonly (readonly [label: string, value: string, isMoney?: boolean])[]}) => (
  <View style={styles.rows}>
    {rows.map(([label, value, isMoney]) => (
      <View key={label} style={[s.flexRow, s.between]}>
        <Text style={[s.fs_14, s.c_6]}>{label}</Text>
        <Text style={[s.fs_14, s.fw_m, isMoney ? s.c_t : s.c_3]}>{value}</Text>
      </View>
    ))}
  </View>
);

/**
 * Stretched so that label and value reach opposite edges even inside a parent that centres its
 * content.
 */
const styles = StyleSheet.create({rows: {alignSelf: 'stretch', gap: 10, paddingTop: 12}});
