/*
 * Draws a short text as a small coloured tag, with the colours picked by number, and draws nothing
 * when the text is empty or absent.
 */
import {type StyleProp, StyleSheet, Text, type TextStyle} from 'react-native';
import * as s from '../../../style';

export const LabelTextType = {RED_BORDER: 1, GREEN_TEXT: 2, BLUE_TEXT: 3} as const;
export type LabelTextType = (typeof LabelTextType)[keyof typeof LabelTextType];

interface Props {
  data?: string;
  type?: LabelTextType;
  style?: StyleProp<TextStyle>;
}

/** A small tag for a property of flowers; nothing without a text. */
export const LabelText = ({data, type, style}: Props) =>
  data ? <Text style={[s.fs_11, styles.tag, styles[Number(type) as 1] ?? styles[1], style]}>{data}</Text> : null;

/**
 * The keys 1 to 3 are the values of `LabelTextType` and are looked up directly; a missing or
 * unknown type finds no style and falls back to 1.
 */
const styles = StyleSheet.create({
  tag: {flexShrink: 0, lineHeight: 16, paddingHorizontal: 4, borderRadius: 3, overflow: 'hidden'},
  1: {color: '#FD4D4F', borderWidth: 0.5, borderColor: '#FD4D4F'},
  2: {color: s.colorHcTheme, backgroundColor: '#F0F8F4'},
  3: {color: '#2F85FC', backgroundColor: '#EEF5FF'},
});
