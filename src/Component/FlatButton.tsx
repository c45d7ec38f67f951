/*
 * Draws a pill in the theme's colour with white text; the caller's `style` comes last and so wins
 * over both the pill's own style and that colour.
 */
import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';
import {useTheme} from './theme';

/** The plain pill of empty views; `style` may recolour it. */
export const FlatButton = ({
  text,
  onPress,
  style,
}: {
  text: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}) => {
  const {color} = useTheme();
  return (
    <Touch onPress={onPress} style={[styles.pill, {backgroundColor: color}, style]}>
      <Text style={[s.fs_15, s.fw_m, s.c_w, s.ta_c]}>{text}</Text>
    </Touch>
  );
};

/**
 * The radius is half the minimum height, which makes the ends round; large text may still make the
 * pill higher.
 */
const styles = StyleSheet.create({
  pill: {
    ...s.center,
    minHeight: 44,
    paddingVertical: 4,
    minWidth: 160,
    paddingHorizontal: 20,
    borderRadius: 22,
    marginTop: 24,
  },
});
