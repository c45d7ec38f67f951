import {Check} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';
import {useTheme} from './theme';

/** The round mark of something that can be chosen. */
export const RadioMark = ({on, size = 18}: {on: boolean; size?: number}) => {
  const {color} = useTheme();
  return (
    <View
      style={[
        styles.mark,
        {width: size, height: size, borderRadius: size / 2},
        on && {backgroundColor: color, borderColor: color},
      ]}
    >
      {on && <Check size={size * 0.66} color={s.colorW} strokeWidth={3} />}
    </View>
  );
};

interface Props {
  text: string;
  on: boolean;
  onPress: () => void;
  /** A round mark, for options of which only one can be chosen; without it a box to tick. */
  radio?: boolean;
  /** Of the mark. */
  size?: number;
  /** What a screen reader says instead of the text. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Behind the text. */
  children?: ReactNode;
}

/** A mark with its text, both to tap. */
export const Choice = ({text, on, onPress, radio, size, label, style, textStyle, children}: Props) => {
  const choice = (
    <Touch
      role={radio ? 'radio' : 'checkbox'}
      selected={on}
      quick
      label={label}
      onPress={onPress}
      style={[s.flexRow, s.aCenter, s.gap_8, s.maxW, {minHeight: 40}, !children && style]}
    >
      <RadioMark on={on} size={size} />
      <Text style={[s.fs_14, s.c_3, {flexShrink: 1}, textStyle]}>{text}</Text>
    </Touch>
  );
  // Links behind the text have to stand outside the part that ticks the box.
  return children ? (
    <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_8, style]}>
      {choice}
      {children}
    </View>
  ) : (
    choice
  );
};

const styles = StyleSheet.create({
  mark: {...s.center, ...s.bgc_w, borderWidth: 1.5, borderColor: '#A8A8A8'},
});
