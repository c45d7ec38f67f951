import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';

interface Props {
  text: string;
  onPress: () => void;
  /** Grey, for what is rarely wanted. */
  muted?: boolean;
  /** Of what one of several rows of buttons does it to. */
  label?: string;
}

/** One of the small outlined buttons below a row. */
export const RowButton = ({text, onPress, muted, label}: Props) => {
  const {color, c_t} = useTheme();
  return (
    <Touch label={label} onPress={onPress} hitSlop={6} style={[styles.button, !muted && {borderColor: color}]}>
      <Text style={[s.fs_12, s.fw_m, muted ? s.c_6 : c_t]}>{text}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  button: {
    ...s.center,
    height: 28,
    minWidth: 52,
    paddingHorizontal: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: '#DDDDDD',
  },
});
