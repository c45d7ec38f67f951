import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

/** The plain green pill of the mall's and the academy's empty views; `style` may recolour it. */
export const FlatButton = ({
  text,
  onPress,
  style,
}: {
  text: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}) => (
  <Touch onPress={onPress} style={[styles.pill, style]}>
    <Text style={[s.fs_15, s.fw_m, s.c_w]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  pill: {
    ...s.center,
    height: 44,
    minWidth: 160,
    paddingHorizontal: 20,
    borderRadius: 22,
    marginTop: 24,
    backgroundColor: s.colorHcTheme,
  },
});
