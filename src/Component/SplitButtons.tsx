/*
 * Draws up to two buttons side by side, each present only when its handler is given. A button left
 * alone takes the whole width, and the upright line appears only between two.
 */
import {type StyleProp, StyleSheet, Text, type TextStyle, View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  cancelText: string;
  cancelStyle?: StyleProp<TextStyle>;
  /** No button without it. */
  onCancel?: () => void;
  okText: string;
  okStyle?: StyleProp<TextStyle>;
  /**
   * Without it this half is left out too, though `okText` has to be given either way.
   */
  onOk?: () => void;
}

/** The lower edge of the academy's dialogs: two equal halves below a thin line. */
export const SplitButtons = ({cancelText, cancelStyle, onCancel, okText, okStyle, onOk}: Props) => (
  <View style={[s.flexRow, s.br_t, {minHeight: 55}]}>
    {onCancel && (
      <Touch onPress={onCancel} style={[s.flex1, s.center, s.p_8]}>
        <Text style={[s.fs_16, s.c_6, s.ta_c, cancelStyle]}>{cancelText}</Text>
      </Touch>
    )}
    {onCancel && onOk && <View style={styles.line} />}
    {onOk && (
      <Touch onPress={onOk} style={[s.flex1, s.center, s.p_8]}>
        <Text style={[s.fs_16, s.fw_m, s.ta_c, okStyle]}>{okText}</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({line: {width: 0.5, backgroundColor: s.colorLine}});
