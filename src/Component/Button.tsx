import {type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Gradient} from './Gradient';
import {Touch} from './Touch';
import {useTheme} from './theme';

interface Props {
  text: string;
  /** What a screen reader says instead of `text`: it tells apart the equal buttons of several rows. */
  label?: string;
  onPress?: () => void;
  /** Filled with the gradient of the screen's theme, outlined, or grey for the lesser choice. */
  look?: 'fill' | 'line' | 'grey';
  /** Other colours than the screen's. */
  colors?: readonly string[];
  small?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The app's pill-shaped button. */
export const Button = ({text, label, onPress, look = 'fill', colors, small, disabled, style, textStyle}: Props) => {
  const theme = useTheme();
  const fill = colors ?? theme.colors;
  const line = colors?.[0] ?? theme.color;
  // A button of given width has less padding, so that its text has more room.
  const isGiven = !!StyleSheet.flatten(style)?.flex;
  const shape = [styles.pill, small && styles.small, isGiven && {paddingHorizontal: 8}];
  const words = (colour: TextStyle) => (
    <Text style={[small ? s.fs_13 : s.fs_15, s.fw_m, s.ta_c, colour, textStyle]}>{text}</Text>
  );
  return (
    <Touch
      label={label}
      onPress={onPress}
      disabled={disabled}
      style={[disabled && {opacity: 0.45}, style]}
      hitSlop={small ? 6 : 0}
    >
      {look === 'fill' ? (
        <Gradient colors={fill} style={shape}>
          {words(s.c_w)}
        </Gradient>
      ) : (
        <Gradient
          colors={look === 'grey' ? ['#F1F1F1', '#F1F1F1'] : [s.colorW, s.colorW]}
          style={[shape, look === 'line' && {borderWidth: 1, borderColor: line}]}
        >
          {words(look === 'grey' ? s.c_6 : {color: line})}
        </Gradient>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({
  pill: {...s.center, minHeight: 44, borderRadius: 22, paddingHorizontal: 20, paddingVertical: 4},
  small: {minHeight: 30, borderRadius: 15, paddingHorizontal: 14},
});
