import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import {c_w, center, colorHcTheme, fs_15, fw_m} from '../style';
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
    <Text style={[fs_15, fw_m, c_w]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  pill: {
    ...center,
    height: 44,
    minWidth: 160,
    paddingHorizontal: 20,
    borderRadius: 22,
    marginTop: 24,
    backgroundColor: colorHcTheme,
  },
});
