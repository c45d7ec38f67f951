import {type StyleProp, StyleSheet, Text, type TextStyle, View} from 'react-native';
import {br_t, c_6, center, colorLine, flex1, flexRow, fs_16, fw_m} from '../style';
import {Touch} from './Touch';

interface Props {
  cancelText: string;
  cancelStyle?: StyleProp<TextStyle>;
  /** No button without it. */
  onCancel?: () => void;
  okText: string;
  okStyle?: StyleProp<TextStyle>;
  onOk?: () => void;
}

/** The lower edge of the academy's dialogs: two equal halves below a thin line. */
export const SplitButtons = ({cancelText, cancelStyle, onCancel, okText, okStyle, onOk}: Props) => (
  <View style={[flexRow, br_t, {height: 55}]}>
    {onCancel && (
      <Touch onPress={onCancel} style={[flex1, center]}>
        <Text style={[fs_16, c_6, cancelStyle]}>{cancelText}</Text>
      </Touch>
    )}
    {onCancel && onOk && <View style={styles.line} />}
    {onOk && (
      <Touch onPress={onOk} style={[flex1, center]}>
        <Text style={[fs_16, fw_m, okStyle]}>{okText}</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({line: {width: 0.5, backgroundColor: colorLine}});
