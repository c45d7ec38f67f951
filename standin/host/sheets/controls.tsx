/*
 * Two pressable controls that the sheets share, a wide button and a chip. Neither keeps state, so
 * the caller decides what is chosen or disabled and passes it in again.
 */
import {Pressable, type StyleProp, Text, type ViewStyle} from 'react-native';
import * as s from '../../../src/style';

interface ButtonProps {
  label: string;
  onPress(): void;
  /** Of the fill; '' for the grey of the lesser choice. */
  colour?: string;
  /**
   * Blocks presses and dims the button; its opacity is chosen before that of a pressed button.
   */
  disabled?: boolean;
  /**
   * Applied after the button's own styles, so it can replace them: the login sheet sets the height
   * to 44 instead of 48.
   */
  style?: StyleProp<ViewStyle>;
}
/** The phone's own wide button. */
export const Button = ({label, onPress, colour = s.colorTheme, disabled, style}: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={({pressed}) => [
      s.center,
      {height: 48, borderRadius: 24, backgroundColor: colour || '#F2F2F4'},
      {opacity: disabled ? 0.4 : pressed ? 0.7 : 1},
      style,
    ]}
  >
    <Text style={[s.fs_16, s.fw_m, {color: colour ? s.colorW : s.color3}]}>{label}</Text>
  </Pressable>
);

/** A chip of which one of several is chosen. */
export const Chip = ({label, chosen, onPress}: {label: string; chosen: boolean; onPress(): void}) => (
  <Pressable
    accessibilityRole="button"
    accessibilityState={{selected: chosen}}
    onPress={onPress}
    style={[
      s.center,
      s.ph_12,
      {height: 40, borderRadius: 20, backgroundColor: chosen ? `${s.colorTheme}18` : s.colorBg},
    ]}
  >
    <Text style={[s.fs_14, {color: chosen ? s.colorTheme : s.color3}]}>{label}</Text>
  </Pressable>
);
