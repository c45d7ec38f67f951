/*
 * Draws a rounded bar with a pencil and a prompt that is only something to tap: it takes no typing
 * and holds no text, and a tap runs `onPress`.
 */
import {Pencil} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** Looks like a field and opens the box for a comment. */
export const SpeakField = ({onPress, style}: {onPress: () => void; style?: StyleProp<ViewStyle>}) => (
  <Touch onPress={onPress} style={[styles.field, style]}>
    <Pencil size={14} color={s.color9} />
    <Text style={[s.fs_14, s.c_9]}>说点什么...</Text>
  </Touch>
);

/**
 * The radius is half the height, which makes the ends semicircles.
 */
const styles = StyleSheet.create({
  field: {...s.flexRow, ...s.aCenter, ...s.bgc_bg, gap: 6, height: 40, borderRadius: 20, paddingHorizontal: 14},
});
